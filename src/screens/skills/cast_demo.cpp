/*
 * Plays a skill's cast in a loop from the effects named in the skill table. The constructor sets
 * up the places and the figure, then starts a timer on cast, which shows the effects at the caster
 * and any flying shots. After a short delay endCast shows the effects at the target. Families that
 * need more are handled as special cases along the way, and whatever a round leaves changed is put
 * back at the start of the next.
 */
#include "screens/skills/cast_demo.h"

#include "core/tables.h"
#include "engine/action.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/skills/skill_effects.h"
#include "logic/skills/skill_records.h"
#include "screens/parts/projectile.h"

namespace {

// The skill families whose cast needs more than one effect on the caster and one on the target.
enum Family {
    // The family is the skill's id without its last digit, and that digit is the level: skill 203
    // is FireWall at level 3.
    Dash = 15,
    SkySplitter = 16,
    FireWall = 20,
    Shield = 22,
    Talisman = 31,
    Summons = 34,
    Aura = 35,
    Circle = 36
};

constexpr int facing = 3;
// A cycle must outlast what a cast starts. The longest is the dash: its last afterimage appears by
// 0.2 seconds and takes 2 more to go, which fits in 2.6.
constexpr double cycleSeconds = 2.6, dashSeconds = 0.2, castSeconds = 0.5;
constexpr Point targetPlace{400, 40};
constexpr Point fieldPlaces[] = {{390, 55}, {320, 55}, {355, 80}, {390, 105}, {320, 105}};

bool isWarrior() { return HeroData::getJob() == UserData::CARRER_ZS; }

std::unique_ptr<AnimElement> stockFigure() {
    std::unique_ptr<AnimElement> figure = createAnimElement();
    figure->setCloth(HeroData::getGender() == 2 ? 100003 : 100002);
    figure->setWeapon(100001);
    figure->setAct(AnimElement::Idle, facing);
    return figure;
}

} // namespace

CastDemo::CastDemo(std::int64_t shown, bool isAdvanced)
    : skill(shown), family(shown / 10), advanced(isAdvanced) {
    setSize({525, 317});
    setClipping(true);
    // Leaves before any node or timer exists. The pointers stay null, which is fine as cast is
    // then never called.
    if (gdSkills[skill]["type"].num() == SkillKind::Passive) return;
    target = &addPoint(targetPlace);
    lowTarget = &addPoint({320, -10});
    highTarget = &addPoint({410, 130});
    if (family == FireWall)
        for (const Point place : fieldPlaces) field.push_back(&addPoint(place));
    Node& caster = addPoint(isWarrior() || family == Aura ? Point{250, 115} : Point{120, 165});
    caster.setZOrder(1);
    // The figure hangs on a point of its own, so its position is an offset from there and {}
    // brings it back after a dash. The point owns it; model just refers to it.
    model = static_cast<AnimElement*>(&caster.addChild(stockFigure()));
    cast();
    every(cycleSeconds, [this] { cast(); });
}

Node& CastDemo::addPoint(Point at) {
    Node& point = add<Node>();
    point.setPosition(at);
    return point;
}

// The table writes "0" for a stage without an effect.
std::string CastDemo::effect(const Key& stage) const {
    const std::string name = gdSkills[skill][stage].text();
    return name == "0" ? "" : name;
}

void CastDemo::cast() {
    if (creature) creature->remove();
    // A Circle skill moves the target in showHit, so each round puts it back first.
    target->setPosition(targetPlace);
    model->setAct(family == Dash ? AnimElement::Run
                  : isWarrior()  ? AnimElement::Attack
                                 : AnimElement::Magic,
                  facing);
    if (g_get_skill_effect_type(skill) == SkillEffect::NoDirection)
        showSkillEffectNoDirection(*model, effect("effect_src"));
    else if (family == SkySplitter && advanced)
        showHighLvlKatianEffectDirection(*model, effect("effect_src"));
    else
        showSkillEffectDirection(*model, effect("effect_src"));

    if (family == Dash && skill % 10 != 0) dash();
    for (Node* place : field) showSkillEffectNoDirection(*place, advanced ? "e_2024" : "e_952");
    if (family == Talisman) shoot(*target, 300);
    if (family == Talisman && advanced) {
        shoot(*lowTarget, 330);
        shoot(*highTarget, -100);
    }
    after(family == Dash ? dashSeconds : castSeconds, [this] { endCast(); });
}

void CastDemo::dash() {
    constexpr double afterimageSeconds = 0.034;
    // Leaves a fading copy about every 0.034 seconds, some five in a dash. They are added to the
    // figure's parent, so they stay in place as it runs on.
    const int trail = every(afterimageSeconds, [this] {
        NodePtr image = CommonFunc::createSkillShadow(*model);
        if (!image) return;
        image->setPosition(model->position());
        image->run(sequence({fadeOut(1), delay(1), removeSelf()}));
        model->parent()->addChild(std::move(image));
    });
    model->run(sequence({moveTo(dashSeconds, {150, -70}), call([this, trail] { stop(trail); }), delay(1),
                         call([this] { model->setPosition({}); })}));
}

void CastDemo::shoot(const Node& at, float degrees) {
    const std::string shot = effect("effect_mid");
    if (shot.empty()) return;
    // The shot ends at an offset from the place: for the main target at (400, 40) that is (340,
    // -90), with -40 as the last argument.
    flyProjectile(*model, showSkillEffectEx(shot, degrees), {}, at.position() - Point{60, 130},
                  -static_cast<int>(at.position().y));
}

void CastDemo::endCast() {
    model->setAct(AnimElement::Idle, facing);
    // Skills with a direction need just the effect at the target. What follows is for those
    // without one.
    if (g_get_skill_effect_type(skill) != SkillEffect::NoDirection)
        return showSkillEffectDirection(*target, effect("effect_tgt"));
    showHit();
    if (family == Shield) showSkillEffectNoDirection(*model, advanced ? "e_2023" : "e_935");
    if (family == Summons) summon();
}

void CastDemo::showHit() {
    if (family == Aura) return showSkillEffectNoDirection(*model, advanced ? "e_2021" : "e_341");
    if (family == Circle) {
        target->setPosition({270, 120});
        return showSkillEffectNoDirection(*target, advanced ? "e_2041" : "e_2030");
    }
    showSkillEffectNoDirection(*target, effect("effect_tgt"));
    if (family == Talisman && advanced)
        for (Node* other : {lowTarget, highTarget}) showSkillEffectNoDirection(*other, effect("effect_tgt"));
}

void CastDemo::summon() {
    std::unique_ptr<AnimElement> beast = createAnimElementEx(1, AnimElement::Summoned);
    if (!beast) return;
    beast->setCloth(skill % 10 >= firstAdvancedSkillLevel ? 2 : 1);
    beast->setDirection(4);
    beast->setPosition({345, 76});
    // Kept so that the next cast can remove this creature before another one appears.
    creature = addChild(std::move(beast));
}
