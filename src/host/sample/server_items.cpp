/*
 * Answers the player's requests to use, move, rename, sell and bless, and works out where
 * equipment goes and how a bag is sorted. The request rules find the item by its instance id in
 * gdUserItem. A use then ends in one of three ways: a worn piece is taken off, other equipment is
 * put on, and anything else takes effect and is used up. Putting on and taking off both go through
 * one function, which updates the combat values of the role, moves the piece and then tells the
 * client what changed.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/tables.h"
#include "host/desk/main_interface.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network_ids.h"

#include <algorithm>
#include <tuple>

// What the sample server does with the player's items.
namespace {

constexpr int wrongJob = 219, bagOfCoins = 50102, renameCard = 50242;

using Strength = std::map<int, std::int64_t>; // by members of Combat

// An attribute type is the key of its minimum, and the next key holds the maximum. With sign -1, a
// piece with type 3, min 5 and max 9 lowers all[3] by 5 and all[4] by 9.
void add(Strength& all, const Item& piece, int sign) {
    for (const Value& attribute : gdItems[piece.sid]["attr"].list()) {
        const int least = static_cast<int>(attribute["type"].num());
        all[least] += sign * attribute["min"].num();
        all[least + 1] += sign * attribute["max"].num();
    }
}

// The core tells each attribute that has changed, and then that it has told them all.
void tellStrength(Host& host, Strength& before) {
    // The panel has to exist before the first change is told.
    if (!host.screen("RoleAttributeChangePanel")) openScreen("RoleAttributeChangePanel");
    // An attribute that `before` lacks counts as 0 there, so a newly gained one is told as well.
    // The lookup may insert it, which is why `before` isn't const. One that has dropped to 0 is
    // still in the role's map and is told too.
    for (const auto& [attribute, value] : host.role.combat)
        if (before[attribute] != value)
            g_dispatcherEvent("msg_change", "MsgUpdPlayerCombatDataExNotify", "",
                              {0, attribute, value, 0, 0});
    g_dispatcherEvent("msg_change", "HandlemessageRefreshItemUINotify", "", {1, 0, 0, 0, 0});
}

// On, in place of what was worn there, or off.
void dress(const Item& piece, int position) {
    Host& host = Host::current();
    // A copy from before any change; tellStrength finds the differences by comparing with it.
    Strength before = host.role.combat;
    // Worn places have negative positions. takeOff passes a bag cell instead, which turns the same
    // steps into taking off.
    const bool on = position < 0;
    add(host.role.combat, piece, on ? 1 : -1);
    if (on) add(host.role.combat, *gdUserItem.at(position), -1);
    moveItem(piece, position, Opcode::Op_EquipPutOnOff);
    g_dispatcherEvent("msg_change", "HandleMessageEntityEquipChangeNotify", "", {0, 0, 0, 0, 0});
    tellStrength(host, before);
}

int takeOff(const Item& piece) {
    const int cell = BagOperator::getEmptyPosition(bagCells.first, 1);
    // Cell 0 means that no cell is free; the piece then stays on with its strength unchanged.
    if (!cell) return Error::Item_Player_BagisFull;
    dress(piece, cell);
    return Error::Success;
}

int putOn(const Item& piece) {
    const Value row = gdItems[piece.sid];
    if (HeroData::getLevel() < row["req_level"].num()) return Error::NotEnoughLevel;
    // Class 0 in the table lets every job wear the piece.
    if (row["class"].num() && row["class"].num() != HeroData::getJob()) return wrongJob;
    dress(piece, Items::getEquipPutOnPositionByiid(piece.iid));
    return Error::Success;
}

int use(const ItemPtr& item, int count) {
    if (!item || item->count < count) return Error::NotEnoughItem;
    // The position is checked before the category, since a worn piece is equipment too and would
    // otherwise be put on again. Both equipment cases return here, so the count never uses a piece
    // up.
    if (item->position < 0) return takeOff(*item);
    const Value row = gdItems[item->sid];
    if (row["cate"].num() == ItemCategory::EQUIP) return putOn(*item);
    if (item->sid == bagOfCoins) giveReward({coins, 10000 * count});
    // Healing happens once, however many are used, while the coins above grow with the count: 3
    // bags give 30000.
    if (row["cate"].num() == ItemCategory::MEDICINE && row["type"].num() <= 2) Host::current().heal();
    const std::int64_t buff = row["datax"].num();
    // An item whose datax has no row in gdGenes starts no buff.
    if (gdGenes[buff]) HeroData::updateBuff(buff, 3600, CommonFunc::getWorldTime());
    takeFrom(*item, count);
    return Error::Success;
}

const ServerRule uses{
    Network::MsgItemOperationRequestUse, [](Host&, const Message& request) {
        const std::int64_t iid = request.fields[0].value.num();
        const int count = static_cast<int>(request.fields[2].value.num());
        // An unknown id gives a null item, which `use` answers with NotEnoughItem. The answer
        // carries the id along with the result.
        const int result = use(gdUserItem.byIid(iid), count);
        g_dispatcherEvent("msg_finish", "MsgItemOperationNotify", "", {result, iid, 0, 0, 0});
    }};

const ServerRule renames{
    Network::MsgReNameRequest, [](Host& host, const Message& request) {
        takeItem(renameCard);
        host.role.name = request.fields[1].value.text();
        // The interface is built again only after the new name is stored, so it can't pick up the
        // old one.
        buildMainInterface(host);
        g_dispatcherEvent("msg_finish", "HandleMessageReNameResponse", "", {Error::Success, 0, 0, 0, 0});
    }};

const ServerRule moves{Network::MsgItemMovePosition, [](Host&, const Message& request) {
                           const ItemPtr item = gdUserItem.byIid(request.fields[0].value.num());
                           // An id that the player doesn't have is ignored, and no answer is sent.
                           if (item) moveItem(*item, static_cast<int>(request.fields[1].value.num()), 0);
                       }};

const ServerRule buysBack{Network::MsgItemOperationRequestSell, [](Host&, const Message& request) {
                              const ItemPtr item = gdUserItem.byIid(request.fields[0].value.num());
                              const int count = static_cast<int>(request.fields[1].value.num());
                              takeFrom(*item, count);
                              giveReward({coins, gdItems[item->sid]["price"].num() * count});
                          }};

const FunctionRule blesses{FuncProp::bless_weapon, [](Host&, std::int64_t, std::int64_t, std::int64_t) {
                               const ItemPtr weapon = gdUserItem.at(ItemProp::ItemPosition_Equip_Weapon);
                               // Checked before anything is taken, so a bare hand costs nothing. A
                               // blessing always adds exactly 1 to the luck.
                               if (!weapon) return Error::NotEnoughItem;
                               takeItem(50154);
                               g_set_user_item_data(weapon->idx, ItemProp::Item_Lucky,
                                                    weapon->value(ItemProp::Item_Lucky) + 1);
                               return Error::Success;
                           }};

} // namespace

int Items::getEquipPutOnPositionByiid(std::int64_t iid) {
    using namespace ItemPosition;
    // Indexed by the type in the item table, from 1 to 8. The 0 in front only fills the unused
    // index.
    constexpr int places[] = {0,
                              ItemPosition_Equip_Weapon,
                              ItemPosition_Equip_Helmet,
                              ItemPosition_Equip_Cloth,
                              ItemPosition_Equip_Neckless,
                              ItemPosition_Equip_Bangle,
                              ItemPosition_Equip_Ring,
                              ItemPosition_Equip_Belt,
                              ItemPosition_Equip_Shoes};
    const Value row = gdItems[gdUserItem.byIid(iid)->sid];
    const std::int64_t type = row["type"].num();
    // 0 stands for "can't be worn": other categories and types outside the table, such as 9, end
    // here before the array is read.
    if (row["cate"].num() != ItemCategory::EQUIP || type < 1 || type >= std::ssize(places)) return 0;
    // Two bracelets and two rings are worn: one goes where nothing is yet.
    const int place = places[type], second = place - 1;
    const bool isPair = place == ItemPosition_Equip_Bangle || place == ItemPosition_Equip_Ring;
    // The second place is used only while the first is taken and the second is free. If both are
    // taken, the new piece replaces the one in the first.
    return isPair && gdUserItem.at(place) && !gdUserItem.at(second) ? second : place;
}

void BagOperator::sortBag(int items) {
    const auto order = [](const ItemPtr& item) {
        const Value row = gdItems[item->sid];
        // The level is negated so that higher ones come first: -40 sorts before -20. The instance
        // id comes last to give equal items a fixed order.
        return std::tuple(row["cate"].num(), row["type"].num(), -row["req_level"].num(), item->sid,
                          item->iid);
    };
    const CellRange cells = cellsOf(items)[0];
    std::vector<ItemPtr> sorted = gdUserItem.items();
    // Only items in the first cell range of this bag are sorted; worn pieces and other ranges keep
    // their positions.
    std::erase_if(sorted, [&cells](const ItemPtr& item) { return !cells.contains(item->position); });
    std::ranges::sort(sorted, {}, order);
    int cell = cells.first;
    // Closes the gaps: three items in scattered cells end up in the first three. The list is a
    // copy made beforehand, so positions that change during the loop don't disturb it.
    for (const ItemPtr& item : sorted) g_set_user_item_position(item->idx, cell++);
    redrawBags();
}
