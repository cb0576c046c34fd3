#pragma once

#include <cstdint>
#include <string>

// The world properties, which the server keeps for all players. Each has a few numbers and a text. For an
// event, X is its start and Y its end, in seconds of world time.
std::int64_t getWorldData(std::int64_t id, int index); // index from 0
inline std::int64_t getWorldDataX(std::int64_t id) { return getWorldData(id, 0); }
inline std::int64_t getWorldDataY(std::int64_t id) { return getWorldData(id, 1); }
inline std::int64_t getWorldDataZ(std::int64_t id) { return getWorldData(id, 2); }
std::string getWorldDataS(std::int64_t id);
inline constexpr int crossServerState = 2003;
inline bool isOnCrossServer() { return getWorldDataX(crossServerState) == 2; }
inline bool isWithin(std::int64_t event, std::int64_t now) { // includes the last second
    return getWorldDataX(event) <= now && now <= getWorldDataY(event);
}
