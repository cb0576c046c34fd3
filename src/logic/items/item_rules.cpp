/*
 * Answers questions about single items from the static tables and the player's state: whether an
 * item can be used, where it lies, what it upgrades to, and what it costs or adds. Most answers
 * start from the item's row in gdItems and follow its fields into other tables. Functions that
 * take an index read gdAllUserItem, and those that take an instance id read gdUserItem. A few
 * functions act instead, by selling ore or by stopping automatic movement.
 */
#include "logic/items/item_rules.h"

#include "core/enums.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/enums.h"
#include "logic/items/item_store.h"
#include "logic/role/combat_power.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/role/role_rules.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/startup.h"
#include "value/find_row.h"

#include <algorithm>
#include <iterator>
#include <tuple>

namespace {

const StartupStep loaded("script/itemspecial_data");

// Bracelet and ring appear twice because each has two slots.
constexpr const char* wornSlots[] = {"武器", "头盔", "衣服", "项链", "手镯",
                                     "手镯", "戒指", "戒指", "腰带", "鞋子"};

// A book requires either a level or rebirths. No player can use one that requires both.
bool isGrownFor(const Value& book) {
    const std::int64_t level = book["req_level"].num(), reborn = book["rebornlvl"].num();
    // A book that requires neither passes by the first condition. One with level 0 and 2 rebirths
    // needs the second, whatever the player's current level is.
    return (reborn == 0 && HeroData::getLevel() >= level) || (level == 0 && roleRebirths() >= reborn);
}

// The equipment exchange sorts by highest requirements, then by type and job, then by highest combat power.
auto exchangeOrder(std::int64_t sid) {
    const Value item = gdItems[sid];
    // Requirements and combat power are negated so that an ascending comparison puts the highest
    // first.
    return std::tuple(-levelWeight(item["rebornlvl"].num(), item["req_level"].num()), item["type"].num(),
                      item["class"].num(), -g_get_item_combat_num(sid));
}

constexpr int randomScroll = 50158, returnScroll = 50159;

// Both ends are included, and an unknown instance id gives false.
bool liesBetween(std::int64_t iid, int first, int last) {
    const ItemPtr item = gdUserItem.byIid(iid);
    return item && item->position >= first && item->position <= last;
}

LookAttributes attributes(const Value& rows) {
    const auto read = [&rows](int index) {
        const Value row = rows[index];
        return LookAttribute{row["data"].num(), row["min"].num(), row["max"].num(), row["type"].num()};
    };
    const int job = HeroData::getJob();
    // The rows hold one block of three by job, then a second one, then two rows for everyone. Job
    // 2 reads rows 2, 5, 7 and 8.
    return {read(job), read(job + 3), read(7), read(8)};
}

double strengthOf(const Key& buff) { return gdGenes[buff]["data"]["x"].real(); }

// True only if a buff of these groups is in effect and its strength differs from that of the item.
// With a strength of 1.5 in effect, an item of 2 replaces it, but another of 1.5 does not.
bool replacesBuff(int sid, const IdSet& groups) {
    const Value own = gdGenes[gdItems[sid]["datax"].num()]["data"]["x"];
    const double lasting = buffInEffect(groups);
    return lasting && !own.isNothing() && lasting != own.real();
}

// The look tables are matched to items by name.
FoundRow lookOf(const GameTable& looks, int sid) { return findRow(looks, {{"name", gdItems[sid]["name"]}}); }

} // namespace

std::optional<std::string_view> g_get_Item_Position(int slot) {
    if (slot < 1 || slot > 10) return {};
    return wornSlots[slot - 1];
}

bool ItemCheckRubish(std::int64_t sid) {
    const Value& junk = gdRubishEquipResList;
    const std::vector<Key> places = junk.keys();
    // The junk ids are the values of the table and not its keys, so all entries have to be
    // searched.
    return std::any_of(places.begin(), places.end(), [&](const Key& place) { return junk[place] == sid; });
}

bool checkBaiDa(int suitid, int itemtype) {
    if (suitid <= 0 || suitid >= 99 || itemtype <= 0) return false;
    return !findRow(gdItems, {{"suite_id", suitid}, {"type", itemtype}}).row.isNothing();
}

