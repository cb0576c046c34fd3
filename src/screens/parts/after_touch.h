#pragma once

#include "engine/node.h"

// A list that is filled again between finger down and finger up loses the tap, unless the same row is back in
// the same place. So this waits until the player no longer touches the list, and then calls `redraw`, only
// once however often it was asked for. Otherwise, it calls `redraw` at once:
//
//     follow(*this, progress, [this] { afterTouch(list, [this] { showRows(); }); });
//
// The tap may change what the screen shows, so `redraw` has to read everything itself. If the touched row
// still offers what has just been claimed, sendOnce() doesn't claim it again.
void afterTouch(Node& list, Callback redraw);
