#pragma once

#include "engine/widget.h"

// Colours by the short keys that screens, data and the core use: "r" for what falls short, "g" for what is
// enough, "itemname3" for an item of colour class 3.
std::optional<Colour> g_get_color(std::string_view key = "w"); // none for an unknown key
bool g_color_is_exist(std::string_view key);                   // true also for "h", which the core draws

// Text with coloured segments, "已有[g12]个": a letter right after the left mark is the colour key. Plain
// segments and unknown letters have no colour of their own.
std::optional<Colour> drawnColour(std::string_view key); // as the core draws a key: "h" is grey
using Palette = std::optional<Colour> (*)(std::string_view key);
TextRuns richRuns(std::string_view text, std::string_view left = "[", std::string_view right = "]",
                  Palette palette = drawnColour);

// Fills the placeholders of a text that is split already, so that no value is ever read as markup.
TextRuns formatRuns(TextRuns runs, const std::vector<Value>& values);

// The same for the core, which counts the segments first and then takes them one by one, from 1. Each count
// replaces the last one's segments.
std::size_t g_init_rich_string_count(std::string_view text, std::string_view left, std::string_view right);
TextRun g_get_rich_string_data(std::size_t index);

// A rich text with the brighter colours of the older pop-ups, as large as its text when no area is given.
std::unique_ptr<RichText> createRichText(std::string_view text, int fontSize, Size area = {},
                                         Colour plain = {});
void addRichElementText(RichText& node, std::string_view text, Colour plain = {});

// Labels behind and colours of names. A level of 0 has no label.
TextRun g_get_reborn_str_and_color(int reborn); // "[3转]"
TextRun g_get_vip_str_and_color(int level);     // "[V3]"
Colour g_get_dog_name_color(int level);
Colour get_pet_quality_color(int level);
Colour get_hero_name_color();
