/*
 * Puts a figure on a background with an arrow on either side. Both arrows use the same picture,
 * mirrored by a half turn where needed, and a tap passes its step to turn(), which changes the
 * figure's direction.
 */
#include "screens/parts/model_preview.h"

#include "core/common_func.h"
#include "core/layout_func.h"

AnimElementPanel::AnimElementPanel() {
    Node& ground = addChild(LayoutFunc::getScale9Sprite("design", "tipBkg"));
    figure = static_cast<AnimElement*>(&ground.addChild(createAnimElement()));
    figure->setScale(1.3f);
    figure->setPosition({130, 50});
    figure->setCloth(CommonFunc::getDressId(0));
    const auto addArrow = [this](const char* entry, Point at, float turned, int by) {
        auto arrow = LayoutFunc::getMenuItemImg("design", entry);
        arrow->setName(entry);
        arrow->setPosition(at);
        arrow->setRotation(turned);
        arrow->onTap([this, by] { turn(by); });
        addChild(std::move(arrow));
    };
    // Directions run from 0 to 7. Adding 7 is one step back modulo 8: 3 becomes 10 % 8 = 2, and 0
    // becomes 7, whereas adding -1 would give -1.
    addArrow("wingLeftArrow", {130, 300}, 0, 1);
    addArrow("wingrightArrow", {340, 300}, 180, 7);
}

void AnimElementPanel::setWingCurrentDress() { figure->setWing(CommonFunc::getDressId(2)); }
