// The cross-server arena, and the PK mode.
#include "logic/activity/arena.h"
#include "core/other_players.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/sample/maps.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/world/scene_props.h"
#include "value/run.h"

namespace {

constexpr int season = 5120, secondsToMatch = 20, scoreOfWin = 30;

// Puts the role in the middle of a running season, which began 10 days ago and ends in 20.
const SampleData arenaSeason([](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    setWorldData(season, now - 10 * Seconds::day, 1);
    setWorldData(season, now + 20 * Seconds::day, 2);
    setCounter({EID::mbkfjjc}, 860);
    setCounter({EID::mbkfjjc, 'y'}, 27);
    // Five is just what the daily reward below asks for, so it can be claimed from the start.
    setCounter({EID::mbkfjjcpp}, 5);
    setCounter({EID::mbkfjjcreward}, 0b1110);
});

// The role is in the second camp, which wins.
void playMatch(Host& host) {
    using namespace SceneProp;
    // Has to come first, because entering a map closes the windows and would take the score panel
    // with it.
    host.enterMap(trialGround);
    addCounter({EID::mbkfjjc}, scoreOfWin);
    addCounter({EID::mbkfjjc, 'y'});
    addCounter({EID::mbkfjjcpp});
    cb_set_scene_prop(jjc3v3_win_faction, 2);
    // Slots 0 to 2 are the losing camp 1 and slots 3 to 5 the winning camp 2. The role takes slot
    // 3 in place of the sample player with that index, so the sample needs at least six players.
    for (int slot = 0; slot < 6; ++slot) {
        const SamplePlayer& other = samplePlayers()[slot];
        const bool own = slot == 3, won = slot >= 3;
        // The properties of one kind are addressed as the first one plus the slot, so their six
        // numbers must follow each other.
        cb_set_scene_prop(jjc3v3_list_faction_1 + slot, won ? 2 : 1);
        cb_set_scene_prop(jjc3v3_list_name_1 + slot, own ? host.role.name : other.name);
        cb_set_scene_prop(jjc3v3_list_job_1 + slot, own ? host.role.job : other.job);
        cb_set_scene_prop(jjc3v3_list_combat_1 + slot,
                          own ? HeroData::getProp(EntityProp::attr_combat_data_num) : other.combat);
        cb_set_scene_prop(jjc3v3_list_killnum_1 + slot, slot);
        // Spreads the scores around the role's own: slot 0 gets 45 less, slot 3 exactly the same
        // and slot 5 gets 30 more.
        cb_set_scene_prop(jjc3v3_list_score_1 + slot, arenaScore() + 15 * (slot - 3));
        cb_set_scene_prop(jjc3v3_list_addscore_1 + slot, won ? scoreOfWin : 5);
    }
    openScreen("PvpScorePanel");
}

Run<int> applications; // numbers applications and cancellations, because only the latest one is valid

const FunctionRule matching(FuncProp::applyKFJJC, [](const Request& request) {
    notifyFunction(FuncProp::applyKFJJC, Error::Success, request.x);
    // Cancellations count too. Apply (1), cancel (2): the match that waits with number 1 finds 2
    // and doesn't start. Applying again makes it 3, so only the newest wait leads to a match.
    const int number = ++*applications;
    if (request.x != 1) return;
    whileOnMap(secondsToMatch, [number] {
        if (*applications == number) playMatch(Host::current());
    });
});

const FunctionRule dailyReward(FuncProp::kfjjc_pipeiReward, [](const Request&) {
    require(eventCounter(EID::mbkfjjcpp).x >= 5, Refused::NothingToClaim);
    claimTier(Counter{EID::mbkfjjcpp, 'y'}, 1);
    giveReward({40164, 20, true});
});

const FunctionRule tierRewards(FuncProp::kfjjc_scoreReward, [](const Request& request) {
    // Accepts tiers from 1 up to the role's own one, which also keeps the table lookup below
    // within the reached rows.
    require(request.x >= 1 && request.x <= ownArenaTier().number, Refused::NothingToClaim);
    // The tier is shifted by one here: tier 3 is claimed as 4.
    claimTier(Counter{EID::mbkfjjcreward}, request.x + 1);
    giveRewards(gdPVPReward[request.x]["reward"], {"sid", "count", "isBind"});
});

// Ranks the players of the sample. The role comes last, so it just misses the list of all. Every second
// player is on the role's server.
const ServerRule lists(Network::MsgGetWorldCrossArenaChartRequest, [](const Request& request) {
    using namespace ArenaField;
    const int type = static_cast<int>(request.x), version = 7;
    const bool ofAll = type == arenaListOfAll;
    const std::vector<SamplePlayer> players = allPlayers();
    int row = 0, lead = static_cast<int>(players.size()); // lead: the places between a player and the role
    // Clears the list before it is filled, so that rows of an earlier answer don't mix with the
    // new ones.
    g_pvp_rank_data_clear(type);
    for (const SamplePlayer& player : players) {
        // Lowered before it is used: with 8 players the first has a lead of 7, and the role, as
        // the last, has 0.
        --lead;
        const bool isOnOwnServer = lead % 2 == 0;
        // The list of all leaves out only the role. The server's list leaves out odd leads, so the
        // role with its lead of 0 stays in.
        if (ofAll ? lead == 0 : !isOnOwnServer) continue;
        // Counted after the skip, so the places have no gaps.
        ++row;
        g_pvp_rank_data_addIntData(type, row, Place, row);
        g_pvp_rank_data_addStrData(type, row, Name, player.name);
        g_pvp_rank_data_addStrData(type, row, Server,
                                   isOnOwnServer ? CommonFunc::getServerName() : "落霞二区");
        g_pvp_rank_data_addIntData(type, row, Job, player.job);
        // Falls by 55 a place and ends at the role's own score, so the order of the rows agrees
        // with the scores.
        g_pvp_rank_data_addIntData(type, row, Score, arenaScore() + 55 * lead);
    }
    g_pvp_rank_setVision(type, version);
    // Sent once the rows and the version are in place. The fourth value is the role's place: the
    // last row of the server's list, or 0 in the list of all, where it is missing.
    g_dispatcherEvent("msg_finish", "HandleMessageGetWorldChartPvpRankNotify", "",
                      {0, type, version, ofAll ? 0 : row, 0});
});

const ServerRule modes(Network::MsgSetPlayerPkModeRequest, "HandleMessageSetPlayerPkModeResponse",
                       [](const Request& request) { setProp(EntityProp::attr_pkmode, request.x); });

const MainControl entries([](Host& host) {
    const auto add = [&host](const char* word, float x, const char* screen) {
        auto& button = host.interface.add<Button>("", word);
        button.setTitleSize(18);
        button.setSize({56, 33});
        button.setPosition({x, 20});
        // Captures the pointer and not the text. This works because both names are literals, which
        // live as long as the program.
        button.onTap([screen] { openScreen(screen); });
    };
    add("模式", 1040, "PkModePanel");
    add("竞技", 1100, "PvpArenaPanel");
});

const DrawerRow finished{"竞技场", "比赛结束", playMatch, "PvpScorePanel"};

const Step popped = way::wait(0.5);
// The taps "模式" and "竞技" find the buttons by the words given above. Longer routes build on shorter
// ones: the reward panel goes through the ranking, and that through the arena.
const Way ways[] = {{"PkModePanel", {way::tap("模式")}},
                    {"PvpArenaPanel", {way::tap("竞技"), popped}},
                    {"PvpDanPanel", {way::to("PvpArenaPanel"), way::tap("Button_DanTip"), popped}},
                    {"PvpRankPanel", {way::to("PvpArenaPanel"), way::tap("Button_IntegralRank"), popped}},
                    {"PvpRewardShowPanel", {way::to("PvpRankPanel"), way::tap("Label_Reward")}}};

} // namespace

std::string CommonFunc::getServerName() { return "落霞一区"; }
