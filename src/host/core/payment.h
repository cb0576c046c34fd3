#pragma once

#include "value/run.h"

#include <cstdint>
#include <functional>

// The stand-in's payment channel. While the sample server answers, every order is accepted and paid.
struct Till {
    int channel = 3;
    bool sells = true, inReview = false;
    int monthCardState = 0;
};
inline Run<Till> till;

inline constexpr std::int64_t ingotsForOne = 1000;
// Called when the player has paid an amount, so that each area can count it for its own events.
struct OnPayment {
    explicit OnPayment(std::function<void(std::int64_t amount)> paid);
};
