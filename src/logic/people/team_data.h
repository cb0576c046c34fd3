#pragma once

// Lists of teams and of players. The core fills them and then raises the event on which the screens redraw.
// The screens only read the lists, and clear some of them when they close. Indexes start at 1.

#include "value/keyed_list.h"
#include "value/run.h"

#include <string>

inline constexpr int teamPlaces = 6;

struct TeamMember {
    std::int64_t pid;
    std::string name;
    int playerstate, teamleader, job, gender, reborn, level;
    std::int64_t combat, sceneid;
};
struct TeamKind {
    std::int64_t teamid;
    int teamtp, data; // data is 1 or more for a guild team
};
struct NearbyTeam { // identified by its leader
    std::int64_t pid;
    std::string name;
    int job, gender, reborn, level;
    std::int64_t combat;
    int membercnt;
};
struct Acquaintance {
    std::int64_t pid;
    std::string name;
    int reborn, level;
    std::int64_t combat;
};
struct NearbyPlayer {
    std::int64_t pid;
    std::string name;
    int reborn, level, job;
    std::int64_t combat;
};
struct TeamApplication {
    std::int64_t opid, pid;
    std::string name;
    int reborn, level;
    std::int64_t combat;
    int job;
};
struct TeamMap { // a map, and the lowest rebirth and level that it admits
    std::int64_t mapid;
    int reborn, level;
};

template <class Record> using ByPlayer = Run<KeyedList<Record, &Record::pid>>;
using TeamMaps = KeyedList<TeamMap, &TeamMap::mapid>;

// The player's team.
inline ByPlayer<TeamMember> gdTeamData;
inline void g_team_data_add(const TeamMember& member) { gdTeamData->add(member); }
void g_team_data_update(const TeamMember& member); // adds the member if missing, and sorts the list
void g_team_level_update(std::int64_t pid, int level);
void g_team_data_reset_leader(std::int64_t newLeader, int teamleader); // `teamleader` is for the old one
inline void g_team_data_sort() { gdTeamData->sortGreatestFirst(&TeamMember::teamleader); }
inline void g_team_data_remove(std::int64_t pid) { gdTeamData->remove(pid); }
inline bool g_team_data_isexist(std::int64_t pid) { return gdTeamData->find(pid); }
bool g_team_data_isleader(std::int64_t pid);
const TeamMember* g_teamleader_data();
inline const TeamMember* g_team_data_get(std::size_t idx) { return gdTeamData->get(idx); }
inline std::size_t g_team_data_size() { return gdTeamData->size(); }
inline void g_team_data_clear() { gdTeamData->clear(); }

inline Run<std::vector<TeamKind>> gdMyTeamData; // at most one entry
inline void g_nearby_team_data_Change(const TeamKind& kind) { *gdMyTeamData = {kind}; }
inline const std::vector<TeamKind>& g_Get_Myteam() { return *gdMyTeamData; }
inline bool g_Get_Myteam_isGuild() { return !gdMyTeamData->empty() && gdMyTeamData->front().data >= 1; }
inline void g_Myteam_data_clear() { gdMyTeamData->clear(); }

// Ordinary teams or guild teams, whichever were requested last.
inline ByPlayer<NearbyTeam> gdNearbyTeamData;
inline void g_nearby_team_data_add(const NearbyTeam& team) { gdNearbyTeamData->add(team); }
inline bool g_nearby_team_data_isexist(std::int64_t pid) { return gdNearbyTeamData->find(pid); }
inline const NearbyTeam* g_nearby_team_data_get(std::size_t idx) { return gdNearbyTeamData->get(idx); }
inline std::size_t g_nearby_team_data_size() { return gdNearbyTeamData->size(); }
inline void g_nearby_team_data_clear() { gdNearbyTeamData->clear(); }
std::vector<NearbyTeam> nearbyTeamsSmallestFirst();

