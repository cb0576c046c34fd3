#pragma once

#include <cstdint>
#include <string>

// The set bonus of the soul stones in worn equipment, of the player or of the viewed player. Its layers ask
// for more and better stones.
int checkSecond(int layer, bool isSelf = true); // stones that count for a layer
int stoneLayersReached(bool isSelf = true);

struct StoneSet {
    std::string name; // of the next layer, or of the last when all are reached
    std::int64_t count, needed;
};
StoneSet getStoneDescLevel(bool isSelf = true);
std::string getStoneDescStr(bool isSelf = true);
