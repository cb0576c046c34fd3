#include "host/sample/own_items.h"

#include "core/game_data.h"
#include "host/sample/changes.h"

ItemPtr ownedItem(std::int64_t iid) {
    ItemPtr item = gdUserItem.byIid(iid);
    require(bool(item), Error::NotEnoughItem);
    return item;
}

Step supplies(std::vector<PlacedItem> items) {
    return [items = std::move(items)](Host&) {
        for (PlacedItem item : items) {
            if (item.position == inBag) item.position = freeBagCell();
            if (item.position && !gdUserItem.at(item.position)) placeItem(item);
        }
        GameData::updateStoneArray();
        redrawBags();
    };
}
