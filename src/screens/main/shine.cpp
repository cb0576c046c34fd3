/*
 * Adds or removes one tagged child of the icon. That child is the only record of the state, so
 * nothing else has to be kept in step.
 */
#include "screens/main/shine.h"

#include "core/common_func.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/middle.h"

void setShining(Node& icon, bool shines, Point fromCentre) {
    if (shines == isShining(icon)) return;
    if (!shines) return icon.childByTag(shineTag)->remove();
    NodePtr shine = CommonFunc::createEffectSprite(Effect::iconShine);
    // The icon stays plain, and the next call tries again.
    if (!shine) return;
    shine->setScale(0.9f);
    shine->setPosition(middleOf(icon) + fromCentre);
    icon.addChild(std::move(shine), 0, shineTag);
}
