/*
 * Shows help text in a bubble and keeps that bubble on the canvas. Each setter lays the text out
 * with show() first, because frame() reads the resulting height to place it. keepOnCanvas() then
 * scales and moves the bubble; it does nothing until the panel is on stage, and onOpened() runs it
 * again.
 */
#include "screens/parts/tips_panel.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"

#include <algorithm>

namespace {
constexpr int fontSize = 15;
constexpr float textWidth = 345, margin = 20;
// showHelp() opens the panel by this name and casts the result to TipsPanel, so the name and the
// class must stay paired.
const ScreenOf<TipsPanel> registered{"TipsPanel"};
} // namespace

TipsPanel::TipsPanel(const OpenArgs& open) : Screen(open) {
    CommonFunc::addCover(*this);
    layout().setPosition({430, 105});
    closeOnTap(layout());
    closeOnTap(bubble);
}

void TipsPanel::show(std::string_view text, float width) {
    list.removeChildren();
    auto& words = list.add<RichText>(richRuns(text), fontSize, width);
    words.setAnchor({0, 0});
    list.setSize(words.size());
}

void TipsPanel::frame(Size size) {
    bubble.setSize(size);
    // The text hangs 10 below the upper edge: in a bubble 80 high, text 40 high gets y = 80 - 10 -
    // 40 = 30.
    list.setPosition({15, size.h - margin / 2 - list.size().h});
    keepOnCanvas();
}

void TipsPanel::keepOnCanvas() {
    if (!isOnStage()) return;
    // The scale only shrinks: a bubble 1.25 times as high as the canvas gets 0.8, and a lower one
    // stays at 1.
    const float scale = std::min(1.0f, canvasSize.h / bubble.size().h);
    bubble.setScale(scale);
    const auto within = [scale](float middle, float length, float room) {
        const float half = length * scale / 2;
        // With a length of 200 at scale 1 in a room of 640, the middle stays between 100 and 540.
        // If the length exceeds the room, the outer max wins and the bubble starts at 0.
        return std::max(half, std::min(middle, room - half));
    };
    const Point middle = layout().toWorld(bubble.position());
    bubble.setPosition(layout().fromWorld(
        {within(middle.x, bubble.size().w, canvasSize.w), within(middle.y, bubble.size().h, canvasSize.h)}));
}

void TipsPanel::setTipsType(std::string_view text) {
    show(text, textWidth);
    frame({list.size().w + margin, list.size().h + margin});
}

void TipsPanel::setTipsTypeShort(std::string_view text) {
    show(text, textWidth);
    frame({300, 80});
}

void TipsPanel::setTipsTypeShortRedBag() {
    show(getLayoutString("red_envelop", "redBagTips"), 316);
    frame({316, 120});
    setContenPosition({1125, 496});
}

void TipsPanel::setContenPosition(Point at) {
    bubble.setPosition(at);
    keepOnCanvas();
}

std::string helpText(std::int64_t row) { return gddescription[row]["content"].text(); }

TipsPanel* showHelp(Node& parent, std::string_view text, Point shift) {
    if (text.empty()) return nullptr;
    auto* bubble = static_cast<TipsPanel*>(addPopup(parent, "TipsPanel"));
    if (!bubble) return nullptr;
    // The shift comes first, so that the canvas check within setTipsType() starts from the shifted
    // place.
    bubble->setPosition(bubble->position() + shift);
    bubble->setTipsType(text);
    return bubble;
}

void offerHelp(Widget& button, Node& screen, int row) {
    button.onTap([&screen, row] { showHelp(screen, helpText(row)); });
}

static void fillHelp(TipsPanel* panel, int row, Point at) {
    if (!panel) return;
    panel->setTipsType(helpText(row));
    // The position comes after the text, because keeping the bubble on the canvas depends on its
    // final size.
    panel->setContenPosition(at);
}
void setSzHelpDesc(TipsPanel* panel) { fillHelp(panel, 45, {80, 540}); }
void setSWDTipsDesc(TipsPanel* panel) { fillHelp(panel, 119, {220, 465}); }
