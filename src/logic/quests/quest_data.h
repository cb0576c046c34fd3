#pragma once

#include "logic/tables/id_sets.h"
#include "logic/tables/static_data.h"

// The player has one quest on each line. The core writes them to the store, to the sub-module
// "current_task_list" of "task". The key is the line, and the fields are "id", "state", "line" and the
// progress in "data_1" to "data_3".

struct QuestProgress {
    std::int64_t x = 0, y = 0, z = 0; // y counts towards the quest's goal
    std::int64_t line = 0, state = 0; // members of QuestProp
};
struct QuestOnLine {
    std::int64_t id = 0;
    Value entry; // nothing if the line has no quest
};

QuestOnLine getFirstQuest(std::int64_t line);
QuestOnLine getMainLineQuest();
std::int64_t g_get_questid_by_line(std::int64_t line);

// The player's progress on a quest. If two lines have the quest, the lower line counts.
QuestProgress g_get_quest_data_ex(std::int64_t quest);
std::int64_t g_get_quest_line(std::int64_t quest); // 0 for none
std::int64_t g_get_quest_state(std::int64_t quest);
std::optional<std::int64_t> g_get_questline_by_id(std::int64_t quest);
Value g_get_quest_by_id(std::int64_t quest);

// The game data of a quest. An unknown quest logs an error and reads as 0 or "". The source NPC gives the
// quest, and the player hands it in at the target NPC.
Value cb_get_quest_data(int quest);
inline constexpr TextOf cb_get_quest_name{cb_get_quest_data, "name"};
inline constexpr TextOf cb_get_quest_desc{cb_get_quest_data, "des"};
inline constexpr TextOf cb_get_quest_tgt_desc{cb_get_quest_data, "target_content"};
inline constexpr NumberOf cb_get_quest_tgt_data_y{cb_get_quest_data, "target_datay"};
inline constexpr NumberOf cb_get_quest_src_npc{cb_get_quest_data, "npc_src"};
inline constexpr NumberOf cb_get_quest_tgt_npc{cb_get_quest_data, "npc_tgt"};
inline constexpr NumberOf g_get_quest_require_level{cb_get_quest_data, "req_lvl"};
inline constexpr NumberOf g_get_quest_require_reborn{cb_get_quest_data, "req_reborn"};

// The quests for which the core offers to teleport the player to the target, and those for which it allows
// this as an exception.
inline constexpr IdSet g_get_task_get_fly_shoes = !IdSet{100, 230, 340, 670, 850};
inline constexpr IdSet g_get_task_get_fly_shoes_special{250};

// On these lines the next quest starts automatically if it has one of these kinds of goals.
inline constexpr IdSet QuestTable{QuestProp::line_Gongxun, QuestProp::line_Weiwang, QuestProp::line_Jingying};
inline constexpr IdSet QuestTypeTable{QuestProp::type_MonsterKill, QuestProp::type_MonsterKillInMap,
                                      QuestProp::type_MonsterKillWithLvl};

// Main quests that first send the player to a quest of another line.
struct QuestDetour {
    std::int64_t quest;
    int line;
};
inline constexpr QuestDetour tTaskSpecial[] = {{480, QuestProp::line_Gongxun},
                                               {1030, QuestProp::line_Weiwang}};

inline constexpr int maxzzzLLV = 60; // number of floors of the dominate road
