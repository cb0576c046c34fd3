/*
 * Sends the role off on its quests and answers which main quest can be handed in. Both ways to
 * start a quest share setOut(), which records the call and begins the journey after a short delay.
 * The quest line kept in the host's role is set here and taken up again by
 * SceneFunc::backToNormalMap().
 */
#include "core/task_func.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/quests.h"
#include "logic/quests/quest_data.h"
#include "value/text.h"

namespace {

void setOut(const char* call, std::int64_t quest) {
    Host& host = Host::current();
    host.called(format("%s %d", call, quest));
    host.role.questLine = 0; // the role sets out now, so there is no quest line to resume later
    if (host.answers) host.later(0.15, [quest] { travelForQuest(quest); });
}

} // namespace

void CommonFunc::dealwithQuest(std::int64_t quest) { setOut("dealwithQuest", quest); }
void CommonFunc::goDoingTask(std::int64_t quest) { setOut("goDoingTask", quest); }
void CommonFunc::setCurrentDoingTaskForLua(int line) {
    Host::current().called(format("setCurrentDoingTaskForLua %d", line));
    Host::current().role.questLine = line;
}
// Stopping forgets the remembered quest line, while starting is merely recorded.
void CommonFunc::setQuestDoingForLua(bool doing) {
    Host::current().called(format("setQuestDoingForLua %d", doing ? 1 : 0));
    if (!doing) Host::current().role.questLine = 0;
}

std::int64_t TaskFunc::getFirstMainLineTask() { return getMainLineQuest().id; }

std::int64_t CommonFunc::getMainQuestID() {
    const QuestOnLine quest = getMainLineQuest();
    // The quest counts when it is finished and the role stands at the NPC who takes it; otherwise
    // the result is 0.
    const bool isDone = quest.entry["state"].num() == QuestProp::state_Finished;
    return isDone && gdQuests[quest.id]["npc_tgt"].num() == getNpcID() ? quest.id : 0;
}
