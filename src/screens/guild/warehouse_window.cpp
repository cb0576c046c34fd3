// The guild's warehouse as a window of its own, with views to donate, to exchange and to clear.
#include "core/common_func.h"
#include "core/guild_warehouse.h"
#include "core/system_func.h"
#include "core/tables.h"
#include "logic/guild/guild_posts.h"
#include "logic/items/bag_items.h"
#include "logic/items/clear_picks.h"
#include "screens/guild/warehouse.h"
#include "screens/parts/after_touch.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/follow.h"
#include "screens/parts/item_cell.h"
#include "value/find_row.h"
#include "value/text.h"

namespace {

using namespace CommonFunc;

// The 200 places also give the number of cells in the two views of the warehouse, so each item has
// room even without a filter.
constexpr int places = 200, stagingIsFull = 14001, slotsInRow = 6, iconTag = 1;
// The distance between the centres of neighbouring cells, in the grid and in the staging area
// alike.
constexpr float pitch = 72;

enum class View { Donating, Exchanging, Clearing };

// The places whose items a view offers.
struct Places {
    // Both ends are included, because nextOffered searches up to and including last. That is why
    // the warehouse's last place has a - 1.
    int first, last;
};
constexpr Places bag{ItemProp::Player_Bag_Start, ItemProp::Player_Bag_End},
    warehouse{firstWarehousePlace, firstWarehousePlace + places - 1};

// Indexed by View.
constexpr struct ViewKind {
    const char *button, *layout;
    // cellsAFrame must divide cells, since rebuildGrid rounds the number of frames down and would
    // leave cells unbuilt: 150 / 3 gives 50 frames and 200 / 8 gives 25.
    int columns, rows, cells, cellsAFrame;
    Places source;
    WarehouseTip tip;

    int perPage() const { return columns * rows; }
} viewKinds[] = {
    {.button = "Button_donate",
     .layout = "GuildWarehouseDonate",
     .columns = 6,
     .rows = 5,
     .cells = 150,
     .cellsAFrame = 3,
     .source = bag,
     .tip = OffersDonation},
    {.button = "Button_exchange",
     .layout = "GuildWarehouseExchange",
     .columns = 8,
     .rows = 5,
     .cells = places,
     .cellsAFrame = 8,
     .source = warehouse,
     .tip = OffersExchange},
    {.button = "Button_clear",
     .layout = "GuildWarehouseClear",
     .columns = 8,
     .rows = 4,
     .cells = places,
     .cellsAFrame = 8,
     .source = warehouse,
     .tip = OffersDestruction},
};

constexpr struct Group {
    const char* title;
    int reborn = 0, level = 0; // level 0: any
} groups[] = {{"全部"},        {"60级装备", 0, 60}, {"65级装备", 0, 65},
              {"一转装备", 1}, {"三转装备", 3},     {"五转装备", 5}};
constexpr const char* jobs[] = {"战士", "法师", "道士"};

struct Filter {
    int group = 0, job = 0;

    // Group 0 lets everything through. For group 1 with job 2, an item of level 60 and reborn 0
    // passes if its job is 2 or 0, while one of level 65 fails.
    bool passes(const WarehouseItem& item) const {
        const Group& wanted = groups[group];
        return group == 0 || ((item.job == 0 || item.job == job) && item.reborn == wanted.reborn &&
                              (wanted.level == 0 || item.level == wanted.level));
    }
};

std::vector<std::int64_t> equipment() { return itemsAndPlaces(ItemCategory::EQUIP); }

// The row must match both level and reborn exactly, not just come close.
std::int64_t pointsOf(const WarehouseItem& item) {
    return findRow(gdDonateItem, {{"level", item.level}, {"reborn", item.reborn}}).row["putin"].num();
}

class GuildWarehouse final : public Warehouse {
public:
    explicit GuildWarehouse(const OpenArgs& open) : Warehouse(open, "Label_contribution") {
        setPosition(windowPlace);
        darkCover();
        closeOnTap("Button_Close");
        for (const View each : {View::Donating, View::Exchanging, View::Clearing})
            buttonOf(each).onTap([this, each] {
                if (each != view) show(each);
            });
        const auto showButton = [this] { buttonOf(View::Clearing).setEnabled(leadsGuild()); };
        showButton();
        follow(*this, leadsGuild, showButton);
        // Only the button is marked here. The view itself is built when the first list arrives and
        // changed calls show.
        buttonOf(view).setBright(false);
    }

private:
    // Remembers which item a cell was filled with. The index can pass to another item later, so
    // isStillThere compares the instance id before the cell is acted on.
    struct Cell {
        Widget* board;
        int idx, page;
        std::int64_t iid;
    };

