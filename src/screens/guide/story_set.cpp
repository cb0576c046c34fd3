/*
 * Builds the tiled ground of a story scene and puts named actors on it. Every actor goes through
 * place, which positions it, hangs a name label on it and makes the set its owner. Actors
 * registered with followDepth are revisited ten times a second, so that their drawing order and
 * opacity follow their movement. Removing actors and shooting between them read the positions the
 * actors have at that moment.
 */
#include "screens/guide/story_set.h"

#include "core/tables.h"
#include "engine/palette.h"
#include "screens/parts/projectile.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr float tile = 256;

constexpr struct {
    float left, right, bottom, top;
} seeThrough[] = {{1885, 2118, -1173, -789}, {1510, 1753, -1358, -1163}, {1582, 1717, -1197, -1088}};

// The borders are exclusive. (1600, -1150) lies outside the second area, whose top is -1163, but
// inside the third, so the answer is yes.
bool isBehindSomething(Point at) {
    return std::ranges::any_of(seeThrough, [at](const auto& area) {
        return at.x > area.left && at.x < area.right && at.y > area.bottom && at.y < area.top;
    });
}

// Lower on the map means nearer to the viewer: y = -1200 gives 1200 and is drawn over y = -1000,
// which gives 1000.
int depthOf(const Node& actor) { return static_cast<int>(-actor.position().y); }

} // namespace

StorySet::StorySet() {
    for (int row = 2; row <= 7; ++row)
        for (int column = 5; column <= 11; ++column) {
            // Row 2, column 5 lands at (1280, -512). The very low order keeps the ground beneath
            // the actors, whose depths are in the thousands at most.
            Node& ground = addChild(
                std::make_unique<Image>(format("data-a/map/v103/v103_r%d_c%d.jpg", row, column)), -9999999);
            ground.setSize({tile, tile});
            ground.setPosition(Point{static_cast<float>(column), static_cast<float>(-row)} * tile);
        }
    every(0.1, [this] { checkOpacityAndZOrder(); });
}

AnimElement* StorySet::place(std::unique_ptr<AnimElement> model, const std::string& name, Point at,
                             float nameHeight) {
    if (!model) return nullptr;
    model->setPosition(at);
    auto& label = model->add<Label>(name, 20);
    label.setOutline(palette::Black);
    label.setPosition({0, nameHeight});
    return static_cast<AnimElement*>(&addChild(std::move(model)));
}

AnimElement& StorySet::createHero(const Looks& looks, const std::string& name, Point at, int direction) {
    AnimElement& hero = *place(createAnimElement(), name, at);
    hero.setCloth(looks.cloth);
    // The wing's number goes above the low 16 bits, so wing 3 becomes 196609. Zero means no wing.
    if (looks.wing) hero.setWing(65536 * looks.wing + 1);
    hero.setWeapon(looks.weapon);
    hero.setAct(AnimElement::Idle, direction);
    return hero;
}

AnimElement* StorySet::createMonster(int monster, Point at) {
    AnimElement* model =
        place(createAnimElementEx(monster, AnimElement::Monster), gdMonsters[monster]["name"].text(), at);
    if (!model) return nullptr;
    model->setCloth(monster);
    followDepth(*model);
    return model;
}

void StorySet::createVillageHead(Point at) {
    constexpr int npc = 107;
    AnimElement* head = place(createAnimElementEx(npc, AnimElement::Npc), gdNPC[npc]["name"].text(), at, 133);
    if (!head) return;
    head->setCloth(npc);
    // The head isn't registered with followDepth, so this order is set once and it doesn't fade.
    head->setZOrder(depthOf(*head));
}

void StorySet::kill(const Actors& monsters) {
    for (const Actor& monster : monsters) {
        if (!monster) continue;
        // The effect takes its place and depth from the monster, so it has to be made before the
        // removal.
        if (NodePtr death = CommonFunc::createDeadEffectSprite(monster->position()))
            addChild(std::move(death), depthOf(*monster));
        monster->remove();
    }
}

void StorySet::shoot(const std::string& effect, float degrees, const Actor& from, const Actor& to) {
    NodePtr projectile = showSkillEffectEx(effect, degrees);
    // The target may have died since the shot was planned; the projectile is then dropped unseen.
    if (!projectile || !to) return;
    projectile->setScale(0.8f);
    flyProjectile(*this, std::move(projectile), from->position(), to->position(), depthOf(*to));
}

void StorySet::checkOpacityAndZOrder() {
    for (const Actor& actor : sorted) {
        if (!actor) continue;
        actor->setZOrder(depthOf(*actor));
        actor->setOpacity(isBehindSomething(actor->position()) ? 127 : 255);
    }
}
