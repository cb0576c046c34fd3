#pragma once

#include "core/anim_element.h"

// A preview of the player's role, with two arrows that turn it. Callers choose the looks that it wears.
class AnimElementPanel : public Node {
public:
    AnimElementPanel();

    AnimElement& model() const { return *figure; }
    void setWing(int level, int star = 1) { figure->setWing(level * 65536 + star); }
    void setWingCurrentDress();

private:
    void turn(int by) { figure->setDirection((figure->getDirection() + by) % 8); }

    AnimElement* figure;
};
