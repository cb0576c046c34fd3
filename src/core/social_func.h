#pragma once

#include <cstdint>
#include <string>

// Actions on another player. The core sends the request and reports the result to the player.
namespace CommonFunc {
void privatechat(std::int64_t player, const std::string& name);
void inviteteam(std::int64_t player);
void inviteguild(std::int64_t player);
void addfriend(std::int64_t player, const std::string& name); // one of the two may be unknown: 0 or ""
// Adds to the blacklist; one of the two may be unknown, too.
void addenemy(std::int64_t player, const std::string& name);
void checkequip(std::int64_t player, int view); // requests the equipment and shows it
void showGuildAlliancePanel();                  // opens the core's own screen

// The friend list and the blacklist, as the core received them last. `RequestSocialdata` refreshes them; the
// core then raises "ui_notify" from "HandleMessageRelationListResponse". Rows are counted from 0.
enum RelationList { FriendList = 0, Blacklist = 4 };
struct Relation {
    std::string name;
    int gender, job, level;
    std::int64_t combat;
    std::string guild; // "" without a guild
    std::int64_t pid;
    bool online;
    int reborn;
};
int getFriendNum();
int getEnemyNum();
Relation getFriendMsg(int index);
Relation getEnemyMsg(int index);
void deletesocialdata(std::int64_t player, int list);
} // namespace CommonFunc
