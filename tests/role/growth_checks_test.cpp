/*
 * Checks the functions that decide whether the player has something to activate, raise or put on.
 * They read shared state: the hero's properties, the items, the activity counters and the loaded
 * game tables. Each test therefore loads small tables, writes the state of a case and only then
 * asks the function. Neighbouring cases often differ in a single value, one on each side of a
 * limit, so that a comparison that is off by one makes a case fail.
 */
#include "game.h"
#include "host/sample/bag.h"
#include "logic/companions/user_hero.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"

using namespace EntityProp;

namespace {

// What the player owns in one case. Money, cultivation and the like are properties; the bag holds items 1 to
// 5.
struct Situation {
    // Shown when a check fails, so it has to tell this row from the others that use the same
    // function.
    const char* what;
    // Takes no argument for the player: it sees only the shared state that check() fills just
    // before the call.
    bool (*hasMore)();
    bool expected;
    // This list and the bag are empty by default, so a row can stop after the expected answer. The
    // hero then has only the level and job from become().
    std::vector<std::pair<int, std::int64_t>> properties = {};
    std::map<int, int> bag = {};
};

// Clears the items first, so that nothing from the previous case counts. The map is walked in
// order of item number, and the positions are numbered from 1: { {2, 3}, {4, 1} } puts three of
// item 2 at position 1 and one of item 4 at position 2.
void carry(const std::map<int, int>& bag) {
    g_user_item_clear();
    int position = 0;
    for (const auto& [item, count] : bag) placeItem({++position, item, count});
}

// Starts from a cleared hero, because a property that a case doesn't mention must not keep the
// value of the case before. The job is fixed at 1, so tables that are split by job need only their
// first entry.
void become(int level, const std::vector<std::pair<int, std::int64_t>>& properties) {
    HeroData::clear();
    HeroData::setLevel(level);
    HeroData::setJob(1);
    for (const auto& [property, value] : properties) HeroData::setProp(property, value);
}

// Every situation is played at level 80, which is why the tables in this file use 80 as a level
// that is just reached and 90 as one that is missed. CHECK lets the remaining rows run after a
// failure.
void check(const Situation& now) {
    CAPTURE(now.what);
    become(80, now.properties);
    carry(now.bag);
    CHECK(now.hasMore() == now.expected);
}

// Writes one counter of an event into the shared store. become() and carry() don't touch it, so a
// counter that is set once holds for all the cases that follow in the same test.
void count(int event, const char* key, std::int64_t value) {
    gdvorlen::set_sub_data("activity", "ex_data_list", event, key, value);
}

// The item that the wing cases pay with; the wing table gives only its count.
constexpr int feather = 51008;

} // namespace

