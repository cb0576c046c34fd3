/*
 * Shows the ring's level, bonus, prices and remaining time, and lets the player activate,
 * reactivate or upgrade it for gold. redraw() copies level and gold into the panel, and the show
 * methods read those copies; it runs again when the counter, the buff, the player or the level
 * changes. A press checks the gold, asks a question and sends the request, whose answer comes to
 * onAnswer() for sound and effect. A query sent on opening brings the list of players who
 * activated the ring.
 */
#include "logic/role/ardent_ring.h"
#include "core/audio_func.h"
#include "core/enums.h"
#include "core/seconds.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/text/colour.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/last_day_text.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numeral.h"
#include "screens/parts/own_role.h"
#include "screens/parts/questions.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/text.h"

namespace {

constexpr int help = 110;
constexpr int extendQuestion = 177, activateQuestion = 178, upgradeQuestion = 179;

enum class Operation { None, Activate, Reactivate, Upgrade };

std::int64_t secondsLeft() { return endOfBuff(ArdentRing::buff) - storedWorldTime(); }

std::string timeText(std::int64_t left) {
    if (left < Seconds::day) return lastDayText(left);
    // With 93780 seconds left this gives 1 day, 02 hours and 03 minutes: the division by the hour
    // yields 26, of which % 24 keeps 2.
    return format("%2d天%02d小时%02d分钟", left / Seconds::day, left / Seconds::hour % 24,
                  left / Seconds::minute % 60);
}

class MagicalRingPanel final : public Screen {
public:
    explicit MagicalRingPanel(const OpenArgs& open) : Screen(open) {
        setPosition(windowPlace);
        backdrop();
        keepMainInterfaceHidden();
        playWindowSounds();
        closeOnTap("Button_exit");
        offerHelp(find<Button>("Button_help"), *this, help);
        activate.onTap([this] { press(Operation::Activate); });
        reactivate.onTap([this] { press(Operation::Reactivate); });
        upgrade.onTap([this] { press(Operation::Upgrade); });
        onMessage(Network::MsgSyncArdentRingRecordNotify, [this](MessageReader& in) { listRecords(in); });
        redraw();
    }

    void onEvent(const Event& event) override {
        const bool isOwnCounter = event.is("msg_change", counterChanged) &&
                                  event.value(1) == Error::Success && event.value(2) == EID::rxjz;
        const bool hasEnded =
            event.is("msg_change", "HandleMessagePlayerRmvGeneNotify") && event.value(2) == ArdentRing::buff;
        if (isOwnCounter || hasEnded || isFrom(event, "msg_change", {playerChanged, levelChanged})) redraw();
    }

    void onAnswer(int function, int result) override {
        if (function != FuncProp::ardent_ring || result != Error::Success) return;
        // Comes before justActivated is set below, because redraw() clears it.
        redraw();
        const std::int64_t count = eventCounter(EID::rxjz).x;
        // The sound is tied to a changed counter, so an answer that left it as it was stays
        // silent.
        if (std::exchange(seenCount, count) != count) AudioFunc::playSound(SoundEffect::shengjie);
        // An answer gets the effect only after a press in this panel, and not when it belongs to a
        // request with 0; press() sends 1 or 2.
        if (last == Operation::None || answersRequest({FuncProp::ardent_ring, {0}})) return;
        justActivated = last != Operation::Upgrade;
        addEffect(layout(), justActivated ? Effect::activated : Effect::ringUpgraded, true);
    }

private:
    void onOpened() override { sendQuery(FuncProp::ardent_ring); } // brings the records

    // At the top level there is no row above, so the current one stands in: with a table of 10
    // levels, level 10 gives row 10.
    Value next() const { return gdArdentRing[gdArdentRing[level + 1] ? level + 1 : level]; }

    void redraw() {
        // Level and gold must be set before the show methods run. The limit keeps level within the
        // table if the role's own level exceeds it.
        level = std::min<std::int64_t>(ArdentRing::level(), gdArdentRing.value().length());
        gold = ownIngots();
        justActivated = false;
        showLevel();
        showButtons();
        showTime();
    }

    void showLevel() {
        showNumeral(find<DigitLabel>("Level_Num"), find<DigitLabel>("Level_Num_1"), level);
        find<DigitLabel>("HutUpNum").setNumber(gdArdentRing[level]["atkadd"].num());
        find<DigitLabel>("NextLevel_Num").setNumber(gdArdentRing[level + 1] ? level + 1 : level);
        find<DigitLabel>("NextHutUpNum").setNumber(next()["atkadd"].num());
        // The level is tested first, so at 0 the exchange is not reached and floats stays false.
        // Later it lets the effect and the motion be added just once.
        if (level == 0 || std::exchange(floats, true)) return;
        auto& ring = find<Image>("Image_Name");
        addEffect(ring, Effect::ringGlow);
        floatUpAndDown(ring);
    }

