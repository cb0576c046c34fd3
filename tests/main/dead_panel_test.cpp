/*
 * Plays through the death screen: which revive request goes out, when it goes out, and what closes
 * the screen again. Most tests bring the screen up with die() and compare the next message sent
 * with reviveRequest(); server refusals are raised as events by refuseRevive(). Tests that set the
 * host's `answers` let the simulated server reply instead, so that they cover the whole way from
 * death to a living role.
 */
#include "game.h"

#include "logic/client/user_data.h"
#include "logic/role/hero_data.h"

namespace {

constexpr int reviveItem = 51009;

// Mode 1 is the revive on the spot, which needs the item, and mode 2 is the free one. The fields
// must be written in the order in which the game writes them, as the messages are compared whole.
Message reviveRequest(Game& game, int mode) {
    return Message(Network::MsgReviveEntityRequest).int32(game.role.id).int16(mode);
}

// The role has to be dead before the screen opens, since the screen goes away once the role is
// alive. The last line discards what the opening sent, so that a later check sees nothing but the
// revive.
void die(Game& game, const std::string& killer = "张三", bool byPlayer = true) {
    game.role.dead = true;
    game.open("DeadPanel", killer, byPlayer ? 1 : 0);
    game.allSent();
}

void refuseRevive(int code) {
    g_dispatcherEvent("msg_finish", "HandleMessageReviveEntityResponse", "", {code, 0, 0, 0, 0});
}

} // namespace

TEST_CASE("a free revive sends one request, and the screen closes once the role is alive") {
    Game game;
    die(game);
    game.tap("DeadPanel", "Button_11");
    CHECK(game.sent() == reviveRequest(game, 2));
    game.wait(2);
    CHECK(game.allSent().empty());
    // Sending the request doesn't close the screen. It waits for the role to be alive, which it
    // notices within about a second.
    CHECK(game.isOpen("DeadPanel"));
    game.role.dead = false;
    game.wait(1.1);
    CHECK_FALSE(game.isOpen("DeadPanel"));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a delayed damage message doesn't close the death screen") {
    Game game;
    die(game);
    g_dispatcherEvent("msg_change", "HandleMessageEntityHpChangeDelayMyNotify", "", {0, 0, 0, 0, 0});
    CHECK(game.isOpen("DeadPanel"));
}

TEST_CASE("after a refused revive the buttons work and the countdown restarts") {
    Game game;
    die(game);
    // Twenty of the thirty seconds are used up first, so a label that reads 30 after the refusal
    // proves a restart.
    game.wait(20);
    game.tap("DeadPanel", "Button_11");
    game.allSent();
    refuseRevive(Error::NotEnoughGold);
    CHECK(game.text("DeadPanel", "Label_17") == "自动复活：30");
    game.tap("DeadPanel", "Button_11");
    CHECK(game.sent() == reviveRequest(game, 2));
}

TEST_CASE("a revive can be requested again if the server doesn't answer") {
    Game game;
    die(game);
    game.tap("DeadPanel", "Button_11");
    game.allSent();
    game.wait(11);
    game.tap("DeadPanel", "Button_11");
    CHECK(game.sent() == reviveRequest(game, 2));
}

TEST_CASE("reviving on the spot without the item offers to buy one and sends nothing") {
    Game game;
    die(game);
    game.tap("DeadPanel", "Button_11_0");
    CHECK(game.allSent().empty());
    CHECK(game.called("showNumberKeyBoard 1 1 10 51009")); // half price, as in the mall during this event
    // Closes the number keyboard unanswered, so the item that the next line hands over is the one
    // counted in "1/1".
    game.tapOutside();
    game.give(reviveItem);
    CHECK(game.text("DeadPanel", "Label_20") == "1/1");
    game.tap("DeadPanel", "Button_11_0");
    game.wait(3.1);
    CHECK(game.sent() == reviveRequest(game, 1));
}

