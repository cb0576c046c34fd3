#pragma once

#include "engine/widget.h"

// Lines of the logs that activities keep.
TextRuns activity_get_guild_record(const std::string& player, const std::string& time, std::int64_t type,
                                   std::int64_t data); // nothing for an unknown one
TextRuns activity_get_arena_record(bool isNew, const std::string& opponent, bool challenged, bool won);
TextRuns activity_get_treasure_record(const std::string& player); // the item follows

std::optional<std::string> g_is_formattime(std::optional<std::int64_t> time); // "2018-11-05 09:03:07", local
