// The treasure hunt: its draws, its warehouse and what its points buy.
#include "core/treasure_hunt.h"

#include "core/common_func.h"
#include "core/items.h"
#include "core/vlnotification.h"
#include "host/desk/drawer.h"
#include "host/sample/equipment.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/enums.h"
#include "logic/notices/notification.h"
#include "logic/runtime/store.h"
#include "value/text.h"

#include <algorithm>

namespace {

using EntityProp::attr_treasure_integral;

constexpr int huntKey = 51029, coinBag = 50102, pointsForDraw = 10,
              warehouse = ItemProp::Treasure_Warehouse_Start;
// Nothing is drawn at random. The number of rows in the ownWins list, modulo seven, selects the
// next prize, so a role with 8 records gets prizes[1], the coin bag.
constexpr std::int64_t prizes[] = {41002, coinBag, 40005, 102070, 51008, 50138, 41022};
constexpr const char *ownWins = "treasure_my_record_list", *allWins = "treasure_all_record_list";

// Appends one row. The size is read once, before the first write, so that the name and the prize
// land in the same row even if writing the name already makes the list longer.
void record(const char* list, const std::string& winner, std::int64_t prize) {
    const std::size_t row = gdvorlen::get_sub_size("activity", list);
    gdvorlen::set_sub_data("activity", list, row, "treasure_record_name", winner);
    gdvorlen::set_sub_data("activity", list, row, "treasure_record_sid", prize);
}

// Announces the prizes from the list that the layer has collected, as the core does.
void announceWins() {
    // The size of the list also serves as the position of its last entry. The note names only that
    // last prize: after 10 wins, it shows the name of the tenth and the number 10.
    if (const std::size_t wins = getTreasureSize()) {
        const std::string last = gdItems[Items::getItemSID(getTreasureItemID(wins).num())]["name"].text();
        vlnotification::addNote({{format(wins == 1 ? "寻得%s" : "寻得%s等%d件宝物", last, wins), {}}},
                                noteType::CENTER_TIP_NORMAL);
    }
    // Without this, the next hunt would announce these prizes again and count them with its own.
    clearTreasureList();
}

const SampleData points([](Host&) { setProp(attr_treasure_integral, 120); });
// Fills only the common list, because the length of the role's own list decides which prize comes
// next. The players and the prizes share the index k, so there must be at least as many sample
// players as prizes.
const RoleData earlierHunts([](Host&) {
    for (std::size_t k = 0; k < std::size(prizes); ++k) record(allWins, samplePlayers()[k].name, prizes[k]);
});

// The records are already in the store.
const ServerRule lists(Network::MsgListTreasureRequest, [](const Request&) {});

const ServerRule
    hunts(Network::MsgHuntTreasureRequest, "HandleMessageHuntTreasureResponse", [](const Request& request) {
        // Any x other than 2 or 3 is a single draw.
        const int draws = request.x == 3 ? 50 : request.x == 2 ? 10 : 1;
        // Room for the whole series is required before the payment, so a full warehouse refuses
        // while the role still has its key or ingots.
        require(BagOperator::getEmptyPosition(warehouse, draws), Refused::AtLimit);
        // A key pays only for a single draw. A series of 10 or 50 costs ingots even if the role
        // has keys, and a single draw without a key costs 2000.
        if (draws == 1 && CommonFunc::getItemCount(huntKey))
            pay(huntKey);
        else
            pay(ingots, draws == 50 ? 95000 : draws == 10 ? 19500 : 2000);
        for (int draw = 0; draw < draws; ++draw) {
            // record() at the end of each pass lengthens the ownWins list, which moves the next
            // pass on to the next prize. With 5 records before it, a series starts at prizes[5]
            // and is back at prizes[0] on its third draw.
            const std::int64_t prize =
                prizes[gdvorlen::get_sub_size("activity", ownWins) % std::size(prizes)];
            const ItemPtr won = placeItem({BagOperator::getEmptyPosition(warehouse, 1), prize});
            // The item has to be placed first, because the event carries its iid.
            g_dispatcherEvent("msg_change", "HandleMessageItemAddNotifyEx", "hunt",
                              {Opcode::Op_Item_Create, prize, 1, won->iid, Opcode::Op_Treasure_hunt});
            for (const char* list : {ownWins, allWins}) record(list, Host::current().role.name, prize);
        }
        redrawBags();
        addProp(attr_treasure_integral, pointsForDraw * draws);
        addProp(EntityProp::attr_qrmb_treasure_data, draws);
        // Stands after the loop so that a series gets one note for all its prizes.
        announceWins();
    });

const ServerRule moves(Network::MsgItemOperationRequestSetPositions, "MsgItemOperationNotify",
                       [](const Request& request) {
                           // From field 2 on, the message holds pairs of an iid and a new
                           // position. An iid that the role doesn't have is skipped, and the pairs
                           // after it are still carried out.
                           for (std::size_t field = 2; field < request.message.fields.size(); field += 2)
                               if (const ItemPtr item = gdUserItem.byIid(request.field(field).num()))
                                   moveItem(*item, static_cast<int>(request.field(field + 1).num()), 0);
                       });

// The piece that an exchange costs is taken from the bag, or else from the role or the companion.
ItemPtr pieceToPay(std::int64_t sid) {
    // The ranges are the outer loop, so if several pieces match, the one in the earliest range is
    // taken, whatever the order of the items.
    for (const CellRange& cells : cellsOf(SortBagType::Self_Role_Hero_Bag))
        for (const ItemPtr& item : gdUserItem.items())
            if (item->sid == sid && cells.contains(item->position)) return item;
    throw Refusal{Error::NotEnoughItem};
}

// The row gives the price as points in req and, if req1 isn't 0, one piece of equipment with that
// sid. What can refuse comes before the piece is removed: a missing piece costs no points, and too
// few points leave the piece where it is.
void trade(const Value& row) {
    require(row.isTable(), Refused::NothingToClaim);
    requireRoom();
    const ItemPtr piece = row["req1"].num() ? pieceToPay(row["req1"].num()) : ItemPtr();
    spend(attr_treasure_integral, row["req"].num(), Error::NotEnoughItem);
    // The piece may be one that is being worn, so it is removed within changeWorn.
    if (piece) changeWorn([&piece] { takeFrom(*piece, 1); });
    giveReward({row["sid"].num(), row["cnt"].num(), bool(row["isBind"])});
}
const FunctionRule gear(FuncProp::XBJF, [](const Request& request) {
    trade(gdTreasureIntegralExchange[request.x][request.y]);
});
// z selects the table, and any value other than 1 or 2 means gdLegendExchange. If x has no row
// there, trade() refuses.
const FunctionRule looks(FuncProp::get_treasurefashion, [](const Request& request) {
    trade((request.z == 1   ? gdFashionableExchange
           : request.z == 2 ? gdWeaponableExchange
                            : gdLegendExchange)[request.x]);
});

void giveKeys(Host&) { giveItem(huntKey, 5); }
const DrawerRow keys{"福利", "获得寻宝钥匙", giveKeys};

const PagesOf pages{"TreasureHuntPanel", "TreasureRecordPanel TreasureStorehousePanel IntegrationEquipPanel"};
const Way offer{"TreasurefaseUsePanel",
                {giveKeys, way::to("TreasureRecordPanel"), way::tap("Button_one"), way::tap("Button_one")}};

} // namespace

// Counts only within the first range of the Role_Bag. Copies of the item at other positions don't
// add to the result.
int CommonFunc::getEquipItemBySid(std::int64_t item) {
    const CellRange worn = cellsOf(SortBagType::Role_Bag).front();
    return getItemCountWithPos(item, worn.first, worn.last);
}
