/*
 * Fills a table with cells for the levels from 1 to `count`, asking the callbacks in Looks what to
 * show. Tapping a locked level chooses it if there is a link, and its name then becomes that link.
 * The state lives in `looks` and `locked`, and changes to it show once reload has set the rows
 * again.
 */
#include "screens/parts/appearance_list.h"

#include "logic/runtime/screen.h"
#include "logic/tables/layout_fun.h"
#include "logic/text/colour.h"
#include "value/text.h"

namespace {
constexpr int columns = 3;
constexpr Size cellSize{154, 155};
} // namespace

void AppearanceList::show(Looks shown) {
    looks = std::move(shown);
    reload();
}

void AppearanceList::markInUse(int level) {
    looks.inUse = level;
    reload();
}

void AppearanceList::reload() {
    const Size rowSize{columns * cellSize.w, cellSize.h};
    // Rounds up: 7 looks make (7 + 2) / 3 = 3 rows. Rows count from 0, so row 2 starts at level 7
    // and also ends there.
    view.setRows((looks.count + columns - 1) / columns, rowSize, [this, rowSize](int number) {
        auto row = std::make_unique<Panel>(rowSize);
        const int last = std::min(looks.count, (number + 1) * columns);
        for (int level = number * columns + 1; level <= last; ++level) addCell(*row, level);
        return row;
    });
}

void AppearanceList::addCell(Node& row, int level) {
    auto made = loadWidget(looks.cell);
    if (!made) return;
    made->setName(format("look%d", level));
    // The middle of the cell's column: level 5 falls into column 1, so x is 1.5 * 154 = 231.
    made->setPosition({((level - 1) % columns + 0.5f) * cellSize.w, cellSize.h / 2});
    made->onTap([this, level] { tap(level); });
    const Node& cell = row.addChild(std::move(made));
    // `locked` keeps its number when the player gains that level, so ownership is checked here as
    // well.
    const bool isLocked = !looks.owns(level), isChosen = isLocked && level == locked;
    if (auto* icon = dynamic_cast<Image*>(cell.seek("Image_icon"))) {
        icon->setPicture("data-a/icon/" + looks.icon(level));
        icon->setVisible(!looks.icon(level).empty());
        icon->setGrey(isLocked && looks.greysLocked);
    }
    if (Node* lock = cell.seek("Image_lock")) lock->setVisible(isLocked && looks.showsLocks);
    if (Node* frame = cell.seek("wingPanelIconFrame")) frame->setVisible(isChosen);
    if (Node* mark = cell.seek("wingPanelHuanHua")) mark->setVisible(level == looks.inUse);
    auto* name = dynamic_cast<Label*>(cell.seek("wingPanelItemName"));
    if (!name) return;
    name->setText(isChosen ? getLayoutString("common", "text10") : looks.name(level));
    if (!isChosen) return;
    name->setColour(*g_get_color("g"));
    name->onTap([link = looks.link, level] { link(level); });
}

void AppearanceList::tap(int level) {
    // The exchange stores the new choice and yields the old one, so a second tap on the same cell
    // doesn't reload.
    if (looks.link && !looks.owns(level) && std::exchange(locked, level) != level) reload();
    looks.tapped(level);
}
