#include "host/desk/main_interface.h"

#include "core/gd_game.h"
#include "core/tables.h"
#include "host/core/world.h"
#include "host/desk/main_control.h"
#include "logic/game_config.h"
#include "logic/main_menu.h"
#include "logic/runtime/event.h"
#include "logic/static_data.h"
#include "logic/world/name_label.h"
#include "value/text.h"

namespace {

void paintWorld(Host& host) {
    struct Band {
        float bottom, height;
        Colour colour;
    };
    constexpr Band bands[] = {{0, 260, {58, 74, 52}}, {260, 90, {72, 92, 74}}, {350, 290, {96, 118, 132}}};
    for (const Band& band : bands) {
        auto& ground = host.world.add<Panel>(Size{CanvasSize.w, band.height});
        ground.setAnchor({0, 0});
        ground.setPosition({0, band.bottom});
        ground.setFill(band.colour);
    }
}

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

void addFigure(Host& host, const GhostName& who, Colour colour, int index, Callback tapped) {
    constexpr int perRow = 8;
    auto& figure = host.world.add<Panel>(Size{54, 96});
    figure.setFill(colour);
    figure.setPosition({100 + 132.0f * static_cast<float>(index % perRow), index < perRow ? 390.0f : 230.0f});
    figure.onTap(std::move(tapped));
    auto& name = figure.add<Label>("", 18);
    name.setPosition({27, 110});
    name.setOutline(Colour{0, 0, 0});
    getAliveGhostNameLabel(&name, {}, who);
}

// Whoever stands on the map: touching one opens its service, the beast wins every fight, and the other player
// can be looked at. Where there is room, gates lead to the maps around.
void peopleWorld(Host& host) {
    constexpr int places = 16;
    const Value map = gdMaps[host.role.map];
    int index = 0;
    for (const Value& place : map["npcs"].list()) {
        const int npc = static_cast<int>(place["id"].num());
        const Value row = gdNPC[npc];
        if (row["nFunction"].length() == 0 || index >= places - 2) continue;
        addFigure(host, {GhostType::Npc, npc, row["name"].text()}, {104, 92, 140}, index++,
                  [&host, npc] { host.touchNpc(npc); });
    }
    constexpr int beast = 5052;
    const GhostName who{GhostType::Monster, beast, g_get_monster_name(beast), g_get_monster_level(beast)};
    addFigure(host, who, {150, 60, 44}, index++, [&host, name = who.name] { host.die(name); });
    addFigure(host, {GhostType::OtherPlayer, 0, host.viewed.name}, {70, 104, 150}, index++,
              [&host] { host.attach(loadScene("TargetRolePanel")); });
    for (const Value& gate : map["portals"].list()) {
        if (index >= places) return;
        const int to = static_cast<int>(gate["id"].num());
        addFigure(host, {GhostType::Npc, 0, "往" + gdMaps[to]["name"].text()}, {70, 110, 130}, index++,
                  [&host, to] { host.enterMap(to); });
    }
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
    host.world.removeChildren();
    paintWorld(host);
    peopleWorld(host);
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
