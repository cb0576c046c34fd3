#pragma once

#include "value/value.h"

// Some tables write true, others a number.
inline bool isFlagSet(const Value& flag) { return flag == Value(true) || flag.num() != 0; }
