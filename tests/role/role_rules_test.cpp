/*
 * Checks rules about the player's role: saved pick-up choices, which attack values are shown,
 * handbook upgrades and the basic attack skill. The rules read the hero's data, the settings
 * stored for each role and the loaded tables, so each test sets these first. Some rules keep a
 * state of their own between calls, which the pick-up and reload tests follow step by step.
 */
#include "game.h"
#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/startup.h"
#include "play.h"

// Switching off saves the choice and then sets it to 0; going back restores what was saved. A
// second switch-off must not save the 0 over the 1. Going back with nothing saved, as in the first
// call, leaves the choice alone.
TEST_CASE("switching pick-up off twice doesn't lose the player's choices") {
    const Game game;
    const auto choice = [] {
        return UserData::getSubData(HeroData::getPID(), VLUserData::PICKITEM_EQUIP_ON).num();
    };
    HeroData::setPID(1);
    UserData::setSubData(1, VLUserData::PICKITEM_EQUIP_ON, 1);
    g_isChangePickUpToOld();
    CHECK(choice() == 1);
    g_isChangePickUpItem();
    g_isChangePickUpItem();
    CHECK(choice() == 0);

    HeroData::setPID(2); // another role has its own choices
    g_isChangePickUpToOld();
    CHECK(choice() == 0);

    HeroData::setPID(1);
    g_isChangePickUpToOld();
    CHECK(choice() == 1);
    g_isChangePickUpItem();
    CHECK(choice() == 0);
    g_isChangePickUpToOld();
    CHECK(choice() == 1);
}

// The attribute alone doesn't decide: 8 is shown for job 2 but not for job 1. No row expects both
// answers to be true.
TEST_CASE("a changed attack is shown only if the player's job uses it") {
    const Game game;
    const struct {
        int job, attribute;
        bool told, minimum;
    } cases[] = {{1, 6, true, false},  {1, 8, false, false}, {2, 8, true, false},  {3, 9, false, true},
                 {1, 11, false, true}, {0, 0, false, false}, {2, 136, true, false}};
    for (const auto& sample : cases) {
        CAPTURE(sample.attribute);
        HeroData::setJob(sample.job);
        CHECK(g_is_attribute_need_show(sample.attribute) == sample.told);
        CHECK(g_is_attribute_min_value_need_show(sample.attribute) == sample.minimum);
    }
}

TEST_CASE("pages that always show physical attack say so, because it isn't the attack of every job") {
    for (const char* screen : {"ZhanhunAttributePanel", "MarryPanel", "TargetRingAttrTip"}) {
        INFO(std::string(screen));
        Game game;
        game.reach(screen);
        CHECK((shows(game, screen, "最小物攻") && shows(game, screen, "最大物攻")));
    }
}

TEST_CASE("a page of the handbook can be upgraded until its last level") {
    const Game game;
    const Rows pages("gdArchive",
                     "{ upgrade = { { cost = 10 }, { cost = 30 } } }, { upgrade = { { cost = 5 } } }");
    // The first page has 29 of 30, one short. The second starts at level 0 and has its 5, and one
    // ready page is enough. At level 1 it has no further entry, so the same 5 no longer counts.
    HeroData::setProp(EntityProp::attr_archive_lvl_begin, 1);
    HeroData::setProp(EntityProp::attr_archive_exp_begin, 29);
    CHECK_FALSE(g_handBookIsUpgrade());
    HeroData::setProp(EntityProp::attr_archive_exp_begin + 1, 5);
    CHECK(g_handBookIsUpgrade());
    HeroData::setProp(EntityProp::attr_archive_lvl_begin + 1, 1);
    CHECK_FALSE(g_handBookIsUpgrade());
}

TEST_CASE("the attack button uses the basic skill that the player has learned for the job") {
    const Game game;
    HeroData::clearAllSkill();
    // Exp of 0 is enough for a learned skill; what counts is that it has an entry.
    HeroData::setSkillExp(118, 0);
    CHECK(g_get_normal_attack_skill_id(1) == 118);
    CHECK_FALSE(g_get_normal_attack_skill_id(2));
    CHECK_FALSE(g_get_normal_attack_skill_id(4));
    CHECK_FALSE(g_get_my_lieyanjianfa_id());
}

TEST_CASE("a reload forgets the saved pick-up choices and the charge flag") {
    Game game;
    UserData::setSubData(game.role.id, VLUserData::PICKITEM_EQUIP_ON, 1);
    g_isChangePickUpItem();
    g_isChargeIsOpen(true);
    // After the reload nothing is saved any more, so going back leaves the choice at 0 instead of
    // restoring 1.
    reload_client_data();
    g_isChangePickUpToOld();
    CHECK(UserData::getSubData(game.role.id, VLUserData::PICKITEM_EQUIP_ON).num() == 0);
    CHECK_FALSE(g_isChargeGet());
}
