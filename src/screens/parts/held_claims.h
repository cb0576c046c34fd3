#pragma once

#include "logic/runtime/overhearer.h"
#include "screens/parts/unanswered.h"

#include <array>

// The claims of a list of rewards. Each is held by itself, until its answer or for ten seconds of silence: a
// second tap on a button sends nothing, and a tap on the next one is not lost.
class HeldClaims final : private Overhearer {
public:
    explicit HeldClaims(int function) : function(function) {}

    bool send(std::int64_t x, std::int64_t y = 0); // false while the same claim is on its way

private:
    void overhear(const Event& event) override;
    void overhear(std::uint32_t) override {}

    const int function;
    Unanswered<std::array<std::int64_t, 2>> claims;
};
