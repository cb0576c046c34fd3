#pragma once

#include "value/value.h"

// Where the player stands in the offers for money. Pages and red points both ask here.

std::vector<std::int64_t> rechargeTiers(); // the ingots of each, ascending; the month card's are negative
Value dailyRechargeTiers();                // of the band that the server's age falls in

// The three noble privileges end with a day, counted from 1970.
int privilegeEndProperty(int privilege);
std::int64_t privilegeDay();
bool hasAllPrivileges();
std::int64_t privilegePrice(int privilege); // as of now: renewing costs less
std::int64_t allPrivilegesPrice();

// Six packs, each a ladder of tiers that are bought in order.
inline constexpr int packCount = 6;
int packProperty(int pack);
struct PackTier {
    int number; // the first that is not bought, else the last
    Value data;
    bool isBought;
};
PackTier currentPackTier(int pack);

// Three offers a day: by the day of the server in its first week, then by the weekday.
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
int waitingBossGroup(); // the first that is complete and not claimed; 0 for none

// The growth fund has a counter for its purchase, and behind it one for each instalment.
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
Value dailyDeal(); // today's; after the last day's row it stays at that one
