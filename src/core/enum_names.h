#pragma once

#include <string>

// A member of core/enums.h by name, "FuncProp.item_use", for what the core asks by name; 0 when there is
// none.
int memberNamed(const std::string& name);
