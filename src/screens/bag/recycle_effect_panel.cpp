#include "core/anim_element.h"
#include "core/common_func.h"
#include "core/game_data.h"
#include "engine/action.h"
#include "logic/runtime/router.h"
#include "screens/parts/effect_ids.h"

namespace {

constexpr double rollSeconds = 1.5, flightSeconds = 0.6, restSeconds = 0.5;

// Where the overlay must move so that its effects land on the filled end of the exp bar.
Point landingAt(float fill) {
    const float left = fill < 0.3f ? -660.0f : fill < 0.55f ? -670.0f : fill < 0.7f ? -630.0f : -640.0f;
    return {left + 1280 * fill, -375};
}

// Animates gained exp: the number rolls up and flies to the exp bar. Any screen can open it with an amount,
// and several can run at once.
class RecycleEffectPanel final : public Screen {
public:
    explicit RecycleEffectPanel(const OpenArgs& open) : Screen(open) {
        allowLastScreenAgain();
        overlay.setAnchor({0, 0});
        overlay.setPosition({0, -60});
        overlay.setZOrder(9999);
        overlay.setTag(1234);
        if (Node* effect = play(Effect::recycledNumber, {650, 400}))
            CommonFunc::createRollNumInLua(*effect, {50, 83}, {17, 24}, open.eventValue(2).num(),
                                           "data-a/ui_lua/Atlas_g.png");
        after(rollSeconds, [this] { fly(); });
    }

private:
    Node* play(int effect, Point at) {
        NodePtr sprite = CommonFunc::createEffectSprite(effect, true);
        if (!sprite) return nullptr;
        sprite->setPosition(at);
        return &overlay.addChild(std::move(sprite));
    }

    void fly() {
        play(Effect::recycledFlight, {650, 390});
        const auto [exp, ofLevel] = GameData::getRoleCurExp();
        if (ofLevel > 0)
            overlay.run(
                moveTo(flightSeconds, landingAt(static_cast<float>(exp) / static_cast<float>(ofLevel))));
        after((ofLevel > 0 ? flightSeconds : 0) + restSeconds, [this] { close(); });
    }

    Panel& overlay = add<Panel>(Size{2048, 2048});
};

const ScreenOf<RecycleEffectPanel> registered{{"RecycleEffectPanel", " ", ""}};

} // namespace
