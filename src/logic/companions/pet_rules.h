#pragma once

#include "engine/geometry.h"
#include "logic/companions/user_pet.h"

#include <algorithm>
#include <array>

inline constexpr std::int64_t petCollar = 40053, petRenameCard = 40166;
// The food in a feeding request: one of these, or the property that holds the coins, honour or ingots.
namespace PetFood {
inline constexpr int ManyIngots = 0, Collar = 1, ManyCollars = 2;
}

std::string petName(const UserPet& pet); // the name of its kind if the player hasn't given it one
std::int64_t petHeadItem(const UserPet& pet);
std::string petHeadPicture(const UserPet& pet);

inline int petQuality(int level) { return std::clamp((level - 1) / 20, 1, 5); }
Colour get_pet_quality_color(int level); // for its name

// Twelve stars make a grade.
inline int petGrade(int level) { return level > 0 ? (level - 1) / 12 : 0; }
inline int petStar(int level) { return level > 0 ? (level - 1) % 12 + 1 : 0; }

// Attack, defence, life and magic. Their values depend on the player's job.
struct PetAttribute {
    std::int64_t now, next;
};
std::array<PetAttribute, 4> petAttributes(const UserPet& pet);

std::int64_t sealingPrice(const UserPet& pet);
Value nextEvolution(const UserPet& pet); // a row of gdPetReborn

// How often pets were fed with coins today, and how often they still can be.
std::int64_t coinFeedingsDone();
std::int64_t coinFeedingsLeft();
