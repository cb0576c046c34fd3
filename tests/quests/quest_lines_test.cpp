/*
 * Checks the rules behind the quest lines: what the tracker writes for each, in which order they
 * are listed, when they open and where a tap leads. The text builders send their text as events,
 * which Steps records as one compact string, so words, colours and channel are compared together.
 * World adds small tables and a role without rebirths, VIP level or used counters, so the expected
 * strings follow from numbers visible here.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/quests/exp_refining.h"
#include "logic/quests/quest_lines.h"
#include "logic/quests/quest_rules.h"
#include "logic/quests/tracker_texts.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "value/text.h"

using namespace QuestProp;

namespace {

// The steps of a text builder in short form: "<" and ">" for start and stop, states in braces, colours as one
// letter, and "~" before a step on the refresh channel.
struct Steps final : EventObserver {
    std::string heard;
    void observe(std::uint32_t) override {}
    void observe(const Event& step) override {
        if (step.name != "lua_change") return;
        // The appointed-task builders send on the refresh channel, so a missing "~" means the step
        // went to the wrong place.
        if (step.source == TrackerText::refresh) heard += "~";
        const std::int64_t kind = step.value(1).num();
        if (kind == TrackerText::start) heard += "<";
        // A stop carries the line number, so ">1" ends a main line text; a text without a quest
        // ends with ">0".
        if (kind == TrackerText::stop) heard += format(">%d", step.value(4));
        // The fourth value is the colour, used as an index into the letters: 0 gives w, 1 gives g
        // and 5 gives o.
        if (kind == TrackerText::addText || kind == TrackerText::addState)
            heard += format(kind == TrackerText::addText ? "%s%s|" : "%s{%s}|",
                            std::string(1, "wgyr-o"[step.value(4).num()]), step.value(2));
    }
};

// The listener has to exist before the builder runs, because the text comes only as events. An
// empty result means that the builder sent no step.
std::string built(TrackerBuilder* build, int line, int quest, int state, int count = 0) {
    Steps steps;
    build(line, quest, state, 0, count, 0, 0);
    return steps.heard;
}

struct World {
    // Declared first, so that the game exists before the rows are put into its tables and is still
    // there when they are destroyed.
    Game game;
    Rows quests{"gdQuests",
                R"([1] = { name = "甲", target_content = "杀", target_datay = 5, npc_src = 9, npc_tgt = 9 },
        [2] = { name = "乙", req_reborn = 1 }, [3] = { name = "丙", req_lvl = 90 }, [660] = { name = "丁", target_content = "走" })"};
    Rows npcs{"gdNPC", R"([9] = { name = "翁" }, [55] = { name = "梯" }, [11128] = { name = "仙" })"};
    Rows events{"gdEventData", format("[%d] = { datax = 3 }, [%d] = { datax = 2 }", EID::jyfb, EID::yctt)};
    Rows vips{"gdVIP", "[0] = {}"};
    // Rebirths at 0 keep quest 2 out of reach, and clearing the counters removes what the sample
    // role has already used today.
    World() {
        setProps({{EntityProp::attr_reborn, 0}, {EntityProp::attr_vip_level, 0}});
        gdvorlen::clear_sub_all("activity", "ex_data_list");
    }
};

} // namespace

TEST_CASE_FIXTURE(World, "the tracker describes each state of a quest in the right words and colours") {
    struct Case {
        TrackerBuilder* build;
        int line, quest, state, count;
        const char* steps;
    };
    // In the third case, quest 1 is in state 3 with count 2 and target_datay 5, which gives the
    // yellow state and "(2/5)". Quests 2 and 3 show the missing rebirth or level in red instead.
    // State 0 sends nothing, and the elite line has text only from the appointed-task builder.
    const Case cases[] = {
        {cb_build_task_desc, line_Main, 1, 1, 0, "<o 主线·|o甲|g{可接}|w\n|w 接取:|w翁|>1"},
        {cb_build_task_desc, line_Main, 1, 2, 0, "<o 主线·|o甲|g{完成}|w\n|w 提交:翁|>1"},
        {cb_build_task_desc, line_Main, 1, 3, 2, "<o 主线·|o甲|y{进行中}|w\n|w 杀|w(2/5)|>1"},
        {cb_build_task_desc, line_Main, 2, 1, 0, "<o 主线·|o乙|r(1转可接)|>1"},
        {cb_build_task_desc, line_Main, 3, 1, 0, "<o 主线·|o丙|r(90级可接)|>1"},
        {cb_build_task_desc, line_Main, 660, 3, 0, "<o 主线·|o丁|w\n|w 走|>1"},
        {cb_build_task_desc, line_Main, 0, 1, 0, "<w任务内容为空。|>0"},
        {cb_build_task_desc, line_Main, 1, 0, 0, ""},
        {cb_build_task_desc, line_Jingying, 1, 3, 0, ""},
        {cb_build_appoint_task_desc, line_Jingying, 1, 3, 2,
         "~<~o 精英·|o甲|y{进行中}|w\n|~w 杀|~w(2/5)|~>4"},
        {cb_build_task_desc_ex, line_Exp, 0, 0, 0, "<o 经验·|o修仙试练|g{可接}|w\n|w 仙|w(0/3)|>11"},
        {cb_build_appoint_task_desc_ex, line_Exp, 0, 0, 0, "~<~o 经验·|~w修仙试练：|~y仙|~y(0/3)|~>11"},
        {cb_build_task_desc_ex, line_Hero, 0, 0, 0, ""},
        {cb_build_appoint_task_desc_ex, line_Hero, 0, 0, 0, "~<~o 英雄·|~w勇闯天梯：|~y梯|~>14"},
        {cb_build_task_desc_ex, line_CangQiong, 1, 1, 0, "<o 苍穹岛·|>9"},
        {cb_build_task_desc_ex, line_Branch, 3, 1, 0, "<o 支线·|o丙|r(90级可接)|w\n|>16"},
        {cb_build_task_desc_ex, line_BranchSecond, 1, 3, 7, "<o 支线·|o甲|y{进行中}|w\n|w 杀|w(1/1)|>17"},
        {cb_build_task_desc_ex, line_Branch, 1, 0, 0, ""}};
    for (const Case& one : cases)
        CHECK(built(one.build, one.line, one.quest, one.state, one.count) == one.steps);
}

TEST_CASE_FIXTURE(World,
                  "the tracker offers merit quests to accept, then to buy, and none when all are used up") {
    // Used, bought and the expected end. Ten quests are free: 4 used reads 4/10, and 10 used turns
    // to buying with 0 of 5 bought. Three bought raise the total to 13, so 11 used reads 11/13.
    const std::tuple<int, int, const char*> cases[] = {{4, 0, "w 接取:|w翁|w(4/10)|>2"},
                                                       {10, 0, "w 购买:|w翁|w(0/5)|>2"},
                                                       {11, 3, "w 接取:|w翁|w(11/13)|>2"},
                                                       {12, 3, "\n|w翁|w(3/5)|>2"}};
    for (const auto& [used, bought, end] : cases) {
        setCounter({EID::qsgongxun}, used);
        setCounter({EID::qsgongxun, 'z'}, bought);
        CHECK(built(cb_build_task_desc, line_Gongxun, 1, 1).ends_with(end));
    }
    // Fifteen is the ten free quests plus the five for sale, so nothing is left to offer.
    setCounter({EID::qsgongxun}, 15);
    CHECK(built(cb_build_task_desc, line_Gongxun, 1, 1).empty());
    CHECK(g_gongxun_is_can_accept(999));
}

TEST_CASE_FIXTURE(World,
                  "the dominate road's line shows the first unclaimed floor, or else the next one to fight") {
    // The next floor's map supplies the demand in the second text: one rebirth and level 70.
    const Rows maps("gdMaps", "[1052] = { reborn = 1, lvl = 70 }");
    CHECK_FALSE(g_special_taskpanel_is_show(line_zzzZX));
    setCounter({EID::zzzl}, 12);
    // Twelve floors are won and all their rewards claimed but that of index 9. Floors are shown in
    // groups of ten counted from 1, so index 9 reads 1-10.
    for (int floor = 0; floor < 12; ++floor) setCounter({EID::zzzl1 + floor, 'z'}, floor != 9);
    CHECK(built(cb_build_task_desc_ex, line_zzzZX, 0, 0).ends_with("g{完成}|w\n|w 任务进度|w(1-10)|>15"));
    // With every reward claimed, the line moves on to index 12, the first floor not yet won:
    // second group, third floor, so 2-3.
    setCounter({EID::zzzl1 + 9, 'z'}, 1);
    CHECK(
        built(cb_build_task_desc_ex, line_zzzZX, 0, 0).ends_with("r{1转70级可接}|w\n|w 任务进度|w(2-3)|>15"));
    g_special_quest_handle(line_zzzZX);
    CHECK(eventRecord("ui_open").value(1) == "DominateRoadPanel");
}

TEST_CASE_FIXTURE(World, "the material line opens at level 60 and shows its text at 65") {
    const Rows materials("gdMaterialData", "{ evtid = 1037, count = 2 }");
    // Both limits are tested from either side. From 60 to 64 the line is open but its text is
    // still empty.
    for (const int level : {59, 60, 64, 65}) {
        setLevel(level);
        CHECK(get_quest_access(line_Material) == (level >= 60));
        CHECK(built(cb_build_task_desc_ex, line_Material, 0, 0).empty() == (level < 65));
    }
}

TEST_CASE_FIXTURE(World, "the material line shows how many runs are left today") {
    for (const auto& [used, left] : {std::pair{0, "(15/15)"}, {2, "(13/15)"}}) {
        setCounter({1037}, used);
        // Both builders must show the same rest: 2 of 15 used leaves 13.
        for (TrackerBuilder* build : {cb_build_task_desc_ex, cb_build_appoint_task_desc_ex})
            CHECK(built(build, line_Material, 0, 0).find(format("剩余总次数%s", left)) != std::string::npos);
    }
}

TEST_CASE_FIXTURE(World,
                  "other quest lines are listed above the main line while its quest isn't available yet") {
    struct Case {
        int mainQuest, line, quest, state, used, bought, order;
    };
    // The main quest for each case: 1 has no demands, while 3 needs level 90, which the role
    // lacks, so it can't be accepted yet.
    constexpr int busy = 1, idle = 3;
    // A smaller order stands higher in the list. A finished merit quest has 1102 while the main
    // quest can be accepted and moves up to 802 while it can't.
    const Case cases[] = {
        {busy, line_Gongxun, 660, 2, 0, 0, 1102},    {idle, line_Gongxun, 660, 2, 0, 0, 802},
        {busy, line_Gongxun, 660, 1, 10, 1, 2001},   {idle, line_Gongxun, 660, 3, 10, 0, 803},
        {idle, line_Gongxun, 660, 1, 10, 0, 9001},   {busy, line_Jingying, 660, 1, 0, 0, 4001},
        {busy, line_Jingying, 660, 1, 10, 1, 10001}, {busy, line_Jingying, 3, 1, 0, 0, 10001},
        {idle, line_Chumo, 660, 3, 0, 0, 7003},      {busy, line_Guild, 660, 3, 0, 0, 0}};
    for (const Case& one : cases) {
        setQuest(line_Main, {one.mainQuest, state_Available});
        setQuest(one.line, {one.quest, one.state});
        setCounter({questLine(one.line).event}, one.used);
        setCounter({questLine(one.line).event, 'z'}, one.bought);
        // A line without an order of its own compares as 0.
        CHECK(g_special_taskpanel_item_priority(one.line).value_or(0) == one.order);
    }
    // The last case left an acceptable main quest in place, so this is the line's ordinary order.
    CHECK(g_special_taskpanel_item_priority(line_Exp) == 3003);
    setQuest(line_Main, {idle, state_Available});
    CHECK(g_special_taskpanel_item_priority(line_Exp) == 903); // no merit quest is left
}

TEST_CASE("the guide's prestige quest is offered only until the main line has passed it") {
    Game game;
    // Marks four prestige quests as handed in, so that an offer can only come from the rule for
    // the guide's quest.
    setCounter({EID::qsweiwang}, 0b1111);
    setQuest(line_Main, {1030, state_NotFinished});
    CHECK(g_weiwang_is_can_accept(52));
    // The main quest needn't be handed in; being finished is enough to end the offer.
    setQuest(line_Main, {1030, state_Finished});
    CHECK_FALSE(g_weiwang_is_can_accept(52));
}

TEST_CASE("a main quest that requires a merit quest leads to that merit quest") {
    Game game;
    setQuest(line_Main, {480, state_NotFinished});
    // While the required merit quest isn't done, the main quest is exchanged for it. Once that is
    // submitted, the lookup gives the main quest's own id again.
    CHECK(g_get_special_quest_change_id(480) == 2003);
    // Nothing can be started until the merit quest is under way; after that, the call passes on to
    // quest 2003.
    CHECK_FALSE(g_is_task_do_something(480));
    setQuest(line_Gongxun, {2003, state_NotFinished});
    CHECK(g_is_task_do_something(480));
    CHECK(game.called("dealwithQuest 2003"));
    setQuest(line_Gongxun, {2003, state_Submited});
    CHECK(g_get_special_quest_change_id(480) == 480);
}

TEST_CASE("a tap on a running branch quest leads to where its goal can be reached") {
    Game game;
    // The row lasts only for this call, so the tap is handled inside it, while quest 1 still has
    // the wanted goal.
    const auto tap = [](int goal, int target = 0) {
        const Rows quests("gdQuests", format("[1] = { type = %d, target_datax = %d }", goal, target));
        setQuest(line_Branch, {1, state_NotFinished});
        g_special_quest_handle(line_Branch);
    };
    // The role already stands on the target map, so there is a note instead of a journey.
    tap(type_GoToMap, game.role.map);
    CHECK(game.takeNotes() == std::vector<std::string>{"已经在目标地图！"});
    tap(type_GoToMap, 137);
    CHECK(game.called("teleportToNpc 11121"));
    tap(type_MergeSkillBook);
    // The skill book goal leaves a 2 in the shared state, for use when the NPC is reached.
    CHECK(sharedState->g_dTeleportToNpcData == 2);
    tap(type_AttrChange, EntityProp::attr_achievement_medal_level);
    CHECK(eventRecord("ui_open").values == std::array<Value, 5>{"MingyurPanel", 1, 2, 0, 0});
}

TEST_CASE_FIXTURE(World,
                  "the experience ball shows for three days and five uses, below the quest's level limit") {
    const auto now = static_cast<std::int64_t>(game.host.worldTime);
    // Exactly three days, 259200 seconds, still count; the first subcase adds one second and is
    // too late.
    gdvorlen::set_data("activity", "world_begin_time", now - 3 * 86400);
    // Each subcase runs the test from the start with a new World, so this check holds before every
    // change and each limit is tested alone.
    CHECK(g_get_expBall_show(760));
    SUBCASE("after three days") { gdvorlen::set_data("activity", "world_begin_time", now - 3 * 86400 - 1); }
    SUBCASE("used up") { setCounter({EID::pjylz}, 5); }
    SUBCASE("at the level limit") { setLevel(85); }
    CHECK_FALSE(g_get_expBall_show(760));
}
