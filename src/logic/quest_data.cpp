/*
 * Scans the stored task list for a quest and gives the line that holds it.
 */
#include "logic/quest_data.h"

#include "logic/store.h"

std::int64_t g_get_quest_line(std::int64_t quest) {
    const Value lines = gdvorlen::get_data("task", "current_task_list");
    for (const Key& line : lines.keys())
        if (lines[line]["id"] == quest) return line.number();
    return 0;
}
