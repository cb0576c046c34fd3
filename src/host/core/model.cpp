#include "core/anim_element.h"

#include "engine/draw.h"
#include "engine/palette.h"

#include <array>

namespace {

// A figure of plain shapes: a person sees which way it looks and what it wears.
class Model final : public AnimElement {
public:
    Model() {
        setSize({120, 200});
        setAnchor({0, 0});
    }

    void setLook(Layer layer, std::int64_t look) override { looks[layer] = look; }
    std::int64_t look(Layer layer) const override { return looks[layer]; }
    void setEnable(bool on) override { enabled = on; }
    void setDirection(int to) override { direction = to; }
    int getDirection() const override { return direction; }

protected:
    NodePtr makeCopy() const override { return std::make_unique<Model>(*this); }
    void draw(Canvas& canvas) const override {
        if (looks[Wing]) canvas.picture("wings", {0, 70, 120, 80});
        if (looks[Fabao]) canvas.picture("fabao", {84, 150, 34, 34});
        canvas.fill({40, 30, 40, 90}, palette::Leather);
        canvas.fill({45, 124, 30, 34}, palette::Cream);
        const float eye = 45 + 24.0f * static_cast<float>((direction + 4) % 8) / 7;
        canvas.fill({eye, 138, 5, 5}, palette::Ink);
        if (looks[Weapon]) canvas.fill({84, 40, 7, 100}, palette::Grey);
        if (looks[Shield]) canvas.fill({20, 60, 18, 40}, palette::Bronze);
    }

private:
    std::array<std::int64_t, Layers> looks{};
    int direction = 0;
    bool enabled = true;
};

} // namespace

std::unique_ptr<AnimElement> createAnimElement() { return std::make_unique<Model>(); }
