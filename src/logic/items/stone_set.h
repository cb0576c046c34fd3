#pragma once

#include <cstdint>
#include <string>

// The set bonus of the soul stones in worn equipment, of the player or of the viewed player. Each layer
// requires more or better stones than the one before.
int checkSecond(int layer, bool isSelf = true); // the number of stones that count for a layer
int stoneLayersReached(bool isSelf = true);

struct StoneSet {
    std::string name; // of the next layer, or of the last one when all are reached
    std::int64_t count, needed;
};
StoneSet getStoneDescLevel(bool isSelf = true);
std::string getStoneDescStr(bool isSelf = true);
