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

// The core's menu of what can be done about a player, around a point of the canvas. The holder goes with it.
void createPlayerOperationPanel(Node& holder, Point at, const std::string& name, std::int64_t pid);
} // namespace SystemFunc
