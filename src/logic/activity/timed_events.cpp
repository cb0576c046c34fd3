/*
 * Picks the row of gdEventTime that fits the present minute and formats its times, and moves the
 * player to an event in the way its row of gdEventData asks for. Times in the tables are seconds
 * after midnight, so the clock is converted to that before it is compared.
 */
#include "logic/activity/timed_events.h"

#include "core/enums.h"
#include "core/scene_func.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "core/vlnotification.h"
#include "logic/enums.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "value/find_row.h"
#include "value/text.h"

namespace {

// A `closetime` of 0 counts as not set, and then `stoptime` is the end.
std::int64_t lastEntry(const Value& slot) {
    return slot["closetime"].num() ? slot["closetime"].num() : slot["stoptime"].num();
}

Value currentSlot(int event) {
    // Rounded down to the minute, so the last minute counts in full: at 20:30:59, 73859 becomes
    // 73800, which still matches a slot that ends at 20:30.
    const std::int64_t now = storedWorldTime(), second = (now - localMidnight(now)) / 60 * 60;
    for (const Value& slot : gdEventTime.value().list())
        if (slot["id"] == event && slot["starttime"].num() <= second && second <= lastEntry(slot))
            return slot;
    // Outside the slots the caller still gets times to show.
    return findRow(gdEventTime, {{"id", event}}).row;
}

} // namespace

std::string slotText(std::int64_t start, std::int64_t end) {
    return format("%02d:%02d-%02d:%02d", start / Seconds::hour, start % Seconds::hour / 60,
                  end / Seconds::hour, end % Seconds::hour / 60);
}

std::string currentSlotText(int event) {
    const Value slot = currentSlot(event);
    return slotText(slot["starttime"].num(), lastEntry(slot));
}

bool isGuildEvent(int event) {
    return event == EID::bhsh || event == EID::gcz || event == EID::bhmj || event == EID::bhhd;
}

int wayToEvent(int event) { return gdEventData[event]["functype"].num(); }

void travelToEvent(int event) {
    const Value row = gdEventData[event];
    if (wayToEvent(event) == EventWay::ToNpc) SceneFunc::teleportToNpc(row["npc"].num());
    if (wayToEvent(event) == EventWay::ToMap)
        SceneFunc::teleportToMap(row["mapid"].num(), row["posx"].num(), row["posy"].num());
}

// Call this when the player tries to do something, not to poll, since a positive answer adds a
// toast.
bool blockedByEscort() {
    if (!HeroData::isInEvent(EID::mnhs)) return false;
    vlnotification::addNote({{"正在押镖中", {}}}, noteType::CENTER_TIP_GREEN);
    return true;
}
