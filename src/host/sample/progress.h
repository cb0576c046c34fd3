#pragma once

// What the player does counts for the daily tasks, the goals of the first days and the achievements.

#include <cstdint>

struct Activity;
struct Request;

void countRequest(const Request& request); // after no rule has refused anything
void countVictory(const Activity& activity);
enum class Prey { Monster, Elite, Boss };
void countKills(Prey prey, std::int64_t number = 1);
void countCoins(std::int64_t amount);
