#pragma once

#include "engine/widget.h"

// Builds texts and widgets from the flat layout table.
namespace SystemFunc {
std::string getString(std::string_view key);
std::int64_t getLayoutValue(std::string_view key);
Point getLayoutPoint(std::string_view key);
std::unique_ptr<Label> getLabelTTF(std::string_view key);
std::unique_ptr<Button> getMenuItemFont(std::string_view key);
std::unique_ptr<Image> getSprite(std::string_view key);

// Opens the core's menu of actions for a player at a point on the canvas. It closes with the holder.
void createPlayerOperationPanel(Node& holder, Point at, const std::string& name, std::int64_t pid);
} // namespace SystemFunc
