#include "bench.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <exception>
#include <filesystem>
#include <unistd.h>

void printRow(const std::string& what, const std::string& ours, const std::string& lua) {
    std::printf("%-46s %12s %12s\n", what.c_str(), ours.c_str(), lua.c_str());
    std::fflush(stdout);
}

double seconds() { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

double best(const std::function<void()>& run) {
    double shortest = 1e9;
    for (int i = 0; i < 20; ++i) {
        const double start = seconds();
        run();
        shortest = std::min(shortest, seconds() - start);
    }
    return shortest;
}

int main(int count, char** arguments) {
    if (count > 1 && std::string(arguments[1]) == "tables") {
        measureTables();
        return 0;
    }
    const std::filesystem::path home =
        std::filesystem::temp_directory_path() / ("vorlen-bench-" + std::to_string(getpid()));
    setenv("VORLEN_HOME", home.c_str(), 1);
    int result = 0;
    try {
        printRow("", "vorlen", "lua5.4");
        benchTables(arguments[0]);
        benchScreens();
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "error: %s\n", failure.what());
        result = 1;
    }
    std::filesystem::remove_all(home);
    return result;
}
