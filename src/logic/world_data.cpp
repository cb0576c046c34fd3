/*
 * Reads world properties from the store, where the kind and the id form the key and the index
 * picks the number: getWorldDataY(7) takes index 1 of world_int_prop_7. A text is at index 0.
 */
#include "logic/world_data.h"

#include "logic/store.h"

namespace {

Value worldData(const char* kind, std::int64_t id, int index) {
    return gdvorlen::get_sub_data("activity", kind + std::to_string(id), index, "world_prop");
}

} // namespace

std::int64_t getWorldDataX(std::int64_t id) { return worldData("world_int_prop_", id, 0).num(); }
std::int64_t getWorldDataY(std::int64_t id) { return worldData("world_int_prop_", id, 1).num(); }
std::int64_t getWorldDataZ(std::int64_t id) { return worldData("world_int_prop_", id, 2).num(); }
std::string getWorldDataS(std::int64_t id) { return worldData("world_string_prop_", id, 0).text(); }
