/*
 * Turns the state of a quest or line into the events that build its tracker text. Each of the four
 * builders packs its arguments into an Entry, drops entries that must not show, and then calls
 * begin, the functions that write the lines, and end. Every say or sayState sends one step at
 * once, so the order of the calls is the order of the text. A builder has to return before begin
 * or go on to end, or the text would stay open; sayEmpty sends both a start and a stop itself.
 */
#include "logic/quests/tracker_texts.h"

#include "logic/events/event_counter.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/event.h"
#include "logic/runtime/startup.h"
#include "value/text.h"

using namespace QuestProp;
using namespace TrackerText;

namespace {

const StartupStep loaded("script/tasktips");

constexpr int fontSize = 18;

// count is the progress `y` that the core passes in, and is compared with the goal of the quest.
struct Entry {
    int line, quest, state;
    std::int64_t count;
};

void send(const char* channel, std::initializer_list<Value> step) {
    g_dispatcherEvent("lua_change", channel, "", step);
}
// The channel defaults to the tracker, so text meant for a refresh has to name its channel in each
// call.
void say(const std::string& words, Ink ink = white, const char* channel = tracker) {
    send(channel, {addText, words, fontSize, ink});
}
// Takes no channel: a state goes out on the tracker's channel, whoever calls.
void sayState(const std::string& words, Ink ink) { send(tracker, {addState, words, fontSize, ink}); }

void begin(const Entry& entry, const char* channel) {
    send(channel, {start, channel == tracker ? 1 : 0});
    say(questLine(entry.line).label, orange, channel);
}
void end(const Entry& entry, const char* channel) { send(channel, {stop, 1, entry.quest, entry.line}); }

void sayEmpty(const char* channel) {
    send(channel, {start, channel == tracker ? 1 : 0});
    say("任务内容为空。", white, channel);
    send(channel, {stop, 1, 0});
}

std::string outOf(std::int64_t part, std::int64_t whole) { return format("(%d/%d)", part, whole); }
std::string outOf(const Runs& runs) { return outOf(runs.used, runs.total); }
std::string npcOf(const Entry& entry) { return cb_get_npc_name(questLine(entry.line).npc); }
bool isBranch(int line) { return line == line_Branch || line == line_BranchSecond; }

// Rebirths and level are merged into one weight on each side, so the pair is compared as a whole
// and not part by part. Only an available quest can be out of reach.
bool isOutOfReach(const Entry& entry) {
    return entry.state == state_Available &&
           levelWeight(roleRebirths(), questLevel()) <
               levelWeight(g_get_quest_require_reborn(entry.quest), g_get_quest_require_level(entry.quest));
}

std::string stateWord(const Entry& entry) {
    if (entry.state == state_Finished) return "完成";
    if (entry.state != state_Available) return entry.state == state_NotFinished ? "进行中" : "";
    const int reborn = g_get_quest_require_reborn(entry.quest),
              level = g_get_quest_require_level(entry.quest);
    // The level is named only if no rebirth is needed: for a quest from level 60, a player of
    // level 55 sees "(60级可接)". If one rebirth is needed and the player has none, the text is
    // "(1转可接)".
    if (reborn <= 0 && questLevel() < level) return format("(%d级可接)", level);
    return roleRebirths() < reborn ? format("(%d转可接)", reborn) : "可接";
}

// Writes the first line. Returns false if the player doesn't meet the quest's requirements yet. In that case
// the line has no line break.
bool sayNameAndState(const Entry& entry, bool withState) {
    say(cb_get_quest_name(entry.quest), orange);
    // The unmet requirement is shown even when the caller asked for no state.
    if (isOutOfReach(entry)) {
        say(stateWord(entry), red);
        return false;
    }
    const bool canAct = entry.state == state_Available || entry.state == state_Finished;
    // An available quest gets the fixed word because stateWord checks the bare level. For a reborn
    // player of level 20 and a quest from level 60 without rebirths, it would still name the
    // level, although isOutOfReach has let the quest through.
    if (withState)
        sayState(entry.state == state_Available ? "可接" : stateWord(entry), canAct ? green : yellow);
    say("\n");
    return true;
}

void sayGoal(const Entry& entry, const char* channel = tracker) {
    say(" " + cb_get_quest_tgt_desc(entry.quest), white, channel);
    const int goal = cb_get_quest_tgt_data_y(entry.quest);
    // The second branch line counts the whole goal as one: with a goal of 10, a count of 7 gives
    // "(0/1)" and 10 gives "(1/1)". Other lines show "(7/10)", or no numbers if the goal is 0.
    if (entry.line == line_BranchSecond) return say(outOf(entry.count >= goal ? 1 : 0, 1), white, channel);
    if (goal > 0) say(outOf(entry.count, goal), white, channel);
}

void sayGiver(const Entry& entry) {
    // Without a verb only the name of the NPC is written, and an empty count is left out.
    const auto giver = [&entry](const char* verb, const std::string& count = "") {
        if (verb) say(verb);
        say(cb_get_npc_name(cb_get_quest_src_npc(entry.quest)));
        if (!count.empty()) say(count);
    };
    const QuestCounts counts = questCounts(entry.line);
    if (entry.line == line_Chumo || entry.line == line_CangQiong) {
        // Once the free quests are used up, these two lines name no giver.
        if (counts.used < counts.free) giver(" 接取:", outOf(counts.used, counts.free));
        return;
    }
    if (entry.line != line_Gongxun) return giver(" 接取:");
    const std::int64_t limit = questBuyLimit();
    // With 10 free quests, 2 bought and a limit of 5, 10 used leave 2 and show "(10/12)". With 11
    // used, 1 is left, so the name appears without a verb and with the purchases "(2/5)". With 12
    // used, the same numbers follow the verb for buying.
    if (counts.left() > 0 && (counts.bought <= 0 || (counts.bought <= limit && counts.left() >= 2)))
        return giver(" 接取:", outOf(counts.used, counts.total()));
    giver(counts.left() > 0 ? nullptr : " 购买:", outOf(counts.bought, limit));
}

bool isListed(const Entry& entry) {
    constexpr IdSet unlisted{line_Guild, line_Weiwang, line_Jingying, line_Branch, line_BranchSecond};
    // Quest 0 passes this test on purpose, because cb_build_task_desc answers it with the empty
    // text. The branch lines are written by the builders for runs.
    if (unlisted(entry.line) || entry.state == state_Submited || entry.quest < 0) return false;
    if (entry.line == line_Gongxun) return g_gongxun_is_can_accept(0);
    if (entry.line == line_Chumo) return g_chumo_is_can_accept(0);
    const QuestCounts counts = questCounts(entry.line);
    return entry.line != line_CangQiong || counts.free != counts.used;
}

bool hasRuns(const Entry& entry) {
    // A submitted branch quest has no entry, even if its line has runs left.
    return !(isBranch(entry.line) && entry.state == state_Submited) && runsOf(entry.line).areLeft();
}

void sayOffer(const char* title) {
    say(title, orange);
    sayState("可接", green);
    say("\n");
}

void sayNextFloor(std::int64_t floor) {
    // The maps of the floors have consecutive ids, so floor 1 is zzzl1 itself and floor 12 is
    // zzzl1 + 11.
    const Value map = gdMaps[MapID::zzzl1 + floor - 1];
    const std::int64_t reborn = map["reborn"].num(), level = map["lvl"].num();
    if (roleHasReached(reborn, level)) return sayState("可接", green);
    sayState(rebirthLevelText(reborn, level) + "可接", red);
}

void sayFloor() {
    constexpr int floorsInChapter = 10;
    const std::int64_t claimed = claimedFloors();
    say("主宰之路", orange);
    // A floor that is done but not claimed comes first; the next floor and its requirement show
    // only when nothing is left to claim.
    if (claimed < eventCounter(EID::zzzl).x)
        sayState("完成", green);
    else
        sayNextFloor(claimed + 1);
    say("\n");
    say(" 任务进度");
    // Names the floor after the last claimed one, as chapter and floor: 0 claimed gives "(1-1)", 9
    // gives "(1-10)" and 10 gives "(2-1)".
    say(format("(%d-%d)", claimed / floorsInChapter + 1, claimed % floorsInChapter + 1));
}

// The title of a line whose runs start at an NPC; null for any other line.
const char* titleOf(int line) {
    return line == line_Exp     ? "修仙试练"
           : line == line_Chumo ? "除魔任务"
           : line == line_Hero  ? "勇闯天梯"
                                : nullptr;
}

void sayRuns(const Entry& entry) {
    if (const char* title = titleOf(entry.line)) {
        sayOffer(title);
        say(" " + npcOf(entry));
        say(outOf(runsOf(entry.line)));
    } else if (entry.line == line_Material) {
        sayOffer("材料副本");
        const Runs runs = runsOf(entry.line);
        // Unlike the titled lines, which show the runs used, this shows the runs left.
        say(" 剩余总次数" + outOf(runs.left(), runs.total));
    } else if (entry.line == line_zzzZX) {
        sayFloor();
    } else if (isBranch(entry.line)) {
        // sayNameAndState leaves out the line break when it returns false, so it is added here.
        if (!sayNameAndState(entry, true)) say("\n");
        if (entry.state != state_Available) sayGoal(entry);
    }
}

} // namespace

