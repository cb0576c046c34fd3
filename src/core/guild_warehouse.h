#pragma once

#include "engine/node.h"

#include <optional>

// What the core tells the views of the guild's warehouse about an item there or in the bag.
namespace CommonFunc {
inline constexpr int firstWarehousePlace = 2001;
enum WarehouseTip { OffersDonation = 27, OffersExchange = 28, OffersDestruction = 29 }; // modes of a tip

struct WarehouseItem {
    NodePtr icon; // none for an item that the views don't offer
    int idx, job; // job 0: for all
    std::int64_t level, reborn;
};
std::optional<WarehouseItem> getItemToGuildWarehouseByPos(int position); // nothing for an empty place
std::optional<WarehouseItem> getItemToGuildWarehouseByIdx(int idx);
std::int64_t getItemIidByIdx(int idx); // 0 for no item
} // namespace CommonFunc
