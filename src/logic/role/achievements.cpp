/*
 * Compares the player's counters and properties with table rows, to tell which achievement steps
 * can be claimed and what the next star of the seal asks for. The claim checks all rest on
 * stateOfStep, and the SealStar methods on the row for the player's job, level and star.
 */
#include "logic/role/achievements.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

#include <algorithm>

using namespace EntityProp;
using HeroData::getProp;

namespace {
// A job below 1 uses the seals of job 1.
Value sealsOfJob() { return gdAchievementMedal[std::max(1, HeroData::getJob())]; }
} // namespace

AchievementStep stateOfStep(const Value& achievement, int step) {
    const EventCounter counter = eventCounter(static_cast<int>(achievement["eid"].num()));
    const Value reward = achievement["rewards"][step];
    const std::int64_t x = reward["datax"].num(), z = reward["datay"].num();
    // z matters only when x is exactly met. For datax 5 and datay 3, a counter of x 6 and z 0 is
    // enough, but x 5 and z 2 isn't.
    const bool reached = counter.x > x || (counter.x == x && (counter.z >= z || z == 0));
    if (!reached) return AchievementStep::Unreached;
    return isClaimed(counter.y, step) ? AchievementStep::Claimed : AchievementStep::Claimable;
}

bool hasClaimableStep(const Value& achievement) {
    // Steps start at 1 and end at the first missing reward, so a gap would hide the later ones.
    for (int step = 1; achievement["rewards"][step]; ++step)
        if (stateOfStep(achievement, step) == AchievementStep::Claimable) return true;
    return false;
}

bool isAnyAchievementClaimable() {
    return std::ranges::any_of(gdAchievementGift.value().keys(),
                               [](const Key& key) { return hasClaimableStep(gdAchievementGift[key]); });
}

SealStar SealStar::held() {
    return {getProp(attr_achievement_medal_level), getProp(attr_achievement_medal_star)};
}

bool SealStar::isLast() const { return star >= stars && !sealsOfJob()[level + 1]; }
Value SealStar::row() const { return sealsOfJob()[level]["stars"][star]; }
std::string SealStar::sealName() const { return sealsOfJob()[level]["name"].text(); }

bool SealStar::isAffordable() const {
    const Value asks = row();
    return roleHasReached(asks["reborn"].num(), asks["lvl"].num()) &&
           getProp(attr_achievement_integral) >= asks["achive"].num() &&
           getProp(attr_money) >= asks["money"].num();
}

std::int64_t SealStar::scoreTowardsNextStar(std::int64_t score) const {
    const bool isFirst = level == 1 && star == 1;
    // If the current row asks for 300, a score of 450 gives 150 and one of 200 gives 0.
    return std::max<std::int64_t>(0, isFirst ? score : score - row()["achive"].num());
}
