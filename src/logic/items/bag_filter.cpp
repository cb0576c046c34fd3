/*
 * Decides whether a bag grid shows an item by picking one test for the grid's view and running it
 * on the item. testOf looks for the view in the views table, then in the ranges of numbered views,
 * and falls back to showing everything. passes bundles the item, its table row and the grid's two
 * numbers into a Candidate, which is all that a test receives. Tests also read shared state, such
 * as the pieces already placed in a slot or picked for recycling, so the same item can pass at one
 * time and fail at another.
 */
#include "logic/items/bag_filter.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/events/server_days.h"
#include "logic/items/forge_scan.h"
#include "logic/items/item_store.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "logic/state/shared_state.h"
#include "logic/tables/id_sets.h"
#include "logic/tables/static_data.h"

#include <algorithm>

namespace {

using namespace TAGType;

// Refers to the item without owning it, so it must not outlive the call in passes that builds it.
struct Candidate {
    const Item& item;
    const Value row; // in gdItems
    const int view, items;

    std::int64_t operator[](const char* field) const { return row[field].num(); }
    bool isOf(int category) const { return (*this)["cate"] == category; }
    // Counts items of the same sid from the given position to the end of the bag. A start below
    // the bag takes in worn ones too.
    int held(int first) const {
        return CommonFunc::getItemCountWithPos(item.sid, first, ItemProp::Player_Bag_End);
    }
};
using Test = bool (*)(const Candidate&);

bool isEquipment(const Candidate& one) { return one.isOf(ItemCategory::EQUIP); }
bool isUnbound(const Candidate& one) { return one.item.value(ItemProp::Item_Bind) == ItemProp::Item_No_Bind; }

bool holds(const std::vector<std::int64_t>& iids, const Item& item) {
    return std::ranges::find(iids, item.iid) != iids.end();
}

// Whether the item is already in a slot of the forge or of another screen that takes pieces.
bool isInLeftSlot(const Candidate& one) { return one.item.iid == sharedState->special_in_left_pos_item_iid; }
bool isInMiddleSlot(const Candidate& one) { return one.item.iid == sharedState->special_in_mid_pos_item_iid; }
bool isInLeftOrRightSlot(const Candidate& one) {
    return isInLeftSlot(one) || one.item.iid == sharedState->special_in_right_pos_item_iid;
}

// Equipment that can be used at the forge.
bool isPiece(const Candidate& one) {
    // Medals belong to the equipment category but are kept out of the forge.
    return isEquipment(one) && one["type"] != ItemType::ItemType_Equip_Medal;
}
bool isPlainPiece(const Candidate& one) {
    using namespace ItemType;
    constexpr IdSet apart{ItemType_Equip_Wings, ItemType_Equip_Magic_Weapon, ItemType_Equip_Material,
                          ItemType_Equip_Foot, ItemType_Equip_Fashion};
    return isPiece(one) && !apart(one["type"]);
}
bool isPieceToTransfer(const Candidate& one) {
    return isPiece(one) && one["type"] != ItemType::ItemType_Equip_Material;
}
bool isSoulPiece(const Candidate& one) { return isEquipment(one) && one["type"] <= 30; }

bool canBeEnhanced(const Candidate& one) {
    // The required level must be above 30, so a piece for level 30 itself fails. One at the top
    // enhancement level has nothing left to gain.
    return isPlainPiece(one) && one["req_level"] > 30 &&
           one.item.value(ItemAttribute::Item_EnhanceLevel) < topEnhanceLevel();
}

bool canBeRefined(const Candidate& one) {
    using namespace ItemAttribute;
    // Both must be nonzero: without an index there is no list of stars to look in, and without
    // data there is no value to raise.
    const std::int64_t index = one.item.value(Item_SpecialIdx), data = one.item.value(Item_SpecialData);
    // The key joins rebirth and required level, so a piece for rebirth 2 and level 80 looks up
    // "2-80". A piece without such a row can't be refined.
    const Value demands =
        gdBestEvaluateChangeLvl[std::to_string(one["rebornlvl"]) + "-" + std::to_string(one["req_level"])];
    if (!isPlainPiece(one) || !index || !data || !demands) return false;
    // A stored star of 0 counts as the first.
    const std::int64_t star = std::max<std::int64_t>(one.item.value(Item_SpecialIdxLvl), 1);
    const Value stars = gdBestEvaluateChange[index];
    // A piece can gain a star or raise its value within the present one. With 5 stars listed and a
    // maxlvl of 4, a piece at star 3 passes at once, while one at star 4 passes only as long as
    // its data is below that star's max.
    return star < std::min<std::int64_t>(std::int64_t(stars.length()), demands["maxlvl"].num()) ||
           data < stars[star]["max"].num();
}

bool isIngredient(const Candidate& one) {
    constexpr int ofStones = 8;
    // The view's distance from TYPE_HC picks the list of ingredients. testOf sends only views
    // above TYPE_HC here, so the distance is at least 1.
    const int kind = one.view - TYPE_HC;
    if (kind == ofStones)
        return one.isOf(ItemCategory::STONE) && gdItemStoneTransform[one.item.sid]["reqGold"].num() != 0;
    const auto isThis = [&one](const Value& source) { return source["sid"].num() == one.item.sid; };
    const bool isStrengthening = one.view == TYPE_QiangHuaShi; // its list has an index that is one lower
    // Two items are let in by their sid for one view each, whether or not the list names them.
    return std::ranges::any_of(gdsrcItemMergeType[kind - isStrengthening].list(), isThis) ||
           (one.view == TYPE_LingZhu && one.item.sid == 40003) || (isStrengthening && one.item.sid == 30622);
}

bool hasSpecialOfType(const Candidate& one) {
    // The view carries the wanted type: Type_special + 5 shows pieces of type 5 whose special
    // index and data are both set.
    return isEquipment(one) && one["type"] == one.view - Type_special &&
           one.item.value(ItemAttribute::Item_SpecialIdx) && one.item.value(ItemAttribute::Item_SpecialData);
}
bool isEnhanced(const Candidate& one) {
    return isEquipment(one) && one.item.value(ItemAttribute::Item_EnhanceLevel);
}
bool isAppraised(const Candidate& one) {
    using namespace ItemAttribute;
    // All four values must be set; one that is zero keeps the piece out.
    return isEquipment(one) && one["req_level"] >= 20 && one.item.value(Item_DataCombo) &&
           one.item.value(Item_DataX) && one.item.value(Item_DataY) && one.item.value(Item_DataZ);
}

bool canBeCombined(const Candidate& one) {
    // Three of the same piece are needed. The count starts at the shoes' position and not at the
    // bag, so worn ones help to reach it. A piece that carries a soul level or already lies in the
    // middle slot is left out.
    return gdEquipUpgrade[one.item.sid] && !one.item.value(ItemProp::Item_SoulLevel) &&
           !isInMiddleSlot(one) && one["req_level"] <= 80 && one["rebornlvl"] <= 0 &&
           one.held(ItemProp::ItemPosition_Equip_Shoes) > 2;
}
bool canBecomeHoly(const Candidate& one) {
    // Works like canBeCombined, but two of a kind are enough and the piece must be of rebirth 2 or
    // higher.
    return gdHolyequipUpgrade[one.item.sid] && !isInLeftOrRightSlot(one) && one["rebornlvl"] > 1 &&
           one.held(ItemProp::ItemPosition_Equip_Shoes) >= 2;
}

bool isRune(const Candidate& one) { return one.isOf(ItemProp::ItemCate_Rune); }
bool isGodGear(const Candidate& one) {
    // Both bounds are exclusive: the start and end values are not themselves types of this gear.
    return isEquipment(one) && one["type"] > ItemProp::ItemType_Gold_Equip_Start &&
           one["type"] < ItemProp::ItemType_Gold_Equip_End;
}
bool isRuneToRecycle(const Candidate& one) {
    // A rune leaves the grid once it has been picked for recycling.
    return isRune(one) && !holds(sharedState->gRuneRecycleTable, one.item);
}

bool interestsGuild(const Candidate& one) {
    return isEquipment(one) && one["guild_con"] > 0 && isUnbound(one);
}
bool isInExchange(const Candidate& one) {
    const auto ticked = [](const char* box) { return savedForRole(box).num() == 1; };
    const std::int64_t contribution = HeroData::getProp(EntityProp::attr_guild_contribution);
    // The first box hides what the player can't afford. A price equal to the contribution still
    // passes.
    if (!interestsGuild(one) || (ticked("guild_bag_check1") && contribution < one["guild_con"])) return false;
    const bool mine = ticked("guild_bag_check2"), heros = ticked("guild_bag_check3");
    // With neither class box ticked every class is shown; with both, a piece for either the player
    // or the hero passes. The hero is looked up only when the third box is ticked, so the order
    // within that condition matters.
    return (!mine && !heros) || (mine && one["class"] == HeroData::getJob()) ||
           (heros && one["class"] == g_user_hero_get_by_num(1)->job);
}

bool hasRecycleValue(const Candidate& one) {
    return isEquipment(one) && (one["recycle_jh"] || one["recycle_exp"]);
}
bool canBeRecycled(const Candidate& one) {
    // While the rounded count of days since the opening is below 3, pieces that need a rebirth are
    // kept out of the recycler.
    const bool isYoungServer = daysRoundedUp(serverOpenedAt(), storedWorldTime()) < 3;
    return hasRecycleValue(one) && !holds(sharedState->gVarRecycleIdx, one.item) &&
           !(isYoungServer && one["rebornlvl"] > 0);
}

bool takesSpirit(const Candidate& one) {
    return isEquipment(one) && one["class"] == HeroData::getJob() && one["rebornlvl"] >= 5 &&
           !isInLeftOrRightSlot(one);
}

bool isJunk(const Candidate& one) {
    // Nothing counts as junk for a player below level 35 without a rebirth, nor in any grid but
    // the selling one.
    const bool isGrown = HeroData::getLevel() >= 35 || roleRebirths() > 0;
    return one.items == SortBagType::Sell_Bag && isGrown && gdRubishEquipResList[one.item.sid];
}
bool servesShortcut(const Candidate& one) {
    return one.isOf(ItemCategory::MEDICINE) || ItemCheckCanFastUse(one.item.sid) ||
           (one.isOf(ItemCategory::EXTENSION) && one["type"] == ItemType::ItemType_FastSettting);
}

bool isMedal(const Candidate& one) { return one.isOf(zodiacMedal); }
bool canMedalGrow(const Candidate& one) {
    // Needs three medals of the same sid. Medal positions run downwards, so Medal_End is the low
    // end and worn medals are counted along with those in the bag.
    return isMedal(one) && one["quality"] <= 3 && !isInMiddleSlot(one) &&
           one.held(ItemProp::ItemPosition_Medal_End) > 2;
}

// Holds one test for each view that has a rule of its own. The lambdas capture nothing, as they
// must to convert to the plain function pointer Test.
const std::map<int, Test> views = {
    // the bag next to another screen
    {TYPE_OTHER, isEquipment},
    {TYPE_Hero_Bag, isEquipment},
    {Type_Chart, [](const Candidate& one) { return one.items != SortBagType::Role_Bag || isEquipment(one); }},
    {Type_Setting, servesShortcut},
    {Type_wing,
     [](const Candidate& one) { return isEquipment(one) && one["type"] == ItemType::ItemType_Equip_Wings; }},
    {Type_BloodStone,
     [](const Candidate& one) {
         return one.isOf(ItemCategory::EXTENSION) && one["type"] == ItemType::ItemType_BloodStone;
     }},
    {TYPE_FashionDevour_Bag,
     [](const Candidate& one) { return one["fashionexp"] > 0 && !isInLeftSlot(one); }},

    // to sell, give away and recycle
    {Type_Npcshop, [](const Candidate& one) { return !isEquipment(one) && one["price"]; }},
    {Type_rubbish, isJunk},
    {TYPE_Sort_Trade_Bag, isUnbound},
    {TYPE_Stallsell_Bag, isUnbound},
    {TYPE_TradeBanksell_Bag,
     [](const Candidate& one) { return isUnbound(one) && !holds(sharedState->TradeBankSellList, one.item); }},
    {TYPE_Recovery, canBeRecycled},
    {Type_EquipDonate, interestsGuild},
    {Type_EquipExchange, isInExchange},

    // the forge
    {TYPE_JPQX,
     [](const Candidate& one) { return isPiece(one) && one.item.value(ItemAttribute::Item_SpecialIdx); }},
    {TYPE_JPXL, canBeRefined},
    {TYPE_JPZY, isPiece},
    {TYPE_JDZY, [](const Candidate& one) { return isPieceToTransfer(one) && one["req_level"] >= 20; }},
    {TYPE_QHZY, isPieceToTransfer},
    {TYPE_ZBFM, isPlainPiece},
    {TYPE_ZBJD, [](const Candidate& one) { return isPlainPiece(one) && one["req_level"] > 20; }},
    {TYPE_ZBQH, canBeEnhanced},
    {TYPE_ZSDZ,
     [](const Candidate& one) {
         // Asks for a row in the rebirth table instead of a category, and drops pieces that have
         // reached rebirth level 5.
         return gdItemReBorn[one.item.sid] && one.item.value(ItemAttribute::Item_RebornLvl) < 5;
     }},
    {Type_EquipCom, canBeCombined},
    {Type_HolyEquipCom, canBecomeHoly},

    // souls and spirits
    {TYPE_EquipZhuHun_Bag,
     [](const Candidate& one) { return isSoulPiece(one) && one["rebornlvl"] >= 2 && !isInLeftSlot(one); }},
    {TYPE_EquipalreadyZhuHun_Bag,
     [](const Candidate& one) {
         return isSoulPiece(one) && one.item.value(ItemProp::Item_SoulLevel) > 0 && !isInLeftOrRightSlot(one);
     }},
    {TYPE_EquipNoZhuHun_Bag,
     [](const Candidate& one) {
         return isSoulPiece(one) && !one.item.value(ItemProp::Item_SoulLevel) && one["rebornlvl"] >= 2 &&
                !isInLeftOrRightSlot(one);
     }},
    {TYPE_Equipzhuzao_Bag,
     [](const Candidate& one) {
         return isSoulPiece(one) && !IdSet{1, 3}(one["type"]) && IdSet{{1, 8}}(one["rebornlvl"]) &&
                gdEquipUpgrade[one.item.sid] && !isInLeftSlot(one);
     }},
    {TYPE_Fuling_Source_Bag, takesSpirit},
    {TYPE_fuling_transfer_material_Bag, takesSpirit},
    {TYPE_Fuling_Material_Bag,
     [](const Candidate& one) {
         return isEquipment(one) && one["rebornlvl"] >= 3 && !isInLeftOrRightSlot(one);
     }},
    {TYPE_fuling_transfer_source_Bag,
     [](const Candidate& one) {
         // Either a level or some experience is enough, since both can be carried over to another
         // piece.
         return isEquipment(one) && !isInLeftOrRightSlot(one) &&
                (one.item.value(ItemProp::Item_SpiritLevel) > 0 ||
                 one.item.value(ItemProp::Item_SpiritExp) > 0);
     }},

    // gems, runes and medals
    {Type_Stone, [](const Candidate& one) { return one.isOf(ItemCategory::STONE); }},
    {Type_Gemstone_Bag,
     [](const Candidate& one) {
         return one.isOf(ItemCategory::STONE) && gdUserItem.byIid(one.item.iid)->count > 0;
     }},
    {Type_GoldEquip, [](const Candidate& one) { return isGodGear(one) || isRune(one); }},
    {Type_Rune, isRune},
    {Type_RuneRecycle, isRuneToRecycle},
    {Type_Zodiac, isMedal},
    {Type_Zodiac_Com, canMedalGrow},
};

bool everything(const Candidate&) { return true; }

// The table has to be asked before the ranges. Type_wing is also the start of the range for
// isAppraised, and without this order its grid would show appraised pieces instead of wings.
Test testOf(int view) {
    const auto found = views.find(view);
    if (found != views.end()) return found->second;
    if (view > TYPE_HC && view < TYPE_HCMAX) return isIngredient;
    if (view >= Type_special && view < Type_enhance) return hasSpecialOfType;
    if (view >= Type_enhance && view < Type_wing) return isEnhanced;
    if (view >= Type_wing && view < Type_max) return isAppraised;
    return everything;
}

// The local pointer stays in place until the test returns, which the reference inside the
// Candidate depends on.
bool passes(int idx, int view, int items, Test test) {
    const ItemPtr item = gdAllUserItem[idx];
    return test({*item, gdItems[item->sid], view, items});
}

} // namespace

// The rune flag is only raised here, not lowered, so a later rune that fails the test doesn't undo
// it.
bool g_bag_item_methodof_commonfunction(int idx, int view, int items) {
    const bool isShown = passes(idx, view, items, testOf(view));
    // The rune recycler offers to put in all runes at once while its grid shows any.
    if (isShown && view == Type_RuneRecycle) sharedState->gequipandruneflag = true;
    return isShown;
}

// Asks only for a recycle value, so unlike the grid it also accepts pieces already picked and
// ignores the age of the server. The 0 for items goes unread by this test.
bool g_bag_item_methodof_commonfunction_ex(int idx, int view) {
    return view == TYPE_Recovery && passes(idx, view, 0, hasRecycleValue);
}
