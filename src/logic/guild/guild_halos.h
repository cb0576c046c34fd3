#pragma once

#include "core/tables.h"
#include "logic/guild/guild_data.h"
#include "logic/role/hero_data.h"

// One of the player's halos, numbered from 1.
struct Halo {
    static constexpr int count = 5, hallLevel = 17; // hallLevel is a property of the guild

    int number;

    int property() const { return 675 + number; }
    std::int64_t level() const { return HeroData::getProp(property()); }
    bool isAtTop() const { return level() >= std::int64_t(gdGuildGuanghuan[number].length()); }
    std::string name() const { return row(std::max<std::int64_t>(level(), 1))["name"].text(); }
    std::int64_t bonus(std::int64_t at) const { return row(at)["attr"][1]["avalue"].num(); }

    // What the next level costs and requires; 0 at the top level.
    std::int64_t cost() const { return row(level() + 1)["contribution"].num(); }
    std::int64_t hallNeeded() const { return row(level() + 1)["glevel"].num(); }
    bool waitsForHall() const { return GuildData::getGuildProp(hallLevel) < hallNeeded(); }

private:
    Value row(std::int64_t at) const { return gdGuildGuanghuan[number][at]; }
};
