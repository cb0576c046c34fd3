/*
 * Shows attribute lines in three forms: in labels that the layout already has, as rich text, or as
 * a summary in two columns. The summary passes its lines to attributeRuns one by one, so none of
 * them starts with a line break.
 */
#include "screens/parts/attributes.h"

#include "logic/text/colour.h"
#include "screens/parts/numbered.h"

void showAttributes(const Node& root, const AttributeLabels& labels,
                    const std::vector<AttributeLine>& lines) {
    // The layout sets the end: the loop stops at the first number that lacks a name or value
    // label, so lines beyond it aren't shown.
    for (std::size_t i = 0;; ++i) {
        const int number = labels.first + static_cast<int>(i);
        auto* name = numbered<Label>(root, labels.name, number);
        auto* value = numbered<Label>(root, labels.value, number);
        if (!name || !value) return;
        const bool isUsed = i < lines.size();
        name->setText(isUsed ? lines[i].name + labels.colon : "");
        value->setText(isUsed ? lines[i].value : "");
        // Comes after setText, because the name's width depends on its text.
        if (labels.valueFollows) value->setX(name->position().x + name->size().w);
        for (const char* path : labels.shownWith)
            if (Node* widget = numbered(root, path, number)) widget->setVisible(isUsed);
    }
}

TextRuns attributeRuns(const std::vector<AttributeLine>& lines, std::optional<Colour> name,
                       std::optional<Colour> value, const std::string& colon) {
    TextRuns runs;
    for (const AttributeLine& line : lines) {
        runs.push_back({(runs.empty() ? "" : "\n") + line.name + colon, name});
        runs.push_back({line.value, value});
    }
    return runs;
}

void showSummary(Widget& area, const std::vector<AttributeLine>& lines) {
    constexpr float rows = 5;
    area.removeChildren();
    for (std::size_t i = 0; i < lines.size(); ++i) {
        auto& text =
            area.add<RichText>(attributeRuns({lines[i]}, Colour{199, 165, 109}, g_get_color("e"), ":"), 20);
        text.setAnchor({0, 1});
        text.setPosition(
            {i % 2 ? area.size().w / 2 : 0, area.size().h * (1 - static_cast<float>(i / 2) / rows)});
    }
}
