#pragma once

#include <string>

// Finds a member of core/enums.h by its name, such as "FuncProp.item_use", because the core looks some of
// them up by name. Returns 0 when there is no such member.
int memberNamed(const std::string& name);
