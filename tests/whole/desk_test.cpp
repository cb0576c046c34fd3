/*
 * Plays the game as a user would: the tests build a Game, bring it to a screen with reach, open or
 * taps on named widgets, let time pass with wait, and check what is shown, stored or sent. The
 * checks read the Game object as well as global data such as HeroData, GuildData and
 * gdOtherUserItem, which is changed without passing through that object. Steps depend on their
 * order, because a button can be tapped only once its screen is open and nothing covers it.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/gd_game.h"
#include "host/desk/drawer.h"
#include "host/desk/menu_frame.h"
#include "host/desk/situation.h"
#include "host/desk/window.h"
#include "host/sample/changes.h"
#include "host/sample/guide.h"
#include "host/sample/maps.h"
#include "host/sample/players.h"
#include "logic/activity/instances.h"
#include "logic/companions/user_hero.h"
#include "logic/events/server_days.h"
#include "logic/guild/guild_data.h"
#include "logic/quests/quest_data.h"
#include "logic/quests/quest_lines.h"
#include "logic/role/hero_data.h"
#include "play.h"

namespace {

// Looks up each word only when its turn comes, so a later word can name a button that an earlier
// tap has brought up. No time passes between the taps. A failing tap throws, and the remaining
// words are then not tapped.
void press(Game& game, std::initializer_list<const char*> words) {
    for (const char* word : words) way::tap(word)(game.host);
}

} // namespace

TEST_CASE("a test's way to a screen fails at a covered or missing button, or if the screen doesn't open") {
    Game game;
    game.reach("MainPanel");
    // The drawer button is part of this interface. Showing it makes the first check meet a covered
    // button rather than a missing one.
    game.host.interface.setVisible(true);
    CHECK_THROWS_WITH(press(game, {"drawer"}), "drawer cannot be touched");
    CHECK_THROWS_WITH(press(game, {"Button_none"}), "Button_none is not shown");
    CHECK_THROWS(game.reach("NoSuchPanel"));
    CHECK(game.takeErrors().size() == 1);
}

TEST_CASE("a screen isn't drawn if only its cover shows, or if it is off the canvas or under another one") {
    Game game;
    Screen& window = game.reach("TipsDubuPanel");
    // The body runs anew for each subcase, so each starts from a window that is known to be drawn,
    // and the last check applies to all of them.
    CHECK(isDrawn(window));
    SUBCASE("only its cover") {
        window.layout().setVisible(false);
        CHECK_FALSE(isDrawn(*game.host.screen("NpcMainPanel")));
    }
    SUBCASE("off the canvas") { window.setX(2000); }
    SUBCASE("under another") {
        auto& over = game.host.tips.add<Panel>(canvasSize);
        over.setPosition(canvasCentre);
        over.setFill(Colour{0, 0, 0});
    }
    CHECK_FALSE(isDrawn(window));
}

TEST_CASE("the drawer scrolls to the last of a hundred rows") {
    // Static, because the rows' handlers are kept beyond the statement that creates them and may
    // still exist when this test has ended.
    static int tapped = 0;
    for (int row = 100; row < 200; ++row)
        DrawerRow("试验", std::to_string(row).c_str(), [row](Host&) { tapped = row; });
    Game game;
    press(game, {"drawer", "199"});
    CHECK(tapped == 199);
    // A tapped row also closes the drawer, which lives in the tips layer. Later tests therefore
    // press "drawer" again before each row.
    CHECK(game.host.tips.children().empty());
}

TEST_CASE("the drawer's situations change the role and its server") {
    Game game;
    // Without this starting point, the checks for no guild and no companions could pass although
    // the situation had changed nothing.
    REQUIRE((GuildData::hasGuild() && g_user_hero_get_count() == 1 && serverMergedAt() == 0));
    press(game, {"drawer", "合服"});
    CHECK(get_MergeServer_time() == 1);
    press(game, {"drawer", "新角色"});
    CHECK(HeroData::getLevel() == 1);
    CHECK_FALSE(GuildData::hasGuild());
    CHECK(g_user_hero_get_count() == 0);
}

TEST_CASE("a new role starts with its talisman alone, and gets to level 80 through the main quests and the "
          "valley") {
    Game game;
    game.host.answers = true;
    startAsNewRole(game.host);
    CHECK(gdUserItem.items().size() == 1);
    CHECK(game.takeNotes().empty());
    game.wait(1);
    press(game, {"Button_skip"});
    game.wait(5);
    press(game, {"guide_welcome"});
    int handedIn = 0;
    // Usually one tap on quest1 leads to the NPC and one on Button_Complete hands the quest in, so
    // nine quests need about 18 taps. The limit of 40 ends the loop if the quests get stuck.
    for (int taps = 0; taps < 40 && getMainLineQuest().id != questIntoPrestige; ++taps) {
        CHECK(g_is_need_do_next_quest());
        const bool isAtNpc = game.isOpen("NpcPanel");
        press(game, {isAtNpc ? "Button_Complete" : "quest1"});
        game.wait(1);
        // Uses the value from before the tap, because handing in may close the panel. Only taps on
        // Button_Complete count.
        handedIn += isAtNpc;
        if (game.isOpen("ArtifactTopDetail"))
            press(game, {"Button_4"}); // the story's end brings the first one
    }
    CHECK(handedIn == 9);
    CHECK(gdGame::getFunctionIsOpen("warsoul")); // the first quest promises this
    CHECK(textIn(game.host.interface, "own_name") == "初行者  78级");

    game.tapOutside(); // the last quest has opened the forge, which the guide shows now
    game.wait(2);
    press(game, {"guide_skip"});
    // The next quest waits for level 80.
    for (int run = 0; run < 2; ++run) {
        // Each run begins at quest11 again, so the previous one must have brought the role back to
        // where this button can be touched. The waits are needed because press doesn't wait for a
        // button to appear.
        press(game, {"quest11"});
        game.wait(1);
        press(game, {"Button_Go"});
        game.wait(7);
        press(game, {"Button_15"});
        game.wait(1);
        press(game, {"Button_Submit1"});
        game.wait(5);
    }
    CHECK(HeroData::getLevel() >= 80);
    // Reaching the level only makes the quest available. The tap on quest1 below accepts it, which
    // moves it to NotFinished.
    CHECK(getMainLineQuest().entry["state"] == QuestProp::state_Available);
    press(game, {"quest1"});
    game.wait(1);
    CHECK(getMainLineQuest().entry["state"] == QuestProp::state_NotFinished);
}

TEST_CASE("a new role finds its first rewards, and leaves neither a guild nor a post in the city behind") {
    Game game;
    game.host.answers = true;
    startAsNewRole(game.host);
    game.host.closeScreens();
    CHECK(allPlayers().back().guild.empty());
    // Drops the notes collected so far, so that the check below sees only those that the guild
    // screen causes.
    game.takeNotes();
    game.open("GuildHegemonyPanel");
    game.wait(2);
    CHECK(game.takeNotes().empty()); // the server knows all holders of a post

    for (const auto& [page, button] :
         {std::pair{"LandingSevenPanel", "Button_get"}, {"DailyCheckInPanel", "Image_icon"}}) {
        game.reach(page);
        // Read just before the tap, so that the reward is the only gain between the two readings.
        const std::int64_t coins = HeroData::getProp(EntityProp::attr_money);
        game.tap(page, button);
        game.wait(0.5);
        CHECK(HeroData::getProp(EntityProp::attr_money) > coins);
        game.host.closeScreens();
    }
    setLevel(60);
    game.reach("FengmoguReward");
    CHECK(game.text("FengmoguReward", "Label_exp") != "0");
}

TEST_CASE("the player can return to the role list and enter the game again") {
    Game game;
    game.reach("SettingBasePanel");
    press(game, {"Button_down1", "确定"});
    game.wait(0.5);
    // The drawer is out of reach in the role list. The same tap succeeding below shows that the
    // game has been entered again.
    CHECK_THROWS(press(game, {"drawer"}));
    press(game, {"进入游戏", "drawer"});
}

TEST_CASE(
    "a role that returns to the role list leaves its activity, and so does one that gives way to a new one") {
    for (const bool becomesNew : {false, true}) {
        Game game;
        game.host.answers = true;
        enterEvent(EID::swd);
        if (becomesNew)
            way::in(Situation::NewRole)(game.host);
        else
            CommonFunc::switchScene(1);
        // Gives an activity that was wrongly left running the time to announce a result or to move
        // the role.
        game.wait(10);
        CHECK_FALSE(game.isOpen("SuccessPanel"));
        CHECK(game.role.map == 2);
    }
}

TEST_CASE("a dead role can't touch anyone in the street or enter an activity") {
    Game game;
    game.host.answers = true;
    game.role.dead = true;
    // The tap itself must go through, or press would throw. What a dead role doesn't get is the
    // panel.
    press(game, {"陆青衫"});
    CHECK_FALSE(game.isOpen("TargetRolePanel"));
    // Sent directly instead of through a button, so the refusal can't come from a screen that
    // merely doesn't offer the entry.
    Networks::SendMessage(instanceRequest(EID::jyfb));
    game.wait(0.5);
    CHECK(game.role.map == 2);
    CHECK(game.takeNotes() == std::vector<std::string>{"玩家已死亡!"});
}

TEST_CASE("a player in the street keeps the same equipment after other players were inspected") {
    Game game;
    // Reads the one store that inspecting a player overwrites, so the result depends on who was
    // inspected last.
    const auto weapon = [] { return gdOtherUserItem.at(ItemPosition::ItemPosition_Equip_Weapon)->sid; };
    const std::int64_t own = weapon();
    viewPlayer(findPlayer(0, "惊鸿")->pid);
    // If both weapons were the same, the comparison at the end would prove nothing.
    REQUIRE(weapon() != own);
    game.host.enterMap(1);
    press(game, {"陆青衫"});
    CHECK(game.text("TargetRolePanel", "Label_Name") == "陆青衫");
    CHECK(weapon() == own);
}

TEST_CASE("the mouse wheel scrolls the list below the pointer, and taps nothing") {
    Game game;
    auto& street = dynamic_cast<ScrollView&>(*game.host.world.seek("Street"));
    const Point middle = street.toWorld({street.size().w / 2, street.size().h / 2});
    turnWheel(middle, -1);
    CHECK(street.offset().x > 0);
    press(game, {"drawer"});
    turnWheel(middle, -1);
    turnWheel(middle, 1);
    CHECK(street.offset().x > 0);
    // A turn of the wheel taken for a tap could have chosen a row, which would have closed the
    // drawer.
    CHECK_FALSE(game.host.tips.children().empty());
}

TEST_CASE("the menu's frame holds one window at a time, and closes with it") {
    Game game;
    // A NodeRef becomes false once its node is gone, so the check on first shows that opening the
    // second window removed the first.
    const NodeRef<Screen> first = *showInMenuFrame(game.host, loadScene("CharacterRightPanel"));
    const NodeRef<Screen> second = *showInMenuFrame(game.host, loadScene("RolePanel"));
    CHECK_FALSE(first);
    CHECK_FALSE(game.host.interface.isVisible());
    SUBCASE("by its button, even above a window that covers everything") {
        CommonFunc::addCover(*second);
        press(game, {"Button_CloseFrame"});
    }
    SUBCASE("when a screen requests it") {
        g_dispatcherEvent("ui_close", "closeMainPanel", "", {0, 0, 0, 0, 0});
    }
    SUBCASE("when the window closes itself") { second->close(); }
    game.wait(0.1);
    CHECK(game.host.screens.children().empty());
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a cover blocks touches on what is behind it, but not on its own pop-up") {
    Game game;
    CommonFunc::addCover(game.reach("openerrorpanel"));
    CHECK_THROWS(press(game, {"drawer"}));
    // The cover goes away together with its pop-up, so the drawer can be touched again afterwards.
    game.tap("openerrorpanel", "Button");
    CHECK_NOTHROW(press(game, {"drawer"}));
}

TEST_CASE("a partial cover blocks only the touches in its area") {
    Game game;
    const Node& drawer = *game.host.stage.root().seek("drawer");
    const Point at = drawer.toWorld({0, 0});
    // The area is exactly that of the drawer button, from its corner in world coordinates, so
    // "promote" stays outside it.
    CommonFunc::addCoverPart(game.host.screens.add<Node>(), {at.x, at.y, drawer.size().w, drawer.size().h});
    CHECK_THROWS(press(game, {"drawer"}));
    CHECK_NOTHROW(press(game, {"promote"}));
}

TEST_CASE("the companion's head hides with the main interface") {
    Game game;
    game.open("BagMainPanel");
    // The panel is still there while the bag is open, and is only hidden. That is why the pointer
    // can be followed here.
    CHECK_FALSE(game.host.screen("HeroHeadUIPanel")->isShown());
    game.host.closeScreens();
    CHECK(game.host.screen("HeroHeadUIPanel")->isShown());
}

TEST_CASE("the number pad reports the typed number, up to its maximum") {
    // Without a key the number stays 1. Typing 999 is cut to the maximum of 250. The key for the
    // maximum enters 250, and deleting the last digit leaves 25.
    const struct {
        std::initializer_list<const char*> keys;
        int number;
    } cases[] = {{{}, 1}, {{"4", "2"}, 42}, {{"9", "9", "9"}, 250}, {{"最大", "删除"}, 25}};
    Game game;
    for (const auto& is : cases) {
        CommonFunc::showNumberBoard(250, 6301, 1, "捐赠数量:");
        press(game, is.keys);
        press(game, {"Key_OK"});
        const Event told = eventRecord("ui_msg");
        CHECK(told.source == "NumberBoard");
        CHECK(told.value(1) == is.number);
        // The second argument of showNumberBoard comes back unchanged, which lets a listener tell
        // whose request was answered.
        CHECK(told.value(2) == 6301);
    }
}

TEST_CASE("the quantity keyboard orders no more than the player can pay, and nothing when it is closed") {
    Game game;
    // At a price of 20, 130 gold pays for six pieces (120) but not for seven (140), so the typed 9
    // becomes 6 in the request below.
    HeroData::setProp(EntityProp::attr_gold, 130);
    CommonFunc::showNumberKeyBoard(1, 3, 20, 51009);
    game.tapOutside();
    // Must be checked before the second keyboard is opened, because that one does send a request.
    CHECK(game.allSent().empty());
    CommonFunc::showNumberKeyBoard(1, 3, 20, 51009);
    press(game, {"9", "Key_OK"});
    CHECK(game.sent() == Message(Network::MsgBuyItemInShopRequest).int32(3).int32(51009).int32(6));
}
