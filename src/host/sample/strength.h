#pragma once

#include "value/value.h"

#include <map>

// The attributes of a player in combat. Keys are members of Combat.
using Strength = std::map<int, std::int64_t>;

Strength strengthOf(std::int64_t life, std::int64_t attack, std::int64_t defence);
Strength strengthGained(const Strength& before, const Strength& after);
// What a row of a rebirth table adds to these attributes. Its entries have the same order.
Strength strengthFromRebirths(const Value& row, std::initializer_list<int> attributes);

// The role's attributes and its combat power change with its level, its rebirths and everything that it
// wears.
void growWithLevel(int from, int to);
void replaceStrength(const Strength& before, const Strength& after); // what something adds to them
