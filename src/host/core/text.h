#pragma once

#include <string>
#include <string_view>

namespace CommonFunc {
std::string u8toa(std::string_view utf8); // to GBK, the opposite of atou8
}
