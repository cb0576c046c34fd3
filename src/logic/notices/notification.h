#pragma once

#include "logic/runtime/event.h"
#include "value/global.h"

// The notice registry hears every event first, and tells the player what became of a request, what changed,
// and why a web form did not go out.
namespace vlnotification {
void on_vl_event(const Event& event);
}

// Names of attributes by their type. The second spells out the lower bounds, the third has an order of its
// own.
inline constinit GameTable attr_type_to_name{"attr_type_to_name"};
inline constinit GameTable fm_attr_type_to_name{"fm_attr_type_to_name"};
inline constinit GameTable xb_attr_type_to_name{"xb_attr_type_to_name"};

// What the core tells and asks. A reload of the logic forgets it.
void setIOSReviewState(bool inReview);
bool getIOSisInReview();
void setSwitchRoleIsHandled(bool byHand);
bool getSwitchRoleIsHandled();

void addTreasure(const Value& item); // an instance id; the core shows what the treasure hunt brought
void clearTreasureList();
std::size_t getTreasureSize();
Value getTreasureItemID(std::size_t index); // from 1

void setArenaExp(std::int64_t exp); // of the last reward; -1 when it raised the level
void clearArenaExp();
std::int64_t getArenaExp();

Value get_type_shop_buy(int reason, const Value& item); // how a shop is paid; nothing when it doesn't sell it