    const ViewKind& kind() const { return viewKinds[int(view)]; }
    Button& buttonOf(View one) { return find<Button>(viewKinds[int(one)].button); }

    void changed() override {
        // The donating view shows the bag, not the warehouse. Rebuilding it here would also throw
        // away what the player has staged.
        if (view != View::Donating) show(view);
    }

    void answered(Operation operation, int result) override {
        // If the player has left the donating view, the reply is dropped. Otherwise a success
        // empties the staging area through show before the base asks for the list, and a refusal
        // leaves it filled.
        if (operation == Operation::Donation && view != View::Donating) return;
        if (operation == Operation::Donation && result == Error::Success) show(View::Donating);
        Warehouse::answered(operation, result);
    }

    // Builds a view from nothing and resets the picks, staged items and modes, but keeps the
    // filter. Showing the current view again also keeps its page.
    void show(View chosen) {
        // Before the first view is built there is no grid to ask for a page, hence the check for
        // children.
        const bool isShown = chosen == view && !holder.children().empty();
        const int page = isShown ? grid().page() : 0;
        buttonOf(view).setBright(true);
        view = chosen;
        buttonOf(view).setBright(false);
        g_equip_clear_data_clear();
        staged = {};
        // The cells point to widgets inside holder, so they must be forgotten when those are
        // removed.
        filled.clear();
        inBatches = picksPage = false;
        holder.removeChildren();
        std::unique_ptr<Widget> widgets = loadWidget(kind().layout);
        if (!widgets) return;
        holder.addChild(std::move(widgets));
        addPages();
        grid().turnTo(page, false);
        // The donating view fills its grid through showStaging, the other two through narrowTo at
        // the end.
        if (view == View::Donating) return offerStaging();
        find<Label>("Label_num").setText(format("%d/%d", itemCount(), places));
        if (view == View::Clearing) offerClearing();
        narrowTo(filter);
    }

    // The grid

    PageView& grid() { return find<PageView>("PageView_Items"); }

    void addPages() {
        // Rounds up, so a last page may be partly filled: 200 cells at 32 a page make 7 pages, the
        // last with 8 cells.
        for (int first = 0; first < kind().cells; first += kind().perPage())
            grid().addPage(std::make_unique<Panel>(grid().size()));
        const auto number = [this](int page) {
            find<Label>("Label_24").setText(format("%d/%d", page + 1, grid().pageCount()));
        };
        grid().onTurn(number);
        number(0);
    }

    Widget& addCell(Node& page, int number, int columns) {
        auto& cell = static_cast<Widget&>(page.addChild(blankCell.clone()));
        cell.setVisible(true);
        // Fills rows from the top left. In 6 columns, number 7 is in the second column of the
        // second row, so its centre is 108 from the left and 108 from the top.
        cell.setPosition({pitch * (float(number % columns) + 0.5f),
                          page.size().h - pitch * (float(number / columns) + 0.5f)});
        return cell;
    }

    // Builds the cells a few per frame to spread the work. They must be built in order, as each
    // takes the next item from the shared search position. Until the last frame, filled holds only
    // the items placed so far.
    void rebuildGrid() {
        for (const NodePtr& page : grid().inner().children()) page->removeChildren();
        filled.clear();
        place = kind().source.first;
        rowByRow(grid(), kind().cells / kind().cellsAFrame, [this](int frame) {
            // Frames count from 1, cells from 0: with 8 cells a frame, frame 2 builds cells 8 to
            // 15.
            for (int i = 0; i < kind().cellsAFrame; ++i) buildCell((frame - 1) * kind().cellsAFrame + i);
        });
    }

    void buildCell(int number) {
        // With 40 cells a page, cell 45 is number 5 on page 1, the second page.
        const int page = number / kind().perPage();
        fill(addCell(*grid().inner().children()[page], number % kind().perPage(), kind().columns), page);
    }

