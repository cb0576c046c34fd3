#pragma once

#include "value/run.h"

#include <map>
#include <optional>

// The looks of special weapons in the order in which their list shows them: at the keys 1, 3, 5 and so on.
struct FashionLook {
    int items[2]; // for a man and for a woman
    int oldtag;   // its place in gdSpecialWeaponModel: the player's looks are bits in that order
};
inline Run<std::map<int, FashionLook>> gdFashionModelNewOrder;

void g_fashion_model_data_clear_and_order();
int g_fashion_model_id_by_oldtag(int oldtag, int gender);       // the item; -1 when there is none
std::optional<int> g_fashion_model_oldtag_to_order(int oldtag); // the place in the list, from 1
