#pragma once

#include "engine/geometry.h"
#include "value/value.h"

// Small questions that the core asks while it draws and fights.
bool g_get_attr_is_percent(const Key& attribute); // shown with a "%"
bool g_get_die_anim_by_id(const Key& monster);
Rect g_get_cloth_size_by_id(int item);                                  // the body box of a clothing model
std::int64_t g_get_shopitem_maxcnt(const Key& shop, std::int64_t item); // how many a player may buy

void g_use_item_open_shop_panel(std::string_view item); // using it leads to the shop

// The slot of the legend equipment whose steel pattern the player looks at, 1 to 10; 0 for none. That screen
// sets it, and the combat power counts with it.
int g_get_getChuanshiIdx();
void selectLegendSlot(int slot);
int steelPatternOfSlot(int slot); // 0 for a slot that has none

// What a steel pattern adds against monsters, in percent and in holy damage.
struct SteelPattern {
    std::int64_t damagePercent = 0, holyDamage = 0;
};
SteelPattern get_prop_ItemInfoIsGangwen(const Key& pattern, const Key& level);

// Sends a request by its name; the answer comes as events.
void g_sendMessage(const std::string& message, const std::vector<Value>& values = {});

// Empties a folder but for the saved settings, and removes it when nothing is left in it.
bool rmFiles(const std::string& folder);
