#pragma once

// What the guild's screens share. The rows of their tables are put together from the layout tables.

#include "engine/widget.h"
#include "screens/parts/news.h"

Widget& addGuildRow(ListView& table, float height); // on alternating boards
void addFrame(Widget& row, const char* sprite);     // hidden, for a RowSelection

// In the style of a key of the flat layout table, by which it is named too.
Label& addCell(Widget& row, const std::string& style, const std::string& text);
Button& addTextItem(Widget& row, const std::string& style);

std::string guildText(const char* key);
std::string jobText(std::int64_t job); // "" for an unknown one
