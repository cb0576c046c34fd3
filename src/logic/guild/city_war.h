#pragma once

#include "core/enums.h"

#include <cstdint>
#include <optional>
#include <string>

// The posts in the city count from 1, the city master. Each is a world property: its holder's id in X, the
// gender in Z and the name in its text.
inline constexpr int cityPosts = 5;
constexpr int cityPostProperty(int post) { return WorldProp::prop_gcz_job_master + post - 1; }

inline constexpr int worshipVotesADay = 10, worshipLevel = 60;
inline constexpr int worshipMultiples[] = {1, 2, 6, 10}; // by `attr_mobai_multiple`

std::int64_t holdingGuildId();             // 0 while nobody holds the city
std::optional<std::string> holdingGuild(); // its name
bool isCityMaster();
int daysCityHeld();          // by weekday: 1 on that of the seizing, 7 at most
std::string nextSiegeText(); // "12月27日20:00-21:00(周日)"

void requestAllianceCount();
