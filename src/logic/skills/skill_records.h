#pragma once

#include <cstdint>
#include <string>
#include <vector>

// Every level of a skill has an id of its own: its family times ten, plus the level.
inline constexpr int topSkillLevel = 8, firstAdvancedSkillLevel = 5;
namespace SkillKind { // `type` in gdSkills
enum : int { Active = 1, Passive = 2, Toggle = 3 };
}

// A skill of the player's job: at the level that is learned, else as gdPlayerSkill lists it.
struct SkillRecord {
    std::int64_t id;
    bool learned;
};

// In the order in which the skills open.
std::vector<SkillRecord> listedSkills();    // learned or not
std::vector<SkillRecord> placeableSkills(); // those of them that are learned
std::vector<SkillRecord> raisableSkills();  // learned, with some that no list shows

// As notices of the server are matched: 171 to 180 belong together.
inline bool isSameSkill(std::int64_t one, std::int64_t other) { return (one + 9) / 10 == (other + 9) / 10; }

std::string skillIcon(std::int64_t skill); // "" when it has none
bool isInBreakthrough(std::int64_t skill); // the last exp of a level takes a second material
