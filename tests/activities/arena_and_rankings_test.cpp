/*
 * Plays the arena, the rankings and the views of other players in a simulated game, and checks
 * what the screens show and what the client sends. A case usually opens a screen, taps widgets by
 * name and then compares texts, messages or calls to the host. While `host.answers` is off, a
 * plain `tap` leaves its request unanswered; a case then supplies the reply through `play`,
 * `serve` or `refuse`. Several cases depend on this, because they act in the time between a
 * request and its reply.
 */
#include "game.h"

#include "core/game_data.h"
#include "core/tables.h"
#include "host/sample/players.h"
#include "host/sample/server.h"
#include "logic/activity/arena.h"
#include "logic/client/user_data.h"
#include "logic/companions/user_hero.h"
#include "logic/enums.h"
#include "logic/main/window_menu.h"
#include "logic/runtime/store.h"
#include "play.h"
#include "value/text.h"

namespace {

constexpr const char *arena = "PvpArenaPanel", *tiers = "PvpDanPanel", *lists = "PvpRankPanel",
                     *charts = "RankPanel", *figure = "rankcharacterpanel";

// Searches under `holder` and not the whole screen, because names repeat: `Label_Rank` is found
// both in `Row6` and in `Image_Model`. A missing node ends the test here, so the reference
// returned always refers to a node.
Node& below(Game& game, const char* screen, const char* holder, const char* name) {
    Node* found = game.widget<Node>(screen, holder).seek(name);
    REQUIRE(found);
    return *found;
}

} // namespace

TEST_CASE("a tier includes both of its score limits, and a rank list ends at its first missing row") {
    Game game;
    // 400 and 399 lie on either side of one limit, so together they show that the lower limit
    // already belongs to tier 4.
    CHECK(ArenaTier::ofScore(400)->number == 4);
    CHECK(ArenaTier::ofScore(399)->emblem().ends_with("xinxiu.png"));
    CHECK(g_dan_name_by_danIntegration(-1) == "");
    // Row 3 is left out. Counting stops at that gap, so the size is 2 although three rows were
    // added.
    for (const int row : {1, 2, 4}) g_pvp_rank_data_addIntData(arenaListOfAll, row, 0, row);
    CHECK(g_pvp_rank_data_Size(arenaListOfAll) == 2);
}

TEST_CASE("the player applies for a match, waits and cancels; leaving cancels too") {
    Game game;
    game.reach(arena);
    CHECK(game.text(arena, "Label_ThisSeasonTime") == "2026.12.17-2027.01.16");
    play(game, arena, "Button_StartMatch");
    game.wait(3);
    // Compares texts, which orders times correctly because minutes and seconds have two digits. A
    // label that has already reached "00:04" passes too.
    CHECK(game.text(arena, "Label_Time") >= "00:03");
    play(game, arena, "Button_StartMatch");
    CHECK_FALSE(game.isShown(arena, "Image_Matching"));
    play(game, arena, "Button_StartMatch");
    // Throws away the requests of the three presses, so the message checked below can only come
    // from closing the window.
    game.allSent();
    game.tap(arena, "Button_Close");
    // Written out field by field, unlike the later cases that use `functionRequest`, so this also
    // checks the layout. The first number after the function is 2 for withdrawing; 1 would apply.
    CHECK(
        game.sent() ==
        Message(Network::MsgFuncDataOperatorRequest).int16(FuncProp::applyKFJJC).int64(2).int64(0).int64(0));
}

TEST_CASE("closing the arena before the server has accepted the application withdraws it") {
    Game game;
    game.reach(arena);
    // The application is still unanswered when the window closes, so the window can't know whether
    // the player is waiting for a match. It has to withdraw anyway, and after applying: first 1,
    // then 2.
    game.tap(arena, "Button_StartMatch");
    game.tap(arena, "Button_Close");
    CHECK(game.allSent() ==
          std::vector{functionRequest(FuncProp::applyKFJJC, 1), functionRequest(FuncProp::applyKFJJC, 2)});
}

TEST_CASE("when cancelling fails, the player can cancel again, even after reopening the arena") {
    Game game;
    game.reach(arena);
    // Reports that the withdrawal (2) was refused. The server therefore still counts the player as
    // waiting, and the next tap has to send 2 again and not 1, although the window shows no
    // matching picture.
    notifyFunction(FuncProp::applyKFJJC, Error::NotEnoughLevel, 2);
    CHECK_FALSE(game.isShown(arena, "Image_Matching"));
    game.tap(arena, "Button_StartMatch");
    CHECK(game.sent() == functionRequest(FuncProp::applyKFJJC, 2));
}

