#pragma once

#include "engine/widget.h"

// A drop-down list: a button with the current choice, which unfolds the choices below or above it.
class SelfComboBox : public Widget {
public:
    SelfComboBox();

    void addItem(std::string text) { choices.push_back(std::move(text)); }
    void setShowLabel(std::string text); // only changes the text, without choosing a row
    void setShowLabelIndex(int index);   // from 1
    void setDirection();                 // unfolds upward from now on
    void setItemCallBack(std::function<void(int index)> chosen) { onChoice = std::move(chosen); }
    void setLabelStyle(Colour colour = {}, int fontSize = 20);

private:
    void unfold();
    void fold();
    void choose(int index);

    std::vector<std::string> choices;
    std::function<void(int)> onChoice;
    int direction = 1;
    Label *shown, *arrow;
    Panel* cover; // folds the list when the player touches elsewhere
    NodeRef<> rows;
};
