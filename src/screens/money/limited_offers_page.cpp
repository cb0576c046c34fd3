/*
 * Shows the three discounted items of the day with a countdown, and sells them after a question.
 * redraw fills the page from the current offers; it runs on opening, on a new day, and after the
 * events and answers that can change the offers or what has been bought. A purchase starts in ask,
 * which prepares the request together with the question, and sends it only if the offer is still
 * the same at the confirmation.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/money/offers.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "value/text.h"

namespace {

constexpr int offersKind = 11, offersADay = 3;
constexpr PurchaseQuestion question{.kind = 180, .at = overPage};
// The countdown aims at 86400 - 10 = 86390 seconds after local midnight, which is 23:59:50.
constexpr int endOfOffers = Seconds::day - 10; // seconds after midnight

// Three discounted items a day.
class LimitedOffersPage final : public Screen {
public:
    explicit LimitedOffersPage(const OpenArgs& open) : Screen(open) {
        // The glows are added once here and not in redraw, which runs many times and would add new
        // ones each time.
        for (int offer = 1; offer <= offersADay; ++offer)
            addEffect(find<Image>("Image_6", frameOf(offer)), Effect::qualityGlow4);
        redraw();
        onNewDay(
            *this, [this] { redraw(); }, [] { return std::pair(serverDate(), limitedOffers().offers); });
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", goldChanged) || isSyncOf(event, EID::xsth)) redraw();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::OpenServerActivityNew) redraw();
    }

private:
    // The three frames use the same names for their children, so each search below has to start
    // from a frame.
    Widget* frameOf(int offer) { return &find<Widget>(format("kuang%d", offer)); }

    void redraw() {
        const Value offers = limitedOffers().offers;
        countDown(find<Label>("Label_8"), until(localMidnight(CommonFunc::getWorldTime()) + endOfOffers),
                  clockText);
        const std::string picture = offers["BgPic"].text();
        find<Image>("Image_48").setPicture(picture + ".png");
        find<Image>("Image_49").setPicture(picture + "_1.png");
        find<Image>("Image_50").setPicture(picture + "_2.png");
        for (int offer = 1; offer <= offersADay; ++offer) {
            showGoods(frameOf(offer), offers[offer]);
            showButton(offer);
        }
    }

    void showGoods(const Widget* frame, const Value& offer) {
        const std::int64_t item = offer["sid"].num();
        const bool bound = bool(offer["isBind"]);
        find<Label>("Label_55", frame).setText(gdItems[item]["name"].text());
        find<Label>("Label_59", frame).setText(offer["oldprice"].text());
        find<Label>("Label_60", frame).setText(offer["nowprice"].text());
        auto& icon = find<Image>("Image_6", frame);
        icon.setPicture(iconOf(gdItems[item]));
        // The handler holds copies, as it runs long after the offer passed to this method is gone.
        icon.onTap([item, bound] { CommonFunc::showItemTips(item, bound); });
        find<Image>("Image_lock", frame).setVisible(bound);
        auto& count = find<DigitLabel>("Label_cnt", frame);
        count.setNumber(offer["cnt"].num());
        count.setVisible(offer["cnt"].num() > 1);
        find<Image>("Image_9", frame)
            .setPicture(offer["iconPic"] ? offer["iconPic"].text() : "xsth_xiangou.png");
    }

    void showButton(int offer) {
        const bool bought = isLimitedOfferBought(offer);
        find<Widget>("Image_hasGet", frameOf(offer)).setVisible(bought);
        auto& button = find<Button>("Button_buy", frameOf(offer));
        button.setEnabled(!bought);
        button.onTap([this, offer] { ask(offer); });
    }

    void ask(int offer) {
        // Day and offers come from one call, so the request names the day whose price the question
        // shows.
        const auto [day, offers] = limitedOffers();
        const Message purchase = functionRequest(FuncProp::OpenServerActivityNew, offersKind, day, offer);
        // A bought offer, or a purchase that still waits for its answer, ends the tap without a
        // question.
        if (isLimitedOfferBought(offer) || isPending(RequestKind(purchase))) return;
        // Compared at the confirmation with the values from the time of the question. If the offer
        // or its bought state differs, ask runs again: it shows the new price, or stops at the
        // check above if the offer has been bought by then.
        const auto terms = [offer] {
            return std::pair(limitedOffers().offers[offer], isLimitedOfferBought(offer));
        };
        askToBuy(*this, offers[offer]["nowprice"],
                 ifUnchanged(
                     terms, [purchase] { sendOnce(purchase); }, [this, offer] { ask(offer); }),
                 question);
    }
};

const ScreenOf<LimitedOffersPage> registered{"OS_xianshitehui"};

} // namespace
