#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The set bonus for enhanced equipment, of the player or of the viewed player. It uses the enhance levels of
// the pieces, whereas the pop-ups of the character window use those of the slots.
std::vector<int> checkFirst(int layer, bool isSelf = true); // positions of the pieces that count for a layer
int checkEnhanceSize();
int enhanceLayersReached(bool isSelf = true);

struct EnhanceSet {
    std::int64_t level, count, needed; // of the next layer, or of the last one when all are reached
};
EnhanceSet getEquipDescLevel();
std::string getEquipDescStr();
