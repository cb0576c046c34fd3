/*
 * Computes prices, floors and reward numbers of events from the current scene, the event counters
 * and the game tables. A map leads through its event id to the counters, which then decide a price
 * or select a reward. The boss state works from the current floor and combines flags spread over
 * three scene properties. An empty optional means that no price or fund applies, which differs
 * from a price of 0.
 */
#include "logic/events/activity_prices.h"

#include "core/enums.h"
#include "logic/events/event_counter.h"
#include "logic/world/scene_props.h"
#include "value/random.h"

#include <algorithm>

namespace {

bool bossBit(int floor) {
    constexpr int floorsInWord = 50;
    constexpr int words[] = {SceneProp::bsjd_boss_state, SceneProp::bsjd_boss_state2,
                             SceneProp::bsjd_boss_state3};
    // Each word holds 50 floors, numbered from 1: floor 50 is number 50 of the first word and
    // floor 51 is number 1 of the second. Floors above 150 stay in the third word with numbers
    // above 50.
    const int word = std::min((floor - 1) / floorsInWord, 2);
    return isClaimed(cb_get_scene_prop(words[word]).num(), floor - word * floorsInWord);
}

EventCounter counterOfMap(int map) { return eventCounter(gdMaps[map]["eventid"].num()); }

// Realm 5, for example, is map 3005.
Value realmMap(int realm) { return gdMaps[3000 + realm]; }

std::string singleRechargeLabel(const std::string& asker, int row, const char* field) {
    return rowOrError(gdSingalRecharge, row, (asker + ",unknown wingID:").c_str())[field].text();
}

} // namespace

int activity_bsjd_getCurFloor() {
    const int map = storedSceneID();
    // The floors are split over two ranges of maps that join up: map 529 is floor 30 and map 577
    // is floor 31. Map 499 gives 0, as does a map outside both ranges.
    if (map >= 577) return map - 546;
    return map >= 499 && map <= 529 ? map - 499 : 0;
}

int activity_bsjd_state() {
    const int floor = std::max(1, activity_bsjd_getCurFloor());
    int bits = 0;
    // Bit 0 is the current floor and bit 5 the fifth one after it. If only the flags of the
    // current floor and the second after it are set, the result is 1 + 4 = 5. Outside the floors,
    // it starts from floor 1.
    for (int ahead = 0; ahead < 6; ++ahead) bits |= bossBit(floor + ahead) << ahead;
    return bits;
}

std::int64_t g_get_bsjd_gold(int count) {
    if (count == 1) return 0;
    // Doubles with each count: 2 gives 100, 3 gives 200 and 9 gives 100 << 7 = 12800. Counts
    // outside 1 to 9 give 25600.
    return count >= 2 && count <= 9 ? 100 << (count - 2) : 25600;
}

std::optional<int> g_get_clone_double_price(std::optional<int> map) {
    const int id = map.value_or(storedSceneID());
    if (id < 1079 || id > 1084) return 100;
    const std::int64_t count = counterOfMap(id).z;
    // For these maps the counter must be 0, 50, 100 or 150 to give a price; 51, for example, gives
    // none.
    return count >= 0 && count <= 150 && count % 50 == 0 ? std::optional(50) : std::nullopt;
}

std::optional<int> g_get_clone_double_saodang_price(std::optional<int> map) {
    const std::optional<int> price = g_get_clone_double_price(map);
    // Gives 60 or 110, and stays empty where the base price is empty.
    return price ? std::optional(*price + 10) : std::nullopt;
}

std::int64_t g_get_material_rewardex_cnt(int map, std::int64_t item) {
    return gdMaterialRewardEx[map][item][counterOfMap(map).x].num();
}

std::string g_copysceret_get_recommend_str(int realm) {
    return "推荐战力：" + std::to_string(realmMap(realm)["recommendpower"].num());
}

std::string g_copysceret_get_map_name(int realm) { return realmMap(realm)["name"].text(); }

std::int64_t g_copysceret_get_boss_id(int realm) {
    constexpr int bossMode = 7, usualBoss = 1186;
    const Value boss = findRow(realmMap(realm)["monsters"], {{"mode", bossMode}}).row;
    // A realm whose monsters include none of this mode falls back to the usual boss.
    return boss ? boss["id"].num() : usualBoss;
}

std::int64_t get_single_recharge_article_id(int row) {
    return rowOrError(gdSingalRecharge, row, "get_single_recharge_article_id,unknown indexID:")["sid"].num();
}
std::string get_single_recharge_label_data(int row) { return singleRechargeLabel(__func__, row, "obtain"); }
std::string get_single_recharge_label_desc(int row) { return singleRechargeLabel(__func__, row, "desc"); }
std::string get_single_recharge_label_property(int row) {
    return singleRechargeLabel(__func__, row, "property");
}

int get_random_shine_position(const Value& size) {
    // Anything that isn't a positive number gives position 1, so the random range isn't built with
    // an end below its start.
    return size.isNumber() && size.num() > 0 ? randomBetween(1, static_cast<int>(size.num())) : 1;
}

std::optional<int> g_get_fundid(int type) {
    constexpr int funds[] = {11400, 11700, 10800, 10900, 11000, 11100, 11200, 11300};
    // Types count from 1, so type 1 gives 11400 and type 3 gives 10800. The ids aren't in
    // ascending order and can't be calculated from the type.
    return type >= 1 && type <= std::ssize(funds) ? std::optional(funds[type - 1]) : std::nullopt;
}
