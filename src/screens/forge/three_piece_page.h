#pragma once

#include "screens/forge/slot_page.h"

// Three equal pieces make the next one. The picked piece lies in "Image_item1"; "Image_item2" and
// "Image_item3" show its copies, grey where the player lacks them, and "Image_item_bg" the result.
class ThreePiecePage : public SlotPage {
public:
    void onEvent(const Event& event) override;

protected:
    // Copies count from this position to the end of the bag.
    ThreePiecePage(const OpenArgs& open, int firstPosition);

    virtual std::int64_t resultOf(std::int64_t item) const = 0;
    virtual void showNeeds() = 0; // of the piece, or of none

    void putIn(const ItemPtr& picked) override { fill(0, picked); }
    ItemPtr piece() const { return SlotPage::piece(0); }
    int copiesOf(std::int64_t item) const;

private:
    void onChanged() final;

    const int firstPosition;
};
