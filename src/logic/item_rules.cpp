/*
 * Answers yes-or-no and lookup questions about the player's items by setting the static tables
 * against what the player holds, with level, job and buffs. The gem questions share one path:
 * takesGems tells whether a piece is open yet, improves finds the slot for a gem's type, and beats
 * compares the gem with what lies there. Looks and titles are found by the item's name, then read
 * through attributes. gemScan has to name a piece before g_is_stone_up_part is called.
 */
#include "logic/item_rules.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/tables.h"
#include "logic/event_counter.h"
#include "logic/hero_data.h"
#include "logic/id_sets.h"
#include "logic/item_store.h"
#include "logic/user_data.h"
#include "value/find_row.h"

#include <iterator>

namespace {

// Pairs the item that stands for a currency with the property that holds its amount. The search
// takes the first match, so a second row for the same item would have no effect.
constexpr struct {
    int item, property;
} currencies[] = {
    {ItemProp::Things_money, EntityProp::attr_money},
    {ItemProp::Things_gold, EntityProp::attr_gold},
    {ItemProp::Things_coupon, EntityProp::attr_coupon},
    {ItemProp::Things_nobind_money, EntityProp::attr_nobind_money},
    {ItemProp::Things_reputation, EntityProp::attr_prestige_value},
    {ItemProp::Things_achievement, EntityProp::attr_achievement_integral},
    {ItemProp::Things_magic_value, EntityProp::attr_magic_value},
    {ItemProp::Things_magicpower, EntityProp::attr_magic_power},
    {ItemProp::Things_neigongexp, EntityProp::attr_neigong_exp},
    {ItemProp::Things_guanzhiexp, EntityProp::attr_treasure_exp_guanzhi},
    {ItemProp::Things_bloodjadeexp, EntityProp::attr_treasure_exp_bloodjade},
    {ItemProp::Things_shieldexp, EntityProp::attr_treasure_exp_shield},
    {ItemProp::Things_dragonsoulexp, EntityProp::attr_treasure_exp_dragonsoul},
    {ItemProp::Things_fuwen_value, EntityProp::attr_fuwen_value},
    {ItemProp::Things_soul_power_cnt, EntityProp::attr_soul_power_cnt},
    {ItemProp::Things_stone_value, EntityProp::attr_stone_value},
    {ItemProp::Things_zhenqi, EntityProp::attr_zhenqi},
    {ItemProp::Things_score, EntityProp::attr_score},
};

constexpr const char* wornSlots[] = {"武器", "头盔", "衣服", "项链", "手镯",
                                     "手镯", "戒指", "戒指", "腰带", "鞋子"};

// The pieces in the order in which they begin to take gems, by the place of their first gem. Slot i lies
// i - 1 below it and takes gems of type i.
constexpr int gemGroups[] = {
    ItemPosition::Weapon_stone_begin,   ItemPosition::Cloth_stone_begin,
    ItemPosition::Bangle_stone_begin,   ItemPosition::Ring_stone_begin,
    ItemPosition::Belt_stone_begin,     ItemPosition::Helmet_stone_begin,
    ItemPosition::Neckless_stone_begin, ItemPosition::Bangle_Two_stone_begin,
    ItemPosition::Ring_Two_stone_begin, ItemPosition::Shoes_stone_begin,
};

// A rebirth weighs as much as 1000 levels: 2 rebirths at level 80 make 2080. The level in the
// table must be on the same scale, and the zzzl counter has to reach its own mark too.
bool takesGems(int group) {
    const Value needs = gdGemStoneData[group];
    const std::int64_t level = HeroData::getProp(EntityProp::attr_reborn) * 1000 + HeroData::getLevel();
    return level >= needs["level"].num() && eventCounter(EID::zzzl).x >= needs["zzzl"].num();
}

// An empty position is beaten by anything. Otherwise the field must be strictly higher, so an
// equal item raises no flag.
bool beats(const Value& item, int position, const char* field) {
    const ItemPtr held = gdUserItem.at(position);
    return !held || item[field].num() > gdItems[held->sid][field].num();
}

// The group must be 1 to 10, since it is used as an index unchecked. A gem of type 3 is compared
// with the one two positions below the group's first; other categories and types are refused
// before a position is worked out.
bool improves(const Value& item, int group) {
    const int type = item["type"].num();
    return item["cate"].num() == ItemCategory::STONE && type >= 1 && type <= 6 &&
           beats(item, gemGroups[group - 1] - (type - 1), "level");
}

// Types 5, 6 and 7 give jobs 1, 2 and 3. Zero means that no job owns the gem, so both callers test
// for it before they compare jobs.
int jobOfGem(int category, int type) {
    return category == ItemCategory::STONE && type >= 5 && type <= 7 ? type - 4 : 0;
}

bool liesBetween(std::int64_t iid, int first, int last) {
    const ItemPtr item = gdUserItem.byIid(iid);
    return item && item->position >= first && item->position <= last;
}

LookAttributes attributes(const Value& rows) {
    const auto read = [&rows](int index) {
        const Value row = rows[index];
        return LookAttribute{row["data"].num(), row["min"].num(), row["max"].num(), row["type"].num()};
    };
    // Life and attack have a row for each job, the defences one for all: job 2 reads rows 2, 5, 7
    // and 8. The results fill LookAttributes by position, so their order must follow its fields.
    const int job = HeroData::getJob();
    return {read(job), read(job + 3), read(7), read(8)};
}

// Whether a buff of these groups lasts whose strength the item's own would change. The last one counts.
bool replacesBuff(int sid, const IdSet& groups) {
    const auto strength = [](const Key& buff) { return gdGenes[buff]["data"]["x"].real(); };
    const double own = strength(gdItems[sid]["datax"].num());
    double lasting = 0;
    for (const Key& buff : HeroData::getBuffs())
        if (groups(gdGenes[buff]["groupid"].num())) lasting = strength(buff);
    // Without a matching buff, or with a strength of zero on either side, there is nothing to
    // replace. A weaker effect counts as a change just like a stronger one.
    return lasting && own && lasting != own;
}

FoundRow lookOf(const GameTable& looks, int sid) { return findRow(looks, {{"name", gdItems[sid]["name"]}}); }

} // namespace

