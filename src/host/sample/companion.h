#pragma once

#include "host/sample/strength.h"

void strengthenCompanion(const Strength& gains); // after a change of equipment, which also changes the looks
void addCompanionExp(std::int64_t exp);
