// The three pages of the trade bank: the items on sale, the items that the player is about to list, and the
// player's own listings.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/trade_bank_items.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/shared_state.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/level_badge.h"
#include "screens/parts/row_selection.h"
#include "screens/parts/tips_panel.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace ItemProp;
using Listing = TradeBankList::Entry;

constexpr const char *listChanged = "HandleMessageTradeBankItemListNotify",
                     *answered = "HandleMessageTradeBankResponse",
                     *takenOff = "HandleMessageTradeBankSetItemOffResponse";

// Price, currency and expiry time are kept apart from the listing, under its iid. priceOf(),
// costsIngots() and timeLeft() therefore give the current values even for a Listing that was
// copied earlier, which buy() relies on to notice a changed price.
const Numbers& valuesOf(const Listing& listing) { return (*gdTradeBankitemExData)[listing.iid]; }
std::int64_t priceOf(const Listing& listing) { return valuesOf(listing)[Item_TradeBank_Price]; }
bool costsIngots(const Listing& listing) {
    return valuesOf(listing)[Item_TradeBank_MoneyType] == Things_gold;
}
std::vector<Listing>& listingsOf(int type) { return (*gdTradeBankitemData)[type].entries; }

void requestList(int type) {
    sendRequest(Message(Network::MsgTradeBankGetItemListRequest)
                    .int8(type)
                    .int64((*gdTradeBankitemData)[type].version));
}

void showIcon(Widget& board, std::int64_t item, std::int64_t count, const Numbers& values, Callback tapped) {
    // The tap is set first, so it is there even for an item without an icon. The badges go on the
    // icon and must be added before it is moved to the board.
    board.onTap(std::move(tapped));
    NodePtr icon = CommonFunc::getItemIcon(item, count);
    if (!icon) return;
    showBadge(*icon, Badge::Soul, values[Item_SoulLevel]);
    showBadge(*icon, Badge::Spirit, values[Item_SpiritLevel]);
    placeIcon(board, std::move(icon));
}

std::string timeLeft(const Listing& listing) {
    // The result is hours and whole minutes: 7500 seconds give 02:05, and 59 seconds give 00:00. A
    // listing past its time shows 00:00 too, since a negative number is raised to 0.
    std::int64_t seconds = valuesOf(listing)[Item_TradeBank_ExpireTime] - CommonFunc::getWorldTime();
    if (seconds < 0) Log::info("subTime < 0 ");
    seconds = std::max<std::int64_t>(seconds, 0);
    return format("%02d:%02d", seconds / Seconds::hour, seconds % Seconds::hour / 60);
}

// Rows of listings, of which one can be selected. It stays selected when the rows are filled again.
class ListingPage : public Screen {
protected:
    ListingPage(const OpenArgs& open, const char* listName) : Screen(open), list(find<ListView>(listName)) {}

    void clearRows() {
        // lastPicked stays, and through it addRow() selects the same listing again. If that
        // listing is not among the new rows, selected stays empty and the buttons that need it do
        // nothing.
        selected.reset();
        list.clear();
    }

    void addRow(const Listing& listing, std::size_t position, Callback showTip) {
        Widget& row = list.addItem();
        showIcon(find<Widget>("Image_frame", &row), listing.sid, listing.count, valuesOf(listing),
                 std::move(showTip));
        find<Label>("Label_name", &row).setText(gdItems[listing.sid]["name"].text());
        find<Label>("Label_price", &row).setNumber(priceOf(listing));
        find<Label>("Label_time", &row).setText(timeLeft(listing));
        find<Image>("Image_yuanbao", &row).setVisible(costsIngots(listing));
        find<Image>("Image_goldcoin", &row).setVisible(!costsIngots(listing));
        if (auto* ground = dynamic_cast<Image*>(&row); ground && position % 2 == 0)
            ground->setPicture("rank_long_bg2.png");
        // The callback keeps a copy, since the vector that holds the listing may be refilled or
        // shortened later.
        selection.offer(row, [this, listing] {
            selected = listing;
            lastPicked = listing.iid;
        });
        if (listing.iid != lastPicked) return;
        selection.select(row);
        selected = listing;
    }

    ListView& list;
    std::optional<Listing> selected;

private:
    RowSelection selection{"Image_checkbox"};
    std::int64_t lastPicked = 0;
};

