#pragma once

#include "host/host.h"

// Rebuilds what the core itself shows: the current map as a simple street, and the main interface above it.
void buildMainInterface(Host& host);
