// A ticket deals four cards, and the player picks one for a prize. Zodiac cards won here can be
// exchanged for rewards.
#include "core/common_func.h"
#include "core/items.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/events/open_server_events.h"
#include "logic/events/server_days.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_parts.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/usable.h"
#include "value/random.h"
#include "value/text.h"

#include <algorithm>

namespace {

using namespace FuncProp;

constexpr int cardCount = 4;
constexpr Point deck{47, 231};
constexpr float glowScale = 0.84f, shakeScale = 0.6f;
constexpr const char* places[cardCount] = {"Button_ql", "Button_bh", "Button_zq", "Button_xy"};
// Indexed from 1 through showCostSlot(). The last entry, Image_90, is the single slot of the
// exchange that takes any cards.
constexpr const char* costSlots[] = {"Image_91", "Image_92", "Image_93", "Image_94", "Image_90"};
// Parts of picture names, in the order of the item numbers: the entry for a card is found by
// subtracting firstZodiacCard.
constexpr const char* zodiac[] = {"s", "n", "h", "t", "l", "she", "ma", "y", "hou", "j", "g", "z"};
constexpr ItemCell withTip{.tip = TipsType::TAG_Tips};

// The values are the numbers in the card pictures' file names, so Back is drawn with
// bg_shengxkp1.png. Reordering them would swap the pictures.
enum Face { Back = 1, Picked, Passed };

// For example, 93784 seconds give 01天02小时03分04秒. Negative time is caught first, since division and
// remainder would carry the sign into each part.
std::string timeLeft(std::int64_t left) {
    if (left < 0) return "0天0小时0分0秒";
    return format("%02d天%02d小时%02d分%02d秒", left / Seconds::day, left / Seconds::hour % 24,
                  left / Seconds::minute % 60, left % 60);
}

// One count for each zodiac card, with endOfZodiacCards itself left out. Being a plain list, it
// can be compared as a whole to notice a change in any card.
std::vector<int> heldCards() {
    std::vector<int> counts;
    for (int card = firstZodiacCard; card < endOfZodiacCards; ++card)
        counts.push_back(CommonFunc::getItemCount(card));
    return counts;
}

// A round goes from Lying through Dealing and Pickable to Shaking, when a card is picked, and
// Revealing, when its prize is known, then back to Lying. Each card has two widgets: one lying at
// its place, and one that flies there from the deck. The request's answer only confirms the turn;
// the prize comes in a separate notification.
class BeastCards final : public Screen {
public:
    explicit BeastCards(const OpenArgs& open) : Screen(open) {
        playWindowSounds();
        countDown(find<Label>("lb_time"),
                  until(serverOpenedAt() - 1 + gdOpenServerTime["activitytime"][28][2].num()), timeLeft);
        find<Button>("bt_fp").onTap([this] { showSide(true); });
        find<Button>("bt_dh").onTap([this] { showSide(false); });
        find<Button>("bt_cz").onTap([] { openScreen("RechargePanel"); });
        find<Button>("Button_open").onTap([this] { deal(); });
        for (int k = 1; k <= cardCount; ++k) {
            dealt(k).onTap([this, k] { pick(k); });
            addScaledEffect(dealt(k), Effect::cardGlow, glowScale);
        }
        // Opens on the cards unless the value is 2, which means the exchanges. The call also lays
        // out the cards, through reset().
        showSide(open.value(1).num() != 2);
        showExchanges();
        // Rebuilding the list removes its rows, so it goes through afterTouch() and does not pull
        // a row away under the player's finger.
        follow(
            *this, heldCards, [this] { afterTouch(exchanges, [this] { showExchanges(); }); }, 0.2);
        showTickets();
    }

    void onAnswer(int function, int result) override {
        if (function != beast_card_turn) return;
        if (picked) after(0.3, [] { uiMessage("is_refresh_point_bsfpHFPanel"); });
        if (result != Error::Success) return reset();
        // Only Shaking is changed: if the notification came first, the state is already Revealing
        // and must run on. picked is kept, so a notification that comes after the answer still
        // finds its card.
        if (state == State::Shaking) state = State::Lying;
    }

