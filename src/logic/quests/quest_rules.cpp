/*
 * Answers questions about quests from their rows in gdQuests and from the player's current quests,
 * and leads the player on from a tracker entry. For a main quest that waits for another line,
 * awaitedBy finds the other quest, and g_get_special_quest_change_id and g_is_task_do_something
 * act on it. A branch line goes through g_special_quest_handle to leadToGoal, which picks a
 * window, a composition master or a map by the type of the goal. Two values in sharedState are
 * written just before the panels concerned open, so that order matters.
 */
#include "logic/quests/quest_rules.h"

#include "core/common_func.h"
#include "core/gd_game.h"
#include "core/scene_func.h"
#include "core/task_func.h"
#include "logic/events/event_counter.h"
#include "logic/items/composition_master.h"
#include "logic/notices/client_error.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"

#include <algorithm>

using namespace QuestProp;

namespace {

bool hasGift(std::int64_t quest) { return IdSet{1100, 1120, 1140}(quest) && gdQuests[quest]; }
Value tipOf(std::int64_t quest, int index) { return gdQuests[quest]["MoreInfo"][index]; }

// The quest of another line that the current main quest waits for.
QuestOnLine awaitedBy(std::int64_t quest) {
    // The result is empty unless the quest is an unfinished one of the main line with a row in
    // tTaskSpecial. The test against the end of the table has to stay ahead of the use of
    // detour->line.
    const QuestProgress own = g_get_quest_data_ex(quest);
    const auto detour = std::ranges::find(tTaskSpecial, quest, &QuestDetour::quest);
    if (own.line != line_Main || own.state != state_NotFinished || detour == std::end(tTaskSpecial))
        return {};
    return getFirstQuest(detour->line);
}

void open(const char* screen, int value2 = 0, int value3 = 0) {
    hideMainInterface();
    openScreen(screen, value2, value3);
}

// A property that matches none of these does nothing, and the main interface stays visible,
// because only open hides it.
void leadToProperty(std::int64_t property) {
    using namespace EntityProp;
    if (property == attr_achievement_medal_level) return open("MingyurPanel", 1, 2); // the seal's page
    if (property == attr_treasure_lv_bloodjade) return open("BaoWuoUIPanel", 1);
    if (property == attr_treasure_lv_shield) return open("BaoWuoUIPanel", 2);
    if (property == attr_wing_level) return open("MainPanel", 4);
    if (property >= attr_artifact_level_start && property <= attr_artifact_level_end) open("ArtifactPanel");
}

// Only map 137 has a way to travel there, through its guard. For any other map nothing happens,
// apart from the message when the player is already on it.
void leadToMap(std::int64_t map) {
    constexpr int guardedMap = 137, itsGuard = 11121;
    if (SceneFunc::getCurrentMapID() == map) return g_client_errorcode_notify("error_has_in_target_map");
    if (map == guardedMap) SceneFunc::teleportToNpc(itsGuard);
}

void leadToGoal(const Value& quest) {
    struct Window {
        int goal;
        const char* screen;
        int page = 0;
    };
    // The page goes to the screen as value2. A goal that is neither handled below nor listed here
    // opens nothing.
    constexpr Window windows[] = {
        {type_Join_Guild, "GuildPanel"},           {type_GuildDonate, "GuildPanel", 3},
        {type_StrongEquip, "ForgeButtonPanel"},    {type_HeroLvlUp, "ZhanhunMainPanel", 1},
        {type_HeroXiLian, "ZhanhunMainPanel", 2},  {type_RoleReborn, "MainPanel", 5},
        {type_SkillLvlUp, "MainPanel", 2},         {type_MergeStone, "ForgeButtonPanel", 8},
        {type_StoneInsert, "ForgeButtonPanel", 8}, {type_ShopBuy, "ShopPanel", 4},
        {type_TreasureHunt, "TreasureHuntPanel"},  {type_FiveLvlUp, "FivePanel"}};
    constexpr IdSet onMap{type_KillBossMonsterInMap, type_GoToMap, type_CommonMonsterKillInMap};
    // What target means depends on the goal: a property for type_AttrChange, a map id for the
    // types in onMap.
    const std::int64_t goal = quest["type"].num(), target = quest["target_datax"].num();
    if (goal == type_AttrChange) return leadToProperty(target);
    if (onMap(goal)) return leadToMap(target);
    if (goal == type_MergeEquip) return Composition::goToMaster(Composition::Equipment);
    if (goal == type_MergeSkillBook) return Composition::goToMaster(Composition::Goods);
    if (goal == type_RoleReborn && !gdGame::getFunctionIsOpen("main_zhuan_sheng")) return;
    if (goal == type_TreasureHunt && CommonFunc::NewCheckIOSisInReview()) return;
    // Merging and inserting stones open the same page 8 of ForgeButtonPanel. This tag is the only
    // difference between them here.
    if (goal == type_MergeStone) sharedState->g_dOpenHeChengPanelTag = 2;
    const auto window = std::ranges::find(windows, goal, &Window::goal);
    if (window != std::end(windows)) open(window->screen, window->page);
}

} // namespace

bool g_quest_do_other(std::int64_t quest, std::int64_t) {
    const Value other = gdQuests[quest]["other"];
    // A row without `other` gives false, whatever state the quest is in.
    return other && other.num() == g_get_quest_state(quest);
}

bool g_is_quest_can_do_next(std::int64_t line, std::int64_t nextLine, std::int64_t nextState,
                            std::int64_t nextGoal) {
    return QuestTable(line) && QuestTable(nextLine) && nextState == state_NotFinished &&
           QuestTypeTable(nextGoal);
}

