/*
 * Covers trading between players: the trade bank's offers, the player's own listings, market
 * stalls and direct trade requests. Cases change the shared listings or item store directly and
 * then send the notice that makes an open screen read them again, so the data must be changed
 * before the notice. Many of them look at the time between a request and its answer: the request
 * is taken from the host, something else happens, and serve() or finish() brings the answer
 * afterwards. Selections and items on sale are expected to be tracked by iid, since rows and slots
 * can be taken over by others.
 */
#include "taps.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/trade_requests.h"
#include "logic/items/useritem_fun.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"
#include "play.h"

#include <algorithm>

using namespace EntityProp;
using CommonFunc::getItemCount;

namespace {

constexpr const char *offers = "TradeBankPurchasePanel", *selling = "TradeBankSellPanel",
                     *stall = "StallMainPanel";

// Returns the stored entries themselves, so a case can add or erase listings as a server update
// would. Adding or erasing invalidates references to single entries.
std::vector<TradeBankList::Entry>& listings(int type) { return (*gdTradeBankitemData)[type].entries; }

// Searches depth first, starting with the node itself, and returns the first label whose text
// matches exactly, or null. Visibility isn't considered.
const Node* labelSaying(const Node& node, const char* text) {
    if (auto* label = dynamic_cast<const Label*>(&node); label && label->text() == text) return label;
    for (const NodePtr& child : node.children())
        if (const Node* found = labelSaying(*child, text)) return found;
    return nullptr;
}

// Taps the first item of the sample role's bag, in any cell of the grid.
void tapPotions(Game& game, const char* screen) {
    const Node* name = labelSaying(game.widget<Panel>(screen, "Panel_Grid"), "金创药");
    REQUIRE(name);
    // A point just inside the name label, which lies within the item's cell.
    game.host.stage.tap(name->toWorld({5, 5}));
}

// Offers the whole stack for 9 in total or apiece, whatever its size, without opening the note.
void price(const ItemPtr& item) { // as the price note does
    msgChange("TradeBankSellPanel", item->idx, ItemProp::Things_nobind_money, 9, item->count);
}

} // namespace

TEST_CASE("the trade bank's listings can be filtered by category and class, and sorted by price") {
    Game game;
    game.reach(offers);
    const auto prices = [&] { return columnOf(game, offers, "ListView_mid", "Label_price"); };
    CHECK(prices() == Texts{"8000", "120", "360", "52000"});
    taps(game, {"Image_price"});
    // The prices form two runs that are sorted separately: falling, 360 and 120, then 52000 and
    // 8000. The next tap turns both runs round, which shows once other classes are listed: 120 to
    // 360, then 200 to 52000.
    CHECK(prices() == Texts{"360", "120", "52000", "8000"});
    taps(game, {"Image_price", "全职业"});
    CHECK(prices() == Texts{"120", "340", "360", "200", "7000", "7600", "8000", "52000"});
    taps(game, {"道具材料"});
    CHECK(prices() == Texts{"12", "30", "260", "500"});
}

TEST_CASE("scrolling to the end loads ten more listings of the chosen class") {
    Game game;
    game.reach(offers);
    g_trade_bank_item_clear(ItemProp::Weapon);
    // Half of the 46 suit the role, so 23 can be listed: two full pages of ten and a rest of
    // three.
    for (int iid = 1; iid <= 46; ++iid) // every second one is for mages
        g_trade_bank_item_addItem(ItemProp::Weapon, 9, iid, iid % 2 ? 101080 : 101180, 1);
    uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
    auto& list = game.widget<ListView>(offers, "ListView_mid");
    std::vector<std::size_t> counts{list.items().size()};
    // More swipes than needed, so that the list is also seen to stop growing at 23.
    for (int swipe = 0; swipe < 8; ++swipe) {
        game.host.stage.touch(TouchPhase::Began, list.toWorld({300, 20}));
        // A short move first, then the long one, as a finger would drag the list upwards.
        game.host.stage.touch(TouchPhase::Moved, list.toWorld({300, 60}));
        game.host.stage.touch(TouchPhase::Moved, list.toWorld({300, 360}));
        game.host.stage.touch(TouchPhase::Ended, list.toWorld({300, 360}));
        game.wait(1);
        // Records a size only when it changes, since not every swipe has to load more.
        if (list.items().size() != counts.back()) counts.push_back(list.items().size());
    }
    CHECK(counts == std::vector<std::size_t>{10, 20, 23});

    uiNotify("HandleMessageTradeBankItemListNotify", "", 0); // after a purchase
    // A refresh keeps the rows loaded so far, while a new order starts again with ten.
    CHECK(list.items().size() == 23);
    game.tap(offers, "Image_price");
    CHECK(list.items().size() == 10);
}

