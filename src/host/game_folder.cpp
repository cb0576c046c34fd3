/*
 * Returns the folder that the macro VORLEN_GAME_FOLDER sets at compile time.
 */
#include "host/game_folder.h"

std::string gameFolder() { return VORLEN_GAME_FOLDER; }
