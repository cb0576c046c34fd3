#pragma once

#include <cstdint>
#include <string>

// A surname and a given name, as a proposal for a new role. The same seed gives the same name; without one it
// is the clock's.
std::string cb_get_random_name(int gender, std::int64_t randomSeed = 0);
