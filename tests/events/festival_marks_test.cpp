/*
 * Puts the player's data into known states and checks what the decision functions answer, with
 * hardly any screen involved. Small factories pack a write to the stored data into a closure,
 * stories line these closures up in turns, and a loop runs them, expecting the answer to flip
 * after each turn. A turn builds on what the earlier ones left behind, so the order inside a story
 * matters. The remaining cases cover links in the chat, the combat power of a rune and the choice
 * of a boss, with small tables loaded over the sample where exact rows matter.
 */
#include "game.h"

#include "core/tables.h"
#include "host/sample/changes.h"
#include "logic/client/user_data.h"
#include "logic/events/festival_events.h"
#include "logic/events/server_days.h"
#include "logic/events/welfare_marks.h"
#include "logic/guild/guild_marks.h"
#include "logic/items/rune_power.h"
#include "logic/people/chat_links.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/world/map_rules.h"

using namespace EntityProp;

namespace {

constexpr std::int64_t day = 86400;

using Fact = std::function<void()>;
// Writes when the closure is called, not when it is made. The stories are built before their Game
// exists, so an immediate write would come before the reset.
Fact hero(int property, std::int64_t value) {
    return [=] { HeroData::setProp(property, value); };
}
Fact level(int value) {
    return [=] { HeroData::setLevel(value); };
}
// The letter completes the name of the field: 'x' writes ex_data_x.
Fact counter(int event, char number, std::int64_t value) {
    return [=] {
        gdvorlen::set_sub_data("activity", "ex_data_list", event, std::string("ex_data_") + number, value);
    };
}
// The time is read when the fact runs, so the offset counts from that moment. Slot 0 takes the
// start of the event and slot 1 its end.
Fact summer(std::int64_t fromNow, int slot) {
    return [=] { setWorldData(WorldProp::prop_world_summer, storedWorldTime() + fromNow, slot); };
}
// Takes a pointer to a member, so one helper serves all the flags. Unary * binds tighter than .*,
// which means that the flag is looked up in the object behind unviewedPages. False stands for a
// page that was seen.
Fact viewed(bool UnviewedPages::*page) {
    return [=] { *unviewedPages.*page = false; };
}
// Lists envelope 12 and fills in one of its shares. Calling it again with the same number replaces
// the receiver of that share.
Fact share(int number, const char* receiver, int pid) {
    return [=] {
        gdvorlen::set_sub_data("red_envelop", "send_list", 12, "id", 12);
        gdvorlen::set_sub_data("red_envelop", "envelop12", number, "receiver", receiver);
        gdvorlen::set_sub_data("red_envelop", "envelop12", number, "recieve_pid", pid);
    };
}

// Each of the turns changes whether the mark is shown.
struct Story {
    std::string what;
    // A plain function without arguments, so whatever the answer depends on must be in the global
    // data that the facts change.
    bool (*mark)();
    bool atFirst;
    // The facts of one turn are applied together and checked once, after the last of them.
    std::vector<std::vector<Fact>> turns;
};

} // namespace

