#pragma once

#include "value/value.h"

// The bosses of gdBossChallenge. A row names an event for each place at which its boss lives.

inline constexpr int personalBosses = 1; // a group; its last rows need a privilege
inline constexpr int privilegeBosses = 3;

std::vector<Value> bossesOf(const std::vector<int>& groups); // in table order
std::int64_t bossLevel(const Value& boss);
std::int64_t bossState(const Value& event); // 1 while it lives there
bool livesAnywhere(const Value& boss);

inline int bossEvent(const Value& boss) { return boss["eventid"][1].num(); }
std::int64_t bossReadyAt(const Value& boss); // from when the player may challenge it again
std::optional<int> bossPrivilege(int event); // the tier of attr_privilege_boss that it needs

std::vector<std::int64_t> bossDrops(std::int64_t monster); // for this player, on this day of the server

// A map of gdInfernalMonster, with all the events of its elite monsters.
struct EliteMap {
    Value row;
    std::vector<std::int64_t> events;

    std::int64_t wait() const; // seconds until the first of them is back
};
std::vector<EliteMap> eliteMaps();
