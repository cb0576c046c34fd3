/*
 * Picks the screens that this process tests and offers the means to disturb a screen: finding what
 * can be touched, tapping it, raising events and emptying the static tables. touchables() and
 * tapWhereItStands() complement each other, since the first looks only at the widget tree and the
 * second asks the stage what a finger would hit. The table names are read from the game folder
 * once per process and shared by later calls.
 */
#include "whole/every_screen.h"

#include "core/common_func.h"
#include "core/settings.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "logic/main/main_entry.h"
#include "screens/npc/npc_services.h"
#include "screens/parts/middle.h"
#include "value/global.h"
#include "value/table_text.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

std::vector<std::string> chosenScreens() {
    const char *pattern = std::getenv("SCREENS"), *share = std::getenv("SCREENS_SHARE");
    const std::vector<std::string> all = screensLike(pattern ? pattern : "");
    REQUIRE_MESSAGE(!all.empty(), "no screen has such a name");
    std::size_t own = 1, shares = 1;
    if (share) REQUIRE(std::sscanf(share, "%zu/%zu", &own, &shares) == 2);
    std::vector<std::string> chosen;
    // The share counts from one: "2/8" takes the indexes 1, 9, 17 and so on, so eight processes
    // cover the list without overlap. Without a share, 1/1 takes everything.
    for (std::size_t i = own - 1; i < all.size(); i += shares) chosen.push_back(all[i]);
    return chosen;
}

bool offersEntries(const std::string& screen) {
    static const std::set<std::string> withoutNpc = {
        "BossInnerPanel",  "BossPanel",       "DominateRoadBarrier", "DominateRoadResultPanel",
        "OD_caishenPanel", "OG_CaiShenPanel", "OH_caishenPanel",     "OK_CaiShenPanel",
        "OM_caishenPanel", "OQ_jinzhuPanel",  "OY_CaiShenPanel",     "TianGuanPanel"};
    // The fixed names are asked first, so gdNPC is searched only for the others.
    return withoutNpc.contains(screen) || std::ranges::any_of(gdNPC.value().keys(), [&](const Key& npc) {
               return screenOfNpc(npc.number()) == screen;
           });
}

// Goes depth first and lists a parent before its descendants. A child that fails the test is still
// searched, so its inner widgets can be listed. The pointers are borrowed from the tree and hold
// only while it keeps those nodes.
std::vector<Widget*> touchables(const Node& below) {
    std::vector<Widget*> found;
    for (const NodePtr& child : below.children()) {
        auto* widget = dynamic_cast<Widget*>(child.get());
        if (widget && widget->isTouchable() && widget->isShown()) found.push_back(widget);
        for (Widget* inner : touchables(*child)) found.push_back(inner);
    }
    return found;
}

bool tapWhereItStands(Game& game, const Widget& widget) {
    const Point at = widget.toWorld(middleOf(widget));
    if (!Rect{0, 0, canvasSize.w, canvasSize.h}.contains(at) || game.host.stage.widgetAt(at) != &widget)
        return false;
    game.host.stage.tap(at);
    return true;
}

void raiseCommonEvents(Game& game) {
    game.refuse(1, Error::NotEnoughGold);
    game.succeed(1);
    for (const char* event :
         {"ui_msg", "ui_change", "ui_notify", "msg_change", "item_state_change_event", "lgc_timer"})
        g_dispatcherEvent(event, "", "", {0, 0, 0, 0, 0});
}

void dropRedPointsOfMenu(Game& game) {
    for (const MainEntry& entry : functionMenuEntries())
        if (Node* button = game.host.interface.seek("function" + std::to_string(entry.number)))
            button->seek("red_point")->remove();
}

const std::vector<std::string>& tableNames() {
    static const std::vector<std::string> names = [] {
        std::vector<std::string> found;
        for (const char* folder : {"/data", "/data-a", "/layout"})
            for (const auto& file : std::filesystem::directory_iterator(Settings::gameFolder() + folder)) {
                if (file.path().extension() != ".lua") continue;
                std::ostringstream text;
                text << std::ifstream(file.path()).rdbuf();
                for (const NamedValue& table : readTableText(text.str(), file.path(), CommonFunc::atou8))
                    if (table.value.isTable()) found.push_back(table.name);
            }
        return found;
    }();
    return names;
}

void emptyTables() {
    // The name stays defined but has no rows, and nothing here puts the old ones back.
    for (const std::string& name : tableNames()) globalValue(name) = Value::table();
}
