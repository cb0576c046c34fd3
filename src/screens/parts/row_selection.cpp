/*
 * Keeps one selection frame visible among several rows by hiding the last one before another is
 * shown.
 */
#include "screens/parts/row_selection.h"

void RowSelection::offer(Widget& row, Callback chosen) {
    row.onTap([this, &row, chosen = std::move(chosen)] {
        select(row);
        if (chosen) chosen();
    });
}

void RowSelection::select(const Node& row) {
    // A row without such a frame leaves the earlier selection as it is.
    if (Node* frame = row.seek(frameName)) showFrame(*frame);
}

void RowSelection::showFrame(Node& frame) {
    clear();
    frame.setVisible(true);
    shown = frame;
}

void RowSelection::clear() {
    if (shown) shown->setVisible(false);
    shown = {};
}
