/*
 * Checks the guides that lead a player with a frame and a text board: what starts them, which
 * steps they show, how they treat other windows and how they end. Most tests put small guides of
 * their own into gdGuide with Rows, start one by name or through a game event, and read the result
 * with getGuideData. A guide that is finished may start a quest through the core, but one that is
 * cut short may not. The last tests cover the window that offers a new skill book and uses it by
 * itself after a while.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/items.h"
#include "host/core/payment.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "logic/events/activity_catalogue.h"
#include "logic/guide/guide.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "value/change_table.h"
#include "value/text.h"

using guidehelper::getGuideData;
using namespace QuestProp;

namespace {

// The name is empty when no guide runs, which is what the checks against "" rely on.
std::string running() { return getGuideData("guide_name").text(); }
// This raises the event of a confirming touch without touching the stage, so it can also be sent
// when no guide is shown.
void confirm() { raiseWithZeros("lgc_guide", "GuidePanel::ccTouchBegan", "", "Yes"); }

// The text of a step is by default the name of its guide, so "arrow_note" tells which guide a step
// was taken from. The closing comma lets several results be joined into the rows of one table.
std::string guide(const std::string& name, const std::string& note = "") {
    const std::string step =
        format("{ x = 400, y = 200, width = 100, height = 50, dir = 0, guide_type = 0, desc = '%s' }",
               note.empty() ? name : note);
    return format("%s = { %s, %s },", name, step, step);
}

} // namespace

TEST_CASE("handing in a quest starts its guide, which leads through the new function and then closes") {
    Game game;
    game.host.answers = true;
    game.host.touchNpc(2000);
    game.wait(0.4);
    // The quest is handed in by a message instead of a button, and the panel that was opened by
    // touching the NPC has to close by itself.
    Networks::SendMessage(Message(Network::MsgQuestSubmitRequest).int16(line_Main).int16(1));
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
    game.tapOutside(); // too early to close it
    game.wait(2);
    game.tap("NewFunctionPrePanel", "Panel_Black");
    game.wait(1.1);
    // After 1.1 seconds the panel is still open and its icon stands here; half a second later it
    // must be gone.
    CHECK(game.widget<Image>("NewFunctionPrePanel", "Image_Icon").position() == Point{980, 317});
    game.wait(0.5);
    CHECK_FALSE(game.isOpen("NewFunctionPrePanel"));
    way::tap("guide_frame")(game.host);
    CHECK(game.isOpen("ForgeButtonPanel"));
    CHECK(getGuideData("arrow_note") == "看完后点此关闭");
    game.wait(0.5);
    // This second tap on the frame closes the forge and finishes the guide, so its layer
    // disappears and the core is asked to start quest 1030.
    way::tap("guide_frame")(game.host);
    game.wait(0.5);
    CHECK_FALSE(game.isOpen("ForgeButtonPanel"));
    CHECK_FALSE(game.host.stage.root().seek("GuidePanel"));
    CHECK(game.called("guide:startQuest 1030"));
}

TEST_CASE("a guide's frame is hidden while another window covers its target") {
    Game game;
    const Rows rows("gdGuide",
                    "g = { { x = 952, y = 300, width = 56, height = 34, dir = 3, guide_type = 0 } }");
    g_show_new_funcguide_start("g");
    game.wait(0.5);
    way::tap("function19")(game.host);
    game.wait(0.5);
    // The tap throws because the frame can't be reached, which is the sign that it is hidden. The
    // guide itself goes on: once the bag is closed the frame can be tapped again, and since this
    // guide has a single step, that tap finishes it.
    CHECK_THROWS(way::tap("guide_frame")(game.host));
    game.tap("BagMainPanel", "Button_Close");
    game.wait(0.5);
    way::tap("guide_frame")(game.host);
    CHECK(running() == "");
}

TEST_CASE("a guide closes the windows that cover its target, but none that the player still needs") {
    // The flag says whether the window must still be open right after the guide starts. No frame
    // passes before the check, so the others have to be closed within the start itself.
    const std::pair<const char*, bool> cases[] = {{"ShopPanel", false},
                                                  {"TreasureHuntPanel", false},
                                                  {"DominateRoadPanel", false},
                                                  {"DeadPanel", true},
                                                  {"SystemGift", true},
                                                  {"NewSkillPanel", true},
                                                  {"HeroloadingPanel", true},
                                                  {"Actstdbprogresspanel", true},
                                                  {"VIPExperienceCardPanel", false},
                                                  {"CangQiongDaoLoadingPanel", false}};
    for (const auto& [screen, stays] : cases) {
        CAPTURE(std::string(screen));
        Game game;
        const Rows rows("gdGuide", guide("g"));
        game.reach(screen);
        g_show_new_funcguide_start("g");
        CHECK(game.isOpen(screen) == stays);
    }
}

TEST_CASE("a guide's text board is placed beside the frame for each direction and type") {
    // The target covers x 400 to 500 and y 200 to 250, so its centre is 450, 225. Directions 0 and
    // 2 keep the 450 and move y to 200 - 49.5 = 150.5 or 250 + 65.5 = 315.5. Direction 1 with type
    // 1 puts x at 500 + 106 = 606, and direction 3 at 400 - 122 = 278. Direction 7 leaves the
    // board at the centre.
    const struct {
        int dir, type;
        double x, y;
        int arrowX, mode;
    } cases[] = {{0, 0, 450, 150.5, 80, 10}, {1, 1, 606, 225, 19, 4},  {2, 3, 450, 315.5, 80, 13},
                 {3, 5, 278, 225, 142, 14},  {1, 5, 232, 242, 19, 14}, {7, 9, 450, 225, 0, 14}};
    // One game serves all the cases, so each start also has to replace the guide that the case
    // before left running.
    Game game;
    for (const auto& one : cases) {
        const Rows rows(
            "gdGuide",
            format("g = { { x = 400, y = 200, width = 100, height = 50, dir = %d, guide_type = %d } }",
                   one.dir, one.type));
        g_show_new_funcguide_start("g");
        CHECK(getGuideData("arrow_board_x") == one.x);
        CHECK(getGuideData("arrow_board_y") == one.y);
        CHECK(getGuideData("arrow_x") == one.arrowX);
        CHECK(getGuideData("guide_type") == one.mode);
    }
}

TEST_CASE("a guide that times out, is skipped or is ended by a change of map starts no quest") {
    // The three ends are running out of time after 31 seconds, the skip button, and entering
    // another map.
    const Step ends[] = {way::wait(31), way::tap("guide_skip"), [](Host& host) { host.enterMap(3); }};
    for (const Step& end : ends) {
        Game game;
        const Rows rows("gdGuide", guide("g"));
        game.host.calls.clear();
        g_show_new_funcguide_start("g");
        CHECK(CommonFunc::getGuideNowState() != 0);
        end(game.host);
        // The confirmation comes after the guide has ended and must not finish it belatedly, which
        // would start quest 1010.
        confirm();
        CHECK(CommonFunc::getGuideNowState() == 0);
        CHECK_FALSE(game.called("guide:startQuest 1010"));
    }
}

TEST_CASE("a guide's steps fit the player's status, and an unneeded guide doesn't stop the running one") {
    Game game;
    const Rows rows("gdGuide", guide("vip_recycling") + guide("vip_recycling2") + guide("no_vip_recycling") +
                                   guide("tgnpc"));
    // At VIP level 2 the guide takes its steps from vip_recycling and then vip_recycling2. At
    // level 1 the same guide begins with the step of no_vip_recycling, although it still runs
    // under the name vip_recycling.
    setProp(EntityProp::attr_vip_level, 2);
    // This makes the server two days old.
    gdvorlen::set_data("activity", "world_begin_time", CommonFunc::getWorldTime() - 2 * 86400);
    g_show_new_funcguide_start("vip_recycling");
    CHECK(getGuideData("arrow_note") == "vip_recycling");
    game.wait(1.1);
    confirm();
    CHECK(getGuideData("arrow_note") == "vip_recycling2");
    setProp(EntityProp::attr_vip_level, 1);
    g_show_new_funcguide_start("vip_recycling");
    CHECK(getGuideData("arrow_note") == "no_vip_recycling");

    // The counter makes tgnpc needless, so the request is ignored and the running guide stays. A
    // name without a row is treated differently: it ends the running guide.
    setCounter({EID::zzzl1, 'y'}, 3);
    g_show_new_funcguide_start("tgnpc");
    CHECK(running() == "vip_recycling");
    g_show_new_funcguide_start("unknown");
    CHECK(running() == "");
}

TEST_CASE("a guide that the player no longer needs doesn't start") {
    // Brings the event's counter up to its get_activity_data_x, at which the guide counts as
    // needless.
    const auto useUp = [](int event) {
        return [event](Host&) { setCounter({event}, get_activity_data_x(event)); };
    };
    const std::pair<const char*, Step> cases[] = {
        {"cultivation_test", useUp(EID::jyfb)},
        {"cultivation_test", useUp(EID::qsgongxun)},
        {"warsoul_transfiguration1",
         [](Host&) {
             HeroData::setSkillExp(470, 0);
             HeroData::setSkillCD(470, 5000);
         }},
        {"warsoul_transfiguration1", [](Host&) { setCompanionProp(EntityProp::attr_hero_sleep, 1); }},
        {"warsoul_transfiguration1", way::in(Situation::NoCompanion)},
        {"personal_boss1", [](Host&) { changeTable(gdQuests, 910, "target_datay", 2); }}};
    for (const auto& [name, makeNeedless] : cases) {
        CAPTURE(name);
        Game game;
        const Rows guides("gdGuide", guide(name)),
            functions("gdFunctionList", "personal_boss1 = { needQuest = 900 }"),
            quests("gdQuests",
                   format("[910] = { type = %d, target_datax = 1, target_datay = 11 }", type_Equip_Lv));
        // The guide is first shown to start with the same rows. Without that, a guide that can't
        // start for some other reason would pass the check below.
        g_show_new_funcguide_start(name);
        CHECK(running() == name);
        // The running guide has to end first, or its name would still be there after the second
        // request.
        raiseWithZeros("lgc_guide", "GuidePanel::onTimeOut");
        makeNeedless(game.host);
        g_show_new_funcguide_start(name);
        CHECK(running() == "");
    }
}

TEST_CASE("entering a map starts its guide, the valley's only once, and none during a store review") {
    // Map 1033 shows its guide on the first entry only and 1028 on both. Map 1027 expects none
    // outside a review, and 1032 none during one.
    const struct {
        int map;
        bool inReview;
        std::string first, second; // the guide after the first and the second entry
    } cases[] = {{1033, false, "ta_fang_enter", ""},
                 {1028, false, "dan_ren_fu_ben_gua_ji", "dan_ren_fu_ben_gua_ji"},
                 {1032, true, "", ""},
                 {1027, false, "", ""}};
    for (const auto& one : cases) {
        CAPTURE(one.map);
        Game game;
        const Rows guides("gdGuide", guide("ta_fang_enter") + guide("dan_ren_fu_ben_gua_ji"));
        till->inReview = one.inReview;
        for (const std::string& expected : {one.first, one.second}) {
            // An entry is played as closing and opening "Game". For map 1033 the second entry
            // expects no guide, so the closing must also have ended the first one.
            raiseWithZeros("ui_close", "Game");
            raiseWithZeros("ui_open", "Game", "", one.map);
            CHECK(running() == expected);
        }
    }
}

TEST_CASE("getting the tutorial's egg asks the core to start its guide") {
    Game game;
    // The item needs its row before it is given. Only the call to the core is checked, not a guide
    // on the screen.
    const Rows items("gdItems", "[38000] = { name = '蛋', cate = 3 }");
    game.give(38000);
    CHECK(game.called("guide:useEgg 38000"));
}

TEST_CASE("talking to an NPC starts the guide that fits the player's quests") {
    // Each of the two cases without a guide differs from the one before it only in the state of
    // the main quest, so that state alone decides. The guides of NPC 52 and NPC 50 come once,
    // while the others that are expected come again with the second talk.
    const struct {
        int npc, mainQuest, mainState, line, state;
        std::string first, second; // the guide after the first and the second talk
    } cases[] = {{12127, 1010, state_Finished, line_Gongxun, state_Available, "gong_xun_ren_wu_refresh_Star2",
                  "gong_xun_ren_wu_refresh_Star2"},
                 {12127, 760, state_Available, line_Gongxun, state_NotFinished, "gong_xun_ren_wu_go",
                  "gong_xun_ren_wu_go"},
                 {12127, 760, state_NotFinished, line_Gongxun, state_NotFinished, "", ""},
                 {52, 1030, state_Available, line_Weiwang, state_Finished, "wei_wang_ren_wu_ti_jiao", ""},
                 {52, 1030, state_NotFinished, line_Weiwang, state_Finished, "", ""},
                 {53, 760, state_NotFinished, line_Gongxun, state_Available, "elite", "elite"},
                 {50, 1010, state_NotFinished, line_Gongxun, state_Available, "feng_mo_gu", ""}};
    for (const auto& one : cases) {
        CAPTURE(one.npc);
        Game game;
        // When no guide is expected, the rows for both candidates are still added. An empty result
        // then means that none was chosen, not that its row was missing.
        const Rows guides("gdGuide", guide(one.first.empty() ? "gong_xun_ren_wu_go" : one.first) +
                                         (one.first.empty() ? guide("wei_wang_ren_wu_ti_jiao") : "")),
            npcs("gdNPCGuideList",
                 "elite = { needGuide = true, needQuest = 760, needNpcID = 53 },"
                 "gong_xun_ren_wu = { needGuide = true, needQuest = 760, needNpcID = 12127 }");
        setQuest(line_Main, {one.mainQuest, one.mainState});
        setQuest(one.line, {2003, one.state});
        for (const std::string& expected : {one.first, one.second}) {
            raiseWithZeros("ui_open", "NPCTalkPanel", "", one.npc);
            CHECK(running() == expected);
            // The guide is ended between the talks, so the second one can't pass with the guide
            // left over from the first.
            raiseWithZeros("lgc_guide", "GuidePanel::onTimeOut");
        }
    }
}

TEST_CASE("the merit board stays open while its guide runs") {
    Game game;
    const Rows guides("gdGuide", guide("gong_xun_ren_wu_refresh_Star2"));
    // The NPC is really visited here, which opens the board. The guide that starts then must not
    // close it, as it does with ShopPanel in an earlier test.
    game.host.goToNpc(12127);
    game.wait(0.5);
    CHECK(game.isOpen("GongXunPanel"));
    CHECK(running() == "gong_xun_ren_wu_refresh_Star2");
}

TEST_CASE("a new skill book is offered, unless the treasure hunt gave it or the skill is already higher") {
    constexpr int book = 50059;
    Game game;
    giveReward({book, 1}, Opcode::Op_Treasure_hunt);
    CHECK_FALSE(game.isOpen("NewSkillPanel"));
    // The book from the treasure hunt is taken away, so the next one is again the only copy.
    game.take(book);
    game.give(book);
    game.host.answers = true;
    // The offer accepts itself: nothing is learned after 4.9 seconds, and by 5.4 the skill is
    // learned and the window closed.
    game.wait(4.9);
    CHECK_FALSE(HeroData::isSkillLearned(181));
    game.wait(0.5);
    CHECK(HeroData::isSkillLearned(181));
    CHECK_FALSE(game.isOpen("NewSkillPanel"));

    game.give(book);
    game.allSent();
    game.tap("NewSkillPanel", "Image_Bkg");
    CHECK(game.allSent().size() == 1);
    game.take(book);
    HeroData::clearSkill(181);
    // Skill 182 is the higher one. With it learned and 181 cleared, the book is no longer offered.
    HeroData::setSkillExp(182, 0);
    game.give(book);
    CHECK_FALSE(game.isOpen("NewSkillPanel"));
}

TEST_CASE("the offer of a skill book closes at once if there is no book") {
    Game game;
    // No book was given, so the page closes before open returns.
    game.open("NewSkillPanel");
    CHECK_FALSE(game.isOpen("NewSkillPanel"));
}

TEST_CASE("an offered skill book is kept if the player has read another copy meanwhile") {
    constexpr int book = 50059;
    for (const bool isAnswered : {true, false}) {
        CAPTURE(isAnswered);
        Game game;
        game.give(book, 2);
        REQUIRE(game.isOpen("NewSkillPanel"));
        game.host.answers = isAnswered;
        // One of the two copies is used outside the window. With an answer the skill is already
        // learned when the offer is tapped, and without one the request is still on its way. In
        // both cases the second copy must stay.
        requestItemUse(Items::getItemIID(book));
        game.wait(0.5);
        // This drops the request for the first copy, so only one caused by the tap could be found
        // below.
        game.allSent();
        game.tap("NewSkillPanel", "Image_Bkg");
        CHECK(game.allSent().empty());
        CHECK_FALSE(game.isOpen("NewSkillPanel"));
    }
}