TEST_CASE("the arena's buttons send one request at a time, and work again after a refusal") {
    Game game;
    game.reach(arena);
    // The second tap of each round comes before any reply and must send nothing, so one message is
    // counted. The second round shows that the refusal has made the button usable again.
    const auto refused = [&game](const char* button, int function) {
        for (int time = 0; time < 2; ++time) {
            game.tap(arena, button);
            game.tap(arena, button);
            CHECK(game.allSent().size() == 1);
            game.refuse(function, Error::NotEnoughLevel);
        }
    };
    refused("Button_StartMatch", FuncProp::applyKFJJC);
    game.tap(arena, "Button_Reward");
    refused("Button_GetReward", FuncProp::kfjjc_pipeiReward);
    // Refused claims leave the reward open, so the chest goes on shaking. Only the claim that is
    // granted below marks it as taken.
    CHECK(game.widget<Button>(arena, "Button_Reward").isRunningActions());
    play(game, arena, "Button_GetReward");
    CHECK(game.isShown(arena, "Image_HasGetReward"));
}

TEST_CASE("a new season shows in the open arena, and the chest only shakes while it can be claimed") {
    Game game;
    game.reach(arena);
    auto& chest = game.widget<Button>(arena, "Button_Reward");
    CHECK(chest.isRunningActions());
    // A 1 in this counter's `y` means that the reward has been claimed.
    setCounter({EID::mbkfjjcpp, 'y'}, 1);
    game.wait(0.1);
    CHECK_FALSE(chest.isRunningActions());
    // The shaking can stop in the middle of a swing, so the chest must also be turned back to its
    // upright position.
    CHECK(chest.rotation() == 0);

    // 1800000000 seconds fall on 2027.01.15, which becomes the end of the season in the label; its
    // beginning stays the same. The score is set to 0 separately, and the tier has to follow it
    // down.
    setWorldData(5120, 1800000000, 2);
    setCounter({EID::mbkfjjc}, 0);
    CHECK(game.text(arena, "Label_ThisSeasonTime") == "2026.12.17-2027.01.15");
    CHECK(game.text(arena, "Label_IntegralNum") == "0");
    CHECK(game.text(arena, "Label_Dan") == ArenaTier{0}.name());
}

TEST_CASE("the tier list opens at the player's own tier, and its reward can be claimed") {
    Game game;
    game.reach(tiers);
    // 800 is the number of the tier, not of the player, whose score in the sample is 860, as the
    // next case shows.
    CHECK(game.text(tiers, "Label_Dan") == "精英二星(800)");
    play(game, tiers, "Button_GetReward");
    CHECK(game.isShown(tiers, "Image_HasGetReward"));
    play(game, tiers, "Button_Right");
    CHECK_FALSE(game.widget<Button>(tiers, "Button_GetReward").isBright());
}

TEST_CASE("the open tier list follows the player's score") {
    const auto startAgain = [](Game&) { setCounter({EID::mbkfjjc}, 0); };
    // The row holds the screen, the label, its text at 860 points, the change to 0 points and the
    // text expected after it.
    checkFollows({{tiers, "Label_MyInfo", "当前积分：860    当前段位：精英二星", startAgain,
                   "当前积分：0    当前段位：新秀"}});
}

TEST_CASE("the player pages through both rank lists, which show the latest own rank from the server") {
    Game game;
    game.reach(lists);
    play(game, lists, "Button_End");
    CHECK(game.text(lists, "Label_24") == "3/3");
    // Rank 20 in the sixth row of page 3 fits seven rows a page: 2 * 7 + 6 = 20.
    CHECK(static_cast<Label&>(below(game, lists, "Row6", "Label_Rank")).text() == "20");
    play(game, lists, "Button_Top2");
    CHECK(game.text(lists, "Label_24") == "1/2");
    // The second value names the list and the fourth is the player's new rank, 5, which the open
    // window must take over.
    g_dispatcherEvent("msg_finish", "HandleMessageGetWorldChartPvpRankNotify", "",
                      {0, arenaListOfServer, 8, 5, 0});
    game.wait(0.5);
    CHECK(static_cast<Label&>(below(game, lists, "Image_Model", "Label_Rank")).text() == "5");
    game.tap(below(game, lists, "Row2", "Label_Reward"));
    CHECK(game.widget<Widget>("PvpRewardShowPanel", "Image_Bkg").position() == Point{820, 398});
    CHECK_FALSE(game.isShown("PvpRewardShowPanel", "Image_Reward3"));
}

