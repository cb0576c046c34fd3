#pragma once

#include <cstdint>
#include <map>

// The attributes of a player in combat. Keys are members of Combat.
using Strength = std::map<int, std::int64_t>;

Strength strengthOf(std::int64_t life, std::int64_t attack, std::int64_t defence);
Strength strengthGained(const Strength& before, const Strength& after);

// The role's attributes and its combat power change with its level and with everything that it wears.
void changeStrength(const Strength& change, std::int64_t combatPower);
void growWithLevel(int from, int to);
