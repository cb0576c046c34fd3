/*
 * Picks the one reward that stands for a quest, resolves it to an item and looks up that item's
 * icon. Lines other than the main and the two branch lines, and quests without rewards, give the
 * default QuestIcon.
 */
#include "logic/quest_icon.h"

#include "core/enums.h"
#include "logic/hero_data.h"
#include "logic/id_sets.h"
#include "logic/static_data.h"

namespace {

constexpr int rewardsByJob = 10001; // a quest

Value shownReward(int line, int quest, const Value& rewards) {
    if (line != QuestProp::line_Branch || quest != rewardsByJob) return rewards[1];
    for (int i = 1; i <= 3; ++i)
        if (rewards[i]["profession"] == HeroData::getJob()) return rewards[i];
    // No row matched the job, so the third reward serves if it exists, otherwise the first.
    return rewards[rewards[3].isNothing() ? 1 : 3];
}

// On the main line a reward may stand for one that differs by job and gender.
std::int64_t itemOf(int line, const Value& reward) {
    const std::int64_t item = reward["type"].num();
    // Off the main line a type of 0 or less goes back as it is, since only the main line looks
    // `name` up in gdRewardEx.
    if (item > 0 || line != QuestProp::line_Main) return item;
    const int own = byJobAndGender(HeroData::getJob(), HeroData::getGender());
    return gdRewardEx[reward["name"].text()]["reward"][own]["type"].num();
}

} // namespace

QuestIcon g_getQuestIconbyQid(int lineid, int qid) {
    constexpr IdSet lines{QuestProp::line_Main, QuestProp::line_Branch, QuestProp::line_BranchSecond};
    const Value rewards = gdQuests[qid]["reward"];
    if (!lines(lineid) || rewards.isNothing()) return {};
    const Value reward = shownReward(lineid, qid, rewards);
    const std::int64_t id = itemOf(lineid, reward);
    const bool isBound = reward["isBind"] == Value(true);
    if (id == 1 || id == 2) return {"", 0, isBound}; // experience and gold
    const Value item = gdItems[id];
    return item.isNothing() ? QuestIcon() : QuestIcon{item["icon"].text(), id, isBound};
}