TEST_CASE("a rank list is requested with its saved version only while its rows are in memory") {
    Game game;
    game.reach(lists);
    const std::int64_t saved = UserData::getData("blob_cross_arena_all").num();
    // If nothing had been saved, both rounds below would expect 0 and prove nothing.
    REQUIRE(saved > 0);
    for (const bool isRestarted : {false, true}) {
        // Clearing the rows imitates a restart: the saved version survives, but the list it
        // describes is gone. Sending that version would claim rows that the client no longer has,
        // so it must send 0 and get the whole list.
        if (isRestarted) g_pvp_rank_data_clear(arenaListOfAll);
        game.host.screen(lists)->close();
        game.tap(arena, "Button_IntegralRank");
        CHECK(game.sent().fields[1].value.num() == (isRestarted ? 0 : saved));
    }
}

TEST_CASE("a match's result lists the winners first and leads out of the arena") {
    Game game;
    game.reach("PvpScorePanel");
    game.wait(0.5);
    CHECK(game.text("PvpScorePanel", "Label_Name") == game.role.name);
    game.tap("PvpScorePanel", "Button_Quit");
    CHECK(game.called("backToNormalMap"));
}

TEST_CASE("the toast about the PK mode names the mode that the player chose") {
    Game game;
    game.reach("PkModePanel");
    // Without a guild, mode 4 is refused with the first note and the panel stays open for the next
    // tap. Mode 5 needs no guild, so it is accepted and closes the panel.
    setProp(EntityProp::attr_guild_id, 0);
    game.takeNotes();
    game.host.answers = true;
    game.tap("PkModePanel", "Button_PK4");
    play(game, "PkModePanel", "Button_PK5");
    CHECK(game.takeNotes() == std::vector<std::string>{"必须加入行会才可以切换敌对模式！",
                                                       "已切换到组队模式,上划只选中队伍以外的玩家"});
    CHECK_FALSE(game.isOpen("PkModePanel"));
}

TEST_CASE("the player changes chart and page, and looks at a ranked player") {
    Game game;
    game.host.answers = true;
    // Both cases that tap `Button_right7` first make the world six days old, and do so before the
    // charts open.
    gdvorlen::set_data("activity", "world_begin_time", game.host.worldTime - 6 * 86400);
    game.open(charts, 7);
    game.wait(1);
    CHECK(game.text(charts, "Label_level1") == "88");
    // The weapon's class must match the job of the ranked player, not that of the player who is
    // looking.
    CHECK(gdItems[gdOtherUserItem.at(ItemPosition::ItemPosition_Equip_Weapon)->sid]["class"].num() ==
          GameData::getOtherRoleJob());
    play(game, charts, "Button_left6");
    CHECK(game.text(charts, "Label_level1") == "4阶");
    play(game, charts, "Button_addright");
    CHECK(game.text(charts, "Label_page") == "2/3");
    play(game, charts, "Image_leftboard3");
    CHECK(game.text(figure, "Label_Name_0") == game.text(charts, "Label_name3"));
    game.tap(figure, "Image_XZ");
    CHECK(game.called("showBaowuCompareTips 50001 1024"));
    game.host.tips.removeChildren();

    game.tap(charts, "Button_right7");
    CHECK(static_cast<Image*>(game.widget<Node>(figure, "Image_RightRing").childByTag(1))->isGrey());
    // In this view the weapon is the item at position 1001, no longer the one at
    // `ItemPosition_Equip_Weapon`.
    game.tap(figure, "Image_Weapon");
    CHECK(game.called("showItemCompareTips " + std::to_string(gdOtherUserItem.at(1001)->idx)));
}

