/*
 * Fills the side display of a two-floor island event while the player is on its map. The floor is
 * determined once on opening and selects the cell to load, the clock label and the content below
 * it. A timer then refreshes the points each second and, on the second floor, the state of the
 * bosses. Events are passed on to the boss hunt, which the boss icons are registered with.
 */
#include "core/application.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/text/colour.h"
#include "logic/world/scene_props.h"
#include "screens/activity/boss_hunt.h"
#include "screens/activity/in_map_display.h"
#include "screens/parts/effect.h"
#include "screens/parts/needs.h"
#include "value/text.h"

namespace {

constexpr int bosses[] = {2514, 2516}; // on the second floor, in the order of the bits in its state

// Shows the time and the player's points, and below them the rules on the first floor or the bosses on the
// second.
class TortoiseIslandDisplay final : public InMapDisplay {
public:
    explicit TortoiseIslandDisplay(const OpenArgs& open) : InMapDisplay(open) {
        leaveAtOnce(find<Button>("Button_exit"));
        NodePtr cell = loadWidget(isUpstairs ? "TortoiseLeftTipssecondPanel" : "TortoiseLeftTipsfirstPanel");
        // Without the cell the display stops here, with no clock and no refresh timer.
        if (!cell) return;
        Widget& floor = list.addItem(std::move(cell));
        if (isUpstairs)
            offerBosses();
        else
            showRules(floor);
        Label& clock = find<Label>(isUpstairs ? "bz_time" : "bz_time_0");
        // The label's own text is saved before the clock takes it over and put back afterwards, so
        // it stays readable until the first tick.
        const std::string untilFirstTick = clock.text();
        runClock(clock);
        clock.setText(untilFirstTick);
        showProgress();
        every(1, [this] { showProgress(); });
    }

    void onEvent(const Event& event) override { hunt.onEvent(event); }

private:
    void showRules(Widget& floor) {
        // The rules are placed from top to bottom in the order 4, 2, 3. The anchor at the top left
        // makes y the upper edge, so a longer text grows downwards from its place.
        for (const auto& [number, y] : {std::pair{4, 335.0f}, {2, 220.0f}, {3, 140.0f}}) {
            const std::string words = SystemFunc::getString(format("str_TortoiseIsland%d", number));
            auto& text = floor.add<RichText>(richRuns(words), 16, 250.0f);
            text.setDefaultColour({237, 228, 203});
            if (Application::isAndroid()) text.setLineGap(-7);
            if (Application::isIPhone()) text.setLineGap(-5);
            text.setAnchor({0, 1});
            text.setPosition({5, y});
        }
        Node* arrow = addEffect(*this, Effect::hintArrow);
        if (!arrow) return;
        arrow->setScale(1.2f, 1);
        arrow->setPosition({130, 125});
        // The arrow hints at more text below, so it is hidden once the list's offset reaches the
        // end of its range.
        list.onScroll([this, arrow] { arrow->setVisible(list.offset().y < list.range().y); });
    }

    void offerBosses() {
        for (int k = 1; k <= std::ssize(bosses); ++k) {
            Image& icon = find<Image>(format("Image_boss%d", k));
            icon.setPicture(format("data-a/ui/unplist/boss_g_%d.png", bosses[k - 1]));
            Node* ring = addEffect(icon, Effect::tortoiseRing);
            // The ring may be null if the effect could not be made. The boss is offered for
            // hunting all the same, and just the placing of the ring is skipped.
            hunt.offer(icon, ring, bosses[k - 1]);
            if (!ring) continue;
            ring->setScale(1.25f);
            // Moves the ring 4 down from where the effect was put, so it has to follow addEffect.
            ring->setY(ring->position().y - 4);
        }
    }

    void showProgress() {
        find<Label>("Label_points").setNumber(HeroData::getProp(EntityProp::attr_magic_value));
        if (!isUpstairs) return;
        for (int k = 1; k <= std::ssize(bosses); ++k) {
            // k counts from 1 for the widget names and the flag in the state, while the array
            // starts at 0: k = 2 stands for boss 2516.
            const bool killed = isClaimed(cb_get_scene_prop(SceneProp::wxlgd_boss_state).num(), k);
            showNeed(find<Label>(format("Label_boss%d", k)), killed, 1);
            // The search starts at the boss's own image because the mark has the same name under
            // both.
            find<Image>("Image_kill", seek(format("Image_boss%d", k))).setVisible(killed);
        }
    }

    // Fixed for the life of the screen, so the timer looks for the widgets of the cell that was
    // loaded.
    const bool isUpstairs = HeroData::isInEvent(EID::wxlgd2);
    ListView& list = find<ListView>("ListView_14");
    BossHunt hunt;
};

const ScreenOf<TortoiseIslandDisplay> registered{"TortoiseLeftTipsMainPanel"};

} // namespace
