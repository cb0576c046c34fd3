// Gifts for another player in the hot spring, and the tip that leads to them.
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/runtime/requests.h"
#include "screens/figures/figure.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/look_fetcher.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "screens/parts/rest.h"
#include "screens/parts/scroll_hints.h"
#include "screens/parts/tip.h"
#include "value/text.h"

namespace {

// Lets the player send gifts to one receiver and shows how many sends are left of each kind. The
// gift panel builds its rows once, and showSends rewrites the counts and prices after an answer or
// a counter change. The tip shows a ranked player's figure and either sends worship or opens the
// gift panel. Both screens read the player's name from event value 2 and the id from 3, so whoever
// opens them must keep that order.
constexpr int limits[] = {EID::wq_lw_1, EID::wq_lw_2, EID::wq_lw_3, EID::wq_lw_4, EID::wq_lw_5};
// freeSends is the allowance for the first kind of gift. experience is the item id whose icon
// stands for an amount of experience.
constexpr int freeSends = 10, experience = 1;

class GiftPanel final : public Screen {
public:
    explicit GiftPanel(const OpenArgs& open) : Screen(open), receiver(open.eventValue(3).num()) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close_0");
        find<Label>("Label_51").setText(open.eventValue(2).text());
        // The model must be set before addItem, which makes the rows from it.
        list.setModel(loadWidget("RegalGiftItem"));
        for (int kind = 1; kind <= std::ssize(limits); ++kind) showGift(list.addItem(), kind);
        // Needs the rows to exist, as it takes the first one without checking for an empty list.
        showSends();
        showScrollHints(list, find<Image>("Image_left"), find<Image>("Image_right"));
    }

    // Counts are refreshed whatever the result, while the sound is kept for a gift that went
    // through.
    void onAnswer(int function, int result) override {
        if (function != FuncProp::pd_send_gift) return;
        showSends();
        if (result == Error::Success) AudioFunc::playSound(SoundEffect::flower);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", counterChanged)) showSends();
    }

private:
    // Fills what stays the same while the panel is open; the changing parts belong to showSends.
    // Picture numbers run one ahead of the kind, so kind 1 uses Regal_word2.png.
    void showGift(const Widget& row, int kind) {
        const Value gift = gdPDLGGift[kind];
        find<Image>("Image_53", &row).setPicture(format("Regal_word%d.png", kind + 1));
        find<Image>("Image_icon", &row).setPicture(loosePicture(gift["icon"].text()));
        find<Label>("Label_price", &row).setText(gift["cost_gold"].text());
        find<Button>("Button_63", &row).onTap([this, kind] {
            sendUnlessPending(FuncProp::pd_send_gift,
                              functionRequest(FuncProp::pd_send_gift, kind, receiver));
        });

        // The first slot holds the experience and the second the item.
        auto &first = find<Widget>("Image_65", &row), &second = find<Widget>("Image_66", &row);
        if (NodePtr icon = CommonFunc::getItemIconSprite(experience, gift["exp"].num()))
            placeIcon(first, std::move(icon));
        const Reward item = rewardOf(gift["items"][1], {.item = "id"});
        // Without an item the second slot is hidden and the first moves to the middle: x becomes
        // 100 in a row 200 wide.
        if (item.item) return showItem(second, item);
        second.setVisible(false);
        first.setX(row.size().w / 2);
    }

    // Kind 1 alone has free sends: after 3 used, 7 remain. Other kinds get 0 and so show their
    // price.
    static std::int64_t freeSendsOf(int kind) {
        return kind == 1 ? freeSends - eventCounter(EID::lwcs).x : 0;
    }

    void showSends() {
        // The price tied to the first button is 0 while free sends remain and the gift's gold cost
        // afterwards, so it has to be set again whenever the counter moves.
        firstPrice.set(find<Button>("Button_63", list.items().front().get()),
                       freeSendsOf(1) > 0 ? 0 : gdPDLGGift[1]["cost_gold"].num());
        for (int kind = 1; const NodePtr& row : list.items()) {
            // Kinds count from 1 and the array from 0, so kind 3 reads limits[2].
            const int limit = limits[kind - 1];
            const std::int64_t left = gdEventData[limit]["datax"].num() - eventCounter(limit).x;
            // kind moves on to the next row here, so limits must be read above this line.
            const std::int64_t free = freeSendsOf(kind++);
            find<Label>("Label_count", row.get()).setText(format("%d次", left));
            find<Widget>("Image_65", row.get()).setGrey(left <= 0);
            find<Label>("Label_62_0", row.get()).setNumber(free);
            find<Label>("Label_64", row.get()).setText(free > 0 ? "免费赠送" : "购买赠送");
            // The free labels and the price labels take turns: exactly one pair is visible.
            for (const char* part : {"Label_59_0", "Label_62_0"})
                find<Widget>(part, row.get()).setVisible(free > 0);
            for (const char* part : {"Image_125", "Label_price"})
                find<Widget>(part, row.get()).setVisible(free <= 0);
        }
    }

    const std::int64_t receiver;
    // Looked up while the members are initialised, so the list is ready before the constructor
    // body fills it.
    ListView& list = find<ListView>("ListView_13");
    TapPrice firstPrice;
};

// Event value 4 chooses the button's action: 1 means worship, anything else a gift. Value 5 is the
// charm shown.
class RankedPlayerTip final : public Tip {
public:
    explicit RankedPlayerTip(const OpenArgs& open) : Tip(open), player(open.eventValue(3).num()) {
        const bool worships = open.eventValue(4).num() == 1;
        requestPlayerData(player, EntityProp::GetPlayerDataReason_Rank);
        closeOnTap("Button_Close_0");
        find<Label>("Label_Player").setText(open.eventValue(2).text());
        find<Label>("Label_6").setText(worships ? "膜拜" : "赠礼");
        find<Label>("Label_29").setText(format("魅力值  %d", open.eventValue(5)));
        // The name is copied into the callback, because open belongs to the constructor call and
        // the tap comes later.
        find<Button>("Button_QD_0").onTap([this, worships, called = open.eventValue(2)] {
            if (worships)
                g_send_func_msg(FuncProp::pd_mobai, player);
            else
                openScreen("RegalGiftPanel", called, player);
        });
    }

    void onEvent(const Event& event) override {
        // Waits for the data of this very player; data that arrives for someone else must not
        // dress the figure.
        if (bringsPlayer(event, player)) figure.wearViewed();
    }

private:
    const std::int64_t player;
    Figure& figure = find<Widget>("Panel_model").add<Figure>();
};

const ScreenOf<GiftPanel> gifts{"RegalGiftPanel"};
const ScreenOf<RankedPlayerTip> tip{"RegalTips"};

} // namespace
