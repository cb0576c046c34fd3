#pragma once

#include "host/desk/way.h"

// Where the sample role and its server differ from the usual ones. Each is a row of the drawer, and holds
// until the run ends.
enum class Situation { MergedServer, NewRole, NoGuild, NoCompanion, NoWings };

// What an area changes in its sample data for a situation.
struct InSituation {
    InSituation(Situation situation, Step change);
};

namespace way {
Step in(Situation situation);
}
