#pragma once

#include "engine/node.h"

#include <optional>

// What the core knows about an item in the guild's warehouse, or in the bag, for the screens that show them.
namespace CommonFunc {
inline constexpr int firstWarehousePlace = 2001;
// Modes of an item's tip.
enum WarehouseTip { OffersDonation = 27, OffersExchange = 28, OffersDestruction = 29 };

struct WarehouseItem {
    NodePtr icon; // null for an item that the screens don't offer
    int idx, job; // job 0: usable by every job
    std::int64_t level, reborn;
};
std::optional<WarehouseItem> getItemToGuildWarehouseByPos(int position); // nothing for an empty position
std::optional<WarehouseItem> getItemToGuildWarehouseByIdx(int idx);
std::int64_t getItemIidByIdx(int idx); // 0 when there is no such item
} // namespace CommonFunc
