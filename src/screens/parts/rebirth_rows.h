#pragma once

#include "engine/widget.h"
#include "logic/role/attribute_lines.h"
#include "screens/parts/numbered.h"

// Shows the attributes of a row of a rebirth table in numbered labels, or `none` where the row has no entry.
inline void showRebirthAttributes(const Node& root, const char* labels, const Value& row, const char* none) {
    for (int i = 1; auto* label = numbered<Label>(root, labels, i); ++i)
        label->setText(row["attr"][i] ? attributeLine(row["attr"][i], {.asStored = true}).value : none);
}
