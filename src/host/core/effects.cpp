#include "core/common_func.h"
#include "host/host.h"

NodePtr CommonFunc::createEffectSprite(int effect) {
    auto sprite = std::make_unique<Image>("effect_" + std::to_string(effect));
    sprite->setOwnOpacity(0); // an ornament: without its art it would only hide what it adorns
    return sprite;
}

void CommonFunc::addCover(Node&) {}
