#pragma once

#include "host/host.h"

// What the role is busy with. Each of these, and a change of map, breaks off what it did before.
void walkTo(Host::Cell cell, Callback arrived = {});
void gather(double seconds, Callback done, Callback brokenOff = {});
void standStill();
void stopWalking(); // but not gathering

void aimAt(std::int64_t entity); // 0: at nothing

void onArrival(Callback arrived);                      // of the walk that has begun
std::optional<Host::Cell> cellOfNpc(std::int64_t npc); // on the role's map
