#pragma once

#include "host/sample/server.h"
#include "host/sample/strength.h"

// A function for which the role pays, and which only changes its companion. It is refused without one.
struct CompanionRule : FunctionRule {
    CompanionRule(Topic function, Rule rule);
};

void strengthenCompanion(const Strength& gains); // after a change of equipment, which also changes the looks
void addCompanionExp(std::int64_t exp);
