#pragma once

// Whether a map's monsters wear player looks: 0 no, 1 yes, 2 on a challenge floor that the player has
// mastered, where they are all called guardians.
int g_get_map_change_cloths_flag(int mapID, int monsterID = 0);
