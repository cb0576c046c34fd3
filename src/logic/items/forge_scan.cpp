/*
 * Searches the worn equipment, the bag and the equipment slots in small steps for things the
 * player can do at the forge. Each step moves a shared window over the item positions, or a group
 * number over the slots, and remembers whether anything was found. The findings become visible to
 * the public query functions only when a pass is complete. Periodic callers use advanceForgeScan,
 * while g_refresh_ForgeButton_Redpoint_all restarts the scans and runs them through in one call.
 */
#include "logic/items/forge_scan.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/items/item_marks.h"
#include "logic/items/item_store.h"
#include "logic/role/growth_checks.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

#include <algorithm>

using namespace EntityProp;
using CommonFunc::getItemCount;
using gdGame::getFunctionIsOpen;
using HeroData::getProp;

namespace {

constexpr int firstPlace = ItemProp::ItemPosition_Equip_Shoes, lastPlace = ItemProp::Player_Bag_End;
constexpr int stride = 20, slots = 10;

// `pending` gathers the finds of the running pass, and `published` holds the result of the last
// complete one.
struct Flag {
    bool pending = false, published = false;
};
enum BagSearch { Soul, Compose, Forging, Medal };

Run<int> forge_bag_index{firstPlace};
Run<std::array<Flag, 4>> bagFlags; // indexed by BagSearch
Run<PieceScan> enhanceScan;

int windowEnd() { return std::min(*forge_bag_index + stride, lastPlace); }

// Both ends of the window are included. The next window starts at the cell where this one ended,
// so that cell is checked twice and none is skipped.
bool isInWindow(bool (*qualifies)(const Item&)) {
    return std::ranges::any_of(gdUserItem.items(), [=](const ItemPtr& item) {
        return item->position >= *forge_bag_index && item->position <= windowEnd() && qualifies(*item);
    });
}

bool hasMoney(const Value& price) { return getProp(attr_money) >= price.num(); }
bool hasRebirths(const Value& rebirths) { return roleRebirths() >= rebirths.num(); }

bool canInfuse(const Item& item) {
    // The row for the next soul level holds the price of reaching it. Without such a row the piece
    // can't be infused further.
    const Value row = gdItems[item.sid], next = gdEquipZhuhun[item.value(ItemProp::Item_SoulLevel) + 1];
    return row["cate"].num() == 1 && row["rebornlvl"].num() >= 2 && next && hasMoney(next["reqmoney"]) &&
           getItemCount(soulStone) >= next["reqitemcnt"].num() && hasRebirths(next["reqReborn"]);
}

bool canCompose(const Item& item) {
    constexpr int highestLevel = 80, copies = 3;
    const Value recipe = gdEquipUpgrade[item.sid], result = gdItems[recipe["dstEquipId"].num()];
    const std::int64_t level = result["req_level"].num();
    // Pieces that already require a rebirth are not composed. canForge handles those that require
    // 1 to 8.
    if (!recipe || level > highestLevel || gdItems[item.sid]["rebornlvl"].num() > 0) return false;
    // If the result requires rebirths, only those are compared and its level requirement is
    // ignored.
    const bool isReached =
        result["rebornlvl"].num() > 0 ? hasRebirths(result["rebornlvl"]) : HeroData::getLevel() >= level;
    // Copies are counted over the whole scanned range and not just in the window, so three copies
    // that lie far apart still qualify.
    return isReached && hasMoney(recipe["reqGold"]) &&
           CommonFunc::getItemCountWithPos(item.sid, firstPlace, lastPlace) >= copies;
}

bool canForge(const Item& item) {
    const std::int64_t rebirths = gdItems[item.sid]["rebornlvl"].num();
    const Value recipe = gdEquipUpgrade[item.sid];
    return rebirths >= 1 && rebirths <= 8 && recipe && hasMoney(recipe["reqGold"]) &&
           getItemCount(forgingStone) >= recipe["reqItem"][1]["reqItemCnt"].num() &&
           hasRebirths(gdItems[recipe["dstEquipId"].num()]["rebornlvl"]);
}

bool g_function_zhuhun_shengji_part() { return getFunctionIsOpen("equip_shengxin") && isInWindow(canInfuse); }
bool g_function_hecheng_part() { return getFunctionIsOpen("equip_upgrade") && isInWindow(canCompose); }
bool g_function_zhuzao_part() { return getFunctionIsOpen("equip_zhuzao") && isInWindow(canForge); }
bool g_function_shengxiaomedal_equip_part() {
    return getFunctionIsOpen("Zodiac") && isMedalWaiting(*forge_bag_index, windowEnd());
}

bool g_function_qianghua_shengji_part() {
    if (!getFunctionIsOpen("equip_enhanse") || getProp(attr_money) == 0) return false;
    // Group 1 reads attr_enhance_lv_weapon itself, and group 10 the property nine places after it.
    const std::int64_t level = getProp(attr_enhance_lv_weapon + enhanceScan->group - 1);
    const Value step = gdEquipEnhance[level];
    return level < topEnhanceLevel() && hasMoney(step["reqGold"]) && hasRebirths(step["reqReborn"]) &&
           getItemCount(step["reqItemId"].num()) >= step["reqItemCnt"].num() &&
           getItemCount(step["reqItemId2"].num()) >= step["reqItemCnt2"].num();
}

// Runs all searches up to `last` on the next few cells. Returns true when that was the end of the bag.
bool stepThroughBag(BagSearch last) {
    // The order must match BagSearch, whose values index both this array and the flags.
    constexpr bool (*checks[])() = {g_function_zhuhun_shengji_part, g_function_hecheng_part,
                                    g_function_zhuzao_part, g_function_shengxiaomedal_equip_part};
    auto& flags = *bagFlags;
    // Once a search has found something, its check is skipped for the rest of the pass.
    for (int search = Soul; search <= last; ++search)
        flags[search].pending = flags[search].pending || checks[search]();
    *forge_bag_index += stride;
    if (*forge_bag_index < lastPlace) return false;
    *forge_bag_index = firstPlace;
    // Publishing only here keeps the earlier result visible during a pass. The exchange also
    // clears `pending`, so that the next pass starts empty.
    for (int search = Soul; search <= last; ++search)
        flags[search].published = std::exchange(flags[search].pending, false);
    return true;
}

void stepThroughSlots(SlotSearch search) {
    const bool isForGems = search == SlotSearch::Gems;
    PieceScan& scan = isForGems ? *gemScan : *enhanceScan;
    scan.found = scan.found || (isForGems ? g_is_stone_up_part() : g_function_qianghua_shengji_part());
    // After the tenth slot the whole state is replaced: the result moves to `isUp`, `found`
    // becomes false and `group` returns to 1.
    if (++scan.group > slots) scan = {.isUp = scan.found};
}

} // namespace

