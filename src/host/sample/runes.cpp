// God gear and its runes.
#include "host/desk/drawer.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "host/sample/strength.h"
#include "logic/enums.h"
#include "logic/items/rune.h"
#include "logic/role/combat_power.h"
#include "value/random.h"

#include <cmath>

namespace {

using namespace ItemProp;
using EntityProp::attr_fuwen_value;

void wearOrTakeOff(const Item& item, int place, int why) {
    const int target = item.position < 0 ? freeBagCell() : place;
    if (item.position > 0) requireGrownFor(gdItems[item.sid]);
    require(target, Error::Item_Player_BagisFull);
    moveItem(item, target, why);
}

const ItemRule wearsGodGear(194201, 194210, [](const Item& piece, const Request&) {
    wearOrTakeOff(piece, godGearPosition(gdItems[piece.sid]["type"].num() - ItemType_Gold_Equip_Start),
                  Opcode::Op_EquipPutOnOff);
});

// The base attribute of every rune is life.
void changeRunes(const Callback& change) {
    const auto life = [] {
        std::int64_t sum = 0;
        for (int socket = 1; socket <= runeSockets; ++socket)
            sum += Rune::worn(socket).item->value(Item_Rune_Base_Data);
        return sum;
    };
    const auto combatPower = [](std::int64_t amount) {
        return std::llround(g_combat_type_num(Combat::prop_HPMax, static_cast<double>(amount)));
    };
    const std::int64_t before = life();
    change();
    const std::int64_t after = life();
    changeStrength({{Combat::prop_HPMax, after - before}}, combatPower(after) - combatPower(before));
}

const ItemRule wearsRune(ItemRule::Kind{ItemCate_Rune}, [](const Item& rune, const Request&) {
    changeRunes(
        [&rune] { wearOrTakeOff(rune, runePosition(gdItems[rune.sid]["type"].num()), Opcode::Op_UseRune); });
});

const FunctionRule activatesLine(RuneFunction::activate, [](const Request& request) {
    const Rune rune{ownedItem(request.x)};
    const int line = rune.nextLine();
    require(line, Refused::TopLevel);
    spend(attr_fuwen_value, gdRuneActivate[rune.gradeKey()][line]["reqItemCnt"].num(), Error::NotEnoughItem);
    setItemValue(*rune.item, Rune::keysOf(line).id,
                 randomBetween(1, static_cast<int>(gdRuneSpecial.value().length())));
    setItemValue(*rune.item, Rune::keysOf(line).value, randomBetween(5, 30));
});

const FunctionRule exchangesLines(RuneFunction::exchange, [](const Request& request) {
    const ItemPtr one = ownedItem(request.x), other = ownedItem(request.y);
    const int line = static_cast<int>(request.z / 256), otherLine = static_cast<int>(request.z % 256);
    require(std::min(line, otherLine) >= 1 && std::max(line, otherLine) <= runeLines, noSuchRecipe);
    spend(attr_fuwen_value, 100, Error::NotEnoughItem);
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
                              for (std::int64_t i = 0; i < request.x; ++i)
                                  runes.push_back({ownedItem(request.field(i + 2).num())});
                              RuneYield sum;
                              for (const Rune& rune : runes) {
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
    addProp(attr_fuwen_value, 600);
    changeRunes([&host] { gearAndRunes(host); });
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
