#include "screens/parts/effect.h"

#include "core/common_func.h"

void addEffect(Node& to, int effect) {
    NodePtr sprite = CommonFunc::createEffectSprite(effect);
    if (!sprite) return;
    sprite->setPosition({to.size().w / 2, to.size().h / 2});
    to.addChild(std::move(sprite));
}
