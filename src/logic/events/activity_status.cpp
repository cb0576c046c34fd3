/*
 * Puts the state of the current activity into coloured blocks of text and sends them.
 * activity_build_activity_state is the entry: it finds the activity in the texts table, runs that
 * row's function or else lists the instance's bosses, and sendTime then adds a countdown. The
 * functions read scene properties, hero properties and tables afresh on each call. Two things last
 * between calls: the sky ladder's countdown, which is written back to the scene, and the maze's
 * portals in sharedState, which g_szmg_enter_portal_add records when the map changes.
 */
#include "logic/events/activity_status.h"

#include "core/application.h"
#include "core/area_checker.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/gd_game.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/events/status_text.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/time_text.h"
#include "logic/world/map_rules.h"
#include "logic/world/scene_props.h"
#include "value/text.h"

#include <algorithm>

using namespace EntityProp;
using namespace SceneProp;
using namespace StatusText;
using enum Ink;

namespace {

constexpr const char* spacer = "       \n";

std::int64_t own(int property) { return HeroData::getProp(property); }
std::int64_t scene(int property) { return cb_get_scene_prop(property).num(); }
// Negative once the moment has passed. The property must hold a world time, not a number of
// seconds left.
std::int64_t secondsUntil(int property) { return scene(property) - CommonFunc::getWorldTime(); }
Value currentMap() { return gdMaps[storedSceneID()]; }
std::int64_t currentFloor() { return currentMap()["sp_datax"].num(); }
std::string monsterName(std::int64_t monster) { return gdMonsters[monster]["name"].text(); }
std::string line(const Value& value) { return value.text() + "\n"; }

std::string nameOrNone(int property) {
    const Value name = cb_get_scene_prop(property);
    // The number 0 in place of a name means that nobody holds the title or item.
    return name == 0 || name.isText("") ? "无" : name.text();
}

// Red marks a boss that is done with, and green one that can still be killed.
Segment killed(bool isDead, const std::string& before, const char* after = "") {
    return {before + (isDead ? "已击杀" : "未击杀") + after, isDead ? red : green};
}

void append(Block& block, const Block& more) { block.insert(block.end(), more.begin(), more.end()); }

// Instances and floors.

void instanceBosses() {
    const Value bosses = gdvorlen::get_data("scene", "fuben");
    // On a floor that the player has already mastered, the bosses go by a common title instead of
    // their own names.
    const bool areGuardians = currentMap()["eventid"] == EID::ctg && hasMasteredFloor(currentFloor());
    // The keys are monster ids. A count above 0 means that the boss still lives, which reads as 0
    // of 1 defeated.
    for (const Key& boss : bosses.keys()) {
        const Value monster = gdMonsters[boss];
        const std::string name = monster ? monster["name"].text() : "NA[" + boss.text() + "]";
        send({{areGuardians ? "守关神将" : name, yellow},
              {bosses[boss]["count"].num() > 0 ? "击败:  [0/1]" : "击败:  [1/1]", green}});
    }
}

void demonHall() {
    constexpr int proof = 51012;
    constexpr struct {
        int proofs;
        const char* reward;
    } handIns[] = {{2, "(单倍奖励)\n"}, {5, "(两倍奖励)\n"}, {12, "(四倍奖励)"}};

    Block text{{"血煞骨将", yellow},
               killed(scene(cmd_boss_is_dead) == 1, "  ", "\n"),
               {"当前拥有猎魔之证：" + line(CommonFunc::getItemCount(proof)), yellow}};
    // The price grows with each hand-in. After two of them next is 3, so the offers are 6, 15 and
    // 36 proofs. Past the activity's limit no offers are listed.
    const std::int64_t next = eventCounter(EID::qschumo).x + 1;
    if (next <= get_activity_data_x(EID::qschumo))
        for (const auto& [proofs, reward] : handIns)
            append(text, {{format("上交%d个猎魔之证", proofs * next), yellow}, {reward, green}});
    send(text);
}

void valleyWaves() {
    std::int64_t minions = 0, bosses = 0, experience = 0;
    for (int wave = 1; wave <= 5; ++wave) {
        // The rows depend on the star level as well as the wave, so the totals below hold for the
        // player's chosen difficulty.
        const Value row = gdJYFBMapInfo[wave][own(attr_jyfb_star)];
        const std::int64_t count = row["cnt"].num(),
                           kind = gdMonsters[row["monsterID"].num()]["isBoss"].num();
        if (kind == 0) minions += count;
        if (kind == 1) bosses += count;
        // Experience is per monster: 10 monsters worth 50 each add 500. Monsters that are neither
        // kind 0 nor kind 1 still count here.
        experience += count * row["exp"].num();
    }
    send({{"当前波数:", yellow},
          {format("%d/5\n", scene(jyfb_wave_cnt)), green},
          {"消灭目标:", yellow},
          {format("小怪 %d/%d\n", scene(kill_monster_cnt), minions), green},
          {"消灭目标:", yellow},
          {format("BOSS %d/%d\n", scene(kill_boss_cnt), bosses), green},
          {"经验:", yellow},
          {format("%d/%d", own(attr_jyfb_exp), experience), green}});
}

void valleyWave() {
    send({{"当前波数:", yellow},
          {format("%d/1\n", scene(jyfb_wave_cnt)), green},
          {"获得经验:", yellow},
          {line(own(attr_jyfb_exp)), green}});
}

// The lords' flags are consecutive properties: lord 1 reads swmy_boss_dead itself and lord 4 the
// property three above it.
std::string lordKilled(int lord) { return scene(swmy_boss_dead + lord - 1) == 1 ? "(1/1)\n" : "(0/1)\n"; }

void topTreasureFloor() {
    Block text{{"已达到最顶层\n", yellow}, {"本层领主\n", white}};
    const Value lords = currentMap()["monsters"];
    // Stops at the first empty slot, so a floor with two lords gets two lines.
    for (int lord = 1; lord <= 4 && lords[lord]; ++lord)
        text.push_back({monsterName(lords[lord]["id"].num()) + lordKilled(lord), green});
    send(text);
}

void treasureFloor() {
    // The table has a row for each floor, so its length is the number of the top one. This must
    // come before the lookup of the next floor, which the top floor doesn't have.
    if (currentFloor() >= std::int64_t(gdSwmyData.value().length())) return topTreasureFloor();
    const Value next = gdSwmyData[currentFloor() + 1];
    const std::int64_t tokens = CommonFunc::getItemCount(next["reqsid"].num()), needed = next["reqcnt"].num();
    send({{"本层通关需求:\n", yellow},
          {"闯关夺宝之证", white},
          {format("(%d/%d)\n", tokens, needed), tokens >= needed ? green : red},
          {"本层领主", white},
          {lordKilled(1), green},
          {"下层奖励:", yellow},
          {format("%sx%d", gdItems[next["rewardsid"].num()]["name"], next["rewardcnt"]), white}});
}

void materialInstance() {
    // Status 1 means that the boss is still to be killed. The same 0 or 1 is the count in the text
    // and the last field of the segment.
    const int kills = scene(clfb_boss_status) != 1;
    send({{format("消灭目标：(%s%d/1)", monsterName(scene(clfb_boss_sid)), kills), yellow, 16, kills}});
}

std::string ladderRequirement(const Value& floor) {
    const std::int64_t rebirths = floor["req_reborn"].num(), level = floor["req_lvl"].num();
    // Without a level there is no requirement, whatever the number of rebirths says.
    if (level <= 0) return "无";
    return rebirthLevelText(rebirths, level);
}

void skyLadder(std::int64_t floor) {
    // Unlike prepare_time, this property holds the seconds left rather than a world time, so it
    // isn't compared with the clock.
    const std::int64_t left = std::max<std::int64_t>(0, scene(refresh_next_monster_time));
    // Bit floor-1 records that the first reward was taken. On floor 3 with flags of 4 that bit is
    // set, and the normal rewards are shown.
    const bool isFirst = !isClaimed(own(attr_yctt_reward_status), static_cast<int>(floor));
    const Value rewards = gdYCTTData[floor];
    Block text{
        {"进入下一层时间:", yellow},
        {line(clockText(left)), green},
        {"当前层数:", yellow},
        {line(floor), green},
        {"下层进入条件:", yellow},
        {line(ladderRequirement(gdYCTTData[floor + 1])), green},
        {"本关奖励:\n", yellow},
        {format("英雄经验:%d\n", isFirst ? rewards["firstHeroExp"] : rewards["normalHeroExp"]), white}};
    for (const Value& item : (isFirst ? rewards["firstItem"] : rewards["normalItem"]).list())
        text.push_back({format("%sx%d\n", item["name"], item["count"]), white});
    send(text);
    // The scene doesn't count down by itself. A call that finds 90 shows 90 and stores 89, so an
    // extra call within the same second would make the clock run fast.
    cb_set_scene_prop(refresh_next_monster_time, std::max<std::int64_t>(0, left - 1));
}

void crossMaze() {
    const std::map<int, int>& portals = sharedState->tSzmgEnterPortal.portals;
    std::string taken;
    // Walks up from floor 1 and stops at the first floor without a portal, so records for floors
    // 1, 2 and 4 show only the first two. Portals 3 and 1 give "3、1" and a line break.
    for (int floor = 1; portals.contains(floor); ++floor)
        taken += std::to_string(portals.at(floor)) + (portals.contains(floor + 1) ? "、" : "\n");
    send({{"当前层数:", yellow},
          {line(currentFloor()), green},
          {"已走正确迷宫入口:\n", yellow},
          {taken, green}});
}

void guildRealm() {
    const std::int64_t floor = currentFloor();
    // The gift table has one row per floor, so its length is the top floor.
    const bool isTop = floor >= std::int64_t(gdBhmjGift.value().length());
    Block text{{"当前层数: ", yellow}, {line(floor), green}, {isTop ? "已到达最高层" : "下层奖励: ", yellow}};
    for (const Value& item : gdBhmjGift[floor + 1]["items"].list())
        text.push_back({format("%s %d\n", item["name"], item["count"]), white});
    send(text);
    // A row in texts replaces the default list of bosses, so this realm has to send it itself.
    instanceBosses();
}

void vipFloor() {
    constexpr int top = 11;
    // Map 559 is floor 1 and map 569 is floor 11. Floor 3 asks for level 65 to go on, and floor 10
    // for level 100. On maps outside that range the text stays empty.
    const int floor = storedSceneID() - 558;
    std::string text = floor == top ? "已到达最高层" : "";
    if (floor >= 1 && floor < top) text = format("进入下一层需要等级达到%d", 50 + 5 * floor);
    send({{text, yellow, 17}});
}

// The order of the monsters matters: the first belongs to bit 0 of the flags, the second to bit 1,
// and so on.
void tortoiseIsland(std::initializer_list<int> monsters, int killedFlags) {
    Block text{{"消灭目标：\n", yellow}};
    int number = 0;
    for (const int monster : monsters)
        text.push_back(
            {monsterName(monster) + (isClaimed(scene(killedFlags), ++number) ? ": 1/1\n" : ": 0/1\n"),
             green});
    text.push_back({format("当前灵力值:%d", own(attr_magic_value)), green});
    send(text);
}

void skySanctum() {
    Block text;
    // Monsters 4902 to 4905 belong to bits 0 to 3 of the scene's flags. The last line has no break
    // after it.
    for (int boss = 1; boss <= 4; ++boss)
        append(text, {{"    " + monsterName(4901 + boss), yellow, 18},
                      killed(isClaimed(scene(prop_scene_datax), boss), "    ", boss < 4 ? "\n" : "")});
    send(text);
}

void skyPavilion() {
    Block text;
    // Chests are monsters too, 2601 to 2603, and bits 0 to 2 tell which are taken.
    for (int chest = 1; chest <= 3; ++chest) {
        const bool isTaken = isClaimed(scene(prop_scene_datax), chest);
        append(text, {{"   " + monsterName(2600 + chest), yellow, 18},
                      {isTaken ? "    已领取\n" : "    未领取\n", isTaken ? red : green}});
    }
    send(text);
}

// Events on open maps, guild events and the escort.

void camping() {
    const std::int64_t gathered = own(attr_wqpd_all_exp);
    // The multiplier falls as experience gathers: 5 below the first limit, 2 below the second,
    // then 1. The second limit must be the larger one, or the 2 would never show.
    const int times = gathered < gdPDLGConfig["pd_5b_exp"].num()   ? 5
                      : gathered < gdPDLGConfig["pd_2b_exp"].num() ? 2
                                                                   : 1;
    send({{"累积经验：", yellow},
          {line(gathered), green},
          {spacer, yellow},
          {"累积内功：", yellow},
          {line(own(attr_wqpd_all_neigong)), green},
          {spacer, yellow},
          {format("         %d", times), green},
          {"倍经验时间", yellow}});
}

Segment beachMultiplier() {
    const auto [x, y] = GameData::getRolePosition();
    // The inner area lies within the outer one, so it has to be tested first: a player at (45, 45)
    // is in both and gets 5, while one at (30, 30) gets 2.
    if (AreaChecker::isinAreaEx({{39, 40}, {51, 40}, {51, 50}, {39, 50}}, x, y)) return {"5倍", orange};
    if (AreaChecker::isinAreaEx({{26, 61}, {26, 28}, {63, 28}, {63, 61}}, x, y)) return {"2倍", green};
    return {"1倍", white};
}

void beach() {
    send({{"当前区域：", orange},
          beachMultiplier(),
          {" 经验区域\n", white},
          {" \n", orange},
          {"累积经验：", orange},
          {own(attr_stdb_exp), green},
          {" 经验", white}});
}

void lastStanding() {
    // The number of players left means nothing during preparation. sendTime still shows that
    // countdown afterwards.
    if (secondsUntil(prepare_time) > 0) return send({});
    send({{"当前玩家剩余：", yellow},
          {format("%d/%d\n", scene(txdy_player_cnt), scene(txdy_player_allcnt)), green}});
}

void pointHolding() {
    constexpr int untilPointsCount = 1910; // countdown in the scene; below 0 once the points multiply
    const std::int64_t left = scene(untilPointsCount);
    const auto [x, y] = GameData::getRolePosition();
    Block text;
    if (left > 0) text = {{"多倍泡点倒计时：", yellow}, {line(clockText(left)), green}};
    // The player's position counts only once left is below 0. At exactly 0 the countdown is gone
    // but the multiplier is still 1.
    append(text, {{"当前占点倍数:", yellow},
                  {format("%d倍\n", left < 0 ? pointMultiplier(x, y) : 1), green},
                  {"获得威望:", yellow},
                  {line(own(jqbg_get_pres)), green},
                  {"获得经验:", yellow},
                  {line(own(jqbg_get_exp)), green},
                  {"说明:", yellow},
                  {"2倍点12个,3倍点4个,5倍点1个", white}});
    send(text);
}

// A rank of 0 or less means unranked and leaves the place blank, but keeps the line break. The
// score has none, so a caller that adds more text must pass one with it.
Block standing(std::int64_t rank, const Value& score) {
    return {{"我的排名: ", yellow},
            {rank > 0 ? line(rank) : "\n", green},
            {"我的积分: ", yellow},
            {score, green}};
}

void killScore() { send(standing(own(yzhc_current_rank), own(yzhc_kill_score))); }

void guildGuard() {
    constexpr int bosses[][2] = {{bhsh_boss1_sid, bhsh_boss1_status}, {bhsh_boss2_sid, bhsh_boss2_status},
                                 {bhsh_boss3_sid, bhsh_boss3_status}, {bhsh_boss4_sid, bhsh_boss4_status},
                                 {bhsh_boss5_sid, bhsh_boss5_status}, {bhsh_boss6_sid, bhsh_boss6_status},
                                 {bhsh_boss7_sid, bhsh_boss7_status}};
    // Life can be below 0 in the scene, but is shown as 0.
    const std::int64_t life = std::max<std::int64_t>(0, scene(bhsh_shuijing_current_hp));
    Block text = standing(own(bhsh_current_rank), line(own(bhsh_current_score)));
    append(text, {{"水晶血量", yellow}, {format("(%d/%d)", life, scene(bhsh_shuijing_max_hp)), green}});
    send(text);
    for (const auto& [monster, status] : bosses) {
        // The first slot without a monster ends the list, so a boss in a later slot would not be
        // shown.
        if (scene(monster) <= 0) break;
        // Here status 0 means dead, while in the demon hall 1 does.
        send({{monsterName(scene(monster)) + " ", yellow}, killed(scene(status) == 0, " ")});
    }
}

void escort() {
    // The cart's name is found by a key with its number: cart 2 reads convoyBeautyTarget2.
    const std::string cart = format("convoyBeautyTarget%d", own(attr_meinvhusong_mid));
    send({{"当前镖车：", yellow}, {getLayoutString("activity", cart), green}});
    send({{"提交NPC：", yellow}, {cb_get_npc_name(gdGame::girlSubmitNPC()), green}});
    send({{"（点击自动寻路）", green}});
}

void siege() {
    const int map = storedSceneID();
    send({{"当前占领行会:", orange}, {nameOrNone(gcz_seize_guild), green}});
    send({{"占领时间:", green}}, occupationTime);
    send({{format("当前区域:%s", map == 555 ? "三倍经验区" : map == 554 ? "五倍经验区" : ""), green}});
    send({{"攻城积分", orange}});
    for (int row = 1; row <= 20; ++row) {
        // Names and scores lie in two parallel ranges, and the first row is one past each begin. A
        // row that lacks either is skipped without ending the list.
        const Value name = cb_get_scene_prop(gcz_score_name_begin + row);
        const Value score = cb_get_scene_prop(gcz_score_score_begin + row);
        if (name != 0 && score != 0) send({{name.text() + ":", white}, {score, green}});
    }
    // The siege sends its own countdown, which is why sendTime leaves it out once preparation is
    // over.
    send({{"剩余时间:", green}}, countDown);
}

void robbery() {
    // Both coordinates at -1 mean that the cart has arrived. Its life and the holder no longer
    // matter then.
    if (scene(qmjb_biaoche_posx) == -1 && scene(qmjb_biaoche_posy) == -1)
        return send({{"镖车已到达终点 \n", yellow}, {"劫镖失败 \n", yellow}});
    // The name is read only if there is an owner.
    const Value holder = scene(qmjb_curequip_owner) ? cb_get_scene_prop(qmjb_curequip_owner_name) : "无";
    send({{format("镖车血量： %d/7000\n", scene(qmjb_biaoche_hp)), yellow},
          {"极品装备持有者 \n" + holder.text(), yellow}});
}

void corpseKingHall() {
    const std::int64_t left = secondsUntil(ghoul_refresh_time);
    // With 125 seconds left this reads 02：05.
    send({{"\n", red},
          {"尸王刷新倒计时：", yellow},
          {left > 0 ? format("%02d：%02d\n", left / 60 % 60, left % 60) : "已刷完\n", green},
          {"技能书持有者：" + line(nameOrNone(ghoul_player_name1)), yellow},
          {"技能书持有者：" + nameOrNone(ghoul_player_name2), yellow}});
    // Opens the big countdown for the last minute. The text is rebuilt every second, so without
    // the check for an open panel it would be opened again each time.
    if (left >= 1 && left <= 60 && !g_pTimeCountDownPanelShow()) openScreen("TimeCountDownPanel", left);
}

// A row of the table below. The second constructor wraps a function that takes no floor, so both
// kinds can stand in one table.
struct ActivityText {
    IdSet activities;
    std::function<void(std::int64_t floor)> send;

