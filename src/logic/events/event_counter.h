#pragma once

#include <cstdint>

// The counters that the server keeps for the player in an event, a member of EID. They are 0 until the server
// has sent them.
struct EventCounter {
    std::int64_t x = 0, y = 0, z = 0, u = 0;
    bool operator==(const EventCounter&) const = default;
};
EventCounter eventCounter(int event);

int eventState(std::int64_t event); // of the event itself: 0 if it isn't running, otherwise usually 1

// Reward tier k, counted from 1, is claimed if bit k-1 of the flags is set.
inline bool isClaimed(std::int64_t flags, int tier) {
    return tier >= 1 && tier <= 64 && (flags >> (tier - 1) & 1);
}
// The tier's bit, or 0 if it isn't set.
inline std::int64_t g_get_stateByLshift(std::int64_t flags, int tier) {
    return isClaimed(flags, tier) ? std::int64_t{1} << (tier - 1) : 0;
}
