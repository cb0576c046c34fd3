#pragma once

#include "value/value.h"

// The properties of the current scene, by member of SceneProp. The core writes them to the store. They are
// numbers or texts; a missing one reads as 0.
std::int64_t cb_get_scene_prop_key(std::string_view keyName); // finds the member by its name
Value cb_get_scene_prop(const Key& key = 0);
void cb_set_scene_prop(const Key& key = 0, const Value& value = 0);
inline std::int64_t g_is_has_item_not_pickup(std::string_view sceneName) { // number of items on the ground
    return cb_get_scene_prop(cb_get_scene_prop_key(sceneName)).num();
}

// The player's stored properties, by member of EntityProp. HeroData::getProp also adds the unbound money.
Value cb_get_entity_prop(const Key& key = 0);

int storedSceneID(); // the current map, as the core last wrote it to the store

// False while the server lists what the role has, at a login and after a lost connection. The core may raise
// an event for each item, level and property in these lists. Open windows redraw then, but nothing in them is
// new.
bool hasEnteredGame();
