/*
 * Builds a callback that opens a purchase panel over the page for three items.
 */
#pragma once

#include "core/enums.h"
#include "screens/parts/quick_buy.h"
#include "screens/parts/ways_to_get.h"

inline Callback openScorePurchase(Screen& page) {
    return openOver(page, "MinyurbuyPanel", {FuncProp::QuickBuyAchievement, itemList({50122, 50123, 50124})});
}
