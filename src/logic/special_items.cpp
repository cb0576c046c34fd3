/*
 * Answers questions about single items from the tables: whether a scroll works on the current map,
 * whether an item is junk or part of a set, and what a medal star gives. Both medal functions read
 * the same attribute list, so the size of a star bounds the index for its data.
 */
#include "logic/special_items.h"

#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/item_store.h"
#include "logic/startup.h"
#include "value/find_row.h"

#include <algorithm>

namespace {

const StartupStep loaded("script/itemspecial_data");

constexpr int randomScroll = 50158, returnScroll = 50159;

Value medalAttributes(int job, int level, int star) {
    return gdAchievementMedal[job][level]["stars"][star]["attr"];
}

} // namespace

bool canuseitem(std::int64_t iid) {
    using namespace SceneProp;
    const int id = SceneFunc::getCurrentMapID();
    const Value map = gdMaps[id];
    const std::int64_t sid = gdUserItem.byIid(iid)->sid, type = map["type"].num();
    // Items other than the two scrolls have no map rule here, and neither has a map that gdMaps
    // doesn't list.
    if (!map || (sid != returnScroll && sid != randomScroll)) return true;
    if (type == stScenePrison || type == stSceneInstance) return false;
    // The return scroll is barred from one map by id, the random scroll from event scenes by type.
    return sid == returnScroll ? id != MapID::wcld : type != stSceneEvent;
}

bool ItemCheckRubish(std::int64_t sid) {
    const Value& junk = gdRubishEquipResList;
    const std::vector<Key> places = junk.keys();
    // The ids are the values of the table, not its keys, so every place has to be compared.
    return std::any_of(places.begin(), places.end(), [&](const Key& place) { return junk[place] == sid; });
}

bool checkBaiDa(int suitid, int itemtype) {
    // Only sets 1 to 98 are searched; 0 and 99 answer no at once.
    if (suitid <= 0 || suitid >= 99 || itemtype <= 0) return false;
    return !findRow(gdItems, {{"suite_id", suitid}, {"type", itemtype}}).row.isNothing();
}

int getAchievementMedalSize(int job, int level, int star) {
    return static_cast<int>(medalAttributes(job, level, star).length());
}

MedalAttribute getAchievementMedalData(int job, int level, int star, int index) {
    const Value attribute = medalAttributes(job, level, star)[index];
    return {attribute["type"].num(), attribute["data"].num()};
}
