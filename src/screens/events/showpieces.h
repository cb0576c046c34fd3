#pragma once

#include "engine/node.h"
#include "logic/enums.h"

// What the pages of events show of their goods.

struct StillLook {
    int layer; // a member of HeroModelType
    std::string model;
};
struct Pose {
    Point at = {}; // from the middle of its holder
    float scale = 1;
    float floats = 0; // this far up and down
};
NodePtr stillFigure(const std::vector<StillLook>& looks, const Pose& pose = {});
NodePtr posedEffect(int effect, const Pose& pose = {});
