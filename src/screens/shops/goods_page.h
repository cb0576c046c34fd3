#pragma once

#include "logic/items/shop_goods.h"
#include "logic/runtime/screen.h"

// The goods of one shop, drawn when the server's answer for it comes and bought through the core's keyboard.
// The layout has either the list "ListView_Goods", whose rows hold three cells with names that end in "_1" to
// "_3", or the pages "PageView_Goods" above "Panel_Dots".
class GoodsPage : public Screen {
public:
    void setCurShopTag(int shop, std::int64_t jumpItem); // whose tip opens with the goods; 0 for none
    void onEvent(const Event& event) override;

protected:
    struct Pages { // of six goods
        int columns;
        Size pitch;
    };
    struct Offer {
        int shop, place; // in the shop's list, from 1
        std::int64_t item, price;
    };
    struct Cell {
        Widget& root;
        int place;
        ShopGoods goods;
    };

    GoodsPage(const OpenArgs& open, int firstShop, std::optional<Pages> paged = {});

    virtual void decorate(const Cell& cell) = 0; // beyond name and icon
    virtual bool mayBuy(const Offer& offer) = 0; // or else it has told why not
    virtual std::int64_t priceOf(const ShopGoods& goods) const { return goods.newPrice; }
    virtual void beforeBuild() {}

    template <class T> T& part(const Cell& cell, const std::string& name) {
        return find<T>(name + suffix(cell.place), &cell.root);
    }
    void showPrices(const Cell& cell, int buytype);
    void showLeft(const Cell& cell, std::int64_t limit, int counter);
    bool canPay(int buytype, std::int64_t price); // or else the core's dialog tells what is short
    int firstBuytype() const { return g_shop_item_getItem(shop, 1).buytype; }
    bool buy(Offer offer); // whether the keyboard has opened
    void redrawDetails();  // of all goods: the player may have touched others since a purchase was sent

    int shop;
    std::int64_t jumpItem = 0;
    std::optional<Offer> current; // what the buy control of a tip means
    const char* buyControl = "Button_buy";

private:
    std::string suffix(int place) const;
    Offer offerAt(int place) const;
    void build();
    void buildRows(int count);
    void buildPages(int count);
    void addDots(PageView& view);
    void jump();
    void showGoods(Widget& root, int place);

    const std::optional<Pages> pages;
    std::map<int, NodeRef<Widget>> cells; // by place
};

// For the frames: gives a page its shop, and asks the server for the goods.
void openShopWithTag(Screen* page, int shop, std::int64_t jumpItem = 0);
