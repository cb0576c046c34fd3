/*
 * Creates effect sprites through the core and centres them on a node; the scaled variants go
 * through addEffect and pass its null on.
 */
#include "screens/parts/effect.h"

#include "core/common_func.h"
#include "screens/parts/middle.h"

Node* addEffect(Node& to, int effect, bool once) {
    NodePtr sprite = CommonFunc::createEffectSprite(effect, once);
    if (!sprite) return nullptr;
    sprite->setPosition(middleOf(to));
    // With `once` the sprite is removed after playing, so don't keep this pointer.
    return &to.addChild(std::move(sprite));
}

Node* addScaledEffect(Node& to, int effect, float width, float height) {
    Node* added = addEffect(to, effect);
    if (added) added->setScale(width, height);
    return added;
}

Node* addButtonGlow(Node& button, float width, float height) {
    return addScaledEffect(button, Effect::buttonGlow, width, height);
}
