#pragma once

#include "engine/node.h"

// Asks the question `kind` of gdTips, with `texts` in its placeholders, and acts on a yes. It acts at once
// when the player has ticked "don't ask again" for the same kind and texts.
void askFirst(Node& opener, int kind, Callback act, const std::vector<Value>& texts = {},
              std::optional<Point> onOpener = {});

// A yes agrees only to what the question was about, and that can change while it is open. `terms` returns the
// price, and the goods or the day where the request doesn't name them. If they have changed when the player
// confirms, `askAgain` is called instead of `act`:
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

// The question of too little gold, whose yes leads to the recharge screen.
void offerRecharge(Node& opener);
Node& leadToRecharge(Node& opener); // the same, where either answer leads there
// Puts that question when the player can't pay: `if (canPayGold(*this, price)) buy();`
bool canPayGold(Node& opener, std::int64_t price);

// The same test without a question: too little gold opens the recharge screen.
enum class Poor { IsTold, IsNotTold };
bool hasGold(std::int64_t price, Poor told = Poor::IsTold);
