// The mysterious shop. The server picks new goods for each player three times a day, and each of them can be
// bought once.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/offer_tips.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/items/quality.h"
#include "logic/items/shop_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "screens/parts/count_down.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int allSlots = 9, dearestRefresh = 20;

// Slots count from 1, so slot 1 is the first of the properties in a row. The value is an index
// into gdMysterious and not an item id.
std::int64_t goodIn(int slot) { return getProp(attr_mystery_shop_item_idx_begin + slot - 1); }
bool isSold(int slot) { return isClaimed(getProp(attr_mystery_shop_buystate), slot); }

std::int64_t nextRefresh() { return eventCounter(EID::smsd).x + 1; } // its number within the day

std::int64_t priceToPay(const Value& good) { return priceToday(good["new"].num()); }

std::string currencyMark(const Value& currency) {
    static const std::map<std::int64_t, std::string> marks = {
        {2, "label_jinbi.png"}, {3, "label_yuanbao.png"}, {4, "label_lijuan.png"}};
    return marks.contains(currency.num()) ? marks.at(currency.num()) : "";
}

// The shop renews its goods at 6, 12 and 18 o'clock. At exactly 6:00 the comparison fails for 6,
// and the result is 12:00. From 18:00 on the loop finds nothing, and the result is 6:00 of the
// next day, 30 hours after the last midnight.
std::int64_t nextRenewal() {
    const std::int64_t now = CommonFunc::getWorldTime(), midnight = localMidnight(now);
    for (const int at : {6, 12, 18})
        if (now < midnight + at * Seconds::hour) return midnight + at * Seconds::hour;
    return midnight + (24 + 6) * Seconds::hour;
}

// The window shows all slots, and a tap on an icon buys. The page shows four larger slots with buttons.
struct ShopView {
    ScreenInfo screen;
    bool isPage;
};

bool changesGoods(const Event& event) {
    // The second value of the event is the number of the changed property; 0 stands for all other
    // events. The range test relies on the bought state and the slots' goods having neighbouring
    // numbers, with the state first.
    const std::int64_t property = event.is("msg_change", playerChanged) ? event.value(2).num() : 0;
    return property >= attr_mystery_shop_buystate && property <= attr_mystery_shop_item_idx_end;
}

// Draws the slots from the hero's properties and never sends a purchase or a refresh itself. A tap
// opens a dialog through ask, the dialog sends the request, and the answer or the changed
// properties lead back to redraw.
class MysteriousShop final : public Screen {
public:
    MysteriousShop(const OpenArgs& open, const ShopView& view) : Screen(open), isPage(view.isPage) {
        if (isPage)
            arrangeAsPage();
        else
            openAsWindow();
        closeOnTap("Button_Close");
        find<Button>("Button_refresh").onTap([this] { ask("mysteriousshoptip", {nextRefresh()}); });
        redraw();
        onNewDay(
            *this, [this] { redraw(); }, g_isNeedDiscount);
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "update_player_money")) showCurrencies();
        if (isSyncOf(event, EID::smsd) || changesGoods(event)) redraw();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::mystery_shop_buy || function == FuncProp::mystery_shop_refresh) redraw();
    }

