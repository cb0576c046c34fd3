#pragma once

#include "value/run.h"

// Small facts that screens of different areas pass to each other.

// The dominate road.
struct DominateData {
    bool isPassGame = false;   // a floor was passed, and its result is still to be shown
    bool isOpenResult = false; // the result screen is open
};
inline Run<DominateData> g_is_DominateData;

// The page on which the composition master opens next; 0 for the first.
inline Run<int> g_dTeleportToNpcData;

// Whether the player's running escort is insured.
bool isEscortInsured();
void setEscortInsured(bool insured);