std::int64_t g_get_special_quest_change_id(std::int64_t quest) {
    const QuestOnLine awaited = awaitedBy(quest);
    // A quest without a detour comes back unchanged only as long as the missing state of an empty
    // entry reads as state_Submited. Otherwise the id of the empty result would be returned.
    return awaited.entry["state"].num() != state_Submited ? awaited.id : quest;
}

bool g_is_task_do_something(std::int64_t quest) {
    const QuestOnLine awaited = awaitedBy(quest);
    // Stricter than g_get_special_quest_change_id: an awaited quest that is available or finished
    // is still returned there, but starts no travel here.
    if (awaited.entry["state"].num() != state_NotFinished) return false;
    CommonFunc::dealwithQuest(awaited.id);
    return true;
}

bool g_is_task_show_tips(std::int64_t quest) { return gdQuests[quest]["showMoreInfo"].num() == 1; }
// Doesn't look at whether the gift is claimed. Once quest 1100 has had its gift claimed, both this
// and g_is_task_show_gift are false.
bool g_is_task_show_tips_ex(std::int64_t quest) { return !hasGift(quest); }
bool g_is_task_show_gift(std::int64_t quest) {
    return hasGift(quest) && !isClaimed(HeroData::getProp(EntityProp::attr_os_fight_tehui_hasget), 1);
}

int g_get_task_show_tips_num(std::int64_t quest) {
    return static_cast<int>(gdQuests[quest]["MoreInfo"].length());
}
std::string g_get_task_show_tips_text(std::int64_t quest, int index) {
    return tipOf(quest, index) ? tipOf(quest, index)["text"].text() : "NA";
}
QuestTip g_get_task_show_tips_data(std::int64_t quest, int index) {
    return {tipOf(quest, index)["type"].num(), tipOf(quest, index)["npcid"].num()};
}

bool g_check_gongxun_is_exist(std::int64_t) {
    return getFirstQuest(line_Gongxun).entry["state"].num() != state_Submited;
}

bool g_get_is_special_questid(std::int64_t quest, std::int64_t state) {
    constexpr IdSet onBoards{line_Gongxun, line_Jingying, line_Weiwang, line_Chumo};
    return !onBoards(g_get_quest_line(quest)) || state != state_NotFinished;
}

bool is_special_questid_and_scene_to_limit_main_task_tip(std::int64_t scene) {
    constexpr int quests[] = {480, 1010, 1030, 1050, 1060, 1070, 1080, 1090, 1100, 1110, 1120, 1130, 1140};
    // The scene alone is enough, and so is finding a line for any one of the listed quests.
    return IdSet{{1028, 1033}}(scene) ||
           std::ranges::any_of(quests, [](int quest) { return g_get_questline_by_id(quest).has_value(); });
}

bool g_guid_special_npc_req_show_npc_panel(std::int64_t npc) {
    return IdSet{meritNpc, trialNpc}(npc) || findRow(gdNPCGuideList, {{"needNpcID", npc}}).row;
}

bool g_get_req_auto_attack_in_map_and_qid(std::int64_t quest, std::int64_t map) {
    return quest == 710 && map == 1032;
}

int g_get_special_quest_npcid(std::int64_t line) {
    // Other lines give 0 even if their QuestLine names an NPC.
    return line > line_Max || line == line_CangQiong ? questLine(line).npc : 0;
}

bool g_is_finish_main_quest() {
    const QuestOnLine quest = getFirstQuest(line_Main);
    // Having no main quest at all counts as finished. With an entry, only quest 1150 in the
    // submitted state does, so a submitted 1140 gives false.
    return !quest.entry || (quest.id == lastMainQuest && quest.entry["state"].num() == state_Submited);
}

bool g_rwzx_islasttastfinish() {
    return g_get_questid_by_line(line_Main) == 0 && g_get_quest_state(0) == state_Submited;
}

int g_lineid_by_eventid(std::int64_t event) {
    if (event == EID::jyfb) return line_Exp;
    if (event == EID::yctt) return line_Hero;
    if (event == EID::qschumo) return line_Chumo;
    if (g_is_last_in_cailiao(event)) return line_Material; // takes a map id, which equals the event id here
    if (IdSet{{EID::zzzl1, EID::zzzl1 + maxzzzLLV}, EID::zzzl}(event)) return line_zzzZX;
    return event == EID::cqsd ? line_CangQiong : 0;
}

void g_clear_guild_task_old_data(std::int64_t quest, std::int64_t line) {
    // The data is dropped only when the guild line now holds a different quest, so the current
    // quest keeps its own.
    if (line == line_Guild && g_get_questid_by_line(line) != quest)
        gdvorlen::clear_sub_data("task", "current_task_list", line);
}

void g_special_quest_handle(std::int64_t line) {
    if (line == line_zzzZX) return g_get_special_quest_tg_panel();
    const QuestOnLine quest = getFirstQuest(line);
    // Only the two branch lines go on from here, and only with a quest that has a row, since
    // leadToGoal reads its goal from that row.
    if ((line != line_Branch && line != line_BranchSecond) || !gdQuests[quest.id]) return;
    // A finished quest opens the tips with the line as value2, and an unfinished one leads to its
    // goal. In the other states a tap does nothing.
    const std::int64_t state = quest.entry["state"].num();
    if (state == state_Finished) open("BranchQuestTips", static_cast<int>(line));
    if (state == state_NotFinished) leadToGoal(gdQuests[quest.id]);
}

void g_get_special_quest_tg_panel() {
    // With 3 floors claimed and a counter of 5, rewards are waiting and the tips open. With 5 and
    // 5 the road itself opens.
    if (claimedFloors() < eventCounter(EID::zzzl).x) return openScreen("TianGuanzxTips");
    sharedState->g_isOpenZX_DominateRoadPanel = true;
    openScreen("DominateRoadPanel");
}
