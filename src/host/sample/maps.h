#pragma once

#include "host/host.h"

// What happens when the role comes to a map, by whatever road: `Host::enterMap`, an event, a teleport.
struct MapSetup {
    int map;
    int event = 0;                           // the player is in it there: a member of EID
    int seconds = 0;                         // then the role is sent back; 0 for no end
    std::map<int, std::int64_t> scene = {};  // by members of SceneProp
    std::vector<std::string> screens = {};   // that the core shows there, on the main screen
    std::function<void()> entered = nullptr; // what the server does then; see `whileOnMap`
};
struct MapRule {
    MapRule(MapSetup setup);
};

// Where `teleportToMap` with one number leads. Without a rule that number is the map.
struct TransferRule {
    TransferRule(int transfer, int map, Host::Cell cell = {});
};

inline constexpr int trialGround = 1191; // for the activities that have no map of their own

void enterEvent(int event);                     // on the lowest of its maps
void whileOnMap(double seconds, Callback then); // later, unless the role has left by then

// For the core.
void arriveOnMap();
void transfer(int id);
void leaveInstance(); // for the last map that was none
