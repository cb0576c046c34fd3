#pragma once

#include <string_view>

namespace Log {
void info(std::string_view line);
void error(std::string_view line); // a programming error: something that the team must mend
} // namespace Log
