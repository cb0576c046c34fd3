#pragma once

#include "logic/notices/float_panel.h"
#include "logic/runtime/screen.h"

// The confirm dialog. `kind` is always a row of gdTips, which has the question and the buttons, and `texts`
// fill the placeholders of the question.
class FloatPanel : public Screen {
public:
    using Screen::Screen;
    virtual void setStr(const std::vector<Value>& texts) = 0; // fills the placeholders of the question
    virtual void setText(const TextRuns& text) = 0;           // replaces the question of its kind
    virtual void setisneedcolse(bool closes) = 0;             // false: confirming leaves it open
};

// Opens the dialog in `parent`. `choice` is called with true for yes and false for no, but not when the
// player closes the dialog in another way.
FloatPanel& openFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});

// The same, but confirms at once if the player has ticked "don't ask again" for this question. For the core;
// screens use `askFirst`.
void showFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});

// For a question where "no" does nothing.
inline Choice onYes(Callback act) {
    return [act = std::move(act)](bool confirmed) {
        if (confirmed) act();
    };
}

// Whether the player has ticked "don't ask again" for the same kind and texts.
bool isSilenced(int kind, const std::vector<Value>& texts = {});

// Calls `act` when the player confirms, or at once if the question is silenced.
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

// Tells the player that the ingots don't suffice, and opens the recharge screen on a yes.
void offerRecharge(Node& opener);
Node& askThenOpenRecharge(Node& opener); // the same, but either answer opens the recharge screen
// Asks that question when the player can't pay: `if (canPayIngots(*this, price)) buy();`
bool canPayIngots(Node& opener, std::int64_t price);

// The same test without a question: if the ingots don't suffice, it opens the recharge screen at once.
enum class LowIngots { Toast, Silent };
bool hasIngots(std::int64_t price, LowIngots notice = LowIngots::Toast);
