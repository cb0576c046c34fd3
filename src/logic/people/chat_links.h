#pragma once

// The player follows a link of a chat line, a row of gdMaterialOpenScene: to a screen, to an NPC, or to a
// toast that tells why not.
void g_openui_byChatInfo(int indexUI);
