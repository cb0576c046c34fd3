/*
 * Works out what the festival sales offer from the date and the player's gender.
 */
#include "logic/events/festival_offers.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "logic/role/hero_data.h"
#include "logic/state/world_data.h"

namespace {

bool isFemale() { return HeroData::getGender() == 2; }

} // namespace

std::int64_t saleDay(int window) {
    const std::int64_t now = CommonFunc::getWorldTime(), end = getWorldDataY(window);
    // With a window of 7 days and two and a half days left, this is 7 - 2 = 5.
    return (end - getWorldDataX(window)) / Seconds::day -
           (isWithin(window, now) ? (end - now) / Seconds::day : 0);
}

Reward lookOnSale(const Value& cell) {
    // A cell without an item for the player's gender falls back to "sid".
    const Value own = cell[isFemale() ? "f" : "m"];
    return {(own ? own : cell["sid"]).num(), cell["cnt"].num(), true};
}

LookSet lookSet(bool second) {
    const int hers = isFemale() ? 1 : 0;
    if (second) return {{50544 + hers, 1, true}, {50546, 1, true}, 17 + hers, 10};
    return {{50540 + hers, 1, true}, {50542, 1, true}, 15 + hers, 8};
}

bool summerSellsSecondSet() {
    // Exactly one week after the start, the first set is still on sale.
    return CommonFunc::getWorldTime() - getWorldDataX(WorldProp::prop_world_summer) > Seconds::week;
}
