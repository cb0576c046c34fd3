#pragma once

#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"

#include <tuple>

// A page that sells one thing once, for ingots and after a question. Its layout includes OfferPage.

struct Offer {
    std::vector<Reward> goods = {};
    Reward featured = {};                   // a tap on the page's `tipFrame` shows its tip
    std::optional<std::int64_t> price = {}; // none: nothing is on offer
    std::int64_t listPrice = 0;
    std::int64_t x = 0; // sent with the request
    bool isBought = false;

    SecondsLeft lasts = nullptr; // shown on the page's `clock`
    std::vector<PagePicture> pictures = {};
    std::vector<Showpiece> showpieces = {}; // replace the content of their holders

    auto terms() const { return std::tuple(x, price, goods, isBought); } // what the player agrees to
};

struct OfferPage {
    ScreenInfo screen;
    std::function<Offer()> offer; // the current offer; the page redraws itself when it changes
    int function;
    PurchaseQuestion question = {};
    bool successMeansBought = false;     // false: each answer reloads the offer
    std::vector<EventRefresh> news = {}; // these events reload it, too

    PageTime time = {};
    const char* clock = nullptr;
    std::string (*clockText)(std::int64_t seconds) = hoursLeft;
    std::vector<Showpiece> showpieces = {};
    std::vector<const char*> slots; // one for each of the goods
    ItemCell cell = {};
    void (*showGood)(Image& slot, const Reward& good) = nullptr; // replaces `cell`
    const char* tipFrame = nullptr;
    const char *listPrice = nullptr, *price = "AtlasLabel_price";
    const char *buy = "Button_15_0", *boughtMark = "Image_buy";
    bool buyGlows = false;
};

// A page that is put together when it opens, for the position of its tab or the current time.
struct OfferPageMaker {
    ScreenInfo screen;
    OfferPage (*make)(const ScreenInfo& screen, std::int64_t tab);
};

class OfferPagePanel final : public EventPageScreen {
public:
    OfferPagePanel(const OpenArgs& open, OfferPage member);
    OfferPagePanel(const OpenArgs& open, const OfferPageMaker& member)
        : OfferPagePanel(open, member.make(member.screen, open.value(1).num())) {}

    void onEvent(const Event& event) override;
    void onAnswer(int function, int result) override;

private:
    void showOffer();
    void showGoods();
    void showBought(bool isBought);
    void ask();

    const OfferPage page;
    Button& buy = find<Button>(page.buy);
    Offer shown;
};