constexpr struct Category {
    int type;
    const char* name;
} categories[] = {
    {Weapon, "武器"}, {Cloth, "衣服"}, {Jewelry, "首饰"}, {Armor, "防具"}, {Material, "道具材料"}};
// The place in this list plus 1 is the class number: job 2 shows classes[1]. The last entry means
// no filter, and its number must agree with allClasses.
constexpr const char* classes[] = {"战士", "法师", "道士", "全职业"};

// Shows the listings of one type, filtered by class and sorted by price. They go from the shared
// data into working, and from there into rows, ten more each time the end of the list is reached.
// choose() and turnOrder() start again at the top, whereas a refresh caused by an event keeps
// rowLimit, so rows already loaded do not disappear.
class TradeBankPurchasePanel final : public ListingPage {
public:
    explicit TradeBankPurchasePanel(const OpenArgs& open) : ListingPage(open, "ListView_mid") {
        offerHelp(find<Button>("Button_help"), *this, 134);
        find<Widget>("Image_price").onTap([this] { turnOrder(); });
        find<Button>("Button_buy").onTap([this] { askForCount(); });
        list.onEnd([this] {
            rowLimit += batch;
            addItemListView();
        });
        choose(categories[0].type, 1);
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_notify", listChanged) || event.is("msg_finish", takenOff)) refreshTradeItem();
        if (event.is("msg_finish", answered)) {
            // With value 0 the data at hand are drawn again. With any other value the list is
            // asked for, and drawn when listChanged comes.
            if (event.value(1).num() == 0)
                refreshTradeItem();
            else
                requestList(type);
        }
        if (event.is("ui_msg", "NumberBoard") && event.value(2) == countTag) buy(event.value(1).num());
    }

private:
    enum class Order { AsSent, Up, Down };
    static constexpr int countTag = 8888, allClasses = 4, tooFewCoins = 2001, tooFewIngots = 2002;
    static constexpr std::size_t batch = 10;

    // Builds the menu anew: the chosen category is followed by its four class buttons, except for
    // Material, which has none. The callbacks may refer to category because the array lasts as
    // long as the program.
    void choose(int chosenType, int chosenClass) {
        type = chosenType;
        job = chosenClass;
        showFromTop();
        menu.clear();
        for (const Category& category : categories) {
            addChoice("Button_mark", category.name, category.type == type).onTap([this, &category] {
                choose(category.type, 1);
            });
            if (category.type != type || type == Material) continue;
            for (int number = 1; number <= allClasses; ++number)
                addChoice("Button_smallmark", classes[number - 1], number == job).onTap([this, number] {
                    choose(type, number);
                });
        }
        refreshTradeItem(); // the server may not send an unchanged list again
        requestList(type);
    }

    Widget& addChoice(const char* model, const char* name, bool isChosen) {
        Widget& button = menu.addItem(find<Button>(model, &models).clone());
        button.setName(name);
        button.setFocused(isChosen);
        find<Label>("Label_names", &button).setText(name);
        return button;
    }

    void turnOrder() {
        // The first tap gives Down and later ones alternate; the order in which the list was sent
        // does not come back.
        order = order == Order::Down ? Order::Up : Order::Down;
        showFromTop();
        find<Image>("Image_lower").setRotation(order == Order::Up ? 180 : 0);
        refreshTradeItem();
    }

    void showFromTop() {
        rowLimit = batch;
        list.scrollTo({});
    }

    void refreshTradeItem() {
        clearRows();
        // Works on a copy, so sorting leaves the shared list in its own order.
        working = listingsOf(type);
        if (order != Order::AsSent)
            std::ranges::stable_sort(working, {}, [this](const Listing& listing) {
                // false sorts before true, so ingot prices come first in both orders. Going down,
                // ingots 50, ingots 80 and coins 900 get the keys (false, -50), (false, -80) and
                // (true, -900), and appear as 80, 50, 900.
                return std::pair(!costsIngots(listing),
                                 order == Order::Up ? priceOf(listing) : -priceOf(listing));
            });
        cursor = 0;
        addItemListView();
    }

    // Goes on where the last call stopped. Skipped listings move cursor but take no row: if 3 of
    // the first 13 are of another class, a limit of 10 is reached with cursor at 13.
    void addItemListView() {
        while (list.items().size() < rowLimit && cursor < working.size()) {
            const Listing& listing = working[cursor++];
            if (type != Material && job != allClasses && gdItems[listing.sid]["class"].num() != job) continue;
            addRow(listing, cursor,
                   [iid = listing.iid] { CommonFunc::showTreadBankItemTipsByIid(iid, TipsType::TAG_Tips); });
        }
    }

