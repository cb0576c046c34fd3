/*
 * Opens confirmation dialogs by number and checks what comes back to the opener: one answer per
 * tapped button, none for a plain close. Asked records the answers. The 0.3 s waits let a dialog
 * finish closing, because until then it may still stand over the next one.
 */
#include "game.h"

#include "logic/user_data.h"
#include "screens/main/float_panel.h"

namespace {

struct Asked {
    int calls = 0;
    bool confirmed = false;
    // The callback holds a pointer to this object, so an Asked must stay where it is for as long
    // as its dialog can answer.
    Choice choice() {
        return [this](bool yes) {
            ++calls;
            confirmed = yes;
        };
    }
};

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
        CHECK(asked.calls == 1);
    }
}

TEST_CASE("a dialog stands where windows do, wherever its opener stands") {
    Game game;
    Node& opener = game.host.screens.add<Node>();
    // An odd offset, which the dialog would inherit if it were simply placed relative to its
    // opener.
    opener.setPosition({-40, 90});
    const Screen& dialog = openFloatPanel(opener, 16);
    CHECK(dialog.toWorld({0, 0}) == WindowPlace);
}

TEST_CASE("closing a dialog answers nothing") {
    Game game;
    Asked asked;
    openFloatPanel(game.host.screens, 16, asked.choice());
    game.tap("FloatPanel", "Button_Close");
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("FloatPanel"));
    CHECK(asked.calls == 0);
}

TEST_CASE("don't ask again counts only when the player confirmed") {
    for (const bool confirm : {true, false}) {
        Game game;
        openFloatPanel(game.host.screens, 116);
        // The box is ticked in both rounds, so the button alone decides whether the choice is
        // stored.
        game.tap("FloatPanel", "CheckBox_gouxuan");
        game.tap("FloatPanel", confirm ? "Button_QD" : "Button_QX");
        CHECK(g_Temp_Userdata_isexist("YaBiaoGold_data") == confirm);
    }
}

TEST_CASE("a name in a question is never read as markup") {
    Game game;
    // The name looks like a colour tag and also holds a format specifier, so it must come through
    // both steps unchanged.
    openFloatPanel(game.host.screens, 27, {}, {"[r张]%d"});
    const Screen* dialog = game.host.screen("FloatPanel");
    REQUIRE(dialog);
    game.wait(0.1);
    bool found = false;
    // A std::function rather than auto, because the search calls itself by name to go down the
    // tree.
    const std::function<void(const Node&)> look = [&](const Node& node) {
        if (auto* rich = dynamic_cast<const RichText*>(&node))
            found |= plainText(rich->runs()).find("[r张]%d") != std::string::npos;
        for (const NodePtr& child : node.children()) look(*child);
    };
    look(*dialog);
    CHECK(found);
}

TEST_CASE("two dialogs keep their own answers") {
    Game game;
    Asked below, above;
    openFloatPanel(game.host.screens, 16, below.choice());
    openFloatPanel(game.host.screens, 17, above.choice());
    // The tap reaches the upper dialog, opened last. After it has closed, the same panel name
    // finds the lower one.
    game.tap("FloatPanel", "Button_QD");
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
    game.open("FloatPanelEx");
    game.wait(0.3);
    CHECK(game.isOpen("FloatPanel"));
}
