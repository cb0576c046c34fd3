/*
 * Lists the activities of gdResourceBack that still have turns to recover, and sells them back one
 * by one or all together. A tap leads to offerPrices, whose panel shows a price for coins, coupons
 * and ingots; a choice there passes canPay before a request goes out. An answer, or a sync event
 * of a listed activity, rebuilds the rows through refresh.
 */
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/welfare_marks.h"
#include "logic/items/item_list.h"
#include "logic/money/welfare.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/item_reward.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

// allRows can share a parameter with the row numbers, because rebuild counts those from 1.
constexpr int allRows = 0, tooFewCoins = 2001;

// Buys back the rewards of the daily activities that the player missed.
class ResourceBack final : public Screen {
public:
    explicit ResourceBack(const OpenArgs& open) : Screen(open) {
        onMessage(Network::MsgItemListNotify, [this](MessageReader& in) { showReceived(in); });
        all.onTap([this] { offerPrices(allRows); });
        rebuild();
    }

    void onAnswer(int, int) override { refresh(); }

    void onEvent(const Event& event) override { // a new day adds what was missed on the last one
        for (const Value& missed : gdResourceBack.value().list())
            if (isSyncOf(event, missed["backevtid"].num())) return refresh();
    }

private:
    void refresh() {
        afterTouch(list, [this] { rebuild(); });
    }

    void rebuild() {
        list.clear();
        // Activities with nothing left are counted too, so the number stays the position in
        // gdResourceBack. If the first one has no turns left, the second becomes the top row, but
        // its button still offers number 2.
        int number = 0;
        for (const Value& missed : gdResourceBack.value().list()) addRow(missed, ++number);
        setUsable(all, !list.items().empty());
    }

    void addRow(const Value& missed, int number) {
        const std::int64_t left = turnsToRecover(missed);
        if (left <= 0) return;
        Widget& row = list.addItem();
        find<Label>("Label_name", &row).setText(missed["name"].text());
        find<Label>("Label_left", &row).setNumber(left);
        showItems(row, "Image_item%d", rewardsIn(missed["rewards"]));
        find<Button>("Button_back", &row).onTap([this, number] { offerPrices(number); });
    }

    // Recovering everything includes each row, so it can't be pending together with the
    // recovery of a single row.
    static RequestKind recoveriesOf(int row) {
        if (row == allRows) return FuncProp::resource_back;
        // The first argument tells the two kinds apart: offerPrices sends 1, type, 3 for row 3,
        // but 0, type, 0 for everything. Row 3 is therefore blocked by its own recovery in any
        // currency and by a complete one.
        return RequestKind(FuncProp::resource_back, {1, anyValue, row}) |
               RequestKind(FuncProp::resource_back, {0});
    }

    void offerPrices(int row) {
        if (isPending(recoveriesOf(row))) return;
        NodePtr built = loadWidget("ResourceBackQD");
        if (!built) return;
        Node& panel = add<Node>();
        panel.addChild(std::move(built));
        panel.setFloating(true);
        find<Button>("Button_close", &panel).onTap([&panel] { panel.remove(); });
        for (const int type : {PayCoins, PayCoupons, PayIngots}) {
            // A function instead of a number, so that pay compares the player's money with the
            // price at that moment, not with the one on the label.
            const auto price = [row, type] { return recoveryPrice(row, type); };
            const auto pay = [=, this] {
                if (canPay(type, price()))
                    sendUnlessPending(recoveriesOf(row),
                                      functionRequest(FuncProp::resource_back, row != allRows, type, row));
            };
            find<Label>(format("Label_price%d", type), &panel).setNumber(price());
            find<Button>(format("Button_%d", type), &panel)
                .onTap([&panel, chosen = ifUnchanged(price, pay, [this, row] { offerPrices(row); })] {
                    panel.remove();
                    chosen();
                });
        }
    }

    bool canPay(int type, std::int64_t price) {
        if (type == PayIngots) return canPayIngots(*this, price);
        if (HeroData::getProp(type == PayCoins ? EntityProp::attr_money : EntityProp::attr_coupon) >= price)
            return true;
        if (type == PayCoins) uiNotify("", "", tooFewCoins);
        if (type == PayCoupons) g_client_errorcode_notify_with_str("您的绑定元宝不足，无法找回");
        return false;
    }

    void showReceived(MessageReader& in) {
        // Must be read although it isn't used, because readListedItems continues right behind it.
        in.int16(); // the kind of list
        const std::vector<Reward> items = readListedItems(in);
        if (!items.empty()) showItemReward(*this, items);
    }

    // These references are found before the constructor's body runs, which already uses both.
    ListView& list = find<ListView>("ListView_rows");
    Button& all = find<Button>("Button_all");
};

const ScreenOf<ResourceBack> registered{"ResourceBack"};

} // namespace
