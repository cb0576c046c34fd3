// Entering activities that are neither events nor NPC services.
#include "core/common_func.h"
#include "host/sample/entry_rule.h"
#include "logic/events/server_days.h"
#include "value/run.h"

namespace {

Run<std::int64_t> lastChallenge{Until::RoleReleased}; // the bosses for nobles can be challenged once a day

void useDaysEntry() {
    const std::int64_t today = localMidnight(CommonFunc::getWorldTime());
    require(std::exchange(*lastChallenge, today) != today, Refused::NoTimesLeft);
}

void payForMaya() {
    constexpr int scroll = 51018;
    if (CommonFunc::getItemCount(scroll))
        pay(scroll);
    else
        pay(coins, 2000000);
}

const FunctionRule entries[] = {{FuncProp::GoToLZSD, entryTo({.npc = 2007})},
                                {FuncProp::GoToTQJD, entryTo({.npc = 2049}, useDaysEntry)},
                                {FuncProp::GoToMYGD, entryTo({.npc = 11127}, payForMaya)}};

} // namespace
