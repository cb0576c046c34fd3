#pragma once

#include "logic/items/shop_goods.h"
#include "logic/runtime/screen.h"

// The goods of one shop. They are drawn when the server has sent them, and bought through the core's number
// keyboard. The layout has either the list "ListView_Goods", whose rows hold three cells with names that end
// in "_1" to "_3", or the pages "PageView_Goods" above "Panel_Dots".
class GoodsPage : public Screen {
public:
    // The tip of `jumpItem` opens as soon as the goods are drawn; 0 for none.
    void setCurShopTag(int shop, std::int64_t jumpItem);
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

    virtual void decorate(const Cell& cell) = 0; // fills in everything except the name and the icon
    virtual bool mayBuy(const Offer& offer) = 0; // if false, it has told the player why
    virtual std::int64_t priceOf(const ShopGoods& goods) const { return goods.newPrice; }
    virtual void beforeBuild() {}

    template <class T> T& part(const Cell& cell, const std::string& name) {
        return find<T>(name + suffix(cell.place), &cell.root);
    }
    void showPrices(const Cell& cell, int buytype);
    void showLeft(const Cell& cell, std::int64_t limit, int counter);
    bool canPay(int buytype, std::int64_t price); // if false, the core's dialog says what is missing
    int firstBuytype() const { return g_shop_item_getItem(shop, 1).buytype; }
    bool buy(Offer offer); // returns whether the keyboard has opened
    // Redraws all goods, because the player may have tapped others since a purchase was sent.
    void redrawDetails();

    int shop;
    std::int64_t jumpItem = 0;
    std::optional<Offer> current; // what the buy button of an open tip buys
    const char* buyControl = "Button_buy";

private:
    std::string suffix(int place) const;
    Offer offerAt(int place) const;
    bool countsPurchases(const Event& event) const;
    void build();
    void buildRows(int count);
    void buildPages(int count);
    void addDots(PageView& view);
    void jump();
    void showGoods(Widget& root, int place);

    const std::optional<Pages> pages;
    std::map<int, NodeRef<Widget>> cells; // by place
};

// For the screens that contain a page: sets the shop of the page and requests the goods from the server.
void openShopWithTag(Screen* page, int shop, std::int64_t jumpItem = 0);
