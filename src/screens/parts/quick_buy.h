#pragma once

#include "logic/runtime/screen.h"

// What a quick-buy pop-up sells, and where it differs from its cousins.
struct QuickOffer {
    std::vector<std::int64_t> items;
    std::function<void(Screen& popup, std::int64_t item, int row)> buy; // rows from 1
    // The player's money is read again after an answer to one of these, and on a "msg_change" from there.
    std::vector<int> functions = {};
    const char* moneySource = "PROPSDATANOTIFY_ATTR_RECHARGE_MONEY";
    std::optional<std::int64_t> price = {}; // in place of the items' shop prices
    bool coloursNames = true;
    const char* caption = "";       // of the rows' buttons, in place of the layout's
    bool rechargeClosesMain = true; // raises "closeMainPanel"
    bool closeShowsMain = false;    // raises "Back_UI_Show"
    bool coverCloses = false;       // a touch beside the box
    const char* layout = "";        // in place of the member's
};

struct QuickBuyKind {
    ScreenInfo screen;
    QuickOffer (*offer)(const OpenArgs& open);
};

// A few goods, each with its price and a button, above the player's ingots and coupons. It stays open after a
// purchase. Its members: `const ScreensOf<QuickBuy> registered{kinds};`
class QuickBuy final : public Screen {
public:
    QuickBuy(const OpenArgs& open, const QuickBuyKind& kind) : QuickBuy(open, kind.offer(open)) {}

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    QuickBuy(const OpenArgs& open, QuickOffer offered);

    void addRow(std::int64_t item, int number);
    void showMoney();

    const QuickOffer offer;
};

std::vector<std::int64_t> itemsIn(const Value& list);      // as an opener hands them over,
Value itemList(std::initializer_list<std::int64_t> items); // and as it makes them
