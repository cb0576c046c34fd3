#pragma once

#include <cstdint>

int purseFor(int shop, std::int64_t item); // what it is paid with there: a member of EntityProp
