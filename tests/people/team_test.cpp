/*
 * Tests teams and guild teams on three levels: the team data functions alone, screens that are fed
 * with single server messages, and longer journeys in which the sample server replies. A screen
 * test taps, compares the request, then changes the data with finish(), msgChange() or setProp()
 * and reads the list again. The sample server replies once host.answers is set, which play() does
 * too and leaves on; until then a request stays open. allSent() comes before a comparison to drop
 * earlier messages.
 */
#include "host/desk/way.h"
#include "logic/client/user_data.h"
#include "logic/people/team_data.h"
#include "people.h"

using namespace EntityProp;

namespace {

constexpr char team[] = "TeamPanel", nearby[] = "TeamNearPanel", apply[] = "TeamCaptainApply",
               invite[] = "TeamCaptainInvite", notice[] = "TeamCaptainNotice", settings[] = "TeamCaptainSet",
               guildList[] = "GuildJDmainPanel", guildTeam[] = "GuildJDteamPanel";

// Free places in the list have an empty name. They are dropped, so an empty team gives an empty
// result.
Texts members(Game& game, const char* screen = team) {
    Texts names = columnOf(game, screen, "ListView_Team", "Label_Name");
    std::erase(names, "");
    return names;
}

// Rows count from 1, as in rowOf(). The button is looked up inside the row, because its name
// repeats in the other rows.
void tapInRow(Game& game, const char* screen, const char* list, int row, const char* button) {
    game.tap(*rowOf(game, screen, list, row).seek(button));
}

TeamMember member(std::int64_t pid, int leads) { return {pid, "", 0, leads, 1, 1, 0, 1, 0, 0}; }

} // namespace

TEST_CASE("a new team leader replaces the old one, whichever message comes first") {
    for (const bool updateFirst : {true, false}) {
        Game game;
        // Player 1 enters an empty team and so gets the leader flag. His second entry has the flag
        // 0, and must neither make a fourth member nor cost him the lead.
        for (const int pid : {1, 2, 3, 1}) g_team_data_add(member(pid, g_team_data_size() == 0));
        // Player 9 is not in the team, so player 1 has to stay leader.
        g_team_data_reset_leader(9, 0);
        CHECK(g_team_data_isleader(1));
        if (updateFirst) g_team_data_update(member(3, 1));
        g_team_data_reset_leader(3, 0);
        if (!updateFirst) g_team_data_update(member(3, 1));
        // Sorting moves the new leader to position 1, ahead of players 1 and 2, who joined
        // earlier.
        g_team_data_sort();
        CHECK(g_team_data_size() == 3);
        CHECK(g_team_data_get(1)->pid == 3);
        CHECK(!g_team_data_isleader(1));
    }
}

TEST_CASE("maps are offered by rebirth and level, the highest id first") {
    Game game;
    game.load(
        "gdMaps = { { id = 5, special = 3, lvl = 65 }, { id = 7, special = 3, reborn = 1, lvl = 2 },"
        "{ id = 6, special = 3 }, { id = 8, special = 2, lvl = 70 }, { id = 9, special = 2, lvl = 50 } }");
    g_copy_of_team_data_add();
    g_treasure_house_data_add();
    // Map 6 has no requirement and is the one left: map 5 needs level 65, and map 7 a rebirth.
    CHECK(g_copy_of_team_data_get(0, 64).size() == 1);
    // A rebirth outweighs the level: map 5 is open at level 1 despite its level 65. Map 7 asks for
    // the same rebirth, so there the level counts, and 1 is below 2.
    CHECK(g_copy_of_team_data_get(1, 1).size() == 2);
    CHECK(g_copy_of_team_data_get(1, 2).front().mapid == 7);
    // Maps 8 and 9 both fit level 80, and the higher id wins. One level below the 50 of map 9,
    // nothing is found and the result is null.
    CHECK(g_treasure_house_data_get(0, 80)->mapid == 9);
    CHECK(!g_treasure_house_data_get(0, 49));
}

