/*
 * Decides which quest lines the player can take up and in what order the task panel lists them. A
 * static table describes the known lines: runsOf() calls a line's own function from it, while
 * questCounts() reads the line's event for used, free and bought runs. Lines below line_Max are
 * judged by the quest stored for them, those above by runs and minimum level. A lower priority
 * number stands higher in the list, and the quest's state is added to it.
 */
#include "logic/quests/quest_lines.h"

#include "logic/events/event_counter.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/store.h"

#include <algorithm>

using namespace QuestProp;

namespace {

std::int64_t dailyCount(int event) { return gdEventData[event]["datax"].num(); }
bool isReborn() { return roleRebirths() > 0; }
std::int64_t stateOn(std::int64_t line) { return getFirstQuest(line).entry["state"].num(); }

Runs daily(const QuestLine& line) { return {eventCounter(line.event).x, dailyCount(line.event)}; }
Runs climbs(const QuestLine& line) {
    return {std::max<std::int64_t>(eventCounter(line.event).y, 0), dailyCount(line.event)};
}
Runs floors(const QuestLine& line) {
    // The total stays 0 until a floor has been cleared, and is then the full 60, however many have
    // been cleared.
    return {claimedFloors(), eventCounter(line.event).x > 0 ? maxzzzLLV : 0};
}
Runs five(const QuestLine& line) { return {eventCounter(line.event).x, 5}; }
// Branch lines have no counter, so one run is always open and hasRunsToDo() looks at the quest's
// state as well.
Runs one(const QuestLine&) { return {0, 1}; }

Runs materials(const QuestLine&) {
    Runs all;
    for (const Key& key : gdMaterialData.value().keys()) {
        const Value row = gdMaterialData[key];
        // A row without an event still adds to the total, but not to the used runs.
        if (row["evtid"]) all.used += eventCounter(static_cast<int>(row["evtid"].num())).x;
        all.total += row["count"].num();
    }
    return all;
}

constexpr int never = QuestLine::never;

// clang-format off
constexpr QuestLine lines[] = {
    // id               label        event             NPC          runs       opens text   refreshes order
    {line_Main,         " 主线·",    0,                0,           nullptr,   0,    0,     false,    1000},
    {line_Gongxun,      " 每日·",    EID::qsgongxun,   meritNpc,    nullptr,   0,    0,     false,    2000},
    {3,                 " 成就·",    0,                0,           nullptr,   0,    0,     false,    7000},
    {line_Jingying,     " 精英·",    EID::qsjingying,  53,          nullptr,   0,    0,     false,    4000},
    {line_Weiwang,      " 威望·",    EID::qsweiwang,   52,          nullptr,   0,    0,     false,    7000},
    {line_Guild,        " 行会·"},
    {line_Chumo,        " 技能·",    EID::qschumo,     12116,       daily,     0,    0,     true,     7000},
    {line_CangQiong,    " 苍穹岛·",  EID::qscangqiong, 15001,       five,      0,    0,     false,    7000},
    {line_Exp,          " 经验·",    EID::jyfb,        trialNpc,       daily,     60,   60,    true,     3000},
    {line_Material,     " 材料·",    0,                materialNpc, materials, 60,   65,    true,     5000},
    {line_Skill,        " 技能·",    EID::qschumo,     54,          daily,     60,   never, false,    6000},
    {line_Hero,         " 英雄·",    EID::yctt,        55,          climbs,    80,   never, true,     8000},
    {line_zzzZX,        " 支线·",    EID::zzzl,        0,           floors,    0,    0,     true,     1010},
    {line_Branch,       " 支线·",    0,                0,           one,       0,    0,     true,     1001},
    {line_BranchSecond, " 支线·",    0,                0,           one,       0,    0,     true,     1002},
};
// clang-format on

bool hasRunsToDo(std::int64_t line) {
    const bool isBranch = line == line_Branch || line == line_BranchSecond;
    if (isBranch && stateOn(line) == state_Submited) return false;
    return meetsLevel(questLine(line).minLevel) && runsOf(line).areLeft();
}

bool isOtherNpc(std::int64_t npc, int line) { return npc > 0 && npc != questLine(line).npc; }

bool canAccept(std::int64_t npc, int line, std::int64_t buyable = 0) {
    const QuestCounts counts = questCounts(line);
    // An NPC other than the line's own passes without a count; an `npc` of 0 does not. With 10
    // free, 5 buyable and 12 used, 15 > 12 still accepts.
    return isOtherNpc(npc, line) || counts.free + buyable > counts.used;
}

bool isBeforePrestige() {
    const std::int64_t quest = getMainLineQuest().id, state = g_get_quest_state(quest);
    if (quest == questIntoPrestige) return state == state_Available || state == state_NotFinished;
    return quest >= 1 && quest < questIntoPrestige;
}

bool reachesLevelOf(std::int64_t quest) {
    return meetsLevel(static_cast<int>(gdQuests[quest]["req_lvl"].num()));
}
bool waitsForLevel(std::int64_t quest, std::int64_t state) {
    return state == state_Available && !reachesLevelOf(quest);
}

bool isMainLineBlocked(std::int64_t mainQuest) {
    const std::int64_t state = g_get_quest_state(mainQuest);
    // No main quest, one past the last, the last one handed in, and one that waits for a higher
    // level all block the line.
    return mainQuest <= 0 || mainQuest > lastMainQuest ||
           (mainQuest == lastMainQuest && state == state_Submited) || waitsForLevel(mainQuest, state);
}

// While the player can't continue the main line, other quests that can be done move above it.
int orderOfQuest(std::int64_t line, std::int64_t quest, std::int64_t state) {
    // The main line has 1000, so 800 lands above it, and 1100 below both it and the branch lines.
    constexpr int aboveMain = 800, belowMain = 1100, others = 7000, spentMerit = 9000, spentElite = 10000;
    const int usual = questLine(line).id ? questLine(line).order : others;
    if (line == line_Main) return usual;
    const bool idle = isMainLineBlocked(getMainLineQuest().id);
    if (state == state_Finished) return idle ? aboveMain : belowMain;
    const QuestCounts counts = questCounts(line);
    // A quest in progress does not count as spent, even with no runs left, so it keeps its place.
    const bool isSpent = state != state_NotFinished && (waitsForLevel(quest, state) || counts.left() <= 0);
    if (line == line_Gongxun) return isSpent ? spentMerit : idle ? aboveMain : usual;
    if (line != line_Jingying) return usual;
    // Elite quests also drop to the end once runs were bought, unless one is in progress.
    return isSpent || (state != state_NotFinished && counts.bought > 0) ? spentElite : usual;
}

} // namespace

