/*
 * Turns table cells into what this player actually receives. A cell's type selects a key built
 * from job and gender, and the value under that key is the item. Quest rewards instead name either
 * an item or a shared set.
 */
#include "logic/items/reward.h"

#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/role/hero_data.h"
#include "logic/tables/flag.h"
#include "logic/tables/static_data.h"

namespace {

// The key of the item in a reward cell: kind 1 is by job, 2 by gender and 3 by both.
std::string keyFor(std::int64_t kind, int job, int gender) {
    const std::string ofJob = jobLetter(job), ofGender = gender == 1 ? "m" : gender == 2 ? "w" : "";
    // Both parts must be known, even for a kind that uses only one of them.
    if (ofJob.empty() || ofGender.empty()) return "";
    return kind == 1 ? ofJob : kind == 2 ? ofGender : ofJob + ofGender;
}

std::string keyOfItem(std::int64_t type, const char* forAll) {
    if (type == 0) return forAll;
    if (type >= 1 && type <= 3) return keyFor(type, HeroData::getJob(), HeroData::getGender());
    const UserHeroPtr hero = g_user_hero_get_by_num(1);
    // Types 4 to 6 become kinds 1 to 3 with the hero's data and an "h" in front: type 5 with a
    // hero of gender 2 gives "hw". Without a hero there is no key.
    return type >= 4 && type <= 6 && hero ? "h" + keyFor(type - 3, hero->job, hero->gender) : "";
}

} // namespace

Reward rewardOf(const Value& cell, const RewardFields& fields) {
    std::int64_t item = cell[keyOfItem(cell["type"].num(), fields.item)].num();
    if (!item) item = cell["sid"].num(); // cells with a single item, as in the guild race, may have any type
    if (!item) return {};
    return {item, cell[fields.count].num(), isFlagSet(cell[fields.bound])};
}

std::vector<Reward> rewardsIn(const Value& cells) {
    std::vector<Reward> rewards;
    // Cells that give nothing stay in as empty rewards, so indexes match the cells.
    // g_gift_pack_table drops them.
    for (const Value& cell : cells.list()) rewards.push_back(rewardOf(cell, {.bound = "isBind"}));
    return rewards;
}

std::vector<Reward> g_gift_pack_table(std::int64_t item) {
    std::vector<Reward> rewards;
    for (const Value& cell : gdGiftPacks[gdItems[item]["gift"].num()]["items"].list())
        if (const Reward reward = rewardOf(cell, {"iid", "count", "isBind"}); reward.item)
            rewards.push_back(reward);
    return rewards;
}

Reward questReward(const Value& entry) {
    const bool bound = isFlagSet(entry["isBind"]);
    // A positive `type` is itself the item id; otherwise `name` leads to a set in gdRewardEx.
    if (entry["type"].num() > 0) return {entry["type"].num(), entry["count"].num(), bound};
    const int own = byJobAndGender(HeroData::getJob(), HeroData::getGender());
    const Value item = gdRewardEx[entry["name"].text()]["reward"][own];
    return {item["type"].num(), item["count"].num(), bound};
}
