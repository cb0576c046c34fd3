/*
 * Builds the plain picture behind the layer's screens. The world node gets coloured bands and the
 * name of the role's map, the interface node the role's name, level and menu buttons.
 */
#include "host/main_interface.h"

#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/main_menu.h"
#include "value/text.h"

namespace {

void paintWorld(Host& host) {
    struct Band {
        float bottom, height;
        Colour colour;
    };
    // Each band starts where the one below it ends: 0 + 260 = 260, then 260 + 90 = 350.
    constexpr Band bands[] = {{0, 260, {58, 74, 52}}, {260, 90, {72, 92, 74}}, {350, 290, {96, 118, 132}}};
    for (const Band& band : bands) {
        auto& ground = host.world.add<Panel>(Size{CanvasSize.w, band.height});
        ground.setAnchor({0, 0});
        ground.setPosition({0, band.bottom});
        ground.setFill(band.colour);
    }
    auto& place = host.world.add<Label>(gdMaps[host.role.map]["name"].text(), 22);
    place.setPosition({CanvasSize.w - 110, CanvasSize.h - 28});
}

// The words that the menu's pictures show.
constexpr const char* menuWords[] = {"角色", "宠物", "神兵", "坐骑", "强化", "合成", "行会", "社交", "设置"};

void addMenuButton(Host& host, const MenuEntry& entry, int index) {
    // An empty key means that the entry is always shown. A closed function leaves a gap, because
    // the position depends on the index alone.
    if (*entry.functionKey && !gdGame::getFunctionIsOpen(entry.functionKey)) return;
    // The index starts at 1 and must stay within the nine words.
    auto& button = host.interface.add<Button>("", menuWords[index - 1]);
    button.setName("menu" + std::to_string(entry.tag));
    button.setSize({78, 78});
    // Counted from the right: the last entry sits 60 from the edge, and each earlier one 90
    // further left.
    button.setPosition({CanvasSize.w - 60 - 90.0f * static_cast<float>(getMainPanelCheckNum() - index), 52});
    button.onTap([&host, tag = entry.tag] { host.openMenuWindow(tag); });
}

} // namespace

void buildMainInterface(Host& host) {
    paintWorld(host);
    auto& role = host.interface.add<Label>(format("%s  %d级", host.role.name, host.role.level), 22);
    role.setAnchor({0, 0.5f});
    role.setPosition({20, CanvasSize.h - 28});
    for (int i = 1; i <= getMainPanelCheckNum(); ++i) addMenuButton(host, getMainPanelCheckItem(i), i);
}
