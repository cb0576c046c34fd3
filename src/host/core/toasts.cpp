/*
 * Shows short messages above the game and lets them vanish. The kind of a message picks its colour
 * and its place: show() sends announcements to the scrolling band and everything else to one of
 * two piles. Each message carries its own sequence of actions that ends by removing it, so no list
 * of messages is kept beside the children of the nodes.
 */
#include "host/core/toasts.h"

#include "engine/action.h"
#include "logic/enums.h"

#include <algorithm>

namespace {

constexpr Size bandSize{700, 34};
constexpr float scrollSpeed = 110; // units per second
constexpr std::size_t mostInPile = 8;

Colour colourOf(int kind) {
    switch (kind) {
    case noteType::NORMAL_RED:
    case noteType::TRIVIAL_RED:
    case noteType::CENTER_TIP_RED:
        return {255, 84, 72};
    case noteType::NORMAL_GREEN:
    case noteType::CENTER_TIP_GREEN:
        return {96, 240, 96};
    case noteType::NORMAL_YELLOW:
    case noteType::TOP:
    case noteType::TOP_SCROLL:
        return {255, 226, 110};
    default:
        return {255, 255, 255};
    }
}

std::unique_ptr<RichText> words(const TextRuns& text, int kind, int fontSize) {
    auto made = std::make_unique<RichText>(text, fontSize);
    made->setDefaultColour(colourOf(kind));
    return made;
}

} // namespace

// The three references point to children that this node owns, so they stay valid as long as it
// does.
Toasts::Toasts() : tips(add<Node>()), lines(add<Node>()), band(add<Panel>(bandSize)) {
    tips.setPosition({canvasCentre.x, 400});
    lines.setPosition({20, 130});
    band.setPosition({canvasCentre.x, 612}); // between the names of the role and the map
    band.setFill(Colour{0, 0, 0}, 130);
    band.setClipping(true);
    band.setVisible(false);
}

void Toasts::show(const TextRuns& text, int kind) {
    switch (kind) {
    case noteType::TOP:
    case noteType::TOP_SCROLL:
        return announce(text, kind);
    case noteType::CENTER_TIP_RED:
    case noteType::CENTER_TIP_GREEN:
    case noteType::CENTER_TIP_NORMAL:
        return stack(tips, text, kind, 24, 2);
    // Kinds without a case of their own become lines at the side, in white unless colourOf() knows
    // them.
    default:
        return stack(lines, text, kind, 18, 4);
    }
}

// The newest line is at the bottom and pushes the others up.
void Toasts::stack(Node& pile, const TextRuns& text, int kind, int fontSize, double seconds) {
    auto line = words(text, kind, fontSize);
    const Size box{line->size().w + 24, line->size().h + 8};
    // Makes room before adding, so a pile holds at most eight messages; the front child is the
    // oldest.
    if (pile.children().size() >= mostInPile) pile.children().front()->remove();
    // All older messages move by the height of the new one plus a gap of 4. A box 34 high pushes
    // them up by 38.
    for (const NodePtr& older : pile.children()) older->setPosition(older->position() + Point{0, box.h + 4});
    auto& plate = pile.add<Panel>(box);
    // Lines at the side start at the same left edge whatever their length, while tips stay
    // centred.
    if (&pile == &lines) plate.setAnchor({0, 0.5f});
    plate.setFill(Colour{0, 0, 0}, 210); // almost opaque, to keep the text readable
    line->setPosition({box.w / 2, box.h / 2});
    plate.addChild(std::move(line));
    plate.run(sequence({delay(seconds), fadeOut(0.6), removeSelf()}));
}

// Announcements scroll one after the other: each starts where the last one ends.
void Toasts::announce(const TextRuns& text, int kind) {
    auto line = words(text, kind, 20);
    float start = bandSize.w;
    if (!band.children().empty()) {
        const Node& last = *band.children().back();
        // The next line keeps a gap of 80 behind the last one. If that one is at 500 and 300 wide,
        // the new one starts at 880; if it has moved far enough in, the band's right edge at 700
        // applies. The position is the left edge because of the anchor set below.
        start = std::max(start, last.position().x + last.size().w + 80);
    }
    // The line travels until its right end has left the band. From 700 with a width of 400 that is
    // 1100 units, which take 10 seconds, so all lines move at the same speed and cannot catch up
    // with each other.
    const float way = start + line->size().w;
    line->setAnchor({0, 0.5f});
    line->setPosition({start, bandSize.h / 2});
    // The band is hidden before the line removes itself, so the line still counts as a child: more
    // than one means that another is on its way.
    line->run(sequence({moveBy(way / scrollSpeed, {-way, 0}),
                        call([this] { band.setVisible(band.children().size() > 1); }), removeSelf()}));
    band.addChild(std::move(line));
    band.setVisible(true);
}
