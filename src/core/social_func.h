#pragma once

#include <cstdint>
#include <string>

// What the player does towards another one. The core asks the server and tells the outcome.
namespace CommonFunc {
void privatechat(std::int64_t player, const std::string& name);
void inviteteam(std::int64_t player);
void inviteguild(std::int64_t player);
void addfriend(std::int64_t player, const std::string& name); // either may be unknown: 0, ""
void addenemy(std::int64_t player, const std::string& name);  // to the blacklist; likewise
void checkequip(std::int64_t player, int view);               // fetches the equipment and shows it
void showGuildAlliancePanel();                                // the core's own screen

// The two lists, as the core has fetched them: after `RequestSocialdata` it raises "ui_notify" from
// "HandleMessageRelationListResponse". Rows count from 0.
inline constexpr int FriendList = 0, Blacklist = 4;
struct Relation {
    std::string name;
    int gender, job, level;
    std::int64_t combat;
    std::string guild; // "" for none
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