TEST_CASE("part of a listing can be bought, but nothing if its price has changed since the player chose") {
    Game game;
    game.reach(offers);
    const int held = getItemCount(40005);
    taps(game, {"道具材料"});
    game.tap(offers, "Image_ground");
    // The listing holds more than seven, and just the seven chosen are bought.
    taps(game, {"Button_buy", "Key_7", "Key_OK"});
    CHECK(getItemCount(40005) == held + 7);

    game.tap(offers, "Image_ground");
    taps(game, {"Button_buy"});
    game.allSent();
    const std::int64_t chosen = listings(ItemProp::Material).front().iid;
    // The price rises from 500 to 501 while the keyboard is open, so the first OK may not send the
    // purchase; the new price has to be confirmed.
    g_trade_bank_item_ex_addItem(chosen, ItemProp::Item_TradeBank_Price, 501);
    uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
    taps(game, {"Key_OK"});
    CHECK(game.allSent().empty());
    taps(game, {"Key_OK"}); // to the question with the new price
    CHECK(game.sent() == Message(Network::MsgTradeBankBuyItemRequest).int64(chosen).int32(1));
}

TEST_CASE("a listing that is picked while the list is on its way stays selected, unless it is gone") {
    const struct {
        const char *page, *list, *button;
        int type;
    } cases[] = {{offers, "ListView_mid", "Button_buy", ItemProp::Weapon},
                 {"TradeBankBeingonsalePanel", "ListView_list", "Button_lowerframe", ItemProp::Self}};
    for (const auto& is : cases) {
        Game game;
        game.reach(is.page);
        const auto isSelected = [&](std::size_t row) {
            return rowOf(game, is.page, is.list, row).seek("Image_checkbox")->isVisible();
        };
        game.tap(rowOf(game, is.page, is.list, 1));
        std::vector<TradeBankList::Entry>& all = listings(is.type);
        // The new listing pushes the picked one from row 1 to row 2, so a selection kept by row
        // would now mark the wrong listing. It has the sid of the first one, so that it appears
        // under the same filter.
        all.insert(all.begin(), {1, all.front().sid, 1});
        uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
        CHECK(isSelected(2));
        CHECK_FALSE(isSelected(1));
        game.tap(is.page, is.button);
        // Buying opens the keyboard and taking off sends a request; either shows that the button
        // still has a listing to work on.
        CHECK((game.host.tips.seek("Key_OK") || !game.allSent().empty()));

        // Erases the picked listing, now the second entry. The selection must vanish and not pass
        // to a neighbour.
        all.erase(all.begin() + 1);
        uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
        CHECK_FALSE(isSelected(1));
    }
}

TEST_CASE("a listing that was taken off leaves the list, also if another one has been selected since") {
    constexpr const char* own = "TradeBankBeingonsalePanel";
    Game game;
    game.reach(own);
    const std::int64_t first = listings(ItemProp::Self).front().iid;
    listings(ItemProp::Self).push_back({1, 40005, 1});
    uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
    game.tap(rowOf(game, own, "ListView_list", 1));
    game.tap(own, "Button_lowerframe");
    game.tap(rowOf(game, own, "ListView_list", 2));
    // The answer carries the iid of the first listing, so that one has to go although the second
    // is selected by now.
    finish("HandleMessageTradeBankSetItemOffResponse", 1110, first);
    CHECK(game.widget<ListView>(own, "ListView_list").items().size() == 1);
    game.allSent();
    game.tap(own, "Button_lowerframe");
    // The second listing is still selected and is named by its iid, 1.
    CHECK(game.sent() == Message(Network::MsgTradeBankSetItemOffRequest).int64(1));
}

TEST_CASE("an item can be priced, put on sale and taken off sale") {
    Game game;
    game.reach(selling);
    tapPotions(game, selling);
    // Chooses the currency before the price, because a change of currency clears the price.
    taps(game, {"CheckBox2", "Image_Info_0", "Key_9", "Key_OK", "Button_12", "Button_put_sell"});
    // The whole stack of 20 has left the bag, and comes back in full at the end.
    CHECK(getItemCount(50017) == 0);
    taps(game, {"Button_page_3"});
    constexpr const char* own = "TradeBankBeingonsalePanel";
    CHECK(columnOf(game, own, "ListView_list", "Label_price") == Texts{"15", "9"});
    game.tap(*game.widget<ListView>(own, "ListView_list").items()[1]);
    taps(game, {"Button_lowerframe"});
    CHECK(wasTold(game, "下架成功!"));
    CHECK(columnOf(game, own, "ListView_list", "Label_price") == Texts{"15"});
    CHECK(getItemCount(50017) == 20);
}

