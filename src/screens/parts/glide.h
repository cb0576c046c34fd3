#pragma once

#include "engine/widget.h"

// Scrolls to `offset` at a constant speed. Returns the view's timer, so that the caller can stop it early.
int glideTo(ScrollView& view, Point offset, double seconds, Callback afterEachStep = {});
