#pragma once

#include "game.h"

// The screens to test. $SCREENS selects some with a regular expression; $SCREENS_SHARE, such as "2/8", is the
// part that this process tests.
std::vector<std::string> chosenScreens();

// Whether the screen can take the role into an activity.
bool offersEntries(const std::string& screen);

std::vector<Widget*> touchables(const Node& below);
bool tapWhereItStands(Game& game, const Widget& widget); // unless it is covered or off the canvas
void raiseCommonEvents(Game& game);
// The menu's red points are the same under every screen, and checking them takes much of the time.
void dropRedPointsOfMenu(Game& game);

const std::vector<std::string>& tableNames(); // the names of all static tables in `game/`
void emptyTables();
