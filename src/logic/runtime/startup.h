#pragma once

#include <functional>
#include <string>

// The core calls these two when it starts, in this order. They throw if a module is missing or fails to load;
// the exception names the file and the line.
void main_initganconfig();
void main_initialize();

// Reloads layouts, data and logic, but not the item store. Values that the core and the screens have put into
// shared tables are kept.
void reload_client_data();
void reload_script_data(const std::string& path); // "script/minimap", "data/item_data"

// The core calls this when it releases a role. Resets everything that lasts Until::RoleReleased.
void g_release_game_data();

// A start-up module that is written in C++. `path` is its name in the load lists and in the log. `run` is
// called on each load, so it must be able to run again.
struct StartupStep {
    StartupStep(const char* path, std::function<void()> run = nullptr);
};

void loadModuleFile(const std::string& path); // for a step that also has a table file
