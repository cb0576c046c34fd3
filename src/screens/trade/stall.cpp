// The player's own stall with its log, and another player's stall with its purchase note.
#include "screens/trade/stall.h"

#include "core/area_checker.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/items/quality.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/record_lists.h"
#include "logic/text/colour.h"
#include "screens/parts/class_mark.h"
#include "screens/parts/follow.h"
#include "screens/parts/grid_place.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"

#include <algorithm>

// Goods on the stall stay in the player's store and are told from the rest by position alone, both
// ends of the market range included. The result is a filtered copy, so a caller may sort or cut it
// without touching the store.
std::vector<ItemPtr> goodsOnOwnStall() {
    std::vector<ItemPtr> goods = gdUserItem.items();
    std::erase_if(goods, [](const ItemPtr& item) {
        return item->position < ItemProp::Market_Bag_Start || item->position > ItemProp::Market_Bag_End;
    });
    return goods;
}

namespace {

using namespace EntityProp;
using ItemProp::Item_Market_Price, ItemProp::Item_Market_Type;

// A window with the ten slots. The note in which the player buys or sells one item closes together with it.
class StallWindow : public Screen {
protected:
    StallWindow(const OpenArgs& open, const char* noteScreen) : Screen(open), note(noteScreen) {
        setPosition(windowPlace);
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
    }

    // Fills the slots in order of position and without gaps: goods at the second and fifth places
    // of the range go to slots 1 and 2. Each call sets all ten slots anew, so an item that has
    // gone leaves nothing behind.
    void showGoods(std::vector<ItemPtr> goods, const char* tapTarget,
                   const std::function<void(int idx)>& showTip) {
        std::ranges::sort(goods, {}, [](const ItemPtr& item) { return item->position; });
        // Pads with null pointers up to ten and drops what is beyond. A null item hides the parts
        // of its slot.
        goods.resize(stallSlots);
        for (int number = 1; const ItemPtr& item : goods) {
            auto& slot = find<Widget>("Image_" + std::to_string(number++));
            for (const char* part : {"Image_icon", "Label_ItemPrice", "Image_38", "Label_ItemName"})
                find<Widget>(part, &slot).setVisible(bool(item));
            // The callback copies showTip, whose reference is only good during this call, and
            // holds the item's index rather than the item.
            find<Widget>(tapTarget, &slot)
                .onTap(item ? Callback([showTip, idx = item->idx] { showTip(idx); }) : Callback());
            if (item) showGood(slot, *item);
        }
    }

private:
    void onClosed() override { closeScreen(note); }

    void showGood(Widget& slot, const Item& item) {
        const Value row = gdItems[item.sid];
        find<Label>("Label_ItemPrice", &slot).setNumber(item.value(Item_Market_Price));
        find<Label>("Label_ItemName", &slot).setText(row["name"].text());
        find<Image>("Image_38", &slot)
            .setPicture(item.value(Item_Market_Type) == attr_nobind_money ? "label_jinbi.png"
                                                                          : "img_yuanbao.png");

        auto& board = find<Widget>("Image_icon", &slot);
        // Icon, count and class mark are added as children, so without this they would pile up
        // each time the slot is filled again.
        board.removeChildren();
        if (NodePtr icon = CommonFunc::getItemIconSprite(item.sid)) placeIcon(board, std::move(icon));
        if (item.count != 1) {
            auto& count = board.add<Label>(std::to_string(item.count), 20);
            count.setAnchor({1, 0});
            count.setPosition({board.size().w - 3, 0});
        }
        if (row["cate"] == ItemCategory::EQUIP) addClassMark(board, item.sid, {11, 11});
    }

