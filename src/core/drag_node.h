#pragma once

#include "engine/widget.h"

// A picture that the player can drag. A copy of it follows the finger.
class VLDragNode : public Widget {
public:
    static std::unique_ptr<VLDragNode> create(NodePtr sprite); // null without a sprite

    virtual void registerDragEndScriptHandler(std::function<void(VLDragNode&)> handler) = 0;
    // The dragged copy; valid until the drag end handler has returned.
    virtual Node* getDragItemSubNode() const = 0;
};
