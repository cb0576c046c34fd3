/*
 * Finds the folders for game files and saved data, and reads settings from environment variables.
 */
#include "core/settings.h"

#include <SDL.h>

#include <cstdlib>
#include <filesystem>
#include <memory>
#include <stdexcept>

namespace {

// The folder in which programs save a user's data on this system.
std::string ownFolder() {
    // SDL allocates this string, so SDL_free must release it; the return copies the text first.
    const std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath(nullptr, "vorlen"), SDL_free);
    if (!folder)
        throw std::runtime_error(std::string("there is no folder for the settings: ") + SDL_GetError());
    return folder.get();
}

} // namespace

std::string Settings::gameFolder() { return VORLEN_GAME_FOLDER; }

std::string Settings::writableFolder() {
    const std::string chosen = value("VORLEN_HOME");
    if (chosen.empty()) return ownFolder();
    std::filesystem::create_directories(chosen);
    // SDL's own folder also ends in a separator, so callers can append a file name to either
    // result.
    return chosen + "/";
}

std::string Settings::value(std::string_view name) {
    const char* set = std::getenv(std::string(name).c_str());
    return set ? set : "";
}
