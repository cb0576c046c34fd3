#pragma once

#include "value/value.h"

// A value and everything in it as text, for debugging.
std::string tostringex(const Value& value, int indent = 0);
