/*
 * Draws creatures and skill effects from plain shapes. A Model keeps the looks, direction and
 * action that callers set, and draw() builds the figure from them and from a frame counter that a
 * timer raises. Effects are Flare nodes, which playOnce() lets grow, fade and remove themselves,
 * so that callers need not clean up. lookOf() and actOf() read the state back and work only on
 * elements whose class is Model.
 */
#include "host/core/model.h"

#include "engine/action.h"
#include "engine/draw.h"
#include "engine/palette.h"

#include <array>
#include <cmath>
#include <numbers>

namespace {

constexpr float chest = 55, overHead = 140;
constexpr double frameTime = 0.1, effectTime = 0.8;
constexpr int bubbleTag = 7001;
constexpr Colour fire{255, 170, 60}, spell{120, 190, 255}, blood{200, 50, 40};

// Directions are eighths of a turn, clockwise from up: 0 is up, 2 right, 4 down. For 2 the angle
// is 90 degrees, which gives about (1, 0).
Point towards(int direction) {
    const float angle = static_cast<float>(direction) * std::numbers::pi_v<float> / 4;
    return {std::sin(angle), std::cos(angle)};
}

// The corner radius is half the side of the square, which rounds the plate to a circle.
void disc(Canvas& canvas, Point at, float radius, Colour colour, int opacity = 255) {
    canvas.plate({at.x - radius, at.y - radius, 2 * radius, 2 * radius},
                 {colour, colour, colour, radius, 0, opacity});
}

// A figure made of simple shapes. They show what kind of creature it is, which way it faces, what it wears
// and what it does.
class Model final : public AnimElement {
public:
    explicit Model(std::optional<Kind> kind = {}, std::int64_t id = 0) : kind(kind), id(id) {
        setSize({80, 115});
        setAnchor({0, 0});
        // moves counts as 0 or 1, so a disabled model keeps its timer but stays at its present
        // frame.
        every(frameTime, [this] { frame += moves; });
    }

    void setLook(Layer layer, std::int64_t look) override { looks[layer] = look; }
    std::int64_t look(Layer layer) const { return looks[layer]; }
    void setEnable(bool on) override { moves = on; }
    void setDirection(int to) override { direction = to; }
    int getDirection() const override { return direction; }
    Act getAct() const { return act; }

    void setAct(Act to, int facing) override {
        // std::exchange returns the previous action, so the animation restarts only on a real
        // change. Setting the same action again and again does not hold it at its first frame.
        if (std::exchange(act, to) != to) frame = 0;
        direction = facing;
    }

    void showSpeakText(const std::string& text, double seconds) override {
        // A model has one bubble at a time, so a new text replaces the old one even if its delay
        // has not ended.
        if (Node* before = childByTag(bubbleTag)) before->remove();
        auto words = std::make_unique<Label>(text, 16);
        // Wrapping has to come first, because the bubble takes its size from the wrapped words.
        if (words->size().w > 220) words->setWrapWidth(220);
        const Size size{words->size().w + 20, words->size().h + 16};
        auto& bubble = add<Panel>(size);
        bubble.setTag(bubbleTag);
        bubble.setFill(palette::Ink);
        bubble.setPosition({0, overHead + size.h / 2});
        bubble.addChild(std::move(words)).setPosition({size.w / 2, size.h / 2});
        bubble.run(sequence({delay(seconds), removeSelf()}));
    }

protected:
    NodePtr makeCopy() const override { return std::make_unique<Model>(*this); }

