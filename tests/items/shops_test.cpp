/*
 * Plays through the shops as a player would: open a shop, tap an item, enter a count on the number
 * keyboard and look at the purse, the bag and the stock label. Requests are answered by the sample
 * server while host.answers is set; cases about slow or late answers leave it off and serve the
 * kept request themselves. World time and the discount windows are shared state that changes
 * prices, so cases that compare prices set the windows first. Recorded calls and notes pile up
 * until they are cleared or taken, which is why several cases empty them before the step they
 * check.
 */
#include "taps.h"

#include "core/common_func.h"
#include "host/sample/server.h"
#include "logic/guild/guild_data.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_limits.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "play.h"
#include "screens/shops/goods_page.h"

using namespace EntityProp;
using CommonFunc::getItemCount;

namespace {

constexpr const char* mall = "CommonShopGoods1";
using Notes = std::vector<std::string>;

// Sets the end of both discount windows to 0, which is long past. The last argument picks the
// field: 0 is the start of a window and 1 its end.
void endDiscounts() {
    for (const int window :
         {WorldProp::prop_world_doubleeleven, WorldProp::prop_world_happynewyear_secreatstore})
        setWorldData(window, 0, 1);
}
// The start of 1 is long past and the end is a minute ahead, so the discount runs at once and ends
// while a case waits.
void beginMinuteOfDiscount() {
    setWorldData(WorldProp::prop_world_doubleeleven, 1, 0);
    setWorldData(WorldProp::prop_world_doubleeleven, CommonFunc::getWorldTime() + 60, 1);
}

// Opens the mall at a tab, and with a sid also at that item. The answers must be switched on
// before the screen opens, or its first request would stay unanswered and the page empty.
void openMall(Game& game, int tab, int item = 0) {
    endDiscounts();
    game.host.answers = true;
    game.open("ShopPanel", tab, item);
    game.wait(1);
}

// The OK key exists only while the number keyboard is open, so finding it is enough.
bool asksForCount(Game& game) { return game.host.tips.seek("Key_OK"); }

} // namespace

TEST_CASE("the player buys two of an item in the mall with the number keyboard") {
    Game game;
    endDiscounts();
    game.reach("ShopPanel");
    const int held = getItemCount(51008);
    game.tap(mall, "Button_buy_1");
    taps(game, {"Key_2", "Key_OK"});
    CHECK(getItemCount(51008) == held + 2);
    // Two pieces at 20 each, paid from the sample role's 1280 gold.
    CHECK(game.text("ShopPanel", "Label_Gold") == "1240");

    const std::string sound = "playSound " + std::to_string(SoundEffect::buy);
    CHECK(game.called(sound));
    // Forgets the sound of the successful purchase, which would otherwise hide that the failed one
    // is silent.
    game.host.calls.clear();
    g_dispatcherEvent("msg_finish", "HandleMessageBuyItemInShopResponse", "", {Error::NotEnoughGold});
    CHECK_FALSE(game.called(sound));
}

TEST_CASE("a discount halves the price, rounded up") {
    Game game;
    beginMinuteOfDiscount();
    game.reach(mall);
    // The full price is 5, and half of it, 2.5, is rounded up to 3.
    CHECK(game.text(mall, "lblCurrentNum_3") == "3");
    game.tap(mall, "Button_buy_3");
    CHECK(game.called("showNumberKeyBoard 1 1 3 51001"));
}

TEST_CASE("a tip that is still open when the discount ends sells at the full price") {
    Game game;
    endDiscounts();
    beginMinuteOfDiscount();
    game.reach(mall);
    game.tap(mall, "imgItemBoard_3");
    // One second longer than the discount lasts, with the tip open all the while.
    game.wait(61);
    taps(game, {"Button_Offer"});
    // The third number is the price, and it is 5 again although the tip was opened at 3.
    CHECK(game.called("showNumberKeyBoard 1 1 5 51001"));
}

