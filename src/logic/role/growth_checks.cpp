/*
 * Answers whether the player can improve, activate or claim something right now, one check per
 * feature. Most checks first ask whether the feature is open, then compare the player's properties
 * and item counts with a table row. That row is the current one or the next one depending on the
 * table, and some checks need both. Features with several parts run a helper over the part numbers
 * and stop at the first that succeeds. The results aren't stored, so each call reflects the state
 * at that moment.
 */
#include "logic/role/growth_checks.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/war_soul.h"
#include "logic/events/event_counter.h"
#include "logic/events/reward_track.h"
#include "logic/events/server_days.h"
#include "logic/items/item_marks.h"
#include "logic/items/item_store.h"
#include "logic/items/legend_slot.h"
#include "logic/role/achievements.h"
#include "logic/role/five_element.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/role/treasures.h"
#include "logic/skills/skill_records.h"
#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"

#include <algorithm>
#include <ranges>

using namespace EntityProp;
using namespace Treasures;
using CommonFunc::getItemCount;
using gdGame::getFunctionIsOpen;
using HeroData::getProp;

namespace {

using std::ranges::any_of;
using std::views::iota;

constexpr int wingMaterial = 51008;

struct WingTrack {
    int level; // a property of the player
    const GameTable* steps;
    const char* limit;
    int opensAt; // the level of the wings that unlocks it
};
// The order matters: g_function_guangyi_cuilian_IndexType picks a row by its number, counted from
// 1.
constexpr WingTrack wingTracks[] = {
    {attr_zhuhun_lvl, &gdWingRefineZhuhun, "zhuhunMaxLvl", 5},
    {attr_juhun_lvl, &gdWingRefineJuhun, "juhunMaxLvl", 7},
    {attr_ninghun_lvl, &gdWingRefineNinghun, "ninghunMaxLvl", 9},
};

struct RewardedGrowth {
    int level;                 // a property of the player
    const GameTable* treasure; // its rank at that level counts; if null, the level itself does
    int event;                 // counts the claimed rewards
};
// The position is the track number, counted from 1, which is also the key of the rewards in
// gdOpenServerData.
constexpr RewardedGrowth rewardedGrowths[] = {
    {attr_treasure_lv_shield, &gdShield, 10679},
    {attr_treasure_lv_bloodjade, &gdBloodJade, 10680},
    {attr_treasure_lv_dragonsoul, &gdDragonSoul, 10681},
    {attr_achievement_medal_level, nullptr, 10682},
    {attr_wing_level, nullptr, 10683},
};

// Takes the level first, while roleHasBoth takes the rebirths first.
bool isReached(const Value& level, const Value& rebirths) { return roleHasBoth(rebirths.num(), level.num()); }

bool canImproveLegend(int slot) { return LegendSlot{slot}.canImprove(); }

bool canImproveElement(int type) {
    return FiveElement{type}.canActivate() || FiveElement{type}.hasRedPoint();
}

bool canImproveArtifact(int artifact) {
    // An artifact at star 0 is treated as star 1, so its next row is star 2.
    const std::int64_t star = std::max<std::int64_t>(1, getProp(attr_artifact_level_start + artifact - 1));
    const Value next = gdArtifactData[artifact][star + 1];
    const std::int64_t needed = next["reqitemcnt"].num();
    // The count has to be positive, or a row that asks for 0 items would pass with an empty bag.
    return needed > 0 && getItemCount(next["reqitemsid"].num()) >= needed &&
           isReached(next["reqlvl"], next["reqreborn"]);
}

} // namespace

bool g_function_guangyi_jihuo() {
    return getFunctionIsOpen("main_guang_yi") && getProp(attr_wing_level) == 0 &&
           getProp(attr_client_data_jhsj) <= 0;
}

bool g_function_guanyi_shengji() {
    const std::int64_t level = getProp(attr_wing_level);
    const Value next = gdWings[level + 1];
    // The costs stand in the row of the level to be reached. At g_WingsMaxOpenLv the answer is no,
    // whatever the player owns.
    return getFunctionIsOpen("main_guang_yi") && level < g_WingsMaxOpenLv &&
           getItemCount(wingMaterial) >= next["itemcnt"].num() && getProp(attr_money) >= next["gold"].num();
}

// iota leaves out its end, so this covers the numbers 1 to 3.
bool g_function_guangyi_cuilian() { return any_of(iota(1, 4), g_function_guangyi_cuilian_IndexType); }

