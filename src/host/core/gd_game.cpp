#include "core/gd_game.h"
#include "core/tables.h"
#include "host/host.h"
#include "logic/role/rebirth_level.h"

bool gdGame::getFunctionIsOpen(std::string_view key) {
    const Value row = gdFunctionList[key];
    // Functions with an icon are announced, and open at their level.
    if (row["icon"] && !roleHasReached(row["needReborn"].num(), row["needLevel"].num())) return false;
    return !Host::current().role.closed.contains(key);
}
bool gdGame::getHeroFunctionIsOpen(std::string_view key) { return getFunctionIsOpen(key); }
bool gdGame::getFunctionIsOpenFast(std::string_view key, std::int64_t, int, int) {
    return getFunctionIsOpen(key);
}

// Items do not wear out in the stand-in.
std::int64_t gdGame::getItemRepairMoney(std::int64_t, std::int64_t) { return 0; }
