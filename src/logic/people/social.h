#pragma once

#include <cstdint>
#include <string>

// Asks the server for a friend, by role id or by name. What cannot be is refused with a toast.
void g_request_add_friend(std::int64_t pid, const std::string& name = "");
