#pragma once

#include "value/value.h"

// The times of day at which an activity is held, from gdEventTime, and the way to it, from gdEventData.

std::string slotText(std::int64_t start, std::int64_t end); // "20:00-20:30", from seconds after midnight

// Of the slot that can be entered now, or else of the first; up to the end of its entry, where it has one.
std::string currentSlotText(int event);

bool isGuildEvent(int event);

namespace EventWay { // an activity's `functype`
enum { ToNpc = 1, ToMap = 2, ToScreen = 3 };
}
int wayToEvent(int event);
void travelToEvent(int event); // by the two ways that are teleports

bool refusesDuringEscort(); // and tells the player so