    auto terms() const { return std::tuple(selected->iid, priceOf(*selected), costsIngots(*selected)); }

    void askForCount() {
        if (!selected) return;
        agreed = terms();
        CommonFunc::showNumberBoard(selected->count, countTag, priceOf(*selected),
                                    SystemFunc::getString("ui_setting_protect_buyprice"));
    }

    // The rows may change while the number board is open. If the player agreed to a price of 50
    // and it is now 60, or another row has been picked, the terms differ and the board opens again
    // instead of a request being sent. A total equal to the player's money is enough.
    void buy(std::int64_t count) {
        if (count <= 0 || !selected) return; // the listing may be gone
        if (terms() != agreed) return askForCount();
        const bool inIngots = costsIngots(*selected);
        if (priceOf(*selected) * count <=
            HeroData::getProp(inIngots ? EntityProp::attr_gold : EntityProp::attr_money))
            return sendRequest(
                Message(Network::MsgTradeBankBuyItemRequest).int64(selected->iid).int32(count));
        uiNotify("", "", inIngots ? tooFewIngots : tooFewCoins);
        if (inIngots) openScreen("RechargePanel");
    }

    ListView& menu = find<ListView>("ScrollView_dropdownbox");
    Panel& models = find<Panel>("Panel_Models");
    int type = 0, job = 0;
    Order order = Order::AsSent;
    std::vector<Listing> working;
    std::size_t cursor = 0; // the next listing to look at
    std::size_t rowLimit = batch;
    std::tuple<std::int64_t, std::int64_t, bool> agreed; // what the open number board is about
};

// Shows the player's own listings, first from the data at hand and again when a newer list comes.
// A listing leaves the rows when the answer says that it is off, not when the button is tapped.
class TradeBankBeingonsalePanel final : public ListingPage {
public:
    explicit TradeBankBeingonsalePanel(const OpenArgs& open) : ListingPage(open, "ListView_list") {
        find<Button>("Button_lowerframe").onTap([this] {
            if (selected) sendOnce(Message(Network::MsgTradeBankSetItemOffRequest).int64(selected->iid));
        });
        refreshTradeItem();
        requestList(Self);
    }

    void onEvent(const Event& event) override {
        if (event.is("ui_notify", listChanged)) return refreshTradeItem();
        if (event.name != "msg_change" && event.name != "msg_finish") return;
        if (event.source == answered) refreshTradeItem();
        if (event.source != takenOff) return;
        // With the code isOff the listing is removed here, without asking for the list. Another
        // code asks for it, but only under msg_finish.
        if (event.value(1) == isOff)
            drop(event.value(2).num());
        else if (event.name == "msg_finish")
            requestList(Self);
    }

private:
    static constexpr int isOff = 1110;

    void drop(std::int64_t iid) {
        // Erases from the shared data, so later drawings leave the listing out as well. A second
        // notice for the same iid finds nothing and redraws nothing.
        if (std::erase_if(listingsOf(Self), [iid](const Listing& one) { return one.iid == iid; }))
            refreshTradeItem();
    }

    void refreshTradeItem() {
        clearRows();
        for (std::size_t position = 1; const Listing& listing : listingsOf(Self))
            addRow(listing, position++, [iid = listing.iid] {
                // Looking at another player's equipment removes these records.
                const ItemPtr item = gdOtherUserItem.byIid(iid);
                if (item) return CommonFunc::showItemTipsByIndex(item->idx, TipsType::TAG_Tips, false);
                CommonFunc::showTreadBankItemTipsByIid(iid, TipsType::TAG_Tips);
            });
    }
};

