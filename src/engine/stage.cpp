/*
 * Runs the node tree: steps its busy nodes, draws it, and turns finger events into touches of
 * widgets. A finger's touch goes from touch() through begin(), which finds the widget, and the
 * QuickTaps checks to pass(), which delivers it; a move may first change its owner in handOver().
 * The state of the current touch and of typing is kept in Inside. Since widgets and timers may
 * remove nodes at any moment, the entry points hold a Guard, and nodes are remembered by
 * references that become empty.
 */
#include "engine/stage.h"

#include "engine/draw.h"
#include "engine/guard.h"
#include "engine/look.h"
#include "engine/quick_taps.h"

#include <algorithm>
#include <cassert>
#include <ranges>

namespace {
Stage* running = nullptr;

struct Flag { // is set for the lifetime of this object
    explicit Flag(bool& flag) : flag(flag) { flag = true; }
    ~Flag() { flag = false; }
    Flag(const Flag&) = delete;
    bool& flag;
};

// Lists a floating node before those inside it, which is the order in which they are drawn. What
// lies in a hidden or disabled node is left out.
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

// A widget in a list, with the row around it.
struct PlaceInList {
    NodeRef<ScrollView> list; // null for a widget that is in no list
    Point corner;
    std::string name, row;

    PlaceInList() = default;
    // Climbs from the widget to the node that lies directly on a list's content, which is the row.
    // With nested lists, the innermost one counts.
    explicit PlaceInList(Widget& widget) : corner(widget.toWorld({})), name(widget.name()) {
        for (Node* node = &widget; node->parent(); node = node->parent()) {
            auto* view = dynamic_cast<ScrollView*>(node->parent()->parent());
            if (!view || &view->inner() != node->parent()) continue;
            list = view;
            row = contentOf(*node, true);
            return;
        }
    }
    bool looksLike(const PlaceInList& other) const {
        constexpr float rounding = 1; // of the places in a list that the player has scrolled
        return list && list.get() == other.list.get() && distance(corner, other.corner) < rounding &&
               name == other.name && row == other.row;
    }
};
} // namespace

struct Stage::Inside {
    // Holds nulls for nodes that were forgotten since the last step.
    std::vector<Node*> busy; // on the stage, with actions or timers
    NodeRef<Widget> touched;
    NodeRef<TextField> typing;
    // Stays true after the field is gone, until the core has been told that typing has ended.
    bool isTyping = false;
    Point start;
    // A widget has accepted the touch as a drag, so its end is no tap.
    bool dragging = false;
    PlaceInList place; // of the touched widget when the touch began
    bool hasChangedRow = false;
    bool isStepping = false;

    QuickTaps quickTaps;
    Widget nowhere; // owns the touch that is ignored

    // Both skip floating nodes inside a window, because the outermost window puts them on top.
    static Widget* find(Node& node, Point outside, bool inWindow = false);
    static void draw(const Node& node, Canvas& canvas, bool inWindow = false);
};

Stage::Stage() : inside(std::make_unique<Inside>()), top(std::make_unique<Node>()) {
    assert(!running);
    // Set before the root enters, so that current() already works for code that runs then.
    running = this;
    top->setSize(canvasSize);
    top->enter(*this);
}

Stage::~Stage() {
    // The nodes go while the stage is still the current one and its list of busy nodes exists.
    guarded([this] {
        top->removeChildren();
        top->leave();
    });
    running = nullptr;
}

// A Stage must exist; the assertion is checked only in builds without NDEBUG.
Stage& Stage::current() {
    assert(running);
    return *running;
}

void Stage::guarded(const Callback& code) {
    const Guard guard;
    code();
}

// Exceptions that don't derive from std::exception propagate even with a callback.
void Stage::attempt(const Callback& code) {
    try {
        code();
    } catch (const std::exception& failure) {
        if (!failed) throw;
        failed(failure.what());
    }
}

void Stage::wake(Node& node) { inside->busy.push_back(&node); }

// Leaves a null instead of erasing, because step() may be walking through the list by index, and
// erasing would make it skip a node.
void Stage::forget(Node& node) { std::ranges::replace(inside->busy, &node, nullptr); }

void Stage::frame(double seconds) { step(std::min(seconds, 1.0)); }

void Stage::step(double seconds) {
    const Guard guard;
    const Flag stepping(inside->isStepping);
    inside->quickTaps.step(seconds);
    auto& busy = inside->busy;
    const std::size_t count = busy.size(); // nodes that are added during this step start with the next one
    // Uses an index, because a node that wakes up during the loop is appended and may move the
    // vector's memory.
    for (std::size_t i = 0; i < count; ++i) {
        Node* node = busy[i];
        if (!node) continue;
        node->advance(seconds);
        // The node may have removed itself while advancing. The guard keeps it alive until the
        // step ends, so it can still be asked.
        if (!node->isBusy()) forget(*node);
    }
    std::erase(busy, nullptr);
    // The reference is empty once the field is removed, so isTyping is what tells that the end of
    // typing is still to be reported.
    if (inside->isTyping && !(inside->typing && inside->typing->isShown())) focus(nullptr);
}

void Stage::draw(Canvas& canvas) const { Inside::draw(*top, canvas); }

