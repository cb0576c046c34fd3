#pragma once

#include "logic/items/item_store.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"

inline constexpr int g_max_forge_bag_cnt = 162; // cells of the forge's grids

// The globals by which the grids leave out what lies in a slot.
using SlotMark = std::int64_t SharedState::*;
inline constexpr SlotMark leftMark = &SharedState::special_in_left_pos_item_iid,
                          middleMark = &SharedState::special_in_mid_pos_item_iid,
                          rightMark = &SharedState::special_in_right_pos_item_iid;
void clearSlotMarks();

// The sources of "ui_change" by which the core's grid hands a piece over and its tip asks for it back, and
// the mode of that tip.
struct SlotEvents {
    const char *putIn, *takeOut;
    int tip;
};
extern const SlotEvents composingEvents, infusingEvents; // "ItemThrow"; "ZhuHunEquipPutIn"

// A page with slots that take pieces from a bag grid. A member says where a piece goes and what it then
// shows; the icons, their tips, the marks and the grid's redraw are done here. Slots count from 0.
class SlotPage : public Screen {
public:
    void onEvent(const Event& event) override;

protected:
    struct Place {
        const char* board; // a widget of the layout
        SlotMark mark;
    };
    SlotPage(const OpenArgs& open, const SlotEvents& events, std::initializer_list<Place> places);

    virtual void putIn(const ItemPtr& piece) = 0;   // the player has picked it in the grid
    virtual void takeOut(int slot) { empty(slot); } // the one whose tip was opened last
    virtual void onChanged() {}                     // a slot was filled or emptied

    // Six by three in "Panel_Grid", in place of the last one. Members of SortBagType and of BagType.
    void showGrid(int items, int use, int cells = g_max_forge_bag_cnt);

    // `picked` is the copy that the grid is to leave out, where that is another one.
    void fill(int slot, const ItemPtr& piece, const ItemPtr& picked = {});
    void empty(int slot);
    void emptyAll();
    ItemPtr piece(int slot) const { return gdUserItem.byIid(slots[slot].piece); }
    Widget& board(int slot) const { return slots[slot].board; }

    // The notice that an item has become another one. Where that is the end of a composition, it plays the
    // effect and the sound and empties the slots, and is true.
    bool hearItemTurned(const Event& event);

    void onClosed() override { clearSlotMarks(); }

private:
    struct Slot {
        Widget& board;
        SlotMark mark;
        std::int64_t piece = 0; // its instance id: the core makes new records when it lists the items anew
    };

    const SlotEvents& events;
    std::vector<Slot> slots;
    int tipped = 0;
};

void clearBoard(Widget& board); // of its icon and its tip
