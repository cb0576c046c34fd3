#pragma once

#include "logic/runtime/screen.h"

// The explanation that a question mark button opens. It closes on any touch. Words in brackets are coloured.
class TipsPanel : public Screen {
public:
    explicit TipsPanel(const OpenArgs& open);

    void setTipsType(std::string_view text);      // the bubble fits the text
    void setTipsTypeShort(std::string_view text); // a small bubble of a fixed size
    void setTipsTypeShortRedBag();                // the rules of the guild's red packets
    void setContenPosition(Point at);

private:
    void show(std::string_view text, float width);
    void frame(Size size);
    void keepOnCanvas();
    void onOpened() override { keepOnCanvas(); }

    Widget& bubble = find<Widget>("Image_bkg");
    Node& list = find<Panel>("ListView_Text");
};

std::string helpText(std::int64_t row); // a row of `gddescription`

// An empty text opens nothing.
TipsPanel* showHelp(Node& parent, std::string_view text, Point shift = {});
void offerHelp(Widget& button, Node& screen, int row); // a tap on the button shows the help

// For the core: the help for looks and the one for special weapons, each in its own position.
void setSzHelpDesc(TipsPanel* panel);
void setSWDTipsDesc(TipsPanel* panel);
