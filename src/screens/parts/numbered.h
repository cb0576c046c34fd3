#pragma once

#include "engine/node.h"
#include "value/text.h"

// One of a layout's numbered widgets: "Image_star_%d", or "Image_row%d/Label_num" for what stands in one.
// Nothing past the last.
template <class T = Node> T* numbered(const Node& root, std::string_view path, int number) {
    if (path.find('%') == path.npos) return nullptr; // or a walk over the numbers would never end
    Node* found = nullptr;
    for (const std::string& name : split(format(path, number), '/'))
        if (found = (found ? *found : root).seek(name); !found) break;
    return dynamic_cast<T*>(found);
}
