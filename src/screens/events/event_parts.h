#pragma once

#include "logic/events/reward_track.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"

// What the pages of events are put together from. The names of the widgets are those of their layouts.

// Rewards in the slots "Image_item1" and on.
enum class SpareSlots { Hidden, Empty };
void showRewards(const Widget& row, const Value& cells, const RewardFields& fields = {},
                 SpareSlots spare = SpareSlots::Hidden);

// "Button_get" where a row can be claimed, else the mark that tells why not.
using Claim = std::function<void(Point finger)>;
struct ClaimMarks {
    const char *tooEarly = "Image_cantget", *claimed = "Image_hasget";
};
void showClaim(const Widget& row, const RewardRow& reward, Claim claim, bool glows = true,
               const ClaimMarks& marks = {});

// A reward that glows and is claimed by a tap, or else shows its tip. The mark stands beside the slot.
void showChest(Widget& slot, Node& claimedMark, const Reward& item, const RewardRow& row, Callback claim,
               int tip = 0);

Reward rewardForClass(const Value& cell, const char* bound); // under z, f or d, whatever the cell's type

// Asks whether to buy for this much gold, unless the player is found too poor.
struct PurchaseQuestion {
    int kind = 153;                              // in gdTips
    std::optional<Poor> goldTest = Poor::IsTold; // none: that is left to the server
    std::optional<Point> at = {};                // on the page; none: where windows stand
};
inline constexpr Point overPage{35, 50};
void askToBuy(Node& page, const Value& price, Callback buy, const PurchaseQuestion& question = {});
