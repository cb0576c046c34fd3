/*
 * Lists the daily missions and shows the details of the selected one. fill() sorts the mission
 * table and builds the rows, and runs again when a value gathered by missionsNow() changes. The
 * selection is kept as a mission rather than a row, so it survives both the new sorting and the
 * new widgets. select() is the one way into the details, from a tap or from fill(), while go()
 * takes the player to the mission.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/activity/daily_missions.h"
#include "logic/activity/timed_events.h"
#include "logic/events/event_counter.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "logic/text/count_text.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

namespace {

using enum MissionState;

// lastMinute is 23:59 in seconds of the day: 23 * 3600 + 59 * 60 = 86340.
constexpr int rewardsInRow = 3, rewardsInDetails = 6, lastMinute = 86340;
constexpr Colour bright{239, 211, 189}, green{0, 255, 0}, red{255, 0, 4}, faded{143, 114, 71},
    usedUp{255, 0, 0};

struct StateLook {
    const char* word; // shown in the colour `hours`
    Colour hours, name, level;
};

// Rows look their state up with at(), which throws for a missing key, so a state that
// dailyMissionState() can return needs an entry here. The open state has no word because its label
// is hidden.
const std::map<MissionState, StateLook> looks = {
    {DailyMissionOpen, {"", green, bright, green}},
    {DailyMissionFiveOpen, {"即将开启", bright, bright, green}},
    {DailyMissionNotOpen, {"未开启", red, faded, faded}},
    {DailyMissionLevel, {"未开启", red, faded, faded}},
    {DailyMissionOver, {"已结束", faded, faded, faded}},
    {DailyMissionNotDay, {"非今日活动", faded, faded, faded}},
    {DailyMissioncnt, {"次数不足", faded, faded, faded}},
};

Reward rewardIn(const Value& cell) { return rewardOf(cell, {.bound = "isBind"}); }

// Everything that changes in the rows. It is listed by event, because filling the list sorts the missions.
auto missionsNow() {
    std::map<int, std::tuple<MissionState, std::int64_t, std::int64_t, bool>> rows;
    for (const Value& mission : gdDailyMission.value().list()) {
        const int event = mission["evtid"].num();
        rows[event] = {dailyMissionState(mission), eventState(event), getRemainCnt(mission),
                       isMissionGreyed(mission)};
    }
    return rows;
}

// The daily page of the hall: lists today's activities, with the details of one.
class RichangPanel final : public Screen {
public:
    explicit RichangPanel(const OpenArgs& open) : Screen(open) {
        list.setModel(loadWidget("RichangItemVertical"));
        fill();
        follow(
            *this, missionsNow, [this] { afterTouch(list, [this] { fill(); }); }, 1);
    }

private:
    void fill() {
        sortDailyMission();
        // Read after the sort, which reorders the table itself. The row callback holds its own
        // copy of this vector, so row numbers keep matching the missions while the list fills.
        const std::vector<Value> missions = gdDailyMission.value().list();
        // Only the first filling picks the top mission; later ones keep the player's choice
        // wherever it has moved.
        if (!selected && !missions.empty()) selected = missions[0];
        fillList(list, missions.size(), [this, missions](Widget& row, int number) {
            const Value& mission = missions[number - 1];
            fillRow(row, mission);
            // The row widget may be a new one, so the selection mark and the details are set
            // again.
            if (mission == selected) select(row, mission);
        });
    }

    void fillRow(Widget& row, const Value& mission) {
        // Captures the row by reference, so the handler must not outlive the row it belongs to.
        find<Button>("Button_Image", &row).onTap([this, &row, mission] { select(row, mission); });
        find<Button>("Button_Get", &row).onTap([this, mission] { go(mission); });
        find<Widget>("Image_double", &row).setVisible(mission["evtid"] == EID::mnhs && eventState(EID::mnhs));
        find<Label>("Label_Title", &row).setText(mission["title"].text());
        find<Label>("levellimit", &row).setText(missionHours(mission));
        find<Label>("Label_105_0", &row).setText(format("%d级", mission["lvl"].num()));
        showCount(row, mission);
        showFirstRewards(find<ListView>("ListView_Reward", &row), mission["rewards"].list());
        if (isMissionGreyed(mission))
            for (const char* part :
                 {"Image_7", "Image_Icon", "Image_Title", "AtlasLabel_RemainCnt", "Image_8", "Button_Get"})
                find<Widget>(part, &row).setGrey(true);
        refreshLeftPanel(row, mission);
    }

    // Shows attempts used, not attempts left: a total of 5 with 2 remaining reads 3/5. Both labels
    // are hidden if either number reaches unlimitedCount.
    void showCount(Widget& row, const Value& mission) {
        const std::int64_t remaining = getRemainCnt(mission), total = missionTotal(mission);
        const bool limited = remaining < unlimitedCount && total < unlimitedCount;
        Label& used = find<Label>("Label_Cnt", &row);
        used.setText(format("%d/%d", total - remaining, total));
        if (remaining <= 0) used.setColour(usedUp);
        used.setVisible(limited);
        find<Label>("Label_105", &row).setVisible(limited);
    }

    void showFirstRewards(ListView& list, const std::vector<Value>& cells) {
        for (std::size_t i = 0; i < cells.size() && i < rewardsInRow; ++i) {
            const Reward reward = rewardIn(cells[i]);
            Widget& cell = list.addItem();
            // The icon is given a count of 1 because the real count goes into the label below it.
            // A reward with an unknown item still takes up a cell, without a picture.
            if (gdItems[reward.item]) showItem(find<Image>("Image_Icon", &cell), {reward.item, 1});
            find<Widget>("iconImage", &cell).onTap([reward] { CommonFunc::showItemTips(reward.item); });
            find<Label>("Label_count", &cell).setText(myriadText(reward.count));
        }
    }

    // Colours the row by the mission's state. The word for the state and the open button are
    // alternatives: an open mission hides the word and enables the button.
    void refreshLeftPanel(Widget& row, const Value& mission) {
        const MissionState state = dailyMissionState(mission);
        const StateLook& look = looks.at(state);
        const bool open = state == DailyMissionOpen;
        find<Label>("levellimit", &row).setColour(look.hours);
        find<Label>("Label_Title", &row).setColour(look.name);
        find<Label>("Label_105_0", &row).setColour(look.level);
        Label& word = find<Label>("Label_38", &row);
        word.setText(look.word);
        word.setColour(look.hours);
        word.setVisible(!open);
        find<Button>("Button_Image", &row)
            .setPictures(open ? "rank_long_bg1.png" : "rank_long_bg2.png", "rank_long_bg2.png");
        Button& goButton = find<Button>("Button_Get", &row);
        goButton.setEnabled(open);
        // Only missions with a limited time glow. One that starts at 0 or runs until 23:59 is left
        // plain, even while it is open.
        if (open && mission["startTime"].num() != 0 && mission["stopTime"].num() != lastMinute)
            addButtonGlow(goButton, 0.9f, 0.9f);
    }

    void select(Widget& row, const Value& mission) {
        // Stored before the details are drawn, so that the next fill() finds this mission again.
        selected = mission;
        selection.select(row);
        refreshRightPanel(mission);
    }

    void refreshRightPanel(const Value& mission) {
        showAllRewards(mission["rewards"]);
        const std::int64_t npc = mission["npcid"].num();
        // Without an NPC the label is hidden, so the text set next does not show.
        find<Label>("Label_73").setVisible(npc != 0);
        find<Label>("Label_73").setText(gdNPC[npc]["name"].text());
        find<Label>("Label_73_0").setText(missionRequirement(mission));
        find<Label>("Label_73_0_1").setText(missionHours(mission));
        find<RichText>("Label_73_0_1_2").setRuns(richRuns(mission["desc"].text()));
    }

    // Goes from the last slot to the first, so that gaps between rewards stay as empty slots while
    // unused slots at the end disappear. With known items in slots 1 and 3, slots 6 to 4 are
    // hidden and 3 to 1 visible, slot 2 being empty. If no item is known, all six slots stay
    // visible, which is why the first loop must look through them beforehand.
    void showAllRewards(const Value& cells) {
        bool shownLater = false, shownAny = false;
        for (int i = 1; i <= rewardsInDetails; ++i) shownAny |= bool(gdItems[rewardIn(cells[i]).item]);
        for (int i = rewardsInDetails; i >= 1; --i) {
            Widget& slot = find<Widget>(format("Image_item%d", i));
            const Reward reward = rewardIn(cells[i]);
            const bool known = bool(gdItems[reward.item]);
            shownLater |= known;
            // The slots are shared by all missions, so the icon of the one selected before has to
            // be removed.
            slot.removeChildren();
            slot.setTouchable(known);
            slot.setVisible(shownLater || !shownAny);
            if (known) showItem(slot, reward);
        }
    }

    // A mission without an NPC opens its panel if it names one, and otherwise the tap does
    // nothing.
    void go(const Value& mission) {
        const std::int64_t npc = mission["npcid"].num();
        if (npc == 0) {
            if (mission["panel"].isText()) openScreen(mission["panel"].text());
            return;
        }
        // The escort check stands first: a blocked tap ends there and does not use up the page's
        // single teleport.
        if (!blockedByEscort() && !std::exchange(hasTeleported, true)) SceneFunc::teleportToNpc(npc);
    }

    ListView& list = find<ListView>("ListView_ver");
    RowSelection selection{"Image_sel"};
    // Empty until the first fill() that finds a mission; fill() compares it with each row's
    // mission.
    Value selected;             // a row of gdDailyMission
    bool hasTeleported = false; // the page starts one teleport at most
};

const ScreenOf<RichangPanel> registered{{"RichangPanel", nullptr, "AllActivityPanel"}};

} // namespace
