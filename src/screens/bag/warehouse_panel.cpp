/*
 * Fills the warehouse window with a "WarehouseBagPanel" grid, and builds it anew after each
 * successful answer to `shiyongcangku`.
 */
#include "core/enums.h"
#include "logic/enums.h"
#include "logic/runtime/screen.h"

namespace {

// The player's warehouse. The bag grid beside it moves items in and out.
class WarehousePanel final : public Screen {
public:
    explicit WarehousePanel(const OpenArgs& open) : Screen(open) { showCells(); }

    void onAnswer(int function, int result) override {
        if (function == FuncProp::shiyongcangku && result == Error::Success) showCells();
    }

private:
    void showCells() {
        // The old grid has to go first, or two would lie on top of each other.
        if (shown) shown->close();
        // The six values reach BagSide as its opening arguments, in the order of CppUI::BagGrid.
        if (Screen* cells = addScene(*this, "WarehouseBagPanel",
                                     {5, 5, 75, SortBagType::NPC_Bag, BagType::Bag_Type_Self, 1}))
            shown = *cells;
    }

    NodeRef<Screen> shown;
};

const ScreenOf<WarehousePanel> registered{"WarehousePanel"};

} // namespace
