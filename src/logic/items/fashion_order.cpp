/*
 * Builds a sorted list of special weapon looks from the static tables and converts between its
 * numbering and that of gdSpecialWeaponModel. The list must be filled before the lookups can find
 * anything.
 */
#include "logic/items/fashion_order.h"

#include "core/tables.h"

#include <algorithm>

namespace {

auto find(int oldtag) {
    return std::find_if(gdFashionModelNewOrder->begin(), gdFashionModelNewOrder->end(),
                        [oldtag](const auto& entry) { return entry.second.oldtag == oldtag; });
}

} // namespace

void g_fashion_model_data_clear_and_order() {
    gdFashionModelNewOrder->clear();
    int oldtag = 0;
    for (const Value& items : gdSpecialWeaponModel[1].list()) {
        const int man = items[1].num(), woman = items[2].num();
        // An item order of 1503 gives key 3.
        const int key = gdItems[man]["order"].num() - 1500;
        (*gdFashionModelNewOrder)[key] = {{man, woman}, ++oldtag};
    }
}

int g_fashion_model_id_by_oldtag(int oldtag, int gender) {
    const auto look = find(oldtag);
    if (look == gdFashionModelNewOrder->end() || gender < 1 || gender > 2) return -1;
    const int item = look->second.items[gender - 1];
    return item ? item : -1;
}

std::optional<int> g_fashion_model_oldtag_to_order(int oldtag) {
    const auto look = find(oldtag);
    if (look == gdFashionModelNewOrder->end()) return {};
    // The keys are odd, so key 5 gives place (5 + 1) / 2 = 3.
    return (look->first + 1) / 2;
}
