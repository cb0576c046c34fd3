#pragma once

#include <cstdint>
#include <string>

// Counters that the core keeps here, and the texts that it sends them with.

// The traffic of messages, by name. Every report begins a new period.
namespace record {
void msgsizerecord(const std::string& name, std::int64_t size);
std::string saveRecord(); // the address that reports the period; "" when no host is set for it
} // namespace record

// Events of the client, by a type and three numbers. They outlast a reload of the logic.
int g_get_client_data_is_open(std::string_view fullChannel, std::string_view channel);
std::string g_get_client_data_url(std::string_view fullChannel, std::string_view channel);
void g_add_client_data_log_cnt(std::int64_t type, std::int64_t x, std::int64_t y, std::int64_t z,
                               const std::string& ext = "");
std::string g_get_client_data_log_info(); // "" when nothing was counted
std::string g_get_client_data_log_info_by_data(std::int64_t type, std::int64_t x, std::int64_t y,
                                               std::int64_t z, const std::string& ext);
void g_clear_client_data_log_info();
