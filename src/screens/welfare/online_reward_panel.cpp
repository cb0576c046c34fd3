/*
 * Runs a daily list and a weekly block on one page, both drawn from event counters and moved on by
 * one-second clocks between the server's updates. Opening the page and tapping a daily row send
 * the same synchronising request; after a tap, dailyAnswered follows it with the real claim, whose
 * answer lets the items fly. The members claimsNext, claimedTier and isFlying carry a claim
 * through these steps and depend on each other. Weekly claims skip the first step and go out at
 * once.
 */
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

// The daily clock redraws only the first tickingRows rows each second; a rebuild draws them all.
constexpr int weeklyTiers = 4, tickingRows = 4, mostWeeklyHours = 70;
constexpr double flightSeconds = 1.4;

// Here, a bound mark of 0 also means bound.
std::vector<Reward> rewardsOfTier(int tier) {
    std::vector<Reward> rewards;
    // A missing mark or a false one gives an unbound reward; any other value, 0 included, gives a
    // bound one.
    for (const Value& cell : gdOnlineReward[tier]["reward"].list())
        rewards.push_back({cell["sid"].num(), cell["cnt"].num(),
                           !cell["isBind"].isNothing() && cell["isBind"] != Value(false)});
    return rewards;
}

bool isWeeklyDue(int tier) {
    const EventCounter week = eventCounter(EID::mzzxlj);
    // Here x marks the tiers reached and z those already paid. With tiers 1 to 3 in x and tier 1
    // in z, tiers 2 and 3 are due.
    return isClaimed(week.x & ~week.z, tier);
}

// Rewards for today's time online, which the page keeps counting by itself, and for last week's. A daily
// claim first asks the server to update its own count, and is sent once that is answered.
class OnlineRewardPanel final : public Screen {
public:
    explicit OnlineRewardPanel(const OpenArgs& open) : Screen(open) {
        weekly.onTap([this] { claimWeekly(); });
        // rebuild also draws the weekly total and starts both clocks, but not the weekly tier
        // marks, which need the call after it.
        rebuild();
        showWeeklyTiers();
        sendQuery(synchronising());
    }

    void onEvent(const Event& event) override {
        if (isSyncOf(event, EID::gfmrzxlb1)) {
            // The new server count already contains the time measured since the last one. Without
            // this restart that time would be counted twice.
            sinceUpdate = {};
            refresh();
        }
        if (!isSyncOf(event, EID::mzzxlj)) return;
        showWeek();
        showWeeklyTiers();
        startWeeklyClock();
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::OnlineRepay) {
            if (result == Error::Success)
                dailyAnswered();
            else
                dailyFailed();
        }
        if (function != FuncProp::get_lj_online_reward) return;
        // Runs after a failure too: claimWeekly has switched its button off, and the rebuild
        // offers it again if a tier is still due.
        refresh();
        if (result == Error::Success) AudioFunc::playSound(SoundEffect::buy);
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(FuncProp::OnlineRepay).covers(request)) dailyFailed();
    }

