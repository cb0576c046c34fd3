// Legend equipment: its activation, its levels and its patterns.
#include "host/desk/drawer.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/items/legend_slot.h"

namespace {

using namespace ItemProp;

// Puts legend pieces into their slots and raises their levels and patterns. A request names a worn
// piece by id, `slotOf` finds its slot, and the slot's tables give the next step and its
// materials. Checks come first, then the payment, then the change to the item, so a refusal leaves
// the piece as it was.
constexpr int legendTooLow = 268;

LegendSlot slotOf(std::int64_t iid) {
    // The slot follows from where the piece is worn, counted from 1. A piece in the bag falls
    // outside the range and is refused, so it has to be activated first.
    const int number = ownedItem(iid)->position - ItemPosition_Legend_Equip_Begin;
    require(number >= 1 && number <= legendSlots, noSuchRecipe);
    return {number};
}

void payMaterials(const Value& step) {
    pay({{step["needbricksid"].num(), step["needbrickCnt"].num()},
         {step["needspiritStonesid"].num(), step["spiritStoneCnt"].num()}});
}

const ItemRule activates(192001, 192008, [](const Item& piece, const Request& request) {
    requireGrownFor(gdItems[piece.sid]);
    for (int number = 1; number <= legendSlots; ++number) {
        // A slot fits if it is empty and its item of level 1 is this piece. `request.y` may name
        // one position; 0 accepts the first slot that fits.
        const LegendSlot slot{number};
        if (slot.piece() || slot.itemAt(1) != piece.sid || (request.y && request.y != slot.position()))
            continue;
        setItemValue(piece, Item_LegendLvl, 1);
        return moveItem(piece, slot.position(), 0);
    }
    throw Refusal{Refused::AtLimit};
});

const FunctionRule advances(FuncProp::equipment_upgrade, [](const Request& request) {
    const LegendSlot slot = slotOf(request.x);
    // Levels can't be skipped: at level 2 just a request for 3 passes. After the top level
    // `itemAt` finds no item, which ends the climb.
    require(request.y == slot.level() + 1 && slot.itemAt(request.y), Refused::TopLevel);
    payMaterials(slot.levels()[request.y]);
    setItemValue(*slot.piece(), Item_LegendLvl, request.y);
    turnItemInto(*slot.piece(), slot.itemAt(request.y), 0);
});

const FunctionRule patterns(FuncProp::steelpattern_upgrade, [](const Request& request) {
    const LegendSlot slot = slotOf(request.x);
    const Value step = slot.patterns()[request.y];
    require(request.y == slot.patternLevel() + 1 && step, Refused::AtLimit);
    // A pattern also depends on the level of the piece, so a weak piece can't take a high one.
    require(slot.level() >= step["equiplimit"].num(), legendTooLow);
    payMaterials(step);
    setItemValue(*slot.piece(), Item_SteelPatternLvl, request.y);
});

// One piece is worn at level 2 with pattern 7, and another lies in the bag ready to be activated,
// with materials for further steps.
const Step legends =
    supplies({{LegendSlot{1}.position(), 192011, 1, {{Item_LegendLvl, 2}, {Item_SteelPatternLvl, 7}}},
              {inBag, 192002},
              {inBag, 190001, 90},
              {inBag, 51065, 30},
              {inBag, 51066, 8}});

const DrawerRow row{"锻造", "1转，领取主宰装备", legends};

const Way ways[] = {
    {"PassingEquipPanel", {legends, way::to("CharacterPanel"), way::tap("Button_50")}},
    {"PassingEquipAttribute", {way::to("PassingEquipPanel"), way::tap("Button_Legend1")}},
    {"PassingEquipGangwen", {way::to("PassingEquipPanel"), way::tap("Button_Legend2")}},
    {"PassEquipSkillPanel", {way::to("PassingEquipPanel"), way::tap("Image_icon")}},
    {"PassingGangwenPanel", {way::to("PassingEquipPanel"), way::tap("Button_duanzao"), way::tap("Image_6")}}};

} // namespace