const QuestLine& questLine(std::int64_t line) {
    // An id missing from the table gets this default row, so callers can read the fields without a
    // check.
    static constexpr QuestLine unknown;
    const auto found = std::ranges::find(lines, line, &QuestLine::id);
    return found == std::end(lines) ? unknown : *found;
}

Runs runsOf(std::int64_t id) {
    const QuestLine& line = questLine(id);
    return line.runs ? line.runs(line) : Runs{};
}

// The level counts as 1 as long as the store has none for the hero.
int questLevel() { return gdvorlen::get_data("hero", "level") ? HeroData::getLevel() : 1; }
// A reborn player meets any level except `never`, which fails for everyone.
bool meetsLevel(int level) { return level != never && (isReborn() || questLevel() >= level); }

QuestCounts questCounts(std::int64_t line) {
    const int event = questLine(line).event;
    const EventCounter counter = eventCounter(event);
    return {counter.x, dailyCount(event), counter.z};
}

std::int64_t questBuyLimit(std::int64_t least) {
    return std::max(gdVIP[HeroData::getProp(EntityProp::attr_vip_level)]["buymertask"].num(), least);
}

int meritStars(std::int64_t quest) {
    const Value stored = gdvorlen::get_sub_data("task_exdata", "task_exdata", quest, "star_num");
    return static_cast<int>(std::clamp<std::int64_t>(stored.num(), 1, topMeritStars));
}

std::int64_t claimedFloors() {
    // Counting starts at the first floor and stops at the first one not claimed: with 5 cleared
    // and floors 1, 2 and 4 claimed, the result is 2. The floors' events must have consecutive
    // numbers from zzzl1 on.
    const std::int64_t cleared = eventCounter(EID::zzzl).x;
    int claimed = 0;
    while (claimed < cleared && eventCounter(EID::zzzl1 + claimed).z > 0) ++claimed;
    return claimed;
}

std::vector<std::int64_t> prestigeQuests() {
    const std::int64_t own = roleLevelWeight();
    std::vector<std::int64_t> quests;
    // Every threshold up to the player's own weight contributes its quests, not just the highest
    // one reached. Text keys and negative ones are skipped.
    for (const Key& key : gdSpecialQuest.value().keys())
        if (!key.isText() && key.number() >= 0 && key.number() <= own)
            for (const Value& quest : gdSpecialQuest[key][line_Weiwang].list())
                quests.push_back(quest["id"].num());
    return quests;
}

