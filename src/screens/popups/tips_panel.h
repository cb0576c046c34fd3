#pragma once

#include "logic/runtime/screen.h"

// The explanation bubble behind a question mark. It closes on any touch. Words in brackets are coloured.
class TipsPanel : public Screen {
public:
    explicit TipsPanel(const OpenArgs& open);

    void setTipsType(std::string_view text);      // the bubble fits the text
    void setTipsTypeShort(std::string_view text); // a small one of a fixed size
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

std::string helpText(std::int64_t row); // of `gddescription`

// Nothing opens without a text.
TipsPanel* showHelp(Node& parent, std::string_view text, Point shift = {});
void offerHelp(Widget& button, Node& screen, int row); // on each tap

// The helps of looks and of special weapons, each at a place of its own.
void setSzHelpDesc(TipsPanel* panel);
void setSWDTipsDesc(TipsPanel* panel);
