#pragma once

#include "engine/node.h"

// What the server can take from the role at any time, also while a screen shows it.

void loseOneThing(std::size_t roll); // a skill, an item, a pet, a mail, the companion or the guild

// Clears the lists that the server sends again after a lost connection. The result fills them again.
Callback loseAllLists();
