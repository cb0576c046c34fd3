#pragma once

#include "engine/node.h"

// Asks the question `kind` of gdTips, with `texts` in its placeholders, and acts on a yes. It acts at once
// when the player has ticked that question's "don't ask again".
void askFirst(Node& opener, int kind, Callback act, const std::vector<Value>& texts = {},
              std::optional<Point> onOpener = {});

// The question of too little gold, whose yes leads to the recharge screen.
void offerRecharge(Node& opener);
Node& leadToRecharge(Node& opener); // the same, where either answer leads there
// Puts that question when the player can't pay: `if (canPayGold(*this, price)) buy();`
bool canPayGold(Node& opener, std::int64_t price);

// The same test without a question: too little gold opens the recharge screen.
enum class Poor { IsTold, IsNotTold };
bool hasGold(std::int64_t price, Poor told = Poor::IsTold);
