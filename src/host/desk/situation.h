#pragma once

#include "host/desk/way.h"

// Situations in which the sample role or its server differ from the usual ones. Each has a row in the drawer
// and lasts until the program ends.
enum class Situation { MergedServer, NewRole, NoGuild, NoCompanion, NoWings };

// Registers what an area changes in its sample data for a situation.
struct InSituation {
    InSituation(Situation situation, Step change);
};

namespace way {
Step in(Situation situation);
}
