/*
 * Checks how quests are found by line and by id in the stored task list, and what comes back or is
 * logged when there is none.
 */
#include "game.h"

#include "logic/quests/quest_data.h"
#include "logic/runtime/store.h"
#include "value/run.h"

namespace {

// Writes straight to the store that the lookups read. The count goes to data_2, which they return
// as y.
void setQuest(int line, int quest, int state, int count = 0) {
    const auto set = [line](const char* key, int value) {
        gdvorlen::set_sub_data("task", "current_task_list", line, key, value);
    };
    set("line", line);
    set("id", quest);
    set("state", state);
    set("data_2", count);
}

} // namespace

TEST_CASE("a quest is found by its line and by its id") {
    RunBase::startAll();
    CHECK(getMainLineQuest().id == 0);
    CHECK(getMainLineQuest().entry.isNothing());

    // Both lines hold id 300 with different states, so a lookup by id shows which entry it picked.
    setQuest(QuestProp::line_Guild, 300, QuestProp::state_Available);
    setQuest(QuestProp::line_Gongxun, 300, QuestProp::state_NotFinished, 4);
    setQuest(QuestProp::line_Main, 110, QuestProp::state_Finished);
    CHECK(getMainLineQuest().id == 110);
    CHECK(g_get_questid_by_line(QuestProp::line_Guild) == 300);
    CHECK(g_get_quest_data_ex(300).y == 4); // from the lower of the quest's two lines
    CHECK(g_get_quest_line(300) == QuestProp::line_Gongxun);
    CHECK(g_get_quest_state(300) == QuestProp::state_NotFinished);

    CHECK(g_get_quest_line(999) == 0);
    CHECK(g_get_quest_state(999) == 0);
    CHECK_FALSE(g_get_questline_by_id(999));
}

TEST_CASE("a quest missing from the game data is logged as an error") {
    Game game;
    CHECK(cb_get_quest_name(987654) == "");
    // The name lookup itself returns empty text; the error comes from the data lookup beneath it.
    CHECK(game.takeErrors() == std::vector<std::string>{"cb_get_quest_data, unknown qid:987654"});
}
