/*
 * Shows the player's items in pages of cells and carries out what a tap on them means. The kind of
 * bag selects a GridUse, which says which items appear and which actions they offer; most of the
 * rest is laying out cells and filling them from gdUserItem. Each grid is listed in grids when it
 * is made, so that an item event can refill those that still exist. Cells are made once and only
 * their content changes.
 */
#include "host/core/bag_grid.h"

#include "core/common_func.h"
#include "core/cpp_ui.h"
#include "core/items.h"
#include "core/seconds.h"
#include "core/treasure_hunt.h"
#include "engine/palette.h"
#include "host/core/item_tips.h"
#include "host/desk/shortcut_bar.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/enums.h"
#include "logic/items/bag_filter.h"
#include "logic/items/item_marks.h"
#include "logic/items/item_rules.h"
#include "logic/items/useritem_fun.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/skills/shortcut_slot.h"
#include "screens/parts/questions.h"
#include "value/run.h"

#include <algorithm>

namespace {

// The actions below differ in how they name the item: iid here, idx in pick and refineAll, sid in
// pickShortcut. They can't be swapped freely.
void use(const Item& item) { g_dispatcherEvent("item_state_change_event", "", "", {item.iid, 0, 0, 0, 0}); }

// Sends the request itself, because the talisman's window doesn't handle the use of items.
void feed(const Item& stone) { requestItemUse(stone.iid, 1); }

void pick(const Item& item) { msgChange("MsgItemUpdPositionNotifyThrow", item.idx); }

void pickShortcut(const Item& item) {
    g_dispatcherEvent("data_change", "", "", {0, ShortcutSlot::Item, item.sid, 0, 0});
}

void refineAll(const Item& gems) {
    g_dispatcherEvent("ui_change", "GemStoneHCALLPutIn", "", {gems.idx, gems.count, 0, 0, 0});
}

void sell(const Item& item) {
    Networks::SendMessage(Message(Network::MsgItemOperationRequestSell).int64(item.iid).int16(item.count));
}

// Captures the pointer, not the text, so note must outlive the offer, as a string literal does.
std::function<void(const Item&)> price(const char* note) {
    return [note](const Item& item) { openScreen(note, item.sid, item.idx, item.iid); };
}

// Offers to move an item into the first free cell of a store.
ItemOffer move(const char* word, const CellRange& store, int whenFull) {
    // Copies store, since the action outlives this call, and looks for the free cell only when it
    // is carried out. Cell 0 means a full store: the player is told whenFull and nothing is sent.
    return {word, [=](const Item& item) {
                const int cell = BagOperator::getEmptyPosition(store.first, 1);
                if (!cell) return uiNotify("", "", whenFull);
                Networks::SendMessage(Message(Network::MsgItemMovePosition).int64(item.iid).int32(cell));
            }};
}

// What the grid of a BagType shows and what the player can do with its items. An offer with a caption is a
// button on the item's tip. An offer without a caption is carried out when the player taps the item.
struct GridUse {
    int view = 0; // a member of TAGType; 0 shows all items, each in its own cell
    ItemOffer offer{"", {}}, second{"", {}};
};

const std::map<int, GridUse> uses = {
    {BagType::Bag_Type_Role, {0, {"使用", use}}},
    {BagType::Bag_Type_Hero_Bag, {TAGType::TYPE_Hero_Bag, {"装备", use}}},
    {BagType::Bag_Type_NPCBag, {0, move("存入仓库", warehouseCells, 255)}},
    {BagType::Bag_Type_Self, {0, move("取出", bagCells, Error::Item_Player_BagisFull)}},
    {BagType::Bag_Type_Treasure, {0, move("取出", bagCells, Error::Item_Player_BagisFull)}},
    {BagType::Bag_Type_Carryshop, {TAGType::Type_Npcshop, {"出售", sell}}},
    {BagType::Bag_Type_Spider, {TAGType::TYPE_Recovery, {"", pick}}},
    {BagType::Bag_Type_Stone, {TAGType::Type_Stone, {"镶嵌", use}}},
    {BagType::Bag_Type_BloodStone, {TAGType::Type_BloodStone, {"使用", feed}}},
    {BagType::Bag_Type_Setting, {TAGType::Type_Setting, {"", pickShortcut}}},
    {BagType::Bag_Type_Booth_Cell, {TAGType::TYPE_Stallsell_Bag, {"上架", price("StallSellNote")}}},
    {BagType::Bag_Type_Trade, {TAGType::TYPE_Sort_Trade_Bag}},
    {BagType::Bag_Type_Trade_bank_Cell, {TAGType::TYPE_TradeBanksell_Bag, {"", price("TradeBankSellNote")}}},
    {BagType::Bag_Type_EquipDonate, {TAGType::Type_EquipDonate, {"捐献", raises("GuildWavehousePutIn")}}},
    {BagType::Bag_Type_EquipExchange,
     {TAGType::Type_EquipExchange, {"兑换", raises("GuildWavehouseExchange")}}},
    {BagType::Bag_Type_GoldEquip, {TAGType::Type_GoldEquip, {"装备", use}}},

    {BagType::Bag_Type_Rune, {TAGType::Type_Rune, {"放入", raises("ItemThrow")}}},
    {BagType::Bag_Type_RuneRecycle, {TAGType::Type_RuneRecycle, {"放入", raises("ItemThrow")}}},
    {BagType::Bag_Type_EquipCom, {TAGType::Type_EquipCom, {"", raises("ItemThrow")}}},
    {BagType::Bag_Type_HolyEquipCom, {TAGType::Type_HolyEquipCom, {"", raises("ItemThrow")}}},
    {BagType::Bag_Type_Fashion_Devour_Bag, {TAGType::TYPE_FashionDevour_Bag, {"", raises("ItemThrow")}}},
    {BagType::Bag_Type_Zodiac_Bag, {TAGType::Type_Zodiac, {"佩戴", raises("GemStonePutIn")}}},
    {BagType::Bag_Type_Zodiac_HC_Bag, {TAGType::Type_Zodiac_Com, {"放入", raises("ItemThrow")}}},
    {BagType::Bag_Type_Gemstone_Bag, {TAGType::Type_Gemstone_Bag, {"镶嵌", raises("GemStonePutIn")}}},
    {BagType::Bag_Type_Gemstone_HC_Bag,
     {TAGType::Type_Gemstone_Bag, {"放入", raises("GemStoneHCPutIn")}, {"全部放入", refineAll}}},
};

// The table comes first, so a number listed there is never taken for a TAGType. A number that fits
// neither shows all items, and a tap opens a tip without an offer.
GridUse useOf(int bagType) {
    const auto known = uses.find(bagType);
    if (known != uses.end()) return known->second;
    // The forge passes a member of TAGType instead of a BagType.
    const bool isForge =
        bagType >= TAGType::TYPE_EquipZhuHun_Bag && bagType <= TAGType::TYPE_fuling_transfer_material_Bag;
    return isForge ? GridUse{bagType, {"", raises("ZhuHunEquipPutIn")}} : GridUse{};
}

constexpr float pitch = 80, cellSize = 76, dotSpace = 24;

class GridOfItems final : public Widget {
public:
    explicit GridOfItems(const CppUI::BagGrid& made) : grid(made), purpose(useOf(made.use)) {
        const Size page{pitch * static_cast<float>(grid.columns), pitch * static_cast<float>(grid.rows)};
        setSize({page.w, page.h + dotSpace});
        pages.setSize(page);
        pages.setPosition({page.w / 2, page.h / 2 + dotSpace});
        pages.onTurn([this](int) { markPage(); });
        // 45 cells on pages of 5 by 4 make pages of 20, 20 and 5. Negative sides count as 0, since
        // two of them would multiply to a positive number. With perPage 0 the loop must not start,
        // as first would never grow.
        const int perPage = std::max(grid.columns, 0) * std::max(grid.rows, 0);
        for (int first = 0; perPage > 0 && first < grid.cells; first += perPage)
            addPage(page, std::min(perPage, grid.cells - first));
        addDots(page.w / 2);
        fill();
    }