bool g_get_equal_can_be_upgrade(std::int64_t itemid) { return bool(gdEquipUpgrade[itemid]); }

EquipLevel g_get_Equip_Level(int index) {
    constexpr EquipLevel steps[] = {{1, 0}, {30, 0}, {50, 0}, {60, 0}, {70, 0}, {80, 0}, {0, 1}, {0, 2}};
    // An index below 1 counts as 1, and one beyond the last step gives an empty EquipLevel.
    const int step = std::max(index, 1);
    return step <= std::ssize(steps) ? steps[step - 1] : EquipLevel{};
}

// The result is an EID that belongs to the pack, not a count. Other items give nothing.
std::optional<int> g_get_libao_usecount(int sid) {
    switch (sid) {
    case 50176:
        return EID::cjjllb;
    case 50177:
        return EID::lqjllb;
    case 50178:
        return EID::jbjllb;
    }
    return {};
}

bool g_is_special_update_equip(int index) {
    const std::int64_t sid = gdAllUserItem[index]->sid;
    return gdItems[sid]["type"].num() == ItemType::ItemType_Equip_Material || (sid >= 60223 && sid <= 60264);
}

bool g_judge_equip_is_mine(std::int64_t iid) {
    return liesBetween(iid, ItemProp::ItemPosition_Equip_Shoes, ItemProp::ItemPosition_Null);
}
bool g_judge_Passing_Equip_is_mine(std::int64_t iid) {
    return liesBetween(iid, ItemPosition::ItemPosition_Legend_Equip_Weapon,
                       ItemPosition::ItemPosition_Legend_Equip_Shoes);
}

bool g_check_same_equip_by_sid(std::int64_t sid) {
    using namespace ItemProp;
    // The hero's positions run downward from the weapon to the shoes.
    for (int position = Hero_Equip_pos_Weapon; position >= Hero_Equip_pos_Shoes; --position)
        if (const ItemPtr worn = gdUserItem.at(position); worn && worn->sid == sid) return true;
    return false;
}

// Only the two scrolls are restricted, and only on maps that the tables know. The item must be
// among the player's own, since its id is read first.
bool canuseitem(std::int64_t iid) {
    using namespace SceneProp;
    const int id = SceneFunc::getCurrentMapID();
    const Value map = gdMaps[id];
    const std::int64_t sid = gdUserItem.byIid(iid)->sid, type = map["type"].num();
    if (!map || (sid != returnScroll && sid != randomScroll)) return true;
    if (type == stScenePrison || type == stSceneInstance) return false;
    // Prisons and instances have already ruled out both scrolls. Here the return scroll is refused
    // on one map only, and the random scroll on event maps.
    return sid == returnScroll ? id != MapID::wcld : type != stSceneEvent;
}

bool g_check_skill_book_can_use(std::int64_t sid) {
    constexpr int topLevel = 8, firstAdvancedLevel = 5;
    const Value book = gdItems[sid];
    // Skill ids carry the level in their last digit: 1035 is level 5 of skill 103. `learned` has
    // the same form, or is 0 if the skill is unknown.
    const std::int64_t lowest = book["datax"].num(), learned = g_isSkillLearned(lowest / 10).value_or(0);
    if (book["class"].num() != HeroData::getJob() || !isGrownFor(book) || learned % 10 == topLevel)
        return false;
    // An unknown skill can only be started with a book whose lowest level is below 5.
    if (learned == 0 && lowest % 10 < firstAdvancedLevel) return true;
    // For a known skill the learned level must lie in the book's range. A book from 1031 to 1033
    // works at 1032 but no longer at 1034.
    return learned >= lowest && learned <= book["datay"].num();
}

bool g_bhck_sort(std::int64_t first, std::int64_t second) {
    const ItemPtr one = gdUserItem.byIid(first), other = gdUserItem.byIid(second);
    const Value shown = savedForRole("guild_bag_type");
    // Outside the equipment exchange, items keep the order of their positions.
    if (shown.num() != BagType::Bag_Type_EquipExchange) return one->position < other->position;
    return exchangeOrder(one->sid) < exchangeOrder(other->sid);
}

