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

// An item's plain picture, without a frame or marks. Nothing for no item.
NodePtr getItemIcon(std::int64_t item, std::int64_t count = 1);
} // namespace LayoutFunc
