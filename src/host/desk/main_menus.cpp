// The core's menus at the right edge of the main screen, and the layer's two bars at its top.
#include "core/gd_game.h"
#include "engine/palette.h"
#include "host/desk/main_control.h"
#include "host/desk/way.h"
#include "host/host.h"
#include "logic/enums.h"
#include "logic/main/function_menu.h"
#include "logic/main/main_entry.h"
#include "logic/main/window_menu.h"
#include "value/text.h"

namespace {

constexpr int rows = 9;
constexpr Size cell{60, 37};
constexpr Point firstCell{980, 428};
constexpr double askSeconds = 0.5;

// The captions of the entries. Entry 18 opens the same screen as entry 11, so it has no button.
const std::map<int, const char*> words = {{8, "社交"},  {9, "宝物"},  {10, "锻造"}, {11, "英雄"},
                                          {12, "角色"}, {13, "设置"}, {14, "行会"}, {15, "成就"},
                                          {16, "邮件"}, {17, "排行"}, {19, "背包"}, {20, "战魂"},
                                          {21, "神器"}, {22, "五行"}, {23, "主宰"}, {24, "图鉴"}};

Button& addButton(Host& host, int place, std::string name, const char* picture, const char* word) {
    auto& button = host.interface.add<Button>(picture, word);
    button.setName(std::move(name));
    button.setTitleSize(18);
    button.setSize({cell.w - 4, cell.h - 4});
    button.setPosition(firstCell + Point{cell.w * (place / rows), -cell.h * (place % rows)});
    return button;
}

void addFunctionButton(Host& host, int place, int tag) {
    Button& button = addButton(host, place, format("function%d", tag), "", words.at(tag));
    button.onTap([tag] { g_top_button_call_back(tag); });
    auto& point = button.add<Image>("hongdian.png");
    point.setName("red_point");
    point.setSize({14, 14});
    point.setPosition({button.size().w - 4, button.size().h - 4});
    point.setVisible(false);
    point.every(askSeconds, [&point, tag] { point.setVisible(g_get_function_show_redpoint(tag)); });
}

const MainControl functionMenu([](Host& host) {
    Button& promote = addButton(host, 0, "promote", "", "提升");
    promote.setFocused(true);
    promote.onTap([] { openScreen("PromoteBtnPanel"); });
    int place = 1;
    for (const MainEntry& entry : functionMenuEntries())
        if (words.contains(entry.number)) addFunctionButton(host, place++, entry.number);
});

// Two of the windows belong to the core, so tabs of the forge replace them.
void openWindow(Host& host, int tag) {
    if (tag == TAGPanel::TAG_Enhance_Panel) return openScreen("ForgeButtonPanel", 1);
    if (tag == TAGPanel::TAG_Merge_Panel) return openScreen("ForgeButtonPanel", 2);
    host.openMenuWindow(tag);
}

const MainControl windowMenu([](Host& host) {
    for (int index = 1, place = 2 * rows; index <= getMainPanelCheckNum(); ++index) {
        const WindowMenuEntry entry = getMainPanelCheckItem(index);
        if (*entry.functionKey && !gdGame::getFunctionIsOpen(entry.functionKey)) continue;
        Button& button = addButton(host, place++, format("menu%d", entry.tag), entry.image, "");
        button.setTitleColour(palette::Gold);
        button.onTap([&host, tag = entry.tag] { openWindow(host, tag); });
    }
});

const LivesOnMainScreen topBar{"ActivityTopPanel"}, leftMenu{"LeftMenuPanel"};

const MainControl bars([](Host& host) {
    for (const char* bar : {"ActivityTopPanel", "LeftMenuPanel"})
        if (!host.screen(bar)) openScreen(bar);
});

// Long enough for the top bar to check each of its icons.
const Way toBars{"ActivityTopPanel LeftMenuPanel", {way::wait(5)}};
const Way toBuffs{"BuffState", {way::tap("状态")}};
const Way toPromote{"PromoteBtnPanel", {way::tap("promote")}};

} // namespace
