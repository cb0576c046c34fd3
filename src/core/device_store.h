#pragma once

#include <cstdint>
#include <string_view>

// Whole numbers that stay on the device for all its roles and servers. The core keeps some of its own here.
namespace DeviceStore {
std::int64_t get(std::string_view key); // 0 when it is missing
void set(std::string_view key, std::int64_t value);
} // namespace DeviceStore
