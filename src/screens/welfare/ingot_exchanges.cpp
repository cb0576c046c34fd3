// Screens that exchange ingots for something else, most of them at a price that rises each time.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/money/welfare.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

// Sells experience, a few times during the first three days of a server.
class ExpRefinePanel final : public Screen {
public:
    explicit ExpRefinePanel(const OpenArgs& open) : Screen(open) {
        constexpr int thePlayer = 1;
        openAsWindow();
        addEffect(find<Widget>("Image_bg"), Effect::exchangeGround);
        closeOnTap("Button_close");
        refine.onTap([] {
            // Checked again at the tap, because the window stays open when the time runs out.
            if (secondsLeft() > 0) sendOnce(FuncProp::exp_refine, thePlayer);
        });
        // The end of the countdown has no action of its own. The tap above simply stops sending.
        countDown(
            find<Label>("Label_time"), secondsLeft,
            [](auto left) { return CommonFunc::timeToString(left, 3); }, [] {});
        refreshRoleRefineInfo();
        // The level shown depends on the experience the role already has, so it is redrawn when
        // the result changes, not just after a purchase.
        follow(*this, levelAfterNext, [this] { refreshRoleRefineInfo(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::exp_refine) refreshRoleRefineInfo();
    }

private:
    static std::int64_t secondsLeft() {
        // The sale ends 72 hours after the server's opening, counted from that moment and not from
        // midnight. Later than that the result is 0, never negative.
        return std::max<std::int64_t>(serverOpenedAt() + 3 * Seconds::day - storedWorldTime(), 0);
    }

    static int levelAfterNext() { return progressAfterGaining(nextRefinement()["exp"].num()).level; }

    void refreshRoleRefineInfo() {
        // This comes first, so the window closes after the last purchase instead of showing a
        // further one.
        if (refinementsLeft() <= 0) return close();
        const Value next = nextRefinement();
        find<Label>("Label_left").setNumber(refinementsLeft());
        find<Label>("Label_price").setNumber(next["gold"].num());
        find<DigitLabel>("AtlasLabel_exp").setNumber(next["exp"].num());
        find<DigitLabel>("AtlasLabel_level").setNumber(levelAfterNext());
        price.set(refine, next["gold"].num());
    }

    Button& refine = find<Button>("Button_refine");
    TapPrice price;
};

// `number` counts from 1 and selects the panel, the request's argument and the entry in `prices`.
// `reward` is the column of gdQFData with the amount.
struct Prayer {
    int number, counter;
    const char* reward;
};
constexpr Prayer prayers[] = {{1, EID::qf_money, "money"}, {2, EID::qf_ticket, "ticket"}};

// Coins on the left, coupons on the right.
class PrayPanel final : public Screen {
public:
    explicit PrayPanel(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        closeOnTap("Button_close");
        showHalves();
        // Ingots decide the colour of the price, so a change in them redraws both halves, as does
        // a new VIP level.
        follow(
            *this, [] { return std::pair(ownVipLevel(), ownIngots()); }, [this] { showHalves(); });
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::qf) showHalves();
    }

    void onEvent(const Event& event) override {
        // A counter's sync redraws just the half that it belongs to.
        for (const Prayer& prayer : prayers)
            if (isSyncOf(event, prayer.counter)) showHalf(prayer);
    }

private:
    void onClosed() override { showMainInterface(); }

    void showHalves() {
        for (const Prayer& prayer : prayers) showHalf(prayer);
    }

    void showHalf(const Prayer& prayer) {
        const Node* half = &find<Widget>(format("Panel_half%d", prayer.number));
        const EventCounter done = eventCounter(prayer.counter);
        const bool isOver = done.x == prayerLimit();
        // `done.x` counts the prayers made, so the row of the next one is shown: after 3 it is row
        // 4. At the limit there is no next one, and the last row made stays on display.
        const Value row = gdQFData[isOver ? done.x : done.x + 1];
        const std::int64_t price = row["required_gold"].num();
        auto& cost = find<Label>("Label_price", half);
        // Only the very first prayer is called free. A later price of 0 would appear as a number.
        cost.setText(price == 0 && done.x == 0 ? "免费" : std::to_string(price));
        cost.setColour(*g_get_color(ownIngots() < price ? "r" : "w"));
        // Counts down to every fifth prayer, starting with the second, and includes that prayer: 0
        // done gives 5 - 3 = 2, 1 done gives 1, 2 done gives 5 again, and 6 done gives 1. The
        // result stays between 1 and 5.
        find<Label>("Label_double", half).setNumber(5 - (done.x + 3) % 5);
        find<Label>("Label_count", half).setText(format("%d/%d", done.x, prayerLimit()));
        find<Label>("Label_reward", half).setText(format("%d (触发暴击后翻倍)", row[prayer.reward].num()));
        find<Label>("Label_total", half).setNumber(done.y);
        auto& button = find<Button>("Button_pray", half);
        // The reference outlives this call, because every caller passes an element of the static
        // array `prayers`.
        button.onTap(
            [&prayer] { sendUnlessPending(FuncProp::qf, functionRequest(FuncProp::qf, prayer.number)); });
        setUsable(button, !isOver);
        prices[prayer.number - 1].set(button, price);
    }

    TapPrice prices[std::size(prayers)];
};

// The player opens a stone box from the bag as one of these boxes. The first is free, the others cost ingots.
class RandomStoneBoxPanel final : public Screen {
public:
    explicit RandomStoneBoxPanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        closeOnTap("Button_close");
        // The table sets the number of boxes. The layout must have an item, a price label and a
        // button for each row.
        for (int number = 1; gdRandomStoneBoxData[number].isTable(); ++number) showBox(number);
    }

