/*
 * Checks when the red points of open-server, merged-server and timed events are lit. A case is a
 * list of facts, closures that write what the server would report into shared stores; check()
 * resets the stores with begin(), runs the facts in order and then asks one mark function. Rows
 * objects supply the game tables and are kept until the end of their test. Time is part of the
 * state: begin() sets the clock to a Sunday's midnight with the server three days old, and facts
 * or later writes move the dates from there.
 */
#include "game.h"

#include "host/sample/changes.h"

#include "logic/companions/user_hero.h"
#include "logic/events/event_marks.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/events/seven_day_goals.h"
#include "logic/items/shop_rules.h"
#include "logic/items/useritem_fun.h"
#include "logic/runtime/store.h"

#include <functional>

namespace {

using namespace EntityProp;
using namespace WorldProp;

// Something that the server has reported, written to the stores the way the core does it.
using Fact = std::function<void()>;
// Facts capture by value, so they can run after the arguments that made them are gone.
Fact hero(int property, std::int64_t value) {
    return [=] { gdvorlen::set_data("hero", "prop_" + std::to_string(property), value); };
}
Fact level(int value) {
    return [=] { gdvorlen::set_data("hero", "level", value); };
}
// Of key just the pointer is captured, so the text must outlive the fact, as a string literal
// does.
Fact event(int id, const char* key, std::int64_t value) {
    return
        [=] { gdvorlen::set_sub_data("activity", "ex_data_list", id, std::string("ex_data_") + key, value); };
}
Fact world(int property, std::int64_t value, int slot = 0) {
    return [=] { setWorldData(property, value, slot); };
}
Fact companion(int level) {
    return [=] {
        // The hero has to exist under index 1 before the setters can address it. It joins the
        // player's own list last, with its level already set.
        g_all_user_hero_create(1);
        g_set_user_hero_id(1, 7);
        g_set_user_hero_lvl(1, level);
        g_user_hero_add(1);
    };
}
Fact bag(int item, int count) {
    return [=] { placeItem({ItemProp::Player_Bag_Start, item, count}); };
}

// The weekday matters to the wheel ticket case, and midnight to the escort's hours, which start at
// second 0 of the day.
constexpr std::int64_t day = 86400, sunday = 1798300800;

struct Case {
    std::string what;
    // A plain function pointer, so a lambda fits here as long as it captures nothing.
    bool (*mark)();
    bool expected;
    // They run in this order, so a later fact overwrites an earlier one on the same key.
    std::vector<Fact> facts;
};

// Sets the state from which each case starts. Companion heroes are kept in two lists, and both
// have to be emptied, or the cases without a hero would find the one of an earlier case.
void begin() {
    for (const char* module : {"activity", "hero", "guild"}) gdvorlen::clear_module(module);
    g_all_user_hero_clear();
    g_user_hero_clear();
    gdUserItem.clear();
    gdvorlen::set_data("activity", "world_time", sunday);
    // Three days lie inside the seven that the open-server events last.
    gdvorlen::set_data("activity", "world_begin_time", sunday - 3 * day);
}

void check(const std::vector<Case>& cases) {
    for (const Case& each : cases) {
        CAPTURE(each.what);
        begin();
        for (const Fact& fact : each.facts) fact();
        CHECK(each.mark() == each.expected);
    }
}

} // namespace

