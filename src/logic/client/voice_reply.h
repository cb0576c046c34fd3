#pragma once

#include <string_view>

// Stores the voice service's reply for the core: 1 when it held a record, else 0. It is read, never run.
int g_parse_sound_record_info(std::string_view reply);
