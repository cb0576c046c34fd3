// Friends, the blacklist and other actions that involve another player.
#include "core/social_func.h"

#include "core/common_func.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/enums.h"
#include "logic/notices/client_error.h"
#include "logic/people/team_data.h"

using namespace CommonFunc;

namespace {

using EntityProp::attr_qrmb_friend_data; // a goal of the first days

constexpr int nobodyOfThatName = 1202, alreadyBlacklisted = 1233;

Run<std::set<std::int64_t>> blacklisted{Until::RoleReleased};
// By list, as last received from the server.
Run<std::map<int, std::vector<Relation>>> fetched{Until::RoleReleased};

// Friends live in the role and the blacklist in this file. The reference lets callers change the
// set directly; any list other than Blacklist means friends.
std::set<std::int64_t>& idsOn(int list) {
    return list == Blacklist ? *blacklisted : Host::current().role.friends;
}

// Writes the call, the id and, if there is one, the name, separated by spaces.
void note(const char* call, std::int64_t player, const std::string& name = "") {
    Host::current().called(call + (" " + std::to_string(player)) + (name.empty() ? "" : " " + name));
}

void tell(const char* call, std::int64_t player, const std::string& name, const char* outcome) {
    note(call, player, name);
    g_client_errorcode_notify_with_str(outcome);
}

// Rebuilds both lists from the ids, then the layer's own friend list. The notification comes last,
// because its receivers read the lists through the getters below. Ids without a sample player are
// left out, so a delivered list can be shorter than its set.
void deliverLists() {
    fetched->clear();
    for (const int list : {FriendList, Blacklist})
        for (const std::int64_t id : idsOn(list))
            if (const SamplePlayer* player = findPlayer(id)) (*fetched)[list].push_back(*player);
    g_friends_data_clear();
    for (const Relation& one : (*fetched)[FriendList])
        g_friends_data_add({one.pid, one.name, one.reborn, one.level, one.combat});
    uiNotify("HandleMessageRelationListResponse", "", 0);
}

// Until the delay has passed, the getters still return the lists of the previous delivery.
void fetchLists() {
    if (Host& host = Host::current(); host.answers) host.later(0.15, deliverLists);
}

// Adds a player by id, or by name if the id is 0. Each refusal returns before anything has
// changed.
void putOn(int list, std::int64_t pid, const std::string& name) {
    if (!pid && name.empty()) return uiNotify("", "", Error::SOCIAL_NAME_EMPTY);
    if (!pid && !findPlayer(0, name)) return uiNotify("", "", nobodyOfThatName);
    const std::int64_t id = pid ? pid : findPlayer(0, name)->pid;
    const bool befriends = list == FriendList;
    // The insertion fails for an id that is already on the list, which serves as the test for
    // duplicates.
    if (!idsOn(list).insert(id).second)
        return uiNotify("", "", befriends ? Error::SOCIAL_ALREADY_FRIEND : alreadyBlacklisted);
    // Keeps the two lists apart: whoever joins one leaves the other.
    idsOn(befriends ? Blacklist : FriendList).erase(id);
    const auto friends = static_cast<std::int64_t>(Host::current().role.friends.size());
    // The goal keeps the highest number reached. After 5 friends, removing one and adding another
    // gives 5 again and leaves it unchanged.
    if (friends > HeroData::getProp(attr_qrmb_friend_data)) setProp(attr_qrmb_friend_data, friends);
    g_client_errorcode_notify_with_str(befriends ? "已添加好友" : "已加入黑名单");
    fetchLists();
}

// A request over the network delivers both lists, whichever one it names.
const ServerRule lists(Network::MsgRelationListRequest, [](const Request&) { deliverLists(); });

} // namespace

namespace CommonFunc {

void privatechat(std::int64_t player, const std::string& name) {
    tell("privatechat", player, name, "已切换到私聊");
}
void inviteteam(std::int64_t player) { tell("inviteteam", player, "", "已发出组队邀请"); }
void inviteguild(std::int64_t player) { tell("inviteguild", player, "", "已发出入会邀请"); }

void checkequip(std::int64_t player, int) {
    note("checkequip", player);
    viewPlayer(player);
    Host& host = Host::current();
    // A level of 3 becomes 196608 here, which is 3 * 65536. The shift works in place, so it
    // belongs right after viewPlayer() and must not be applied twice to the same looks.
    host.viewed.looks[HeroModelType::Type_Wing] <<= 16; // this window reads the wings' level from bit 16 on
    if (host.answers) host.later(0.15, [&host] { host.attach(loadScene("TargetRolePanel")); });
}

void addfriend(std::int64_t player, const std::string& name) {
    note("addfriend", player, name);
    putOn(FriendList, player, name);
}

void addenemy(std::int64_t player, const std::string& name) {
    note("addenemy", player, name);
    putOn(Blacklist, player, name);
}

// Succeeds quietly when the player is not on the list, and delivers the lists again in either
// case.
void deletesocialdata(std::int64_t player, int list) {
    note("deletesocialdata", player, std::to_string(list));
    idsOn(list).erase(player);
    fetchLists();
}

void RequestSocialdata(int list) {
    note("RequestSocialdata", list);
    fetchLists();
}

// Counts the last delivery and not the set of ids, so it matches the indexes that getFriendMsg()
// accepts.
int getFriendNum() { return static_cast<int>((*fetched)[FriendList].size()); }
int getEnemyNum() { return static_cast<int>((*fetched)[Blacklist].size()); }
// The index runs from 0 to getFriendNum() - 1; at() throws std::out_of_range for others.
Relation getFriendMsg(int index) { return (*fetched)[FriendList].at(index); }
Relation getEnemyMsg(int index) { return (*fetched)[Blacklist].at(index); }

} // namespace CommonFunc
