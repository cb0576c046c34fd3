/*
 * Finds equipment in the bag that is stronger than what the player wears and turns it into an
 * offer. g_auto_replace_equip walks the bag by cell, compares each piece with the weaker one worn
 * in its place, and passes the first that wins to g_find_better_equip, which looks for a still
 * stronger one of the same type. Power comes from the combat number, and level demands are
 * compared as weights.
 */
#include "logic/items/better_equipment.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/items/bag_items.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

namespace {

using namespace ItemPosition;

// Indexed by an item's type. Bangles and rings have two places; the other types repeat their one
// place, so callers can treat all alike. Row 0 means that the piece has no place.
constexpr std::pair<int, int> placesByType[] = {
    {0, 0},
    {ItemPosition_Equip_Weapon, ItemPosition_Equip_Weapon},
    {ItemPosition_Equip_Helmet, ItemPosition_Equip_Helmet},
    {ItemPosition_Equip_Cloth, ItemPosition_Equip_Cloth},
    {ItemPosition_Equip_Neckless, ItemPosition_Equip_Neckless},
    {ItemPosition_Equip_Bangle, ItemPosition_Equip_Bangle_Two},
    {ItemPosition_Equip_Ring, ItemPosition_Equip_Ring_Two},
    {ItemPosition_Equip_Belt, ItemPosition_Equip_Belt},
    {ItemPosition_Equip_Shoes, ItemPosition_Equip_Shoes},
};
std::pair<int, int> placesOf(std::int64_t type) {
    return placesByType[type > 0 && type < std::ssize(placesByType) ? type : 0];
}

constexpr IdSet isFirstChargeWeapon{100888, 110888, 120888};

std::int64_t fieldOf(std::int64_t sid, const Key& field) { return gdItems[sid][field].num(); }
// A field of 0 puts no limit on the wearer.
bool isOpenTo(std::int64_t sid, const Key& field, std::int64_t own) {
    return fieldOf(sid, field) == 0 || fieldOf(sid, field) == own;
}

// An item with a sid of 0 has no power, so any piece with some power beats it.
double powerOf(const Item& item) { return item.sid ? g_default_combat_num_by_index(item.idx) : 0; }
bool isEquipment(const Item& item) { return fieldOf(item.sid, "cate") == ItemCategory::EQUIP; }

bool isForOtherGender(std::int64_t special) {
    constexpr int forMen = 60108, forWomen = 60109;
    return (special == forMen && HeroData::getGender() != 1) ||
           (special == forWomen && HeroData::getGender() != 2);
}

} // namespace

int g_get_equip_default_by_type(std::int64_t type) { return placesOf(type).first; }
int g_get_equip_other_by_type(std::int64_t type) { return placesOf(type).second; }

WeakerPiece weakerWorn(std::int64_t type) {
    const auto worn = [](int place) {
        return WeakerPiece{place, place ? powerOf(*gdUserItem.at(place)) : 0};
    };
    const WeakerPiece first = worn(placesOf(type).first), second = worn(placesOf(type).second);
    // Equal powers give the first place. With bangles of 500 and 300 the second place is returned,
    // and a new bangle needs to beat only 300.
    return first.power > second.power ? second : first;
}

bool suitsPlayer(std::int64_t sid) {
    return isOpenTo(sid, "class", HeroData::getJob()) && isOpenTo(sid, "gender", HeroData::getGender());
}

bool g_check_equip_type_by_sid(std::int64_t a, std::int64_t b) {
    // Type 0 never matches, not even another type 0.
    return a && b && fieldOf(a, "type") != 0 && fieldOf(a, "type") == fieldOf(b, "type");
}
bool g_check_equip_job_by_sid(std::int64_t a, std::int64_t b) {
    // Not symmetric: the second piece may be open to all classes, while the first only supplies
    // the class to match.
    return a && b && isOpenTo(b, "class", fieldOf(a, "class"));
}
bool g_check_equip_gender_by_sid(std::int64_t a, std::int64_t b) {
    return a && b && isOpenTo(b, "gender", fieldOf(a, "gender"));
}

// True means that the piece may still be offered. Only offers to the player are checked against
// the pieces in autoReplaceEquipRole.
bool g_check_already_dress(std::int64_t iid, int wearer) {
    return wearer != EquipOffer::Player || !autoReplaceEquipRole->contains(iid);
}

std::int64_t g_find_better_equip(std::int64_t equipiid, std::int64_t roleorherototal, int roleorhero,
                                 std::int64_t total) {
    ItemPtr best = gdUserItem.byIid(equipiid);
    for (const ItemPtr& item : bagItems()) {
        const std::int64_t needs =
            levelWeight(fieldOf(item->sid, "rebornlvl"), fieldOf(item->sid, "req_level"));
        const bool canReplace = isEquipment(*item) && g_check_already_dress(item->iid, roleorhero) &&
                                g_check_equip_job_by_sid(best->sid, item->sid) &&
                                g_check_equip_gender_by_sid(best->sid, item->sid) &&
                                g_check_equip_type_by_sid(best->sid, item->sid);
        // The total is a lower bound that rises with each better piece found. A later piece must
        // be stronger and need at least as much as the present best, yet no more than the wearer's
        // own weight.
        if (!canReplace || powerOf(*item) <= powerOf(*best) || needs > roleorherototal || needs < total)
            continue;
        best = item;
        total = needs;
    }
    return best ? best->iid : equipiid;
}

EquipOffer g_auto_replace_equip() {
    constexpr int player = EquipOffer::Player;
    const std::int64_t own = roleLevelWeight();
    for (const ItemPtr& item : bagItems()) {
        const std::int64_t sid = item->sid;
        if (isSpecialOffer(sid)) {
            if (isForOtherGender(sid)) continue; // returning it would block all later offers
            return {item->iid, 1, player};
        }
        // A type without a place gives position 0, which the next line uses to skip it.
        const WeakerPiece worn = weakerWorn(fieldOf(sid, "type"));
        if (!isEquipment(*item) || !worn.position || !suitsPlayer(sid)) continue;
        // The first-charge weapons count as if they required level 1, so a low level doesn't delay
        // their offer.
        const std::int64_t needs =
            levelWeight(fieldOf(sid, "rebornlvl"), isFirstChargeWeapon(sid) ? 1 : fieldOf(sid, "req_level"));
        // Only the first piece that wins starts the search. The needs passed on keep it from
        // settling on one with lower demands.
        if (own >= needs && g_check_already_dress(item->iid, player) && powerOf(*item) > worn.power)
            return {g_find_better_equip(item->iid, own, player, needs), worn.position, player};
    }
    return {};
}
