#pragma once

#include <cstdint>

// A time on the date of the next city war. The first war is at 20:00 within the server's fourth 24 hours,
// which count from its opening or merge. The others are on Wednesdays and Sundays. From 22:00 on the day of a
// war, this is the date of the one after it.
std::int64_t nextCityWar(std::int64_t now);
