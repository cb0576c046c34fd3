/*
 * A page listing the day's activity slots, with details of the selected one and a button to travel
 * there. Slots that are over sink to the bottom and turn grey, and the first row is selected at
 * the start. Selecting a row stores its activity id in event, which the rewards and the go button
 * then use.
 */
#include "core/clock.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/activity/timed_events.h"
#include "logic/events/server_days.h"
#include "logic/runtime/screen.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/row_selection.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int guildActivity = 116, rewardIcons = 4;
constexpr float belowEntranceLine = 340, inEntranceLine = 376;

// "1小时30分钟"
std::string durationText(std::int64_t seconds) {
    // Leftover seconds are dropped and zero parts left out: 5400 gives 1 hour 30 minutes, 7200
    // just 2 hours, and less than a minute an empty text.
    const std::int64_t hours = seconds / Seconds::hour, minutes = seconds % Seconds::hour / 60;
    return (hours > 0 ? format("%d小时", hours) : "") + (minutes > 0 ? format("%d分钟", minutes) : "");
}

// Comparable with the slot times, which also count seconds from midnight: 10:00 is 36000. It
// follows the device's clock, not the server's.
std::int64_t secondOfPhonesDay() {
    const auto now = static_cast<std::int64_t>(Clock::device());
    return now - localMidnight(now);
}

// Lists every time slot of the day, regardless of the weekday. Travelling to one closes the screen
// that holds this page.
class HuodongPanel final : public Screen {
public:
    explicit HuodongPanel(const OpenArgs& open) : Screen(open) {
        // Compares by over or not, then start, then stop. As false sorts before true, running and
        // coming slots lead.
        std::ranges::stable_sort(slots, {}, [this](const Value& slot) {
            return std::tuple(isOver(slot), slot["starttime"].num(), slot["stoptime"].num());
        });
        ListView& list = find<ListView>("ListView_activity");
        list.setModel(loadWidget("HuodongItem"));
        fillList(list, slots.size(), [this](Widget& row, int number) {
            fillRow(row, slots[number - 1]);
            if (number == 1) select(row, slots[0]);
        });
        find<Button>("Button_Go").onTap([this] { go(); });
    }

private:
    // A slot that stops at this very second isn't over yet.
    bool isOver(const Value& slot) const { return slot["stoptime"].num() < now; }

    void fillRow(Widget& row, const Value& slot) {
        Image& title = find<Image>("Image_activity", &row);
        title.setPicture(slot["pic"].text());
        title.setGrey(isOver(slot));
        if (isOver(slot)) find<Image>("Image_Bkg", &row).setPicture("bg_activityboard2.png");
        find<Label>("Label_Time", &row).setText(slotText(slot["starttime"].num(), slot["stoptime"].num()));
        // The slot is copied into the handler because the parameter is gone by the time of a tap.
        row.onTap([this, &row, slot] { select(row, slot); });
    }

    void select(Widget& row, const Value& slot) {
        selection.select(row);
        event = slot["id"].num();
        find<Label>("Label_Name").setText(gdEventData[event]["name"].text());
        find<Label>("Label_Entrance").setText(gdEventData[event]["entrance"].text());
        find<Label>("Label_Requirement").setText(gdEventData[event]["summary"].text());
        showTimes(slot);
        showRewards();
    }

    void showTimes(const Value& slot) {
        const std::int64_t start = slot["starttime"].num(), closes = slot["closetime"].num();
        find<Label>("Label_Duration").setText(durationText(slot["stoptime"].num() - start));
        find<Label>("Label_EntranceTime").setText(durationText(closes - start));
        // A slot without a closing time hides the entrance time, and the requirement moves up into
        // its line.
        for (const char* name : {"Label_EntranceTimeTitle", "Label_EntranceTime"})
            find<Label>(name).setVisible(closes > 0);
        for (const char* name : {"Label_RequirementTitle", "Label_Requirement"})
            find<Label>(name).setY(closes > 0 ? belowEntranceLine : inEntranceLine);
    }

    void showRewards() {
        for (int i = 1; i <= rewardIcons; ++i) {
            Image& icon = find<Image>(format("Image_Icon%d", i));
            const std::int64_t item = gdLootsToShow[event][i].num();
            // Clears what the previously selected slot left in the icon.
            icon.removeChildren();
            icon.setEnabled(item > 0);
            if (item > 0) showItem(icon, {item, 1});
        }
    }

    void go() {
        // With no slots in the table nothing is selected and event is still 0.
        if (!selection.hasRow()) return;
        travelToEvent(event);
        if (event == guildActivity && wayToEvent(event) == EventWay::ToScreen) openScreen("GuildPanel");
        // If the parent is missing or isn't a screen, the cast gives null and the page closes
        // itself.
        auto* holder = dynamic_cast<Screen*>(parent());
        (holder ? holder : this)->close();
    }

    // Read once, so sorting and greying agree however long the page stays open.
    const std::int64_t now = secondOfPhonesDay();
    std::vector<Value> slots = gdEventTime.value().list();
    RowSelection selection{"Image_Frame"};
    int event = 0;
};

const ScreenOf<HuodongPanel> registered{"HuodongPanel"};

} // namespace