    ActivityText(IdSet ids, void (*text)(std::int64_t)) : activities(ids), send(text) {}
    ActivityText(IdSet ids, void (*text)()) : activities(ids), send([text](std::int64_t) { text(); }) {}
};

// The first row whose set holds the activity wins, so an id listed twice would use only the
// earlier row. An activity without a row gets the list of bosses.
const ActivityText texts[] = {
    {{EID::cmd}, demonHall},
    {{EID::jyfb}, valleyWaves},
    {{EID::yxfyzd}, valleyWave},
    {{EID::cgdb}, treasureFloor},
    {{EID::cailiao1, EID::cailiao2, EID::cailiao3, EID::cailiao4, EID::cailiao5, EID::cailiao6},
     materialInstance},
    {{EID::yctt}, skyLadder},
    {{EID::szmg}, crossMaze},
    {{EID::bhmj}, guildRealm},
    {{EID::vipgj}, vipFloor},
    {{EID::wxlgd},
     [] {
         tortoiseIsland({2509, 2510, 2511, 2512, 2513}, wxlgd_five_monster_state);
     }},
    {{EID::wxlgd2},
     [] {
         tortoiseIsland({2514, 2516}, wxlgd_boss_state);
     }},
    {{EID::cqsd}, skySanctum},
    {{EID::cbg}, skyPavilion},
    {{EID::pdlg}, camping},
    {{EID::stdb}, beach},
    {{EID::txdy}, lastStanding},
    {{EID::jqbg}, pointHolding},
    {{EID::jqld}, killScore},
    {{EID::bhsh}, guildGuard},
    {{EID::mnhs}, escort},
    {{EID::gcz}, siege},
    {{EID::qmjb}, robbery},
    {{EID::swd}, corpseKingHall},
};

// For these activities nothing is sent, not even the time. Two of them are known only by the map
// they take place on.
bool hasNoText(int activity) {
    return (activity >= MapID::wmt1 && activity <= MapID::wmt7) || gdMaps[155]["eventid"] == activity ||
           gdMaps[547]["eventid"] == activity;
}

void sendTime(int activity) {
    constexpr IdSet untimed{EID::cangbaoge, EID::gcz, EID::vipgj, EID::cmd};
    constexpr IdSet tight{EID::pdlg, EID::szmg}, tightOnAndroid{EID::jyfb, EID::cqsd, EID::cbg};
    // Preparation comes before the check for untimed activities, so they show this countdown as
    // well.
    if (secondsUntil(prepare_time) > 0)
        return send({{spacer, yellow}, {"     准备时间:", yellow}}, countDown);
    if (untimed(activity)) return;
    Block text;
    // Some texts leave no room for the blank line, a few of them only on Android.
    if (!tight(activity) && !(tightOnAndroid(activity) && Application::isAndroid()))
        text = {{spacer, yellow}};
    text.push_back({"     剩余时间:", yellow});
    send(text, countDown);
}

} // namespace

