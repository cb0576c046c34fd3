#pragma once

#include "core/cpp_ui.h"
#include "logic/enums.h"
#include "logic/runtime/screen.h"

// One side of a window: a bag grid with its sort button and usually the player's money. The layout needs a
// panel named "Panel_Grid", in which the grid is centred.
struct BagSideKind {
    ScreenInfo screen;
    int sorts = SortBagType::Self_Bag;
    int sortSound = 0;           // a member of SoundEffect
    const char* boundMoney = ""; // name of the label for bound money; "" for a side without money
    std::vector<const char*> moneyBoxes = {}; // tapping one explains the currencies
    Point moneyHelpShift = {};
    std::optional<CppUI::BagGrid> fixedGrid = {}; // replaces the opener's grid, and removes the sort button
};

class BagSide : public Screen {
public:
    BagSide(const OpenArgs& open, const BagSideKind& kind);
    void onEvent(const Event& event) override;

protected:
    void showGrid(const CppUI::BagGrid& grid); // replaces the previous grid

    const CppUI::BagGrid own; // the grid that it was opened with

private:
    void showMoney();

    const BagSideKind& kind;
};
