#pragma once

#include "engine/widget.h"

// Rows of which one at most shows its frame, which the layout has hidden. A row that is removed is no longer
// selected.
class RowSelection {
public:
    explicit RowSelection(const char* nameOfFrame = "Image_Select") : frameName(nameOfFrame) {}
    RowSelection(const RowSelection&) = delete;

    void offer(Widget& row, Callback chosen = {}); // a tap selects the row, and then calls
    void select(const Node& row);
    void showFrame(Node& frame); // where each row's frame has a name of its own
    void clear();
    bool hasRow() const { return bool(shown); }

private:
    const char* const frameName;
    NodeRef<> shown;
};
