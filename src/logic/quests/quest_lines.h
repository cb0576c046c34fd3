#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// Quests belong to lines. A line below line_Max, such as the demon-slaying and the island line, has one quest
// at a time. A line above line_Max has a daily number of runs instead, and is open while some are left.

struct Runs {
    std::int64_t used = 0, total = 0;
    std::int64_t left() const { return total - used; }
    bool areLeft() const { return total > 0 && used < total; }
};

struct QuestLine {
    static constexpr int never = -1;

    int id = 0; // a member of QuestProp
    const char* label = "";
    int event = 0; // a member of EID; its counter holds the quests or runs done
    int npc = 0;
    Runs (*runs)(const QuestLine&) = nullptr;
    // The levels from which the player can work on the line, and from which the tracker shows its text.
    // Reborn players don't need them, but `never` applies to everybody.
    int minLevel = 0, minTextLevel = 0;
    bool refreshes = true; // whether the text of its runs can be updated
    int order = 0;         // position in the tracker, which the state of the quest can change
};
const QuestLine& questLine(std::int64_t line); // an empty one for an unknown line
Runs runsOf(std::int64_t line);

int questLevel(); // the player's level; 1 until the server has sent it
bool meetsLevel(int level);

// Today's quests on a line.
struct QuestCounts {
    std::int64_t used, free, bought;
    std::int64_t total() const { return free + bought; }
    std::int64_t left() const { return total() - used; }
};
QuestCounts questCounts(std::int64_t line);
std::int64_t questBuyLimit(std::int64_t least = 5); // depends on the VIP level

inline constexpr int meritNpc = 12127;    // gives the merit quests
inline constexpr int trialNpc = 11128;    // leads into the experience instances
inline constexpr int materialNpc = 11130; // leads into the material instances

// The stars of a merit quest, from 1, multiply its rewards.
inline constexpr int topMeritStars = 10;
inline constexpr double rewardByStars[topMeritStars] = {1, 1.25, 1.5, 1.75, 2, 2.25, 2.5, 3, 4, 5};
int meritStars(std::int64_t quest);

// The floors of the dominate road whose rewards are claimed, up to the first unclaimed one.
std::int64_t claimedFloors();

std::vector<std::int64_t> prestigeQuests(); // those up to the player's level
bool isPrestigeQuestDone(std::int64_t quest);
std::int64_t unlockedPrestigeBoxes();                   // one for each quest done today, except guide quests
inline constexpr std::int64_t questIntoPrestige = 1030; // the main quest that leads to the prestige line

// Whether the player can work on a line now, and whether the player can start the current main quest.
bool get_quest_access(std::int64_t line);
bool g_is_need_do_next_quest();

// Whether the line's NPC has a quest for the player. `npc` is that NPC or 0; any other NPC gives true.
bool g_weiwang_is_can_accept(std::int64_t npc);
bool g_jingying_is_can_accept(std::int64_t npc);
bool g_gongxun_is_can_accept(std::int64_t npc);
bool g_chumo_is_can_accept(std::int64_t npc);
bool g_cangqiong_is_can_accept(std::int64_t npc);

// The tracker: whether it lists a line with runs, and the position of each line. Lower numbers are higher up.
bool g_special_taskpanel_is_show(std::int64_t line);
std::optional<int> g_special_taskpanel_item_priority(std::int64_t line);
bool g_check_exp_task_is_top(std::int64_t mainQuest);
inline constexpr std::int64_t lastMainQuest = 1150;
