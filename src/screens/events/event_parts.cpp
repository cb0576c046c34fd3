#include "screens/events/event_parts.h"

#include "core/clock.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "engine/action.h"
#include "logic/events/server_days.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "screens/main/float_panel.h"
#include "screens/parts/effect.h"
#include "value/text.h"

#include <algorithm>
#include <chrono>

namespace {

constexpr int claimGlow = 159;
constexpr Point dialogAt{35, 50};

// In the page's own coordinates: the rewards stand to the left of the claim button, the portrait at the top
// left of the canvas.
constexpr Point beforeFirstItem{-740, -45}, portrait{-246, 630};
constexpr float itemStep = 88;

} // namespace

std::string daysLeft(std::int64_t seconds) {
    const std::int64_t left = std::max<std::int64_t>(0, seconds);
    return format("%d天", left / 86400) + hoursLeft(left % 86400);
}

std::string hoursLeft(std::int64_t seconds) {
    const std::int64_t left = std::max<std::int64_t>(0, seconds);
    return format("%d小时%d分%d秒", left / 3600, left / 60 % 60, left % 60);
}

std::string dates(std::int64_t first, std::int64_t end) {
    const auto date = [](std::int64_t time) {
        const std::chrono::sys_seconds local{std::chrono::seconds(time + Clock::zone())};
        const std::chrono::year_month_day day = std::chrono::floor<std::chrono::days>(local);
        return format("%d年%d月%d日", int(day.year()), unsigned(day.month()), unsigned(day.day()));
    };
    const std::int64_t clock = end - localMidnight(end);
    return date(first) + "-" + date(end) + format("%d时%d分%d秒", clock / 3600, clock / 60 % 60, clock % 60);
}

void countDown(Label& label, SecondsLeft left, std::string (*text)(std::int64_t)) {
    label.setText(text(left()));
    label.every(1, [&label, left = std::move(left), text] { label.setText(text(left())); });
}

SecondsLeft untilEnd(std::int64_t end) {
    // What ticks is a second behind what the page opens with, so that the end never comes early.
    return
        [end, behind = 0]() mutable { return end - CommonFunc::getWorldTime() - std::exchange(behind, 1); };
}

SecondsLeft whileOpen(std::int64_t start, std::int64_t end) {
    return [=] {
        const std::int64_t now = CommonFunc::getWorldTime();
        return start <= now && now <= end ? end - now : 0;
    };
}

SecondsLeft untilMidnight() {
    return [] {
        const std::int64_t now = CommonFunc::getWorldTime();
        return localMidnight(now) + 86399 - now;
    };
}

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
