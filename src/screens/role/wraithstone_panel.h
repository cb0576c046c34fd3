#pragma once

#include "logic/runtime/screen.h"
#include "screens/figures/paper_doll.h"
#include "screens/parts/double_tap.h"

// The soul stones in worn equipment. The player's own are shown beside the bag; those of the viewed player
// can only be looked at.
class WraithstonePanel final : public Screen {
public:
    static constexpr bool ofViewedPlayer = true; // as value 1

    explicit WraithstonePanel(const OpenArgs& open);

    std::optional<int> getNearest() const; // the position for the next stone of the selected piece

private:
    void addBag();
    std::vector<std::int64_t> contents() const; // the worn pieces with their stones
    void refresh();
    void showPiece(const EquipSlot& slot);
    void select(const Widget& button, int position);
    void showStones();
    void showBoard(Widget& board, int position, Callback tapped);
    void tapStone(int position);
    void showTip(int position, int mode) const;

    const bool isOwn;
    const ItemSet& items = isOwn ? gdUserItem : gdOtherUserItem;
    Label& bonus = find<Label>("Label_Addition");
    DoubleTap taps{*this};
    int piece = 0; // position of the selected piece; 0 for none
};
