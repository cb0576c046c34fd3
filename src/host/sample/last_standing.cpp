// The contest of the last player standing: one rival after another falls.
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/world/scene_props.h"

namespace {

using namespace SceneProp;

void rivalFalls() {
    const std::int64_t left = cb_get_scene_prop(txdy_player_cnt).num();
    if (left <= 1) return;
    setSceneProp(txdy_player_cnt, left - 1);
    whileOnMap(20, rivalFalls);
}

const MapRule ring({.map = 1402,
                    .event = EID::txdy,
                    .seconds = 600,
                    .scene = {{txdy_player_cnt, 18}, {txdy_player_allcnt, 24}},
                    .entered = [] { whileOnMap(20, rivalFalls); }});

} // namespace
