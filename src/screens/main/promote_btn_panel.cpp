/*
 * Builds a short list of improvements once, in the constructor, and doesn't refresh it while it is
 * open. Each open entry goes through offer, which decides whether it gets a cell, and the panel is
 * then shrunk to the cells. A tap on the layout gives the main interface back, while a tap on a
 * cell goes on to the entry's screen.
 */
#include "logic/companions/user_hero.h"
#include "logic/main/main_entry.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"

namespace {

constexpr int mostEntries = 4, warSoul = 5;
constexpr float cellHeight = 45;

// A short list of what the player can improve right now. A tap leads to the tab where that is done.
class PromoteBtnPanel final : public Screen {
public:
    explicit PromoteBtnPanel(const OpenArgs& open) : Screen(open) {
        hideWithMainInterface();
        layout().onTap([this] {
            close();
            showMainInterface();
        });
        const OpenQuery query;
        // The limit counts cells and not entries looked at, so an entry with nothing to offer
        // takes no place. The order of promoteEntries decides who gets in.
        for (const PromoteEntry& entry : promoteEntries())
            if (list.items().size() < mostEntries && query.isOpen(entry.key)) offer(entry);
        fitToCells();
    }

private:
    // An entry without an estimate needs a mark to be listed. One with an estimate is listed when
    // that says yes, even if no mark is found, so mark can be null in addCell and go. scan has to
    // come before firstMark, which reads its result.
    void offer(const PromoteEntry& entry) {
        if (!entry.estimate) {
            if (const EntryMark* mark = entry.firstMark()) addCell(entry, mark);
        } else if (entry.estimate()) {
            entry.scan();
            addCell(entry, entry.firstMark());
        }
    }

    void addCell(const PromoteEntry& entry, const EntryMark* mark) {
        const Widget& cell = list.addItem();
        find<Label>("Label_5", &cell).setText(entry.caption);
        auto& button = find<Button>("Button_8", &cell);
        button.setTag(entry.number);
        button.onTap([this, &entry, mark] { go(entry, mark); });
    }

    // Two cells give a list 90 high on a ground of 105. With no cells both are hidden.
    void fitToCells() {
        const float height = cellHeight * list.items().size();
        auto& ground = find<Widget>("Image_3");
        ground.setSize({142, height + 15});
        list.setSize({125, height});
        ground.setEnabled(height > 0);
        list.setEnabled(height > 0);
    }

    // Without a hero, the war soul entry leads to another screen, and this handler neither hides
    // the main interface nor closes the list.
    void go(const PromoteEntry& entry, const EntryMark* mark) {
        if (entry.number == warSoul && g_user_hero_get_count() == 0) return openScreen("HeroloadingPanel");
        hideMainInterface();
        openScreen(entry.screen, mark ? mark->tab : 0, mark ? mark->innerTab : 0);
        close();
    }

    ListView& list = find<ListView>("ListView_2");
};

const ScreenOf<PromoteBtnPanel> registered{"PromoteBtnPanel"};

} // namespace
