/*
 * Calculates the VIP progress from a snapshot of level, table length and recharged ingots, so a
 * screen can compare two snapshots to notice a change. Gift claims are read from the hero
 * properties on each call instead.
 */
#include "logic/money/vip.h"

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/requests.h"
#include "value/text.h"

#include <algorithm>

using namespace EntityProp;

VipProgress vipProgress() {
    return {static_cast<int>(HeroData::getProp(attr_vip_level)), static_cast<int>(gdVIP.value().length()),
            HeroData::getProp(attr_recharge_money)};
}

// At the top level, next() stays at the top, so this remains the threshold of the last row.
std::int64_t VipProgress::needed() const { return gdVIP[next()]["money"].num(); }

std::int64_t VipProgress::missingFor(int target) const {
    return std::max<std::int64_t>(gdVIP[target]["money"].num() - recharged, 0);
}

double VipProgress::percent() const {
    // The first case also catches a threshold of 0, which would otherwise be the divisor. 6000 of
    // 10000 gives 60.
    return recharged >= needed() ? 100
                                 : 100.0 * static_cast<double>(recharged) / static_cast<double>(needed());
}

std::string VipProgress::text() const { return format("%d/%d", recharged, needed()); }

// The first bit belongs to the first-charge gift, so the bits of the levels are shifted by one.
bool isVipGiftClaimed(int level) { return isClaimed(HeroData::getProp(attr_recharge_gift), level + 1); }

bool isVipGiftWaiting(int level, int reached) { return level <= reached && !isVipGiftClaimed(level); }

void claimVipGift(int level) {
    constexpr int ofVipLevel = 1;
    sendOnce(Message(Network::MsgGetGiftRequest).int16(ofVipLevel).int16(level));
}