TEST_CASE("a player can create a team, add and remove members, and leave it for the nearby teams") {
    Game game;
    game.reach("TeamMainPanel");
    CHECK(std::ranges::count(game.host.calls, "playSound " + std::to_string(SoundEffect::uiopen)) == 1);
    game.host.answers = true;
    play(game, team, "Button_CreateTeam");
    // The team has one member, so row 2 is a free place, and its button opens the invitations.
    tapInRow(game, team, "ListView_Team", 2, "Button_58");
    game.wait(0.3);
    tapInRow(game, invite, "ListView_Name", 3, "Button_Invite");
    play(game, invite, "Button_2");
    CHECK(game.text(invite, "Label_page") == "1/2");
    CHECK(columnOf(game, invite, "ListView_Name", "Label_Level").front() == "1转84级");
    play(game, invite, "Button_Close");
    // Closing the invitations must leave no friends data behind.
    CHECK(g_friends_data_size() == 0);

    g_team_apply_data_add({1, 100860115, "北辰", 0, 73, 0, 3});
    game.open(apply);
    game.wait(0.3);
    play(game, apply, "Button_Agree");
    // This was the only application, so the panel closes by itself after the answer.
    CHECK(!game.isOpen(apply));
    CHECK(members(game) == Texts{"云中客", "一剑霜寒", "北辰"});

    // Row 2 holds a different player each time. Removing 一剑霜寒 moves 北辰 up into it, who is then
    // made leader and goes to the top.
    game.tap(rowOf(game, team, "ListView_Team", 2));
    play(game, "TeamCaptainFunction", "btn_KickOut");
    game.tap(rowOf(game, team, "ListView_Team", 2));
    play(game, "TeamCaptainFunction", "btn_Transfer");
    CHECK(members(game) == Texts{"北辰", "云中客"});
    // The role has just given the lead away, and with it the settings.
    CHECK(!game.isShown(team, "Button_Setting"));

    play(game, team, "Button_ExitTeam");
    CHECK(members(game).empty());
    play(game, "TeamMainPanel", "Button_NearTeam");
    CHECK(columnOf(game, nearby, "ListView_NearTeam", "Label_Num") ==
          Texts{"1/6", "2/6", "2/6", "3/6", "3/6", "4/6", "4/6", "5/6"});
    game.allSent();
    tapInRow(game, nearby, "ListView_NearTeam", 3, "Button_Apply");
    CHECK(game.sent() == Message(Network::MsgTeamJoinRequest).int64(100860115));
    game.tap(nearby, "Button_down2"); // the page starts without a selection
    game.tap(nearby, "Button_Apply");
    CHECK(game.allSent().empty());
}

TEST_CASE("a new team can be left as soon as the server has sent its id") {
    Game game;
    // The panel is loaded before there is a team, so the button has to react to the property and
    // can't rely on a check made at opening.
    game.attach(loadScene("TeamPanel"));
    CHECK_FALSE(game.isShown(team, "Button_ExitTeam"));
    setProp(attr_team_id, 5);
    CHECK(game.isShown(team, "Button_ExitTeam"));
}

TEST_CASE("a player who can't leave stays in the team, and a guild team is not shown as a team here") {
    Game game;
    game.reach(team);
    // A refused request to leave must not clear the list.
    finish("HandleMessageTeamQuitResponse", 813);
    CHECK(members(game).size() == 3);
    // From here on the team counts as a guild team: this panel lists nobody, and a new team can't
    // be created before that one is left.
    g_nearby_team_data_Change({1, 0, 1});
    msgChange("HandleMessageTeamInfoNotifyEx");
    CHECK(members(game).empty());
    game.tap(team, "Button_CreateTeam");
    CHECK(wasTold(game, "请先退出行会队伍！"));
    // Losing the team id is enough to empty the member data; no answer about leaving is needed.
    setProp(attr_team_id, 0);
    CHECK(g_team_data_size() == 0);
}

TEST_CASE("accepting or refusing an applicant affects only that row, and its answer removes the row") {
    Game game;
    game.reach(apply);
    tapInRow(game, apply, "ListView_Name", 3, "Button_Agree");
    CHECK(game.sent() == Message(Network::MsgTeamMakeDecisionRequest).int64(503).int16(1));
    tapInRow(game, apply, "ListView_Name", 1, "Button_Refuse");
    CHECK(game.sent() == Message(Network::MsgTeamMakeDecisionRequest).int64(501).int16(2));
    // Selecting row 2 must not redirect the answers, which bring a result but no player id. They
    // belong to the decisions on rows 3 and 1. Both rows go, even though one result is the error
    // 804, and row 2 is left.
    game.tap(rowOf(game, apply, "ListView_Name", 2));
    for (const int result : {804, 0}) finish("HandleMessageTeamMakeDecisionResponse", result);
    game.wait(0.3);
    CHECK(columnOf(game, apply, "ListView_Name", "Label_Name") == Texts{"夜未央"});
}

TEST_CASE("a decision without an answer times out, and its application stays in the list") {
    Game game;
    game.reach(apply);
    Texts names = columnOf(game, apply, "ListView_Name", "Label_Name");
    tapInRow(game, apply, "ListView_Name", 1, "Button_Agree");
    // After 10.5 s the decision on row 1 no longer waits. The answer below therefore belongs to
    // row 3, the last name; if the old decision were still first in line, row 1 would vanish
    // instead.
    game.wait(10.5);
    tapInRow(game, apply, "ListView_Name", 3, "Button_Agree");
    finish("HandleMessageTeamMakeDecisionResponse");
    game.wait(0.3);
    names.pop_back();
    CHECK(columnOf(game, apply, "ListView_Name", "Label_Name") == names);
}

