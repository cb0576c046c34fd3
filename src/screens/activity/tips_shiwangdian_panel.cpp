#include "core/common_func.h"
#include "logic/events/event_counter.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "screens/activity/entry_dialog.h"
#include "value/text.h"

namespace {

// While the hall is open, a player who has left it must wait before entering again.
void enterHall(EntryDialogPanel& dialog) {
    const std::int64_t left =
        HeroData::getProp(EntityProp::attr_ghoul_cool_time) - CommonFunc::getWorldTime();
    if (eventState(EID::swd) != 1 || left <= 0) return joinEvent(EID::swd)(dialog);
    g_client_errorcode_notify_with_str(format("冷却中！还剩%d秒进入!", left));
}

const EntryDialog ghoulHall[] = {
    {.screen = {"TipsShiWangDianPanel", "shiwangdianPanel", "shiwangdianPanel"},
     .buttons = {{"Button_go", enterHall}},
     .icons = {{"Image_icon1", {50049, 1}}, {"Image_icon2", {50070, 1}}, {"Image_icon3", {50091, 1}}}}};

const ScreensOf<EntryDialogPanel> registered{ghoulHall};

} // namespace
