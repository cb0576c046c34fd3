/*
 * Builds the lists of the job's skills and looks up their icons and experience. The three lists
 * share readSkills and differ in the ids they drop and in whether unlearned skills stay. It sorts
 * the base ids first and swaps in the learned ids afterwards, so a skill keeps its place when its
 * level rises.
 */
#include "logic/skills/skill_records.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/tables/id_sets.h"

#include <algorithm>

namespace {

constexpr IdSet neverRaised{170, 270, 370, 3100, 3101};
constexpr IdSet unlisted{{100, 109}, 170, 270, 370, 570, 670, {3100, 3101}};

enum class Unlearned { Stay, Go };

std::vector<SkillRecord> readSkills(const IdSet& dropped, Unlearned unlearned) {
    std::vector<std::int64_t> bases;
    for (const Value& row : gdPlayerSkill[HeroData::getJob()].list()) bases.push_back(row[1].num());
    // Stable, because a notification finds the row of its skill by position.
    std::ranges::stable_sort(bases, {}, [](std::int64_t base) {
        // The pair compares reborn first: reborn 0 with level 80 comes before reborn 1 with level
        // 10.
        return std::pair(gdSkills[base]["reborn"].num(), gdSkills[base]["reqlvl"].num());
    });
    std::vector<SkillRecord> records;
    for (const std::int64_t base : bases) {
        const std::int64_t learned = CommonFunc::isSkillLearned(base), id = learned ? learned : base;
        // The set is tested against the id that goes into the record, which is the learned one if
        // there is one.
        if (!dropped(id) && (learned || unlearned == Unlearned::Stay)) records.push_back({id, learned != 0});
    }
    return records;
}

} // namespace

std::vector<SkillRecord> listedSkills() { return readSkills(unlisted, Unlearned::Stay); }
std::vector<SkillRecord> placeableSkills() { return readSkills(unlisted, Unlearned::Go); }
std::vector<SkillRecord> raisableSkills() { return readSkills(neverRaised, Unlearned::Go); }

std::string skillIcon(std::int64_t skill) {
    const std::string icon = gdSkills[skill]["icon"].text();
    return icon.empty() || icon == "0" ? "" : "skill_" + icon + ".png";
}

bool isInBreakthrough(std::int64_t skill) {
    constexpr int margin = 3000;
    // With a target of 10000 this is true from 7000 on; with a target of 3000 or less, from 0.
    return HeroData::getSkillExp(skill) >= gdSkills[skill]["tgtexp"].num() - margin;
}
