/*
 * Decides which marks an item icon gets and adds the sprites for some of them. The checks for
 * improvements share `beats`, which compares a table field of an item with that of the item at a
 * given position. g_is_stone_up_part instead tests the single piece of gear that gemScan currently
 * points to, and leaves moving on to the scan's owner.
 */
#include "logic/items/item_marks.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/layout_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/items/gems.h"
#include "logic/items/item_rules.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"

namespace {

// An empty position is beaten by anything, while an equal value doesn't count as better.
bool beats(const Value& item, int position, const char* field) {
    const ItemPtr held = gdUserItem.at(position);
    if (!held) return true;
    // An item that is newer than the client's tables has no row to compare with.
    const Value row = gdItems[held->sid];
    return !row.isNothing() && item[field].num() > row[field].num();
}

bool improves(const Value& item, int group) {
    const int type = item["type"].num();
    // The type doubles as the socket number, so it must lie within 1 to gemSockets before a
    // position is computed from it.
    return item["cate"].num() == ItemCategory::STONE && type >= 1 && type <= gemSockets &&
           beats(item, gemPosition(group, type), "level");
}

int jobOfGem(int category, int type) {
    // Types 5, 6 and 7 belong to jobs 1, 2 and 3. The result 0 means that the gem is not tied to a
    // job.
    return category == ItemCategory::STONE && type >= 5 && type <= 7 ? type - 4 : 0;
}

void mark(Node& icon, NodePtr sign, Point at) {
    if (sign) icon.addChild(std::move(sign)).setPosition(at);
}

} // namespace

void g_add_word_img_to_item_icon(Node& icon, std::int64_t equipsid) {
    const std::int64_t rank = gdItems[equipsid]["devinelevel"].num();
    if (rank == 1) mark(icon, LayoutFunc::getSprite("main_ui", "com_god_icon"), {10, 50});
    if (rank == 2) mark(icon, LayoutFunc::getSprite("main_ui", "com_holy_icon"), {10, 50});
}

void g_add_characteristic_to_item(Node& icon, int idx, int type2) {
    const ItemPtr item = gdAllUserItem[idx];
    if (type2 == BagType::Bag_Type_Role && gdItems[item->sid]["script"].text() == "skillBook" &&
        g_check_skill_book_can_use(item->sid))
        mark(icon, LayoutFunc::getSprite("main_ui", "com_up_icon2"), {56, 54});
    // A negative position means that the rune is worn.
    if (type2 == BagType::Bag_Type_Rune && item->position < 0)
        if (auto worn = LayoutFunc::getLabelTTF("common", "equip_word")) icon.addChild(std::move(worn));
}

bool g_is_add_disable_png(int category, int type) {
    const int job = jobOfGem(category, type);
    // Without the test for 0, gems that suit everyone would be marked as belonging to another job.
    return job && job != HeroData::getJob();
}
bool g_is_my_job_stone(int category, int type) {
    const int job = jobOfGem(category, type);
    return job && job == HeroData::getJob();
}

bool g_is_add_stone_up_flag_png(int sid, int type) {
    // Until a piece of gear has been chosen, the saved position is 0 and the weapon is used. A gem
    // of type 3 is compared two places below the start.
    const std::int64_t shown = savedForRole("selectPosGemStoneBegin").num();
    return beats(gdItems[sid], (shown ? shown : ItemPosition::Weapon_stone_begin) - (type - 1), "level");
}

bool g_is_add_bag_stone_up_flag_png(int sid) {
    if (!gdGame::getFunctionIsOpen("equip_baoshi")) return false;
    // Stopping at the first locked gear is enough, because gear is numbered in the order of
    // unlocking.
    for (int group = 1; group <= gemGears && takesGems(group); ++group)
        if (improves(gdItems[sid], group)) return true;
    return false;
}

bool g_is_add_bag_shengxiaomedal_up_flag_png(int sid) {
    const Value medal = gdItems[sid];
    // A medal of type n is worn n places below ItemPosition_Medal_Begin.
    return gdGame::getFunctionIsOpen("Zodiac") &&
           beats(medal, ItemProp::ItemPosition_Medal_Begin - medal["type"].num(), "quality");
}

bool g_is_stone_up_part() {
    return gdGame::getFunctionIsOpen("equip_baoshi") && canChooseGear(gemScan->group) &&
           canImproveGear(gemScan->group);
}
