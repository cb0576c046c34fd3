/*
 * Checks the text that tells a player how an activity is going. activity_build_activity_state
 * reports its work as lua_change events; Steps listens and turns them into one compact string,
 * which status() returns for comparison with the expected text. The builder reads shared stores of
 * scene, hero and activity data as well as the loaded tables, so the tests fill these before they
 * call status(). The last test goes through the host's interface instead and reads the finished
 * text on the screen.
 */
#include "game.h"

#include "core/common_func.h"
#include "logic/events/activity_status.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/store.h"
#include "logic/world/scene_props.h"

using namespace SceneProp;
using namespace EntityProp;

namespace {

// "<y label:g value|1>" is a block with a yellow segment, a green segment and a time label. "#1" is a state
// type.
struct Steps final : EventObserver {
    std::string told;
    void observe(std::uint32_t) override {}
    void observe(const Event& step) override {
        // Value 1 of the event is the phase: 1 opens a block, 2 adds a segment and 3 closes the
        // block.
        if (step.name != "lua_change") return;
        if (step.value(1) == 1) {
            CHECK(step.value(2).isNothing());
            told += "<";
        }
        // Value 4 picks the colour letter by its index in the literal, so 2 gives y. Valid colours
        // are 0 to 4.
        if (step.value(1) == 2) told += "wgyro"[step.value(4).num()] + step.value(2).text();
        if (step.value(5)) told += "#" + step.value(5).text();
        // A closing value of 0 means that the block has no time label.
        if (step.value(1) == 3) told += step.value(2) == 0 ? ">" : "|" + step.value(2).text() + ">";
    }
};

std::string status(int activity, int floor = 0) {
    // Steps lives for one call, so each status starts from an empty text.
    Steps steps;
    activity_build_activity_state(activity, 0, floor);
    return steps.told;
}

void standOn(int map) { gdvorlen::set_data("scene", "scene_id", map); }

const std::string timeLeft = "<y       \ny     剩余时间:|1>";

} // namespace

TEST_CASE("each activity's status text shows its progress") {
    // Some rows hold values that must be cut or left out. A health of -4 shows as 0, a fourth boss
    // without a third is not listed, and a name without a score is skipped. 3700 seconds show as
    // 01：40, with the hour dropped. In the bit fields a set bit is a finished entry: 0b1001 marks
    // the first and the fourth. The 160 experience is 6 x 10 + 1 x 100 from gdJYFBMapInfo.
    const struct {
        int activity;
        std::vector<std::pair<int, Value>> scene, hero;
        std::string text;
    } cases[] = {
        {0, {}, {}, "<w当前未参加任何活动。>"},
        {MapID::wmt3, {}, {}, ""},
        {777, {}, {}, ""}, // the event on map 547
        {EID::txdy,
         {{txdy_player_cnt, 3}, {txdy_player_allcnt, 9}},
         {},
         "<y当前玩家剩余：g3/9\n>" + timeLeft},
        {EID::txdy, {{prepare_time, 1898300800}}, {}, "<><y       \ny     准备时间:|1>"},
        {EID::cailiao4, {{clfb_boss_sid, 1}, {clfb_boss_status, 1}}, {}, "<y消灭目标：(狼0/1)#0>" + timeLeft},
        {EID::cmd,
         {{cmd_boss_is_dead, 1}},
         {},
         "<y血煞骨将r  已击杀\ny当前拥有猎魔之证：0\ny上交2个猎魔之证g(单倍奖励)\n"
         "y上交5个猎魔之证g(两倍奖励)\ny上交12个猎魔之证g(四倍奖励)>"},
        {EID::jyfb,
         {{jyfb_wave_cnt, 2}, {kill_monster_cnt, 4}},
         {{attr_jyfb_star, 1}, {attr_jyfb_exp, 40}},
         "<y当前波数:g2/5\ny消灭目标:g小怪 4/6\ny消灭目标:gBOSS 0/1\ny经验:g40/160>" + timeLeft},
        {EID::bhsh,
         {{bhsh_shuijing_current_hp, -4},
          {bhsh_boss1_sid, 1},
          {bhsh_boss2_sid, 2},
          {bhsh_boss2_status, 1},
          {bhsh_boss4_sid, 1}},
         {{bhsh_current_score, 7}},
         "<y我的排名: g\ny我的积分: g7\ny水晶血量g(0/0)><y狼 r 已击杀><y龙 g 未击杀>" + timeLeft},
        {EID::gcz,
         {{gcz_score_name_begin + 1, "甲"},
          {gcz_score_name_begin + 20, "乙"},
          {gcz_score_score_begin + 20, 5}},
         {},
         "<o当前占领行会:g无><g占领时间:|4><g当前区域:><o攻城积分><w乙:g5><g剩余时间:|1>"},
        {EID::qmjb,
         {{qmjb_biaoche_posx, -1}, {qmjb_biaoche_posy, 5}, {qmjb_biaoche_hp, 80}},
         {},
         "<y镖车血量： 80/7000\ny极品装备持有者 \n无>" + timeLeft},
        {EID::swd,
         {{ghoul_refresh_time, 1798300800 + 3700}, {ghoul_player_name2, "丙"}},
         {},
         "<r\ny尸王刷新倒计时：g01：40\ny技能书持有者：无\ny技能书持有者：丙>" + timeLeft},
        {EID::pdlg,
         {},
         {{attr_wqpd_all_exp, 100}},
         "<y累积经验：g100\ny       \ny累积内功：g0\ny       \ng         2y倍经验时间><y     剩余时间:|1>"},
        {EID::wxlgd2,
         {{wxlgd_boss_state, 0b10}},
         {{attr_magic_value, 8}},
         "<y消灭目标：\ng龟: 0/1\ng蛇: 1/1\ng当前灵力值:8>" + timeLeft},
        {EID::cqsd,
         {{prop_scene_datax, 0b1001}},
         {},
         "<y    东r    已击杀\ny    g    未击杀\ny    g    未击杀\ny    北r    已击杀>" + timeLeft},
        {EID::cbg,
         {{prop_scene_datax, 0b100}},
         {},
         "<y   g    未领取\ny   g    未领取\ny   箱r    已领取\n>" + timeLeft},
        {EID::jqld,
         {},
         {{yzhc_current_rank, 2}, {yzhc_kill_score, 9}},
         "<y我的排名: g2\ny我的积分: g9>" + timeLeft},
    };
    Game game;
    // The two monsters between 东 and 北 have no row here, which is why their names are blank in the
    // expected text.
    game.load("gdMonsters = { { name = '狼' }, { name = '龙', isBoss = 1 }, [2514] = { name = '龟' },"
              "[2516] = { name = '蛇' }, [2603] = { name = '箱' }, [4902] = { name = '东' }, [4905] = { name "
              "= '北' } }"
              "gdMaps = { [547] = { eventid = 777 } }"
              "gdPDLGConfig = { pd_5b_exp = 100, pd_2b_exp = 200 } gdJYFBMapInfo = {"
              "{ { monsterID = 1, cnt = 6, exp = 10 } }, [5] = { { monsterID = 2, cnt = 1, exp = 100 } } }");
    for (const auto& each : cases) {
        // The scene is cleared between rows but hero properties stay set, so a new row must not
        // count on the default of one that an earlier row has changed.
        gdvorlen::clear_module("scene");
        for (const auto& [property, value] : each.scene) cb_set_scene_prop(property, value);
        for (const auto& [property, value] : each.hero) HeroData::setProp(property, value.num());
        CHECK(status(each.activity) == each.text);
    }
}

