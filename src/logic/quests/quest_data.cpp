/*
 * Answers questions about the player's quests by reading the task list in the store. It looks in
 * two directions: from line to quest through getFirstQuest(), and from quest to line through
 * lineWith(), on which the progress functions build.
 */
#include "logic/quests/quest_data.h"

#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"

namespace {

const StartupStep loaded("script/quest_data_fun");

Value questLines() { return gdvorlen::get_data("task", "current_task_list"); }

// The lowest line whose entry has this value in the field `key`.
std::optional<std::int64_t> lineWith(const char* key, std::int64_t value) {
    const Value lines = questLines();
    // The first match ends the search, so the result is the lowest line only while keys() lists
    // the lines in ascending order.
    for (const Key& line : lines.keys())
        if (lines[line][key].num() == value) return line.number();
    return {};
}

} // namespace

QuestOnLine getFirstQuest(std::int64_t line) {
    const Value entry = questLines()[line];
    return {entry["id"].num(), entry};
}

QuestOnLine getMainLineQuest() {
    // The main line is found by the entry's `line` field and not by its key.
    const auto line = lineWith("line", QuestProp::line_Main);
    return line ? getFirstQuest(*line) : QuestOnLine{};
}

std::int64_t g_get_questid_by_line(std::int64_t line) { return getFirstQuest(line).id; }

QuestProgress g_get_quest_data_ex(std::int64_t quest) {
    const auto line = g_get_questline_by_id(quest);
    // A quest that the player doesn't have reads as all zeros, so g_get_quest_line() and
    // g_get_quest_state() return 0 for it.
    if (!line) return {};
    const Value entry = questLines()[*line];
    return {entry["data_1"].num(), entry["data_2"].num(), entry["data_3"].num(), *line, entry["state"].num()};
}

std::int64_t g_get_quest_line(std::int64_t quest) { return g_get_quest_data_ex(quest).line; }
std::int64_t g_get_quest_state(std::int64_t quest) { return g_get_quest_data_ex(quest).state; }
std::optional<std::int64_t> g_get_questline_by_id(std::int64_t quest) { return lineWith("id", quest); }

Value g_get_quest_by_id(std::int64_t quest) {
    const auto line = g_get_questline_by_id(quest);
    return line ? questLines()[*line] : Value();
}

Value cb_get_quest_data(int quest) { return rowOrError(gdQuests, quest, "cb_get_quest_data, unknown qid:"); }
