#pragma once

#include "logic/items/reward.h"
#include "logic/runtime/screen.h"

// Gifts for recharges, one at a time between two arrows: its items, and a button that claims it or leads to
// the recharge screen.
class GiftPager : public Screen {
protected:
    explicit GiftPager(const OpenArgs& open);

    enum class Gift { NotEarned, Waiting, Claimed };

    void turnTo(int page, int pages); // from 1; draws it
    int page() const { return shownPage; }
    void showButton(Gift gift);

    // Slot k shows item k, and only what is shown takes taps. Returns the slots that got an item.
    std::vector<Widget*> showItems(const std::vector<Reward>& items, void (*showTip)(const Reward&));

    // What a gift item holds, with nothing in the place of an entry that has no item for the player.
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
