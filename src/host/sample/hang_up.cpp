#include "core/game_data.h"
#include "host/sample/server.h"

// The towns of the sample world are safe all over.
bool GameData::getMyRoleIsInPeaceArea() { return gdMaps[Host::current().role.map]["type"].num() == 0; }
