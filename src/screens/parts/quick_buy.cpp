/*
 * Fills a purchase pop-up from an offer and keeps the money shown in it current. The constructor
 * writes the money, sets the row template and adds one numbered row per item; a row's button hands
 * its item and number back to the offer's `buy`. After that, money events and answers to the
 * offer's functions rewrite the two money labels, while the rows stay as they were built.
 */
#include "screens/parts/quick_buy.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/quality.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/news.h"
#include "screens/parts/own_role.h"

#include <algorithm>

// The base class is built before `offer`, so `offered.layout` is read before the move empties
// `offered`.
QuickBuy::QuickBuy(const OpenArgs& open, QuickOffer offered)
    : Screen(open, *offered.layout ? offered.layout : open.info.layout), offer(std::move(offered)) {
    showMoney();
    // addRow() calls addItem() without naming a widget, so the row template has to be set before
    // the loop.
    find<ListView>("ListView_baowu").setModel(loadWidget("BaoWuoBuyItem"));
    int number = 0;
    for (const std::int64_t item : offer.items) addRow(item, ++number);

    // A layout may lack this button, hence seek() and the null check. The lambda copies the flag
    // and needs nothing else from the pop-up.
    if (auto* recharge = dynamic_cast<Button*>(seek("Button_buy")))
        recharge->onTap([closesMain = offer.rechargeClosesMain] {
            openScreen("RechargePanel");
            if (closesMain) closeMainPanel();
        });
    const auto leave = [this] {
        close();
        if (offer.closeShowsMain) showMainInterface();
    };
    find<Button>("Button_exit").onTap(leave);
    if (offer.coverCloses) find<Widget>("Button_Cover").onTap(leave);
}

void QuickBuy::addRow(std::int64_t item, int number) {
    const Value goods = gdItems[item];
    Widget& row = find<ListView>("ListView_baowu").addItem();
    showItem(find<Widget>("Image_icon", &row), {item, 1}, {.tip = TipsType::TAG_Tips});
    auto& name = find<Label>("Label_name", &row);
    name.setText(goods["name"].text());
    if (const auto colour = colourOfClass(goods["item_color"]); colour && offer.coloursNames)
        name.setColour(*colour);
    find<Label>("Label_price", &row).setNumber(offer.price.value_or(goods["shopprice"].num()));
    auto& buy = find<Button>("Button_buy_use", &row);
    if (*offer.caption) buy.setTitle(offer.caption);
    buy.onTap([this, item, number] { offer.buy(*this, item, number); });
}

void QuickBuy::showMoney() {
    find<Label>("Label_yuanbao").setNumber(ownIngots());
    find<Label>("Label_lijuan").setNumber(HeroData::getProp(EntityProp::attr_coupon));
}

void QuickBuy::onEvent(const Event& event) {
    if (isFrom(event, "msg_change", {"PROPSDATANOTIFY_ATTR_RECHARGE_MONEY", "update_player_money"}))
        showMoney();
}

void QuickBuy::onAnswer(int function, int) {
    // The answer's result is ignored: the labels are rewritten whether or not the request
    // succeeded.
    if (std::ranges::count(offer.functions, function)) showMoney();
}

std::vector<std::int64_t> itemsIn(const Value& list) {
    std::vector<std::int64_t> items;
    for (const Value& item : list.list()) items.push_back(item.num());
    return items;
}

Value itemList(std::initializer_list<std::int64_t> items) {
    Value list = Value::table();
    // Keys start at 1 and length() + 1 appends, so {7, 9} becomes 1 = 7 and 2 = 9.
    for (const std::int64_t item : items) list.set(list.length() + 1, item);
    return list;
}
