#pragma once

#include "host/host.h"

// The core's own picture, anew: the map on which the role stands as a plain world, and the function menu over
// it.
void buildMainInterface(Host& host);