TEST_CASE("equipment that is taken off sale or bought back is as strong as before, and a jade as full") {
    using namespace ItemAttribute;
    // Puts the item on sale and takes it off again without any screen. The list is requested in
    // between because the listing's iid is needed, and the newest listing is the last entry.
    const auto trade = [](const ItemPtr& item) {
        serve(Message(Network::MsgTradeBankSetItemOnRequest)
                  .int16(1)
                  .int64(item->iid)
                  .int32(1)
                  .int32(9)
                  .int8(ItemProp::Things_gold));
        serve(Message(Network::MsgTradeBankGetItemListRequest).int8(ItemProp::Self).int64(0));
        serve(Message(Network::MsgTradeBankSetItemOffRequest).int64(listings(ItemProp::Self).back().iid));
    };
    const auto sell = [](const ItemPtr& item) {
        serve(Message(Network::MsgItemOperationRequestSell).int64(item->iid).int16(1));
        serve(Message(Network::MsgShopBackBuyItemRequest).int64(item->iid));
    };
    Game game;
    // The two lambdas have different types, and std::function gives them a common one to loop
    // over.
    for (const auto& return_ : {std::function(trade), std::function(sell)})
        for (const auto& [sid, key, value] :
             {std::tuple{103060, Item_EnhanceLevel, 9}, {50212, Item_ExpStore, 500000}}) {
            CAPTURE(sid);
            // Removes pieces of this kind from the sample bag, so that exactly two are there
            // afterwards.
            game.take(sid, getItemCount(sid));
            const ItemPtr item = game.give(sid);
            setItemValue(*item, key, value);
            // A second, plain piece of the same kind shows whether the returned item's value lands
            // on the wrong one.
            const ItemPtr other = game.give(sid);
            return_(item);
            CHECK(getItemCount(sid) == 2);
            const std::vector<ItemPtr> items = gdUserItem.items();
            const auto kept = std::ranges::count_if(items, [&](const ItemPtr& each) {
                return each->sid == sid && each->count == 1 && each->value(key) == value;
            });
            // Exactly one piece has the value: it was neither lost nor given to both.
            CHECK(kept == 1);
            CHECK(other->value(key) == 0);
        }
}

TEST_CASE("lists that the trade bank has shown before appear at once, also if they aren't sent again") {
    constexpr const char *frame = "TradeBankPanel", *own = "TradeBankBeingonsalePanel";
    Game game;
    game.reach(offers);
    taps(game, {"道具材料", "Button_page_3"});
    // From here on no list arrives, so what the screens show must be what they kept from the first
    // visit.
    game.host.answers = false;
    const auto prices = [&](const char* page, const char* list) {
        return columnOf(game, page, list, "Label_price");
    };
    game.tap(frame, "Button_page_3");
    CHECK(prices(own, "ListView_list") == Texts{"15"});
    gdOtherUserItem.clear(); // as when the player looks at somebody's equipment
    game.tap(own, "Image_frame");
    CHECK(game.called("showItemTipsBySidSoul 50154 0 0 0 0"));
    game.tapOutside();
    game.tap(frame, "Button_page_1");
    CHECK(prices(offers, "ListView_mid") == Texts{"8000", "120", "360", "52000"});
    game.tap(offers, "道具材料");
    // The order in which the listings came, not sorted by price.
    CHECK(prices(offers, "ListView_mid") == Texts{"500", "12", "30", "260"});
}

TEST_CASE("listings are put on sale and taken off once, and can be again after the answer") {
    Game game;
    // Switches the answers off first, because taps() leaves them on and the second tap must come
    // before the answer.
    const auto tapTwice = [&game](const char* screen, const char* button) {
        game.host.answers = false;
        for (int tap = 0; tap < 2; ++tap) game.tap(screen, button);
        return game.sent().id;
    };
    game.reach("TradeBankSellNote");
    taps(game, {"Image_Info_0", "Key_9", "Key_OK", "Button_12"});
    CHECK(tapTwice(selling, "Button_put_sell") == Network::MsgTradeBankSetItemOnRequest);

    constexpr const char* own = "TradeBankBeingonsalePanel";
    taps(game, {"Button_page_3"});
    game.tap(rowOf(game, own, "ListView_list", 1));
    game.allSent();
    for (int attempt = 0; attempt < 2; ++attempt) {
        CHECK(tapTwice(own, "Button_lowerframe") == Network::MsgTradeBankSetItemOffRequest);
        // After the refusal the list is requested again, and the next attempt shows that the
        // button has been released.
        finish("HandleMessageTradeBankSetItemOffResponse", 247);
        CHECK(game.sent().id == Network::MsgTradeBankGetItemListRequest);
    }
}

