/*
 * Runs the benchmarks and collects their verdicts. main() works in a temporary folder of its own,
 * measures the tables, the generated screens and the client in this order, and ends with the lines
 * that checkLimit() has gathered. One missed limit or an exception makes the exit code 1.
 */
#include "bench.h"

#include "host/desk/way.h"
#include "value/text.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <exception>
#include <filesystem>
#include <unistd.h>

namespace {

std::string limits;
bool allHold = true;

} // namespace

void checkLimit(const std::string& limit, bool holds, const std::string& seen) {
    limits += format("%s  %s: %s\n", holds ? "holds " : "MISSED", limit, seen);
    // A missed limit stays missed, whatever the later ones give.
    allHold &= holds;
}

std::string milliseconds(double seconds) { return format("%.3f ms", 1000 * seconds); }

void printRow(const std::string& what, const std::string& ours, const std::string& lua) {
    std::printf("%-46s %12s %12s\n", what.c_str(), ours.c_str(), lua.c_str());
    // Shows the row at once, although the next measurement may take long.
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

double each(const std::function<void()>& run) {
    constexpr int times = 20; // the clock is too coarse for a single run
    const double all = best([&run] {
        for (int i = 0; i < times; ++i) run();
    });
    // If the best batch takes 2 ms, one run counts as 0.1 ms.
    return all / times;
}

int main(int count, char** arguments) {
    // "tables", or a pattern to measure only some screens.
    const std::string asked = count > 1 ? arguments[1] : "";
    // The child inherits VORLEN_HOME from the process that started it, so it returns before it
    // would choose, and later remove, a folder of its own.
    if (asked == "tables") {
        measureTables();
        return 0;
    }
    const std::filesystem::path home =
        std::filesystem::temp_directory_path() / ("vorlen-bench-" + std::to_string(getpid()));
    setenv("VORLEN_HOME", home.c_str(), 1);
    int result = 0;
    try {
        // Must come before benchScreens(), which registers generated screens.
        const std::vector<std::string> screens = screensLike(asked);
        if (screens.empty()) throw std::runtime_error("no screen has such a name");
        printRow("", "vorlen", "lua5.4");
        if (asked.empty()) benchTables(arguments[0]);
        benchClient(screens, benchScreens());
        std::printf("\n%s", limits.c_str());
        result = allHold ? 0 : 1;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "error: %s\n", failure.what());
        result = 1;
    }
    // Reached after a failure, too, as the exception is caught above.
    std::filesystem::remove_all(home);
    return result;
}
