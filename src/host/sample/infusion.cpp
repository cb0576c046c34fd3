// Forging, souls and spirits; legend equipment; god gear and runes.
#include "core/common_func.h"
#include "core/game_data.h"
#include "core/items.h"
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/sample/server.h"
#include "logic/enums.h"
#include "logic/items/legend_slot.h"
#include "logic/items/rune.h"
#include "logic/items/spirit.h"
#include "logic/role/rebirth_level.h"
#include "screens/bag/item_use.h"
#include "value/random.h"

namespace {

using namespace ItemProp;
using EntityProp::attr_fuwen_value;

constexpr int soulStone = 51031, transferStone = 51041;
constexpr int tooFewRebirths = 29, legendTooLow = 268, noRecipe = 2101, takesNoSpirit = 10202,
              spiritAtTop = 10204, noSoul = 19122, hasSoul = 19123, tooFewSoulStones = 19143;

ItemPtr owned(std::int64_t iid) {
    ItemPtr item = gdUserItem.byIid(iid);
    require(bool(item), Error::NotEnoughItem);
    return item;
}

void requireRebirths(const Value& needed) { require(heroRebirths() >= needed.num(), tooFewRebirths); }

// What is short of it is paid in ingots, where the player has ticked that.
void payWithStones(std::int64_t money, Reward stones, bool replaces) {
    const std::int64_t bought =
        replaces ? std::max<std::int64_t>(0, stones.count - CommonFunc::getItemCount(stones.item)) : 0;
    pay({{stones.item, stones.count - bought}, {ingots, 10 * bought}, {coins, money}});
}

// Forging, souls and spirits

const ServerRule forges(
    {Network::MsgItemOperationRequestUpgrade, "zhuzaopanel"}, "MsgItemOperationNotify",
    [](const Request& asked) {
        const ItemPtr piece = owned(asked.x);
        const Value recipe = gdEquipUpgrade[piece->sid], stones = recipe["reqItem"][1];
        require(bool(recipe), noRecipe);
        requireRebirths(gdItems[recipe["dstEquipId"].num()]["rebornlvl"]);
        pay({{stones["reqItemId"].num(), stones["reqItemCnt"].num()}, {coins, recipe["reqGold"].num()}});
        turnItemInto(*piece, recipe["dstEquipId"].num(), Opcode::Op_Item_Upgrade);
    });

const FunctionRule infuses(FuncProp::equip_zhuhun, [](const Request& asked) {
    const ItemPtr piece = owned(asked.x);
    const Value step = gdEquipZhuhun[piece->value(Item_SoulLevel) + 1];
    require(bool(step), Refused::TopLevel);
    require(asked.y || CommonFunc::getItemCount(soulStone) >= step["reqitemcnt"].num(), tooFewSoulStones);
    payWithStones(step["reqmoney"].num(), {soulStone, step["reqitemcnt"].num()}, asked.y);
    const std::int64_t exp = piece->value(Item_SoulExp) + step["addexpmax"].num();
    const bool rises = exp >= step["reqexp"].num();
    setItemValue(*piece, Item_SoulExp, rises ? 0 : exp);
    setItemValue(*piece, Item_SoulLevel, piece->value(Item_SoulLevel) + rises);
});

const FunctionRule inherits(FuncProp::equip_zhuhun_inherit, [](const Request& asked) {
    const ItemPtr source = owned(asked.x), heir = owned(asked.y);
    const Value costs = gdEquipZhuhun[source->value(Item_SoulLevel)];
    require(bool(costs), noSoul);
    require(!heir->value(Item_SoulLevel), hasSoul);
    asked.z ? pay(ingots, costs["inheritgold"].num()) : pay(coins, costs["inheritmoney"].num());
    for (const int key : {Item_SoulLevel, Item_SoulExp}) {
        setItemValue(*heir, key, source->value(key));
        setItemValue(*source, key, 0);
    }
});

Spirit spiritThatGrows(const ItemPtr& piece) {
    const Spirit spirit(piece);
    require(bool(spirit.row[1]), takesNoSpirit);
    require(spirit.level < TopSpirit, spiritAtTop);
    requireRebirths(spirit.row["reqreborn"]);
    return spirit;
}

void setSpirit(const Item& piece, const Spirit& spirit) {
    setItemValue(piece, Item_SpiritLevel, spirit.level);
    setItemValue(piece, Item_SpiritExp, spirit.exp);
}

const FunctionRule addsSpirit(FuncProp::add_spirit, [](const Request& asked) {
    const ItemPtr piece = owned(asked.x), material = owned(asked.y);
    const Spirit spirit = spiritThatGrows(piece);
    pay(coins, spirit.row["reqmoney"].num());
    setSpirit(*piece, spirit.with(Spirit(material).asMaterial()));
    takeFrom(*material, 1);
});

const FunctionRule movesSpirit(FuncProp::transfer_spirit, [](const Request& asked) {
    const ItemPtr source = owned(asked.x), piece = owned(asked.y);
    const Spirit spirit = spiritThatGrows(piece);
    require(Spirit(source).gathered() > 0, takesNoSpirit);
    payWithStones(spirit.row["transfer_reqmoney"].num(),
                  {transferStone, spirit.row["transfer_reqitem"]["cnt"].num()}, asked.z);
    setSpirit(*piece, spirit.with(Spirit(source).gathered()));
    setSpirit(*source, Spirit({}));
});

// Legend equipment

LegendSlot slotOf(std::int64_t iid) {
    const int number = owned(iid)->position - ItemPosition_Legend_Equip_Begin;
    require(number >= 1 && number <= LegendSlots, noRecipe);
    return {number};
}

void payMaterials(const Value& step) {
    pay({{step["needbricksid"].num(), step["needbrickCnt"].num()},
         {step["needspiritStonesid"].num(), step["spiritStoneCnt"].num()}});
}

const ItemRule activates(192001, 192008, [](const Item& piece, const Request& asked) {
    for (int number = 1; number <= LegendSlots; ++number) {
        const LegendSlot slot{number};
        if (slot.piece() || slot.itemAt(1) != piece.sid || (asked.y && asked.y != slot.position())) continue;
        setItemValue(piece, Item_LegendLvl, 1);
        return moveItem(piece, slot.position(), 0);
    }
    throw Refusal{Refused::AtLimit};
});

const FunctionRule advances(FuncProp::equipment_upgrade, [](const Request& asked) {
    const LegendSlot slot = slotOf(asked.x);
    require(asked.y == slot.level() + 1 && slot.itemAt(asked.y), Refused::TopLevel);
    payMaterials(slot.levels()[asked.y]);
    setItemValue(*slot.piece(), Item_LegendLvl, asked.y);
    turnItemInto(*slot.piece(), slot.itemAt(asked.y), 0);
});

const FunctionRule patterns(FuncProp::steelpattern_upgrade, [](const Request& asked) {
    const LegendSlot slot = slotOf(asked.x);
    const Value step = slot.patterns()[asked.y];
    require(asked.y == slot.patternLevel() + 1 && step, Refused::AtLimit);
    require(slot.level() >= step["equiplimit"].num(), legendTooLow);
    payMaterials(step);
    setItemValue(*slot.piece(), Item_SteelPatternLvl, asked.y);
});

// God gear and runes

void wearOrTakeOff(const Item& item, int place, int why) {
    const int target = item.position < 0 ? freeBagCell() : place;
    require(target, Error::Item_Player_BagisFull);
    moveItem(item, target, why);
}

const ItemRule wearsGodGear(194201, 194210, [](const Item& piece, const Request&) {
    wearOrTakeOff(piece, godGearPosition(gdItems[piece.sid]["type"].num() - ItemType_Gold_Equip_Start),
                  Opcode::Op_EquipPutOnOff);
});

const ItemRule wearsRune(ItemRule::Kind{ItemCate_Rune}, [](const Item& rune, const Request&) {
    wearOrTakeOff(rune, runePosition(gdItems[rune.sid]["type"].num()), Opcode::Op_UseRune);
});

const FunctionRule activatesLine(RuneFunction::activate, [](const Request& asked) {
    const Rune rune{owned(asked.x)};
    const int line = rune.nextLine();
    require(line, Refused::TopLevel);
    spend(attr_fuwen_value, gdRuneActivate[rune.gradeKey()][line]["reqItemCnt"].num(), Error::NotEnoughItem);
    setItemValue(*rune.item, Rune::keysOf(line).id,
                 randomBetween(1, static_cast<int>(gdRuneSpecial.value().length())));
    setItemValue(*rune.item, Rune::keysOf(line).value, randomBetween(5, 30));
});

const FunctionRule exchangesLines(RuneFunction::exchange, [](const Request& asked) {
    const ItemPtr one = owned(asked.x), other = owned(asked.y);
    const int line = static_cast<int>(asked.z / 256), otherLine = static_cast<int>(asked.z % 256);
    require(std::min(line, otherLine) >= 1 && std::max(line, otherLine) <= RuneLines, noRecipe);
    spend(attr_fuwen_value, 100, Error::NotEnoughItem);
    for (const auto part : {&Rune::LineKeys::id, &Rune::LineKeys::value}) {
        const int key = Rune::keysOf(line).*part, otherKey = Rune::keysOf(otherLine).*part;
        const std::int64_t before = one->value(key);
        setItemValue(*one, key, other->value(otherKey));
        setItemValue(*other, otherKey, before);
    }
});

const ServerRule recycles(Network::MsgItemRuneRecycleRequest, "HandleMessageItemRuneRecycleResponse",
                          [](const Request& asked) {
                              std::vector<Rune> runes;
                              for (std::int64_t i = 0; i < asked.x; ++i)
                                  runes.push_back({owned(asked.field(i + 2).num())});
                              RuneYield sum;
                              for (const Rune& rune : runes) {
                                  sum += rune.yield();
                                  takeFrom(*rune.item, 1);
                              }
                              addProp(attr_fuwen_value, sum.essence);
                              if (sum.coins) giveReward({coins, sum.coins});
                          });

// What the role is given for these screens, and the ways in

constexpr int inBag = 0;
Step supplies(std::vector<PlacedItem> items) {
    return [items = std::move(items)](Host&) {
        for (PlacedItem item : items) {
            if (item.position == inBag) item.position = freeBagCell();
            if (item.position && !gdUserItem.at(item.position)) placeItem(item);
        }
        GameData::updateStoneArray();
        redrawBags();
    };
}

const Step rebornPieces = supplies({{inBag, 194102, 1, {{Item_SoulLevel, 3}, {Item_SoulExp, 10}}},
                                    {inBag, 194103},
                                    {inBag, 194105, 1, {{Item_SpiritLevel, 2}, {Item_SpiritExp, 15}}},
                                    {inBag, 194106},
                                    {inBag, soulStone, 12},
                                    {inBag, transferStone, 5}});
void becomeReborn(Host& host) {
    setProp(EntityProp::attr_reborn, std::max<std::int64_t>(heroRebirths(), 7));
    if (const ItemPtr helmet = gdUserItem.at(ItemPosition::ItemPosition_Equip_Helmet))
        turnItemInto(*helmet, 194104, 0);
    rebornPieces(host);
}

const Step legends =
    supplies({{LegendSlot{1}.position(), 192011, 1, {{Item_LegendLvl, 2}, {Item_SteelPatternLvl, 7}}},
              {inBag, 192002},
              {inBag, 190001, 90},
              {inBag, 51065, 30},
              {inBag, 51066, 8}});

PlacedItem rune(int position, std::int64_t sid, int base, int lines) {
    PlacedItem item{position, sid, 1, {{Item_Rune_Base_Data, base}}};
    for (int line = 1; line <= lines; ++line) {
        item.data[Rune::keysOf(line).id] = line;
        item.data[Rune::keysOf(line).value] = base / 10 + line;
    }
    return item;
}
const Step gearAndRunes = supplies({{godGearPosition(1), 194201},
                                    {inBag, 194202},
                                    rune(runePosition(1), 55016, 300, 3),
                                    rune(runePosition(2), 55017, 280, 1),
                                    rune(runePosition(5), 55012, 200, 0),
                                    rune(inBag, 55000, 100, 2),
                                    rune(inBag, 55018, 260, 1)});
void godGear(Host& host) {
    addProp(attr_fuwen_value, 600);
    gearAndRunes(host);
}

const Step stones = supplies({{ItemPosition_stone_begin - 1, 41002},
                              {ItemPosition_stone_begin - 2, 41021},
                              {ItemPosition_stone_begin - 4, 41001}});

// The page only says which stone is to be used: its window routes that, as the bag's does.
const ScreenInfo stoneWindow{"StoneWindow", nullptr, ""};
class StoneWindow final : public Screen {
public:
    StoneWindow() : Screen({stoneWindow}) {
        addScene(*this, "WraithstonePanel");
        onItemUse([this](const ItemPtr& item) { useItem(user, item); });
    }

private:
    ItemUser user{*this, ItemUser::Bag};
};

void showStones(Host& host) {
    stones(host);
    showInMenuFrame(host, std::make_unique<StoneWindow>());
}

const DrawerRow rows[] = {{"锻造", "7转，领取转生装备", becomeReborn},
                          {"锻造", "领取主宰装备", legends},
                          {"锻造", "领取神装与符文", godGear},
                          {"锻造", "魂石镶嵌", showStones, "WraithstonePanel"}};

const PagesOf forge{"ForgeButtonPanel",
                    "zhuzaopanel zhuhunpanel chuanchengpanel ZhuangBeiFuLingPanel ZhuangBeiZYpanel",
                    {becomeReborn}};
const PagesOf character{"MainPanel", "GoldMainPanel", {godGear}};
const PagesOf runes{"GoldMainPanel", "GoldEquipPanel GoldActivatePanel GoldExchangePanel GoldRecyclePanel"};

const Way ways[] = {
    {"PassingEquipPanel", {legends, way::to("CharacterPanel"), way::tap("Button_50")}},
    {"PassingEquipAttribute", {way::to("PassingEquipPanel"), way::tap("Button_Legend1")}},
    {"PassingEquipGangwen", {way::to("PassingEquipPanel"), way::tap("Button_Legend2")}},
    {"PassEquipSkillPanel", {way::to("PassingEquipPanel"), way::tap("Image_icon")}},
    {"PassingGangwenPanel", {way::to("PassingEquipPanel"), way::tap("Button_duanzao"), way::tap("Image_6")}},
    {"GoldRuneSuitAddPanel", {way::to("GoldEquipPanel"), way::tap("Button_RuneAdd")}},
    {"GoldSkillAddPanel",
     {[](Host&) { HeroData::setSkillExp(170, 0); }, way::to("GoldEquipPanel"), way::tap("Button_SkillAdd")}},
    {"GoldSuitAddPanel", {godGear, way::sample("GoldSuitAddPanel")}},
    {"GoldLeftEquipPanel", {way::to("RankPanel"), [](Host&) { uiMessage("openrankshenzhuangpanel"); }}}};

} // namespace
