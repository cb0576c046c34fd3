#include "engine/stage.h"

#include "engine/draw.h"
#include "engine/guard.h"

#include <algorithm>
#include <cassert>
#include <cmath>
#include <ranges>

namespace {
Stage* running = nullptr;

struct Flag { // is set for the lifetime of this object
    explicit Flag(bool& flag) : flag(flag) { flag = true; }
    ~Flag() { flag = false; }
    Flag(const Flag&) = delete;
    bool& flag;
};

void collectFloating(const Node& node, std::vector<Node*>& found) {
    if (!node.isVisible() || !node.isEnabled()) return;
    for (const NodePtr& child : node.children()) {
        if (child->isFloating()) found.push_back(child.get());
        collectFloating(*child, found);
    }
}

std::vector<Node*> floatingIn(const Node& window) {
    std::vector<Node*> found;
    collectFloating(window, found);
    return found;
}

void addWords(const Node& button, std::string& look) {
    for (const NodePtr& child : button.children()) {
        if (!child->isVisible()) continue;
        if (const auto* label = dynamic_cast<const Label*>(child.get())) look += label->text();
        if (const auto* text = dynamic_cast<const RichText*>(child.get())) look += plainText(text->runs());
        if (const auto* image = dynamic_cast<const Image*>(child.get())) look += image->picture();
        addWords(*child, look);
    }
}

// The words and pictures by which a player recognizes a button. Digits are left out, so that the buttons in
// the rows of a list look the same, and so does an upgrade with its next level or price.
std::string lookOf(const Widget& widget) {
    std::string look = widget.name();
    if (const auto* button = dynamic_cast<const Button*>(&widget)) {
        look += button->title() + button->picture();
        addWords(*button, look);
    }
    std::erase_if(look, [](char c) { return c >= '0' && c <= '9'; });
    return look;
}

Rect areaOf(const Widget& widget) {
    const Point from = widget.toWorld({}), to = widget.toWorld({widget.size().w, widget.size().h});
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}
} // namespace

struct Stage::Inside {
    std::vector<Node*> busy; // on the stage, with actions or timers
    NodeRef<Widget> touched;
    NodeRef<TextField> typing;
    // Stays true after the field is gone, until the core has been told that typing has ended.
    bool isTyping = false;
    Point start;
    bool dragging = false;

    double time = 0; // the sum of all steps
    struct Tap {
        NodeRef<> window; // empty if it was removed since, so that no other window equals it
        Point at;
        double time = -1;
        NodeRef<Widget> widget;
        Rect area; // of the widget when it was tapped, on the canvas
        std::string look;
    };
    Tap lastTap;
    NodeRef<> touchedWindow;
    bool isSecondTap = false; // whether the current touch followed the last tap closely
    Widget nowhere;           // owns the touch that is ignored

    // The innermost window around the touched widget. All that lies outside of windows counts as one: the
    // core's own widgets, its world, and a touch on nothing.
    Node& windowOfTouch(Node& root) const;
    bool isCloseToLastTap(Point at) const;
    bool hitsWhatTapChanged() const;
    void remember(Point at);

    // Both skip floating nodes inside a window, because the outermost window puts them on top.
    static Widget* find(Node& node, Point outside, bool inWindow = false);
    static void draw(const Node& node, Canvas& canvas, bool inWindow = false);
};

Stage::Stage() : inside(std::make_unique<Inside>()), top(std::make_unique<Node>()) {
    assert(!running);
    running = this;
    top->setSize(canvasSize);
    top->enter(*this);
}

Stage::~Stage() {
    guarded([this] {
        top->removeChildren();
        top->leave();
    });
    running = nullptr;
}

Stage& Stage::current() {
    assert(running);
    return *running;
}

void Stage::guarded(const Callback& code) {
    const Guard guard;
    code();
}

void Stage::attempt(const Callback& code) {
    try {
        code();
    } catch (const std::exception& failure) {
        if (!failed) throw;
        failed(failure.what());
    }
}

void Stage::wake(Node& node) { inside->busy.push_back(&node); }

void Stage::forget(Node& node) { std::ranges::replace(inside->busy, &node, nullptr); }

void Stage::frame(double seconds) { step(std::min(seconds, 1.0)); }

void Stage::step(double seconds) {
    const Guard guard;
    inside->time += seconds;
    auto& busy = inside->busy;
    const std::size_t count = busy.size(); // nodes that are added during this step start with the next one
    for (std::size_t i = 0; i < count; ++i) {
        Node* node = busy[i];
        if (!node) continue;
        node->advance(seconds);
        if (!node->isBusy()) forget(*node);
    }
    std::erase(busy, nullptr);
    if (inside->isTyping && !(inside->typing && inside->typing->isShown())) focus(nullptr);
}

void Stage::draw(Canvas& canvas) const { Inside::draw(*top, canvas); }

void Stage::Inside::draw(const Node& node, Canvas& canvas, bool inWindow) {
    if (!node.shown || !node.enabled || node.fade == 0) return;
    if (!inWindow && node.isWindow()) {
        draw(node, canvas, true);
        for (const Node* floating : floatingIn(node)) draw(*floating, canvas, true);
        return;
    }
    const auto drawChild = [&](const NodePtr& child) {
        if (!inWindow || !child->floats) draw(*child, canvas, inWindow);
    };
    canvas.push(node);
    const auto front = std::ranges::find_if(node.below, [](const auto& child) { return child->order >= 0; });
    std::for_each(node.below.begin(), front, drawChild);
    node.draw(canvas);
    std::for_each(front, node.below.end(), drawChild);
    canvas.pop();
}

