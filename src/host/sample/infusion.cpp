// Forging equipment into its next stage, and infusing it with souls and spirits.
#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/sample/equipment.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/items/spirit.h"
#include "logic/role/rebirth_level.h"

namespace {

using namespace ItemProp;

// Forges equipment into its next stage and moves souls and spirits between pieces. A handler looks
// up the pieces, checks the table row for the wanted step, pays, and changes the item values last,
// so a refusal leaves the pieces as they were. Souls and spirits are each kept as a level and an
// experience value on the item. The end of the file supplies a role with pieces for trying all of
// this.
constexpr int soulStone = 51031, transferStone = 51041;
constexpr int takesNoSpirit = 10202, spiritAtTop = 10204, noSoul = 19122, hasSoul = 19123,
              tooFewSoulStones = 19143;

// If `replaces` is set, missing stones are paid for with ingots. The player decides this with a tick.
void payWithStones(std::int64_t money, Reward stones, bool replaces) {
    // Just the missing stones are bought: with 5 needed and 3 held, the price is 3 stones and 2 *
    // 10 = 20 ingots. Holding more than needed gives 0, not a negative number. Without the tick
    // the full number of stones is asked for.
    const std::int64_t bought =
        replaces ? std::max<std::int64_t>(0, stones.count - CommonFunc::getItemCount(stones.item)) : 0;
    pay({{stones.item, stones.count - bought}, {ingots, 10 * bought}, {coins, money}});
}

const ServerRule forges(
    {Network::MsgItemOperationRequestUpgrade, "zhuzaopanel"}, "MsgItemOperationNotify",
    [](const Request& request) {
        const ItemPtr piece = ownedItem(request.x);
        const Value recipe = gdEquipUpgrade[piece->sid], stones = recipe["reqItem"][1];
        // A piece without a recipe cannot be forged further; the values read above are used after
        // this check.
        require(bool(recipe), noSuchRecipe);
        requireRebirths(gdItems[recipe["dstEquipId"].num()]["rebornlvl"]);
        pay({{stones["reqItemId"].num(), stones["reqItemCnt"].num()}, {coins, recipe["reqGold"].num()}});
        // The piece may be one that the role wears, so the change is made inside changeWorn.
        changeWorn([&] { turnItemInto(*piece, recipe["dstEquipId"].num(), Opcode::Op_Item_Upgrade); });
    });

const FunctionRule infuses(FuncProp::equip_zhuhun, [](const Request& request) {
    const ItemPtr piece = ownedItem(request.x);
    // The row of the next soul level holds the price and the experience needed; at the top there
    // is none.
    const Value step = gdEquipZhuhun[piece->value(Item_SoulLevel) + 1];
    require(bool(step), Refused::TopLevel);
    // Gives this shortage its own refusal. With the tick in y the check is skipped, since
    // payWithStones then buys what is missing.
    require(request.y || CommonFunc::getItemCount(soulStone) >= step["reqitemcnt"].num(), tooFewSoulStones);
    payWithStones(step["reqmoney"].num(), {soulStone, step["reqitemcnt"].num()}, request.y);
    const std::int64_t exp = piece->value(Item_SoulExp) + step["addexpmax"].num();
    // Reaching the goal adds one level and resets the experience, and any surplus is lost: 15 held
    // plus 10 gained against a goal of 20 gives one more level and 0 experience.
    const bool rises = exp >= step["reqexp"].num();
    setItemValue(*piece, Item_SoulExp, rises ? 0 : exp);
    setItemValue(*piece, Item_SoulLevel, piece->value(Item_SoulLevel) + rises);
});

const FunctionRule inherits(FuncProp::equip_zhuhun_inherit, [](const Request& request) {
    const ItemPtr source = ownedItem(request.x), heir = ownedItem(request.y);
    // The price follows the soul level of the source, not of the heir. A level without a row is
    // treated as having no soul.
    const Value costs = gdEquipZhuhun[source->value(Item_SoulLevel)];
    require(bool(costs), noSoul);
    // The heir must be without a soul, so that none is overwritten.
    require(!heir->value(Item_SoulLevel), hasSoul);
    // z chooses the currency: ingots if it is set, coins otherwise.
    if (request.z)
        pay(ingots, costs["inheritgold"].num());
    else
        pay(coins, costs["inheritmoney"].num());
    // Level and experience move together, and a value is copied before it is cleared at the
    // source.
    for (const int key : {Item_SoulLevel, Item_SoulExp}) {
        setItemValue(*heir, key, source->value(key));
        setItemValue(*source, key, 0);
    }
});

// Holds the conditions shared by feeding and transferring: the piece takes spirits, is below the
// top and fits the role's rebirths. Callers run it before they pay.
Spirit spiritThatGrows(const ItemPtr& piece) {
    const Spirit spirit(piece);
    require(bool(spirit.row[1]), takesNoSpirit);
    require(spirit.level < topSpirit, spiritAtTop);
    requireRebirths(spirit.row["reqreborn"]);
    return spirit;
}

// Level and experience describe one state, so they are written together.
void setSpirit(const Item& piece, const Spirit& spirit) {
    setItemValue(piece, Item_SpiritLevel, spirit.level);
    setItemValue(piece, Item_SpiritExp, spirit.exp);
}

const FunctionRule addsSpirit(FuncProp::add_spirit, [](const Request& request) {
    const ItemPtr piece = ownedItem(request.x), material = ownedItem(request.y);
    const Spirit spirit = spiritThatGrows(piece);
    pay(coins, spirit.row["reqmoney"].num());
    setSpirit(*piece, spirit.with(Spirit(material).asMaterial()));
    // The material is used up last, because its spirit is read in the line above. One is taken
    // even from a larger stack.
    takeFrom(*material, 1);
});

const FunctionRule movesSpirit(FuncProp::transfer_spirit, [](const Request& request) {
    const ItemPtr source = ownedItem(request.x), piece = ownedItem(request.y);
    const Spirit spirit = spiritThatGrows(piece);
    // A source that has gathered nothing is refused before the price is taken.
    require(Spirit(source).gathered() > 0, takesNoSpirit);
    payWithStones(spirit.row["transfer_reqmoney"].num(),
                  {transferStone, spirit.row["transfer_reqitem"]["cnt"].num()}, request.z);
    // The source must be read before it is emptied; the other way round, the spirit would be lost.
    setSpirit(*piece, spirit.with(Spirit(source).gathered()));
    setSpirit(*source, Spirit({}));
});

// Pieces 194102 and 194105 carry a soul and a spirit, while 194103 and 194106 come without, which
// gives transfers both a source and a target.
const Step rebornPieces = supplies({{inBag, 194102, 1, {{Item_SoulLevel, 3}, {Item_SoulExp, 10}}},
                                    {inBag, 194103},
                                    {inBag, 194105, 1, {{Item_SpiritLevel, 2}, {Item_SpiritExp, 15}}},
                                    {inBag, 194106},
                                    {inBag, soulStone, 12},
                                    {inBag, transferStone, 5}});
void becomeReborn(Host& host) {
    // Raises the role to 7 rebirths but does not lower it: 2 becomes 7, 9 stays 9.
    setProp(EntityProp::attr_reborn, std::max<std::int64_t>(roleRebirths(), 7));
    // The helmet changes only if one is worn.
    if (const ItemPtr helmet = gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet))
        changeWorn([&helmet] { turnItemInto(*helmet, 194104, 0); });
    rebornPieces(host);
}

const DrawerRow row{"锻造", "7转，领取转生装备", becomeReborn};

const PagesOf forge{"ForgeButtonPanel",
                    "zhuzaopanel zhuhunpanel chuanchengpanel ZhuangBeiFuLingPanel ZhuangBeiZYpanel",
                    {becomeReborn}};

} // namespace
