#pragma once

#include "logic/items/item_store.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"

inline constexpr int g_max_forge_bag_cnt = 162; // cells of the forge's grids

// Shared fields with the instance ids of the pieces in the slots. The grids leave these pieces out.
using SlotMark = std::int64_t SharedState::*;
inline constexpr SlotMark leftMark = &SharedState::special_in_left_pos_item_iid,
                          middleMark = &SharedState::special_in_mid_pos_item_iid,
                          rightMark = &SharedState::special_in_right_pos_item_iid;
void clearSlotMarks();

// How pages hear from the core's grid: the "ui_change" source for a piece that was picked in the grid, the
// one for a piece that was taken out through its tip, and the mode of that tip.
struct SlotEvents {
    const char *putIn, *takeOut;
    int tip;
};
extern const SlotEvents composingEvents, infusingEvents;

// A page with slots for pieces from a bag grid. A derived page decides which slot a piece goes into and what
// it then shows. This class handles the icons, their tips, the marks and the grid. Slots are numbered from 0.
class SlotPage : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    struct Place {
        const char* board; // a widget of the layout
        SlotMark mark;
    };
    SlotPage(const OpenArgs& open, const SlotEvents& events, std::initializer_list<Place> places);

    virtual void putIn(const ItemPtr& piece) = 0;   // the player has picked a piece in the grid
    virtual void takeOut(int slot) { empty(slot); } // called for the slot whose tip was opened last
    virtual void onChanged() {}                     // a slot was filled or emptied, or its piece has changed
    virtual void forgetChoice() {} // a slot was filled or emptied: drops what belonged to the last pieces

    // Shows a grid of six by three cells in "Panel_Grid", in place of the last one. `items` is a member of
    // SortBagType, `use` one of BagType or TAGType.
    void showGrid(int items, int use, int cells = g_max_forge_bag_cnt);

    // `picked` is the copy that the grid leaves out, if it isn't `piece` itself.
    void fill(int slot, const ItemPtr& piece, const ItemPtr& picked = {});
    void empty(int slot);
    // After an answer. The player may have put the next piece in while its request was on the way. That one
    // stays, and the page is redrawn.
    void emptyAnswered(int slot);
    void emptyAnswered();
    void emptyGone(); // the slots whose pieces have left the bag
    ItemPtr piece(int slot) const { return gdUserItem.byIid(slots[slot].piece); }
    Widget& board(int slot) const { return slots[slot].board; }

    // Handles the event that an item has become another one. If a composition caused that, this plays the
    // effect and the sound, empties the slots of the used pieces and returns true.
    bool handleItemKindChange(const Event& event);

    void onClosed() override { clearSlotMarks(); }

private:
    struct Slot {
        Widget& board;
        SlotMark mark;
        // Its instance id, because the core replaces all records when it lists the items again.
        std::int64_t piece = 0;
    };

    const SlotEvents& events;
    std::vector<Slot> slots;
    int tipped = 0;
};

void clearBoard(Widget& board); // removes its icon and its tip
