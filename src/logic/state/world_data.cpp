/*
 * Reads a world property from the activity data under a prefix plus its id, such as
 * "world_int_prop_2003", and returns the part at an index as a number or a text.
 */
#include "logic/state/world_data.h"

#include "logic/runtime/store.h"

namespace {

Value worldData(const char* kind, std::int64_t id, int index) {
    return gdvorlen::get_sub_data("activity", kind + std::to_string(id), index, "world_prop");
}

} // namespace

std::int64_t getWorldData(std::int64_t id, int index) {
    return worldData("world_int_prop_", id, index).num();
}
std::string getWorldDataS(std::int64_t id) { return worldData("world_string_prop_", id, 0).text(); }
