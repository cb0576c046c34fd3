// Idle training ("hang-up") in the sample world, and the rewards for time spent offline.
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/money/welfare.h"
#include "logic/runtime/router.h"
#include "value/run.h"

namespace {

using namespace EntityProp;

// Keeps idle training and pays for time spent offline. Starting stores the spot and multiplier in
// `running` and the start time in a role property; progress and rewards are later derived from
// these, so no timer is needed. The offline rewards depend on event counters, which wasAway fills
// and the claims set back to 0.
constexpr int firstScrollBuff = 100025, scrollKinds = 5, scrollSeconds = Seconds::hour;
constexpr int missedInstances[] = {10608, 10609}, notInSafeArea = 19137;

struct HangUp {
    std::int64_t spot = 0, multiplier = 0;
    // Counts the seconds for which a scroll multiplies the rewards. The current second is included
    // and the total stops at one hour: 100 seconds passed give 101, two hours give 3600. Without a
    // scroll it is 0.
    std::int64_t multipliedSeconds() const {
        const std::int64_t passed = CommonFunc::getWorldTime() - HeroData::getProp(attr_guaji_start_time);
        return multiplier ? std::min<std::int64_t>(passed + 1, scrollSeconds) : 0;
    }
};
Run<HangUp> running{Until::RoleReleased};

void startHangUp(std::int64_t spot) {
    // A role outside the safe area and an unknown spot get the same refusal.
    require(GameData::getMyRoleIsInPeaceArea() && gdGuajiData[spot].isTable(), notInSafeArea);
    *running = {spot};
    // Storing the spot has reset the multiplier to 0. The five scroll buffs then give 2, 2, 3, 3
    // and 4; with several active, the last one found wins, which is the highest.
    for (int k = 0; k < scrollKinds; ++k)
        if (HeroData::hasBuff(firstScrollBuff + k)) running->multiplier = 2 + k / 2;
    setProp(attr_guaji_start_time, CommonFunc::getWorldTime());
}

// One function serves three requests: x = 1 asks for the progress, otherwise y = 0 starts training
// at spot z, and any other y collects the rewards and stops.
const FunctionRule hangUp(FuncProp::offline_guaji, [](const Request& request) {
    if (request.x == 1)
        return notifyFunction(FuncProp::offline_guaji, running->multiplier, running->multipliedSeconds());
    if (request.y == 0) return startHangUp(request.z);
    for (const Reward& reward :
         getGuajiRewards(gdGuajiData[running->spot], running->multiplier, running->multipliedSeconds()))
        giveReward(reward);
    // This must follow the rewards: they are measured from the start time, and with 0 the whole
    // world time would seem to have passed.
    setProp(attr_guaji_start_time, 0);
});

const FunctionRule offlineExp(FuncProp::GetOfflineExp, [](const Request& request) {
    const OfflineClaim claim = offlineClaim(request.x);
    require(claim.exp > 0, Error::HasNotOffExp);
    // Paid before the experience is given and the counter cleared, so a refused payment keeps the
    // claim open.
    pay(ingots, claim.price);
    giveReward({experience, claim.exp});
    setCounter({EID::lxjy}, 0);
});

const FunctionRule offlineMaterials(FuncProp::GetOfflineItem, [](const Request& request) {
    // Testing one of the two events is enough, because both are set and cleared together.
    require(eventCounter(missedInstances[0]).y > 0, Refused::NothingToClaim);
    for (const int event : missedInstances) setCounter({event, 'y'}, 0);
    giveReward({40077, 6 * request.x});
});

// Prepares an absence of 2 hours, 30 minutes and 12 seconds, which is 9012 seconds, and one missed
// entry for both events.
void wasAway(Host&) {
    setCounter({EID::lxjy}, 2 * Seconds::hour + 30 * 60 + 12);
    for (const int event : missedInstances) setCounter({event, 'y'}, 1);
}

const DrawerRow offline{"福利", "离线经验",
                        [](Host& host) {
                            // The counters are filled before the panel is created, so it finds
                            // something to offer.
                            wasAway(host);
                            host.attach(getGameUIShowPanel(TAG_OFFLINEEXP_PANEL));
                        },
                        "SpecialOffersPanel"};
const Way ways[] = {{"EveryDaySalaryPanel", {wasAway, way::sample("EveryDaySalaryPanel")}},
                    {"OffLineExpPanel", {wasAway, way::sample("OffLineExpPanel")}}};

} // namespace

// In the sample world, every town is a safe area as a whole.
bool GameData::getMyRoleIsInPeaceArea() { return gdMaps[Host::current().role.map]["type"].num() == 0; }
