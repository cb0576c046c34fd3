#pragma once

#include "host/host.h"

// The core's side of the guide: its panel, and what the layer's events ask of it.
void actOnGuideEvent(Host& host, const Event& event);
