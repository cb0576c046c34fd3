#pragma once

#include "engine/node.h"

// A list that is filled again between finger down and finger up loses the tap, because the touched row is
// gone. This calls `redraw` at once if nothing is touched. Otherwise, the redraw follows when the finger has
// left the screen, and only once, however often it was asked for:
//
//     if (event.is("msg_change", itemAdded)) afterTouch(list, [this] { showRows(); });
//
// `redraw` reads the data when it runs, so let it capture none. It is dropped if the list is removed before.
void afterTouch(Node& list, Callback redraw);