TEST_CASE("an open-server event has a red point while a reward can be claimed") {
    Game game;
    // Gives ids 1 to 31 the same window, from the opening to 604800 seconds later, which is 7 x
    // 86400. An event is thus open at three days and over at eight.
    std::string windows;
    for (int id = 1; id <= 31; ++id) windows += "[" + std::to_string(id) + "] = { 0, 604800 },";
    const Rows times("gdOpenServerTime", "activitytime = {" + windows + "}");
    // The limits are small so that cases can stand on either side of them. mylevel asks for
    // rebirth 1 and level 80: rebirth 2 passes at level 1, while rebirth 1 at level 79 does not.
    // total is the stock, held against the number given out in the world properties, so 2 given of
    // 2 means sold out. A requirement of 0 does not mean that nothing is needed: herolevel still
    // wants a companion hero, and hhjj a guild.
    const Rows events("gdOpenServerData", R"(
        mylevel = { { total = 2, reqReborn = 1, reqLvl = 80 } },
        herolevel = { { total = 2, reqHeroLvl = 0 } },
        wing = { { total = 2, reqLvl = 3 }, { total = 2, reqLvl = 5 } },
        gjjj = { { total = 2, reqGjLvl = 4 } },
        hsjj = { { total = 2, reqHsLvl = 30 } },
        tgjj = { { reqTgLvl = 5 } },
        lxcz = { {}, {}, {} },
        ljcz = { { reqLjczCnt = 100 } },
        ljxf = { { reqLjczCnt = 100 } },
        hhjj = { { level = 0 } },
        all_player_vip = { { aims = 50 } },
        dayily_recharge = {},
        picture = { { rewardcnt = 9, reqcnt = 2, reqlevel = 3 }, { reqcnt = 0, rewardcnt = 9 }, {}, {},
                    { rewardcnt = 9, reqcnt = 1, reqquality = 4 } },
        dbcz = { {}, {} },
        tehui = { { rewards = { 1, 2, 3 } }, { rewards = { 1, 2, 3, 4 } } },
        tjhk = { { [2] = {} } })");
    // The first picture goal wants two cards of level 3: levels 5 and 3 meet it, one card of level
    // 5 does not. The fifth wants one card of colour 4, which is the third card here. Its stock is
    // in slot 1 of the second property from tjjj_reward_begin, and 9 given out use up its
    // rewardcnt of 9. The second goal asks for 0 cards and yet does not light the point.
    const Rows cards("gdArchive", "{ color = 2 }, { color = 2 }, { color = 4 }");
    const Rows abbreviations("gdEventAbbr", "tjjj = 777");
    // The hero's property holds treasure level 31. The rank of 4 that gjjj asks for is found
    // through this row.
    const Rows ranks("gdGuanzhi", "[31] = { rank = 4 }");
    // Treasure level 12 leads to rank 2. The one row of tjhk has an entry at 2 and none at 1, so
    // the gap must not end the search.
    const Rows shields("gdShield", "[12] = { rank = 2 }");
    // The case with rebirth 2 sets no level: being one rebirth above outweighs reqlvl = 70. An
    // instalment also has to be open, which is x = 1 of its event.
    const Rows fund("gdFundData",
                    "[11401] = { reqlvl = 70, reqreborn = 1 }, [11403] = { reqlvl = 70, reqreborn = 1 }");
    // Stars are looked up by way of a map's event. Maps 1040 and 1129 are the ends of the road,
    // and their 3 + 2 stars reach the 5 of tgjj. Map 1130 lies just past the end, so its 2 stars
    // are not added and 3 are too few.
    const Rows maps("gdMaps",
                    "[1040] = { eventid = 5001 }, [1129] = { eventid = 5002 }, [1130] = { eventid = 5003 }");
    // The sixth row is there to be ignored: a score of 99 passes it, but with the first five
    // claimed in 0b11111 the point stays off.
    const Rows dice(
        "gdRichManScore",
        "{ score = 20 }, { score = 40 }, { score = 60 }, { score = 80 }, { score = 90 }, { score = 95 }");
    // Three free throws. x of event 10013 counts those used, so the dice cases set it to 3 to rule
    // out a point for a free throw.
    const Rows throws("gdEventData", "[10013] = { datax = 3 }");
    // The first exchange needs two of item 62, so one of each item is not enough. The fourth does
    // not go by the cost in its row: 99 of item 1 leave the point off, while one card 51060 lights
    // it.
    const Rows exchange("gdBeastCardConvert", R"(
        { cost = { { sid = 61, cnt = 1 }, { sid = 62, cnt = 2 } } }, { cost = { { sid = 63, cnt = 9 } } },
        { cost = { { sid = 63, cnt = 9 } } }, { cost = { { sid = 1, cnt = 99 } } })");

    // There are ten level gifts, one bit each: 0x1ff leaves the tenth open and 0x3ff leaves none.
    // Without the guild fact the same level gives no point.
    const Fact guild = hero(attr_guild_id, 5), level70 = level(70);
    // Many cases turn on single bits. Bosses come in groups of four: 0b11110111 lacks one of the
    // first group but completes the second, and 0b10 in the claimed property then takes that
    // second group away. A wing level of 5 meets both rows; with row 1 claimed the point hangs on
    // row 2, whose stock is the next property. Gem levels are added up over 60 properties, here 10
    // in the first and 20 in the last, for the 30 of hsjj. Three days of recharging with 0b11
    // claimed leave the third.
    const std::vector<Case> cases = {
        {"a rebirth outweighs levels", g_get_os_canget_mylevel, true, {hero(attr_reborn, 2), level(1)}},
        {"a level short", g_get_os_canget_mylevel, false, {hero(attr_reborn, 1), level(79)}},
        {"sold out", g_get_os_canget_mylevel, false, {hero(attr_reborn, 2), world(prop_os_fight_lvl_1, 2)}},
        {"claimed",
         g_get_os_canget_mylevel,
         false,
         {hero(attr_reborn, 2), hero(attr_os_fight_lvl_hasget, 1)}},
        {"no companion hero", g_get_os_canget_herolevel, false, {}},
        {"a young companion hero", g_get_os_canget_herolevel, true, {companion(1)}},
        {"the second row",
         g_get_os_canget_wing,
         true,
         {hero(attr_wing_level, 5), hero(attr_os_fight_wing_hasget, 1)}},
        {"its own stock is gone",
         g_get_os_canget_wing,
         false,
         {hero(attr_wing_level, 5), hero(attr_os_fight_wing_hasget, 1), world(prop_ns_fight_wing_1 + 1, 2)}},
        {"three of four bosses", g_get_os_canget_boss, false, {hero(attr_os_fight_boss_canget, 0b0111)}},
        {"the second four bosses", g_get_os_canget_boss, true, {hero(attr_os_fight_boss_canget, 0b11110111)}},
        {"four claimed bosses",
         g_get_os_canget_boss,
         false,
         {hero(attr_os_fight_boss_canget, 0b11110111), hero(attr_os_fight_boss_hasget, 0b10)}},
        {"the last level gift",
         g_get_os_canget_bhlb_gift,
         true,
         {guild, level70, hero(attr_get_graduation_gift, 0x1ff)}},
        {"all level gifts taken",
         g_get_os_canget_bhlb_gift,
         false,
         {guild, level70, hero(attr_get_graduation_gift, 0x3ff)}},
        {"level gifts are for guild members", g_get_os_canget_bhlb_gift, false, {level70}},
        {"a rank by its treasure level", g_get_os_canget_gjjj, true, {hero(attr_treasure_lv_guanzhi, 31)}},
        {"the sum of all gems",
         g_get_os_canget_hsjj,
         true,
         {hero(attr_stone_1_equip_1_lv, 10), hero(attr_stone_1_equip_1_lv + 59, 20)}},
        {"stars of the road's first and last floor",
         g_get_os_canget_tianguan,
         true,
         {event(5001, "y", 3), event(5002, "y", 2)}},
        {"stars of another map", g_get_os_canget_tianguan, false, {event(5001, "y", 3), event(5003, "y", 2)}},
        {"a growth tier without the one below it",
         [] { return g_check_openSever_IsVisible(13) == true; },
         true,
         {hero(attr_treasure_lv_shield, 12)}},
        {"the third day of recharging",
         g_get_os_canget_lxcz,
         true,
         {hero(openserver_lxcz_reward_status, 3), event(EID::lxcz, "z", 0b11)}},
        {"two days, both claimed",
         g_get_os_canget_lxcz,
         false,
         {hero(openserver_lxcz_reward_status, 2), event(EID::lxcz, "z", 0b11)}},
        {"recharged enough", g_get_os_canget_ljcz, true, {hero(attr_os_fight_recharge_cnt, 100)}},
        {"spent too little", g_get_os_canget_ljxf, false, {hero(attr_gold_used, 99)}},
        {"in a guild", g_get_os_canget_hhjj, true, {guild}},
        {"in no guild", g_get_os_canget_hhjj, false, {}},
        {"everyone's reward", g_get_os_canget_qmvip, true, {world(prop_world_vip_cnt, 50)}},
        {"the other is for VIPs",
         g_get_os_canget_qmvip,
         false,
         {world(prop_world_vip_cnt, 50), event(EID::all_player_vip, "x", 1)}},
        {"a VIP's own reward",
         g_get_os_canget_qmvip,
         true,
         {world(prop_world_vip_cnt, 50), event(EID::all_player_vip, "x", 1), hero(attr_vip_level, 1)}},
        {"recharged today", g_get_os_canget_mrth, true, {hero(attr_dayily_recharge, 6)}},
        {"today's deal is taken",
         g_get_os_canget_mrth,
         false,
         {hero(attr_dayily_recharge, 6), hero(attr_dayily_recharge_hasget, 1)}},
        {"two cards of the level",
         g_get_os_canget_picture,
         true,
         {hero(attr_archive_lvl_begin, 5), hero(attr_archive_lvl_begin + 1, 3)}},
        {"one card of the level", g_get_os_canget_picture, false, {hero(attr_archive_lvl_begin, 5)}},
        {"a card of the colour", g_get_os_canget_picture, true, {hero(attr_archive_lvl_begin + 2, 1)}},
        {"the stock of the fifth goal",
         g_get_os_canget_picture,
         false,
         {hero(attr_archive_lvl_begin + 2, 1), world(tjjj_reward_begin + 1, 9, 1)}},
        {"a wheel ticket on Sunday", g_get_os_canget_ybzp, true, {bag(51046, 1)}},
        {"an instalment, one rebirth above",
         g_get_os_jjfl_openRecharge,
         true,
         {event(11403, "x", 1), hero(attr_reborn, 2)}},
        {"an instalment that is not open", g_get_os_jjfl_openRecharge, false, {hero(attr_reborn, 2)}},
        {"a single recharge, claimed or not",
         g_get_os_canget_dbcz,
         true,
         {event(EID::dbcz, "x", 2), event(EID::dbcz, "y", 2)}},
        {"free dice throws", g_get_os_canget_ttfw, true, {}},
        {"all dice throws used", g_get_os_canget_ttfw, false, {event(10013, "x", 3)}},
        {"a sixth dice score",
         g_get_os_canget_ttfw,
         false,
         {event(10013, "x", 3), event(EID::richjf, "x", 99), event(EID::richjf, "z", 0b11111)}},
        {"a dice score", g_get_os_canget_ttfw, true, {event(10013, "x", 3), event(EID::richjf, "x", 20)}},
        {"a pack left",
         g_get_os_canget_tehui,
         true,
         {hero(attr_os_fight_tehui_hasget1, 7), hero(attr_os_fight_tehui_hasget2, 7)}},
        {"half of an exchange", g_ssfp_redPoint, false, {bag(61, 1), bag(62, 1)}},
        {"any zodiac card does for the fourth exchange", g_ssfp_redPoint, true, {bag(51060, 1)}},
        {"nothing else does for it", g_ssfp_redPoint, false, {bag(1, 99)}},
        {"a card ticket", g_ssfp_redPoint, true, {bag(51052, 1)}},
    };
    check(cases);

    begin();
    // 7 marks a pack as taken. In the table above two packs were marked and the point stayed lit;
    // it goes out when all six are, even though the second row of tehui lists four rewards.
    for (int pack = attr_os_fight_tehui_hasget1; pack <= attr_os_fight_tehui_hasget6; ++pack) hero(pack, 7)();
    CHECK_FALSE(g_get_os_canget_tehui());

    // Nothing is marked after the event, except for the marks that have no end.
    for (const Case& each : cases) {
        // Cases that expect no point would pass here without proving anything, so they are
        // skipped.
        if (!each.expected || each.mark == g_get_os_canget_bhlb_gift || each.mark == g_get_os_canget_ybzp)
            continue;
        CAPTURE(each.what);
        begin();
        for (const Fact& fact : each.facts) fact();
        // This has to come after begin(), which sets the opening back to three days ago. Eight
        // days are 691200 seconds, past the end of the windows at 604800.
        gdvorlen::set_data("activity", "world_begin_time", sunday - 8 * day);
        CHECK_FALSE(each.mark());
    }
}

