#pragma once

#include "engine/widget.h"

// Colours by the short keys that screens, data and the core use: "r" for too little, "g" for enough,
// "itemname3" for an item of colour class 3.
std::optional<Colour> g_get_color(std::string_view key = "w"); // none for an unknown key, and for "h"
bool g_color_is_exist(std::string_view key);                   // also true for "h", a grey of the core
std::optional<Colour> drawnColour(std::string_view key);       // also gives "h" its grey

// Splits a text with coloured segments, such as "已有[g12]个". The letter right after the left mark is the
// colour key. Plain segments and unknown letters have no colour of their own.
using Palette = std::optional<Colour> (*)(std::string_view key);
TextRuns richRuns(std::string_view text, std::string_view left = "[", std::string_view right = "]",
                  Palette palette = drawnColour);

// Fills the placeholders of a text after it was split, so that a value is never read as markup.
TextRuns formatRuns(TextRuns runs, const std::vector<Value>& values);

// Does the same as richRuns for the core, which gets the number of segments from the first function and then
// each segment, from 1, from the second.
std::size_t g_init_rich_string_count(std::string_view text, std::string_view left, std::string_view right);
TextRun g_get_rich_string_data(std::size_t index);

// Creates a rich text with the brighter colours of the older pop-ups. Without an area, it fits its text.
std::unique_ptr<RichText> createRichText(std::string_view text, int fontSize, Size area = {},
                                         Colour plain = {});
void addRichElementText(RichText& node, std::string_view text, Colour plain = {});

// Labels that follow a name, and colours of names. Level 0 has no label.
TextRun g_get_reborn_str_and_color(int reborn); // "[3转]"
TextRun g_get_vip_str_and_color(int level);     // "[V3]"
Colour g_get_dog_name_color(int level);
Colour get_hero_name_color();