TEST_CASE("a number keyboard that shows the discounted total closes when the discount ends") {
    Game game;
    endDiscounts();
    beginMinuteOfDiscount();
    game.reach(mall);
    game.host.answers = true;
    game.tap(mall, "Button_buy_3");
    // Still within the minute; the next wait crosses its end.
    game.wait(50);
    CHECK(asksForCount(game));
    game.wait(11);
    CHECK_FALSE(asksForCount(game));
}

TEST_CASE("a limited offer shows how many are left, and is disabled while it is sold out") {
    Game game;
    openMall(game, 4);
    CHECK(game.text(mall, "Label_14") == "3/3");
    game.tap(mall, "Button_buy_1");
    // Nine is more than the three on offer, so the purchase is cut to what is left.
    taps(game, {"Key_9", "Key_OK"});
    CHECK(game.text(mall, "Label_14") == "0/3");
    CHECK(game.widget<Button>(mall, "Button_buy_1").isGrey());
    CHECK_FALSE(game.widget<Button>(mall, "Button_buy_1").isTouchable());
    // Resets the purchase counter of the first item in shop 5, which this tab shows; the open page
    // must notice it without being opened again.
    setCounter({boughtCounter(5, 1)}, 0); // a new day
    CHECK(game.text(mall, "Label_14") == "3/3");
    CHECK(game.widget<Button>(mall, "Button_buy_1").isTouchable());
}

TEST_CASE("a purchase lowers the stock of the item bought, even if another was tapped before the answer") {
    // The strings are copied into std::string so that the comparisons with the page name compare
    // text and not pointers.
    for (const std::string page : {mall, "CommonGuildShopGoods"}) {
        CAPTURE(page);
        Game game;
        if (page == mall)
            openMall(game, 4);
        else
            game.reach("GuildShopPanel");
        game.wait(0.5);
        game.host.answers = false;
        // Throws away the requests from opening the shop, so that the purchase is the next one
        // found.
        game.allSent();
        game.tap(page, "Button_buy_1");
        // Not done with taps(), which would switch the answers on and leave no time for tapping
        // another item.
        way::tap("Key_OK")(game.host);
        const Message purchase = game.sent();
        // Selects the second item while the purchase of the first is on its way. The stock must
        // still fall for the first.
        game.tap(page, "imgItemBoard_2");
        game.tapOutside();
        serve(purchase);
        CHECK(game.text(page, "Label_14") == (page == mall ? "2/3" : "9/10"));
    }
}

TEST_CASE("tapping another tab at once cancels the mall's first request") {
    Game game;
    game.open("ShopPanel", 6);
    // Shorter than the delay before the mall asks for its goods, so the request for tab 6 is never
    // made.
    game.wait(0.2);
    game.tap(*game.widget<ListView>("ShopPanel", "ScrollView_Button").items()[1]->seek("Button_Top"));
    game.wait(1);
    CHECK(game.sent() == Message(Network::MsgOpenShopRequest).int32(2).int32(0));
}

TEST_CASE("the mall leads to the mysterious shop as long as that is open") {
    // Each row of checkFollows names a screen, a button, its state before, the change, and its
    // state after; the change must reach a screen that is already open.
    const auto open = [](Game& game) {
        game.role.closed.erase("mysterious_shop");
        game.wait(1);
    };
    const auto pass = [](Game& game) {
        // Eight days on, the shop's time is over.
        game.host.worldTime += 86400 * 8;
        game.wait(1);
    };
    checkFollows({{"ShopPanel", "Button_28", "hidden", open, "usable"}},
                 [](Game& game) { game.role.closed.insert("mysterious_shop"); });
    checkFollows({{"ShopPanel", "Button_28", "usable", pass, "hidden"}});
}

TEST_CASE("the supplies beside the bag appear even if the server is slow to list them") {
    constexpr const char* supplies = "TakeShopPanel";
    Game game;
    game.open("BagMainPanel");
    // Holds back the requests made when the bag opened. The supplies are already among them, so
    // serving these later fills a list that was shown empty.
    const std::vector<Message> requests = game.allSent();
    game.tap("BagMainPanel", "Button_Shop");
    game.wait(1);
    const auto& list = game.widget<ListView>(supplies, "ListView_TShop");
    CHECK(list.items().empty());
    for (const Message& request : requests) serve(request);
    game.wait(0.1);
    CHECK_FALSE(list.items().empty());
}

