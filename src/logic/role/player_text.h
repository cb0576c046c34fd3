#pragma once

#include <cstdint>
#include <string>

// Texts that players write, and those that the client proposes to them.

struct PermittedText {
    std::string text; // each character of a forbidden word is a star
    bool permitted;   // there was none
};
PermittedText g_get_string_permit(const std::string& text);

std::string cb_get_random_name(int gender, std::int64_t seed = 0); // the same seed gives the same name
std::string g_get_random_tips();                                   // "" when there are none
bool g_check_username(const std::string& account);
