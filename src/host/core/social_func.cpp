#include "core/social_func.h"

#include "host/host.h"
#include "logic/notices/client_error.h"

namespace {

void tell(const char* call, std::int64_t player, const std::string& name, const char* outcome) {
    Host::current().called(call + (" " + std::to_string(player)) + (name.empty() ? "" : " " + name));
    g_client_errorcode_notify_with_str(outcome);
}

} // namespace

namespace CommonFunc {

void privatechat(std::int64_t player, const std::string& name) {
    tell("privatechat", player, name, "已切换到私聊");
}
void inviteteam(std::int64_t player) { tell("inviteteam", player, "", "已发出组队邀请"); }
void inviteguild(std::int64_t player) { tell("inviteguild", player, "", "已发出入会邀请"); }

void addfriend(std::int64_t player, const std::string& name) {
    if (player) Host::current().role.friends.insert(player);
    tell("addfriend", player, name, "已添加好友");
}

void addenemy(std::int64_t player, const std::string& name) {
    Host::current().role.friends.erase(player);
    tell("addenemy", player, name, "已加入黑名单");
}

} // namespace CommonFunc
