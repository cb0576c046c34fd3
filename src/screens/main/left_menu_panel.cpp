/*
 * Keeps a row of entry buttons up to date. Timer events and changes of the main interface lead to
 * rebuild, which works out the row from scratch and leaves the strip hidden if nothing is listed,
 * if the strip is covered or if the player is on a cross server. The toggles don't move anything
 * themselves: they send a LeftMenuRoot event, and onEvent answers it with slide, so the same event
 * from elsewhere folds the strip too.
 */
#include "logic/events/menu_icons.h"
#include "logic/main/main_entry.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/state/shared_state.h"
#include "logic/state/world_data.h"
#include "screens/main/shine.h"
#include "screens/parts/motion.h"
#include "value/text.h"

namespace {

constexpr int gift = 1, weChat = 6; // entries
constexpr float outX = 42, foldedX = -500;
constexpr double toggleRest = 0.3;

// The strip of event entries on the left of the main screen. A toggle folds it away.
class LeftMenuPanel final : public Screen {
public:
    explicit LeftMenuPanel(const OpenArgs& open) : Screen(open) {
        SharedState& seen = *sharedState;
        seen.g_b_isOpenQMKHPanel = seen.g_b_isOpenMRTHPanel = seen.g_b_isOpenYYLBPanel = false;
        seen.g_b_isOpenPoolingServerPanel = seen.g_b_isOpenWeChatPanel = false;
        fold.onTap([] { g_dispatcherEvent("ui_close", "LeftMenuRoot", "", {0, 0, 0, 0, 0}); });
        unfold.onTap([] { g_dispatcherEvent("ui_open", "LeftMenuRoot", "", {0, 0, 0, 0, 0}); });
        // Done once here and not in list, which runs again at each rebuild.
        for (const MainEntry& entry : leftMenuEntries()) growWhenPressed(buttonOf(entry));
        rebuild();
    }

    void onEvent(const Event& event) override {
        if (event.is("lgc_timer", "TimeManager")) rebuild();
        if (hidesMainInterface(event)) cover(true);
        if (showsMainInterface(event)) cover(false);
        if (event.is("ui_close", "LeftMenuRoot")) slide(foldedX, fold, unfold);
        if (event.is("ui_open", "LeftMenuRoot")) slide(outX, unfold, fold);
    }

private:
    Button& buttonOf(const MainEntry& entry) { return find<Button>(format("Button_%d", entry.number)); }

    // On a cross server isCovered keeps its last value. rebuild hides the strip there whatever the
    // flag says.
    void cover(bool on) {
        if (isOnCrossServer()) return;
        isCovered = on;
        rebuild();
    }

    // Hides the strip first, so that the early return leaves it hidden. The buttons are switched
    // off before the loop because list only handles entries that are shown now; without that, an
    // entry that has ended would keep its button.
    void rebuild() {
        setEnabled(false);
        if (isCovered || isOnCrossServer()) return;
        for (const MainEntry& entry : leftMenuEntries()) buttonOf(entry).setEnabled(false);
        const OpenQuery query;
        int listed = 0;
        for (const MainEntry& entry : leftMenuEntries())
            if (entry.isShown(query)) list(entry, listed++);
        setEnabled(listed > 0);
    }

    // Places count from 0 without gaps, 77 apart: the third listed entry has place 2 and x = 40 +
    // 154 = 194. The tap handler keeps a reference to the entry, so the entries must outlive it.
    void list(const MainEntry& entry, int place) {
        Button& button = buttonOf(entry);
        // The WeChat button stays hidden, but its entry keeps the strip visible.
        button.setEnabled(entry.number != weChat);
        button.setPosition({40 + 77.0f * place, -1});
        button.onTap([&entry] {
            openScreen(entry.screen, entry.tab);
            hideMainInterface();
        });
        if (*entry.picture) button.setPictures(entry.picture, entry.picture);
        if (entry.number == gift) showGift(button);
        // Harmless to repeat at each rebuild, because setShining returns at once if the effect is
        // already as wanted.
        setShining(button, entry.isMarked(), {1, 2});
    }

    // The picture is that of the next day: after two claimed days it is SevenD3.png. With state 0
    // the title keeps the picture it has.
    void showGift(Button& button) {
        const SevenDayIcon icon = g_get_fuli_icon_show();
        const std::string day = format("SevenD%d.png", icon.claimed + 1);
        button.setPictures(day, day);
        if (icon.state) giftTitle.setPicture(icon.state == 1 ? "word_sd_qiri.png" : "word_sd_nextlingqu.png");
    }

    // Both toggles are in the same place. The new one ignores taps for a moment, so that a double tap doesn't
    // undo the first tap.
    void slide(float x, Button& gone, Button& next) {
        holder.setX(x);
        gone.setEnabled(false);
        next.setEnabled(true);
        next.setTouchable(false);
        after(toggleRest, [&next] { next.setTouchable(true); });
    }

    bool isCovered = false;
    Widget& holder = find<Widget>("Image_11");
    Image& giftTitle = find<Image>("Image_9");
    // The layout's names are the other way round: Button_open is the one that folds the strip, and
    // Button_close brings it back.
    Button& fold = find<Button>("Button_open");
    Button& unfold = find<Button>("Button_close");
};

const ScreenOf<LeftMenuPanel> registered{"LeftMenuPanel"};

} // namespace