std::int64_t topEnhanceLevel() { return static_cast<std::int64_t>(gdEquipEnhance.value().length()) + 1; }

bool g_function_qianghua_shengji() { return enhanceScan->isUp; }
bool g_function_zhuhun_shengji() { return (*bagFlags)[Soul].published; }
bool g_function_hecheng() { return (*bagFlags)[Compose].published; }
bool g_function_zhuzao() { return (*bagFlags)[Forging].published; }
bool g_function_shengxiaomedal_equip() { return (*bagFlags)[Medal].published; }

// The bag moves on with each call, but only the chosen slot scan does. A caller has to pass both
// values in turn to keep both results current, and each needs ten steps for a full pass.
void advanceForgeScan(SlotSearch search) {
    stepThroughBag(Medal);
    stepThroughSlots(search);
}

// The window goes back to the first place before the loop. Otherwise the first pass would end
// early and publish a result for only the remaining part of the bag.
void g_refresh_ForgeButton_Redpoint_all() {
    *forge_bag_index = firstPlace;
    for (const BagSearch search : {Soul, Compose, Forging}) (*bagFlags)[search] = {};
    while (!stepThroughBag(Forging)) continue;

    *enhanceScan = *gemScan = {};
    // Ten steps bring both slot scans exactly to their end, so both publish and stand at group 1
    // again.
    for (int slot = 1; slot <= slots; ++slot) {
        stepThroughSlots(SlotSearch::Enhance);
        stepThroughSlots(SlotSearch::Gems);
    }
}
