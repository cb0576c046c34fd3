/*
 * Shows the arena tiers as pages to turn through, with the player's progress and a one-time reward
 * for each tier but the first. The page index doubles as the tier number, for the texts as well as
 * for the reward request and the claim button. Turning a page runs showTier, which redraws what
 * depends on the tier; a change of score or claimed rewards refreshes only the progress and the
 * claim button of the page in view.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/runtime/requests.h"
#include "screens/arena/arena_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/middle.h"
#include "value/text.h"

namespace {

constexpr int groups = 7, topTier = ArenaTier::count - 1;

float scaleOfEmblem(int tier) { return tier >= 16 ? 0.7f : tier >= 13 ? 0.8f : tier >= 10 ? 0.9f : 1; }

// Shows each arena tier on a page of its own, with its one-time reward.
class PvpDanPanel final : public ArenaWindow {
public:
    explicit PvpDanPanel(const OpenArgs& open) : ArenaWindow(open) {
        offerRules(44);
        showGroups();
        showProgress();
        offerTurn(back, -1);
        offerTurn(forth, 1);
        auto& model = find<Image>("Image_Model");
        // Must run upwards from 0 without gaps, or page and tier numbers would part.
        for (int tier = 0; tier <= topTier; ++tier) addPage(model, {tier});
        model.remove();
        claim.onTap([this] {
            if (isReached) sendOnce(FuncProp::kfjjc_scoreReward, pages.page());
        });
        pages.onTurn([this](int tier) { showTier({tier}); });
        showTier({0});
        // Turning to the player's tier relies on the onTurn handler set above to fill in the
        // texts; until then tier 0 is described.
        after(0, [this] { pages.turnTo(ownArenaTier().number); });
        follow(*this, progress, [this] {
            showProgress();
            showClaimOf(pages.page());
        });
    }

private:
    static std::pair<std::int64_t, std::int64_t> progress() { return {arenaScore(), claimedTiers()}; }
    static std::int64_t claimedTiers() { return eventCounter(EID::mbkfjjcreward).x; }

    void showGroups() {
        // Groups start three tiers apart, and each shows the lowest score of its first tier: group
        // 1 starts at tier 1, group 7 at tier 19. Tier 0 belongs to none.
        for (int group = 1; group <= groups; ++group)
            find<Label>(format("Label_%d_2", group))
                .setText(format("%d+", ArenaTier{3 * group - 2}.lowestScore()));
    }

    void showProgress() {
        const std::int64_t top = ArenaTier{topTier}.lowestScore();
        // A top score of 0 would divide by zero, so the bar is then shown full.
        find<ProgressBar>("ProgressBar_Dan").setPercent(top > 0 ? 100.0 * arenaScore() / top : 100);
        find<Label>("Label_MyInfo")
            .setText(
                format(::layout["pvp_dan_progress_bar_str"].text(), arenaScore(), ownArenaTier().name()));
    }

    void offerTurn(Button& button, int by) {
        if (Node* arrow = addEffect(button, Effect::arrow)) arrow->setRotation(by < 0 ? 180 : 0);
        // The target isn't checked here, because showTier disables the button at either end.
        button.onTap([this, by] { pages.turnTo(pages.page() + by); });
    }

    void addPage(const Image& model, ArenaTier tier) {
        auto page = std::make_unique<Panel>(pages.size());
        auto& emblem = static_cast<Image&>(page->addChild(model.clone()));
        emblem.setPosition(middleOf(pages));
        emblem.setScale(scaleOfEmblem(tier.number));
        showEmblem(emblem, tier, 32);
        pages.addPage(std::move(page));
    }

    void showTier(ArenaTier tier) {
        back.setEnabled(tier.number > 0);
        forth.setEnabled(tier.number < topTier);
        find<Label>("Label_Dan")
            .setText(tier.name() + (tier.lowestScore() > 0 ? format("(%d)", tier.lowestScore()) : ""));
        find<Label>("Label_Reward")
            .setText((tier.number ? ::layout["pvp_has_reward"] : ::layout["pvp_no_reward"]).text());
        std::vector<Reward> items;
        for (const Value& cell : tier.row()["reward"].list())
            items.push_back({cell["sid"].num(), cell["count"].num(), bool(cell["isBind"])});
        showItems(layout(), "Image_Reward%d", items);
        centreSlots(layout(), "Image_Reward%d");
        // A tap shows the plain item tip, even if the reward is bound.
        for (int k = 1; k <= std::min<int>(3, std::ssize(items)); ++k)
            find<Widget>(format("Image_Reward%d", k)).onTap([item = items[k - 1].item] {
                CommonFunc::showItemTips(item);
            });
        showClaimOf(tier.number);
    }

    // Also sets isReached, which the tap on the claim button relies on, so it must run for the
    // page in view. Claims are looked up by a number starting at 1: tier 3 is asked for as 4. A
    // claimed reward hides the button and shows a picture instead, so showClaim is never given the
    // Claimed state.
    void showClaimOf(int tier) {
        isReached = ownArenaTier().number >= tier;
        const bool claimed = isReached && tier > 0 && isClaimed(claimedTiers(), tier + 1);
        showClaim(claim, isReached ? ArenaClaim::Open : ArenaClaim::NotReached);
        claim.setVisible(tier > 0 && !claimed);
        find<Widget>("Image_HasGetReward").setVisible(claimed);
    }

    PageView& pages = find<PageView>("PageView_Item");
    Button& back = find<Button>("Button_Left");
    Button& forth = find<Button>("Button_Right");
    Button& claim = find<Button>("Button_GetReward");
    bool isReached = false; // the player has reached the tier that is shown
};

const ScreenOf<PvpDanPanel> registered{"PvpDanPanel"};

} // namespace
