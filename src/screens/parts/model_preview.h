#pragma once

#include "core/anim_element.h"

// The player's own character on a stand, with two arrows that turn it; callers put looks on it.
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
