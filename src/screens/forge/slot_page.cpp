/*
 * Puts the pieces that a player picks from a bag grid into slots and takes them out again. Events
 * from the grid or from a tip lead to putIn or takeOut, which work through fill and empty.
 * Emptying is a fill without a piece, so both take the same path: record the id, set the shared
 * mark, redraw the icon, then tell the derived page. The slots keep instance ids, and the record
 * is looked up anew whenever it is needed.
 */
#include "screens/forge/slot_page.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/tables/id_sets.h"
#include "screens/parts/answered_item.h"
#include "screens/parts/effect.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"

const SlotEvents composingEvents{"ItemThrow", "ResetZBSJ", TipsType::TAG_Tips_ZBSJ_RESET},
    infusingEvents{"ZhuHunEquipPutIn", "ZhuHunEquipTakeout", TipsType::TAG_Tips_ZBZH_RESET};

void clearSlotMarks() {
    for (const SlotMark mark : {leftMark, middleMark, rightMark}) (*sharedState).*mark = 0;
}

void clearBoard(Widget& board) {
    board.removeChildren();
    board.onTap({});
}

SlotPage::SlotPage(const OpenArgs& open, const SlotEvents& heard, std::initializer_list<Place> places)
    : Screen(open), events(heard) {
    for (const Place& place : places) slots.push_back({find<Widget>(place.board), place.mark});
}

void SlotPage::onEvent(const Event& event) {
    if (event.is("ui_change", events.takeOut)) takeOut(tipped);
    if (!event.is("ui_change", events.putIn)) return;
    if (const ItemPtr picked = gdAllUserItem[static_cast<int>(event.value(1).num())]) putIn(picked);
}

void SlotPage::showGrid(int items, int use, int cells) {
    showBagGrid(find<Widget>("Panel_Grid"), {6, 3, cells, items, use});
}

// The mark has to be set before the grids are redrawn, since they leave marked pieces out.
// forgetChoice comes before onChanged, so the page redraws with the old choice already dropped.
void SlotPage::fill(int slot, const ItemPtr& piece, const ItemPtr& picked) {
    Slot& filled = slots[slot];
    filled.piece = piece->iid;
    (*sharedState).*filled.mark = (picked ? picked : piece)->iid;
    clearBoard(filled.board);
    if (NodePtr icon = piece ? CommonFunc::getItemIcon(piece->sid) : nullptr)
        placeIcon(filled.board, std::move(icon));
    if (piece)
        filled.board.onTap([this, slot] {
            tipped = slot;
            CommonFunc::showItemTipsByIndex(this->piece(slot)->idx, events.tip);
        });
    forgetChoice();
    onChanged();
    redrawGrids();
}

void SlotPage::empty(int slot) { fill(slot, {}); }

void SlotPage::emptyAnswered(int slot) {
    if (isAnswered(slots[slot].piece)) return empty(slot);
    onChanged();
}

void SlotPage::emptyAnswered() {
    for (int slot = 0; slot < std::ssize(slots); ++slot) emptyAnswered(slot);
}

// An id that no longer finds a record means that the piece has left. Slots with id 0 are skipped,
// so repeated calls don't keep redrawing a page with empty slots.
void SlotPage::emptyGone() {
    for (int slot = 0; slot < std::ssize(slots); ++slot)
        if (slots[slot].piece && !piece(slot)) empty(slot);
}

bool SlotPage::handleItemKindChange(const Event& event) {
    using namespace Opcode;
    constexpr IdSet composed{Op_Item_Upgrade, Op_Quest_Update, Op_Quest_Finish, Op_EquipPutOnOff};
    if (!event.is("msg_change", itemKindChanged)) return false;
    if (!composed(event.value(1).num())) {
        redrawGrids();
        return false;
    }
    addEffect(layout(), Effect::composed, true);
    // A piece that is still in the bag is taken out as well if the event names its id.
    for (int slot = 0; slot < std::ssize(slots); ++slot)
        if (!piece(slot) || slots[slot].piece == event.value(2).num()) empty(slot);
    onChanged();
    AudioFunc::playSound(SoundEffect::shengjie);
    return true;
}
