/*
 * Shows three privilege cards with their attack figures and a button for each that either claims a
 * reward or buys the card. The pictures, figures and descriptions are set once at the start, while
 * the buttons and the name and days of the held card are redrawn after property changes, gold
 * changes and answers. A timer takes over the text with the days when less than a day is left. The
 * first two cards start a payment through Purchase, and the third is paid with ingots after a
 * question.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/money/purchase.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/effect.h"
#include "screens/parts/last_day_text.h"
#include "screens/parts/news.h"
#include "screens/parts/pictures.h"
#include "screens/parts/questions.h"
#include "screens/parts/rest.h"
#include "value/text.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int cards = 3, goldCard = 3, goldCardQuestion = 183;
constexpr const char* grounds[cards] = {"bg_vip_zhizun.png", "bg_vip_huangjin.png", "bg_vip_baiyin.png"};

// The redraw shows the first three of these properties. The fourth is the expiry time that the
// countdown reads.
const EventRefresh cardChanged{
    playerChanged,
    {attr_months_card_type, attr_months_card_rest_days, attr_months_card_reward, attr_privilege_expire_time}};

std::int64_t secondsLeft() { return getProp(attr_privilege_expire_time) - CommonFunc::getWorldTime(); }
std::int64_t priceOf(int card) { return gdPrivilegeBuy[card]["price"].num(); }

const char* attackPicture(int job) {
    return job == 1 ? "word_wuligongji.png" : job == 2 ? "word_fashugongji.png" : "word_daoshugongji.png";
}

// Three cards with a daily reward each: two for real money, the third for ingots.
class ExtremePrivilegePanel final : public Screen {
public:
    explicit ExtremePrivilegePanel(const OpenArgs& open) : Screen(open) {
        backdrop();
        playWindowSounds();
        keepMainInterfaceHidden();
        closeOnTap("Button_exit");
        for (int card = 1; card <= cards; ++card) showCard(card);
        // The loop ends at the first card without a row in gdPrivilegeDesc, so later cards then
        // get no text either.
        for (int card = 1; card <= cards && gdPrivilegeDesc[card]; ++card) describe(card);
        redraw();
        every(1, [this] { countLastDay(); });
    }

    void onEvent(const Event& event) override {
        // The purchase gets each event before the filter below, which would drop those that don't
        // concern the cards.
        purchase.handleEvent(event);
        if (cardChanged.isAfter(event) || event.is("msg_change", goldChanged)) redraw();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::privilege_buy || function == FuncProp::privilege_reward) redraw();
    }

private:
    void showCard(int card) {
        auto& ground = find<Image>(format("Image_bg%d", card));
        ground.setPicture(loosePicture(grounds[card - 1]));
        if (card == 1) addScaledEffect(ground, Effect::bestCardGlow, 2);
        const Value figures = gdPrivilegeAttr[HeroData::getJob()][card]["attr"];
        find<Image>("Image_attack", &ground).setPicture(attackPicture(HeroData::getJob()));
        find<Label>("Label_first", &ground).setText(figures[1]["data"].text());
        find<Label>("Label_range", &ground).setText(format("%d-%d", figures[2]["data"], figures[3]["data"]));
        find<DigitLabel>(format("AtlasLabel_%d", card)).setNumber(priceOf(card));
    }

    void describe(int card) {
        auto& list = find<ListView>(format("ListView_richText%d", card));
        for (const Value& line : gdPrivilegeDesc[card].list())
            find<RichText>("Rich_line", &list.addItem()).setRuns(richRuns(line.text()));
    }

    void redraw() {
        // A held value of 0 means no card. Other values are the row of the card in gdPrivilege.
        const std::int64_t held = getProp(attr_months_card_type);
        for (int card = 1; card <= cards; ++card) showButton(card, held);
        type.setText(held == 0 ? "未购买" : gdPrivilege[held]["name"].text());
        days.setText(format("%d天", getProp(attr_months_card_rest_days)));
    }

    void showButton(int card, std::int64_t held) {
        auto& button = find<Button>(format("Button_buy%d", card));
        const bool waits = isClaimed(getProp(attr_months_card_reward), card);
        // The button changes from claiming to buying under the player's finger, so it rests for a
        // moment and a double tap doesn't run into a payment. On the first draw the old value is
        // false, so nothing rests.
        if (std::exchange(waited[card - 1], waits) && !waits) letRest(button, 0.5); // it now starts a payment
        // Takes away the glow of the previous draw, which would otherwise stay after the claim or
        // pile up.
        button.removeChildren();
        button.setPictures(waits ? "word_lijilingqu.png" : "word_lijigoimai.png");
        // A waiting reward can be claimed whatever card is held. Otherwise only the third card is
        // limited: with card 1 or 2 held it can't be bought, with card 3 or none it can.
        button.setEnabled(waits || card != goldCard || (held != 1 && held != 2));
        if (waits) addEffect(button, Effect::buttonGlow);
        button.onTap([this, card, waits] {
            if (waits)
                sendOnce(FuncProp::privilege_reward, card);
            else
                buy(card);
        });
    }

    void buy(int card) {
        if (card != goldCard) return purchase.start(priceOf(card));
        // The kind matches the request sent below, so no second question appears while a purchase
        // is unanswered.
        if (isPending({FuncProp::privilege_buy, {goldCard}}) || !canPayIngots(*this, priceOf(card))) return;
        askFirst(*this, goldCardQuestion, [] { sendOnce(FuncProp::privilege_buy, goldCard); });
    }

    // The server counts whole days. On the last day, the page counts down the seconds itself and shows when
    // the card expires.
    void countLastDay() {
        const std::int64_t left = secondsLeft();
        // With 86400 seconds left the text keeps the whole days, and from 86399 down to 1 it shows
        // the countdown. A redraw puts the days back until the next tick.
        if (left > 0 && left < Seconds::day) days.setText(lastDayText(left));
        // Goes on only at the tick where the time runs out. From 1 second to 0, the old value is
        // true and the new one false, so the texts below are written once; at the next tick the
        // old value is false already.
        if (!std::exchange(runs, left > 0) || runs) return;
        days.setText("0天");
        type.setText("未购买");
    }

    Label& type = find<Label>("Label_type");
    Label& days = find<Label>("Label_days");
    // Counts 0 seconds as running, so that a page opened at the very moment of expiry still gets
    // the final texts at its first tick.
    bool runs = secondsLeft() >= 0;
    bool waited[cards] = {}; // whether the button of each card claimed its reward
    Purchase purchase{*this};
};

const ScreenOf<ExtremePrivilegePanel> registered{"ExtremePrivilegePanel"};

} // namespace
