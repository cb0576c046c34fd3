#pragma once

#include "screens/forge/slot_page.h"

// Combines three identical pieces into the next one. "Image_item1" shows the picked piece, "Image_item2" and
// "Image_item3" show its copies, in grey if the player doesn't have them, and "Image_item_bg" shows the
// result.
class ThreePiecePage : public SlotPage {
public:
    void onEvent(const Event& event) override;

protected:
    // Copies are counted from `firstPosition` to the end of the bag.
    ThreePiecePage(const OpenArgs& open, int firstPosition);

    virtual std::int64_t resultOf(std::int64_t item) const = 0;
    virtual void showNeeds() = 0; // also called when there is no piece

    void putIn(const ItemPtr& picked) override { fill(0, picked); }
    ItemPtr piece() const { return SlotPage::piece(0); }
    int copiesOf(std::int64_t item) const;

private:
    void onChanged() final;

    const int firstPosition;
};