void Stage::Inside::draw(const Node& node, Canvas& canvas, bool inWindow) {
    if (!node.shown || !node.enabled || node.fade == 0) return;
    // Only the outermost window comes here. Windows inside it are drawn with inWindow set, so
    // their floating nodes also wait for its end.
    if (!inWindow && node.isWindow()) {
        draw(node, canvas, true);
        for (const Node* floating : floatingIn(node)) draw(*floating, canvas, true);
        return;
    }
    const auto drawChild = [&](const NodePtr& child) {
        if (!inWindow || !child->floats) draw(*child, canvas, inWindow);
    };
    canvas.push(node);
    // Children with a negative order are drawn behind the node's own picture, the others in front
    // of it.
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
    // Parts of children that stick out of a clipping node aren't drawn, so they can't be touched
    // either.
    if (node.clips && !isInside) return nullptr;

    const auto findIn = [&](Node& child) {
        return inWindow && child.floats ? nullptr : find(child, point, inWindow);
    };
    auto child = node.below.rbegin();
    for (; child != node.below.rend() && (*child)->order >= 0; ++child)
        if (Widget* hit = findIn(**child)) return hit;
    auto* widget = isInside ? dynamic_cast<Widget*>(&node) : nullptr;
    // A widget that isn't touchable doesn't stop the search; what lies behind it can still be hit.
    if (widget && widget->isTouchable()) return widget;
    for (; child != node.below.rend(); ++child)
        if (Widget* hit = findIn(**child)) return hit;
    return nullptr;
}

Widget* Stage::widgetAt(Point onCanvas) const { return Inside::find(*top, onCanvas); }

Widget* Stage::touched() const { return inside->touched.get(); }

bool Stage::hasChangedRow() const { return inside->hasChangedRow; }

void Stage::touch(TouchPhase phase, Point onCanvas) {
    const Guard guard;
    if (phase == TouchPhase::Began || phase == TouchPhase::Ended) catchUp();
    if (phase == TouchPhase::Began) {
        begin(onCanvas);
        // Noted before the touch may be handed to nowhere, and before the list can be filled
        // again.
        if (Widget* widget = touched()) inside->place = PlaceInList(*widget);
        if (!inside->quickTaps.countsAtStart(*this, onCanvas)) inside->touched = inside->nowhere;
    }
    if (distance(inside->start, onCanvas) >= dragStarts) inside->place = {}; // it won't be a tap
    if (phase == TouchPhase::Ended && !inside->dragging) {
        // Comes before the check below, so that countsAtEnd() sees the new row as the touched
        // widget.
        findRowAgain(onCanvas);
        if (!inside->quickTaps.countsAtEnd(*this, {phase, inside->start, onCanvas}))
            phase = TouchPhase::Cancelled;
    }
    // An ignored touch is passed to no widget, so it can't scroll either. Its end always arrives
    // as Cancelled, because widgetAt() never returns nowhere and countsAtEnd() therefore refuses
    // it.
    if (touched() != &inside->nowhere) return pass(phase, onCanvas);
    if (phase == TouchPhase::Cancelled) inside->touched = {};
}

void Stage::catchUp() {
    // A touch sent from within a step or a widget's reaction must not start a step inside it.
    if (!inside->isStepping && !handlesTouch) step(0);
}

// A double tap isn't passed on, because it would buy two equal items whose rows follow each other.
void Stage::findRowAgain(Point onCanvas) {
    if (touched() || inside->quickTaps.isSecondTap()) return;
    Widget* widget = widgetAt(onCanvas);
    if (!widget || !inside->place.looksLike(PlaceInList(*widget))) return;
    inside->touched = *widget;
    inside->hasChangedRow = true;
    // The new widget hasn't seen the touch begin, so it gets that first; touch() then passes the
    // end.
    pass(TouchPhase::Began, inside->start);
}

void Stage::pass(TouchPhase phase, Point onCanvas) {
    if (phase == TouchPhase::Moved) handOver(onCanvas);
    Widget* widget = touched();
    if (widget && (!widget->isShown() || !widget->isTouchable())) phase = TouchPhase::Cancelled;
    // Runs even if there is no widget, so that a tap on nothing ends typing.
    if (phase == TouchPhase::Ended && !inside->dragging) focus(dynamic_cast<TextField*>(widget));
    if (!widget) return;
    if (phase == TouchPhase::Ended || phase == TouchPhase::Cancelled) {
        // Cleared before the widget reacts. If its reaction taps something else, begin() then
        // finds no unfinished touch to cancel.
        inside->touched = {};
        inside->place = {};
    }
    const Flag handling(handlesTouch);
    attempt([&] { widget->touch({phase, inside->start, onCanvas}); });
}

void Stage::begin(Point onCanvas) {
    if (touched()) pass(TouchPhase::Cancelled, onCanvas); // the end of the previous touch was lost
    ++touches;
    inside->start = onCanvas;
    inside->dragging = inside->hasChangedRow = false;
    inside->place = {};
    Widget* widget = widgetAt(onCanvas);
    if (widget) inside->touched = *widget;
}

void Stage::focus(TextField* field) {
    if (!field && !inside->isTyping) return;
    // The old field loses the focus first, so that a second tap on the same field leaves it
    // focused.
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
        // The widget under the finger is released without a tap. The new owner gets no Began; its
        // first event is this move, which pass() delivers next.
        if (widget != held) attempt([&] { held->touch({TouchPhase::Cancelled, inside->start, onCanvas}); });
        return;
    }
}

// Goes around quickTaps, so it also doesn't count as the player's last tap.
void Stage::tap(Point onCanvas) {
    const Guard guard;
    begin(onCanvas);
    pass(TouchPhase::Began, onCanvas);
    pass(TouchPhase::Ended, onCanvas);
}

void Stage::type(std::string_view utf8) {
    const Guard guard;
    // A field that was just hidden is still the typing one until the next step, but gets no more
    // text.
    if (TextField* field = inside->typing.get(); field && field->isShown())
        attempt([&] { field->type(utf8); });
}

void Stage::erase() {
    const Guard guard;
    if (TextField* field = inside->typing.get(); field && field->isShown()) attempt([&] { field->erase(); });
}
