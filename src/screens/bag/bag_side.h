#pragma once

#include "core/cpp_ui.h"
#include "logic/enums.h"
#include "logic/runtime/screen.h"

// One side of a window: a bag grid with its sort button and, mostly, the player's money. Its layout has the
// panel "Panel_Grid", in whose middle the grid stands.
struct BagSideKind {
    ScreenInfo screen;
    int sorts = SortBagType::Self_Bag;
    int sortSound = 0;                        // a member of SoundEffect
    const char* boundMoney = "";              // the label whose name differs; "": it shows no money
    std::vector<const char*> moneyBoxes = {}; // a touch tells what each money is for
    Point moneyHelpShift = {};
    std::optional<CppUI::BagGrid> fixedGrid = {}; // in place of the opener's; such a side has no sort button
};

class BagSide : public Screen {
public:
    BagSide(const OpenArgs& open, const BagSideKind& kind);
    void onEvent(const Event& event) override;

protected:
    void showGrid(const CppUI::BagGrid& grid); // in place of the last one

    const CppUI::BagGrid own; // what it was opened with

private:
    void showMoney();

    const BagSideKind& kind;
};
