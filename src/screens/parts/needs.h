#pragma once

#include "engine/widget.h"

Colour metColour(bool isMet);                                // the game's green or red
inline constexpr Colour Short{255, 0, 0}, Enough{0, 255, 0}; // pure ones, which some screens have instead

// What the player holds against what is needed: green when it is enough, else red.
Colour needColour(std::int64_t held, std::int64_t needed);
Colour needColour(std::int64_t held, std::int64_t needed, Colour enough); // with a green of its own
TextRun needRun(std::int64_t held, std::int64_t needed);                  // "3/5", for a rich text

void showNeed(Label& label, std::int64_t held, std::int64_t needed);     // "3/5"
void showHeld(Label& label, std::int64_t held, std::int64_t needed = 1); // "3"
void showCost(Label& label, std::int64_t held, std::int64_t needed);     // "5"
// "3", the stroke as the layout has it, and "5".
void showNeed(Label& left, Label& stroke, Label& right, std::int64_t held, std::int64_t needed);

void showProgress(ProgressBar& bar, std::int64_t held, std::int64_t needed); // empty when nothing is needed
