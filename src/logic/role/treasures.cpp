/*
 * Works out from player properties and level tables whether a treasure can rise, and writes small
 * numbers as Chinese numerals.
 */
#include "logic/role/treasures.h"

#include "logic/role/hero_data.h"

std::int64_t RankedTreasure::heldLevel() const { return HeroData::getProp(level); }
std::int64_t RankedTreasure::needed() const { return levels[heldLevel() + 1]["exp"].num(); }
// At the top needed() is 0, which any amount would satisfy, hence the first test.
bool RankedTreasure::canRise() const { return needed() > 0 && HeroData::getProp(collected) >= needed(); }

std::string numeralText(std::int64_t number) {
    constexpr const char* numerals[] = {"一", "二", "三", "四", "五", "六", "七", "八", "九", "十"};
    if (number < 1 || number > 19) return "";
    // 17 becomes "十" followed by the numeral for 7.
    return number <= 10 ? numerals[number - 1] : "十" + numeralText(number - 10);
}
