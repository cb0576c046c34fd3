#include "screens/parts/effect.h"

#include "core/common_func.h"
#include "screens/parts/middle.h"

Node* addEffect(Node& to, int effect, bool once) {
    NodePtr sprite = CommonFunc::createEffectSprite(effect, once);
    if (!sprite) return nullptr;
    sprite->setPosition(middleOf(to));
    return &to.addChild(std::move(sprite));
}

Node* addButtonGlow(Node& button, float width, float height) {
    constexpr int glowEffect = 159;
    Node* glow = addEffect(button, glowEffect);
    if (glow) glow->setScale(width, height);
    return glow;
}
