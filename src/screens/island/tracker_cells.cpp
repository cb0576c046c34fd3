// The island's two cells in the core's quest tracker.
#include "core/scene_func.h"
#include "engine/palette.h"
#include "logic/activity/island.h"
#include "logic/runtime/screen.h"
#include "logic/text/colour.h"
#include "value/text.h"

namespace {

// Declared ahead because Cell points to a method of this class, while the constructor of the class
// takes a Cell.
class IslandCell;
struct Cell {
    ScreenInfo screen;
    void (IslandCell::*begin)();
};

class IslandCell final : public Screen {
public:
    // Runs the method that the table names for this cell. The members `count` and `timer` already
    // have their values, since initialisers run before the constructor's body.
    IslandCell(const OpenArgs& open, const Cell& member) : Screen(open) { (this->*member.begin)(); }

    void followScore() {
        if (showScore()) showState("圣殿已开启", "g");
        // Repeats until the sanctuary is open, then stops itself through the stored id.
        timer = every(1, [this] {
            if (!showScore()) return showState("圣殿未开启", "r");
            showState("圣殿已开启", "g");
            stop(timer);
        });
    }

    void followBonfire() {
        find<Widget>("Image_35").setVisible(false);
        auto& title = find<Label>("Label_1");
        title.setText("苍穹烤火");
        title.setColour(palette::Orange);
        showState("可买", "g");
        // With the anchor at its left edge, the count starts at the title's x and grows to the
        // right.
        count.setAnchor({0, 0.5f});
        count.setX(title.position().x);
        showPurchases();
        every(1, [this] { showPurchases(); });
        layout().onTap([] {
            SceneFunc::closeAutoAttack();
            SceneFunc::teleportToNpc(Island::bonfireNpc);
        });
    }

private:
    // Returns whether the sanctuary is open.
    bool showScore() {
        const EventCounter sanctuary = eventCounter(EID::cqsd);
        // A target of 0 becomes 1, which keeps the division below from failing.
        const std::int64_t target = sanctuary.x ? sanctuary.x : 1, score = sanctuary.y;
        // Rounds up, so the smallest progress is visible: 1 of 300 gives (100 + 299) / 300 = 1
        // percent, while 0 stays 0.
        find<ProgressBar>("ProgressBar_3")
            .setPercent(static_cast<double>((score * 100 + target - 1) / target));
        count.setText(format("%d/%d", score, target));
        // A full score isn't enough, as the event must also be in state 1.
        return score >= target && eventState(EID::cqsd) == 1;
    }

    void showPurchases() {
        count.setText(format("剩余购买次数：(%d/%d)", bonfirePurchasesLeft(), Island::bonfiresToBuy));
    }

    void showState(const char* text, const char* colour) {
        auto& state = find<Label>("Label_2");
        state.setText(text);
        state.setColour(*g_get_color(colour));
    }

    Label& count = find<Label>("Label_Count");
    int timer = -1;
};

const Cell cells[] = {{"CangqiongtaskItem", &IslandCell::followScore},
                      {{"CangqiongtaskItem2", nullptr, "CangqiongtaskItem"}, &IslandCell::followBonfire}};
const ScreensOf<IslandCell> registered{cells};

} // namespace
