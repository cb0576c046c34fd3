#pragma once

#include "logic/activity/dominate_road.h"
#include "logic/items/reward.h"

std::int64_t giftOfRoadBox(RoadBox box);                // a row of gdGiftPacks
std::vector<Reward> itemsOfRoadGift(std::int64_t gift); // for the player's class

std::int64_t sweepsOfRoad(); // that the player has in all, with those of the VIP level
std::int64_t minionsOfStage(RoadStage stage);
