#pragma once

#include <functional>
#include <string>

// The core calls the first two at its start, in this order. A module that fails or is missing ends the call:
// the exception names the file and the line.
void main_initganconfig();
void main_initialize();

// Loads layouts, data and logic again, but not the item store. What the core and the screens have put into
// shared tables stays.
void reload_client_data();
void reload_script_data(const std::string& path); // "script/minimap", "data/item_data"

// The core calls it when it lets go of a role: what lasts Until::RoleReleased begins anew.
void g_release_game_data();

// A module of the start-up that is code, under the name that the load lists and the log use. What it has to
// run can run again.
struct StartupStep {
    StartupStep(const char* path, std::function<void()> run = nullptr);
};

void loadModuleFile(const std::string& path); // for a step that has table text as well