bool isPrestigeQuestDone(std::int64_t quest) {
    return isClaimed(eventCounter(EID::qsweiwang).x, static_cast<int>(gdQuestWeiwangIdx[quest].num()));
}

std::int64_t unlockedPrestigeBoxes() {
    return std::ranges::count_if(gdQuestWeiwangIdx.value().keys(), [](const Key& quest) {
        return !gdQuests[quest]["isguide"] && isPrestigeQuestDone(quest.number());
    });
}

bool get_quest_access(std::int64_t line) {
    if (line >= line_Max) return hasRunsToDo(line);
    const std::int64_t quest = g_get_questid_by_line(line), state = stateOn(line);
    if (line == line_Guild || state == state_Submited || quest <= 0) return false;
    // A finished quest stays accessible whatever its level, so that it can still be handed in.
    return isReborn() || questLevel() >= g_get_quest_require_level(quest) || state == state_Finished;
}

bool g_is_need_do_next_quest() {
    constexpr IdSet atAnyLevel{480, 1050, 1070, 1090, 1110, 1130};
    const std::int64_t quest = getMainLineQuest().id;
    return atAnyLevel(quest) ||
           roleHasReached(gdQuests[quest]["req_reborn"].num(), gdQuests[quest]["req_lvl"].num());
}

bool g_weiwang_is_can_accept(std::int64_t npc) {
    constexpr std::int64_t guideQuest = 2304;
    // The guide quest counts only before prestige, so afterwards it can't keep the line open by
    // itself. A quest without an index is passed over first, because isPrestigeQuestDone() looks
    // the claim up by that index.
    return isOtherNpc(npc, line_Weiwang) || std::ranges::any_of(prestigeQuests(), [](std::int64_t quest) {
               return (quest != guideQuest || isBeforePrestige()) && gdQuestWeiwangIdx[quest] &&
                      !isPrestigeQuestDone(quest);
           });
}

// The buy limit is added to the free runs, so the line stays acceptable after these are used up,
// as long as the limit leaves room.
bool g_jingying_is_can_accept(std::int64_t npc) { return canAccept(npc, line_Jingying, questBuyLimit()); }
bool g_gongxun_is_can_accept(std::int64_t npc) { return canAccept(npc, line_Gongxun, questBuyLimit()); }
bool g_chumo_is_can_accept(std::int64_t npc) { return canAccept(npc, line_Chumo); }
bool g_cangqiong_is_can_accept(std::int64_t npc) { return canAccept(npc, line_CangQiong); }

bool g_special_taskpanel_is_show(std::int64_t line) { return line > line_Max && hasRunsToDo(line); }

std::optional<int> g_special_taskpanel_item_priority(std::int64_t line) {
    constexpr int pinned = 900;
    if (line == line_Max || line >= line_End) return {};
    if (line > line_Max) {
        // Lines above line_Max rank as if in progress, hence state_NotFinished. Pinned experience
        // takes 900, between the 800 of quests moved up and the main line's 1000.
        const bool isPinned = line == line_Exp && g_check_exp_task_is_top(getMainLineQuest().id);
        return (isPinned ? pinned : questLine(line).order) + state_NotFinished;
    }
    const std::int64_t quest = g_get_questid_by_line(line), state = stateOn(line);
    if (line == line_Guild || state == state_Submited || quest <= 0) return {};
    return orderOfQuest(line, quest, state) + static_cast<int>(state);
}

bool g_check_exp_task_is_top(std::int64_t mainQuest) {
    const QuestOnLine merit = getFirstQuest(line_Gongxun);
    if (!merit.entry) return false;
    const bool goesOn = g_get_quest_state(mainQuest) != state_Submited && reachesLevelOf(mainQuest);
    // Experience goes on top only if the main line is stuck. For a player without a rebirth that
    // includes a main quest that is handed in or asks for a higher level, whatever its state.
    if (!isMainLineBlocked(mainQuest) && (isReborn() || goesOn)) return false;
    const std::int64_t state = stateOn(line_Gongxun);
    if (waitsForLevel(merit.id, state)) return true;
    const QuestCounts counts = questCounts(line_Gongxun);
    // Merit quests must have run out too. Bought runs count as run out, except while the next
    // quest waits to be accepted.
    return counts.left() <= 0 || (counts.bought > 0 && state != state_Available);
}