TEST_CASE("a red point appears only where the player can pay for an upgrade") {
    Game game;
    // Costs stand in the row of the level to be reached. Wings at level 3 pay by row 4, so 200
    // gold and 10 feathers are enough, while 199 gold or 9 feathers are not, although they would
    // cover row 3. The rebirth table is nested once more, with job 1 as its only entry. An entry
    // without itemcnt still needs an item in hand, as the last two refining cases show.
    game.load(
        "gdWings = { [3] = { itemcnt = 9, gold = 100 }, [4] = { itemcnt = 10, gold = 200 } }"
        "gdWingRefineMaxLimit = { [5] = { zhuhunMaxLvl = 2 }, [7] = { zhuhunMaxLvl = 2, juhunMaxLvl = 1 } }"
        "gdWingRefineZhuhun = { [2] = { itemid = 1, itemcnt = 3 }, [3] = { itemid = 1 } }"
        "gdWingRefineJuhun = { { itemid = 2 } }"
        "gdWingRefineNinghun = {}"
        "gdRoleReborn = { { [2] = { req_xiuwei = 500, req_lvl = 80 }, [3] = { req_xiuwei = 500, req_lvl = 10 "
        "} } }"
        "gdNeiGongUpgrade = { { exp = { z = 100, f = 1 } }, { exp = { z = 200, f = 1 } } }"
        "gdBloodJade = { { exp = 10 }, { exp = 50 } }"
        "gdKilin = { { exp = 10 }, { exp = 50 } }"
        "gdCape = { { exp = 10 }, { exp = 50 } }");
    // Most limits are reached by an equal value, but inner power needs more than its bar: 100 of
    // 100 gives no mark, 101 does. A missing next row means that the top is reached, so blood jade
    // at level 2 stays unmarked even with 99 exp. Refining stops earlier, at the limit for the
    // wing level: with wings at 5 the cap is 2, although the table has a third row. Blood jade at
    // level 0 isn't marked, whereas the kilin arm and the cape can be activated from there.
    const Situation cases[] = {
        {"new wings", g_function_guangyi_jihuo, true},
        {"new wings, activated", g_function_guangyi_jihuo, false, {{attr_client_data_jhsj, 1}}},
        {"wings",
         g_function_guanyi_shengji,
         true,
         {{attr_wing_level, 3}, {attr_money, 200}},
         {{feather, 10}}},
        {"wings, money missing",
         g_function_guanyi_shengji,
         false,
         {{attr_wing_level, 3}, {attr_money, 199}},
         {{feather, 10}}},
        {"wings, material missing",
         g_function_guanyi_shengji,
         false,
         {{attr_wing_level, 3}, {attr_money, 200}},
         {{feather, 9}}},
        {"the highest wings", g_function_guanyi_shengji, false, {{attr_wing_level, 15}}},

        {"refining",
         g_function_guangyi_cuilian,
         true,
         {{attr_wing_level, 5}, {attr_zhuhun_lvl, 1}},
         {{1, 3}}},
        {"refining, low wings", g_function_guangyi_cuilian, false, {{attr_wing_level, 4}}, {{1, 9}}},
        {"refining, at its cap",
         g_function_guangyi_cuilian,
         false,
         {{attr_wing_level, 5}, {attr_zhuhun_lvl, 2}},
         {{1, 9}}},
        {"refining on the second track", g_function_guangyi_cuilian, true, {{attr_wing_level, 7}}, {{2, 1}}},
        {"refining, nothing in hand", g_function_guangyi_cuilian, false, {{attr_wing_level, 7}}},

        {"rebirth", g_function_zhuansheng_shengji, true, {{attr_reborn, 2}, {attr_xiuwei_value, 500}}},
        {"rebirth, cultivation",
         g_function_zhuansheng_shengji,
         false,
         {{attr_reborn, 2}, {attr_xiuwei_value, 499}}},
        {"the last rebirth",
         g_function_zhuansheng_shengji,
         false,
         {{attr_reborn, 3}, {attr_xiuwei_value, 500}}},

        {"inner power, all of the bar", g_function_neigong_shengji, false, {{attr_neigong_exp, 100}}},
        {"inner power", g_function_neigong_shengji, true, {{attr_neigong_exp, 101}}},
        {"inner power, level 2",
         g_function_neigong_shengji,
         false,
         {{attr_neigong_lvl, 2}, {attr_neigong_exp, 101}}},
        {"the highest inner power",
         g_function_neigong_shengji,
         false,
         {{attr_neigong_lvl, 2}, {attr_neigong_exp, 201}}},

        {"blood jade that isn't there",
         g_function_xueyu_jihuo_shengji,
         false,
         {{attr_treasure_exp_bloodjade, 99}}},
        {"blood jade",
         g_function_xueyu_jihuo_shengji,
         true,
         {{attr_treasure_lv_bloodjade, 1}, {attr_treasure_exp_bloodjade, 50}}},
        {"the highest blood jade",
         g_function_xueyu_jihuo_shengji,
         false,
         {{attr_treasure_lv_bloodjade, 2}, {attr_treasure_exp_bloodjade, 99}}},
        {"kilin arm to activate", g_function_qilinbi_jihuo_shengji, true, {{attr_treasure_exp_kilin, 10}}},

        {"cape without the medal",
         g_function_Cape_jihuo_shengji,
         false,
         {{attr_achievement_medal_level, 10}}},
        {"cape to activate",
         g_function_Cape_jihuo_shengji,
         true,
         {{attr_achievement_medal_level, 10}, {attr_achievement_medal_star, 10}}},
        {"cape, achievements missing",
         g_function_Cape_jihuo_shengji,
         false,
         {{attr_achievement_medal_level, 10},
          {attr_achievement_medal_star, 10},
          {attr_treasure_lv_cape, 1},
          {attr_achievement_integral, 49}}},
    };
    for (const Situation& now : cases) check(now);
}

