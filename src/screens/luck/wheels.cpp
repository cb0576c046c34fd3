// The lucky wheel, where a spin costs score, and the weekend's yuanbao wheel, where it costs tickets.
#include "core/common_func.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/events/event_counter.h"
#include "logic/events/open_server_events.h"
#include "logic/items/quality.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/state/record_lists.h"
#include "logic/state/world_data.h"
#include "logic/text/colour.h"
#include "logic/text/time_text.h"
#include "screens/events/event_parts.h"
#include "screens/events/event_refresh.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/tips_panel.h"
#include "screens/parts/usable.h"
#include "value/random.h"
#include "value/text.h"

#include <cstdlib>

namespace {

using namespace FuncProp;

constexpr int tenDraws = 10;

int ticketsHeld() { return CommonFunc::getItemCount(wheelTicket); } // of the yuanbao wheel

// Matches a successful change whose second value is `what`, here the number of a counter.
bool tellsOf(const Event& event, const char* source, int what) {
    return event.is("msg_change", source) && hasSucceeded(event) && event.value(2).num() == what;
}

// What differs between the two wheels. WheelScreen does the rest: a tap sends `draw` and locks the
// controls, the derived screen's onNotification() calls spin(), the end of the spin sends
// `collect`, and its answer unlocks the controls. Both instances are constants, so a screen can
// keep a reference.
struct Wheel {
    int draw, collect;   // functions
    const char* history; // target of the event for new winners
    // A reference to the shared list, so showWinners() reads its current content.
    Run<std::vector<WheelWinner>>& winners;
    TextRuns (*line)(const WheelWinner&);
    const char *pointer, *records, *close, *recharge; // widgets
};

// The server draws the slot immediately, but hands over the prize only once the client reports that the
// pointer has stopped.
class WheelScreen : public Screen {
public:
    void onAnswer(int function, int result) override {
        // A refused draw owes nothing, so the controls are free again. While the pointer turns, a
        // result is already known, and stopped() has to collect it.
        if (function == wheel.draw && result != Error::Success && !isTurning) {
            owed.reset();
            lock(false);
        }
        // Any answer to `collect` unlocks, even a refusal. `owed` is set again if a new draw began
        // in the meantime, as it can after onNoAnswer(); that draw must keep its lock.
        if (function == wheel.collect && !owed) lock(false);
    }

    void onNoAnswer(const Message& request) override {
        // `owed` stays set, because the server may have made the draw. A late notification can
        // still start the spin and collect the prize, and so does closing the screen.
        if (RequestKind(wheel.draw).covers(request)) return lock(false);
        if (!RequestKind(wheel.collect).covers(request)) return;
        if (!owed) lock(false);
        sendRequest(request); // a draw isn't repeated, because it costs something
    }

    void onEvent(const Event& event) override {
        if (event.is("msg_change", "HandleMsgCircleHistoryNotify") && event.target == wheel.history)
            showWinners();
    }

protected:
    WheelScreen(const OpenArgs& open, const Wheel& kind) : Screen(open), wheel(kind) {
        backdrop();
        keepMainInterfaceHidden();
        closeOnTap(wheel.close);
        find<Button>(wheel.recharge).onTap([] {
            openScreen("RechargePanel");
            closeMainPanel();
        });
        showWinners();
    }

    // Each control registered here is dimmed and freed together with the others. `draws` goes to
    // the server and is later repeated in the `collect` request.
    void drawOnTap(const char* control, int draws, std::function<bool()> canPay) {
        controls.push_back(&find<Button>(control));
        controls.back()->onTap([this, draws, canPay = std::move(canPay)] {
            if (isLocked) return;
            // Slots of an earlier ten-draw mustn't appear in this draw's results.
            slots.clear();
            if (!canPay()) {
                sendOnce(wheel.draw, draws); // the refusal says what is missing
                return;
            }
            if (!sendUnlessPending(wheel.draw, functionRequest(wheel.draw, draws),
                                   {Outcome::notification(wheel.draw)}))
                return;
            lock(true);
            // LuckyWheel passes 0 draws, so what counts is whether `owed` holds a value, not
            // whether that value is zero.
            owed = draws;
        });
    }

    // Turns the pointer to `slot`, counted from 1, after `turns` full rounds. Slots are 45 degrees
    // apart, and slot 1 is at the top of the count with no extra angle: slot 3 after 5 turns is
    // 1800 + 90 = 1890 degrees.
    void spin(std::int64_t slot, int turns, int seconds) {
        isTurning = true;
        // Ends an earlier spin together with its call to stopped(). The pointer goes back to 0
        // because the angle is added to where it stands.
        pointer.stopActions();
        pointer.setRotation(0);
        const auto angle = static_cast<float>(360 * turns + 45 * (slot - 1));
        pointer.run(
            sequence({ease(Ease::ExponentialOut, rotateBy(seconds, angle)), call([this] { stopped(); })}));
    }

