/*
 * Basic work on folders, with a recursive delete that spares the player's saved settings at each
 * level.
 */
#include "logic/client/files.h"

#include "core/log.h"
#include "core/settings.h"
#include "logic/client/user_data.h"

#include <filesystem>

bool os::exists(const std::string& path) {
    std::error_code failure;
    return std::filesystem::exists(path, failure);
}

// Makes just the last folder of the path, so its parent must exist.
bool os::mkdir(const std::string& path) {
    std::error_code failure;
    return exists(path) || std::filesystem::create_directory(path, failure);
}

bool os::rmFiles(const std::string& path) {
    std::error_code failure;
    for (const auto& entry : std::filesystem::directory_iterator(path, failure)) {
        if (entry.path().filename() == UserData::fileName) continue;
        // A link to a folder is removed as a link. Following it would delete files outside the
        // tree.
        if (entry.is_directory() && !entry.is_symlink())
            rmFiles(entry.path());
        else
            std::filesystem::remove(entry.path(), failure);
    }
    std::filesystem::remove(path, failure); // fails if the folder still holds saved settings
    // True even if something was left behind.
    return true;
}

// Deletes nothing. The folder's path must end with a separator, as the file name is appended
// directly.
void g_rmUpdateFiles() {
    const std::string folder = Settings::writableFolder();
    if (os::exists(folder + UserData::fileName)) Log::info("------>" + folder);
}
