/*
 * Defines the events of a newly opened server: their reward tracks, the tests for tabs without a
 * track, and the red points built from both. A track takes its rows from a game table and compares
 * the need of each row with a measure of the player, the guild or the server. Measures return -1
 * where there is nothing to measure, so that a goal of 0 isn't reached by accident.
 * openServerMarks joins the tracks and tests under tab numbers. Some measures and properties are
 * also used by the events after a merge, so a change here can affect those too.
 */
#include "logic/events/open_server_events.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/guild/guild_data.h"
#include "logic/main/main_entry.h"
#include "logic/money/offers.h"
#include "logic/quests/quest_data.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/state/world_data.h"

#include <algorithm>
#include <ranges>

using namespace EntityProp;
using namespace WorldProp;

namespace {

using std::ranges::any_of;
using std::views::iota;

std::function<Value()> openServerList(const char* key) { return listIn(gdOpenServerData, key); }

// Brings rebirths and level into one number, so that a row can be compared with roleLevelWeight.
RowMeasure levelWeightIn(const char* rebirths, const char* level) {
    return [=](const RewardRow& row) { return levelWeight(row.data[rebirths].num(), row.data[level].num()); };
}

// Keeps a reference to the table, so the table has to live as long as the measure.
Measure rankIn(const GameTable& treasure, int level) {
    return [&treasure, level] { return treasure[HeroData::getProp(level)]["rank"].num(); };
}

// Measures only hero number 1, and gives -1 if there is none.
std::int64_t heroLevel() {
    const auto hero = g_user_hero_get_by_num(1);
    return hero ? hero->lvl : -1;
}

std::int64_t guildLevel() {
    return GuildData::hasGuild() ? GuildData::getGuildProp(GuildProp::guild_level) : -1;
}

std::int64_t gemLevelSum() {
    std::int64_t sum = 0;
    // Relies on the sixty gem properties being numbered without gaps.
    for (const int gem : iota(0, 60)) sum += HeroData::getProp(attr_stone_1_equip_1_lv + gem);
    return sum;
}

// A goal counts either the player's cards that have reached a level or those of a colour.
std::int64_t cardsForGoal(const RewardRow& goal) {
    const Value level = goal.data["reqlevel"], colour = goal.data["reqquality"];
    // A goal with neither condition gives -1 instead of 0, which would meet a need of 0.
    if (level.isNothing() && colour.isNothing()) return -1;
    std::int64_t ofLevel = 0, ofColour = 0;
    int property = attr_archive_lvl_begin;
    for (const Value& card : gdArchive.value().list()) {
        // The property moves on for each card, owned or not. If it moved only for owned cards, the
        // levels after a missing card would be read from the wrong property.
        const std::int64_t owned = HeroData::getProp(property++);
        if (owned <= 0) continue;
        ofLevel += !level.isNothing() && owned >= level.num();
        ofColour += !colour.isNothing() && card["color"] == colour;
    }
    // With a single condition the other count is 0, so this picks the right one. With both, it is
    // the larger count and not the number of cards that meet both.
    return std::max(ofLevel, ofColour);
}

// Each world property holds the number of rewards handed out for three goals.
std::int64_t goalsHandedOut(const RewardRow& goal) {
    constexpr std::int64_t (*slots[])(std::int64_t) = {getWorldDataX, getWorldDataY, getWorldDataZ};
    // Goal 5 has index 4, so it is in Y (4 % 3 = 1) of the second property (4 / 3 = 1).
    const int index = goal.number - 1;
    return slots[index % 3](tjjj_reward_begin + index / 3);
}

bool isPackLeft() {
    // The first row of "tehui" sets the number of levels for each pack, so a flag that is still
    // clear in one pack is enough for the mark.
    const auto levels = iota(1, static_cast<int>(gdOpenServerData["tehui"][1]["rewards"].size()) + 1);
    return any_of(iota(1, packCount + 1), [&](int pack) {
        return any_of(levels,
                      [&](int level) { return !isClaimed(HeroData::getProp(packProperty(pack)), level); });
    });
}

bool isBossGroupWaiting() { return claimableBossGroup() != 0; }

bool isLevelGiftWaiting() {
    const std::int64_t taken = HeroData::getProp(attr_get_graduation_gift);
    // Gifts are numbered 1 to 10. One gift not taken is enough, but level 70 and a guild are
    // needed as well.
    return any_of(iota(1, 11), [=](int gift) { return !isClaimed(taken, gift); }) &&
           HeroData::getLevel() >= 70 && GuildData::hasGuild();
}

bool isDailyDealWaiting() {
    return gdOpenServerData["dayily_recharge"] && HeroData::getProp(attr_dayily_recharge) > 0 &&
           HeroData::getProp(attr_dayily_recharge_hasget) <= 0;
}

bool hasWheelTicket() {
    // Tickets exist both as a property and as an item in the bag, and either kind will do.
    return HeroData::getProp(attr_tickets_number) > 0 || CommonFunc::getItemCount(wheelTicket) > 0;
}

bool isInstalmentWaiting() { return any_of(fundInstalments(), &Instalment::isClaimable); }

bool isMysteriousShopOpen() { return OpenQuery().isOpen("mysterious_shop"); }

// Checks one cost by itself, so an item that is listed twice isn't added up.
bool isHeld(const Value& cost) { return CommonFunc::getItemCount(cost["sid"].num()) >= cost["cnt"].num(); }

bool isCardExchangeable() {
    return CommonFunc::getItemCount(cardTicket) > 0 ||
           any_of(iota(1, static_cast<int>(gdBeastCardConvert.value().length()) + 1), canExchangeCards);
}

} // namespace

