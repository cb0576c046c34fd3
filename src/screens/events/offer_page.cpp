#include "screens/events/offer_page.h"

#include "core/common_func.h"
#include "logic/runtime/requests.h"
#include "screens/parts/effect.h"
#include "screens/parts/new_day.h"

OfferPagePanel::OfferPagePanel(const OpenArgs& open, OfferPage member)
    : EventPageScreen(open), page(std::move(member)) {
    showTime(page.time);
    show(page.showpieces);
    buy.onTap([this] { ask(); });
    if (page.buyGlows) addButtonGlow(buy, 1.3f, 1.1f);
    if (page.tipFrame)
        find<Widget>(page.tipFrame).onTap([this] {
            const Reward& good = shown.featured;
            if (good.item) CommonFunc::showItemTips(good.item, good.bound, page.cell.tip);
        });
    showOffer();
    onNewDay(
        *this, [this] { showOffer(); }, [this] { return std::pair(serverDate(), page.offer().terms()); });
}

void OfferPagePanel::showOffer() {
    shown = page.offer();
    showGoods();
    show(shown.pictures);
    for (const Showpiece& piece : shown.showpieces) find<Widget>(piece.holder).removeChildren();
    show(shown.showpieces);
    if (shown.lasts) countDown(find<Label>(page.clock), shown.lasts, page.clockText);
    write(page.price, {shown.price ? std::to_string(*shown.price) : "", {}});
    if (page.listPrice) write(page.listPrice, {shown.price ? std::to_string(shown.listPrice) : "", {}});
    showBought(shown.isBought);
}

void OfferPagePanel::showGoods() {
    for (std::size_t i = 0; i < page.slots.size(); ++i) {
        auto& slot = find<Image>(page.slots[i]);
        slot.removeChildren();
        slot.onTap({});
        if (i >= shown.goods.size()) continue;
        if (page.showGood)
            page.showGood(slot, shown.goods[i]);
        else
            showItem(slot, shown.goods[i], page.cell);
    }
}

void OfferPagePanel::showBought(bool isBought) {
    buy.setEnabled(shown.price && !isBought);
    find<Widget>(page.boughtMark).setVisible(isBought);
}

void OfferPagePanel::ask() {
    const auto terms = [this] { return page.offer().terms(); };
    if (terms() != shown.terms()) showOffer();
    if (!shown.price || shown.isBought || isPending({page.function, {shown.x}})) return;
    const auto send = [this, x = shown.x] { sendOnce(page.function, x); };
    askToBuy(*this, *shown.price, ifUnchanged(terms, send, [this] { ask(); }), page.question);
}

void OfferPagePanel::onEvent(const Event& event) {
    const auto isNews = [&event](const EventRefresh& news) { return news.isAfter(event); };
    if (event.name == "msg_change" && std::ranges::any_of(page.news, isNews)) showOffer();
}

void OfferPagePanel::onAnswer(int function, int result) {
    if (function != page.function) return;
    if (!page.successMeansBought)
        showOffer();
    else if (result == Error::Success)
        showBought(true);
}