    const char* const note;
};

// Everything that the slots show on the stall of the player.
std::vector<std::array<std::int64_t, 6>> ownGoods() {
    // Copies numbers instead of pointers: when a price or count changes within the same item, the
    // pointer stays equal, but the rows differ.
    std::vector<std::array<std::int64_t, 6>> goods;
    for (const ItemPtr& good : goodsOnOwnStall())
        goods.push_back({good->idx, good->sid, good->position, good->count, good->value(Item_Market_Price),
                         good->value(Item_Market_Type)});
    return goods;
}

// Serves both an open and a closed stall. showState() and showOwnGoods() run once in the
// constructor and are then left to follow(), so the buttons and slots go by the player's data and
// not by which button was tapped.
class StallMainPanel final : public StallWindow {
public:
    explicit StallMainPanel(const OpenArgs& open) : StallWindow(open, "StallSellNote") {
        playWindowSounds();
        offerHelp(find<Button>("Button_9"), *this, 95);
        find<Button>("Button_41").onTap([this] { openStall(); });
        find<Button>("Button_40").onTap([this] { closeStall(); });
        find<Button>("Button_39").onTap([] { sendRequest(Message(Network::MsgGetMarketRecordRequest)); });
        showBagGrid(find<Panel>("Panel_Grid"),
                    {6, 5, ItemProp::Player_Bag_End, SortBagType::Self_Bag, BagType::Bag_Type_Booth_Cell, 1});
        followNumber(find<Label>("Label_Gold"), ownIngots);
        followNumber(find<Label>("Label_Money"), [] { return HeroData::getProp(attr_nobind_money); });
        followNumber(find<Label>("Label_Coupon"), [] { return HeroData::getProp(attr_coupon); });
        followNumber(find<Label>("Label_Money_2"), CommonFunc::getRoleBindMoneycnt);
        showState();
        follow(*this, isStallOpen, [this] { showState(); });
        showOwnGoods();
        follow(*this, ownGoods, [this] { showOwnGoods(); });
    }

private:
    static constexpr int stallMap = 3, leastLevel = 80, goThere = 147, reallyClose = 142;

    static bool isStallOpen() { return HeroData::getProp(attr_market_state) != 0; }

    // The cell means something only on the stall map, so the map is compared first. The place to
    // which openStall() teleports, 108, 147, lies within these four corners.
    static bool isInStallArea() {
        const GameData::Cell cell = GameData::getRolePosition();
        return SceneFunc::getCurrentMapID() == stallMap &&
               AreaChecker::isinAreaEx({{134, 141}, {116, 129}, {92, 148}, {107, 161}}, cell.x, cell.y);
    }

    void onOpened() override { SceneFunc::SetRoleIDLE(); }

    // Level 80 itself is enough. Outside the area the player is only offered the way there and has
    // to tap the button again after arriving. The buttons are not switched here, but by
    // showState() once attr_market_state has changed.
    void openStall() {
        if (isStallOpen()) return;
        if (HeroData::getLevel() < leastLevel) return g_client_errorcode_notify("error_stallwronglevel");
        if (!isInStallArea())
            return askFirst(*this, goThere, [] { SceneFunc::teleportToMap(stallMap, 108, 147); });
        SceneFunc::stopAutoMoving();
        sendRequest(Message(Network::MsgOpenMarketRequest).int32(0).int32(0).string(""));
    }

    void closeStall() {
        askFirst(*this, reallyClose, [this] {
            sendRequest(Message(Network::MsgCloseMarketRequest));
            // The window closes 0.3 seconds after the request, without looking at an answer.
            after(0.3, [this] { close(); });
        });
    }

    void showState() {
        find<Button>("Button_41").setVisible(!isStallOpen());
        for (const char* button : {"Button_40", "Button_39"}) find<Button>(button).setVisible(isStallOpen());
    }

