// The items that the sample role wears, carries and keeps in the warehouse, and the server's rules for them.
#include "core/seconds.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/items/item_rules.h"

namespace {

using EntityProp::attr_bagslot, EntityProp::attr_bagslot_unlock_time;
using ItemAttribute::Item_EnhanceLevel;
using ItemProp::Item_Bind, ItemProp::Item_Lucky;

// Fills the sample role's equipment, bag and warehouse, and plays the server for moving items and
// opening bag cells. Cells open in three ways: by waiting, with a key or for ingots. All three end
// in `openCellsUpTo`, which keeps two properties in step: the number of open cells and the minutes
// until the next one opens. `passMinute` counts those minutes down while the host's stage runs.
const RoleData bag([](Host&) {
    setProps({{attr_bagslot, 90}, {attr_bagslot_unlock_time, gdUnlockBagSlotData[1]["unlocktime"].num()}});
});

// The position decides where a piece is worn, so the second bangle and the second ring have
// positions of their own. Pieces without a list of attributes are plain ones.
const SampleData worn([](Host&) {
    using namespace ItemPosition;
    const PlacedItem items[] = {
        {ItemPosition_Equip_Weapon, 101070, 1, {{Item_EnhanceLevel, 7}, {Item_Lucky, 3}}},
        {ItemPosition_Equip_Helmet, 102070, 1, {{Item_EnhanceLevel, 5}}},
        {ItemPosition_Equip_Cloth, 103070, 1, {{Item_EnhanceLevel, 6}, {Item_Bind, 1}}},
        {ItemPosition_Equip_Neckless, 104070},
        {ItemPosition_Equip_Bangle, 105070},
        {ItemPosition_Equip_Bangle_Two, 105060},
        {ItemPosition_Equip_Ring, 106070, 1, {{Item_EnhanceLevel, 3}}},
        {ItemPosition_Equip_Ring_Two, 106060},
        {ItemPosition_Equip_Belt, 107070},
        {ItemPosition_Equip_Shoes, 108070},
    };
    for (const PlacedItem& item : items) placeItem(item);
});

const SampleData carried([](Host&) {
    using namespace EntityProp;
    // The sample starts with 140 open cells, and the next is due in 95 minutes. This leaves room
    // for locked cells on the bag's screen, and the items below all lie within the open ones.
    setProps({{attr_bagslot, 140},
              {attr_bagslot_unlock_time, 95},
              {attr_gold, 1280},
              {attr_nobind_money, 36500},
              {attr_coupon, 450}});

    // Some cells stay empty, as in a real bag.
    const PlacedItem items[] = {
        {1, 50017, 20},
        {2, 50018, 20},
        {3, 50158, 9, {{Item_Bind, 1}}},
        {4, 50159, 5, {{Item_Bind, 1}}},
        {5, 50278, 12},
        {6, 101080},
        {7, 106070, 1, {{Item_EnhanceLevel, 2}, {Item_Bind, 1}}},
        {8, 103060, 1, {{Item_EnhanceLevel, 9}}},
        {9, 102040},
        {10, 107040},
        {11, 101180},
        {12, 50154, 3},
        {13, 30046, 10},
        {14, 51032, 45},
        {16, 50212, 1, {{ItemAttribute::Item_ExpStore, 500000}}},
        {17, 51008, 36},
        {18, 30501, 2},
        {19, 50125, 2},
        {20, 50127, 1},
        {21, 60001, 4},
        {22, 60002, 1},
        {23, 50601, 3},
        {24, 50102, 15, {{Item_Bind, 1}}},
        {26, 41001, 8},
        {27, 41002, 2},
        {28, 41021, 5},
        {29, 42001, 1, {{ItemProp::Item_Rune_Base_Data, 200}}},
        {30, 42002, 1, {{ItemProp::Item_Rune_Base_Data, 300}}},
        {31, 43001},
        {32, 43002},
        {34, 40005, 18},
        {35, 40077, 30},
        {37, 50191, 1, {{Item_Bind, 1}}},
        {38, 50242, 1, {{Item_Bind, 1}}},
        {39, 51001, 22},
        {40, 51018, 2},
        {41, 51046, 3},
        {42, 30144, 5},
        {49, 60003, 2},
        {51, 105060},
        {52, 106060},
    };
    for (const PlacedItem& item : items) placeItem(item);
});

const SampleData stored([](Host&) {
    // Bag and warehouse share one numbering of positions. The cells are therefore counted from the
    // start of the warehouse, and the gaps leave some of them empty.
    constexpr int first = warehouseCells.first;
    const PlacedItem items[] = {
        {first, 101070},         {first + 1, 103070, 1, {{Item_EnhanceLevel, 4}}},
        {first + 2, 41001, 40},  {first + 3, 51032, 99},
        {first + 4, 51032, 12},  {first + 6, 40005, 60},
        {first + 10, 30003, 20}, {first + 26, 42001, 1, {{ItemProp::Item_Rune_Base_Data, 200}}},
    };
    for (const PlacedItem& item : items) placeItem(item);
});

const ServerRule moves(Network::MsgItemMovePosition, [](const Request& request) {
    // An id that the role doesn't own is passed over without an answer, and nothing moves.
    if (const ItemPtr item = gdUserItem.byIid(request.x)) moveItem(*item, static_cast<int>(request.y), 0);
});

const Way ways[] = {
    {"BagPanel", {way::to("BagMainPanel")}},
    {"WarehousePanel WarehouseBagPanel", {way::to("BagMainPanel"), way::tap("Button_warehouse")}},
    {"jyjzconfirm",
     {[](Host& host) {
          // The buff has to be running before item 60002 is used, so that the use meets an active
          // buff and the confirmation can come up.
          HeroData::updateBuff(4007, Seconds::hour, static_cast<std::int64_t>(host.worldTime));
      },
      way::use(60002)}}};

// The locked cells of the bag open one after another, each after its time, for a key or for ingots.
void openCellsUpTo(int last) {
    constexpr int neverLocked = 90;
    // The table starts with the first locked cell, so row 1 belongs to cell 91. The row read here
    // is that of the cell after `last`: with 90 open it is row 1, with 140 open it is row 51. Both
    // properties are set together, so the new count doesn't appear with the old time.
    setProps({{attr_bagslot_unlock_time, gdUnlockBagSlotData[last + 1 - neverLocked]["unlocktime"].num()},
              {attr_bagslot, last}});
}

void passMinute() {
    // With the whole bag open there is nothing to wait for, and the remaining time no longer
    // matters.
    if (openBagCells() == bagCells.last) return;
    // The property holds minutes, so 95 becomes 94. At 1 the result is 0, and the next cell opens
    // instead of 0 being stored.
    const std::int64_t minutes = HeroData::getProp(attr_bagslot_unlock_time) - 1;
    if (minutes > 0)
        setProp(attr_bagslot_unlock_time, minutes);
    else
        openCellsUpTo(openBagCells() + 1);
}
// The interval is in seconds and has to stay at 60, because `passMinute` takes off one minute per
// call.
const SampleData cellsOpen([](Host& host) { host.stage.root().every(60, passMinute); });

const ItemRule bagKey(40068, [](const Item& keys, const Request&) {
    // Checked before the key is taken, so a full bag doesn't cost one. A key also replaces the
    // time already waited, since the next cell starts with its own full time.
    require(openBagCells() < bagCells.last, Refused::NotUsable);
    takeFrom(keys, 1);
    openCellsUpTo(openBagCells() + 1);
});

const ServerRule sellsCells(Network::MsgUnlockBagSlotRequest, [](const Request& request) {
    const int last = static_cast<int>(request.x);
    // `last` is the final cell to open, not a number of cells. With 140 open, 143 buys three at
    // once. A target that is already open or lies beyond the bag is refused before the payment.
    require(last > openBagCells() && last <= bagCells.last, Refused::NotUsable);
    pay(ingots, g_get_bag_unlock_total_time(last).gold);
    openCellsUpTo(last);
});

// The bag requests the time when its next cell unlocks. The client knows it, so an empty answer is enough.
const FunctionRule confirmsUnlockTime(FuncProp::player_data_request, [](const Request&) {});

} // namespace
