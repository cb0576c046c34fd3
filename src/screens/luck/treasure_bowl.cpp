// Ten times a day, the player can put ingots into the bowl and get a random amount back.
#include "core/anim_element.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/notices/client_error.h"
#include "logic/runtime/requests.h"
#include "logic/state/record_lists.h"
#include "logic/text/colour.h"
#include "screens/events/event_page.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "value/random.h"
#include "value/text.h"

#include <cstdlib>

namespace {

using FuncProp::jubaopen;

// With five slots, roll() can show amounts up to 99999; it would drop higher digits.
constexpr int drawsPerDay = 10, digitSlots = 5;

// `x` counts today's draws, while `y` holds the amount that the last one gave, which onEvent()
// passes to roll().
std::int64_t drawsMade() { return eventCounter(EID::jbp).x; }
// Rows count from 1, so after three draws this is row 4. Callers check the daily limit first.
Value nextDraw() { return gdJbp[drawsMade() + 1]; }
void askForRecords() { sendQuery(jubaopen); }
// Covers only requests whose first argument is 1. The query for records uses the same function and
// mustn't lock the buttons as a draw does.
const RequestKind draws{jubaopen, {1}};

// `range` is "100-300", or one number for both ends.
int amountWithin(const std::string& range) {
    // atoi stops at the dash, so "100-300" gives 100, and reading on after the dash gives 300.
    // Without a dash, find() returns npos, and adding 1 wraps round to 0: "100" is read twice from
    // its start and gives 100 for both ends.
    const int least = std::atoi(range.c_str()), most = std::atoi(range.c_str() + (range.find('-') + 1));
    return randomBetween(least, std::max(least, most));
}

// A tap sends a draw, the day's counter reports it, and onEvent() rolls the amount. Only when the
// roll ends does the panel move on to the next draw. The list of records is separate: it is asked
// for every five seconds and redrawn on a successful answer.
class TreasureBowl final : public EventPageScreen {
public:
    explicit TreasureBowl(const OpenArgs& open) : EventPageScreen(open) {
        unlessLocked("bt_Charge", [] { openScreen("RechargePanel"); });
        unlessLocked("Button_help", [this] { showHelp(*this, helpText(128)); });
        unlessLocked("bt_zcjb", [this] { askToDraw(); });
        every(5, askForRecords);
        askForRecords();
        showNextDraw();
        follow(*this, ownIngots, [this] {
            if (!isRolling) showNextDraw(); // the next draw appears after this one's result
        });
    }

    void onAnswer(int function, int result) override {
        if (function == jubaopen && result == Error::Success) showRecords();
    }

    void onNoAnswer(const Message& request) override {
        if (draws.covers(request)) showNextDraw();
    }

    void onEvent(const Event& event) override {
        if (!event.is("msg_change", counterChanged)) return;
        const std::int64_t counter = event.value(2).num();
        // The change belongs to the player's own draw, so the amount is rolled and showNextDraw()
        // is left to the end of the roll. Other changes of the two counters update the panel at
        // once.
        if (answersRequest(draws)) {
            askForRecords();
            roll(eventCounter(EID::jbp).y);
        } else if (counter == EID::gfmrsc || counter == EID::jbp) {
            showNextDraw();
        }
        if (counter == EID::jbp && drawsMade() == 0) askForRecords(); // a new day
    }

private:
    // The tap does nothing while digits roll or a draw is pending, so a second draw can't start
    // before the first has been shown.
    void unlessLocked(const char* button, Callback act) {
        find<Button>(button).onTap([this, act = std::move(act)] {
            if (!isRolling && !isPending(draws)) act();
        });
    }

    void askToDraw() {
        // Comes first, because there is no further draw to look up once the limit is reached.
        if (drawsMade() >= drawsPerDay) return g_client_errorcode_notify_with_str("今日聚宝次数已用完！");
        const Value next = nextDraw();
        // Two separate conditions: ingots in hand, and today's recharge. Missing either one leads
        // to the recharge screen.
        if (ownIngots() < next["useGold"].num() || rechargedToday() < next["ChargeGold"].num()) {
            g_client_errorcode_notify_with_str("你的条件不满足!");
            return openScreen("RechargePanel");
        }
        // Only the day's counter shows that the draw was made.
        const Outcome drawn{.isEvent = [before = drawsMade()](const Event& event) {
            return isSyncOf(event, EID::jbp) && drawsMade() > before;
        }};
        sendUnlessPending(draws, functionRequest(jubaopen, 1, amountWithin(next["getGold"].text())), {drawn});
    }

    void showNextDraw() {
        const std::int64_t left = drawsPerDay - drawsMade();
        // Stays empty when no draw is left; the labels for range and cost then show the limit text
        // instead.
        const Value next = left > 0 ? nextDraw() : Value();
        write("Label_22", {format("%d/%d", left, drawsPerDay), needColour(left, 1)});
        find<DigitLabel>("AtlasLabel_28").setNumber(next["ChargeGold"].num());
        find<DigitLabel>("AtlasLabel_29").setNumber(rechargedToday());
        if (left <= 0) {
            for (const char* label : {"Label_20", "Label_21"})
                write(label, {"今日次数已达上限", g_get_color("r")});
            return;
        }
        write("Label_20", {next["getGold"] ? next["getGold"].text() : "0", g_get_color()});
        showCost(find<Label>("Label_21"), ownIngots(), next["useGold"].num());
    }

    void roll(std::int64_t amount) {
        rolling.removeChildren();
        // Goes from the last digit to the first. For 305, slot 5 rolls a 5, slot 4 shows its fixed
        // zero, slot 3 rolls a 3, and slots 2 and 1 show zeros. Slots 1 to 5 are the labels
        // AtlasLabel_23 to AtlasLabel_27.
        for (int slot = digitSlots; slot >= 1; --slot, amount /= 10) {
            auto& zero = find<DigitLabel>(format("AtlasLabel_%d", 22 + slot));
            const std::int64_t digit = amount % 10;
            zero.setVisible(digit <= 0);
            if (digit > 0)
                CommonFunc::createRollNumInLua(rolling, zero.position(), {25, 36}, digit,
                                               "data-a/ui_lua/word_jubaopenshuzi1.png");
        }
        isRolling = true;
        // The buttons stay locked for this long.
        after(1.2, [this] {
            isRolling = false;
            showNextDraw();
        });
    }

    void showRecords() {
        auto& list = find<ListView>("ListViewJBP");
        const TextRuns line = richRuns("[o%s][k花费了][g%d元宝][k抽到了][g%d元宝][k,赚翻了！]");
        list.clear();
        // From the last record back to the first.
        for (auto draw = gdJbpData->rbegin(); draw != gdJbpData->rend(); ++draw)
            find<RichText>("Text", &list.addItem())
                .setRuns(formatRuns(line, {draw->name, draw->reqgold, draw->getgold}));
    }

    Widget& rolling = find<Widget>("Panel_roll");
    bool isRolling = false;
};

const ScreenOf<TreasureBowl> registered{{"OS_jbpPanel", nullptr, "OS_jubaopenPanel"}};

} // namespace
