/*
 * Runs the treasure hunt window: it shows the day's prizes, sends draws, and offers to open prizes
 * that wait in the warehouse. The records and warehouse tabs are pages within the panel, while the
 * exchange is a scene laid over them, and the offer popup is disabled as long as that scene is
 * held. Events lead back to showOffer(), which compares the next stored prize with the one on
 * offer; the answer to a draw is passed on as a message that the pages follow. The popup itself
 * sends the request to use the prize.
 */
#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "logic/text/colour.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "screens/tabs/tab_screen.h"
#include "screens/treasure_hunt/treasure_store.h"

#include <algorithm>
#include <set>

namespace {

constexpr int huntKey = 51029;
constexpr const char* drawAnswer = "HandleMessageHuntTreasureResponse";

struct Draw {
    int kind;
    const char *button, *label;
    int price;
    int leastGold; // with less, the button leads to recharge
};
// Stands apart because a key can pay for it. It must stay first in draws, since showBalances()
// skips the first entry when it prices the others.
constexpr Draw single{1, "Button_one", "Label_43", 2000, 200};
constexpr Draw draws[] = {
    single, {2, "Button_ten", "Label_44", 19500, 1950}, {3, "Button_fifty", "Label_44_0", 95000, 9500}};

enum Page { Records = 1, Warehouse, Exchange };

Value showcase() {
    const auto ofDay = [](int entry, std::int64_t since) {
        return gdTreasureShowDynamic[entry][daysRoundedUp(since, storedWorldTime())];
    };
    // The days since the server's merge are tried first, then the days since its opening; the
    // fixed table serves when neither has a row for today.
    for (const Value& prizes : {ofDay(2, serverMergedAt()), ofDay(1, serverOpenedAt())})
        if (prizes.isTable()) return prizes;
    return gdTreasureItems.value();
}

bool changesOffer(const Event& event) {
    return changesItemCount(event) || event.is("msg_change", "MsgItemUpdPositionNotify") ||
           event.is("msg_finish", "MsgItemOperationNotify") || event.is("ui_msg", "TreasureRecordPanelMsg");
}

class TreasureHuntPanel final : public TabScreen {
public:
    explicit TreasureHuntPanel(const OpenArgs& open) : TabScreen(open), exchangeTab(open.eventValue(3)) {
        openAsWindow();
        addEffect(find<Widget>("main_box_background_0"), Effect::huntGround);
        sendQuery(Message(Network::MsgListTreasureRequest));
        showPrizes();
        onNewDay(
            *this, [this] { showPrizes(); }, showcase);
        closeOnTap("Button_close");
        find<Button>("Button_quick_recharge").onTap([] { openScreen("RechargePanel"); });
        for (const Draw& each : draws) find<Button>(each.button).onTap([this, &each] { hunt(each); });
        addTab(Records, find<Button>("Button_treasure_records"));
        addTab(Warehouse, find<Button>("Button_treasure_records_0"));
        addTab(Exchange, find<Button>("Button_exchange"));
        start(open.eventValue(2).num());
        showOffer();
        showBalances();
        follow(*this, balances, [this] { showBalances(); });
    }

    void onEvent(const Event& event) override {
        if (changesOffer(event)) showOffer();
        if (event.is("ui_msg", "istoOpennextItem")) {
            // Stored by kind rather than by instance, so other items with the same sid are not
            // offered either until the panel is opened again.
            passedOver.insert(event.value(1).num());
            showOffer();
        }
        if (!event.is("msg_finish", drawAnswer)) return;
        // Sent before the result is checked, so the pages and the offer also refresh after a
        // failed draw.
        uiMessage("TreasureRecordPanelMsg");
        if (hasSucceeded(event)) AudioFunc::playSound(SoundEffect::longZuXunBao1);
    }

private:
    void start(std::int64_t asked) {
        // A number that names no tab, such as 7, opens the records at once; 0 and Records wait for
        // the delay below.
        if (asked != 0 && asked != Records)
            return tapped(asked == Warehouse ? Warehouse : asked == Exchange ? Exchange : Records);
        after(0.18, [this] {
            // The player may have chosen a tab during the delay, and that choice must stand.
            if (!page() && !exchange) tapped(Records);
        });
    }

    void tapped(int number) override {
        light(number);
        AudioFunc::playSound(SoundEffect::book);
        if (number == Exchange) {
            if (offer) offer->setEnabled(false);
            if (!exchange) exchange = addScene(*this, "IntegrationEquipPanel", {exchangeTab});
            return;
        }
        if (exchange) exchange->close();
        // Must be empty before showOffer(), which enables the offer only when there is no
        // exchange.
        exchange = {};
        showOffer();
        const char* const file = number == Records ? "TreasureRecordPanel" : "TreasureStorehousePanel";
        // Coming back from the exchange to the page beneath leaves that page as it was.
        if (!page() || page()->info().file != file) showPage(file);
    }

