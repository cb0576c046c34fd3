#include "logic/quests/quest_icon.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/reward.h"
#include "logic/role/hero_data.h"
#include "logic/tables/id_sets.h"

namespace {

constexpr int rewardsByJob = 10001; // id of the quest that has a reward for each job

Value shownReward(int line, int quest, const Value& rewards) {
    if (line != QuestProp::line_Branch || quest != rewardsByJob) return rewards[1];
    for (int i = 1; i <= 3; ++i)
        if (rewards[i]["profession"] == HeroData::getJob()) return rewards[i];
    return rewards[rewards[3].isNothing() ? 1 : 3];
}

} // namespace

QuestIcon g_getQuestIconbyQid(int lineid, int qid) {
    constexpr IdSet lines{QuestProp::line_Main, QuestProp::line_Branch, QuestProp::line_BranchSecond};
    const Value rewards = gdQuests[qid]["reward"];
    if (!lines(lineid) || rewards.isNothing()) return {};
    const Value entry = shownReward(lineid, qid, rewards);
    // Only the main line shows rewards that refer to a named set.
    if (entry["type"].num() <= 0 && lineid != QuestProp::line_Main) return {};
    const Reward reward = questReward(entry);
    if (reward.item == 1 || reward.item == 2) return {"", 0, reward.bound}; // experience and gold
    const Value item = gdItems[reward.item];
    return item.isNothing() ? QuestIcon() : QuestIcon{item["icon"].text(), reward.item, reward.bound};
}
