/*
 * Stops automatic attacking and moving once item 50159 has been used, if gdItems has a row for it.
 */
#include "logic/game_rules.h"

#include "core/scene_func.h"
#include "core/tables.h"

void g_after_use_item(std::int64_t item, std::int64_t) {
    if (item != 50159 || !gdItems[item]) return;
    SceneFunc::closeAutoAttack();
    SceneFunc::stopAutoMoving();
}