    void draw(Canvas& canvas) const override {
        canvas.plate({-30, -7, 60, 14}, {palette::Ink, palette::Ink, palette::Ink, 7, 0, 120});
        // A dead figure lies flat and is complete after these shapes. Direction, frame and
        // equipment have no effect on it.
        if (act == Die) {
            canvas.plate({-36, 0, 58, 20}, body(9));
            return disc(canvas, {32, 11}, 11, isBeast() ? hide() : palette::Cream);
        }
        const Point facing = towards(direction);
        // beat swings between -1 and 1, faster for livelier actions. With 0.4 per frame a full
        // swing takes about 16 frames, so an idle figure moves up and down once in about 1.6
        // seconds.
        const float beat = std::sin(static_cast<float>(frame) * (act == Idle   ? 0.4f
                                                                 : act == Walk ? 0.8f
                                                                               : 1.4f));
        const float stride = act == Walk || act == Run ? 7 * beat : 0;
        // An attack pushes the body 0 to 16 units forward, while running keeps it 6 units ahead.
        // The legs below do not use lean, so they stay on the ground while the body moves.
        const Point lean = facing * (act == Attack ? 8 + 8 * beat : act == Run ? 6 : 0) + Point{0, beat};
        canvas.fill({-13 + stride, 0, 9, 32}, palette::Bronze);
        canvas.fill({4 - stride, 0, 9, 32}, palette::Bronze);
        if (isBeast())
            drawBeast(canvas, lean, facing);
        else
            drawPerson(canvas, lean, facing);
        if (act == Magic) disc(canvas, Point{0, chest + 10} + facing * 34, 12 + 4 * beat, spell, 190);
    }

private:
    // A model without a kind is equal to neither value, so it is drawn as a person.
    bool isBeast() const { return kind == Monster || kind == Summoned; }

    // Creatures with the same id have the same colour.
    Colour hide() const {
        constexpr Colour hides[] = {
            {150, 70, 60}, {90, 130, 70}, {120, 85, 150}, {165, 120, 55}, {70, 115, 140}};
        // Id 7 without clothes picks 7 % 5 = 2, the third colour. Persons use this colour for
        // their body too, so changing the clothes look by 1 moves it two places on. The unsigned
        // cast keeps the index from being negative.
        const auto pick = static_cast<std::size_t>(id + looks[Cloth] * 2) % std::size(hides);
        return hides[pick];
    }
    Plate body(float radius) const { return {hide(), palette::Leather, palette::Bronze, radius}; }

    void drawPerson(Canvas& canvas, Point at, Point facing) const {
        // Shapes drawn later cover earlier ones, so the wings come before the body. A look of 0
        // means that nothing is worn in that layer.
        if (looks[Wing])
            for (const float x : {-54.0f, 12.0f})
                canvas.plate({at.x + x, at.y + 52, 42, 40}, {palette::White, spell, spell, 18, 1, 190});
        if (looks[Fabao]) disc(canvas, at + Point{34, 108}, 8, palette::Gold);
        canvas.plate({at.x - 18, at.y + 28, 36, 56}, body(7));
        disc(canvas, at + Point{0, 98}, 14, palette::Cream);
        drawEyes(canvas, at + Point{0, 99}, facing, palette::Ink);
        // Shield and weapon swap sides when the figure faces left. The limit is -0.1 and not 0
        // because the sine for direction 4, straight down, comes out as a tiny negative number in
        // floating point.
        const float hand = facing.x < -0.1f ? -1.0f : 1.0f;
        if (looks[Shield])
            canvas.plate({at.x - 22 * hand - 8, at.y + 38, 16, 30},
                         {palette::Gold, palette::Bronze, palette::Ink});
        if (!looks[Weapon]) return;
        // A weapon in use is a level bar from 16 to 76 units beside the body. Otherwise it is held
        // upright.
        if (act == Attack)
            canvas.fill({at.x + 46 * hand - 30, at.y + chest, 60, 5}, palette::White);
        else
            canvas.fill({at.x + 23 * hand - 2, at.y + 36, 5, 62}, palette::Grey);
    }

    void drawBeast(Canvas& canvas, Point at, Point facing) const {
        const Point head = at + Point{facing.x * 22, 76};
        canvas.plate({at.x - 38, at.y + 18, 76, 56}, body(24));
        // The horns come before the head, whose disc hides their lower ends.
        for (const float x : {-15.0f, 9.0f}) canvas.fill({head.x + x, head.y + 10, 6, 20}, palette::Cream);
        disc(canvas, head, 20, hide());
        drawEyes(canvas, head, facing, palette::Gold);
    }

