#pragma once

#include <cstdint>
#include <string>

// The core calls these for the quest tracker, for the travel to quests and for the guide.

// Whether the quest is in the state that `other` in its row gives.
bool g_quest_do_other(std::int64_t quest, std::int64_t line = 0);
bool g_is_quest_can_do_next(std::int64_t line, std::int64_t nextLine, std::int64_t nextState,
                            std::int64_t nextGoal);

// A main quest may have to wait for a quest of another line. The first function returns the quest that a tap
// leads to. The second one starts the travel to the other quest, and returns whether it did.
std::int64_t g_get_special_quest_change_id(std::int64_t quest);
bool g_is_task_do_something(std::int64_t quest);

// The tips and gifts that pop up with a quest. Tips count from 1.
struct QuestTip {
    std::int64_t type, npc;
};
bool g_is_task_show_tips(std::int64_t quest);
bool g_is_task_show_tips_ex(std::int64_t quest);
bool g_is_task_show_gift(std::int64_t quest);
int g_get_task_show_tips_num(std::int64_t quest);
std::string g_get_task_show_tips_text(std::int64_t quest, int index); // "NA" if there is none
QuestTip g_get_task_show_tips_data(std::int64_t quest, int index);

bool g_check_gongxun_is_exist(std::int64_t quest = 0);
// False only for an unfinished quest of a line whose quests come from a board.
bool g_get_is_special_questid(std::int64_t quest, std::int64_t state);
// Whether the hand that points at the tracker must not appear.
bool is_special_questid_and_scene_to_limit_main_task_tip(std::int64_t scene);
bool g_guid_special_npc_req_show_npc_panel(std::int64_t npc);
bool g_get_req_auto_attack_in_map_and_qid(std::int64_t quest, std::int64_t map);
int g_get_special_quest_npcid(std::int64_t line);
bool g_is_finish_main_quest();
bool g_rwzx_islasttastfinish();
int g_lineid_by_eventid(std::int64_t event);
void g_clear_guild_task_old_data(std::int64_t quest, std::int64_t line);

// Called when the player taps the tracker entry of a branch line, or that of the dominate road.
void g_special_quest_handle(std::int64_t line);
void g_get_special_quest_tg_panel();