inline ByPlayer<Acquaintance> gdFriendsData;
inline void g_friends_data_add(const Acquaintance& player) { gdFriendsData->add(player); }
inline bool g_friends_data_isexist(std::int64_t pid) { return gdFriendsData->find(pid); }
inline const Acquaintance* g_friends_data_get(std::size_t idx) { return gdFriendsData->get(idx); }
inline std::size_t g_friends_data_size() { return gdFriendsData->size(); }
inline void g_friends_data_clear() { gdFriendsData->clear(); }

inline ByPlayer<NearbyPlayer> gdNearbyPlayerData;
inline void g_nearby_player_data_add(const NearbyPlayer& player) { gdNearbyPlayerData->add(player); }
inline bool g_nearby_player_data_isexist(std::int64_t pid) { return gdNearbyPlayerData->find(pid); }
inline const NearbyPlayer* g_nearby_player_data_get(std::size_t idx) { return gdNearbyPlayerData->get(idx); }
inline std::size_t g_nearby_player_data_size() { return gdNearbyPlayerData->size(); }
inline bool g_nearby_player_data_ismaxsize() { return gdNearbyPlayerData->size() > 200; }
inline void g_nearby_player_data_clear() { gdNearbyPlayerData->clear(); }

inline ByPlayer<Acquaintance> gdGuildMemberData;
inline void g_guildmember_data_add(const Acquaintance& member) { gdGuildMemberData->put(member); }
inline void g_guildmember_data_update(const Acquaintance& member) { gdGuildMemberData->update(member); }
inline void g_guildmember_data_remove(std::int64_t pid) { gdGuildMemberData->remove(pid); }
inline bool g_guildmember_data_isexist(std::int64_t pid) { return gdGuildMemberData->find(pid); }
inline const Acquaintance* g_guildmember_data_get(std::size_t idx) { return gdGuildMemberData->get(idx); }
inline std::size_t g_guildmember_data_size() { return gdGuildMemberData->size(); }
inline void g_guildmember_data_clear() { gdGuildMemberData->clear(); }

// One entry for each applicant. Decisions refer to the application, by its `opid`.
inline ByPlayer<TeamApplication> gdTeamApplyData;
inline void g_team_apply_data_add(const TeamApplication& asking) { gdTeamApplyData->put(asking); }
inline void g_team_apply_data_update(const TeamApplication& asking) { gdTeamApplyData->update(asking); }
inline bool g_team_apply_data_isexist(std::int64_t pid) { return gdTeamApplyData->find(pid); }
inline void g_team_apply_data_remove(std::int64_t opid) {
    gdTeamApplyData->remove(opid, &TeamApplication::opid);
}
inline const TeamApplication* g_team_apply_data_get(std::size_t idx) { return gdTeamApplyData->get(idx); }
inline std::size_t g_team_apply_data_size() { return gdTeamApplyData->size(); }
inline void g_team_apply_data_clear() { gdTeamApplyData->clear(); }

// Team instances and treasure houses from the map table, highest id first. Both `get` functions return what a
// leader with this rebirth and level can enter.
inline Run<TeamMaps> gdCopyOfTeamData, gdCopyOfTeamDataSort, gdTreasureHouseData;
void g_copy_of_team_data_add();
inline bool g_copy_of_team_data_isexist(std::int64_t mapid) { return gdCopyOfTeamData->find(mapid); }
const std::vector<TeamMap>& g_copy_of_team_data_get(int reborn, int lvl);
inline void g_copy_of_team_data_clear() { gdCopyOfTeamData->clear(); }
inline void g_copy_of_team_data_sort_clear() { gdCopyOfTeamDataSort->clear(); }
void g_treasure_house_data_add();
inline bool g_treasure_house_data_isexist(std::int64_t mapid) { return gdTreasureHouseData->find(mapid); }
const TeamMap* g_treasure_house_data_get(int reborn, int lvl);
inline void g_treasure_house_data_clear() { gdTreasureHouseData->clear(); }
