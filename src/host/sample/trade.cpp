// Trade among the sample server's players: the trade bank, stalls and requests.
#include "core/common_func.h"
#include "core/items.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/items/trade_bank_items.h"
#include "logic/items/trade_requests.h"
#include "logic/items/useritem_fun.h"
#include "logic/state/record_lists.h"

#include <algorithm>

namespace {

using namespace ItemProp;
using EntityProp::attr_gold, EntityProp::attr_market_state, EntityProp::attr_nobind_money;

// Runs two markets and a trade request for the sample role. The trade bank keeps its listings in
// one shared Bank: a request changes them through addListing or handOver, and storeList copies one
// category into the client's lists. Stalls have no store of their own for the role's goods, which
// are bag items moved to the stall's positions with a price attached. Another player's stall is
// filled afresh on each visit. Buying checks the goods first, then takes the payment, and only
// then hands them over.
constexpr int noStall = 111, stallFull = 254, priceChanged = 286, gone = 612, takenOff = 1110, putOn = 1111,
              stallOpened = 1112;

// The trade bank

struct Listing {
    // The price is for one piece. The money is the id of a currency item, and data holds the
    // values that the item keeps when it changes hands.
    std::int64_t sid, count, money, price;
    ItemValues data{};
    std::int64_t iid = 0, ends = 0;
    bool isOwn = false;
};
// The version rises with each change and goes out with the listed rows. Ids count up from 2 to the
// power of 41, so the first is 2199023255553.
struct Bank {
    std::vector<Listing> listings;
    std::int64_t version = 0, lastIid = std::int64_t{1} << 41;
};
Run<Bank> bank{Until::RoleReleased};

void addListing(Listing listing, std::int64_t seconds) {
    // The id and the end are set here, whatever the caller passed. The duration counts from the
    // current world time.
    listing.iid = ++bank->lastIid;
    listing.ends = CommonFunc::getWorldTime() + seconds;
    bank->listings.push_back(listing);
    ++bank->version;
}

const RoleData listed([](Host&) {
    constexpr std::int64_t gold = Things_gold, money = Things_nobind_money;
    const Listing offers[] = {
        {100003, 1, money, 8000},  {101070, 1, gold, 120, {{Item_SoulLevel, 3}, {Item_SpiritLevel, 2}}},
        {101080, 1, gold, 360},    {100102, 1, money, 52000},
        {101180, 1, gold, 340},    {110003, 1, money, 7600},
        {120001, 1, money, 7000},  {100001, 1, money, 200},
        {103060, 1, money, 15000}, {103070, 1, gold, 150},
        {104070, 1, gold, 90},     {106060, 1, money, 9000},
        {102070, 1, gold, 80},     {107040, 1, money, 3000},
        {40005, 60, money, 500},   {51008, 25, gold, 12},
        {41002, 4, gold, 30},      {51032, 99, money, 260}};
    // The ends are staggered: the first offer runs 337 minutes, the second 474, the third 611.
    for (std::int64_t minutes = 337; const Listing& offer : offers) {
        addListing(offer, 60 * minutes);
        minutes += 137;
    }
});
const SampleData ownListing([](Host&) {
    addListing({.sid = 50154, .count = 5, .money = Things_gold, .price = 15, .isOwn = true}, 30000);
});

int typeOf(const Listing& listing) {
    const Value item = gdItems[listing.sid];
    if (item["cate"] != ItemCategory::EQUIP) return Material;
    const std::int64_t kind = item["type"].num();
    // 1 is a weapon, 3 is clothing and 4 to 6 are jewelry. Any other equipment counts as armor,
    // and what isn't equipment is material.
    return kind == 1 ? Weapon : kind == 3 ? Cloth : kind >= 4 && kind <= 6 ? Jewelry : Armor;
}

void storeList(int type) {
    g_trade_bank_item_clear(type);
    if (type == Self) gdOtherUserItem.clear();
    for (const Listing& one : bank->listings) {
        // The role's own listings appear only under Self, so it isn't offered its own goods in the
        // other categories.
        if (type != (one.isOwn ? Self : typeOf(one))) continue;
        g_trade_bank_item_addItem(type, bank->version, one.iid, one.sid, one.count);
        // A copy, so that price, currency and end don't get into the listing's data, which the
        // buyer receives with the item.
        ItemValues values = one.data;
        values[Item_TradeBank_Price] = one.price;
        values[Item_TradeBank_MoneyType] = one.money;
        values[Item_TradeBank_ExpireTime] = one.ends;
        for (const auto& [key, value] : values) g_trade_bank_item_ex_addItem(one.iid, key, value);
        // Own listings also need an item in the other users' list. It gets the listing's id, so
        // that both can be found by the same one.
        if (one.isOwn)
            g_set_user_item_iid(
                placeItem({0, one.sid, static_cast<int>(one.count), values}, gdOtherUserItem)->idx, one.iid);
    }
}

Listing& listingOf(std::int64_t iid) {
    const auto found = std::ranges::find(bank->listings, iid, &Listing::iid);
    require(found != bank->listings.end(), gone);
    // Both callers put the goods into the bag, so room is checked here for both. The returned
    // reference is valid only until the listings change.
    requireRoom();
    return *found;
}

void handOver(Listing& listing, std::int64_t count) {
    giveItem({0, listing.sid, static_cast<int>(count), listing.data});
    listing.count -= count;
    // A partial purchase leaves the listing: 20 of 60 pieces leave 40. Erasing shifts the
    // elements, so callers must not use their reference after this call.
    std::erase_if(bank->listings, [](const Listing& one) { return one.count == 0; });
    ++bank->version;
}

// The core reports these responses twice, as two different events.
Rule replying(const char* response, int success, Rule rule) {
    return [=](const Request& request) {
        int result = resultOf(rule, request);
        // Refusals keep their own code. Success is replaced by the code that the client expects
        // for this action, such as putOn.
        if (result == Error::Success) result = success;
        msgChange(response, result, request.x);
        finish(response, result, request.x);
    };
}

const ServerRule lists(Network::MsgTradeBankGetItemListRequest, [](const Request& request) {
    storeList(static_cast<int>(request.x));
    uiNotify("HandleMessageTradeBankItemListNotify", "", 0);
});

void buyListed(const Request& request) {
    Listing& listing = listingOf(request.x);
    require(request.y <= listing.count, gone);
    // Must be read before handOver, which may erase the listing. The category is needed afterwards
    // to refresh the list.
    const int type = typeOf(listing);
    // Three pieces at 500 cost 1500.
    pay(listing.money == Things_gold ? ingots : coins, listing.price * request.y);
    handOver(listing, request.y);
    storeList(type);
}

void putOnSale(const Request& request) {
    // After two leading fields, each item takes four: id, count, price and currency. Ten fields
    // hold two items, starting at 2 and 6. Listing has currency before price, hence the swapped
    // order below.
    for (std::size_t first = 2; first < request.message.fields.size(); first += 4) {
        const ItemPtr item = gdUserItem.byIid(request.field(first).num());
        const std::int64_t count = request.field(first + 1).num();
        require(item && item->count >= count, Error::NotEnoughItem);
        addListing({item->sid, count, request.field(first + 3).num(), request.field(first + 2).num(),
                    valuesOf(*item), 0, 0, true},
                   48 * Seconds::hour);
        // Comes after the listing is made, since that still reads the item's id and values.
        takeFrom(*item, static_cast<int>(count), Loss::Sold);
    }
}

void takeOff(const Request& request) {
    Listing& listing = listingOf(request.x);
    // The count is passed by value, so handOver can bring the listing's own count down to 0 and
    // then erase it.
    handOver(listing, listing.count);
}

const ServerRule bankRules[] = {
    {Network::MsgTradeBankBuyItemRequest,
     replying("HandleMessageTradeBankResponse", Error::Success, buyListed)},
    {Network::MsgTradeBankSetItemOnRequest, replying("HandleMessageTradeBankResponse", putOn, putOnSale)},
    {Network::MsgTradeBankSetItemOffRequest,
     replying("HandleMessageTradeBankSetItemOffResponse", takenOff, takeOff)}};

// Stalls

std::int64_t moneyOf(const Item& good) {
    // A good stores its currency as a role property, while payments and rewards need the matching
    // currency item. Whatever isn't gold counts as unbound money.
    return good.value(Item_Market_Type) == attr_gold ? Things_gold : Things_nobind_money;
}
bool isOnStall(const Item& item) {
    return item.position >= Market_Bag_Start && item.position <= Market_Bag_End;
}

void passerByBuysOne(std::int64_t iid) {
    const ItemPtr good = gdUserItem.byIid(iid);
    // The sale was scheduled earlier by id. Meanwhile the good may have been sold or taken back
    // into the bag, and then nothing happens.
    if (!good || !isOnStall(*good)) return;
    const SamplePlayer& buyer = samplePlayers()[1];
    // Read before the good is taken, because the last piece may take the item with it.
    const Reward paid{moneyOf(*good), good->value(Item_Market_Price)};
    g_stall_sell_record_add(0, good->sid, 1, static_cast<int>(paid.item), paid.count, buyer.pid, buyer.name,
                            CommonFunc::getWorldTime());
    takeFrom(*good, 1, Loss::Sold);
    giveReward(paid);
}

const ServerRule opensStall(Network::MsgOpenMarketRequest, [](const Request&) {
    setProp(attr_market_state, 1);
    uiNotify("HandleMessageOpenMarketResponse", "", stallOpened);
});

const ServerRule closesStall(Network::MsgCloseMarketRequest, [](const Request&) {
    setProp(attr_market_state, 0);
    // A free cell is looked up anew for each good, as the previous one has just filled a cell.
    // With a full bag the result is 0, and the good stays where it is.
    for (const ItemPtr& item : gdUserItem.items())
        if (const int cell = isOnStall(*item) ? freeBagCell() : 0) moveItem(*item, cell, 0);
});

const ServerRule setsGood(Network::MsgMarketSetItemRequest, [](const Request& request) {
    const ItemPtr item = gdUserItem.byIid(request.x);
    const int cell = BagOperator::getEmptyPosition(Market_Bag_Start, 1);
    // The order of these checks decides which refusal the player sees: a closed stall comes before
    // a missing item, and that before a full stall.
    require(HeroData::getProp(attr_market_state), noStall);
    require(bool(item), Error::NotEnoughItem);
    require(cell, stallFull);
    // Currency and price are attached before the item shows up on the stall.
    setItemValue(*item, Item_Market_Type, request.y);
    setItemValue(*item, Item_Market_Price, request.z);
    moveItem(*item, cell, 0);
    uiNotify("HandleMessageMarketSetItemResponse", "", putOn);
    // Captures the id rather than the item, so the buyer looks up the current state after eight
    // seconds. Each time a good is set out, one piece is sold this way.
    Host::current().later(8, [iid = item->iid] { passerByBuysOne(iid); });
});

const ServerRule showsLog(Network::MsgGetMarketRecordRequest, [](const Request&) { openScreen("StallLog"); });

void visitStall(Host&) {
    const SamplePlayer& seller = samplePlayers()[0];
    const auto priced = [](int money, std::int64_t price) {
        return std::map<int, std::int64_t>{{Item_Market_Type, money}, {Item_Market_Price, price}};
    };
    const PlacedItem goods[] = {{Market_Bag_Start, 40077, 12, priced(attr_nobind_money, 300)},
                                {Market_Bag_Start + 1, 101180, 1, priced(attr_gold, 280)},
                                {Market_Bag_Start + 2, 41021, 6, priced(attr_gold, 8)}};
    // Emptied first, so that a repeated visit doesn't add the goods twice.
    gdStalluseritem.clear();
    for (const PlacedItem& good : goods)
        g_set_user_item_pid(placeItem(good, gdStalluseritem)->idx, seller.pid);
    openScreen("StallBuy", seller.name);
    msgChange("MsgEntityMarketInfoNotify");
}

const ServerRule sellsFromStall(Network::MsgBuyEntityMarketThingRequest, [](const Request& request) {
    const ItemPtr good = gdStalluseritem.byIid(request.y);
    require(good && request.z <= good->count, gone);
    // The request carries the price that the player saw. If it no longer matches, the purchase is
    // refused before any payment.
    require(request.field(5) == good->value(Item_Market_Price), priceChanged);
    pay(moneyOf(*good), good->value(Item_Market_Price) * request.z);
    giveReward({good->sid, request.z});
    g_set_user_item_count(good->idx, good->count - static_cast<int>(request.z));
    // Buying 5 of 12 leaves 7 on the stall. A good that is sold out must leave both the stall's
    // list and the list of all items.
    if (good->count == 0) {
        gdStalluseritem.remove(good->iid);
        g_all_user_item_delete(good->idx);
    }
    msgChange("MsgEntityMarketInfoNotify");
});

// The list accepts the request as soon as it opens, so it opens only when the player taps the request. No
// trade follows in the stand-in.
void beAskedForTrade(Host& host) {
    const std::string& name = samplePlayers()[2].name;
    // The request is stored before the button appears, so the panel finds it when it opens.
    g_trade_request_data_add(7003, name);
    auto& button = host.interface.add<Button>("", "接受" + name + "的交易");
    button.setName("Button_TradeRequest");
    button.setTitleSize(18);
    button.setSize({220, 44});
    button.setPosition({canvasCentre.x, 210});
    button.onTap([&button] {
        button.remove();
        openScreen("TradeApplyListPanel");
    });
}

const DrawerRow rows[] = {{"交易", "交易行", way::open("TradeBankPanel"), "TradeBankPanel"},
                          {"交易", "摆摊", way::open("StallMainPanel"), "StallMainPanel"},
                          {"交易", "别人的摊位", visitStall, "StallBuy"},
                          {"交易", "收到交易请求", beAskedForTrade}};

Step pricing(const char* note) {
    return [note](Host&) {
        // The first bag cell must hold an item, since its fields are read without a check.
        const ItemPtr item = gdUserItem.at(bagCells.first);
        openScreen(note, item->sid, item->idx, item->iid);
    };
}

// Writes a sale straight into the log, so that it has an entry without waiting for
// passerByBuysOne. It has to run before the way opens the stall.
void afterASale(Host&) {
    setProp(attr_market_state, 1);
    g_stall_sell_record_add(0, 40005, 3, Things_gold, 36, 0, samplePlayers()[1].name, 0);
}

const PagesOf bankPages{"TradeBankPanel",
                        "TradeBankPurchasePanel TradeBankSellPanel TradeBankBeingonsalePanel"};
const Way ways[] = {
    {"TradeBankSellNote", {way::to("TradeBankSellPanel"), pricing("TradeBankSellNote")}},
    {"StallSellNote", {way::to("StallMainPanel"), pricing("StallSellNote")}},
    {"StallLog", {afterASale, way::to("StallMainPanel"), way::tap("Button_39")}},
    {"StallBuyNote",
     {way::to("StallBuy"), way::tap("Image_icon"), way::tap("Button_Offer"), way::tap("Key_OK")}}};

} // namespace
