#pragma once

#include "logic/events/reward_track.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"

// What the pages of events are put together from. The names of the widgets are those of their layouts.

// Rewards in the slots "Image_item1" and on. A slot without a cell is switched off.
void showRewards(const Widget& row, const Value& cells, const RewardFields& fields = {});

// "Button_get" where a row can be claimed, else the mark that tells why not.
using Claim = std::function<void(Point finger)>;
void showClaim(const Widget& row, const RewardRow& reward, Claim claim, bool glows = true);

// Asks whether to buy, when the player can pay.
void askToBuy(Node& page, std::int64_t price, Callback buy, int question = 153, Poor told = Poor::IsTold);
