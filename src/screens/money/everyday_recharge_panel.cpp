/*
 * Pages through the tiers of today's recharge gifts, with one tier on each page. The amount and
 * the claimed flags come from an event counter, and the tiers from a table that is held until the
 * next day. When the counter changes, onEvent lets new rewards fly and then picks the next useful
 * page, or closes the panel if nothing is left. drawPage also runs when the recharged amount
 * changes, without leaving the page.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/money/offers.h"
#include "logic/runtime/requests.h"
#include "screens/money/gift_pager.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/motion.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"

#include <algorithm>
#include <utility>

namespace {

constexpr Point portrait{-110, 510};
constexpr float slotStep = 100;

EventCounter today() { return eventCounter(EID::gfmrsc); } // x: the amount, y: the claimed tiers

// A series of gifts for the amount that the player recharges today.
class EverydayRechargePanel final : public GiftPager {
public:
    explicit EverydayRechargePanel(const OpenArgs& open) : GiftPager(open) {
        // The rest needs at least one tier, because drawing a page reads the tier's row.
        if (count() == 0) {
            close();
            return;
        }
        growWhenPressed(left);
        growWhenPressed(right);
        // Opens at the first unclaimed tier, reached or not: with 1 and 2 claimed that is 3. If
        // every tier is claimed, it is the last one.
        turnTo(firstTier([](int tier) { return !isClaimed(today().y, tier); }).value_or(count()), count());
        onNewDay(
            *this,
            [this] {
                // Must come before turnTo, because count and drawPage read the new tiers.
                tiers = dailyRechargeTiers();
                turnTo(1, count());
            },
            dailyRechargeTiers);
        follow(*this, rechargedToday, [this] { drawPage(); });
    }

    void onEvent(const Event& event) override {
        if (!isSyncOf(event, EID::gfmrsc)) return;
        // Has to come before the check below, which can close the panel and return.
        flyNewRewards();
        const auto isLeft = [](int tier) { return !isClaimed(today().y, tier); };
        if (isReached(count()) && !firstTier(isLeft)) return close();
        // A reached and unclaimed tier goes first, then the first tier not yet reached, and
        // otherwise the page stays. With tiers 1 to 3 reached and 1 and 3 claimed, this turns to
        // 2, and once that is claimed to 4.
        auto next = firstTier([&](int tier) { return isReached(tier) && isLeft(tier); });
        if (!next) next = firstTier([this](int tier) { return !isReached(tier); });
        turnTo(next.value_or(page()), count());
    }

private:
    bool isReached(int tier) const { return rechargedToday() >= tiers[tier]["req"].num(); }

    std::optional<int> firstTier(const std::function<bool(int)>& fits) const {
        for (int tier = 1; tier <= count(); ++tier)
            if (fits(tier)) return tier;
        return {};
    }

    void drawPage() override {
        // Never below 0: a tier of 100 with 130 recharged shows 0 and not -30.
        const std::int64_t missing = std::max<std::int64_t>(tiers[page()]["req"].num() - rechargedToday(), 0);
        auto& digits = find<DigitLabel>("AtlasLabel_missing");
        digits.setNumber(missing);
        // Longer numbers are drawn smaller to save width: 10000 at 0.9 and 100000 at 0.8.
        digits.setScale(missing > 99999 ? 0.8f : missing > 9999 ? 0.9f : 1);
        // The captions move towards each other by 50 when nothing is missing, and apart by 22 to
        // make room for the number. Starting from the stored positions keeps repeated drawing from
        // adding up.
        const Point inwards{missing == 0 ? 50.0f : -22.0f, 0};
        before.setPosition(beforeAt + inwards);
        behind.setPosition(behindAt + inwards * -1);
        showButton(missing > 0                    ? Gift::NotEarned
                   : isClaimed(today().y, page()) ? Gift::Claimed
                                                  : Gift::Waiting);
        showItems(g_gift_pack_table(tiers[page()]["sid"].num()),
                  [](const Reward& item) { CommonFunc::showItemTips(item.item, item.bound); });
    }

    // The counter also changes after a recharge without a claim, so this looks for newly claimed tiers.
    void flyNewRewards() {
        // Keeps the flags that are set now and weren't before: 0101 followed by 0111 leaves 0010,
        // so one tier's rewards fly. exchange stores the new flags in the same step, so the next
        // change of the counter doesn't fly them again.
        const std::int64_t fresh = today().y & ~std::exchange(claimedBefore, today().y);
        const Point from = layout().fromWorld(find<Widget>("Image_reward1").toWorld({42, 42}));
        for (int tier = 1; tier <= count(); ++tier)
            if (isClaimed(fresh, tier))
                flyItems(*this, entriesOf(tiers[tier]["sid"].num()), {from, portrait, slotStep});
    }

    void claim() override { sendOnce(FuncProp::MRSC, page()); }

    void goToRecharge() override {
        close();
        openScreen("RechargePanel");
    }

    int count() const { return static_cast<int>(tiers.length()); }

    Value tiers = dailyRechargeTiers();
    std::int64_t claimedBefore = today().y;
    Widget& before = find<Widget>("Image_caption1");
    Widget& behind = find<Widget>("Image_caption2");
    // Declared after before and behind because it is initialised from them.
    const Point beforeAt = before.position(), behindAt = behind.position();
};

const ScreenOf<EverydayRechargePanel> registered{"EverydayRechargePanel"};

} // namespace
