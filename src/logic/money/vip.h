#pragma once

#include <cstdint>
#include <string>

// The player's progress towards the next VIP level, which the server raises by itself.
struct VipProgress {
    int level, top;
    std::int64_t recharged; // in ingots

    bool isTop() const { return level >= top; }
    int next() const { return isTop() ? top : level + 1; }
    std::int64_t needed() const;               // total recharges for the next level
    std::int64_t missingFor(int target) const; // 0 for a level that doesn't exist
    double percent() const;
    std::string text() const; // "6000/10000"
    bool operator==(const VipProgress&) const = default;
};
VipProgress vipProgress();

// Each level has one gift.
bool isVipGiftClaimed(int level);
bool isVipGiftWaiting(int level, int reached);
void claimVipGift(int level); // the answer is "msg_finish" from "MsgGetGiftResponse"
