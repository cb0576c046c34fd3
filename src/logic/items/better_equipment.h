#pragma once

#include "logic/tables/id_sets.h"
#include "value/run.h"

#include <map>

// Searches the bag for equipment that is stronger than what the player wears.

// The positions where equipment of a type is worn. They differ for bracelets and rings, which have two. 0 for
// a type that can't be worn.
int g_get_equip_default_by_type(std::int64_t type);
int g_get_equip_other_by_type(std::int64_t type);

// Which of the two positions a new piece should take, and the combat power that it has to beat there.
struct WeakerPiece {
    int position;
    double power;
};
WeakerPiece weakerWorn(std::int64_t type);
bool suitsPlayer(std::int64_t sid); // by job and gender

// Whether item b can replace item a, judged by type, job or gender. Both are item ids.
bool g_check_equip_type_by_sid(std::int64_t a, std::int64_t b);
bool g_check_equip_job_by_sid(std::int64_t a, std::int64_t b);
bool g_check_equip_gender_by_sid(std::int64_t a, std::int64_t b);

// Items that were already offered and won't be offered again: item ids by instance id.
inline Run<std::map<std::int64_t, std::int64_t>> autoReplaceEquipRole{Until::RoleReleased};
bool g_check_already_dress(std::int64_t iid, int wearer); // true while it may still be offered

// These items are offered whatever the player wears, and have no combat power to show.
inline constexpr IdSet isSpecialOffer{{60108, 60111}};

struct EquipOffer {
    enum { Player = 1 };
    std::int64_t iid = 0; // 0: there is nothing to offer
    int slot = 0, wearer = 0;
    bool operator==(const EquipOffer&) const = default;
};
EquipOffer g_auto_replace_equip();

// The best piece in the bag that can replace the one found first. `roleorherototal` is the wearer's level
// weight, and `total` the one that the found piece requires.
std::int64_t g_find_better_equip(std::int64_t equipiid, std::int64_t roleorherototal, int roleorhero,
                                 std::int64_t total);
