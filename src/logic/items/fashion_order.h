#pragma once

#include "value/run.h"

#include <map>
#include <optional>

// The looks of special weapons in the order in which their list shows them. The keys are 1, 3, 5 and so on.
struct FashionLook {
    int items[2]; // for a man and for a woman
    int oldtag; // index in gdSpecialWeaponModel; the bits for the looks that a player has use the same order
};
inline Run<std::map<int, FashionLook>> gdFashionModelNewOrder;

void g_fashion_model_data_clear_and_order();
int g_fashion_model_id_by_oldtag(int oldtag, int gender);       // the item id, or -1
std::optional<int> g_fashion_model_oldtag_to_order(int oldtag); // the place in the list, from 1
