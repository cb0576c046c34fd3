#pragma once

#include "logic/activity/dominate_road.h"
#include "logic/items/reward.h"

std::int64_t giftOfRoadBox(RoadBox box);                // a row of gdGiftPacks
std::vector<Reward> itemsOfRoadGift(std::int64_t gift); // for the player's job

std::int64_t sweepsOfRoad(); // the total number, including those for the VIP level
std::int64_t minionsOfStage(RoadStage stage);
