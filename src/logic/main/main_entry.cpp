/*
 * Keeps the progress read at construction, so make a new OpenQuery after the quest, level or
 * rebirths change.
 */
#include "logic/main/main_entry.h"

#include "core/gd_game.h"
#include "logic/quests/quest_data.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"

OpenQuery::OpenQuery() : quest(getMainLineQuest().id), level(HeroData::getLevel()), rebirth(roleRebirths()) {}

bool OpenQuery::isOpen(std::string_view key) const {
    return key.empty() || gdGame::getFunctionIsOpenFast(key, quest, level, rebirth);
}

const EntryMark* firstThatHolds(std::span<const EntryMark> marks) {
    // The order of the marks matters: the first that holds decides the tab.
    for (const EntryMark& mark : marks)
        if (mark.holds()) return &mark;
    return nullptr;
}
