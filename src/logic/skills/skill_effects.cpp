/*
 * Looks up how a skill's effect is directed, and puts the sprite of one skill behind its siblings.
 */
#include "logic/skills/skill_effects.h"

#include "core/tables.h"
#include "engine/node.h"
#include "logic/runtime/startup.h"

namespace {
const StartupStep loaded("script/skill_fun");
}

int g_get_skill_effect_type(std::int64_t skill) {
    return static_cast<int>(gdSkills[skill]["direction"].num());
}

void g_skill_no_direction_cast(Node& effect, std::int64_t skill) {
    constexpr int beneathTheCaster = 23;
    // Dividing by 10 drops the level, so 230 to 239 all match.
    if (skill / 10 == beneathTheCaster) effect.setZOrder(-1);
}
