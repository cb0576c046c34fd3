/*
 * Picks the icon from one counter, with the reached days in x and the taken ones in y.
 */
#include "logic/events/menu_icons.h"

#include "core/enums.h"
#include "logic/events/event_counter.h"

SevenDayIcon g_get_fuli_icon_show() {
    const EventCounter gift = eventCounter(EID::gfmrdllb1);
    int claimed = 0, toCome = 0;
    for (int day = 1; day <= 7; ++day) {
        const bool reached = isClaimed(gift.x, day), taken = isClaimed(gift.y, day);
        // The first claimable day ends the search, so claimed counts only the days before it.
        if (reached && !taken) return {"SevenDayPic" + std::to_string(day), 1, "可领取", claimed};
        if (reached) ++claimed;
        if (!reached && !taken && !toCome) toCome = day;
    }
    if (toCome) return {"SevenDayPic" + std::to_string(toCome), 2, "", claimed};
    return {"SevenDayPic1", 0, "", claimed};
}
