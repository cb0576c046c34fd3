/*
 * Sells three privileges, singly or as a group, and lets the player claim the daily reward of
 * each. The redraw fills the block of each privilege and the group price from the current state of
 * the role. It runs again after a sync of the gift counter, after an answer to a purchase or a
 * claim, and on a new day. Both kinds of purchase put a question first, and their request kinds
 * overlap so that a pending group purchase holds up a first single purchase, and the other way
 * round.
 */
#include "core/enums.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/welfare_marks.h"
#include "logic/money/offers.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "screens/parts/new_day.h"
#include "screens/parts/news.h"
#include "screens/parts/questions.h"
#include "screens/parts/usable.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int privileges = 3;
constexpr int buyQuestion = 110, renewQuestion = 111, groupQuestion = 112;
constexpr float priceAlone = 150, priceCrossedOut = 85;

// The first argument is 1 for the group. A single purchase sends 0 there, followed by the number
// of the privilege.
const RequestKind groupPurchase{FuncProp::privilege_buy, {1}};

// A purchase of the group includes each single privilege.
RequestKind purchasesOf(int k) { return groupPurchase | RequestKind(FuncProp::privilege_buy, {0, k}); }

// Three privileges that are bought with ingots for some days, singly or together. Each has a daily reward.
class GuiZuPrivilegePanel final : public Screen {
public:
    explicit GuiZuPrivilegePanel(const OpenArgs& open) : Screen(open) {
        darkCover();
        playWindowSounds();
        keepMainInterfaceHidden();
        closeOnTap("Button_Close");
        find<Button>("Button_Group").onTap([this] { askForGroup(); });
        redraw();
        // The days left are worked out from privilegeDay, so the blocks have to be drawn again
        // when that day changes.
        onNewDay(
            *this, [this] { redraw(); }, privilegeDay);
    }

    void onEvent(const Event& event) override {
        if (isSyncOf(event, EID::mrpgift)) redraw();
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
        find<Label>("Label_before", block).setNumber(gdPrivilegeBuy[k]["old_price"].num());
        find<Label>("Label_after", block).setNumber(gdPrivilegeBuy[k]["new_price"].num());
        // Without the privilege, the old price stands alone at 150. With it, the old price moves
        // to 85, which makes room for the line and the new price.
        find<Widget>("Panel_before", block).setX(active ? priceCrossedOut : priceAlone);
        find<Widget>("Panel_line", block).setVisible(active);
        find<Widget>("Panel_after", block).setVisible(active);
        auto &buy = find<Button>("Button_Buy", block), &renew = find<Button>("Button_Renew", block);
        buy.setEnabled(!active);
        renew.setEnabled(active);
        buy.onTap([this, k] { ask(k); });
        renew.onTap([this, k] { ask(k); });

        auto& claim = find<Button>("Button_Claim", block);
        const bool claimed = isClaimed(eventCounter(EID::mrpgift).x, k);
        claim.setEnabled(active);
        setUsable(claim, !claimed);
        claim.onTap([k] { sendOnce(FuncProp::privilege_reward, k); });

        auto& days = find<Label>("Label_days", block);
        // The end day itself still counts. With end day 20, day 18 gives 20 - 18 + 1 = 3 and day
        // 20 gives 1. From day 22 on the result is negative, so the text below stops at 0.
        const std::int64_t left = HeroData::getProp(privilegeEndProperty(k)) - privilegeDay() + 1;
        days.setVisible(active);
        days.setText(format(SystemFunc::getString("privilege_last_time"), std::max<std::int64_t>(left, 0)));
    }

    void showGroupBuy() {
        // The prices of the group are kept in the row of the first privilege.
        find<Label>("Label_groupBefore")
            .setNumber(gdPrivilegeBuy[1][hasAllPrivileges() ? "group_new_price" : "group_old_price"].num());
        find<Label>("Label_groupPrice").setNumber(allPrivilegesPrice());
    }

    void ask(int k) {
        const bool renews = g_is_getHasBuyPrivilege(k);
        // Only a first purchase is held up by a pending one. A renewal may be sent again while
        // another is unanswered.
        if (!renews && isPending(purchasesOf(k))) return;
        const auto send = [k, renews] {
            if (renews) // two taps buy two renewals
                g_send_func_msg(FuncProp::privilege_buy, 0, k);
            else
                sendUnlessPending(purchasesOf(k), functionRequest(FuncProp::privilege_buy, 0, k));
        };
        // The price is handed over as a function, so it can be read again after the question. The
        // last callback starts over with a new question.
        const auto price = [k] { return privilegePrice(k); };
        askFirst(*this, renews ? renewQuestion : buyQuestion, ifUnchanged(price, send, [this, k] { ask(k); }),
                 {price()});
    }

    void askForGroup() {
        RequestKind purchases = groupPurchase;
        // Privileges already held are left out: with only 2 held, a pending purchase of 1 or 3 or
        // of the group stops this one, but a pending renewal of 2 doesn't.
        for (int k = 1; k <= privileges; ++k)
            if (!g_is_getHasBuyPrivilege(k)) purchases = purchases | purchasesOf(k);
        if (isPending(purchases)) return;
        const auto send = [purchases] {
            sendUnlessPending(purchases, functionRequest(FuncProp::privilege_buy, 1));
        };
        askFirst(*this, groupQuestion, ifUnchanged(allPrivilegesPrice, send, [this] { askForGroup(); }),
                 {allPrivilegesPrice()});
    }
};

const ScreenOf<GuiZuPrivilegePanel> registered{"GuiZuPrivilegePanel"};

} // namespace
