/*
 * Stores two switches of the player's settings and registers how the settings pages are reached.
 * The two switch rules share one function, while the ways, tabs and drawer rows are tables that
 * are filled once at start. Pages without a frame of their own are loaded into the menu frame by
 * their drawer row.
 */
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/sample/server.h"

namespace {

// Accepts the request without storing anything or sending an answer.
const ServerRule picksUp(Network::MsgSetPetPickSettingRequest, [](const Request&) {});

// x picks the rule and is also the property to set. The topics below fix it to 301 or 302, so
// these rules write no other property.
void setSwitch(const Request& request) { setProp(static_cast<int>(request.x), request.y); }
const FunctionRule refusesFriends({FuncProp::player_setting, 301}, setSwitch);
const FunctionRule refusesTrades({FuncProp::player_setting, 302}, setSwitch);

const Way toHub{"SettingMainPanel", {way::tap("function13")}};
const PagesOf tabs{"SettingMainPanel", "SettingBasePanel SettingProtectPanel SettingShieldPanel"};

// No screen leads to these pages, and they have no close button of their own.
DrawerRow framed(const char* word, const char* screen) {
    // The row's action runs long after this returns and keeps only the pointers, so pass string
    // literals.
    return {"设置", word, [=](Host& host) { showInMenuFrame(host, loadScene(screen), word); }, screen};
}
const DrawerRow pages[] = {framed("宠物拾取", "SettingTakePanel"), framed("挂机设置", "SettingGuajiPanel"),
                           framed("战斗显示", "SettingBattlePanel")};
const Way toLevels{"SettingequipPanel", {way::to("SettingGuajiPanel"), way::tap("Button_equip")}};

const DrawerRow dragTest{"开发", "拖动节点", way::toggle("VLDragNodeTest"), "VLDragNodeTest"};
const DrawerRow shopTest{"开发", "占位商城", way::toggle("GameUIShop"), "GameUIShop"};

} // namespace
