/*
 * Shows today's gift and leads the player through recharging, claiming and waiting for the next
 * day. redraw reads the state from the player's properties, and it runs at the start, on changes
 * of those properties, after a successful claim and on a new day. It also stores recharged, which
 * claim uses to decide what a tap on the button does.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "logic/events/server_days.h"
#include "logic/money/offers.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"

namespace {

using namespace EntityProp;

constexpr int rechargeQuestion = 161;

// One gift a day for a player who has recharged on that day.
class DailyDealPage final : public EventPageScreen {
public:
    explicit DailyDealPage(const OpenArgs& open) : EventPageScreen(open) {
        showTime({.days = daysFrom(dailyDealBegin), .dates = "Label_16", .countDown = "Label_15"});
        addEffect(find<Image>("Image_2"), Effect::showcaseShine);
        button.onTap([this] { claim(); });
        redraw();
        onNewDay(
            *this, [this] { redraw(); }, [] { return std::pair(serverDate(), dailyDeal()); });
    }

    void onEvent(const Event& event) override {
        for (const int property : {attr_recharge_money, attr_dayily_recharge, attr_dayily_recharge_hasget})
            if (changesProperty(event, property)) redraw();
    }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::dayily_recharge_get_reward && result == Error::Success) redraw();
    }

private:
    void showGift(const Value& deal) {
        // The gift's number is copied into the handler, which is called long after deal has gone
        // out of scope.
        find<Button>("Button_icon").onTap([gift = deal["giftid"].num()] {
            CommonFunc::showItemTips(gift, true, TipsType::TAG_Tips);
        });
        std::vector<Reward> items;
        for (const Value& cell : deal["rewards"].list())
            items.push_back({cell["sid"].num(), cell["cnt"].num(), cell["isbind"].num() == 1});
        showItems(layout(), "Image_icon%d", items, {.tip = TipsType::TAG_Tips});
    }

    void redraw() {
        showGift(dailyDeal());
        recharged = HeroData::getProp(attr_dayily_recharge) > 0;
        const bool claimed = HeroData::getProp(attr_dayily_recharge_hasget) > 0;
        // The button stays usable without a recharge, because claim then offers the way to the
        // recharge screen.
        setUsable(button, !claimed);
        // Before a recharge neither picture is shown. After it the first one is shown until the
        // gift is claimed, and the second one from then on.
        find<Widget>("Image_Buytime").setVisible(recharged && !claimed);
        find<Widget>("Image_ReFreshtime").setVisible(recharged && claimed);
        // The end of the current day, since localMidnight gives its start: at 22:00 the labels
        // count down from two hours.
        const std::int64_t midnight = localMidnight(CommonFunc::getWorldTime()) + Seconds::day;
        for (const char* name : {"Label_Buytime", "Label_ReFreshtime"})
            countDown(find<Label>(name), until(midnight), clockText);
    }

    // Without a recharge no request is sent. The player is asked first, and a yes opens the
    // recharge screen.
    void claim() {
        if (!recharged) return askFirst(*this, rechargeQuestion, [] { openScreen("RechargePanel"); });
        sendOnce(FuncProp::dayily_recharge_get_reward);
    }

    bool recharged = false;
    Button& button = find<Button>("Button_20");
};

const ScreenOf<DailyDealPage> registered{"OS_mrthPanel"};

} // namespace
