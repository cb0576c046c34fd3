#pragma once

#include "logic/runtime/requests.h"

// Puts a piece of equipment on, or takes it off if it is worn. A second request before the answer would undo
// the first one, so it isn't sent. `target` is a position, or 1 to take the piece off.
inline void wearOrTakeOff(std::int64_t iid, std::int64_t target = 0) {
    sendUnlessPending({Network::MsgItemOperationRequestUse, {iid}}, itemUse(iid, target));
}
