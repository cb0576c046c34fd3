/*
 * Decides which items in the bags get a mark, how the guild warehouse is sorted and what can be
 * used or sold. The answers combine an item's row in gdItems with the hero's present state, so
 * they can change when the hero levels up or learns a skill. The marks reuse the same checks that
 * the core can call directly. Sorting depends on which view of the warehouse the player has
 * chosen.
 */
#include "logic/bag_rules.h"

#include "core/enums.h"
#include "core/layout_func.h"
#include "core/tables.h"
#include "logic/combat_power.h"
#include "logic/enums.h"
#include "logic/id_sets.h"
#include "logic/item_store.h"
#include "logic/network.h"
#include "logic/role_rules.h"
#include "logic/user_data.h"
#include "value/text.h"

#include <algorithm>
#include <iterator>
#include <tuple>

namespace {

constexpr IdSet ores{{51003, 51007}};

// A book asks for a level or for rebirths. One that asks for both serves nobody.
bool isGrownFor(const Value& book) {
    // A level 60 book without rebirths needs level 60. One with 2 rebirths and no level needs 2
    // rebirths, at whatever level.
    const std::int64_t level = book["req_level"].num(), reborn = book["rebornlvl"].num();
    return (reborn == 0 && HeroData::getLevel() >= level) ||
           (level == 0 && HeroData::getProp(EntityProp::attr_reborn) >= reborn);
}

// A null sign leaves the icon as it is.
void mark(Node& icon, NodePtr sign, Point at) {
    if (sign) icon.addChild(std::move(sign)).setPosition(at);
}

// What comes first in the equipment exchange: the highest demands, then by kind and class, then the
// strongest.
auto exchangeOrder(std::int64_t sid) {
    // Tuples compare from left to right in ascending order, so the demands and the combat power
    // are negated to put high values first. A rebirth weighs 10000 levels: 1 rebirth gives -10000
    // and comes before level 80 with -80.
    const Value item = gdItems[sid];
    return std::tuple(-(item["rebornlvl"].num() * 10000 + item["req_level"].num()), item["type"].num(),
                      item["class"].num(), -g_get_item_combat_num(sid));
}

} // namespace

bool g_check_skill_book_can_use(std::int64_t sid) {
    constexpr int topLevel = 8, firstAdvancedLevel = 5;
    const Value book = gdItems[sid];
    // A skill's id ends in its level: 1015 is level 5 of skill 101. `datax` and `datay` are the
    // lowest and highest such ids that the book accepts, and `learned` is 0 if the hero doesn't
    // have the skill.
    const std::int64_t lowest = book["datax"].num(), learned = g_isSkillLearned(lowest / 10).value_or(0);
    if (book["class"].num() != HeroData::getJob() || !isGrownFor(book) || learned % 10 == topLevel)
        return false;
    // A book for a level below 5 can teach a new skill. With `datax` 1015 and `datay` 1017 the
    // hero must already have level 5, 6 or 7.
    if (learned == 0 && lowest % 10 < firstAdvancedLevel) return true;
    return learned >= lowest && learned <= book["datay"].num();
}

bool g_check_same_equip_by_sid(std::int64_t sid) {
    using namespace ItemProp;
    // Counts down, which relies on the weapon's position having the higher number.
    for (int position = Hero_Equip_pos_Weapon; position >= Hero_Equip_pos_Shoes; --position)
        if (const ItemPtr worn = gdUserItem.at(position); worn && worn->sid == sid) return true;
    return false;
}

bool g_get_equal_can_be_upgrade(std::int64_t itemid) { return bool(gdEquipUpgrade[itemid]); }

void g_add_word_img_to_item_icon(Node& icon, std::int64_t equipsid) {
    // Both signs use the same spot, which works because an item has a single rank. Other ranks get
    // no sign.
    const std::int64_t rank = gdItems[equipsid]["devinelevel"].num();
    if (rank == 1) mark(icon, LayoutFunc::getSprite("main_ui", "com_god_icon"), {10, 50});
    if (rank == 2) mark(icon, LayoutFunc::getSprite("main_ui", "com_holy_icon"), {10, 50});
}

void g_add_characteristic_to_item(Node& icon, int idx, int type2) {
    const ItemPtr item = gdAllUserItem[idx];
    if (type2 == BagType::Bag_Type_Role && gdItems[item->sid]["script"].text() == "skillBook" &&
        g_check_skill_book_can_use(item->sid))
        mark(icon, LayoutFunc::getSprite("main_ui", "com_up_icon2"), {56, 54});
    // A worn rune is recognised by its negative position.
    if (type2 == BagType::Bag_Type_Rune && item->position < 0)
        if (auto worn = LayoutFunc::getLabelTTF("common", "equip_word")) icon.addChild(std::move(worn));
}

// Equal items give false in both directions, as a sort requires. Both ids must belong to items
// that the player's store knows.
bool g_bhck_sort(std::int64_t first, std::int64_t second) {
    const ItemPtr one = gdUserItem.byIid(first), other = gdUserItem.byIid(second);
    const Value shown = UserData::getSubData(HeroData::getPID(), "guild_bag_type");
    if (shown.num() != BagType::Bag_Type_EquipExchange) return one->position < other->position;
    return exchangeOrder(one->sid) < exchangeOrder(other->sid);
}

// Sends one request per stack, for its whole count.
void g_sell_mineral() {
    for (const ItemPtr& item : gdUserItem.items())
        if (ores(item->sid))
            Networks::SendMessage(
                Message(Network::MsgItemOperationRequestSell).int64(item->iid).int16(item->count));
}

EquipLevel g_get_Equip_Level(int index) {
    constexpr EquipLevel steps[] = {{1, 0}, {30, 0}, {50, 0}, {60, 0}, {70, 0}, {80, 0}, {0, 1}, {0, 2}};
    // An index below 1 counts as the first step. One above 8 gives an empty EquipLevel, and 7
    // gives the first step that asks for a rebirth.
    const int step = std::max(index, 1);
    return step <= std::ssize(steps) ? steps[step - 1] : EquipLevel{};
}

std::string g_get_pet_star(int reborn, int level) {
    // Once there are rebirths, they replace stage and star.
    if (reborn > 0) return format("%d转", reborn);
    // Stages count from 0 and stars from 1: level 12 is "0阶12星", and level 15 has `past` 14 and is
    // "1阶3星".
    const int past = level - 1; // twelve stars make a stage
    return level > 0 ? format("%d阶%d星", past / 12, past % 12 + 1) : "0阶0星";
}