private:
    static constexpr int pageSlots = 4;
    Widget& frameOf(int slot) { return find<Widget>(format("Image_item_%d", slot)); }

    void arrangeAsPage() {
        constexpr Point places[pageSlots] = {{208, 366}, {592, 366}, {208, 176}, {592, 176}};
        // A shift from the place in the layout, so this may run only once for a screen.
        layout().setPosition(layout().position() + Point{-200, -40});
        find<Button>("Button_Close").setEnabled(false);
        find<Image>("Image_4").setPicture("data-a/ui/unplist/bg_shenmishop.jpg");
        for (int slot = 1; slot <= pageSlots; ++slot) {
            frameOf(slot).setPosition(places[slot - 1]);
            frameOf(slot).setScale(1.45f);
            find<Button>(format("Button_buy_%d", slot)).setEnabled(true);
        }
    }

    void redraw() {
        showCurrencies();
        // The last slot's property tells whether there are goods at all. While it is 0, all slots
        // stay hidden and the clock stays at zero.
        const bool stocked = getProp(attr_mystery_shop_item_idx_end) != 0;
        auto& time = find<Label>("Label_time");
        // redraw runs many times, so the countdown of the previous run has to end first. Otherwise
        // it would write over the zero when there are no goods.
        stopCountDown(time);
        time.setText(clockText(0));
        if (stocked) countDown(time, until(nextRenewal()), clockText);
        for (int slot = 1; slot <= allSlots; ++slot) {
            const bool shown = stocked && (!isPage || slot <= pageSlots);
            frameOf(slot).setVisible(shown);
            if (shown) showSlot(slot, frameOf(slot));
        }
    }

    void showCurrencies() {
        find<Label>("Label_Gold").setNumber(ownIngots());
        find<Label>("Label_Coupon").setNumber(getProp(attr_coupon));
        find<Label>("Label_coin").setNumber(getProp(attr_nobind_money));
        find<Label>("Label_bj").setNumber(CommonFunc::getRoleBindMoneycnt());
    }

    void showSlot(int slot, Widget& frame) {
        const std::int64_t index = goodIn(slot);
        const Value good = gdMysterious[index], item = gdItems[good["sid"].num()];
        const Reward held{good["sid"].num(), good["cnt"].num(), good["bind"].num() == 1};
        auto& name = find<Label>("Label_name", &frame);
        // An index without an entry in the tables still gets a slot, with a placeholder for the
        // name.
        name.setText(item ? item["name"].text() : "????");
        name.setColour(colourOfClass(item["item_color"]).value_or(Colour{}));
        showPrice(find<Image>("Image_price_1", &frame), good["old"].num(), good["oldbuytype"]);
        showPrice(find<Image>("Image_price_2", &frame), isPage ? priceToPay(good) : good["new"].num(),
                  good["newbuytype"]);

        auto& icon = find<Widget>("Image_icon", &frame);
        // The frame is used again on each redraw, so the old icon has to go before the new one is
        // added.
        icon.removeChildren();
        showItem(icon, held);
        // Holds copies of what is drawn now, as the tap comes later. It is declared as a Callback
        // and not with auto, so that both branches of the choice below have a common type.
        const Callback buy = [=, this] { ask("mysteriousshopbuy", {slot, index, good["bind"].num()}); };
        icon.onTap(isPage ? [held] { CommonFunc::JieSuanShowItemTips(held.item, held.bound); } : buy);
        if (isPage) find<Button>(format("Button_buy_%d", slot)).onTap(buy);
        icon.setTouchable(!isSold(slot));
        find<Widget>("Image_non", &frame).setVisible(isSold(slot));
    }

    void showPrice(Image& mark, std::int64_t price, const Value& currency) {
        mark.setPicture(currencyMark(currency));
        if (isPage) mark.setScale(0.8f);
        find<Label>("Label_price", &mark).setNumber(price);
    }

    void ask(const char* file, std::vector<Value> values) {
        // Until a refresh is answered, neither the price of the next one nor the goods in the slots are
        // known.
        if (dialog || isPending(FuncProp::mystery_shop_refresh)) return;
        dialog = addPopup(*this, file, std::move(values));
    }

    const bool isPage;
    NodeRef<Screen> dialog;
};

// The router can open both dialogs, too, but passes no values. They then close at once.
class ShopDialog : public Screen {
protected:
    explicit ShopDialog(const OpenArgs& open) : Screen(open) {
        // close() doesn't leave the constructor: the rest of it, and the constructor of the
        // derived dialog, still run. They have to cope with an opening that brought no values.
        if (open.value(1).num() < 1) close();
        closeOnTouchOutside();
        playWindowSounds();
        popIn(layout());
        closeOnTap("Button_Close");
    }

    void onConfirm(Callback act) {
        find<Button>("Button_confirm").onTap([this, act] {
            // Before close(), because act may call openInstead, which needs the parent of this
            // dialog.
            act();
            close();
        });
    }

