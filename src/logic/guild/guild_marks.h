#pragma once

// Red points of the guild.
bool g_getvalue_isGuildRedbag(); // a red packet has a share left, and the player has none of it
bool g_getvalue_isGuildTuteng(); // a totem can be raised
