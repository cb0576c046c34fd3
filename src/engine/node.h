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

// A callback that may be replaced or destroyed while it runs. Copies are empty, so a cloned widget has none.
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

// Refers to a node without keeping it alive. Becomes empty as soon as the node is removed.
template <class T = Node> class NodeRef {
public:
    NodeRef() = default;
    NodeRef(T& node) : node(&node), alive(node.lifetime()) {}
    NodeRef(T* node) : node(node), alive(node ? node->lifetime() : std::weak_ptr<void>()) {} // may be null

    T* get() const { return alive.expired() ? nullptr : node; }
    explicit operator bool() const { return get(); }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }

private:
    T* node = nullptr;
    std::weak_ptr<void> alive;
};

// An element of the scene. It owns its children, its actions and its timers. A removed node stays alive until
// the running callback has returned, so a screen can remove itself, its parent or its siblings at any time.
class Node {
public:
    Node();
    virtual ~Node();
    Node& operator=(const Node&) = delete;

    // Position, in the parent's coordinates. The anchor is the point of the node that lies at its position,
    // as a fraction of the node's size.
    Point position() const { return at; }
    void setPosition(Point point) { at = point; }
    void setX(float x) { at.x = x; }
    void setY(float y) { at.y = y; }
    Point anchor() const { return pivot; }
    void setAnchor(Point part) { pivot = part; }
    virtual Size size() const { return extent; }
    virtual void setSize(Size size) { extent = size; }
    Rect box() const { return {0, 0, size().w, size().h}; } // in its own coordinates
    Point scale() const { return scaling; }
    void setScale(float both) { scaling = {both, both}; }
    void setScale(float x, float y) { scaling = {x, y}; }
    float rotation() const { return turned; }
    void setRotation(float degreesClockwise) { turned = degreesClockwise; }
    Point toWorld(Point inside) const; // converts from this node's coordinates
    Point fromWorld(Point onCanvas) const;

    // Appearance.
    bool isVisible() const { return shown; }
    void setVisible(bool visible) { shown = visible; }
    // Whether it is on the stage, and it and all its ancestors are visible, enabled and not scaled to zero.
    bool isShown() const;
    int opacity() const { return fade; }
    void setOpacity(int opacity) { fade = opacity; } // 0 to 255, also applies to its children
    int ownOpacity() const { return ownFade; }
    void setOwnOpacity(int opacity) { ownFade = opacity; } // applies only to what the node itself draws
    Colour colour() const { return tint; }
    virtual void setColour(Colour colour) { tint = colour; }
    bool isClipping() const { return clips; }
    void setClipping(bool clip) { clips = clip; } // children are drawn and touched only inside the node

    // A disabled node is neither drawn nor touchable.
    bool isEnabled() const { return enabled; }
    void setEnabled(bool on) { enabled = on; }

    // A floating node still belongs to its parent: it is hidden and removed with it. But its position is in
    // canvas coordinates, nothing clips it, and it is drawn and touched above everything else in the
    // outermost window around it. This assumes that the ancestors of such a window are neither moved nor
    // scaled.
    bool isFloating() const { return floats; }
    void setFloating(bool floating) { floats = floating; }
    // The floating nodes in a window are drawn above its other nodes, but below the next window.
    virtual bool isWindow() const { return false; }

    // Children. Those with a z-order below 0 are drawn behind their parent's own picture.
    Node* parent() const { return above; }
    const std::vector<NodePtr>& children() const { return below; } // in drawing order
    // A z-order of 0 and a tag of -1 keep the child's own values.
    virtual Node& addChild(NodePtr child, int zOrder = 0, int tag = -1);
    template <class T, class... Args> T& add(Args&&... args) {
        return static_cast<T&>(addChild(std::make_unique<T>(std::forward<Args>(args)...)));
    }
    void remove();
    virtual void removeChildren();
    void setParent(Node& parent); // keeps its state, actions and timers
    int zOrder() const { return order; }
    void setZOrder(int zOrder);
    int tag() const { return number; }
    void setTag(int tag) { number = tag; }
    const std::string& name() const { return called; }
    void setName(std::string name) { called = std::move(name); }
    Node* childByTag(int tag) const;
    Node* seek(std::string_view name) const; // at any depth below this node
    // Values that other code attaches to the node.
    Value attachedValue(const Key& key) const { return values[key]; }
    void attachValue(const Key& key, const Value& value);

    // Copies the node with its children, but without actions, timers and callbacks. For the cells of a list.
    NodePtr clone() const { return makeCopy(); }

    // Actions and timers continue while the node is hidden, pause while it is off the stage, and end when it
    // is destroyed.
    void run(Action action, int tag = -1);
    void stopActions();
    void stopActions(int tag);
    bool isRunningActions() const;
    int every(double seconds, Callback tick); // 0 means every frame; returns an id for stop()
    int after(double seconds, Callback then);
    void stop(int timer); // ignores a timer that has already ended

    bool isOnStage() const { return stage; }
    std::weak_ptr<void> lifetime() const;

protected:
    Node(const Node& other); // for makeCopy

    // For the kinds of node to override.
    virtual NodePtr makeCopy() const;   // `return NodePtr(new Kind(*this));`
    virtual void draw(Canvas&) const {} // draws the node itself, in its own coordinates
    virtual void onEnter() {} // called after the node has entered the stage, but before its children do
    virtual void onExit() {}  // called after the node and its children have left the stage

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
    void expireRefs();
    int start(const Action& action, int tag, bool isTimer);
    void advance(double seconds);
    bool isBusy() const; // has actions or timers; the stage keeps a list of such nodes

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
    mutable std::shared_ptr<void> alive; // created by the first call of lifetime()
};