TEST_CASE("a floor's status shows how to reach the next one, or that it is the top floor") {
    // Map 1 is floor 1, and its text takes needs and rewards from row 2 of the tables. Neither
    // table has a row 3, so map 2 is the top. On the vipgj maps the level goes from 55 on 559 to
    // 100 on 568, which fits 5 a map.
    const struct {
        int activity, map;
        std::string text;
    } cases[] = {
        {EID::cgdb, 1, "<y本层通关需求:\nw闯关夺宝之证r(0/3)\nw本层领主g(1/1)\ny下层奖励:w丹x2>" + timeLeft},
        {EID::cgdb, 2, "<y已达到最顶层\nw本层领主\ng狼(1/1)\ng龙(0/1)\n>" + timeLeft},
        {EID::bhmj, 1, "<y当前层数: g1\ny下层奖励: w丹 4\n>" + timeLeft},
        {EID::bhmj, 2, "<y当前层数: g2\ny已到达最高层>" + timeLeft},
        {EID::vipgj, 559, "<y进入下一层需要等级达到55>"},
        {EID::vipgj, 568, "<y进入下一层需要等级达到100>"},
        {EID::vipgj, 569, "<y已到达最高层>"},
    };
    Game game;
    game.load(R"(gdMonsters = { { name = "狼" }, { name = "龙" } } gdItems = { [7] = { name = "丹" } }
        gdMaps = { { sp_datax = 1 }, { sp_datax = 2, monsters = { { id = 1 }, { id = 2 } } } }
        gdSwmyData = { {}, { reqsid = 8, reqcnt = 3, rewardsid = 7, rewardcnt = 2 } }
        gdBhmjGift = { {}, { items = { { name = "丹", count = 4 } } } })");
    // Bit 0 stands for the first boss, so 狼 counts as beaten and 龙 does not.
    cb_set_scene_prop(swmy_boss_dead, 1);
    for (const auto& each : cases) {
        standOn(each.map);
        CHECK(status(each.activity) == each.text);
    }
}

