// The events of a server on its fourth day: the sample role's progress in them, and its claims.
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/events/merged_server_events.h"
#include "logic/events/open_server_events.h"
#include "logic/runtime/store.h"

#include <algorithm>
#include <span>

namespace {

using namespace EntityProp;
using namespace WorldProp;

const SampleData youngServer([](Host& host) {
    // Puts the start 62 hours back. By calendar date that is three days ago as long as the clock
    // shows less than 14:00, which makes today the fourth day.
    gdvorlen::set_data("activity", "world_begin_time",
                       static_cast<std::int64_t>(host.worldTime) - 3 * Seconds::day + 10 * Seconds::hour);

    // Rewards already given out to the whole server, as pairs of a world property and its count.
    // An offset such as + 1 reaches the neighbouring property.
    constexpr int handedOut[][2] = {{prop_os_fight_lvl_1, 1000},   {prop_os_fight_lvl_1 + 1, 412},
                                    {prop_os_fight_lvl_1 + 2, 37}, {prop_os_fight_hero_lvl_1, 96},
                                    {prop_ns_fight_wing_1, 300},   {prop_ns_fight_gjjj_1, 12},
                                    {tjjj_reward_begin, 88},       {prop_world_vip_cnt, 63}};
    for (const auto& [property, count] : handedOut) setWorldData(property, count);
});

const SampleData ownEvents([](Host&) {
    // Mixes progress, such as the amount recharged, with marks of what has been claimed, so that
    // the panels show rows in different states.
    constexpr int own[][2] = {{attr_wing_level, 2},
                              {attr_os_fight_wing_hasget, 1},
                              {attr_treasure_lv_guanzhi, 2},
                              {attr_os_fight_recharge_cnt, 680},
                              {attr_os_fight_recharge_hasget, 1},
                              {attr_gold_used, 150},
                              {openserver_lxcz_reward_status, 2},
                              {attr_archive_lvl_begin + 2, 2},
                              {attr_archive_lvl_begin + 3, 1}};
    for (const auto& [property, value] : own) setProp(property, value);
    setCounter({EID::lxcz}, 2);
    setCounter({EID::lxcz, 'z'}, 1);
    setCounter({EID::dbcz}, 1);
    // One throw of the dice board is already used, which leaves one less of the free ones.
    setCounter({EID::richtz}, 1);
});

struct Claims {
    int kind;
    // Refers to the track without owning it, so the track has to live as long as the rules do.
    const RewardTrack& rewards;
    int claimed; // the property that marks claimed rows
};
// The request names a row by its kind, not by its place here, so gaps are fine: kinds 5 and 11 are
// refused. Kinds 9 and 12 mark their claims in the same property, so a claim under one also shows
// under the other.
const Claims openServerClaims[] = {
    {2, levelRace, attr_os_fight_lvl_hasget},
    {3, heroLevelRace, attr_os_fight_hero_lvl_hasget},
    {4, wingRace, attr_os_fight_wing_hasget},
    {6, officialRanks, attr_os_fight_gjjj_hasget},
    {7, dragonSoulRanks, attr_os_fight_lxjj_hasget},
    {8, gemLevels, attr_os_fight_hsjj_hasget},
    {9, totalRecharge, attr_os_fight_recharge_hasget},
    {10, dominateRoadRace, attr_os_fight_tgjj_hasget},
    {12, mergedRecharge, attr_os_fight_recharge_hasget},
};
// Numbered apart from the table above, as another function asks for them. The wing, hero and soul
// races share their claim properties with kinds 4, 3 and 8 there.
const Claims mergedRaces[] = {
    {1, mergedEnhancementRace, attr_os_fight_qhjj_hasget}, {2, mergedWingRace, attr_os_fight_wing_hasget},
    {3, mergedHeroRace, attr_os_fight_hero_lvl_hasget},    {4, mergedSoulRace, attr_os_fight_hsjj_hasget},
    {5, mergedElementRace, attr_os_fight_wxjj_hasget},     {6, mergedArtifactRace, attr_os_fight_sqjj_hasget},
};

// The returned rule keeps a view of the table, not a copy. The table must outlive it, as the
// static arrays above do.
Rule byKind(std::span<const Claims> kinds) {
    return [kinds](const Request& request) {
        const auto claims = std::ranges::find(kinds, request.x, &Claims::kind);
        // An unknown kind is refused before the iterator is used. The request's y then names the
        // row within the track.
        require(claims != kinds.end(), Refused::NothingToClaim);
        claimRow(claims->rewards, request.y, claims->claimed);
    };
}

void claimGoal(const Request& request) {
    // Comes first, because a refused claim must not raise the server's count below.
    claimRow(handbookGoals, request.x, Counter{static_cast<int>(gdEventAbbr["tjjj"].num())});
    // Three goals share one world property, each with its own slot. Row 5 becomes goal 4, which is
    // slot 1 of the property after tjjj_reward_begin.
    const int goal = static_cast<int>(request.x) - 1, handedOut = tjjj_reward_begin + goal / 3;
    setWorldData(handedOut, getWorldData(handedOut, goal % 3) + 1, goal % 3);
}

void claimSingleRecharge(const Request& request) {
    // Kept in a variable because the iterator found below points into it until the rewards are
    // given.
    const std::vector<RewardRow> tiers = singleRecharges.rows();
    const auto tier = std::ranges::find(tiers, request.x, &RewardRow::number);
    // The order of the two conditions matters: the tier may be read once it is known to exist.
    require(tier != tiers.end() && tier->isReached(), Refused::NothingToClaim);
    // Marks the tier as claimed before the rewards go out.
    claimTier(Counter{EID::dbcz, 'y'}, request.x);
    giveRewards(singleRechargeRewards(*tier));
}

void buyFashion(const Request&) {
    // The property is set to 1 after payment, so the set can be bought once.
    require(HeroData::getProp(attr_ms_buy_fashion) != 1, Refused::AtLimit);
    pay(ingots, 39800);
    setProp(attr_ms_buy_fashion, 1);
    giveReward({50539, 1, true});
    // One item is the same for everybody, the other depends on the gender: 50538 for 2, 50537
    // otherwise.
    giveReward({HeroData::getGender() == 2 ? 50538 : 50537, 1, true});
}

// Tracks with a kind go through byKind, while the others have a function of their own. The daily
// recharges and the spending tracks use the same claim counters before and after a merge.
const FunctionRule rules[] = {
    {FuncProp::OpenServerActivityNew, byKind(openServerClaims)},
    {FuncProp::hhjj_get_reward, claimsRow(guildRace, Counter{EID::guild_compete})},
    {FuncProp::lxcz_get_reward, claimsRow(dailyRecharges, Counter{EID::lxcz, 'z'})},
    {FuncProp::ljxf_get_reward, claimsRow(totalSpending, Counter{EID::ljxf, 'y'})},
    {FuncProp::tjjj_get_reward, claimGoal},
    {FuncProp::singleRecharge, claimSingleRecharge},
    {FuncProp::merge_merge_activity, byKind(mergedRaces)},
    {FuncProp::merge_lxcz_get_reward, claimsRow(mergedDailyRecharges, Counter{EID::lxcz, 'z'})},
    {FuncProp::merge_ljxf_get_reward, claimsRow(mergedSpending, Counter{EID::ljxf, 'y'})},
    {FuncProp::buy_fashion, buyFashion},
};

// Each entry names a panel and, separated by spaces, the pages inside it. A page can have an entry
// of its own, so PoolingServerPanel leads through MergeServerPanel to MS_wingPanel.
const PagesOf sides[] = {
    {"OpenServerPanel1", "OpenServerPanel OpenRechargePanel"},
    {"OpenServerkhPanel", "OpenqmthPanel"},
    {"OS_meiriPanel", "OpenSeverTHPanel"},
    {"OS_yiyuanPanel", "OpenSeverZKPanel"},
    {"PoolingServerPanel", "MergeServerPanel MergeRechargePanel"},
    {"MergeServerPanel",
     "MS_qianghuaPanel MS_wingPanel MS_herolevelPanel MS_FiveElementsPanel MS_ArtifactPanel"},
    {"MergeRechargePanel",
     "MS_myLeiJiChongZhiPanel MS_myLeiJiXiaoFeiPanel MS_myLXchongzhiPanel MS_mysbjyPanel MS_myszgmPanel"},
    {"OpenqmthPanel", "LXchongzhiPanel"},
    {"OpenSeverTHPanel", "OS_DanbiChongzhiPanel"},
    {"OpenSeverZKPanel", "OS_czxbPanel"},
    {"OpenServerPanel", "OS_tianguanPanel OS_gczPanel LeiJiChongZhiPanel LeiJiXiaoFeiPanel"},
    {"OpenRechargePanel", "OS_mylevelPanel OS_wingPanel OS_herolevelPanel OS_hanghuiPanel OS_tujianPanel"}};
// The situation has to be set before the panel opens, so that it is built for a merged server.
const Way merged{"PoolingServerPanel", {way::in(Situation::MergedServer), way::open("PoolingServerPanel")}};

const Way carnival{"OpenServerkhPanel",
                   {way::in(Situation::MergedServer), way::open("OpenServerkhPanel", 2)}};

// No column lists these pages, so they are shown in place of another page.
Step inColumn(const char* page, const char* placeOf = "OS_mylevelPanel") {
    // Copies both names, since the step runs long after this function has returned.
    return [=](Host& host) {
        Screen& other = reach(host, placeOf);
        // The new page takes the parent and the position of the other one, which is why that one
        // is closed last. If the scene can't be added, the other page is closed all the same.
        if (Screen* shown = addScene(*other.parent(), page)) shown->setPosition(other.position());
        other.close();
    };
}
// The last page belongs to the merged server, so it takes the place of a page from there and not
// of the default one.
const Way unlisted[] = {{"OS_gjjjPanel", {inColumn("OS_gjjjPanel")}},
                        {"OS_lxjjPanel", {inColumn("OS_lxjjPanel")}},
                        {"OS_hsjjPanel", {inColumn("OS_hsjjPanel")}},
                        {"OS_ljczPanel", {inColumn("OS_ljczPanel")}},
                        {"OS_longhunPanel", {inColumn("OS_longhunPanel")}},
                        {"MS_zhuhunPanel", {inColumn("MS_zhuhunPanel", "MS_wingPanel")}}};

} // namespace
