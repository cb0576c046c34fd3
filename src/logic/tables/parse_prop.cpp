/*
 * Reads fields out of global tables that are named at run time, by walking a path of keys. `find`
 * does the walking for nearly all lookups; the helpers above it then pick one entry of the list it
 * reached, by position (`filledAt`) or by its "id" (`withId`), and `fields` turns that entry into
 * a fixed number of values. A missing step travels on as nothing and becomes 0 only at the end.
 * Which helper does that matters, because `orZero` and `fields` keep a stored false while
 * `trueOrZero` replaces it.
 */
#include "logic/tables/parse_prop.h"

#include "core/log.h"
#include "core/table_keys.h"
#include "logic/runtime/startup.h"
#include "value/global.h"

#include <algorithm>

namespace parse_prop {
namespace {

const StartupStep loaded("script/parse_prop");

// Zeros stand in for an entry that isn't a table. The fields of a table are passed on as stored,
// without `orZero`.
template <class... Keys> Fields<sizeof...(Keys)> fields(const Value& entry, const Keys&... keys) {
    if (entry.isTable()) return {entry[keys]...};
    // A default Value is nothing, so the array has to be filled before it reads as 0.
    Fields<sizeof...(Keys)> zeros;
    zeros.fill(0);
    return zeros;
}

Value trueOrZero(const Value& value) { return value ? value : 0; }

// The entries of a list that may have gaps.
std::vector<Value> filled(const Value& list) {
    std::vector<Value> entries;
    // Only keys above 0 count, so an entry at 0 is left out.
    for (const Key& key : list.keys())
        if (key.number() > 0) entries.push_back(list[key]);
    return entries;
}

// Here n is a position among the entries present, from 1, and not a key: if the keys are 2 and 5,
// n = 2 gives the entry at 5. An n of 0 or past the end gives nothing.
Value filledAt(const Value& list, std::size_t n) {
    const auto entries = filled(list);
    return n >= 1 && n <= entries.size() ? entries[n - 1] : Value();
}

// If several entries share the id, the first one wins.
Value withId(const Value& list, std::int64_t id) {
    for (const Value& entry : list.list())
        if (entry["id"] == id) return entry;
    return {};
}

} // namespace

// An empty path gives the whole table, which the searches over all maps rely on. A global that
// isn't a table counts as missing.
Value find(std::string_view table, std::initializer_list<Key> path) {
    const Value* global = findGlobal(table);
    Value reached = global && global->isTable() ? *global : Value();
    for (const Key& key : path) reached = reached[key];
    return reached;
}

Value orZero(const Value& value) { return value.isNothing() ? 0 : value; }

// Goes by keys and not by length, so gaps don't cut the count short and named entries are
// included.
std::size_t countEntries(const Value& table) {
    const auto keys = table.keys();
    return std::count_if(keys.begin(), keys.end(), [&](const Key& key) { return bool(table[key]); });
}

// Skips `orZero`, so that callers can tell a missing entry from a stored 0.
Value get_prop_by_key(std::string_view table, const Key& key) { return find(table, {key}); }

// Gives 1 or 0. An entry that is stored as false counts as absent.
int checkExist(std::string_view table, const Key& id) { return bool(find(table, {id})); }

Value get_sub_prop(std::string_view table, const Key& id, const Key& sub, const Key& subId, const Key& key) {
    return trueOrZero(find(table, {id, sub, subId, key}));
}

Value get_prop_merge(std::string_view table, const Key& id, const Key& sub, const Key& key) {
    return trueOrZero(find(table, {id, sub, key}));
}

Value get_prop_stone(std::string_view table, const Key& key1, const Key& key2, const Key& key3) {
    return trueOrZero(find(table, {key1, key2, key3}));
}

// Goes through `fields`, so unlike in the three functions above a stored false stays false.
Value get_prop_pet(std::string_view table, const Key& id, const Key& sub, const Key& key) {
    return fields(find(table, {id, sub}), key)[0];
}

Value get_prop_tips(std::string_view table, const Key& id, const Key& sub, const Key& subId, const Key& key) {
    return fields(find(table, {id, sub, subId}), key)[0];
}

Fields<2> get_prop_subprop(std::string_view table, const Key& id, const Key& sub, const Key& subId,
                           const Key& key1, const Key& key2) {
    return fields(find(table, {id, sub, subId}), key1, key2);
}

Fields<2> get_prop_subpropEx(std::string_view table, const Key& id, const Key& sub, const Key& key1,
                             const Key& key2) {
    return fields(find(table, {id, sub}), key1, key2);
}

// Here n is a plain index into the row, checked against its length, so gaps aren't closed up as in
// `filledAt`.
Fields<2> getProp_merge(std::string_view table, const Key& id, std::size_t n, const Key& key1,
                        const Key& key2) {
    const Value row = find(table, {id});
    return fields(n >= 1 && n <= row.length() ? row[n] : Value(), key1, key2);
}

// The text comes from the first element of the entry, but the count from the entry itself.
Fields<2> get_prop_for_rune(const Key& suit, const Key& index) {
    const Value entry = find("gdSuitAttributeEx", {suit, index});
    return {entry[1]["attrstring"].text(), orZero(entry["cnt"])};
}

Fields<2> getProp_FundRewardTypeAndItemCount(std::string_view table, const Key& id, const Key& list,
                                             std::size_t n, const Key& key1, const Key& key2) {
    const Value reward = filledAt(find(table, {id, list}), n);
    // A missing reward also takes the second branch, where `fields` turns it into two zeros. A
    // reward with only data = 5 gives 5 twice.
    return reward[key1] ? fields(reward, key1, key2) : fields(reward, "data", "data");
}

Fields<3> get_prop_ItemInfo(std::string_view table, const Key& id, const Key& list, std::size_t n,
                            const Key& key1, const Key& key2, const Key& key3) {
    const Value reward = filledAt(find(table, {id, list}), n);
    // Only key1 and key2 fall back to "data"; key3 is read under its own name either way.
    return reward[key1] ? fields(reward, key1, key2, key3) : fields(reward, "data", "data", key3);
}

Value getProp_FundRewardItemId(std::string_view table, const Key& id, const Key& list, std::size_t n,
                               int kind) {
    const Value reward = filledAt(find(table, {id, list}), n);
    // Kind 0 reads the reward's single "itemId"; other kinds are indexes into its "items".
    return orZero(kind == 0 ? reward["itemId"] : reward["items"][kind]);
}

int check_monsterinmap(std::string_view table, const Key& map, const Key& list, std::int64_t ghost) {
    return bool(withId(find(table, {map, list}), ghost));
}

// Searches the maps in turn and returns the "id" field of the first that lists the monster, not
// the key of its row.
Value getProp_GhostMapID(std::string_view table, std::int64_t ghost, const Key& list) {
    for (const Value& map : filled(find(table, {})))
        if (withId(map[list], ghost)) return map["id"];
    return 0;
}

Fields<2> getProp_Ghostpos(std::string_view table, std::int64_t map, std::int64_t ghost, const Key& list) {
    // Map 0 means any map, so the first one that lists the monster gives the position. Otherwise
    // the list holds just the one row, and an unknown map ends in the zeros below.
    const auto maps = map == 0 ? filled(find(table, {})) : std::vector{find(table, {map})};
    for (const Value& row : maps)
        if (const Value found = withId(row[list], ghost)) return fields(found, "posx", "posy");
    return {0, 0};
}

// In spite of its name, this doesn't return the nearest point. It compares `distance` with the square of each
// point's distance from the origin.
Fields<2> getprop_getnearestPos(std::string_view table, const Key& id, std::int64_t map, double distance) {
    Value chosen;
    double best = 0;
    for (const Value& point : find(table, {id}).list()) {
        if (point["id"] != map) continue;
        const double x = point["posx"].real(), y = point["posy"].real();
        const double off = distance - (x * x + y * y);
        // Until `best` exceeds 2, the next point is taken whatever its value. After that, only a
        // smaller value that is still above 2 replaces it. With distance 100, (3, 4) gives 75 and
        // is taken, (6, 0) gives 64 and replaces it, and (8, 6) gives 0 and is skipped.
        if (best > 2 && (off <= 2 || best * best <= off * off)) continue;
        best = off;
        chosen = point;
    }
    return fields(chosen, "posx", "posy");
}

std::size_t getProp_MapConnCount(std::string_view table, const Key& map) {
    const Value row = find(table, {map});
    // Logs only if the global exists, and the message tells a missing map row from a row without
    // portals. The count is 0 in either case.
    if (!row["portals"] && findGlobal(table)) Log::error(row ? "no portals count" : "no unit count");
    return filled(row["portals"]).size();
}

Fields<5> getProp_Map(std::string_view table, const Key& map, std::size_t n) {
    const Value row = find(table, {map});
    // Uses the same numbering as `getProp_MapConnCount`, so n runs from 1 to that count even if
    // the list has gaps.
    const Value portal = filledAt(row["portals"], n);
    if (!portal && findGlobal(table)) Log::error(row ? "no portals data" : "no unit data");
    return fields(portal, "id", "srcx", "srcy", "tgtx", "tgty");
}

// Goes from material to product: each "sid" in the group is a key in `recipes`, whose row lists
// materials by "id". If the group has sid 501 and row 501 lists 300, material 300 gives 501. The
// first product that fits wins.
Value getProp_mergefindtgt(std::string_view groups, const Key& group, std::string_view recipes,
                           std::int64_t material) {
    if (material == 0) return 0; // the id of an empty slot
    for (const Value& entry : find(groups, {group}).list()) {
        const Value target = entry["sid"];
        if (withId(find(recipes, {target.num()}), material)) return target;
    }
    return 0;
}

// Checks the entries under all keys of the group, so gaps or named keys don't hide one.
bool getProp_mergefindsrc(std::string_view table, const Key& group, std::int64_t item) {
    const Value entries = find(table, {group});
    const auto keys = entries.keys();
    return std::any_of(keys.begin(), keys.end(), [&](const Key& key) { return entries[key]["sid"] == item; });
}

Value getProp_NPCfunc(std::string_view table, const Key& npc, const Key& list, int type, int function) {
    const Value entries = find(table, {npc, list});
    const std::size_t length = entries.length();
    // With a length of 0, indexes 1 to 20 are tried: an entry at 3 is found, one at 21 isn't. Gaps
    // on the way are skipped.
    for (std::size_t i = 1; i <= (length ? length : 20); ++i) // some lists start at a higher index than 1
        if (const Value entry = entries[i]; entry && entry["nfunc"] == function && entry["ntype"] == type)
            return entry["caption"];
    return 0;
}

// Matches the item's required level and rebirth level with a row of the cost table. An item whose
// row has no required level costs 0; an item without a row is looked up as level 0, rebirth 0.
Value get_prop_spider(const Key& item) {
    const auto costs = find("gdSpiderData", {}).list();
    if (costs.empty()) Log::info("allcnt = 0");
    const Value row = find("gdItems", {item});
    if (row && !row["req_level"]) return 0;
    for (const Value& cost : costs)
        if (cost["level"] == orZero(row["req_level"]) && cost["reborn"] == orZero(row["rebornlvl"]))
            return cost["reqgold"];
    return 0;
}

void startSetId(std::string_view table) {
    for (const Key& key : find(table, {}).keys()) setId(key);
    // Has to follow the last key. It is called even if the table is missing or empty.
    setIdEnd();
}

} // namespace parse_prop
