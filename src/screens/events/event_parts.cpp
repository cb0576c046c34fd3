/*
 * Fills the reward slots, claim buttons and chests of event pages and asks before purchases. The
 * functions find widgets by fixed names in the row they get, or are handed them directly, and keep
 * no state themselves; what a tap needs is stored in its handler.
 */
#include "screens/events/event_parts.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "logic/tables/flag.h"
#include "logic/tables/static_data.h"
#include "screens/parts/effect.h"
#include "screens/parts/questions.h"

void showRewards(const Widget& row, const Value& cells, const RewardFields& fields, SpareSlots spare) {
    // The layout decides how many slots there are, as the first missing number ends the loop. With
    // four slots and two cells, slots 3 and 4 are spare.
    for (int i = 1; auto* slot = dynamic_cast<Widget*>(row.seek("Image_item" + std::to_string(i))); ++i) {
        if (cells[i].isTable())
            showItem(*slot, rewardOf(cells[i], fields));
        else if (spare == SpareSlots::Hidden)
            slot->setEnabled(false);
    }
}

void showClaim(const Widget& row, const RewardRow& reward, Claim claim, bool glows, const ClaimMarks& marks) {
    auto* button = dynamic_cast<Button*>(row.seek("Button_get"));
    Node* tooEarly = row.seek(marks.tooEarly);
    Node* claimed = row.seek(marks.claimed);
    if (!button || !tooEarly || !claimed) return;
    Node* soldOut = row.seek("Image_notget"); // without this mark, sold-out rewards look like any other
    // Claimed and claimable both override sold out. Without the mark, isOut stays false and a
    // sold-out row shows the mark for too early.
    const bool isOut = soldOut && reward.isSoldOut && !reward.isClaimed && !reward.isClaimable;
    if (soldOut) soldOut->setVisible(isOut);
    claimed->setVisible(reward.isClaimed);
    tooEarly->setVisible(!reward.isClaimed && !reward.isClaimable && !isOut);
    button->setEnabled(reward.isClaimable);
    if (!reward.isClaimable) return;
    // The tap handler gets no position, so the touch handler leaves it in a point that both share
    // and that lives as long as they do.
    const auto finger = std::make_shared<Point>();
    button->onTouch([finger](const Touch& touch) { *finger = touch.at; });
    button->onTap([finger, claim = std::move(claim)] { claim(*finger); });
    if (glows) addEffect(*button, Effect::buttonGlow);
}

void showChest(Widget& slot, Node& claimedMark, const Reward& item, const RewardRow& row, Callback claim,
               int tip) {
    // Order matters: the old content and tap go first, then showItem fills the slot, and a claim
    // comes last so that it replaces the tap on the item.
    slot.removeChildren();
    slot.onTap({});
    showItem(slot, item, {.tip = tip});
    claimedMark.setVisible(row.isClaimed);
    if (!row.isClaimable) return;
    addEffect(slot, Effect::waitingGlow);
    if (item.item) slot.onTap(std::move(claim));
}

Reward rewardForJob(const Value& cell, const char* bound) {
    return {cell[jobLetter(HeroData::getJob())].num(), cell["cnt"].num(), isFlagSet(cell[bound])};
}

void askToBuy(Node& page, const Value& price, Callback buy, const PurchaseQuestion& question) {
    if (question.goldTest && !hasIngots(price.num(), *question.goldTest)) return;
    Screen& dialog = openFloatPanel(page, question.kind, onYes(std::move(buy)), {price});
    if (!question.at) return;
    constexpr float rightmost = 378; // further right, its close button would be outside the canvas
    const Point at = page.toWorld(*question.at);
    // A wish for x = 400 becomes 378, while 300 stays; y isn't limited.
    dialog.setPosition({std::min(at.x, rightmost), at.y});
}
