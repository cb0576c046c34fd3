/*
 * Lays out a bar of activity buttons in rows and makes them shine. The constructor binds each top
 * bar entry to a button, and the slots then serve two paths. refreshUI, run by events and by
 * dimming, decides which slots are shown and where they stand. A timer goes from slot to slot,
 * tests the mark of a shown one and sets its shine. A tap ends the slot's first shine and opens
 * the entry's screen.
 */
#include "core/common_func.h"
#include "logic/client/web_form.h"
#include "logic/events/welfare_marks.h"
#include "logic/main/main_entry.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "screens/main/shine.h"
#include "screens/parts/motion.h"
#include "value/text.h"

namespace {

// On a cross server only shop and island are offered. The button of unplaced can be shown too, but
// stays where the layout put it and takes no place in the rows.
constexpr int shop = 9, unplaced = 21, island = 26; // slots
// One round takes this long for each slot, so with 20 slots an icon is tested every 3 seconds.
constexpr double shineTick = 0.15;
constexpr float awayX = 1000;
constexpr int dimmedOpacity = 102;
constexpr WebForm codeState{4104, "VORLEN_CODE_STATE_URL"};

// How an icon shines until the player first taps it. Afterwards it shines only while its entry is marked.
enum class FirstShow { Follows, Shines, KeepsShine };

// The test for slots above 20 has to come first, as they would also pass the one for 17 and up. So
// 16 follows its mark, 15 and 17 to 20 shine, and 26 keeps its shine.
FirstShow firstShowOf(int slot) {
    if (slot > 20) return FirstShow::KeepsShine;
    return slot == 15 || slot >= 17 ? FirstShow::Shines : FirstShow::Follows;
}

// The positions of the icons, by their place among the visible ones, counted from 1. Rows grow to the left.
class Rows {
public:
    static constexpr int inFirst = 8, inSecond = 7;

    explicit Rows(const OpenQuery& query)
        : makesRoom(!isOnCrossServer() && query.isOpen("boss_challenge")),
          firstIsApart(makesRoom && query.isOpen("dominate_road")) {}

    // Without room made, place 8 is at 1020 - 77 * 7 = 481 in the first row, place 9 at 1020 in
    // the second and place 16 at 1020 in the third, which has no limit.
    Point at(int place) const {
        constexpr float step = 77;
        const float start = makesRoom ? 945 : 1020, lowerStart = firstIsApart ? 870 : start;
        if (place == 1 && firstIsApart) return {950, 648};
        if (place <= inFirst) return {start - step * (place - 1), 682};
        if (place <= inFirst + inSecond) return {lowerStart - step * (place - inFirst - 1), 611};
        return {lowerStart - step * (place - inFirst - inSecond - 1), 540};
    }

private:
    // makesRoom is declared first because the initialiser of firstIsApart reads it.
    const bool makesRoom, firstIsApart;
};

// The icons of activities and festivals at the top of the main screen.
class ActivityTopPanel final : public Screen {
public:
    explicit ActivityTopPanel(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        resetFlags();
        for (const MainEntry& entry : topBarEntries()) bind(entry);
        refreshUI();
        every(shineTick, [this] { testNextSlot(); });
    }

    void onEvent(const Event& event) override {
        if (event.is("lgc_timer", "TimeManager") ||
            event.is("msg_change", "HandleMessageUpdPlayerLvlChangeNotify") || tellsCodeIsClaimed(event))
            refreshUI();
        if (event.is("ui_open", "MiniMapLayer") || event.is("ui_open", "MiniMapLayerNoEaseBackOut")) setX(0);
        if (event.is("ui_close", "MiniMapLayer")) setX(awayX);
        if (event.is("ui_msg", "topActivitySetOpacityForty")) dim(true);
        if (event.is("ui_msg", "topActivitySetOpacityFortyHundred")) dim(false);
        // std::exchange runs only for this event, so the first one sets hasSynced and sends the
        // request, and later ones do nothing.
        if (event.is("msg_finish", "HandleMessageSyncWorldDataListNotify") && !std::exchange(hasSynced, true))
            CommonFunc::RequestSocialdata(0);
    }

private:
    struct Slot {
        const MainEntry& entry;
        Button* button; // null if the layout lacks it
        FirstShow firstShow;
        bool isShown = false, shines = false;
    };

