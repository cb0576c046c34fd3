/*
 * Computes the growth of a spirit, whose experience is stored as a level plus the rest beyond it.
 */
#include "logic/items/spirit.h"

#include "core/enums.h"
#include "core/tables.h"

Spirit::Spirit(const ItemPtr& piece)
    : row(gdAddSpiritData[gdItems[piece->sid]["type"].num()][gdItems[piece->sid]["rebornlvl"].num()]),
      level(gdUserItem.byIid(piece->iid)->value(ItemProp::Item_SpiritLevel)),
      exp(gdUserItem.byIid(piece->iid)->value(ItemProp::Item_SpiritExp)) {}

std::int64_t Spirit::gathered() const {
    std::int64_t sum = exp;
    // Adds back what each level used up: level 2 with 30 left, after costs of 100 and 200, gives
    // 330.
    for (std::int64_t reached = 1; reached <= level; ++reached) sum += needFor(reached);
    return sum;
}

Spirit Spirit::with(std::int64_t added) const {
    Spirit grown = *this;
    grown.exp += added;
    // Each level gained is paid from the experience, so 250 against costs of 100 and 200 gives
    // level 1 with 150 left. Growth ends at topSpirit or at the last level in the table.
    while (grown.level < topSpirit && row[grown.level + 1] && grown.exp >= needFor(grown.level + 1))
        grown.exp -= needFor(++grown.level);
    return grown;
}
