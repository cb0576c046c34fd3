/*
 * Declares what is to run after the player has used an item.
 */
#pragma once

#include <cstdint>

void g_after_use_item(std::int64_t item, std::int64_t count);