// The skill number includes its level: 132 is the level after 131. The price comes from the
// skill's own row, but the requirement from the next one. So 132 needs level 70 from row 133, and
// neither level 69 nor nine rebirths replace it. For 133, row 134 asks for two rebirths, and then
// even level 1 is enough.
TEST_CASE("raising a skill takes its book, and at the end of a level also a second material") {
    Game game;
    game.load("gdPlayerSkill = { { { 121 }, { 131 } } }"
              "gdSkills = { [132] = { skillbook = 1, skillbook2 = 2, skillbook2_cnt = 4, tgtexp = 5000 },"
              "[133] = { reqlvl = 70, skillbook = 1 }, [134] = { reborn = 2 },"
              "[138] = { skillbook = 1 }, [139] = { reqlvl = 1 } }");
    const struct {
        // With 1999 exp the book alone is enough, and from 2000 on four of item 2 are needed as
        // well. Skill 138 has its book and a next row that asks only for level 1, yet it is
        // expected to stay unmarked.
        int skill, exp, level, rebirths;
        std::map<int, int> bag;
        bool expected;
    } cases[] = {
        {132, 1999, 70, 0, {{1, 1}}, true},
        {132, 1999, 70, 0, {{2, 4}}, false},
        {132, 1999, 69, 9, {{1, 1}}, false},
        {132, 2000, 70, 0, {{1, 1}, {2, 3}}, false},
        {132, 2000, 70, 0, {{1, 1}, {2, 4}}, true},
        {133, 0, 99, 1, {{1, 1}}, false},
        {133, 0, 1, 2, {{1, 1}}, true},
        {138, 0, 99, 0, {{1, 1}}, false},
    };
    for (const auto& now : cases) {
        CAPTURE(now.skill);
        CAPTURE(now.exp);
        // Has to come before setSkillExp, because become() starts by clearing the hero.
        become(now.level, {{attr_reborn, now.rebirths}});
        carry(now.bag);
        HeroData::setSkillExp(now.skill, now.exp);
        CHECK(g_function_jineng_shengji() == now.expected);
    }
}

// Both tables are indexed by the level of the worn piece. Without a piece the first entry counts
// and asks for item 1; at level 1 the second entry asks for three of item 2. Level 2 has no
// further entry, so only the pattern is left, which needs a piece of level 2 and one of item 4.
TEST_CASE("legend equipment can be improved from the server's seventh day on") {
    Game game;
    game.load(
        "gdLegendUpgradeData = { [5] = { elems = { { sid = 1 }, { needbricksid = 2, needbrickCnt = 3 } } } }"
        "gdSteelPatternData = { [45] = { elems = { { equiplimit = 2, needspiritStonesid = 4,"
        "spiritStoneCnt = 1 } } } }");
    const auto now = static_cast<std::int64_t>(game.host.worldTime);
    // Fills the bag first, since carry() clears the items and the worn pieces are added to them
    // afterwards. Level 0 places no piece at all and so stands for a player who wears nothing.
    const auto with = [](const std::map<int, int>& bag, int level) {
        carry(bag);
        for (const int slot : {5, 6})
            if (level)
                placeItem({ItemPosition::ItemPosition_Legend_Equip_Begin + slot,
                           1,
                           1,
                           {{ItemProp::Item_LegendLvl, level}}});
        return g_is_PEquip_up();
    };
    // Six full days are 6 * 86400 = 518400 seconds. One second less is still the sixth day, so
    // nothing is marked, even though the needed item is in the bag.
    gdvorlen::set_data("activity", "world_begin_time", now - 518399);
    CHECK_FALSE(with({{1, 1}}, 0));
    gdvorlen::set_data("activity", "world_begin_time", now - 518400);
    CHECK(with({{1, 1}}, 0));
    CHECK_FALSE(with({{2, 3}, {4, 1}}, 0)); // no piece is worn yet
    CHECK(with({{2, 3}}, 1));
    CHECK_FALSE(with({{2, 2}, {4, 1}}, 1)); // the piece's level is too low for the pattern
    CHECK(with({{4, 1}}, 2));
    // The items for the two earlier steps don't help a piece that has already taken both.
    CHECK_FALSE(with({{1, 1}, {2, 3}}, 2));
}

