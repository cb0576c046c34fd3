/*
 * Checks that LookFetcher requests players' data one at a time and moves on after an answer, a
 * refusal or a long silence.
 */
#include "screens/parts/look_fetcher.h"

#include "game.h"

TEST_CASE("players' looks load one by one, despite other players' data, refusals and lost answers") {
    Game game;
    LookFetcher looks(game.host.screens.add<Node>(), 2);
    std::string told;
    for (const int player : {71, 72, 73, 74})
        looks.fetch(player, [&told](bool isLoaded) { told += isLoaded ? '+' : '-'; });
    const auto arrives = [&](int player) {
        game.host.viewed.id = player;
        looks.handleEvent({"msg_finish", "MsgSyncOtherPlayerDataNotify", "", {0}});
        looks.handleEvent({"ui_msg", "SyncOtherPlayer", "", {2}});
    };
    const auto asked = [&] { return game.sent().fields[0].value.num(); };

    CHECK(asked() == 71);
    arrives(99);
    CHECK(game.allSent().empty());
    arrives(71);
    CHECK(asked() == 72);
    looks.handleEvent({"msg_finish", "MsgSyncOtherPlayerDataNotify", "", {5}});
    CHECK(asked() == 73);
    game.wait(11);
    CHECK(asked() == 74);
    looks.clear();
    arrives(74);
    game.wait(11);
    // Player 71 loaded, 72 was refused and 73 got no answer within 11 seconds. Player 74 was
    // dropped by clear, so its data reports nothing.
    CHECK(told == "+--");
}