    static void drawEyes(Canvas& canvas, Point face, Point facing, Colour colour) {
        // Of the eight directions only 0 passes this limit. Directions 1 and 7 give about 0.71, so
        // their eyes are still drawn.
        if (facing.y > 0.9f) return; // seen from behind
        for (const float x : {-6.0f, 2.0f})
            canvas.fill({face.x + x + 6 * facing.x, face.y + 3 * facing.y, 4, 4}, colour);
    }

    const std::optional<Kind> kind;
    const std::int64_t id;
    std::array<std::int64_t, Layers> looks{};
    Act act = Idle;
    int direction = 0, frame = 0;
    bool moves = true;
};

// A glow with an optional tail, which flies to the right unless it is rotated.
class Flare final : public Node {
public:
    // The effect does not change the drawing. It is kept as the name of the node.
    Flare(const std::string& effect, Colour glow, bool tail) : glow(glow), tail(tail) { setName(effect); }

protected:
    NodePtr makeCopy() const override { return std::make_unique<Flare>(*this); }
    void draw(Canvas& canvas) const override {
        if (tail) canvas.plate({-48, -6, 48, 12}, {glow, glow, glow, 6, 0, 110});
        disc(canvas, {}, 22, glow, 110);
        disc(canvas, {}, 10, palette::White, 200);
    }

private:
    const Colour glow;
    const bool tail;
};

NodePtr playOnce(NodePtr flare, Point at, float growth) {
    flare->setPosition(at);
    // Growing and fading take the same time, so the flare is already invisible when it is removed.
    flare->run(sequence({parallel({scaleTo(effectTime, growth), fadeOut(effectTime)}), removeSelf()}));
    return flare;
}

void cast(Node& on, const std::string& effect, float growth) {
    if (effect.empty()) return;
    const auto* model = dynamic_cast<const AnimElement*>(&on);
    // A node that is not a model casts to the right, the direction in which a flare needs no
    // rotation.
    const int direction = model ? model->getDirection() : 2;
    // Directions start at up but an unrotated flare points right, hence the 90 degrees. Direction
    // 2 gives 0, and direction 4 gives 90, which points down.
    NodePtr flare = showSkillEffectEx(effect, static_cast<float>(direction * 45 - 90));
    // The flight runs alongside the growing and fading from playOnce(). The flare starts 45 units
    // in front of the chest and ends 95 units away.
    flare->run(moveBy(effectTime, towards(direction) * 50));
    on.addChild(playOnce(std::move(flare), Point{0, chest} + towards(direction) * 45, growth), 1);
}

} // namespace

std::int64_t lookOf(const AnimElement& model, AnimElement::Layer layer) {
    // The cast to a reference throws std::bad_cast for an element of any other class.
    return dynamic_cast<const Model&>(model).look(layer);
}
AnimElement::Act actOf(const AnimElement& model) { return dynamic_cast<const Model&>(model).getAct(); }

std::unique_ptr<AnimElement> createAnimElement() { return std::make_unique<Model>(); }

std::unique_ptr<AnimElement> createAnimElementEx(std::int64_t id, AnimElement::Kind kind) {
    return std::make_unique<Model>(kind, id);
}

void showSkillEffectNoDirection(Node& on, const std::string& effect) {
    if (!effect.empty())
        on.addChild(playOnce(std::make_unique<Flare>(effect, spell, false), {0, chest}, 2.5f), 1);
}
void showSkillEffectDirection(Node& on, const std::string& effect) { cast(on, effect, 1.4f); }
void showHighLvlKatianEffectDirection(Node& on, const std::string& effect) { cast(on, effect, 2.5f); }

NodePtr showSkillEffectEx(const std::string& effect, float degrees) {
    auto flare = std::make_unique<Flare>(effect, fire, true);
    flare->setRotation(degrees);
    return flare;
}

NodePtr CommonFunc::createSkillShadow(const AnimElement& model) {
    NodePtr shadow = model.clone();
    // Keeps things attached to the model, such as a speech bubble or a running effect, out of the
    // shadow.
    shadow->removeChildren();
    return shadow;
}

NodePtr CommonFunc::createDeadEffectSprite(Point at) {
    return playOnce(std::make_unique<Flare>("dead", blood, false), at, 2);
}
