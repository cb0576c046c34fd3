#pragma once

#include "engine/widget.h"

// The ways to obtain something: a column of buttons. Tapping one does what its caller says; a touch beside
// them closes the list.
struct Approach {
    std::string name;
    Callback go;
};
Node* showApproaches(Node& parent, const std::vector<Approach>& ways);