TEST_CASE("the red points of festivals, welfare and guild follow the server's data") {
    // In the masks, bit n - 1 belongs to row n. The summer offer of row 3 costs 500: with 500 gold
    // it is shown, 0b100 marks it as bought, and 0b011 marks two others instead. An end at the
    // current second hides it, one second later shows it. A start seven days back hides it
    // although the affordable row 8 exists. The online reward asks for 60 minutes, so 3600 seconds
    // are enough and 3599 are not. The recharge sign-in keeps days 1 to 30 and 31 to 60 in two
    // masks, so clearing bit 29 of the second makes day 60 claimable.
    const Story stories[] = {
        {"the summer offer",
         g_get_os_SummerAvt_tehui,
         false,
         {{hero(attr_gold, 500)},
          {hero(attr_summer_one_time_hasget, 0b100)},
          {hero(attr_summer_one_time_hasget, 0b011)},
          {summer(0, 1)},
          {summer(1, 1)},
          {summer(-7 * day, 0)},
          {summer(-2 * day, 0)},
          {viewed(&UnviewedPages::g_d_os_Summer_tehui)}}},
        {"a fashion",
         g_get_os_Summer_Cj,
         true,
         {{viewed(&UnviewedPages::g_d_os_Summer_Cj)},
          {hero(attr_summer_by_fashion, 2)},
          {hero(attr_summer_by_fashion, 1)}}},
        {"a notice",
         g_get_os_thanks_double,
         true,
         {{viewed(&UnviewedPages::g_d_od_thanks_double)}, {reload_client_data}}},
        {"a box",
         g_get_os_Valentine_Box,
         true,
         {{hero(attr_seventh_box_is_get, 1)}, {hero(attr_seventh_box_is_get, 2)}}},
        {"a spring sale",
         g_get_os_xinchun_HuanWu,
         true,
         {{hero(happynewyear_attr_discount_gift_state, 2)},
          {hero(happynewyear_attr_discount_gift_state, 5)}}},
        {"double recharge",
         g_get_os_shuangshier_double,
         false,
         {{counter(EID::doubleonedbcz, 'x', 0b1001)},
          {counter(EID::doubleonedbcz, 'y', 0b1000)},
          {counter(EID::doubleonedbcz, 'x', 0b1010)}}},
        {"spring online",
         g_get_os_xichun_online,
         false,
         {{hero(attr_HappyNewYear_onLineReward_status, 0b101)},
          {hero(attr_HappyNewYear_onLineReward_isGet, 1)}}},
        {"spring recharges",
         g_get_os_xichun_chongzhi,
         false,
         {{hero(womenday_lxcz_reward_status, 2)}, {counter(EID::nationdaylxcz, 'z', 3)}}},
        {"sign-in",
         g_get_fl_canget_signin,
         true,
         {{counter(EID::gfmrqd, 'u', 3), counter(EID::gfmrqd, 'x', 0b11100)},
          {counter(EID::gfmrqd, 'x', 0b101)},
          {counter(EID::gfmrqd, 'y', 1)}}},
        {"seven days",
         g_get_fl_canget_7_login,
         false,
         {{counter(EID::gfmrdllb1, 'x', 0b110)}, {counter(EID::gfmrdllb1, 'y', 0b010)}}},
        {"online",
         g_get_fl_canget_online,
         false,
         {{counter(EID::gfmrzxlb1, 'z', 3600)},
          {counter(EID::gfmrzxlb1, 'z', 3599)},
          {counter(EID::mzzxlj, 'x', 0b11000)},
          {counter(EID::mzzxlj, 'z', 0b01000)}}},
        {"offline", g_get_fl_canget_offineline, false, {{counter(EID::lxjy, 'x', 600)}, {level(44)}}},
        {"resources",
         g_get_fl_canget_resourceback,
         true,
         {{level(69)}, {level(70)}, {counter(9, 'x', -1), counter(9, 'y', 4)}}},
        {"recharge sign-in",
         g_get_rechargeSign_state,
         false,
         {{[] { *g_firstRedPoint_rechargeSign = true; }},
          {hero(attr_ljczqd_days, 60), hero(attr_ljczqd_state_lib, (1 << 30) - 1),
           hero(attr_ljczqd_state_lib2, (1 << 30) - 1), hero(attr_ljczqd_ex_state_lib, 1)},
          {hero(attr_ljczqd_ex_state_lib, 0)},
          {hero(attr_ljczqd_ex_state_lib, 1)},
          {hero(attr_ljczqd_state_lib2, (1 << 29) - 1)}}},
        {"red packets",
         g_getvalue_isGuildRedbag,
         false,
         {{share(1, "别人", 4), share(2, "", 0)}, {share(1, "云中客", 5)}}},
        {"totems",
         g_getvalue_isGuildTuteng,
         false,
         {{hero(attr_guild_contribution, 50)}, {hero(attr_totem_atk_min_level, 1)}}},
    };
    for (const Story& story : stories) {
        Game game;
        // The reset follows the construction of Game and precedes the level and the guild, which
        // are role data too and would otherwise be cleared with it.
        for (const char* module : {"hero", "red_envelop"}) gdvorlen::clear_module(module);
        gdvorlen::clear_sub_all("activity", "ex_data_list");
        *g_firstRedPoint_rechargeSign = false;
        HeroData::setLevel(80);
        HeroData::setProp(attr_guild_id, 20001);
        // Tiny tables let the limits in the stories be worked out by hand. The first totem level
        // costs 50, for instance, and the second needs guild level 99, so the mark goes out once
        // level 1 is reached.
        game.load(
            "gdSummerAct = { [3] = { newPrice = 500 }, [8] = { newPrice = 1 } }"
            "gdDoubleGold = { [6] = {}, [98] = {}, [30] = {} }"
            "gdHappyNewYear = { OnlineTimes = { {}, {} }, lxcz = { {}, {}, {} } }"
            "gbLjqdgb = { { days = 2 } } gd7DaysReward = { {}, {} } gdOnlineReward = { { online = 60 } }"
            "gdResourceBack = { { eventid = 1, backevtid = 9 } } gdEventData = { { datax = 2 } }"
            "gdLjczqdrewardex = { { id = 7 } }"
            "gdTotem = { { maxLevel = 2, { cost = 50, reqGuildLvl = 1 }, { cost = 1, reqGuildLvl = 99 } } }");
        bool expected = story.atFirst;
        CHECK_MESSAGE(story.mark() == expected, story.what);
        int number = 0;
        for (const auto& facts : story.turns) {
            for (const Fact& fact : facts) fact();
            // Flips whatever the last check found, and a failed CHECK doesn't end the loop, so one
            // wrong turn doesn't shift what the later ones expect.
            expected = !expected;
            ++number;
            CHECK_MESSAGE(story.mark() == expected, story.what, ", turn ", number);
        }
    }
}