TEST_CASE("an item on a stall is bought once until the stall is shown again") {
    Game game;
    game.reach("StallBuyNote");
    // The values with which the note was opened, so that it can be opened again for the same item.
    const Event opening = eventRecord("ui_open");
    for (int purchase = 0; purchase < 2; ++purchase) {
        game.tap("StallBuyNote", "Button_buy");
        game.open("StallBuyNote", opening.value(2), opening.value(3), opening.value(4));
    }
    CHECK(game.sent().id == Network::MsgBuyEntityMarketThingRequest);
    // Fresh data about the stall lifts the block on a second purchase; reopening the note did not.
    msgChange("MsgEntityMarketInfoNotify");
    game.tap("StallBuyNote", "Button_buy");
    CHECK(game.sent().id == Network::MsgBuyEntityMarketThingRequest);
}

TEST_CASE("the items of a refused sale return to the grid") {
    Game game;
    game.reach("TradeBankSellNote");
    taps(game, {"Image_Info_0", "Key_OK", "Button_12"});
    CHECK(sharedState->TradeBankSellList.size() == 1);
    game.host.answers = false;
    game.tap(selling, "Button_put_sell");
    g_dispatcherEvent("msg_finish", "HandleMessageTradeBankResponse", "", {247});
    tapPotions(game, selling);
    // The tap opens the price note for the potions again, which is possible only if they are back
    // in the grid.
    CHECK(dataOfEvent("ui_open", 2) == 50017);
}

TEST_CASE("an item that is priced while others are put on sale stays in the list") {
    Game game;
    game.reach(selling);
    price(game.give(40077));
    game.tap(selling, "Button_put_sell");
    // The request is held back, so the second item is priced before the first sale is answered.
    const Message sale = game.sent();
    const ItemPtr added = game.give(50017);
    price(added);
    serve(sale);
    // The answer removes what the request contained and leaves the item that was added later.
    CHECK(sharedState->TradeBankSellList == std::vector{added->iid});
}

TEST_CASE("an answer after more than ten seconds takes out only what is no longer in the bag") {
    Game game;
    game.reach(selling);
    price(game.give(40077));
    game.tap(selling, "Button_put_sell");
    const Message sale = game.sent();
    const ItemPtr added = game.give(50017);
    price(added);
    // After this wait an answer is no longer matched to the sale; the bag decides what leaves the
    // list.
    game.wait(11);
    finish("HandleMessageTradeBankResponse"); // to a purchase
    // Both items are still in the bag, so an answer that belongs to a purchase removes neither.
    CHECK(sharedState->TradeBankSellList.size() == 2);
    serve(sale);
    CHECK(sharedState->TradeBankSellList == std::vector{added->iid});
}

TEST_CASE("only the item that was priced is put on sale") {
    Game game;
    game.reach("TradeBankSellNote");
    const ItemPtr priced = gdUserItem.byIid(dataOfEvent("ui_open", 4).num());
    taps(game, {"Image_Info_0", "Key_OK"});
    // Same slot, different iid: confirming the note must not offer the item that is there now.
    g_all_user_item_create(priced->idx); // another item has taken its slot
    g_set_user_item_iid(priced->idx, 987654);
    taps(game, {"Button_12", "Button_put_sell"});
    CHECK(sharedState->TradeBankSellList.empty());
    CHECK(game.allSent().empty());
}

TEST_CASE("a price note closes together with its window") {
    for (const auto& [window, note] :
         {std::pair{selling, "TradeBankSellNote"}, {stall, "StallSellNote"}, {"StallBuy", "StallBuyNote"}}) {
        CAPTURE(std::string(note));
        Game game;
        game.reach(note);
        // Closes the window behind the note and not the note itself.
        game.host.screen(window)->close();
        CHECK_FALSE(game.isOpen(note));
    }
}

TEST_CASE("changing the currency clears the price, and nothing is sold without one") {
    Game game;
    game.reach("StallSellNote");
    // The 5 is entered before the currency changes, so by the time of confirming there is no price
    // left.
    taps(game, {"Image_Info_0", "Key_5", "Key_OK", "CheckBox2", "Button_12"});
    CHECK(wasTold(game, "请输入货物价格!"));
    CHECK(game.allSent().empty());
    CHECK(game.isOpen("StallSellNote"));
}

