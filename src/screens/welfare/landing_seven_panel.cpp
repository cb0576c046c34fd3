/*
 * Shows a strip of seven day cells and the gift, picture and claim button of the one chosen day. A
 * tap on a cell leads to showDay, which stores the day that the claim button later sends. A
 * successful answer starts the item flight and may move on to the next day, while a sync of the
 * login counter redraws the marks and keeps the chosen day. Claim states are read afresh from that
 * counter at each redraw.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/money/welfare.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/effect_ids.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/news.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int days = 7;

// A gift for each of the first seven days on which the player logs in.
class LandingSevenPanel final : public Screen {
public:
    explicit LandingSevenPanel(const OpenArgs& open) : Screen(open) {
        for (int number = 1; number <= days; ++number) addDay(strip.addItem(), number);
        floatUpAndDown(picture);
        claim.onTap([this] { sendOnce(FuncProp::get_7_days_reward, day); });
        redraw();
    }

    void onAnswer(int function, int result) override {
        const Message* request = answeredRequest();
        if (function != FuncProp::get_7_days_reward || result != Error::Success || !request) return;
        // The day comes from the answered request, not from the member day, since another cell may
        // have been tapped while the answer was on its way.
        const auto claimed = static_cast<int>(request->fields[1].value.num());
        flyItems(*this, sevenDayGift(claimed), {.from = {388, 144}, .step = 92});
        if (claimed == day) redraw(); // otherwise, the player has chosen another day since
    }

    void onEvent(const Event& event) override {
        if (!isSyncOf(event, EID::gfmrdllb1)) return;
        showClaimed();
        showDay(day);
    }

private:
    // Of this counter, x marks the days that may be claimed, y those already claimed, and z limits
    // how far redraw looks for an unclaimed day.
    static EventCounter logins() { return eventCounter(EID::gfmrdllb1); }

    void addDay(Widget& cell, int number) {
        const std::vector<Reward> gift = sevenDayGift(number);
        // Only the first reward lends the cell its icon; an empty gift leaves the cell without
        // one.
        if (NodePtr icon = gift.empty() ? nullptr : CommonFunc::getItemIcon(gift[0].item))
            placeIcon(find<Widget>("Image_icon", &cell), std::move(icon));
        find<Label>("Label_title", &cell).setText(gd7DaysReward[number]["dec"].text());
        find<Label>("Label_date", &cell).setText(gd7DaysReward[number]["riqi"].text());
        selection.offer(cell, [this, number] { showDay(number); });
    }

    void showClaimed() {
        for (int number = 1; number <= days; ++number)
            find<Widget>("Image_hasget", strip.items()[number - 1].get())
                .setVisible(isClaimed(logins().y, number));
    }

    void redraw() {
        showClaimed();
        // Stops at the first unclaimed day. With z at 3 and days 1 and 2 claimed it gives 3; with
        // day 3 claimed as well it gives 4, one past z. It cannot pass 7.
        int next = 1;
        while (next < days && next <= logins().z && isClaimed(logins().y, next)) ++next;
        selection.select(*strip.items()[next - 1]);
        showDay(next);
    }

    void showDay(int number) {
        day = number;
        const bool claimed = isClaimed(logins().y, day), claimable = !claimed && isClaimed(logins().x, day);
        const int effect = static_cast<int>(gd7DaysReward[day]["effectId"].num());
        picture.setPicture(format("data-a/ui/unplist/seven_day%d.png", day));
        // The effect of the day shown before is a child of the picture and would otherwise pile up
        // with the new one.
        picture.removeChildren();
        addEffect(picture, effect ? effect : Effect::showcaseShine);
        goods.clear();
        for (const Reward& reward : sevenDayGift(day)) addGood(reward).setGrey(claimed);
        setUsable(claim, claimable);
        claim.setTitle(claimable ? "领取" : claimed ? "已领取" : format("第%d天领取", day));
        if (glow) glow->setVisible(claimable);
        find<DigitLabel>("AtlasLabel_day").setNumber(day);
    }

    // The tip opens as soon as the finger touches the item.
    Widget& addGood(const Reward& reward) {
        Widget& slot = goods.addItem();
        showItem(slot, reward);
        slot.onTap({});
        slot.onTouch([reward](const Touch& touch) {
            if (touch.phase == TouchPhase::Began) CommonFunc::showItemTips(reward.item, reward.bound);
        });
        return slot;
    }

    int day = 1;
    RowSelection selection;
    ListView& strip = find<ListView>("ListView_days");
    ListView& goods = find<ListView>("ListView_goods");
    Image& picture = find<Image>("Image_day");
    Button& claim = find<Button>("Button_get");
    // Must stay below claim: members are initialised in the order of their declaration, and the
    // glow is built on that button.
    Node* glow = addButtonGlow(claim, 1.35f, 1.1f);
};

const ScreenOf<LandingSevenPanel> registered{"LandingSevenPanel"};

} // namespace
