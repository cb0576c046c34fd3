// Teams on the sample server. Every invited player joins, and every team with a free place accepts the role.
#include "core/team_data_func.h"
#include "host/desk/chat_box.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/daily_activities.h"
#include "host/sample/entry_rule.h"
#include "host/sample/players.h"
#include "logic/people/team_data.h"
#include "logic/role/rebirth_level.h"
#include "value/run.h"
#include "value/text.h"

namespace {

using namespace TeamOpcode;
using EntityProp::attr_team_id;

// Plays the server's side of teams: creating, joining, inviting, kicking, handing over the lead
// and quitting, for ordinary and guild teams. The member list behind the g_team_data functions is
// the shared state, and hasTeam judges by it alone. Requests check their conditions with require
// and the codes below, then change the list and notify the client. Players who join do so from
// fixed slices of samplePlayers, some after a short delay. The rest fills the lists and leads the
// drawer to the team screens.
enum Refusals {
    OfOneself = 800,
    HasTeam = 803,
    TeamIsFull = 804,
    AlreadyInTeam = 805,
    NotLeader = 806,
    NoTeam = 808
};
// Whichever team the role creates or joins gets this id.
constexpr int teamId = 7001;
constexpr Activity forbiddenLand{.event = EID::hhjd, .map = 1147};
// Paired by position with the players that leaders returns, in listsTeams as well as in join, so
// both must use the same order. A guild list uses just the first three.
constexpr int headCounts[] = {4, 2, 6, 1, 3, 5, 2, 4, 3}; // members of each nearby team

bool hasTeam() { return g_team_data_size() > 0; }

// These slices aren't checked against the length, so samplePlayers must hold at least 17 players
// for the applicants at 14 to 16.
std::span<const SamplePlayer> guildMates() { return samplePlayers().first(3); }
std::span<const SamplePlayer> passersBy() { return samplePlayers().subspan(5, 8); }
std::span<const SamplePlayer> applicants() { return samplePlayers().subspan(14, 3); }
std::span<const SamplePlayer> leaders(bool ofGuild) {
    return ofGuild ? guildMates() : samplePlayers().last(std::size(headCounts));
}

// Built anew on each call, so that it carries the current level and rebirths.
SamplePlayer self() {
    const int reborn = roleRebirths();
    return {ownRole().name, ownRole().gender, ownRole().job, HeroData::getLevel(), 0, "", ownRole().id, true,
            reborn};
}

// Only writes the list. It neither checks for a free place nor notifies the client, which is left
// to the callers.
void enlist(const SamplePlayer& one, int leads = 0) {
    g_team_data_update(
        {one.pid, one.name, 1, leads, one.job, one.gender, one.reborn, one.level, one.combat, ownRole().map});
}

void addMember(const SamplePlayer& player) {
    // Some calls come from a timer. By then the team may be gone or full, or the player may
    // already be in it, and as no request is waiting for an answer, nothing is refused.
    if (!hasTeam() || g_team_data_size() >= teamPlaces || g_team_data_isexist(player.pid)) return;
    enlist(player);
    msgChange("HandleMessageTeamInfoUpdNotifyEx", team_add_member, player.name, player.pid);
}

void enterTeam(const SamplePlayer& leader, bool ofGuild, int others = 0) {
    require(!hasTeam(), AlreadyInTeam);
    g_nearby_team_data_Change({teamId, 0, ofGuild});
    // The leader comes first, then the others and the role itself, unless it is the leader and so
    // already listed. The property and the message follow once the list is complete.
    enlist(leader, 1);
    for (const SamplePlayer& member : passersBy().first(others)) enlist(member);
    if (leader.pid != ownRole().id) enlist(self());
    setProp(attr_team_id, teamId);
    msgChange("HandleMessageTeamInfoNotifyEx", team_add_member, ownRole().name, ownRole().id);
}

void join(std::int64_t leader, bool ofGuild) {
    const auto all = leaders(ofGuild);
    const auto found = std::ranges::find(all, leader, &SamplePlayer::pid);
    // Must come before the lookup below, since the position of a missing leader would be past the
    // last team.
    require(found != all.end(), NoTeam);
    const int members = headCounts[found - all.begin()];
    require(members < teamPlaces, TeamIsFull);
    // The count includes the leader, who is enlisted separately. The second leader has a count of
    // 2, so one passer-by joins him, and with the role the team has three members.
    enterTeam(*found, ofGuild, members - 1);
}

void requireLead() { require(g_team_data_isleader(ownRole().id), NotLeader); }

// Returns a copy, so a caller can still name the member after removing it from the list. The
// existence check protects the dereference.
TeamMember otherMember(std::int64_t pid) {
    requireLead();
    require(pid != ownRole().id, OfOneself);
    require(g_team_data_isexist(pid), NoTeam);
    return *gdTeamData->find(pid);
}

const FunctionRule creates(FuncProp::MJTZ_Create_Team,
                           [](const Request& request) { enterTeam(self(), request.x == 1); });
// The request itself names the property to set and its value.
const FunctionRule switches(FuncProp::TeamConfig,
                            [](const Request& request) { setProp(int(request.x), request.y); });

const ServerRule quits(Network::MsgTeamQuitRequest, "HandleMessageTeamQuitResponse", [](const Request&) {
    require(hasTeam(), NoTeam);
    // Members, the role's own team data and pending applications are kept apart, so each needs
    // clearing. The property has to return to 0 as well.
    g_team_data_clear();
    g_Myteam_data_clear();
    g_team_apply_data_clear();
    setProp(attr_team_id, 0);
    msgChange("HandleMessageTeamInfoRmvNotify", team_exit);
});

const ServerRule kicks(Network::MsgTeamKickPlayerRequest, "HandleMessageTeamKickPlayerResponse",
                       [](const Request& request) {
                           const TeamMember member = otherMember(request.x);
                           g_team_data_remove(member.pid);
                           msgChange("HandleMessageTeamInfoRmvNotify", team_del_member, member.name,
                                     member.pid);
                       });

const ServerRule handsOver(Network::MsgTeamSetLeaderRequest, "HandleMessageTeamSetLeaderResponse",
                           [](const Request& request) {
                               TeamMember member = otherMember(request.x);
                               member.teamleader = 1;
                               // The old leader is reset first. The change to the copy takes
                               // effect only when it is written back.
                               g_team_data_reset_leader(member.pid, 0);
                               g_team_data_update(member);
                               msgChange("HandleMessageTeamInfoUpdNotifyEx", team_set_leader, member.name,
                                         member.pid);
                           });

const ServerRule invites(Network::MsgTeamInviteRequest, "HandleMessageTeamInviteResponse",
                         [](const Request& request) {
                             require(!g_team_data_isexist(request.x), HasTeam);
                             require(g_team_data_size() < teamPlaces, TeamIsFull);
                             // An id that belongs to no sample player is accepted, but nobody
                             // joins. For a known one, addMember checks the team again after half
                             // a second. The pointer is kept until then, so the player's data must
                             // last that long.
                             if (const SamplePlayer* player = findPlayer(request.x))
                                 Host::current().later(0.5, [player] { addMember(*player); });
                         });

const ServerRule decides(Network::MsgTeamMakeDecisionRequest, "HandleMessageTeamMakeDecisionResponse",
                         [](const Request& request) {
                             // The request names the application, not the player. An unknown
                             // application or any answer other than 1 changes nothing.
                             const auto* application = gdTeamApplyData->first(
                                 [&](const auto& one) { return one.opid == request.x; });
                             if (!application || request.y != 1) return;
                             require(g_team_data_size() < teamPlaces, TeamIsFull);
                             if (const SamplePlayer* player = findPlayer(application->pid))
                                 addMember(*player);
                         });

// The client keeps both kinds of team in one list.
const ServerRule listsTeams(Network::MsgNearTeamRequest, "HandleMessageNearTeamResponse",
                            [](const Request& request) {
                                g_nearby_team_data_clear();
                                // Advances together with the leaders, of whom there are at most as
                                // many as there are counts.
                                const int* members = headCounts;
                                for (const SamplePlayer& one : leaders(request.x == 1))
                                    g_nearby_team_data_add({one.pid, one.name, one.job, one.gender,
                                                            one.reborn, one.level, one.combat, *members++});
                            });

const ServerRule joins(Network::MsgTeamJoinRequest, "HandleMessageTeamJoinResponse",
                       [](const Request& request) { join(request.x, false); });

// Raised each time the role joins a guild team. A timer started for team 1 sees 2 after the next
// join and stops, so just the latest team's timer goes on.
Run<int> teamsJoined; // numbers them

// The leader of another's guild team sets out after a few seconds, or as soon as the role can follow.
void followLeader(int team) {
    Host::current().later(5, [team] {
        // Stops if the role has since joined another guild team, is no longer in one or has become
        // leader itself.
        if (team != *teamsJoined || !g_Get_Myteam_isGuild() || g_team_data_isleader(ownRole().id)) return;
        try {
            admit(forbiddenLand);
        } catch (const Refusal&) {
            // A refusal means the role can't enter yet, so another try is scheduled in five
            // seconds. It goes through the timer, so the calls don't pile up on the stack.
            return followLeader(team);
        }
        countTask(Task::GuildActivity);
        enterActivity(forbiddenLand);
    });
}

const FunctionRule joinsGuildTeam(FuncProp::guild_team_result, [](const Request& request) {
    if (request.x != 1) return;
    // Asked before joining, so that a refusal here leaves the role without a team.
    admitTo(forbiddenLand.map);
    join(request.y, true);
    followLeader(++*teamsJoined);
});

const FunctionRule callsGuild(FuncProp::guild_team_invite, [](const Request&) {
    requireLead();
    // The tag in the message carries the role's id, not teamId.
    sayInChat(ChatChannel::Guild, format("一起去行会禁地吧！[team:%d]", ownRole().id), ownRole().id,
              ownRole().name);
    // The first guild mate takes up the call. If he is already in the team, addMember does
    // nothing.
    Host::current().later(0.5, [] { addMember(guildMates().front()); });
});

const FunctionRule entersLand(FuncProp::guild_team_enter_scene, entryTo(forbiddenLand, requireLead));

const SampleData lists([](Host&) {
    g_copy_of_team_data_add();
    g_treasure_house_data_add();
    for (const SamplePlayer& one : guildMates())
        g_guildmember_data_add({one.pid, one.name, one.reborn, one.level, one.combat});
});
const InSituation withoutGuild(Situation::NoGuild, [](Host&) { g_guildmember_data_clear(); });

void makeSureOfTeam() {
    if (!hasTeam()) enterTeam(self(), false);
}

void receiveApplications(Host&) {
    makeSureOfTeam();
    // Raised before use, so the first application gets 501. Applicants already in the team are
    // skipped and use up no number.
    std::int64_t opid = 500;
    for (const SamplePlayer& one : applicants())
        if (!g_team_data_isexist(one.pid))
            g_team_apply_data_add({++opid, one.pid, one.name, one.reborn, one.level, one.combat, one.job});
    openScreen("TeamCaptainApply");
}

void recruit(Host& host) {
    makeSureOfTeam();
    if (const TeamMember* leader = g_teamleader_data())
        way::sample("TeamCaptainNotice", {leader->pid, leader->reborn, leader->level})(host);
}

void teamOfThree(Host&) {
    makeSureOfTeam();
    // Enlisted directly, so no messages are sent. With the role's own new team, that makes three.
    for (const SamplePlayer& player : samplePlayers().subspan(3, 2)) enlist(player);
}

const DrawerRow rows[] = {
    {"组队", "队伍", way::open("TeamPanel"), "TeamMainPanel"},
    {"组队", "收到入队申请", receiveApplications, "TeamCaptainApply"},
    {"组队", "招募队友", recruit, "TeamCaptainNotice"},
    {"组队", "行会队伍", way::open("GuildJDmainPanel"), "GuildJDmainPanel"},
};

// The ways below that start from TeamPanel pass through here, and so find a team with other
// members in it.
const Way ownTeam{"TeamPanel", {teamOfThree, way::to("TeamMainPanel")}};
const Way nearby{"TeamNearPanel", {way::to("TeamMainPanel"), way::tap("Button_NearTeam")}};
const Way member{"TeamCaptainFunction", {way::to("TeamPanel"), way::tap("Image_Model")}};
const Way invitation{"TeamCaptainInvite", {way::to("TeamPanel"), way::tap("Button_58")}};
const Way settings{"TeamCaptainSet", {way::to("TeamPanel"), way::tap("Button_Setting")}};
// The wait of one second is longer than the half second after which callsGuild adds the guild
// mate.
const Way guildTeam{
    "GuildJDteamPanel",
    {way::to("GuildJDmainPanel"), way::tap("Button_1"), way::tap("Button_invite"), way::wait(1)}};

} // namespace

void TeamDataFunc::clearData() {
    Host::current().called("clearData");
    // Leaves the member list alone, so hasTeam still gives the same answer.
    g_Myteam_data_clear();
}

void TeamDataFunc::getNearbyGhostData() {
    for (const SamplePlayer& one : passersBy())
        g_nearby_player_data_add({one.pid, one.name, one.reborn, one.level, one.job, one.combat});
}

void TeamDataFunc::sendWordChatText(const std::string& text) {
    Host& host = Host::current();
    host.called("sendWordChatText " + text);
    // The call is recorded even when the host is set not to answer.
    if (!host.answers) return;
    // The text is captured by value, because the caller's string may be gone when the timer fires.
    // The message appears in the chat before the request is reported as finished.
    host.later(0.15, [text] {
        sayInChat(ChatChannel::World, text, ownRole().id, ownRole().name);
        finish("HandleMessageChatResponse");
    });
}
