/*
 * Lets the player queue for a match, shows the season standing and hands out a daily reward once
 * enough matches are played. Standing and reward are redrawn from world data and event counters
 * when a followed value changes. The queue state changes only through setMatching, on the server's
 * notification rather than on the tap, and offer keeps the button's caption in step with the
 * operation it sends. The counter, the chest and the pop-up share one function that works out the
 * reward state.
 */
#include "core/enums.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "engine/action.h"
#include "logic/events/event_counter.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/requests.h"
#include "logic/state/world_data.h"
#include "logic/text/time_text.h"
#include "screens/arena/arena_parts.h"
#include "screens/parts/count_down.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "value/text.h"

namespace {

constexpr int season = 5120, dailyMatches = 5;
constexpr Reward dailyReward{40164, 20, true};
enum Operation { Apply = 1, Cancel };

std::string seasonDay(int row) {
    const LocalTime day = localTime(getWorldData(season, row));
    return format("%04d.%02d.%02d", day.year, day.month, day.day);
}

EventCounter dailyMatchCounter() { return eventCounter(EID::mbkfjjcpp); }

// The target is checked first, then y tells whether the reward was taken: 4 matches give
// NotReached, 5 give Open while y is 0 and Claimed afterwards.
ArenaClaim dailyState() {
    const EventCounter today = dailyMatchCounter();
    return today.x < dailyMatches ? ArenaClaim::NotReached : today.y ? ArenaClaim::Claimed : ArenaClaim::Open;
}

// What a season decides: its dates, and the player's score and wins.
std::array<std::int64_t, 4> standing() {
    return {getWorldData(season, 1), getWorldData(season, 2), arenaScore(), eventCounter(EID::mbkfjjc).y};
}

// The entrance to the cross-server arena: the player's standing, the wait for a match and the daily reward.
class PvpArenaPanel final : public ArenaWindow {
public:
    explicit PvpArenaPanel(const OpenArgs& open) : ArenaWindow(open) {
        offerRules(43);
        showStanding();
        follow(*this, standing, [this] { showStanding(); });
        addEffect(overlay, Effect::matching);
        find<Button>("Button_Close").onTap([this] {
            showMainInterface();
            close();
        });
        find<Button>("Button_IntegralRank").onTap([this] { addPopup(*this, "PvpRankPanel"); });
        find<Button>("Button_DanTip").onTap([this] { addPopup(*this, "PvpDanPanel"); });
        find<Button>("Button_StartMatch").onTap([this] {
            // offered is read at the tap, so the same button applies or cancels, depending on the
            // last call of offer.
            sendUnlessPending(FuncProp::applyKFJJC, functionRequest(FuncProp::applyKFJJC, offered),
                              {Outcome::notification(FuncProp::applyKFJJC)});
        });
        chest.onTap([this] { openReward(); });
        onMessage(Network::MsgFuncDataNotify, [this](MessageReader& in) { onMatchingNotify(in); });
        setMatching(false);
        showDailyReward();
        follow(*this, dailyMatchCounter, [this] { showDailyReward(); });
    }

    void onEvent(const Event& event) override {
        if (matching && event.is("lgc_timer", "TimeManager")) showWait();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::kfjjc_pipeiReward) showDailyReward(); // a refused reward shakes again
    }

private:
    // Also cancels an application that the server hasn't granted yet. Otherwise the player would join
    // the queue unnoticed.
    void onClosed() override {
        if (matching || isPending({FuncProp::applyKFJJC, {Apply}}))
            g_send_func_msg(FuncProp::applyKFJJC, Cancel);
    }

    // The fields must be read in this order, as each read moves on through the message. A granted
    // Apply starts the wait, a refused one resets the screen to Apply. A granted Cancel ends the
    // wait, while a refused one changes only the button, so a running wait keeps its time.
    void onMatchingNotify(MessageReader& in) {
        if (in.int16() != FuncProp::applyKFJJC) return;
        const bool granted = in.int64() == Error::Success;
        const std::int64_t operation = in.int64();
        if (operation == Apply) setMatching(granted);
        if (operation != Cancel) return;
        if (granted)
            setMatching(false);
        else
            offer(Cancel); // the refused cancel may also be the one sent when this screen last closed
    }

