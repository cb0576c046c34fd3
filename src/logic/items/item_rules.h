#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

class IdSet;

// Rules about the player's items that the core asks while it draws bags and tips.
// What ids alone answer is in id_sets.h; marks on icons are in item_marks.h.

// Kinds of items.
std::optional<std::string_view> g_get_Item_Position(int slot); // the name of a worn slot, 1 to 10
bool ItemCheckRubish(std::int64_t sid);
bool checkBaiDa(int suitid, int itemtype); // some item of this type belongs to the set
bool g_get_equal_can_be_upgrade(std::int64_t itemid);
std::optional<int> g_get_libao_usecount(int sid); // the event that counts the uses of a gift pack
inline int getitemspecialMergeLength() { return 3; }
inline bool get_blood_can_update() { return true; }

// Steps of equipment by what it asks for, from 1.
struct EquipLevel {
    int level = 0, reborn = 0;
    bool operator==(const EquipLevel&) const = default;
};
EquipLevel g_get_Equip_Level(int index);
EquipLevel g_get_equal_can_be_upgrade_dst(std::int64_t itemid); // what its upgrade asks for
inline bool g_get_stone_can_be_upgrade() { return false; }

// Pet eggs stand for pets: -1 to -6, and the pets' ids. 0 for anything else.
inline int ItemCheckPetDesc(std::int64_t sid) {
    return sid >= 38000 && sid <= 38005 ? 37999 - static_cast<int>(sid) : 0;
}
inline int ItemCheckPetSid(int pet) { return pet <= -1 && pet >= -6 ? 9999 - pet : 0; }

// The player's own.
bool g_is_special_update_equip(int index);    // orbs and special rings are upgraded apart
bool g_judge_equip_is_mine(std::int64_t iid); // worn
bool g_judge_Passing_Equip_is_mine(std::int64_t iid);
bool g_check_same_equip_by_sid(std::int64_t sid); // worn by the companion hero
bool canuseitem(std::int64_t iid);                // on this map
bool g_check_skill_book_can_use(std::int64_t sid);
void g_after_use_item(std::int64_t sid, std::int64_t count);
void g_sell_mineral();                                     // all ores
bool g_bhck_sort(std::int64_t first, std::int64_t second); // the guild warehouse's order, by instance id

// What a piece gives to the spirit infusion of another, by its kind and rebirth level.
std::int64_t g_get_equip_fuling_exp(int idx, int pos, int rebornlvl);
std::int64_t g_get_equip_fuling_exp_Holy(int idx, int pos, int rebornlvl, int linglevel);

struct BagUnlock {
    std::int64_t gold, seconds;
    bool operator==(const BagUnlock&) const = default;
};
BagUnlock g_get_bag_unlock_total_time(int clickpos); // of all locked slots up to this one

// What a look or a title gives at its first level: life as data, the others from min to max.
struct LookAttribute {
    std::int64_t data = 0, min = 0, max = 0, type = 0;
};
struct LookAttributes {
    LookAttribute life, attack, magicDefence, physicalDefence;
};
LookAttributes g_get_model_attribute_data(int sid);
LookAttributes g_get_title_attribute_data(int sid);

// Whether a luck potion or an experience scroll would change the effect of one that still lasts. The player
// is asked first.
bool g_xingyun_isneedcover(int sid);
bool g_jyjz_isneedcover(int sid);
double buffInEffect(const IdSet& groups); // the strength of the last one of these groups; 0 for none
