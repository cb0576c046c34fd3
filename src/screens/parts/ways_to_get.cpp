/*
 * Turns ways of obtaining something into the rows of a list. showWays() leaves out the ways that
 * aren't offered at that moment and gives each remaining row a tap that goes through follow(),
 * which checks the level. The functions after it make the callbacks for such ways and a few
 * ready-made ones.
 */
#include "screens/parts/ways_to_get.h"

#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/events/open_server_events.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/screen.h"
#include "screens/parts/approach_panel.h"

namespace {

constexpr int mysteriousShopEvent = 26, eliteTab = 5;

void follow(const WayToGet& way) {
    // The level is compared at the tap, so one gained while the list is open already counts.
    if (HeroData::getLevel() < way.level) return g_client_errorcode_notify("errer_role_level_not_enough");
    way.go();
}

} // namespace

void showWays(Node& screen, const std::vector<WayToGet>& ways) {
    std::vector<Approach> rows;
    for (const WayToGet& way : ways)
        if (!way.isOffered || way.isOffered()) rows.push_back({way.label, [way] { follow(way); }});
    showApproaches(screen, rows);
}

void offerWays(Widget& button, Node& screen, std::vector<WayToGet> ways) {
    button.onTap([&screen, ways = std::move(ways)] { showWays(screen, ways); });
}

Callback goToNpc(std::int64_t npc) {
    return [npc] { SceneFunc::teleportToNpc(npc); };
}

Callback goToScreen(std::string screen, Value value2, Value value3) {
    return [=] { openScreen(screen, value2, value3); };
}

Callback openOver(Node& screen, std::string file, std::vector<Value> values) {
    // `screen` is held by reference and must outlive the callback; the file name and values are
    // copies.
    return [&screen, file = std::move(file), values = std::move(values)] { addPopup(screen, file, values); };
}

WayToGet eliteWay() { return {"精英掉落", 50, goToScreen("BossPanel", eliteTab)}; }
WayToGet bossWay() { return {"激战BOSS", 50, goToScreen("BossPanel")}; }

WayToGet mysteriousShopWay(Callback leaving) {
    const auto go = [leaving = std::move(leaving)] {
        if (leaving) leaving();
        openScreen("OS_meiriPanel", 0, gdOpenServerTime["sequenceID"][mysteriousShopEvent].num());
    };
    // The level is read once, when the way is made, while the condition below is checked again
    // each time a list opens.
    const int level = static_cast<int>(gdFunctionList["mysterious_shop"]["needLevel"].num());
    return {"神秘商店", level, go,
            [] { return g_get_os_canget_mysterious_shop() && isDailySpecial(mysteriousShopEvent); }};
}
