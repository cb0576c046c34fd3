#pragma once

#include "engine/node.h"

// Asks the question `kind` of gdTips, with `texts` in its placeholders, and calls `act` when the player
// confirms. Calls it at once when the player has ticked "don't ask again" for the same kind and texts.
void askFirst(Node& opener, int kind, Callback act, const std::vector<Value>& texts = {},
              std::optional<Point> onOpener = {});

// The player agrees only to what the question said, but the price or the goods can change while it is open.
// `terms` returns the price, plus the goods or the day if the request doesn't name them. If they have changed
// when the player confirms, `askAgain` is called instead of `act`:
//
//     askFirst(*this, question, ifUnchanged(price, buy, [this] { ask(); }), {price()});
template <class Terms> Callback ifUnchanged(Terms terms, Callback act, Callback askAgain) {
    return [terms, agreed = terms(), act = std::move(act), askAgain = std::move(askAgain)] {
        if (terms() == agreed)
            act();
        else
            askAgain();
    };
}

// Tells the player that the gold isn't enough, and opens the recharge screen on a yes.
void offerRecharge(Node& opener);
Node& leadToRecharge(Node& opener); // the same, but either answer opens the recharge screen
// Asks that question when the player can't pay: `if (canPayGold(*this, price)) buy();`
bool canPayGold(Node& opener, std::int64_t price);

// The same test without a question: if the gold isn't enough, it opens the recharge screen at once.
enum class Poor { IsTold, IsNotTold };
bool hasGold(std::int64_t price, Poor told = Poor::IsTold);
