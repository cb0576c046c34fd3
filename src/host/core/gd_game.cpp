#include "core/gd_game.h"
#include "core/common_func.h"
#include "host/host.h"

bool gdGame::getFunctionIsOpen(std::string_view key) { return !Host::current().role.closed.contains(key); }
bool gdGame::getHeroFunctionIsOpen(std::string_view key) { return getFunctionIsOpen(key); }
bool gdGame::getFunctionIsOpenFast(std::string_view key, std::int64_t, int, int) {
    return getFunctionIsOpen(key);
}
gdGame::FunctionNeed gdGame::getFunctionOpenNeed(std::string_view key) {
    if (getFunctionIsOpen(key)) return {};
    return {.level = Host::current().role.level +
                     1}; // in the sample world, what is closed opens with the next level
}

int gdGame::girlSubmitNPC() { return 2000; }

int CommonFunc::getGuideNowState() { return 0; }

std::int64_t gdGame::getItemRepairMoney(std::int64_t, std::int64_t) { return 0; } // nothing wears out here
