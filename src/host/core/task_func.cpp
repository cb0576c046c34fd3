#include "core/task_func.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/world/quest_data.h"

std::int64_t TaskFunc::getFirstMainLineTask() { return getMainLineQuest().id; }

std::int64_t CommonFunc::getMainQuestID() {
    const QuestOnLine quest = getMainLineQuest();
    const bool isDone = quest.entry["state"].num() == QuestProp::state_Finished;
    return isDone && gdQuests[quest.id]["npc_tgt"].num() == getNpcID() ? quest.id : 0;
}