TEST_CASE("a chat link opens its screen, leads to its NPC, or says why it can't") {
    Game game;
    game.load("gdMaterialOpenScene = { { openday = 1, lv = 999 }, { reborn = 9, lv = 50 }, { task = 'x' },"
              "{ NpcID = 104, scene = 'MainPanel' }, { scene = 'MainPanel' }, [1005] = { reborn = 9 } }");
    // Closes the task that the third row depends on.
    game.role.closed = {"x"};
    game.enterCrossServer();
    for (const int link : {1, 2, 3, 1005, 99}) g_openui_byChatInfo(link);
    // Five links leave four notes, in the order of the taps. Link 99 has no row in the table.
    CHECK(game.takeNotes() == std::vector<std::string>{"功能已关闭！", "该功能9转50级开启!", "功能尚未开启！",
                                                       "跨服期间无法进行此操作!"});
    g_openui_byChatInfo(4);
    CHECK(game.isOpen("FloatPanelBag"));
    CHECK_FALSE(game.called("teleportToNpc 104"));
    CHECK_FALSE(game.isOpen("MainPanel"));
    g_openui_byChatInfo(5);
    CHECK(game.isOpen("MainPanel"));
    // With this entry in the temporary user data, the link that opened FloatPanelBag before now
    // goes straight to the NPC.
    g_Temp_Userdata_add("chatCLJ_data");
    g_openui_byChatInfo(4);
    CHECK(game.called("teleportToNpc 104"));
}

TEST_CASE("a worn rune adds combat power only while the bag holds a rune of its type") {
    Game game;
    Rows runes("gdItems", "[7] = { cate = 7, type = 1, attr = { { type = 1 } } }");
    game.load("gdRuneSpecial = { { isjob = true, isRange = true, attr = { { type = 5 } } } }");
    using namespace ItemProp;
    gdUserItem.clear();
    // The rune is worn but the bag is empty, so the first check must give 0 although the rune has
    // values.
    placeItem({-61, 7, 1, {{Item_Rune_Base_Data, 100}, {Item_SpecialIdx6, 1}, {Item_SpecialData6, 10}}});
    CHECK(g_getonbodysmallRune_combat(1) == 0);
    game.give(7);
    // The base value 100 counts as type 1. The special value 10 counts twice, for type 5 from the
    // table and for type 6, because the row is marked as a range.
    CHECK(g_getonbodysmallRune_combat(1) ==
          doctest::Approx(g_combat_type_num(1, 100) + g_combat_type_num(5, 10) + g_combat_type_num(6, 10)));
}

TEST_CASE("the palace sends the player only to a living boss") {
    Game game;
    gdvorlen::clear_sub_all("activity", "world_boss_list_ex");
    // Without a stored state no boss counts as alive, and -1 says so.
    CHECK(g_get_dxgd_boss_positon(3) == -1);
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", 302, "world_boss_state", 1);
    // The result is a position in the map's list of monsters, not an id, so the id is looked up
    // through it.
    CHECK(gdMaps[3]["monsters"][g_get_dxgd_boss_positon(3)]["id"] == 3206);
}
