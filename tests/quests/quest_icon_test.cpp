/*
 * Checks which item icon stands for a quest, using small tables of its own and a role of job 2 and
 * gender 2.
 */
#include "game.h"
#include "logic/quests/quest_icon.h"
#include "logic/role/hero_data.h"

TEST_CASE("a quest's icon shows the reward for the player's job and gender") {
    Game game;
    game.load("gdItems = { [5] = { icon = 'five' }, [6] = { icon = 'six' } }"
              "gdRewardEx = { sword = { reward = { [4] = { type = 6 } } } }"
              "gdQuests = { [1] = { reward = { { type = 5, isBind = true } } }, [2] = { reward = { { type = "
              "0, name = 'sword' } } },"
              "[3] = { reward = { { type = 2, isBind = true } } }, [4] = { reward = { { type = 77, isBind = "
              "true } } }, [5] = {},"
              "[10001] = { reward = { { type = 5, profession = 1 }, { type = 5, profession = 3 }, { type = "
              "6, profession = 3 } } } }");
    // Of quest 10001's three rewards, two are for profession 3, and this role is expected to get
    // the second of them, type 6.
    HeroData::setJob(2);
    HeroData::setGender(2);
    // Quest 2 reaches type 6 by its reward's name in gdRewardEx. Type 2 has no item here but keeps
    // its binding, while type 77 gives an empty icon.
    const struct {
        int line, quest;
        QuestIcon icon;
    } cases[] = {
        {QuestProp::line_Main, 1, {"five", 5, true}},
        {QuestProp::line_Main, 2, {"six", 6, false}},
        {QuestProp::line_Main, 3, {"", 0, true}},
        {QuestProp::line_Main, 4, {}},
        {QuestProp::line_Main, 5, {}},
        {QuestProp::line_Branch, 10001, {"six", 6, false}},
        {QuestProp::line_Guild, 1, {}},
    };
    for (const auto& sample : cases) {
        CAPTURE(sample.quest);
        CHECK((g_getQuestIconbyQid(sample.line, sample.quest) == sample.icon));
    }
}
