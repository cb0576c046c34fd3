#pragma once

#include "engine/widget.h"

// Texts and widgets from the layout table of a module, ready to show: getSprite("common", "red_point").
namespace LayoutFunc {
std::string getString(std::string_view module, std::string_view key);
std::unique_ptr<Label> getLabelTTF(std::string_view module, std::string_view key);
std::unique_ptr<Image> getSprite(std::string_view module, std::string_view key);
std::unique_ptr<Image> getScale9Sprite(std::string_view module, std::string_view key);
std::unique_ptr<Button> getMenuItemImg(std::string_view module, std::string_view key);
std::unique_ptr<Button> getMenuItemLabelImage(std::string_view module, std::string_view key);
} // namespace LayoutFunc
