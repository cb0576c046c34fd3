/*
 * Works out how far the set bonus for enhanced equipment has come. checkFirst collects the worn
 * pieces whose enhance level meets a layer's requirement, and enhanceLayersReached climbs from
 * layer 1 while enough pieces qualify. The description functions build on that result to show the
 * progress towards the following layer.
 */
#include "logic/items/enhance_set.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/item_store.h"
#include "logic/tables/static_data.h"
#include "value/text.h"

#include <algorithm>

namespace {
std::int64_t piecesNeeded() { return layout["Add_equip_count"].num(); }
} // namespace

std::vector<int> checkFirst(int layer, bool isSelf) {
    using namespace ItemPosition;
    constexpr int counted[] = {
        ItemPosition_Equip_Neckless,   ItemPosition_Equip_Weapon, ItemPosition_Equip_Bangle,
        ItemPosition_Equip_Bangle_Two, ItemPosition_Equip_Ring,   ItemPosition_Equip_Ring_Two,
        ItemPosition_Equip_Stone,      ItemPosition_Equip_Belt,   ItemPosition_Equip_Shoes,
        ItemPosition_Equip_Cloth,      ItemPosition_Equip_Helmet};
    const std::int64_t least = gdEnhanceAttribute[layer]["reqlvl"].num();
    std::vector<int> positions;
    for (const int position : counted) {
        const ItemPtr piece = (isSelf ? gdUserItem : gdOtherUserItem).at(position);
        if (piece && gdItems[piece->sid]["cate"].num() == ItemCategory::EQUIP &&
            piece->value(ItemAttribute::Item_EnhanceLevel) >= least)
            positions.push_back(position);
    }
    return positions;
}

int checkEnhanceSize() {
    constexpr int withoutTable = 12;
    return gdEnhanceAttribute.value() ? g_get_enhance_attribute_size() : withoutTable;
}

int enhanceLayersReached(bool isSelf) {
    int reached = 0;
    // The climb ends at the first layer that falls short. If layers 1 and 2 have enough pieces and
    // layer 3 lacks one, the result is 2.
    while (reached < checkEnhanceSize() && std::ssize(checkFirst(reached + 1, isSelf)) >= piecesNeeded())
        ++reached;
    return reached;
}

EnhanceSet getEquipDescLevel() {
    const int next = enhanceLayersReached() + 1;
    // Past the last layer `next` has no row, so the index is held at the last one.
    return {gdEnhanceAttribute[std::min(next, g_get_enhance_attribute_size())]["reqlvl"].num(),
            std::ssize(checkFirst(next)), piecesNeeded()};
}

std::string getEquipDescStr() {
    const EnhanceSet set = getEquipDescLevel();
    return format("全身强化+%d(%d/%d) 获得加成点击查看", set.level, set.count, set.needed);
}