    // The controls are only dimmed and still receive taps; it is `isLocked` that makes drawOnTap()
    // ignore them.
    void lock(bool locked) {
        isLocked = locked;
        for (Button* control : controls) control->setBright(!locked);
    }

    std::string slots; // slots of a ten-draw, separated by "|"

private:
    void stopped() {
        isTurning = false;
        if (!owed) return;
        // Taking the value out of `owed` keeps onClosed() from collecting the same draw a second
        // time.
        g_send_func_msg(wheel.collect, *std::exchange(owed, {}));
        // `slots` is filled only by a ten-draw, so a single draw opens no pop-up.
        if (!slots.empty()) addPopup(*this, "ZhuanpanItem", {std::exchange(slots, {})});
    }

    // If the screen closes before the pointer stops, stopped() can't do it any more, so the prize
    // is collected here.
    void onClosed() override {
        if (owed) g_send_func_msg(wheel.collect, *owed);
    }

    void showWinners() {
        auto& list = find<ListView>(wheel.records);
        list.clear();
        // From the last winner back to the first.
        for (auto winner = wheel.winners->rbegin(); winner != wheel.winners->rend(); ++winner)
            find<RichText>("Text", &list.addItem()).setRuns(wheel.line(*winner));
    }

    // Must be declared before `pointer`, whose initialiser reads it: members are initialised in
    // the order of their declaration.
    const Wheel& wheel;
    Widget& pointer = find<Widget>(wheel.pointer);
    std::vector<Button*> controls;
    std::optional<int> owed; // number of draws whose result hasn't been collected yet
    bool isLocked = false, isTurning = false;
};

TextRuns itemWon(const WheelWinner& winner) {
    // The list holds the item's number as text, while the name and colour are looked up by number.
    const std::int64_t item = std::atoll(winner.sid.c_str());
    return {{winner.name, drawnColour("y")},
            {" 获得 ", {}},
            {gdItems[item]["name"].text() + "x" + winner.cnt, qualityColour(item)}};
}

TextRuns ingotsWon(const WheelWinner& winner) {
    return formatRuns(richRuns("[y%s] 获得 [j%s] 元宝"), {winner.name, winner.AcerCount});
}

// The values are matched by position, so they must follow the order of the fields in Wheel.
const Wheel lucky{luckycircle,  luckycircle_result,    "0",           gdXYZPList,   itemWon,
                  "Image_21_0", "ListView_richText_0", "Button_28_0", "Button_27_0"};
const Wheel yuanbao{openServerLunckyDraw, LuckyDrawResult, "1",         gdYBZPList, ingotsWon,
                    "Image_23",           "ListView_2",    "Button_28", "Button_27"};

// Lives on two counters: `z` of EID::xydzp is the score, and EID::czzp has the day's spins in `x`
// and the bits of the slots won in `y`. The slots are redrawn after the prize is collected, not
// when it is drawn.
class LuckyWheel final : public WheelScreen {
public:
    explicit LuckyWheel(const OpenArgs& open) : WheelScreen(open, lucky) {
        drawOnTap("Image_26_0", 0,
                  [] { return nextCost() != 0 && eventCounter(EID::xydzp).z >= nextCost(); });
        offerHelp(find<Button>("Button_169"), *this, 121);
        // Adds one second and wraps at a full day: 59 seconds left are shown as one minute, and
        // 86399 as zero instead of 24 hours.
        countDown(
            find<Label>("Label_44_0"), [left = untilMidnight()] { return (left() + 1) % Seconds::day; },
            [](std::int64_t left) { return "刷新倒计时:" + clockText(left); });
        showSlots();
        showScore();
        onNewDay(
            *this, [this] { showSlots(); }, luckyWheelTier);
    }

    void onNotification(int function, const Event& event) override {
        if (function != luckycircle) return;
        // Reads a setting of the current tier, or takes the given default if the tier lacks it. A
        // tier without settings spins 5 rounds in 6 to 8 seconds.
        const auto field = [tier = luckyWheelTier()](const char* name, int otherwise) {
            return tier[name].isNothing() ? otherwise : static_cast<int>(tier[name].num());
        };
        spin(event.value(2).num(), randomBetween(field("rotateCountMin", 5), field("rotateCountMax", 5)),
             randomBetween(field("rotateSecondMin", 6), field("rotateSecondMan", 8)));
    }

    void onAnswer(int function, int result) override {
        WheelScreen::onAnswer(function, result);
        // Only now, with the pointer at rest, is the won slot marked and the cost of the next spin
        // shown.
        if (function != luckycircle_result || result != Error::Success) return;
        showSlots();
        showScore();
    }

