/*
 * Moves the role from map to map and keeps what belongs to its stay on one. Map and transfer rules
 * fill the atlas, and journeys end in `travel`, which runs `leave` and then `arrive`. `leave`
 * swaps `stay` for a new one with the next number, which drops the old map's callbacks and makes
 * its timers void. An entry to an activity runs in a fixed order: `admit`, payment,
 * `enterActivity`.
 */
#include "host/sample/maps.h"

#include "core/common_func.h"
#include "core/log.h"
#include "host/desk/main_interface.h"
#include "host/sample/entry_rule.h"
#include "host/sample/server.h"
#include "host/sample/victories.h"
#include "host/sample/walking.h"
#include "logic/events/activity_status.h"
#include "logic/events/event_counter.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/router.h"
#include "logic/runtime/store.h"
#include "logic/tables/parse_prop.h"
#include "logic/world/instance_rules.h"
#include "logic/world/map_rules.h"
#include "logic/world/scene_props.h"
#include "value/find_row.h"
#include "value/run.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int instanceType = 2;

struct Place {
    // Also where `leaveInstance` leads if no return place has been recorded yet.
    int map = 2;
    Host::Cell cell;
};

struct Atlas {
    std::map<int, MapSetup> setups;
    std::map<int, Place> transfers;
};
// A static inside a function, because rules may be built as globals in other files before this
// file's own globals exist.
Atlas& atlas() {
    static Atlas all;
    return all;
}

struct Stay {
    int number = 0; // counts the changes of map
    double endsAt = 0;
    bool isInstance = false;
    // References that can run empty, since a screen may be gone before the role leaves.
    std::vector<NodeRef<Screen>> shown;
    Callback owed, revived;
};
Run<Stay> stay{Until::RoleReleased};
Run<Place> returnPlace{Until::RoleReleased};

MapSetup setupOf(int map) {
    const auto known = atlas().setups.find(map);
    // A map without a rule gets the defaults: no event, no time limit, no screens.
    return known != atlas().setups.end() ? known->second : MapSetup{map};
}

MapSetup placeOf(const Activity& activity) {
    if (activity.map) return setupOf(activity.map);
    // The atlas is sorted by id, so the lowest matching map wins. The test for an event matters
    // for activities known only by their NPC: their 0 would match the first map without an event.
    for (const auto& [map, setup] : atlas().setups)
        if (activity.event && setup.event == activity.event) return setup;
    return {trialGround, activity.event, usualStay};
}

bool hasMonsters(int map) { return gdMaps[map]["monsters"].length() > 0; }

void show(const std::string& name) {
    // A name without a route, or whose route yields no screen, is loaded as a plain scene.
    ScreenPtr screen = hasRoute(name) ? getGameUIShowPanelByName(name) : nullptr;
    if (!screen) screen = loadScene(name);
    if (screen)
        stay->shown.emplace_back(static_cast<Screen&>(Host::current().hud.addChild(std::move(screen))));
}

void leave(Host& host) {
    // Emptied before the call, so that a reward that itself leads to another `leave` is not paid
    // twice.
    if (const Callback reward = std::exchange(stay->owed, {})) reward();
    standStill();
    // Recorded only outside instances, so going from one instance to another still leads back to
    // the last ordinary map.
    if (!stay->isInstance) *returnPlace = {host.role.map, host.role.cell};
    msgChange("HandleMessageMapTransferNotify");
    msgChange("HandleMessageMapSelfLeaveNotify");
    g_dispatcherEvent("ui_close", "Game", "", {0, 0, 0, 0, 0});
    for (const auto& screen : stay->shown)
        if (screen) screen->close();
    host.hideAll();
    *stay = {stay->number + 1};
    // Read before the module is cleared, which would wipe it, and written back below.
    const bool hasEntered = hasEnteredGame();
    gdvorlen::clear_module("scene");
    gdvorlen::set_data("scene", "old_scene_id", host.role.map);
    gdvorlen::set_data("scene", "has_enter_scene", hasEntered ? 1 : 0);
}