    void showButtons() {
        const bool runs = level > 0 && ArdentRing::isActive();
        activate.setEnabled(level == 0);
        reactivate.setEnabled(level > 0 && !runs);
        upgrade.setEnabled(runs);
        auto &cost = find<Label>("Label_cost"), &upgradeCost = find<Label>("Label_cost_1");
        cost.setVisible(!runs);
        // Activation and reactivation both cost the price of row 1, as in press(), where next()
        // gives row 1 at level 0.
        showPrice(cost, gdArdentRing[1]);

        const Value row = gdArdentRing[level + 1];
        const bool isReached = ArdentRing::canRise();
        upgradeCost.setVisible(runs && row);
        setUsable(upgrade, isReached);
        if (isReached) return showPrice(upgradeCost, row);
        upgradeCost.setText(format("%d转%d级开启", row["reqreborn"], row["reqlvl"]));
        upgradeCost.setColour(*g_get_color("r"));
        if (row) return;
        // Undoes the grey of setUsable(): past the last row the button shows its final picture
        // without a title.
        upgrade.setGrey(false);
        upgrade.setPictures("rexuejiezhizuigaoji.png", "rexuejiezhizuigaoji.png");
        upgrade.setTitle("");
    }

    void showPrice(Label& label, const Value& row) const {
        label.setText(format("花费%d元宝", row["reqgold"]));
        label.setColour(needColour(gold, row["reqgold"].num()));
    }

    void showTime() {
        auto& time = find<Label>("refresTime");
        const bool runs = ArdentRing::isActive();
        time.setVisible(runs);
        find<Label>("refresTime_Label").setVisible(runs);
        // Below zero the label keeps its last text until a redraw hides it.
        countDown(time, secondsLeft,
                  [&time](std::int64_t left) { return left < 0 ? time.text() : timeText(left); });
    }

    Operation nextDeed() const {
        if (level == 0) return Operation::Activate;
        return ArdentRing::isActive() ? Operation::Upgrade : Operation::Reactivate;
    }

    void press(Operation operation) {
        if (isPending(FuncProp::ardent_ring)) return;
        last = operation;
        const bool again = operation == Operation::Reactivate;
        if (gold < (again ? gdArdentRing[1] : next())["reqgold"].num()) {
            // Holding the reference keeps repeated presses from stacking recharge questions.
            if (!tooPoor) tooPoor = askThenOpenRecharge(*this);
            return;
        }
        const auto pay = [again] {
            // Except for a reactivation, the request stays pending until the counter arrives, because that
            // brings the new level and so the next price.
            sendUnlessPending(FuncProp::ardent_ring, functionRequest(FuncProp::ardent_ring, again ? 2 : 1),
                              {again ? Outcome::answer() : Outcome::counter(EID::rxjz)});
        };
        // If level or activity changed while the question was open, the consent no longer fits its
        // price. An upgrade confirmed after the ring ran out leads to the question for
        // reactivation instead.
        const auto terms = [] { return std::pair(ArdentRing::level(), ArdentRing::isActive()); };
        const auto send = onYes(ifUnchanged(terms, pay, [this] { press(nextDeed()); }));
        if (again && justActivated && g_Temp_Userdata_isexist(runMarks.at(extendQuestion))) return send(true);
        const int activation = again && ArdentRing::isActive() ? extendQuestion : activateQuestion;
        openFloatPanel(*this, operation == Operation::Upgrade ? upgradeQuestion : activation, send);
    }

    void listRecords(MessageReader& in) {
        auto& list = find<ListView>("ListView_richText");
        list.clear();
        for (std::int64_t left = in.int16(); left > 0; --left) {
            const std::string player = in.string();
            // Name and id are both read before the player's own entry is skipped further down,
            // since the next entry starts right after them.
            const std::int64_t pid = in.int64();
            Widget& row = list.addItem();
            auto& name = find<Label>("Label_player", &row);
            name.setText(player);
            name.setColour(*g_get_color("y"));
            auto& operation = find<RichText>("Text_deed", &row);
            operation.setRuns(richRuns("[m激活了][g热血戒指]"));
            // Depends on the width of the name, so the name's text must be set before.
            operation.setX(name.position().x + name.size().w);
            if (pid == HeroData::getPID()) continue;
            growWhenPressed(name);
            name.onTap([this, player, pid] {
                SystemFunc::createPlayerOperationPanel(add<Node>(), {640, 320}, player, pid);
            });
        }
    }

    Button &activate = find<Button>("Button_jihuo"), &reactivate = find<Button>("Button_yanshi"),
           &upgrade = find<Button>("Button_shengjie");
    std::int64_t level = 0, gold = 0, seenCount = eventCounter(EID::rxjz).x;
    Operation last = Operation::None;
    // justActivated lasts from a successful activation or reactivation until the next redraw;
    // floats, once set, stays set.
    bool justActivated = false, floats = false;
    NodeRef<> tooPoor;
};

const ScreenOf<MagicalRingPanel> registered{"MagicalRingPanel"};

} // namespace