int g_get_capital_prop_by_type(int currency) {
    for (const auto& row : currencies)
        if (row.item == currency) return row.property;
    return 0;
}

const char* g_get_Item_Position(int slot) { return slot >= 1 && slot <= 10 ? wornSlots[slot - 1] : ""; }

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

bool g_is_add_disable_png(int category, int type) {
    const int job = jobOfGem(category, type);
    return job && job != HeroData::getJob();
}
bool g_is_my_job_stone(int category, int type) {
    const int job = jobOfGem(category, type);
    return job && job == HeroData::getJob();
}

bool g_is_add_stone_up_flag_png(int sid, int type) {
    // When no piece is stored, the weapon's gems are used. Unlike improves, this checks neither
    // the category nor the range of the type, so the caller must pass those of a real gem.
    const std::int64_t shown = UserData::getSubData(HeroData::getPID(), "selectPosGemStoneBegin").num();
    return beats(gdItems[sid], (shown ? shown : ItemPosition::Weapon_stone_begin) - (type - 1), "level");
}

bool g_is_add_bag_stone_up_flag_png(int sid) {
    if (!gdGame::getFunctionIsOpen("equip_baoshi")) return false;
    // Stops at the first piece that takes no gems yet. That relies on the order of gemGroups: a
    // later piece with lower demands would not be reached.
    for (int group = 1; group <= 10 && takesGems(group); ++group)
        if (improves(gdItems[sid], group)) return true;
    return false;
}

bool g_is_add_bag_shengxiaomedal_up_flag_png(int sid) {
    const Value medal = gdItems[sid];
    return gdGame::getFunctionIsOpen("Zodiac") &&
           beats(medal, ItemProp::ItemPosition_Medal_Begin - medal["type"].num(), "quality");
}

bool g_is_stone_up_part() {
    // Judges one piece and leaves gemScan as it is. Moving on to the next group and recording the
    // result is up to the caller.
    const int group = gemScan->group;
    if (!gdGame::getFunctionIsOpen("equip_baoshi") || !takesGems(group)) return false;
    for (const ItemPtr& item : gdUserItem.items()) {
        // The list also holds items outside the bag, such as gems already set, which are no
        // candidates.
        const bool inBag =
            item->position >= ItemProp::Player_Bag_Start && item->position <= ItemProp::Player_Bag_End;
        if (inBag && improves(gdItems[item->sid], group)) return true;
    }
    return false;
}

std::int64_t g_get_equip_fuling_exp(int idx, int pos, int rebornlvl) {
    return g_get_equip_fuling_exp_Holy(idx, pos, rebornlvl,
                                       gdAllUserItem[idx]->value(ItemProp::Item_SpiritLevel));
}

std::int64_t g_get_equip_fuling_exp_Holy(int idx, int pos, int rebornlvl, int linglevel) {
    if (rebornlvl < 3) return 0;
    const Value levels = gdAddSpiritData[pos][rebornlvl];
    // A piece is worth its base, its stored experience and the cost of each level it has reached:
    // at level 3 the reqexp of levels 1, 2 and 3 is added.
    std::int64_t exp = levels["spiritexp"].num() + gdAllUserItem[idx]->value(ItemProp::Item_SpiritExp);
    for (int level = 1; level <= linglevel; ++level) exp += levels[level]["reqexp"].num();
    return exp;
}

BagUnlock g_get_bag_unlock_total_time(int clickpos) {
    const int firstLocked = HeroData::getProp(EntityProp::attr_bagslot) + 1;
    // The time for the first locked slot comes from the player's property, so the loop adds
    // minutes only from the second one on. If attr_bagslot is 95 and slot 98 is clicked, the gold
    // is that of rows 6, 7 and 8, and the time is the property plus rows 7 and 8.
    std::int64_t gold = 0, minutes = HeroData::getProp(EntityProp::attr_bagslot_unlock_time);
    for (int slot = firstLocked; slot <= clickpos; ++slot) {
        const Value costs = gdUnlockBagSlotData[slot - 90];
        gold += costs["reqgold"].num();
        if (slot > firstLocked) minutes += costs["unlocktime"].num();
    }
    return {gold, minutes * 60};
}

LookAttributes g_get_model_attribute_data(int sid) {
    // The fashion table goes first; the other is searched only when the name isn't found there.
    const FoundRow fashion = lookOf(gdFashionModel, sid);
    if (!fashion.key.isNothing()) return attributes(gdFashionAttribute[fashion.key.num()][1]["attrs"]);
    return attributes(gdHuanwuAttribute[lookOf(gdHuanwuModel, sid).key.num()][1]["attrs"]);
}

LookAttributes g_get_title_attribute_data(int sid) {
    return attributes(lookOf(gdTitleModel, sid).row["attrs"]);
}

bool g_xingyun_isneedcover(int sid) { return IdSet{60001, 60002}(sid) && replacesBuff(sid, {70102, 70103}); }
bool g_jyjz_isneedcover(int sid) { return IdSet{{50125, 50129}}(sid) && replacesBuff(sid, {100025}); }