// The reverse of the drawing order, so that what is drawn on top takes the touch.
Widget* Stage::Inside::find(Node& node, Point outside, bool inWindow) {
    if (!node.shown || !node.enabled) return nullptr;
    if (!inWindow && node.isWindow()) {
        const std::vector<Node*> floating = floatingIn(node);
        for (Node* over : floating | std::views::reverse)
            if (Widget* hit = find(*over, outside, true)) return hit;
        return find(node, outside, true);
    }
    const Point point = node.fromParent(outside);
    const bool isInside = node.box().contains(point);
    if (node.clips && !isInside) return nullptr;

    const auto findIn = [&](Node& child) {
        return inWindow && child.floats ? nullptr : find(child, point, inWindow);
    };
    auto child = node.below.rbegin();
    for (; child != node.below.rend() && (*child)->order >= 0; ++child)
        if (Widget* hit = findIn(**child)) return hit;
    auto* widget = isInside ? dynamic_cast<Widget*>(&node) : nullptr;
    if (widget && widget->isTouchable()) return widget;
    for (; child != node.below.rend(); ++child)
        if (Widget* hit = findIn(**child)) return hit;
    return nullptr;
}

Widget* Stage::widgetAt(Point onCanvas) const { return Inside::find(*top, onCanvas); }

Widget* Stage::touched() const { return inside->touched.get(); }

Node& Stage::Inside::windowOfTouch(Node& root) const {
    for (Node* node = touched.get(); node; node = node->parent())
        if (node->isWindow()) return *node;
    return root;
}

// Whether a touch follows the last tap so closely that the player can't have reacted to what it has changed.
bool Stage::Inside::isCloseToLastTap(Point at) const {
    constexpr double longest = 0.4;
    constexpr float farthest = 40;
    const Point away = at - lastTap.at;
    return time - lastTap.time < longest && std::hypot(away.x, away.y) < farthest;
}

// Whether the last tap has changed the button under the finger, or replaced it by a different one.
bool Stage::Inside::hitsWhatTapChanged() const {
    if (!touched || !lastTap.area.contains(start)) return false;
    const Widget* tapped = lastTap.widget.get();
    const bool isSame =
        tapped && tapped->isShown() && tapped->isTouchable() && lookOf(*tapped) == lastTap.look;
    return !isSame && lookOf(*touched) != lastTap.look;
}

void Stage::Inside::remember(Point at) {
    lastTap = {touchedWindow, at, time, touched};
    if (!touched) return;
    lastTap.area = areaOf(*touched);
    lastTap.look = lookOf(*touched);
}

void Stage::touch(TouchPhase phase, Point onCanvas) {
    const Guard guard;
    if (phase == TouchPhase::Began) {
        begin(onCanvas);
        inside->touchedWindow = inside->windowOfTouch(*top);
        inside->isSecondTap = inside->isCloseToLastTap(onCanvas);
        if (inside->isSecondTap && inside->lastTap.window.get() != inside->touchedWindow.get())
            inside->touched = inside->nowhere;
    }
    if (touched() == &inside->nowhere) {
        if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled) inside->touched = {};
        return;
    }
    if (phase == TouchPhase::Ended && !inside->dragging) {
        // Only compared now, because an answer may change or cover the button while the finger is down.
        if (inside->isSecondTap && (widgetAt(inside->start) != touched() || inside->hitsWhatTapChanged()))
            phase = TouchPhase::Cancelled;
        else
            inside->remember(onCanvas);
    }
    pass(phase, onCanvas);
}

void Stage::pass(TouchPhase phase, Point onCanvas) {
    if (phase == TouchPhase::Moved) handOver(onCanvas);
    Widget* widget = touched();
    if (widget && (!widget->isShown() || !widget->isTouchable())) phase = TouchPhase::Cancelled;
    if (phase == TouchPhase::Ended && !inside->dragging) focus(dynamic_cast<TextField*>(widget));
    if (!widget) return;
    if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled) inside->touched = {};
    const Flag handling(handlesTouch);
    attempt([&] { widget->touch({phase, inside->start, onCanvas}); });
}

void Stage::begin(Point onCanvas) {
    if (touched()) pass(TouchPhase::Cancelled, onCanvas); // the end of the previous touch was lost
    ++touches;
    inside->start = onCanvas;
    inside->dragging = false;
    Widget* widget = widgetAt(onCanvas);
    if (widget) inside->touched = *widget;
}

void Stage::focus(TextField* field) {
    if (!field && !inside->isTyping) return;
    if (inside->typing) inside->typing->setFocused(false);
    if (field) field->setFocused(true);
    inside->typing = field;
    inside->isTyping = field;
    attempt([&] { focused(field); });
}

// Passes a drag to the innermost widget that accepts it, searching from the touched widget outwards.
void Stage::handOver(Point onCanvas) {
    if (inside->dragging) return;
    const Touch touch{TouchPhase::Moved, inside->start, onCanvas};
    Widget* held = touched();
    for (Node* node = held; node; node = node->parent()) {
        auto* widget = dynamic_cast<Widget*>(node);
        if (!widget || !widget->takesDrag(touch)) continue;
        inside->dragging = true;
        inside->touched = *widget;
        if (widget != held) attempt([&] { held->touch({TouchPhase::Cancelled, inside->start, onCanvas}); });
        return;
    }
}

void Stage::tap(Point onCanvas) {
    const Guard guard;
    begin(onCanvas);
    pass(TouchPhase::Began, onCanvas);
    pass(TouchPhase::Ended, onCanvas);
}

void Stage::type(std::string_view utf8) {
    const Guard guard;
    if (TextField* field = inside->typing.get(); field && field->isShown())
        attempt([&] { field->type(utf8); });
}

void Stage::erase() {
    const Guard guard;
    if (TextField* field = inside->typing.get(); field && field->isShown()) attempt([&] { field->erase(); });
}
