#pragma once

#include "logic/runtime/screen.h"

// What happens when the player uses an item: it is refused, opens its own screen, leads to an NPC, asks
// first, or goes to the server. The bag and the character window share these rules, with a few exceptions.
struct ItemUser {
    enum Place { Bag, Character };

    Screen& screen;
    Place place;
    std::int64_t handBookItem = 0; // instance id of the last handbook card that was sent
    NodeRef<> blessingQuestion = {};
};
void useItem(ItemUser& user, std::int64_t iid);
