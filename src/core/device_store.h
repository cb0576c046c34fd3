#pragma once

#include <cstdint>
#include <string_view>

// Integers saved on the device, shared by all roles and servers. The core keeps some of its own here.
namespace DeviceStore {
std::int64_t get(std::string_view key); // 0 when the key is missing
void set(std::string_view key, std::int64_t value);
} // namespace DeviceStore