    void onEvent(const Event& event) override {
        WheelScreen::onEvent(event);
        if (tellsOf(event, counterChanged, EID::xydzp)) showScore();
        // Stops here unless the count of spins is back at zero. Redrawing after a spin of the same
        // day could mark the won slot while the pointer still turns.
        if (!tellsOf(event, counterChanged, EID::czzp) || eventCounter(EID::czzp).x != 0) return;
        showSlots(); // a new day
        showScore();
        lock(false);
    }

private:
    // The table is indexed by the number of the coming spin: after two spins, row 3 has the cost.
    static std::int64_t nextCost() { return gdCircleCost[eventCounter(EID::czzp).x + 1].num(); }

    void showScore() {
        find<DigitLabel>("AtlasLabel_28").setNumber(eventCounter(EID::xydzp).z);
        find<DigitLabel>("AtlasLabel_26").setNumber(nextCost());
    }

    // Puts the prize's icon into an emptied slot. Without an icon, the tap handler is cleared too,
    // so that an earlier prize's tips don't open.
    static void showPrize(Widget& slot, const Reward& prize, bool isWon) {
        constexpr int qualityFrame = 1;
        NodePtr sprite = CommonFunc::getItemIconSprite(prize.item, prize.count);
        if (!sprite) return slot.onTap({});
        Node& icon = placeIcon(slot, std::move(sprite));
        // A slot already won loses its quality frame.
        if (Node* frame = icon.childByTag(qualityFrame); frame && isWon) frame->remove();
        if (prize.bound) {
            auto& lock = icon.add<Image>("ui_item_lock.png");
            lock.setSize({44, 44});
            lock.setScale(0.5f);
            lock.setPosition({10, 53});
        }
        // The prize is captured by value, because showSlots() passes a temporary that is gone by
        // the time of the tap.
        slot.onTap([prize] { CommonFunc::showItemTips(prize.item, prize.bound, 0); });
    }

    void showSlots() {
        const Value cells = luckyWheelTier()["reward"];
        // Ends at the first number without a widget, so the layout decides how many slots there
        // are.
        for (int k = 1; auto* slot = numbered<Widget>(*this, "Image_7_%d", k); ++k) {
            const bool isWon = isClaimed(eventCounter(EID::czzp).y, k);
            // Clears the old icon and glow, which would otherwise pile up with each redraw.
            slot->removeChildren();
            showPrize(*slot, rewardOf(cells[k]), isWon);
            find<Widget>(format("Image_7_1_%d", k)).setVisible(cells[k] && isWon);
            if (cells[k] && !isWon) addEffect(*slot, Effect::waitingGlow);
        }
    }
};

// Has one button for a single draw and one for ten, both paid in tickets. Below the wheel's logic,
// it keeps a list of rewards for the number of draws made, which follows the counter EID::ybdzp.
class YuanbaoWheel final : public WheelScreen {
public:
    explicit YuanbaoWheel(const OpenArgs& open) : WheelScreen(open, yuanbao) {
        for (const auto& [control, draws] : {std::pair{"Image_26", 1}, {"Image_38", tenDraws}})
            drawOnTap(control, draws, [needed = draws] { return ticketsHeld() >= needed; });
        Widget& more = find<Widget>("Image_more");
        addEffect(more, Effect::hintArrow);
        tiers.onScroll([this, &more] { more.setVisible(tiers.offset().y <= 0); });
        showTiers();
        followNumber(find<DigitLabel>("AtlasLabel_32"),
                     [] { return getWorldDataX(WorldProp::world_luckyDrawJackpot); });
        followNumber(find<Label>("Label_30"), ticketsHeld);
    }

    void onNotification(int function, const Event& event) override {
        if (function != openServerLunckyDraw) return;
        const std::int64_t place = event.value(2).num(), slot = event.value(3).num();
        // `place` is 0 for a single draw and counts from 1 in a ten-draw, which sends one
        // notification per slot. Slots 3 and 7 are joined to "3|7", the form that TenDrawResults
        // splits again.
        if (place != 0) slots += (slots.empty() ? "" : "|") + std::to_string(slot);
        // A ten-draw spins only once, to its first slot; the other slots are collected for the
        // pop-up that stopped() opens.
        if (place <= 1) spin(slot, 5, randomBetween(6, 8));
    }

    void onAnswer(int function, int result) override {
        WheelScreen::onAnswer(function, result);
        if (function == getLuckyDrawTimesReward && result == Error::Success) refreshTiers();
    }

