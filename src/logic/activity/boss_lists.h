#pragma once

#include "value/value.h"

// The bosses of gdBossChallenge. A row has an event for each place where the boss appears.

inline constexpr int personalBosses = 1;  // a group of gdBossChallenge
inline constexpr int privilegeBosses = 3; // number of bosses at the end of that group that need a privilege

std::vector<Value> bossesOf(const std::vector<int>& groups); // in table order
std::int64_t bossLevel(const Value& boss);
std::int64_t bossState(const Value& event); // 1 while the boss is alive there
bool isAliveAnywhere(const Value& boss);

inline int bossEvent(const Value& boss) { return boss["eventid"][1].num(); }
std::int64_t bossReadyAt(const Value& boss); // when the player can challenge it again
std::optional<int> bossPrivilege(int event); // the required tier of attr_privilege_boss

std::vector<std::int64_t> bossDrops(std::int64_t monster); // depend on the player and on the server's age

// A map of gdInfernalMonster with the events of all its elite monsters.
struct EliteMap {
    Value row;
    std::vector<std::int64_t> events;

    std::int64_t wait() const; // seconds until the first of the monsters is back
};
std::vector<EliteMap> eliteMaps();
