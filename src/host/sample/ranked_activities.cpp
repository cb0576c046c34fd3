// Activities that rank their players: the rivals gain a little every few seconds, and so does the role. They
// end with a victory that is the same for everybody.
#include "host/desk/drawer.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/runtime/store.h"
#include "logic/world/scene_props.h"

namespace {

using namespace SceneProp;

constexpr const char* rivals[] = {"风清扬",   "夜雨声烦", "一叶知秋", "醉卧沙场",
                                  "小楼听雨", "剑指苍穹", "白衣卿相", "长安故里"};
constexpr int arenaSeconds = 1800, contestSeconds = 300, roundSeconds = 3;

struct Contest {
    // Each is the first of eight consecutive scene properties, one for each rival.
    int names, values;
    std::int64_t step;
    int ownValue = 0; // a member of EntityProp; the role stays outside the top ten
};

void playRound(Contest contest, int round) {
    const int count = std::ssize(rivals);
    for (int k = 0; k < count; ++k) {
        cb_set_scene_prop(contest.names + k, rivals[k]);
        // The factor runs from 9 for the first rival to 2 for the last, so their order never
        // changes and the role, with factor 1, stays behind. With a step of 5, the second round
        // gives 90 down to 20, and the role has 10.
        cb_set_scene_prop(contest.values + k, contest.step * round * (count + 1 - k));
    }
    if (contest.ownValue) setProp(contest.ownValue, contest.step * round);
    msgChange("HandleMessageUpdScenePropsNotify");
    // Each round schedules the next one, with the contest copied because this call has ended by
    // then.
    whileOnMap(roundSeconds, [=] { playRound(contest, round + 1); });
}

MapSetup arena(int map, int event, std::vector<std::string> screens, Contest contest) {
    return {
        .map = map, .event = event, .seconds = arenaSeconds, .screens = std::move(screens), .entered = [=] {
            // Rounds and fight start together on entry. The lambdas copy the values of arena,
            // which has long returned when they run.
            playRound(contest, 1);
            fight(contestSeconds, [=](int seconds) { celebrate({.event = event, .map = map}, seconds); });
        }};
}

// The last contest names no own value, so playRound sets no score for the role there.
const MapRule arenas[] = {
    arena(1301, EID::sjbs, {"WordBossPanel"},
          {sjbs_rank_name_start, sjbs_rank_dmg_start, 13717, EntityProp::sjbs_my_dmg}),
    arena(1302, EID::yzlxc, {"yzlxTipsPanel"},
          {yzlxc_rank_name_start, yzlxc_rank_score_start, 5, EntityProp::yzlxc_my_score}),
    arena(1303, EID::bhsh, {"inspirepanel", "LeaderBoardPanel"}, {bhsh_rank1_name, bhsh_rank1_score, 120}),
};

// Each inspiration makes the buff stronger and starts its time again.
const FunctionRule inspires(FuncProp::word_boss_inspire, [](const Request& request) {
    constexpr int buff = 4002, step = 5, most = 100, lasts = 900, cannotInspire = 18048;
    const std::int64_t attack = gdvorlen::get_sub_data("hero", "buff_list", buff, "buff_datax").num();
    // Checked before payment, so a refusal costs nothing. In steps of 5, the buff goes from 95 to
    // 100, and the next request is refused.
    require(attack + step <= most, cannotInspire);
    if (request.x)
        pay(ingots, 10);
    else
        pay(coins, 10000);
    gdvorlen::set_sub_data("hero", "buff_list", buff, "buff_datax", attack + step);
    giveBuff(buff, lasts);
});

const DrawerRow rows[] = {
    {"日常活动", "行会守护", [](Host&) { enterEvent(EID::bhsh); }, "LeaderBoardPanel inspirepanel"},
    {"日常活动", "行会守护结果", way::open("bhshfinal"), "bhshfinal"},
    {"日常活动", "换队倒计时", way::toggle("jqldteamchange"), "jqldteamchange"},
    {"日常活动", "尸王倒计时", way::open("TimeCountDownPanel", 10)},
};

// The first way finds its drawer row by the label, so the two texts must be changed together.
const Way ways[] = {{"TimeCountDownPanel", {way::drawer("尸王倒计时"), way::wait(1)}},
                    {"WordBossPanel", {way::to("WordBossPanel1"), way::tap("Button_YB_0_0")}},
                    {"yzlxTipsPanel", {way::to("YezhanlxPanel"), way::tap("Button_go")}}};

} // namespace
