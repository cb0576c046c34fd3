/*
 * Works out how the player can get cultivation and what a rebirth does to the level, from the
 * current state and the tables.
 */
#include "logic/role/cultivation.h"

#include "core/enums.h"
#include "core/game_data.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

#include <algorithm>

Value exchangeRate() {
    constexpr int opensAt = 81;
    const int level = HeroData::getLevel();
    return level >= opensAt && gdlevelupexp[level] ? gdRoleXWExchange[level] : Value();
}

std::int64_t exchangesLeft() {
    const std::int64_t card = HeroData::getProp(EntityProp::attr_months_card_type);
    const std::int64_t extra = card > 0 ? gdPrivilege[card]["xiuwei"].num() : 0;
    // A base of 3, 2 extra from the card and 4 used leave 1. The lower bound matters when the
    // extra is gone after it was used.
    return std::max<std::int64_t>(0,
                                  gdEventData[EID::xwdh]["datax"].num() + extra - eventCounter(EID::xwdh).x);
}

std::int64_t cultivationPrice(std::int64_t item) {
    std::int64_t price = 0;
    // The loop runs to the end, so the last match decides. 0 means that the shop doesn't list the
    // item.
    for (const Value& good : gdShops[1]["items"].list())
        if (good["sid"].num() == item) price = good["price"]["new"].num();
    return price;
}

std::int64_t levelAfterRebirth() {
    const Value row = gdRoleReborn[HeroData::getJob()][roleRebirths()];
    const std::int64_t level = HeroData::getLevel(), cost = row["req_exp"].num();
    const std::int64_t missing = cost - GameData::getRoleCurExp().gained;
    // For a cost of 1000, a gain of 1200 keeps the level, while a gain of 400 leaves 600 to be
    // paid from the levels below.
    if (cost > 0 && missing <= 0) return level;
    return levelAfterPaying(std::max(level, row["req_lvl"].num()), missing, gdlevelupexp.value());
}