bool canExchangeCards(int row) {
    // A row whose cost list is empty counts as exchangeable, since no cost is left unpaid.
    if (row != anyCardExchange) return std::ranges::all_of(gdBeastCardConvert[row]["cost"].list(), isHeld);
    // The exchange of any card has no row in the table; one card from the zodiac range is enough,
    // and the end of the range is excluded.
    return any_of(iota(firstZodiacCard, endOfZodiacCards),
                  [](int card) { return CommonFunc::getItemCount(card) > 0; });
}

std::int64_t diceThrowsLeft() {
    const EventCounter given = eventCounter(EID::richcz);
    // With 3 in datax, 3 in the x of richtz, and 2 and 1 in the y and z of richcz, one throw is
    // left: 3 - 3 + 2 - 1.
    return gdEventData[EID::richtz]["datax"].num() - eventCounter(EID::richtz).x + given.y - given.z;
}

// Each throw beyond the end of the list needs as much recharge as the last one in it.
std::int64_t rechargeForThrows(std::int64_t throws) {
    const auto steps = static_cast<std::int64_t>(gdRichManRecharge.value().length());
    const std::int64_t listed = std::min(throws, steps);
    // For a list of 10, 20 and 30, five throws need 2 * 30 for the two beyond the list and 60 for
    // the listed ones, 120 in all. Two throws need only 10 + 20.
    std::int64_t sum = (throws - listed) * gdRichManRecharge[steps].num();
    for (std::int64_t i = 1; i <= listed; ++i) sum += gdRichManRecharge[i].num();
    return sum;
}

