#pragma once

#include "logic/tables/id_sets.h"

#include <cstdint>
#include <optional>
#include <string_view>

// Rules about the player's items that the core calls while it draws bags and tips.
// Rules that only need an item id are in id_sets.h; marks on icons are in item_marks.h.

// Kinds of items.
std::optional<std::string_view> g_get_Item_Position(int slot); // the name of a worn slot, 1 to 10
bool ItemCheckRubish(std::int64_t sid);
bool checkBaiDa(int suitid, int itemtype); // whether the set has an item of this type
bool g_get_equal_can_be_upgrade(std::int64_t itemid);
std::optional<int> g_get_libao_usecount(int sid); // the event whose counter holds the uses of a gift pack
inline int getitemspecialMergeLength() { return 3; }
inline bool get_blood_can_update() { return true; }

// The level and rebirths that equipment requires.
struct EquipLevel {
    int level = 0, reborn = 0;
    bool operator==(const EquipLevel&) const = default;
};
EquipLevel g_get_Equip_Level(int index);                        // of a step of equipment, from 1
EquipLevel g_get_equal_can_be_upgrade_dst(std::int64_t itemid); // of the item that it upgrades to
inline bool g_get_stone_can_be_upgrade() { return false; }

// A pet egg has a number from -1 to -6, which leads to the id of its pet. Both return 0 for anything else.
inline int ItemCheckPetDesc(std::int64_t sid) {
    return sid >= 38000 && sid <= 38005 ? 37999 - static_cast<int>(sid) : 0;
}
inline int ItemCheckPetSid(int pet) { return pet <= -1 && pet >= -6 ? 9999 - pet : 0; }

// The player's own items.
bool g_is_special_update_equip(int index);            // orbs and special rings, which have their own upgrades
bool g_judge_equip_is_mine(std::int64_t iid);         // whether the player wears it
bool g_judge_Passing_Equip_is_mine(std::int64_t iid); // the same for legend equipment
bool g_check_same_equip_by_sid(std::int64_t sid);     // whether the companion hero wears one
bool canuseitem(std::int64_t iid);                    // whether the current map allows it
bool g_check_skill_book_can_use(std::int64_t sid);
void g_after_use_item(std::int64_t sid, std::int64_t count);
inline constexpr IdSet isOre{{51003, 51007}}; // copper, iron, silver, gold and diamond ore
void g_sell_mineral();                        // sells all ores
// Sorts the guild warehouse: whether the first item comes before the second. Both are instance ids.
bool g_bhck_sort(std::int64_t first, std::int64_t second);

// The experience that a piece yields when its spirit is infused into another one. `pos` is the type of the
// piece. The second function uses `linglevel` instead of the piece's own spirit level.
std::int64_t g_get_equip_fuling_exp(int idx, int pos, int rebornlvl);
std::int64_t g_get_equip_fuling_exp_Holy(int idx, int pos, int rebornlvl, int linglevel);

struct BagUnlock {
    std::int64_t gold, seconds;
    bool operator==(const BagUnlock&) const = default;
};
BagUnlock g_get_bag_unlock_total_time(int clickpos); // to unlock all slots up to this one

// The attributes of a look or a title at its first level. Life uses `data`; the others range from min to max.
struct LookAttribute {
    std::int64_t data = 0, min = 0, max = 0, type = 0;
};
struct LookAttributes {
    LookAttribute life, attack, magicDefence, physicalDefence;
};
LookAttributes g_get_model_attribute_data(int sid);
LookAttributes g_get_title_attribute_data(int sid);

// Whether using a luck potion or an experience scroll would replace an active one of a different strength.
// The bag then asks the player first.
bool g_xingyun_isneedcover(int sid);
bool g_jyjz_isneedcover(int sid);
inline constexpr IdSet luckPotions{60001, 60002}, luckBuffs{70102, 70103};
double buffInEffect(const IdSet& groups); // strength of the player's last buff in these groups; 0 if none
