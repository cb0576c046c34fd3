#pragma once

class Node;

// The core's own dialog, for an NPC whose functions the layer has no screens for. False for any other.
bool showPlainNpcDialog(Node& over, int npc);
