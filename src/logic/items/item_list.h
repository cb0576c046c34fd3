#pragma once

#include "core/networks.h"
#include "logic/items/reward.h"

// Reads the items of a MsgItemListNotify, which lists the loot of a sweep or a similar activity. The caller
// must already have read the type of the list, which comes first.
enum class BoundMark { NotZero, OnlyOne };
inline std::vector<Reward> readListedItems(MessageReader& in, BoundMark bound = BoundMark::NotZero) {
    std::vector<Reward> items;
    for (std::int64_t left = in.int16(); left > 0; --left) {
        const std::int64_t item = in.int32(), count = in.int32(), mark = in.int16();
        items.push_back({item, count, bound == BoundMark::OnlyOne ? mark == 1 : mark != 0});
    }
    return items;
}