    void onNotification(int function, const Event& event) override {
        if (function != beast_card_result) return;
        if (!hasSucceeded(event)) return reset();
        showTickets();
        // After a reset no card is picked. The tickets are still brought up to date, but there is
        // nothing to turn over.
        if (picked) reveal(event.value(2).num(), event.value(3).num());
    }

    void onNoAnswer(const Message& request) override {
        if (RequestKind(beast_card_turn).covers(request)) reset();
    }

    void onEvent(const Event& event) override {
        if (changesItemCount(event)) showTickets();
    }

private:
    enum class State { Lying, Dealing, Pickable, Shaking, Revealing };

    Image& lying(int k) { return find<Image>(places[k - 1]); }
    Image& dealt(int k) { return find<Image>(format("Image_move%d", k)); }
    bool isTurning() const { return state == State::Shaking || state == State::Revealing; }

    void showTickets() {
        const int tickets = CommonFunc::getItemCount(cardTicket);
        auto& label = find<Label>("lb_count");
        label.setText(format("%d次", tickets));
        label.setColour(needColour(tickets, 1));
    }

    void showSide(bool cards) {
        // While a turn is under way the side cannot be changed, because the reset below would drop
        // the picked card before its prize is shown.
        if (isTurning()) return;
        find<Button>("bt_fp").setFocused(cards);
        find<Button>("bt_dh").setFocused(!cards);
        table.setVisible(cards);
        find<Widget>("Panel_2").setVisible(!cards);
        reset();
    }

    void lay(int k, Face face, const Reward& prize = {}) {
        Image& card = lying(k);
        card.setPicture(format("data-a/ui/unplist/bg_shengxkp%d.png", static_cast<int>(face)));
        card.setVisible(true);
        auto& slot = find<Widget>("Prize", &card);
        // The card widgets are reused in each round, so the prize of the last one is removed
        // first. Without an item the slot stays hidden.
        slot.removeChildren();
        slot.setVisible(prize.item > 0);
        showItem(slot, prize, withTip);
        if (face == Picked) addScaledEffect(slot, Effect::cardGlow, glowScale);
    }

    void reset() {
        state = State::Lying;
        picked = 0;
        for (int k = 1; k <= cardCount; ++k) {
            lay(k, Back);
            // Also drops the calls waiting at the end of those actions, so a deal that was cut
            // short cannot make the cards pickable later, and a delayed request is not sent.
            dealt(k).stopActions();
            dealt(k).setVisible(false);
        }
    }

    void deal() {
        // The pending request is checked as well as the state, since the state alone does not tell
        // whether an earlier turn still waits for its answer.
        if (state == State::Dealing || isTurning() || isPending(beast_card_turn)) return;
        // Both checks come before reset(), so a refused deal leaves the last round's cards on the
        // table.
        if (CommonFunc::getItemCount(cardTicket) <= 0) return openScreen("RechargePanel");
        if (BagOperator::getBagEmptyCount() == 0) return g_client_errorcode_notify_with_str("您的背包已满！");
        reset();
        state = State::Dealing;
        for (int k = 1; k <= cardCount; ++k) {
            lying(k).setVisible(false);
            Image& card = dealt(k);
            card.setPosition(deck);
            card.setVisible(true);
            const auto arrived = [this, k] {
                // The flights take 0.4, 0.6, 0.8 and 1.0 seconds. The last card arrives last, so
                // its arrival means that all of them lie in place.
                if (k == cardCount) state = State::Pickable;
            };
            card.run(sequence({moveTo((k + 1) * 0.2, lying(k).position()), call(arrived)}));
        }
    }

    void pick(int k) {
        if (state != State::Pickable) return;
        // Set before the request goes out, so that a tap on a second card in the meantime is
        // ignored.
        state = State::Shaking;
        picked = k;
        dealt(k).setVisible(false);
        if (Node* shake = addEffect(table, Effect::cardShake, true)) {
            shake->setPosition(dealt(k).position() + SystemFunc::getLayoutPoint("activityKF_ssfp"));
            shake->setScale(shakeScale);
        }
        const auto ask = [this, k] {
            const Message turn = functionRequest(beast_card_turn, gdBeastCardConvert[k]["id"].num());
            // If nothing was sent, no answer will come to end the shaking, so the round is taken
            // back here.
            if (!sendUnlessPending(beast_card_turn, turn)) reset();
        };
        // The hidden card serves as the timer: the request leaves 2.3 seconds after the pick, once
        // the shaking has had time to play, and reset() can still cancel it.
        dealt(k).run(sequence({delay(2.3), call(ask)}));
    }

