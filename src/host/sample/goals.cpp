// The goals of the first days.
#include "host/sample/server.h"
#include "logic/events/seven_day_goals.h"

namespace {

using namespace EntityProp;

// Pays out the goals and the chests that their points open. A goal request names a group and a
// row; the group's number picks the flag here, so the order of this list must match that of
// `sevenDayGoals`. Each claimed goal adds points, while chests keep their claims in one flag of
// their own.
constexpr int claimedFlags[] = {attr_qrmb_hybp_hasget, attr_qrmb_sgbp_hasget, attr_qrmb_bsbp_hasget,
                                attr_qrmb_bwbp_hasget, attr_qrmb_xbbp_hasget, attr_qrmb_sjbp_hasget,
                                attr_qrmb_zhbp_hasget, attr_qrmb_zlbp_hasget, attr_qrmb_zhzz_hasget,
                                attr_qrmb_tgbp_hasget, attr_qrmb_zbbp_hasget, attr_qrmb_zbqh_hasget,
                                attr_qrmb_wxbp_hasget, attr_qrmb_djbp_hasget, attr_qrmb_zsbp_hasget};
constexpr int pointsForGoal = 10;

// One goal is already claimed, and the points match it.
const SampleData progress([](Host&) {
    setProps({{attr_qrmb_guild_data, 1},
              {attr_qrmb_hybp_hasget, 1},
              {attr_qrmb_friend_data, 12},
              {attr_qrmb_yabiao_data, 3},
              {attr_qrmb_normal_monster_data, 640},
              {attr_qrmb_boss_data, 2},
              {attr_qrmb_active_value, pointsForGoal}});
});

const FunctionRule goals(FuncProp::qrmb_get_reward, [](const Request& request) {
    // Guards the index x - 1 below.
    require(request.x >= 1 && request.x <= std::ssize(claimedFlags), Refused::NothingToClaim);
    // The claim comes before the points, so a refused one adds none.
    claimRow(sevenDayGoals(static_cast<int>(request.x)), request.y, claimedFlags[request.x - 1]);
    addProp(attr_qrmb_active_value, pointsForGoal);
});

const FunctionRule chests(FuncProp::qrmb_get_active_reward, [](const Request& request) {
    claimRow(activityChests, request.x, attr_qrmb_active_hasget);
    giveReward(rewardOf(gdQRMBActive[request.x], {.item = "itemid", .count = "itemcnt"}));
});

} // namespace
