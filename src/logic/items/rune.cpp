/*
 * Reads a rune's lines, yield, texts and combat power from the worn or carried item and the rune
 * tables. An item stores only ids and values for its lines; gdRuneSpecial says what they mean.
 * Power and yield check for a missing item first, while the texts and the row expect one.
 */
#include "logic/items/rune.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "value/text.h"

using namespace ItemProp;

namespace {

// One pair per line: the key that holds the id of the special attribute and the key that holds its
// value. Lines count from 1, hence the -1 in keysOf.
constexpr Rune::LineKeys lineKeys[runeLines] = {
    {Item_SpecialIdx1, Item_SpecialData1}, {Item_SpecialIdx2, Item_SpecialData2},
    {Item_SpecialIdx3, Item_SpecialData3}, {Item_SpecialIdx4, Item_SpecialData4},
    {Item_SpecialIdx5, Item_SpecialData5}, {Item_SpecialIdx6, Item_SpecialData6}};

// Only a real boolean counts, so a number such as 1 is false.
bool isTrue(const Value& flag) { return flag.isBool() && flag; }

double weight(std::int64_t type, std::int64_t value) {
    return g_combat_type_num(static_cast<int>(type), static_cast<double>(value));
}

double powerOfSpecial(const Value& special, std::int64_t value) {
    const bool isByJob = isTrue(special["isjob"]) && special["attr"];
    // A special that differs by job takes its type from the entry for the player's job, the others
    // from `attrtype`.
    const std::int64_t type =
        (isByJob ? special["attr"][HeroData::getJob()]["type"] : special["attrtype"]).num();
    // A range covers two adjacent attribute types, and the same value counts for both.
    return weight(type, value) + (isTrue(special["isRange"]) ? weight(type + 1, value) : 0);
}

} // namespace

int godGearPosition(std::int64_t slot) { return ItemPosition_Gold_Equip_Begin - static_cast<int>(slot); }
// Positions count down: socket 1 is one below the beginning.
int runePosition(std::int64_t socket) { return ItemPosition_Rune_Begin - static_cast<int>(socket); }

Rune Rune::worn(std::int64_t socket, const ItemSet& owner) { return {owner.at(runePosition(socket))}; }
Rune::LineKeys Rune::keysOf(int line) { return lineKeys[line - 1]; }

Value Rune::row() const { return gdItems[item->sid]; }
// Rebirth 2 and level 80 give 20080. Keys stay distinct as long as levels are below 10000.
std::int64_t Rune::gradeKey() const { return row()["rebornlvl"].num() * 10000 + row()["req_level"].num(); }
std::string Rune::icon() const { return "data-a/icon/" + row()["icon"].text(); }

int Rune::activeLines() const {
    int count = 0;
    for (int line = 1; line <= runeLines; ++line) count += isActive(line);
    return count;
}

// The lowest inactive line, or 0 when all are active.
int Rune::nextLine() const {
    for (int line = 1; line <= runeLines; ++line)
        if (!isActive(line)) return line;
    return 0;
}

RuneYield Rune::yield() const {
    if (!item) return {};
    // The yield depends on the grade and on how many lines are active. An unbound rune gives
    // essence and any other gives coins, never both.
    const Value reward = gdRuneRecycle[gradeKey()][activeLines()];
    if (item->value(Item_Bind) == Item_No_Bind) return {.essence = reward["getItemCnt"].num()};
    return {.coins = reward["getMoney"].num()};
}

std::string Rune::baseText() const {
    return format("%s:%d", gdAttrName[row()["attr"][1]["type"].num()], item->value(Item_Rune_Base_Data));
}

std::string Rune::lineText(int line, bool withRange) const {
    const Value special = gdRuneSpecial[item->value(keysOf(line).id)];
    const std::int64_t value = item->value(keysOf(line).value);
    // A range shows the one stored value as both ends, such as 5-5.
    return format(withRange && isTrue(special["isRange"]) ? "%s:%d-%d" : "%s:%d", special["attrname"], value,
                  value);
}

double Rune::power() const {
    if (!item) return 0;
    double sum = weight(row()["attr"][1]["type"].num(), item->value(Item_Rune_Base_Data));
    for (const auto& [id, value] : lineKeys)
        if (item->value(id)) sum += powerOfSpecial(gdRuneSpecial[item->value(id)], item->value(value));
    return sum;
}
