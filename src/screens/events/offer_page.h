#pragma once

#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"

#include <tuple>

// A page that sells one thing once, for gold and after a question. Its layout includes OfferPage.

struct Offer {
    std::vector<Reward> goods = {};
    Reward featured = {};                   // whose tip the page's `tipFrame` shows
    std::optional<std::int64_t> price = {}; // none: nothing is on offer
    std::int64_t listPrice = 0;
    std::int64_t x = 0; // of the request
    bool isBought = false;

    SecondsLeft lasts = nullptr; // on the page's `clock`
    std::vector<PagePicture> pictures = {};
    std::vector<Showpiece> showpieces = {}; // in place of what their holders had

    auto terms() const { return std::tuple(x, price, goods, isBought); } // what a purchase depends on
};

struct OfferPage {
    ScreenInfo screen;
    std::function<Offer()> offer; // as it stands now; the page follows it by itself
    int function;
    PurchaseQuestion question = {};
    bool successMeansBought = false;     // else each answer shows the offer as it stands then
    std::vector<EventRefresh> news = {}; // and so do these

    PageTime time = {};
    const char* clock = nullptr;
    std::string (*clockText)(std::int64_t seconds) = hoursLeft;
    std::vector<Showpiece> showpieces = {};
    std::vector<const char*> slots; // one for each of the goods
    ItemCell cell = {};
    void (*showGood)(Image& slot, const Reward& good) = nullptr; // in place of that cell
    const char* tipFrame = nullptr;
    const char *listPrice = nullptr, *price = "AtlasLabel_price";
    const char *buy = "Button_15_0", *boughtMark = "Image_buy";
    bool buyGlows = false;
};

// A page that is settled as it opens: by the position of its tab, or by the time.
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
