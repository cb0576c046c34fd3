/*
 * Fills ten pages of cells with the strengthening stones still free in the bag and reports the one
 * tapped. `chosen` is counted first, then the rows are added, each cell taking the next stone that
 * `cursor` finds. When the bag changes, the cells made so far are filled again from the start;
 * rows added later carry on from where the cursor then stands.
 */
#include "core/common_func.h"
#include "core/enums.h"
#include "logic/items/bag_items.h"
#include "screens/forge/slot_page.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/motion.h"
#include "screens/parts/tip.h"

namespace {

constexpr int columns = 5, rows = 3, pageCount = 10;
constexpr float pitch = 88;

// Lets the player pick one of the bag's strengthening stones. Stones that the core has been given already are
// left out. One row is filled per frame.
class StrengthenStoneSelect final : public Screen {
public:
    explicit StrengthenStoneSelect(const OpenArgs& open) : Screen(open) {
        closeOnTap("Button_close");
        for (Node*& page : pages) page = &view.addPage(std::make_unique<Panel>(view.size()));
        // The list ends at the first empty entry. A stack that appears twice counts 2.
        for (int entry = 0; const auto idx = CommonFunc::getStoneList(entry); ++entry) ++chosen[*idx];
        popIn(layout());
        rowByRow(view, rows * pageCount, [this](int number) { addRow(number - 1); });
        follow(*this, stacks, [this] { afterTouch(view, [this] { showStones(); }); });
    }

private:
    // All stacks in the bag, because only the core knows which of them are strengthening stones.
    static std::vector<int> stacks() {
        std::vector<int> counts;
        for (const ItemPtr& item : bagItems()) counts.insert(counts.end(), {item->idx, item->count});
        return counts;
    }

    void showStones() {
        cursor = ItemProp::Player_Bag_Start;
        for (Widget* cell : cells) showNextStone(*cell);
    }

    void addRow(int row) {
        for (int column = 0; column < columns; ++column) {
            auto& cell = static_cast<Widget&>(pages[row / rows]->addChild(model.clone()));
            cell.setVisible(true);
            // A cell's position is its centre, and y grows upwards. Row 4 is the middle row of the
            // second page: column 2 gives x = 88 * 2.5 = 220 and y = 88 * (3 - 1 - 0.5) = 132.
            cell.setPosition({pitch * (static_cast<float>(column) + 0.5f),
                              pitch * (static_cast<float>(rows - row % rows) - 0.5f)});
            showNextStone(cell);
            cells.push_back(&cell);
        }
    }

    // Moves the cursor past everything that isn't a free stone, so the calls must follow the order
    // of the cells. Once the bag's end is reached, the remaining cells stay empty.
    void showNextStone(Widget& cell) {
        clearBoard(cell);
        while (cursor <= ItemProp::Player_Bag_End) {
            CommonFunc::BagStone stone = CommonFunc::getStoneItemByPos(cursor++);
            // A stack of 5 with 2 given to the core shows 3. Positions without an icon count as 0
            // and are skipped.
            const int left = stone.icon ? stone.count - chosen[stone.idx] : 0;
            if (left <= 0) continue;
            // Done before placeIcon(), which takes the icon over.
            if (auto* count = dynamic_cast<DigitLabel*>(stone.icon->childByTag(stone.countTag)))
                count->setNumber(left);
            placeIcon(cell, std::move(stone.icon));
            cell.setTag(stone.idx);
            return cell.onTap([this, idx = stone.idx] {
                g_dispatcherEvent("ui_msg", "SelectStrengthenStone", "", {idx});
                close();
            });
        }
    }

    Widget& model = find<Widget>("Button_clone");
    PageView& view = find<PageView>("PageViewBag");
    std::array<Node*, pageCount> pages{};
    std::vector<Widget*> cells;
    std::map<int, int> chosen; // how many of each stack the core has already
    int cursor = ItemProp::Player_Bag_Start;
};

const ScreenOf<StrengthenStoneSelect> picker{"StrengthenStoneSelect"};
const ScreenOf<Tip> tip{"StrengthenStoneTips"};

} // namespace
