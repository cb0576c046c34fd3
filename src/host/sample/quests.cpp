// The sample role's quests, and the NPCs that it talks to.
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/runtime/store.h"
#include "logic/world/quest_data.h"

namespace {

using namespace QuestProp;

const SampleData quests([](Host&) {
    setQuest(line_Main, {1010, state_Finished, 30});
    setQuest(line_Gongxun, {2003, state_Available, 0, 3});
    setQuest(line_Chumo, {4002, state_NotFinished, 35, 12});
    setQuest(line_Branch, {6001, state_Finished, 1});
    gdvorlen::set_sub_data("task_exdata", "task_exdata", 2003, "star_num", 3);
});

const ServerRule clicks{Network::MsgClickNPCRequest, "HandleMessageClickNPCResponse", [](const Request&) {}};

// The main line goes on with a quest that stays open.
void handInMainQuest(const Request&) {
    const std::int64_t quest = getMainLineQuest().id;
    setQuest(line_Main, {quest, state_Finished}, Opcode::Op_Quest_Submit);
    for (const Value& entry : gdQuests[quest]["reward"].list()) giveReward(questReward(entry));
    setQuest(line_Main, {1030, state_NotFinished}, 0);
}
const ServerRule handsIn{
    {Network::MsgQuestSubmitRequest, line_Main}, "HandleMessageQuestSubmitResponse", handInMainQuest};

const Way talk{"NpcMainPanel NpcPanel", {way::npc(2000)}};

} // namespace
