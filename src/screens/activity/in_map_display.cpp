/*
 * Supplies displays over an activity's map with redrawing, a clock and ways to leave.
 */
#include "screens/activity/in_map_display.h"

#include "core/common_func.h"
#include "core/scene_func.h"
#include "logic/runtime/main_interface.h"
#include "screens/parts/count_down.h"
#include "screens/parts/questions.h"

void InMapDisplay::onEvent(const Event& event) {
    if (event.is("msg_change", "HandleMessageUpdScenePropsNotify")) redraw();
}

void InMapDisplay::runClock(Label& label, std::function<std::string(std::int64_t)> text) {
    // The end is fixed once and the rest is computed from the world time, so late ticks add no
    // error. With 90 left at time 1000 the end is 1090; at 1100 the clock shows 0, not -10.
    const std::int64_t end = CommonFunc::getWorldTime() + CommonFunc::getcurEventRemaintime();
    countDown(
        label, [end] { return std::max<std::int64_t>(0, end - CommonFunc::getWorldTime()); },
        std::move(text));
}

void InMapDisplay::leaveAfterQuestion(Widget& button) {
    button.onTap([this] {
        openFloatPanel(*this, leaveQuestion, [](bool confirmed) {
            if (confirmed)
                SceneFunc::backToNormalMap();
            else
                showMainInterface();
        });
    });
}

void InMapDisplay::leaveAtOnce(Widget& button) { button.onTap(SceneFunc::backToNormalMap); }