private:
    // The pointers lead to widgets of the list, so rebuild clears rows and list together. The time
    // in needs is in seconds, and glow may be null.
    struct Row {
        int tier;
        std::int64_t needs;
        Widget* widget;
        Node* glow;
    };

    // The tier of -1 and the extra 1 set this apart from a claim, which uses the same function
    // with a real tier.
    static Message synchronising() { return functionRequest(FuncProp::OnlineRepay, -1, 1); }

    void refresh() {
        afterTouch(list, [this] { rebuild(); });
    }

    void rebuild() {
        std::vector<RewardRow> tiers = dailyOnlineRewards.rows();
        // Puts rows that can be claimed first, then those not reached, then the claimed ones; the
        // stable sort keeps the table's order within each group. With tier 1 claimed, tier 2
        // reached and tiers 3 and 4 not, the list runs 2, 3, 4, 1.
        std::ranges::stable_sort(tiers, {}, [](auto& tier) {
            return !tier.isReached() ? 1 : tier.isClaimed ? 2 : 0;
        });
        list.clear();
        rows.clear();
        for (const RewardRow& tier : tiers) addRow(tier);
        showDay(rows.size());
        // Each rebuild starts a new clock, so the old one must end first or several would tick
        // side by side.
        stop(dailyClock);
        dailyClock = every(1, [this] { showDay(tickingRows); });
        showWeek();
        startWeeklyClock();
    }

    void addRow(const RewardRow& tier) {
        Widget& widget = list.addItem();
        auto& button = find<Button>("Button_get", &widget);
        find<Label>("Label_need", &widget).setText(format("%d分钟", tier.needs / 60));
        showItems(widget, "Image_item%d", rewardsOfTier(tier.number), {.tip = TipsType::TAG_Tips});
        // The size before push_back is the index this row is about to get. It holds until the next
        // rebuild, which also replaces the button.
        button.onTap([this, index = rows.size()] { claimDaily(index); });
        rows.push_back({tier.number, tier.needs, &widget, addButtonGlow(button)});
    }

    void showDay(std::size_t firstRows) {
        // The server's last count plus the time since it arrived. A row that needs 1800 seconds
        // shows the remaining 300 once this reaches 1500.
        const std::int64_t online = eventCounter(EID::gfmrzxlb1).z + sinceUpdate.seconds();
        find<Label>("Label_today").setText(clockText(online));
        for (std::size_t i = 0; i < std::min(firstRows, rows.size()); ++i) {
            const Row& row = rows[i];
            const bool claimed = isClaimed(eventCounter(EID::gfmrzxlb1).y, row.tier);
            const bool claimable = !claimed && online >= row.needs;
            auto& label = find<Label>("Label_time", row.widget);
            label.setText(claimed ? "" : claimable ? "领 取" : clockText(row.needs - online));
            label.setColour(*g_get_color(claimable ? "w" : "r"));
            find<Button>("Button_get", row.widget).setVisible(claimable);
            find<Widget>("Image_hasget", row.widget).setVisible(claimed);
            offer(row, claimable);
        }
    }

    void offer(const Row& row, bool on) {
        find<Button>("Button_get", row.widget).setTouchable(on);
        if (row.glow) row.glow->setVisible(on);
    }

    void claimDaily(std::size_t index) {
        const Row& row = rows[index];
        // The daily clock can make the tapped row touchable again within a second, so it is this
        // check that refuses a second tap while a request is pending.
        if (isPending(FuncProp::OnlineRepay) || isClaimed(eventCounter(EID::gfmrzxlb1).y, row.tier)) return;
        // A tap on another tier gives up the running flight, so that the new tier's items can fly
        // later. A tap on the tier whose items are flying does nothing.
        if (row.tier != claimedTier) isFlying = false;
        if (isFlying) return;
        // The old timer would otherwise reset claimedTier in the middle of the new claim.
        stop(flight);
        claimsNext = true;
        claimedTier = row.tier;
        claimedPlace = static_cast<float>(index + 1);
        sendRequest(synchronising());
        offer(row, false);
    }

    // Serves both answers of a claim. The first one, to the synchronising request, sends the claim
    // itself; the second one redraws the list and starts the flight. Only an answer that matches
    // the claimed tier makes items fly, so the update sent on opening does not.
    void dailyAnswered() {
        // The answer to the request that the page sent when it opened may arrive first.
        if (claimsNext && !isPending(RequestKind(synchronising()))) {
            claimsNext = false;
            return void(sendOnce(FuncProp::OnlineRepay, claimedTier));
        }
        refresh();
        if (answersRequest({FuncProp::OnlineRepay, {claimedTier}})) fly();
    }

    void dailyFailed() {
        claimsNext = false;
        // During a flight the tier is kept, because claimDaily compares with it to refuse a
        // repeated tap; the flight's timer clears it.
        if (!isFlying) claimedTier = 0;
        showDay(rows.size());
    }

    void fly() {
        if (std::exchange(isFlying, true)) return;
        // The start height follows the row's place at the time of the tap, as the list may have
        // been sorted anew since: place 1 starts at 475 and place 3 at 275.
        flyItems(
            *this, rewardsOfTier(claimedTier),
            {.from = {112, 575 - 100 * claimedPlace}, .step = 132, .slower = 0.2, .lasts = flightSeconds});
        flight = after(flightSeconds, [this] {
            isFlying = false;
            claimedTier = 0;
        });
    }

    void showWeek() {
        const std::int64_t counted =
            std::min<std::int64_t>(eventCounter(EID::mzzxlj).y, mostWeeklyHours * Seconds::hour);
        std::int64_t total = 0;
        // Adds up the rewards of all tiers whose hours fit into the counted time. At 15 hours, a
        // tier of 10 counts and one of 20 does not.
        for (const Value& tier : gdOnlineWeekReward.value().list())
            if (tier["online"].num() * Seconds::hour <= counted) total += tier["reward"][1]["cnt"].num();
        find<Label>("Label_total").setNumber(total);
        bool isDue = false;
        for (int tier = 1; tier <= weeklyTiers; ++tier) isDue |= isWeeklyDue(tier);
        offerWeekly(isDue);
    }

    void offerWeekly(bool on) {
        setUsable(weekly, on);
        if (weeklyGlow) weeklyGlow->setVisible(on);
    }

    void showWeeklyTiers() {
        for (int tier = 1; tier <= weeklyTiers; ++tier) {
            const bool reached = isClaimed(eventCounter(EID::mzzxlj).x, tier);
            // Tier 1 uses Image_20 and Label_24, tier 4 uses Image_23 and Label_27.
            const auto& image = find<Widget>(format("Image_%d", 19 + tier));
            find<Widget>("Ig_hasget", &image).setVisible(reached && !isWeeklyDue(tier));
            find<Widget>("Ig_canget", &image).setVisible(isWeeklyDue(tier));
            find<Widget>("Ig_noget", &image).setVisible(!reached);
            find<Label>(format("Label_%d", 23 + tier)).setColour(metColour(reached));
        }
    }

    void startWeeklyClock() {
        const auto tick = [&label = find<Label>("Label_week"), passed = Stopwatch()] {
            // The division keeps whole hours: 35990 seconds from the server show 9, and 10 seconds
            // later the label turns to 10.
            label.setText(format("%d小时", (eventCounter(EID::mzzxlj).y + passed.seconds()) / Seconds::hour));
        };
        tick();
        stop(weeklyClock);
        weeklyClock = every(1, tick);
    }

    void claimWeekly() {
        // One tap claims every due tier, each with a request of its own. The loop ends at the
        // first number without a table row.
        for (int tier = 1; gdOnlineWeekReward[tier].isTable(); ++tier)
            if (isWeeklyDue(tier)) sendOnce(FuncProp::get_lj_online_reward, tier);
        offerWeekly(false);
    }

    std::vector<Row> rows;
    Stopwatch sinceUpdate; // of today's time online
    int claimedTier = 0;
    float claimedPlace = 0; // in the list, from 1
    bool isFlying = false;
    bool claimsNext = false; // sends the claim as soon as the server has updated its count
    int dailyClock = 0, weeklyClock = 0, flight = 0;
    ListView& list = find<ListView>("ListView_tiers");
    Button& weekly = find<Button>("Button_week");
    Node* weeklyGlow = addButtonGlow(weekly);
};

const ScreenOf<OnlineRewardPanel> registered{"OnlineRewardPanel"};

} // namespace
