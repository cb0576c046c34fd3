/*
 * Supplies the data for the hosts that the benchmark creates. play() stores the wanted size, and
 * the startup step and the bag filler read it later, while a Host starts, so play() has to come
 * first. At full size the step replaces gdItems with an enlarged table and the filler crowds the
 * bag; at sample size both leave early.
 */
#include "full_game.h"

#include "core/common_func.h"
#include "core/items.h"
#include "core/settings.h"
#include "core/tables.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/items/bag_items.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "value/table_text.h"

#include <fstream>

namespace {

constexpr int items = 60000, firstNewId = 2000000;

Playing playing{GameSize::Sample};
Value allItems;

// Repeats the sample's rows, so that code that walks the table finds proportionally more matches.
std::string writeItems() {
    Value table = gdItems.value().copy();
    const std::vector<Key> kinds = table.keys();
    // With 500 sample rows, i = 1234 would copy row 234 under the id 2001234 and add 2 to its
    // name.
    for (std::size_t i = kinds.size(); i < items; ++i) {
        Value row = table[kinds[i % kinds.size()]].copy();
        row.set("name", row["name"].text() + std::to_string(i / kinds.size()));
        table.set(firstNewId + i, row);
    }
    const std::string file = Settings::writableFolder() + "all_items.lua";
    std::ofstream(file) << writeTableText("gdItems", table);
    return file;
}

const StartupStep itemData("data/item_data", [] {
    loadModuleFile("data/item_data");
    if (playing.size == GameSize::Sample) return;
    // Written once per process, from the sample rows that loadModuleFile() has just loaded.
    static const std::string file = writeItems();
    if (playing.readsItems || !allItems) {
        loadGlobals(file, CommonFunc::atou8);
        allItems = gdItems;
    }
    globalValue("gdItems") = allItems;
});

// Fills the bag with more of the items that it already holds.
void fillBag(Host&) {
    if (playing.size == GameSize::Sample) return;
    HeroData::setProp(EntityProp::attr_bagslot, bagCells.last);
    const std::vector<ItemPtr> carried = bagItems();
    // Counted before the loop, since each placed item takes a cell.
    const int cells = BagOperator::getBagEmptyCount() - playing.freeCells;
    for (int i = 0; i < cells; ++i) {
        const ItemPtr& like = carried[i % carried.size()];
        placeItem({BagOperator::getEmptyPosition(bagCells.first, 1), like->sid, like->count});
    }
}

} // namespace

void play(Playing next) {
    // Static, so that repeated calls register the filler only once.
    static const SampleData afterAllOthers(fillBag);
    playing = next;
}
