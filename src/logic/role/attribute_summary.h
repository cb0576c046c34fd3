#pragma once

#include "logic/role/attribute_lines.h"

// What gems or medals give together: up to ten lines in a fixed order, with the attack of one job. The
// entries are {type, data} or {type, min, max}; a sum that isn't above 0 has no line.
std::vector<AttributeLine> attributeSummary(const std::vector<Value>& entries, int job);
std::int64_t summaryCombatPower(const std::vector<Value>& entries, int job); // of the types that it knows
