#pragma once

#include "engine/widget.h"

// A column of buttons with the ways to get something. A tap on one calls its `go`; a touch beside them closes
// the list.
struct Approach {
    std::string name;
    Callback go;
};
Node* showApproaches(Node& parent, const std::vector<Approach>& ways);
