#pragma once

#include "logic/runtime/requests.h"

#include <algorithm>

// For pages on which the player puts items into slots. After an answer, a slot may already hold an item for
// the next request. So such a page only empties the slots of answered items. If the server has sent the
// answer by itself, that is all of them.
inline bool isAnswered(std::int64_t iid) {
    const Message* request = answeredRequest();
    return !request || std::ranges::any_of(request->fields,
                                           [iid](const Message::Field& field) { return field.value == iid; });
}