    void fill() {
        std::vector<ItemPtr> shown(cells.size());
        std::size_t next = 0;
        for (const ItemPtr& item : items()) {
            // Where places are kept, the store's first position goes to index 0 and gaps stay.
            // Otherwise the items close up in the order of items(). Those beyond the last cell are
            // left out.
            const std::size_t cell = keepsPlaces() ? std::size_t(item->position - stores[0].first) : next++;
            if (cell < shown.size()) shown[cell] = item;
        }
        // Goes over empty cells too, so an item that is gone also leaves the grid. Numbers start
        // at 1, indexes at 0.
        for (std::size_t i = 0; i < cells.size(); ++i) fill(*cells[i], static_cast<int>(i) + 1, shown[i]);
    }

    void showDots(bool visible) {
        for (Panel* dot : dots) dot->setVisible(visible);
    }

private:
    // Needs a single store, because two would both claim the cells from 0 on, and no filter,
    // because hidden items would leave holes.
    bool keepsPlaces() const { return purpose.view == 0 && stores.size() == 1; }

    std::vector<ItemPtr> items() const {
        std::vector<ItemPtr> listed;
        for (const CellRange& store : stores)
            for (const ItemPtr& item : gdUserItem.items())
                if (store.contains(item->position) &&
                    g_bag_item_methodof_commonfunction(item->idx, purpose.view, grid.items))
                    listed.push_back(item);
        return listed;
    }

    void addPage(Size size, int count) {
        Node& page = pages.addPage(std::make_unique<Panel>(size));
        for (int i = 0; i < count; ++i) {
            auto& cell = page.add<Panel>(Size{cellSize, cellSize});
            // With 5 columns, i = 7 is column 2 of row 1, so its centre lies at x = 200 and 120
            // below the top. y grows upwards, hence the subtraction.
            cell.setPosition({pitch * (static_cast<float>(i % grid.columns) + 0.5f),
                              size.h - pitch * (static_cast<float>(i / grid.columns) + 0.5f)});
            cells.push_back(&cell);
        }
    }

