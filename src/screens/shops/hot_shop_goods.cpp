// The goods of a shop beside those of the flash sale, and the tip for goods of the flash sale.
#include "core/combined_server_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/activity_catalogue.h"
#include "logic/events/event_counter.h"
#include "logic/items/gift_data.h"
#include "logic/items/shop_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/store.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/item_cell.h"
#include "screens/shops/goods_page.h"
#include "value/text.h"

namespace {

// The flash sale's rows start just after beforeFirstRow, so goods number 1 is row 14001 and number
// 3 is row 14003. The icon lookup and the count of goods use the same offset.
constexpr int flashSale = WorldProp::ma_shang_qiang_gou, beforeFirstRow = 14000, limitReached = 170;

// The goods of the flash sale are numbered from 1.
Value rowOf(int number) { return gdRepayReward[beforeFirstRow + number]; }
std::string titleOf(int number) { return SystemFunc::getString("Tips_hotitemname") + std::to_string(number); }

// Tells whether the player may still take these goods. The event's counter must be below getcnt:
// with getcnt 3, a counter of 2 passes and 3 does not. A row whose event is 0 fails before any
// counter is read.
bool checkHasGet(const Value& row) {
    const int event = static_cast<int>(row["eventid"].num());
    return event && eventCounter(event).x < gdEventData[event]["getcnt"].num();
}

NodePtr giftIcon(int number) {
    NodePtr icon = SystemFunc::getSprite(g_get_hot_goods_item_icon(beforeFirstRow + number));
    icon->setSize({76, 76});
    return icon;
}

NodePtr rewardIcon(const Value& reward) {
    return CommonFunc::getItemIcon(reward["itemID"].num(), reward["itemcnt"] ? reward["itemcnt"].num() : 1,
                                   reward["itemIsBind"] == true);
}

// Each entry ends in a comma, which lets contentsOf join entries by plain appending. An item
// without a name, or a count of nothing, adds no text.
std::string listed(const Value& item, const Value& count) {
    const Value name = gdItems[item.num()]["name"];
    return name && count ? format("%sX%d,", name, count) : "";
}

// A pack entry names its item in one of three ways, tried in this order: one item for everyone,
// one by gender, one by job. For job 2 with neither iid nor a gender item, the key is "f".
Value itemInPack(const Value& entry) {
    if (entry["iid"]) return entry["iid"];
    if (Value byGender = entry[HeroData::getGender() == 2 ? "w" : "m"]) return byGender;
    return entry[HeroData::getJob() == 3 ? "d" : HeroData::getJob() == 2 ? "f" : "z"];
}

// Builds the text in the tip from the row's rewards. A single reward may be a pack, which is
// opened up, or an item of category 3, which is described in its own words. Otherwise the rewards
// themselves are listed.
std::string contentsOf(const std::vector<Value>& rewards) {
    if (rewards.empty() || (rewards.size() == 1 && !rewards[0]["itemID"])) return "";
    // With several rewards the item stays an empty Value, so pack is 0 and the category test
    // fails, and the code goes on to list the rewards.
    const Value item = rewards.size() == 1 ? gdItems[rewards[0]["itemID"].num()] : Value();
    const std::int64_t pack = item["gift"].num();
    if (pack <= 0 && item["cate"] == 3) return item["desc"].text();

    std::string text = SystemFunc::getString("gift_packs_desc") + "\n";
    if (pack > 0)
        for (const Value& entry : gdGiftPacks[pack]["items"].list())
            text += listed(itemInPack(entry), entry["count"]);
    else
        for (const Value& reward : rewards) text += listed(reward["itemID"], reward["itemcnt"]);
    // Drops the comma after the last entry, so "AX2,BX1," ends as "AX2,BX1". If nothing was
    // listed, it drops the line break after the heading instead.
    text.pop_back();
    return text;
}

// The tip for goods of the flash sale. Value 1 is their number.
class HotGoodsItemTip final : public Screen {
public:
    // The tip knows just the number of the goods. It reads the row again for its text and leaves
    // the purchase to the page below, which remembers the offer.
    explicit HotGoodsItemTip(const OpenArgs& open) : Screen(open) {
        closeOnTouchOutside();
        const int number = static_cast<int>(open.value(1).num());
        const Value row = rowOf(number);
        const std::vector<Value> rewards = row["reward"].list();
        const std::string words = row["text"].text();
        find<Label>("Label_ItemName").setText(titleOf(number));
        find<Label>("Label_Text")
            .setText((words.empty() || words == "0" ? "" : words + "\n") + contentsOf(rewards));
        find<ListView>("ListView_Text").layOut();
        if (NodePtr icon = rewards.size() == 1 ? rewardIcon(rewards[0]) : giftIcon(number))
            placeIcon(find<Widget>("Image_ItemBkg"), std::move(icon));

        for (const char* closer : {"Image_Bkg", "Button_Close"}) closeOnTap(find<Widget>(closer));
        auto& buy = find<Button>("Button_Buy");
        const bool isOffered = checkHasGet(row);
        buy.setBright(isOffered);
        // Without a tap handler the dimmed button does nothing, so goods at their limit can't be
        // bought from here.
        if (!isOffered) return;
        buy.onTap([this] {
            // HotShopGoods::onEvent receives this and buys the offer it stored when the tip was
            // opened.
            msgChange("openNumberKeyBoard");
            close();
        });
    }
};

class HotShopGoods final : public GoodsPage {
public:
    // A published sale is listed when its data arrives, in onEvent. An unpublished one needs no
    // data, so its placeholders are drawn at once.
    explicit HotShopGoods(const OpenArgs& open) : GoodsPage(open, 1, Pages{2, {276, 142}}) {
        buyControl = "Button_ItemBkg";
        if (isPublished)
            sendRequest(
                Message(Network::MsgScriptDataRequest).int16(flashSale).int16(GetActivityCfgVer(flashSale)));
        else
            listFlashSale();
    }

