/*
 * Sets the effect's start and its actions before handing it over, because the pointer is empty
 * after the move.
 */
#include "screens/parts/projectile.h"

#include "engine/action.h"

void flyProjectile(Node& in, NodePtr effect, Point from, Point to, int zOrder) {
    constexpr double seconds = 0.4;
    if (!effect) return;
    effect->setPosition(from);
    effect->run(sequence({moveTo(seconds, to), removeSelf()}));
    in.addChild(std::move(effect), zOrder);
}
