#pragma once

#include "engine/node.h"
#include "logic/enums.h"

// Pictures of the goods on event pages.

struct StillLook {
    int layer; // a member of HeroModelType
    std::string model;
};
struct Pose {
    Point at = {}; // from the middle of its holder
    float scale = 1;
    float floats = 0; // how far it floats up and down; 0: not at all
};
NodePtr stillFigure(const std::vector<StillLook>& looks, const Pose& pose = {});
NodePtr posedEffect(int effect, const Pose& pose = {});
