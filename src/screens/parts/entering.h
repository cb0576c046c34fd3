#pragma once

#include "logic/activity/instances.h"
#include "screens/parts/held_request.h"

// One way in at a time, whichever screen asks: each may cost a ticket or one of the day's entries.
inline HeldRequest& entering() { return HeldRequest::of(Network::MsgInstanceFunctionRequest); }

// The request has no answer: the role arrives on a map, or is told why not.
inline void askToEnter(std::int64_t event, std::int64_t map = 0) {
    entering().send(instanceRequest(event, map),
                    {Reply::event("msg_change", "HandleMessageMapSelfEnterNotify"), Reply::toastedRefusal()});
}
