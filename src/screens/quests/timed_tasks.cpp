// A timed task has up to eight goals. Each gives one rune of a set. The server starts a task at level 70, at
// the first rebirth and at the third.
#include "core/common_func.h"
#include "core/scene_func.h"
#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/static_data.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/rune_wheel.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int goalCount = 8, bonusCount = 3;

struct TaskKind {
    int end; // the property with the time at which the task ends
    const char* word;
};
// The order is the numbering of the tasks: task 1 is the first entry. The same number selects the
// row of goals and is sent with a claim.
constexpr TaskKind kinds[] = {{EntityProp::timed_task_0_70, "word_timed_task_70.png"},
                              {EntityProp::timed_task_1_00, "word_timed_task_1z.png"},
                              {EntityProp::timed_task_3_00, "word_timed_task_3z.png"}};
constexpr int taskCount = std::size(kinds);

// Tasks count from 1, so 0 must not be passed, as it would read before the start of `kinds`. The
// result is zero or negative once the task is over.
std::int64_t secondsLeft(int task) { return HeroData::getProp(kinds[task - 1].end) - storedWorldTime(); }

// One goal of a task. The row names the hero properties that hold its progress and its claim, so
// the state is read from the hero at each call and a Goal kept for later does not go stale.
struct Goal {
    Value row;

    std::int64_t property(const char* field) const {
        return HeroData::getProp(static_cast<int>(row[field].num()));
    }
    std::int64_t progress() const { return property("prop"); }
    // The row is tested first, so a place without a goal is neither reached, claimed nor
    // claimable.
    bool isReached() const { return row && progress() >= row["times"].num(); }
    bool isClaimed() const { return isReached() && property("getprop") != 0; }
    bool isClaimable() const { return isReached() && !isClaimed(); }
};

// The result has eight entries, and places without a goal hold a null row. Callers rely on this:
// index 0 is goal 1, index 7 is goal 8.
std::vector<Goal> goalsOf(int task) {
    std::vector<Goal> goals;
    for (int i = 1; i <= goalCount; ++i) goals.push_back({gdTimedTask[task][i]});
    return goals;
}

// As a goal advances, and as it is claimed.
bool changesGoal(const Event& event, int task) {
    const Value changed = event.value(2);
    return event.is("msg_change", playerChanged) &&
           std::ranges::any_of(goalsOf(task), [&changed](const Goal& goal) {
               return goal.row && (goal.row["prop"] == changed || goal.row["getprop"] == changed);
           });
}

// Shown on the main screen while a task runs. If several run, it shows the last of them.
class TimedTaskButton final : public Screen {
public:
    explicit TimedTaskButton(const OpenArgs& open) : Screen(open) {
        // The task is read at the time of the tap, so the window opens for the task that the
        // button stands for then.
        button.onTap([this] { openScreen("timedtaskpanel", task); });
        addEffect(glow, Effect::iconShine);
        refresh();
        // Time running out changes no property, so no event would hide the button. The check for 0
        // comes first because secondsLeft() can't take it.
        every(1, [this] {
            if (task && secondsLeft(task) <= 0) refresh();
        });
    }

    void onEvent(const Event& event) override {
        // A new end time can start a task while none is shown, and changesGoal() looks only at the
        // properties of goals.
        const auto endsWith = [&event](const TaskKind& kind) { return event.value(2).num() == kind.end; };
        if (changesGoal(event, task) ||
            (event.is("msg_change", playerChanged) && std::ranges::any_of(kinds, endsWith)))
            refresh();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::xsrw) refresh();
    }

private:
    void refresh() {
        // The search runs from the last task down. If task 3 is over and task 2 still runs, it
        // stops at 2, and if none runs it stops at 0, which hides the button.
        task = taskCount;
        while (task && secondsLeft(task) <= 0) --task;
        setVisible(task != 0);
        button.setTouchable(task != 0);
        glow.setVisible(std::ranges::any_of(goalsOf(task), &Goal::isClaimable));
    }

    Button& button = find<Button>("Button_timed_task");
    Widget& glow = find<Widget>("Panel_Glow");
    int task = 0;
};

// Time that has run out is shown as zero. Hours are not wrapped into days: 3725 seconds give " 01
// : 02 : 05" and 90000 give " 25 : 00 : 00".
std::string spacedClock(std::int64_t left) {
    left = std::max<std::int64_t>(left, 0);
    return format(" %02d : %02d : %02d", left / Seconds::hour, left / 60 % 60, left % 60);
}

