#define DOCTEST_CONFIG_IMPLEMENT
#include "engine/font.h"
#include "host/desk/desk_font.h"

#include <doctest/doctest.h>

#include <cstdlib>
#include <filesystem>
#include <unistd.h>

// Tests run in parallel, so each process saves its files in its own folder.
int main(int count, char** arguments) {
    const std::filesystem::path home =
        std::filesystem::temp_directory_path() / ("vorlen-test-" + std::to_string(getpid()));
    setenv("VORLEN_HOME", home.c_str(), 1);
    setFontFile(deskFont); // the engine's tests run without a host
    const int result = doctest::Context(count, arguments).run();
    std::filesystem::remove_all(home);
    return result;
}