const RewardTrack levelRace{
    .window = {checkServerBegin7, 2},
    .list = openServerList("mylevel"),
    .needs = levelWeightIn("reqReborn", "reqLvl"),
    .has = roleLevelWeight,
    .claimed = heroProp(attr_os_fight_lvl_hasget),
    .stockProperty = prop_os_fight_lvl_1,
};
// The race after a merge uses this measure and the same claimed and stock properties.
const RewardTrack heroLevelRace{
    .window = {checkServerBegin7, 3},
    .list = openServerList("herolevel"),
    .needs = field("reqHeroLvl"),
    .has = heroLevel,
    .claimed = heroProp(attr_os_fight_hero_lvl_hasget),
    .stockProperty = prop_os_fight_hero_lvl_1,
};
// The claimed and stock properties are also those of mergedWingRace, so the two races share their
// state.
const RewardTrack wingRace{
    .window = {checkServerBegin7, 4},
    .list = openServerList("wing"),
    .needs = field("reqLvl"),
    .has = heroProp(attr_wing_level),
    .claimed = heroProp(attr_os_fight_wing_hasget),
    .stockProperty = prop_ns_fight_wing_1,
    .pageHasStock = false,
};
const RewardTrack officialRanks{
    .window = {checkServerBegin7, 8},
    .list = openServerList("gjjj"),
    .needs = field("reqGjLvl"),
    .has = rankIn(gdGuanzhi, attr_treasure_lv_guanzhi),
    .claimed = heroProp(attr_os_fight_gjjj_hasget),
    .stockProperty = prop_ns_fight_gjjj_1,
};
const RewardTrack dragonSoulRanks{
    .window = {checkServerBegin7, 9},
    .list = openServerList("lxjj"),
    .needs = field("reqLxLvl"),
    .has = rankIn(gdDragonSoul, attr_treasure_lv_dragonsoul),
    .claimed = heroProp(attr_os_fight_lxjj_hasget),
    .stockProperty = prop_ns_fight_lxjj_1,
};
const RewardTrack gemLevels{
    .window = {checkServerBegin7, 10},
    .list = openServerList("hsjj"),
    .needs = field("reqHsLvl"),
    .has = gemLevelSum,
    .claimed = heroProp(attr_os_fight_hsjj_hasget),
    .stockProperty = prop_ns_fight_hsjj_1,
};
// Has no stock property, unlike the races above.
const RewardTrack dominateRoadRace{
    .window = {checkServerBegin7, 12},
    .list = openServerList("tgjj"),
    .needs = field("reqTgLvl"),
    .has = dominateRoadStars,
    .claimed = heroProp(attr_os_fight_tgjj_hasget),
};
// The progress and the claimed flags are shared with mergedDailyRecharges.
const RewardTrack dailyRecharges{
    .window = {checkServerBegin7, 14},
    .list = openServerList("lxcz"),
    .needs = rowNumber,
    .has = heroProp(openserver_lxcz_reward_status),
    .claimed = eventZ(EID::lxcz),
};
const RewardTrack totalRecharge{
    .window = {checkServerBegin7, 16},
    .list = openServerList("ljcz"),
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_os_fight_recharge_cnt),
    .claimed = heroProp(attr_os_fight_recharge_hasget),
};
const RewardTrack totalSpending{
    .window = {checkServerBegin7, 17},
    .list = openServerList("ljxf"),
    .needs = field("reqLjczCnt"),
    .has = heroProp(attr_gold_used),
    .claimed = eventY(EID::ljxf),
};
const RewardTrack guildRace{
    .window = {checkServerBegin7, 18},
    .list = openServerList("hhjj"),
    .needs = field("level"),
    .has = guildLevel,
    .claimed = eventX(EID::guild_compete),
};
// Counts for the whole server: the measure is a world property and doesn't depend on the player.
const RewardTrack everyoneVip{
    .window = {checkServerBegin7, 19},
    .list = openServerList("all_player_vip"),
    .needs = field("aims"),
    .has = [] { return getWorldDataX(prop_world_vip_cnt); },
    .claimed = eventX(EID::all_player_vip),
};
// Has the same rows and goals as everyoneVip, but a player without a VIP level gets -1 and reaches
// none. The claims are in y instead of x, so the two rewards of a row are taken separately.
const RewardTrack ownVip{
    .window = {checkServerBegin7, 19},
    .list = openServerList("all_player_vip"),
    .needs = field("aims"),
    .has = [] { return HeroData::getProp(attr_vip_level) > 0 ? getWorldDataX(prop_world_vip_cnt) : -1; },
    .claimed = eventY(EID::all_player_vip),
};
// The rewards handed out are looked up goal by goal and belong with the row's "rewardcnt", so
// there is no stock property here.
const RewardTrack handbookGoals{
    .window = {checkServerBegin7, 21},
    .list = openServerList("picture"),
    .needs = field("reqcnt"),
    .hasForRow = cardsForGoal,
    .claimed = [] { return eventCounter(static_cast<int>(gdEventAbbr["tjjj"].num())).x; },
    .handedOut = goalsHandedOut,
    .stock = "rewardcnt",
};
// The need is 1 for each tier, so the tier's own flag in x decides whether it was reached.
const RewardTrack singleRecharges{
    .window = {checkServerBegin7, 29},
    .list = openServerList("dbcz"),
    .needs = [](const RewardRow&) { return 1; },
    .hasForRow = flagOf(eventX(EID::dbcz)),
    .claimed = eventY(EID::dbcz),
    .keepsRedPointWhenClaimed = true,
};
const RewardTrack diceScores{
    .window = {checkServerBegin7, 31},
    .list = [] { return gdRichManScore.value(); },
    .needs = field("score"),
    .has = eventX(EID::richjf),
    .claimed = eventZ(EID::richjf),
    .redPointRows = 5,
};
// The claimed flags are fixed at 0, so no row of this list counts as claimed.
const RewardTrack longhunLevels{
    .list = openServerList("longhun"),
    .needs = field("reqLvl"),
    .claimed = [] { return 0; },
};