    // Fills the cells that are already there, all at once, so that the next tap doesn't find an empty one.
    void refreshGrid() {
        filled.clear();
        place = kind().source.first;
        for (int page = 0; page < grid().pageCount(); ++page)
            for (const NodePtr& board : grid().inner().children()[page]->children())
                fill(static_cast<Widget&>(*board), page);
    }

    void fill(Widget& board, int page) {
        // refreshGrid reuses cells, so the old icon and handler must go even when no item is left
        // for this one.
        if (Node* old = board.childByTag(iconTag)) old->remove();
        board.onTap({});
        std::optional<WarehouseItem> item = nextOffered();
        if (!item) return;
        placeIcon(board, std::move(item->icon)).setTag(iconTag);
        // A copy, not a reference, because filled may move its elements as it grows and the
        // handler below keeps the cell.
        const Cell cell = filled.emplace_back(Cell{&board, item->idx, page, getItemIidByIdx(item->idx)});
        board.onTap([this, cell] { tapped(cell); });
    }

    // Continues where the last call stopped and skips empty or unsuitable places, so the items
    // fill the grid without gaps. Callers that start over must reset place first.
    std::optional<WarehouseItem> nextOffered() {
        while (place <= kind().source.last) {
            std::optional<WarehouseItem> item = getItemToGuildWarehouseByPos(place++);
            if (item && item->icon && isOffered(*item)) return item;
        }
        return {};
    }

    bool isOffered(const WarehouseItem& item) const {
        // Staged items are hidden from the bag's grid, so they can't be staged twice from there.
        return view == View::Donating ? !isStaged(getItemIidByIdx(item.idx)) : filter.passes(item);
    }

    static bool isStillThere(const Cell& cell) { return getItemIidByIdx(cell.idx) == cell.iid; }

    void tapped(const Cell& cell) {
        if (!isStillThere(cell)) return;
        // In batches a tap toggles the pick. Otherwise it opens the item's tips, and the choice
        // made there comes back through Warehouse::onEvent.
        if (inBatches)
            pick(cell, !g_equip_clear_data_isexist(cell.idx));
        else
            showItemTipsByIndex(cell.idx, kind().tip);
    }

    // Donating

    bool isStaged(std::int64_t iid) const { return std::ranges::count(staged, iid) > 0; }

    // Puts the item into the first empty slot and returns false if there is none. It doesn't look
    // for duplicates, which is left to its callers.
    bool stage(std::int64_t iid) {
        const auto hole = std::ranges::find(staged, 0);
        if (hole != staged.end()) *hole = iid;
        return hole != staged.end();
    }

    void putIn(std::int64_t iid) override {
        if (view != View::Donating || iid == 0 || isStaged(iid)) return;
        if (stage(iid))
            showStaging();
        else
            uiNotify("", "", stagingIsFull);
    }

    void offerStaging() {
        find<Button>("Button_send").onTap([this] {
            // Passes the empty slots too, as send drops ids that are 0 or no longer exist.
            send(Operation::Donation, {staged.begin(), staged.end()});
        });
        find<Button>("Button_all").onTap([this] {
            bool any = false;
            // Takes only items that the grid has already built. Once the slots are full, the
            // remaining calls change nothing.
            for (const Cell& cell : filled) any |= stage(cell.iid);
            if (any) showStaging();
        });
        showStaging();
        auto& both = find<Panel>("Panel_Donate");
        follow(both, equipment, [this, &both] {
            afterTouch(both, [this] {
                // Must come before the grid, because it frees slots whose item is gone, and the
                // grid leaves out what is still staged.
                showSlots();
                refreshGrid();
            });
        });
    }

    void showStaging() {
        showSlots();
        rebuildGrid();
    }

    // Redraws the slots and adds up the points for the items in them.
    void showSlots() {
        auto& slots = find<Panel>("Panel_Staging");
        slots.removeChildren();
        std::int64_t points = 0;
        for (int k = 0; k < std::ssize(staged); ++k) {
            Widget& slot = addCell(slots, k, slotsInRow);
            const ItemPtr held = bagItem(staged[k]);
            std::optional<WarehouseItem> item = held ? getItemToGuildWarehouseByIdx(held->idx) : std::nullopt;
            if (!item || !item->icon) {
                // The item has left the bag or can't be drawn, so its slot becomes free again.
                staged[k] = 0;
                continue;
            }
            points += pointsOf(*item);
            placeIcon(slot, std::move(item->icon));
            slot.onTap([this, k] {
                // The other items keep their slots, and the next staged item fills this hole.
                staged[k] = 0;
                showStaging();
            });
        }
        find<Label>("Label_getPoint").setNumber(points);
    }

