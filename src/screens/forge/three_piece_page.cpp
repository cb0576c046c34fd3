/*
 * Shows a worn piece with the places for its second and third copy and the item that the three
 * make. Changes in copies, coins, level or rebirths lead to onChanged(), which draws it all again.
 */
#include "screens/forge/three_piece_page.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/own_role.h"

ThreePiecePage::ThreePiecePage(const OpenArgs& open, int first)
    : SlotPage(open, composingEvents, {{"Image_item1", middleMark}}), firstPosition(first) {
    follow(
        *this,
        [this] {
            return std::tuple(copiesOf(piece()->sid), ownCoins(), HeroData::getLevel(), roleRebirths());
        },
        [this] { onChanged(); });
}

void ThreePiecePage::onEvent(const Event& event) {
    SlotPage::onEvent(event);
    handleItemKindChange(event);
}

// Counts from firstPosition on, so the page that passes it decides which positions before the
// player's bag count too.
int ThreePiecePage::copiesOf(std::int64_t item) const {
    return CommonFunc::getItemCountWithPos(item, firstPosition, ItemProp::Player_Bag_End);
}

void ThreePiecePage::onChanged() {
    const std::int64_t item = piece()->sid;
    for (const int copy : {2, 3}) {
        auto& place = find<Widget>("Image_item" + std::to_string(copy));
        clearBoard(place);
        // A place turns grey when its copy is lacking: with 2 copies, place 2 is normal and place
        // 3 grey.
        place.setGrey(piece() && copiesOf(item) < copy);
        if (NodePtr icon = CommonFunc::getItemIcon(item)) placeIcon(place, std::move(icon));
    }
    auto& result = find<Widget>("Image_item_bg");
    clearBoard(result);
    if (piece()) showItem(result, {resultOf(item), 1}, {.tip = TipsType::TAG_Tips});
    showNeeds();
}
