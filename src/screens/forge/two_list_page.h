#pragma once

#include "screens/forge/slot_page.h"
#include "screens/parts/level_badge.h"

// A slot page whose grid shows one of two lists. A button for each switches between them.
class TwoListPage : public SlotPage {
protected:
    struct List {
        int items, filter; // members of SortBagType and of TAGType
    };
    using Lists = std::array<List, 2>;
    enum { Left, Right };
    TwoListPage(const OpenArgs& open, std::initializer_list<Place> places, const Lists& lists);

    int list() const { return shown; } // from 0; on a page with two slots, also the slot that the list fills
    void showList(int number);

    static void showBadgeOn(Widget& board, Badge badge, std::int64_t level);
    static void showPlainIcon(Widget& board, std::int64_t item); // without a tip; 0 clears the board
    Node* playEffect(int effect, Point at);

private:
    const Lists lists;
    int shown = 0;
};
