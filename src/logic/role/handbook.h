#pragma once

#include "core/enums.h"
#include "core/tables.h"
#include "logic/role/hero_data.h"

// A card of the illustrated handbook. Ids start at 1.
struct HandbookCard {
    int id;

    int levelProperty() const { return EntityProp::attr_archive_lvl_begin + id - 1; }
    int expProperty() const { return EntityProp::attr_archive_exp_begin + id - 1; }
    std::int64_t level() const { return HeroData::getProp(levelProperty()); } // 0 until it is activated
    std::int64_t exp() const { return HeroData::getProp(expProperty()); }
    Value row() const { return gdArchive[id]; }
    Value cost() const { return row()["upgrade"][level() + 1]["cost"]; } // nothing at the top level
    bool canRaise() const { return !cost().isNothing() && exp() >= cost().num(); }
};

std::vector<HandbookCard> allCards();
std::vector<HandbookCard> cardsOfChapter(std::int64_t chapter); // in the order in which the grid shows them
std::vector<HandbookCard> cardsOfTab(int tab);
