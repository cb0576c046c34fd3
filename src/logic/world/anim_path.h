#pragma once

#include "value/value.h"

// Paths of the animation sheets from which the core draws creatures, mounts, worn looks and effects. The kind
// decides whether the id is an item, a creature, a skill or a look. An unknown kind gives "".
namespace Anim {
enum Kind {
    Body = 1,
    Weapon,
    Wings,
    Shield = 7,
    MagicWeapon,
    Pet = 10,
    Npc,
    Monster,
    Dog,
    Effect = 20,
    Artifact
};
enum HorseKind { Horse = 1, HorseBody = 5, HorseHead };
} // namespace Anim

std::string g_get_anim_path(int kind, int id = 0, int state = 0);
std::string g_get_horse_anim_path(int kind, int id = 0, int state = 0);

// The sheet to load instead of the named one, when sheets are loaded in the background.
std::string g_async_file_redirection(const Value& name);

double g_get_effect_sprite_delay(const std::string& sheet); // seconds between its frames; 0 if not set

// The animation that the base package has in place of the named one.
std::string getMiniPkgAnimName(const std::string& name);
