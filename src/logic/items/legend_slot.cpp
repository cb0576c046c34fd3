/*
 * Ties each numbered legend slot to its position, its rows in the upgrade and pattern tables and
 * its display names. Everything is worked out from `number` on each call, so the result follows
 * the worn piece and the bag without any refresh. `number` must be from 1 to 10, because it
 * indexes an array unchecked.
 */
#include "logic/items/legend_slot.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/tables.h"

using CommonFunc::getItemCount;

namespace {

struct Kind {
    int type;
    const char *label, *piece;
};
// Slots 5 and 6 share type 5, and slots 7 and 8 share type 6, so ten slots use only eight types
// and each pair reads the same table rows.
constexpr Kind kinds[legendSlots] = {
    {1, "武器", "主宰之刃"}, {2, "头盔", "主宰头盔"}, {3, "衣服", "主宰之甲"}, {4, "项链", "主宰项链"},
    {5, "手镯", "主宰手镯"}, {5, "手镯", "主宰手镯"}, {6, "戒指", "主宰戒指"}, {6, "戒指", "主宰戒指"},
    {7, "腰带", "主宰腰带"}, {8, "鞋子", "主宰鞋子"}};
constexpr const char* prefixes[] = {"", "天·", "地·", "玄·", "黄·", "宇·", "宙·", "荒·", "始·"}; // by level
// Type 1 has its patterns under key 41 of gdSteelPatternData, type 8 under 48.
constexpr int beforeFirstPattern = 40;

bool hasMaterials(const Value& step) {
    // The row is tested first: above the top level there is none, and its costs would read as 0,
    // which any bag can pay.
    return step && getItemCount(step["needbricksid"].num()) >= step["needbrickCnt"].num() &&
           getItemCount(step["needspiritStonesid"].num()) >= step["spiritStoneCnt"].num();
}

} // namespace

int LegendSlot::position() const { return ItemPosition::ItemPosition_Legend_Equip_Begin + number; }
std::int64_t LegendSlot::level() const { return piece()->value(ItemProp::Item_LegendLvl); }
std::int64_t LegendSlot::patternLevel() const { return piece()->value(ItemProp::Item_SteelPatternLvl); }

int LegendSlot::patternType() const { return beforeFirstPattern + kinds[number - 1].type; }
Value LegendSlot::levels() const { return gdLegendUpgradeData[kinds[number - 1].type]["elems"]; }
Value LegendSlot::patterns() const { return gdSteelPatternData[patternType()]["elems"]; }
std::int64_t LegendSlot::itemAt(std::int64_t level) const { return levels()[level]["sid"].num(); }

const char* LegendSlot::label() const { return kinds[number - 1].label; }

std::string LegendSlot::pieceName(std::int64_t level) const {
    // Level 2 of slot 1 gives "天·主宰之刃". Level 1 has an empty prefix, and levels outside 1 to 9 get
    // the bare name.
    const bool hasPrefix = level >= 1 && level <= std::ssize(prefixes);
    return std::string(hasPrefix ? prefixes[level - 1] : "") + kinds[number - 1].piece;
}

bool LegendSlot::canImprove() const {
    // An empty slot can only be activated, so the other two ways are not considered.
    if (!piece()->sid) return getItemCount(itemAt(1)) > 0;
    if (hasMaterials(levels()[level() + 1])) return true;
    const Value next = patterns()[patternLevel() + 1];
    // Forging also depends on the legend level: the next pattern's `equiplimit` must be reached,
    // and pattern 35 is the last.
    return patternLevel() < topPattern && level() >= next["equiplimit"].num() && hasMaterials(next);
}
