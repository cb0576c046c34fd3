#pragma once

#include "core/alive_ghost_func.h"

#include <map>

// A being in the sample world, such as another player or a monster.
class AliveGhost {
public:
    std::map<int, std::int64_t> numbers; // indexed by EntityProp
    std::map<int, std::string> texts;
};
