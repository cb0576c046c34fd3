#pragma once

#include <string>
#include <string_view>

// Builds a URL from the host in a setting, followed by `rest`. The scheme is "http://" unless the setting
// includes one. Returns "" if the setting is missing.
std::string hostAddress(std::string_view setting, std::string_view rest);

inline std::string resourceAddress() { return hostAddress("VORLEN_RESOURCE_HOST", "/resource/"); }
