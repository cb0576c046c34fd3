/*
 * Decides whether experience refining is on offer: the server must be young enough, runs must be
 * left and the function must be open for the quest. The ball adds a level test to the panel's
 * conditions.
 */
#include "logic/quests/exp_refining.h"

#include "core/enums.h"
#include "core/gd_game.h"
#include "core/seconds.h"
#include "core/tables.h"
#include "logic/events/event_counter.h"
#include "logic/events/server_days.h"
#include "logic/role/hero_data.h"
#include "logic/role/rebirth_level.h"
#include "value/text.h"

std::int64_t expRefiningsDone() { return eventCounter(EID::pjylz).x; }

bool hasExpRefiningsLeft() {
    constexpr int period = 3 * Seconds::day;
    return storedWorldTime() - serverOpenedAt() <= period && expRefiningsDone() < mostExpRefinings;
}

bool g_get_expPanel_isOpen(std::int64_t quest) {
    const int rebirths = roleRebirths();
    return hasExpRefiningsLeft() &&
           gdGame::getFunctionIsOpenFast(expRefiningKey, quest, HeroData::getLevel(), rebirths);
}

bool g_get_expBall_show(std::int64_t quest) {
    const std::vector<std::string> mark = split(gdQuestExp[quest]["data"].text(), '-');
    // `data` holds rebirths and level, so "1-40" hides the ball once the player has reached
    // rebirth 1, level 40. The size test comes first because mark[1] must exist before it is read.
    return mark.size() >= 2 && g_get_expPanel_isOpen(quest) &&
           !roleHasReached(Value(mark[0]).num(), Value(mark[1]).num());
}

bool g_get_expBall_DataList(std::int64_t quest) { return bool(gdQuestExp[quest]); }
bool g_get_expBall_SpecialQusetToOpenByLeftScene(std::int64_t quest) {
    return gdQuestExp[quest]["ScpOpen"].num() > 0;
}