TEST_CASE("the tip of an item that the player was sent for sells it only if the shop has it") {
    // The shop on this tab has 51020 but not 50017.
    for (const int item : {51020, 50017}) {
        Game game;
        openMall(game, 3, item);
        taps(game, {"Button_Offer"});
        CHECK(asksForCount(game) == (item == 51020));
        CHECK(game.called("showNumberKeyBoard 1 4 30 51020") == (item == 51020));
    }
}

TEST_CASE("the mall sells what other screens send the player there for") {
    constexpr int jumps[][2] = {{1, 51001}, {1, 51029}, {1, 51031}, {1, 51044}, {1, 51069},
                                {2, 30482}, {3, 51018}, {3, 70006}, {4, 40132}, {6, 38001}};
    for (const auto& [tab, item] : jumps) {
        Game game;
        setProp(attr_gold, 2000); // the price of a draw in the treasure hunt, and of its key
        openMall(game, tab, item);
        // Counted after the mall has opened but before the purchase, as the bag may already hold
        // some.
        const int held = getItemCount(item);
        // OK without a digit buys one piece.
        taps(game, {"Button_Offer", "Key_OK"});
        CHECK(getItemCount(item) == held + 1);
    }
}

TEST_CASE("each goods page checks the currency that it shows") {
    // One row for each shop: where to tap, which purse pays, the price of the first item, and what
    // the player is told when the purse is short. A null note or dialog means that none is checked
    // for or expected.
    const struct {
        const char *screen, *page, *button;
        int shop, purse, price;
        const char *note, *dialog;
    } cases[] = {
        {"ShopPanel", mall, "Button_buy_1", 1, attr_gold, 20, "你的元宝不足", "20"},
        {"ShopPanel", mall, "Button_buy_1", 2, attr_coupon, 2, nullptr, "44"},
        {"HotShopGoods", "HotShopGoods", "lblName", 2, attr_coupon, 2, nullptr, "44"},
        {"GuildShopPanel", "CommonGuildShopGoods", "Button_buy_1", 7, attr_guild_contribution, 100,
         "行会贡献不足！", nullptr},
        {"YzlxShopPanel", "CommonYzlxShopGoods", "Button_buy_1", 8, attr_score, 50, "积分不足！", nullptr},
        {"TortoiseShopPanel", "CommonGuildShopGoods", "Button_buy_1", 9, attr_magic_value, 60, "灵力值不足！",
         nullptr}};
    for (const auto& one : cases)
        for (const bool isShort : {false, true}) {
            CAPTURE(one.shop);
            Game game;
            endDiscounts();
            game.reach(one.screen);
            game.host.answers = true;
            // Several shops share one page, so the page is switched to the shop in question
            // instead of being opened through its tab.
            openShopWithTag(game.host.screen(one.page), one.shop);
            game.wait(1);
            // Gold is emptied first, so that it can't pay in place of another purse; where gold is
            // the purse, the second entry replaces the 0. isShort counts as 1, which leaves the
            // purse one below the price.
            setProps({{attr_gold, 0}, {one.purse, one.price - isShort}});
            game.takeNotes();
            Node& button = *game.host.screen(one.page)->seek(one.button);
            // Taps the middle of the node, which is a label and not a button in the flash sale.
            game.host.stage.tap(button.toWorld({button.size().w / 2, button.size().h / 2}));
            REQUIRE(asksForCount(game) == !isShort);
            CHECK(game.takeNotes() == (isShort && one.note ? Notes{one.note} : Notes{}));
            if (one.dialog)
                CHECK(game.called(std::string("showFloatPanelWithShopErrorTip ") + one.dialog) == isShort);
            if (isShort) continue;
            taps(game, {"Key_OK"});
            // The purse held exactly the price, so the right amount from the right purse leaves 0.
            CHECK(HeroData::getProp(one.purse) == 0);
        }
}

