#pragma once

#include "host/sample/maps.h"
#include "host/sample/server.h"

// Handles the request to enter an event, after `admit` has let the role in. The request's z is the map, if it
// names one. Events without a rule can be entered freely.
struct EntryRule {
    EntryRule(std::int64_t event, Rule rule);
};

// For an activity that is entered with another request. `pays` runs once the role may enter.
Rule entryTo(const Activity& activity, Callback pays = {});
