#pragma once

// Helpers that the guild's screens share. They build the rows of tables with styles from the layout tables.

#include "engine/widget.h"
#include "screens/parts/news.h"

Widget& addGuildRow(ListView& table, float height); // backgrounds alternate
void addFrame(Widget& row, const char* sprite);     // hidden until a RowSelection shows it

// `style` is a key of the flat layout table, and also becomes the widget's name.
Label& addCell(Widget& row, const std::string& style, const std::string& text);
Button& addTextItem(Widget& row, const std::string& style);

void showNextSiege(Label& label); // keeps it on the date of the next city war

std::string guildText(const char* key);
std::string jobText(std::int64_t job); // "" for an unknown one
