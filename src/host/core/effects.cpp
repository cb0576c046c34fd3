#include "core/anim_element.h"
#include "core/common_func.h"
#include "engine/action.h"
#include "engine/draw.h"
#include "engine/palette.h"
#include "screens/parts/effect_ids.h"

namespace {

constexpr double playSeconds = 1;

// Replaces an effect's art with a faint ring, which does not hide the widget below.
class EffectMark final : public Widget {
public:
    EffectMark() { setSize({2 * radius, 2 * radius}); }

private:
    static constexpr float radius = 14;

    NodePtr makeCopy() const override { return std::make_unique<EffectMark>(*this); }
    void draw(Canvas& canvas) const override {
        canvas.plate(box(), {palette::Gold, palette::Gold, palette::White, radius, 2, 20});
    }
};

// A frame that pulses around an icon. It never fades out completely, so that the player notices the icon.
class Shine final : public Widget {
public:
    explicit Shine(Size frame) {
        setSize(frame);
        run(forever(sequence({fadeTo(playSeconds, 120), fadeTo(playSeconds, 255)})));
    }

private:
    NodePtr makeCopy() const override { return std::make_unique<Shine>(*this); }
    void draw(Canvas& canvas) const override {
        constexpr float stroke = 3;
        const auto [w, h] = size();
        canvas.plate(box(), {palette::Gold, palette::Gold, palette::Gold, stroke, 0, 56});
        for (const Rect side : {Rect{0, 0, w, stroke}, Rect{0, h - stroke, w, stroke}, Rect{0, 0, stroke, h},
                                Rect{w - stroke, 0, stroke, h}})
            canvas.fill(side, {255, 226, 110});
    }
};

// A glowing figure, for pages that show their goods only by an effect.
class Preview final : public Widget {
public:
    Preview() { setSize({160, 280}); }

private:
    NodePtr makeCopy() const override { return std::make_unique<Preview>(*this); }
    void draw(Canvas& canvas) const override {
        const auto part = [&canvas](Rect area, float radius) {
            canvas.plate(area, {palette::Gold, palette::Bronze, palette::White, radius, 2, 170});
        };
        part({35, 0, 90, 214}, 30);  // robe
        part({54, 218, 52, 52}, 26); // head
        part({136, 60, 10, 190}, 4); // blade
    }
};

// A ribbon, for titles that are shown only by an effect.
class TitlePreview final : public Widget {
public:
    TitlePreview() { setSize({220, 64}); }

private:
    NodePtr makeCopy() const override { return std::make_unique<TitlePreview>(*this); }
    void draw(Canvas& canvas) const override {
        canvas.plate(box(), {palette::Gold, palette::Bronze, palette::White, 32, 2, 200});
        canvas.centredText("称 号", box(), 30, palette::White, &palette::Ink);
    }
};

// An orb with a halo, for artifacts that are shown only by an effect.
class OrbPreview final : public Widget {
public:
    OrbPreview() { setSize({150, 150}); }

private:
    NodePtr makeCopy() const override { return std::make_unique<OrbPreview>(*this); }
    void draw(Canvas& canvas) const override {
        canvas.plate(box(), {palette::Gold, palette::Gold, palette::Gold, 75, 0, 40});
        canvas.plate({30, 30, 90, 90}, {palette::Gold, palette::Bronze, palette::White, 45, 2, 220});
    }
};

NodePtr markOf(int effect) {
    // These effects cover a whole window, where a mark would look like a stain.
    if (effect == Effect::roleSparks || effect == Effect::eventSparks) return std::make_unique<Node>();
    const auto isAmong = [effect](int first, int count) { return effect >= first && effect < first + count; };
    const bool isKilinArm = isAmong(Effect::firstKilinArm, 10) || isAmong(Effect::eleventhKilinArm, 5);
    const bool isCape = isAmong(Effect::firstCape, 10);
    if (isKilinArm || isCape) return std::make_unique<Preview>();
    if (isAmong(Effect::firstArtifact, 10)) return std::make_unique<OrbPreview>();
    if (effect == Effect::iconShine) return std::make_unique<Shine>(Size{82, 74});
    if (effect == Effect::waitingGlow) return std::make_unique<Shine>(Size{76, 76});
    if (effect == Effect::fashionPreview) return std::make_unique<Preview>();
    if (effect == Effect::christmasTitle || effect == Effect::newYearTitle)
        return std::make_unique<TitlePreview>();
    return std::make_unique<EffectMark>();
}

void cover(Node& node, Rect area) {
    auto& panel = node.add<Panel>(Size{area.w, area.h});
    panel.setZOrder(-1000);
    panel.setName("cover");
    panel.setAnchor({0, 0});
    panel.setPosition({area.x, area.y});
    panel.setTouchable(true);
}

} // namespace

NodePtr CommonFunc::createEffectSprite(int effect, bool once) {
    NodePtr mark = markOf(effect);
    mark->setName("effect_" + std::to_string(effect));
    if (once) mark->run(sequence({parallel({scaleBy(playSeconds, 3), fadeOut(playSeconds)}), removeSelf()}));
    return mark;
}

void CommonFunc::addCover(Node& node) {
    if (auto* colourLayer = dynamic_cast<Panel*>(&node)) return colourLayer->setTouchable(true);
    constexpr float far = 10000; // covers the canvas wherever the node is placed and however small it is
    cover(node, {-far, -far, 2 * far, 2 * far});
}

void CommonFunc::addCoverPart(Node& node, Rect part) { cover(node, part); }

void CommonFunc::createRollNumInLua(Node& effect, Point at, Size digit, std::int64_t amount,
                                    const std::string& strip) {
    constexpr int steps = 20;
    effect.stopActions(); // the mark would fade before its number can be read
    auto& number = effect.add<DigitLabel>(strip, digit);
    number.setName("roll_number");
    number.setPosition(at);
    for (int step = 1; step <= steps; ++step)
        number.after(playSeconds * step / steps,
                     [&number, shown = amount * step / steps] { number.setNumber(shown); });
}
