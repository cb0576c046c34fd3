#pragma once

#include <string>
#include <string_view>

// The host that a setting names, and `rest` behind it: by "http://" unless the setting has a scheme of its
// own. "" without the setting.
std::string hostAddress(std::string_view setting, std::string_view rest);

inline std::string resourceAddress() { return hostAddress("VORLEN_RESOURCE_HOST", "/resource/"); }
