/*
 * Asks for a currency and a price, then passes the sale on. One window class serves both markets:
 * NoteKind supplies the screen names, the currency ids and the function that ends the sale. The
 * number board's answer comes back through onEvent() into sale, and sell() hands sale to that
 * function. putOnStall() sends it to the server, while handToSellPage() gives it to
 * TradeBankSellPanel as an event.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/system_func.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/item_cell.h"
#include "screens/trade/stall.h"

namespace {

constexpr int priceTag = 5001, highestPrice = 9999999, noPrice = 145;

// The first three fields are set when the note opens; choose() and onEvent() fill in the other
// two.
struct Sale {
    std::int64_t iid, count, onStall, money = 0, price = 0;
};

struct NoteKind {
    ScreenInfo screen;
    int coins, ingots; // ids of the two currencies in this market
    void (*sell)(const Sale&);
};

// Asks for the currency and the unit price of a whole stack. Values 2 to 4 are the item, its index in the
// store and its instance id.
class PriceNote final : public Screen {
public:
    PriceNote(const OpenArgs& open, const NoteKind& member)
        : Screen(open), kind(member), sale{open.eventValue(4).num(),
                                           gdAllUserItem[static_cast<int>(open.eventValue(3).num())]->count,
                                           std::ssize(goodsOnOwnStall())} {
        setPosition(windowPlace);
        if (NodePtr icon = CommonFunc::getItemIcon(open.eventValue(2).num()))
            placeIcon(find<Widget>("box"), std::move(icon));
        choose(kind.coins);
        // The new state is ignored: a tap on the ticked box also goes through choose(), which
        // ticks one box and unticks the other.
        find<CheckBox>("CheckBox1").onChange([this](bool) { choose(kind.coins); });
        find<CheckBox>("CheckBox2").onChange([this](bool) { choose(kind.ingots); });
        find<Widget>("Image_Info_0").onTap([] {
            CommonFunc::showNumberBoard(highestPrice, priceTag, 1,
                                        SystemFunc::getString("ui_setting_protect_sellprice"));
        });
        find<Button>("Button_12").onTap([this] { sell(); });
        closeOnTap("Button_15_0");
    }

    void onEvent(const Event& event) override {
        // Other screens use the number board as well, so only an answer with this note's tag
        // counts.
        if (!event.is("ui_msg", "NumberBoard") || event.value(2) != priceTag || !event.value(1)) return;
        sale.price = event.value(1).num();
        price.setNumber(sale.price);
    }

private:
    void choose(int money) {
        sale.money = money;
        // A price typed for one currency must not be used for the other, so sell() refuses until a
        // new one is typed.
        sale.price = 0;
        const bool inCoins = money == kind.coins;
        price.setText(inCoins ? "请输入金币数量" : "请输入元宝数量");
        find<CheckBox>("CheckBox1").setTicked(inCoins);
        find<CheckBox>("CheckBox2").setTicked(!inCoins);
        find<Image>("Image_Money").setVisible(inCoins);
        find<Image>("Image_Gold").setVisible(!inCoins);
    }

    void sell() {
        if (sale.price <= 0) return uiNotify("", "", noPrice);
        if (sale.onStall > stallSlots) return;
        kind.sell(sale);
        close();
    }

    const NoteKind& kind;
    Sale sale;
    Label& price = find<Label>("Label_21");
};

void putOnStall(const Sale& sale) {
    sendRequest(Message(Network::MsgMarketSetItemRequest)
                    .int64(sale.iid)
                    .int32(sale.money)
                    .int32(sale.price)
                    .int32(sale.count)
                    .int32(sale.onStall + 1));
}

// The page finds the item by its index in the store, which may have changed since the note opened.
void handToSellPage(const Sale& sale) {
    if (const ItemPtr item = gdUserItem.byIid(sale.iid))
        msgChange("TradeBankSellPanel", item->idx, sale.money, sale.price, sale.count);
}

// The stall knows its currencies by EntityProp ids and the trade bank by ItemProp ids. The code
// that reads a sale compares with the same set, so the two must not be mixed.
const NoteKind kinds[] = {
    {"StallSellNote", EntityProp::attr_nobind_money, EntityProp::attr_gold, putOnStall},
    {{"TradeBankSellNote", "StallSellNote", "StallSellNote"},
     ItemProp::Things_nobind_money,
     ItemProp::Things_gold,
     handToSellPage},
};
const ScreensOf<PriceNote> registered{kinds};

} // namespace
