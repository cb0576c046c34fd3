// God gear and its runes.
#include "host/desk/drawer.h"
#include "host/sample/equipment.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "logic/items/rune.h"
#include "value/random.h"

namespace {

using namespace ItemProp;
using EntityProp::attr_fuwen_value;

// Worn items have negative positions and items in the bag positive ones. A worn item therefore
// moves to a free bag cell and another one to its place. Only putting on checks whether the role
// has grown enough, so a piece can be taken off at any level. A target of 0 means that no cell is
// free.
void wearOrTakeOff(const Item& item, int place, int why) {
    const int target = item.position < 0 ? freeBagCell() : place;
    if (item.position > 0) requireGrownFor(gdItems[item.sid]);
    require(target, Error::Item_Player_BagisFull);
    moveItem(item, target, why);
}

// The types of god gear follow each other, so the distance from the first type gives the place of
// the piece.
const ItemRule wearsGodGear(194201, 194210, [](const Item& piece, const Request&) {
    wearOrTakeOff(piece, godGearPosition(gdItems[piece.sid]["type"].num() - ItemType_Gold_Equip_Start),
                  Opcode::Op_EquipPutOnOff);
});

// The topic names only the category, so runes of every type come here, and the type then picks the
// place.
const ItemRule wearsRune(ItemRule::Kind{ItemCate_Rune}, [](const Item& rune, const Request&) {
    changeWorn(
        [&rune] { wearOrTakeOff(rune, runePosition(gdItems[rune.sid]["type"].num()), Opcode::Op_UseRune); });
});

const FunctionRule activatesLine(RuneFunction::activate, [](const Request& request) {
    const Rune rune{ownedItem(request.x)};
    // nextLine gives 0 when no line is left to activate, and the request ends before anything is
    // spent.
    const int line = rune.nextLine();
    require(line, Refused::TopLevel);
    spend(attr_fuwen_value, gdRuneActivate[rune.gradeKey()][line]["reqItemCnt"].num(), Error::NotEnoughItem);
    // The line gets a random effect number, bounded by the length of gdRuneSpecial, and a random
    // strength. A longer table widens the draw without a change here.
    setItemValue(*rune.item, Rune::keysOf(line).id,
                 randomBetween(1, static_cast<int>(gdRuneSpecial.value().length())));
    setItemValue(*rune.item, Rune::keysOf(line).value, randomBetween(5, 30));
});

const FunctionRule exchangesLines(RuneFunction::exchange, [](const Request& request) {
    const ItemPtr one = ownedItem(request.x), other = ownedItem(request.y);
    const int line = static_cast<int>(request.z / 256), otherLine = static_cast<int>(request.z % 256);
    // The smaller number is checked against the lower bound and the larger against the upper one,
    // which covers both lines before any essence is spent.
    require(std::min(line, otherLine) >= 1 && std::max(line, otherLine) <= runeLines, noSuchRecipe);
    spend(attr_fuwen_value, 100, Error::NotEnoughItem);
    // A line is a pair of effect and strength, and both parts have to change places, or a strength
    // would end up with the wrong effect.
    for (const auto part : {&Rune::LineKeys::id, &Rune::LineKeys::value}) {
        const int key = Rune::keysOf(line).*part, otherKey = Rune::keysOf(otherLine).*part;
        const std::int64_t before = one->value(key);
        setItemValue(*one, key, other->value(otherKey));
        setItemValue(*other, otherKey, before);
    }
});

const ServerRule recycles(Network::MsgItemRuneRecycleRequest, "HandleMessageItemRuneRecycleResponse",
                          [](const Request& request) {
                              std::vector<Rune> runes;
                              // x is the number of runes and their ids start at field 2, so three
                              // runes are in fields 2 to 4. All of them are looked up before the
                              // first is taken, and a Refusal during the lookup costs nothing.
                              for (std::int64_t i = 0; i < request.x; ++i)
                                  runes.push_back({ownedItem(request.field(i + 2).num())});
                              RuneYield sum;
                              for (const Rune& rune : runes) {
                                  // The yield is read from the rune's data, so it is added up
                                  // before the item is taken.
                                  sum += rune.yield();
                                  takeFrom(*rune.item, 1, Loss::Recycled);
                              }
                              addProp(attr_fuwen_value, sum.essence);
                              if (sum.coins) giveReward({coins, sum.coins});
                          });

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
    // An exchange costs 100, so this is enough for six of them.
    addProp(attr_fuwen_value, 600);
    changeWorn([&host] { gearAndRunes(host); });
}

const DrawerRow row{"锻造", "3转，领取神装与符文", godGear};

const PagesOf character{"MainPanel", "GoldMainPanel", {godGear}};
const PagesOf runes{"GoldMainPanel", "GoldEquipPanel GoldActivatePanel GoldExchangePanel GoldRecyclePanel"};

const Way ways[] = {
    {"GoldRuneSuitAddPanel", {way::to("GoldEquipPanel"), way::tap("Button_RuneAdd")}},
    {"GoldSkillAddPanel",
     {[](Host&) { HeroData::setSkillExp(170, 0); }, way::to("GoldEquipPanel"), way::tap("Button_SkillAdd")}},
    {"GoldSuitAddPanel", {godGear, way::sample("GoldSuitAddPanel")}},
    {"GoldLeftEquipPanel", {way::to("RankPanel"), [](Host&) { uiMessage("openrankshenzhuangpanel"); }}}};

} // namespace
