#pragma once

#include "value/value.h"

// The player's progress in the offers that cost money. The pages and the red points both use it.

std::vector<std::int64_t> rechargeTiers(); // ingots of each tier, ascending; negative for the month card
Value dailyRechargeTiers();                // for the current age of the server

// Each of the three noble privileges lasts to the end of a day. Days are counted from 1970.
int privilegeEndProperty(int privilege);
std::int64_t privilegeDay();
bool hasAllPrivileges();
std::int64_t privilegePrice(int privilege); // the current one: renewing costs less
std::int64_t allPrivilegesPrice();

// Six packs. The tiers of a pack must be bought in order.
inline constexpr int packCount = 6;
int packProperty(int pack);
struct PackTier {
    int number; // the first tier that isn't bought yet, or the last one
    Value data;
    bool isBought;
};
PackTier currentPackTier(int pack);

// Three offers each day. They depend on the server's age in its first week, and later on the weekday.
struct LimitedOffers {
    int day;
    Value offers;
};
LimitedOffers limitedOffers();
bool isLimitedOfferBought(int offer);

// Four groups of four bosses, both counted from 1.
inline constexpr int bossGroups = 4, bossesInGroup = 4;
bool isBossKilled(int group, int position);
bool isBossGroupComplete(int group);
bool isBossGroupClaimed(int group);
int claimableBossGroup(); // the first that is complete and not claimed; 0 if there is none

// The growth fund has an event counter for its purchase, followed by one for each instalment.
inline constexpr int fundRecord = 11400, fundPrice = 88;
struct Instalment {
    int number;
    std::int64_t level, rebirths, amount;
    bool isOpen, isClaimed, isReached;
    bool isClaimable() const { return isOpen && !isClaimed && isReached; }
};
std::vector<Instalment> fundInstalments();
bool isFundBought();

std::int64_t dailyDealBegin();
Value dailyDeal(); // the row of today; the last row is used for all later days
