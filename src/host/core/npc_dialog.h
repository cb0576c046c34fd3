#pragma once

class Node;

// Opens the core's own dialog if the layer has no screen for the NPC's functions. Otherwise returns false.
bool showPlainNpcDialog(Node& over, int npc);
