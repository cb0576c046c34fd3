#include "core/settings.h"

#include <cstdlib>
#include <filesystem>

std::string Settings::gameFolder() { return VORLEN_GAME_FOLDER; }

std::string Settings::writableFolder() {
    const std::string folder = value("VORLEN_HOME");
    const std::string chosen =
        folder.empty() ? (std::filesystem::temp_directory_path() / "vorlen").string() : folder;
    std::filesystem::create_directories(chosen);
    return chosen + "/";
}

std::string Settings::value(std::string_view name) {
    const char* set = std::getenv(std::string(name).c_str());
    return set ? set : "";
}
