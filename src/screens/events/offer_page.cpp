#include "screens/events/offer_page.h"

#include "core/enums.h"
#include "logic/runtime/network.h"

OfferPagePanel::OfferPagePanel(const OpenArgs& open, const OfferPage& member)
    : EventPageScreen(open), page(member) {
    showTime(page.time);
    show(page.showpieces);
    buy.onTap([this] { ask(); });
    showOffer();
}

void OfferPagePanel::showOffer() {
    shown = page.offer();
    for (std::size_t i = 0; i < std::min(page.slots.size(), shown.goods.size()); ++i)
        page.showGood(find<Image>(page.slots[i]), shown.goods[i]);
    write(page.price, {std::to_string(shown.price), {}});
    showBought(shown.isBought);
}

void OfferPagePanel::showBought(bool isBought) {
    buy.setEnabled(!isBought);
    find<Widget>(page.boughtMark).setVisible(isBought);
}

void OfferPagePanel::ask() {
    const auto send = [function = page.function, x = shown.x] { g_send_func_msg(function, x); };
    if (page.goldTest)
        askToBuy(*this, shown.price, send, purchaseQuestion, *page.goldTest);
    else
        confirmPurchase(*this, shown.price, send);
}

void OfferPagePanel::onAnswer(int function, int result) {
    if (function != page.function) return;
    if (!page.successMeansBought)
        showOffer();
    else if (result == Error::Success)
        showBought(true);
}
