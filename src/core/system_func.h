#pragma once

#include "engine/widget.h"

// Values of the flat layout table, ready to show.
namespace SystemFunc {
std::string getString(std::string_view key);
std::int64_t getLayoutValue(std::string_view key);
Point getLayoutPoint(std::string_view key);
std::unique_ptr<Label> getLabelTTF(std::string_view key);
std::unique_ptr<Button> getMenuItemFont(std::string_view key);
std::unique_ptr<Image> getSprite(std::string_view key);
} // namespace SystemFunc
