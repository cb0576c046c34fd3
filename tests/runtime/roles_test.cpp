// Changes the role and restores a lost connection in the order that docs/core.md gives to the core's team.
#include "game.h"

#include "core/common_func.h"
#include "host/sample/changes.h"
#include "host/sample/item_offers.h"
#include "host/sample/maps.h"
#include "logic/activity/arena.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/user_pet.h"
#include "logic/events/activity_catalogue.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_goods.h"
#include "logic/items/shop_limits.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/trade_requests.h"
#include "logic/items/useritem_fun.h"
#include "logic/main/function_menu.h"
#include "logic/people/mailbox.h"
#include "logic/people/team_data.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/state/record_lists.h"
#include "logic/world/map_rules.h"
#include "value/text.h"

namespace {

constexpr std::int64_t potion = 50017;

std::string belongings() {
    return format("%d items, %d pets, %d companions, %d mails, %d looks", gdUserItem.items().size(),
                  g_user_pet_get_count(), g_user_hero_get_count(), mailsOldestFirst().size(),
                  gdFashList->size());
}

void clearLists() {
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

void clearListsOfServer() {
    for (const auto& shop : *gdShopItemData) g_shop_item_clear(shop.first);
    for (const auto& [shop, limits] : *gdVipShopItemData)
        for (const auto& limit : limits) g_vip_shop_item_clear(shop, limit.first);
    for (const auto& kind : *gdTradeBankitemData) g_trade_bank_item_clear(kind.first);
    for (const auto& item : *gdTradeBankitemExData) g_trade_bank_item_ex_clear(item.first);
    for (const int ranking : {arenaListOfAll, arenaListOfServer}) g_pvp_rank_data_clear(ranking);
}

void enterGame(std::int64_t role) {
    HeroData::setPID(role);
    HeroData::setJob(1);
    HeroData::setGender(1);
    setLevel(60);
    using namespace EntityProp;
    for (const int property :
         {attr_rebornrqeitem, attr_pkvalue, attr_combat_data_num, attr_horse_exp, attr_guild_contribution})
        if (HeroData::getProp(property) == -1) setProp(property, 0); // the server hasn't sent it
    arriveOnMap();
}

// What the server sends for a role that owns a few things.
void receiveBelongings() {
    giveItem(potion, 11);
    placeItem({ItemPosition::ItemPosition_Equip_Weapon, 101070});
    g_all_user_pet_create(1);
    g_set_user_pet_iid(1, 7001);
    g_user_pet_add(1);
    gdvorlen::set_sub_data("mail", "maillist", 9001, "title", "欢迎");
}

void leaveRole(Host& host) {
    for (Node* floor : {&host.tips, &host.screens, &host.hud}) floor->removeChildren();
    g_release_game_data();
    clearLists();
    clearListsOfServer();
    gdvorlen::clear_all();
    reload_client_data();
    *tActivityCfgVer = Value::table();
}

void prepareReconnect() {
    leaveMap();
    gdvorlen::clear_module("scene"); // without the map that was left: a reconnect is no journey
    gdvorlen::set_data("scene", "has_enter_scene", 0);
    g_reset_player_attrs();
    clearLists();
    HeroData::clearAllSkill();
    gdvorlen::clear_sub_all("hero", "buff_list");
    gdvorlen::clear_sub_all("mail", "maillist");
}

} // namespace

TEST_CASE("the next role has nothing of the last one, and a reconnect doubles nothing") {
    Game game;
    g_shop_item_setVision(1, 5);
    REQUIRE(belongings().find(" 0 ") == std::string::npos);
    game.open("BagMainPanel");
    leaveRole(game.host);
    enterGame(2);
    CHECK(belongings() == "0 items, 0 pets, 0 companions, 0 mails, 0 looks");
    CHECK(HeroData::getProp(EntityProp::attr_gold) == 0);
    CHECK(g_shop_item_getVision(1) == 0); // the next server may have other goods under the same version

    receiveBelongings();
    game.open("BagMainPanel");
    CHECK(game.takeNotes().size() == 1); // outside a reconnect, the potions cause a toast
    prepareReconnect();
    receiveBelongings();
    enterGame(2);
    CHECK(belongings() == "2 items, 1 pets, 0 companions, 1 mails, 0 looks");
    CHECK(CommonFunc::getItemCount(potion) == 11);
    CHECK(game.takeNotes().empty());
}

TEST_CASE("what the server lists again is neither used nor put on nor offered as new") {
    Game game;
    const auto listBag = [] {
        constexpr int skillBook = 50059, quickUse = 50138, weakerCoat = 103060;
        for (const int item : {skillBook, quickUse}) giveItem(item);
        giveItem(weakerCoat, 1, false, Opcode::Op_PlayerLvlup20);
    };
    const auto listWorn = [] { placeItem({ItemPosition::ItemPosition_Equip_Cloth, 103070}); };
    leaveRole(game.host);
    listBag();
    listWorn();
    enterGame(2);
    beginItemOffers(game.host);
    game.wait(8);
    CHECK(game.allSent().empty());

    enterEvent(EID::tf);
    REQUIRE(game.isOpen("TowerDefencePanel"));
    game.give(potion); // starts a search for better equipment
    game.allSent();
    prepareReconnect();
    CHECK_FALSE(game.isOpen("TowerDefencePanel"));
    listBag();
    game.wait(1); // the rest is late
    listWorn();
    enterGame(2);
    game.wait(8);
    CHECK(game.allSent().empty());

    reportItems();
    game.wait(8);
    CHECK(game.allSent().empty());
    for (const char* offer : {"QuickUsePanel", "BetterEquipItem"})
        CHECK_FALSE(game.host.screen(offer)->isVisible());
}

TEST_CASE("a better piece that the role has got while the connection was lost is put on") {
    Game game;
    beginItemOffers(game.host);
    game.wait(20);
    game.allSent();
    prepareReconnect();
    const ItemPtr coat = giveItem(103060);
    game.wait(8);
    CHECK(game.allSent().empty());
    enterGame(2);
    game.wait(8);
    CHECK(game.sent() == itemUse(coat->iid, ItemPosition::ItemPosition_Equip_Cloth, 1));
}

TEST_CASE("no companion is requested before the server has listed the one that the role has") {
    Game game;
    leaveRole(game.host);
    const auto isRequested = [&game] {
        setQuest(QuestProp::line_Main, {1010, QuestProp::state_NotFinished});
        g_get_isneed_active_warsoul();
        return game.isOpen("HeroloadingPanel");
    };
    CHECK_FALSE(isRequested());
    enterGame(2);
    CHECK(isRequested());
}

TEST_CASE("every role keeps its settings when the player changes the role, also after a restart") {
    constexpr const char* setting = "hide_wing";
    std::int64_t first = 0;
    {
        Game game;
        first = game.role.id;
        saveForRole(setting, 1);
    }
    for (const std::int64_t next : {first + 1, first + 2}) {
        Host restarted;
        leaveRole(restarted);
        const Rows guides("gdGuide",
                          "privilege = { { x = 1, y = 1, width = 1, height = 1, guide_type = 0 } }");
        enterGame(next); // saves the first settings of this role
        CHECK(savedForRole("already_enter_game") == 1);
        CHECK(savedForRole(setting) == 0);
        CHECK(UserData::getSubData(first, setting) == 1);
        CHECK(restarted.errors.empty());
    }
}
