#pragma once

#include "engine/widget.h"
#include "logic/runtime/store.h"
#include "logic/state/world_data.h"

#include <optional>

// What the client knows about guilds. The core keeps it in the store, in module "guild". Values that it
// hasn't written read as 0 or "". Most getters are constants that are called like functions:
// `getGuildMemberLevel(3)`.
namespace GuildData {

using Number = std::int64_t;
using Text = std::string;

template <class T> T read(const Value& stored) {
    if constexpr (std::is_same_v<T, Text>)
        return stored.text();
    else
        return static_cast<T>(stored.num());
}

template <class T> struct Single {
    const char* key;
    T operator()() const { return read<T>(gdvorlen::get_data("guild", key)); }
};

// The other types read lists. A position in a list counts from 1, in the order of the ids. Looking up a
// position is slow, so in a loop over a long list, get each id once and read the fields by id.
struct Count {
    const char* list;
    int operator()() const { return static_cast<int>(gdvorlen::get_sub_size("guild", list)); }
};
std::optional<Number> idAt(const char* list, int position);
// The first `count` entries of a list like "3|7|12|": each is the number right before a bar, or nothing.
std::vector<std::optional<Number>> getID(std::string_view ids, int count);
struct IdAt {
    const char* list;
    Number operator()(int position) const { return idAt(list, position).value_or(0); }
};
template <class T> struct ById {
    const char* list;
    const char* field;
    T operator()(Number id) const { return read<T>(gdvorlen::get_sub_data("guild", list, id, field)); }
};
template <class T> struct At {
    ById<T> byId;
    T operator()(int position) const {
        const auto id = idAt(byId.list, position);
        return id ? byId(*id) : T{};
    }
};

inline constexpr const char *guilds = "guild_list", *members = "guild_member_list",
                            *allMembers = "guild_all_member_list", *applicants = "guild_application_list",
                            *history = "guild_History_List", *alliances = "guild_ally_list",
                            *allies = "guild_ally_member_list", *attackers = "gcz_attack_guild_list";

// The player's guild
Number getMyGuildID(); // 0 without a guild
bool hasGuild();
inline constexpr Single<Text> getMyGuildName{"guild_name"};
inline constexpr Single<Number> getMyGuildRank{"guild_rank"};
inline constexpr Single<Number> getMyGuildLevel{"guild_level"};
inline constexpr Single<Text> getMyGuildMasterName{"guild_mastername"};
inline constexpr Single<Number> getMyGuildMasterID{"guild_masterid"};
inline constexpr Single<Number> getMyGuildMemberCount{"guild_membercount"};
inline constexpr Single<Number> getMyGuildMaxMember{"guild_maxmember"};
inline constexpr Single<Number> getMyGuildContribution{"guild_contribution"};
inline constexpr Single<Number> getMyGuildMoney{"guild_money"};
Number getGuildProp(int property); // a member of GuildProp
void setGuildProp(int property, Number value);
Text getGuildStringProp(int property);
void setGuildStringProp(int property, const Text& value);

// The player's own membership: job, post and contribution
inline constexpr Single<Number> getMyJob{"guild_member_job"};
inline constexpr Single<Number> getMyNickname{"guild_member_nickname"};
inline constexpr Single<Number> getMyContribution{"guild_member_contribution"};

// The current page of the list of all guilds, by rank
constexpr int getPerPage() { return 10; }
inline constexpr Single<int> getGuildPage{"guild_page"};
inline constexpr Single<int> getGuildMaxPage{"guild_maxpage"};
inline constexpr Count getGuildCnt{guilds};
int getRankByIndex(int row); // the rank of a row on the page; rows count from 0
inline constexpr ById<Number> getGuildID{guilds, "guild_id"};
inline constexpr ById<Text> getGuildName{guilds, "guild_name"};
inline constexpr ById<Number> getGuildLevel{guilds, "guild_level"};
inline constexpr ById<Number> getGuildState{guilds, "guild_state"};         // 10 has applied, 11 can apply
inline constexpr ById<Number> getGuildRelation{guilds, "guild_relation"};   // 0 at peace
inline constexpr ById<Number> getGuildDeclareTime{guilds, "guild_declare"}; // when the war ends
inline constexpr ById<Text> getGuildMasterName{guilds, "guild_mastername"};
inline constexpr ById<Number> getGuildMasterID{guilds, "guild_masterid"};
inline constexpr ById<Number> getGuildMemberCount{guilds, "guild_membercount"};
Number getGuildMaxmember(Number level);
Text getGuildBrowerTitleInfo();
Text getGuildBrowerTitlePage();
Text getGuildBrowerPlaceHolder();

// The current page of members, by player id. Job is warrior, mage or taoist, Nickname the post.
inline constexpr Single<int> getGuildMemberPage{"guild_member_page"};
inline constexpr Single<int> getGuildMemberMaxPage{"guild_member_maxpage"};
inline constexpr Count getGuildMemberCnt{members};
inline constexpr IdAt getGuildMemberPID{members};
inline constexpr At<Text> getGuildMemberName{members, "guild_member_name"};
inline constexpr At<Number> getGuildMemberLevel{members, "guild_member_level"};
inline constexpr At<Number> getGuildMemberReborn{members, "guild_member_reborn"};
inline constexpr At<Number> getGuildMemberRank{members, "guild_member_rank"};
inline constexpr At<Number> getGuildMemberArenaRank{members, "guild_member_arenarank"};
inline constexpr At<Number> getGuildMemberNickname{members, "guild_member_nickname"};
inline constexpr At<Number> getGuildMemberContribution{members, "guild_member_contribution"};
inline constexpr At<Number> getGuildMemberTodayContribution{members, "guild_member_todaycontribution"};
inline constexpr At<Number> getGuildMemberLastonline{members, "guild_member_lastonline"};
inline constexpr At<Number> getGuildMemberOnlineState{members, "guild_member_onlinestate"};
Number getGuildMemberJob(int position);
inline constexpr auto getGuildMemberNameByPID = getGuildMemberName.byId;
inline constexpr auto getGuildMemberLevelByPID = getGuildMemberLevel.byId;
inline constexpr auto getGuildMemberRebornByPID = getGuildMemberReborn.byId;
inline constexpr auto getGuildMemberRankByPID = getGuildMemberRank.byId;
inline constexpr auto getGuildMemberArenaRankByPID = getGuildMemberArenaRank.byId;
inline constexpr auto getGuildMemberNicknameByPID = getGuildMemberNickname.byId;
inline constexpr auto getGuildMemberContributionByPID = getGuildMemberContribution.byId;
inline constexpr auto getGuildMemberTodayContributionByPID = getGuildMemberTodayContribution.byId;
inline constexpr auto getGuildMemberLastonlineByPID = getGuildMemberLastonline.byId;
inline constexpr auto getGuildMemberOnlineStateByPID = getGuildMemberOnlineState.byId;
Number getGuildMemberJobByPID(Number player);

// All members at once
inline constexpr Count getGuildAllMemberCnt{allMembers};
inline constexpr IdAt getGuildAllMemberPID{allMembers};
inline constexpr At<Text> getGuildAllMemberName{allMembers, "guild_member_name"};
inline constexpr At<Number> getGuildAllMemberLevel{allMembers, "guild_member_level"};
inline constexpr At<Number> getGuildAllMemberRank{allMembers, "guild_member_rank"};
inline constexpr At<Number> getGuildAllMemberArenaRank{allMembers, "guild_member_arenarank"};
inline constexpr At<Number> getGuildAllMemberNickname{allMembers, "guild_member_nickname"};
inline constexpr At<Number> getGuildAllMemberContribution{allMembers, "guild_member_contribution"};
inline constexpr At<Number> getGuildAllMemberTodayContribution{allMembers, "guild_member_todaycontribution"};
inline constexpr At<Number> getGuildAllMemberLastonline{allMembers, "guild_member_lastonline"};
Number getGuildAllMemberJob(int position);

// Applicants, by player id
inline constexpr Count getGuildApplicationCnt{applicants};
inline constexpr IdAt getGuildApplicationPID{applicants};
inline constexpr At<Text> getGuildApplicationName{applicants, "guild_application_name"};
inline constexpr At<Number> getGuildApplicationLevel{applicants, "guild_application_level"};
inline constexpr At<Number> getGuildApplicationjob{applicants, "guild_application_job"};
inline constexpr At<Number> getGuildApplicationreborn{applicants, "guild_application_reborn"};
inline constexpr At<Number> getGuildApplicationCombatNum{applicants, "guild_application_combatdata"};

// The history. Type is one word, Data is words separated by spaces, MerTime is world time in seconds.
template <class T> struct InHistory {
    ById<T> byId;
    T operator()(int position) const { return byId(position - 1); } // its rows count from 0
};
inline constexpr Count getMyGuildHistorySize{history};
inline constexpr InHistory<Text> getMyGuildHistoryData{history, "guild_History_Date"};
inline constexpr InHistory<Number> getMyGuildHistoryPid{history, "guild_History_Pid"};
inline constexpr InHistory<Number> getMyGuildHistoryMerTime{history, "guild_History_Time"};
inline constexpr InHistory<Text> getMyGuildHistoryType{history, "guild_History_Type"};
TextRuns getRecord(int row); // a line of a second log, from 0; nothing for an unknown kind

// Posts, and the names that the guild has given them
constexpr int getGuildNicknameCnt() { return 4; }
inline constexpr IdAt getGuildNicknameJob{"guild_nickname_list"};
int getIndexByPID(Number post); // its position in that list; 0 for none
Text getGuildNickname(int index);
Text getDefaultNickname(Number post);
Value getJobReward(Number post);
Number getJobRewardCount(Number post);
inline constexpr Single<Number> getNicknameSelectPid{"guild_nickname_select"};
void setNicknameSelectPid(Number post);
Point getNicknameTipPostion();
void setNicknameTipPostion(Point position);

// The item in each slot of an expedition
std::optional<Number> getGuildTanXianData(int slot);
void setGuildTanXianData(int slot, Number item);
void clearGuildTanXianData();

// The guilds that attack in the siege war, from 0
inline constexpr Count getGCZAttackGuildCnt{attackers};
inline constexpr ById<Text> getGCZAttackGuildName{attackers, "guild_name"};
inline constexpr auto getGCZLastAttackGuildCnt = getGCZAttackGuildCnt;
inline constexpr auto getGCZLastAttackGuildName = getGCZAttackGuildName;
using ::getWorldDataS;

// Alliances, and the guilds of the alliance that is shown. Both lists come in pages, with rows from 0.
constexpr int getAllyPerPage() { return 10; }
inline constexpr Single<int> getAllyTotalCnt{"guild_ally_cnt"};
inline constexpr Single<int> getAllyPage{"guild_ally_page"};
inline constexpr Count getAllyCurCnt{alliances};
inline constexpr ById<Number> getAllyId{alliances, "guild_ally_id"};
inline constexpr ById<Number> getAllyLeaderGuildId{alliances, "guild_ally_leader_id"};
inline constexpr ById<Text> getAllyLeaderGuildName{alliances, "guild_ally_leader_name"};
inline constexpr ById<Text> getAllyLeaderGuildMasterName{alliances, "guild_ally_leader_master_name"};
inline constexpr ById<Number> getAllyGuildCnt{alliances, "guild_ally_guild_cnt"};
inline constexpr ById<Number> getAllyLeaderGuildLvl{alliances, "guild_ally_leader_guild_lvl"};
inline constexpr Single<int> getAllyMemberTotalCnt{"guild_ally_member_cnt"};
inline constexpr Single<int> getAllyMemberPage{"guild_ally_member_page"};
inline constexpr Single<Text> getAllyMemberLeaderGuildName{"guild_ally_member_leader_guild_name"};
inline constexpr Single<Text> getAllyMemberLeaderGuildMasterName{
    "guild_ally_member_leader_guild_master_name"};
inline constexpr Count getAllyMemberCurCnt{allies};
inline constexpr ById<Number> getAllyMemberAllyId{allies, "guild_ally_member_ally_id"};
inline constexpr ById<Number> getAllyMemberGuildId{allies, "guild_ally_member_guild_id"};
inline constexpr ById<Text> getAllyMemberGuildName{allies, "guild_ally_member_guild_name"};
inline constexpr ById<Text> getAllyMemberGuildMasterName{allies, "guild_ally_member_guild_master_name"};
inline constexpr ById<Number> getAllyMemberGuildMemberCnt{allies, "guild_ally_member_guild_member_cnt"};
inline constexpr ById<Number> getAllyMemberLvl{allies, "guild_ally_member_lvl"};
inline constexpr ById<bool> getAllyMemberIsAllyLeader{allies, "guild_ally_member_is_ally_leader"};

void clear();

} // namespace GuildData
