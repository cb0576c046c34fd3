// The contest of the last player standing: one rival after another falls.
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "logic/world/scene_props.h"

namespace {

using namespace SceneProp;

constexpr int ringMap = 1402, players = 18, secondsARival = 20;

void rivalFalls() {
    const std::int64_t left = cb_get_scene_prop(txdy_player_cnt).num();
    if (left <= 1) return;
    setSceneProp(txdy_player_cnt, left - 1);
    whileOnMap(secondsARival, rivalFalls);
}

const MapRule ring({.map = ringMap,
                    .event = EID::txdy,
                    .seconds = 600,
                    .scene = {{txdy_player_cnt, players}, {txdy_player_allcnt, 24}},
                    .entered =
                        [] {
                            whileOnMap(secondsARival, rivalFalls);
                            fight((players - 1) * secondsARival, [](int seconds) {
                                celebrate({.event = EID::txdy, .map = ringMap}, seconds);
                            });
                        },
                    .revived = leaveInstance}); // a role that has died is out of the contest

} // namespace
