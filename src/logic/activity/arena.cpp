/*
 * Finds the tier of gdPVPReward for an arena score, and holds the ranking lists by type. The core
 * fills a list field by field through store, and the getters read from the same map,
 * gdPvpRankData.
 */
#include "logic/activity/arena.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/runtime/startup.h"
#include "value/run.h"
#include "value/text.h"

#include <algorithm>
#include <map>

namespace {

const StartupStep loaded("script/pvp_data_fun");

struct RankList {
    std::int64_t version = 0;
    Value rows = Value::table();
};
Run<std::map<int, RankList>> gdPvpRankData;

// Asking for an unknown type, even from a getter, adds an empty list with version 0.
RankList& listOf(int type) { return (*gdPvpRankData)[type]; }

// A missing row starts as an empty table, so fields can arrive in any order. Setting the row again
// is what adds a new one to the list.
void store(int type, int row, int field, const Value& value) {
    Value fields = g_pvp_rank_data_getItem(type, row);
    fields.set(field, value);
    listOf(type).rows.set(row, fields);
}

} // namespace

// Both bounds are inclusive and the first matching row wins.
std::optional<ArenaTier> ArenaTier::ofScore(std::int64_t score) {
    for (const Key& key : gdPVPReward.value().keys())
        if (const Value tier = gdPVPReward[key]; tier["min"].num() <= score && score <= tier["max"].num())
            return ArenaTier{static_cast<int>(key.number())};
    return {};
}

Value ArenaTier::row() const { return gdPVPReward[number]; }

std::string ArenaTier::emblem() const {
    constexpr const char* groups[] = {"xinxiu",    "xianfeng", "jingying", "yongzhe",
                                      "zhanjiang", "wushuang", "wangzhe"};
    // Three tiers share an emblem: 1 to 3 give index 0, 4 to 6 give 1, and 19 gives 6. Tier 0 also
    // gets index 0, because -1 / 3 rounds towards zero.
    return format("data-a/ui/unplist/bg_pvp_%s.png", groups[std::clamp((number - 1) / 3, 0, 6)]);
}

std::int64_t arenaScore() { return eventCounter(EID::mbkfjjc).x; }
ArenaTier ownArenaTier() { return ArenaTier::ofScore(arenaScore()).value_or(ArenaTier{}); }

std::string g_dan_name_by_danIntegration(std::int64_t score) {
    const auto tier = ArenaTier::ofScore(score);
    return tier ? tier->name() : "";
}

Value arenaRankRewards(int type) {
    return (type == arenaListOfAll ? gdKFRankReward : gdBFRankReward).value();
}

Value g_pvp_rank_data_getItem(int type, int row) {
    const Value fields = listOf(type).rows[row];
    return fields ? fields : Value::table();
}
int g_pvp_rank_data_Size(int type) { return static_cast<int>(listOf(type).rows.length()); }

// Resets the version too, so it has to be set after clearing.
void g_pvp_rank_data_clear(int type) { listOf(type) = {}; }
void g_pvp_rank_setVision(int type, std::int64_t version) { listOf(type).version = version; }
std::int64_t g_pvp_rank_data_getVision(int type) { return listOf(type).version; }
void g_pvp_rank_data_addIntData(int type, int row, int field, std::int64_t value) {
    store(type, row, field, value);
}
void g_pvp_rank_data_addStrData(int type, int row, int field, const std::string& text) {
    store(type, row, field, text);
}
