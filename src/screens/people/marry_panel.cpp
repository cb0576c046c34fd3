/*
 * Two screens for a married player: a page with both spouses, the wedding date and the ring's
 * level and price, and a tip that asks to be taken to the partner. Neither works out the outcome
 * of an action itself. They send a request, then show what the role's properties, the bag and the
 * ring table say. The page draws once when it opens and again after an accepted upgrade or a
 * change of items or money. The tip compares the stored time of the last use with the device clock
 * and blocks its button until the waiting time is over.
 */
#include "core/clock.h"
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/log.h"
#include "core/marriage.h"
#include "logic/enums.h"
#include "logic/people/wedding_ring.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/tables/layout_fun.h"
#include "logic/tables/static_data.h"
#include "logic/text/time_text.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/needs.h"
#include "screens/parts/news.h"
#include "screens/parts/numbered.h"
#include "screens/parts/own_role.h"
#include "screens/parts/stars.h"
#include "screens/parts/tip.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <cmath>

namespace {

using namespace EntityProp;

enum Gender { Male = 1, Female = 2 };
// `starsInStage` only splits a level into stage and star. How many stars are visible comes from
// the table's "maxstar". `coins` is the item id whose picture stands beside the price.
constexpr int starsInStage = 10, coins = 2;

// Cuts the name at the last mark. Without a mark, rfind gives npos and substr(0, npos) keeps the
// whole name. A name that starts with its only mark is kept too, because cutting there would leave
// an empty label.
std::string withoutOfflineMark(const std::string& name) {
    const std::size_t mark = name.rfind("离线");
    return mark == 0 ? name : name.substr(0, mark);
}

// A page of the magic gear, about the couple and their ring.
class MarryPanel final : public Screen {
public:
    explicit MarryPanel(const OpenArgs& open) : Screen(open) {
        find<Widget>("Image_NoMarry").setVisible(!married);
        find<Widget>("Panel_Married").setVisible(married);
        // An unmarried player gets no button or message handler, and onEvent() checks `married` as
        // well, so redraw() never runs without a ring.
        if (!married) return;
        const Partner partner = CommonFunc::getMarryObjectInfo();
        showSpouse(1, GameData::getRoleName(true), HeroData::getJob(), HeroData::getGender(), Female);
        showSpouse(2, withoutOfflineMark(partner.name), partner.job, partner.gender, Male);
        const LocalTime wedding = localTime(HeroData::getProp(attr_marry_time));
        find<Label>("Label_Time")
            .setText(
                format(getLayoutString("common", "marryTime"), wedding.year, wedding.month, wedding.day));
        upgrade.onTap([] { sendOnce(FuncProp::upgrade_ring); });
        onMessage(Network::MsgFuncDataOperatorResponse, [this](MessageReader& in) {
            // Each int16() reads the next number, so the order matters: first the function, then
            // the result. The result is read only if the answer is about the ring.
            if (in.int16() == FuncProp::upgrade_ring && in.int16() == Error::Success) redraw();
        });
        redraw();
    }

    void onEvent(const Event& event) override {
        if (married && (changesItemCount(event) || event.is("msg_change", "update_player_money"))) redraw();
    }

private:
    // `mirrored` is the gender whose picture is flipped on this side. For a man with a wife both
    // pictures stay as drawn, and for a woman with a husband both are flipped.
    void showSpouse(int side, const std::string& name, int job, int gender, Gender mirrored) {
        auto& figure = find<Image>(format("Image_Player%d", side));
        figure.setPicture(format("data-a/ui/unplist/%s_%s.png", jobLetter(job), gender == Male ? "m" : "w"));
        figure.setScale(gender == mirrored ? -1 : 1, 1);
        find<Label>(format("Label_Name%d", side)).setText(name);
    }

