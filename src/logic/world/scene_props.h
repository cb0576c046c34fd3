#pragma once

#include "value/value.h"

// The current scene's properties, by member of SceneProp: the core keeps them for the screens. What is
// missing reads as 0; the others are numbers or texts, as they were stored.
std::int64_t cb_get_scene_prop_key(std::string_view keyName); // the member of that name
Value cb_get_scene_prop(const Key& key = 0);
void cb_set_scene_prop(const Key& key = 0, const Value& value = 0);
inline std::int64_t g_is_has_item_not_pickup(std::string_view sceneName) { // items that lie on the ground
    return cb_get_scene_prop(cb_get_scene_prop_key(sceneName)).num();
}

// The player's, by member of EntityProp, as they are stored: HeroData::getProp also adds the unbound money.
Value cb_get_entity_prop(const Key& key = 0);

int storedSceneID(); // the map, as the core last wrote it to the store
