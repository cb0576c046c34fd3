#pragma once

#include "core/anim_element.h"

// The piece of map on which the opening story plays, with its actors. Moving it pans the view.
class StorySet final : public Node {
public:
    using Actor = NodeRef<AnimElement>; // empty once it has died
    using Actors = std::vector<Actor>;
    struct Looks {
        int cloth, weapon, wing = 0;
    };

    StorySet();

    AnimElement& createHero(const Looks& looks, const std::string& name, Point at, int direction);
    AnimElement* createMonster(int monster, Point at);
    void createVillageHead(Point at);
    void followDepth(const Actor& actor) { sorted.push_back(actor); } // also fades it behind trees and roofs

    void kill(const Actors& monsters);
    void shoot(const std::string& effect, float degrees, const Actor& from, const Actor& to);

private:
    AnimElement* place(std::unique_ptr<AnimElement> model, const std::string& name, Point at,
                       float nameHeight = 123);
    void checkOpacityAndZOrder();

    Actors sorted;
};