TEST_CASE("the right revive is chosen for a player who doesn't choose in time") {
    struct Case {
        const char* about;
        int event, map, items;
        bool guardian;
        double seconds;
        int mode;
    };
    // The last two columns are the seconds until the automatic request and its mode. The guardian
    // shortens the wait to 3 s if it can act, but neither the challenge nor a map that sends to
    // town lets it spend the item, hence mode 2 in both.
    const Case cases[] = {
        {"the free revive after 30 s", 0, 1001, 0, false, 30, 2},
        {"events with a forced count-down", EID::jqld, 1001, 0, false, 15, 2},
        {"the guild city war", EID::gcz, 1001, 0, false, 30, 2},
        {"the guardian with an item", 0, 1001, 1, true, 3, 1},
        {"the guardian without one", 0, 1001, 0, true, 30, 2},
        {"the challenge spends no item", EID::txdy, 1001, 1, true, 3, 2},
        {"maps that send to town", 0, 554, 1, true, 30, 2},
    };
    for (const Case& is : cases) {
        CAPTURE(is.about);
        Game game;
        game.role.map = is.map;
        if (is.items) game.give(reviveItem, is.items);
        // Event, map, items and guardian are all set before die(), because the screen opens there
        // and its countdown starts.
        HeroData::setProp(EntityProp::attr_event_in, is.event);
        UserData::setSubData(HeroData::getPID(), VLUserData::USE_SHOUHUTIANSHI, is.guardian ? 1 : 0);
        die(game);
        // Brackets the deadline: with 15 s, nothing may have been sent after 14.5 s, and the
        // request must be there after 15.1 s.
        game.wait(is.seconds - 0.5);
        CHECK(game.allSent().empty());
        game.wait(0.6);
        CHECK(game.sent() == reviveRequest(game, is.mode));
    }
}

TEST_CASE("the guardian revives automatically once per death; if that is refused, the player chooses") {
    Game game;
    game.give(reviveItem);
    UserData::setSubData(HeroData::getPID(), VLUserData::USE_SHOUHUTIANSHI, 1);
    die(game);
    // Another item is at hand, so the silence after the refusal can't be put down to a lack of
    // items.
    game.give(reviveItem);
    CHECK_FALSE(game.isShown("DeadPanel", "Label_20"));
    game.wait(3.1);
    game.allSent();
    refuseRevive(Error::NotEnoughGold);
    game.wait(5);
    CHECK(game.allSent().empty());
    CHECK(game.text("DeadPanel", "Label_13") == "原地复活");
    game.tap("DeadPanel", "Button_11");
    CHECK(game.sent() == reviveRequest(game, 2));
}

TEST_CASE("a player who dies gets one death screen, can revive, and gets it again after the next death") {
    Game game;
    game.host.answers = true;
    game.host.die("赤焰兽");
    game.host.die("赤焰兽");
    // Two deaths in a row must not stack two screens, or one would be left after the revive.
    CHECK(game.host.screens.children().size() == 1);
    game.tap("DeadPanel", "Button_11");
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("DeadPanel"));
    CHECK(game.host.interface.isVisible());
    game.host.die("赤焰兽");
    CHECK(game.isOpen("DeadPanel"));
}

TEST_CASE("a dead player can buy the item for reviving on the spot, and is revived with it") {
    Game game;
    game.host.answers = true;
    game.host.die("赤焰兽");
    const std::int64_t gold = HeroData::getProp(EntityProp::attr_gold);
    game.tap("DeadPanel", "Button_11_0");
    game.tap(*game.host.tips.seek("Key_OK"));
    game.wait(0.2);
    CHECK(HeroData::getProp(EntityProp::attr_gold) == gold - 10); // the price that the keyboard showed
    game.tap("DeadPanel", "Button_11_0");
    // Leaves room for the three seconds that a revive on the spot takes, and for the answer and
    // the closing after it.
    game.wait(3.4);
    CHECK_FALSE(game.isOpen("DeadPanel"));
    CHECK_FALSE(game.role.dead);
}

TEST_CASE("only a VIP has free revives") {
    Game game;
    // The table grants level 0 nine revives, so it must be the level itself that rules them out.
    // The item count in Label_20 then stays on show.
    const Rows levels("gdVIP", "[0] = { revive = 9 }");
    HeroData::setProp(EntityProp::attr_vip_level, 0);
    die(game);
    CHECK(game.isShown("DeadPanel", "Label_20"));
}

TEST_CASE("on maps that revive players in town, the revive button says so") {
    Game game;
    game.role.map = 555;
    die(game);
    CHECK(game.isShown("DeadPanel", "Image_12"));
}
