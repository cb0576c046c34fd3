/*
 * Plays the dialogs that lead into instances, the displays shown inside them and the windows at
 * their end, and checks texts, messages, calls and the role's map. A case enters an instance or
 * opens a dialog, changes scene properties, items or time, and looks at how the open screen
 * follows. Replies come either from the host, which serve switches on for the rest of the case, or
 * by hand through succeed, refuse and notifyFunction, where their order matters. Several cases tap
 * twice or refuse a request to check that a button is blocked while it waits and works again
 * afterwards.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/tables.h"
#include "host/sample/changes.h"
#include "host/sample/maps.h"
#include "host/sample/walking.h"
#include "logic/activity/dominate_road.h"
#include "logic/activity/instances.h"
#include "logic/money/offers.h"
#include "logic/notices/float_panel.h"
#include "logic/quests/quest_lines.h"
#include "logic/quests/quest_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "logic/state/shared_state.h"
#include "logic/tables/static_data.h"
#include "logic/world/scene_props.h"
#include "play.h"
#include "value/text.h"

namespace {

using namespace EntityProp;

// Rows count from 1 here, unlike items(). The list must exist inside the given view; a row that
// isn't there makes at() throw.
Node& rowIn(Node& view, const char* list, int row) {
    return *dynamic_cast<ListView&>(*view.seek(list)).items().at(row - 1);
}

// Does one step that needs a reply: taps the button, or confirms the open question if button is
// null, then waits for the answer. It leaves host.answers on, so later requests in the same case
// are answered too.
void serve(Game& game, const char* screen, const char* button) {
    game.host.answers = true;
    if (button)
        game.tap(screen, button);
    else
        sayYes(game);
    game.wait(0.5);
}
// The screen name is ignored when no button is given.
void serveYes(Game& game) { serve(game, "", nullptr); }

} // namespace

TEST_CASE("the world boss board shows the leaders and the player's rank, and asks before leaving") {
    Game game;
    const char* board = "WordBossPanel";
    game.reach(board);
    game.wait(1);
    // Both panels contain a list called ListView_77, so rows must be looked up inside the panel
    // that is meant and not in the whole board.
    Node &compact = game.widget<Panel>(board, "Panel_2"), &detail = game.widget<Panel>(board, "Panel_1");
    CHECK(textIn(rowIn(compact, "ListView_77", 1), "Label_harm_1") == "12.3万");
    CHECK(game.text(board, "Label_rank") == "10＋.");
    CHECK(game.text(board, "Label_harm") == "1.4万");
    // Only the start of the time is compared, which leaves the last digit of the seconds free.
    CHECK(game.text(board, "bz_time").starts_with("00:29:5"));
    game.tap(board, "Button_detail");
    CHECK_FALSE(compact.isShown());

    Node& second = rowIn(detail, "ListView_77", 2);
    // The properties of the leaders count from 0, so + 1 is the second row. The name is a text and
    // goes through its own setter; 5000 damage is shown as 0.5万.
    cb_set_scene_prop(SceneProp::sjbs_rank_name_start + 1, "新人");
    setSceneProp(SceneProp::sjbs_rank_dmg_start + 1, 5000);
    CHECK(textIn(second, "Label_name_1") + textIn(second, "Label_harm_1") == "新人0.5万");
    // A name of 0 means that the place is empty, and it must clear the damage as well, although
    // that property still holds 5000.
    setSceneProp(SceneProp::sjbs_rank_name_start + 1, 0);
    CHECK(textIn(second, "Label_name_1") + textIn(second, "Label_harm_1") == "");

    // The exit button only asks. The role returns to the town map and the board closes after the
    // yes.
    game.tap(board, "Button_exit");
    serveYes(game);
    CHECK(game.role.map == MapID::wc);
    CHECK_FALSE(game.isOpen(board));
}

TEST_CASE("a leaderboard row is cleared only by the empty mark of its own activity") {
    for (const int event : {EID::bhsh, EID::jqld}) {
        Game game;
        setProp(attr_event_in, event);
        Node& row = rowIn(*game.open("LeaderBoardPanel"), "ListView", 1);
        // The row is filled first, so that clearing it can be seen. The text "0" empties a row in
        // bhsh, but in jqld it is an ordinary name and stays, together with a score of 0.
        for (const char* name : {"甲", "0"}) {
            cb_set_scene_prop(
                event == EID::bhsh ? SceneProp::bhsh_rank1_name : SceneProp::yzhc_rank_name_begin, name);
            msgChange("HandleMessageUpdScenePropsNotify");
        }
        CHECK(textIn(row, "Label_player") == (event == EID::bhsh ? "" : "0"));
        CHECK(textIn(row, "Label_score") == (event == EID::bhsh ? "" : "0"));
    }
}

TEST_CASE("a material instance is cleared, and claiming the paid reward asks first") {
    Game game;
    const char* display = "cailiaotips";
    game.reach(display);
    game.wait(2);
    CHECK(game.text(display, "Label_boss") == "BOSS 0/1");
    CHECK_FALSE(game.isShown(display, "Image_94"));
    // Seven seconds have passed by now. The instance was cleared during the wait, and the result
    // shows 6 seconds, so the time stops at the clearing and not at the tap on the exit.
    game.wait(5);
    CHECK(game.text(display, "Label_monster") == "小怪 10/10");
    CHECK(game.isShown(display, "Image_94"));

    game.tap(display, "Button_tuichu");
    CHECK(game.text("FubenRewardPanel", "Label_passtime") == "00:00:06");
    (*floatPanelBlock)[135] = {}; // this question can't be switched off
    // The paid claim must not send anything before it is confirmed. The confirmed claim then
    // brings 4 of item 41001 and closes the result.
    game.tap("FubenRewardPanel", "Button_double");
    CHECK(game.allSent().empty());
    const int held = CommonFunc::getItemCount(41001);
    serveYes(game);
    CHECK(CommonFunc::getItemCount(41001) == held + 4);
    CHECK_FALSE(game.isOpen("FubenRewardPanel"));
}

TEST_CASE("a boss that dies while the player is asked about leaving changes what a yes does") {
    const struct {
        const char *display, *exit;
        int kills;
    } cases[] = {{"cailiaotips", "Button_tuichu", 10}, {"GuildJdLfPanel", "Button_back", 0}};
    for (const auto& [display, exit, kills] : cases) {
        CAPTURE(std::string(display));
        Game game;
        game.reach(display);
        // The question is opened while the boss is still alive; the deaths are reported only
        // afterwards, so the answer has to look at the state again.
        game.tap(display, exit);
        // Drops the calls made on the way here, so that the check covers only what the yes causes.
        game.host.calls.clear();
        setSceneProp(SceneProp::kill_monster_cnt, kills);
        setSceneProp(SceneProp::kill_boss_cnt, 1);
        game.tap("FloatPanel", "Button_QD");
        CHECK_FALSE(game.called("backToNormalMap"));
        // The value 10 marks the material instance, the only one of the two that shows a reward
        // window. The guild's display must merely not send the role away.
        CHECK(game.isOpen("FubenRewardPanel") == (kills == 10));
    }
}

TEST_CASE("the god stone instance lists the guards first and the boss once they are dead") {
    Game game;
    Rows maps("gdMaps", "[1039] = { monsters = { { id = 201 }, { id = 202 } } }");
    Rows monsters("gdMonsters", "[5114] = { name = '王' }");
    setProp(attr_event_in, 1039);
    game.attach(loadScene("cailiaotips"));
    // The state is a set of bits in which the lowest two are the guards and the third is the boss.
    // With 1 only the first guard is dead, with 3 both are and the boss replaces them in the list,
    // and with 7 everything is dead and Image_94 appears.
    for (const auto& [dead, text] : {std::pair{1, "草灵1/1\n灰尾狼0/1"}, {3, "王0/1"}, {7, "王1/1"}}) {
        setSceneProp(SceneProp::ssfb_monster_state, dead);
        CHECK(game.text("cailiaotips", "Label_monster") == text);
        CHECK(game.isShown("cailiaotips", "Image_94") == (dead == 7));
    }
}

TEST_CASE("fengmogu shows the result of a run, and its experience is claimed at the NPC") {
    Game game;
    game.reach("FengmoguReward");
    CHECK(game.text("FengmoguReward", "Label_exp") == "27000000");
    // The status line consists of coloured runs, so it is turned into plain text before parts of
    // it are searched. The whole text is printed if one is missing.
    const std::string status = plainText(dynamic_cast<RichText&>(*game.host.interface.seek("status")).runs());
    for (const char* line : {"5/5", "小怪 70/80", "BOSS 1/1", "27000000/30000000"})
        CHECK_MESSAGE(status.find(line) != status.npos, status);
    // Leaving only brings the role to the town. The experience stays unclaimed until the NPC's
    // dialog, which shows the 27000000 earned and the 3000000 missing from 30000000.
    serve(game, "FengmoguReward", "Button_15");
    CHECK(game.role.map == MapID::wc);
    game.wait(0.5); // the role walks on to the NPC

    CHECK(game.text("FengMoGuPanel", "Label_GetExp") == "27000000");
    CHECK(game.text("FengMoGuPanel", "Label_LoseExp") == "3000000");
    serve(game, "FengMoGuPanel", "Button_Submit1");
    // Claiming resets the stored experience, which is what keeps it from being claimed twice.
    CHECK(HeroData::getProp(attr_jyfb_exp) == 0);
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
}

TEST_CASE("a fengmogu run that has earned more than usual has lost no experience") {
    Game game;
    // More than the 30000000 that the case above shows as the full amount, so a plain difference
    // would be negative; the label must stop at 0.
    setProp(attr_jyfb_exp, 31'000'000);
    game.reach("FengMoGuPanel");
    CHECK(game.text("FengMoGuPanel", "Label_LoseExp") == "0");
}

TEST_CASE("the first fengmogu claim, led by the guide, shows fixed amounts and hides the paid options") {
    Game game;
    // The stored experience is only 100, which makes it clear that the 3500000 shown is a fixed
    // amount and not a multiple of it.
    setProps({{attr_jyfb_exp, 100}, {attr_player_first_lib, 0}});
    game.reach("FengMoGuPanel");
    CHECK(game.text("FengMoGuPanel", "Label_Exp2") == "3500000");
    CHECK_FALSE(game.isShown("FengMoGuPanel", "Button_Submit3"));
}

TEST_CASE("fengmogu earns the same in a run and with one tap, and more at each star") {
    // Starts at 0, so the run without any star must earn something too.
    std::int64_t last = 0;
    for (int star = 0; star <= 5; ++star) {
        CAPTURE(star);
        Game game;
        // The number of runs is reset before both ways of playing, so that they start from the
        // same conditions and only the star differs.
        setProps({{attr_jyfb_star, star}, {attr_jyfb_cnt, 0}});
        game.reach("FengmoguReward");
        const std::int64_t earned = HeroData::getProp(attr_jyfb_exp);
        CHECK(game.text("FengmoguReward", "Label_exp") == std::to_string(earned));
        CHECK(earned > last);
        last = earned;
        // Clears the result of the first way; otherwise the comparison at the end would succeed
        // even if the tap earned nothing.
        setProps({{attr_jyfb_exp, 0}, {attr_jyfb_cnt, 0}});
        game.host.enterMap(MapID::wc);
        game.reach("FengMoGuPanel");
        game.tap("FengMoGuPanel", "Button_onekey");
        serveYes(game);
        CHECK(HeroData::getProp(attr_jyfb_exp) == earned);
    }
}

TEST_CASE("fengmogu's star rises as soon as both the level and the number of runs are reached") {
    Game game;
    setLevel(79);
    // Five runs are already enough for the third star, so only the level is missing: 79 gives 2
    // stars and 80 gives 3.
    setProp(attr_jyfb_cnt, 5);
    for (const auto& [level, star] : {std::pair{79, "2"}, {80, "3"}}) {
        setLevel(level);
        game.reach("FengMoGuPanel");
        game.wait(0.5);
        CHECK(game.text("FengMoGuPanel", "Label_32") == star);
        // The dialog is closed so that the next round opens it anew with the changed level.
        game.host.closeScreens();
    }
}

TEST_CASE("finishing fengmogu with one tap always asks first, and then shows ways to claim or to leave") {
    Game game;
    (*floatPanelBlock)[136] = {};
    game.reach("FengMoGuPanel");
    game.tap("FengMoGuPanel", "Button_onekey");
    serveYes(game);
    // After the question is confirmed the claim is offered, but the player may also close the
    // dialog without claiming.
    CHECK(game.isShown("FengMoGuPanel", "Button_Submit1"));
    game.tap("FengMoGuPanel", "Button_Close");
    CHECK_FALSE(game.isOpen("FengMoGuPanel"));
}

TEST_CASE("fengmogu asks before every paid claim that the VIP level allows") {
    Game game;
    // The table allows the first VIP level claims up to number 5. Button_Submit5 therefore asks
    // and sends its request, while Button_Submit6 gives a note and sends nothing.
    Rows vip("gdVIP", "[1] = { shilianexp = 5 }");
    setProps({{attr_jyfb_exp, 100}, {attr_vip_level, 1}});
    setQuest(QuestProp::line_Main, {1030, QuestProp::state_Finished});
    game.reach("FengMoGuPanel");
    game.tap("FengMoGuPanel", "Button_Submit5");
    CHECK(game.allSent().empty());
    sayYes(game);
    CHECK(game.sent() == functionRequest(FuncProp::jyfb_op, 1, 5));
    game.wait(10);

    game.reach("FengMoGuPanel");
    game.tap("FengMoGuPanel", "Button_Submit6");
    CHECK(game.takeNotes() == Texts{"VIP等级不足"});
    CHECK(game.allSent().empty());
}

TEST_CASE("the sky tower's Go button works again after every refusal, and a ticket lets the player in") {
    Game game;
    const char* dialog = "lingxiaotaPanel";
    game.reach(dialog);
    game.tap(dialog, "Button_go");
    // The second tap comes before any reply and must not send another request.
    game.tap(dialog, "Button_go");
    CHECK(game.sent() == Message(Network::MsgClickNPCFunctionScriptRequest).int32(11134).int32(1));
    // A refusal for the level has to free the button again, but it must not offer the shop, since
    // a ticket wouldn't help.
    g_dispatcherEvent("msg_finish", "HandleMessageClickNPCFunctionScriptResponse", "",
                      {Error::NotEnoughLevel});
    CHECK_FALSE(askedFor("ShopPanel"));

    // Now the host replies, and as the role has no ticket, the refusal leads to the shop. That
    // this request goes out at all shows that the earlier refusal freed the button.
    serve(game, dialog, "Button_go");
    CHECK(askedFor("ShopPanel"));
    if (Screen* shop = game.host.screen("ShopPanel")) shop->close();
    // The open dialog counts the new ticket at once, and the same button then leads to map 1304.
    game.give(51044);
    CHECK(game.text(dialog, "Label_count") == "1");
    serve(game, dialog, "Button_go");
    CHECK(game.role.map == 1304);
}

TEST_CASE("the number of rebirths decides the floor of the rebirth temple and of the demon tower") {
    // The two buildings use different steps: 2 rebirths still mean the first temple floor but
    // already the second tower floor, and 10 and 15 share temple floor 4 while the tower goes from
    // 6 to 7.
    for (const auto [rebirths, temple, tower] :
         {std::array{0, 1, 1}, {2, 1, 2}, {3, 2, 3}, {10, 4, 6}, {15, 4, 7}}) {
        Game game;
        setProp(attr_reborn, rebirths);
        if (rebirths) game.give(51035);
        Screen& dialog = game.reach("zhuanshengshendianPanel");
        // Done twice, because the button must be blocked after each tap and freed by each refusal,
        // not just the first time.
        for (int refusals = 0; refusals < 2; ++refusals) {
            game.tap("zhuanshengshendianPanel", "Button_go");
            game.tap("zhuanshengshendianPanel", "Button_go");
            CHECK(game.sent() == functionRequest(FuncProp::enter_zssd, temple));
            game.refuse(FuncProp::enter_zssd, Error::NotEnoughLevel);
        }
        CHECK_FALSE(askedFor("ShopPanel"));
        // This refusal opens the shop, unlike the one for the level in the loop above.
        game.refuse(FuncProp::enter_zssd, 19154);
        REQUIRE(game.isOpen("ShopPanel"));
        game.host.screen("ShopPanel")->close();
        dialog.close();
        game.reach("TipsWanMoTaPanel");
        // Exactly one of the eight floors may be usable; lower floors are closed to the role as
        // well as higher ones.
        for (int floor = 1; floor <= 8; ++floor)
            CHECK(game.widget<Button>("TipsWanMoTaPanel", format("Button_ex%d", floor)).isTouchable() ==
                  (floor == tower));
    }
}

TEST_CASE("the palace lists living bosses first, and sends the role after the one that is tapped") {
    Game game;
    // The second row is the boss that is dead at the start, because living ones are listed first.
    Node& dead = rowIn(game.reach("Tipsdixia2Panel"), "ListView_30", 2);
    CHECK(textIn(dead, "Label_name") == "地宫尸魔");
    const std::string before = textIn(dead, "Label_time");
    game.wait(2);
    // The texts are compared as characters, which works for a countdown as long as its width stays
    // the same.
    CHECK(textIn(dead, "Label_time") < before);
    game.tap(dead);
    CHECK(game.called("gotoMapKillMonster 137 4331"));
    CHECK(dead.seek("Image_select")->isShown());
    // The mark is removed from outside by this notice, without a tap on the list.
    uiNotify("Tipsdixia2panelSelectboxVisble", "", 0);
    CHECK_FALSE(dead.seek("Image_select")->isShown());

    // Folds the list away. A later message about the bosses refreshes it but must not unfold it.
    game.tap("Tipsdixia2Panel", "Image_31");
    msgChange("HandleMessageSyncWorldBossNotifyEx");
    CHECK_FALSE(game.isShown("Tipsdixia2Panel", "ListView_30"));
}

TEST_CASE("the hunted boss stays marked when the palace lists its bosses again, also in another order") {
    const char* list = "Tipsdixia2Panel";
    Game game;
    game.reach(list);
    game.tap(rowIn(*game.host.screen(list), "ListView_30", 2));
    // Collects the names of all marked rows, so a mark on a wrong row or on two rows is noticed
    // too.
    const auto marked = [&] {
        Texts names;
        for (const NodePtr& row : game.widget<ListView>(list, "ListView_30").items())
            if (row->seek("Image_select")->isShown()) names.push_back(textIn(*row, "Label_name"));
        return names;
    };
    const std::int64_t other = map_instance_get_world_mon_id(4330).num();
    // Changes the other boss, so the list is built from new data and may sort its rows
    // differently. The mark must follow the boss and not the row number.
    gdvorlen::set_sub_data("activity", "world_boss_list_ex", other, "world_boss_state", 0);
    msgChange("HandleMessageSyncWorldBossNotifyEx");
    CHECK(marked() == Texts{"地宫尸魔"});
    // Once the mark has been removed, a new list must not bring it back.
    uiNotify("Tipsdixia2panelSelectboxVisble", "", 0);
    msgChange("HandleMessageSyncWorldBossNotifyEx");
    CHECK(marked().empty());
}

TEST_CASE("each boss of the palace returns when its countdown ends") {
    Game game;
    Screen& list = game.reach("Tipsdixia2Panel");
    // Counts the visible countdowns instead of reading their texts. After 10 seconds both bosses
    // are waiting to return, and after 100 seconds neither is.
    const auto countDowns = [&list] {
        int count = 0;
        for (const int row : {1, 2}) count += rowIn(list, "ListView_30", row).seek("Label_time")->isShown();
        return count;
    };
    game.wait(10);
    CHECK(countDowns() == 2);
    game.wait(90);
    CHECK(countDowns() == 0);
}

TEST_CASE("the dialog of the palace marks the floors for a new level, but keeps the chosen one") {
    const char* dialog = "TipsdixiaPanel";
    Game game;
    setLevel(49);
    game.reach(dialog);
    // Remembers the colour at level 49, when this floor can't be entered. The case needs no fixed
    // colour value, only that it changes at level 75.
    const Colour tooHigh = game.widget<Label>(dialog, "Label_30").colour();
    setLevel(75);
    game.wait(0.1);
    for (const char* need : {"Label_29", "Label_30"})
        CHECK(game.widget<Label>(dialog, need).colour() != tooHigh);
    // The floor was chosen when the dialog opened at level 49. Reaching a higher level recolours
    // the labels but must not move the choice, so the request still names floor 0.
    game.tap(dialog, "Button_go");
    CHECK(game.sent() == functionRequest(FuncProp::GoToDXGD, 0));
}

TEST_CASE("the first floor of the palace lists each of its bosses once") {
    Game game;
    game.reach("TipsdixiaPanel");
    game.tap("TipsdixiaPanel", "Button_15");
    play(game, "TipsdixiaPanel", "Button_go");
    CHECK(columnOf(game, "Tipsdixia2Panel", "ListView_30", "Label_name") == Texts{"地宫蛇后", "地宫尸魔"});
}

TEST_CASE("the constable accepts only whole numbers, and the name's status follows the PK value") {
    Game game;
    const char* dialog = "hongmingbukuaitips";
    setProp(attr_pkvalue, 200);
    game.reach(dialog);
    CHECK(game.text(dialog, "Label_state") == "红名");
    CHECK_FALSE(game.isShown(dialog, "Button_HC"));
    auto& amount = game.widget<TextField>(dialog, "TextField_12");
    // Includes forms that a lenient parser would accept in part or in whole: a fraction, an
    // exponent and a leading space. The last number is 2^63, one more than a signed 64-bit integer
    // can hold.
    for (const char* text : {"", "0", "-3", "1.5", "1e9", " 7", "9223372036854775808"}) {
        amount.setText(text);
        game.tap(dialog, "Button_XH");
        CHECK(game.takeNotes() == Texts{"请输入正确数字"});
    }
    CHECK(game.allSent().empty());
    amount.setText("1");
    serve(game, dialog, "Button_XH");
    // One point less is enough: 200 is a red name, 199 a yellow one. The two labels are joined for
    // a single comparison, and Button_HC appears with the change.
    CHECK(game.text(dialog, "Label_pk") + game.text(dialog, "Label_state") == "199黄名");
    CHECK(game.isShown(dialog, "Button_HC"));
}

TEST_CASE("the constable sells potions, and lets the player leave once the PK value is low enough") {
    Game game;
    const char* dialog = "hongmingbukuaitips";
    setProp(attr_pkvalue, 260);
    game.reach(dialog);
    game.tap(dialog, "Button_YS");
    // Buying and using in one step takes off 100 points, from 260 to 160.
    serve(game, "MinyurbuyPanel", "Button_buy_use");
    game.host.screen("MinyurbuyPanel")->close();
    // With a potion in the bag the button changes from selling to using, and the next tap takes
    // the value to 60 without the purchase window. From there the player can leave.
    game.give(50287);
    game.wait(1.1);
    CHECK(game.text(dialog, "Label_pk") == "160");
    CHECK(game.text(dialog, "Label_170") == "使用");
    serve(game, dialog, "Button_YS");
    game.wait(1);
    CHECK(game.text(dialog, "Label_pk") == "60");
    serve(game, dialog, "Button_HC");
    CHECK_FALSE(game.isOpen(dialog));
}

TEST_CASE("a red packet shows only the result or the refusal of its own grab") {
    Game game;
    // Opens a page and keeps a NodeRef to it, which turns false when the page has gone. Several
    // pages are open at the same time and all have the same name, so they can't be told apart by
    // name.
    const auto announce = [&](int packet) {
        return NodeRef<Screen>(*game.open("PaodianRedBagPanel", packet, 0, 88, "甲"));
    };
    const auto untouched = announce(1), first = announce(2);
    game.tap(*first->seek("Button_grab"));
    const auto second = announce(3);
    // The result doesn't say which packet it belongs to. It must reach the page that sent the
    // grab, although another page has been opened on top since.
    notifyFunction(FuncProp::pd_send_grab_result, 0, 11);
    game.succeed(FuncProp::pd_grab_red);
    game.tap(*second->seek("Button_grab"));
    notifyFunction(FuncProp::pd_send_grab_result, 0, 22);
    game.succeed(FuncProp::pd_grab_red);
    // The joined texts show 11 on the first page, 22 on the second and nothing on the page that
    // was not tapped.
    CHECK(textIn(*first, "Label_gold") + textIn(*second, "Label_gold") + textIn(*untouched, "Label_gold") ==
          "1122");

    game.tap(*second->seek("Button_grab"));
    game.refuse(FuncProp::pd_grab_red, Refused::AlreadyClaimed);
    CHECK_FALSE(second);
    // The extra parentheses are needed because the test macro can't take an expression with &&
    // apart.
    CHECK((first && untouched));
}

TEST_CASE("red packets get their results and refusals in the order in which they were grabbed") {
    Game game;
    int packet = 0;
    const auto grab = [&] {
        const NodeRef<Screen> page(*game.open("PaodianRedBagPanel", ++packet, 0, 88, "甲"));
        game.tap(*page->seek("Button_grab"));
        return page;
    };
    // A successful answer has two parts, the amount and the reply to the request, and both are
    // needed to finish a grab.
    const auto give = [&](int amount) {
        notifyFunction(FuncProp::pd_send_grab_result, 0, amount);
        game.succeed(FuncProp::pd_grab_red);
    };
    grab()->close(); // never gets an answer
    // After this time the unanswered grab no longer waits, so the following answer isn't counted
    // as its own.
    game.wait(10.5);
    grab()->close(); // gets its answer while no page is open
    give(5);
    // A closed page still holds its place in the queue. The 7 given below belongs to it, and only
    // then does 11 reach the first open page.
    grab()->close(); // the next answer belongs to this one

    const auto first = grab(), refused = grab(), last = grab();
    give(7);
    give(11);
    // The refusal is the third answer and so closes the second of the three open pages, leaving
    // the others alone.
    game.refuse(FuncProp::pd_grab_red, Refused::AlreadyClaimed);
    REQUIRE((first && last));
    CHECK_FALSE(refused);
    // Removes the requests sent so far, so that the next check sees only what the repeated tap
    // sends.
    game.allSent();
    game.tap(*last->seek("Button_grab"));
    CHECK(game.allSent().empty()); // the answers to the other pages don't enable it again
    // Here the reply comes before the amount, the other way round than in give, and the amount
    // must still arrive on the right page.
    game.succeed(FuncProp::pd_grab_red);
    notifyFunction(FuncProp::pd_send_grab_result, 0, 22);
    CHECK(textIn(*first, "Label_gold") == "11");
    CHECK(textIn(*last, "Label_gold") == "22");
}

TEST_CASE("timed notices close by themselves, and can open again") {
    // Each notice is checked half a second before and half a second after its time. The 4 seconds
    // of wpprotectpanel come from the scene property set below.
    for (const auto& [notice, seconds] :
         {std::pair{"activityclosetip", 3}, {"bhshfinal", 5}, {"wpprotectpanel", 4}}) {
        Game game;
        setSceneProp(SceneProp::wmt_drop_remain_time, 4);
        game.open(notice);
        game.wait(seconds - 0.5);
        CHECK(game.isOpen(notice));
        game.wait(1);
        CHECK_FALSE(game.isOpen(notice));
        // Only bhshfinal, the one that lasts 5 seconds, sends the role back to the normal map when
        // it closes.
        CHECK(game.called("backToNormalMap") == (seconds == 5));
        CHECK(game.open(notice));
    }
}

TEST_CASE("a guard is placed only when its type and its position are chosen") {
    Game game;
    const char* choice = "TowerDefenceSelectUnitPanel";
    // The first round has no target and the second aims at 77. In both, the first press of OK has
    // no type chosen and only gives a note, which leaves the window open.
    for (const int marker : {0, 77}) {
        aimAt(marker);
        game.open(choice);
        game.tap(choice, "Button_OK");
        // Tapping the same box twice must keep it chosen rather than switch it off. The choice of
        // the last box also replaces the first one, so the request carries type 3.
        for (const char* box : {"CheckBox_GongJianShou", "CheckBox_FaShi", "CheckBox_FaShi"})
            game.tap(choice, box);
        game.tap(choice, "Button_OK");
        CHECK_FALSE(game.isOpen(choice));
    }
    CHECK(game.sent() == functionRequest(44, 3, 77));
    CHECK(game.takeNotes() == Texts{"请选择一个选项", "没有选目标点，不可放置", "请选择一个选项"});
}

TEST_CASE("the dominate road's tip claims the first stage reward that is still waiting") {
    // The first reward not yet claimed has the number claimed + 1. For 9 that is 10, chapter 1
    // stage 10; for 11 it is 12, chapter 2 stage 2. If nothing is waiting, the tip falls back to
    // chapter 1 stage 1.
    for (const auto [cleared, claimed, chapter, stage] :
         {std::array{10, 9, 1, 10}, {15, 11, 2, 2}, {5, 5, 1, 1}}) {
        Game game;
        setCounter({EID::zzzl}, cleared);
        for (int number = 1; number <= claimed; ++number)
            setCounter({RoadStage::ofNumber(number).event(), 'z'}, 1);
        // With a reward waiting, the quest line itself must bring up the tip. Otherwise it is
        // opened directly, to see what the button does without one.
        if (claimed < cleared)
            g_special_quest_handle(QuestProp::line_zzzZX);
        else
            openScreen("TianGuanzxTips");
        game.tap("TianGuanzxTips", "Button_11");
        CHECK(game.sent() == functionRequest(FuncProp::get_zzzl_gift, 3, chapter, stage));
        // Even a refusal closes the tip.
        game.refuse(FuncProp::get_zzzl_gift, Refused::AlreadyClaimed);
        CHECK_FALSE(game.isOpen("TianGuanzxTips"));
    }
}

TEST_CASE("the hint on how to stop appears for automatic walking and fighting only") {
    for (const auto& [doing, toasts] :
         {std::pair{1, Texts{"再次点击地面停止寻路!"}}, {2, {"再次点击地面停止挂机!"}}, {3, {}}}) {
        Game game;
        // Opened twice, because the screen only produces its toast and doesn't stay, so the second
        // opening must work like the first.
        for (int time = 1; time <= 2; ++time) {
            game.open("stopmovetip", doing);
            CHECK(game.takeNotes() == toasts);
            CHECK_FALSE(game.isOpen("stopmovetip"));
        }
    }
}

TEST_CASE("every material instance of the list can be cleared") {
    for (const int event : {1141, 1142, 1140, 1038}) {
        CAPTURE(event);
        Game game;
        enterEvent(event);
        // Clearing takes 6 seconds in the sample, so 5.5 is just before and 6.5 just after it.
        game.wait(5.5);
        CHECK_FALSE(game.isShown("cailiaotips", "Image_94"));
        game.wait(1);
        CHECK(game.isShown("cailiaotips", "Image_94"));
        CHECK(game.isShown("cailiaotips", "Image_icon1"));
    }
}

TEST_CASE("the field battle ranks only players with a score, and its dialog leads to the shop") {
    Game game;
    game.reach("YezhanlxPanel");
    serve(game, "YezhanlxPanel", "Button_shop");
    REQUIRE(game.isOpen("YzlxShopPanel"));
    game.host.screen("YzlxShopPanel")->close();
    serve(game, "YezhanlxPanel", "Button_go");

    const char* board = "yzlxTipsPanel";
    // A score of 0 takes the second player off the list. Seven rows remain, and the next player
    // keeps rank 3 although the row is now the second.
    setSceneProp(SceneProp::yzlxc_rank_score_start + 1, 0);
    CHECK(game.widget<ListView>(board, "ListView_77").items().size() == 7);
    CHECK(textIn(rowIn(*game.host.screen(board), "ListView_77", 2), "Label_rank") == "3.");
    setProp(yzlxc_my_rank, 2);
    game.wait(1.1);
    Node& own = game.widget<Panel>(board, "Image_15");
    // This is the rank "2." followed by the score "5", not a decimal number.
    CHECK(textIn(own, "Label_rank") + textIn(own, "Label_harm") == "2.5");
    CHECK(dynamic_cast<Label&>(*own.seek("Label_name")).colour() == Colour{211, 85, 210});

    auto& list = game.widget<ListView>(board, "ListView_77");
    list.scrollTo(list.range());
    const Point seen = list.offset();
    // Makes sure that the list can scroll at all; otherwise an unchanged position would prove
    // nothing.
    REQUIRE(seen.y > 0);
    setProp(yzlxc_my_rank, 3);
    // The leader's score keeps changing while the player looks at the end of the list. The updates
    // must not move the list, but the player's own rank still has to follow.
    for (int blow = 1; blow <= 4; ++blow) {
        setSceneProp(SceneProp::yzlxc_rank_score_start, 100 + blow);
        game.wait(0.5);
    }
    CHECK(list.offset() == seen);
    CHECK(textIn(own, "Label_rank") == "3.");
}

TEST_CASE("the maze marks portals that were taken before, and claiming its reward unlocks the exit") {
    Game game;
    game.reach("Szmgautopath").close();
    // Written before the display is loaded again, as if the portal had been taken on an earlier
    // visit. The mark is an extra child of the second button, hence the comparison with the
    // unmarked first one.
    sharedState->tSzmgEnterPortal.portals = {{1, 2}};
    game.attach(loadScene("Szmgautopath"));
    CHECK(game.widget<Button>("Szmgautopath", "Button_2").children().size() ==
          game.widget<Button>("Szmgautopath", "Button_1").children().size() + 1);
    game.tap("Szmgautopath", "Button_2");
    game.wait(20);
    CHECK(game.role.cell.x == 36);
    game.host.screen("Szmgautopath")->close();

    const char* dialog = "ShiZiMiGongenterTips";
    game.reach(dialog);
    // The exit is locked until the reward is claimed with the other button, which then locks
    // itself.
    CHECK_FALSE(game.widget<Button>(dialog, "Button_down1").isTouchable());
    serve(game, dialog, "Button_down2");
    CHECK_FALSE(game.widget<Button>(dialog, "Button_down2").isTouchable());
    serve(game, dialog, "Button_down1");
    CHECK_FALSE(game.isOpen(dialog));
}

TEST_CASE("finishing the tower climb with one tap needs the third privilege, and works up to the top floor") {
    Game game;
    const char* dialog = "YCTTPanel";
    game.reach(dialog);
    CHECK_FALSE(game.isShown(dialog, "Button_OneKey"));
    // The dialog is closed and reached again so that it is built with the privilege in place.
    game.tap(dialog, "Button_Close");
    setProp(attr_privilege_3_expire_time, privilegeDay());
    game.reach(dialog);
    // Each tap clears one floor. The colour tells whether the role meets the requirement of the
    // floor now shown: green for the second, red for the third.
    for (const auto& [floor, colour] : {std::pair{"2层", Colour{0, 255, 0}}, {"3层", {255, 0, 0}}}) {
        serve(game, dialog, "Button_OneKey");
        CHECK(game.text(dialog, "Label_Floor") == floor);
        CHECK(game.widget<Label>(dialog, "Label_Level").colour() == colour);
    }
    // Three rebirths satisfy the third floor. It is the last one, so the dialog reports the end of
    // the climb and has no reward left to list.
    setProp(attr_reborn, 3);
    serve(game, dialog, "Button_OneKey");
    CHECK(game.text(dialog, "Label_Floor") == "已通关");
    CHECK(game.widget<ListView>(dialog, "ListView_Reward").items().empty());
}

TEST_CASE("the tortoise island shows time and points on its first floor, and bosses on its second") {
    Game game;
    const char* display = "TortoiseLeftTipsMainPanel";
    game.reach("TipsTortoiseIslandPanel");
    game.tap("TipsTortoiseIslandPanel", "Button_shop");
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    REQUIRE(game.isOpen("TortoiseShopPanel"));
    game.host.screen("TortoiseShopPanel")->close();

    game.reach("TipsTortoiseIslandPanel");
    game.host.answers = true;
    game.tap("TipsTortoiseIslandPanel", "Button_go");
    game.wait(0.4);
    game.host.answers = false;
    // The display is already open but has no end time yet, which it shows as dashes instead of a
    // wrong time.
    CHECK(game.text(display, "bz_time_0") == "--:--:--");
    game.wait(9.2);
    CHECK(game.text(display, "bz_time_0").starts_with("00:29:5"));
    CHECK(game.text(display, "Label_points") == "910");
    CHECK(shows(game, display, gdItems[51047]["name"].text())); // the ticket for the second floor
    game.reach("TipsTortoiseIslandPanel1");
    serve(game, "TipsTortoiseIslandPanel1", "Button_go_0");
    game.wait(9);
    // The texts are "1/1" and "0/1" joined together: the first boss is dead and the second still
    // lives, which is why the tap goes to the second.
    CHECK(game.text(display, "Label_boss1") + game.text(display, "Label_boss2") == "1/10/1");
    game.tap(display, "Image_boss2");
    CHECK(game.called("gotoMapKillMonster 1308 2516"));
    serve(game, display, "Button_exit");
    CHECK_FALSE(game.isOpen(display));
}

TEST_CASE("the palace's tip leads to the personal bosses and to the special gift") {
    for (const auto& [button, page] :
         {std::pair{"Button_2", "BossInnerPanel"}, {"Button_3", "OS_tehuiPanel"}}) {
        Game game;
        game.open("Tipsdixia1Panel");
        game.tap("Tipsdixia1Panel", button);
        game.wait(0.5);
        CHECK(game.isOpen(page));
    }
}

TEST_CASE("the entries follow the event of the demon tower, and the packs that are left at the palace") {
    // Changes only the stored state of the event, to which the open dialog has to react by itself.
    const auto begin = [](Game&) {
        gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::wmt), 1);
    };
    const auto buyAll = [](Game& game) {
        // Marks every pack as taken; the button for the gift must stay as long as one is left.
        for (int pack = 1; pack <= packCount; ++pack) setProp(packProperty(pack), -1);
        game.wait(1);
    };
    checkFollows({{"TipsWanMoTaPanel", "Button_ex8", "disabled", begin, "usable"},
                  {"Tipsdixia1Panel", "Button_3", "usable", buyAll, "hidden"}},
                 [](Game&) {
                     // Both rows start from this state, with the event not running and the main
                     // quests done.
                     setQuest(QuestProp::line_Main, {lastMainQuest, QuestProp::state_Submited});
                     gdvorlen::set_data("activity", "event_state_" + std::to_string(EID::wmt), 0);
                 });
}

TEST_CASE("the question about leaving the guild's defence covers the buttons that buy inspirations") {
    Game game;
    game.reach("LeaderBoardPanel");
    game.tap("LeaderBoardPanel", "Button_se");
    // The buttons lie under the question about leaving. A tap at their place must not get through
    // to them and buy something.
    for (const char* button : {"Button_1", "Button_2"}) tapTimes(1, 0.5, game, "inspirepanel", button);
    CHECK(game.allSent().empty());
}

TEST_CASE("an inspiration is bought for the event in which its buttons were shown") {
    Game game;
    game.reach("inspirepanel");
    // The role leaves the event while the buttons are still on the screen. The request must name
    // the event remembered from when they appeared, not the current 0.
    setProp(attr_event_in, 0);
    game.tap("inspirepanel", "Button_2");
    CHECK(game.sent() == functionRequest(FuncProp::word_boss_inspire, 1, EID::bhsh));
}

TEST_CASE("an item bought in tower defence is used at once, and the reward can be claimed up to sevenfold") {
    Game game;
    game.reach("TowerDefencePanel");
    game.tap("TowerDefencePanel", "Button_Tower2");
    sayYes(game);
    CHECK(game.sent() == Message(Network::MsgBuyItemInShopRequest).int32(2).int32(50035).int32(1));
    const ItemPtr bought = game.give(50035);
    // The use request names the very item that arrived, by its own number, and one piece of it.
    const auto use = Message(Network::MsgItemOperationRequestUse).int64(bought->iid).int32(50035).int16(1);
    CHECK(game.sent() == use);
    game.give(50035); // a second one arrives before the first one has been used
    // The second arrival sends the same request once more, so the later item isn't forgotten while
    // the first is pending.
    CHECK(game.sent() == use);
    game.take(50035);
    // A different item must not be used by itself, even in the same screen.
    game.give(50017);
    CHECK(game.allSent().empty());

    const char* exit = "TowerDefenceExitPanel";
    // One wave with 2 monsters, so the full amount is twice the value for the level: 2 * 10 at
    // level 50, 2 * 20 at 51, 2 * 50 at 70 and 2 * 60 at 71. Level 34 gets 120 as well.
    Rows waves("gdExpMapInfo",
               "[1] = { monster = { { cnt = 2, exp1 = 10, exp2 = 20, exp5 = 50, exp6 = 60 } } }");
    setProp(attr_tafang_exp, 5);
    for (const auto [level, all] : {std::pair{34, 120}, {50, 20}, {51, 40}, {70, 100}, {71, 120}}) {
        gdvorlen::set_data("hero", "level", level);
        game.attach(loadScene(exit));
        // What is lost is the full amount less the 5 already earned. The fourth offer is seven
        // times the 5, which gives 35.
        CHECK(game.text(exit, "Label_LostExpValue") == std::to_string(all - 5));
        CHECK(game.text(exit, "Label_ExpValue4") == "35");
        game.tap(exit, "Button_Get4");
        CHECK(game.sent() == functionRequest(44, 4, 4));
        game.succeed(44);
        CHECK_FALSE(game.isOpen(exit));
    }
}

TEST_CASE("the success screen waits for the player, and the failure screen leaves after 15 seconds") {
    Game game;
    game.reach("SuccessPanel");
    CHECK(game.text("SuccessPanel", "Label_Time") == "00:01:35");
    CHECK(game.widget<Image>("SuccessPanel", "Image_Evalution").picture().ends_with("word_ss.png"));
    // A tap beside the window must leave the success screen open; only its own button ends it.
    game.tapOutside();
    serve(game, "SuccessPanel", "Button_Quit");
    CHECK_FALSE(game.isOpen("SuccessPanel"));

    game.reach("FailedPanel");
    // With 0.8 seconds left the label still says 1, as started seconds are rounded up. After 15.7
    // seconds in all the screen has gone.
    game.wait(14.2);
    CHECK(game.text("FailedPanel", "Label_Time") == "倒计时:1秒");
    game.wait(1.5);
    CHECK_FALSE(game.isOpen("FailedPanel"));
}

TEST_CASE("the big count-down follows the core's clock") {
    Game game;
    game.wait(0.5);
    game.open("TimeCountDownPanel", 3);
    // The first number stays for a full second: 3 is still shown one second after opening and 2
    // after two seconds. After the third the panel closes.
    for (const char* shown : {"3", "2"}) {
        game.wait(1);
        CHECK(game.text("TimeCountDownPanel", "Label_time_num") == shown);
    }
    game.wait(1);
    CHECK_FALSE(game.isOpen("TimeCountDownPanel"));
}
