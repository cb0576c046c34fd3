#pragma once

// Called when the player taps a link in a chat line. Opens the screen or leads to the NPC that its row in
// gdMaterialOpenScene names, or shows a toast that says why this isn't possible.
void g_openui_byChatInfo(int indexUI);
