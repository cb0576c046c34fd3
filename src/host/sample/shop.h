#pragma once

#include <cstdint>

// The property (a member of EntityProp) that holds the currency for this item in this shop.
int purseFor(int shop, std::int64_t item);