TEST_CASE("a stall opens in its area, sells, logs the buyer and closes") {
    Game game;
    game.reach(stall);
    taps(game, {"Button_41", "传送"});
    CHECK(game.called("teleportToMap 3 108 147"));
    // The first visit ended with the journey to the stall area; now the same button opens the
    // stall.
    game.reach(stall);
    taps(game, {"Button_41"});
    tapPotions(game, stall);
    taps(game, {"上架", "Image_Info_0", "Key_8", "Key_OK", "Button_12"});
    CHECK(game.text(stall, "Label_ItemName") == "金创药");
    // Time for a buyer of the sample server to come by.
    game.wait(9);
    taps(game, {"Button_39"});
    const auto& line = dynamic_cast<RichText&>(*game.widget<Label>("StallLog", "Label_13").children().at(0));
    // Compares just the end of the line, as the part before it isn't fixed by this case.
    CHECK(plainText(line.runs()).ends_with("花了8金币购买了1个金创药"));
    taps(game, {"Button_15", "Button_40", "收摊"});
    CHECK_FALSE(game.isOpen(stall));
    // One of the 20 was sold, and nothing stayed behind in the closed stall.
    CHECK(getItemCount(50017) == 19);
}

TEST_CASE("an open stall window follows the stall and its goods, whenever the server sends them") {
    Game game;
    game.reach(stall);
    const auto& slot = game.widget<Widget>(stall, "Image_1");
    // Opens the stall by its property alone, as a server update would, with the window already
    // shown.
    setProp(attr_market_state, 1);
    CHECK_FALSE(game.isShown(stall, "Button_41"));
    CHECK(game.isShown(stall, "Button_40"));
    const ItemPtr good = placeItem({ItemProp::Market_Bag_Start, 40005, 3});
    game.wait(0.1);
    CHECK(wordsIn(slot).find("3|") != std::string::npos);
    // Changes the count in the item store; the slot must follow within a moment without a new
    // event from here.
    g_set_user_item_count(good->idx, 2);
    game.wait(0.1);
    CHECK(wordsIn(slot).find("2|") != std::string::npos);
}

TEST_CASE("a stall shows and counts more than five items") {
    Game game;
    for (int k = 0; k < 9; ++k) placeItem({ItemProp::Market_Bag_Start + k, 40005});
    game.reach("StallSellNote");
    CHECK(game.widget<Widget>(stall, "Image_9").seek("Label_ItemName")->isVisible());
    taps(game, {"Image_Info_0", "Key_OK", "Button_12"});
    // The last field is the place in the stall: nine are taken, so the item goes to the tenth.
    CHECK(game.sent() == Message(Network::MsgMarketSetItemRequest)
                             .int64(gdUserItem.at(1)->iid)
                             .int32(attr_nobind_money)
                             .int32(1)
                             .int32(20)
                             .int32(10));
}

TEST_CASE("an item in another player's stall is bought through its dialog") {
    Game game;
    game.reach("StallBuy");
    const int held = getItemCount(40077);
    game.tap("StallBuy", "Image_icon");
    taps(game, {"Button_Offer", "Key_3", "Key_OK", "Button_buy"});
    CHECK(getItemCount(40077) == held + 3);
    CHECK(game.text("StallBuy", "Label_Money_0") == "35600");
}

TEST_CASE("a player who views their own stall can take an item back, but not buy it") {
    Game game;
    game.reach("StallBuy");
    // The last argument marks the stall as the player's own, which turns the tip's offer to buy
    // into one to take the item back.
    msgChange("MsgEntityMarketInfoNotify", 0, 1);
    game.tap("StallBuy", "Image_icon");
    CHECK(dynamic_cast<Button&>(*game.host.tips.seek("Button_Offer")).title() == "下架");
}

TEST_CASE("tapping the trade request icon accepts the first request and drops the others") {
    Game game;
    way::drawer("收到交易请求")(game.host);
    // A second request is waiting behind the one from 7003.
    g_trade_request_data_add(9, "北辰");
    game.wait(1);
    CHECK(game.allSent().empty());
    taps(game, {"Button_TradeRequest"});
    // The reply goes to 7003, who asked first; the other request is dropped without a message.
    CHECK(game.sent() == Message(Network::MsgItemTradeOperationReply).int32(7003).int32(1));
    CHECK(g_trade_request_data_size() == 0);
    CHECK_FALSE(game.isOpen("TradeApplyListPanel"));
}
