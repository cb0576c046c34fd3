#pragma once

#include "game.h"

// $SCREENS chooses some by a regular expression; $SCREENS_SHARE, such as "2/8", is this process's part of
// them.
std::vector<std::string> chosenScreens();

std::vector<Widget*> touchables(const Node& below);
void raiseCommonEvents(Game& game);
void dropRedPointsOfMenu(Game& game); // they take much of the time, and are the same under every screen

const std::vector<std::string>& tableNames(); // of all static tables that `game/` has
void emptyTables();