    void redraw() {
        // A stored level of 0 counts as level 1. If the table has no such row, the page keeps what
        // it showed before.
        const std::int64_t stored = HeroData::getProp(attr_ring_level), level = stored ? stored : 1;
        const Value row = gdRingUpgrade[level];
        if (!row) return Log::error(format("gdRingUpgrade has no level %d", level));
        const bool highest = level >= gdRingUpgrade["maxlv"].num();
        // Levels count from 1, stages from 0. Level 10 is stage 0 with 10 stars, and level 11 is
        // stage 1 with 1 star. A plain level % 10 would give level 10 no stars.
        const std::int64_t star = (level - 1) % starsInStage + 1;
        find<Label>("Label_Level").setText(format("%d阶%d星", (level - 1) / starsInStage, star));
        showStars(layout(), "Image_Star%d", star, {"label_xin.png", "label_xin_dis.png"});
        for (int i = 1; Node* place = numbered(layout(), "Image_Star%d", i); ++i)
            place->setVisible(i <= gdRingUpgrade["maxstar"].num());
        find<Image>("Image_Ring").setPicture(getImagePath(row["icon"].text()));
        for (const int line : {1, 2}) {
            find<Label>(format("Label_CurAttr%d", line)).setNumber(ringAttack(level)[line - 1]);
            // At the highest level ringAttack() isn't asked for the level after it.
            find<Label>(format("Label_NextAttr%d", line))
                .setText(highest ? "MAX" : std::to_string(ringAttack(level + 1)[line - 1]));
        }
        find<Widget>("Image_Max").setVisible(highest);
        find<Widget>("Panel_Cost").setVisible(!highest);
        showPrice(row);
    }

    void showPrice(const Value& row) {
        const std::int64_t held = CommonFunc::getItemCount(row["material"].num()),
                           needed = row["materialCnt"].num();
        const std::int64_t money = ownCoins(), price = row["reqmoney"].num();
        showItem(find<Widget>("Button_Item1"), {row["material"].num(), 1});
        showNeed(find<Label>("Label_ItemReq1"), held, needed);
        showItem(find<Widget>("Button_Item2"), {coins, 1});
        showCost(find<Label>("Label_ItemReq2"), money, price);
        setUsableWithPicture(upgrade, held >= needed && money >= price);
    }

    // Read once, before the constructor body, so it stays the same for as long as the page is
    // open.
    const bool married = CommonFunc::isMarried();
    Button& upgrade = find<Button>("Button_Upgrade");
};

// Takes the player to the partner, once in ten minutes. The phone's clock counts the time, but
// the server decides.
class RingConveyTipsPanel final : public Tip {
public:
    explicit RingConveyTipsPanel(const OpenArgs& open) : Tip(open) {
        convey.onTap([this] {
            sendOnce(FuncProp::convey_couple); // no entry, because the partner may be on the same map
            close();
        });
        find<Button>("Button_OpenPanel").onTap([this] {
            openScreen("MainPanel", TAGPanel::TAG_MagicWeapon_Panel, marriageTab);
            close();
        });
        const auto elapsed =
            static_cast<std::int64_t>(Clock::device()) - HeroData::getProp(attr_ring_convey_time);
        // After a long time, or if the stored time is 0, the button stays usable. It also does if
        // the device clock is behind the stored time, where the countdown would start above ten
        // minutes.
        if (elapsed <= 0 || elapsed > cooldown) return;
        setUsableWithPicture(convey, false);
        // Keeps the end as a fixed moment and works out the rest on each tick, so late ticks don't
        // add up. With 475 seconds gone, 125 are left, shown as 2 minutes 5 seconds.
        timer = every(1, [this, end = Clock::device() + double(cooldown - elapsed)] {
            showTimeLeft(std::llround(end - Clock::device()));
        });
    }

private:
    static constexpr int marriageTab = 5, cooldown = 600;

    void showTimeLeft(std::int64_t left) {
        if (left > 0) return convey.setTitle(format("传送(%d分%d秒)", left / 60, left % 60));
        convey.setTitle("传送");
        setUsableWithPicture(convey, true);
        stop(timer);
    }

    Button& convey = find<Button>("Button_Convey");
    int timer = 0;
};

const ScreenOf<MarryPanel> page{"MarryPanel"};
const ScreenOf<RingConveyTipsPanel> prompt{"RingConveyTipsPanel"};

} // namespace
