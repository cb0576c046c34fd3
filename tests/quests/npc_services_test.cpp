/*
 * Tests what NPCs and the timed task button offer: texts with placeholders, statues, teleports,
 * the warehouse, and goals with a deadline. A case sets role or world properties, opens a screen
 * or touches an NPC, taps, and then checks the recorded call, the sent message or the state of the
 * widgets. Rows objects, held until the case ends, supply small config tables. While host.answers
 * is off, requests stay open until the test itself calls finish() or succeed().
 */
#include "game.h"

#include "core/common_func.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/quests/npc_talk.h"
#include "logic/runtime/requests.h"
#include "value/text.h"

namespace {

constexpr char button[] = "timedtaskbtnpanel", window[] = "timedtaskpanel", lands[] = "RuneLandTransferPanel";

// Half the size is the centre in the node's own coordinates; toWorld() makes it comparable with
// positions on the stage.
Point middleOf(const Node& node) { return node.toWorld({node.size().w / 2, node.size().h / 2}); }

} // namespace

TEST_CASE("a name in an NPC's text is never searched for placeholders") {
    Game game;
    // The name looks like a placeholder and has a percent sign. Replacing step by step would turn
    // its X4 into the guild's name.
    setWorldText(WorldProp::city_master_player, "X4 100%");
    setWorldText(WorldProp::city_master_guild, "青云");
    setWorldData(WorldProp::mobai_bishi_count, 7);
    // X3, X4 and X1 have values here. X5 and the bare X have none and stay as they are.
    CHECK(get_npc_talkcontent_sub(1431, "X3/X4/X1/X5/X") == "X4 100%/青云/7/X5/X");
    setProp(EntityProp::attr_pkvalue, 102);
    CHECK(get_npc_talkfuncname_sub(153, "X1 X2") == "30000 2");
    CHECK(get_npc_talkcontent_sub(20831, "X1") == "没有对战表！\n没有对战表！");
}

TEST_CASE("an outdated client is kept out of the elite temple") {
    Game game;
    const Rows npcs("gdNPC", "[1294] = { name = '神殿' }");
    get_npc_requestwiddata(129);
    // The row above has a name but no functions, so this entry comes from the call before it.
    CHECK(gdNPC[1294]["nFunction"][4]["ntype"] == 7);
    CHECK(get_npc_talkfuncname_sub(1294, "(X1)") == "(X1)");
    // A function name that is just 0 comes back empty, which leaves nothing to offer.
    CHECK(get_npc_talkfuncname_sub(1294, "0").empty());
}

TEST_CASE("a statue's dialog stays open, and shows the best player of its gender") {
    Game game;
    game.host.touchNpc(145);
    way::tap("查看")(game.host);
    CHECK(game.takeNotes() == std::vector<std::string>{"暂无第一男法师。"});
    // Both records are filled, but the statue is for the best male. Player 71 has gender 2, so the
    // statue has to pass over him and ask for player 72, who has gender 1.
    const int best[][3] = {{WorldProp::prop_first_fs_data, 71, 2},
                           {WorldProp::prop_first_other_fs_data, 72, 1}};
    for (const auto& [property, player, gender] : best) {
        setWorldData(property, player);
        setWorldData(property, gender, 3);
    }
    // The NPC isn't touched again: this tap works because the dialog stayed open after the note.
    way::tap("查看")(game.host);
    CHECK(game.called("send MsgGetOtherPlayerDataRequest 72"));
    game.host.closeScreens();
    game.host.touchNpc(133);
    way::tap("告辞")(game.host);
    CHECK_FALSE(game.host.tips.seek("NpcDialog"));
}