    // Opens the same dialog again with new values. It is attached to the parent and not to this
    // dialog, which closes right afterwards.
    void openInstead(std::vector<Value> values) { addPopup(*parent(), info().file, std::move(values)); }
};

// Asks about the good in one slot. The values are the slot, the index of the good when it was
// tapped, and whether it is bound. What is shown comes from that index, while the check at the
// confirmation reads the slot again.
class BuyDialog final : public ShopDialog {
public:
    explicit BuyDialog(const OpenArgs& open) : ShopDialog(open) {
        const int slot = static_cast<int>(open.value(1).num());
        const std::int64_t index = open.value(2).num();
        const Value good = gdMysterious[index], item = gdItems[good["sid"].num()];
        if (NodePtr icon = CommonFunc::getItemIcon(good["sid"].num(), 1, open.value(3).num() == 1))
            placeIcon(find<Widget>("Image_icon"), std::move(icon));
        if (item) find<Label>("Label_name").setText(item["name"].text());
        find<Label>("Label_num").setText(format("X%d", good["cnt"]));
        find<Label>("Label_15").setText(format("%d个需要", good["cnt"]));
        find<Label>("Label_price").setNumber(priceToPay(good));
        find<Image>("Image_type").setPicture(currencyMark(good["newbuytype"]));
        // The request names only the slot, and a renewal may have put other goods into it.
        const auto terms = [slot] { return std::pair(goodIn(slot), priceToPay(gdMysterious[goodIn(slot)])); };
        // Nothing is sent for an index without a table entry. Whether the slot is sold is asked at
        // the confirmation and not at the opening, so a purchase made in between counts.
        const auto buy = [slot, isGood = bool(good)] {
            if (isGood && !isSold(slot)) sendOnce(FuncProp::mystery_shop_buy, slot);
        };
        // If the slot held good 41 at the opening and holds 57 at the confirmation, nothing is
        // bought, and a new dialog shows 57 with its price. The same happens if only the price has
        // changed. If the slot has no known good any more, the dialog just closes.
        onConfirm(ifUnchanged(terms, buy, [this, slot] {
            const Value renewed = gdMysterious[goodIn(slot)];
            if (renewed) openInstead({slot, goodIn(slot), renewed["bind"].num()});
        }));
    }
};

class RefreshDialog final : public ShopDialog {
public:
    explicit RefreshDialog(const OpenArgs& open) : ShopDialog(open) {
        const std::int64_t number = open.value(1).num();
        // The price rises with the number of the refresh up to the twentieth: the 7th takes entry
        // 7, while the 25th still takes entry 20.
        const Value price = gdMysterious["needgold"][std::min<std::int64_t>(number, dearestRefresh)];
        find<RichText>("Label_name")
            .setRuns(formatRuns(richRuns("今天第%s次刷新[g神秘商店]需要[y%s元宝]"), {number, price}));
        // The request carries the number of the refresh, so it stands for the one whose price the
        // player saw.
        const auto buy = [number] {
            sendUnlessPending(FuncProp::mystery_shop_refresh,
                              functionRequest(FuncProp::mystery_shop_refresh, number));
        };
        // If the day's counter has moved while the dialog was open, the number and the price shown
        // no longer hold. A new dialog then asks with the current number instead of sending.
        onConfirm(ifUnchanged(nextRefresh, buy, [this] { openInstead({nextRefresh()}); }));
    }
};

// One layout serves both screens, which is why the page has to rearrange it. The array must stand
// before the registration below, since objects in a file are initialised in their order.
const ShopView views[] = {{{"mysteriousshop"}, false}, {{"OS_smsdPanel", nullptr, "mysteriousshop"}, true}};
const ScreensOf<MysteriousShop> shops{views};
const ScreenOf<BuyDialog> buying{"mysteriousshopbuy"};
const ScreenOf<RefreshDialog> refreshing{"mysteriousshoptip"};

} // namespace
