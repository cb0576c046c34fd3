/*
 * Turns a list of amounts into cells, four to a row, that start a payment when tapped. The number
 * of a tier counts from 1 and ties together its amount, its cell and the mark for its bonus.
 * Property messages update the VIP progress and the bonus marks in place, without building the
 * list again. A saved setting is switched on while the panel is open and off when it closes.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "core/payment.h"
#include "logic/client/user_data.h"
#include "logic/events/event_counter.h"
#include "logic/money/offers.h"
#include "logic/money/purchase.h"
#include "logic/notices/client_error.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "screens/money/vip_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/motion.h"
#include "value/text.h"

namespace {

constexpr int tiersInRow = 4, tiersInReview = 8, largestIcon = 8, lastFullSizeIcon = 6;
// The amounts are in ingots and the prices in money, so a tier of 30000 ingots costs 30.
constexpr int ingotsForOne = 1000, monthRewardWaits = 2;

// The question about too few ingots reads this setting.
void noteOpen(bool open) { saveForRole("RechargePanelIsOpen", open ? 1 : 0); }

// The tiers that the player can buy with real money, below the progress towards the next VIP level.
class RechargePanel final : public Screen {
public:
    explicit RechargePanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        backdrop();
        keepMainInterfaceHidden();
        popIn(layout());
        closeOnTap("Button_close");
        auto& privileges = find<Button>("Button_privilege");
        privileges.onTap([this] { goToPrivileges(); });
        addEffect(privileges, Effect::rechargeGlow);
        showProgress();
        listTiers();
        onMessage(Network::MsgUpdPlayerPropsDataNotify, [this](MessageReader& in) {
            // The fields have to be read in order: the first number is skipped to reach the number
            // of the property.
            in.int32();
            propertyChanged(in.int16());
        });
    }

    void onEvent(const Event& event) override { purchase.handleEvent(event); }

private:
    void onOpened() override { noteOpen(true); }
    void onClosed() override {
        noteOpen(false);
        uiMessage("OE_ShuangShiYiPanel");
    }

    void propertyChanged(std::int64_t property) {
        if (property == EntityProp::attr_recharge_money || property == EntityProp::attr_vip_level)
            showProgress();
        if (property != EntityProp::attr_first_hasHansel_gold) return;
        // Goes through the marks and not the tiers, because only cells that have been built have a
        // mark to update.
        for (const auto& mark : bonusMarks) showBonus(mark.first);
    }

    void showProgress() {
        const VipProgress vip = vipProgress();
        // At the last level, the next level is the top both before and after it is reached, so the
        // missing amount decides. With top 10 and 50 missing the panel shows 9, and with nothing
        // missing it shows 10 and MAX.
        const bool full = vip.next() == vip.top && vip.missingFor(vip.top) == 0;
        find<DigitLabel>("AtlasLabel_level").setNumber(full ? vip.top : vip.next() - 1);
        showVipBar(layout(), vip, full ? std::optional(format("%d/MAX", vip.recharged)) : std::nullopt);
        showNextVipLevel(layout(), vip, full ? std::optional(TextRuns{}) : std::nullopt);
        find<Label>("Label_top").setVisible(full);
    }

    void listTiers() {
        const std::size_t shown = CommonFunc::NewCheckIOSisInReview() ? tiersInReview : tiers.size();
        // Cuts the list itself, because the cells past its end are the ones that get hidden.
        if (tiers.size() > shown) tiers.resize(shown);
        auto& list = find<ListView>("ListView_tiers");
        list.setModel(loadWidget("RechargeItem"));
        // Rounds up to full rows: 10 tiers give (10 + 3) / 4 = 3 rows. Cell 2 of row 3 is (3 - 1)
        // * 4 + 2 = tier 10, and the two cells after it are hidden.
        fillList(list, (shown + tiersInRow - 1) / tiersInRow, [this](Widget& row, int number) {
            for (int cell = 1; cell <= tiersInRow; ++cell)
                showTier(find<Widget>(format("Image_28_%d", cell), &row), (number - 1) * tiersInRow + cell);
        });
    }

    // A negative price marks the month card. The division drops the rest towards zero, so its
    // entry has to be -1000 or lower; -1 would give the price 0.
    std::int64_t priceOf(int tier) const { return tiers[tier - 1] / ingotsForOne; }

    void showTier(Widget& cell, int tier) {
        if (tier > std::ssize(tiers)) return cell.setVisible(false);
        const std::int64_t price = priceOf(tier);
        find<DigitLabel>("AtlasLabel_bonus", &cell).setNumber(tiers[tier - 1]);
        // The price is part of both file names: 30 takes word_30kuai.png and
        // word_30000yuanbao.png.
        find<Image>("Image_price", &cell).setPicture(format("word_%dkuai.png", price));
        find<Image>("Image_gold", &cell).setPicture(format("word_%d000yuanbao.png", price));
        auto& icon = find<Image>("Image_icon", &cell);
        icon.setPicture(price < 0
                            ? "data-a/ui/unplist/yueka.png"
                            : format("data-a/ui/unplist/recharge_yb%d.png", std::min(tier, largestIcon)));
        // Icons from tier 7 on are drawn smaller, and from tier 8 on they share the eighth
        // picture.
        if (tier > lastFullSizeIcon) icon.setScale(0.8f);
        icon.onTap([this, tier] { buy(tier); });
        find<Button>("Button_buy", &cell).onTap([this, tier] { buy(tier); });
        // The map only points to the widget and doesn't own it, so the cell has to stay in place
        // while property messages can arrive.
        bonusMarks[tier] = &find<Widget>("Image_bonus", &cell);
        showBonus(tier);
    }

    void showBonus(int tier) {
        const std::int64_t taken = HeroData::getProp(EntityProp::attr_first_hasHansel_gold);
        // The month card has a negative amount and so never shows a bonus.
        bonusMarks.at(tier)->setVisible(tiers[tier - 1] > 0 && !isClaimed(taken, tier));
    }

    void buy(int tier) {
        if (!purchase.allowsPurchase()) return;
        // Ordinary tiers pay their own price. The month card first leads to a waiting daily
        // reward, and otherwise pays the price from the layout table, as its own is only a marker.
        if (priceOf(tier) >= 0) return purchase.start(priceOf(tier));
        if (CommonFunc::getMonthCardState() == monthRewardWaits) return openScreen("MonthCardDayRewardPanel");
        purchase.start(get_layout_int("vip", "rechangeMonthCard1"));
    }

    void goToPrivileges() {
        // On a cross server the player gets a message and this panel stays open.
        if (isOnCrossServer()) return g_client_errorcode_notify("error_CrossServerCantuse");
        openScreen("VIPTopPanel");
        close();
    }

    std::vector<std::int64_t> tiers = rechargeTiers();
    std::map<int, Widget*> bonusMarks;
    Purchase purchase{*this, {.gate = true, .direct = true}};
};

const ScreenOf<RechargePanel> registered{"RechargePanel"};

} // namespace
