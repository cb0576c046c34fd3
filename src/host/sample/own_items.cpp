/*
 * Holds the checks that rules make before they change an item, which refuse through require, and
 * builds a step that places items for a screen.
 */
#include "host/sample/own_items.h"

#include "core/game_data.h"
#include "core/tables.h"
#include "host/sample/changes.h"
#include "logic/role/hero_data.h"

void requireRebirths(const Value& needed, std::int64_t own) {
    constexpr int tooFewRebirths = 29;
    require(own >= needed.num(), tooFewRebirths);
}

void requireGrownFor(const Value& item) {
    const bool byRebirth = item["rebornlvl"].num() > 0;
    require(byRebirth || HeroData::getLevel() >= item["req_level"].num(), Error::NotEnoughLevel);
    requireRebirths(item["rebornlvl"]);
}

ItemPtr ownedItem(std::int64_t iid) {
    ItemPtr item = gdUserItem.byIid(iid);
    require(bool(item), Error::NotEnoughItem);
    return item;
}

Step supplies(std::vector<PlacedItem> items) {
    return [items = std::move(items)](Host&) {
        for (PlacedItem item : items) {
            const std::int64_t rebirths = gdItems[item.sid]["rebornlvl"].num();
            // Rebirths are raised for an item that needs more, but not lowered.
            if (rebirths > roleRebirths()) setProp(EntityProp::attr_reborn, rebirths);
            // Looked up per item, since the one before may have filled a cell. A 0 skips the item.
            if (item.position == inBag) item.position = freeBagCell();
            if (item.position && !gdUserItem.at(item.position)) placeItem(item);
        }
        GameData::updateStoneArray();
        redrawBags();
    };
}
