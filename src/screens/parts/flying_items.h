#pragma once

#include "engine/node.h"
#include "logic/items/reward.h"

// Places are in the coordinates of the page's layout, or of whatever else is given as `page`.
struct Flight {
    Point from;          // of the first item; the others stand to its right
    Point to{-246, 630}; // the portrait, seen from a page of an event window
    float step = 88;
    Node* owner = nullptr; // the items end with it; none: the page
    double slower = 0;     // item k, from 1, takes k times this many seconds more
    double lasts = 2.8;
};

// Items that the player got shrink and fade on their way: `flyItems(*this, items, {.from = {388, 144}})`.
void flyItems(Node& page, const std::vector<Reward>& items, const Flight& flight);

// The owner for a page that its window may replace during the flight: what holds it there. A page that was
// opened by itself is its own.
Node& holderOf(Node& page);
