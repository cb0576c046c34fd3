#pragma once

#include "host/host.h"

// Draws the current map as a simple street, which can be dragged sideways if not all figures fit.
void buildStreet(Host& host);