    void onOpened() override {
        codeState.post({{"pid", HeroData::getPID()},
                        {"serverid", CommonFunc::getServerId()},
                        {"channelid", CommonFunc::getChannelID()},
                        {"time", CommonFunc::getWorldTime()}});
    }

    static bool tellsCodeIsClaimed(const Event& event) {
        const auto fields = codeState.reply(event);
        return fields && !fields->empty() && Value(fields->front()).num() == 1;
    }

    static void resetFlags() {
        SharedState& shared = *sharedState;
        shared.g_b_isOpenShowActivityAct = shared.g_b_ishideOrshowForBaowu = true;
        *g_firstRedPoint_rechargeSign = true;
        shared.g_b_isOpenopenserverpale = shared.g_isOpenZX_DominateRoadPanel = false;
        shared.isLoadingCrossServer = false;
    }

    void bind(const MainEntry& entry) {
        auto* button = dynamic_cast<Button*>(seek(format("Button_Activity%d", entry.number)));
        // The slot is kept even without a button. It then stays unshown, because refreshUI skips
        // it, and so the timer doesn't touch the null pointer.
        slots.push_back({entry, button, firstShowOf(entry.number)});
        if (!button) return;
        button->setTag(entry.number);
        growWhenPressed(*button);
        // The tap keeps an index, since a reference into the vector would dangle when a later
        // push_back moves the slots.
        button->onTap([this, index = slots.size() - 1] { press(slots[index]); });
    }

    static void press(Slot& slot) {
        if (!*slot.entry.screen) return;
        slot.firstShow = FirstShow::Follows;
        hideMainInterface();
        openScreen(slot.entry.screen);
    }

    void dim(bool on) {
        isDimmed = on;
        refreshUI();
    }

    void refreshUI() {
        const OpenQuery query;
        const Rows rows(query);
        const bool isAway = isOnCrossServer();
        sharedState->isHideQuickItem = isAway || sharedState->isLoadingCrossServer;
        int place = 0;
        for (Slot& slot : slots) {
            if (!slot.button) continue;
            const int number = slot.entry.number;
            const bool isOffered = !isAway || number == shop || number == island;
            slot.isShown = isOffered && slot.entry.isShown(query);
            slot.button->setEnabled(slot.isShown);
            // Leaving before ++place lets the icons behind a hidden one close up.
            if (!slot.isShown || number == unplaced) continue;
            slot.button->setPosition(rows.at(++place));
            // When dimmed, places 1 to 4 stay at 255 and 5 to 8 go to 102, which is 40% of it.
            if (place <= Rows::inFirst) slot.button->setOpacity(isDimmed && place > 4 ? dimmedOpacity : 255);
        }
    }

    // Only one slot per tick, because some marks take long to compute.
    void testNextSlot() {
        Slot& slot = slots[cursor];
        cursor = (cursor + 1) % slots.size();
        if (slot.isShown) refreshButtonTag(slot);
    }

    // KeepsShine holds the shine after the mark is gone, until a tap turns it into Follows:
    // slot.shines still has the result of the last test here. The message goes out at each test
    // that finds a mark, not only at the first.
    static void refreshButtonTag(Slot& slot) {
        const bool isMarked = slot.entry.isMarked();
        const bool isKept = slot.firstShow == FirstShow::KeepsShine && slot.shines;
        slot.shines = isMarked || isKept || slot.firstShow == FirstShow::Shines;
        setShining(*slot.button, slot.shines, {1, -1});
        if (isMarked) uiMessage("OpenActivityTopEffect");
    }

    std::vector<Slot> slots;
    std::size_t cursor = 0;
    bool isDimmed = false, hasSynced = false;
};

const ScreenOf<ActivityTopPanel> registered{"ActivityTopPanel"};

} // namespace
