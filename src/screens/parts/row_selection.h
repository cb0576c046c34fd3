#pragma once

#include "engine/widget.h"

// Selects at most one row at a time by showing its frame, which the layout hides. Removing the selected row
// ends the selection.
class RowSelection {
public:
    explicit RowSelection(const char* nameOfFrame = "Image_Select") : frameName(nameOfFrame) {}
    RowSelection(const RowSelection&) = delete;

    void offer(Widget& row, Callback chosen = {}); // a tap selects the row, then calls `chosen`
    void select(const Node& row);
    void showFrame(Node& frame); // for rows whose frames have different names
    void clear();
    bool hasRow() const { return bool(shown); }

private:
    const char* const frameName;
    NodeRef<> shown;
};
