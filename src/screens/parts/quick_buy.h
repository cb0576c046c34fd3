#pragma once

#include "logic/runtime/screen.h"

// What a quick-buy pop-up sells, and its differences from the other ones.
struct QuickOffer {
    std::vector<std::int64_t> items;
    std::function<void(Screen& popup, std::int64_t item, int row)> buy; // rows from 1
    std::vector<int> functions = {}; // the player's money is shown again after an answer to one of these, too
    std::optional<std::int64_t> price = {}; // replaces the items' shop prices
    bool coloursNames = true;
    const char* caption = "";       // replaces the caption of the rows' buttons
    bool rechargeClosesMain = true; // the recharge button also raises "closeMainPanel"
    bool closeShowsMain = false;    // closing also shows the main interface
    bool coverCloses = false;       // a touch beside the box closes the pop-up
    const char* layout = "";        // replaces the layout of its QuickBuyKind
};

struct QuickBuyKind {
    ScreenInfo screen;
    QuickOffer (*offer)(const OpenArgs& open);
};

// A pop-up with a few goods, each with its price and a buy button, above the player's ingots and coupons. It
// stays open after a purchase. Members are registered with `const ScreensOf<QuickBuy> registered{kinds};`.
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

// The list of items that a screen passes when it opens a QuickBuy: reading it, and making it.
std::vector<std::int64_t> itemsIn(const Value& list);
Value itemList(std::initializer_list<std::int64_t> items);
