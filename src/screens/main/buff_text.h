#pragma once

#include "engine/widget.h"

// The buffs of the player that players see, in ascending order. Many only carry a bonus from elsewhere.
std::vector<Key> shownBuffs();

// "护盾:受到的伤害减少30%", as they stand now.
TextRuns textOfOwnBuff(const Key& buff);
TextRuns textOfGhostBuff(const Key& buff, std::int64_t skill); // the skill that some of them come from

std::unique_ptr<Image> iconOfBuff(const Key& buff); // nothing for a buff without an icon
