#include "host/sample/victories.h"

#include "logic/activity/boss_lists.h"
#include "logic/activity/sky_pass.h"
#include "logic/runtime/event.h"
#include "logic/runtime/router.h"

#include <algorithm>

namespace {

void finishFight(double begun, const std::function<void(int)>& won) {
    Host& host = Host::current();
    if (host.role.dead) return whileOnMap(1, [=] { finishFight(begun, won); });
    won(static_cast<int>(host.worldTime - begun));
}

bool isBoss(const Value& monster) { return gdMonsters[monster["id"].num()]["isBoss"] == 1; }

std::vector<Reward> rewardsFor(const Activity& activity, int map) {
    std::vector<Reward> rewards = dropsOn(map);
    const Value mission = map == trialGround ? missionOf(activity) : Value();
    for (const Value& cell : (mission ? mission["rewards"] : gdMaps[map]["crossreward"]).list())
        rewards.push_back(rewardOf(cell, {.bound = "isBind"}));
    return rewards;
}

} // namespace

void fight(std::function<void(int seconds)> won) {
    whileOnMap(fightSeconds,
               [begun = Host::current().worldTime, won = std::move(won)] { finishFight(begun, won); });
}

void win(const Activity&, std::span<const Reward> rewards) { giveRewards(rewards); }

bool hasBoss(int map) { return std::ranges::any_of(gdMaps[map]["monsters"].list(), isBoss); }

std::vector<Reward> dropsOn(int map) {
    std::vector<Reward> drops;
    for (const Value& monster : gdMaps[map]["monsters"].list())
        for (const std::int64_t item : bossDrops(monster["id"].num())) drops.push_back({item, 1});
    return drops;
}

void fightFor(const Activity& activity) {
    fight([activity](int seconds) {
        win(activity, rewardsFor(activity, Host::current().role.map));
        showTrialEnd("SuccessPanel", seconds, topRating);
    });
}

// The core builds these screens while it delivers the event with the time and the rating.
void showTrialEnd(const char* screen, int seconds, int rating) {
    msgChange("InstanceEnd", 0, seconds, rating);
    const Delivery delivery("msg_change");
    Host::current().attach(loadScene(screen));
}
