#pragma once

#include <cstdint>

// A time on the date of the next city war. The first war is on the fourth day of the server, counted from its
// opening or merge. The others are on Wednesdays and Sundays and end at 22:00.
std::int64_t nextCityWar(std::int64_t now);