TEST_CASE("the main interface stays hidden when a window above the rankings closes") {
    Game game;
    game.reach(charts);
    // The shop lies above the rankings. Its closing must not bring the interface back while the
    // charts are still open below.
    game.open("ShopPanel")->close();
    CHECK_FALSE(game.host.interface.isVisible());
    game.tap(charts, "Button_close");
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("tapping a row selects the player it shows, even while another chart is loading") {
    Game game;
    game.reach(charts);
    game.host.answers = true;
    // Loads chart 6 once and goes back to chart 1, so both have been received before the answers
    // stop.
    press(game, charts, "Button_left6");
    press(game, charts, "Button_left1");
    game.host.answers = false;
    const std::string third = game.text(charts, "Label_name3");
    // This request stays unanswered, so the rows on the screen are still those of chart 1. Looking
    // the third row up in chart 6 would invite a different player than the one shown.
    game.tap(charts, "Button_left6");
    press(game, charts, "Image_leftboard3");
    game.tap(charts, "Button_right2");
    CHECK(game.called(format("inviteteam %d", findPlayer(0, third)->pid)));
}

TEST_CASE("legend equipment opened right after a tap on a row belongs to the tapped player") {
    Game game;
    gdvorlen::set_data("activity", "world_begin_time", game.host.worldTime - 6 * 86400);
    game.reach(charts);
    const std::string third = game.text(charts, "Label_name3");
    game.tap(charts, "Image_leftboard3");
    game.tap(charts, "Button_right7");
    // The reply arrives only after both taps. It must fill the figure with the tapped player and
    // not with the one who was selected before.
    serve(game.sent());
    CHECK(game.text(figure, "Label_Name_0") == third);
    CHECK(static_cast<Image*>(game.widget<Node>(figure, "Image_RightRing").childByTag(1))->isGrey());
}

TEST_CASE("the view of a player on the map offers the five actions, and chat closes it") {
    Game game;
    game.reach("showRolePanel");
    CHECK(game.text("showRolePanel", "Label_GuildName") == "<长风阁>");
    // `Button_right1` comes last because chat closes the view, and the other four need it open.
    for (const char* button :
         {"Button_right2", "Button_right3", "Button_right4", "Button_right5", "Button_right1"})
        game.tap("showRolePanel", button);
    for (const std::string call : {"inviteteam", "inviteguild", "addenemy", "addfriend"})
        CHECK(game.called(call + " 100860004"));
    CHECK_FALSE(game.isOpen("showRolePanel"));
}

TEST_CASE("a viewed player is shown with their own shield, and their hero without one") {
    const char* view = "showRolePanel";
    Game game;
    // Finds the shield by its tag on the first child of the panel, the figure itself. A figure
    // without a shield gives an empty text.
    const auto shield = [&] {
        const Node& worn = *game.widget<Node>(view, "Panel_Figure").children().front();
        const auto* picture = static_cast<Image*>(worn.childByTag(HeroModelType::Type_Shield));
        return picture ? picture->picture() : "";
    };
    // The player's own shield is 1 and the viewed one's is 11, so a mix-up of the two would show
    // in the picture.
    setProp(EntityProp::attr_treasure_lv_shield, 1);
    game.reach(view);
    gdvorlen::set_sub_data("otherrolerank", "propdata", game.host.viewed.id, "otherrole_shield", 11);
    CHECK(shield() == gdShield[11]["model"].text() + ".png");
    game.tap(view, "Button_close");

    // Shows the hero of the same viewed player, whose shield is still in the store and must not
    // appear on the hero.
    game.attach(getMainPanelAddPanel(TAGPanel::TAG_Target_Role_Panel, 1));
    CHECK(game.text(view, "Label_Name") == "沧海一粟的英雄");
    CHECK(shield() == "");
    game.tap(view, "Image_Weapon");
    CHECK(game.called("showItemCompareTips " + std::to_string(gdOtherUserItem.at(-301)->idx)));
}

TEST_CASE("a ranked hero's weapon disappears when its look is 0") {
    Game game;
    game.reach("OtherHeroPanel");
    // The reference is used again after the change, so it relies on the figure staying in place
    // while only its children are exchanged.
    const Node& worn = *game.widget<Node>("OtherHeroPanel", "Panel_Figure").children().front();
    CHECK(worn.childByTag(HeroModelType::Type_Weapon));
    g_other_user_hero_exdata_add(game.host.viewed.id, EntityProp::attr_player_weapon, 0);
    game.wait(0.1);
    CHECK_FALSE(worn.childByTag(HeroModelType::Type_Weapon));
}

TEST_CASE("the rankings can't be paged before the chart has arrived, which then begins at its first page") {
    Game game;
    game.reach(charts);
    game.host.answers = false;
    game.tap(charts, "Button_left3"); // has only one page
    // The chart is still on its way, so this tap must do nothing. If it were counted, a chart with
    // a single page would begin at page 2.
    game.tap(charts, "Button_addright");
    serve(game.sent());
    game.wait(0.5);
    CHECK(game.text(charts, "Label_page") == "1/1");
    CHECK(game.text(charts, "Label_job1") == "战神");
}

TEST_CASE("putting on better equipment while looking at the rankings doesn't close the dress-up") {
    Game game;
    game.reach(charts);
    game.host.answers = true;
    press(game, figure, "Button_designation");
    REQUIRE(game.isOpen("DressUpPanel"));
    msgChange("MsgItemUpdPositionNotify", Opcode::Op_EquipPutOnOff);
    // A full second gives a delayed closing the time to happen; checking at once could miss it.
    game.wait(1);
    CHECK(game.isOpen("DressUpPanel"));
}
