#pragma once

#include <cstdint>
#include <string>

// What other players see of a marriage.
int g_get_wedding_dress(std::int64_t marriedAt = 0, int gender = 1); // worn for ten minutes; afterwards 0
std::string g_get_my_marry_title(const std::string& pattern);        // "%s的夫君"
std::string g_get_other_marry_title(const std::string& pattern, const std::string& spouse);
