#pragma once

#include "core/enums.h"
#include "value/value.h"

#include <map>

inline constexpr int mountSlots = 3;
inline constexpr std::int64_t blackIron = 40158, expOfIron = 10;
std::int64_t ironPrice();

// Indexed by slot, from 1.
inline constexpr int g_horse_equip_star_attr[] = {0, EntityProp::attr_horse_equip1_star,
                                                  EntityProp::attr_horse_equip2_star,
                                                  EntityProp::attr_horse_equip3_star};
inline constexpr int g_horse_equip_exp_attr[] = {0, EntityProp::attr_horse_equip1_exp,
                                                 EntityProp::attr_horse_equip2_exp,
                                                 EntityProp::attr_horse_equip3_exp};

int mountGrade();
int topMountGrade();

// The current state of a piece of the mount's equipment.
struct MountSlot {
    explicit MountSlot(int slot);
    bool isFull() const { return star >= topStar; }

    std::int64_t star, topStar, exp, neededExp;
};
bool areMountSlotsFull();

// Look k belongs to grade k, and look 32 + k is the k-th rare one. Each group has a property with its owned
// looks, where bit k is set if the player owns look k of the group.
inline constexpr int rareMountLooks = 32;
bool ownsMountLook(int look);
std::vector<int> ownedMountLooks(); // ascending

// The sum of what these looks grant, by type of attribute.
std::map<std::int64_t, std::int64_t> mountBonus(const std::vector<int>& looks);
