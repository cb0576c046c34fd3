#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The guild's red envelopes, as the core keeps them in module "red_envelop" of the store.

std::vector<std::int64_t> grabbableEnvelopes(); // ascending: a share is left, and the player has none

struct GrabbedShare {
    std::string receiver;
    std::int64_t gold, time;
};
std::vector<GrabbedShare> grabbedShares(); // by any member, oldest first
