/*
 * Shows one bag grid and, for the kinds that have it, the player's money. A row of BagSideKind
 * sets the variable parts, and the grid comes either from that row or from the opening arguments.
 * The grids are redrawn when the number of bag slots or their unlock time changes, and the money
 * labels follow the "update_player_money" event.
 */
#include "screens/bag/bag_side.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "logic/role/hero_data.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"

namespace {

CppUI::BagGrid gridOf(const OpenArgs& open) {
    // Argument i + 1 fills field i of the grid, so an opener has to pass its six values in the
    // order of CppUI::BagGrid.
    const auto value = [&open](std::size_t i) { return static_cast<int>(open.value(i).num()); };
    return {value(1), value(2), value(3), value(4), value(5), value(6)};
}

const BagSideKind plain[] = {{"WarehouseBagPanel", SortBagType::NPC_Bag}};
const ScreensOf<BagSide> registered{plain};

} // namespace

// `kind` is kept as a reference, so the row has to outlive the screen. The tables of kinds are
// therefore constants at namespace scope.
BagSide::BagSide(const OpenArgs& open, const BagSideKind& member)
    : Screen(open), own(member.fixedGrid.value_or(gridOf(open))), kind(member) {
    showGrid(own);
    showMoney();
    for (const char* box : kind.moneyBoxes)
        find<Widget>(box).onTap([this] { showHelp(*this, helpText(84), kind.moneyHelpShift); });
    // The grids lock the cells that aren't open yet.
    follow(
        *this,
        [] {
            return std::pair(HeroData::getProp(EntityProp::attr_bagslot),
                             HeroData::getProp(EntityProp::attr_bagslot_unlock_time));
        },
        redrawGrids);
    // Whatever is added below is skipped for kinds with a fixed grid.
    if (kind.fixedGrid) return;
    find<Button>("Button_Sort").onTap([this] {
        BagOperator::sortBag(kind.sorts);
        if (kind.sortSound) AudioFunc::playSound(kind.sortSound);
    });
}

void BagSide::onEvent(const Event& event) {
    if (event.is("msg_change", "update_player_money")) showMoney();
}

void BagSide::showGrid(const CppUI::BagGrid& grid) { showBagGrid(find<Panel>("Panel_Grid"), grid); }

void BagSide::showMoney() {
    // Leaves before the lookups, so the layout of a side without money needs none of these labels.
    if (!*kind.boundMoney) return;
    find<Label>("Label_Gold").setNumber(ownIngots());
    find<Label>("Label_Money").setNumber(HeroData::getProp(EntityProp::attr_nobind_money));
    find<Label>("Label_Coupon").setNumber(HeroData::getProp(EntityProp::attr_coupon));
    find<Label>(kind.boundMoney).setNumber(CommonFunc::getRoleBindMoneycnt());
}
