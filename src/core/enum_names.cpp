/*
 * Resolves texts such as "FuncProp.item_use" to their numbers through one table, built on the
 * first call.
 */
#include "core/enum_names.h"

#include "core/enums.h"

#include <string_view>
#include <unordered_map>

int memberNamed(const std::string& name) {
    static const std::unordered_map<std::string_view, int> members = {
#include "enum_names.inc" // written by CMakeLists.txt
    };
    const auto member = members.find(name);
    // A member whose value is 0, such as "Error.Success", gives the same result as an unknown
    // name.
    return member == members.end() ? 0 : member->second;
}