TEST_CASE("asking for the red point of a tab that never has one returns nothing") {
    Game game;
    // No value at all is a different answer from false: the tabs in the next loop do return a
    // value, and an empty result would not compare equal to false.
    for (const int tab : {1, 6, 11, 15, 22, 25, 26, 27})
        CHECK_FALSE(g_check_openSever_IsVisible(tab).has_value());
    for (const int tab : {0, 30, 32}) CHECK(g_check_openSever_IsVisible(tab) == false);
}

TEST_CASE("a merged-server event has a red point while a reward can be claimed") {
    Game game;
    // The event's rows depend on how often servers have merged: with no count set, ljcz1 asks for
    // 100, and with a count of 2, ljcz2 asks for 500. Enhancement and element levels are added up
    // before they are compared: 21 + 9 reach the 30 of qhjj, and 4 + 5 the 9 of wxjj.
    const Rows events("gdMergeServerData", R"(
        qhjj = { { total = 2, reqLvl = 30 } },
        wing = { { total = 2, reqLvl = 3 } },
        hero = { { total = 2, reqLvl = 0 } },
        wxjj = { { total = 2, reqLvl = 9 } },
        sqjj = { { total = 2, reqLvl = 20 } },
        ljcz1 = { { reqLjczCnt = 100 } }, ljcz2 = { { reqLjczCnt = 500 } },
        lxcz1 = { {}, {} })");
    const Rows abbreviations("gdEventAbbr", "sqjh = 778");
    // 10.5 points for a warrior with one star, and twice as many with two stars.
    const Rows artifacts("gdArtifactData", R"(
        [4] = {},
        { { attr = { { type = 5, job = 1, min = 7, max = 0 }, { type = 5, job = 2, min = 99, max = 0 } } },
          { attr = { { type = 5, job = 1, min = 14, max = 0 } } } },
        { { attr = { { type = 5, job = 1, min = 7, max = 0 } } } },
        { { attr = { { type = 5, job = 1, min = 0, max = 4 }, { type = 15, job = 1, min = 9, data = 1 } } } })");
    // A merge one day old, so the event is running. The case of the eighth day uses seven full
    // days, which is already too late.
    const Fact merged = world(prop_world_merge_time, sunday - day);
    // The job picks the matching attribute rows, so the artifact cases need it.
    const Fact warrior = [] { gdvorlen::set_data("hero", "job", 1); };
    const auto merges = [&](int count) { return world(prop_world_merge_cnt, count); };
    check({
        {"enhanced pieces together",
         g_get_MS_canget_Qianghua,
         true,
         {merged, hero(attr_enhance_lv_weapon, 21), hero(attr_enhance_lv_weapon + 9, 9)}},
        {"no merge", g_get_MS_canget_wing, false, {hero(attr_wing_level, 3)}},
        {"wings", g_get_MS_canget_wing, true, {merged, hero(attr_wing_level, 3)}},
        {"the eighth day",
         g_get_MS_canget_wing,
         false,
         {world(prop_world_merge_time, sunday - 7 * day), hero(attr_wing_level, 3)}},
        {"no companion hero", g_get_MS_canget_herolevel, false, {merged}},
        {"a young companion hero", g_get_MS_canget_herolevel, true, {merged, companion(1)}},
        {"all elements together",
         g_get_MS_canget_WXLevel,
         true,
         {merged, hero(attr_five_wood_lvl, 4), hero(attr_five_metal_lvl, 5)}},
        {"artifacts are rounded down one by one",
         [] { return g_get_ArtifactLevel() == 20; },
         true,
         {warrior, event(778, "y", 0b11)}},
        {"the type tells a range from a value",
         [] { return g_get_ArtifactLevel() == 11; },
         true,
         {warrior, event(778, "y", 0b100)}},
        {"an artifact at its first star",
         g_get_MS_canget_SQLevel,
         false,
         {merged, warrior, event(778, "y", 1)}},
        {"at its second",
         g_get_MS_canget_SQLevel,
         true,
         {merged, warrior, event(778, "y", 1), hero(attr_artifact_level_start, 2)}},
        {"one that the tables lack",
         g_get_MS_canget_SQLevel,
         false,
         {merged, warrior, event(778, "y", 0b1011)}},
        {"recharged enough", g_get_MS_canget_ljcz, true, {merged, hero(attr_os_fight_recharge_cnt, 100)}},
        {"too little for the second merge",
         g_get_MS_canget_ljcz,
         false,
         {merged, merges(2), hero(attr_os_fight_recharge_cnt, 100)}},
        {"the second day of recharging",
         g_get_MS_canget_lxcz,
         true,
         {merged, hero(openserver_lxcz_reward_status, 2), event(EID::lxcz, "z", 1)}},
    });
    CHECK_FALSE(g_check_MergeServer_IsVisible(11).has_value());
    CHECK(g_check_MergeServer_IsVisible(16) == false);
}

