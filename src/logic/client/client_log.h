#pragma once

#include <cstdint>
#include <string>

// Statistics that the core collects here, and the texts with which it reports them.

// Counts messages and their sizes, by message name. Each report starts a new period.
namespace record {
void msgsizerecord(const std::string& name, std::int64_t size);
std::string saveRecord(); // the URL that reports the last period; "" if no host is configured
} // namespace record

// Counts events in the client, by a type and three numbers. A reload of the logic keeps the counts.
int g_get_client_data_is_open(std::string_view fullChannel, std::string_view channel);
std::string g_get_client_data_url(std::string_view fullChannel, std::string_view channel);
void g_add_client_data_log_cnt(std::int64_t type, std::int64_t x, std::int64_t y, std::int64_t z,
                               const std::string& ext = "");
std::string g_get_client_data_log_info(); // "" when nothing was counted
std::string g_get_client_data_log_info_by_data(std::int64_t type, std::int64_t x, std::int64_t y,
                                               std::int64_t z, const std::string& ext);
void g_clear_client_data_log_info();