TEST_CASE("the region teleport marks unmet requirements in red, and the server moves the player") {
    Game game;
    setProp(EntityProp::attr_reborn, 2);
    game.reach("RegionTransferPanel");
    // Two rebirths meet (2转) but don't make up for a missing level, so (85级) stays red.
    for (const auto& [option, need, isRed] :
         {std::tuple{9, "(80级)", false}, {10, "(85级)", true}, {11, "(2转)", false}, {12, "(3转)", true}}) {
        const auto& label = game.widget<Label>("RegionTransferPanel", format("level_%d", option));
        CHECK(label.text() == need);
        CHECK((label.colour() == Colour{255, 0, 0}) == isRed);
    }
    game.host.answers = true;
    game.tap("RegionTransferPanel", "Button_transfer12");
    game.wait(0.5);
    CHECK(game.role.map == 2);
    game.tap("RegionTransferPanel", "Button_transfer6");
    game.wait(0.5);
    CHECK(game.role.map == 96);
}

TEST_CASE("a region teleport that ends on the same map blocks no other way in") {
    Game game;
    game.reach("RegionTransferPanel");
    // The second tap comes while the first request is still open. The answer then has to free the
    // button for a third one.
    for (int tap = 0; tap < 2; ++tap) game.tap("RegionTransferPanel", "Button_transfer1");
    game.sent();
    // The teleport may end on the same map, where no map change would clear this mark. If it were
    // set, it would block the other ways in.
    CHECK_FALSE(isEntering());
    finish("HandleMessageClickNPCFunctionScriptResponse");
    game.tap("RegionTransferPanel", "Button_transfer1");
    game.sent();
}

TEST_CASE("a rune land's wheel and price are shown before the player travels there") {
    Game game;
    game.reach(lands);
    game.tap(lands, "Button_transfer12");
    const auto& wheel = game.widget<Widget>(lands, "Image_44");
    // Counted while the wheel is already filled, so the visit to land 13 can prove that its parts
    // are replaced and not added on top.
    const std::size_t parts = wheel.children().size();
    game.tap(lands, "Button_2");
    game.tap(lands, "Button_transfer13");
    CHECK(wheel.children().size() == parts);
    CHECK(middleOf(wheel) == Point{647, 447});
    // The point lies beside the wheel's centre, on one of its items, whose tips must open.
    game.host.stage.tap({647 + 80, 447 - 20});
    CHECK(game.called(format("showItemTips 55018 %d", TipsType::TAG_Tips_XX)));
    game.host.tips.removeChildren();
    constexpr int plume = 51008;
    game.give(plume, 900);
    // The price is 50, and the number before it has to follow the bag while the screen is open.
    CHECK(game.text(lands, "Label_z1") == format("(%d/50)", CommonFunc::getItemCount(plume)));
    game.tap(lands, "Button_1");
    // The request names land 13, the last one chosen, and not 12.
    CHECK(game.sent() == Message(Network::MsgClickNPCFunctionScriptRequest).int32(112).int32(13));
    CHECK_FALSE(game.isOpen("NpcMainPanel"));
}

TEST_CASE("the player can store an item at the warehouse keeper") {
    Game game;
    game.reach("NPCWarehousePanel");
    CHECK(game.isOpen("WarehousePanel"));
    game.host.answers = true;
    // Keeps hold of the item, because after the move its position has to be a warehouse cell.
    const ItemPtr first = gdUserItem.at(1);
    const auto& grid = game.widget<Widget>("NPCWarehouseBagPanel", "Panel_Grid");
    // As y grows upwards, this is 40 from the left and 40 from the top edge, inside the first
    // cell.
    game.host.stage.tap(grid.toWorld({40, grid.size().h - 40}));
    game.wait(0.6);
    way::tap("存入仓库")(game.host);
    game.wait(0.6);
    CHECK(warehouseCells.contains(first->position));
}

