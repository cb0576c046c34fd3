#pragma once

#include "engine/node.h"

// Removed nodes stay alive until the outermost guard is destroyed.
class Guard {
public:
    Guard();
    ~Guard();
    Guard(const Guard&) = delete;

    static void bury(NodePtr node);
};

// Also keeps removed nodes alive, but leaves their destruction to the next Guard. For functions that return a
// node that may already have been removed.
class Hold {
public:
    Hold();
    ~Hold();
    Hold(const Hold&) = delete;
};
