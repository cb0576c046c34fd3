// Bars that fill again and again while an activity pays rewards in cycles. They are only for show: a full bar
// triggers nothing.
#include "core/anim_element.h"
#include "core/area_checker.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/items/item_rules.h"
#include "logic/quests/quest_rules.h"
#include "logic/runtime/screen.h"
#include "screens/parts/news.h"

namespace {

// Owns the timer and the counter of a bar that starts over after 100. Derived classes decide when
// it runs; they use startRun(), restart() and stopRun() and never touch the counter themselves.
class LoopingBar : public Screen {
protected:
    using Screen::Screen;

    // Stops the old timer first, so a second call replaces the run instead of adding a second
    // timer that would double the speed.
    void startRun(double step, Callback stepped = {}) {
        stop(timer);
        counter = 0;
        isRunning = true;
        setVisible(true);
        timer = every(step, [this, stepped] {
            bar.setPercent(++counter);
            // Wraps after drawing, so 100 is shown before the next step draws 1. A round is thus
            // 100 steps: with a step of 0.1 it takes ten seconds.
            counter %= 100;
            if (stepped) stepped();
        });
    }
    // Only the counter goes back. The timer keeps its pace, and the bar drops to 1 on its next
    // step.
    void restart() { counter = 0; }
    void stopRun() {
        stop(timer);
        isRunning = false;
        setVisible(false);
    }

    bool isRunning = false;

private:
    ProgressBar& bar = find<ProgressBar>("ProgressBar_7");
    int counter = 0, timer = -1;
};

// True while the role stands inside the area of gdAreaToMap[1] in the city, the event is on and
// the main quest is finished. The simple checks come first, so the corners are collected only when
// they matter.
bool isWorshipping() {
    constexpr int city = 2;
    if (SceneFunc::getCurrentMapID() != city || !eventState(EID::czmb) || !g_is_finish_main_quest())
        return false;
    std::vector<GameData::Cell> corners;
    for (const Value& corner : gdAreaToMap[1]["point"].list())
        corners.push_back({static_cast<int>(corner["x"].num()), static_cast<int>(corner["y"].num())});
    const GameData::Cell at = GameData::getRolePosition();
    return AreaChecker::isinAreaEx(corners, at.x, at.y);
}

// Fills in the ten seconds until the next payout.
class TimedRewardBar final : public LoopingBar {
public:
    explicit TimedRewardBar(const OpenArgs& open) : LoopingBar(open) {
        setVisible(false);
        // Covers the case that the role is already on the paying map when the bar opens. If an
        // event decides sooner, follow() cancels this check.
        firstStart = after(1, [this] {
            if (SceneFunc::getCurrentMapID() == payingMap) follow(true);
        });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMessageUpdPlayerEventInNotify"))
            follow(event.value(2) == payingEvent);
        if (isPayout(event)) restart();
        // On the paying map the events alone decide; the worship test would hide the bar there.
        if (!event.is("lgc_timer", "TimeManager") || SceneFunc::getCurrentMapID() == payingMap) return;
        // Acts only on a change. Calling follow(true) on every timer event would keep setting the
        // bar back to 0.
        if (const bool worships = isWorshipping(); worships != isRunning) follow(worships);
    }

private:
    static constexpr int payingMap = 519, payingEvent = 108;

    static bool isPayout(const Event& event) {
        const std::int64_t why = event.value(4).num();
        return (event.is("msg_change", goldChanged) && event.value(2) == 5 && why == 12095) ||
               (event.is("msg_change", "HandleMessageUpdPlayerLvlExpNotify") && event.value(1) == 205 &&
                why == 811);
    }

    void follow(bool pays) {
        stop(firstStart);
        if (pays)
            startRun(0.1);
        else
            stopRun();
    }

    int firstStart = -1;
};

// The event that opens it also sets its speed. In a mine it closes when the role stops digging.
class OreBar final : public LoopingBar {
public:
    explicit OreBar(const OpenArgs& open) : LoopingBar(open) {}

    void onEvent(const Event& event) override {
        // Value 2 is the length of a round: 8 gives steps of 0.08 and 100 of them per round.
        if (event.name == "ui_open" && event.target == "GameUI" && event.value(1).text() == info().file)
            startRun(event.value(2).real() / 100, [this, digs = isInMine()] {
                if (digs && AnimElement::getActState() != AnimElement::gathering) close();
            });
        if (bringsOre(event) && isInMine()) restart();
    }

private:
    static bool bringsOre(const Event& event) {
        constexpr int blackOre = 51001; // for strengthening, not for sale
        const std::int64_t item = event.value(2).num();
        return isFrom(event, "msg_change", {itemAdded, itemCounted}) && (item == blackOre || isOre(item));
    }
    static bool isInMine() {
        return SceneFunc::getCurrentMapID() == 155 || SceneFunc::getCurrentMapID() == 156;
    }
};

const ScreenOf<TimedRewardBar> timed{{"actbarpanel", "activitybarpanel", "activitybarpanel"}};
const ScreenOf<OreBar> gathering{"activitybarpanel"};

} // namespace
