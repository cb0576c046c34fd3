/*
 * Fills the skill widgets of a row from the skill table and the player's exp, and sets skill icons
 * for several screens.
 */
#include "screens/skills/skill_row.h"

#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "logic/skills/skill_records.h"

void showSkillProgress(const Node& row, std::int64_t skill) {
    // A label that the layout lacks is skipped, so different rows can share this function.
    const auto write = [&row](const char* name, const std::string& text) {
        if (auto* label = dynamic_cast<Label*>(row.seek(name))) label->setText(text);
    };
    // At the top level there is nothing left to gain, so it shows the last step as complete.
    const bool isTop = skill % 10 == topSkillLevel;
    // The target is taken from the level before: if that one needs 500 exp, the top level shows
    // 500 of 500.
    const std::int64_t target = gdSkills[isTop ? skill - 1 : skill]["tgtexp"].num();
    const std::int64_t exp = isTop ? target : HeroData::getSkillExp(skill);
    write("skillname", gdSkills[skill]["name"].text());
    write("level", std::to_string(gdSkills[skill]["lvl"].num()));
    write("curexp", std::to_string(exp));
    write("maxexp", std::to_string(target));
    auto* bar = dynamic_cast<ProgressBar*>(row.seek("ProgressBar_27"));
    // A target of 0 below the top level would divide by zero, so the bar then stays as it is.
    if (bar && (isTop || target))
        bar->setPercent(isTop ? 100 : 100.0 * static_cast<double>(exp) / static_cast<double>(target));
}

void showSkillIcon(Image& image, std::int64_t skill) {
    if (const std::string icon = skillIcon(skill); !icon.empty()) image.setPicture(icon);
}
