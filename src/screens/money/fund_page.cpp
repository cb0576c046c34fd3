/*
 * Sells the fund and lists its instalments, with those that can be claimed at the top. The list
 * isn't patched but built again by redraw whenever progress gives a different result. The purchase
 * runs in its own object, which is started by the button and gets its events through this screen.
 * Claims go out from the rows, and their effect comes back through progress.
 */
#include "core/enums.h"
#include "logic/money/offers.h"
#include "logic/money/purchase.h"
#include "logic/notices/client_error.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/requests.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/effect.h"
#include "screens/parts/follow.h"
#include "screens/parts/needs.h"
#include "value/text.h"

#include <algorithm>

namespace {

constexpr int multiplier = 10;

// The sort key of a row: 0 for claimable, 2 for open and claimed, and 1 for the rest.
int placeOf(const Instalment& one) { return one.isClaimable() ? 0 : one.isOpen && one.isClaimed ? 2 : 1; }

// The growth fund: bought once for real money, and paid back in instalments as the player's level rises.
class FundPage final : public Screen {
public:
    explicit FundPage(const OpenArgs& open) : Screen(open) {
        find<DigitLabel>("AtlasLabel_Money").setNumber(fundPrice);
        find<DigitLabel>("AtlasLabel_BeiShu").setNumber(multiplier);
        buy.onTap([this] {
            if (isFundBought()) return g_client_errorcode_notify_with_str("您已购买过基金！");
            purchase.start(fundPrice);
        });
        redraw();
        // redraw clears the list, so it is put off until the player's touch on the list is over.
        // Otherwise a row could vanish under the finger.
        follow(*this, progress, [this] { afterTouch(list, [this] { redraw(); }); });
    }

    void onEvent(const Event& event) override { purchase.handleEvent(event); }

private:
    // Puts the flags that the page depends on into one vector, so that a single comparison notices
    // a change in one of them. Four instalments give 1 + 4 * 3 = 13 values.
    static std::vector<bool> progress() {
        std::vector<bool> all{isFundBought()};
        for (const Instalment& one : fundInstalments())
            all.insert(all.end(), {one.isOpen, one.isClaimed, one.isReached});
        return all;
    }

    void redraw() {
        buy.setTouchable(!isFundBought());
        if (isFundBought()) buy.setPictures("once_btn_lignqu.png", "once_btn_lignqu.png");
        std::vector<Instalment> instalments = fundInstalments();
        // Being stable, the sort keeps the order of the instalments within a group: keys 2, 0, 1,
        // 0 put the second first, then the fourth, the third and the first.
        std::ranges::stable_sort(instalments, {}, placeOf);
        list.clear();
        for (const Instalment& one : instalments) showRow(list.addItem(), one);
        find<Label>("Label_29")
            .setText(format("%d天", std::ranges::count_if(instalments, &Instalment::isOpen)));
    }

    void showRow(const Widget& row, const Instalment& one) {
        find<Image>("Image_Day", &row).setPicture(format("jijinfanli%d.png", one.number));
        find<Label>("Label_Yb", &row).setNumber(one.amount);
        auto& needs = find<Label>("Label_30", &row);
        needs.setText(rebirthLevelText(one.rebirths, one.level));
        needs.setColour(metColour(one.isReached));
        find<Widget>("Ig_Over", &row).setVisible(one.isClaimed);
        // A claimable instalment shows neither picture, just the button.
        find<Widget>("Ig_NoOver", &row).setVisible(!one.isClaimed && !one.isClaimable());
        auto& claim = find<Button>("Button_get", &row);
        claim.setEnabled(one.isClaimable());
        addEffect(claim, Effect::buttonGlow);
        // The id is copied because one belongs to a vector that is gone when redraw returns.
        claim.onTap([id = fundRecord + one.number] { sendOnce(FuncProp::FundRepay, id); });
    }

    ListView& list = find<ListView>("ListViewF");
    Button& buy = find<Button>("Button_18");
    Purchase purchase{*this};
};

const ScreenOf<FundPage> registered{"OS_jijinfanliPanel"};

} // namespace
