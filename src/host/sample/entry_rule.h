#pragma once

#include "host/sample/server.h"

// Handles the request to enter an event. The request's z is the map, if it names one. A role that is dead or
// inside an instance is refused before the rule runs. Events without a rule can be entered freely.
struct EntryRule {
    EntryRule(std::int64_t event, Rule rule);
};
