#pragma once

#include "engine/widget.h"

// Lines for the logs of activities.

// Empty for an unknown type.
TextRuns activity_get_guild_record(const std::string& player, const std::string& time, std::int64_t type,
                                   std::int64_t data);
TextRuns activity_get_arena_record(bool isNew, const std::string& opponent, bool challenged, bool won);
TextRuns activity_get_treasure_record(const std::string& player); // the caller appends the item

std::optional<std::string> g_is_formattime(std::optional<std::int64_t> time); // "2018-11-05 09:03:07", local
