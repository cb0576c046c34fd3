/*
 * Keeps the tree of nodes in drawing order, converts coordinates through it and moves subtrees on
 * and off the stage. Removal takes a node from its parent into a shared list of dead nodes,
 * destroyed later by a Guard, so code running inside the node can finish. Stage callbacks may
 * change the tree, so loops that run them use copied pointers and check each node again.
 */
#include "engine/node.h"

#include "engine/guard.h"
#include "engine/stage.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace {
int guards = 0;
std::vector<NodePtr> dead;

std::vector<Node*> pointers(const std::vector<NodePtr>& nodes) {
    std::vector<Node*> all;
    all.reserve(nodes.size());
    for (const auto& node : nodes) all.push_back(node.get());
    return all;
}

// With y pointing up, 0,10 turned by 90 degrees becomes 10,0.
Point turnClockwise(Point point, float degrees) {
    if (degrees == 0) return point;
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const float cosine = std::cos(angle), sine = std::sin(angle);
    return {point.x * cosine + point.y * sine, point.y * cosine - point.x * sine};
}
} // namespace

Guard::Guard() { ++guards; }

// The count stays at 1 while nodes are destroyed, so a nested Guard sees 2 and leaves the list to
// this loop. The exchange keeps bury() from growing the vector that is being cleared.
Guard::~Guard() {
    // Destroying a node may remove others.
    while (guards == 1 && !dead.empty()) std::exchange(dead, {}).clear();
    --guards;
}

void Guard::bury(NodePtr node) { dead.push_back(std::move(node)); }

Hold::Hold() { ++guards; }

// Destroys nothing: nodes buried during a Hold wait until a Guard ends as the last one alive.
Hold::~Hold() { --guards; }

// For an unturned 100x40 node at 200,100 with its anchor at 0.5,0.5 and a scale of 2, the corner
// 100,40 lands at 300,140.
Point Node::toParent(Point inside) const {
    const Size box = size();
    const Point arm{(inside.x - pivot.x * box.w) * scaling.x, (inside.y - pivot.y * box.h) * scaling.y};
    return at + turnClockwise(arm, turned);
}

Point Node::fromParent(Point outside) const {
    const Size box = size();
    const Point arm = turnClockwise(outside - at, -turned);
    return {arm.x / scaling.x + pivot.x * box.w, arm.y / scaling.y + pivot.y * box.h};
}

Point Node::toWorld(Point inside) const {
    const Point outside = toParent(inside);
    return above && !floats ? above->toWorld(outside) : outside;
}

Point Node::fromWorld(Point onCanvas) const {
    return fromParent(above && !floats ? above->fromWorld(onCanvas) : onCanvas);
}

bool Node::isShown() const {
    if (!stage) return false;
    for (const Node* node = this; node; node = node->above)
        if (!node->shown || !node->enabled || node->scaling.x * node->scaling.y == 0) return false;
    return true;
}

Node& Node::addChild(NodePtr child, int zOrder, int tag) {
    const Hold hold; // the child may remove itself in onEnter, but is still returned
    Node& added = *child;
    if (zOrder != 0) added.order = zOrder;
    if (tag != -1) added.number = tag;
    insert(std::move(child));
    // setParent can bring a child that is still on the stage; moved within it, the child runs
    // neither onEnter nor onExit.
    if (stage && !added.stage) added.enter(*stage);
    if (!stage && added.stage) added.leave();
    return added;
}

void Node::insert(NodePtr child) {
    child->above = this;
    // upper_bound places a node after those of equal order: a new 0 among 0, 0, 5 goes third.
    const auto behind = [](int order, const NodePtr& other) { return order < other->order; };
    below.insert(std::upper_bound(below.begin(), below.end(), child->order, behind), std::move(child));
}

NodePtr Node::release(Node& child) {
    const auto place = std::ranges::find(below, &child, &NodePtr::get);
    NodePtr released = std::move(*place);
    below.erase(place);
    child.above = nullptr;
    return released;
}

void Node::remove() {
    if (!above) return;
    const Guard guard;
    Guard::bury(above->release(*this));
    leave();
    // References expire last, so a NodeRef to the node still works during its onExit.
    expireRefs();
}

void Node::removeChildren() {
    const Guard guard;
    for (Node* child : pointers(below))
        if (child->above == this) child->remove();
}

void Node::setParent(Node& parent) {
    // Moving a node into itself or its own descendant would make a cycle, so that is ignored.
    for (const Node* node = &parent; node; node = node->above)
        if (node == this) return;
    if (above) parent.addChild(above->release(*this));
}

void Node::setZOrder(int zOrder) {
    if (zOrder == order) return;
    order = zOrder;
    if (above) above->insert(above->release(*this));
}

Node* Node::childByTag(int tag) const {
    const auto child = std::ranges::find(below, tag, [](const NodePtr& node) { return node->number; });
    return child == below.end() ? nullptr : child->get();
}

Node* Node::seek(std::string_view name) const {
    for (const auto& child : below)
        if (child->called == name) return child.get();
    for (const auto& child : below)
        if (Node* found = child->seek(name)) return found;
    return nullptr;
}

void Node::attachValue(const Key& key, const Value& value) {
    if (!values.isTable()) values = Value::table();
    values.set(key, value);
}

NodePtr Node::makeCopy() const { return NodePtr(new Node(*this)); }

std::weak_ptr<void> Node::lifetime() const {
    if (!alive) alive = std::make_shared<char>();
    return alive;
}

void Node::enter(Stage& on) {
    stage = &on;
    if (isBusy()) on.wake(*this);
    if (!std::exchange(entered, true)) onEnter();
    // onEnter may remove any of these children, or add others.
    for (Node* child : pointers(below))
        if (stage && child->above == this && !child->stage) child->enter(*stage);
}

void Node::leave() {
    std::vector<Node*> left;
    // The whole subtree loses its stage before the first onExit runs, children listed before their
    // parents.
    clearStage(left);
    // Skips nodes that an onExit has put back on the stage.
    for (Node* node : left)
        if (!node->stage && std::exchange(node->entered, false)) node->onExit();
}

void Node::clearStage(std::vector<Node*>& left) {
    if (!stage) return;
    for (const auto& child : below) child->clearStage(left);
    if (isBusy()) stage->forget(*this);
    stage = nullptr;
    left.push_back(this);
}

void Node::expireRefs() {
    // A later lifetime() call makes a new token, so old references stay empty.
    alive.reset();
    for (const auto& child : below) child->expireRefs();
}
