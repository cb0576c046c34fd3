#pragma once

#include "logic/notices/float_panel.h"
#include "logic/runtime/screen.h"

class FloatPanel : public Screen {
public:
    using Screen::Screen;
    virtual void setStr(const std::vector<Value>& texts) = 0; // fills the placeholders of the question
    virtual void setText(const TextRuns& text) = 0;           // another question than its kind's
    virtual void setisneedcolse(bool closes) = 0;             // false: confirming leaves it open
};

// For a question whose no does nothing.
inline Choice onYes(Callback act) {
    return [act = std::move(act)](bool confirmed) {
        if (confirmed) act();
    };
}

// Asks the player. The dialog stands in `parent` and calls back with the button that was tapped; closing it
// any other way calls nothing.
FloatPanel& openFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});

// The same, but confirms at once when the player asked not to be asked about this again.
void showFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});
