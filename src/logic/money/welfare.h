#pragma once

#include "logic/items/reward.h"

// Rewards and prices of the welfare screens. They are only calculated to be shown; the server decides.

inline constexpr int calendarDays = 30;
int signedDayCount();
std::int64_t freeReSignsLeft();
Reward calendarReward(const Value& row); // of gdQdgb or gbLjqdgb

std::vector<Reward> sevenDayGift(std::int64_t day);
std::vector<Reward> level20Gift(); // for the player's job and gender

// The currency in which the player pays to recover missed rewards. The prices in a row have the same order.
enum PayType { PayCoins = 1, PayCoupons, PayIngots };
std::int64_t recoveryPrice(std::int64_t row, std::int64_t payType); // row 0: all rows of gdResourceBack

struct OfflineClaim {
    std::int64_t exp, price;
};
std::int64_t offlineSeconds();
OfflineClaim offlineClaim(std::int64_t tier); // 1 free, 2 double, 3 five-fold
bool checkCanGetOffExp();                     // true when the experience of the level is full

// What the current idle training has earned: items, then experience. Nothing in the first five minutes.
std::vector<Reward> getGuajiRewards(const Value& spot, std::int64_t multiplier,
                                    std::int64_t multipliedSeconds);

std::int64_t refinementsLeft();
Value nextRefinement();

std::int64_t prayerLimit();
