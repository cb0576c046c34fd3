#pragma once

#include "host/sample/server.h"

// For the request to enter an event; z is the map, where it names one. A role that is inside an instance is
// refused first. Without a rule the way in is free.
struct EntryRule {
    EntryRule(std::int64_t event, Rule rule);
};
