/*
 * Checks which social requests leave the client and which are held back. The first case calls the
 * request function directly and reads the error it notifies; the second opens each list screen,
 * taps one spot twice and counts the messages of one kind. Both rely on allSent() emptying the
 * record of sent messages.
 */
#include "people.h"

#include "host/sample/mail.h"
#include "logic/people/social.h"
#include "logic/runtime/store.h"

#include <algorithm>

TEST_CASE("an invalid friend request is refused without being sent") {
    Game game;
    game.role.friends = {55};
    const auto refusal = [](std::int64_t player, const char* name) {
        g_request_add_friend(player, name);
        return dataOfEvent("ui_notify", 1).num();
    };
    // The name matters only while no player id is given: with an id and the same empty name, the
    // other two rules decide.
    CHECK(refusal(0, "") == Error::SOCIAL_NAME_EMPTY);
    CHECK(refusal(game.role.id, "") == Error::ThisIsYourself);
    CHECK(refusal(55, "") == Error::SOCIAL_ALREADY_FRIEND);
    CHECK(game.allSent().empty());
    g_request_add_friend(0, "张三");
    CHECK(game.sent() ==
          Message(Network::MsgRelationOperateRequest).int16(0).int16(0).int64(0).string("张三"));
    game.takeNotes();
}

TEST_CASE("in a list, a double tap decides about one player or mail, and slower taps about one each") {
    const struct {
        const char *screen, *button;
        std::uint32_t decision;
    } cases[] = {{"GuildAppListPanel", "Button_Agree", Network::MsgApplicationResultRequest},
                 {"GuildAppListPanel", "Button_Disagree", Network::MsgApplicationResultRequest},
                 {"TeamCaptainApply", "Button_Agree", Network::MsgTeamMakeDecisionRequest},
                 {"TeamCaptainApply", "Button_Refuse", Network::MsgTeamMakeDecisionRequest},
                 {"GuildJDteamPanel", "Button_Setting", Network::MsgTeamKickPlayerRequest},
                 {"MailPanel", "Button_dl", Network::MsgDeleteMailReq}};
    for (const auto& [screen, button, decision] : cases)
        for (const auto& [pause, decisions] : {std::pair{0.25, 1}, {0.6, 2}}) {
            INFO(std::string(screen), " ", std::string(button), " every ", pause, " s");
            Game game;
            gdvorlen::clear_module("mail");
            for (const char* title : {"oldest", "older", "newest"}) sendMail("a", title, "");
            game.reach(screen);
            // The added member leaves the kick button a second target.
            serve(Message(Network::MsgTeamInviteRequest).int64(100860115));
            game.wait(1);
            game.allSent();
            tapTimes(2, pause, game, screen, button);
            CHECK(std::ranges::count(game.allSent(), decision, &Message::id) == decisions);
        }
}
