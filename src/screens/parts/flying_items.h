#pragma once

#include "engine/node.h"
#include "logic/items/reward.h"

// Positions are in the coordinates of the page's layout, or of `page` itself when it isn't a screen.
struct Flight {
    Point from;          // start of the first item; the others start to its right
    Point to{-246, 630}; // the portrait, seen from a page of an event window
    float step = 88;
    Node* owner = nullptr; // the items are removed with it; null: the page
    double slower = 0;     // item k, counted from 1, flies k times this many seconds longer
    double lasts = 2.8;
};

// Lets received items fly away, shrinking and fading: `flyItems(*this, items, {.from = {388, 144}})`.
void flyItems(Node& page, const std::vector<Reward>& items, const Flight& flight);

// The owner to use for a page that its window may replace during the flight: the page's parent. A page that
// isn't inside another screen is its own owner.
Node& flightOwner(Node& page);
