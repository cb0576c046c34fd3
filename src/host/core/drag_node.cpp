/*
 * Lets the player drag a picture: the original stays in place while a clone follows the touch, and
 * a handler runs when the touch ends.
 */
#include "core/drag_node.h"

namespace {

class DragNode final : public VLDragNode {
public:
    explicit DragNode(NodePtr picture) : sprite(addChild(std::move(picture))) {
        setSize(sprite.size());
        sprite.setAnchor({0.5f, 0.5f});
        sprite.setPosition({size().w / 2, size().h / 2});
        onTouch([this](const Touch& touch) { follow(touch); });
    }

    void registerDragEndScriptHandler(std::function<void(VLDragNode&)> handler) override {
        ended = std::move(handler);
    }
    Node* getDragItemSubNode() const override { return copy.get(); }

private:
    void follow(const Touch& touch) {
        // The start of a touch makes no clone, so a plain tap still runs the handler, but without
        // a drag item.
        if (touch.phase == TouchPhase::Began) return;
        if (touch.phase == TouchPhase::Moved && !copy) copy = addChild(sprite.clone());
        if (copy) copy->setPosition(fromWorld(touch.at));
        if (touch.phase == TouchPhase::Moved) return;
        // The handler runs before the clone is removed, so it can still read where the clone was
        // dropped.
        if (ended) ended(*this);
        if (copy) copy->remove();
    }

    Node& sprite;
    NodeRef<> copy;
    std::function<void(VLDragNode&)> ended;
};

} // namespace

std::unique_ptr<VLDragNode> VLDragNode::create(NodePtr sprite) {
    return sprite ? std::make_unique<DragNode>(std::move(sprite)) : nullptr;
}
