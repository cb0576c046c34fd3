#pragma once

#include <cstdint>

// What the server keeps for the player in an event, by its member of EID; 0 where nothing has come yet.
struct EventCounter {
    std::int64_t x = 0, y = 0, z = 0, u = 0;
};
EventCounter eventCounter(int event);

int eventState(std::int64_t event); // of the event itself: 0 while it doesn't run, mostly 1 while it does

// Reward tier k, from 1, is claimed when bit k-1 of its flags is set.
inline bool isClaimed(std::int64_t flags, int tier) {
    return tier >= 1 && tier <= 64 && (flags >> (tier - 1) & 1);
}
inline std::int64_t g_get_stateByLshift(std::int64_t flags, int tier) { // that bit alone
    return isClaimed(flags, tier) ? std::int64_t{1} << (tier - 1) : 0;
}
