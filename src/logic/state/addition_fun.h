#pragma once

#include "value/run.h"

// Values that the screens of looks and the core share. Clearing one sets it to 0.
inline Run<int> szIdx{Until::Reload}, hasSZ{Until::Reload}, enterGame{Until::Reload, 1};

inline void setSzIdx(int idx) { *szIdx = idx; } // the look that was tapped in the list
inline int getSzIdx() { return *szIdx; }
inline void clearSzIdx() { *szIdx = 0; }
inline void sethasSZ(int number) { *hasSZ = number; }
inline int gethasSZ() { return *hasSZ; }
inline void clearhasSZ() { *hasSZ = 0; }
inline void setEnterGame(int number) { *enterGame = number; }
inline int getEnterGame() { return *enterGame; }
inline void clearEnterGame() { *enterGame = 0; }
