#pragma once

// The skills of the legend weapon and of the legend armour.
struct LegendSkill {
    int slot, line; // the line of gdLegendGendData
    const char *name, *icon;
};
inline constexpr LegendSkill legendSkills[] = {{1, 1, "嗜血", "data-a/icon/chuanshi_shanghaibuff.png"},
                                               {3, 2, "诅咒", "data-a/icon/chuanshi_mianshangbuff.png"}};

inline const LegendSkill* legendSkillOf(int slot) {
    for (const LegendSkill& skill : legendSkills)
        if (skill.slot == slot) return &skill;
    return nullptr;
}
