#include "screens/events/event_parts.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "engine/action.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "screens/main/float_panel.h"
#include "screens/parts/effect.h"
#include "value/text.h"

namespace {

constexpr int claimGlow = 159;
constexpr Point dialogAt{35, 50};

// In the page's own coordinates: the rewards stand to the left of the claim button, the portrait at the top
// left of the canvas.
constexpr Point beforeFirstItem{-740, -45}, portrait{-246, 630};
constexpr float itemStep = 88;

} // namespace

void showRewards(const Widget& row, const Value& cells, const RewardFields& fields) {
    for (int i = 1; auto* slot = dynamic_cast<Widget*>(row.seek("Image_item" + std::to_string(i))); ++i) {
        if (cells[i].isTable())
            showItem(*slot, rewardOf(cells[i], fields));
        else
            slot->setEnabled(false);
    }
}

void showClaim(const Widget& row, const RewardRow& reward, Claim claim, bool glows) {
    auto* button = dynamic_cast<Button*>(row.seek("Button_get"));
    Node* tooEarly = row.seek("Image_cantget");
    Node* claimed = row.seek("Image_hasget");
    if (!button || !tooEarly || !claimed) return;
    Node* soldOut = row.seek("Image_notget"); // without this mark, what is sold out looks like any other
    const bool isOut = soldOut && reward.isSoldOut && !reward.isClaimed && !reward.isClaimable;
    if (soldOut) soldOut->setVisible(isOut);
    claimed->setVisible(reward.isClaimed);
    tooEarly->setVisible(!reward.isClaimed && !reward.isClaimable && !isOut);
    button->setEnabled(reward.isClaimable);
    if (!reward.isClaimable) return;
    const auto finger = std::make_shared<Point>();
    button->onTouch([finger](const Touch& touch) { *finger = touch.at; });
    button->onTap([finger, claim = std::move(claim)] { claim(*finger); });
    if (glows) addEffect(*button, claimGlow);
}

void flyItems(const Screen& page, Point claimedAt, const std::vector<Reward>& items) {
    Node& sky = *page.parent();
    const auto inSky = [&](Point inPage) { return sky.fromWorld(page.layout().toWorld(inPage)); };
    Point start = claimedAt + beforeFirstItem;
    for (const Reward& reward : items) {
        start.x += itemStep;
        NodePtr icon = CommonFunc::getItemIcon(reward.item);
        if (!icon) continue;
        icon->setPosition(inSky(start));
        icon->run(ease(Ease::RatedOut, moveTo(2, inSky(portrait)), 1.3f));
        icon->run(scaleTo(2, 0.2f));
        icon->run(sequence({delay(1), fadeOut(0.8), delay(1), removeSelf()}));
        sky.addChild(std::move(icon), 1);
    }
}

bool hasGold(std::int64_t price, Poor told) {
    if (HeroData::getProp(EntityProp::attr_gold) >= price) return true;
    if (told == Poor::IsTold) g_client_errorcode_notify_with_str("你的元宝不足");
    openScreen("RechargePanel");
    return false;
}

void askToBuy(Node& page, std::int64_t price, Callback buy, int question, Poor told) {
    if (!hasGold(price, told)) return;
    const auto answered = [buy = std::move(buy)](bool confirmed) {
        if (confirmed) buy();
    };
    openFloatPanel(page, question, answered, {price}).setPosition(page.toWorld(dialogAt));
}
