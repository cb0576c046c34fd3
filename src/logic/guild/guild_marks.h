#pragma once

// Red points of the guild.
bool g_getvalue_isGuildRedbag(); // a red envelope has a share left that the player can take
bool g_getvalue_isGuildTuteng(); // a totem can be raised