    void fill(Panel& cell, int number, const ItemPtr& item) {
        // A cell can be locked only where cells stand for real places; in a packed list its number
        // says nothing. With 40 cells open, number 41 is the first locked one.
        const bool isLocked = grid.items == SortBagType::Self_Bag && keepsPlaces() && number > openBagCells();
        cell.removeChildren();
        cell.setFill(isLocked ? palette::Wood : palette::Ink);
        // Cells are reused on each redraw, so the tap of the last item is cleared even if the cell
        // now stays empty.
        cell.onTap({});
        if (isLocked) {
            cell.add<Label>("未开启", 16).setPosition({cellSize / 2, cellSize / 2});
            cell.onTap([number] { offerUnlock(number); });
        }
        if (!item) return;
        cell.addChild(iconOf(item)).setPosition({cellSize / 2, cellSize / 2});
        cell.onTap([this, item] {
            // An action without a caption runs at once. With a caption, or with no action at all,
            // the tip opens.
            if (*purpose.offer.word || !purpose.offer.act)
                return showTip(item, purpose.offer, purpose.second);
            purpose.offer.act(*item);
        });
    }

    NodePtr iconOf(const ItemPtr& item) const {
        NodePtr icon = CommonFunc::getItemIcon(item->sid, item->count, item->value(ItemProp::Item_Bind));
        // Our tables do not have this item yet.
        if (!icon) return std::make_unique<Label>(std::to_string(item->sid), 14);
        g_add_word_img_to_item_icon(*icon, item->sid);
        g_add_characteristic_to_item(*icon, item->idx, grid.use);
        if (grid.use == BagType::Bag_Type_Gemstone_Bag &&
            g_is_add_stone_up_flag_png(static_cast<int>(item->sid),
                                       static_cast<int>(g_get_user_item_type(item->idx).num())))
            icon->add<Label>("↑", 16).setPosition({66, 64});
        return icon;
    }

    // Shows the wait as hours and minutes: 5400 seconds are 90 minutes, so 90 % 60 puts 30 in the
    // second place. Seconds short of a full minute drop out.
    static void offerUnlock(int cell) {
        constexpr int opensCells = 190;
        const BagUnlock needs = g_get_bag_unlock_total_time(cell);
        openFloatPanel(Host::current().screens, opensCells, onYes([cell] {
                           Networks::SendMessage(Message(Network::MsgUnlockBagSlotRequest).int16(cell));
                       }),
                       {needs.seconds / Seconds::hour, needs.seconds / 60 % 60, needs.gold});
    }

    void addDots(float middle) {
        const int count = pages.pageCount();
        // One page gets no dots. With three, they sit at middle - 20, middle and middle + 20.
        for (int i = 0; count > 1 && i < count; ++i) {
            auto& dot = add<Panel>(Size{10, 10});
            dot.setPosition({middle + 20 * (static_cast<float>(i) - static_cast<float>(count - 1) / 2), 8});
            dots.push_back(&dot);
        }
        markPage();
    }
    void markPage() {
        for (std::size_t i = 0; i < dots.size(); ++i)
            dots[i]->setFill(static_cast<int>(i) == pages.page() ? palette::Gold : palette::Leather);
    }

    // Members are built in the order of declaration, and stores reads grid, so grid must stay
    // above it.
    const CppUI::BagGrid grid;
    const GridUse purpose;
    const std::vector<CellRange> stores = cellsOf(grid.items);
    PageView& pages = add<PageView>();
    std::vector<Panel*> cells, dots;
};

// Holds references only: the widgets belong to whoever took them from createBagCellPanel, and a
// reference tests false once its widget is gone.
Run<std::vector<NodeRef<GridOfItems>>> grids;
Run<bool> redrawsLater;

} // namespace

NodePtr CppUI::createBagCellPanel(const BagGrid& grid) {
    if (!Host::current().makesWidgets) return nullptr;
    auto made = std::make_unique<GridOfItems>(grid);
    grids->emplace_back(*made);
    return made;
}

// Reaches only the grid made last. If that one is gone, nothing happens, even if older grids are
// still there.
void CommonFunc::setPagePointVisible(bool visible) {
    if (!grids->empty() && grids->back()) grids->back()->showDots(visible);
}

void redrawBags() {
    if (*redrawsLater) return;
    // Grids that are gone must leave the list first, as the loop calls fill on each entry.
    std::erase_if(*grids, [](const auto& grid) { return !grid; });
    for (const auto& grid : *grids) grid->fill();
}

void redrawBagsAfter(const Callback& changes) {
    *redrawsLater = true;
    // redrawBags returns at once while the flag is set, so the flag must fall before the last
    // call.
    Host::current().stage.attempt(changes);
    *redrawsLater = false;
    redrawBags();
}

void CommonFunc::dispatchEvent(int event) {
    // Both tests run for each event, so one event may redraw the bags and also reload the shortcut
    // bar.
    if (event == EventProtocol::EVENT_ITEM_UPDDATE) redrawBags();
    if (std::ranges::count(ShortcutSlot::coreEvents, event)) reloadShortcutBar();
}
