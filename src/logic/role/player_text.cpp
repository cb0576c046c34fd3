/*
 * Masks forbidden words, draws names and tips from the static tables, and checks which characters
 * an account name uses. The functions don't depend on each other.
 */
#include "logic/role/player_text.h"

#include "core/clock.h"
#include "core/tables.h"
#include "value/random.h"
#include "value/text.h"

#include <algorithm>
#include <random>

PermittedText g_get_string_permit(const std::string& text) {
    std::vector<bool> forbidden(text.size());
    for (const Value& entry : gdFilter.value().list()) {
        const std::string word = entry.text();
        if (word.empty()) continue;
        // Searching on from the next byte also finds matches that overlap: if "aba" is forbidden,
        // all of "ababa" is marked.
        for (std::size_t at = text.find(word); at != text.npos; at = text.find(word, at + 1))
            std::fill_n(forbidden.begin() + at, word.size(), true);
    }
    PermittedText result{"", std::find(forbidden.begin(), forbidden.end(), true) == forbidden.end()};
    std::size_t at = 0;
    for (const std::string& character : characters(text)) {
        // Words are marked byte by byte but replaced by character, so a character of several bytes
        // becomes a single star. `at` is the position of its first byte.
        result.text += forbidden[at] ? "*" : character;
        at += character.size();
    }
    return result;
}

std::string cb_get_random_name(int gender, std::int64_t seed) {
    std::string digits = std::to_string(seed > 0 ? seed : static_cast<std::int64_t>(Clock::device()));
    std::reverse(digits.begin(), digits.end()); // only six digits are used, so the last ones must come first
    // Seed 1234567 is reversed to "7654321", and "765432" goes into the generator. Seeds with the
    // same last six digits therefore give the same name.
    std::mt19937 generator(std::stoul(digits.substr(0, 6)));
    const auto draw = [&generator](const Value& parts, const char* otherwise) {
        if (parts.length() == 0) return std::string(otherwise);
        return parts[std::uniform_int_distribution<std::size_t>(1, parts.length())(generator)].text();
    };
    // The surname must be drawn first. Both draws advance the same generator, so another order
    // would change the name that belongs to a seed.
    const std::string surname = draw(gdNames["nameA"], "李");
    return surname + draw(gdNames[gender == 1 ? "nameB" : "nameC"], "明");
}

std::string g_get_random_tips() {
    const int count = static_cast<int>(gdRandomTips.value().length());
    return count ? gdRandomTips[randomBetween(1, count)].text() : "";
}

bool g_check_username(const std::string& account) {
    return !account.empty() &&
           account.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789.%+-@") ==
               account.npos;
}
