#pragma once

#include <cstdint>
#include <string>
#include <vector>

// Each level of a skill has its own id: ten times the number of the skill, plus the level.
inline constexpr int topSkillLevel = 8, firstAdvancedSkillLevel = 5;
namespace SkillKind { // `type` in gdSkills
enum : int { Active = 1, Passive = 2, Toggle = 3 };
}

// A skill of the player's job. The id is that of the learned level, or the one in gdPlayerSkill if the skill
// isn't learned.
struct SkillRecord {
    std::int64_t id;
    bool learned;
};

// Ordered by the level at which the player can learn them.
std::vector<SkillRecord> listedSkills();    // learned or not
std::vector<SkillRecord> placeableSkills(); // only the learned ones of those
std::vector<SkillRecord> raisableSkills();  // learned ones, with some that listedSkills leaves out

// Used to match the server's notifications. Here, 171 to 180 are one skill.
inline bool isSameSkill(std::int64_t one, std::int64_t other) { return (one + 9) / 10 == (other + 9) / 10; }

std::string skillIcon(std::int64_t skill); // "" if it has none
bool isInBreakthrough(std::int64_t skill); // the last 3000 exp of a level cost a second material
