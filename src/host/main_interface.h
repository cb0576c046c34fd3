#pragma once

#include "host/host.h"

// The core's own picture: a plain world, and the function menu over it.
void buildMainInterface(Host& host);
void buildWorld(Host& host); // anew, with the map on which the role stands