void arrive(const MapSetup& setup) {
    Host& host = Host::current();
    host.role.map = setup.map;
    gdvorlen::set_data("scene", "scene_id", setup.map);
    for (const auto& [property, value] : setup.scene) cb_set_scene_prop(property, value);
    // Set only if the role isn't in that event yet.
    if (!HeroData::isInEvent(setup.event)) setProp(EntityProp::attr_event_in, setup.event);
    g_szmg_enter_portal_add();
    stay->revived = setup.revived;
    // An event, a time limit or the map's type is enough to make it an instance. `admit` and the
    // return place depend on this.
    stay->isInstance = setup.event || setup.seconds || gdMaps[setup.map]["type"].num() == instanceType;
    // Without a limit this is the time of arrival, so no time remains to be shown.
    stay->endsAt = host.worldTime + setup.seconds;
    if (setup.seconds) whileOnMap(setup.seconds, leaveInstance);

    buildMainInterface(host);
    g_dispatcherEvent("ui_open", "Game", "", {setup.map, 0, 0, 0, 0});
    gdvorlen::set_data("scene", "has_enter_scene", 1);
    for (const std::string& screen : setup.screens) show(screen);
    msgChange("HandleMessageMapSelfEnterNotify");
    // Comes last, so that the server's part finds the main interface and the map's screens in
    // place.
    if (setup.entered) setup.entered();
}

// Back: the role returns from an instance to where it was before. Only then does a stage of the dominate road
// lead to the window in which the player chooses the next one.
enum class Journey { Away, Back };

void travel(const MapSetup& setup, Host::Cell cell = {}, Journey journey = Journey::Away) {
    // Both values are taken now, because `arrive` overwrites the map and the next lines change the
    // server.
    const int mapLeft = Host::current().role.map;
    const bool changesServer = setup.onCrossServer != isOnCrossServer();
    if (changesServer) setWorldData(crossServerState, setup.onCrossServer ? 2 : 0);
    leave(Host::current());
    // This has also closed the window in which a dead role revives.
    if (Host::current().role.dead) Host::current().revive();
    // Not before `leave`, which still needs the old cell for the return place.
    Host::current().role.cell = cell;
    arrive(setup);
    if (changesServer) {
        finish("SetCrossServerTypeFinish");
        finish("HandleMessageSyncWorldDataListNotify");
    }
    if (journey == Journey::Back && g_is_last_in_tianguan(mapLeft)) openScreen("DominateRoadPanel");
    g_open_tgt_panel(mapLeft);
}

// The request's z is the map, if it names one.
Rule afterAdmission(Rule enter) {
    // A refusal from `admit` ends the request before `enter` can take a payment. If z is 0,
    // `placeOf` picks the map.
    return [enter = std::move(enter)](const Request& request) {
        admit({.event = static_cast<int>(request.x), .map = static_cast<int>(request.z)});
        enter(request);
    };
}

const ServerRule events{Network::MsgInstanceFunctionRequest, afterAdmission([](const Request& request) {
                            enterEvent(static_cast<int>(request.x));
                        })};

} // namespace

MapRule::MapRule(MapSetup setup) {
    if (!atlas().setups.emplace(setup.map, setup).second)
        reportSecondRule("map " + std::to_string(setup.map));
}

EntryRule::EntryRule(std::int64_t event, Rule rule) {
    // The temporary object registers the rule under this event, and needn't be kept.
    ServerRule({Network::MsgInstanceFunctionRequest, event}, afterAdmission(std::move(rule)));
}

Rule entryTo(const Activity& activity, Callback pays) {
    return [=](const Request&) {
        admit(activity);
        if (pays) pays();
        enterActivity(activity);
    };
}

TransferRule::TransferRule(int id, int map, Host::Cell cell) {
    // `emplace` keeps the first rule for an id; a second one is only reported.
    if (!atlas().transfers.emplace(id, Place{map, cell}).second)
        reportSecondRule("transfer " + std::to_string(id));
}

void Host::enterMap(int map, Cell cell) { travel(setupOf(map), cell); }

