/*
 * Shows the worn equipment, the stones set in the selected piece and the bonus they give, for the
 * player or for a viewed player. The constructor settles whose items are read, adds the bag for
 * the player's own, draws once and hands refresh to follow together with the values the drawing
 * depends on. refresh passes through showPiece, which selects the first piece that has an icon,
 * and ends in showStones, which fills the centre and the stone places. They share piece: while it
 * is 0, no stones are drawn.
 */
#include "screens/role/wraithstone_panel.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "logic/enums.h"
#include "logic/items/stone_set.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/ways_to_get.h"

using namespace ItemPosition;

namespace {

constexpr int stoneBonus = 2; // a kind of ForgingAdditionTip

// The pieces of equipment that take stones, with the names of their buttons.
std::vector<EquipSlot> stoneSlots() {
    std::vector<EquipSlot> slots = roleSlots();
    // The names become parts of widget names in showPiece, such as Button_Cloth and Label_Cloth.
    for (EquipSlot& slot : slots)
        if (slot.position == ItemPosition_Equip_Cloth) slot.name = "Cloth";
    slots.push_back({"Gemstone", ItemPosition_Equip_Stone});
    slots.push_back({"Medal", ItemPosition_Equip_Medal});
    return slots;
}

// Stone positions run downwards from ItemPosition_stone_begin, in one block of
// ItemStone_MaxPerEquip for each piece. Piece positions are taken to be negative: -1 gives begin -
// place, while -3 skips two blocks first. Places count from 1.
int stonePosition(int piece, int place) {
    return ItemPosition_stone_begin - (-piece - 1) * ItemStone_MaxPerEquip - place;
}

const ScreenOf<WraithstonePanel> registered{"WraithstonePanel"};

} // namespace

WraithstonePanel::WraithstonePanel(const OpenArgs& open) : Screen(open), isOwn(!open.value(1)) {
    bonus.onTap(openOver(*this, "ForgingAdditionTip", {stoneBonus, isOwn}));
    offerHelp(find<Button>("Button_Desc"), *this, 27);
    for (const char* own : {"ListView_RightSwitchMenu", "Button_GoToMerging"})
        find<Widget>(own).setEnabled(isOwn);
    find<Button>("Button_GoToMerging").onTap(goToScreen("MainPanel", TAGPanel::TAG_Merge_Panel, 55));
    if (isOwn) addBag();
    refresh();
    follow(
        *this, [this] { return std::pair(contents(), GameData::getStoneGrade(isOwn)); },
        [this] { refresh(); });
}

// Keeps a fixed order, each piece followed by its places, so a different sid at any of these
// positions gives a different list.
std::vector<std::int64_t> WraithstonePanel::contents() const {
    std::vector<std::int64_t> found;
    for (const EquipSlot& slot : stoneSlots()) {
        found.push_back(items.at(slot.position)->sid);
        for (int place = 1; place <= ItemStone_MaxPerEquip; ++place)
            found.push_back(items.at(stonePosition(slot.position, place))->sid);
    }
    return found;
}

void WraithstonePanel::refresh() {
    if (isOwn) GameData::updateStoneArray();
    bonus.setText(getStoneDescStr(isOwn));
    for (const EquipSlot& slot : stoneSlots()) showPiece(slot);
    showStones();
}

// Takes the first empty place: with 1 and 2 filled, it is 3. The loop stops at the last place
// without looking at it, so a full piece yields its last place.
std::optional<int> WraithstonePanel::getNearest() const {
    if (!piece) return {};
    int place = 1;
    while (place < ItemStone_MaxPerEquip && items.at(stonePosition(piece, place))) ++place;
    return stonePosition(piece, place);
}

void WraithstonePanel::addBag() {
    constexpr int withoutFigure = 2;
    // Six rows at 0.82 are as high as 4.92 full rows, so they fit where five would.
    constexpr float sixRowsInFive = 0.82f;
    if (Screen* bag =
            addScene(*this, "BagPanel",
                     {5, 6, 150, SortBagType::Stone_Bag, BagType::Bag_Type_Stone, 0, withoutFigure}))
        find<Widget>("Panel_Grid", bag).setScale(sixRowsInFive);
}

void WraithstonePanel::showPiece(const EquipSlot& slot) {
    constexpr int iconTag = 1;
    auto& button = find<Button>(std::string("Button_") + slot.name);
    // The position is copied because the slot belongs to a temporary list that is gone after
    // refresh.
    button.onTap([this, &button, position = slot.position] { select(button, position); });
    // Without this, each refresh would put another icon on top of the last one.
    if (Node* before = button.childByTag(iconTag)) before->remove();
    NodePtr icon = CommonFunc::getItemIcon(items.at(slot.position)->sid);
    find<Label>(std::string("Label_") + slot.name, &button).setVisible(!icon);
    if (!icon) return;
    placeIcon(button, std::move(icon)).setTag(iconTag);
    if (!piece) select(button, slot.position);
}

void WraithstonePanel::select(const Widget& button, int position) {
    // The exchange stores the new position and returns the old one, so tapping the selected piece
    // again redraws nothing.
    if (std::exchange(piece, position) == position) return;
    auto& frame = find<Image>("Image_Select");
    frame.setVisible(true);
    frame.setPosition(button.position());
    showStones();
}

void WraithstonePanel::showStones() {
    find<Label>("Label_ScoreNumber").setText(GameData::getStoneGrade(isOwn));
    if (!piece) return;
    showBoard(find<Widget>("Image_Center"), piece, [this] { showTip(piece, TipsType::TAG_Tips); });
    for (int place = 1; place <= ItemStone_MaxPerEquip; ++place) {
        const int position = stonePosition(piece, place);
        showBoard(find<Widget>("Image_Wraithstone" + std::to_string(place)), position,
                  [this, position] { tapStone(position); });
    }
}

void WraithstonePanel::showBoard(Widget& board, int position, Callback tapped) {
    NodePtr icon = CommonFunc::getItemIcon(items.at(position)->sid);
    board.removeChildren();
    // An empty position gets an empty callback, which replaces the one left by an earlier item.
    // The icon must be tested here, before it is moved into the board.
    board.onTap(icon ? std::move(tapped) : Callback());
    if (icon) placeIcon(board, std::move(icon));
}

void WraithstonePanel::tapStone(int position) {
    if (!isOwn) return showTip(position, TipsType::TAG_Tips);
    const auto use = [this, position] {
        // Looked up only when the action runs, since the stone may have left this position after
        // it was drawn.
        if (const ItemPtr stone = items.at(position))
            g_dispatcherEvent("item_state_change_event", "", "", {stone->iid, 0, 0, 0, 0});
    };
    taps.tap(
        position, [this, position] { showTip(position, TipsType::TAG_Tips_XX); }, use);
}

void WraithstonePanel::showTip(int position, int mode) const {
    if (const ItemPtr item = items.at(position)) CommonFunc::showItemTipsByIndex(item->idx, mode, isOwn);
}
