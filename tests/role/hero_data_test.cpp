/*
 * Checks values that HeroData works out from stored ones. The state is shared, so each test
 * restarts everything first.
 */
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "value/run.h"

#include <doctest/doctest.h>

TEST_CASE("a player's coins are the sum of bound and unbound coins") {
    RunBase::startAll();
    HeroData::setProp(EntityProp::attr_money, 300);
    HeroData::setProp(EntityProp::attr_nobind_money, 200);
    CHECK(HeroData::getProp(EntityProp::attr_money) == 500);
    CHECK(HeroData::getProp(EntityProp::attr_nobind_money) == 200);
}

TEST_CASE("a skill counts as learned at any level, and only a learned one has a cooldown") {
    RunBase::startAll();
    HeroData::setJob(1);
    HeroData::setSkillExp(131, 0);
    CHECK_FALSE(HeroData::isLearnFirstSkill());
    HeroData::setSkillExp(123, 0);
    CHECK(HeroData::isLearnFirstSkill());
    CHECK_FALSE(HeroData::hasSkill(121));

    // Skill 121 isn't learned, only its later level 123, so its cooldown is dropped. The other
    // 2500 reads back as 2, in whole thousands with the rest cut off.
    HeroData::setSkillCD(121, 2500);
    HeroData::setSkillCD(123, 2500);
    CHECK(HeroData::getSkillCD(121) == 0);
    CHECK(HeroData::getSkillCD(123) == 2);
    CHECK(HeroData::getSkills() == std::vector<Key>{123, 131});
}
