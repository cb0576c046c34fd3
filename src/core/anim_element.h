#pragma once

#include "engine/widget.h"

// The model of a character or a creature, drawn by the core with its feet at its origin. Looks are numbers of
// the game's data; 0 takes one off.
class AnimElement : public Widget {
public:
    enum Layer { Cloth, Weapon, Wing, Fabao, Shield, Layers };
    enum Act { Idle = 0, Walk = 1, Run = 2, Attack = 4, Magic = 5, Die = 7 };
    enum Kind { Npc = 3, Monster = 4, Summoned = 6 };

    static constexpr int gathering = 11;
    static int getActState(); // of the role on the map: an Act, or gathering

    virtual void setLook(Layer layer, std::int64_t look) = 0;
    virtual std::int64_t look(Layer layer) const = 0;
    virtual void setEnable(bool on) = 0;          // whether it moves
    virtual void setDirection(int direction) = 0; // 0 to 7, clockwise from up
    virtual int getDirection() const = 0;
    virtual void setAct(Act act, int direction) = 0; // plays until the next one is set
    virtual Act getAct() const = 0;
    virtual void showSpeakText(const std::string& text, double seconds) = 0; // a bubble over its head

    void setCloth(std::int64_t look) { setLook(Cloth, look); }
    void setWeapon(std::int64_t look) { setLook(Weapon, look); }
    void setWing(std::int64_t look) { setLook(Wing, look); }
    void setFabao(std::int64_t look) { setLook(Fabao, look); }
};

std::unique_ptr<AnimElement> createAnimElement(); // a player's
// A creature's, whose body setCloth gives it. The core may have none.
std::unique_ptr<AnimElement> createAnimElementEx(std::int64_t id, AnimElement::Kind kind);

// Effects of skills, by name. They play once, on a model or on any other node.
void showSkillEffectNoDirection(Node& on, const std::string& effect);
void showSkillEffectDirection(Node& on, const std::string& effect); // the way that the model faces
void showHighLvlKatianEffectDirection(Node& on, const std::string& effect);
NodePtr showSkillEffectEx(const std::string& effect, float degrees); // for the caller to place and remove

namespace CommonFunc {
NodePtr createSkillShadow(const AnimElement& model); // a still picture of it as it is now
NodePtr createDeadEffectSprite(Point at);            // plays once
// Digits that roll up to an amount, on an effect.
void createRollNumInLua(Node& effect, Point at, Size digit, std::int64_t amount, const std::string& strip);
} // namespace CommonFunc