TEST_CASE("a call for members appears in the chat with its link") {
    Game game;
    game.reach(notice);
    game.host.answers = true;
    game.tap(notice, "Button_2");
    CHECK(!game.takeNotes().empty()); // no instance has been chosen
    play(game, notice, "Image_2");
    CHECK(columnOf(game, notice, "ListView_Item", "Label_Name") == Texts{"0转75级", "0转65级"});
    game.tap(rowOf(game, notice, "ListView_Item", 2));
    play(game, notice, "Button_2");
    // The text goes out with its tags. The chat turns [scene:1422] into the map's name and the
    // [team:...] tag into the link to join.
    CHECK(
        game.called("sendWordChatText 玩家100860017招募队友，前往[scene:1422]，速来！[team:100860017,1422]"));
    CHECK(chatBox(game).ends_with("前往赤月巢穴，速来！“加入”"));
}

TEST_CASE("which calls for members a leader can post depends on level and rebirth") {
    // Level 49 can post nothing, level 55 one call and level 60 two. After a rebirth, level 1 is
    // enough for two.
    for (const auto [reborn, level, posted] : {std::array{0, 49, 0}, {0, 55, 1}, {0, 60, 2}, {1, 1, 2}}) {
        Game game;
        game.attach(loadScene(notice, {7, reborn, level}));
        // The buttons the role may not use are tapped too, so the count shows that those taps post
        // nothing.
        for (const char* button : {"Button_1", "Button_2", "Button_3", "Button_4"}) game.tap(notice, button);
        CHECK(std::ranges::count_if(game.host.calls,
                                    [](auto& call) { return call.starts_with("sendWord"); }) == posted);
    }
}

TEST_CASE("changing a team setting sends only that one, and reopening the settings sends both") {
    Game game;
    const auto config = [](int property, int on) {
        return functionRequest(FuncProp::TeamConfig, property, on);
    };
    setProp(attr_team_auto_refuse, 1);
    game.reach(settings);
    game.tap(settings, "CheckBox_1");
    CHECK(game.sent() == config(attr_team_auto_accept, 1));
    // Accepting and refusing exclude each other, so ticking the first box clears the second. That
    // change isn't sent yet.
    CHECK(!game.widget<CheckBox>(settings, "CheckBox_2").isTicked());
    game.tap(settings, "Button_Close");
    game.tap(team, "Button_Setting");
    // Reopening sends both values, and so the server also learns that refusing is off.
    CHECK(game.allSent() == std::vector{config(attr_team_auto_accept, 1), config(attr_team_auto_refuse, 0)});
    game.tap(settings, "CheckBox_1");
    // The choice is also stored on the client, under the role's id.
    CHECK(UserData::getSubData(game.role.id, "team_captain_set") == 4);
}

TEST_CASE(
    "a double tap removes only one member from a guild team, although the next one is selected at once") {
    Game game;
    game.reach(guildTeam);
    serve(Message(Network::MsgTeamInviteRequest).int64(100860115));
    game.host.answers = true;
    game.wait(1);
    CHECK(members(game, guildTeam) == Texts{"云中客", "沧海一粟", "北辰"});
    // The first tap removes 沧海一粟, and 北辰 is selected in his place. The second comes 0.25 s later
    // and would hit 北辰 if it counted.
    doubleTap(game, guildTeam, "Button_Setting");
    CHECK(members(game, guildTeam) == Texts{"云中客", "北辰"});
    // After this pause a tap counts again.
    game.wait(1);
    play(game, guildTeam, "Button_Setting");
    CHECK(members(game, guildTeam) == Texts{"云中客"});
}