EquipLevel g_get_equal_can_be_upgrade_dst(std::int64_t itemid) {
    const Value upgraded = gdItems[gdEquipUpgrade[itemid]["dstEquipId"].num()];
    return {static_cast<int>(upgraded["req_level"].num()), static_cast<int>(upgraded["rebornlvl"].num())};
}

// A return scroll teleports the role to town, so its automatic fighting and walking must stop.
void g_after_use_item(std::int64_t sid, std::int64_t) {
    if (sid != returnScroll || !gdItems[sid]) return;
    SceneFunc::closeAutoAttack();
    SceneFunc::stopAutoMoving();
}

void g_sell_mineral() {
    // Each stack of ore is sold by its own request, with its full count.
    for (const ItemPtr& item : gdUserItem.items())
        if (isOre(item->sid))
            sendOnce(Message(Network::MsgItemOperationRequestSell).int64(item->iid).int16(item->count),
                     {Outcome::event("ui_notify", "MsgItemOperationNotify")});
}

std::int64_t g_get_equip_fuling_exp(int idx, int pos, int rebornlvl) {
    return g_get_equip_fuling_exp_Holy(idx, pos, rebornlvl,
                                       gdAllUserItem[idx]->value(ItemProp::Item_SpiritLevel));
}

std::int64_t g_get_equip_fuling_exp_Holy(int idx, int pos, int rebornlvl, int linglevel) {
    if (rebornlvl < 3) return 0;
    const Value levels = gdAddSpiritData[pos][rebornlvl];
    // The sum starts with the base value of the piece and the experience gathered towards its next
    // level. With 100 and 30, and levels 1 and 2 that took 50 and 80, a piece of level 2 is worth
    // 260.
    std::int64_t exp = levels["spiritexp"].num() + gdAllUserItem[idx]->value(ItemProp::Item_SpiritExp);
    for (int level = 1; level <= linglevel; ++level) exp += levels[level]["reqexp"].num();
    return exp;
}

BagUnlock g_get_bag_unlock_total_time(int clickpos) {
    // A negative slot count is treated as 0.
    const std::int64_t open = std::max<std::int64_t>(HeroData::getProp(EntityProp::attr_bagslot), 0);
    std::int64_t gold = 0, minutes = HeroData::getProp(EntityProp::attr_bagslot_unlock_time);
    for (std::int64_t before = open; before < clickpos; ++before) {
        // Row 1 belongs to slot 91. With 92 slots open and a click on 95, rows 3, 4 and 5 are
        // added up.
        const Value costs = gdUnlockBagSlotData[before + 1 - 90];
        gold += costs["reqgold"].num();
        // The first locked slot takes its time from the player's property, which `minutes` started
        // with, so its table value is left out. The result is then converted to seconds.
        if (before > open) minutes += costs["unlocktime"].num();
    }
    return {gold, minutes * 60};
}

LookAttributes g_get_model_attribute_data(int sid) {
    const FoundRow fashion = lookOf(gdFashionModel, sid);
    // Fashion is tried first. An item without a row there is looked up in gdHuanwuModel.
    if (!fashion.key.isNothing()) return attributes(gdFashionAttribute[fashion.key.num()][1]["attrs"]);
    return attributes(gdHuanwuAttribute[lookOf(gdHuanwuModel, sid).key.num()][1]["attrs"]);
}

LookAttributes g_get_title_attribute_data(int sid) {
    return attributes(lookOf(gdTitleModel, sid).row["attrs"]);
}

bool g_xingyun_isneedcover(int sid) { return luckPotions(sid) && replacesBuff(sid, luckBuffs); }
bool g_jyjz_isneedcover(int sid) { return IdSet{{50125, 50129}}(sid) && replacesBuff(sid, {100025}); }

double buffInEffect(const IdSet& groups) {
    double strength = 0;
    // If several buffs match, the last one counts. 0 means that there is none, which replacesBuff
    // relies on.
    for (const Key& buff : HeroData::getBuffs())
        if (groups(gdGenes[buff]["groupid"].num())) strength = strengthOf(buff);
    return strength;
}
