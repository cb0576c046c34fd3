#pragma once

#include <cstdint>

class Node;

// Called by the core when it draws the effect of a cast.
namespace SkillEffect { // `direction` in gdSkills
enum : int { NoDirection = 1, FiveDirections = 2, None = 3 };
}
int g_get_skill_effect_type(std::int64_t skill); // 0 for an unknown skill

// The core calls these after it has created the sprite of an effect, so that the layer can adjust it.
void g_skill_no_direction_cast(Node& effect, std::int64_t skill);
inline void g_skill_direction_cast(Node&, std::int64_t) {}
