// Items that are offered for use, fill up over time or are recycled, and what the server pays for them.
#include "host/sample/item_offers.h"

#include "core/seconds.h"
#include "host/core/bag_grid.h"
#include "host/desk/drawer.h"
#include "host/desk/main_control.h"
#include "host/sample/companion.h"
#include "host/sample/daily_activities.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/enums.h"
#include "logic/items/bag_items.h"
#include "logic/items/recycling.h"
#include "logic/items/storage_items.h"
#include "value/text.h"

#include <bit>

namespace {

// Keeps the offers on the main screen, recycles items, fills pills over time and pays out items
// that store experience. Claims from a panel and direct use from the bag both end in `payOut`,
// which checks that the item is full, charges for a multiple and then exchanges it. `fillPill`
// adds one tenth per call, and `fillPills` and `fillWithBar` repeat it each second while the role
// stays on the map. The pop-ups wait until `beginItemOffers` has set the shared flag `areOffered`.
constexpr int recyclingBuff = 4505, pillIsland = 4, notFull = 18015;

const LivesOnMainScreen offers[] = {LivesOnMainScreen("BetterEquipItem"), LivesOnMainScreen("QuickUsePanel"),
                                    LivesOnMainScreen("strengthjadepanel")};

Run<bool> areOffered;
// Opens just the pop-ups that aren't on screen yet, so repeated calls don't stack them. The jade
// panel isn't among them, because `fillWithBar` opens it with the id of a pill.
void showOffers(Host& host) {
    for (const char* popup : {"BetterEquipItem", "QuickUsePanel"})
        if (*areOffered && !host.screen(popup)) openScreen(popup);
}
const MainControl onEveryMap(showOffers);

const SampleData recyclable([](Host& host) {
    placeItem({45, 51003, 20});
    HeroData::updateBuff(recyclingBuff, 30 * Seconds::day, static_cast<std::int64_t>(host.worldTime));
});

const ServerRule recycles(Network::MsgSpiderThorwItemRequest, "HandleMessageSpiderThorwItemResponse",
                          [](const Request& request) {
                              std::vector<ItemPtr> items;
                              // `request.x` is the number of items, and their ids follow from
                              // field 2 on: three items are in fields 2, 3 and 4. All are looked
                              // up first, so one missing item refuses the request before anything
                              // is taken.
                              for (std::int64_t i = 0; i < request.x; ++i) {
                                  items.push_back(bagItem(request.field(i + 2).num()));
                                  require(bool(items.back()), Error::NotEnoughItem);
                              }
                              std::int64_t worth = 0, price = 0;
                              for (const ItemPtr& item : items) {
                                  worth += gdItems[item->sid]["recycle_exp"].num();
                                  price += gdItems[item->sid]["price"].num() * item->count;
                              }
                              // The sums above come first because they need the items as they
                              // were. The removals share one callback, so the bags are redrawn
                              // after the whole batch.
                              redrawBagsAfter([&items] {
                                  for (const ItemPtr& item : items)
                                      takeFrom(*item, item->count, Loss::Recycled);
                              });
                              // `recycleYield` changes the experience but not the coins. The
                              // counter gets the changed amount, the same as the role.
                              const std::int64_t gained = recycleYield().of(worth);
                              giveReward({experience, gained});
                              giveReward({coins, price});
                              addCounter({EID::hs_jyxz}, gained);
                              countTask(Task::Recycling, request.x);
                          });

void payOut(const Item& item, std::int64_t factor) {
    const StorageItem* kind = storageItem(item.sid);
    require(kind && item.value(kind->stored) >= capacityOf(item.sid), notFull);
    require(kind->tip != IconTips::T_HeroExpJade || companion(), Refused::NoCompanion);
    // The number of trailing zero bits selects the price: factors 1, 2, 4 and 8 give the indexes
    // 0, 1, 2 and 3. The added bit 8 keeps the index from going above 3.
    const int price = kind->prices.at(std::countr_zero(static_cast<unsigned>(factor) | 8u));
    // A free claim covers the double payout alone. It is counted instead of paid, so the ingots
    // stay untouched.
    if (factor == 2 && hasFreeClaim(kind->freeClaims))
        addCounter({kind->freeClaims});
    else if (price)
        pay(ingots, price);
    // The payout depends on the capacity, not on the stored value, so an overfilled item brings no
    // more than a full one.
    const std::int64_t amount = capacityOf(item.sid) * factor;
    takeFrom(item, 1);
    if (kind->tip == IconTips::T_InternalDan) return addProp(EntityProp::attr_neigong_exp, amount);
    if (kind->tip == IconTips::T_HeroExpJade) return addCompanionExp(amount);
    giveReward({experience, amount});
}
void claim(const Request& request) { payOut(*bagItem(request.x), request.y); }
// One handler serves all three functions, because `payOut` tells the kinds apart by the item's
// sid.
const FunctionRule claims[] = {
    {FuncProp::use_exp_jad, claim}, {FuncProp::use_kongfu_jad, claim}, {FuncProp::use_hero_exp_jade, claim}};
// Use from the bag is a claim with factor 1, so it takes the price at index 0 and has to pass the
// same check for a full item.
const ItemRule uses{expJade, companionJade, [](const Item& item, const Request&) { payOut(item, 1); }};

ItemPtr pillToFill() { // the first in the bag that isn't full yet
    for (const ItemPtr& item : bagItems()) {
        const StorageItem* kind = storageItem(item->sid);
        if (kind && kind->tip == IconTips::T_InternalDan && item->value(kind->stored) < capacityOf(item->sid))
            return item;
    }
    return {};
}

// Adds a tenth. Returns 0 if no pill needs it.
std::int64_t fillPill() {
    const ItemPtr pill = pillToFill();
    if (!pill) return 0;
    const int stored = storageItem(pill->sid)->stored;
    // The division drops the remainder, and the last step may pass the capacity. With a capacity
    // of 1005 each step adds 100, so an empty pill holds 1000 after ten steps and 1100 after
    // eleven. The checks use `<` and `>=`, so it still counts as full.
    setItemValue(*pill, stored, pill->value(stored) + capacityOf(pill->sid) / 10);
    return pill->iid;
}

void fillWithBar() {
    const std::int64_t pill = fillPill();
    openScreen("strengthjadepanel", pill);
    // The chain ends by itself once no pill needs filling. The panel has then been opened a last
    // time with id 0.
    if (pill) whileOnMap(1, fillWithBar);
}

void trainOnIsland(Host& host) {
    // The map comes first, because `whileOnMap` ties the filling to the map where the role is.
    host.enterMap(pillIsland);
    if (!pillToFill()) giveItem(firstPowerPill);
    fillWithBar();
}

void getFullPill(Host&) {
    const ItemPtr pill = giveItem(firstPowerPill + 1);
    if (pill) setItemValue(*pill, ItemAttribute::Item_KongfuStore, capacityOf(pill->sid));
    g_icon_tip_panel_showpanel(IconTips::T_InternalDan);
}

void getNewItem(Host& host) {
    if (!host.screen("QuickUsePanel")) openScreen("QuickUsePanel");
    giveItem(50138, 3);
}

const DrawerRow rows[] = {{"物品", "获得可用物品", getNewItem},
                          {"物品", "内功丹储存中", trainOnIsland, "strengthjadepanel"},
                          {"物品", "内功丹已满", getFullPill, "TipsUseitemPanel"}};

const Way ways[] = {
    {"BetterEquipItem", {way::open("BetterEquipItem"), way::wait(1)}},
    {"QuickUsePanel", {way::drawer("获得可用物品"), way::wait(1)}},
    {"TipsUseitemPanel1", {way::wait(1), way::tap(format("icon_tip%d", IconTips::T_ExpJade))}},
    {"RecyclePanel", {way::to("BagMainPanel"), way::tap("Button_break"), way::tap("Button_Throw2_1")}},
    {"RecycleEffectPanel", {way::to("RecyclePanel"), way::tap("Button_Reward")}},
    {"RecycleBagPanel", {way::to("NPCRecoverPanel")}}};

} // namespace

void fillPills() {
    fillPill();
    // Goes on even if nothing was filled, so a pill that enters the bag later is filled as well.
    whileOnMap(1, fillPills);
}

void beginItemOffers(Host& host) {
    *areOffered = true;
    showOffers(host);
}
