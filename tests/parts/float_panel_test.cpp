/*
 * Tests the question dialog that openFloatPanel shows under the screen name FloatPanel: its text
 * and place, the answer it reports, and what its don't-ask-again box stores. Each test builds a
 * fresh Game, brings up a dialog directly or through a screen or message that asks a question, and
 * taps widgets by name. The results are read from the callback, the game's records or the text on
 * the screen. A dialog takes a moment to close after an answer, so tests wait 0.3 seconds before
 * they check that it is gone.
 */
#include "game.h"

#include "core/seconds.h"
#include "logic/client/user_data.h"
#include "logic/notices/func_data.h"
#include "logic/runtime/store.h"
#include "screens/parts/questions.h"

namespace {

struct Asked {
    int calls = 0;
    bool confirmed = false;
    // The callback keeps a pointer to this object, so an Asked must stay where it is for as long
    // as its dialog can still answer.
    Choice choice() {
        return [this](bool yes) {
            ++calls;
            confirmed = yes;
        };
    }
};

// Takes the text of the first RichText directly under the layout, without searching deeper, and
// gives an empty string if there is none. The test stops here if no dialog is open.
std::string question(Game& game) {
    REQUIRE(game.isOpen("FloatPanel"));
    for (const NodePtr& child : game.host.screen("FloatPanel")->layout().children())
        if (auto* rich = dynamic_cast<const RichText*>(child.get())) return plainText(rich->runs());
    return "";
}

} // namespace

TEST_CASE("the dialog calls back once with the button that was tapped") {
    for (const bool confirm : {true, false}) {
        Game game;
        Asked asked;
        openFloatPanel(game.host.screens, 16, asked.choice());
        game.tap("FloatPanel", confirm ? "Button_QD" : "Button_QX");
        CHECK(asked.calls == 1);
        CHECK(asked.confirmed == confirm);
        game.wait(0.3);
        CHECK_FALSE(game.isOpen("FloatPanel"));
        // Counted again after the wait, since the end of the closing must not report a second
        // answer.
        CHECK(asked.calls == 1);
    }
}

TEST_CASE("a dialog opens at the usual window position, wherever its opener is") {
    Game game;
    Node& opener = game.host.screens.add<Node>();
    // A dialog placed relative to its opener would be shifted by this offset and miss windowPlace.
    opener.setPosition({-40, 90});
    const Screen& dialog = openFloatPanel(opener, 16);
    CHECK(dialog.toWorld({0, 0}) == windowPlace);
}

TEST_CASE("closing a dialog counts as no answer") {
    Game game;
    Asked asked;
    openFloatPanel(game.host.screens, 16, asked.choice());
    game.tap("FloatPanel", "Button_Close");
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("FloatPanel"));
    CHECK(asked.calls == 0);
}

TEST_CASE("the don't-ask-again box takes effect only if the player confirms") {
    for (const bool confirm : {true, false}) {
        Game game;
        openFloatPanel(game.host.screens, 116);
        game.tap("FloatPanel", "CheckBox_gouxuan");
        game.tap("FloatPanel", confirm ? "Button_QD" : "Button_QX");
        CHECK(g_Temp_Userdata_isexist("YaBiaoGold_data") == confirm);
    }
}

TEST_CASE("the don't-ask-again box covers only the price that was shown") {
    for (const auto& [kind, box] : {std::pair{189, "CheckBox_Block1"}, {186, "CheckBox_gouxuan"}}) {
        CAPTURE(kind);
        Game game;
        // The content is a bare placeholder, so the question's text is exactly the price.
        Rows tips("gdTips", "[189] = { content = '%d', select = { { str = '不再提示' } } }, "
                            "[186] = { content = '%d' }");
        int paid = 0;
        const auto ask = [&, kind = kind](int price) {
            askFirst(game.host.screens, kind, [&paid, price] { paid += price; }, {price});
        };
        // The first ask(388) is paid by the tap on Button_QD. The second finds the question
        // silenced and pays at once, which makes 776. Asking for 998 opens the dialog again and
        // leaves the sum at 776 until someone confirms.
        ask(388);
        game.tap("FloatPanel", box);
        game.tap("FloatPanel", "Button_QD");
        game.wait(0.3);
        ask(388);
        CHECK(paid == 2 * 388);
        ask(998);
        CHECK(paid == 2 * 388);
        CHECK(question(game) == "998");
    }
}

