#pragma once

#include "value/value.h"

// When an activity is held during the day, from gdEventTime, and how the player gets there, from gdEventData.

std::string slotText(std::int64_t start, std::int64_t end); // "20:00-20:30", from seconds after midnight

// The times of the slot that the player can enter now, or of the first slot if there is none. The end is the
// time at which the entrance closes, if the slot has one.
std::string currentSlotText(int event);

bool isGuildEvent(int event);

namespace EventWay { // an activity's `functype`
enum { ToNpc = 1, ToMap = 2, ToScreen = 3 };
}
int wayToEvent(int event);
void travelToEvent(int event); // teleports the player; does nothing for an event that opens a screen instead

bool blockedByEscort(); // whether the player is on an escort; if so, also shows a toast
