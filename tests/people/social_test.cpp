#include "game.h"

#include "logic/people/social.h"

TEST_CASE("an invalid friend request is refused without being sent") {
    Game game;
    game.role.friends = {55};
    const auto refusal = [](std::int64_t player, const char* name) {
        g_request_add_friend(player, name);
        return dataOfEvent("ui_notify", 1).num();
    };
    CHECK(refusal(0, "") == Error::SOCIAL_NAME_EMPTY);
    CHECK(refusal(game.role.id, "") == Error::ThisIsYourself);
    CHECK(refusal(55, "") == Error::SOCIAL_ALREADY_FRIEND);
    CHECK(game.allSent().empty());
    g_request_add_friend(0, "张三");
    CHECK(game.sent() ==
          Message(Network::MsgRelationOperateRequest).int16(0).int16(0).int64(0).string("张三"));
    game.takeNotes();
}
