#pragma once

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <optional>
#include <sstream>
#include <vector>

// Prints one line of a report, with tabs between its values.
void print(const auto& first, const auto&... more) {
    std::cout << first;
    ((std::cout << '\t' << more), ...);
    std::cout << '\n';
}

inline std::optional<std::string> readFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    std::ostringstream text;
    text << file.rdbuf();
    return text.str();
}

// The sorted names in a folder. If the folder can't be read, it reports that on stderr and returns none.
inline std::vector<std::string> namesIn(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code failure;
    for (const auto& entry : std::filesystem::directory_iterator(folder, failure))
        names.push_back(entry.path().filename());
    if (failure) std::cerr << folder << '\t' << failure.message() << '\n';
    std::ranges::sort(names);
    return names;
}
