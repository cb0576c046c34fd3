/*
 * Checks lookup functions that turn ids, jobs, genders and names into files, counts, texts and
 * icons. Where a function reads game tables, the case first loads small ones from text through
 * Game, so the expected values follow from the rows shown beside them. Much of the attention goes
 * to input without a matching row, for which the functions return a neutral value such as 0, -1,
 * an empty text or an empty icon.
 */
#include "game.h"
#include "logic/anim_path.h"
#include "logic/fashion_order.h"
#include "logic/gift_data.h"
#include "logic/guild_buildings.h"
#include "logic/head_titles.h"
#include "logic/hero_data.h"
#include "logic/quest_icon.h"

TEST_CASE("a sheet for the background is the listed one, or the second of what players wear") {
    Game game;
    game.load("AsyncFileRedirection = { ['wings/c_001_1'] = 'wings/c_001_2', ['monster/npc_066_0'] = "
              "'npc/npc_066_0' }");
    // Names in the table are replaced as listed. Otherwise a final _1 becomes _2 for weapon/w_ and
    // cloth/m_ names, while the sj_ and b_ sheets, wings without an entry and names ending in _0
    // stay as they are. A value that isn't a text gives an empty name.
    const std::pair<Value, const char*> cases[] = {
        {"wings/c_001_1", "wings/c_001_2"},
        {"wings/c_012_1", "wings/c_012_1"},
        {"monster/npc_066_0", "npc/npc_066_0"},
        {"weapon/w_001_1", "weapon/w_001_2"},
        {"weapon/sj_001_1", "weapon/sj_001_1"},
        {"cloth/m_ty_01_1", "cloth/m_ty_01_2"},
        {"cloth/m_ty_01_0", "cloth/m_ty_01_0"},
        {"cloth/b_001_1", "cloth/b_001_1"},
        {17, ""},
    };
    for (const auto& [name, sheet] : cases) CHECK(g_async_file_redirection(name) == sheet);
}

TEST_CASE("rewards that follow each other are counted up to the first gap") {
    Game game;
    game.load("gdRepayReward = { [14001] = {}, [14002] = {}, [14003] = {}, [14005] = {} }");
    // Counting starts at the id after the given one: 14001 to 14003 exist and 14004 doesn't, which
    // makes 3. From 14003 the gap comes at once, so 14005 is never reached.
    CHECK(g_activity_gift_count(14000) == 3);
    CHECK(g_activity_gift_count(14003) == 0);
}

TEST_CASE("lists by job and gender, and rows found by two fields") {
    Game game;
    game.load(
        "gdHeadTitle = { { title = { 'a', 'b', 'c', 'd' }, type = 3 } }"
        "gdDonateItem = { { level = 60, reborn = 0, putout = 5 }, { level = 60, reborn = 1, putout = 9 } }"
        "gdGuildPrayExp = { [70] = { honorexp = 12 } }"
        "gdSpecialWeaponEnhance = { { [2] = { expmul = 1250, attrs = { { max = 7 }, {}, { data = 90 } } } } "
        "}");
    // The four names cover two jobs with two genders each, so 2 and 2 select the last one.
    CHECK(g_get_head_names_title(1, 2, 2) == "d");
    CHECK(g_head_title_scale_value(1) == 0.7);
    CHECK(g_head_title_scale_value(2) == 1);
    // Level and rebirth must both match: the first row also has level 60, but its 5 isn't taken.
    CHECK(g_get_guild_equip_contribution_point(60, 1) == 9);
    CHECK(g_get_guild_equip_contribution_point(61, 1) == 0);
    // There is no row for 95, and the one for 70 serves it.
    CHECK(g_get_guild_pray_exp(95, 1) == 12);

    const MagicLookTexts look = g_get_magichange_prop(1, 2);
    // An expmul of 1250 is shown as 12.50%, so it counts hundredths of a percent. Values that are
    // absent appear as 0.
    CHECK(look.attack + " " + look.life + " " + look.experience + " " + look.extra == "7 90 12.50% 0");
    CHECK(g_get_magichange_prop(1, 3).experience == "0");

    // Level 0 is an ordinary case and reports nothing, while an unknown level gives the same 0
    // together with an error.
    CHECK(g_get_vip_data(0, "revive") == 0);
    CHECK(game.takeErrors().empty());
    CHECK(g_get_vip_data(99, "revive") == 0);
    CHECK(game.takeErrors() == std::vector<std::string>{"g_get_vip_data, unknown vipLevel:99"});
}

TEST_CASE("the core finds functions by name") {
    CHECK(g_funcid_with_funcname("item_use") == FuncProp::item_use);
    CHECK(g_funcid_with_funcname("is_pass") == 0);
}

TEST_CASE("a quest shows the reward that the player gets") {
    Game game;
    game.load("gdItems = { [5] = { icon = 'five' }, [6] = { icon = 'six' } }"
              "gdRewardEx = { sword = { reward = { [4] = { type = 6 } } } }"
              "gdQuests = { [1] = { reward = { { type = 5, isBind = true } } }, [2] = { reward = { { type = "
              "0, name = 'sword' } } },"
              "[3] = { reward = { { type = 2, isBind = true } } }, [4] = { reward = { { type = 77, isBind = "
              "true } } }, [5] = {},"
              "[10001] = { reward = { { type = 5, profession = 1 }, { type = 5, profession = 3 }, { type = "
              "6, profession = 3 } } } }");
    // Job and gender decide which reward is shown. For quest 2 they select entry 4 of the named
    // reward, and for quest 10001 the entry with profession 3 instead of the one with 1.
    HeroData::setJob(2);
    HeroData::setGender(2);
    // A reward without an item of its own, as in quest 3, still keeps its bound flag, whereas an
    // unknown type or a missing reward gives an empty icon. The guild line finds nothing for quest
    // 1, although the main line does.
    const struct {
        int line, quest;
        QuestIcon icon;
    } cases[] = {
        {QuestProp::line_Main, 1, {"five", 5, true}},
        {QuestProp::line_Main, 2, {"six", 6, false}},
        {QuestProp::line_Main, 3, {"", 0, true}},
        {QuestProp::line_Main, 4, {}},
        {QuestProp::line_Main, 5, {}},
        {QuestProp::line_Branch, 10001, {"six", 6, false}},
        {QuestProp::line_Guild, 1, {}},
    };
    for (const auto& sample : cases) {
        CAPTURE(sample.quest);
        // The second pair of brackets makes this a plain bool, so doctest doesn't need to print a
        // QuestIcon.
        CHECK((g_getQuestIconbyQid(sample.line, sample.quest) == sample.icon));
    }
}

TEST_CASE("looks of special weapons are listed by their order, and known by their old place") {
    Game game;
    game.load("gdItems = { [11] = { order = 1503 }, [21] = { order = 1501 } }"
              "gdSpecialWeaponModel = { { { 11, 12 }, { 21 } } }");
    // Builds the sorted list from the tables just loaded, so it has to run before the lookups
    // below.
    g_fashion_model_data_clear_and_order();
    // Item 21 has the lower order, 1501 against 1503, so the second look comes first and the first
    // one moves to place 2.
    CHECK(gdFashionModelNewOrder->begin()->second.oldtag == 2);
    CHECK(g_fashion_model_oldtag_to_order(1) == 2);
    CHECK(g_fashion_model_oldtag_to_order(3) == std::nullopt);
    CHECK(g_fashion_model_id_by_oldtag(1, 2) == 12);
    CHECK(g_fashion_model_id_by_oldtag(2, 2) == -1); // only for men
    CHECK(g_fashion_model_id_by_oldtag(9, 1) == -1);
}
