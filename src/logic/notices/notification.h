#pragma once

#include "logic/runtime/event.h"
#include "value/global.h"

// The notice registry receives every event before the screens do. It shows toasts for the results of
// requests, for changes, and for web forms that could not be sent.
namespace vlnotification {
void on_vl_event(const Event& event);
}

// Attribute names by type. The second table names the lower ends of ranges explicitly, and the third one
// numbers the types differently.
inline constinit GameTable attr_type_to_name{"attr_type_to_name"};
inline constinit GameTable fm_attr_type_to_name{"fm_attr_type_to_name"};
inline constinit GameTable xb_attr_type_to_name{"xb_attr_type_to_name"};

// Values that the core sets and reads. They are lost when the logic is reloaded.
void setIOSReviewState(bool inReview);
bool getIOSisInReview();
void setSwitchRoleIsHandled(bool byHand);
bool getSwitchRoleIsHandled();

void addTreasure(const Value& item); // an instance id; the core shows the loot of the treasure hunt
void clearTreasureList();
std::size_t getTreasureSize();
Value getTreasureItemID(std::size_t index); // from 1

void setArenaExp(std::int64_t exp); // of the last reward; -1 if it raised the level
void clearArenaExp();
std::int64_t getArenaExp();

// The currency that a shop takes for an item; nothing if it doesn't sell it. The shop's id is `reason` - 510.
Value get_type_shop_buy(int reason, const Value& item);
