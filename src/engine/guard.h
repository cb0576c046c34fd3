#pragma once

#include "engine/node.h"

// Removed nodes live until the outermost guard has gone.
class Guard {
public:
    Guard();
    ~Guard();
    Guard(const Guard&) = delete;

    static void bury(NodePtr node);
};

// Keeps removed nodes too, but leaves them to the next guard: for code that still returns one of them.
class Hold {
public:
    Hold();
    ~Hold();
    Hold(const Hold&) = delete;
};