bool g_function_guangyi_cuilian_IndexType(int number) {
    // The number is used as an array index below, so others have to be turned away first.
    if (number < 1 || number > 3) return false;
    const WingTrack& track = wingTracks[number - 1];
    const std::int64_t wings = getProp(attr_wing_level), level = getProp(track.level);
    const Value next = (*track.steps)[level + 1];
    // A row without a count asks for 1 item; with 0 the check would pass for a player who has
    // none.
    const std::int64_t needed = next["itemcnt"].isNothing() ? 1 : next["itemcnt"].num();
    // The level of the wings opens the track and also sets its limit. If the limit is 3, a track
    // at level 2 can rise and one at level 3 can't.
    return wings >= track.opensAt && level < gdWingRefineMaxLimit[wings][track.limit].num() &&
           getItemCount(next["itemid"].num()) >= needed;
}

bool g_function_zhuansheng_shengji() {
    if (!getFunctionIsOpen("main_zhuan_sheng")) return false;
    const Value rows = gdRoleReborn[HeroData::getJob()], now = rows[roleRebirths()];
    const std::int64_t cultivation = now["req_xiuwei"].num(), level = now["req_lvl"].num();
    // The requirements come from the row of the current rebirths; the next row only has to exist.
    // After 2 rebirths, row 2 sets the price and row 3 proves that there is a third.
    return rows[roleRebirths() + 1] && cultivation > 0 && level > 0 &&
           getProp(attr_xiuwei_value) >= cultivation && HeroData::getLevel() >= level;
}

bool g_function_neigong_shengji() {
    if (!getFunctionIsOpen("main_nei_gong")) return false;
    // Level 0 is read as level 1, so the price comes from the first level's row.
    const std::int64_t level = std::max<std::int64_t>(1, getProp(attr_neigong_lvl));
    const std::int64_t needed = gdNeiGongUpgrade[level]["exp"][jobLetter(HeroData::getJob())].num();
    // The experience has to exceed the price: 500 of 500 isn't enough, 501 is.
    return gdNeiGongUpgrade[level + 1] && needed > 0 && getProp(attr_neigong_exp) > needed;
}

bool g_function_jineng_shengji() {
    return getFunctionIsOpen("ji_neng") &&
           any_of(gdPlayerSkill[HeroData::getJob()].list(), [](const Value& row) {
               // The result is not just a flag: it is passed on as the id of the skill to upgrade.
               const std::int64_t learned = CommonFunc::isSkillLearned(row[1].num());
               return learned && isSkillUpgradable(learned);
           });
}

bool isSkillUpgradable(std::int64_t skill) {
    const Value row = gdSkills[skill], next = gdSkills[skill + 1];
    // The last digit of a skill id is its level and the next id is the next level, so 1013 is
    // level 3 and leads to 1014. The books are listed in the current row, the requirements in the
    // next.
    if (skill % 10 >= topSkillLevel || getItemCount(row["skillbook"].num()) <= 0) return false;
    // During a breakthrough the second kind of book is needed as well as the first.
    if (isInBreakthrough(skill) && getItemCount(row["skillbook2"].num()) < row["skillbook2_cnt"].num())
        return false;
    const std::int64_t level = next["reqlvl"].num(), rebirths = next["reborn"].num();
    // Either requirement is enough, and one of 0 counts as absent. With level 80 and 0 rebirths in
    // the row, a player of level 79 fails instead of passing through the 0. If both are 0, the
    // answer is no.
    return (level && HeroData::getLevel() >= level) || (rebirths && roleRebirths() >= rebirths);
}

bool g_is_PEquip_up() {
    return g_get_openServer_time() >= 7 && getFunctionIsOpen("legend_equipment") &&
           any_of(iota(1, 11), canImproveLegend);
}

bool g_function_shengxiaomedal_equip_fast() {
    return isMedalWaiting(ItemProp::Player_Bag_Start, ItemProp::Player_Bag_End);
}

// Both ends belong to the range, so passing the same position twice checks a single place. Medals
// that ask for more rebirths than the player has are skipped before the upgrade flag is looked up.
bool isMedalWaiting(int first, int last) {
    return any_of(gdUserItem.items(), [=](const ItemPtr& item) {
        const Value row = gdItems[item->sid];
        return item->position >= first && item->position <= last && row["cate"].num() == zodiacMedal &&
               row["rebornlvl"].num() <= roleRebirths() &&
               g_is_add_bag_shengxiaomedal_up_flag_png(static_cast<int>(item->sid));
    });
}

bool g_function_wuxing_jihuo_shengji() {
    // Elements count from 0, unlike the other parts checked here. One that can be activated counts
    // as well as one that can be raised.
    return getFunctionIsOpen("wu_xing") && any_of(iota(0, 5), canImproveElement);
}

