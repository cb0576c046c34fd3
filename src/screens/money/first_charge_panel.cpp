/*
 * Shows two gifts on two pages, each with its own threshold, claimed property and claim function.
 * The gifts table holds these differences, and gift picks the entry of the current page, so
 * drawing and claiming share the same code. The page is redrawn when the recharged amount changes,
 * and a successful claim turns to the second page.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/offer_tips.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/money/gift_pager.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <ranges>

namespace {

// needs is the recharged amount from which the gift is earned, claimed is the property with its
// claimed flag, and function is the request that claims it.
struct FirstGift {
    std::int64_t item, needs;
    int claimed, function;
};
constexpr FirstGift gifts[] = {
    {53026, 10000, EntityProp::attr_recharge_gift, FuncProp::first_recharge_gift},
    {70022, 20000, EntityProp::attr_recharge_gift2, FuncProp::first_recharge_gift2},
};
constexpr int giftCount = std::size(gifts);
constexpr int bestItems = 3;

void showTip(const Reward& item) {
    constexpr int equipment = 1;
    if (gdItems[item.item]["cate"].num() != equipment) return CommonFunc::showItemTips(item.item, item.bound);
    CommonFunc::showItemTipsAndSetProps(item.item, item.bound, 0, 14, 5);
}

// The two gifts for the first recharges.
class FirstchargePanel final : public GiftPager {
public:
    explicit FirstchargePanel(const OpenArgs& open) : GiftPager(open) {
        turnTo(1, giftCount);
        follow(*this, recharged, [this] { drawPage(); });
    }

    // After the first gift this leads on to the second. After the second it asks for the page that
    // holds it.
    void onAnswer(int function, int result) override {
        if (result == Error::Success && (function == gifts[0].function || function == gifts[1].function))
            turnTo(2, giftCount);
    }

private:
    static std::int64_t recharged() { return HeroData::getProp(EntityProp::attr_recharge_money); }
    // Pages count from 1 and the array from 0.
    const FirstGift& gift() const { return gifts[page() - 1]; }

    void drawPage() override {
        // Both gifts ask for flag 1, because each has a property to itself.
        const bool claimed = isClaimed(HeroData::getProp(gift().claimed), 1);
        const bool earned = recharged() >= gift().needs;
        // Claimed is checked before earned. With 15000 recharged and nothing claimed, the first
        // gift is waiting and the second, which needs 20000, isn't earned.
        showButton(claimed ? Gift::Claimed : earned ? Gift::Waiting : Gift::NotEarned);
        find<Widget>("Image_taken").setVisible(claimed);
        const std::vector<Widget*> slots = showItems(entriesOf(gift().item), showTip);
        // take stops early if there are fewer slots than bestItems.
        for (Widget* slot : slots | std::views::take(bestItems)) addEffect(*slot, Effect::bestItemGlow);
        if (gdItems[gift().item]["gift"]) showPictures();
    }

    void showPictures() {
        const int job = HeroData::getJob();
        find<Image>("Image_bg").setPicture(format("data-a/ui/unplist/firstRecharge_%d.png", page()));
        auto& weapon = find<Image>("Image_weapon");
        // Removes the glow of an earlier draw, which would otherwise pile up or stay behind on the
        // second page.
        weapon.removeChildren();
        if (page() != 1) return weapon.setPicture("data-a/ui/unplist/ic_shenzhuang.png");
        weapon.setPicture(format("data-a/ui/unplist/bg_frist%d.png", job));
        // Job 1 gets firstWeaponGlow itself and job 3 the number two above it, so these effects
        // must be numbered in the order of the jobs.
        addEffect(weapon, Effect::firstWeaponGlow + job - 1);
    }

    void claim() override { sendOnce(gift().function); }

    void goToRecharge() override {
        openScreen("RechargePanel");
        close();
    }
};

const ScreenOf<FirstchargePanel> registered{{"FirstchargePanel", "FristchargePanel", "FristchargePanel"}};

} // namespace
