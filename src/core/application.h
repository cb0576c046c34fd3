#pragma once

#include <string_view>

namespace Application {
void openURL(std::string_view url); // in the phone's browser
bool isAndroid();
bool isIPhone();
} // namespace Application
