// The sample role is married, unless it is a new one.
#include "core/marriage.h"

#include "core/common_func.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/players.h"
#include "host/sample/server.h"

namespace {

using namespace EntityProp;

// getMarryObjectInfo dereferences the result of findPlayer for this pid, so a sample player with
// this pid has to exist, even while the role is unmarried.
constexpr std::int64_t partner = 100860101;
constexpr int knot = 51090, partnersMap = 7;

// Three days ago is a positive time, which is what isMarried tests.
const SampleData wedding([](Host&) {
    setProps({{attr_marry_time, CommonFunc::getWorldTime() - 3 * Seconds::day}, {attr_ring_level, 3}});
});

const FunctionRule upgrades(FuncProp::upgrade_ring, [](const Request&) {
    // A stored ring level below 1 counts as 1, so the first upgrade leads to level 2.
    const std::int64_t level = std::max<std::int64_t>(1, HeroData::getProp(attr_ring_level));
    // The row of the current level holds the price of the next one: going from 3 to 4 is paid from
    // row 3.
    const Value row = gdRingUpgrade[level];
    // This stands before the payment, so a ring at the top level costs nothing.
    require(level < gdRingUpgrade["maxlv"].num(), Refused::TopLevel);
    pay({{row["material"].num(), row["materialCnt"].num()}, {coins, row["reqmoney"].num()}});
    setProp(attr_ring_level, level + 1);
});

const FunctionRule conveys(FuncProp::convey_couple, [](const Request&) {
    setProp(attr_ring_convey_time, CommonFunc::getWorldTime());
    Host::current().enterMap(partnersMap);
});

const DrawerRow teleport{"社交", "夫妻传送", way::sample("RingConveyTipsPanel"), "RingConveyTipsPanel"};
const Way ring{"MarryPanel", {[](Host&) { giveItem(knot, 5); }, way::open("MainPanel", 10, 5)}};

} // namespace

bool CommonFunc::isMarried() { return HeroData::getProp(attr_marry_time) > 0; }

Partner CommonFunc::getMarryObjectInfo() {
    const SamplePlayer& player = *findPlayer(partner);
    return isMarried() ? Partner{player.pid, player.name, player.gender, player.job} : Partner{};
}
