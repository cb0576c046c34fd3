// Releases a role before the player enters the game with another one, as docs/core.md describes it.
#include "host/core/role_release.h"

#include "host/host.h"
#include "logic/activity/arena.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/events/activity_catalogue.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_goods.h"
#include "logic/items/shop_limits.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/trade_requests.h"
#include "logic/items/useritem_fun.h"
#include "logic/people/team_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "value/global.h"

namespace {

// Each clear function empties the list of one key, so the keys come from the tables of shops and
// trade kinds. A list whose key is not in its table would keep its entries.
void clearListsOfServer() {
    for (const auto& shop : *gdShopItemData) g_shop_item_clear(shop.first);
    // These limits are kept by shop and then by item, so both keys are needed.
    for (const auto& [shop, limits] : *gdVipShopItemData)
        for (const auto& limit : limits) g_vip_shop_item_clear(shop, limit.first);
    for (const auto& kind : *gdTradeBankitemData) g_trade_bank_item_clear(kind.first);
    for (const auto& item : *gdTradeBankitemExData) g_trade_bank_item_ex_clear(item.first);
    for (const int ranking : {arenaListOfAll, arenaListOfServer}) g_pvp_rank_data_clear(ranking);
}

// Keeps the account, and what the server has sent about itself. Everything else belongs to the role.
void clearStore() {
    // Must be taken before clear_all(), because the loops below read the entries to keep from it.
    const Value before = globalValue("gdvorlen");
    gdvorlen::clear_all();
    for (const Key& key : before["login"].keys()) gdvorlen::set_data("login", key, before["login"][key]);
    // Within "activity" just the start of the key decides: "world_1" would be kept, while
    // "my_world_1" would be dropped.
    for (const Key& key : before["activity"].keys())
        if (key.text().starts_with("world_") || key.text().starts_with("event_state_"))
            gdvorlen::set_data("activity", key, before["activity"][key]);
}

} // namespace

// A new list that belongs to one role needs its clear call here, or the next role would start with
// the entries of the previous one.
void clearListsOfRole() {
    g_user_item_clear();
    g_update_stone_array(1);
    g_other_user_item_clear();
    g_stall_user_item_clear();
    g_user_hero_clear();
    g_other_user_hero_clear();
    g_user_pet_clear();
    g_team_data_clear();
    g_Myteam_data_clear();
    g_nearby_team_data_clear();
    g_team_apply_data_clear();
    g_friends_data_clear();
    g_guildmember_data_clear();
    g_nearby_player_data_clear();
    g_repo_item_clear();
    g_trade_request_data_clear();
    g_SomeData_CLear();
    g_stall_sell_record_clear();
    g_xyzp_list_clear();
    g_ybzp_list_clear();
    g_jbp_DataClear();
    g_qmgb_donate_record_clear();
    g_qmgb_accept_record_clear();
    g_wqpd_list_clear();
}

// Windows go first, so that none is left on screen showing entries which the later steps clear.
// The client data is loaded again once the lists and the store have been emptied.
void releaseRole(Host& host) {
    // The three floors themselves stay, since the next role's windows are added to them again.
    for (Node* floor : {&host.tips, &host.screens, &host.hud}) floor->removeChildren();
    // Each screen is looked up by name when its turn comes, and one that is already gone by then
    // is skipped.
    for (const std::string& file : host.openScreens()) // those above all windows
        if (Screen* open = host.screen(file)) open->remove();
    g_release_game_data();
    clearListsOfRole();
    clearListsOfServer();
    clearStore();
    reload_client_data();
    *tActivityCfgVer = Value::table();
}
