#pragma once

#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"

// A page that sells one thing once, for gold and after a question. Its layout includes OfferPage.

struct Offer {
    std::vector<Reward> goods;
    std::int64_t price;
    std::int64_t x = 0; // of the request
    bool isBought;
};

struct OfferPage {
    ScreenInfo screen;
    std::function<Offer()> offer; // as it stands now
    int function;
    std::optional<Poor> goldTest = Poor::IsTold; // none: that is left to the server
    bool successMeansBought = false;             // else each answer shows the offer as it stands then

    PageTime time = {};
    std::vector<Showpiece> showpieces = {};
    std::vector<const char*> slots; // one for each of the goods
    void (*showGood)(Image& slot, const Reward& good) = [](Image& slot, const Reward& good) {
        showItem(slot, good);
    };
    const char *price = "AtlasLabel_price", *buy = "Button_15_0", *boughtMark = "Image_buy";
};

class OfferPagePanel final : public EventPageScreen {
public:
    OfferPagePanel(const OpenArgs& open, const OfferPage& member);

    void onAnswer(int function, int result) override;

private:
    void showOffer();
    void showBought(bool isBought);
    void ask();

    const OfferPage& page;
    Button& buy = find<Button>(page.buy);
    Offer shown{}; // a question is about what the player sees
};
