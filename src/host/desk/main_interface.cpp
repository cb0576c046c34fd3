#include "host/desk/main_interface.h"

#include "core/tables.h"
#include "host/desk/main_control.h"
#include "host/desk/street.h"
#include "logic/client/game_config.h"
#include "logic/runtime/event.h"
#include "value/text.h"

namespace {

// The width to the right of the top bar, which is widest on cross-server maps.
constexpr float cornerWidth = 88, cornerX = canvasSize.w - 4 - cornerWidth / 2;

void addNameLabels(Host& host) {
    auto& role = host.interface.add<Label>("", 22);
    role.setName("own_name");
    role.setAnchor({0, 0.5f});
    role.setPosition({96, canvasSize.h - 28});
    const auto tellRole = [&host, &role] {
        role.setText(format("%s  %d级", host.role.name, host.role.level));
    };
    tellRole();
    role.every(0.2, tellRole);
    auto& place = host.interface.add<Label>(gdMaps[host.role.map]["name"].text(), 22);
    place.setPosition({cornerX, canvasSize.h - 28});
    place.setScale(cornerWidth / std::max(cornerWidth, place.size().w));
    auto& version =
        host.interface.add<Label>(format("版本 %d.%d", getgameversion(), gameconf["dataVersion"]), 14);
    version.setPosition({cornerX, canvasSize.h - 52});
}

void addBuffButton(Host& host) {
    auto& button = host.interface.add<Button>("", "状态");
    button.setTitleSize(16);
    button.setSize({56, 30});
    button.setPosition({290, canvasSize.h - 28});
    // The buffs use the place of the left menu, and unfold it again when they close.
    button.onTap([] {
        g_dispatcherEvent("ui_close", "LeftMenuRoot", "", {0, 0, 0, 0, 0});
        openScreen("BuffState");
    });
}

} // namespace

void buildMainInterface(Host& host) {
    buildStreet(host);
    host.interface.removeChildren();
    addNameLabels(host);
    addBuffButton(host);
    addMainControls(host);
}