TEST_CASE("a purchase in the guild shop costs contribution, and some items wait for a higher guild level") {
    Game game;
    game.reach("GuildShopPanel");
    game.wait(0.5);
    game.tap("CommonGuildShopGoods", "Button_buy_1");
    taps(game, {"Key_OK"});
    CHECK(game.text("GuildShopPanel", "Label_Gold_0") == "5100");
    CHECK(game.text("CommonGuildShopGoods", "Label_14") == "9/10");
    game.takeNotes();
    const Node& last = *game.widget<ListView>("CommonGuildShopGoods", "ListView_Goods").items().at(1);
    // The last row isn't full, and its unused cell must be hidden.
    CHECK_FALSE(last.seek("Button_ItemBkg_3")->isVisible());
    game.tap(*last.seek("Button_buy_2"));
    CHECK(game.takeNotes() == Notes{"行会等级不足！"});

    const auto& needed = dynamic_cast<Label&>(*last.seek("lblCurrentNum_2"));
    // A copy of the colour, while the label is a reference: after the guild level rises, the same
    // label must have been repainted.
    const Colour red = needed.colour();
    GuildData::setGuildProp(GuildProp::guild_level, std::stoi(needed.text()));
    CHECK(game.text("GuildShopPanel", "Label_55") == needed.text());
    CHECK(needed.colour() != red);
}

TEST_CASE("the VIP shop checks the VIP level first, and then the purchase limit") {
    Game game;
    const Rows shops("gdShops", "[17] = { items = { { sid = 51008, price = { new = 1 } } } }");
    openMall(game, 1);
    // The arguments after the sid are the VIP level needed, the limit and the number bought, as in
    // the label VIP12(5/5).
    g_vip_shop_item_addItem(17, 51008, 12, 5, 5);
    openShopWithTag(game.host.screen(mall), 17);
    game.wait(1);
    CHECK(game.text(mall, "vipLimit_1") == "VIP12(5/5)");
    // Level and limit both stand in the way here, but just the level is reported; the limit is
    // reported once the level is high enough.
    game.tap(mall, "Button_buy_1");
    HeroData::setProp(attr_vip_level, 12);
    game.tap(mall, "Button_buy_1");
    CHECK(game.takeNotes() == Notes{"您的VIP等级不够！", "已达上限!"});
}

TEST_CASE("the flash sale lists the server's offers, and sells each one only up to its limit") {
    Game game;
    game.reach("HotShopGoods");
    const auto& cells = game.widget<ListView>("HotShopGoods", "ListView_Items").items();
    REQUIRE(cells.size() == 3);
    game.tap(*cells[1]->seek("imgItemBoard"));
    CHECK(game.text("HotGoodsItemTip", "Label_Text") == "点击获得以下物品:\n凤羽X10,复活丹X5");
    taps(game, {"Button_Buy", "Key_OK"});
    CHECK(HeroData::getProp(attr_gold) == 1280 - 288);
    game.takeNotes();
    // The one piece bought before has used up this offer's limit.
    game.tap(*cells[1]->seek("Button_ItemBkg"));
    CHECK(game.takeNotes() == Notes{"已达上限!"});
}

TEST_CASE("a hidden flash sale sends no request, and its two cells sell nothing") {
    Game game;
    Value hidden = Value::table();
    hidden.set(WorldProp::ma_shang_qiang_gou, 1);
    gdvorlen::set_data("activity", "hide_list", hidden);
    // The page is attached by hand, since the screen is to be shown although the sale is hidden.
    game.attach(loadScene("HotShopGoods"))->setPosition(windowPlace);
    game.wait(1);
    const auto& cells = game.widget<ListView>("HotShopGoods", "ListView_Items").items();
    REQUIRE(cells.size() == 2);
    game.host.stage.tap(cells[0]->toWorld({200, 25}));
    CHECK_FALSE(asksForCount(game));
    CHECK(game.allSent().empty());
}

