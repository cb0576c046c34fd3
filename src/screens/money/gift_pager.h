#pragma once

#include "logic/items/reward.h"
#include "logic/runtime/screen.h"

// Gifts for recharges, one at a time between two arrows. A page shows the gift's items, and a button that
// claims it or opens the recharge screen.
class GiftPager : public Screen {
protected:
    explicit GiftPager(const OpenArgs& open);

    enum class Gift { NotEarned, Waiting, Claimed };

    void turnTo(int page, int pages); // pages count from 1; draws the page
    int page() const { return shownPage; }
    void showButton(Gift gift);

    // Shows item k in slot k, and hides the slots without an item. Returns the visible slots.
    std::vector<Widget*> showItems(const std::vector<Reward>& items, void (*showTip)(const Reward&));

    // Returns the contents of a gift item. An entry without an item for the player gives an empty reward, so
    // that the others keep their slots.
    static std::vector<Reward> entriesOf(std::int64_t giftItem);

    virtual void drawPage() = 0;
    virtual void claim() = 0;
    virtual void goToRecharge() = 0;

    Button& left = find<Button>("Button_left");
    Button& right = find<Button>("Button_right");

private:
    int shownPage = 1, pageCount = 1;
    Gift state = Gift::NotEarned;
    Button& button = find<Button>("Button_pay");
};