TEST_CASE("the don't-ask-again box doesn't promise to ask again tomorrow") {
    Game game;
    openFloatPanel(game.host.screens, 186);
    CHECK(game.text("FloatPanel", "Label_Again") == "不再提示");
    game.tap("FloatPanel", "CheckBox_gouxuan");
    game.tap("FloatPanel", "Button_QD");
    game.host.worldTime += Seconds::day;
    game.wait(1);
    CHECK(isSilenced(186));
}

TEST_CASE("a name in a question is never read as markup") {
    Game game;
    // The name looks like both a colour tag and a format placeholder, and must come out unchanged
    // in the text.
    openFloatPanel(game.host.screens, 27, {}, {"[r张]%d"});
    CHECK(question(game) == "确定要对[r张]%d进行操作吗？");
}

TEST_CASE("each of two open dialogs reports its answer to its own opener") {
    Game game;
    Asked below, above;
    openFloatPanel(game.host.screens, 16, below.choice());
    openFloatPanel(game.host.screens, 17, above.choice());
    game.tap("FloatPanel", "Button_QD");
    // Both dialogs have the same screen name and taps reach the upper one, so it has to be gone
    // before the next tap can reach the lower one.
    game.wait(0.3);
    CHECK(above.calls == 1);
    CHECK(below.calls == 0);
    game.tap("FloatPanel", "Button_QX");
    CHECK(below.calls == 1);
}

TEST_CASE("the next question opens while the last dialog is still closing") {
    Game game;
    game.open("FloatPanelEx");
    game.tap("FloatPanel", "Button_QX");
    // Opened without a wait in between. After 0.3 seconds the first dialog has finished closing,
    // so only the second can satisfy the check.
    game.open("FloatPanelEx");
    game.wait(0.3);
    CHECK(game.isOpen("FloatPanel"));
}

TEST_CASE("the dialog for too few ingots confirms itself at once, before its opener can close") {
    Game game;
    Asked asked;
    openFloatPanel(game.host.screens, 20, asked.choice());
    // Checked before any time passes: the answer has to arrive during openFloatPanel itself,
    // without a tap.
    CHECK(asked.confirmed);
    CHECK(game.takeNotes() == std::vector<std::string>{"你的元宝不足"});
    game.wait(0.3);
    CHECK(asked.calls == 1);
    CHECK_FALSE(game.isOpen("FloatPanel"));
}

TEST_CASE("the ring's dialog shows no price at the highest level") {
    // The table has one row, so level 0 finds the price 30, while level 1 finds no further row and
    // the placeholder stays in the text.
    for (const auto& [level, price] : {std::pair{0, "30"}, {1, "%d"}}) {
        Game game;
        game.load("gdArdentRing = { { reqgold = 30 } }");
        gdvorlen::set_sub_data("activity", "ex_data_list", EID::rxjz, "ex_data_y", level);
        openFloatPanel(game.host.screens, 179);
        CHECK(question(game) == std::string("花费") + price + "元宝升级热血戒指，确定吗？");
    }
}

TEST_CASE("the tower's dialog shows what the next floor requires") {
    for (const auto& [floor, needs] : {std::pair{1, "0转60级"}, {3, "3转80级"}}) {
        Game game;
        gdvorlen::set_sub_data("activity", "ex_data_list", EID::yctt, "ex_data_y", floor);
        openFloatPanel(game.host.screens, 115);
        CHECK(question(game) == std::string("下层进入条件:") + needs);
    }
}

TEST_CASE("the discount question opens at the same place as other questions") {
    Game game;
    const auto place = [&game](int kind) {
        return openFloatPanel(game.host.screens, kind, {}, {5}).layout().toWorld({});
    };
    CHECK(place(153) == place(103));
}

TEST_CASE("a link to an NPC takes the player there after a confirmation") {
    for (const bool confirm : {true, false}) {
        Game game;
        game.open("FloatPanelBag", 12106);
        game.tap("FloatPanel", confirm ? "Button_QD" : "Button_QX");
        CHECK(game.called("teleportToNpc 12106") == confirm);
        game.wait(0.3);
        // The screen that asked has to close after either answer, not just its question.
        CHECK_FALSE(game.isOpen("FloatPanelBag"));
    }
}

TEST_CASE("the player is told about the removal from the guild, and can answer the guild's call") {
    Game game;
    FuncHandler(FuncProp::kick_from_guild, 0, 0, 0, "");
    CHECK(question(game) == "你已被请离行会。");
    // The first dialog is still open here, so question has to find the newer one.
    FuncHandler(FuncProp::guild_call, 0, 0, 0, "张三");
    CHECK(question(game).starts_with("张三召集"));
    game.tap("FloatPanel", "Button_QD");
    CHECK(game.sent().fields.at(0).value == Value(FuncProp::guild_call));
}
