#pragma once

#include "engine/widget.h"

// Lines of the logs that activities keep.
TextRuns activity_get_guild_record(const std::string& player, const std::string& time, std::int64_t type,
                                   std::int64_t data); // nothing for an unknown one
