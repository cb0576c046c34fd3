#pragma once

#include <string>
#include <string_view>

inline constexpr int notOpenYet = 18051; // code of the toast that a feature is not open yet

// Shows a red toast in the middle of the screen when the client itself refuses something. `key` selects a
// text from layout_errorcode. If a screen has to fill in the text first, it uses the second function.
void g_client_errorcode_notify(const std::string& key);
void g_client_errorcode_notify_with_str(const std::string& text);

// If the player hasn't unlocked a function yet, tells them so and returns true. `function` is its key in
// gdFunctionList.
bool refusesLocked(std::string_view function);
