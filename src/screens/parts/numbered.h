#pragma once

#include "engine/node.h"
#include "value/text.h"

// Finds one of a layout's numbered widgets, such as "Image_star_%d", or a widget inside one, such as
// "Image_row%d/Label_num". Returns null past the last number.
template <class T = Node> T* numbered(const Node& root, std::string_view path, int number) {
    if (path.find('%') == path.npos) return nullptr; // otherwise a loop over the numbers would never end
    Node* found = nullptr;
    for (const std::string& name : split(format(path, number), '/'))
        if (found = (found ? *found : root).seek(name); !found) break;
    return dynamic_cast<T*>(found);
}
