/*
 * Keeps the team's members up to date and picks maps and nearby teams for display. The two map
 * lists are filled from gdMaps by their add functions, and the getters only filter what these have
 * stored, so the add functions must run first.
 */
#include "logic/people/team_data.h"

#include "core/tables.h"
#include "logic/role/rebirth_level.h"
#include "logic/runtime/startup.h"

namespace {

const StartupStep loaded("script/team_data_fun");

enum Special { TreasureHouse = 2, TeamInstance = 3 };

TeamMaps mapsOf(Special special) {
    TeamMaps maps;
    for (const Key& key : gdMaps.value().keys())
        if (const Value row = gdMaps[key]; row["special"] == special)
            maps.add({row["id"].num(), int(row["reborn"].num()), int(row["lvl"].num())});
    // g_treasure_house_data_get relies on this order.
    maps.sortGreatestFirst(&TeamMap::mapid);
    return maps;
}

// Rebirths and level are compared as one weight, not separately.
bool qualifies(const TeamMap& map, int reborn, int level) {
    return levelWeight(map.reborn, map.level) <= levelWeight(reborn, level);
}

} // namespace

void g_team_data_update(const TeamMember& member) {
    gdTeamData->put(member);
    g_team_data_sort();
}

void g_team_level_update(std::int64_t pid, int level) {
    if (TeamMember* member = gdTeamData->find(pid)) member->level = level;
}

// Leaders come first in the list. So the first other member is the old leader, whether or not the new
// leader's own data have been updated yet.
void g_team_data_reset_leader(std::int64_t newLeader, int teamleader) {
    TeamMember* old = gdTeamData->first([&](const TeamMember& member) { return member.pid != newLeader; });
    // Nothing changes unless the new leader is in the list.
    if (old && g_team_data_isexist(newLeader)) old->teamleader = teamleader;
}

bool g_team_data_isleader(std::int64_t pid) {
    const TeamMember* member = gdTeamData->find(pid);
    return member && member->teamleader == 1;
}

const TeamMember* g_teamleader_data() {
    return gdTeamData->first([](const TeamMember& member) { return member.teamleader == 1; });
}

std::vector<NearbyTeam> nearbyTeamsSmallestFirst() {
    std::vector<NearbyTeam> teams = gdNearbyTeamData->all();
    // This sorts a copy, and teams of equal size keep their stored order.
    std::ranges::stable_sort(teams, {}, &NearbyTeam::membercnt);
    return teams;
}

void g_copy_of_team_data_add() { *gdCopyOfTeamData = mapsOf(TeamInstance); }
void g_treasure_house_data_add() { *gdTreasureHouseData = mapsOf(TreasureHouse); }

// The result refers to a shared list that the next call refills, so use or copy it before then.
const std::vector<TeamMap>& g_copy_of_team_data_get(int reborn, int lvl) {
    g_copy_of_team_data_sort_clear();
    for (const TeamMap& map : gdCopyOfTeamData->all())
        if (qualifies(map, reborn, lvl)) gdCopyOfTeamDataSort->add(map);
    return gdCopyOfTeamDataSort->all();
}

const TeamMap* g_treasure_house_data_get(int reborn, int lvl) {
    // The greatest mapid comes first, so this finds the qualifying map with the greatest mapid.
    return gdTreasureHouseData->first([&](const TeamMap& map) { return qualifies(map, reborn, lvl); });
}
