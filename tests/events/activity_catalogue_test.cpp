/*
 * Checks the catalogue of activities: when they run, how their lists are read, what some entries
 * cost and how battle records are worded. The tests load a small set of Lua tables into a Game and
 * compare the answers of global lookup functions. Some answers depend on what happened before,
 * such as which time slots were already announced, so the order of the calls within a test
 * matters.
 */
#include "game.h"

#include "logic/events/activity_catalogue.h"
#include "logic/events/activity_prices.h"
#include "logic/events/activity_records.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/world/scene_props.h"

using namespace ActivityView;

namespace {

// 1798300800 is 16:00 UTC on a Saturday, so it is Sunday's midnight for a local time of UTC+8.
constexpr std::int64_t day = 86400, sunday = 1798300800; // at local midnight

constexpr const char* tables =
    "gdEventData = { { name = '一', npc = 101, dates = { [7] = true } }, { dates = { [0] = true } },"
    "  { name = '三', datax = 4, reborn = 1, requirelvl = 70 } }"
    "gdEventTime = { { id = 1, starttime = 100, stoptime = 200 }, { id = 2, starttime = 300, stoptime = 400,"
    "  visable = 0 }, { id = 1, starttime = 500, stoptime = 600 }, { id = 15, starttime = 700, stoptime = "
    "800,"
    "  visable = 1 } }"
    "gdEventInstance = { 9, 3 } gdEventAllDay = {} gdEventWeek = { { eid = 3 }, { eid = 8 } }"
    "gdWorldBoss = { 301 } gdMapBoss = {}";

} // namespace

TEST_CASE("an activity runs during each of its time slots on its weekdays") {
    Game game;
    game.load(tables);
    // A slot includes its stop second: 200 is in, 201 is out. Activity 1 is listed for day 7 and
    // so rests on Monday, while activity 2 runs then through its key 0. Activity 3 has no slot at
    // all, hence -1.
    const struct {
        std::int64_t time;
        int activity, state;
    } cases[] = {{99, 1, 0},  {100, 1, 1},       {200, 1, 1},       {201, 1, 0},
                 {550, 1, 1}, {day + 150, 1, 0}, {day + 350, 2, 1}, {150, 3, -1}};
    for (const auto& [time, activity, state] : cases)
        CHECK(g_get_activity_state(sunday + time, activity) == state);
    CHECK(g_get_gcz_state(day + 699) == 0);
    CHECK(g_get_gcz_state(day + 800) == 1);
    CHECK(g_get_gcz_state(day + 801) == 2);
}

TEST_CASE("each time slot of an activity is announced once until the client data is reloaded") {
    Game game;
    game.load(tables);
    // Four slots less the one with visable = 0.
    CHECK(get_time_activity_visible_cnt() == 3);
    CHECK_FALSE(g_check_dailyevent(sunday + 350));
    CHECK(g_check_dailyevent(sunday + 150));
    set_event_daily();
    CHECK_FALSE(g_check_dailyevent(sunday + day + 150));
    // This second falls into the third slot, which belongs to activity 1 like the first but is
    // announced on its own.
    CHECK(g_check_dailyevent(sunday + 550));
    reload_client_data();
    game.load(tables);
    CHECK(g_check_dailyevent(sunday + 150));
}

TEST_CASE("the activity lists return names, levels and positions, and report unknown views and activities") {
    Game game;
    game.load(tables);
    // Rows count from 1 and hidden slots count too: row 3 is the slot at 500, not the one of
    // activity 15.
    CHECK(activity_get_activity_name(time_activity, 3) == "一");
    CHECK(activity_get_activity_npc(time_activity, 1).name == "村长");
    CHECK(activity_get_activity_level(week_activity, 1).level == 70);
    CHECK(activity_get_activity_enter_max(daily_dungeon, 2) == 4);
    CHECK(activity_get_boss_map_id(world_boss, 1).mapName == "焰心谷");
    CHECK(activity_get_boss_map_id(scene_boss, 1).mapName == "scene");
    CHECK(activity_get_activity_name(world_boss, 2) == "Boss2");
    // Activity 3 is in both gdEventInstance and gdEventWeek, and the dungeon list wins.
    CHECK(activity_get_activity_type(3) == daily_dungeon);
    CHECK(activity_get_activity_type(8) == week_activity);
    // Positions come back counted from 0, so the second of { 9, 3 } gives 1.
    CHECK(activity_get_activity_index(daily_dungeon, 3) == 1);
    CHECK_FALSE(activity_get_activity_index(daily_dungeon, 1));

    gdvorlen::set_data("activity", "unstart_id", 2);
    CHECK(activity_get_activity_index(time_activity, 1) == 2);
    gdvorlen::set_data("activity", "state_1", 1);
    CHECK(activity_get_activity_index(time_activity, 1) == 0);

    CHECK(activity_get_activity_reward(world_boss, 1).empty());
    CHECK(activity_get_activity_name(daily_dungeon, 1).empty());
    CHECK(game.takeErrors() == std::vector<std::string>{"activity_get_activity_reward, unknown viewType:3",
                                                        "get_activity_data, unknown activityID:9"});
}

TEST_CASE("the forbidden land's floors are read across two properties, and its price doubles each time") {
    Game game;
    gdvorlen::set_data("scene", "scene_id", 546 + 48);
    cb_set_scene_prop(SceneProp::bsjd_boss_state, std::int64_t{0b1101} << 47);
    cb_set_scene_prop(SceneProp::bsjd_boss_state2, 0b1110);
    // Bits 47 to 49 of the first property give 101, and bits 0 to 2 of the second give 110 above
    // them. The bits set next to these, 50 and 3, must not leak into the result.
    CHECK(activity_bsjd_state() == 0b110101);
    CHECK(g_get_bsjd_gold(1) == 0);
    CHECK(g_get_bsjd_gold(9) == 12800);
    // 0 stands for the step after 9: 2 x 12800 = 25600.
    CHECK(g_get_bsjd_gold(0) == 25600);

    game.load("gdMaps = { [1080] = { eventid = 7 } }");
    CHECK(g_get_clone_double_saodang_price(1085) == 110);
    CHECK(g_get_clone_double_price(1080) == 50);
    gdvorlen::set_sub_data("activity", "ex_data_list", 7, "ex_data_z", 20);
    CHECK_FALSE(g_get_clone_double_saodang_price(1080));
}

TEST_CASE("brackets in a player's name don't break the text of a battle record") {
    Game game;
    CHECK(plainText(activity_get_arena_record(false, "a][rb", true, true)) == "你挑战a][rb，你胜利了！");
    CHECK(plainText(activity_get_arena_record(true, "b", false, false)) == "新战报：b挑战你，你失败了。");
    CHECK(plainText(activity_get_treasure_record("a][rb")) == "a][rb 获得了");
}
