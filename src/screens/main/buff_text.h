#pragma once

#include "engine/widget.h"

// The buffs that the player gets to see, in ascending order. Many others only carry a bonus from elsewhere.
std::vector<Key> shownBuffs();

// A buff's name and its description with the current values: "护盾:受到的伤害减少30%".
TextRuns textOfOwnBuff(const Key& buff);
// `skill` is the one that caused the buff; some descriptions take their values from it.
TextRuns textOfGhostBuff(const Key& buff, std::int64_t skill);

std::unique_ptr<Image> iconOfBuff(const Key& buff); // nothing for a buff without an icon
