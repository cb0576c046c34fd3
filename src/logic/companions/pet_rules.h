#pragma once

#include "logic/companions/user_pet.h"

#include <algorithm>
#include <array>

inline constexpr std::int64_t PetCollar = 40053, PetRenameCard = 40166;
namespace PetFood { // beside the properties of coins, honour and ingots
inline constexpr int ManyIngots = 0, Collar = 1, ManyCollars = 2;
}

std::string petName(const UserPet& pet); // its own, or that of its kind
std::int64_t petHeadItem(const UserPet& pet);
std::string petHeadPicture(const UserPet& pet);

inline int petQuality(int level) { return std::clamp((level - 1) / 20, 1, 5); }

// Twelve stars make a grade.
inline int petGrade(int level) { return level > 0 ? (level - 1) / 12 : 0; }
inline int petStar(int level) { return level > 0 ? (level - 1) % 12 + 1 : 0; }

// Attack, defence, life and magic, as they count for the player's job.
struct PetAttribute {
    std::int64_t now, next;
};
std::array<PetAttribute, 4> petAttributes(const UserPet& pet);

std::int64_t sealingPrice(const UserPet& pet);
Value comingEvolution(const UserPet& pet); // its row of gdPetReborn

// Of today's feedings with coins.
std::int64_t coinFeedingsDone();
std::int64_t coinFeedingsLeft();
