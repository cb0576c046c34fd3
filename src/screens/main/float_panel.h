#pragma once

#include "logic/notices/float_panel.h"
#include "logic/runtime/screen.h"

class FloatPanel : public Screen {
public:
    using Screen::Screen;
    virtual void setStr(const std::vector<Value>& texts) = 0; // fills the placeholders of the question
    virtual void setText(const TextRuns& text) = 0;           // replaces the question of its kind
    virtual void setisneedcolse(bool closes) = 0;             // false: confirming leaves it open
};

// For a question where "no" does nothing.
inline Choice onYes(Callback act) {
    return [act = std::move(act)](bool confirmed) {
        if (confirmed) act();
    };
}

// Opens a question in `parent`. `choice` is called with true for yes and false for no, but not when the
// player closes the dialog in another way.
FloatPanel& openFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});

// The same, but confirms at once if the player has ticked "don't ask again" for this question.
void showFloatPanel(Node& parent, int kind, Choice choice = {}, const std::vector<Value>& texts = {});