void cb_build_task_desc(int line, int quest, int state, std::int64_t, std::int64_t y, std::int64_t, int) {
    const Entry entry{line, quest, state, y};
    // Comes before the test for quest 0, so that an unlisted line sends nothing, not even the
    // empty text.
    if (!isListed(entry)) return;
    if (quest == 0) return sayEmpty(tracker);
    begin(entry, tracker);
    // If the requirements aren't met, the entry ends after its first line.
    if (sayNameAndState(entry, !g_bool_is_doing_special_mainline(quest))) {
        if (state == state_Available)
            sayGiver(entry);
        else if (state == state_Finished)
            say(" 提交:" + cb_get_npc_name(cb_get_quest_tgt_npc(quest)));
        else
            sayGoal(entry);
    }
    end(entry, tracker);
}

void cb_build_appoint_task_desc(int line, int quest, int state, std::int64_t, std::int64_t y, std::int64_t,
                                int) {
    // isListed isn't asked here, so an update is also built for lines that cb_build_task_desc
    // leaves out.
    const Entry entry{line, quest, state, y};
    if (quest == 0) return sayEmpty(refresh);
    begin(entry, refresh);
    say(cb_get_quest_name(quest), orange); // on purpose, the first line uses the tracker's channel
    if (!g_bool_is_doing_special_mainline(quest)) sayState(stateWord(entry), yellow);
    say("\n");
    if (state == state_NotFinished) sayGoal(entry, refresh);
    end(entry, refresh);
}

