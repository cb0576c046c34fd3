/*
 * Reads and writes the properties of the scene and the hero in the store, under keys made of prop_
 * and the member's number. Both getters go through read, which turns a missing value into 0, so
 * callers needn't test for one.
 */
#include "logic/world/scene_props.h"

#include "core/enum_names.h"
#include "core/log.h"
#include "logic/runtime/store.h"

namespace {

Key stored(const Key& key) { return "prop_" + key.text(); }

Value read(const char* module, const Key& key) {
    const Value value = gdvorlen::get_data(module, stored(key));
    return value.isNothing() ? 0 : value;
}

} // namespace

std::int64_t cb_get_scene_prop_key(std::string_view keyName) {
    const int member = memberNamed("SceneProp." + std::string(keyName));
    // The caller still gets 0 then, which cb_get_scene_prop takes as a key like any other.
    if (!member) Log::error("cb_get_scene_prop_key, unknown keyName:" + std::string(keyName));
    return member;
}

Value cb_get_scene_prop(const Key& key) { return read("scene", key); }
Value cb_get_entity_prop(const Key& key) { return read("hero", key); }
void cb_set_scene_prop(const Key& key, const Value& value) {
    gdvorlen::set_data("scene", stored(key), value ? value : 0); // the store ignores nothing and false
}

bool hasEnteredGame() { return gdvorlen::get_data("scene", "has_enter_scene") == 1; }
int storedSceneID() { return static_cast<int>(gdvorlen::get_data("scene", "scene_id").num()); }