TEST_CASE("a flash sale item stays selected while the money is short, and then opens only one keyboard") {
    Game game;
    game.reach("HotShopGoods");
    game.tap("HotShopGoods", "imgItemBoard");
    // Gold and whether the keyboard opens, in this order: too little gold keeps the selection,
    // enough gold opens the keyboard and uses the selection up, and a further event then opens
    // nothing.
    for (const auto& [gold, opens] : {std::pair{0, false}, {20, true}, {20, false}}) {
        HeroData::setProp(attr_gold, gold);
        // Otherwise the call of an earlier round would be found again.
        game.host.calls.clear();
        msgChange("openNumberKeyBoard");
        CHECK(game.called("showNumberKeyBoard 1 1 20 51008") == opens);
    }
}

TEST_CASE("the shop beside the bag sells supplies that fit the role, for coins") {
    Game game;
    HeroData::setProp(attr_reborn, 3);
    game.reach("TakeShopPanel");
    CHECK(game.widget<ListView>("TakeShopPanel", "ListView_TShop").items().size() == 4);
    const std::int64_t before = HeroData::getProp(attr_money);
    game.tap("TakeShopPanel", "Button_5");
    taps(game, {"Key_OK"});
    CHECK(getItemCount(50282) == 1);
    CHECK(HeroData::getProp(attr_money) == before - 400);
}

TEST_CASE("the mall stays open behind the recharge screen, and leads to the mysterious shop") {
    Game game;
    game.reach("ShopPanel");
    taps(game, {"Button_Recharge"});
    REQUIRE(game.isOpen("RechargePanel"));
    CHECK(game.isOpen("ShopPanel"));
    game.host.screen("RechargePanel")->close();
    taps(game, {"Button_28"});
    CHECK(game.isOpen("OS_meiriPanel"));
}

TEST_CASE("the carried shop sells for coins from its cards and tips, and a tip opens only one keyboard") {
    Game game;
    game.reach("CarryShopPanel");
    const std::int64_t before = HeroData::getProp(attr_money);
    const Node& goods = game.widget<TableView>("CarryShopPanel", "TableView_Goods");
    // A point 100 below the top edge, on the first card.
    game.host.stage.tap(goods.toWorld({200, goods.size().h - 100}));
    taps(game, {"Key_OK"});
    CHECK(HeroData::getProp(attr_money) == before - 60);
    game.tap(*goods.seek("Image_Icon"));
    taps(game, {"Button_Offer", "Key_OK"});
    // The tip sells the same item at the same 60 coins, so both purchases together cost 120.
    CHECK(HeroData::getProp(attr_money) == before - 120);
    // The purchase has used up the selection, so this event must not open another keyboard.
    msgChange("openNumberKeyBoard");
    CHECK_FALSE(asksForCount(game));
}

TEST_CASE("the player can get back an item sold to the carried shop") {
    Game game;
    game.reach("CarryShopPanel");
    const Node& grid = game.widget<Panel>("BagPanel", "Panel_Grid");
    game.host.stage.tap(grid.toWorld({46, 420}));
    taps(game, {"出售", "Button_switch2"});
    REQUIRE(g_repo_item_size() == 1);
    // A copy, because buying the item back removes its entry from the list. Positions start at 1.
    const RepoItem sold = *g_repo_item_get(1);
    CHECK(game.takeNotes().at(0).starts_with("卖出 "));
    CHECK(getItemCount(sold.itemsid) == 0);
    game.tap(*game.widget<ListView>("CarryShopPanel", "ScrollView_Repo").seek("Image_Bkg"));
    game.wait(0.5);
    CHECK(getItemCount(sold.itemsid) == sold.count);
    CHECK(game.widget<ListView>("CarryShopPanel", "ScrollView_Repo").items().empty());
}

TEST_CASE("shop prices are found by item and currency, and the guild shop's items by position") {
    Game game;
    CHECK(g_get_shop_item_price_by_sid(40005, 8) == 100);
    // An item that isn't sold for the given currency has the price 0.
    CHECK(g_get_shop_item_price_by_sid(40005, 4) == 0);
    CHECK(g_get_guild_shop_item_data(3).level == 2);
    // A position past the end gives an empty record with sid 0.
    CHECK(g_get_guild_shop_item_data(g_get_guild_shop_item_count() + 1).sid == 0);
}
