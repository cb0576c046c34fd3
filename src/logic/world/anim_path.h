#pragma once

#include "value/value.h"

// The animation sheets that the core draws creatures, mounts, worn looks and effects from. What an id means
// depends on the kind: an item, a creature, a skill or a look. "" for a kind that nobody draws.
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

// The sheet that is loaded in place of a named one when that happens in the background.
std::string g_async_file_redirection(const Value& name);

double g_get_effect_sprite_delay(const std::string& sheet); // seconds between its frames; 0 when none is set

// The file that the base package has for a look.
std::string getMiniPkgAnimName(const std::string& name);
