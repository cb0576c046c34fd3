#pragma once

#include "engine/widget.h"

// The animated model of a character or creature. The core draws it with its feet at its origin. Looks are ids
// from the game's data; 0 removes a layer's look.
class AnimElement : public Widget {
public:
    enum Layer { Cloth, Weapon, Wing, Fabao, Shield, Layers };
    enum Act { Idle = 0, Walk = 1, Run = 2, Attack = 4, Magic = 5, Die = 7 };
    enum Kind { Npc = 3, Monster = 4, Summoned = 6 };

    static constexpr int gathering = 11;
    static int getActState(); // what the role on the map is doing: an Act, or `gathering`

    virtual void setLook(Layer layer, std::int64_t look) = 0;
    virtual void setEnable(bool on) = 0;          // a disabled model stands still
    virtual void setDirection(int direction) = 0; // 0 to 7, clockwise from up
    virtual int getDirection() const = 0;
    virtual void setAct(Act act, int direction) = 0;                         // loops until the next call
    virtual void showSpeakText(const std::string& text, double seconds) = 0; // a speech bubble over its head

    void setCloth(std::int64_t look) { setLook(Cloth, look); }
    void setWeapon(std::int64_t look) { setLook(Weapon, look); }
    void setWing(std::int64_t look) { setLook(Wing, look); }
    void setFabao(std::int64_t look) { setLook(Fabao, look); }
};

std::unique_ptr<AnimElement> createAnimElement(); // a player character
// A creature. Its body is set with setCloth. Returns null when the core has no such model.
std::unique_ptr<AnimElement> createAnimElementEx(std::int64_t id, AnimElement::Kind kind);

// Skill effects, by name. They play once, on a model or on any other node.
void showSkillEffectNoDirection(Node& on, const std::string& effect);
void showSkillEffectDirection(Node& on, const std::string& effect); // turned the way the model faces
void showHighLvlKatianEffectDirection(Node& on, const std::string& effect);
NodePtr showSkillEffectEx(const std::string& effect, float degrees); // the caller places and removes it

namespace CommonFunc {
NodePtr createSkillShadow(const AnimElement& model); // a still picture of the model's current frame
NodePtr createDeadEffectSprite(Point at);            // plays once
// Adds digits to an effect that count up to `amount`.
void createRollNumInLua(Node& effect, Point at, Size digit, std::int64_t amount, const std::string& strip);
} // namespace CommonFunc
