#pragma once

#include "host/host.h"

// What happens when the role arrives on a map, whether through `Host::enterMap`, an event or a teleport.
struct MapSetup {
    int map;
    int event = 0;                           // a member of EID: the event that the role takes part in there
    int seconds = 0;                         // after this time the role is sent back; 0 for no limit
    std::map<int, std::int64_t> scene = {};  // keys are members of SceneProp
    std::vector<std::string> screens = {};   // screens that the core shows on the main screen there
    std::function<void()> entered = nullptr; // what the server does on arrival; see `whileOnMap`
    std::function<void()> revived = nullptr; // what the server does once a dead role has revived there
    // What a victory over the map's monsters brings besides its rewards, if there is no `entered`.
    std::function<void(int seconds)> won = nullptr;
    bool onCrossServer = false; // a journey there or back also changes the server
};
struct MapRule {
    MapRule(MapSetup setup);
};

// Where `teleportToMap` leads if it gets a single number. Without a rule, that number is the id of the map.
struct TransferRule {
    TransferRule(int transfer, int map, Host::Cell cell = {});
};

inline constexpr int trialGround = 1300; // for the activities that have no map of their own
inline constexpr int usualStay = 600;    // in seconds

// What the role takes part in. Tables and tasks know it by its event, or by the NPC that lets the role in.
struct Activity {
    int event = 0; // a member of EID
    int npc = 0;
    int map = 0; // at the entry, 0 is the event's map with the lowest id, else the trial ground
};
Value missionOf(const Activity& activity); // its row in gdDailyMission

void admitTo(int map); // refuses a role without the rebirths and the level of the map's row
// Also refuses a role that is dead, in an instance, or below the level of the activity's row in
// gdDailyMission, and one without room for the rewards. Call it before the role pays.
void admit(const Activity& activity);
// All entries pass through here, after the role has paid. If there are monsters, and the map's rule doesn't
// say what happens, the role beats them: see victories.h.
void enterActivity(const Activity& activity, Host::Cell cell = {});
inline void enterEvent(int event) { enterActivity({.event = event}); }

void whileOnMap(double seconds, Callback then); // later, unless the role has left the map by then
bool isInInstance();

// What the role has earned on this map, and can still claim. It is paid when the role leaves, in whatever
// way, and only then, so the rule for the claim just leads the role out.
void owe(Callback reward);
bool isOwed();

// For the core.
void leaveMap(); // closes the screens of the map and all windows
void arriveOnMap();
void reviveOnMap(); // after the dead role has revived
void transfer(int id);
void leaveInstance(); // returns to the last map that was not an instance
