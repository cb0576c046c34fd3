#pragma once

#include "engine/widget.h"

// Builds texts and widgets from a module's layout table: getSprite("common", "red_point").
namespace LayoutFunc {
std::string getString(std::string_view module, std::string_view key);
std::unique_ptr<Label> getLabelTTF(std::string_view module, std::string_view key);
std::unique_ptr<Image> getSprite(std::string_view module, std::string_view key);
std::unique_ptr<Image> getScale9Sprite(std::string_view module, std::string_view key);
std::unique_ptr<Button> getMenuItemImg(std::string_view module, std::string_view key);

// An item's plain picture, without a frame or marks. Null when there is no such item.
NodePtr getItemIcon(std::int64_t item, std::int64_t count = 1);
} // namespace LayoutFunc
