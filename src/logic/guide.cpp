#include "logic/guide.h"

#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/user_data.h"

#include <cstdlib>

// A role gets its default settings as it enters the game for the first time.
void vlguide::on_vl_event(const Event& event) {
    if (!event.is("ui_open", "Game")) return;
    const std::int64_t role = HeroData::getPID();
    if (UserData::getSubData(role, "already_enter_game").num() != 1) g_init_default_setting(role);
}

void showNewGift(std::int64_t item) {
    gdvorlen::set_data("guide", "value_1", std::abs(item));
    openScreen("NewGiftPanel", 0, 0, 0, 0, "guide:showNewGift");
}
