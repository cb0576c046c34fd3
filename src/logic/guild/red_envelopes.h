#pragma once

#include <cstdint>
#include <string>
#include <vector>

// The guild's red envelopes, as the core keeps them in module "red_envelop" of the store.

// Envelopes that have shares left and from which the player has taken none. Their ids are in ascending order.
std::vector<std::int64_t> grabbableEnvelopes();

struct GrabbedShare {
    std::string receiver;
    std::int64_t gold, time;
};
std::vector<GrabbedShare> grabbedShares(); // by any member, oldest first
