#pragma once

#include "value/value.h"

// Some tables store flags as true, others as a number.
inline bool isFlagSet(const Value& flag) { return flag == Value(true) || flag.num() != 0; }
