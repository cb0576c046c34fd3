/*
 * Builds the lists of composable items from gdtgtItemMergeType for the core to read by index. The
 * core turns a tab into a list number, clears, fills the list for a job and then reads it.
 */
#include "logic/items/merge_lists.h"

#include "core/tables.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

#include <map>

namespace {
Run<std::map<int, std::vector<std::int64_t>>> gdtgtItemMergeData;
const StartupStep loaded("script/hc_data_fun");
} // namespace

int g_tgt_item_merge_data_type(int tab) {
    // Tab 4 shows list 2, and tab 6 shows list 8.
    constexpr int lists[] = {1, 3, 4, 5, 2, 6, 8}; // by MergeTag
    return tab >= 0 && tab < std::ssize(lists) ? lists[tab] : 0;
}

void g_tgt_item_merge_data_clear() { gdtgtItemMergeData->clear(); }

// Appends, so filling a list twice without clearing doubles its items. Class 0 suits every job.
void g_tgt_item_merge_data_addItem(int list, int job) {
    for (const Value& row : gdtgtItemMergeType[list].list()) {
        const std::int64_t item = row["sid"].num(), whose = gdItems[item]["class"].num();
        if (row["sid"] && (whose == 0 || whose == job)) (*gdtgtItemMergeData)[list].push_back(item);
    }
}

int g_tgt_item_merge_data_getSize(int list) { return static_cast<int>((*gdtgtItemMergeData)[list].size()); }

std::int64_t g_tgt_item_merge_data_getItem(int list, int index) {
    return index >= 1 && index <= g_tgt_item_merge_data_getSize(list) ? (*gdtgtItemMergeData)[list][index - 1]
                                                                      : 0;
}
