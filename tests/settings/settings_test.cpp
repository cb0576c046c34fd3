/*
 * Drives the settings screens by taps and checks four results: the boxes on screen, the values
 * saved for the current role, the calls to the core and the messages to the server. Some settings
 * are stored locally at once, others are sent and taken back if the server refuses or stays
 * silent, and the pet's are sent when their page closes. The last tests cover role deletion and
 * the developer tools.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/drag_node.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "logic/client/test_script.h"
#include "logic/client/user_data.h"
#include "logic/events/festival_events.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/text.h"

using namespace VLUserData;

namespace {

constexpr char hub[] = "SettingMainPanel", base[] = "SettingBasePanel", protect[] = "SettingProtectPanel",
               hangUp[] = "SettingGuajiPanel";

// Reads through the current role's id, so a test that changes the role would look at other
// settings.
std::int64_t saved(const Key& key) { return UserData::getSubData(HeroData::getPID(), key).num(); }
void save(const Key& key, int value) { UserData::setSubData(HeroData::getPID(), key, value); }

// The state of numbered check boxes, such as "0110".
std::string ticks(Game& game, const char* screen, const char* boxes, int count) {
    // Boxes are numbered from 1, so the first character belongs to box 1.
    std::string all;
    for (int i = 1; i <= count; ++i)
        all += game.widget<CheckBox>(screen, format(boxes, i)).isTicked() ? '1' : '0';
    return all;
}

} // namespace

TEST_CASE("a tap on a setting's text toggles it, and the settings survive a restart") {
    {
        Game game;
        game.reach(hub);
        CHECK(game.text(base, "Label_pid") == "玩家ID:100860017");
        CHECK(ticks(game, base, "CheckBox_Left%d", 7) == "0000100");
        // Each tap flips its own row, whether it hits the text or the box: rows 1 and 3 go on and
        // row 5, the one that was on, goes off. The row on the right is the one that sends the
        // message checked below.
        for (const char* row : {"Label_Base1", "CheckBox_Left3", "Label_Base5", "Label_Baseright1"})
            game.tap(base, row);
        CHECK(ticks(game, base, "CheckBox_Left%d", 7) == "1010000");
        CHECK(ticks(game, base, "CheckBox_Right%d", 5) == "10111");
        CHECK(game.called("initControlPanel"));
        CHECK(game.sent() ==
              Message(Network::MsgFuncDataOperatorRequest).int16(2).int64(301).int64(1).int64(0));
    }
    // No role or setting is prepared again here, so the values below come from what the first game
    // stored. Muting the music must not mute the effects.
    Host restarted;
    CHECK(CommonFunc::isSilent());
    CHECK_FALSE(CommonFunc::isEffectSilent());
    CHECK(saved(CONTROL_OFF) == 1);
    CHECK(saved(SHOW_BAGWARM) == 0);
}

TEST_CASE("a setting that the server refuses is unticked again and can be retried") {
    Game game;
    game.reach(hub);
    // The second round shows that a refusal also ends the pending state; otherwise the next tap
    // would send nothing.
    for (int time = 0; time < 2; ++time) {
        game.tap(base, "CheckBox_Right1");
        CHECK(game.sent() == functionRequest(FuncProp::player_setting, 301, 1));
        game.refuse(FuncProp::player_setting, Error::NotEnoughLevel);
        CHECK_FALSE(game.widget<CheckBox>(base, "CheckBox_Right1").isTicked());
    }
}

TEST_CASE("a setting is unticked again if the server doesn't answer") {
    Game game;
    game.reach(hub);
    game.tap(base, "CheckBox_Right1");
    // Silence is treated like a refusal after a time limit, which must have run out by now.
    game.wait(11);
    CHECK_FALSE(game.widget<CheckBox>(base, "CheckBox_Right1").isTicked());
}

TEST_CASE("the refusal of one setting doesn't affect another one that is still pending") {
    Game game;
    game.reach(hub);
    game.tap(base, "CheckBox_Right1");
    game.tap(base, "CheckBox_Right2");
    // A refusal names the function and the error but not the setting, so it is matched to the
    // pending taps in their order: the first one unticks box 1 and the second box 2.
    game.refuse(FuncProp::player_setting, Error::NotEnoughLevel);
    CHECK(ticks(game, base, "CheckBox_Right%d", 2) == "01");
    game.refuse(FuncProp::player_setting, Error::NotEnoughLevel);
    CHECK(ticks(game, base, "CheckBox_Right%d", 2) == "00");
}

TEST_CASE("during the contest the third tab refuses taps, but the hub can still open on it") {
    Game game;
    setProp(EntityProp::attr_event_in, EID::txdy);
    game.open(hub, 0, 4);
    // The tap is what gets refused, and the current page stays. Opening the hub with 3 as its last
    // argument leads to the same page without that check.
    game.tap(hub, "Button_left3");
    CHECK(game.isOpen(base));
    CHECK(game.takeNotes() == std::vector<std::string>{"天下第一活动期间禁止使用屏蔽功能！"});
    game.tap(hub, "Button_close");
    game.open(hub, 0, 3);
    CHECK(game.isOpen("SettingShieldPanel"));
}

TEST_CASE("on a cross server only quitting works, and other attempts mark the festival pages as new again") {
    Game game;
    game.reach(base);
    game.enterCrossServer();
    // Cleared first, so that the refused tap can be seen to set it again.
    unviewedPages->g_d_os_Summer_Cj = false;
    game.tap(base, "Button_down3");
    CHECK(game.takeNotes() == std::vector<std::string>{"跨服期间无法进行此操作!"});
    CHECK(unviewedPages->g_d_os_Summer_Cj);
    game.tap(base, "Button_down2");
    // Quitting asks for confirmation, so nothing happens before this tap.
    way::tap("确定")(game.host);
    game.wait(0.5);
    CHECK(game.called("switchScene 3"));
    CHECK(game.host.hasQuit);
}

TEST_CASE("the auxiliary tab steps its thresholds and level, and passes its settings to the core") {
    Game game;
    // The threshold moves in steps of 10: from 90 up to 100, then round to 10. Stepping down from
    // 10 stays at 10 and doesn't wrap back.
    save("update_functor_101_3", 90);
    save("update_functor_182_3", 0);
    game.reach(protect);
    CHECK(game.text(protect, "Label_num5") == "50%");
    for (const auto& [button, shown] :
         {std::pair{"Button_71", "100%"}, {"Button_71", "10%"}, {"Button_71_0", "10%"}}) {
        game.tap(protect, button);
        CHECK(game.text(protect, "Label_num1") == shown);
    }
    game.tap(protect, "CheckBox_Left1");
    game.tap(protect, "CheckBox_Left3");
    CHECK(game.called("rmvFunctor 101"));
    CHECK(game.called("addFunctor 103"));
    // The value that was reached by the buttons is saved even though its functor has just been
    // removed.
    CHECK(saved("update_functor_101_3") == 10);

    CHECK(game.text(protect, "Label_num") == "1级");
    // The level choices form a ring, unlike the threshold when it steps down: one step below the
    // first is the last, and one step up returns to the first.
    game.tap(protect, "Button_70_0");
    CHECK(game.text(protect, "Label_num") == "2转");
    game.tap(protect, "Button_70");
    CHECK(game.text(protect, "Label_num") == "1级");

    game.tap(protect, "CheckBox_left2");
    // Box 2 needs a skill that the hero lacks, so the choice stays with box 1, and the saved value
    // below confirms it.
    CHECK(ticks(game, protect, "CheckBox_left%d", 2) == "10");
    CHECK(game.takeNotes() == std::vector<std::string>{"没有学习此技能!"});
    CHECK(saved(GUAJISKILL_QUNGONG) == 1);
}

TEST_CASE("each settings screen understands the equipment level that the other one saved") {
    Game game;
    game.reach("SettingequipPanel");
    game.tap("SettingequipPanel", "Image_tou4");
    CHECK(game.text(hangUp, "Label_num") == "60");
    // One key holds two notations: this page saves the level itself, while the auxiliary tab saves
    // the position in its list, 4 for level 60. Each has to convert what the other left, and
    // opening the auxiliary tab already rewrites 60 as 4.
    CHECK(saved(PICKITEM_LEVEL_VALUE) == 60);
    game.host.closeScreens();
    game.reach(protect);
    CHECK(game.text(protect, "Label_num") == "60级");
    CHECK(saved(PICKITEM_LEVEL_VALUE) == 4);
    game.host.closeScreens();
    // Small numbers are read as positions: 4 is level 60 and 6 is level 80, while 7 is past the
    // plain levels and means the first rebirth.
    for (const auto& [index, shown] : {std::pair{4, "60"}, {6, "80"}, {7, "1转"}}) {
        save(PICKITEM_LEVEL_VALUE, index);
        game.attach(loadScene(hangUp));
        CHECK(game.text(hangUp, "Label_num") == shown);
        game.host.closeScreens();
    }
}

TEST_CASE("a mage's two single-target skills exclude each other once both are learned") {
    Game game;
    HeroData::setJob(UserData::CARRER_FS);
    // Experience 0 still counts as learned; what matters is that the skill has an entry. With one
    // of the two skills, the tap below has no effect.
    HeroData::setSkillExp(211, 0);
    game.attach(loadScene(hangUp));
    game.tap(hangUp, "CheckBox_right1");
    CHECK(ticks(game, hangUp, "CheckBox_right%d", 3) == "000");
    HeroData::setSkillExp(232, 0);
    // Two taps on box 3 end with box 1 ticked instead of none, so one of the two skills stays
    // chosen.
    game.tap(hangUp, "CheckBox_right3");
    game.tap(hangUp, "CheckBox_right3");
    CHECK(ticks(game, hangUp, "CheckBox_right%d", 3) == "100");
    game.tap(hangUp, "Label_guaji9");
    CHECK(saved(PICKITEM_EQUIP_ON) == 0);
}

TEST_CASE("a master setting controls its group") {
    Game game;
    SUBCASE("the first setting switches all but the twelfth") {
        const char* screen = "SettingShieldPanel";
        game.reach(screen);
        game.tap(screen, "Label_Shield1");
        CHECK(ticks(game, screen, "CheckBox_%d", 16) == "1111111111101111");
        // Box 12 is ticked by hand before the master goes off, to show that the master neither
        // sets nor clears it.
        game.tap(screen, "CheckBox_12");
        game.tap(screen, "CheckBox_1");
        CHECK(ticks(game, screen, "CheckBox_%d", 16) == "0000000000010000");
    }
    SUBCASE("a column is locked and cleared while its master is off") {
        const char* screen = "SettingBattlePanel";
        game.reach(screen);
        CHECK_FALSE(game.widget<CheckBox>(screen, "CheckBox_Left2").isTouchable());
        // The left master only unlocks its column: box 2 stays empty, and box 3 is on because it
        // is tapped afterwards. Tapped in the other order, it would still have been locked.
        for (const char* box : {"CheckBox_Left1", "CheckBox_Left3", "CheckBox_Right1"}) game.tap(screen, box);
        CHECK(ticks(game, screen, "CheckBox_Left%d", 5) == "10100");
        CHECK(ticks(game, screen, "CheckBox_Right%d", 7) == "1111100");
        CHECK(saved(HIDE_EYE_OPEN) == 1);
        CHECK(game.called("refreshName"));
        // Switching the master off also has to clear the saved values of its column, not just the
        // ticks.
        game.tap(screen, "CheckBox_Left1");
        CHECK(saved(SHOW_MY_SOCIAL_PLAYER) == 0);
    }
}

TEST_CASE("the pet's pick-up settings are sent to the server when their page closes") {
    for (const auto& [page, box] :
         {std::pair{"PetSettingPanel", "CheckBox_2"}, {"SettingTakePanel", "CheckBox_pickitem_35_40_on"}}) {
        Game game;
        game.attach(loadScene(page));
        game.tap(page, box);
        // The tap itself sends nothing; closing the page sends the flags together, as the bits of
        // one number. Both pages give the same number, so the two boxes stand for the same flag.
        CHECK(game.allSent().empty());
        game.host.closeScreens();
        CHECK(game.sent() == Message(Network::MsgSetPetPickSettingRequest).int16(0b11011111111101));
    }
}

TEST_CASE("deleting removes the role that is shown, and nothing if none is shown") {
    const char* screen = "DeleteRolePanel";
    Game game;
    game.reach(screen);
    CHECK(game.text(screen, "Label_Name") == "月下听风");
    CHECK(game.text(screen, "Label_Job") == "法师");
    CHECK(game.text(screen, "Label_Level") == "2转80级");
    game.tap(screen, "Button_Delete");
    game.wait(0.2);
    CHECK(gdvorlen::get_sub_id_vector("login", "player_list") == "100859001|100860017|");

    way::tap("role0")(game.host);
    game.tap(screen, "Button_Close");
    // Two roles are left, at positions 0 and 1, so position 2 has none. The page then shows level
    // 0, and deleting closes it without touching the list.
    game.attach(loadScene(screen, {2}));
    CHECK(game.text(screen, "Label_Level") == "0级");
    game.tap(screen, "Button_Delete");
    game.wait(0.2);
    CHECK_FALSE(game.isOpen(screen));
    CHECK(gdvorlen::get_sub_size("login", "player_list") == 2);
    way::tap("进入游戏")(game.host);
    CHECK(game.host.screens.children().empty());
}

TEST_CASE("the developer tools work when they are loaded by hand") {
    Game game;
    reload_script_data("script/test");
    CHECK(gdItems[70001]["anim"].text() == "m_001");
    TestScript::sendCommands();
    CHECK(dataOfEvent("lua_change", 1).text() == "ai 80000");
    CHECK_NOTHROW(TestScript::reloadLayout());

    game.reach("VLDragNodeTest");
    // A drag needs its three phases in this order. The end has to log the drop and release the
    // dragged node, so that the next drag starts with none.
    game.host.stage.touch(TouchPhase::Began, canvasCentre);
    game.host.stage.touch(TouchPhase::Moved, {100, 100});
    game.host.stage.touch(TouchPhase::Ended, {100, 100});
    CHECK(game.host.infos.back().starts_with("subnode contentsize, position"));
    CHECK_FALSE(game.widget<VLDragNode>("VLDragNodeTest", "VLDragNode").getDragItemSubNode());
}
