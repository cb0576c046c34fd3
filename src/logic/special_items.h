#pragma once

#include "logic/id_sets.h"

// Items that stand apart from their kind. Which ids only answer yes or no is in id_sets.h.

bool canuseitem(std::int64_t iid); // on this map
bool ItemCheckRubish(std::int64_t sid);
bool checkBaiDa(int suitid, int itemtype); // some item of this type belongs to the set
inline int getitemspecialMergeLength() { return 3; }

// Pet eggs stand for pets: -1 to -6, and the pets' ids. 0 for anything else.
inline int ItemCheckPetDesc(std::int64_t sid) {
    return sid >= 38000 && sid <= 38005 ? 37999 - static_cast<int>(sid) : 0;
}
inline int ItemCheckPetSid(int pet) { return pet <= -1 && pet >= -6 ? 9999 - pet : 0; }

// What a star of an achievement medal gives, from 1.
struct MedalAttribute {
    std::int64_t type = 0, data = 0;
    bool operator==(const MedalAttribute&) const = default;
};
int getAchievementMedalSize(int job, int level, int star);
MedalAttribute getAchievementMedalData(int job, int level, int star, int index);
