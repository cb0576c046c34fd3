#pragma once

#include "logic/tables/static_data.h"

// The contents of gift packs and activity rewards, from the static tables. Indexes start at 1.

inline Value g_get_gift_data(int giftID) {
    return rowOrError(gdGiftPacks, giftID, "g_get_gift_data, unknown giftID:");
}
inline Value g_get_activity_gift_data(int giftID) {
    return rowOrError(gdActivityGift, giftID, "g_get_activity_gift_data, unknown giftID:");
}

// The gift for an activation code.
struct GiftItem {
    std::int64_t iid = 0, count = 0;
};
inline Value activationGift() { return gdGiftPacks[43]["items"]; }
inline int g_get_activation_gift_item_count() { return activationGift().length(); }
inline GiftItem g_get_activation_gift_item_data(int index) {
    const Value item = activationGift()[index];
    return {item["iid"].num(), item["count"].num()};
}

// The rewards of the level, mount and gem races.
struct RaceReward {
    std::int64_t datax = 0, datay = 0, reborn = 0;
};
inline RaceReward raceReward(int gift, int index) {
    const Value reward = gdActivityGift[gift]["rewards"][index];
    return {reward["datax"].num(), reward["datay"].num(), reward["reborn"].num()};
}
inline RaceReward g_get_level_sport_gift_data(int index) { return raceReward(10, index); }
inline RaceReward g_get_mount_sport_gift_data(int index) { return raceReward(11, index); }
inline RaceReward g_get_stone_sport_gift_data(int index) { return raceReward(12, index); }

// The number of consecutive reward rows that follow row n.
inline int g_activity_gift_count(int n) {
    int count = 0;
    while (!gdRepayReward[n + 1 + count].isNothing()) ++count;
    return count;
}
