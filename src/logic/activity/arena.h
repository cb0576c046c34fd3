#pragma once

#include "value/value.h"

#include <optional>

// The cross-server arena: its tiers, and its rankings as last received by the core.

struct ArenaTier {
    static constexpr int count = 20;
    static std::optional<ArenaTier> ofScore(std::int64_t score);

    int number = 0; // the lowest is 0

    Value row() const;
    std::string name() const { return row()["name"].text(); }
    std::int64_t lowestScore() const { return row()["min"].num(); }
    int stars() const { return static_cast<int>(row()["star"].num()); }
    std::string emblem() const;
};

std::int64_t arenaScore();
ArenaTier ownArenaTier();                                     // the lowest if no tier includes the score
std::string g_dan_name_by_danIntegration(std::int64_t score); // "" if no tier includes the score

inline constexpr int arenaListOfAll = 1101, arenaListOfServer = 1102;
namespace ArenaField {
inline constexpr int Place = 0, Name = 2, Server = 4, Job = 5, Score = 6;
}
Value arenaRankRewards(int type); // by place

Value g_pvp_rank_data_getItem(int type, int row); // a table by field; empty if the row is missing
int g_pvp_rank_data_Size(int type);               // the number of rows before the first gap

// For the core.
void g_pvp_rank_data_clear(int type);
void g_pvp_rank_setVision(int type, std::int64_t version = 0);
std::int64_t g_pvp_rank_data_getVision(int type);
void g_pvp_rank_data_addIntData(int type, int row, int field, std::int64_t value);
void g_pvp_rank_data_addStrData(int type, int row, int field, const std::string& text);