    void onAnswer(int function, int) override {
        // The window stays open while the bag holds another stone box, so that the player can go
        // on.
        if (function == FuncProp::get_stone_gift && CommonFunc::getItemCount(stoneBox) == 0) close();
    }

private:
    static constexpr int stoneBox = 60003, priceQuestion = 184, qualityFrame = 1;

    void onClosed() override { showMainInterface(); }

    void showBox(int number) {
        const Value box = gdRandomStoneBoxData[number];
        const std::int64_t price = box["price"].num();
        auto& slot = find<Widget>(format("Image_item%d", number));
        showItem(slot, {box["icon_sid"].num(), 1, box["isBind"] == Value(true)});
        // The icon's own frame is hidden, as the glow added next marks the quality. Icons without
        // such a child are skipped.
        for (const NodePtr& icon : slot.children())
            if (Node* frame = icon->childByTag(qualityFrame)) frame->setVisible(false);
        addEffect(slot, number == 2   ? Effect::qualityGlow3
                        : number == 3 ? Effect::qualityGlow4
                                      : Effect::qualityGlow2);
        find<Label>(format("Label_price_%d", number)).setText(price ? format("%d元宝", price) : "免费领取");
        auto& button = find<Button>(format("Button_%d", number));
        addButtonGlow(button);
        button.onTap([this, number, price] {
            if (isPending(FuncProp::get_stone_gift)) return; // it already uses the stone box
            // The first box is claimed at once with a price of 0, whatever its row says. The
            // others ask first and name the price in the question.
            if (number == 1) return claim(number, 0);
            askFirst(*this, priceQuestion, [this, number, price] { claim(number, price); }, {price});
        });
    }

    void claim(int number, std::int64_t price) {
        // The ingots are compared after the player has confirmed, so anything spent since the
        // window opened counts.
        if (ownIngots() >= price) return void(sendOnce(FuncProp::get_stone_gift, number));
        // On a shortage nothing is sent. This window closes first, and then the notice and the
        // recharge screen appear.
        close();
        uiNotify("", "", Error::NotEnoughGold);
        openScreen("RechargePanel");
    }
};

// An older screen for stone boxes, which only shows the layout.
class BareStoneBoxPanel final : public Screen {
public:
    explicit BareStoneBoxPanel(const OpenArgs& open) : Screen(open) { backdrop(); }
};

const ScreenOf<ExpRefinePanel> refining{"ExpRefinePanel"};
const ScreenOf<PrayPanel> praying{"praypanel"};
const ScreenOf<RandomStoneBoxPanel> stoneBoxes{"RandomStoneBoxPanel"};
const ScreenOf<BareStoneBoxPanel> bare{{"stoneboxPanel", "RandomStoneBoxPanel", "RandomStoneBoxPanel"}};

} // namespace
