#pragma once

#include "engine/widget.h"
#include "logic/role/attribute_lines.h"

// The labels that a layout has for attributes, named as `numbered` takes them.
struct AttributeLabels {
    const char* name;  // "Label_name%d"
    const char* value; // "Image_bg%d/Label_num"
    int first = 1;
    const char* colon = "：";
    std::vector<const char*> shownWith = {}; // what goes with a line: its ground, its arrow
    bool valueFollows = false;               // it begins where its name ends
};

// Fills as many lines as there are labels, and blanks the labels that are left over.
void showAttributes(const Node& root, const AttributeLabels& labels, const std::vector<AttributeLine>& lines);

// The same for a rich text, one below the other. Without a colour they have the text's own.
TextRuns attributeRuns(const std::vector<AttributeLine>& lines, std::optional<Colour> name = {},
                       std::optional<Colour> value = {}, const std::string& colon = "：");

// The lines of attributeSummary in two columns, row by row from the top of an area, in place of the last
// ones.
void showSummary(Widget& area, const std::vector<AttributeLine>& lines);
