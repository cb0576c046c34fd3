// The sample role's wings, looks and titles.
#include "core/common_func.h"
#include "core/enums.h"
#include "core/game_data.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/desk/situation.h"
#include "host/sample/server.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/network.h"
#include "logic/state/shared_state.h"
#include "screens/looks/look_screen.h"
#include "value/find_row.h"

#include <algorithm>
#include <set>

namespace {

using namespace EntityProp;
using HeroData::getProp;

constexpr int feather = 51008, soulDust = 51036, silk = 52701, timedTitleGene = 52790;

Run<std::set<int>> wornTitles{Until::RoleReleased};

// Keeps the look on the role's figure and the property with the worn id in step. An id of 0 takes
// the look off.
void putOn(int tab, std::int64_t id) {
    const LookCollection& collection = collectionOf(tab);
    // Wings have their id in the upper 16 bits and 1 in the lower ones: id 1 becomes 65537 and id
    // 2 becomes 131073. The 0 for no wings has to stay 0.
    Host::current().role.looks[collection.layer] = tab == WingLooks && id ? id << 16 | 1 : id;
    setProp(collection.worn, id);
}

// Owning a look means an entry in the growth data, one in the list with the deadlines and a bit in
// the owned property, which must agree. A deadline of 0 means for ever.
void own(int tab, int id, std::int64_t deadline = 0) {
    g_fashionDevour_data(FashionType[tab], id, 1, 0, 1);
    g_Fast_list_All(FashionType[tab], id, deadline);
    // Bit number id stands for the look, and the other bits are kept. The 1 is widened to 64 bits
    // first, because an int has no room for ids above 31.
    setProp(collectionOf(tab).owned, getProp(collectionOf(tab).owned) | std::int64_t{1} << id);
}

const SampleData looks([](Host& host) {
    const auto now = static_cast<std::int64_t>(host.worldTime);
    setProps({{attr_client_data_jhsj, 1}, {attr_wing_model, 1}, {attr_player_wings, 65537}});
    for (const int tab : {WingLooks, TitleLooks, ClothesLooks, WeaponLooks}) own(tab, 1);
    own(WingLooks, 2);
    own(TitleLooks, 4);
    own(ClothesLooks, 5, now + 3 * Seconds::day + 7200);
});

// Gives 0 for a look that lasts for ever and also for one that isn't in the list.
std::int64_t deadlineOf(int tab, int id) {
    const std::vector<OwnedLook>& looks = (*gdFashList)[FashionType[tab]];
    const auto look = std::ranges::find(looks, id, &OwnedLook::fashionid);
    return look == looks.end() ? 0 : look->deadline;
}

// A look has the name of its item. `datax` of the item is the number of days that it lasts; 0 for ever.
void unlock(const Item& item, const Request&) {
    constexpr struct {
        int tab, alreadyOwned;
    } collections[] = {{ClothesLooks, 10021}, {WeaponLooks, 10025}, {TitleLooks, 178}};
    constexpr int wrongGender = 217;
    const std::int64_t days = gdItems[item.sid]["datax"].num(), now = CommonFunc::getWorldTime();
    for (const auto& [tab, alreadyOwned] : collections) {
        // A key of 0 means that this collection has no look of that name, so the next one is
        // tried. An item that matches none of the three is refused as not usable.
        const int id = findRow(collectionOf(tab).models, {{"name", gdItems[item.sid]["name"]}}).key.num();
        if (!id) continue;
        require(tab != ClothesLooks || id % 2 == HeroData::getGender() % 2, wrongGender); // men's ids are odd
        // A look with a time limit can be unlocked again to prolong it. Only a permanent one is
        // refused if the role already has the look.
        require(days || !growthOf(tab, id), alreadyOwned);
        takeFrom(item, 1);
        // Time that is left isn't lost: with one day remaining, an item for 7 days makes it 8 from
        // now. A new or expired look counts from now.
        return own(tab, id, days ? std::max(deadlineOf(tab, id), now) + days * Seconds::day : 0);
    }
    throw Refusal{Refused::NotUsable};
}
const ItemRule unlocks[] = {{50537, 50546, unlock}, {50581, 50586, unlock}, {195001, 195031, unlock}};

const InSituation noWings(Situation::NoWings, [](Host&) {
    setProps({{attr_wing_level, 0}, {attr_client_data_jhsj, 0}, {attr_wing_model_lib, 0}});
    setCounter({EID::wjgyjy}, 0);
    // The growth data of the wings goes as well, because own() enters each look there and it would
    // otherwise outlast the level.
    gdSZTSData->erase(FashionType[WingLooks]);
    putOn(WingLooks, 0);
});

const FunctionRule activates({FuncProp::save_client_data, attr_client_data_jhsj},
                             [](const Request& request) { setProp(attr_client_data_jhsj, request.y); });

const FunctionRule advances(FuncProp::player_upgrade_wings, [](const Request& request) {
    // The row of the next level gives the price of each attempt and the progress that the level
    // needs.
    const int level = getProp(attr_wing_level) + 1;
    const Value next = gdWings[level];
    require(level <= g_WingsMaxOpenLv, Refused::TopLevel);
    const std::int64_t needed = next["itemcnt"].num();
    // With a nonzero x, ingots replace the missing feathers: if 10 are needed and 7 are there, the
    // role pays 7 feathers and the shop price of 3. With x = 0, it must have them all.
    const std::int64_t bought =
        request.x ? std::max<std::int64_t>(0, needed - CommonFunc::getItemCount(feather)) : 0;
    pay({{feather, needed - bought},
         {ingots, bought * gdItems[feather]["shopprice"].num()},
         {coins, next["gold"].num()}});
    // A paid attempt adds 10 to the progress and often nothing else. If the row asks for 30, the
    // first two attempts end below, and the third raises the level.
    addCounter({EID::wjgyjy}, 10);
    if (eventCounter(EID::wjgyjy).x < next["exp"].num()) return;
    // The progress starts over for the next level, and anything above the needed amount is
    // dropped.
    setCounter({EID::wjgyjy}, 0);
    setProp(attr_wing_level, level);
    // The look that comes with a level has the level as its id. The role owns it first and then
    // wears it in place of the previous wings.
    own(WingLooks, level);
    putOn(WingLooks, level);
});

const FunctionRule refines(FuncProp::wing_refine_request, [](const Request& request) {
    // The same x selects the property here and the table below, so both choices must keep the same
    // order. Any x other than 0 or 1 means the third pair.
    const int property = request.x == 0   ? attr_zhuhun_lvl
                         : request.x == 1 ? attr_juhun_lvl
                                          : attr_ninghun_lvl;
    const Value next = (request.x == 0   ? gdWingRefineZhuhun
                        : request.x == 1 ? gdWingRefineJuhun
                                         : gdWingRefineNinghun)[getProp(property) + 1];
    require(bool(next), Refused::TopLevel);
    pay(next["itemid"].num(), next["itemcnt"].num());
    addProp(property);
});

// The collection identifies a look by its FashionType, the older screens by their tab. On the older screens,
// the role can wear several titles.
const FunctionRule wears(FuncProp::PutOnModel, [](const Request& request) {
    const bool byTab = request.isFrom("DressUpPanel") || request.isFrom("WingTJPanel");
    // From the two older screens, y is already a tab. From elsewhere it is a FashionType, whose
    // index in the array is the tab.
    const int tab = byTab ? request.y : std::ranges::find(FashionType, request.y) - FashionType;
    // A nonzero x takes the look off, and otherwise z is the look to wear. Tabs beyond WeaponLooks
    // count as wings.
    if (!byTab || tab != TitleLooks)
        return putOn(tab > WeaponLooks ? WingLooks : tab, request.x ? 0 : request.z);
    // Each title has its own bit, number z, so putting one on or taking it off leaves the others
    // as they are.
    const std::int64_t bit = std::int64_t{1} << request.z, worn = getProp(attr_open_headtitle);
    setProp(attr_open_headtitle, request.x ? worn & ~bit : worn | bit);
});

const FunctionRule companionWears(FuncProp::hero_select_wings, [](const Request& request) {
    setCompanionProp(attr_wing_model, request.x);
});

// Returns a reference into the shared growth data, so what the callers change is stored at once.
// The check comes first because indexing a standard map with a missing key would add an empty
// entry.
LookGrowth& grown(const Request& request) {
    require((*gdSZTSData)[request.x].contains(request.y), Error::NotEnoughItem);
    return (*gdSZTSData)[request.x][request.y];
}

const FunctionRule devours(FuncProp::fashion_consume, [](const Request& request) {
    LookGrowth& look = grown(request);
    // Paid before the look changes, so without the item z the request is refused and the
    // experience stays as it was.
    pay(request.z);
    look.exp += gdItems[request.z]["fashionexp"].num();
    finish("HandleMsgUpdFashionAttributeNotify");
});

const FunctionRule grows(FuncProp::fashion_upgrade, [](const Request& request) {
    LookGrowth& look = grown(request);
    // Clothes have their own table of levels. Looks of other types use that of the weapons.
    const Value levels =
        levelsOf(look.type == FashionType[ClothesLooks] ? ClothesLooks : WeaponLooks, look.id);
    // The row of the next level only has to exist. The experience needed stands in the row of the
    // current one.
    require(bool(levels[look.level + 1]), Refused::TopLevel);
    require(look.exp >= levels[look.level]["needexp"].num(), Refused::NotEnoughExp);
    // The index is the level being left, and only then does the level rise. What is left over
    // carries on: 130 experience at a price of 100 leaves 30.
    look.exp -= levels[look.level++]["needexp"].num();
    finish("HandleMsgUpdFashionAttributeNotify");
});

// Serves both requests as a switch. erase() returns 0 if the title wasn't worn, and in that case
// it is put on.
void changeTitle(const Request& request) {
    if (!wornTitles->erase(request.x)) wornTitles->insert(request.x);
    Host::current().deliver(Message(Network::MsgHeadTitleOperationResponse));
}
const ServerRule opensTitle(Network::MsgOpenHeadTitleRequest, changeTitle),
    closesTitle(Network::MsgCloseHeadTitleRequest, changeTitle);

void reachRefining(Host&) {
    setProp(attr_wing_level, 5);
    giveItem(soulDust, 10);
}
void giveSilk(Host&) { giveItem(silk, 5); }
void ownGrownWeapon(Host&) {
    constexpr int weapon = 2, stage = 11;
    own(WeaponLooks, weapon);
    // Has to follow own(), which enters the same weapon with a 1 in the place of the stage.
    g_fashionDevour_data(FashionType[WeaponLooks], weapon, stage, 0, 1);
}
void showCollection(Host& host) { showInMenuFrame(host, loadScene("WingTJPanel", {1}), "光翼图鉴"); }
void runTitle(Host&) { HeroData::updateBuff(timedTitleGene, 2 * Seconds::day, CommonFunc::getWorldTime()); }

using namespace way;

const DrawerRow rows[] = {{"光翼", "五阶光翼", reachRefining},
                          {"光翼", "时装材料", giveSilk},
                          {"光翼", "十一阶幻武", ownGrownWeapon},
                          {"光翼", "光翼图鉴", showCollection, "WingTJPanel WingPagePanel"},
                          {"光翼", "头衔", sample("DesignationPanel")}};

// A way can build on others: FashionDevourPanel goes through DressupTipsPanel, and that through
// FashionPanel. A changed step therefore also affects the ways that lead through it.
const Way ways[] = {
    {"WingButtonPanel WingJJPanel", {open("MainPanel", 4)}},
    {"WingCuilianPanel", {reachRefining, to("WingButtonPanel"), tap("Button_cl")}},
    {"ZiWingJJPanel",
     {in(Situation::NoWings), to("WingButtonPanel"), tap("Button_Jihuo"), tap("Button_zdpy"), wait(1)}},
    {"FashionPanel", {open("MainPanel", 7)}},
    {"DressupTipsPanel", {to("FashionPanel"), tap("Button_right3"), tap("look1")}},
    {"FashionDevourPanel", {giveSilk, to("DressupTipsPanel"), tap("Button_Close_0"), tap("Button_devour")}},
    {"DressUpPanel", {to("MainPanel"), tap("Button_designation")}},
    {"DesignationPanel", {runTitle, sample("DesignationPanel"), wait(0.2)}}};

} // namespace

// Titles are bit numbers from 0, while isClaimed counts from 1, so title 4 is asked for as 5.
bool GameData::getHeadNameIsOwned(int title) { return isClaimed(getProp(attr_has_headtitle), title + 1); }
// Looks in the set that changeTitle() switches, and not at the bits of attr_open_headtitle, which
// PutOnModel changes.
bool GameData::getHeadNameIsWorn(int title) { return wornTitles->contains(title); }
