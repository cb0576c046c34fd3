#pragma once

#include "core/enums.h"

#include <cstdint>
#include <optional>
#include <string>

// The posts in the city are numbered from 1, which is the city master. Each is a world property: X is the id
// of the holder, Z the gender, and the text the name.
inline constexpr int cityPosts = 5;
constexpr int cityPostProperty(int post) { return WorldProp::prop_gcz_job_master + post - 1; }

inline constexpr int worshipVotesADay = 10, worshipLevel = 60;
inline constexpr int worshipMultiples[] = {1, 2, 6, 10}; // indexed by `attr_mobai_multiple`

std::int64_t holdingGuildId();             // 0 while nobody holds the city
std::optional<std::string> holdingGuild(); // its name
bool isCityMaster();
int daysCityHeld();          // 1 on the day of the capture; starts again after 7
std::string nextSiegeText(); // "12月27日20:00-21:00(周日)"

void requestAllianceCount();
