/*
 * Lets other sample code add to the role's honour.
 */
#pragma once

#include <cstdint>

void giveHonour(std::int64_t amount);
