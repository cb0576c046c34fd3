/*
 * Shows a list that describes buffs, in two variants of one class: the player's own buffs, or
 * those of a monster. Each BuffList entry names the function that gathers the rows, the measures,
 * and the signals that refresh or close the screen. show fetches the rows anew, fits the list and
 * its board to them and adds a cell per row. It runs once on opening and again on each refresh
 * signal.
 */
#include "core/tables.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "screens/main/buff_text.h"

#include <algorithm>

namespace {

// More rows than maxRows don't make the list higher: 7 buffs at 40 each still give 200.
constexpr int fontSize = 20, maxRows = 5;
constexpr Colour parchment{199, 165, 109};
// The cart of an escort, and the group of buffs that isn't listed for it.
constexpr int escortCart = 2302, escortBonus = 39122;

struct Row {
    Key buff;
    TextRuns text;
};
using Rows = std::vector<Row>;

// The parameters aren't needed here; they are there so that the function fits BuffList::rows.
Rows ownBuffs(std::int64_t, std::int64_t) {
    Rows rows;
    for (const Key& buff : shownBuffs()) rows.push_back({buff, textOfOwnBuff(buff)});
    return rows;
}

Rows ghostBuffs(std::int64_t ghost, std::int64_t monster) {
    Rows rows;
    const std::string list = std::to_string(ghost);
    for (const Key& buff : gdvorlen::get_sub_id_table("GhostBuffList", list)) {
        const bool hidden = monster == escortCart && gdGenes[buff]["groupid"].num() == escortBonus;
        const std::int64_t skill = gdvorlen::get_sub_data("GhostBuffList", list, buff, "dataz").num();
        // The icon is built only to test that there is one, and is dropped at once. A buff without
        // one gets no row.
        if (!hidden && iconOfBuff(buff)) rows.push_back({buff, textOfGhostBuff(buff, skill)});
    }
    return rows;
}

struct Signal {
    const char *event, *source;
};

struct BuffList {
    ScreenInfo screen;
    Rows (*rows)(std::int64_t ghost, std::int64_t monster);
    float rowHeight, iconScale, textScale;
    std::vector<Signal> refresh, closing = {};
    bool showsInterface = false; // brings the main interface back on closing
};

const BuffList lists[] = {
    {.screen = "buffintro",
     .rows = ownBuffs,
     .rowHeight = 40,
     .iconScale = 0.8f,
     .textScale = 0.9f,
     .refresh = {{"msg_change", "HandleMessagePlayerUpdGeneNotify"},
                 {"msg_change", "HandleMessagePlayerRmvGeneNotify"}}},
    {.screen = {"bossbuffintro", nullptr, "buffintro"},
     .rows = ghostBuffs,
     .rowHeight = 35,
     .iconScale = 0.6f,
     .textScale = 1.2f,
     .refresh = {{"ui_msg", "HandleMessageEntityUpdGeneNotify"},
                 {"ui_msg", "HandleMessageEntityRmvGeneNotify"}},
     .closing = {{"msg_change", "HandleMessageClosebuffpanelNotify"}, {"ui_msg", "CloseBossBuff"}},
     .showsInterface = true}};

// Describes each buff of the player, or of the monster that the player has targeted. A touch closes it.
class BuffDescriptions final : public Screen {
public:
    // kind refers to the entry instead of copying it, so the table has to outlive the screen.
    // Values 2 and 3 of the opening event matter only to ghostBuffs.
    BuffDescriptions(const OpenArgs& open, const BuffList& member)
        : Screen(open), kind(member), ghost(open.event.value(2).num()), monster(open.event.value(3).num()) {
        closeOnTap(layout());
        closeOnTap(list);
        show();
    }

    void onEvent(const Event& event) override {
        const auto heard = [&event](const Signal& signal) { return event.is(signal.event, signal.source); };
        if (std::ranges::any_of(kind.refresh, heard)) show();
        if (std::ranges::any_of(kind.closing, heard)) close();
    }

private:
    void onClosed() override {
        if (kind.showsInterface) showMainInterface();
    }

    void show() {
        const Rows rows = kind.rows(ghost, monster);
        const float height = kind.rowHeight * static_cast<float>(std::min<std::size_t>(rows.size(), maxRows));
        list.clear();
        list.setSize({list.size().w, height});
        board.setSize({board.size().w, height + 2 * margin});
        list.setVisible(!rows.empty());
        board.setVisible(!rows.empty());
        // Comparing addresses finds the last row even if two rows have the same content.
        for (const Row& row : rows) addRow(row, &row == &rows.back());
    }

    void addRow(const Row& row, bool isLast) {
        std::unique_ptr<Widget> cell = loadWidget("buffintroitem");
        // If the cell can't be loaded, its row is left out.
        if (!cell) return;
        cell->setSize({list.size().w, kind.rowHeight});
        auto& icon = find<Image>("Image_buff", cell.get());
        icon.setPicture(gdGenes[row.buff]["icon"].text());
        icon.setScale(kind.iconScale);
        icon.setY(kind.rowHeight / 2);
        auto& text = cell->add<RichText>(row.text, fontSize);
        text.setDefaultColour(parchment);
        text.setScale(kind.textScale);
        text.setAnchor({0, 0.5f});
        text.setPosition({icon.position().x + 30, kind.rowHeight / 2});
        // The line separates a row from the next, so the last has none.
        if (!isLast) {
            auto& line = cell->add<Image>("label_getiao1.png");
            line.setNineSlice(true);
            line.setSize({550, 3});
            line.setPosition({list.size().w / 2, 0});
        }
        list.addItem(std::move(cell));
    }

    const BuffList& kind;
    const std::int64_t ghost, monster;
    ListView& list = find<ListView>("ListView_2");
    Widget& board = find<Widget>("Image_3");
    // Read from the layout before show changes either height; it has to be declared after list and
    // board, which it uses. With it the board keeps the same border above and below, however many
    // rows there are.
    const float margin = (board.size().h - list.size().h) / 2;
};

const ScreensOf<BuffDescriptions> registered(lists);

} // namespace
