/*
 * Answers single questions from the game tables or from small fixed lists, mostly without state.
 * The exception is the selected legend slot, which one function stores and another returns. A slot
 * number leads to a steel pattern, and pattern and level together lead to its two bonuses against
 * monsters. The rest opens the shop for one item, forwards requests and clears folders.
 */
#include "logic/core_answers.h"

#include "core/dispatcher.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/tables.h"
#include "logic/event.h"
#include "value/run.h"

#include <algorithm>
#include <filesystem>
#include <iterator>

namespace {

Run<int> legendSlot;

// Indexed by slot - 1. Slots 5 and 6 share pattern 45, and slots 7 and 8 share 46, so a pattern
// doesn't identify its slot.
constexpr int steelPatterns[] = {41, 42, 43, 44, 45, 45, 46, 46, 47, 48};

} // namespace

bool g_get_attr_is_percent(const Key& attribute) { return static_cast<bool>(gdAttrIsPercent[attribute]); }
bool g_get_die_anim_by_id(const Key& monster) { return gdMonsters[monster]["deadAnim"].num() == 1; }
Rect g_get_cloth_size_by_id(int item) { return item == 12114 ? Rect{-30, -80, 180, 180} : Rect{}; }

std::int64_t g_get_shopitem_maxcnt(const Key& shop, std::int64_t item) {
    // The first entry with this item decides. An item that the shop doesn't list gives 0.
    for (const Value& sold : gdShops[shop]["items"].list())
        if (sold["sid"].num() == item) return sold["maxcnt"].num();
    return 0;
}

void g_use_item_open_shop_panel(std::string_view item) {
    Log::info("--->" + std::string(item));
    if (item != "zuizhongling") return;
    Log::info("--->qq>" + std::string(item));
    openScreen("ShopPanel", 4, 40132, 0, 0, "FuncHandler");
}

int g_get_getChuanshiIdx() { return *legendSlot; }
void selectLegendSlot(int slot) { *legendSlot = slot; }
int steelPatternOfSlot(int slot) {
    // The range check also covers slot 0, the value for no selection, which would otherwise read
    // before the start of the array.
    return slot >= 1 && slot <= static_cast<int>(std::size(steelPatterns)) ? steelPatterns[slot - 1] : 0;
}

SteelPattern get_prop_ItemInfoIsGangwen(const Key& pattern, const Key& level) {
    SteelPattern sum;
    // Attributes of other types are skipped, and a bonus without an entry stays 0.
    for (const Value& attribute : gdSteelPatternData[pattern]["elems"][level]["attr"].list()) {
        if (attribute["type"].num() == Combat::prop_Monster_Damage_Add_percent)
            sum.damagePercent = attribute["data"].num();
        if (attribute["type"].num() == Combat::prop_Holy_Damage_ToMonster)
            sum.holyDamage = attribute["data"].num();
    }
    return sum;
}

void g_sendMessage(const std::string& message, const std::vector<Value>& values) {
    VLMsgHandler::send(message, values);
}

// Works depth first and reports true whatever happened. Errors from opening a folder or removing
// an entry land in `failure`, which isn't read, so a folder that doesn't exist counts as done.
bool rmFiles(const std::string& folder) {
    std::error_code failure;
    // Knows only about this level. If a subfolder keeps its settings file, removing this folder
    // fails because it isn't empty, and both stay.
    bool empty = true;
    for (const auto& entry : std::filesystem::directory_iterator(folder, failure)) {
        if (entry.path().filename() == "userData.lua")
            empty = false;
        else if (entry.is_directory() && !entry.is_symlink())
            rmFiles(entry.path());
        else
            std::filesystem::remove(entry.path(), failure);
    }
    if (empty) std::filesystem::remove(folder, failure);
    return true;
}
