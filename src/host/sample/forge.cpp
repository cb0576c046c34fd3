// The forge, the composition master, the stove and the soul stones.
#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/sample/equipment.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/items/composition_master.h"
#include "logic/items/fragment_ids.h"
#include "logic/items/gems.h"
#include "logic/items/soul_stones.h"
#include "value/find_row.h"
#include "value/random.h"

namespace {

using namespace EntityProp;

// Turns materials, gems and spare pieces into better equipment, and supplies a bag and sample
// levels to try this with. Plain recipes end in `exchange`, which checks the recipe and the room
// before it pays and gives. Strengthening and soul stones find a slot with `slotAt` and write
// through `set`, so the same rule serves the role and the companion. Combining gear changes the
// items themselves inside `changeWorn`, since the pieces may be worn.
constexpr int oil = 50154, refiningStone = 51042, gemShop = 20;
constexpr int socketLocked = 11201, tooLittleEssence = 18046, tooFewPieces = 19144, unequalGems = 19148,
              tooFewGems = 19149, noWeapon = 19153;

// Role and companion use the same property numbers in separate stores, so callers work out the
// number once and leave the choice of store to this.
void set(const Character& who, int property, std::int64_t value) {
    if (who.isCompanion())
        setCompanionProp(property, value);
    else
        setProp(property, value);
}

// Worn positions run downwards while slots count upwards from 1: wornPosition(1) gives slot 1 and
// the position one below it gives slot 2. Other positions are refused, because the slot is later
// added to property numbers.
int slotAt(std::int64_t position) {
    require(position <= wornPosition(1) && position >= wornPosition(wornSlots), noSuchRecipe);
    return static_cast<int>(wornPosition(1) - position) + 1;
}

// `times` can come straight from a request, so zero and negative numbers are refused before they
// are multiplied into the price. An item of 0 means that the recipe makes nothing. Room is checked
// before the payment, so a full bag costs no materials.
void exchange(const Reward& used, const Reward& made, std::int64_t times = 1) {
    require(made.item && used.count > 0 && times > 0, noSuchRecipe);
    requireRoom();
    pay(used.item, used.count * times);
    giveReward({made.item, made.count * times, made.bound});
}

// Strengthening

Rule strengthens(bool companion) {
    return [companion](const Request& request) {
        constexpr int expOfStep = 10;
        const Character who(companion);
        const int slot = slotAt(request.x);
        const Value step = gdEquipEnhance[who.enhanceLevel(slot)];
        // The row of the present level holds the cost of the next one, so a level without a row is
        // the highest.
        require(who.exists() && step, Refused::TopLevel);
        const std::int64_t ore = step["reqItemId"].num(), needed = step["reqItemCnt"].num();
        // With `request.y` set, only the missing ore is bought: if 5 are needed and 3 are in the
        // bag, 3 are paid and 2 are charged in ingots. Owning more than needed gives 0, not a
        // negative purchase. Without `request.y` all 5 must be in the bag.
        const std::int64_t bought =
            request.y ? std::max<std::int64_t>(0, needed - CommonFunc::getItemCount(ore)) : 0;
        pay({{ore, needed - bought},
             {ingots, bought * gdItems[ore]["shopprice"].num()},
             {step["reqItemId2"].num(), step["reqItemCnt2"].num()},
             {coins, step["reqGold"].num()}});
        const std::int64_t exp = who.enhanceExp(slot) + expOfStep;
        // A rise sets the experience back to 0 and drops the surplus. If 25 are required, the
        // third step reaches 30, the level goes up by one and the 5 left over are lost.
        const bool rises = exp >= step["reqExp"].num();
        set(who, attr_enhance_exp_weapon + slot - 1, rises ? 0 : exp);
        set(who, attr_enhance_lv_weapon + slot - 1, who.enhanceLevel(slot) + rises);
    };
}
const FunctionRule ownSlot(FuncProp::equip_enhance, strengthens(false)),
    companionSlot(FuncProp::hero_equip_enhance, strengthens(true));

// Gems

void takeGemOut(const ItemPtr& gem) {
    // An empty socket has no gem, which lets `inlays` call this without checking first.
    if (!gem) return;
    // The gem is given to the bag before it leaves the socket, so a full bag refuses the request
    // and the gem stays where it is.
    require(bool(giveItem(gem->sid)), Error::Item_Player_BagisFull);
    takeFrom(*gem, 1);
}

const ItemRule inlays(ItemRule::Kind{ItemCategory::STONE}, [](const Item& gem, const Request& request) {
    // A gem outside the bag has a negative position and sits in a socket, so using it takes it
    // out.
    if (gem.position < 0) return takeGemOut(gdUserItem.byIid(gem.iid));
    const std::int64_t kind = gem.sid;
    const int socket = static_cast<int>(gdItems[kind]["type"].num());
    // Searches the gears from the last to the first for the one whose socket of this type has the
    // requested position. If none matches, `gear` ends at 0 and the next check refuses it before
    // `takesGems` is asked.
    int gear = gemGears;
    while (gear > 0 && gemPosition(gear, socket) != request.y) --gear;
    require(gear > 0 && takesGems(gear), socketLocked);
    // The old gem has to leave before the socket is filled. The new one still lies in the bag at
    // this point, so a swap needs room for the old gem.
    takeGemOut(gdUserItem.at(gemPosition(gear, socket)));
    placeItem({gemPosition(gear, socket), kind});
    takeFrom(gem, 1); // redraws the grid, which marks the gems that would still improve the gear
});

// A failed attempt returns one of the gems. Refining stones guarantee success.
const ServerRule refines(Network::MsgUpgradeStoneRequest, "MsgUpgradeStoneResponse",
                         [](const Request& request) {
                             const std::int64_t kind = gdUserItem.byIid(request.y)->sid;
                             // Fields 2 to 6 offer up to five gems. A field that matches no item
                             // is skipped, and a gem of another kind refuses the whole attempt.
                             int count = 0;
                             for (std::size_t field = 2; field <= 6; ++field)
                                 if (const ItemPtr gem = gdUserItem.byIid(request.field(field).num())) {
                                     require(gem->sid == kind, unequalGems);
                                     ++count;
                                 }
                             const Value recipe = gdRefinedStoneData[gdItems[kind]["level"].num()];
                             require(count >= 3, tooFewGems);
                             require(bool(recipe), Refused::TopLevel);
                             pay({{kind, count}, {refiningStone, request.x ? recipe["reqcnt"].num() : 0}});
                             // More gems raise the chance: with three, a draw of 1 or 2 succeeds,
                             // with four also a 3, and with five every draw does. The next level
                             // of a gem has the next item number, hence kind + 1.
                             giveReward({request.x || randomBetween(1, 4) < count ? kind + 1 : kind, 1});
                         });

// The shop number in the key limits this rule to requests for the gem shop.
const ServerRule sellsGems({Network::MsgBuyItemInShopRequest, gemShop}, [](const Request& request) {
    pay(ingots, gdItems[request.y]["shopprice"].num() * request.z);
    giveReward({request.y, request.z});
});

// Composition

// Uses up copies in the bag before those that the role wears.
const ServerRule
    combines(Network::MsgItemOperationRequestUpgrade, "MsgItemOperationNotify", [](const Request& request) {
        const ItemPtr piece = gdUserItem.byIid(request.x);
        const Value recipe = gdEquipUpgrade[piece->sid];
        require(bool(recipe), noSuchRecipe);
        const std::int64_t result = recipe["dstEquipId"].num();
        requireGrownFor(gdItems[result]);
        std::vector<ItemPtr> copies = gdUserItem.items();
        // Leaves only other copies of the same item that are worn or in the bag; the chosen piece
        // must not count as its own material.
        std::erase_if(copies, [&](const ItemPtr& copy) {
            return copy == piece || copy->sid != piece->sid ||
                   copy->position < ItemProp::ItemPosition_Equip_Shoes || copy->position > bagCells.last;
        });
        require(copies.size() >= 2, tooFewPieces);
        pay(coins, recipe["reqGold"].num());
        // Bag cells have higher positions than worn ones, so sorting downwards puts them first: of
        // copies at 12, 3 and -4, those at 12 and 3 are used.
        std::ranges::sort(copies, std::greater(), [](const ItemPtr& copy) { return copy->position; });
        changeWorn([&] {
            for (const ItemPtr& copy : {copies[0], copies[1]}) takeFrom(*copy, 1);
            // The chosen piece is changed in place, so a worn one stays worn, which is why the
            // role must be grown enough for the result.
            turnItemInto(*piece, result, Opcode::Op_Item_Upgrade);
        });
    });

const FunctionRule holy(FuncProp::holyequip_compose, [](const Request& request) {
    const ItemPtr left = gdUserItem.byIid(request.x), right = gdUserItem.byIid(request.y);
    const std::int64_t result = gdHolyequipUpgrade[left->sid]["dstequipsid"].num();
    // Comparing the two pieces keeps one item from being named twice and serving as both halves.
    require(result && left != right && left->sid == right->sid, tooFewPieces);
    // One rebirth fewer than the piece itself asks for is enough: a piece for 3 rebirths can be
    // combined with 2.
    requireRebirths(gdItems[left->sid]["rebornlvl"].num() - 1);
    const bool isWorn = left->position < 0; // perhaps by somebody without the rebirths for the result
    if (isWorn && right->position < 0) requireRoom(); // otherwise the other piece leaves its cell
    // The result keeps the better of each value: soul levels 5 and 3 with luck 1 and 4 give 5 and
    // 4. This has to happen before the right piece is used up.
    for (const int kept : {ItemProp::Item_SoulLevel, ItemProp::Item_SpiritLevel, ItemProp::Item_Lucky})
        if (right->value(kept) > left->value(kept)) setItemValue(*left, kept, right->value(kept));
    changeWorn([&] {
        takeFrom(*right, 1);
        turnItemInto(*left, result, Opcode::Op_Item_Upgrade);
        // The cell is looked up only now, because the one that the right piece has just left may
        // be the only free one.
        if (isWorn) moveItem(*left, freeBagCell(), Opcode::Op_EquipPutOnOff);
    });
});

// `request.x` is the item to be made, and entry 1 of its row is the material.
void merge(const Request& request) {
    const Value used = gdItemMerge[request.x][1];
    exchange({used["id"].num(), used["cnt"].num()}, {request.x, 1});
}
const ServerRule merges({Network::MsgItemOperationRequestMerge, "HeChengGoodsPanel"},
                        "MsgItemOperationNotify", merge);
const FunctionRule randomBook({FuncProp::BookMerge, "HeChengGoodsPanel"}, merge);

const FunctionRule fragments(FuncProp::artifact_fragment_compose, [](const Request& request) {
    const int grade = request.x == 1 ? 0 : 1;
    // A missing number of times counts as one. With x = 1 and y = 3, three times `forNextGrade`
    // fragments of the first grade become three of the second.
    exchange({Fragment::artifactGrades[grade], Fragment::forNextGrade},
             {Fragment::artifactGrades[grade + 1], 1}, request.y ? request.y : 1);
});

const FunctionRule materials(FuncProp::material_merge, [](const Request& request) {
    const Value plan = gdItemMaterial[request.x][request.y];
    exchange({plan[1]["id"].num(), plan[1]["cnt"].num()}, {request.x, plan["getnum"].num(), true});
});

void convert(const Value& row) {
    // Counts of 0 are read as 1, so it is a missing `getsid` that makes `exchange` refuse a row.
    const auto count = [&row](const char* field) { return std::max<std::int64_t>(row[field].num(), 1); };
    exchange({row["needsid"].num(), count("needCnt")}, {row["getsid"].num(), count("getCnt")});
}
const FunctionRule dominator(FuncProp::equipment_conversion, [](const Request& request) {
    convert((request.y == Opcode::Op_EuipmentToBrick ? gdBrick : gdLegendEuipment)[request.x]);
});
const FunctionRule jasper(FuncProp::equipjasper_conversion, [](const Request& request) {
    const int job = HeroData::getJob();
    // Jobs other than 1 and 2 use the taoist table.
    convert((job == 1   ? gdLasperEuipment_warrior
             : job == 2 ? gdLasperEuipment_master
                        : gdLasperEuipment_taoist)[request.x]);
});

// The stove

const FunctionRule blesses(FuncProp::bless_weapon, [](const Request& request) {
    // A 2 chooses the companion's weapon and other values the role's. The weapon is checked before
    // the oil is paid, so no oil is lost without one.
    const ItemPtr weapon = Character(request.x == 2).worn(1);
    require(bool(weapon), noWeapon);
    pay(oil);
    setItemValue(*weapon, ItemProp::Item_Lucky, weapon->value(ItemProp::Item_Lucky) + 1);
});

// The request gives the number of bottles: 5 cost 10 ingots. `exchange` refuses zero and less.
const FunctionRule sellsOil(FuncProp::buy_bless_oil, [](const Request& request) {
    exchange({ingots, 2}, {oil, 1}, request.x);
});

const FunctionRule stove(FuncProp::stove_merge, [](const Request& request) {
    const Value row = findRow(gdStoveMerge, {{"id", request.x}}).row;
    exchange({row["materialID"].num(), row["materialCnt"].num()},
             {row["mergeID"].num(), row["mergeCnt"].num()});
});

// Soul stones

Rule raisesStone(bool companion) {
    return [companion](const Request& request) {
        const SoulSlot slot{Character(companion), slotAt(request.x)};
        const int stone = static_cast<int>(request.y);
        require(slot.isOpen(), Error::NotEnoughLevel);
        // A level that costs nothing doesn't exist, which marks the top.
        require(slot.cost(stone) > 0, Refused::TopLevel);
        // Essence is a property and not an item, so it is spent here instead of paid. Role and
        // companion draw on the same amount.
        spend(attr_stone_value, slot.cost(stone), tooLittleEssence);
        set(slot.who, slot.property(stone), slot.level(stone) + 1);
    };
}
const FunctionRule ownStone(FuncProp::hunshi_lvlup, raisesStone(false)),
    companionStone(FuncProp::hero_hunshi_lvlup, raisesStone(true));

const FunctionRule sellsEssence(FuncProp::hunshi_exp_buy, [](const Request& request) {
    // Keeps x - 1 within `essenceGoods`.
    require(request.x >= 1 && request.x <= std::ssize(essenceGoods), noSuchRecipe);
    const Value goods = gdItems[essenceGoods[request.x - 1]];
    pay(ingots, goods["shopprice"].num());
    // The essence goes straight into the property, so this purchase needs no room in the bag.
    addProp(attr_stone_value, goods["datax"].num());
});

// The role's materials, and the ways in

const SampleData essence([](Host&) { setProp(attr_stone_value, 500); });

// Not part of the usual sample data, because the bag has no room for all of this.
void supply(Host&) {
    // A repeated pair is meant to fill a second cell, because the recipes need separate copies.
    constexpr int goods[][2] = {{105060, 1},  {105060, 1},  {191002, 1}, {191002, 1},
                                {41041, 4},   {41062, 1},   {51042, 3},  {51033, 10},
                                {51048, 6},   {51049, 45},  {51050, 12}, {190001, 60},
                                {190002, 25}, {190003, 30}, {51002, 5},  {51068, 6}};
    // Once no cell is free, the remaining goods are left out without an error. Each further call
    // places them again.
    for (const auto& [item, count] : goods)
        if (const int cell = freeBagCell()) placeItem({cell, item, count});
    // Only slots at level 0 get a sample level, so levels gained meanwhile survive another call.
    constexpr int levels[wornSlots] = {7, 5, 6, 1, 2, 1, 3, 1, 1, 10};
    for (int slot = 0; slot < wornSlots; ++slot)
        if (!HeroData::getProp(attr_enhance_lv_weapon + slot))
            setProp(attr_enhance_lv_weapon + slot, levels[slot]);
    // Fills sockets 2, 5 and 6 of the first gear, but never replaces a gem that is already there.
    for (const auto& [socket, gem] : {std::pair{2, 41022}, {5, 41083}, {6, 41101}})
        if (!gdUserItem.at(gemPosition(1, socket))) placeItem({gemPosition(1, socket), gem});
}

Step inPlainWindow(const char* page) {
    return [page](Host& host) { showInMenuFrame(host, loadScene(page)); };
}

const DrawerRow rows[] = {
    {"锻造", "领取锻造材料", supply},
    {"锻造", "魂石", inPlainWindow("SpiritStonePanel"), "SpiritStonePanel"},
    {"锻造", "角色与英雄强化", inPlainWindow("StrengthenButtonPanel"), "StrengthenButtonPanel"}};

const PagesOf forge{"ForgeButtonPanel", "StrengthenPanel CombinationPanel1 GemstonePanel", {supply}};
const PagesOf master{
    "HeChengDaShiPanel",
    "CombinationPanel HeChengGoodsPanel HolyEquipmentPanel HeChengPassEquipPanel HeChengBiyuEquipPanel"};

// The steps of a way run in order, so a page must be opened before its button is tapped.
const Way ways[] = {
    {"HeChengDaShiPanel", {supply, way::npc(Composition::master)}},
    {"GemstoneHCPanel", {way::to("GemstonePanel"), way::tap("Button_he")}},
    {"GemStoneSuitAttribute", {way::to("GemstonePanel"), way::tap("Button_suit")}},
    {"ShowStrengthenSuiteInfoPanel", {supply, way::to("CharacterPanel"), way::tap("Button_Qianghua")}},
    {"ShowEquipSuiteInfoPanel", {way::to("CharacterPanel"), way::tap("Button_Zhuangbei")}},
    {"ShowSoulStoneSuiteInfoPanel", {way::to("CharacterPanel"), way::tap("Button_Shenzhuang")}},
    {"ForgingAdditionTip", {way::to("TargetRolePanel"), way::tap("Button_Addition")}},
    {"ShowInfoBgPanel", {way::sample("ShowInfoBgPanel")}},
    {"StrengthenStoneTips", {way::sample("StrengthenStoneTips")}}};

} // namespace
