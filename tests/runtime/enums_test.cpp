/*
 * Reads the source of the constants as text and checks that numbers are unique within each
 * namespace.
 */
#include "core/settings.h"

#include <doctest/doctest.h>

#include <cstdio>
#include <fstream>
#include <map>
#include <string>

// Two members with the same number would react to each other's events and overwrite each other's values.
TEST_CASE("no two constants of one namespace have the same number") {
    std::ifstream file(Settings::gameFolder() + "/../src/core/enums.h");
    REQUIRE(file);

    std::map<int, std::string> taken;
    int members = 0;
    for (std::string line; std::getline(file, line);) {
        if (line.starts_with("namespace")) taken.clear();
        char name[100];
        int first, more = 0;
        if (std::sscanf(line.c_str(), "inline constexpr int %99s = %d; // and the next %d", name, &first,
                        &more) < 2)
            continue;
        ++members;
        // A constant can reserve the numbers after it: "= 100; // and the next 3" takes 100 to
        // 103.
        for (int number = first; number <= first + more; ++number) {
            const auto [place, isNew] = taken.emplace(number, name);
            CHECK_MESSAGE(isNew, name, " has the number ", number, " of ", place->second);
        }
    }
    // Fails if the lines no longer fit the pattern and nothing was really compared.
    CHECK(members > 1000);
}
