/*
 * Gives buttons feedback while they are pressed and animates windows and pictures. The two button
 * effects share whilePressed(), which reduces touches to pressed or not, and popIn() relies on
 * toMiddle() to find the point that a window grows from.
 */
#include "screens/parts/motion.h"

#include "engine/action.h"
#include "engine/picture_file.h"
#include "screens/parts/middle.h"

namespace {

// Moves are ignored, so sliding the finger doesn't end the effect; every phase other than Began
// and Moved does.
void whilePressed(Widget& button, std::function<void(bool pressed)> show) {
    button.onTouch([show = std::move(show)](const Touch& touch) {
        if (touch.phase != TouchPhase::Moved) show(touch.phase == TouchPhase::Began);
    });
}

// The vector from a node's position to its centre. The root of a layout has no size, so its largest widget
// counts as the window.
Point toMiddle(const Node& node) {
    const Size size = node.size();
    if (size != Size{}) return {size.w * (0.5f - node.anchor().x), size.h * (0.5f - node.anchor().y)};
    Point middle;
    float largest = 0;
    for (const NodePtr& child : node.children()) {
        const float area = child->size().w * child->size().h;
        if (area <= largest) continue;
        largest = area;
        // The child's own vector is added to its position, so a largest child without an offset
        // anchor still yields its centre. Children without an area are passed over, and with none
        // left the result is zero.
        middle = child->position() + toMiddle(*child);
    }
    return middle;
}

} // namespace

void growWhenPressed(Widget& button, float scale) {
    whilePressed(button, [&button, scale, rest = button.scale()](bool pressed) mutable {
        // The scale is read again at each press, so a button that was rescaled since the setup
        // returns to its new size.
        if (pressed) rest = button.scale();
        const float by = pressed ? scale : 1;
        button.setScale(rest.x * by, rest.y * by);
    });
}

void g_AdjustSelecteImageToPress(Widget& button, const std::string& frame, float scale) {
    if (frame.empty() || !findPicture(frame)) return growWhenPressed(button, scale);
    auto& picture = button.add<Image>(frame);
    picture.setPosition(middleOf(button));
    picture.setScale(scale);
    picture.setVisible(false);
    whilePressed(button, [shown = NodeRef<>(picture)](bool pressed) {
        if (shown) shown->setVisible(pressed);
    });
}

void popIn(Node& window) {
    const Point rest = window.position();
    // The window starts as a point at its centre and moves back to its resting position while it
    // grows. Both actions need the same duration and easing, otherwise the centre would drift on
    // the way.
    window.setPosition(rest + toMiddle(window));
    window.setScale(0);
    window.run(ease(Ease::BackOut, scaleTo(popInSeconds, 1)));
    window.run(ease(Ease::BackOut, moveTo(popInSeconds, rest)));
}

void floatUpAndDown(Node& picture, float height, double seconds) {
    if (picture.isRunningActions()) return;
    picture.run(forever(sequence({moveBy(seconds, {0, height}), moveBy(seconds, {0, -height})})));
}