    void hunt(const Draw& chosen) {
        const Message request = Message(Network::MsgHuntTreasureRequest).int32(chosen.kind);
        if (isPending(RequestKind(request))) return;
        // A key pays for a single draw whatever the gold. With one key and no ingots the single
        // draw is sent, while the ten asks for a recharge.
        const bool hasKey = chosen.kind == single.kind && CommonFunc::getItemCount(huntKey) > 0;
        if (!hasKey && ownIngots() < chosen.leastGold) {
            askThenOpenRecharge(*this);
            return;
        }
        sendOnce(request);
    }

    void showPrizes() {
        const Value prizes = showcase();
        for (int k = 1; auto* const cell = numbered<Widget>(layout(), "Image_item%d", k); ++k) {
            const Value prize = prizes[k];
            // The cells are used again on a new day, so the old icon and tap go first, even where
            // the new showcase has no prize.
            cell->removeChildren();
            cell->onTap({});
            if (!prize) continue;
            showItem(*cell, {prize["sid"][HeroData::getJob()][HeroData::getGender()].num(), 1},
                     {.tip = TipsType::TAG_Tips});
            const bool isRare = (k >= 7 && k <= 10) || k == 13;
            for (const int effect :
                 isRare ? std::vector{Effect::rarePrizeGlow} : std::vector{Effect::slotRim, Effect::slotGlow})
                addEffect(*cell, effect);
        }
    }

    static std::tuple<std::int64_t, std::int64_t, int> balances() {
        return {HeroData::getProp(EntityProp::attr_treasure_integral), ownIngots(),
                CommonFunc::getItemCount(huntKey)};
    }

    void showBalances() {
        const auto [points, ingots, keys] = balances();
        find<Label>("Label_integral").setNumber(points);
        find<Label>("Label_yuanbao").setNumber(ingots);
        for (const Draw& several : std::span(draws).subspan(1)) {
            auto& price = find<Label>(several.label);
            price.setText(format("%d元宝", several.price));
            price.setColour(ingots >= several.price ? pureGreen : pureRed);
        }
        singlePrice.set(find<Button>(single.button), keys ? 0 : single.price);
        // With 2500 ingots and no key this gives [g2000元宝][r(寻宝钥匙0/1)].
        find<RichText>(single.label)
            .setRuns(richRuns(format("[%s%d元宝][%s(寻宝钥匙%d/1)]", ingots >= single.price ? "g" : "r",
                                     single.price, keys ? "g" : "r", keys)));
    }

    // Called for every item event. An offer that is still valid stays open, because the player
    // may be tapping it.
    void showOffer() {
        const auto [item, row] = nextOffer();
        // PrizeOffer fixes the id and count when it opens, so a stack that grows from 3 to 5 needs
        // a new popup.
        if (!offer || offeredItem != item->iid || offeredCount != item->count) {
            if (offer) offer->close();
            offer = item ? addPopup(*this, "TreasurefaseUsePanel", {item->iid, row}) : nullptr;
            offeredItem = item->iid;
            offeredCount = item->count;
        }
        if (offer) offer->setEnabled(!exchange);
    }

    std::pair<ItemPtr, Value> nextOffer() const { // with its row of gdLZBZ_FastItemData
        if (sharedState->isHideQuickItem) return {};
        const std::vector<ItemPtr> stored = storedTreasures();
        // The order of the table decides, not that of the warehouse. With rows for 5 and 8 and
        // both stored, 5 is offered first, and 8 once 5 has been passed over.
        for (const Value& row : gdLZBZ_FastItemData.value().list()) {
            const auto item =
                std::ranges::find(stored, row["id"].num(), [](const ItemPtr& each) { return each->sid; });
            if (item != stored.end() && !passedOver.contains((*item)->sid)) return {*item, row};
        }
        return {};
    }

    const Value exchangeTab;
    NodeRef<Screen> exchange, offer;
    std::int64_t offeredItem = 0, offeredCount = 0;
    TapPrice singlePrice;
    std::set<std::int64_t> passedOver;
};

// Offers to open a prize that is still in the warehouse. Opened with the item's instance id and its row of
// gdLZBZ_FastItemData.
class PrizeOffer final : public Screen {
public:
    explicit PrizeOffer(const OpenArgs& open) : Screen(open) {
        // The item may have left the store since the offer was made, so it is looked up again by
        // id.
        const ItemPtr item = gdUserItem.byIid(open.value(1).num());
        if (!item) {
            close();
            return;
        }
        const Value row = open.value(2);
        layout().setPosition({285, 320}); // in the middle of the showcase
        find<Label>("Label_5").setText(row["name"].text());
        showItem(find<Widget>("image_item"), {item->sid, item->count, rewardOf(row, {.item = "id"}).bound});
        // The whole stack is used, with the count as it stood on opening.
        find<Button>("btn_useitem").onTap([iid = item->iid, count = item->count] {
            sendOnce(itemUse(iid, 0, count));
        });
        closeOnTap("close_btn");
    }
};

const ScreenOf<TreasureHuntPanel> registered{"TreasureHuntPanel"};
const ScreenOf<PrizeOffer> prizeOffer{{"TreasurefaseUsePanel", "TreasurefaseUsePanel", "OnekeyItemPanle"}};

} // namespace
