/*
 * Shows the goals of a new server's first five days: three contests a day, plus chests for
 * activity points. A tap on a day goes through tapped() and chooseList() to showGoals(), which
 * fills the list from `day` and `list`; the day tabs and the chests are filled separately. Answers
 * to claims and changes of progress lead to refresh(), which redraws all three without changing
 * the choice. Before the server opens, `day` stays 0 and no goals are shown.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/events/seven_day_goals.h"
#include "logic/notices/client_error.h"
#include "logic/role/medal_grade.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/usable.h"
#include "screens/tabs/tab_screen.h"
#include "value/text.h"

#include <algorithm>

namespace {

// `treasures` and `advancing` are contest numbers as contestOf() counts them; `firstMedalGoal` is
// a goal number within the contest `advancing`.
constexpr int days = 5, listsPerDay = 3, treasures = 4, advancing = 6, firstMedalGoal = 5;
// In the order of the contest numbers, which start at 1. The table needs days * listsPerDay
// entries, 15 now.
constexpr const char* contestNames[] = {"活跃比拼", "杀怪比拼", "BOSS比拼", "宝物比拼", "寻宝比拼",
                                        "升阶比拼", "战魂比拼", "战力比拼", "战魂资质", "主宰比拼",
                                        "装备比拼", "强化比拼", "五行比拼", "等级比拼", "转生比拼"};

// Day 1 has contests 1 to 3, day 2 has 4 to 6, and list 3 of day 5 is 15. Needs a day of at least
// 1.
int contestOf(int day, int list) { return listsPerDay * (day - 1) + list; }

std::string progressOf(int contest, const RewardRow& goal) {
    const std::int64_t has = std::max<std::int64_t>(goal.has, 0);
    const Value level = goal.data["lvl"], stars = goal.data["star"];
    // Ten stars to a rank: 27 gives (27 + 9) / 10 = 3 and 27 % 10 = 7, shown as 3阶7星.
    if (contest == treasures) return format("%d阶%d星/%d阶%d星", (has + 9) / 10, has % 10, level, stars);
    // From this goal on, `has` packs the grade and the stars into one number: 30002 is grade 3
    // with 2 stars.
    if (contest == advancing && goal.number >= firstMedalGoal)
        return format("%s%d星/%s%d星", medalGrade(has / 10000), has % 10000, medalGrade(level.num()), stars);
    return format("%d/%d", goal.isClaimed ? goal.needs : has, goal.needs);
}

std::string claimedOn(int day) {
    std::ptrdiff_t claimed = 0, all = 0;
    for (int list = 1; list <= listsPerDay; ++list) {
        const std::vector<RewardRow> goals = sevenDayGoals(contestOf(day, list)).rows();
        claimed += std::ranges::count(goals, true, &RewardRow::isClaimed);
        all += std::ssize(goals);
    }
    return format("%d/%d", claimed, all);
}

class SevenDayGoalsPanel final : public TabScreen {
public:
    explicit SevenDayGoalsPanel(const OpenArgs& open) : TabScreen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        countDown(find<Label>("Label_24_1_2"), untilEnd(serverOpenedAt() + days * Seconds::day - 1));
        tabImage = "Image_word";
        for (int number = 1; number <= days; ++number)
            addTab(number, dayTab(number), format("qiri_day%d.png", number),
                   format("qiri_day%d_sel.png", number));
        for (int number = 1; number <= listsPerDay; ++number) {
            // With `day` at 0, a tap would ask for contest -2 and read before the start of
            // contestNames, so the tabs stay hidden until the server has opened.
            listTab(number).setVisible(today >= 1);
            listTab(number).onTap([this, number] { chooseList(number); });
        }
        if (today >= 1) tapped(1);
        showDays();
        showChests();
        follow(
            *this, progress, [this] { refresh(); }, 1);
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::qrmb_get_active_reward || function == FuncProp::qrmb_get_reward) refresh();
    }

private:
    // All 15 contests are included, not just the visible one, because the day tabs count claims
    // and show red points for every day.
    static std::vector<std::vector<std::int64_t>> progress() {
        std::vector<std::vector<std::int64_t>> all{activityChests.progress()};
        for (int contest = 1; contest <= days * listsPerDay; ++contest)
            all.push_back(sevenDayGoals(contest).progress());
        return all;
    }

    void refresh() {
        // showGoals() clears the rows, which could take a button away from under the player's
        // finger, so it goes through afterTouch(). It reads `day` and `list` when it runs, so a
        // choice made in between counts.
        if (day) afterTouch(find<ListView>("ListView_aim"), [this] { showGoals(); });
        showDays();
        showChests();
    }

    Button& dayTab(int number) { return find<Button>(format("Button_item%d", number)); }
    Button& listTab(int number) { return find<Button>(format("Button_Refresh_%d", number)); }

    void tapped(int number) override {
        // Checked before `day` changes, so a refused tap leaves the open day as it was. Once
        // `today` is 5 or more, every tab is open.
        if (number > today) return g_client_errorcode_notify("error_qirimubiao_not_open");
        day = number;
        light(day);
        chooseList(1);
    }

    void chooseList(int number) {
        list = number;
        find<ListView>("ListView_aim").scrollTo({});
        showGoals();
        AudioFunc::playSound(SoundEffect::book);
    }

    void showDays() {
        for (int number = 1; number <= days; ++number) {
            const bool isOpen = number <= today;
            auto& progress = find<Label>("Label_progress", &dayTab(number));
            progress.setText(claimedOn(number));
            progress.setVisible(isOpen);
            if (!isOpen) find<Label>("Label_22", &dayTab(number)).setText("暂未开放");
            showRedPoint(number, isOpen && g_is_qrmbicon_need_shine(number));
        }
    }

    void showGoals() {
        for (int number = 1; number <= listsPerDay; ++number) {
            Button& tab = listTab(number);
            tab.setFocused(number == list);
            find<Label>("Label_49", &tab).setText(contestNames[contestOf(day, number) - 1]);
            find<Image>("red_point", &tab).setVisible(sevenDayGoals(contestOf(day, number)).hasReward());
        }
        const int contest = contestOf(day, list);
        std::vector<RewardRow> goals = sevenDayGoals(contest).rows();
        // Reached goals come first, then unmet ones, then claimed ones; within a group the sort
        // keeps the order of the rows. Goals 1 claimed, 2 unmet and 3 reached are listed as 3, 2,
        // 1.
        std::ranges::stable_sort(goals, {}, [](const RewardRow& goal) {
            return goal.isClaimed ? 2 : goal.isReached() ? 0 : 1;
        });
        auto& rows = find<ListView>("ListView_aim");
        rows.clear();
        for (const RewardRow& goal : goals) showGoal(rows.addItem(), contest, goal);
    }

    void showGoal(const Widget& row, int contest, const RewardRow& goal) {
        find<Label>("Label_name", &row).setText(goal.data["name"].text());
        auto& progress = find<Label>("Label_jindu", &row);
        progress.setText(progressOf(contest, goal));
        progress.setColour(goal.isClaimed || goal.isReached() ? Colour{1, 219, 0} : Colour{255, 0, 0});
        showItems(row, "Image_reward%d", {rewardOf(goal.data[1]), rewardOf(goal.data[2])},
                  {.tip = TipsType::TAG_Tips});
        find<Image>("Image_hasget", &row).setVisible(goal.isClaimed);

        auto& claim = find<Button>("Button_get", &row);
        claim.setEnabled(!goal.isClaimed);
        setUsable(claim, goal.isReached());
        // The handler outlives `goal`, which lives in the local list of showGoals(), so it copies
        // the number.
        claim.onTap(
            [contest, number = goal.number] { sendOnce(FuncProp::qrmb_get_reward, contest, number); });
        if (goal.isClaimable) addEffect(claim, Effect::buttonGlow);
    }

    void showChests() {
        find<DigitLabel>("AtlasLabel_78").setNumber(activityChests.has());
        for (const RewardRow& chest : activityChests.rows()) {
            find<Label>(format("Label_active%d", chest.number)).setNumber(chest.needs);
            auto& slot = find<Widget>(format("Image_activereward%d", chest.number));
            showChest(
                slot, find<Widget>(format("Image_hasget%d", chest.number)),
                rewardOf(chest.data, {.item = "itemid", .count = "itemcnt"}), chest,
                [number = chest.number] { sendOnce(FuncProp::qrmb_get_active_reward, number); },
                TipsType::TAG_Tips);
            slot.setGrey(chest.isClaimed);
        }
    }

    const std::int64_t now = CommonFunc::getWorldTime();
    // 0 before the server opens. Worked out once, when the screen is built, from `now`, which has
    // to be declared first.
    const std::int64_t today = now < serverOpenedAt() ? 0 : runningDay(serverOpenedAt(), now);
    int day = 0, list = 1;
};

const ScreenOf<SevenDayGoalsPanel> registered{"QiRiMuBiaoPanel"};

} // namespace