    void reveal(std::int64_t item, std::int64_t count) {
        const std::vector<Value> prizes = gdBeastCard[picked]["reward"].list();
        // The notification gives only item and count. Whether the prize is bound is looked up
        // among the prizes of the picked card, and an item not listed there is shown as unbound.
        const auto row =
            std::ranges::find(prizes, item, [](const Value& prize) { return prize["id"].num(); });
        lay(picked, Picked, {item, count, row != prizes.end() && (*row)["bind"].num() == 1});
        // Without a prize the picked card is turned over empty, and the others are not revealed.
        if (item <= 0) return;
        state = State::Revealing;
        dealt(picked).run(sequence({delay(0.8), call([this] { revealOthers(); })}));
    }

    void revealOthers() {
        // From here on a new round can be dealt, while the open cards stay on view until then.
        state = State::Lying;
        for (int k = 1; k <= cardCount; ++k) {
            dealt(k).setVisible(false);
            if (k == picked) continue;
            const Value prizes = gdBeastCard[k]["reward"];
            // The prizes under the other cards are drawn at random here, just for show. The lower
            // bound of 1 keeps the range valid for an empty list.
            const Value prize = prizes[randomBetween(1, std::max(1, static_cast<int>(prizes.length())))];
            lay(k, Passed, {prize["id"].num(), 1, prize["bind"].num() == 1});
        }
    }

    void showExchanges() {
        exchanges.clear();
        // Ends at the first number without a row in the table, so the exchanges must be numbered
        // from 1 without a gap.
        for (int k = 1; const Value exchange = gdBeastCardConvert[k]; ++k) {
            const Widget& row = exchanges.addItem();
            for (int j = 1; j <= 3; ++j) {
                auto& slot = find<Widget>(format("Image_%d", 94 + j), &row);
                slot.setVisible(bool(exchange["reward"][j]));
                showItem(slot, rewardOf(exchange["reward"][j], {.bound = "isBind"}), withTip);
            }
            const bool canPay = canExchangeCards(k);
            if (k == anyCardExchange)
                showCostSlot(row, std::ssize(costSlots), !canPay);
            else
                showCosts(row, exchange["cost"]);
            auto& button = find<Button>("Button_exchange", &row);
            // The id is copied into the callback, because the table row it comes from is local to
            // this pass of the loop.
            button.onTap([id = exchange["id"].num()] { sendOnce(beast_card_convert, id); });
            setUsable(button, canPay);
            if (canPay) addButtonGlow(button);
        }
    }

    Widget& showCostSlot(const Widget& row, int j, bool isShort) {
        auto& slot = find<Widget>(costSlots[j - 1], &row);
        slot.setVisible(true);
        find<Widget>("Image_Cover", &slot).setVisible(isShort);
        find<Widget>(format("Image_sx%d", j), &row).setVisible(true);
        return slot;
    }

    void showCosts(const Widget& row, const Value& costs) {
        // The number of slots is checked first, so costs beyond the last slot are not drawn and
        // costSlots is not read past its end.
        for (int j = 1; j <= std::ssize(costSlots) && costs[j]; ++j) {
            const Reward card{costs[j]["sid"].num(), costs[j]["cnt"].num(), true};
            const Widget& slot = showCostSlot(row, j, CommonFunc::getItemCount(card.item) < card.count);
            showItem(find<Widget>("Card", &slot), card, withTip);
            // The range check also guards the index into zodiac: the first card gives entry 0, and
            // an item that is no zodiac card keeps the picture from the layout.
            if (card.item >= firstZodiacCard && card.item < endOfZodiacCards)
                find<Image>(format("Image_sx%d", j), &row)
                    .setPicture(format("word_shengxiaokp%s.png", zodiac[card.item - firstZodiacCard]));
        }
    }

    Widget& table = find<Widget>("Panel_1");
    ListView& exchanges = find<ListView>("lv_scene");
    State state = State::Lying;
    // Number of the picked card from 1 to 4, or 0 for none.
    int picked = 0;
};

const ScreenOf<BeastCards> registered{"OS_bsfpHFPanel"};

} // namespace
