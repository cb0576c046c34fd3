/*
 * Derives the state of the mount from the hero's properties and the configuration tables. The
 * grade selects the table rows for the equipment, so the limits of a MountSlot depend on it as
 * well as on the slot. Owned looks are unpacked from bit sets, and their bonuses are added up by
 * type.
 */
#include "logic/companions/mount.h"

#include "core/tables.h"
#include "logic/role/hero_data.h"

#include <algorithm>

using namespace EntityProp;

std::int64_t ironPrice() {
    const std::int64_t price = gdItems[blackIron]["shopprice"].num();
    return price > 0 ? price : 20;
}

int mountGrade() {
    return static_cast<int>(std::clamp<std::int64_t>(HeroData::getProp(attr_horse_level), 1, rareMountLooks));
}

int topMountGrade() {
    const int top = static_cast<int>(gdHorseJinJie["maxLV"].num());
    return top > 0 ? top : 8;
}

// The row for neededExp is looked up with star, so star must stay declared before neededExp in the
// struct: members are initialised in the order of their declaration.
MountSlot::MountSlot(int slot)
    : star(std::max<std::int64_t>(1, HeroData::getProp(g_horse_equip_star_attr[slot]))),
      topStar(gdHorseEquipQiangHua[slot][mountGrade()]["maxStar"].num()),
      exp(HeroData::getProp(g_horse_equip_exp_attr[slot])),
      neededExp(gdHorseEquipQiangHua[slot][mountGrade()][star]["exp"].num()) {}

bool areMountSlotsFull() {
    for (int slot = 1; slot <= mountSlots; ++slot)
        if (!MountSlot(slot).isFull()) return false;
    return true;
}

bool ownsMountLook(int look) {
    // Look 35 is bit 3 of the second property. Looks 32 and 64 give bit 0, which stands for no
    // look, so they count as not owned, as do 0 and negative numbers.
    const int bit = look % rareMountLooks;
    if (bit < 1 || look > 2 * rareMountLooks) return false;
    return HeroData::getProp(look > rareMountLooks ? attr_horse_huanhua_model_lib_2
                                                   : attr_horse_huanhua_model_lib_1) >>
               bit &
           1;
}

std::vector<int> ownedMountLooks() {
    std::vector<int> looks;
    for (int look = 1; look < 2 * rareMountLooks; ++look)
        if (ownsMountLook(look)) looks.push_back(look);
    return looks;
}

// A look that is listed twice is also counted twice.
std::map<std::int64_t, std::int64_t> mountBonus(const std::vector<int>& looks) {
    std::map<std::int64_t, std::int64_t> sums;
    for (const int look : looks)
        for (const Value& entry : gdHorseModelAttr[look]["attr"].list())
            sums[entry["type"].num()] += entry["value"].num();
    return sums;
}
