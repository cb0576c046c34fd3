// The pages beside the treasure hunt: the record of prizes, and the warehouse that holds them.
#include "core/common_func.h"
#include "core/items.h"
#include "core/treasure_hunt.h"
#include "logic/enums.h"
#include "logic/events/activity_records.h"
#include "logic/items/quality.h"
#include "logic/runtime/network.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/store.h"
#include "screens/parts/grid_place.h"
#include "screens/treasure_hunt/treasure_store.h"
#include "value/text.h"

namespace {

// TreasureHuntPanel sends this message after the answer to a draw, whether or not the draw
// succeeded.
bool followsDraw(const Event& event) { return event.is("ui_msg", "TreasureRecordPanelMsg"); }

class RecordsPage final : public Screen {
public:
    explicit RecordsPage(const OpenArgs& open) : Screen(open) {
        // The records already stored are shown at once and replaced when the list asked for by
        // TreasureHuntPanel arrives.
        onMessage(Network::MsgListTreasureResponse, [this](MessageReader&) { show(); });
        show();
    }

    void onEvent(const Event& event) override {
        if (followsDraw(event)) show();
    }

private:
    void show() {
        showWins(find<ListView>("ListView_own"), "treasure_my_record_list");
        showWins(find<ListView>("ListView_all"), "treasure_all_record_list");
    }

    void showWins(ListView& list, const char* wins) {
        list.clear();
        for (std::size_t row = 0, rows = gdvorlen::get_sub_size("activity", wins); row < rows; ++row) {
            const auto read = [&](const char* key) {
                return gdvorlen::get_sub_data("activity", wins, row, key);
            };
            const std::int64_t item = read("treasure_record_sid").num();
            TextRuns text = activity_get_treasure_record(read("treasure_record_name").text());
            text.push_back({" " + gdItems[item]["name"].text(), qualityColour(item)});
            Widget& line = list.addItem();
            find<RichText>("Label_win", &line).setRuns(std::move(text));
            line.onTap([item] { CommonFunc::showItemTips(item, false, TipsType::TAG_Tips); });
        }
        // Rows are added in stored order, so the list is moved to its end to show the last of
        // them.
        list.scrollTo(list.range());
    }
};

void takeAll() {
    std::vector<std::pair<std::int64_t, int>> moves;
    for (const ItemPtr& item : storedTreasures()) {
        // Nothing has moved yet at this point, so the cells found so far still count as empty;
        // asking for one more each time gives every item its own. With two free cells and three
        // prizes, the third gets 0 and the loop ends.
        const int cell =
            BagOperator::getEmptyPosition(ItemProp::Player_Bag_Start, static_cast<int>(moves.size()) + 1);
        if (!cell) break;
        moves.emplace_back(item->iid, cell);
    }
    Message request(Network::MsgItemOperationRequestSetPositions);
    // The count must go first and match the pairs that follow. It is 0 when the warehouse is empty
    // or the bag is full.
    request.int16(std::ssize(moves));
    for (const auto& [iid, cell] : moves) request.int64(iid).int32(cell);
    sendRequest(request);
}

class WarehousePage final : public Screen {
public:
    explicit WarehousePage(const OpenArgs& open) : Screen(open) {
        showBagGrid(find<Widget>("Panel_grid"),
                    {5, 4, cells, SortBagType::Treasure_Warehouse_Bag, BagType::Bag_Type_Treasure});
        CommonFunc::setPagePointVisible(false);
        find<Button>("Button_zlck").onTap([] { BagOperator::sortBag(SortBagType::Treasure_Warehouse_Bag); });
        find<Button>("Button_yjtq").onTap(takeAll);
        showCount();
    }

    void onEvent(const Event& event) override {
        // Draws, item operations and moves can each change how many prizes are stored.
        if (followsDraw(event) || event.is("msg_finish", "MsgItemOperationNotify") ||
            event.is("msg_change", "MsgItemUpdPositionNotify"))
            showCount();
    }

private:
    // Shared by the grid and the count, so that both speak of the same capacity.
    static constexpr int cells = 400;

    void showCount() { find<Label>("Label_9").setText(format("%d/%d", storedTreasures().size(), cells)); }
};

// TreasureHuntPanel opens both pages by these names.
const ScreenOf<RecordsPage> records{"TreasureRecordPanel"};
const ScreenOf<WarehousePage> warehouse{"TreasureStorehousePanel"};

} // namespace
