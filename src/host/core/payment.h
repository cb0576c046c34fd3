#pragma once

#include "value/run.h"

#include <cstdint>
#include <functional>

// How the stand-in's channel takes money. While the sample server answers, every order is granted and paid.
struct Till {
    int channel = 3;
    bool sells = true, inReview = false;
    int monthCardState = 0;
};
inline Run<Till> till;

// What the sample server does when an amount has been paid: each area counts it for its own events.
inline constexpr std::int64_t ingotsForOne = 1000;
struct OnPayment {
    explicit OnPayment(std::function<void(std::int64_t amount)> paid);
};
