/*
 * A popup with the hours, requirements, rewards and remaining count of one daily mission, and a
 * button that teleports to its NPC. The constructor fills it once from the table row; after that
 * only the button's state is worked out again, on a timer. The count is the one passed at opening
 * and isn't read again.
 */
#include "core/common_func.h"
#include "core/scene_func.h"
#include "logic/activity/daily_missions.h"
#include "logic/events/activity_catalogue.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/close_soon.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

// A limited mission with attempts left doesn't depend on the clock: 3 remaining gives true at any
// hour, 0 gives false. A count of unlimitedCount or more also needs a nonzero activity state at
// the current world time.
bool canBeDone(const Value& mission, std::int64_t remaining) {
    if (!roleHasBoth(mission["reborn"].num(), mission["lvl"].num()) || remaining <= 0) return false;
    return remaining < unlimitedCount ||
           g_get_activity_state(CommonFunc::getWorldTime(), mission["evtid"].num()) != 0;
}

// Shows a single daily activity. Opened with the remaining count and the row in gdDailyMission.
class AllActivitySmallPanel final : public Screen {
public:
    explicit AllActivitySmallPanel(const OpenArgs& open) : Screen(open) {
        const std::int64_t remaining = open.value(1).num();
        const Value mission = gdDailyMission[open.value(2).num()];
        // The code below reads the row, so an unknown id has to stop here.
        if (!mission) {
            close();
            return;
        }
        CommonFunc::addCover(*this);
        layout().onTap([this] { closeSoon(*this); });
        find<Button>("Button_Close").onTap([this] { closeSoon(*this); });
        describe(mission, remaining);
        for (const Value& cell : mission["rewards"].list()) addReward(cell["sid"].num());
        Button& jump = find<Button>("Button_jump");
        jump.onTap([mission] { SceneFunc::teleportToNpc(mission["npcid"].num()); });
        // The row and the count are copied because the timer calls this after the constructor has
        // returned.
        const auto showState = [=, &jump] { setUsable(jump, canBeDone(mission, remaining)); };
        showState();
        every(1, showState);
    }

private:
    void describe(const Value& mission, std::int64_t remaining) {
        find<Label>("Label_Title").setText(mission["title"].text());
        find<Label>("Label_Time").setText(missionHours(mission));
        find<RichText>("Label_Dec").setRuns(richRuns(mission["desc"].text()));
        find<Label>("Label_lv").setText(missionRequirement(mission));
        find<Label>("Label_Cnt")
            .setText(remaining >= unlimitedCount ? "无限制"
                                                 : format("%d/%d", remaining, missionTotal(mission)));
    }

    void addReward(std::int64_t item) {
        // Tested before a cell is added, so an unknown item leaves no blank one.
        if (!gdItems[item]) return;
        Widget& cell = find<ListView>("ListView_Reward").addItem();
        find<Image>("Image_Icon", &cell).setPicture(getImagePath(gdItems[item]["icon"].text()));
        find<Widget>("iconImage", &cell).onTap([item] { CommonFunc::showItemTips(item); });
    }
};

const ScreenOf<AllActivitySmallPanel> registered{"AllActivitySmallPanel"};

} // namespace
