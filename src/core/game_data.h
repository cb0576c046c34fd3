#pragma once

#include <cstdint>
#include <optional>
#include <string>

// The player's own role, or with `self` false the player who was viewed last.
namespace GameData {
std::string getRoleName(bool self = true);
std::int64_t getRoleId(bool self = true);
int getRoleGender(bool self = true);
std::int64_t getCombatData(int attribute, bool self = true); // a member of Combat
std::string getStoneGrade(bool self = true);                 // grade of the soul stones
void updateStoneArray();                                     // refills gdMyRoleStoneArray
bool isRoleDead();
bool getMyRoleIsInPeaceArea();
bool getHeadNameIsOwned(int title);
bool getHeadNameIsWorn(int title);
struct LevelExp {
    std::int64_t gained, needed; // within the current level
};
LevelExp getRoleCurExp();
struct Cell {
    int x, y;
};
Cell getRolePosition();

// These describe the viewed player only.
int getOtherRoleJob();
int getOtherRoleLevel();
int getOtherRoleReborn();
std::int64_t getOtherRolePKValue();
std::string getOtherRoleExStr(int property); // a member of EntityProp
int getOtherGuildGuangHuanlvl(int halo);     // level of one of the guild's halos, counted from 0
std::optional<int> getOtherRinglvl();        // nothing when the core knows no ring of this player
} // namespace GameData
