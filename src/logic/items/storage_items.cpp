/*
 * Offers a tip icon when an item in the bag that stores experience or power is full, and opens the
 * matching screen when the icon is tapped. One table describes each kind of item, and look-ups by
 * item id or by function lead to its row. The row's tip links the two halves: the event handler
 * reports it to the core, and the tapped icon brings it back as the tag.
 */
#include "logic/items/storage_items.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/enums.h"
#include "logic/events/event_counter.h"
#include "logic/items/bag_items.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/startup.h"
#include "logic/state/world_data.h"

#include <algorithm>

namespace {

using namespace IconTips;
using namespace ItemAttribute;

const StartupStep loaded("script/IconTip");

// The pills differ only in id and picture. Their prices are left out and are therefore all 0.
constexpr StorageItem pill(std::int64_t sid, const char* picture) {
    return {.sid = sid,
            .stored = Item_KongfuStore,
            .tip = T_InternalDan,
            .screen = "TipsUseitemPanel",
            .function = FuncProp::use_kongfu_jad,
            .picture = picture,
            .caption = "内功:",
            .freeClaims = EID::jylblq};
}

constexpr StorageItem storageItems[] = {
    {.sid = expJade,
     .stored = Item_ExpStore,
     .tip = T_ExpJade,
     .screen = "TipsUseitemPanel1",
     .function = FuncProp::use_exp_jad,
     .picture = "bg_yuneigong1.png",
     .caption = "经验:",
     .freeClaims = EID::jylblq,
     .prices = {0, 100, 498, 1288}},
    pill(firstPowerPill, "bg_yuneigong2.png"),
    pill(firstPowerPill + 1, "bg_yuneigong3.png"),
    pill(firstPowerPill + 2, "bg_yuneigong4.png"),
    {.sid = companionJade,
     .stored = Item_HeroExpStore,
     .tip = T_HeroExpJade,
     .screen = "TipsUseitemPanel1",
     .function = FuncProp::use_hero_exp_jade,
     .picture = "bg_zhanhunyu.png",
     .caption = "战魂经验:",
     .freeClaims = EID::yxjylblq,
     .prices = {0, 388, 1588, 3888}},
};

// Takes a pointer to the member to search by, and returns the first row with that value. The
// pointer leads into the constant table, so it stays valid and the caller must not free it.
template <class Field> const StorageItem* kindWith(Field field, std::int64_t value) {
    const auto found = std::ranges::find(storageItems, value, field);
    return found == std::end(storageItems) ? nullptr : found;
}

const StorageItem* kindIfFull(const Item& item) {
    const StorageItem* kind = storageItem(item.sid);
    // More than the capacity also counts as full.
    return kind && item.value(kind->stored) >= capacityOf(item.sid) ? kind : nullptr;
}

// On the cross server only pills are offered, and everywhere else only jades.
TipChange firstFull() {
    for (const ItemPtr& item : bagItems()) {
        const StorageItem* kind = kindIfFull(*item);
        // With a capacity of 0 even an empty item would pass as full, so such items are left out.
        // The comparison holds for a pill on the cross server and for a jade elsewhere.
        if (kind && capacityOf(item->sid) != 0 && (kind->tip == T_InternalDan) == isOnCrossServer())
            return {true, kind->tip, TipChange::Add};
    }
    return {};
}

// An unknown kind gives an empty change, so events about other items leave the icons alone.
TipChange removalOf(const StorageItem* kind) {
    return kind ? TipChange{true, kind->tip, TipChange::Remove} : TipChange{};
}

} // namespace

const StorageItem* storageItem(std::int64_t sid) { return kindWith(&StorageItem::sid, sid); }

std::int64_t capacityOf(std::int64_t sid) { return gdItems[sid]["datax"].num(); }

bool hasFreeClaim(int counter) {
    const std::int64_t vip = HeroData::getProp(EntityProp::attr_vip_level);
    // VIP level 1 has one free claim, levels 2 and 3 have two, and level 4 or higher has three.
    // Without VIP there is none, so the test below fails even at a count of 0.
    const int free = vip >= 4 ? 3 : vip >= 2 ? 2 : vip == 1 ? 1 : 0;
    return eventCounter(counter).x < free;
}

TipChange g_icon_tip_panel_onvlevent(const std::string& eventName, std::string_view source) {
    // Each timer event searches the bag again and reports the first full item, whether or not its
    // icon was already added.
    if (eventName == "lgc_timer" && source == "TimeManager") return firstFull();
    if (eventName != "msg_change") return {};
    if (source == "HandleMessageFuncDataOperatorResponse")
        return removalOf(kindWith(&StorageItem::function, dataOfEvent(eventName, 2).num()));
    if (source == "HandleMessageItemRmvNotify")
        return removalOf(storageItem(dataOfEvent(eventName, 2).num()));
    return {};
}

std::pair<bool, int> g_icon_tip_panel_showpanel(int tag) {
    for (const ItemPtr& item : bagItems()) {
        const StorageItem* kind = kindIfFull(*item);
        // The tag names a kind of tip, not an item: of several full pills, the first in the bag is
        // opened.
        if (!kind || kind->tip != tag) continue;
        openScreen(kind->screen, item->sid, item->iid, item->idx);
        return {true, 1};
    }
    return {false, 0};
}
