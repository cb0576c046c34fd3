/*
 * Seeds the generator, then draws a surname and a given name from the lists in gdNames.
 */
#include "logic/random_name.h"

#include "core/clock.h"
#include "core/tables.h"
#include "value/random.h"

namespace {

std::string drawn(const char* list, const char* otherwise) {
    const Value names = gdNames[list];
    // Names count from 1; an empty list gives the fallback.
    const int count = names.length();
    return count ? names[randomBetween(1, count)].text() : otherwise;
}

} // namespace

std::string cb_get_random_name(int gender, std::int64_t randomSeed) {
    // Backwards, so that seeds that follow each other lie far apart.
    const std::string digits =
        std::to_string(randomSeed > 0 ? randomSeed : static_cast<std::int64_t>(Clock::device()));
    // Seed 1234567 becomes 7654321 and is cut to 765432, which keeps it within the range of stoul.
    seedRandom(std::stoul(std::string(digits.rbegin(), digits.rend()).substr(0, 6)));
    const std::string surname = drawn("nameA", "李");
    return surname + drawn(gender == 1 ? "nameB" : "nameC", "明");
}
