/*
 * Builds the box from a button, a label and an arrow, and creates the rows anew whenever the list
 * unfolds. `rows` alone tells whether the list is open. Taps on a row, on the button or beside the
 * list all end in fold.
 */
#include "screens/parts/combo_box.h"

#include "engine/action.h"
#include "engine/palette.h"

namespace {
constexpr Size rowSize{150, 28};
constexpr float rowStep = 29;
} // namespace

SelfComboBox::SelfComboBox() {
    setSize(rowSize);
    // Added first, so that the button and the rows lie above it and receive their own taps.
    cover = &add<Panel>(Size{canvasSize.w * 2, canvasSize.h * 2});
    cover->setEnabled(false);
    cover->onTap([this] { fold(); });
    auto& button = add<Button>();
    button.setName("Button_click");
    button.setSize(rowSize);
    button.setPosition({rowSize.w / 2, rowSize.h / 2});
    button.onTap([this] {
        if (rows)
            fold();
        else
            unfold();
    });
    shown = &add<Label>("", 20);
    shown->setName("Label_sel");
    shown->setPosition({rowSize.w / 2, rowSize.h / 2});
    arrow = &add<Label>("▼", 16);
    arrow->setColour(palette::Gold);
    arrow->setPosition({rowSize.w - 14, rowSize.h / 2});
}

void SelfComboBox::setDirection() {
    direction = -1;
    arrow->setText("▲");
}

void SelfComboBox::setShowLabel(std::string text) { shown->setText(std::move(text)); }

void SelfComboBox::setShowLabelIndex(int index) {
    // An index outside the choices leaves the label as it is.
    if (index >= 1 && index <= static_cast<int>(choices.size()))
        setShowLabel(choices[static_cast<std::size_t>(index - 1)]);
}

void SelfComboBox::setLabelStyle(Colour colour, int fontSize) {
    shown->setColour(colour);
    shown->setFontSize(fontSize);
}

void SelfComboBox::unfold() {
    auto& list = add<Node>();
    rows = list;
    for (int i = 1; i <= static_cast<int>(choices.size()); ++i) {
        auto& row = list.add<Button>("", choices[static_cast<std::size_t>(i - 1)]);
        row.setTag(i);
        row.setSize(rowSize);
        // Rows copy the label's style when they are made, so a later setLabelStyle shows in them
        // at the next unfolding.
        row.setTitleColour(shown->colour());
        row.setTitleSize(shown->fontSize());
        row.setAnchor({0, 0});
        // Row 2 lies at y = -58 when the list opens downward and at 58 when `direction` is -1.
        row.setPosition({1, -rowStep * static_cast<float>(i * direction)});
        row.onTap([this, i] { choose(i); });
    }
    list.setScale(1, 0);
    list.run(ease(Ease::BackOut, scaleTo(0.3, 1, 1)));
    cover->setEnabled(true);
}

void SelfComboBox::fold() {
    if (rows) rows->remove();
    cover->setEnabled(false);
}

void SelfComboBox::choose(int index) {
    setShowLabelIndex(index);
    // Folds before the callback, which thus finds the list closed.
    fold();
    if (onChoice) onChoice(index);
}
