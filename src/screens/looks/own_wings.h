/*
 * Turns the level of the player's wings into the model, stage digits and name picture that belong
 * to it.
 */
#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"
#include "screens/parts/numeral.h"
#include "value/text.h"

// What the screens of the player's own wings share.
namespace OwnWings {

inline constexpr int refiningLevel = 5;

inline int level() { return HeroData::getProp(EntityProp::attr_wing_level); }

// Goes through two tables, from level to model id and from there to the model.
inline std::string modelAt(int level) {
    return gdWingsModel[gdWings[level]["modelid"].num()]["model"].text();
}

inline void showStage(DigitLabel& digit, DigitLabel& below, int level) {
    showNumeral(digit, below, level);
    digit.setY(level > 10 ? 52 : 36);
}

// The pictures count from 0, so level 1 gives JJ_word_wingName0.png.
inline std::string namePicture(int level) { return format("JJ_word_wingName%d.png", level - 1); }

} // namespace OwnWings
