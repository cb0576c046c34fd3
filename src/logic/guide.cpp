#include "logic/guide.h"

#include "logic/hero_data.h"
#include "logic/user_data.h"

// A role gets its default settings as it enters the game for the first time.
void vlguide::on_vl_event(const Event& event) {
    if (!event.is("ui_open", "Game")) return;
    const std::int64_t role = HeroData::getPID();
    if (UserData::getSubData(role, "already_enter_game").num() != 1) g_init_default_setting(role);
}