// Gathers items in pending and puts them on sale with one request. PriceNote sends each item as an
// event to pick(), putOnSale() sends them all, and the answer takes them out. Every change of
// pending must be followed by redraw(), which brings the rows, TradeBankSellList and the bag grid
// into line.
class TradeBankSellPanel final : public Screen {
public:
    explicit TradeBankSellPanel(const OpenArgs& open) : Screen(open) {
        // The shared list outlives the panel. It is cleared before the grid is built, or items
        // from an earlier visit would still be left out.
        sharedState->TradeBankSellList.clear();
        showBagGrid(find<Panel>("Panel_Grid"),
                    {6, 5, 224, SortBagType::Trade_Bank_Sell_Bag, BagType::Bag_Type_Trade_bank_Cell});
        find<Button>("Button_put_sell").onTap([this] { putOnSale(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "TradeBankSellPanel")) pick(event);
        if (!event.is("msg_finish", answered)) return;
        // With the request at hand, just the items named in it are taken out. An answer to another
        // request, such as a purchase, changes nothing here.
        if (!answeredRequest())
            takeOutSold();
        else if (answersRequest(Network::MsgTradeBankSetItemOnRequest))
            takeOut(*answeredRequest());
    }

private:
    static constexpr std::size_t fieldsOfItem = 4; // in the request, after the number of items

    void onClosed() override { closeScreen("TradeBankSellNote"); }

    struct Pending {
        ItemPtr item;
        std::int64_t money, price, count;
    };

    void takeOut(const Message& sale) {
        // Field 0 is the number of items, and four fields follow for each, its iid first, so the
        // iids of three items are at 1, 5 and 9. Items picked after the request was sent are not
        // in it and stay pending.
        for (std::size_t field = 1; field < sale.fields.size(); field += fieldsOfItem)
            std::erase_if(pending, [iid = sale.fields[field].value.num()](const auto& entry) {
                return entry.second.item->iid == iid;
            });
        redraw();
    }

    // An answer that comes too late to be matched to its request may also be about a purchase.
    void takeOutSold() {
        // An item no longer in the bag counts as listed; one still there stays pending.
        std::erase_if(pending, [](const auto& entry) { return !bagItem(entry.second.item->iid); });
        redraw();
    }

    // The values are in the order in which handToSellPage() sends them: index, currency, price and
    // count.
    void pick(const Event& note) {
        const ItemPtr item = gdAllUserItem[static_cast<int>(note.value(1).num())];
        if (!item) return;
        pending.emplace(item->position,
                        Pending{item, note.value(2).num(), note.value(3).num(), note.value(4).num()});
        redraw();
    }

    // The bag grid leaves out the pending items.
    void redraw() {
        list.clear();
        sharedState->TradeBankSellList.clear();
        // A button may hold its iterator, because a multimap keeps iterators valid when other
        // entries come or go. After an erasure redraw() replaces all the rows, so no button is
        // left with the erased one.
        for (auto entry = pending.begin(); entry != pending.end(); ++entry) {
            sharedState->TradeBankSellList.push_back(entry->second.item->iid);
            find<Button>("Button_cancel", &addRow(entry->second)).onTap([this, entry] {
                pending.erase(entry);
                redraw();
            });
        }
        // Has to come last, since the grid depends on the finished TradeBankSellList.
        redrawGrids();
    }

    Widget& addRow(const Pending& entry) {
        Widget& row = list.addItem();
        const std::int64_t item = entry.item->sid;
        showIcon(find<Widget>("Image_goods_icon", &row), item, entry.count, entry.item->data,
                 [item] { CommonFunc::showItemTips(item, false, TipsType::TAG_Tips); });
        find<Label>("Label_goods_name", &row).setText(gdItems[item]["name"].text());
        find<Label>("Label_money", &row).setNumber(entry.price);
        find<Image>("Image_money_icon", &row).setVisible(entry.money == Things_gold);
        find<Image>("Image_goldcoin", &row).setVisible(entry.money != Things_gold);
        return row;
    }

    void putOnSale() {
        if (pending.empty()) return;
        Message request(Network::MsgTradeBankSetItemOnRequest);
        request.int16(std::ssize(pending));
        // takeOut() relies on these four fields and on iid being the first. The entries stay in
        // pending until an answer comes.
        for (const auto& [position, entry] : pending)
            request.int64(entry.item->iid).int32(entry.count).int32(entry.price).int8(entry.money);
        sendUnlessPending(Network::MsgTradeBankSetItemOnRequest, request);
    }

    ListView& list = find<ListView>("ListView_goods");
    std::multimap<int, Pending> pending; // by place in the bag
};

const ScreenOf<TradeBankPurchasePanel> purchase{"TradeBankPurchasePanel"};
const ScreenOf<TradeBankBeingonsalePanel> onSale{"TradeBankBeingonsalePanel"};
const ScreenOf<TradeBankSellPanel> selling{"TradeBankSellPanel"};

} // namespace
