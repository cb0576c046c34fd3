/*
 * Shows one of two panels, picked by the current main quest, with three buttons that lead to ways
 * of gaining experience. The first button opens experience refining while that is possible and
 * otherwise teleports to an NPC. The other two have fixed targets for the given quest.
 */
#include "core/gd_game.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "core/task_func.h"
#include "logic/quests/exp_refining.h"
#include "logic/quests/quest_lines.h"
#include "logic/runtime/screen.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "value/text.h"

#include <algorithm>

namespace {

struct Advice {
    int quest;
    const char* panel;
    // The first way if the player can't refine experience. `npc` is a key of the layout table.
    const char *picture, *npc;
    const char* thirdWay;
};
constexpr Advice advices[] = {{760, "Panel_1", "xiuxianshilian", "xiulianshilianNPCID", "BossPanel"},
                              {790, "Panel_2", "cailiaofuben", "CaiLiaoFuBenNPCID", "DominateRoadPanel"}};

bool canRefine() { return hasExpRefiningsLeft() && gdGame::getFunctionIsOpen(expRefiningKey); }

// Offers three ways to gain the levels that a main quest requires. Doesn't open for any other quest.
class ExpApproachTip final : public Screen {
public:
    explicit ExpApproachTip(const OpenArgs& open) : Screen(open) {
        const auto advice = std::ranges::find(advices, TaskFunc::getFirstMainLineTask(), &Advice::quest);
        if (advice == std::end(advices)) {
            close();
            return;
        }
        closeOnTap(layout());
        // Compares addresses, so just the panel of the found row is enabled: quest 760 gives
        // Panel_1, 790 gives Panel_2.
        for (const Advice& any : advices) find<Widget>(any.panel).setEnabled(&any == advice);
        offer(*advice);
    }

private:
    void offer(const Advice& advice) {
        const Widget* panel = &find<Widget>(advice.panel);
        auto& first = find<Button>("Button_1", panel);
        // Leaves the button as it is while refining is possible. Otherwise it hides the glow, if
        // one was made, and swaps in the pictures of the other way.
        const auto showFirst = [&first, &advice, glow = addButtonGlow(first, 1.1f)] {
            if (canRefine()) return;
            if (glow) glow->setVisible(false);
            first.setPictures(format("%s.png", advice.picture), format("%s_sel.png", advice.picture));
        };
        showFirst();
        follow(*this, canRefine, showFirst);
        // Checks again at the tap, so the action doesn't depend on the picture. advice may be
        // captured by reference because the table lives as long as the program.
        first.onTap([&advice] {
            if (canRefine())
                openScreen("ExpRefinePanel");
            else
                SceneFunc::teleportToNpc(::layout[advice.npc].num());
        });
        find<Button>("Button_2", panel).onTap([] { SceneFunc::teleportToNpc(meritNpc); });
        find<Button>("Button_3", panel).onTap([&advice] { openScreen(advice.thirdWay); });
    }
};

const ScreenOf<ExpApproachTip> registered{"MainLineExpApproachTip"};

} // namespace