    void onEvent(const Event& event) override {
        // The offer is forgotten once buy accepts it. If buy refuses, current stays set and
        // another tap in the tip can try again.
        if (event.is("msg_change", "openNumberKeyBoard") && current && buy(*current)) current.reset();
        if (!event.is("msg_data_ready", "ScriptPatchManager")) return;
        // Must run before the listing, which reads the sale's rows.
        CombinedServerFunc::fetchDoScript(flashSale);
        listFlashSale();
    }

private:
    void decorate(const Cell& cell) override {
        part<Image>(cell, "Image_Board").setVisible(true);
        showPrices(cell, firstBuytype());
        part<Button>(cell, "Button_buy").setTouchable(false); // the whole cell is the buy button
    }

    // One page sells goods of two shops. The shop number in the offer decides which currency is
    // checked: Things_gold for the flash sale, the shop's own buytype for the rest.
    bool mayBuy(const Offer& offer) override {
        return canPay(offer.shop == flashSale ? ItemProp::Things_gold : firstBuytype(), offer.price);
    }

    void listFlashSale() {
        fillList(find<ListView>("ListView_Items"), isPublished ? g_activity_gift_count(beforeFirstRow) : 2,
                 [this](Widget& cell, int number) {
                     if (isPublished)
                         showFlashGoods(cell, number);
                     else
                         showPlaceholder(cell);
                 });
    }

    void showPlaceholder(Widget& cell) {
        find<Label>("lblName", &cell).setText(SystemFunc::getString("shop.right.list.good.word"));
        find<Image>("imgItemBoard", &cell).setPicture("data-a/ui/unplist/default.png");
    }

    void showFlashGoods(Widget& cell, int number) {
        const Value row = rowOf(number);
        const Offer offer{flashSale, 0, row["id"].num(), row["req"].num()};
        find<Label>("lblCurrentNum", &cell).setNumber(offer.price);
        find<Widget>("Button_ItemBkg", &cell).onTap([this, row, offer] {
            // The limit is checked at the moment of the tap, not when the cell was drawn, because
            // the counter can change in between.
            if (!checkHasGet(row)) return uiNotify("", "", limitReached);
            buy(offer);
        });
        if (!row["id"]) return;

        find<Label>("lblName", &cell).setText(titleOf(number));
        auto& board = find<Image>("imgItemBoard", &cell);
        // A Value list counts from 1, so [1] is the first reward here, while the vector that
        // list() gives in the tip counts from 0.
        const bool isOneItem = row["reward"].length() == 1 && row["reward"][1]["itemID"].num() > 0;
        if (NodePtr icon = isOneItem ? rewardIcon(row["reward"][1]) : giftIcon(number))
            placeIcon(board, std::move(icon));
        board.onTap([this, number, offer] {
            addPopup(*this, "HotGoodsItemTip", {number});
            // Keeps the offer for the tip's buy button. Opening the tip of other goods replaces
            // it.
            current = offer;
        });
    }

    // The sale is published unless hide_list has an entry for it. As a member initializer this
    // runs before the constructor's body, which already depends on it.
    const bool isPublished = gdvorlen::get_data("activity", "hide_list")[flashSale].isNothing();
};

// The name must match the one that showFlashGoods passes to addPopup.
const ScreenOf<HotGoodsItemTip> tip{"HotGoodsItemTip"};
const ScreenOf<HotShopGoods> page{"HotShopGoods"};

} // namespace
