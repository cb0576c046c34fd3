/*
 * Taps the buttons of FloatPanel and checks whether the player leaves the map, sends a request or
 * simply stays.
 */
#include "game.h"

#include "logic/notices/func_dialogs.h"

TEST_CASE("after a defeat on the ladder the player can leave or try again") {
    for (const bool leaves : {true, false}) {
        Game game;
        g_func_pop_panel(FuncProp::yctt_failed);
        game.tap("FloatPanel", leaves ? "Button_QD" : "Button_QX");
        game.wait(0.3);
        CHECK(game.called("backToNormalMap") == leaves);
        const std::vector<Message> again = {functionRequest(FuncProp::yctt_challenge_again)};
        // Leaving must send nothing at all, and trying again must send exactly this one request.
        CHECK(game.allSent() == (leaves ? std::vector<Message>{} : again));
    }
}

TEST_CASE("a player who stays in an instance gets the main interface back") {
    Game game;
    g_func_pop_panel(FuncProp::gift_reward);
    CHECK_FALSE(game.isOpen("FloatPanel"));
    // Hidden first, so that the visibility check below can pass only if the button brings the
    // interface back.
    uiMessage("Back_UI_Hide");
    g_reward_fuben_exit();
    game.tap("FloatPanel", "Button_QX");
    CHECK(game.host.interface.isVisible());
    CHECK_FALSE(game.called("backToNormalMap"));
}
