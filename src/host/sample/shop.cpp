// The sample server's shops, what it buys from the player, and its flash sale.
#include "host/sample/shop.h"

#include "core/combined_server_func.h"
#include "host/core/number_boards.h"
#include "host/desk/drawer.h"
#include "host/sample/server.h"
#include "logic/events/activity_catalogue.h"
#include "logic/items/shop_data.h"
#include "logic/items/shop_rules.h"
#include "screens/shops/goods_page.h"
#include "value/find_row.h"
#include "value/table_text.h"

#include <algorithm>

using namespace EntityProp;

namespace {

constexpr int limitReached = 170, notForSale = 612;
constexpr const char* bought = "HandleMessageBuyItemInShopResponse";

// Finds the key and the row of an item in a shop. The row is empty if the shop doesn't list the
// item, and the callers rely on that for their fallbacks.
FoundRow goodsOf(std::int64_t shop, std::int64_t item) {
    return findRow(gdShops[shop]["items"], {{"sid", item}});
}

const ServerRule opens(Network::MsgOpenShopRequest, [](const Request& request) {
    constexpr int version = 1;
    const int shop = static_cast<int>(request.x);
    // y is the version of the list that the client has. The goods are sent again only if it
    // differs.
    if (request.y != version) {
        // Cleared first, or the goods of the old version would remain beside the new ones.
        g_shop_item_clear(shop);
        g_shop_item_setVision(shop, version);
        for (const Value& goods : gdShops[shop]["items"].list())
            g_shop_item_addItem(shop, goods["sid"].num(), goods["price"]["new"].num(),
                                goods["price"]["old"].num(), static_cast<int>(goods["bind"].num()),
                                static_cast<int>(goods["buytype"].num()));
    }
    closeNumberKeyBoard(shop);
    finish("HandleMessageOpenShopResponseEx");
    // Sent last, when the list is complete, so a screen that opens on this message finds its
    // goods.
    Host::current().deliver(Message(Network::MsgOpenShopResponse).int16(shop));
});

// Purses in the map refuse with a shortage code of their own. The rest are paid as coins, coupons
// or, for every other property, ingots.
void payFrom(int purse, std::int64_t amount) {
    static const std::map<int, int> shortageCode = {{attr_intergration, 2021},
                                                    {attr_score, 2021},
                                                    {attr_guild_contribution, 2007},
                                                    {attr_magic_value, 2022}};
    if (shortageCode.contains(purse)) return spend(purse, amount, shortageCode.at(purse));
    pay(purse == attr_money ? coins : purse == attr_coupon ? coupons : ingots, amount);
}

// An item that the shop does not list costs the price in its own table row.
const ServerRule sells(Network::MsgBuyItemInShopRequest, bought, [](const Request& request) {
    const int shop = static_cast<int>(request.x);
    const auto [place, goods] = goodsOf(shop, request.y);
    // The counter belongs to the item's place in the shop. It is read and raised only for goods
    // that have a limit.
    const int counter = boughtCounter(shop, static_cast<int>(place.num()));
    const std::int64_t limit = goods["limitcnt"].num();
    std::int64_t price = (goods ? goods["price"]["new"] : gdItems[request.y]["shopprice"]).num();
    // Only the mall's rows and the death screen show the discount.
    if (request.isFrom("CommonShopGoods1") || request.isFrom("DeadPanel")) price = priceToday(price);
    // A limit of 0 means no limit. With a limit of 5 and 3 bought, 2 more pass and 3 are refused.
    require(!limit || eventCounter(counter).x + request.z <= limit, limitReached);
    // Asked before the payment, so a full bag costs nothing.
    requireRoom();
    payFrom(purseFor(shop, request.y), price * request.z);
    giveReward({request.y, request.z, goods["bind"] == 1});
    if (limit) addCounter({counter}, request.z);
});

// Keeps the values of sold items, which the list of items to buy back doesn't hold, so that
// sellsBack can return an item as it was.
Run<std::map<std::int64_t, ItemValues>> sold{Until::RoleReleased}; // by instance id

const ServerRule buys(Network::MsgItemOperationRequestSell, buyFromPlayer);

const ServerRule sellsBack(Network::MsgShopBackBuyItemRequest, [](const Request& request) {
    const auto entry = std::ranges::find(*gdRepoItemData, request.x, &RepoItem::itemiid);
    require(entry != gdRepoItemData->end(), notForSale);
    // A copy, because the entry itself is removed below while its id and price are still needed.
    const RepoItem item = *entry;
    requireRoom();
    // The price was stored for the whole stack, so it isn't multiplied by the count: 3 pieces sold
    // at 40 each cost 120 together.
    pay(coins, item.price);
    giveItem({0, item.itemsid, static_cast<int>(item.count), (*sold)[item.itemiid]});
    g_repo_item_remove(item.itemiid);
    msgChange("HandleMessageShopBackItemChange");
});

// The flash sale

constexpr int flashSale = WorldProp::ma_shang_qiang_gou;
// The key of a row is what a purchase sends as y, and req is the price of one in ingots. eventid
// names both the counter of the purchases and the gdEventData row with their limit.
constexpr const char* flashGoods = R"({
    [14001] = { id = 14001, req = 88, eventid = 19901, text = "每人限购两份", reward = { { itemID = 40005, itemcnt = 20 } } },
    [14002] = { id = 14002, req = 288, eventid = 19902, text = "0",
                reward = { { itemID = 51008, itemcnt = 10 }, { itemID = 51009, itemcnt = 5, itemIsBind = true } } },
    [14003] = { id = 14003, req = 588, eventid = 19903, reward = { { itemID = 70022, itemcnt = 1 } } } })";