bool g_function_xueyu_jihuo_shengji() {
    return getFunctionIsOpen("baowu_xue_yu") && bloodJade.isOwned() && bloodJade.canRise();
}
bool g_function_shendun_jihuo_shengji() {
    return getFunctionIsOpen("baowu_shen_dun") && shield.isOwned() && shield.canRise();
}
bool g_function_longxin_jihuo_shengji() {
    return getFunctionIsOpen("baowu_long_xin") && dragonSoul.isOwned() && dragonSoul.canRise();
}
// Ownership isn't asked separately here, so canRise decides alone once the feature is open.
bool g_function_qilinbi_jihuo_shengji() { return getFunctionIsOpen("strongarm") && kilinArm.canRise(); }

bool g_function_shenqi_shengji() {
    if (!getFunctionIsOpen("artifacts")) return false;
    // The event's id is itself looked up in a table. Its y value records the active artifacts, and
    // isClaimed serves to test whether an artifact is marked in it, not whether a reward was
    // taken.
    const std::int64_t active = eventCounter(static_cast<int>(gdEventAbbr["sqjh"].num())).y;
    return any_of(iota(1, 11),
                  [=](int artifact) { return isClaimed(active, artifact) && canImproveArtifact(artifact); });
}

bool g_function_chengjiu() { return getFunctionIsOpen("cheng_jiu") && isAnyAchievementClaimable(); }

bool g_function_xunzhang_jihuo_shengji() {
    if (!getFunctionIsOpen("cheng_jiu") || !getFunctionIsOpen("guanzhi")) return false;
    const SealStar seal = SealStar::held();
    // A seal that isn't activated yet counts at once, without a look at score, level or money.
    if (seal.level == 0 && seal.star == 0) return true;
    // isFull and isLast are ruled out before next() is used. From level 3, star 10 the
    // requirements are those of level 4, star 1.
    return !seal.isFull() && !seal.isLast() && getProp(attr_achievement_integral) > 0 &&
           seal.next().isAffordable();
}

bool g_function_Cape_jihuo_shengji() {
    // The cape depends on a full seal. After that, either not owning it or being able to raise it
    // is enough.
    return SealStar::held().isFull() && (!cape.isOwned() || cape.canRise());
}

bool g_function_zhanhun_jihuo_shengji() {
    if (!getFunctionIsOpen("warsoul")) return false;
    const UserHeroPtr hero = g_user_hero_get_by_num(1);
    // Without a hero there is something to do, so the answer is yes. It also ends the function
    // before the hero's data is read.
    if (!hero) return true;
    const std::int64_t needed = gdWSUpdateStar[hero->exdata[attr_jingmai_level] + 1].num();
    // A price of 0 or less never passes, and neither does a hero without HP.
    return needed > 0 && hero->exp >= needed && hero->cbtdata[Combat::prop_HP] > 0;
}

bool g_function_zhanhun_xilian_shengji() {
    constexpr int levels = 15;
    const UserHeroPtr hero = g_user_hero_get_by_num(1);
    const std::int64_t level = hero->exdata[attr_hero_apt_lvl];
    const Value row = gdWSUpdAptitude[level], next = gdWSUpdAptitude[level + 1];
    // The pills are priced in the row of the current level, but the level that the hero needs is
    // in the next row. At aptitude 4, row 4 gives the cost and row 5 the needed level.
    return getFunctionIsOpen("ws_aptitude") && hero->cbtdata[Combat::prop_HP] > 0 && level < levels && row &&
           next && hero->exdata[attr_jingmai_level] >= next["need_ws_lvl"].num() &&
           getItemCount(aptitudePill) >= row["apt_cost"].num();
}

// Track numbers outside the table give an empty result. For tracks with a treasure the level is
// translated to its rank, so rewards depend on ranks there and on plain levels elsewhere.
GrowthRewards growthRewards(int track) {
    if (track < 1 || track > std::ssize(rewardedGrowths)) return {};
    const auto [property, treasure, event] = rewardedGrowths[track - 1];
    const std::int64_t level = getProp(property);
    return {treasure ? (*treasure)[level]["rank"].num() : level, eventCounter(event).x, treasure, event};
}

bool g_function_tjhk_lingqu_OsActivity(int track) {
    const GrowthRewards growth = growthRewards(track);
    // The keys of the table are the tiers. With 3 reached and tiers 1 and 2 claimed, tier 3 makes
    // this true; tier 4 is still out of reach.
    return any_of(gdOpenServerData["tjhk"][track].keys(), [&](const Key& tier) {
        return tier.number() <= growth.reached && !isClaimed(growth.claimed, static_cast<int>(tier.number()));
    });
}

bool g_function_tjhk_lingqu_OsActivity_all() {
    // The server check comes first, so no track is looked at while it fails.
    return checkServerBegin7(13) && any_of(iota(1, 5), g_function_tjhk_lingqu_OsActivity);
}
