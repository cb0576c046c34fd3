/*
 * Lets the role win its activities after a wait instead of real combat. A fight is a timer bound
 * to the map, which hands the time it took to a callback once the role is alive. A victory gives
 * the rewards, with experience raised by the running buffs, and is then counted; the rewards come
 * from the tables of the map and its monsters. The ending of a trial also sends an event and
 * attaches a result screen. The number in fights is shared by the timers and tells the current
 * fight from older ones.
 */
#include "host/sample/victories.h"

#include "host/sample/progress.h"
#include "logic/activity/boss_lists.h"
#include "logic/activity/sky_pass.h"
#include "logic/items/item_rules.h"
#include "logic/runtime/event.h"
#include "value/run.h"

#include <algorithm>
#include <cmath>

namespace {

Run<int> fights; // numbers them

void finishFight(int number, double begun, const Won& won) {
    const Host& host = Host::current();
    // Each call of fight() raises the number, so the timer of an earlier fight finds a different
    // one here and ends without calling won.
    if (number != *fights) return;
    // Looks again every second until the role lives. The waiting counts: a fight of 8 seconds with
    // three such rounds reports about 11.
    if (host.role.dead) return whileOnMap(1, [=] { finishFight(number, begun, won); });
    won(static_cast<int>(host.worldTime - begun));
}

// In percent. Buffs of different groups add up; of each group, only one runs at a time.
std::int64_t extraExperience() {
    constexpr int scrolls = 100025, pill = 100011;
    return std::llround(buffInEffect({scrolls}) + buffInEffect({pill}));
}

} // namespace

void fight(double seconds, Won won) {
    whileOnMap(seconds, [number = ++*fights, begun = Host::current().worldTime, won = std::move(won)] {
        finishFight(number, begun, won);
    });
}

void win(const Activity& activity, const std::vector<Reward>& rewards) {
    for (Reward reward : rewards) {
        // The loop works on copies, so the caller's list keeps its counts. With 150 percent extra,
        // 1000 becomes 2500; a fraction is dropped.
        if (reward.item == experience) reward.count += reward.count * extraExperience() / 100;
        giveReward(reward);
    }
    countVictory(activity);
}

bool isOverBoss(const Activity& activity) {
    return std::ranges::any_of(gdMaps[activity.map]["monsters"].list(), [](const Value& monster) {
        return gdMonsters[monster["id"].num()]["isBoss"] == 1;
    });
}

std::vector<Reward> rewardsOf(const Activity& activity) {
    // Announced rewards count only on the trial ground. On other maps they are passed over in
    // favour of the map's own tables.
    if (const Value announced = missionOf(activity)["rewards"]; announced && activity.map == trialGround)
        return rewardsIn(announced);
    std::vector<Reward> rewards = rewardsIn(gdMaps[activity.map]["crossreward"]);
    // Equal drops aren't merged: two bosses that list the same item add two entries of 1.
    for (const Value& monster : gdMaps[activity.map]["monsters"].list())
        for (const std::int64_t item : bossDrops(monster["id"].num())) rewards.push_back({item, 1});
    return rewards;
}

void celebrate(const Activity& activity, int seconds) {
    win(activity);
    showTrialEnd("SuccessPanel", seconds, topRating);
}

// The core builds these screens while it delivers the event with the time and the rating.
void showTrialEnd(const char* screen, int seconds, int rating) {
    msgChange("InstanceEnd", 0, seconds, rating);
    const Delivery delivery("msg_change");
    Host::current().attach(loadScene(screen));
}
