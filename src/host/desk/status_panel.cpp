// The core's panel with the status text of the activity that the player is in.
#include "core/common_func.h"
#include "core/enums.h"
#include "host/desk/main_control.h"
#include "host/host.h"
#include "logic/events/activity_status.h"
#include "logic/events/event_counter.h"
#include "logic/events/status_text.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event_observer.h"
#include "logic/state/world_data.h"
#include "logic/text/time_text.h"
#include "logic/world/scene_props.h"

namespace {

constexpr float width = 228, margin = 8;
constexpr Point topLeft{4, 448};
// Indexed by the fourth value of an added step, which must therefore be from 0 to 4. Clocks use
// entry 1.
constexpr Colour inks[] = {{255, 255, 255}, {90, 230, 90}, {255, 225, 90}, {255, 80, 70}, {255, 160, 50}};

// Turns a label into the seconds to show. The occupation time counts up from the seizure, or stays
// 0 if there was none. Any other label counts down to the end of the preparation and then gives
// the event's remaining time. If the preparation ends at 1000, the result at 940 is 60; from 1000
// on, the difference is no longer positive and the remaining time takes over.
std::int64_t secondsOf(std::int64_t label) {
    const std::int64_t now = CommonFunc::getWorldTime();
    if (label == StatusText::occupationTime) {
        const std::int64_t since = getWorldDataX(WorldProp::city_master_seize_time);
        return since ? now - since : 0;
    }
    const std::int64_t preparation = cb_get_scene_prop(SceneProp::prepare_time).num() - now;
    return preparation > 0 ? preparation : CommonFunc::getcurEventRemaintime();
}

// Collects the text from the steps that one call raises, with each block on its own line.
class Listener final : EventObserver {
public:
    TextRuns runs;

private:
    void observe(std::uint32_t) override {}
    void observe(const Event& step) override {
        if (!step.is(StatusText::event, StatusText::source)) return;
        const Value& kind = step.value(1);
        // The first block needs no break, and text that already ends with one gets no second,
        // which would leave an empty line.
        if (kind == StatusText::start && !runs.empty() && !runs.back().text.ends_with('\n'))
            runs.push_back({"\n", {}});
        if (kind == StatusText::add) runs.push_back({step.value(2).text(), inks[step.value(4).num()]});
        if (kind == StatusText::stop && step.value(2) != StatusText::noTime)
            runs.push_back({clockText(secondsOf(step.value(2).num())), inks[1]});
    }
};

TextRuns statusText() {
    const int activity = static_cast<int>(HeroData::getProp(EntityProp::attr_event_in));
    // An empty result makes the panel hide itself.
    if (activity <= 0) return {};
    const EventCounter data = eventCounter(activity);
    // Must exist before the call below, because it gathers the steps while that call raises them.
    Listener listener;
    activity_build_activity_state(activity, data.x, data.y, data.z);
    return listener.runs;
}

const MainControl statusPanel([](Host& host) {
    auto& panel = host.interface.add<Panel>();
    panel.setFill(Colour{0, 0, 0}, 150);
    // Anchored at its top edge, so the panel grows downwards from a fixed corner as the text gets
    // longer.
    panel.setAnchor({0, 1});
    panel.setPosition(topLeft);
    panel.setVisible(false);
    auto& text = panel.add<RichText>(TextRuns{}, 16, width - 2 * margin);
    text.setName("status");
    text.setAnchor({0, 0});
    text.setPosition({margin, margin});
    // Once a second is enough for clocks that count whole seconds.
    panel.every(1, [&panel, &text] {
        text.setRuns(statusText());
        // Measured after setRuns, so the height fits the new text: 40 of text gives 40 + 2 * 8 =
        // 56.
        panel.setSize({width, text.size().h + 2 * margin});
        panel.setVisible(!text.runs().empty());
    });
});

} // namespace
