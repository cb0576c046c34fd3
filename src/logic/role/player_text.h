#pragma once

#include <cstdint>
#include <string>

// Checks of texts that players write, and texts that the client suggests.

struct PermittedText {
    std::string text; // with each character of a forbidden word replaced by a star
    bool permitted;   // true if there was no forbidden word
};
PermittedText g_get_string_permit(const std::string& text);

std::string cb_get_random_name(int gender, std::int64_t seed = 0); // the same seed gives the same name
std::string g_get_random_tips();                                   // "" if there are none
bool g_check_username(const std::string& account);
