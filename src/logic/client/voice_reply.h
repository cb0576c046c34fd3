#pragma once

#include <string_view>

// Puts the reply of the voice service into the store, where the core reads it. Returns 1 if the reply was
// valid, otherwise 0. The reply is only parsed, never run as code.
int g_parse_sound_record_info(std::string_view reply);