void Host::goToNpc(int npc) {
    const int map = static_cast<int>(parse_prop::getProp_GhostMapID("gdMaps", npc, "npcs").num());
    if (!map) return Log::info("the sample world has no NPC " + std::to_string(npc));
    const Value place = findRow(gdMaps[map]["npcs"], {{"id", npc}}).row;
    // The role is set on the NPC's own cell, and touches the NPC only after arriving.
    enterMap(map, {static_cast<int>(place["posx"].num()), static_cast<int>(place["posy"].num())});
    touchNpc(npc);
}

Value missionOf(const Activity& activity) {
    // The first row that fits by event or by NPC counts. The tests against 0 keep an unset number
    // from matching a row.
    for (const Value& mission : gdDailyMission.value().list())
        if ((activity.event && mission["evtid"] == activity.event) ||
            (activity.npc && mission["npcid"] == activity.npc))
            return mission;
    return {};
}

void admitTo(int map) {
    require(roleHasReached(gdMaps[map]["reborn"].num(), gdMaps[map]["lvl"].num()), Error::NotEnoughLevel);
}

void admit(const Activity& activity) {
    constexpr int notFromThisMap = 453, roleIsDead = 130;
    require(!Host::current().role.dead, roleIsDead);
    require(!stay->isInstance, notFromThisMap);
    const int map = placeOf(activity).map;
    admitTo(map);
    const Value mission = missionOf(activity);
    require(roleHasBoth(mission["reborn"].num(), mission["lvl"].num()), Error::NotEnoughLevel);
    const std::vector<Reward> rewards = rewardsOf({activity.event, activity.npc, map});
    // Tokens need no room. With no rewards at all, `all_of` is true, so a full bag is no obstacle
    // either.
    if (!std::ranges::all_of(rewards, isToken, &Reward::item)) requireRoom();
}

void enterActivity(const Activity& activity, Host::Cell cell) {
    MapSetup place = placeOf(activity);
    const Activity here{activity.event, activity.npc, place.map};
    // Changes only this copy of the setup. `won` is copied into the callback because `place` ends
    // with this function.
    if (!place.entered && hasMonsters(place.map))
        place.entered = [here, won = place.won] {
            fight(fightSeconds, [=](int seconds) {
                if (won) won(seconds);
                celebrate(here, seconds);
            });
        };
    travel(place, cell);
}

void whileOnMap(double seconds, Callback then) {
    // The number tells stays apart, even on the same map: a timer set during stay 4 does nothing
    // once the role is in stay 5.
    Host::current().later(seconds, [then, number = stay->number] {
        if (stay->number == number) then();
    });
}

bool isInInstance() { return stay->isInstance; }
// Holds a single reward; another call replaces it.
void owe(Callback reward) { stay->owed = std::move(reward); }
bool isOwed() { return bool(stay->owed); }

void leaveMap() { leave(Host::current()); }
void arriveOnMap() { arrive(setupOf(Host::current().role.map)); }

void reviveOnMap() {
    // Works on a copy, because the callback may send the role to another map, which resets `stay`
    // while it is still running.
    if (const Callback then = stay->revived) then();
}

void transfer(int id) {
    // A rule for the number comes first; otherwise it is taken as the id of a map, if gdMaps has
    // it.
    const auto known = atlas().transfers.find(id);
    if (known != atlas().transfers.end())
        return Host::current().enterMap(known->second.map, known->second.cell);
    if (!gdMaps[id]) return Log::info("the sample world has no transfer " + std::to_string(id));
    Host::current().enterMap(id);
}

void leaveInstance() {
    // Does nothing outside an instance, so a repeated request to leave is harmless.
    if (stay->isInstance) travel(setupOf(returnPlace->map), returnPlace->cell, Journey::Back);
}

int CommonFunc::getcurEventRemaintime() {
    // An escort ends with the cart's time, not with the map's.
    const bool escorts = HeroData::isInEvent(EID::mnhs);
    const double end = escorts ? static_cast<double>(eventCounter(EID::mnhs).u) : stay->endsAt;
    return static_cast<int>(std::max(0.0, std::round(end - Host::current().worldTime)));
}