// An NPC takes precedence over a panel. A goal with neither does nothing, and a missing argument
// for the panel is passed as -1.
void goFor(const Value& goal) {
    const auto value = [&goal](const char* field) { return goal[field] ? goal[field] : Value(-1); };
    if (goal["npcID"].num() > 0) return SceneFunc::teleportToNpc(goal["npcID"].num());
    if (!goal["openpanel"].text().empty()) openScreen(goal["openpanel"].text(), value("sub1"), value("sub2"));
}

class TimedTaskWindow final : public Screen {
public:
    explicit TimedTaskWindow(const OpenArgs& open)
        : Screen(open), task(static_cast<int>(open.eventValue(2).num())) {
        // The number comes from whoever opens the window, and it is used as an index just below.
        // The early return keeps a wrong one from reading outside `kinds`.
        if (task < 1 || task > taskCount) {
            close();
            return;
        }
        darkCover();
        closeOnTap("Button_6");
        find<Image>("Image_lvl").setPicture(kinds[task - 1].word);
        showBonuses();
        refresh();
    }

    void onEvent(const Event& event) override {
        if (changesGoal(event, task)) refresh();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::xsrw) refresh();
    }

private:
    // Redraws everything that depends on progress, and starts the count down again from the
    // current end time.
    void refresh() {
        const std::vector<Goal> goals = goalsOf(task);
        WheelRunes runes{};
        for (int i = 0; i < goalCount; ++i) {
            runes[i] = goals[i].row["itemID"].num();
            showGoal(i + 1, goals[i]);
        }
        showRuneWheel(find<Widget>("Image_44"), runes);
        const auto reached = std::ranges::count_if(goals, &Goal::isReached);
        // The share is taken of all eight places, so three reached goals give 37.5 percent and
        // "3/8". The factor 100.0 and the cast keep the division from dropping the fraction.
        find<ProgressBar>("ProgressBar_72").setPercent(100.0 * static_cast<double>(reached) / goalCount);
        find<Label>("Label_73").setText(format("%d/%d", reached, goalCount));
        // secondsLeft() is a span, while the count down needs a moment, so the current world time
        // is added. The window closes itself when that moment comes.
        countDown(find<Label>("Label_time"), until(CommonFunc::getWorldTime() + secondsLeft(task)),
                  spacedClock, [this] { close(); });
    }

    void showGoal(int number, const Goal& goal) {
        auto& cell = find<Widget>(format("Panel_goal%d", number));
        cell.setVisible(bool(goal.row));
        if (!goal.row) return;
        find<Label>(format("Label_rune%d", number), &cell)
            .setText(format("%s %d/%d", goal.row["desc"], goal.progress(), goal.row["times"]));
        showItem(find<Widget>(format("Image_item%d", number)), {goal.row["itemID"].num(), 1});
        // The mark and the button exclude each other: a claimed goal shows the mark, any other
        // shows the button to claim it or to go to it.
        find<Widget>(format("Image_ylq%d", number)).setVisible(goal.isClaimed());
        auto& button = find<Button>(format("Button_rune%d", number));
        button.setVisible(!goal.isClaimed());
        find<Image>("Image_state", &button)
            .setPicture(goal.isReached() ? "word_timed_task_pull_down.png" : "word_timed_task_go_to.png");
        // The handler keeps its own copy of the goal, since the list in refresh() is gone by then.
        // It reads the state again on a tap, so a goal reached since the last redraw is claimed
        // and not travelled to.
        button.onTap([this, number, goal] {
            if (!goal.isReached()) return goFor(goal.row);
            if (goal.isClaimable()) sendOnce(FuncProp::xsrw, task, number);
        });
    }

    void showBonuses() {
        // Without a row for the set, the labels keep the text of the layout and the button below
        // gets no action.
        const Value set = gdSuitAttributeEx[task];
        if (!set) return;
        const Widget* side = &find<Widget>("Image_right_bg");
        for (int i = 1; i <= bonusCount; ++i)
            find<Label>(format("Label_rune%d", i), side).setText(set[i][1]["attrstring"].text());
        find<Button>("Button_check").onTap([] { openScreen("MainPanel", 5, 0, 0, 0, "FuncHandler"); });
    }

    const int task;
};

const ScreenOf<TimedTaskButton> button{"timedtaskbtnpanel"};
const ScreenOf<TimedTaskWindow> window{"timedtaskpanel"};

} // namespace
