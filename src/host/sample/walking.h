#pragma once

#include "host/host.h"

// The role's actions. Each of these functions interrupts the previous action, and so does a change of map.
void walkTo(Host::Cell cell, Callback arrived = {});
void gather(double seconds, Callback done, Callback brokenOff = {});
void standStill();
void stopWalking(); // does not interrupt gathering

void aimAt(std::int64_t entity); // 0 clears the target

void onArrival(Callback arrived);                      // replaces the callback of the current walk
std::optional<Host::Cell> cellOfNpc(std::int64_t npc); // nothing if the NPC is not on the role's map
