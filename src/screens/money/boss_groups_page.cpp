/*
 * Pages through groups of bosses and lets the player claim the reward of a completed group. The
 * number in group decides everything on the page: showGroup sets it and redraws, showProgress
 * refreshes the kills, and showClaim the buttons, each step ending in the next. A claim is noted
 * in asked when it is sent, and onAnswer uses that note to let the right rewards fly. A change of
 * the followed property refreshes the kills without turning the page.
 */
#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/events/server_days.h"
#include "logic/money/offers.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "screens/events/event_page.h"
#include "screens/events/event_parts.h"
#include "screens/parts/flying_items.h"
#include "screens/parts/follow.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>
#include <set>

namespace {

constexpr int bossKind = 5;
constexpr int groupBehindNpcs = 3;
// Indexed by the selected position minus one, and used for groupBehindNpcs alone.
constexpr int npcs[bossesInGroup] = {12108, 12111, 12102, 12102};
constexpr Flight flight{.from = {251, 112}, .step = 100};

std::vector<Reward> rewardsOf(int group) {
    std::vector<Reward> rewards;
    for (const Value& cell : gdOpenServerData["everyoneboss"][group].list())
        rewards.push_back(rewardOf(cell));
    return rewards;
}

// Sixteen bosses in groups of four, with a reward for each group whose bosses the player has killed.
class BossGroupsPage final : public EventPageScreen {
public:
    explicit BossGroupsPage(const OpenArgs& open) : EventPageScreen(open) {
        showTime(
            {.days = daysFrom(serverOpenedAt), .dates = "Label_acttime1", .countDown = "Label_acttime1_0"});
        claim.onTap([this] {
            // A group that is already claimed isn't noted. Its flag is set already, so the next
            // successful answer would make its rewards fly again.
            if (!isBossGroupClaimed(group)) asked.insert(group);
            sendOnce(FuncProp::OpenServerActivityNew, bossKind, group);
        });
        go.onTap([this] { goToBosses(); });
        // Opens at a group that can be claimed, or at the first one if the result is below 1.
        showGroup(std::max(claimableBossGroup(), 1));
        follow(
            *this, [] { return HeroData::getProp(EntityProp::attr_os_fight_boss_canget); },
            [this] { showProgress(); });
    }

    // Other pages use the same function, and the player may have turned to another group meanwhile. So the
    // claimed flags show which claim has succeeded.
    void onAnswer(int function, int result) override {
        if (function != FuncProp::OpenServerActivityNew) return;
        // The flag is tested before erase, so a group whose flag isn't set yet stays in asked for
        // a later answer. erase returns 1 only for a noted group, so one claim flies once. After a
        // failure the loop doesn't run and the note stays.
        for (int claimed = 1; claimed <= bossGroups && result == Error::Success; ++claimed)
            if (isBossGroupClaimed(claimed) && asked.erase(claimed))
                flyItems(*this, rewardsOf(claimed), flight);
        showClaim();
    }

private:
    // group must be set first, because the calls below read it. The selected position is kept when
    // the page turns, so it then means the boss in the same place of the new group.
    void showGroup(int number) {
        group = number;
        showArrow(find<Widget>("Image_jiantouleft"), group - 1);
        showArrow(find<Widget>("Image_jiantouright"), group + 1);
        for (int position = 1; position <= bossesInGroup; ++position) showBoss(position);
        showItems(layout(), "Image_item%d", rewardsOf(group));
        showProgress();
    }

    // The target is fixed in the handler, so each turn has to set both arrows anew. In the first
    // group the left arrow would lead to 0 and is made unusable, as is the right one in the last
    // group.
    void showArrow(Widget& arrow, int to) {
        setUsable(arrow, to >= 1 && to <= bossGroups);
        arrow.onTap([this, to] { showGroup(to); });
    }

    void showBoss(int position) {
        // Bosses are numbered through all groups from 1: position 2 of group 3 is (3 - 1) * 4 + 2
        // = 10.
        const int number = (group - 1) * bossesInGroup + position;
        find<Label>(format("Label_boss%d", position))
            .setText(gdMonsters[gdQMBossIDByIdx[number].num()]["name"].text());
        auto& head = find<Image>(format("Image_head%d", position));
        head.setPicture(format("data-a/ui/unplist/boss_head%d.png", number));
        head.onTap([this, position, &head] {
            selected = position;
            find<Widget>("Image_select").setPosition(head.parent()->position() + Point{0, 3});
        });
    }

    void showProgress() {
        for (int position = 1; position <= bossesInGroup; ++position)
            find<Widget>(format("Image_killed%d", position)).setVisible(isBossKilled(group, position));
        showClaim();
    }

    // Exactly one of the three is on: the claimed picture, the claim button, or the button that
    // leads to the bosses. A claimed group counts as claimed even if its kills don't look
    // complete.
    void showClaim() {
        const bool claimed = isBossGroupClaimed(group), complete = isBossGroupComplete(group);
        find<Widget>("Image_hasget").setVisible(claimed);
        claim.setEnabled(!claimed && complete);
        go.setEnabled(!claimed && !complete);
    }

    // The lock is checked first and so holds for both ways, the NPC and the boss screen.
    void goToBosses() const {
        if (refusesLocked("boss_challenge")) return;
        if (group == groupBehindNpcs) return SceneFunc::teleportToNpc(npcs[selected - 1]);
        openScreen("BossPanel");
    }

    int group = 1, selected = 1;
    std::set<int> asked; // groups with a request whose rewards haven't flown yet
    Button& claim = find<Button>("Button_get");
    Button& go = find<Button>("Button_cantget");
};

const ScreenOf<BossGroupsPage> registered{"OS_everyonebossPanel"};

} // namespace
