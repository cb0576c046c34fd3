#pragma once

#include "engine/widget.h"

// Scrolls there evenly over the time. Returns the view's timer, for whoever must stop it early.
int glideTo(ScrollView& view, Point offset, double seconds, Callback afterEachStep = {});
