#pragma once

#include "host/host.h"

// The map on which the role stands, as a plain street that is dragged sideways when more stand there than
// fit.
void buildStreet(Host& host);
