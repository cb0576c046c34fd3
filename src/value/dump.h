#pragma once

#include "value/value.h"

// A value with all that is in it, for a person who looks for a fault.
std::string tostringex(const Value& value, int indent = 0);