bool g_pTimeCountDownPanelShow() { return vlscene::listener("TimeCountDownPanel"); }

void activity_build_activity_state(int activity, std::int64_t, std::int64_t y, std::int64_t) {
    if (hasNoText(activity)) return;
    // Without an activity there is nothing to count down, so this returns before sendTime.
    if (activity <= 0) return send({{"当前未参加任何活动。", white}});
    const auto* text =
        std::ranges::find_if(texts, [=](const ActivityText& each) { return each.activities(activity); });
    if (text != std::end(texts))
        text->send(y);
    else
        instanceBosses();
    sendTime(activity);
}

bool activity_has_boss() {
    const Value bosses = gdvorlen::get_data("scene", "fuben");
    // A count that isn't a number is taken as not alive, and an empty table gives true. Counts of
    // 0 and 1 give false, because one boss is left.
    return bosses.isTable() && std::ranges::none_of(bosses.keys(), [&](const Key& boss) {
               const Value count = bosses[boss]["count"];
               return count.isNumber() && count != 0;
           });
}

void g_szmg_enter_portal_add() {
    auto& maze = sharedState->tSzmgEnterPortal;
    // The record belongs to one character. After a switch to another one it starts empty, so the
    // old portals don't mix with the new.
    if (maze.pid != HeroData::getPID()) maze = {.pid = HeroData::getPID()};
    // This is the map that the player has just left, so old_scene_id must already be up to date
    // when this is called.
    const Value left = gdMaps[gdvorlen::get_data("scene", "old_scene_id").num()];
    const int portal = static_cast<int>(own(attr_enter_portal));
    // Other maps lack a floor number or portals and leave the record alone. Leaving the same floor
    // again replaces its portal.
    if (portal && left["sp_datax"] && left["portals"])
        maze.portals[static_cast<int>(left["sp_datax"].num())] = portal;
}
