/*
 * Draws the player's VIP progress on two screens. VIPTopPanel is the hub: level, bar, next level
 * and the world's count of VIPs, with a page that tapped() loads through showPage().
 * VIPRechargePanel has the bar and the texts on what is still to recharge. Both fill themselves
 * once and again when follow() reports a change, and take a fresh vipProgress() every time instead
 * of keeping one.
 */
#include "core/enums.h"
#include "logic/state/world_data.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "screens/money/vip_parts.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/tabs/tab_screen.h"

#include <algorithm>

namespace {

constexpr const char* pages[] = {"VIPWelfarePanel", "VIPPrivilegeDownPanel"};

std::int64_t vipCount() { return getWorldDataX(WorldProp::prop_world_vip_cnt); }

// A value makes showVipBar() fill the bar and show this text; without one the bar shows the real
// progress.
std::optional<std::string> fullAt(bool top) { return top ? std::optional("MAX/MAX") : std::nullopt; }

// The player's VIP level and progress, above the page with the levels' gifts.
class VIPTopPanel final : public TabScreen {
public:
    explicit VIPTopPanel(const OpenArgs& open) : TabScreen(open) {
        darkCover();
        backdrop();
        keepMainInterfaceHidden();
        for (const char* name : {"Button_close", "Button_back"}) closeOnTap(name);
        addEffect(recharge, Effect::rechargeGlow);
        recharge.onTap([this] {
            openScreen("RechargePanel");
            close();
        });
        showProgress();
        follow(*this, vipProgress, [this] { showProgress(); });
        showVipCount();
        follow(*this, vipCount, [this] { showVipCount(); });
        auto& only = find<Button>("Button_left"); // the right button has no action, so its page never shows
        addTab(1, only);
        // This tab can't be tapped, so the page is opened by the call below.
        only.setTouchable(false);
        tapped(1);
    }

private:
    void tapped(int number) override {
        light(number);
        showPage(pages[number - 1]);
    }

    void showProgress() {
        const VipProgress vip = vipProgress();
        find<DigitLabel>("AtlasLabel_level").setNumber(vip.level);
        // Held at the top of the table: level 13 with a top of 12 shows 12.
        find<DigitLabel>("AtlasLabel_small").setNumber(std::min(vip.level, vip.top));
        showVipBar(layout(), vip, fullAt(vip.isTop()));
        showNextVipLevel(layout(), vip,
                         vip.isTop() ? std::optional(richRuns("[j已达最高等级]")) : std::nullopt);
        if (vip.isTop()) recharge.setPictures("btn_chongzhi1.png", "btn_chongzhi1_sel.png");
    }

    void showVipCount() {
        find<RichText>("Rich_count")
            .setRuns(formatRuns(richRuns(getLayoutString("common", "VIPdescripition")), {vipCount()}));
    }

    // Found before the constructor body runs, which uses it right away.
    Button& recharge = find<Button>("Button_recharge");
};

// Only the VIP progress. Its top level is fixed and doesn't follow the table.
class VIPRechargePanel final : public Screen {
public:
    explicit VIPRechargePanel(const OpenArgs& open) : Screen(open) {
        show();
        follow(*this, vipProgress, [this] { show(); });
    }

private:
    void show() {
        constexpr int top = 12;
        const VipProgress vip = vipProgress();
        showVipBar(layout(), vip, fullAt(vip.level >= top));
        find<RichText>("Rich_recharge").setRuns(stillToRecharge(vip.missingFor(vip.level + 1)));
        // Stays at 12 for a player at the top, where level + 1 would name level 13.
        find<RichText>("Rich_level").setRuns(nobleLevel(std::min(vip.level + 1, top)));
    }
};

const ScreenOf<VIPTopPanel> hub{"VIPTopPanel"};
const ScreenOf<VIPRechargePanel> progress{"VIPRechargePanel"};

} // namespace
