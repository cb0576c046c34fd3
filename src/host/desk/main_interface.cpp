#include "host/desk/main_interface.h"

#include "core/gd_game.h"
#include "core/tables.h"
#include "host/desk/main_control.h"
#include "host/desk/street.h"
#include "logic/game_config.h"
#include "logic/main_menu.h"
#include "logic/runtime/event.h"
#include "value/text.h"

namespace {

void tellWhoAndWhere(Host& host) {
    auto& role = host.interface.add<Label>(format("%s  %d级", host.role.name, host.role.level), 22);
    role.setAnchor({0, 0.5f});
    role.setPosition({20, CanvasSize.h - 28});
    auto& place = host.interface.add<Label>(gdMaps[host.role.map]["name"].text(), 22);
    place.setPosition({CanvasSize.w - 110, CanvasSize.h - 28});
    auto& version =
        host.interface.add<Label>(format("版本 %d.%d", getgameversion(), gameconf["dataVersion"]), 14);
    version.setPosition({CanvasSize.w - 110, CanvasSize.h - 52});
}

// Windows that have a button below the player's name.
constexpr const char* entries[][2] = {{"状态", "BuffState"},
                                      {"开服", "OpenServerPanel1"},
                                      {"特惠", "OS_meiriPanel"},
                                      {"礼包", "OS_yiyuanPanel"}};

void addMenuButton(Host& host, const MenuEntry& entry, int index) {
    if (*entry.functionKey && !gdGame::getFunctionIsOpen(entry.functionKey)) return;
    auto& button = host.interface.add<Button>(entry.image);
    button.setName("menu" + std::to_string(entry.tag));
    button.setSize({78, 78});
    button.setPosition({CanvasSize.w - 60 - 90.0f * static_cast<float>(getMainPanelCheckNum() - index), 52});
    button.onTap([&host, tag = entry.tag] { host.openMenuWindow(tag); });
}

void addButton(Host& host, const char* word, const char* screen, Size size, Point at) {
    auto& button = host.interface.add<Button>("", word);
    button.setSize(size);
    button.setPosition(at);
    button.onTap([screen] { openScreen(screen); });
}

} // namespace

void buildMainInterface(Host& host) {
    buildStreet(host);
    host.interface.removeChildren();
    tellWhoAndWhere(host);
    addMainControls(host);
    float x = 52;
    for (const auto& [word, screen] : entries) {
        addButton(host, word, screen, {64, 34}, {x, CanvasSize.h - 66});
        x += 72;
    }
    addButton(host, "背包", "BagMainPanel", {78, 78}, {266, 52});
    for (int i = 1; i <= getMainPanelCheckNum(); ++i) addMenuButton(host, getMainPanelCheckItem(i), i);
}
