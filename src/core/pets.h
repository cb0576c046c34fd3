#pragma once

#include "engine/node.h"

namespace CppUI {
void addPetStaticModel(Node& to, std::int64_t sid, int level);
void showPetSkillTipsPanel(std::int64_t skill, std::int64_t level);
NodePtr createPetBoothPanel(int grade); // 0 to 2
} // namespace CppUI

namespace gdGame {
std::int64_t PetFeedMoney(); // price of the day's first feeding with coins; the nth costs n times as much
std::int64_t PetFeedHonor();
std::int64_t PetFeedGold();
} // namespace gdGame

void addPetSkill(int id, const std::string& icon, const std::string& name);
