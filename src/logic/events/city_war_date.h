#pragma once

#include <cstdint>

// An instant on the date of the next city war. The first one is on the fourth day after the server's opening
// or merge; the others are on Wednesdays and Sundays, and are over at 22:00.
std::int64_t nextCityWar(std::int64_t now);
