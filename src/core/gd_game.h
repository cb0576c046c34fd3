#pragma once

#include <string_view>

namespace gdGame {
bool getFunctionIsOpen(std::string_view key);
}
