/*
 * A board of daily tasks that earn activity points, with chests to claim at set amounts of points.
 * Counters drive it: for a task, x is the progress and y == 1 means done; for points, x is the
 * amount and y holds the claimed chests. Rebirth picks one of two task lists, which the chosen tab
 * then filters. Counter messages update single labels and chests, while a change of level, rebirth
 * or done tasks rebuilds the list. A task can be travelled to, or finished at once for ingots
 * after a question.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/activity/active_points.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/time_text.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

// The order matters: tasksOf() sorts stably, so tasks that are equally done or not done appear in
// this order.
const std::vector<int> ordinaryTasks = {
    Task::Materials,     Task::Peerless,         Task::LordTemple,  Task::Recycling,
    Task::TreasureTrial, Task::FieldBoss,        Task::Elites,      Task::PersonalBoss,
    Task::SkyIsland,     Task::Donation,         Task::Brawl,       Task::GhoulHall,
    Task::Composition,   Task::FirstUnderHeaven, Task::CrossMaze,   Task::Enemies,
    Task::ChaosCorridor, Task::GoldenPigs,       Task::LordSlaying, Task::DominateRoad,
    Task::MayaPalace,    Task::Shopping,         Task::Online,      Task::Login};
const std::vector<int> rebirthTasks = {
    Task::GuildActivity,  Task::TempleBoss,    Task::PavilionBoss,       Task::DarkPalaceBoss,
    Task::SkyTowerBoss,   Task::MoreMaterials, Task::MoreTreasureTrials, Task::MoreChaosCorridor,
    Task::MoreGoldenPigs, Task::CartRobbery};

constexpr int tabs = 5, allTasks = 1, categories = 4, rewardIcons = 4, fullBar = 800;
constexpr int finishQuestion = 103, joinGuildFirst = 908;

bool isReborn() { return roleRebirths() > 0; }
bool isDone(int task) { return eventCounter(task).y == 1; }

// Returns the screen that a task leads to, or "". The table doesn't name the dominate road's, because
// ActiveDegreePanel opens whatever the table names, without checking whether the player has unlocked it.
std::string screenOf(int task) {
    const std::string screen = gdEventData[task]["openpanel"].text();
    return screen.empty() && task == Task::DominateRoad ? "DominateRoadPanel" : screen;
}
bool hasDestination(int task) { return gdEventData[task]["npc"].num() > 0 || !screenOf(task).empty(); }

// After a rebirth the level in the table no longer counts.
bool isUnlocked(int task) { return isReborn() || HeroData::getLevel() >= gdEventData[task]["needlvl"].num(); }
// The kind is a text of single digits, so a task can belong to several tabs: "15" has kinds 1 and
// 5.
bool hasKind(int task, int digit) {
    return gdEventData[task]["kind"].text().find('0' + digit) != std::string::npos;
}

EventCounter todaysPoints() { return eventCounter(EID::gfmrhyd); }
std::string boardText(const char* key) { return getLayoutString("activity", key); }

std::vector<int> tasksOf(int tab) {
    std::vector<int> tasks = isReborn() ? rebirthTasks : ordinaryTasks;
    // Tab 1 keeps the whole list. The others keep the digit one below their number, so tab 3 shows
    // the tasks whose kind contains 2.
    if (tab != allTasks) std::erase_if(tasks, [tab](int task) { return !hasKind(task, tab - 1); });
    // false sorts before true, which puts the tasks still to be done on top.
    std::ranges::stable_sort(tasks, {}, isDone);
    return tasks;
}

// Goes by the unfiltered list in its fixed order, so the result changes when a task is done or the
// list is swapped, but not when the player changes tabs.
std::vector<bool> statesOfTasks() { // whether each is done
    std::vector<bool> states;
    for (const int task : isReborn() ? rebirthTasks : ordinaryTasks) states.push_back(isDone(task));
    return states;
}

int categoryOf(int task, int tab) {
    // Tabs 2 to 5 give categories 1 to 4. On the first tab a 5 anywhere in the kind gives category
    // 4, and otherwise the first digit decides: "25" gives 4, "23" gives 2.
    if (tab != allTasks) return tab - 1;
    return hasKind(task, 5) ? categories : gdEventData[task]["kind"].text()[0] - '0';
}

// The road itself is open to everybody, but this board offers it only to members of a guild.
bool refusesWithoutGuild(int task) {
    // Every other task passes. When the result is true the player has already been told why, so
    // callers just stop.
    if (task != Task::DominateRoad || HeroData::getProp(EntityProp::attr_guild_id) > 0) return false;
    uiNotify("", "", joinGuildFirst);
    return true;
}

// The order of the tests decides where a tap leads: a level too low stops everything, an NPC takes
// precedence over a screen, and the dominate road must pass its guild and unlock tests before its
// screen opens.
void go(int task) {
    const Value row = gdEventData[task];
    const std::int64_t npc = row["npc"].num();
    if (!isUnlocked(task)) return uiNotify("", "", Error::NotEnoughLevel);
    if (npc > 0) return CommonFunc::gotoNpc(npc);
    if (refusesWithoutGuild(task)) return;
    if (task == Task::DominateRoad && refusesLocked("dominate_road")) return;
    openScreen(screenOf(task), row["sub1"].num(), row["sub2"].num());
}

// Used both to send the request and to look up whether it is pending, so the two can't drift
// apart.
Message finishing(int task) { return functionRequest(pointsBoardFunction, task, BoardRequest::FinishTask); }

// The answer may arrive before the counter that marks the task as done, so the request stays
// pending until then.
void finishTask(int task) {
    // Both conditions are needed: a sync that only raises the task's progress must not end the
    // wait.
    const Outcome done{
        .isEvent = [task](const Event& event) { return isSyncOf(event, task) && isDone(task); }};
    sendOnce(finishing(task), {done});
}

void reportFirstOpening() {
    const int today = localTime(storedWorldTime()).day;
    // The day is stored per role, and before sending, so opening the board again on the same day
    // reports nothing.
    if (savedForRole("everydayactive") == today) return;
    saveForRole("everydayactive", today);
    g_send_func_msg(pointsBoardFunction, 0, BoardRequest::FirstOpening);
}

// Lists the day's tasks and their points, beside the chests for today's or for all points. It updates itself
// from the counters and ignores the answers.
class EveryDayActivePanel final : public Screen {
public:
    explicit EveryDayActivePanel(const OpenArgs& open) : Screen(open) {
        CommonFunc::addCover(*this);
        find<Button>("Button_close").onTap([this] {
            showMainInterface();
            close();
        });
        find<Button>("Button_tips").onTap([this] { showHelp(*this, boardText("pointouttips")); });
        find<Button>("Button_Day").onTap([this] { switchChests(true); });
        find<Button>("Button_Total").onTap([this] { switchChests(false); });
        for (int number = 1; number <= tabs; ++number)
            tabButton(number).onTap([this, number] { chooseTab(number); });
        // The row model has to be in place before chooseTab() fills the list.
        tasks.setModel(loadWidget("TaskactiveBoard"));
        chooseTab(allTasks);
        buildDailyChests();
        showPoints();
        buildTotalChests();
        switchChests(true);
        // These values decide which tasks are listed, their order and their buttons. Progress is
        // left out because onEvent() updates that label alone, without rebuilding the rows.
        follow(
            *this, [] { return std::tuple(isReborn(), HeroData::getLevel(), statesOfTasks()); },
            [this] { refreshTasks(); });
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_change", counterChanged)) return;
        // The second value is the id of the changed counter: today's points, the points of all
        // days, or a task.
        const int changed = event.value(2).num();
        if (changed == EID::gfmrhyd) {
            showPoints();
            rowByRow(layout(), daily.items().size(), [this](int number) { showDailyState(number); });
        } else if (changed == EID::ljhyd) {
            showTotalStates();
        } else if (changed >= Task::Login) {
            // The rows carry their task id as tag. A task that the current tab filters out has no
            // row, hence the null test.
            if (Node* row = tasks.inner().childByTag(changed)) showCount(*row, changed);
        }
    }

private:
    void onOpened() override { reportFirstOpening(); }

    Button& tabButton(int number) { return find<Button>(format("Button_top%d", number)); }

    void chooseTab(int chosen) {
        tab = chosen;
        for (int number = 1; number <= tabs; ++number) {
            // The button of the chosen tab becomes unusable while the other four can be tapped.
            setUsableWithPicture(tabButton(number), number != chosen);
        }
        tasks.scrollTo({});
        listTasks();
    }

    // Put off through afterTouch(), because listTasks() refills the rows that the player may be
    // touching.
    void refreshTasks() {
        afterTouch(tasks, [this] { listTasks(); });
    }

    void listTasks() {
        // The callback keeps its own copy of the tasks, so the rows still match this list if they
        // are filled after the method returns. Row numbers start at 1.
        const std::vector<int> listed = tasksOf(tab);
        fillList(tasks, listed.size(),
                 [this, listed](Widget& row, int number) { fillTask(row, listed[number - 1]); });
    }

    void fillTask(Widget& row, int task) {
        const Value data = gdEventData[task];
        // onEvent() finds the row again by this tag.
        row.setTag(task);
        find<Label>("Label_taskname", &row).setText(data["name"].text());
        find<Label>("Label_activenum", &row).setText(data["active"].text());
        find<Label>("Label_killbossword", &row).setText(data["target"].text());
        find<Label>("Label_explainnew", &row).setText(data["explain"].text());
        showCount(row, task);
        for (int category = 1; category <= categories; ++category)
            offer(row, format("Button_explain%d", category), category == categoryOf(task, tab),
                  [this, task] { describe(task); });

        // A done task shows only its done mark, and a locked one only the level it needs. An open
        // one can be finished at once, and has a go button as well if it leads somewhere.
        const bool done = isDone(task), unlocked = isUnlocked(task);
        offer(row, "Button_get", !done && unlocked && hasDestination(task), [task] { go(task); });
        offer(row, "Button_miao", !done && unlocked, [this, task] { finishAtOnce(task); });
        find<Widget>("Button_hasget", &row).setVisible(done);
        Label& locked = find<Label>("Label_get", &row);
        locked.setVisible(!done && !unlocked);
        locked.setText(data["needlvl"].text() + boardText("jikaifang"));
    }

    // Sets the button in both directions, so that a refilled row doesn't keep a button from the
    // task it showed before.
    void offer(Node& row, const std::string& button, bool shown, Callback tapped) {
        find<Button>(button, &row).setEnabled(shown);
        find<Button>(button, &row).onTap(std::move(tapped));
    }

    void showCount(Node& row, int task) {
        const std::int64_t times = gdEventData[task]["times"].num();
        // A done task shows the full count whatever its counter says: with 3 times and x at 1 it
        // reads (3/3).
        find<Label>("Label_killbossnum", &row)
            .setText(format("(%d/%d)", isDone(task) ? times : eventCounter(task).x, times));
    }

    void describe(int task) {
        // Only ids between the two layout values, both included, have a help text to open. Taps on
        // other tasks do nothing.
        if (task >= SystemFunc::getLayoutValue("everydayactive.willdo.begin.size") &&
            task <= SystemFunc::getLayoutValue("everydayactive.willdo.end.size"))
            showHelp(*this, gdEventData[task]["desc"].text());
    }

    void finishAtOnce(int task) {
        // While the same request is pending no second question is asked, so the player can't pay
        // twice for one task.
        if (isPending(RequestKind(finishing(task))) || refusesWithoutGuild(task)) return;
        const std::int64_t price = gdEventData[task]["price"].num();
        // Runs when the question is answered, by which time ingots, guild or the task itself may
        // have changed. That is why everything is tested again here.
        const auto finish = [task, price] {
            if (ownIngots() < price) return uiNotify("", "", Error::NotEnoughGold);
            if (!isDone(task) && !refusesWithoutGuild(task)) finishTask(task);
        };
        askFirst(*this, finishQuestion, finish, {std::to_string(price)});
    }

    void showPoints() {
        const std::int64_t points = todaysPoints().x;
        // Whole-number division by 8 turns points into percent: 400 gives 50, and 799 gives 99, so
        // the bar isn't full before 800.
        find<ProgressBar>("ProgressBar_active").setPercent(points / (fullBar / 100));
        find<Label>("Label_activebarnum").setText(format("%d/%d", points, fullBar));
    }

    void switchChests(bool ofToday) {
        find<Button>("Button_Day").setFocused(ofToday);
        find<Button>("Button_Total").setFocused(!ofToday);
        daily.setEnabled(ofToday);
        find<Panel>("Panel_Total").setEnabled(!ofToday);
    }

    void fillChest(Widget& row, const PointChest& chest, int number, int request, int tip) {
        find<Label>("Label_num", &row).setNumber(chest.needed);
        // The row has four slots whatever the chest holds. With two rewards, slots 3 and 4 are
        // switched off.
        for (std::size_t i = 1; i <= rewardIcons; ++i) {
            Widget& slot = find<Widget>(format("Button_Reward%d", i), &row);
            const bool isUsed = i <= chest.rewards.size();
            slot.setEnabled(isUsed);
            if (isUsed) showItem(slot, chest.rewards[i - 1], {.tip = tip});
        }
        // The number and request are copied, since the tap comes after this method has returned.
        find<Button>("Button_get", &row).onTap([=] { sendOnce(pointsBoardFunction, number, request); });
    }

    // Shared by both kinds of chest. Returns the claim button so that the caller can restrict it
    // further, as the daily chests do.
    Button& showState(Node& row, bool claimed, bool reached, const char* claimWord) {
        find<Widget>("Image_hasget", &row).setVisible(claimed);
        Button& claim = find<Button>("Button_get", &row);
        claim.setEnabled(!claimed);
        claim.setBright(reached);
        claim.setTitle(boardText(reached ? claimWord : "weidacheng"));
        return claim;
    }

    void buildDailyChests() {
        daily.setModel(loadWidget("RewardItem"));
        fillList(daily, gdEventDailyReward.value().length(), [this](Widget& row, int number) {
            fillChest(row, pointChest(gdEventDailyReward[number]), number, BoardRequest::DailyChest,
                      TipsType::TAG_Tips);
            // Looks the row up in daily by its number, so it depends on the row already being in
            // the list.
            showDailyState(number);
        });
    }

    void showDailyState(int number) {
        const EventCounter today = todaysPoints();
        // A daily chest counts as claimed only if its points are reached too; below that it can't
        // be touched.
        const bool reached = today.x >= pointChest(gdEventDailyReward[number]).needed;
        showState(*daily.items()[number - 1], reached && isClaimed(today.y, number), reached, "lignqu")
            .setTouchable(reached);
    }

    void buildTotalChests() {
        total.setModel(loadWidget("TotalRewardItem"));
        int number = 0;
        for (const PointChest& chest : ofAllDays)
            fillChest(total.addItem(), chest, ++number, BoardRequest::TotalChest, 0);
        // Comes after the loop because it goes through the rows that the loop adds.
        showTotalStates();
    }

    // A dimmed button still sends its request, which the server refuses.
    void showTotalStates() {
        const EventCounter all = eventCounter(EID::ljhyd);
        find<Label>("Label_TotalActive").setNumber(all.x);
        for (std::size_t i = 0; i < ofAllDays.size(); ++i)
            showState(*total.items()[i], isClaimed(all.y, i + 1), all.x >= ofAllDays[i].needed,
                      "everydayloginbtnLabelStr1");
    }

    ListView& tasks = find<ListView>("ListView_activetask");
    ListView& daily = find<ListView>("ListView_reward");
    ListView& total = find<ListView>("ListView_TotalReward");
    // Row i of the total list belongs to chest i here, and the server knows it as number i + 1.
    // Keep the three in step.
    const std::vector<PointChest> ofAllDays = totalChests();
    int tab = allTasks;
};

const ScreenOf<EveryDayActivePanel> registered{"EveryDayActivePanel"};

} // namespace
