/*
 * Reads the war soul's state from the companion and the player's buffs anew on each call, and
 * keeps no state itself. The two toast functions share one decision: a war soul with HP left gives
 * no reason, and for one without HP the merge buff picks between two keys. The remaining functions
 * count talents, split a level into stage and star, and pick the joint skill by the player's job.
 */
#include "logic/companions/war_soul.h"

#include "core/enums.h"
#include "logic/role/hero_data.h"

#include <algorithm>
#include <ranges>

using namespace EntityProp;

namespace {
std::string whyNot(const char* merged, const char* dead) {
    // The HP test comes first because a merged war soul fails it too; the merge then only decides
    // which text fits.
    if (!isWarSoulDead()) return "";
    return isWarSoulMerged() ? merged : dead;
}
} // namespace

// Doesn't use hasBuff, because that needs a duration, which this buff may lack.
bool isWarSoulMerged() { return std::ranges::count(HeroData::getBuffs(), Key(mergeBuff)); }
bool isWarSoulDead() { return companion()->cbtdata[Combat::prop_HP] <= 0; }

std::string whyNoTraining() { return whyNot("error_warsoul_merge_notify_up", "error_warsoul_die_notify_up"); }
std::string whyNoWashing() { return whyNot("error_warsoul_merge_notify_xl", "error_warsoul_die_notify_xl"); }

std::int64_t talentIn(int slot) { return companion()->exdata[attr_hero_tslot_beg + slot - 1]; }
int filledTalentSlots() {
    // The end of the range is exclusive, so this asks for slots 1 to 4. A talent number other than
    // 0 counts as true.
    return static_cast<int>(std::ranges::count_if(std::views::iota(1, talentSlots + 1), talentIn));
}

// Rounds up: level 10 gives 19 / 10 = 1, level 11 gives 20 / 10 = 2, and level 0 gives 9 / 10 = 0.
std::int64_t stageOfLevel(std::int64_t level) { return (level + starsInStage - 1) / starsInStage; }
// Subtracting 1 before the remainder and adding it after keeps the tenth star from becoming 0:
// level 10 gives 9 % 10 + 1 = 10, level 11 gives 1.
std::int64_t starOfLevel(std::int64_t level) { return level > 0 ? (level - 1) % starsInStage + 1 : 0; }

// The last row, hit, is the only one with 0 in place of a property.
const std::array<BaseValue, 9> warSoulBaseValues = {{{"生命", "hp", attr_hero_clear_hp},
                                                     {"最小攻击", "min_attack", attr_hero_clear_min_atk},
                                                     {"最大攻击", "max_attack", attr_hero_clear_max_atk},
                                                     {"最小物防", "min_pdef", attr_hero_clear_min_pdef},
                                                     {"最大物防", "max_pdef", attr_hero_clear_max_pdef},
                                                     {"最小魔防", "min_mdef", attr_hero_clear_min_mdef},
                                                     {"最大魔防", "max_mdef", attr_hero_clear_max_mdef},
                                                     {"每秒生命恢复", "hpr", attr_hero_clear_hpr},
                                                     {"命中", "hit", 0}}};

JointSkill jointSkill() {
    if (HeroData::getJob() == 1) return {170, "zhanhun_skill1.png", "skill_zhanshiheji.png"};
    if (HeroData::getJob() == 2) return {270, "zhanhun_skill2.png", "skill_fashiheji.png"};
    // Also the answer for any job number other than 1 and 2.
    return {370, "zhanhun_skill3.png", "skill_daoshiheji.png"};
}
