#pragma once

#include "core/anim_element.h"

// A small stage on which a stock figure casts a skill over and over. It stays empty for a passive skill.
class CastDemo final : public Node {
public:
    CastDemo(std::int64_t skill, bool advanced);

private:
    Node& addPoint(Point at);
    void cast();
    void dash();
    void shoot(const Node& at, float degrees);
    void endCast();
    void showHit();
    void summon();
    std::string effect(const Key& stage) const;

    const std::int64_t skill, family;
    const bool advanced;
    Node *target = nullptr, *lowTarget = nullptr, *highTarget = nullptr;
    std::vector<Node*> field; // the places that a wall of fire covers
    AnimElement* model = nullptr;
    NodeRef<> creature;
};
