#pragma once

class Node;

// Opens the core's own dialog for an NPC whose functions have no screen in the layer. Returns false for any
// other NPC.
bool showPlainNpcDialog(Node& over, int npc);
