#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "screens/activity/entry_dialog.h"

#include <algorithm>

namespace {

bool isRunning(int event) {
    const std::vector<Value> times = gdEventTime.value().list();
    const bool listed =
        std::ranges::any_of(times, [event](const Value& row) { return row["id"].num() == event; });
    return listed && eventState(event) != 0;
}

// The event takes place on the map where the player is, so the button only starts the role's auto-fight.
void huntPigs(EntryDialogPanel& dialog) {
    if (!isRunning(EID::jzsl)) return uiNotify("", "", 701);
    saveForRole(VLUserData::JINZHU_PICK_MONEY, 1);
    SceneFunc::openAutoAttack();
    dialog.leave();
}

const EntryDialog goldenPigs[] = {
    {.screen = "TipsJingzhuPanel", .buttons = {{"Button_go", huntPigs}}, .showsMain = true}};

const ScreensOf<EntryDialogPanel> registered{goldenPigs};

} // namespace
