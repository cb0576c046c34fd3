#pragma once

#include "engine/node.h"

#include <string>

// What the core asks while it draws and sorts the player's bags.

bool g_check_skill_book_can_use(std::int64_t sid); // by the player, now
bool g_check_same_equip_by_sid(std::int64_t sid);  // worn by the companion hero
bool g_get_equal_can_be_upgrade(std::int64_t itemid);

// Marks on an item's icon: of god and holy equipment; of skill books that can be used and runes that are
// worn, by the kind of bag, a member of BagType.
void g_add_word_img_to_item_icon(Node& icon, std::int64_t equipsid);
void g_add_characteristic_to_item(Node& icon, int idx, int type2);

bool g_bhck_sort(std::int64_t first, std::int64_t second); // the guild warehouse's order, by instance id

void g_sell_mineral(); // all ores that the player has

// Steps of equipment by what it asks for, from 1.
struct EquipLevel {
    int level = 0, reborn = 0;
    bool operator==(const EquipLevel&) const = default;
};
EquipLevel g_get_Equip_Level(int index);

std::string g_get_pet_star(int reborn, int level); // "1阶3星"
