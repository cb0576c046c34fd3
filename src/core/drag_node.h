#pragma once

#include "engine/widget.h"

// A picture that the player can drag: a copy of it follows the finger.
class VLDragNode : public Widget {
public:
    static std::unique_ptr<VLDragNode> create(NodePtr sprite); // nothing without a sprite

    virtual void registerDragEndScriptHandler(std::function<void(VLDragNode&)> handler) = 0;
    virtual Node* getDragItemSubNode() const = 0; // the copy, until that handler has returned
};
