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
gdGame::FunctionNeed gdGame::getFunctionOpenNeed(std::string_view key) {
    if (getFunctionIsOpen(key)) return {};
    const Host::Role& role = Host::current().role;
    // Functions closed by Role::closed have no table row with their level.
    if (role.closed.contains(key)) return {.level = role.level + 1};
    const Value row = gdFunctionList[key];
    return {static_cast<int>(row["needReborn"].num()), static_cast<int>(row["needLevel"].num())};
}

// Items do not wear out in the stand-in.
std::int64_t gdGame::getItemRepairMoney(std::int64_t, std::int64_t) { return 0; }
