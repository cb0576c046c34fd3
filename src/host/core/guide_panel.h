#pragma once

#include "host/host.h"

// The core's part of the guide: shows its panel and reacts to the layer's guide events.
void actOnGuideEvent(Host& host, const Event& event);
