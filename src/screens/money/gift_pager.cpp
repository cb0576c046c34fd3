/*
 * Base of the screens that page through recharge gifts: the derived class supplies drawPage, claim
 * and goToRecharge, and reports the state of the shown gift with showButton, which decides where
 * the next tap on the button leads. Each page change goes through turnTo. The constructor draws
 * nothing, since the derived part doesn't exist yet, so the first page needs a call of turnTo from
 * there.
 */
#include "screens/money/gift_pager.h"

#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "screens/parts/bare_item.h"
#include "screens/parts/effect.h"
#include "screens/parts/numbered.h"

GiftPager::GiftPager(const OpenArgs& open) : Screen(open) {
    openAsWindow();
    closeOnTap("Button_close");
    left.onTap([this] { turnTo(shownPage - 1, pageCount); });
    right.onTap([this] { turnTo(shownPage + 1, pageCount); });
    button.onTap([this] {
        if (state == Gift::NotEarned)
            goToRecharge();
        else
            claim();
    });
    addEffect(button, Effect::giftButtonGlow);
}

void GiftPager::turnTo(int page, int pages) {
    shownPage = page;
    pageCount = pages;
    // With a single page both arrows are off; this is what keeps the page between 1 and pages, as
    // the number itself isn't clamped.
    left.setEnabled(page > 1);
    right.setEnabled(page < pages);
    drawPage();
}

void GiftPager::showButton(Gift gift) {
    state = gift;
    button.setEnabled(gift != Gift::Claimed);
    const std::string picture = gift == Gift::NotEarned ? "btn_first_charge" : "btn_first_lingqu";
    button.setPictures(picture + ".png", picture + "_sel.png");
}

std::vector<Widget*> GiftPager::showItems(const std::vector<Reward>& items, void (*showTip)(const Reward&)) {
    std::vector<Widget*> filled;
    // The layout sets the number of slots: the loop ends at the first missing one, and items
    // beyond it aren't shown.
    for (int k = 1; auto* slot = numbered<Widget>(layout(), "Image_reward%d", k); ++k) {
        const Reward item = k <= std::ssize(items) ? items[k - 1] : Reward{};
        const bool isFilled = placeBareItem(*slot, item);
        slot->setVisible(isFilled);
        if (!isFilled) continue;
        addEffect(*slot, Effect::qualityGlow4);
        slot->onTap([item, showTip] { showTip(item); });
        filled.push_back(slot);
    }
    return filled;
}

std::vector<Reward> GiftPager::entriesOf(std::int64_t giftItem) {
    const int job = HeroData::getJob();
    // Names the column with the item id in entries of type 1; the other types use iid for all
    // jobs.
    const char* ofJob = job == 1 ? "z" : job == 2 ? "f" : "d";
    std::vector<Reward> items;
    for (const Value& entry : gdGiftPacks[gdItems[giftItem]["gift"].num()]["items"].list())
        items.push_back({entry[entry["type"].num() == 1 ? ofJob : "iid"].num(), entry["count"].num(),
                         entry["isBind"].num() >= 1});
    return items;
}
