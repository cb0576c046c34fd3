/*
 * Measures progress through the layers of the stone set bonus. Every layer has its own least stone
 * level and its own number of stones, and the count is taken afresh for each. The description
 * shows the first layer not yet reached.
 */
#include "logic/items/stone_set.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/item_store.h"
#include "value/text.h"

#include <algorithm>

namespace {

int layers() { return static_cast<int>(gdStoneAttribute.value().length()); }
std::int64_t needed(int layer) { return gdStoneAttribute[layer]["reqcnt"].num(); }

// A stone requires equipment of a certain level, or of any level if it is for a higher rebirth than required.
bool fits(const Value& stone, const Value& piece) {
    return piece["rebornlvl"].num() > stone["need_equip_reborn"].num() ||
           piece["req_level"].num() >= stone["need_equip_lvl"].num();
}

} // namespace

int checkSecond(int layer, bool isSelf) {
    using namespace ItemPosition;
    const std::int64_t least = gdStoneAttribute[layer]["reqlvl"].num();
    const ItemSet& items = isSelf ? gdUserItem : gdOtherUserItem;
    int count = 0;
    for (const auto& [slot, stones] : isSelf ? *gdMyRoleStoneArray : *gdOtherRoleStoneArray) {
        // The stone arrays use the opposite sign of the item positions, so the slot is negated to
        // find the piece that holds the stones.
        const ItemPtr piece = items.at(-slot);
        // Stones in an empty slot, or at a position below this bound, do not count.
        if (!piece || -slot < ItemPosition_Equip_Max - 1) continue;
        for (const auto& [socket, stone] : stones) {
            const Value row = gdItems[stone->sid];
            // Adds 1 for a stone that has the layer's level and also fits its piece.
            count += row["level"].num() >= least && fits(row, gdItems[piece->sid]);
        }
    }
    return count;
}

// Layers count from 1 and must be reached in order: the first one that falls short ends the
// search, even if a later one would be met.
int stoneLayersReached(bool isSelf) {
    int reached = 0;
    while (reached < layers() && checkSecond(reached + 1, isSelf) >= needed(reached + 1)) ++reached;
    return reached;
}

StoneSet getStoneDescLevel(bool isSelf) {
    const int next = std::min(stoneLayersReached(isSelf) + 1, layers());
    const Value name = gdStoneAttribute[next]["name"];
    // The count is capped for display, so 12 stones for a layer of 10 show as 10/10.
    return {name ? name.text() : "0", std::min<std::int64_t>(checkSecond(next, isSelf), needed(next)),
            needed(next)};
}

std::string getStoneDescStr(bool isSelf) {
    const StoneSet set = getStoneDescLevel(isSelf);
    return "装备" + set.name + format("(%d/%d)\n获得加成点击查看", set.count, set.needed);
}
