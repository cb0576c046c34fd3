#pragma once

#include "engine/geometry.h"
#include "value/value.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Action;
class Canvas;
class Node;
class Stage;

using Callback = std::function<void()>;
using NodePtr = std::unique_ptr<Node>;

// A callback that may be replaced or destroyed while it runs. A copy is empty: clones do not call back.
template <class... Args> class Hook {
public:
    using Code = std::function<void(Args...)>;
    Hook() = default;
    Hook(const Hook&) {}
    Hook& operator=(Code code) {
        held = code ? std::make_shared<Code>(std::move(code)) : nullptr;
        return *this;
    }
    explicit operator bool() const { return held != nullptr; }
    void operator()(const Args&... args) const {
        if (const auto running = held) (*running)(args...);
    }

private:
    std::shared_ptr<Code> held;
};

// Follows a node without keeping it alive: empty as soon as the node is removed.
template <class T = Node> class NodeRef {
public:
    NodeRef() = default;
    NodeRef(T& node) : node(&node), alive(node.life()) {}
    NodeRef(T* node) : node(node), alive(node ? node->life() : std::weak_ptr<void>()) {} // or none

    T* get() const { return alive.expired() ? nullptr : node; }
    explicit operator bool() const { return get(); }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }

private:
    T* node = nullptr;
    std::weak_ptr<void> alive;
};

// A place in the scene. A node owns its children, its actions and its timers. One that is removed lives on
// until the callback that is running has returned, so a screen may remove itself, its parent or its siblings
// anywhere.
class Node {
public:
    Node();
    virtual ~Node();
    Node& operator=(const Node&) = delete;

    // Place, in the parent's space. The anchor is the point of the node, as a part of its size, that stands
    // at its position.
    Point position() const { return at; }
    void setPosition(Point point) { at = point; }
    void setX(float x) { at.x = x; }
    void setY(float y) { at.y = y; }
    Point anchor() const { return pivot; }
    void setAnchor(Point part) { pivot = part; }
    virtual Size size() const { return extent; }
    virtual void setSize(Size size) { extent = size; }
    Rect box() const { return {0, 0, size().w, size().h}; } // in its own space
    Point scale() const { return scaling; }
    void setScale(float both) { scaling = {both, both}; }
    void setScale(float x, float y) { scaling = {x, y}; }
    float rotation() const { return turned; }
    void setRotation(float degreesClockwise) { turned = degreesClockwise; }
    Point toWorld(Point inside) const; // from this node's space
    Point fromWorld(Point onCanvas) const;

    // Look.
    bool isVisible() const { return shown; }
    void setVisible(bool visible) { shown = visible; }
    bool isShown() const; // visible, enabled, of some size and on the stage, with all that it stands in
    int opacity() const { return fade; }
    void setOpacity(int opacity) { fade = opacity; } // 0 to 255, for the node and all in it
    int ownOpacity() const { return ownFade; }
    void setOwnOpacity(int opacity) { ownFade = opacity; } // for its own picture only
    Colour colour() const { return tint; }
    virtual void setColour(Colour colour) { tint = colour; }
    bool isClipping() const { return clips; }
    void setClipping(bool clip) { clips = clip; } // children are drawn and touched only inside the node

    // A disabled node is neither drawn nor touchable.
    bool isEnabled() const { return enabled; }
    void setEnabled(bool on) { enabled = on; }

    // A floating node belongs to its parent, and is hidden and ends with it. But its position is one on the
    // canvas, nothing clips it, and it is drawn and touched over all else in the outermost window around it.
    // Such windows stand in nodes that are neither moved nor scaled.
    bool isFloating() const { return floats; }
    void setFloating(bool floating) { floats = floating; }

    // Tree. Children with a z-order below 0 are drawn behind their parent's own picture.
    Node* parent() const { return above; }
    const std::vector<NodePtr>& children() const { return below; }       // in drawing order
    virtual Node& addChild(NodePtr child, int zOrder = 0, int tag = -1); // 0 and -1 leave what it has
    template <class T, class... Args> T& add(Args&&... args) {
        return static_cast<T&>(addChild(std::make_unique<T>(std::forward<Args>(args)...)));
    }
    void remove();
    virtual void removeChildren();
    void moveTo(Node& parent); // keeps its state, actions and timers
    int zOrder() const { return order; }
    void setZOrder(int zOrder);
    int tag() const { return number; }
    void setTag(int tag) { number = tag; }
    const std::string& name() const { return called; }
    void setName(std::string name) { called = std::move(name); }
    Node* childByTag(int tag) const;
    Node* seek(std::string_view name) const;                 // at any depth below this node
    Value kept(const Key& key) const { return values[key]; } // whatever code keeps on a node
    void keep(const Key& key, const Value& value);

    // A copy with all below it, without actions, timers and callbacks; for the cells of a list.
    NodePtr clone() const { return makeCopy(); }

    // Actions and timers go on while the node is hidden, rest while it is off the stage, end with it.
    void run(Action action, int tag = -1);
    void stopActions();
    void stopActions(int tag);
    bool isRunningActions() const;
    int every(double seconds, Callback tick); // 0: each frame. Returns an id for stop
    int after(double seconds, Callback then);
    void stop(int timer); // an id that has ended does nothing

    bool isOnStage() const { return stage; }
    std::weak_ptr<void> life() const;

protected:
    Node(const Node& other); // for makeCopy

    // What kinds of node add.
    virtual NodePtr makeCopy() const;               // `return NodePtr(new Kind(*this));`
    virtual void draw(Canvas&) const {}             // its own picture, in its own space
    virtual bool isWindow() const { return false; } // what floats in it lies over it, and under the next one
    virtual void onEnter() {}                       // it has come onto the stage; its children have not yet
    virtual void onExit() {}                        // it has left the stage, and its children before it

private:
    friend class Stage;
    struct Work; // running actions and timers, in action.cpp

    Point toParent(Point inside) const;
    Point fromParent(Point outside) const;
    void insert(NodePtr child);
    NodePtr release(Node& child);
    void enter(Stage& on);
    void leave();
    void clearStage(std::vector<Node*>& left);
    void forgetFollowers();
    int start(const Action& action, int tag, bool isTimer);
    void advance(double seconds);
    bool isBusy() const; // has actions or timers: the stage keeps a list of these

    Point at, pivot, scaling{1, 1};
    Size extent;
    float turned = 0;
    int fade = 255, ownFade = 255;
    Colour tint;
    bool shown = true, enabled = true, clips = false, floats = false;

    Node* above = nullptr;
    std::vector<NodePtr> below;
    int order = 0, number = -1;
    std::string called;
    Value values;

    Stage* stage = nullptr;
    bool entered = false;
    std::unique_ptr<Work> work;
    mutable std::shared_ptr<void> alive; // only once somebody follows it
};
