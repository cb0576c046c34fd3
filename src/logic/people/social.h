#pragma once

#include <cstdint>
#include <string>

// Sends a friend request, by role id or by name. If that isn't possible, shows a toast that says why.
void g_request_add_friend(std::int64_t pid, const std::string& name = "");
