/*
 * Keeps the static tables by name in a map, whose nodes never move, so references stay valid as
 * names are added. Only globalValue creates a missing name; findGlobal leaves the map unchanged.
 */
#include "value/global.h"

#include <functional>
#include <map>

namespace {

std::map<std::string, Value, std::less<>>& globals() {
    static std::map<std::string, Value, std::less<>> places;
    return places;
}

} // namespace

Value& globalValue(std::string_view name) {
    const auto found = globals().find(name);
    return found == globals().end() ? globals()[std::string(name)] : found->second;
}

const Value* findGlobal(std::string_view name) {
    const auto found = globals().find(name);
    return found == globals().end() || found->second.isNothing() ? nullptr : &found->second;
}
