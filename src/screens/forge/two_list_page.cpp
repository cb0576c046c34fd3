/*
 * Switches the grid of a slot page between two lists and gives subclasses a few drawing helpers.
 * The constructor wires both buttons and shows list 0 itself. Later switches by tap go through
 * showList too, which keeps the shown number, the buttons and the grid in step.
 */
#include "screens/forge/two_list_page.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"

namespace {
constexpr const char* buttons[] = {"Button_right1", "Button_right2"};
}

TwoListPage::TwoListPage(const OpenArgs& open, std::initializer_list<Place> places, const Lists& both)
    : SlotPage(open, infusingEvents, places), lists(both) {
    for (const int number : {0, 1})
        find<Button>(buttons[number]).onTap([this, number] {
            showList(number);
            AudioFunc::playSound(SoundEffect::book);
        });
    // Called directly, not through the tap handler, so opening the page plays no sound.
    showList(0);
}

void TwoListPage::showList(int number) {
    shown = number;
    for (const int each : {0, 1}) {
        auto& button = find<Button>(buttons[each]);
        button.setFocused(each == shown);
        // The shown list's button takes no taps, so a second tap can't load the same list again.
        button.setTouchable(each != shown);
    }
    showGrid(lists[shown].items, lists[shown].filter);
}

void TwoListPage::showBadgeOn(Widget& board, Badge badge, std::int64_t level) {
    if (!board.children().empty()) showBadge(*board.children().front(), badge, level);
}

void TwoListPage::showPlainIcon(Widget& board, std::int64_t item) {
    clearBoard(board);
    if (NodePtr icon = CommonFunc::getItemIcon(item)) placeIcon(board, std::move(icon));
}

Node* TwoListPage::playEffect(int effect, Point at) {
    Node* played = addEffect(layout(), effect, true);
    if (played) played->setPosition(at);
    return played;
}