    void onEvent(const Event& event) override {
        WheelScreen::onEvent(event);
        if (tellsOf(event, counterChanged, EID::ybdzp)) refreshTiers();
    }

private:
    void refreshTiers() {
        // showTiers() empties the list, which would take away a row while the player is touching
        // it, so the redraw waits for the end of the touch.
        afterTouch(tiers, [this] { showTiers(); });
    }

    // Each tier counts only the draws beyond those that the tiers before it needed.
    void showTiers() {
        // `x` is the number of draws, `y` has the bits of the tiers whose reward can be claimed,
        // and `z` those already claimed. A tier in either set counts as reached.
        const EventCounter draws = eventCounter(EID::ybdzp);
        const std::int64_t reached = draws.y | draws.z;
        std::int64_t before = 0;
        tiers.clear();
        for (int k = 1; const Value tier = gdLuckyDrawTimesReward[k]; ++k) {
            const std::int64_t times = tier["times"].num();
            // If tiers need 10 and 20 draws and 25 were made, the first shows 10 of 10 and the
            // second 25 - 10 = 15 of 20. The third shows 0 until the second is marked as reached.
            const std::int64_t done = isClaimed(reached, k)                 ? times
                                      : k == 1 || isClaimed(reached, k - 1) ? draws.x - before
                                                                            : 0;
            // Added only after `done` is worked out, because a tier's own need mustn't be
            // subtracted from its progress.
            before += times;
            const Widget& row = tiers.addItem();
            showNeed(find<Label>("Label_33_0", &row), done, times);
            showItem(find<Widget>("Image_30", &row), {tier["sid"].num(), tier["cnt"].num(), true});
            const bool isTaken = isClaimed(draws.z, k);
            showClaim(row,
                      {.data = tier, .isClaimed = isTaken, .isClaimable = !isTaken && isClaimed(draws.y, k)},
                      [k](Point) { sendOnce(getLuckyDrawTimesReward, k); });
        }
    }

    ListView& tiers = find<ListView>("ListView_4");
};

class TenDrawResults final : public Screen {
public:
    explicit TenDrawResults(const OpenArgs& open) : Screen(open) {
        backdrop();
        for (const char* button : {"Button_Close", "Button_1"}) closeOnTap(button);
        int place = 0;
        for (const std::string& slot : split(open.value(1).text(), '|')) {
            // The place advances for an empty entry too, so later icons keep their positions.
            // Entries for which the layout has no widget are skipped.
            auto* icon = numbered<Image>(*this, "Image_item%d/Image_1", ++place);
            if (!icon || slot.empty()) continue;
            icon->setPicture("data-a/icon/" + gdCircleIcon[std::atoi(slot.c_str())].text());
            icon->setVisible(true);
        }
    }
};

// The tab where the player claims the tickets earned by recharging.
class WheelEntrance final : public Screen {
public:
    explicit WheelEntrance(const OpenArgs& open) : Screen(open) {
        claim.onTap([] { sendOnce(getLuckyDrawTicket); });
        go.onTap([] {
            openScreen("OS_ZhuanpanPanel");
            closeScreen("OS_meiriPanel");
        });
        show();
        // Redraws when any of the three numbers changes, since both glows and the claim button
        // depend on them.
        follow(
            *this, [] { return std::tuple(rechargedToday(), ticketsGranted(), ticketsHeld()); },
            [this] { show(); });
    }

private:
    static std::int64_t ticketsGranted() { return HeroData::getProp(EntityProp::attr_tickets_number); }

    static void glow(Button& button, bool glows) {
        // Removes the old glow so that repeated calls don't stack several. Anything else placed
        // inside the button would go as well.
        button.removeChildren();
        if (glows) addButtonGlow(button, 1.3f, 1.3f);
    }

    void show() {
        const std::int64_t granted = ticketsGranted();
        find<DigitLabel>("AtlasLabel_28").setNumber(rechargedToday());
        setUsable(claim, granted > 0);
        glow(claim, granted > 0);
        glow(go, ticketsHeld() > 0);
        // With no tickets to claim, the item is still shown, with a count of 1.
        showItem(find<Widget>("Image_35"), {wheelTicket, std::max<std::int64_t>(granted, 1), true});
    }

    Button& claim = find<Button>("Button_37");
    Button& go = find<Button>("Button_30");
};

const ScreenOf<LuckyWheel> luckyWheel{"OS_xinyunzhuanpanPanel"};
// WheelEntrance opens this screen by its name.
const ScreenOf<YuanbaoWheel> yuanbaoWheel{"OS_ZhuanpanPanel"};
// stopped() opens this pop-up by its name and passes the joined slots as value 1.
const ScreenOf<TenDrawResults> results{"ZhuanpanItem"};
const ScreenOf<WheelEntrance> entrance{"OS_xinyunzhuanpanrukouPanel"};

} // namespace
