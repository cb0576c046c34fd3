#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "logic/money/offers.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "screens/parts/held_request.h"
#include "screens/parts/questions.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>
#include <ranges>

namespace {

constexpr int privileges = 3;
constexpr int buyQuestion = 110, renewQuestion = 111, groupQuestion = 112;
constexpr float priceAlone = 150, priceCrossedOut = 85;

// Three privileges that gold buys for some days, singly or together, each with a daily reward.
class GuiZuPrivilegePanel final : public Screen {
public:
    explicit GuiZuPrivilegePanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        playWindowSounds();
        hideMainInterface();
        closeOnTap("Button_Close");
        redraw();
    }

    void onAnswer(int function, int) override {
        if (function == FuncProp::privilege_buy || function == FuncProp::privilege_reward) redraw();
    }

private:
    void redraw() {
        for (int k = 1; k <= privileges; ++k)
            if (const Node* block = seek(format("Panel_Privilege%d", k))) showPrivilege(k, block);
        showGroupBuy();
    }

    void showPrivilege(int k, const Node* block) {
        const bool active = g_is_getHasBuyPrivilege(k);
        const std::int64_t first = gdPrivilegeBuy[k]["old_price"].num();
        const std::int64_t renewal = gdPrivilegeBuy[k]["new_price"].num();
        find<Label>("Label_before", block).setNumber(first);
        find<Label>("Label_after", block).setNumber(renewal);
        find<Widget>("Panel_before", block).setX(active ? priceCrossedOut : priceAlone);
        find<Widget>("Panel_line", block).setVisible(active);
        find<Widget>("Panel_after", block).setVisible(active);
        sell(find<Button>("Button_Buy", block), buyQuestion, first, 0, k).setEnabled(!active);
        auto& renew = find<Button>("Button_Renew", block);
        renew.setEnabled(active);
        renew.onTap([this, k, renewal] { // two taps mean two
            askFirst(*this, renewQuestion, [this, k] { purchase.sendUnheld(FuncProp::privilege_buy, 0, k); },
                     {renewal});
        });

        auto& claim = find<Button>("Button_Claim", block);
        const bool claimed = isClaimed(eventCounter(EID::mrpgift).x, k);
        claim.setEnabled(active);
        setUsable(claim, !claimed);
        claim.onTap([k] { g_send_func_msg(FuncProp::privilege_reward, k); });

        auto& days = find<Label>("Label_days", block);
        const std::int64_t left = HeroData::getProp(privilegeEndProperty(k)) - privilegeDay() + 1;
        days.setVisible(active);
        days.setText(format(SystemFunc::getString("privilege_last_time"), std::max<std::int64_t>(left, 0)));
    }

    void showGroupBuy() {
        const bool again = std::ranges::all_of(std::views::iota(1, privileges + 1), g_is_getHasBuyPrivilege);
        const Value prices = gdPrivilegeBuy[1];
        const std::int64_t price = prices[again ? "group_second_price" : "group_new_price"].num();
        find<Label>("Label_groupBefore")
            .setNumber(again ? prices["group_new_price"].num() : prices["group_old_price"].num());
        find<Label>("Label_groupPrice").setNumber(price);
        sell(find<Button>("Button_Group"), groupQuestion, price, 1, 0);
    }

    Button& sell(Button& button, int question, std::int64_t price, int x, int y) {
        const Callback buy = [this, x, y] { purchase.send(FuncProp::privilege_buy, x, y); };
        purchase.onTap(button, [this, question, price, buy] { askFirst(*this, question, buy, {price}); });
        return button;
    }

    HeldRequest& purchase = HeldRequest::of(FuncProp::privilege_buy);
};

const ScreenOf<GuiZuPrivilegePanel> registered{"GuiZuPrivilegePanel"};

} // namespace
