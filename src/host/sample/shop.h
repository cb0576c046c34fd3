#pragma once

#include <cstdint>

struct Request;

// The property (a member of EntityProp) that holds the currency for this item in this shop.
int purseFor(int shop, std::int64_t item);

void buyFromPlayer(const Request& request); // pays the price of the item, which the player can buy back