    // The filter

    void narrowTo(Filter chosen) {
        // Also the way to rebuild the grid after a view is loaded, with the filter that is already
        // set. The picks are dropped because they may include items that the new filter hides.
        filter = chosen;
        g_equip_clear_data_clear();
        auto& list = find<ListView>("ScrollViewType");
        list.clear();
        const auto offer = [&](const char* title, Size size, Filter choice, bool isChosen) {
            auto button = std::make_unique<Button>("", title);
            button->setPictures("", "", "lit"); // for the chosen one, which isn't bright
            button->setSize(size);
            button->setBright(!isChosen);
            // The choice is captured by value, since it is a parameter of the call that makes the
            // button.
            button->onTap([this, choice] {
                grid().turnTo(0, false);
                narrowTo(choice);
            });
            list.addItem(std::move(button));
        };
        for (int group = 0; group < std::ssize(groups); ++group) {
            // Choosing a group starts with its first job. Apart from the first entry, a group's
            // own button is never lit; the chosen job below it is.
            offer(groups[group].title, {180, 64}, {group, 1}, group == 0 && filter.group == 0);
            // Only the chosen group unfolds its jobs. With group 3 and job 2, three job buttons
            // follow the fourth group, and the second of them is lit.
            if (group == 0 || group != filter.group) continue;
            for (int job = 1; job <= 3; ++job)
                offer(jobs[job - 1], {140, 50}, {group, job}, job == filter.job);
        }
        // Later groups unfold further down, so the list goes to its end to bring their jobs into
        // view.
        list.scrollTo(filter.group <= 1 ? Point{} : list.range());
        rebuildGrid();
    }

    // Clearing

    void offerClearing() {
        // Switching batches on or off also ends the choice of a whole page, while choosing a page
        // switches batches on.
        find<Button>("Button_SingleClick").onTap([this] { pickBy(!inBatches, false); });
        find<Button>("Button_SelectAll").onTap([this] { pickBy(true, !picksPage); });
        find<Button>("Button_Clear").onTap([] {
            if (g_equip_clear_data_size())
                destroyPicks();
            else
                uiNotify("", "", Error::TREASURESELECTDATA_IS_NULL);
        });
        pickBy(false, false);
    }

    // Sets both modes and starts the picks over. Each filled cell is visited, so that ticks left
    // from before disappear; with wholePage, the items on the current page are picked.
    void pickBy(bool batches, bool wholePage) {
        inBatches = batches;
        picksPage = wholePage;
        showMode("Button_SingleClick", "guild_warehouse_siglebutton_text", inBatches);
        showMode("Button_SelectAll", "guild_warehouse_selectall_text", picksPage);
        g_equip_clear_data_clear();
        for (const Cell& cell : filled)
            pick(cell, wholePage && cell.page == grid().page() && isStillThere(cell));
    }

    void showMode(const char* name, const std::string& textKey, bool on) {
        auto& button = find<Button>(name);
        button.setBright(!on);
        button.setTitle(SystemFunc::getString(on ? textKey + "1" : textKey));
    }

    // Keeps the tick on the cell and the list of picks in step, so picks in this view should be
    // changed through here.
    void pick(const Cell& cell, bool on) {
        find<Widget>("Image_Gou", cell.board).setVisible(on);
        if (on)
            g_equip_clear_data_add(cell.idx);
        else
            g_equip_clear_data_remove(cell.idx);
    }

    Panel& holder = find<Panel>("Panel_View");
    // Must lie outside Panel_View, because show empties that panel while this reference has to
    // stay valid for cloning.
    const Widget& blankCell = find<Widget>("Panel_Cell");
    View view = View::Exchanging;
    Filter filter;
    // The 30 slots make five rows of slotsInRow.
    std::array<std::int64_t, 30> staged{}; // instance ids; 0 for an empty slot
    // Holds only cells with an item, in the order of the grid. It has to be cleared whenever the
    // grid's widgets are removed.
    std::vector<Cell> filled;
    int place = 0; // the next place to search for items
    bool inBatches = false, picksPage = false;
};

const ScreenOf<GuildWarehouse> registered{"GuildWarehouse"};

} // namespace
