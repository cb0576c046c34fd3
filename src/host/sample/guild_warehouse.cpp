// The guild's warehouse. The client receives its items when it first requests the list.
#include "core/guild_warehouse.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/sample/guild.h"
#include "logic/items/bag_filter.h"
#include "logic/items/useritem_fun.h"
#include "value/text.h"

namespace {

// Serves the guild's warehouse: listing, donating, exchanging and destroying items. Bag and
// warehouse share one item store and differ by their ranges of cells, so donating or exchanging
// moves an item to another cell. The requests that change items run through forEachItem, which
// applies one action to a list of ids, raises the shared version and answers with a result code.
// The functions at the end describe bag items for the client's donation window.
constexpr int firstPiece = 164001, kindsOfPieces = 8, warehouseIsFull = 255;

Run<int> version{Until::RoleReleased};

// Donating adds this amount and exchanging takes it away, so putting an item in and taking it out
// again leaves the contribution as it was.
std::int64_t worthOf(const Item& item) { return gdItems[item.sid]["guild_con"].num(); }

void list(const Request&) {
    // Version 0 means that nothing has been listed or changed yet, so the stock is placed once.
    // Twelve cells are filled: pieces 164001 to 164008, then 164001 to 164004 again.
    for (int i = 0; *version == 0 && i < kindsOfPieces + 4; ++i)
        placeItem({guildCells.first + i, firstPiece + i % kindsOfPieces});
    *version = std::max(*version, 1);
    // The answer holds the version and the number of items, not the items themselves.
    const auto count = std::ranges::count_if(
        gdUserItem.items(), [](const ItemPtr& item) { return guildCells.contains(item->position); });
    Host::current().deliver(Message(Network::MsgGuildItemGetResponse).int32(*version).int16(count));
}

void record(const char* type, const Item& item) {
    recordInGuild(type, format("%d %s", item.sid, Host::current().role.name));
}

void putIn(const Item& item) {
    int cell = guildCells.first;
    while (gdUserItem.at(cell)) ++cell;
    // The search stops at the first free cell. If that lies beyond the warehouse's range, the
    // warehouse is full and nothing has been changed yet.
    require(guildCells.contains(cell), warehouseIsFull);
    addContribution(worthOf(item));
    record("donate_item", item);
    moveItem(item, cell, 0);
}

void takeFromWarehouse(const Item& item) {
    const int cell = freeBagCell();
    // A cell of 0 stands for a full bag. This is checked before contribution is spent.
    require(cell, Error::Item_Player_BagisFull);
    // Too little contribution is refused here, before the history gets its row and the item moves.
    addContribution(-worthOf(item));
    record("exchange_item", item);
    moveItem(item, cell, 0);
}

// Removes the whole stack and, unlike an exchange, leaves the contribution alone.
void destroy(const Item& item) {
    requireGuildLeader();
    takeFrom(item, item.count, Loss::ThrownAway);
}

// Builds a rule for a list of items: x is their number and the ids start at field 2, so x = 3
// reads fields 2, 3 and 4.
Rule forEachItem(CellRange from, void (*act)(const Item&), std::uint32_t response) {
    return [=](const Request& request) {
        int result = Error::Success;
        try {
            for (std::int64_t i = 0; i < request.x; ++i) {
                const ItemPtr item = gdUserItem.byIid(request.field(i + 2).num());
                // The range binds the action to its side: an item in the warehouse cannot be
                // donated again, nor one in the bag exchanged.
                require(item && from.contains(item->position), Error::NotEnoughItem);
                act(*item);
                // Raised after the action succeeded, so a refused item does not count as a change.
                ++*version;
            }
        } catch (const Refusal& refusal) {
            // A refusal ends the loop, but items handled before it stay handled. The client still
            // gets its answer, with the code of the refusal.
            result = refusal.code;
        }
        Host::current().deliver(Message(response).int32(result));
    };
}

const ServerRule rules[] = {
    {Network::MsgGuildItemGetRequest, list},
    {Network::MsgGuildItemPutInRequest, forEachItem(bagCells, putIn, Network::MsgGuildItemPutInResponse)},
    {Network::MsgGuildItemPutOutRequest,
     forEachItem(guildCells, takeFromWarehouse, Network::MsgGuildItemPutOutResponse)},
    {Network::MsgGuildItemDeleteRequest,
     forEachItem(guildCells, destroy, Network::MsgGuildItemDeleteResponse)},
};

void getPieces(Host&) {
    for (const int piece : {firstPiece, firstPiece + 2, firstPiece + 5}) giveItem(piece);
}

const DrawerRow rows[] = {{"行会", "获得可捐献装备", getPieces},
                          {"行会", "行会仓库", way::open("GuildWarehouse")}};
const PagesOf tab{"GuildPanel", "GuildWarehousePanel", {getPieces}};
const Way question{"guilddestroyconfirm", {way::to("GuildWarehousePanel"), way::tap("bt_CuiHui")}};
const Way window{"GuildWarehouse", {getPieces, way::drawer("行会仓库"), way::wait(1)}};

} // namespace

// An empty slot gives no result. An item that cannot be donated still gives one, but with a null
// icon, so callers must check the icon too.
std::optional<CommonFunc::WarehouseItem> CommonFunc::getItemToGuildWarehouseByIdx(int idx) {
    const ItemPtr item = gdAllUserItem[idx];
    if (!item) return {};
    const Value row = gdItems[item->sid];
    const bool isOffered = g_bag_item_methodof_commonfunction(idx, TAGType::Type_EquipDonate, 0);
    return WarehouseItem{isOffered ? getItemIcon(item->sid) : nullptr, idx,
                         static_cast<int>(row["class"].num()), row["req_level"].num(),
                         row["rebornlvl"].num()};
}

// Positions and indexes are different keys; the item found at the position supplies the index.
std::optional<CommonFunc::WarehouseItem> CommonFunc::getItemToGuildWarehouseByPos(int position) {
    const ItemPtr item = gdUserItem.at(position);
    return item ? getItemToGuildWarehouseByIdx(item->idx) : std::nullopt;
}

std::int64_t CommonFunc::getItemIidByIdx(int idx) { return g_get_user_item_iid(idx); }
