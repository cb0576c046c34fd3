#pragma once

#include "core/alive_ghost_func.h"

#include <map>

// Somebody who stands in the sample world.
class AliveGhost {
public:
    std::map<int, std::int64_t> numbers; // by member of EntityProp
    std::map<int, std::string> texts;
};