TEST_CASE("a player can create a guild team, invite the guild and enter the forbidden land") {
    Game game;
    game.reach(guildList);
    // The guild list shows how full the teams are before the role has one of its own.
    CHECK(columnOf(game, guildList, "ListView_52", "Label_56") == Texts{"2/6", "4/6", "6/6"});
    game.tap(guildList, "Button_2");
    CHECK(wasTold(game, "请先创建行会队伍！"));
    game.tap(guildList, "Button_1");
    game.refuse(FuncProp::MJTZ_Create_Team, 813);
    game.succeed(FuncProp::MJTZ_Create_Team); // no request is waiting for this answer
    CHECK(!game.isOpen(guildTeam));

    game.host.answers = true;
    play(game, guildList, "Button_1");
    CHECK(!game.isOpen(guildList));
    play(game, guildTeam, "Button_invite");
    CHECK(wasTold(game, "你已发送邀请到行会频道!"));
    game.tap(guildTeam, "Button_invite");
    CHECK(wasTold(game, "邀请速度过快，请10s后再次点击！"));
    // The 10 s limit on invitations has to run out even when the time passes in a single step.
    game.host.step(600); // in another app
    // The sample server falls silent, so the invitation is recorded but nobody joins through it.
    game.host.answers = false;
    game.allSent();
    game.tap(guildTeam, "Button_invite");
    CHECK(game.sent() == functionRequest(FuncProp::guild_team_invite, 1));
    CHECK(members(game, guildTeam) == Texts{"云中客", "沧海一粟"});

    game.allSent();
    play(game, guildTeam, "Button_Setting");
    game.tap(guildTeam, "Button_Setting"); // a player who has left is no longer selected
    const auto kick = [](std::int64_t pid) { return Message(Network::MsgTeamKickPlayerRequest).int64(pid); };
    // The first tap removes 沧海一粟. Without a selection the second request still goes out, with 0 as
    // the player.
    CHECK(game.allSent() == std::vector{kick(100860004), kick(0)});

    game.tap(guildTeam, "Button_enter");
    way::tap("进入")(game.host);
    game.wait(1);
    CHECK(game.role.map == 1147);
    // The panel can be opened inside the forbidden land, but removing a member is refused there
    // with a note. Entering a map then closes it.
    game.open(guildTeam);
    game.tap(guildTeam, "Button_Setting");
    CHECK(wasTold(game, "行会禁地副本中不允许此操作"));
    msgChange("HandleMessageMapSelfEnterNotify");
    CHECK(!game.isOpen(guildTeam));
}

TEST_CASE("the leader of a guild team takes a player who has joined it into the forbidden land") {
    Game game;
    game.reach(guildList);
    play(game, guildList, "Button_57");
    REQUIRE(game.isOpen(guildTeam));
    // Nothing more is tapped: the leader's move alone has to bring the role to map 1147 within
    // these 6 s.
    game.wait(6);
    CHECK(game.role.map == 1147);
}

TEST_CASE("the chosen member of a guild team stays chosen when another one joins") {
    Game game;
    game.reach(guildList);
    play(game, guildList, "Button_1");
    for (const std::int64_t joins : {76, 77, 78}) {
        g_team_data_add(member(joins, 0));
        msgChange("HandleMessageTeamInfoUpdNotifyEx", TeamOpcode::team_add_member);
        // Row 3 is player 77, below the role and player 76. When 78 joins, the list is refreshed,
        // and the choice must still be 77 afterwards.
        if (joins == 77) game.tap(rowOf(game, guildTeam, "ListView_Team", 3));
    }
    game.allSent();
    game.tap(guildTeam, "Button_Setting");
    CHECK(game.sent() == Message(Network::MsgTeamKickPlayerRequest).int64(77));
}

TEST_CASE("a member who becomes the leader of a guild team removes somebody else, not himself") {
    constexpr std::int64_t leader = 76;
    for (const bool updateFirst : {true, false}) { // the order in which the core learns of it
        Game game;
        const std::int64_t own = HeroData::getPID();
        // The role starts as an ordinary member under leader 76, so at first the old leader is not
        // his to remove.
        for (const auto& [pid, leads] : {std::pair{leader, 1}, {own, 0}}) g_team_data_add(member(pid, leads));
        g_nearby_team_data_Change({1, 0, 1});
        game.open(guildTeam);
        if (updateFirst) g_team_data_update(member(own, 1));
        g_team_data_reset_leader(own, 0);
        if (!updateFirst) g_team_data_update(member(own, 1));
        msgChange("HandleMessageTeamInfoUpdNotifyEx", TeamOpcode::team_set_leader);
        game.wait(1);
        game.allSent();
        game.tap(guildTeam, "Button_Setting");
        // The target has to be the old leader. A selection left on the role's own row would send
        // his own id.
        CHECK(game.sent() == Message(Network::MsgTeamKickPlayerRequest).int64(leader));
    }
}

TEST_CASE("a member of a guild team can only leave it, and the help opens even without teams nearby") {
    Game game;
    game.reach(guildList);
    game.host.answers = true;
    play(game, guildList, "Button_57");
    // The joined team had 2 of 6 places taken, and the role makes it 3.
    CHECK(game.text(guildTeam, "Label_count") == "3/6");
    CHECK(!game.isShown(guildTeam, "Button_enter"));
    play(game, guildTeam, "Button_ExitTeam");
    CHECK(!game.isOpen(guildTeam));

    game.open(guildList);
    // The finished request now brings an empty list, and the help button must not depend on a row
    // in it.
    g_nearby_team_data_clear();
    finish("HandleMessageNearTeamResponse");
    game.tap(guildList, "Button_36_0");
    CHECK(game.isOpen("TipsPanel"));
}