TEST_CASE("a medal is marked only if it is better than the worn one and the player can wear it") {
    const Game game;
    const Rows medals("gdItems", "[1] = { cate = 10, type = 3, quality = 2 },"
                                 "[2] = { cate = 10, type = 3, quality = 3, rebornlvl = 1 },"
                                 "[3] = { cate = 10, type = 4, quality = 1 }, [4] = { cate = 5, type = 5 }");
    // Worn medals lie below Medal_Begin by their type, so the medal of type 3 is at Medal_Begin -
    // 3. In the bag, position 20 holds the same medal, 21 an item of another category and 22 a
    // better medal that needs one rebirth. Only the last can ever be marked, and only once the
    // rebirth is there.
    g_user_item_clear();
    placeItem({ItemProp::ItemPosition_Medal_Begin - 3, 1});
    placeItem({20, 1});
    placeItem({21, 4});
    placeItem({22, 2});
    HeroData::setProp(attr_reborn, 0);
    CHECK_FALSE(g_function_shengxiaomedal_equip_fast());
    HeroData::setProp(attr_reborn, 1);
    CHECK(g_function_shengxiaomedal_equip_fast());
    // Searches only positions 1 to 21, so the better medal at 22 must not be found.
    CHECK_FALSE(isMedalWaiting(1, 21));
    // No medal of type 4 is worn, so even quality 1 is an improvement. It lies on the last
    // position of the range, which shows that the end is included in the search.
    placeItem({ItemProp::Player_Bag_End, 3});
    CHECK(isMedalWaiting(23, ItemProp::Player_Bag_End));
}

TEST_CASE("elements, artifacts and medals can be upgraded only at the required level and rebirth") {
    Game game;
    game.load("gdFiveOpen = { [0] = { open_level = 90 }, [4] = { open_level = 80, open_reborn_level = 1 } }"
              "gdFiveTypeData = { [1] = { [3] = { num = 5, openlevel = 80 } } }"
              "gdArtifactData = { {}, { [2] = { reqitemsid = 1, reqitemcnt = 2, reqlvl = 80 } } }"
              "gdEventAbbr = { sqjh = 10700 }"
              "gdAchievementMedal = { { { stars = { [10] = { achive = 5 } } },"
              "{ stars = { { achive = 20, reborn = 1, lvl = 70, money = 9 } } } } }");
    // The loop below clears the hero for each case, but this counter stays, so the second artifact
    // is active in all of them.
    count(10700, "ex_data_y", 2); // the second artifact is active
    // The elements lie side by side, and the offset from wood is also the index in the tables.
    // Metal is 4, the only element open at level 80 with one rebirth, as element 0 asks for level
    // 90. Water is 1: at level 2 it pays by entry 3 of its table, which costs 5.
    const int metal = attr_five_wood_lvl + 4, water = attr_five_wood_lvl + 1;
    // Medals go up by stars. From star 9 the next step is star 10 for 5 achievement points; from
    // star 10 it is star 1 of the next medal, which also asks for a rebirth, level 70 and 9 money.
    // After medal 2 there is none left. An artifact without a stored level pays by entry 2, and
    // one at level 2 finds no entry 3.
    const Situation cases[] = {
        {"an element to activate", g_function_wuxing_jihuo_shengji, true, {{attr_reborn, 1}}},
        {"elements, rebirth missing", g_function_wuxing_jihuo_shengji, false},
        {"an element to raise",
         g_function_wuxing_jihuo_shengji,
         true,
         {{metal, 1}, {water, 2}, {attr_five_wood_cnt + 1, 5}}},
        {"an artifact", g_function_shenqi_shengji, true, {}, {{1, 2}}},
        {"an artifact, too few", g_function_shenqi_shengji, false, {}, {{1, 1}}},
        {"an artifact at its last star",
         g_function_shenqi_shengji,
         false,
         {{attr_artifact_level_start + 1, 2}},
         {{1, 2}}},

        {"the first medal", g_function_xunzhang_jihuo_shengji, true},
        {"the next star",
         g_function_xunzhang_jihuo_shengji,
         true,
         {{attr_achievement_medal_level, 1},
          {attr_achievement_medal_star, 9},
          {attr_achievement_integral, 5}}},
        {"the next medal",
         g_function_xunzhang_jihuo_shengji,
         true,
         {{attr_achievement_medal_level, 1},
          {attr_achievement_medal_star, 10},
          {attr_achievement_integral, 20},
          {attr_reborn, 1},
          {attr_money, 9}}},
        {"the next medal, rebirth missing",
         g_function_xunzhang_jihuo_shengji,
         false,
         {{attr_achievement_medal_level, 1},
          {attr_achievement_medal_star, 10},
          {attr_achievement_integral, 20},
          {attr_money, 9}}},
        {"all medals",
         g_function_xunzhang_jihuo_shengji,
         false,
         {{attr_achievement_medal_level, 2},
          {attr_achievement_medal_star, 10},
          {attr_achievement_integral, 99}}},
    };
    for (const Situation& now : cases) check(now);
    // With the counter at 1 the second artifact isn't active any more, so having its material must
    // not mark it.
    count(10700, "ex_data_y", 1);
    check({"an artifact that sleeps", g_function_shenqi_shengji, false, {}, {{1, 2}}});
}

