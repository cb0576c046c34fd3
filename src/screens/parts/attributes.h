#pragma once

#include "engine/widget.h"
#include "logic/role/attribute_lines.h"

// The labels that a layout has for attributes. The names are patterns for `numbered`.
struct AttributeLabels {
    const char* name;  // "Label_name%d"
    const char* value; // "Image_bg%d/Label_num"
    int first = 1;
    const char* colon = "：";
    // Widgets that are visible only with their line, such as its background or an arrow.
    std::vector<const char*> shownWith = {};
    bool valueFollows = false; // puts the value right behind the name
};

// Fills as many lines as there are labels, and blanks the labels that are left over.
void showAttributes(const Node& root, const AttributeLabels& labels, const std::vector<AttributeLine>& lines);

// The same as rich text, one attribute per line. Without a colour, the text's default colour is used.
TextRuns attributeRuns(const std::vector<AttributeLine>& lines, std::optional<Colour> name = {},
                       std::optional<Colour> value = {}, const std::string& colon = "：");

// Replaces the area's content with the lines of attributeSummary, in two columns.
void showSummary(Widget& area, const std::vector<AttributeLine>& lines);
