#pragma once

#include <string_view>

namespace Log {
void info(std::string_view line);
void error(std::string_view line); // a programming error that the team has to fix
} // namespace Log
