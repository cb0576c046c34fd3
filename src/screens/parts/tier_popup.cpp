/*
 * Builds pop-ups for set bonuses in two ways. TierPopup appends lines of text to a board and makes
 * it taller for each. SlotTierPopup loads a row for each tier and colours its captions by the
 * slots that are met; setListHeight() then changes the frame by as much as the list.
 * bonusPopupOpener() reads that list height to place the finished pop-up.
 */
#include "screens/parts/tier_popup.h"

#include "logic/text/colour.h"
#include "screens/parts/attributes.h"
#include "screens/parts/numbered.h"

#include <algorithm>

// Child positions count from the lower edge, so each child moves up by the added height. A
// negative `by` shrinks the board in the same way.
void growBoard(Node& board, float by) {
    board.setSize({board.size().w, board.size().h + by});
    for (const NodePtr& child : board.children()) child->setY(child->position().y + by);
}

void TierPopup::addHeading(const std::string& text) {
    // A blank line in a small font makes the space above the heading.
    addLine({{" ", {}}}, TierColour::heading, 6);
    addLine({{text, {}}}, TierColour::heading, 18);
}

void TierPopup::addAttributes(const std::vector<AttributeLine>& lines, bool reached) {
    for (const AttributeLine& line : lines)
        addLine({{line.name + ":", reached ? g_get_color("m") : std::nullopt}, {line.value, {}}},
                reached ? TierColour::reached : TierColour::unreached);
}

void TierPopup::addLine(TextRuns text, Colour plain, int fontSize) {
    constexpr float gap = 6;
    auto& lines = find<Widget>("Panel_root");
    auto& line = lines.add<RichText>(std::move(text), fontSize, lines.size().w);
    line.setDefaultColour(plain);
    line.setAnchor({0, 1});
    const float height = line.size().h + gap;
    // The new line is already a child here, so it is lifted along with the earlier ones into the
    // strip that opens at the bottom. The layout then grows by the same height to keep enclosing
    // the panel.
    growBoard(lines, height);
    growBoard(layout(), height);
}

void SlotTierPopup::addTier(const std::string& rowLayout, const std::string& title, const SlotTier& tier) {
    auto* list = dynamic_cast<ListView*>(seek(look.list));
    auto made = loadWidget(rowLayout);
    if (!list || !made) return;
    auto& heading = find<Label>("Label_title", made.get());
    heading.setText(title);
    heading.setVisible(!title.empty());
    if (title.empty()) made->setSize({made->size().w, made->size().h - heading.size().h});
    // The list takes over the widget here and `made` is empty afterwards, so the steps below use
    // `row`.
    Widget& row = list->addItem(std::move(made));

    for (int slot = 1; slot <= std::ssize(tier.isMet); ++slot)
        if (const auto colour = tier.isMet[slot - 1] ? look.met : TierColour::unreached)
            find<Label>(format("Label_equip%d", slot), &row).setColour(*colour);
    const auto count = std::ranges::count(tier.isMet, true);
    find<Label>("Label_num", &row).setText(tier.name.empty() ? "" : format("%s(%d/10)", tier.name, count));

    showAttributes(row, {.name = "Label_attr%d", .value = "Label_attr%d/attr_name", .colon = look.colon},
                   tier.lines);
    for (int i = 1; auto* name = numbered(row, "Label_attr%d", i); ++i)
        if (const auto colour = count < std::ssize(tier.isMet) ? TierColour::unreached : look.reached)
            for (Node* label : {name, name->seek("attr_name")}) label->setColour(*colour);
}

void SlotTierPopup::setListHeight(float height) {
    auto* list = dynamic_cast<ListView*>(seek(look.list));
    if (!list) return;
    // The difference must be taken before the list is resized. Going from 200 to 260 makes the
    // frame 60 taller.
    growBoard(layout(), height - list->size().h);
    list->setSize({list->size().w, height});
    closeOnTap(*list);
}

float SlotTierPopup::getContentSizeHeight() const {
    const Node* list = seek(look.list);
    return list ? list->size().h : 0;
}

Callback bonusPopupOpener(Node& page, std::string file, std::vector<Value> values, float x) {
    return [&page, file = std::move(file), values = std::move(values), x] {
        // `anchor` is the pop-up's y before the height of its list is subtracted, `foot` the lower edge of
        // its frame within the pop-up.
        constexpr float anchor = 290, foot = 260;
        auto* popup = dynamic_cast<SlotTierPopup*>(addPopup(page, file, values));
        if (!popup) return;
        // A taller list lowers the pop-up by the same amount: a height of 200 gives 90 above
        // `windowPlace`, 250 gives 40.
        popup->setPosition(windowPlace + Point{x, anchor - popup->getContentSizeHeight()});
        // Half the height is added because y is the frame's middle: a frame 300 high goes to 410,
        // with its lower edge at 260.
        popup->layout().setY(foot + popup->layout().size().h / 2);
    };
}
