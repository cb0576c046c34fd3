#pragma once

#include "logic/events/reward_track.h"
#include "logic/runtime/screen.h"
#include "screens/parts/count_down.h"
#include "screens/parts/item_cell.h"
#include "screens/parts/questions.h"

// Building blocks for event pages. They expect the widget names that the pages' layouts use.

// Shows rewards in the slots "Image_item1", "Image_item2" and so on.
enum class SpareSlots { Hidden, Empty };
void showRewards(const Widget& row, const Value& cells, const RewardFields& fields = {},
                 SpareSlots spare = SpareSlots::Hidden);

// Shows "Button_get" if the row can be claimed, otherwise the mark that tells why it can't.
using Claim = std::function<void(Point finger)>;
struct ClaimMarks {
    const char *tooEarly = "Image_cantget", *claimed = "Image_hasget";
};
void showClaim(const Widget& row, const RewardRow& reward, Claim claim, bool glows = true,
               const ClaimMarks& marks = {});

// Shows a reward in a slot. If it can be claimed, it glows and a tap claims it; otherwise a tap opens its
// tip. The slot is emptied first, so the mark must be outside it.
void showChest(Widget& slot, Node& claimedMark, const Reward& item, const RewardRow& row, Callback claim,
               int tip = 0);

// The item in the cell's field for the player's job: z, f or d. Unlike rewardOf, it ignores the cell's type.
Reward rewardForJob(const Value& cell, const char* bound);

// How askToBuy asks whether to buy something for ingots. A player who fails `goldTest` isn't asked.
struct PurchaseQuestion {
    int kind = 153;                                       // a row of gdTips
    std::optional<LowIngots> goldTest = LowIngots::Toast; // none: left to the server
    std::optional<Point> at = {};                         // on the page; none: the usual place of a dialog
};
inline constexpr Point overPage{35, 50};
void askToBuy(Node& page, const Value& price, Callback buy, const PurchaseQuestion& question = {});