TEST_CASE("the multiplier follows the cell on which the player stands") {
    Game game;
    const auto at = [&](int activity, int x, int y) {
        game.role.cell = {x, y};
        return status(activity);
    };
    CHECK(at(EID::stdb, 45, 45).starts_with("<o当前区域：o5倍"));
    CHECK(at(EID::stdb, 30, 30).starts_with("<o当前区域：g2倍"));
    CHECK(at(EID::stdb, 10, 10).starts_with("<o当前区域：w1倍"));
    CHECK(at(EID::jqbg, 35, 20).starts_with("<y当前占点倍数:g1倍"));
    // -1 sets every bit. Before this the cell 35, 20 gives 1, and after it 5.
    cb_set_scene_prop(1910, -1);
    CHECK(at(EID::jqbg, 35, 20).starts_with("<y当前占点倍数:g5倍"));
    CHECK(at(EID::jqbg, 35, 17).starts_with("<y当前占点倍数:g3倍"));
    CHECK(at(EID::jqbg, 30, 23).starts_with("<y当前占点倍数:g2倍"));
    CHECK(at(EID::jqbg, 36, 20).starts_with("<y当前占点倍数:g1倍"));
}

TEST_CASE("the big count-down opens a minute before the corpse king appears") {
    Game game;
    // 60 comes last because the event's data outlasts the call: if it came earlier, the checks for
    // 61 and 0 would still find the panel opened.
    for (const int seconds : {61, 0, 60}) {
        cb_set_scene_prop(ghoul_refresh_time, CommonFunc::getWorldTime() + seconds);
        status(EID::swd);
        CHECK(dataOfEvent("ui_open", 1).isText("TimeCountDownPanel") == (seconds == 60));
    }
    CHECK(dataOfEvent("ui_open", 2) == 60);
}

TEST_CASE("the tower climb's status counts down with each call, and shows a floor's first reward once") {
    Game game;
    game.load(
        "gdYCTTData = { { firstHeroExp = 9, normalHeroExp = 2, firstItem = { { name = '丹', count = 3 } } },"
        "{ req_reborn = 1, req_lvl = 80 } }");
    cb_set_scene_prop(refresh_next_monster_time, 125);
    const std::string middle = "\ny当前层数:g1\ny下层进入条件:g1转80级\ny本关奖励:\nw英雄经验:";
    CHECK(status(EID::yctt, 1) == "<y进入下一层时间:g00:02:05" + middle + "9\nw丹x3\n>" + timeLeft);
    // The second comes off with the call, not with the clock: 125 gives 2:05, then 2:04. With the
    // reward status set, the first item is gone and normalHeroExp replaces firstHeroExp.
    HeroData::setProp(attr_yctt_reward_status, 1);
    CHECK(status(EID::yctt, 1) == "<y进入下一层时间:g00:02:04" + middle + "2\n>" + timeLeft);
}

TEST_CASE("an activity without a text of its own lists the instance's bosses") {
    Game game;
    game.load("gdMonsters = { { name = '狼' } } gdMaps = { [9] = { eventid = 12015, sp_datax = 57 } }");
    standOn(9);
    CHECK_FALSE(activity_has_boss());
    // count is what is left to beat, so 1 reads as 0/1 and 0 as 1/1. Monster 5 has no row and is
    // shown as NA[5].
    gdvorlen::set_sub_data("scene", "fuben", 1, "count", 1);
    gdvorlen::set_sub_data("scene", "fuben", 5, "count", 0);
    CHECK(status(EID::ctg) == "<y狼g击败:  [0/1]><yNA[5]g击败:  [1/1]>" + timeLeft);
    CHECK_FALSE(activity_has_boss());
    HeroData::setProp(attr_tg_evalution2_SSS, 1 << 7);
    CHECK(status(EID::ctg).starts_with("<y守关神将"));
    gdvorlen::set_sub_data("scene", "fuben", 1, "count", 0);
    CHECK(activity_has_boss());
}

TEST_CASE("the maze's status lists only the portals that the current player has taken") {
    Game game;
    game.load(
        "gdMaps = { { sp_datax = 1, portals = {} }, { sp_datax = 2, portals = {} }, { sp_datax = 3 } }");
    const auto leave = [](int map, int portal) {
        gdvorlen::set_data("scene", "old_scene_id", map);
        HeroData::setProp(attr_enter_portal, portal);
        g_szmg_enter_portal_add();
        return status(EID::szmg);
    };
    leave(1, 3);
    leave(2, 1);
    // Map 3 has no portals in its row, so leaving it through 4 adds nothing to the list.
    CHECK(leave(3, 4).find("入口:\ng3、1\n>") != std::string::npos);
    // After a change of player the list is empty, even of the portal taken in the same step.
    HeroData::setPID(5);
    CHECK(leave(2, 1).find("入口:\ng>") != std::string::npos);
}

TEST_CASE("the NPC of the contest lets the player in, and the main screen shows the contest's progress") {
    Game game;
    game.host.answers = true;
    const auto shown = [&] {
        return plainText(dynamic_cast<RichText&>(*game.host.interface.seek("status")).runs());
    };
    game.host.touchNpc(2009);
    game.tap("TianxiadiyiPanel", "Button_go");
    game.wait(3);
    CHECK(shown().starts_with("当前玩家剩余：18/24\n"));
    // The last digit is left open, so 09:50 to 09:59 all pass.
    CHECK(shown().find("剩余时间:00:09:5") != std::string::npos);
    game.wait(20);
    CHECK(shown().starts_with("当前玩家剩余：17/24\n"));
    game.host.enterMap(2);
    game.wait(2);
    CHECK(shown().empty());
}