// The page and the red point read the same race but treat an empty stock differently, and this
// test holds that difference in place.
TEST_CASE("the wing race's page still offers a sold-out reward, although its red point is off") {
    Game game;
    const Rows events("gdOpenServerData",
                      "wing = { { total = 2, reqLvl = 3 } }, mylevel = { { total = 2 } }");
    begin();
    // Wings are given out exactly to their total of 2, levels one beyond it.
    for (const Fact& fact :
         {hero(attr_wing_level, 3), world(prop_ns_fight_wing_1, 2), world(prop_os_fight_lvl_1, 3)})
        fact();
    CHECK(wingRace.rows()[0].isClaimable);
    CHECK_FALSE(wingRace.hasReward());
    CHECK_FALSE(levelRace.rows()[0].isClaimable);
    // 2 - 3 would be -1; the number left stops at 0.
    CHECK(levelRace.rows()[0].left == 0);
}

TEST_CASE("an event with times set by the server has a red point while something can be claimed") {
    Game game;
    // Both conditions count: two days at level 60 pass, three days at level 59 do not.
    const Rows logins("gdweChatAct_ljdl", "{ level = 60, days = 2 }, { level = 90, days = 3 }");
    // Packets are numbered on through the tiers: the first tier has bits 0 to 2, so the second
    // starts at bit 3. With 0b10111 claimed, bit 3 is the one left, and a power of 101 earns it.
    // The power has to exceed the limit, so exactly 100 fails. With 0b1000 claimed the next packet
    // needs more than 200.
    const Rows powers("gdweChat_zlhb", "{ combat = { 10, 20, 30 } }, { combat = { 100, 200 } }");
    // The goals with 9 are out of reach, so that a case can be lit by the goal it names. 20003 is
    // a medal's grade and star in one number, 2 x 10000 + 3, and two stars give 20002, one short.
    // The last goal of row 15 has no reqNum, and must count as not reached instead of as reached
    // with nothing.
    const Rows goals("gdQRMBData",
                     "[6] = { {reqNum=9}, {reqNum=9}, {reqNum=9}, {reqNum=9}, {reqNum=20003} },"
                     "[11] = { {reqNum=1}, {reqNum=9}, {reqNum=9}, {reqNum=1} },"
                     "[12] = { {reqNum=9}, {reqNum=9}, {reqNum=9}, {reqNum=4} },"
                     "[15] = { {reqNum=9}, {reqNum=9}, {reqNum=9}, {reqNum=9}, {reqNum=9}, {} }");
    // A value of 50 reaches both chests. The claimed bit 1 takes the first, so the second lights
    // the point.
    const Rows chests("gdQRMBActive", "{ active = 20 }, { active = 50 }");
    // The first row asks for a score of 0, yet there is no point until the score is at least 1.
    const Rows eggs("gdGoldenEggData", "ScoreData = { { reqscore = 0 }, { reqscore = 100 } }");
    const Rows teachers("gTeacherLJCharge", "{ reqLjczCnt = 100 }");
    // Activities are looked at in the order of this table, so the place of the escort, 113,
    // between 41 and 42 matters to the last check of this test. Its hours are seconds of the day,
    // 0 to 600.
    const Rows daily("gdDailyMission",
                     "{ evtid = 10102, count = 9 }, { evtid = 41, count = 1, lvl = 50 },"
                     "{ evtid = 113, startTime = 0, stopTime = 600 }, { evtid = 42, count = 1 }");
    const Rows escort("gdEventData", "[113] = { datay = 3 }");

    // Slot 0 of the property holds the start and slot 1 the end, as offsets from now. With both
    // left at 0 the window is a single second, which still counts as running because both ends are
    // included; an end of -1 is over.
    const auto runs = [](int property, std::int64_t from = 0, std::int64_t to = 0) {
        return [=] { world(property, sunday + from)(), world(property, sunday + to, 1)(); };
    };
    const auto state = [](const char* event, int value) {
        return [=] { gdvorlen::set_data("activity", std::string("event_state_") + event, value); };
    };
    // Puts on the given number of pieces with the same soul level. Ten pieces at level 3 complete
    // a goal and nine do not, while a single piece at level 4 is enough for another.
    const auto wearing = [](int pieces, int soulLevel) {
        return [=] {
            for (int i = 0; i < pieces; ++i) {
                const int idx = 900 + i;
                g_all_user_item_create(idx);
                // Equipment positions run downwards from the weapon, so the pieces take
                // neighbouring places and none lands on another.
                g_set_user_item_position(idx, ItemProp::ItemPosition_Equip_Weapon - i);
                g_set_user_item_data(idx, ItemProp::Item_SoulLevel, soulLevel);
                gdUserItem.add(idx);
            }
        };
    };
    // The day is written into the body, since a captured one would keep the lambda from turning
    // into the function pointer of a Case.
    const auto goalsOfDay2 = [] { return g_is_qrmbicon_need_shine(2); };
    const auto goalsOfDay4 = [] { return g_is_qrmbicon_need_shine(4); };
    const Fact login = runs(prop_world_wechat_ljdl), recharge = runs(prop_world_wechat_schb),
               power = runs(prop_world_wechat_zlhb);
    // For the recharge gifts, z = 1 marks the first as claimed, after which y has to reach 5 for
    // the next; 4 is not enough. The escort has 3 runs, so y = 3 uses them up and z = 1 gives one
    // more.
    check({
        {"two logins", g_WeChat_LJDL_Act, true, {login, level(60), event(EID::wechatlxdl, "x", 2)}},
        {"after the last second",
         g_WeChat_LJDL_Act,
         false,
         {runs(prop_world_wechat_ljdl, -9, -1), level(60), event(EID::wechatlxdl, "x", 2)}},
        {"too low a level", g_WeChat_LJDL_Act, false, {login, level(59), event(EID::wechatlxdl, "x", 3)}},
        {"a first recharge", g_WeChat_SCLB_Act, true, {recharge, event(EID::wechatschb, "x", 600)}},
        {"five days after it",
         g_WeChat_SCLB_Act,
         true,
         {recharge, event(EID::wechatschb, "x", 600), event(EID::wechatschb, "z", 1),
          event(EID::wechatschb, "y", 5)}},
        {"four days after it",
         g_WeChat_SCLB_Act,
         false,
         {recharge, event(EID::wechatschb, "x", 600), event(EID::wechatschb, "z", 1),
          event(EID::wechatschb, "y", 4)}},
        {"a high recharge",
         g_WeChat_PTTQ_Act,
         true,
         {runs(prop_world_wechat_pttq), event(EID::wechatpttq, "x", 64800)}},
        {"a power of the second tier",
         g_WeChat_ZLHB_Act,
         true,
         {power, event(EID::wechatzlhb, "x", 2), event(EID::wechatzlhb, "z", 0b10111),
          hero(attr_combat_data_num, 101)}},
        {"exactly that power",
         g_WeChat_ZLHB_Act,
         false,
         {power, event(EID::wechatzlhb, "x", 2), hero(attr_combat_data_num, 100)}},
        {"its packet is claimed",
         g_WeChat_ZLHB_Act,
         false,
         {power, event(EID::wechatzlhb, "x", 2), event(EID::wechatzlhb, "z", 0b1000),
          hero(attr_combat_data_num, 101)}},

        {"a medal of two grades and three stars",
         goalsOfDay2,
         true,
         {hero(attr_achievement_medal_level, 2), hero(attr_achievement_medal_star, 3)}},
        {"a medal a star short",
         goalsOfDay2,
         false,
         {hero(attr_achievement_medal_level, 2), hero(attr_achievement_medal_star, 2)}},
        {"souls in nine of ten pieces", goalsOfDay4, false, {wearing(9, 3)}},
        {"souls in all pieces", goalsOfDay4, true, {wearing(10, 3)}},
        {"one high soul", goalsOfDay4, true, {wearing(1, 4)}},
        {"a goal that nothing counts for", [] { return g_is_qrmbicon_need_shine(5); }, false, {}},
        {"a chest",
         g_is_qrmbicon_need_shine_activecount,
         true,
         {hero(attr_qrmb_active_value, 50), hero(attr_qrmb_active_hasget, 1)}},

        {"no golden egg yet", g_get_os_Teacher_zjd, false, {}},
        {"a golden egg", g_get_os_Teacher_zjd, true, {hero(attr_golden_egg_score, 1)}},
        {"a recharge on Teachers' Day",
         g_get_os_canget_teacher_ljcz,
         true,
         {hero(attr_world_teachersday_recharge_gold, 100)}},

        {"an activity", g_get_hd_isOpen, true, {level(50), state("41", 1)}},
        {"one for later levels", g_get_hd_isOpen, false, {level(49), state("41", 1)}},
        {"an escort in its hours", g_get_hd_isOpen, true, {state("113", 1)}},
        {"all escorts done", g_get_hd_isOpen, false, {state("113", 1), event(EID::mnhs, "y", 3)}},
        {"an extra escort",
         g_get_hd_isOpen,
         true,
         {state("113", 1), event(EID::mnhs, "y", 3), event(EID::mnhs, "z", 1)}},

        {"half prices to the last second", g_isNeedDiscount, true, {runs(prop_world_doubleeleven, -9, 0)}},
        {"and not after it", g_isNeedDiscount, false, {runs(prop_world_doubleeleven, -9, -1)}},
    });

    // Outside its own hours the escort hides the activities listed after it.
    begin();
    // Both activities are on and 42 has no hours of its own, so it would light the point if it
    // came first.
    state("113", 1)(), state("42", 1)();
    // One second past the escort's stop time of 600.
    game.host.worldTime = sunday + 601;
    CHECK_FALSE(g_get_hd_isOpen());
}

TEST_CASE("only five activity chests count, however long their table is") {
    Game game;
    // Rows without a requirement are reached with no points, so the claimed bits alone decide.
    // 0b01111 leaves the fifth chest open, and 0b11111 leaves just the sixth, which must not
    // count.
    const Rows chests("gdQRMBActive", "{}, {}, {}, {}, {}, {}");
    check(
        {{"the fifth", g_is_qrmbicon_need_shine_activecount, true, {hero(attr_qrmb_active_hasget, 0b01111)}},
         {"a sixth", g_is_qrmbicon_need_shine_activecount, false, {hero(attr_qrmb_active_hasget, 0b11111)}}});
}
