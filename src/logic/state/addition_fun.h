#pragma once

#include "value/run.h"

// The day of the server, from 1 at the moment of its opening, by the phone's clock.
std::int64_t getWorldBeginDays();

// What the screens of looks and the start of the game leave for each other. A cleared one reads as 0.
inline Run<int> szIdx{Until::Reload}, hasSZ{Until::Reload}, enterGame{Until::Reload, 1};

inline void setSzIdx(int idx) { *szIdx = idx; } // the entry of the list of looks that was tapped
inline int getSzIdx() { return *szIdx; }
inline void clearSzIdx() { *szIdx = 0; }
inline void sethasSZ(int number) { *hasSZ = number; }
inline int gethasSZ() { return *hasSZ; }
inline void clearhasSZ() { *hasSZ = 0; }
inline void setEnterGame(int number) { *enterGame = number; }
inline int getEnterGame() { return *enterGame; }
inline void clearEnterGame() { *enterGame = 0; }
