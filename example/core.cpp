// The functions of the core that the layer needs to start, to keep time and to open screens.
#include "core/clock.h"
#include "core/common_func.h"
#include "core/dispatcher.h"
#include "core/log.h"
#include "core/settings.h"
#include "engine/stage.h"
#include "logic/dispatcher.h"
#include "logic/runtime/event.h"
#include "logic/runtime/router.h"

#include <ctime>
#include <filesystem>
#include <iostream>

void Log::info(std::string_view line) { std::cout << line << "\n"; }
void Log::error(std::string_view line) { std::cerr << "error: " << line << "\n"; }

std::string Settings::gameFolder() { return GAME_FOLDER; }
std::string Settings::writableFolder() { return std::filesystem::temp_directory_path().string() + "/"; }
std::string Settings::value(std::string_view) { return ""; }

double Clock::world() { return static_cast<double>(std::time(nullptr)); }
double Clock::device() { return world(); }
int Clock::zone() { return 8 * 3600; }
std::int64_t CommonFunc::getWorldTime() { return std::time(nullptr); }

std::string CommonFunc::atou8(std::string_view gbk) { return std::string(gbk); } // only for tables in GBK

// The layer also opens its own screens with an event.
void VLEvtDispatcher::dispatcher(const std::string& name) {
    const Delivery delivery(name);
    Stage& stage = Stage::current();
    stage.guarded([&] {
        if (name == "ui_open" && delivery.event.target == "GameUI")
            if (ScreenPtr screen = getGameUIShowPanelByName(delivery.event.value(1).text()))
                stage.root().addChild(std::move(screen));
        gdvorlen::dispatcher_event(name);
    });
}
