#pragma once

#include "core/enums.h"
#include "core/tables.h"

// A treasure whose level the player can raise after collecting enough experience for it. Levels are shown as
// stars, and ten of them make a rank.
struct RankedTreasure {
    int kind;             // the server's number for it
    int level, collected; // player properties
    const GameTable &levels, &attributes;

    std::int64_t heldLevel() const; // 0 until it is activated
    std::int64_t needed() const;    // for the next level; 0 at the top
    bool isOwned() const { return heldLevel() > 0; }
    bool canRise() const;
};

inline constexpr int starsOfRank = 10;

// clang-format off
namespace Treasures {
using namespace EntityProp;
inline constexpr RankedTreasure
    bloodJade   {1, attr_treasure_lv_bloodjade,  attr_treasure_exp_bloodjade,  gdBloodJade,  gdBloodJadeAttr},
    shield      {2, attr_treasure_lv_shield,     attr_treasure_exp_shield,     gdShield,     gdShieldAttr},
    officialSeal{3, attr_treasure_lv_guanzhi,    attr_treasure_exp_guanzhi,    gdGuanzhi,    gdGuanzhiAttr},
    dragonSoul  {4, attr_treasure_lv_dragonsoul, attr_treasure_exp_dragonsoul, gdDragonSoul, gdDragonSoulAttr},
    kilinArm    {5, attr_treasure_lv_kilin,      attr_treasure_exp_kilin,      gdKilin,      gdKilinAttr},
    cape        {6, attr_treasure_lv_cape,       attr_achievement_integral,    gdCape,       gdCapeAttr};
} // namespace Treasures
// clang-format on

std::string numeralText(std::int64_t number); // "一" to "十九", otherwise ""