TEST_CASE("a timed task's button glows until its reached goals are claimed, and goes when the time is up") {
    Game game;
    const Rows tasks("gdTimedTask",
                     R"({ { desc = "杀敌", prop = 29101, times = 2, getprop = 29102, itemID = 55000 },
                                         { desc = "拜访", prop = 29103, times = 1, itemID = 55001, npcID = 52 } })");
    // 100 hours from now. The window shows them as hours and doesn't turn them into days.
    setProp(EntityProp::timed_task_0_70, CommonFunc::getWorldTime() + 100 * 3600);
    CHECK_FALSE(game.isShown(button, "Panel_Glow"));
    // The first goal asks for 2 and is now reached; the second stays open.
    setProp(29101, 2);
    game.host.enterMap(1);
    CHECK(game.isShown(button, "Panel_Glow"));
    game.tap(button, "Button_timed_task");
    CHECK(middleOf(game.widget<Widget>(window, "Image_44")) == Point{486, 315});
    CHECK(game.text(window, "Label_time") == " 100 : 00 : 00");
    CHECK(game.text(window, "Label_73") == "1/8");
    // The table has two goals, so the third place stays hidden.
    CHECK_FALSE(game.isShown(window, "Image_Rune3"));
    // This goal isn't reached, so its button claims nothing and takes the player to the NPC named
    // in its row.
    game.tap(window, "Button_rune2");
    CHECK(game.called("teleportToNpc 52"));
    game.host.answers = true;
    game.tap(window, "Button_rune1");
    // Long enough for the claim to be answered and for the countdown to lose one second.
    game.wait(1.5);
    CHECK(game.text(window, "Label_time") == " 99 : 59 : 59");
    CHECK(game.isShown(window, "Image_ylq1"));
    CHECK_FALSE(game.isShown(window, "Button_rune1"));
    CHECK_FALSE(game.isShown(button, "Panel_Glow"));
    // The clock jumps past the deadline, and the next 1.1 s give the countdown time to notice.
    game.host.worldTime += 100 * 3600;
    game.wait(1.1);
    CHECK_FALSE(game.isOpen(window));
    CHECK_FALSE(game.isShown(button, "Button_timed_task"));
}

TEST_CASE("a timed goal is marked as claimed when the server sends that after its answer") {
    Game game;
    const Rows tasks("gdTimedTask", "{ { prop = 29101, times = 1, getprop = 29102, itemID = 55000 } }");
    setProps({{EntityProp::timed_task_0_70, CommonFunc::getWorldTime() + 3600}, {29101, 1}});
    game.tap(button, "Button_timed_task");
    game.tap(window, "Button_rune1");
    game.succeed(FuncProp::xsrw);
    // The answer alone doesn't mark the goal. It counts as claimed when 29102, the property its
    // row names in getprop, is set.
    CHECK(game.isShown(button, "Panel_Glow"));
    setProp(29102, 1);
    CHECK(game.isShown(window, "Image_ylq1"));
    CHECK_FALSE(game.isShown(button, "Panel_Glow"));
}

TEST_CASE("claiming one timed goal doesn't block claiming another") {
    Game game;
    const Rows tasks("gdTimedTask", R"({ { prop = 29101, times = 1, getprop = 29102, itemID = 55000 },
                                         { prop = 29101, times = 2, getprop = 29103, itemID = 55001 } })");
    // Both goals read the same property, and the value 2 reaches the one that asks for 1 as well
    // as the one that asks for 2.
    setProps({{EntityProp::timed_task_0_70, CommonFunc::getWorldTime() + 3600}, {29101, 2}});
    game.host.enterMap(1);
    game.tap(button, "Button_timed_task");
    game.allSent();
    // The third tap repeats the first goal, whose request is still open, so two messages go out
    // and not three.
    for (const char* goal : {"Button_rune1", "Button_rune2", "Button_rune1"}) game.tap(window, goal);
    CHECK(game.allSent().size() == 2);
}

TEST_CASE("the button opens the latest timed task, and after that one ends, the one still running") {
    Game game;
    setProp(EntityProp::timed_task_3_00, CommonFunc::getWorldTime() + 2);
    // Task 3 ends after 2 s, and the wait of 3.1 s outlasts it. In the second pass the same button
    // must therefore open task 1.
    for (const int task : {3, 1}) {
        game.tap(button, "Button_timed_task");
        CHECK(eventRecord("ui_open").value(2) == task);
        game.wait(3.1);
    }
}