void cb_build_task_desc_ex(int line, int quest, int state, std::int64_t, std::int64_t y, std::int64_t, int) {
    const Entry entry{line, quest, state, y};
    if (!meetsLevel(questLine(line).minTextLevel) || !hasRuns(entry)) return;
    begin(entry, tracker);
    sayRuns(entry);
    end(entry, tracker);
}

void cb_build_appoint_task_desc_ex(int line, int quest, int state, std::int64_t, std::int64_t y, std::int64_t,
                                   int) {
    const Entry entry{line, quest, state, y};
    // The text level isn't checked here, unlike in cb_build_task_desc_ex; `refreshes` decides
    // instead.
    if (!questLine(line).refreshes || !hasRuns(entry)) return;
    begin(entry, refresh);
    if (const char* title = titleOf(line)) {
        say(format("%s：", title), white, refresh);
        say(npcOf(entry), yellow, refresh);
        if (line != line_Hero) say(outOf(runsOf(line)), yellow, refresh);
    } else {
        sayRuns(entry);
    }
    end(entry, refresh);
}

void cb_build_cangqiong_task_progressbar() { send("cb_build_task_progressbar", {1}); }
void cb_build_cangqiong_task_special() { send("cb_build_task_progressbar", {2}); }

Colour tasktips::get_tasktips_color(int style) {
    constexpr Colour colours[] = {{255, 0, 0}, {0, 0, 255}, {0, 255, 0}};
    return style >= 0 && style <= 2 ? colours[style] : Colour{255, 255, 255};
}

// Styles 0 and 1 give 14, styles 2 and 3 give 12, and anything else gives 50.
int tasktips::get_tasktips_fontsize(int style) { return style < 0 || style > 3 ? 50 : style < 2 ? 14 : 12; }