// Progress has two parts: x is the stage and z the amount within it. The first reward needs stage
// 1 with an amount of 5, or any later stage, so {2, 0, 0} is marked with z at 0. The claimed value
// is the datax of the last reward taken: after 1 the next reward waits for stage 3, and after 3
// nothing is left.
TEST_CASE("a reached achievement is marked until its reward is claimed") {
    Game game;
    game.load("gdAchievementGift = { { eid = 10800, rewards = { { datax = 1, datay = 5 }, { datax = 3, datay "
              "= 0 } } } }");
    const struct {
        int x, taken, z;
        bool expected;
    } cases[] = {{0, 0, 9, false}, {1, 0, 4, false}, {1, 0, 5, true}, {2, 0, 0, true},
                 {2, 1, 0, false}, {3, 1, 0, true},  {3, 3, 0, false}};
    for (const auto& now : cases) {
        CAPTURE(now.x);
        CAPTURE(now.taken);
        count(10800, "ex_data_x", now.x);
        count(10800, "ex_data_y", now.taken);
        count(10800, "ex_data_z", now.z);
        CHECK(g_function_chengjiu() == now.expected);
    }
}

// The next star costs the entry after the current one: from star 1 that is 20 exp, so 19 is too
// little. The next aptitude takes its cost from the current entry, here 2 pills, but its star
// requirement from the following one. That is why star 0 with 2 pills is refused while star 1 is
// accepted.
TEST_CASE("the war soul is marked when it can be activated, or while alive when it can be upgraded") {
    Game game;
    game.load("gdWSUpdateStar = { 10, 20 }"
              "gdWSUpdAptitude = { [0] = { apt_cost = 2 }, { need_ws_lvl = 1, apt_cost = 9 } }");
    const struct {
        int star, exp, aptitude, pills, life;
        bool nextStar, nextAptitude;
    } cases[] = {{1, 19, 0, 1, 500, false, false},
                 {1, 20, 0, 2, 500, true, true},
                 {0, 10, 0, 2, 500, true, false},
                 {2, 99, 15, 99, 500, false, false},
                 {1, 20, 0, 2, 0, false, false}};
    for (const auto& now : cases) {
        CAPTURE(now.star);
        CAPTURE(now.exp);
        g_set_user_hero_exp(1, now.exp);
        g_set_user_hero_exdata(1, attr_jingmai_level, now.star);
        g_set_user_hero_exdata(1, attr_hero_apt_lvl, now.aptitude);
        g_set_user_hero_cbtdata(1, Combat::prop_HP, now.life);
        g_user_item_clear();
        placeItem({1, 50261, now.pills});
        CHECK(g_function_zhanhun_jihuo_shengji() == now.nextStar);
        CHECK(g_function_zhanhun_xilian_shengji() == now.nextAptitude);
    }
    // Without any war soul the first mark means that it can be activated, and there is no aptitude
    // to raise.
    g_all_user_hero_clear();
    CHECK(g_function_zhanhun_jihuo_shengji());
    CHECK_FALSE(g_function_zhanhun_xilian_shengji());
}

// The requirement 2080 stands for two rebirths and level 80. One rebirth gives 1000 plus the
// level, which falls short; with two, the level that Game gives the player makes up the rest.
TEST_CASE("for a medal's requirement one rebirth counts as a thousand levels") {
    Game game;
    game.load("gdAchievementMedal = { { { stars = { [2] = { lvl = 2080 } } } } }");
    for (const int property :
         {attr_achievement_medal_level, attr_achievement_medal_star, attr_achievement_integral})
        HeroData::setProp(property, 1);
    for (const int rebirths : {1, 2}) {
        HeroData::setProp(attr_reborn, rebirths);
        CHECK(g_function_xunzhang_jihuo_shengji() == (rebirths == 2));
    }
}
