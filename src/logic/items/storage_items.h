#pragma once

#include "logic/items/item_store.h"

#include <array>

// Items that store experience or power while the player plays. The player claims it when the item is full.
struct StorageItem {
    std::int64_t sid;
    int stored; // the item's value that holds the amount: a member of ItemAttribute
    int tip;    // a member of IconTips
    const char* screen;
    int function;
    const char* picture;
    const char* caption;
    int freeClaims;              // counts a VIP's used free double claims: a member of EID
    std::array<int, 4> prices{}; // in ingots, for the single claim and the three multiplied ones
};
inline constexpr std::int64_t expJade = 50212, firstPowerPill = 50213, companionJade = 50216;

const StorageItem* storageItem(std::int64_t sid); // null for any other item
std::int64_t capacityOf(std::int64_t sid);
bool hasFreeClaim(int counter);

// The core has a bar of tip icons. At every event it calls the first function to learn which icon to add or
// remove, and when the player taps an icon it calls the second one.
struct TipChange {
    enum How { None, Add, Remove };
    bool changes = false;
    int tip = 0;
    How how = None;
    bool operator==(const TipChange&) const = default;
};
TipChange g_icon_tip_panel_onvlevent(const std::string& eventName, std::string_view source);
std::pair<bool, int> g_icon_tip_panel_showpanel(int tag); // (true, 1) if it opened the screen of a full item
