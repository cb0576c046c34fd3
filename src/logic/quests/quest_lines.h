#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// The lines on which the player gets quests. Those below line_Max, the demon-slaying and island lines among
// them, hold one quest at a time. Those above are open while runs of a daily count are left.

struct Runs {
    std::int64_t used = 0, total = 0;
    bool areLeft() const { return total > 0 && used < total; }
};

struct QuestLine {
    static constexpr int never = -1;

    int id = 0; // a member of QuestProp
    const char* label = "";
    int event = 0; // that counts its quests or runs: a member of EID
    int npc = 0;
    Runs (*runs)(const QuestLine&) = nullptr;
    int opensAt = 0, textAt = 0; // levels, for who has not been reborn: to work on it, and to read of it
    bool refreshes = true;       // its text of runs can be built anew
    int order = 0;               // in the tracker, unless its quest has a say
};
const QuestLine& questLine(std::int64_t line); // an empty one for an unknown line
Runs runsOf(std::int64_t line);

int questLevel(); // the player's; 1 until the server has told it
bool passesGate(int level);

// The day's quests on a line.
struct QuestCounts {
    std::int64_t used, free, bought;
    std::int64_t total() const { return free + bought; }
    std::int64_t left() const { return total() - used; }
};
QuestCounts questCounts(std::int64_t line);
std::int64_t questBuyLimit(std::int64_t least = 5); // by the VIP level

inline constexpr int meritNpc = 12127; // gives the merit quests

// The stars of a merit quest, from 1, multiply its rewards.
inline constexpr int topMeritStars = 10;
inline constexpr double rewardByStars[topMeritStars] = {1, 1.25, 1.5, 1.75, 2, 2.25, 2.5, 3, 4, 5};
int meritStars(std::int64_t quest);

std::int64_t claimedFloors(); // of the dominate road: from the first up to one whose reward waits

std::vector<std::int64_t> prestigeQuests(); // those up to the player's level
bool isPrestigeQuestDone(std::int64_t quest);
std::int64_t unlockedPrestigeBoxes();                   // one for each quest done today, but for the guide's
inline constexpr std::int64_t questIntoPrestige = 1030; // of the main line

// Whether a line can be worked on now, and whether the main line's quest can be taken up.
bool get_quest_access(std::int64_t line);
bool g_is_need_do_next_quest();

// Whether the line's NPC, or 0, has a quest to give. Any other NPC is not asked about: true.
bool g_weiwang_is_can_accept(std::int64_t npc);
bool g_jingying_is_can_accept(std::int64_t npc);
bool g_gongxun_is_can_accept(std::int64_t npc);
bool g_chumo_is_can_accept(std::int64_t npc);
bool g_cangqiong_is_can_accept(std::int64_t npc);

// The tracker: which lines of runs it lists, and where each line stands. The lowest number is at the top.
bool g_special_taskpanel_is_show(std::int64_t line);
std::optional<int> g_special_taskpanel_item_priority(std::int64_t line);
bool g_check_exp_task_is_top(std::int64_t mainQuest);
inline constexpr std::int64_t lastMainQuest = 1150;
