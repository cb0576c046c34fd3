// The five elements, inner power, rebirth, the honour rank, the zodiac and the handbook.
#include "host/sample/growth.h"

#include "core/common_func.h"
#include "core/honour.h"
#include "core/items.h"
#include "core/seconds.h"
#include "host/desk/drawer.h"
#include "host/sample/own_items.h"
#include "host/sample/server.h"
#include "host/sample/strength.h"
#include "logic/enums.h"
#include "logic/items/zodiac.h"
#include "logic/role/cultivation.h"
#include "logic/role/five_element.h"
#include "logic/role/handbook.h"
#include "logic/role/job.h"
#include "logic/role/rebirth_level.h"
#include "logic/tables/static_data.h"

#include <algorithm>

namespace {

using namespace EntityProp;
using HeroData::getProp;

// All but the last are codes that refuse a request. rebirthAchievement is the id of the counter
// that holds the number of rebirths.
constexpr int tooLittleInnerPower = 65, tooLittleCultivation = 68, lastRebirth = 69, tooFewMaterials = 2100,
              rebirthAchievement = 10852;

// Honour is kept here and not as a role property, so other code reads it through getheroHonour and
// adds to it through giveHonour.
Run<std::int64_t> honour{Until::RoleReleased};

const SampleData fragments([](Host&) {
    *honour = 5000;
    // The fragment counts of the elements lie in consecutive properties. raisesElement relies on
    // this when it adds element.type to attr_five_wood_cnt, so type 2 finds the 65 fragments.
    setProps({{attr_five_wood_cnt, 12}, {attr_five_wood_cnt + 1, 20}, {attr_five_wood_cnt + 2, 65}});
});

// This rule sends its own response whether the element rises or not. The result code in the
// message tells the two apart, and nothing is changed after a refusal.
const ServerRule raisesElement(Network::MsgUpdPlayerFiveRequest, [](const Request& request) {
    const FiveElement element{static_cast<int>(request.x)};
    const std::int64_t cost = element.next()["num"].num();
    int result = Error::Success;
    if (element.canActivate() || element.canRaise()) {
        addProp(attr_five_wood_cnt + element.type, -cost);
        addProp(attr_five_wood_lvl + element.type);
    } else {
        // Missing fragments are reported first: 12 fragments against a cost of 20 give
        // tooFewMaterials. With enough fragments, the level must be what is lacking.
        result = element.fragments() < cost ? tooFewMaterials : Error::NotEnoughLevel;
    }
    Host::current().deliver(Message(Network::MsgUpdPlayerFiveResponse).int32(result));
});

const FunctionRule raisesInnerPower(FuncProp::neigong_upgrade, [](const Request&) {
    // A stored level of 0 counts as 1, so the first upgrade pays the price in row 1 and stores
    // level 2.
    const std::int64_t level = std::max<std::int64_t>(1, getProp(attr_neigong_lvl));
    // The row of the next level only has to exist. The price comes from the row of the current
    // level, in the column of the role's job.
    require(bool(gdNeiGongUpgrade[level + 1]), Refused::TopLevel);
    spend(attr_neigong_exp, gdNeiGongUpgrade[level]["exp"][jobLetter(HeroData::getJob())].num(),
          tooLittleInnerPower);
    setProp(attr_neigong_lvl, level + 1);
});

// The attack property depends on the job. The rebirth rule calls this for the old and the new row,
// so both strengths cover the same properties.
Strength strengthFrom(const Value& row) {
    using namespace Combat;
    return strengthFromRebirths(row, {prop_HPMax, attackOf(HeroData::getJob()).least, prop_PDEF, prop_MDEF,
                                      prop_Crit, prop_RCrit, prop_CritExtraDamage, prop_Hit});
}

const FunctionRule rebirth(FuncProp::role_reborn, [](const Request&) {
    // Both rows are looked up before attr_reborn changes. The old one holds the requirements and
    // the prices, and the next one gives the new strength and shows that a further rebirth exists.
    const Value rows = gdRoleReborn[HeroData::getJob()], now = rows[roleRebirths()],
                next = rows[roleRebirths() + 1];
    require(bool(next), lastRebirth);
    require(HeroData::getLevel() >= now["req_lvl"].num(), Error::NotEnoughLevel);
    spend(attr_xiuwei_value, now["req_xiuwei"].num(), tooLittleCultivation);
    payExp(now["req_exp"].num());
    addProp(attr_reborn);
    replaceStrength(strengthFrom(now), strengthFrom(next));
    // roleRebirths() is read again after attr_reborn has gone up, so a role that goes from one
    // rebirth to two stores 2.
    setCounter({rebirthAchievement}, roleRebirths());
});

const FunctionRule exchangesExp(FuncProp::exchange_xiuwei, [](const Request&) {
    // An empty rate is refused as a level that is too low. This check and the one for the
    // remaining exchanges come before anything is paid.
    const Value rate = exchangeRate();
    require(bool(rate), Error::NotEnoughLevel);
    require(exchangesLeft() > 0, Refused::NoTimesLeft);
    pay(coins, rate["needMoney"].num());
    addCounter({EID::xwdh});
    addProp(attr_xiuwei_value, rate["getPower"].num());
    payExp(rate["needExp"].num());
});

// The pill never enters the bag, because its effect is credited at once. Price and gain both grow
// with request.y: three pills with a datax of 100 add 300.
void sellPill(const Request& request) {
    pay(ingots, cultivationPrice(request.x) * request.y);
    addProp(attr_xiuwei_value, gdItems[request.x]["datax"].num() * request.y);
}
const FunctionRule pills[] = {{{FuncProp::purchase_and_use, 50142}, sellPill},
                              {{FuncProp::purchase_and_use, 50143}, sellPill}};

// The field is a prefix: "openreq" names the price in honour, and "openreqgold" the price in
// ingots. Honour is compared with the price before it is taken, so a refusal leaves it as it was.
void payForHonour(const Value& row, const std::string& field, bool withGold) {
    if (withGold) return pay(ingots, row[field + "gold"].num());
    require(*honour >= row[field].num(), Error::NotEnoughHonor);
    *honour -= row[field].num();
}

Rule blesses(bool withGold) {
    return [withGold](const Request& request) {
        payForHonour(gdHonor[request.x], "openreq", withGold);
        // The buff's id is 10000 plus the rank, so rank 3 has buff 10003. promotes uses the same
        // sum to find the buff again, so the two must change together.
        HeroData::updateBuff(10000 + request.x, 2 * Seconds::hour, CommonFunc::getWorldTime());
        setProp(attr_honor_cur, 1);
    };
}

// A promotion ends the blessing of the old rank.
Rule promotes(bool withGold) {
    return [withGold](const Request& request) {
        const Value row = gdHonor[request.x];
        require(bool(row), Refused::TopLevel);
        require(roleHasReached(row["reqreborn"].num(), row["reqlvl"].num()), Error::NotEnoughLevel);
        payForHonour(row, "upgradereq", withGold);
        // This must come before setProps, which overwrites attr_honor_curmax. Afterwards the sum
        // would name the buff of the new rank, and the old one would stay.
        HeroData::removeBuff(10000 + getProp(attr_honor_curmax));
        setProps({{attr_honor_cur, 0}, {attr_honor_curmax, request.x}});
    };
}

const ServerRule honours[] = {{Network::MsgOpenHonorRequest, blesses(false)},
                              {Network::MsgOpenHonorByGoldRequest, blesses(true)},
                              {Network::MsgUpgradeHonorRequest, promotes(false)},
                              {Network::MsgUpgradeHonorByGoldRequest, promotes(true)}};

const RoleData viewedMedals([](Host&) {
    // The last two digits of a medal's id choose its place: 43101 goes to the place for 1, 43205
    // to that for 5, and 43008 to that for 8.
    for (const std::int64_t medal : {43101, 43205, 43008})
        placeItem({zodiacPosition(medal % 100), medal}, gdOtherUserItem);
});

const ItemRule wearsMedal(ItemRule::Kind{zodiacMedal}, [](const Item& medal, const Request& request) {
    // A request.y of 0 takes the medal off and looks for an empty bag cell. A position of 0 after
    // that means that there is none.
    const int position =
        request.y ? static_cast<int>(request.y) : BagOperator::getEmptyPosition(bagCells.first, 1);
    require(position, Error::Item_Player_BagisFull);
    // Only putting a medal on needs the rebirths. Taking it off works without them.
    if (request.y) requireRebirths(gdItems[medal.sid]["rebornlvl"]);
    moveItem(medal, position, Opcode::Op_EquipPutOnOff);
});

// Composing always succeeds in the sample. It uses up copies in the bag before a worn one.
const FunctionRule composesMedals(FuncProp::upgrade_medal, [](const Request& request) {
    const ItemPtr medal = gdUserItem.byIid(request.x);
    const Value row = gdMedalUpgradeData[medal->sid];
    std::vector<ItemPtr> copies = gdUserItem.items();
    // What remains are medals with the same id, without the chosen one and without those stored
    // beyond the bag. Worn ones stay in the list.
    std::erase_if(copies, [&](const ItemPtr& item) {
        return item->sid != medal->sid || item->iid == medal->iid || item->position > bagCells.last;
    });
    // Two copies are needed besides the chosen medal, three equal medals in all, which is why
    // bringMedals gives three.
    require(row && copies.size() >= 2, tooFewMaterials);
    requireRebirths(zodiacRebirths);
    pay({{coins, row["reqmoney"].num()}, {zodiacStone, row["reqstone"].num()}});
    // Worn medals have lower positions than bag cells, so the descending order puts the bag's
    // copies first.
    std::ranges::sort(copies, std::greater{}, [](const ItemPtr& item) { return item->position; });
    for (const ItemPtr& copy : {copies[0], copies[1]}) takeFrom(*copy, 1);
    turnItemInto(*medal, row["dstid"].num(), Opcode::Op_Item_Upgrade);
});

constexpr int firstCard = 50601, lastCard = 50715, skyTowerLeader = 50699, expOfCard = 10;

HandbookCard cardIn(const Item& item) {
    // Cards are numbered by their ids from 1, so 50608 is card 8. The id 50699 is the exception:
    // the formula would give 99, but it is card 10.
    return {item.sid == skyTowerLeader ? 10 : static_cast<int>(item.sid) - firstCard + 1};
}

const ItemRule collectsCard(firstCard, lastCard, [](const Item& item, const Request& request) {
    addProp(cardIn(item).expProperty(), expOfCard * request.z);
    useUp(item, request);
});

const FunctionRule raisesCard(FuncProp::archive_upgrade, [](const Request& request) {
    const HandbookCard card{static_cast<int>(request.x)};
    // A card without a cost has no further level. The cost is also read before the level rises, so
    // the player pays for the step being taken.
    require(!card.cost().isNothing(), Refused::TopLevel);
    spend(card.expProperty(), card.cost().num(), Refused::NotEnoughExp);
    addProp(card.levelProperty());
});

void bringMedals(Host&) {
    // composesMedals refuses a role with fewer rebirths. The maximum keeps a higher count from
    // being lowered.
    setProp(attr_reborn, std::max<std::int64_t>(roleRebirths(), zodiacRebirths));
    for (int copy = 0; copy < 3; ++copy) giveItem(43103);
    giveItem(zodiacStone, 20);
}

const DrawerRow drawer[] = {
    {"角色", "荣誉祝福", [](Host& host) { host.openMenuWindow(TAGPanel::TAG_Honor_Panel); }, "HonorPanel"},
    {"角色", "可合成的生肖", bringMedals}};

const PagesOf pages{"MainPanel", "InternalworkPanel RebornPanel ShiErShengxPanel"};
// The steps of a way run in order. Composing needs its medals and stones in the bag before the
// window opens, so bringMedals comes first.
const Way ways[] = {
    {"FiveTips", {way::to("FivePanel"), way::tap("from1")}},
    {"ShiErshengxHecPanel", {bringMedals, way::to("ShiErShengxPanel"), way::tap("Button_100")}},
    {"ShiErShengxAttributePanel", {way::to("ShiErShengxPanel"), way::tap("Button_suit")}},
    {"ShiErshengxiaoTips", {way::to("ShiErShengxPanel"), way::tap("Image_33")}},
    {"ShiErshengxiaoTipsPanel", {way::to("rankcharacterpanel"), way::tap("Button_right6")}},
    {"IllustratedHandBookTips", {way::to("IllustratedHandBookPanel"), way::tap("Card3")}},
    {"IllustratedHandBookAttribute", {way::to("IllustratedHandBookPanel"), way::tap("Button_SecAtr")}}};

} // namespace

void giveHonour(std::int64_t amount) { *honour += amount; }

std::int64_t CommonFunc::getheroHonour() { return *honour; }
int CommonFunc::getheroLevel() { return HeroData::getLevel(); }
