#pragma once

#include "logic/items/item_store.h"

#include <array>

// Items that fill up as the player plays, and are claimed when they are full.
struct StorageItem {
    std::int64_t sid;
    int stored; // the item's value that fills: a member of ItemAttribute
    int tip;    // a member of IconTips
    const char* screen;
    int function;
    const char* picture;
    const char* caption;
    int freeClaims;              // the counter of a VIP's free double claims: a member of EID
    std::array<int, 4> prices{}; // in ingots, of the single claim and the three multiplied ones
};
inline constexpr std::int64_t expJade = 50212, firstPowerPill = 50213, companionJade = 50216;

const StorageItem* storageItem(std::int64_t sid); // nothing for any other item
std::int64_t capacityOf(std::int64_t sid);
bool hasFreeClaim(int counter);

// The core's bar of tip icons asks at every event what changes, and tells of a tap.
struct TipChange {
    enum How { None, Add, Remove };
    bool changes = false;
    int tip = 0;
    How how = None;
    bool operator==(const TipChange&) const = default;
};
TipChange g_icon_tip_panel_onvlevent(const std::string& eventName, std::string_view source);
std::pair<bool, int> g_icon_tip_panel_showpanel(int tag); // (true, 1) when a claim has opened