    void setMatching(bool on) {
        matching = on;
        overlay.setVisible(on);
        offer(on ? Cancel : Apply);
        // Has to come before showWait, or the label would still show the length of the previous
        // wait.
        waited = {};
        showWait();
    }

    void offer(Operation operation) {
        offered = operation;
        find<Label>("Label_Btn")
            .setText((offered == Cancel ? ::layout["pvp_matching_cancel"] : ::layout["pvp_matching_apply"])
                         .text());
    }

    // Full hours are dropped: after 3725 seconds, 125 are shown, that is 2 minutes and 5 seconds.
    void showWait() { find<Label>("Label_Time").setText(minutesText(waited.seconds() % Seconds::hour)); }

    void showStanding() {
        find<Label>("Label_ThisSeasonTime").setText(seasonDay(1) + "-" + seasonDay(2));
        find<Label>("Label_IntegralNum").setNumber(arenaScore());
        find<Label>("Label_WinNum").setNumber(eventCounter(EID::mbkfjjc).y);
        find<Label>("Label_Dan").setText(ownArenaTier().name());
        showEmblem(find<Image>("Image_Dan"), ownArenaTier(), 36);
    }

    void showDailyReward() {
        const ArenaClaim state = dailyState();
        auto& count = find<Label>("Label_MatchNum");
        count.setText(format("(%d/%d)", dailyMatchCounter().x, dailyMatches));
        count.setColour(state == ArenaClaim::NotReached ? pureRed : pureGreen);
        count.setVisible(state != ArenaClaim::Claimed);
        find<Widget>("Image_HasGetReward").setVisible(state == ArenaClaim::Claimed);
        if (claim) showClaim(*claim, state);
        if (state != ArenaClaim::Open) return calmChest();
        // A refresh while the chest already shakes must not start a second endless shake on top.
        if (chest.isRunningActions()) return;
        // One round swings to -10, back to 0, to 10 and back to 0 in 0.2 seconds, then rests for 1
        // second.
        chest.run(forever(sequence(
            {rotateTo(0.05, -10), rotateBy(0.05, 10), rotateTo(0.05, 10), rotateBy(0.05, -10), delay(1)})));
    }

    // Stopping can catch the chest in mid-swing, so its angle has to be reset too.
    void calmChest() {
        chest.stopActions();
        chest.setRotation(0);
    }

    void openReward() {
        calmChest();
        if (claim) return;
        auto loaded = loadWidget("PvpEveryDayReward");
        if (!loaded) return;
        Node& popup = layout().addChild(std::move(loaded), 2);
        showItem(find<Widget>("Image_Reward", &popup), dailyReward, {.tip = TipsType::TAG_Tips});
        // The search starts at the pop-up, because the panel has a Button_Close of its own.
        find<Button>("Button_Close", &popup).onTap([&popup] { popup.remove(); });
        claim = find<Button>("Button_GetReward", &popup);
        showClaim(*claim, dailyState());
        // showClaim changes only the button's looks, so the tap checks the state itself, and
        // afresh, as it may have changed since the pop-up opened.
        claim->onTap([] {
            if (dailyState() == ArenaClaim::Open) sendOnce(FuncProp::kfjjc_pipeiReward);
        });
    }

    Widget& overlay = find<Widget>("Image_Matching");
    Button& chest = find<Button>("Button_Reward");
    NodeRef<Button> claim;     // set while the reward pop-up is open
    Operation offered = Apply; // what a tap on the start button sends
    bool matching = false;
    Stopwatch waited;
};

const ScreenOf<PvpArenaPanel> registered{"PvpArenaPanel"};

} // namespace
