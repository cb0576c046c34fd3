#pragma once

#include "engine/widget.h"

// A character's model in what it wears, drawn by the core. Looks are numbers of the game's data; 0 takes one
// off.
class AnimElement : public Widget {
public:
    enum Layer { Cloth, Weapon, Wing, Fabao, Shield, Layers };

    virtual void setLook(Layer layer, std::int64_t look) = 0;
    virtual std::int64_t look(Layer layer) const = 0;
    virtual void setEnable(bool on) = 0;          // whether it moves
    virtual void setDirection(int direction) = 0; // 0 to 7
    virtual int getDirection() const = 0;

    void setCloth(std::int64_t look) { setLook(Cloth, look); }
    void setWeapon(std::int64_t look) { setLook(Weapon, look); }
    void setWing(std::int64_t look) { setLook(Wing, look); }
    void setFabao(std::int64_t look) { setLook(Fabao, look); }
};

std::unique_ptr<AnimElement> createAnimElement();
