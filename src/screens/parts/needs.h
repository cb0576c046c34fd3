#pragma once

#include "engine/widget.h"

Colour metColour(bool isMet); // the game's green or red
// Pure red and green, which some screens use instead.
inline constexpr Colour pureRed{255, 0, 0}, pureGreen{0, 255, 0};

// What the player holds compared with what is needed: green when it is enough, otherwise red.
Colour needColour(std::int64_t held, std::int64_t needed);
Colour needColour(std::int64_t held, std::int64_t needed, Colour enough); // `enough` replaces the green
TextRun needRun(std::int64_t held, std::int64_t needed);                  // "3/5", for a rich text

void showNeed(Label& label, std::int64_t held, std::int64_t needed);     // "3/5"
void showHeld(Label& label, std::int64_t held, std::int64_t needed = 1); // "3"
void showCost(Label& label, std::int64_t held, std::int64_t needed);     // "5"
// The same in three labels: "3", the slash from the layout, and "5".
void showNeed(Label& left, Label& stroke, Label& right, std::int64_t held, std::int64_t needed);

void showProgress(ProgressBar& bar, std::int64_t held, std::int64_t needed); // empty when nothing is needed
