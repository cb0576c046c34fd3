#pragma once

#include "logic/role/attribute_lines.h"

// The sums of all attributes from gems or medals: up to ten lines in a fixed order, without sums of 0. Of the
// three kinds of attack only that of `job` is included. The entries are {type, data} or {type, min, max}.
std::vector<AttributeLine> attributeSummary(const std::vector<Value>& entries, int job);
// Only counts the types that the summary can show.
std::int64_t summaryCombatPower(const std::vector<Value>& entries, int job);