Value singleRechargeRewards(const RewardRow& tier) {
    constexpr std::int64_t lastDay = 30;
    // From day 30 on, the last row stays in use: day 45 reads row 30, while day 12 reads row 12.
    const Value group = gdOpenServerData["dbcz_days"][std::min(g_get_openServer_time(), lastDay)];
    // The group may be stored as text or as a number, and the key has to be of the same kind to
    // find the reward.
    return tier.data["reward"][group.isText() ? Key(group.text()) : Key(group.num())];
}

// A track brings its tab number in its window, and the other entries state it. Tab 19 joins two
// tracks in one test because both have that number, and tab 31 also counts dice throws that are
// left. Tabs 1 and 26 are in both lists, so a change to either has to consider both.
const EventMarks openServerMarks{
    .marks =
        {
            {{checkServerBegin7, 1}, isPackLeft},
            levelRace,
            heroLevelRace,
            wingRace,
            {{checkServerBegin7, 5}, isBossGroupWaiting},
            {{atAnyTime, 7}, isLevelGiftWaiting},
            officialRanks,
            dragonSoulRanks,
            gemLevels,
            dominateRoadRace,
            {{atAnyTime, 13}, g_function_tjhk_lingqu_OsActivity_all},
            dailyRecharges,
            totalRecharge,
            totalSpending,
            guildRace,
            {{checkServerBegin7, 19}, [] { return everyoneVip.hasReward() || ownVip.hasReward(); }},
            {{checkServerBegin7, 20}, isDailyDealWaiting},
            handbookGoals,
            {{[](int) { return g_check_is_weekend(); }, 23}, hasWheelTicket},
            {{checkServerBegin7, 24}, isInstalmentWaiting},
            {{checkServerBegin7, 26}, isMysteriousShopOpen},
            {{checkServerBegin7, 28}, isCardExchangeable},
            singleRecharges,
            {{checkServerBegin7, 31}, [] { return diceThrowsLeft() > 0 || diceScores.hasReward(); }},
        },
    .unmarked = {1, 6, 11, 15, 22, 25, 26, 27},
};

std::optional<bool> g_check_openSever_IsVisible(int event) { return openServerMarks.ofTab(event); }

// Without instalments nothing is left to claim, so the button is hidden then too.
bool g_get_os_jjfl_topBtShow() { return !std::ranges::all_of(fundInstalments(), &Instalment::isClaimed); }

std::int64_t dominateRoadStars() {
    std::int64_t stars = 0;
    // Needs the map numbers from zzzl1 to zzzl90 to follow each other. Floors without an event add
    // nothing.
    for (const int floor : iota(MapID::zzzl1, MapID::zzzl90 + 1)) {
        const Value event = gdMaps[floor]["eventid"];
        if (!event.isNothing()) stars += eventCounter(static_cast<int>(event.num())).y;
    }
    return stars;
}

bool g_open_server_has_get(int propsID, int index) { return isClaimed(HeroData::getProp(propsID), index); }

Value luckyWheelTier() {
    const std::int64_t day = calendarDay(serverOpenedAt(), CommonFunc::getWorldTime());
    Value tier;
    for (const Value& row : gdCircleReward.value().list()) {
        // Keeps the row before testing it, so if no row fits the day, the last one is used. With
        // rows for days 1 to 7 and 8 to 14, day 10 and day 20 both get the second. An empty table
        // leaves the tier without a value.
        tier = row;
        if (row["minday"].num() <= day && day <= row["maxday"].num()) break;
    }
    return tier;
}
