#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The set bonus of strengthened pieces, of the player or of the viewed player. It reads the levels of the
// pieces; the pop-ups of the character window read those of the slots.
std::vector<int> checkFirst(int layer, bool isSelf = true); // the positions of the pieces that count for it
int checkEnhanceSize();
int enhanceLayersReached(bool isSelf = true);

struct EnhanceSet {
    std::int64_t level, count, needed; // of the next layer, or of the last when all are reached
};
EnhanceSet getEquipDescLevel();
std::string getEquipDescStr();
