/*
 * Works through the relation lists of the social panel: paging, adding by name, and the menus that
 * open from a row. Without host.answers a requested list stays pending, so the last two tests can
 * look at the panel while the old rows are still on it.
 */
#include "people.h"

namespace {
constexpr char social[] = "SocialPanel";
}

TEST_CASE("friends are paged, added by name and put on the blacklist") {
    Game game;
    game.reach(social);
    game.host.answers = true;
    CHECK(game.text(social, "Label_page") == "1/2");
    CHECK(game.text(social, "Label_level5") == "2转88");
    CHECK(game.text(social, "Label_guild4") == "<未入会>");
    CHECK(game.text(social, "Label_last2") == "离线");

    game.widget<TextField>(social, "shuru").type("北辰");
    game.tap(social, "Button_addfriend");
    game.wait(0.3);
    // The second tap is one too many: with two pages the panel has to stay on 2/2.
    for (int taps = 0; taps < 2; ++taps) game.tap(social, "Button_down2");
    CHECK(game.text(social, "Label_page") == "2/2");
    CHECK(game.text(social, "Label_name3") == "北辰");
    CHECK(game.text(social, "Label_name4") == "");

    // The second page holds three rows, the last being the friend just added, so removing its
    // first row three times empties it.
    for (int left = 3; left > 0; --left) {
        game.tap(social, "Image_midboard1");
        game.tap("SocialtipsPanel", left == 3 ? "Button_6" : "Button_3");
        game.wait(0.3);
    }
    CHECK(game.text(social, "Label_page") == "1/1"); // the second page no longer exists

    game.tap(social, "Button_right2");
    game.wait(0.3);
    CHECK(game.text(social, "Label_name1") == "半盏流年");
    game.tap(social, "Image_midboard1");
    game.tap("EnemytipsPanel", "Image_tou2");
    CHECK(game.called("deletesocialdata 100860108 4"));
}

TEST_CASE("while another list is loading, a row's menu still belongs to the player that the row shows") {
    Game game;
    game.reach(social);
    game.tap(social, "Button_down2");
    game.tap(social, "Button_right2");
    game.tap(social, "Image_midboard2");
    CHECK(game.isShown(social, "Image_kuang2"));
    game.tap("SocialtipsPanel", "Button_2");
    CHECK(game.called("privatechat 100860109 踏歌行"));
    CHECK(!game.isOpen("SocialtipsPanel"));
}

TEST_CASE("the page number changes only together with the rows, when the new list arrives") {
    Game game;
    game.reach(social);
    const std::string first = game.text(social, "Label_name1");
    game.tap(social, "Button_down2");
    game.tap(social, "Button_right1");
    CHECK(game.text(social, "Label_page") == "2/2");
    // The event alone makes the panel draw the list again, and with it the page number that was
    // held back until now.
    g_dispatcherEvent("ui_notify", "HandleMessageRelationListResponse", "");
    CHECK(game.text(social, "Label_page") == "1/2");
    CHECK(game.text(social, "Label_name1") == first);
}
