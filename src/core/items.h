#pragma once

#include <cstdint>

namespace Items {
std::int64_t getItemIID(std::int64_t item); // instance id of a held item, 0 when the bag has none
}
