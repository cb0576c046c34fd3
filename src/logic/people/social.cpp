/*
 * Checks a friend request before it is sent. The first check that fails shows its toast and
 * nothing is sent.
 */
#include "logic/people/social.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"

void g_request_add_friend(std::int64_t pid, const std::string& name) {
    const char* source = "SocialHelper::requestAddFriend";
    // A pid of 0 is allowed with a name, since the request carries both.
    if (pid == 0 && name.empty()) return uiNotify("", "", Error::SOCIAL_NAME_EMPTY);
    if (pid == HeroData::getPID()) return uiNotify(source, "", Error::ThisIsYourself);
    if (CommonFunc::isFriend(pid)) return uiNotify(source, "", Error::SOCIAL_ALREADY_FRIEND);
    sendRequest(Message(Network::MsgRelationOperateRequest).int16(0).int16(0).int64(pid).string(name));
}