    void showOwnGoods() {
        showGoods(goodsOnOwnStall(), "Image_ItemKuang",
                  [](int idx) { CommonFunc::showItemTipsByIndex(idx, TipsType::TAG_Tips_XJQX, true); });
    }
};

// Reads the records once, on opening, so a sale recorded later is not added to an open log.
class StallLog final : public Screen {
public:
    explicit StallLog(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        closeOnTap(layout());
        closeOnTap("Button_15");
        for (const StallSale& sale : *gdStallSellRecord) addLine(sale);
    }

private:
    // Builds one sentence out of coloured pieces, such as: the buyer spent 500 coins and bought 2
    // of the item. A currency other than Things_gold is written as coins.
    void addLine(const StallSale& sale) {
        const Value item = gdItems[sale.SellItemsid];
        const auto name = drawnColour("y"), words = drawnColour("m"), number = drawnColour("g");
        const TextRuns runs = {{sale.BuyerName, name},
                               {"花了", words},
                               {std::to_string(sale.RecvDatacnt), number},
                               {sale.RecvDatatype == ItemProp::Things_gold ? "元宝" : "金币", words},
                               {"购买了", words},
                               {std::to_string(sale.SellItemcnt), number},
                               {"个", words},
                               {item["name"].text(), colourOfClass(item["item_color"])}};
        Widget& row = find<ListView>("ListView_16").addItem();
        auto& line = row.add<RichText>(runs, 20, 300);
        line.setAnchor({0, 1});
        line.setPosition({0, row.size().h});
    }
};

// Another player's stall. Value 2 is the seller's name.
class StallBuy final : public StallWindow {
public:
    explicit StallBuy(const OpenArgs& open)
        : StallWindow(open, "StallBuyNote"), seller(open.eventValue(2).text()) {
        showMoney();
        // Ten null items hide the contents of the slots until the goods arrive. showTip may be
        // empty here, because it is only called for a real item.
        showGoods({}, "Image_icon", {});
    }

    // The goods are drawn on an event, not in the constructor, and the seller's name is put in the
    // title only then. Value 2 of that event chooses one kind of tip for all the goods.
    void onEvent(const Event& event) override {
        if (event.is("msg_change", "update_player_money")) showMoney();
        if (!event.is("msg_change", "MsgEntityMarketInfoNotify")) return;
        find<Label>("Label_65").setText(seller + "的摊位");
        const int mode = event.value(2).num() ? TipsType::TAG_Tips_XJQX : TipsType::TAG_Tips_GMQX;
        showGoods(gdStalluseritem.items(), "Image_icon",
                  [mode](int idx) { CommonFunc::showStallItemTipsByIndex(idx, mode, true); });
    }

private:
    void showMoney() {
        find<Label>("Label_Gold_0").setNumber(ownIngots());
        find<Label>("Label_Money_0").setNumber(HeroData::getProp(attr_nobind_money));
    }

    const std::string seller;
};

// Values 2 to 4 are the seller, the item's index in the store and the count. It buys at the
// price that it shows.
class StallBuyNote final : public Screen {
public:
    // Builds the purchase from the same price and currency that fill the labels. The button's
    // callback holds a copy of it, so a price that changes while the note is open does not reach
    // the request.
    explicit StallBuyNote(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        const ItemPtr good = gdAllUserItem[static_cast<int>(open.eventValue(3).num())];
        const std::int64_t price = good->value(Item_Market_Price), money = good->value(Item_Market_Type);
        if (NodePtr icon = CommonFunc::getItemIcon(good->sid))
            placeIcon(find<Widget>("image_icon"), std::move(icon));
        find<Label>("Label_7").setText(gdItems[good->sid]["name"].text());
        find<Label>("Label_money").setNumber(price);
        // All types but attr_gold count as coins here, whereas showGood() takes all but
        // attr_nobind_money as ingots. For the two that StallSellNote offers, both give the same
        // result.
        find<Image>("Image_Gold").setVisible(money == attr_gold);
        find<Image>("Image_Money").setVisible(money != attr_gold);

        Message purchase(Network::MsgBuyEntityMarketThingRequest);
        purchase.int64(open.eventValue(2).num())
            .int64(good->iid)
            .int32(open.eventValue(4).num())
            .int32(money)
            .int32(price);
        find<Button>("Button_buy").onTap([this, purchase] {
            // The goods event, which also makes StallBuy draw its slots again, is named as the
            // outcome of the purchase. The note closes without waiting for it.
            sendOnce(purchase, {Outcome::event("msg_change", "MsgEntityMarketInfoNotify")});
            close();
        });
        closeOnTap("Button_cancle");
    }
};

const ScreenOf<StallMainPanel> own{"StallMainPanel"};
const ScreenOf<StallLog> sales{"StallLog"};
const ScreenOf<StallBuy> viewed{"StallBuy"};
const ScreenOf<StallBuyNote> note{"StallBuyNote"};

} // namespace
