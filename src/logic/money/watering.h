/*
 * Calculates the free and paid waterings from event counters, the price from gdYQSConfig and the
 * limit from gdVIP. The two constants at the end supply the ids and field names, so both ways
 * share the same code.
 */
#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"

#include <algorithm>

// One of the two ways to water the money tree. A few times a day are free, the others cost coupons or ingots.
struct Watering {
    static constexpr int freeTimes = 3, paidTimes = 10;

    int function, freeCounter, paidCounter, purse;
    const char *priceField, *vipField;

    std::int64_t freeLeft() const { return freeTimes - eventCounter(freeCounter).x; }
    std::int64_t paidUsed() const { return eventCounter(paidCounter).x; }
    std::int64_t price() const { return gdYQSConfig[priceField].num(); }
    // Limits the paid waterings, without the free ones. A row that grants 5 more gives 15. Level 0
    // gets no extra, and a level beyond the table uses its last row.
    std::int64_t cap(std::int64_t vipLevel = HeroData::getProp(EntityProp::attr_vip_level)) const {
        const auto top = static_cast<std::int64_t>(gdVIP.value().length());
        return paidTimes + (vipLevel > 0 ? gdVIP[std::min(vipLevel, top)][vipField].num() : 0);
    }
};

// The values must follow the order of the fields. Swapped ids would still compile, as they are all
// plain ints.
inline constexpr Watering couponWatering{FuncProp::yqs_water,     EID::yaoqianshumf, EID::yaoqianshulq,
                                         EntityProp::attr_coupon, "yqs_each_cost",   "yqsNum"};
inline constexpr Watering ingotWatering{FuncProp::yqs_water_bind, EID::yaoqianshubymf,     EID::yaoqianshuyb,
                                        EntityProp::attr_gold,    "yqs_each_cost_yuanbao", "yqsbindnum"};
