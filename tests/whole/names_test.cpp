/*
 * Checks that names of screens agree between the routes, the registered screens, the menus and the
 * data tables, without tapping anything. The first two tests follow the names in both directions:
 * from routes to screens and from menus and tables to routes. The last one fixes which unknown
 * names are reported and which pass silently.
 */
#include "game.h"

#include "core/settings.h"
#include "logic/main/main_entry.h"
#include "logic/quests/npc_talk.h"
#include "logic/runtime/router.h"
#include "value/table_text.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace {

using Lines = std::vector<std::string>;

// Walks nested tables to any depth. A cell that isn't text is searched as a table, so a name is
// found wherever one of the three fields occurs.
void collectScreens(const Value& table, Lines& screens) {
    for (const Key& key : table.keys()) {
        const Value cell = table[key];
        const std::string field = key.text();
        if (!cell.isText())
            collectScreens(cell, screens);
        else if (field == "openpanel" || field == "panel" || field == "stepPanel")
            screens.push_back(cell.text());
    }
}

} // namespace

TEST_CASE("every route leads to a screen") {
    Game game;
    const Lines screens = registeredScreens();
    for (const std::string& file : routedScreens()) CHECK_MESSAGE(std::ranges::count(screens, file), file);
}

TEST_CASE("every screen that the menus and the tables open has a route") {
    Game game;
    Lines screens;
    for (const auto& file : std::filesystem::directory_iterator(Settings::gameFolder() + "/data")) {
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        for (const NamedValue& table : readTableText(text.str(), file.path()))
            collectScreens(table.value, screens);
    }
    // Without this, a folder that yields no names would let the table part pass unnoticed.
    CHECK_FALSE(screens.empty());
    for (const MainEntries menu : {topBarEntries(), leftMenuEntries(), functionMenuEntries()})
        for (const MainEntry& entry : menu) screens.push_back(entry.screen);
    for (const PromoteEntry& entry : promoteEntries()) screens.push_back(entry.screen);
    // An empty name means that the entry opens no screen, so it needs no route.
    for (const std::string& name : screens) CHECK_MESSAGE((name.empty() || hasRoute(name)), name);
}

TEST_CASE("an unknown screen is an error, unless it is left to the core") {
    Game game;
    for (const int npc : {53, 106, 107, 178, 192, 434, 1431}) npc_talk_handler(npc, 1);
    npc_talk_handler(2083, 4);
    for (const char* name : {"ChatPanel", "TaskPanel", "VLTips", "MonthCardDayRewardPanel"}) openScreen(name);
    CHECK_FALSE(loadScene("GuildRecordPanel"));
    CHECK(game.host.screens.children().empty());
    CHECK(game.takeErrors().empty());

    openScreen("DaedPanel");
    CHECK_FALSE(loadScene("DaedPanel"));
    // Opening and loading report differently, and the comparison also fixes their order and that
    // nothing else was reported.
    CHECK(game.takeErrors() == Lines{"no route to screen DaedPanel", "there is no screen DaedPanel"});
}
