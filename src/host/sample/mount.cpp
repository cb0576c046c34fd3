// The sample role's mount, and the server's rules for its equipment, its grade and its looks.
#include "logic/companions/mount.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/enums.h"

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int atTopGrade = 182, atTopStar = 186, slotsNotFull = 190, noSuchSlot = 191, notOwned = 195,
              tooFewPoints = 197;

// In the first library, bit n stands for the look of grade n, as in advance: 0b110 holds grades 1
// and 2, which fits the level of 2.
const SampleData stabled([](Host&) {
    setProps({{attr_horse_level, 2},
              {attr_horse_exp, 260},
              {attr_horse_huanhua_model, 2},
              {attr_horse_huanhua_model_lib_1, 0b110},
              {attr_horse_huanhua_model_lib_2, 0b100100},
              {attr_horse_equip1_star, 1},
              {attr_horse_equip1_exp, 10},
              {attr_horse_equip2_star, 2},
              {attr_horse_equip3_star, 3}});
    placeItem({126, blackIron, 30});
});

// Requests about the mount are answered with a "msg_change" event, even if they are refused.
Rule answeredBy(const char* source, Rule rule) {
    // A successful rule has sent its own event by now. For a refusal, resultOf yields the number,
    // the event goes out, and the refusal is thrown again so that the caller still sees it.
    return [=](const Request& request) {
        const int result = resultOf(rule, request);
        if (result == Error::Success) return;
        msgChange(source, result);
        throw Refusal{result};
    };
}

constexpr const char *forged = "HandleHorseEquipQiangHuaAck", *advanced = "HandleHorseJinJieAck",
                     *dressed = "HandleHorseHuanHuaAck";

void forge(const Request& request) {
    // The slot is an index into the attribute arrays, counted from 1, so it is checked before any
    // use.
    require(request.x >= 1 && request.x <= mountSlots && request.y > 0, noSuchSlot);
    const int slot = static_cast<int>(request.x);
    const MountSlot piece(slot);
    require(!piece.isFull(), atTopStar);
    // With request.z set, ingots replace the missing iron: for 10 pieces with 4 in the bag, 6 are
    // bought and 4 taken. Without it, the bag has to supply the full amount.
    const std::int64_t bought =
        request.z ? std::max<std::int64_t>(0, request.y - CommonFunc::getItemCount(blackIron)) : 0;
    if (bought) pay(ingots, bought * ironPrice());
    // Skipped if the whole amount was bought, since no iron is left to take.
    if (bought < request.y) pay(blackIron, request.y - bought);
    const std::int64_t exp = piece.exp + request.y * expOfIron;
    // The comparison gives 0 or 1, so one request adds at most one star. If 100 points are needed
    // and 130 reached, the star rises and 30 points carry over.
    const int stars = exp >= piece.neededExp;
    setProps({{g_horse_equip_star_attr[slot], piece.star + stars},
              {g_horse_equip_exp_attr[slot], exp - stars * piece.neededExp}});
    msgChange(forged, Error::Success, slot, stars);
}

void advance(const Request&) {
    // The grade to be reached. Its price stands in the row of the grade before it.
    const int grade = mountGrade() + 1;
    require(grade <= topMountGrade(), atTopGrade);
    require(areMountSlotsFull(), slotsNotFull);
    // The last step that can refuse, placed before the changes so that a refused advance leaves
    // the equipment and looks alone.
    spend(attr_horse_exp, gdHorseJinJie[grade - 1]["exp"].num(), tooFewPoints);
    // The new grade starts with one star and no points in each slot, so areMountSlotsFull has to
    // be earned again.
    for (int slot = 1; slot <= mountSlots; ++slot)
        setProps({{g_horse_equip_star_attr[slot], 1}, {g_horse_equip_exp_attr[slot], 0}});
    // Puts on the look of the new grade and adds its bit to those already owned: 0b110 becomes
    // 0b1110 at grade 3.
    setProps({{attr_horse_level, grade},
              {attr_horse_huanhua_model, grade},
              {attr_horse_huanhua_model_lib_1, getProp(attr_horse_huanhua_model_lib_1) | 1 << grade}});
    for (const char* change : {"HandleHorseUpgrade", advanced}) msgChange(change);
}

void dress(const Request& request) {
    require(ownsMountLook(static_cast<int>(request.x)), notOwned);
    setProp(attr_horse_huanhua_model, request.x);
    msgChange(dressed);
}

const ServerRule forges{Network::MsgHorseEquipQiangHuaReq, answeredBy(forged, forge)},
    advances{Network::MsgHorseJinJieReq, answeredBy(advanced, advance)},
    dresses{Network::MsgHorseHuanHuaReq, answeredBy(dressed, dress)};

constexpr std::int64_t ironPack = 30482;
const ItemRule unpacks(ironPack, [](const Item& pack, const Request& request) {
    // The packs are used up before the iron is given. request.z sets the amount of iron, one piece
    // for each unit.
    useUp(pack, request);
    giveReward({blackIron, request.z});
});

const DrawerRow materials{"坐骑和宠物", "获得玄铁和进阶点", [](Host&) {
                              giveItem(blackIron, 99);
                              addProp(attr_horse_exp, 1000);
                          }};

using way::tap;
using way::to;

// A way can start from another one: the last goes to HorseMagicPanel, which itself goes through
// HorsePanel.
const Way ways[] = {
    {"HorsePanel HorseEquipPanel", {way::menu(TAGPanel::TAG_Horse_Panel)}},
    {"HorseAttributePanel", {to("HorsePanel"), tap("Button_PlusAttribute")}},
    {"HorseMagicPanel", {to("HorsePanel"), tap("Button_Magic")}},
    {"HorseShowAttributePanel", {to("HorseMagicPanel"), tap("look3"), tap("wingPanelItemName")}}};

} // namespace
