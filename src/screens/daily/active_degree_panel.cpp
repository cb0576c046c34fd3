/*
 * Shows the day's activity points with their chests, and lists the day's activities with a button
 * to join each. prepare() collects and sorts the activities into `shown`, and addCell() turns them
 * into cells, either row by row on opening or all at once in rebuild(). One follower redraws the
 * points and chests when their counter changes; another rebuilds the list when the minute or an
 * activity's counter changes. A tap on an entry ends in join(), which decides where the player is
 * taken.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "core/task_func.h"
#include "logic/activity/active_points.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int guildLevel = 70, mostDonation = 5000, transferToEnemies = 90;
constexpr int chests = 5;
constexpr Point previewOffset{0, 110};

void tellNotOpen() { g_client_errorcode_notify_with_str("功能尚未开启！"); }

// The road opens after the quest named in the layout, not on it: with a limit of 500, quest 500 is
// refused and 501 passes. A quest number of 0 or below also counts as open.
bool isDominateRoadOpen() {
    const std::int64_t quest = TaskFunc::getFirstMainLineTask();
    return quest <= 0 || quest > SystemFunc::getLayoutValue("ZZZLQuestQid");
}

// 14:05 gives 845.
int minuteOfDay() {
    const LocalTime now = localTime(storedWorldTime());
    return now.hour * 60 + now.minute;
}

// What the list depends on.
std::vector<std::int64_t> progressOfDay() {
    // The minute is included because opening times and the sort order depend on the clock even
    // when no counter moves.
    std::vector<std::int64_t> numbers{minuteOfDay()};
    for (const Value& activity : gdEventTotalActivity.value().list())
        numbers.push_back(eventCounter(activity.num()).x);
    return numbers;
}

// Shows the day's activity points, the chests that they unlock and the activities that earn
// them, two in a row.
class ActiveDegreePanel final : public Screen {
public:
    explicit ActiveDegreePanel(const OpenArgs& open) : Screen(open) {
        openAsWindow();
        closeOnTap("Button_close");
        list.setModel(loadWidget("ActiveDegreeItem"));
        showPoints();
        // Must come before the filling, which takes its length from `shown`.
        prepare();
        rowByRow(list, shown.size(), [this](int number) { addCell(number); });
        follow(
            *this, [] { return eventCounter(EID::gfmrhyd); }, [this] { showPoints(); });
        follow(*this, progressOfDay, [this] { afterTouch(list, [this] { rebuild(); }); });
    }

private:
    struct Activity {
        int id;
        ActivityDay day;
    };

    void rebuild() {
        prepare();
        for (std::size_t number = 1; number <= shown.size(); ++number) addCell(number);
    }

    void prepare() {
        // The minute is stored first and used for the sort and later for the opening times, so one
        // build of the list works with a single time.
        minute = minuteOfDay();
        shown.clear();
        for (const Value& id : gdEventTotalActivity.value().list())
            shown.push_back({static_cast<int>(id.num()), activityDay(id.num(), minute)});
        // Stable, so activities in the same day state keep the order of the table.
        std::ranges::stable_sort(shown, {}, &Activity::day);
        // A filling still under way would go on adding cells by the old numbering, so it is
        // stopped before the list is emptied.
        stopFilling(list);
        list.clear();
    }

    void showPoints() {
        const EventCounter today = eventCounter(EID::gfmrhyd);
        find<DigitLabel>("AtlasLabel_num").setNumber(today.x);
        // The points serve directly as the percentage, so 100 points fill the bar.
        find<ProgressBar>("ProgressBar").setPercent(today.x);
        for (int number = 1; number <= chests; ++number) showChest(number, today);
    }

    void showChest(int number, const EventCounter& today) {
        const PointChest chest = activeChest(gdEventDailyReward[number]);
        // The first two chests show their second reward, the others their third. A chest with
        // fewer rewards is left as it was, without a tap handler from this call.
        const std::size_t displayed = number <= 2 ? 2 : 3;
        if (chest.rewards.size() < displayed) return;
        const Reward& reward = chest.rewards[displayed - 1];
        const bool reached = today.x >= chest.needed, claimed = isClaimed(today.y, number);
        Widget& widget = find<Widget>(format("Image_baoxiang%d", number));
        Widget& holder = find<Widget>("Image_79", &widget);
        // The chest is redrawn whenever the points change, so the earlier icon and glow must go
        // first.
        holder.removeChildren();
        if (NodePtr icon = CommonFunc::getItemIcon(reward.item, 1, reward.bound))
            placeIcon(holder, std::move(icon));
        if (reached && !claimed) addEffect(holder, Effect::waitingGlow);
        find<Widget>("Image_ylq", &widget).setVisible(claimed);
        find<Label>("Label_need", &widget).setText(format("%d活跃", chest.needed));
        // `claimable` is fixed when the chest is drawn; the next change of the counter draws it
        // again and replaces this handler's view. The preview opens whether or not a claim is
        // sent.
        widget.onTap([this, &widget, number, claimable = reached && !claimed] {
            if (claimable) sendOnce(FuncProp::dailyReward, number, 1);
            preview(widget, number);
        });
    }

    void preview(const Widget& chest, int number) {
        // The chest's position is relative to its parent, so the parent converts it. A chest at
        // (200, 300) in the world puts the preview at (200, 410).
        const Point at = chest.parent()->toWorld(chest.position()) + previewOffset;
        Value place = Value::table();
        place.set("x", double{at.x});
        place.set("y", double{at.y});
        addPopup(*this, "AwardBgPanel", {place, number, "ActiveDegreePanel"});
    }

    // Numbers start at 1 and must arrive in order: an odd one adds a row and fills its left half,
    // an even one fills the right half of the last row. The right half stays hidden until its cell
    // comes, so with five activities the third row shows only one.
    void addCell(std::size_t number) {
        const bool left = number % 2 == 1;
        Node& row = left ? list.addItem() : *list.items().back();
        Panel& right = find<Panel>("Panel_t", &row);
        right.setVisible(!left);
        fillCell(left ? find<Panel>("Panel_left", &row) : right, shown[number - 1],
                 left ? "Label_51" : "Label_name");
    }

    void fillCell(Widget& cell, const Activity& activity, const char* caption) {
        const Value row = gdEventData[activity.id];
        find<Image>("Image_tubiao", &cell).setPicture(row["btImg"].text());
        find<Label>("Label_active_num", &cell).setText(row["active"].text());
        find<Label>("Label_left_jl", &cell).setText(row["desConfig"].text());

        std::int64_t done = eventCounter(activity.id).x;
        if (activity.id == Task::Donation) {
            // Donations are counted past the limit but shown up to it: 7200 appears as 5000.
            done = std::min<std::int64_t>(done, mostDonation);
            find<Label>(caption, &cell).setText("贡献");
        }
        // An activity whose time has passed counts as finished even if it was never completed;
        // only the stamp's picture tells the two apart.
        const bool passed = activity.day == ActivityDay::Passed,
                   finished = passed || done >= row["times"].num();
        Label& progress = find<Label>("Label_title", &cell);
        progress.setText(format("%d/%d", done, row["times"]));
        if (finished) progress.setColour(*g_get_color("k"));
        Image& stamp = find<Image>("Image_ycy", &cell);
        stamp.setVisible(finished);
        if (passed) stamp.setPicture("word_yjs.png");
        offerEntry(cell, activity, finished);
    }

    void offerEntry(Widget& cell, const Activity& activity, bool finished) {
        // No value means that there is no opening to wait for. The button then works unless the
        // activity is finished; otherwise the label gives the opening time.
        const std::optional<std::string> opens = nextOpening(activity.id, minute);
        Label& time = find<Label>("Label_left_time", &cell);
        time.setVisible(opens && !finished);
        time.setText(opens.value_or("") + "开启");
        Button& button = find<Button>("Button_4", &cell);
        button.setEnabled(!opens && !finished);
        // Captures the number rather than the activity, because prepare() refills `shown`.
        button.onTap([this, id = activity.id] { join(id); });
    }

    // The first match wins: the guild check, then an NPC to travel to, then a screen to open, and
    // last the activities with their own handling.
    void join(int activity) {
        const Value row = gdEventData[activity];
        // Either the level or one rebirth is enough: level 40 with a rebirth passes, level 69
        // without one is refused.
        if ((activity == Task::Donation || activity == Task::GuildActivity) &&
            HeroData::getLevel() < guildLevel && roleRebirths() <= 0)
            return tellNotOpen();
        if (row["npc"].num() != 0) {
            close();
            return SceneFunc::teleportToNpc(row["npc"].num());
        }
        if (const std::string screen = row["openpanel"].text(); !screen.empty())
            return closeAndOpen(screen, row["sub1"].num(), row["sub2"].num());
        if (activity == Task::Enemies) SceneFunc::teleportToMap(transferToEnemies);
        if (activity == Task::DominateRoad) {
            if (isDominateRoadOpen())
                openScreen("DominateRoadPanel");
            else
                tellNotOpen();
        }
    }

    void closeAndOpen(const std::string& screen, std::int64_t tab, std::int64_t innerTab) {
        // Comes before close(), so that closing this window does not bring the main interface back
        // under the next one.
        leaveMainInterfaceHidden();
        close();
        openScreen(screen, tab, innerTab);
        // Not every screen brings the main interface back when it closes.
        restoreMainInterface(vlscene::listener(screen));
    }

    ListView& list = find<ListView>("ListView_left");
    // In display order; cell number n shows the entry at n - 1.
    std::vector<Activity> shown;
    int minute = 0; // minute of the day at the last rebuild
};

const ScreenOf<ActiveDegreePanel> registered{"ActiveDegreePanel"};

} // namespace
