// Notices that close by themselves after some seconds.
#include "core/enums.h"
#include "core/scene_func.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/world/scene_props.h"
#include "screens/parts/count_down.h"

#include <algorithm>

namespace {

struct TimedNotice {
    ScreenInfo screen;
    // A function rather than a number, because the drop protection time has to be read from the
    // scene when the panel opens, not when the table is built.
    std::int64_t (*seconds)();
    const char* digits = nullptr; // shows the remaining seconds
};

// Runs one row of the table: it reads the length once, then checks the time left each second and
// calls end() when none remains. A derived class changes what happens at that point by overriding
// end().
class TimedNoticePanel : public Screen {
public:
    TimedNoticePanel(const OpenArgs& open, const TimedNotice& notice) : Screen(open) {
        const std::int64_t total = notice.seconds();
        // This calls close() and not end(), since a virtual call from a base constructor would not
        // reach an override.
        if (total <= 0) close();
        // The stopwatch starts here and lives in the callback. The time left is worked out from it
        // instead of by counting calls, so a late tick does not lengthen the notice: with a total
        // of 5 and 2 seconds passed, 3 are left. A tick that comes after the end is held at 0.
        every(1, [this, total, digits = notice.digits, passed = Stopwatch()] {
            const std::int64_t left = std::max<std::int64_t>(total - passed.seconds(), 0);
            if (digits) find<DigitLabel>(digits).setNumber(left);
            if (left == 0) end();
        });
    }

protected:
    virtual void end() { close(); }
};

template <int seconds> std::int64_t lasts() { return seconds; }
std::int64_t dropProtection() { return cb_get_scene_prop(SceneProp::wmt_drop_remain_time).num(); }

const TimedNotice notices[] = {{"jqldteamchange", lasts<5>, "AtlasLabel_2"},
                               {"activityclosetip", lasts<3>},
                               {"wpprotectpanel", dropProtection, "AtlasLabel_3"}};
// Kept out of the array because those rows are registered with the plain panel, while this screen
// needs a class with its own ending.
const TimedNotice guardResult{"bhshfinal", lasts<5>};

// When its time is up or the player confirms, the player leaves the event's map. The close button lets the
// player stay.
class GuildGuardResult final : public TimedNoticePanel {
public:
    explicit GuildGuardResult(const OpenArgs& open) : TimedNoticePanel(open, guardResult) {
        constexpr int success = 0, defeat = 1;
        // The first open argument picks the label: 0 shows Label_1, 1 shows Label_2, and another
        // value hides both.
        find<Label>("Label_1").setVisible(open.value(1).num() == success);
        find<Label>("Label_2").setVisible(open.value(1).num() == defeat);
        find<Button>("Button_QD").onTap([this] { end(); });
        // This calls close() directly, bypassing end(), which would move the player off the map.
        // It reacts as soon as the finger goes down.
        find<Button>("Button_Close_0").onTouch([this](const Touch& touch) {
            if (touch.phase == TouchPhase::Began) close();
        });
    }

private:
    void end() override {
        SceneFunc::backToNormalMap();
        close();
    }
};

// Counts from the core's first tick, which shows all the seconds. The last second closes it.
class BigCountDown final : public Screen {
public:
    explicit BigCountDown(const OpenArgs& open) : Screen(open), total(open.eventValue(2).num()) {}

    // With a total of 3 the first tick shows 3 because the stopwatch has just started. The next
    // ticks show 2 and then 1, and the panel closes on 1 without showing 0.
    void onEvent(const Event& event) override {
        if (!event.is("lgc_timer", "TimeManager")) return;
        if (!passed) passed.emplace();
        const std::int64_t left = total - passed->seconds();
        find<DigitLabel>("Label_time_num").setNumber(left);
        if (left <= 1) close();
    }

private:
    void onClosed() override { showMainInterface(); }

    const std::int64_t total;
    // Empty until the first tick, so time between opening and that tick is not counted.
    std::optional<Stopwatch> passed;
};

// Only shows a toast.
class StopHint final : public Screen {
public:
    // The second event value selects the message, and a value other than 1 or 2 gives no toast.
    // The screen closes within its own constructor in either case.
    explicit StopHint(const OpenArgs& open) : Screen(open) {
        constexpr int moving = 1, fighting = 2;
        if (open.event.value(2) == moving) g_client_errorcode_notify("error_stopMovefunction");
        if (open.event.value(2) == fighting) g_client_errorcode_notify("error_stop_on_Hookfunction");
        close();
    }
};

const ScreensOf<TimedNoticePanel> registered{notices};
const ScreenOf<GuildGuardResult> result{guardResult.screen};
const ScreenOf<BigCountDown> countDown{"TimeCountDownPanel"};
const ScreenOf<StopHint> hint{{"stopmovetip", nullptr, ""}};

} // namespace
