#pragma once

#include <cstdint>
#include <string>

// What the core asks as it runs the tracker, the travel to quests and the guide.

bool g_quest_do_other(std::int64_t quest, std::int64_t line = 0); // it is in the state that its row names
bool g_is_quest_can_do_next(std::int64_t line, std::int64_t nextLine, std::int64_t nextState,
                            std::int64_t nextGoal);

// A main quest may wait for one of another line: which quest a tap leads to, and whether the travel to that
// one was started.
std::int64_t g_get_special_quest_change_id(std::int64_t quest);
bool g_is_task_do_something(std::int64_t quest);

// What pops up with a quest. Tips count from 1.
struct QuestTip {
    std::int64_t type, npc;
};
bool g_is_task_show_tips(std::int64_t quest);
bool g_is_task_show_tips_ex(std::int64_t quest);
bool g_is_task_show_gift(std::int64_t quest);
int g_get_task_show_tips_num(std::int64_t quest);
std::string g_get_task_show_tips_text(std::int64_t quest, int index); // "NA" for none
QuestTip g_get_task_show_tips_data(std::int64_t quest, int index);

bool g_check_gongxun_is_exist(std::int64_t quest = 0);
bool g_get_is_special_questid(std::int64_t quest, std::int64_t state); // it takes the step of handing in
bool is_special_questid_and_scene_to_limit_main_task_tip(std::int64_t scene); // no hand points at the tracker
bool g_guid_special_npc_req_show_npc_panel(std::int64_t npc);
bool g_get_req_auto_attack_in_map_and_qid(std::int64_t quest, std::int64_t map);
int g_get_special_quest_npcid(std::int64_t line);
bool g_is_finish_main_quest();
bool g_rwzx_islasttastfinish();
int g_lineid_by_eventid(std::int64_t event);
void g_clear_guild_task_old_data(std::int64_t quest, std::int64_t line);

// A tap on the entry of a branch line, and on that of the dominate road.
void g_special_quest_handle(std::int64_t line);
void g_get_special_quest_tg_panel();