// Holds a configuration from the request for it until fetchDoScript takes it out.
Run<std::map<int, Value>> fetched; // by activity

const ServerRule configures({Network::MsgScriptDataRequest, flashSale}, [](const Request&) {
    (*fetched)[flashSale] = readRecord(flashGoods);
    // Raised after the rows are stored, so that a fetchDoScript call in answer to it finds them.
    g_dispatcherEvent("msg_data_ready", "ScriptPatchManager", "", {0, 0, 0, 0, 0});
});

// The message is the one that `sells` handles, but with the flash sale as x. This topic is more
// specific, so it answers instead.
const ServerRule
    sellsInAFlash({Network::MsgBuyItemInShopRequest, flashSale}, bought, [](const Request& request) {
        // The row is there only after fetchDoScript has merged the configuration into
        // gdRepayReward.
        const Value row = gdRepayReward[request.y];
        const int event = static_cast<int>(row["eventid"].num());
        require(eventCounter(event).x + request.z <= gdEventData[event]["getcnt"].num(), limitReached);
        // Price and rewards both grow with the count: two of 14001 cost 2 * 88 = 176 ingots and
        // give 2 * 20 = 40 of item 40005.
        pay(ingots, row["req"].num() * request.z);
        addCounter({event}, request.z);
        for (const Value& reward : row["reward"].list())
            giveReward(
                {reward["itemID"].num(), reward["itemcnt"].num() * request.z, reward["itemIsBind"] == true});
    });

const SampleData purses([](Host&) {
    setProps({{attr_intergration, 600}, {attr_magic_value, 860}, {attr_score, 1500}});
});

// No window of the game contains these two pages.
Step bare(const char* page) {
    return [page](Host& host) {
        way::toggle(page)(host);
        Screen* shown = host.screen(page);
        // The toggle has just closed the page, so there is nothing to place or fill.
        if (!shown) return;
        shown->setPosition(windowPlace);
        openShopWithTag(shown, 1);
    };
}

const DrawerRow rows[] = {{"商店", "随身商店 开/关", way::toggle("CarryShopPanel")},
                          {"商店", "热卖 开/关", bare("HotShopGoods")},
                          {"商店", "分页商品 开/关", bare("CommonShopGoods")}};

// Has to stand before `ways`, which copies it while the file's constants are set up in order.
const Step filled = way::wait(1);
const Way ways[] = {
    {"ShopPanel CommonShopGoods1", {way::tap("Button_Activity9"), filled}},
    {"CarryShopPanel", {way::drawer("随身商店 开/关"), filled}},
    {"HotShopGoods", {way::drawer("热卖 开/关"), filled}},
    {"CommonShopGoods", {way::drawer("分页商品 开/关"), filled}},
    {"HotGoodsItemTip", {way::to("HotShopGoods"), way::sample("HotGoodsItemTip", {2})}},
    {"TakeShopPanel", {way::to("BagMainPanel"), way::tap("Button_Shop"), filled}},
    {"TortoiseShopPanel CommonGuildShopGoods",
     {way::to("TipsTortoiseIslandPanel"), way::tap("Button_shop"), filled}},
    {"YzlxShopPanel CommonYzlxShopGoods", {way::to("YezhanlxPanel"), way::tap("Button_shop"), filled}}};

} // namespace

// The shop decides first: everything in shop 8 costs score, whatever its buytype. Elsewhere the
// buytype of the goods decides, so 4 means coupons. Unlisted items and unknown types fall back to
// gold.
int purseFor(int shop, std::int64_t item) {
    static const std::map<std::int64_t, int> byShop = {{7, attr_guild_contribution},
                                                       {8, attr_score},
                                                       {9, attr_magic_value}},
                                             byType = {{ItemProp::Things_money, attr_money},
                                                       {4, attr_coupon},
                                                       {8, attr_intergration}};
    if (byShop.contains(shop)) return byShop.at(shop);
    const auto purse = byType.find(goodsOf(shop, item).row["buytype"].num());
    return purse == byType.end() ? attr_gold : purse->second;
}

void buyFromPlayer(const Request& request) {
    const ItemPtr item = gdUserItem.byIid(request.x);
    // The null check has to come first, as the count is read through the pointer.
    require(item && item->count >= request.y, Error::NotEnoughItem);
    const std::int64_t price = gdItems[item->sid]["price"].num() * request.y;
    // The entry and the values below are recorded while the item is still whole; takeFrom may use
    // up the last of it.
    g_repo_item_add(item->sid, item->iid, request.y, price,
                    static_cast<int>(item->value(ItemProp::Item_Bind)));
    (*sold)[item->iid] = valuesOf(*item);
    takeFrom(*item, static_cast<int>(request.y), Loss::Sold);
    giveReward({coins, price});
    msgChange("HandleMessageShopBackItemChange");
}

// The configuration consists of table rows and is never executed.
void CombinedServerFunc::fetchDoScript(int activity) {
    // Takes the configuration out and leaves an empty value, so a second call without a new
    // request changes nothing.
    const Value sent = std::exchange((*fetched)[activity], {});
    if (!sent) return;
    // Works on a copy, so that rows of other activities survive and the table in use doesn't
    // change halfway. If there is no table yet, it starts with an empty one.
    Value all = gdRepayReward.value().isTable() ? gdRepayReward.value().copy() : Value::table();
    // A row that was sent replaces an existing one with the same key.
    for (const Key& key : sent.keys()) all.set(key, sent[key]);
    globalValue(gdRepayReward.name) = all;
    // The version is recorded last, when the rows it stands for are in place.
    tActivityCfgVer->set(activity, readRecord("{ Ver = 2 }"));
}
