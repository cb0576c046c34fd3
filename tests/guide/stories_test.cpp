/*
 * Plays map stories and the first guide hints the way a player meets them, by entering maps,
 * tapping widgets and letting game time pass. A map's story hides the main interface until its
 * pages are tapped away or run out of time. The opening story begins with startAsNewRole and hands
 * over to the guide, whose widgets shows() seeks from the root of the stage. Taps and waits build
 * on each other, so their order matters.
 */
#include "game.h"

#include "core/guide_func.h"
#include "host/desk/situation.h"
#include "host/sample/guide.h"
#include "logic/role/hero_data.h"
#include "logic/state/shared_state.h"

namespace {

constexpr char story[] = "StoryPanel", opening[] = "GameStoryCover";
constexpr int battlefield = 1371;

bool shows(Game& game, const char* widget) { return game.host.stage.root().seek(widget); }

} // namespace

TEST_CASE("a map's story is shown only once") {
    Game game;
    game.host.enterMap(1);
    way::tap("往古战场")(game.host);
    CHECK_FALSE(game.host.interface.isVisible());
    CHECK(g_check_has_story_panel());
    CHECK_FALSE(game.isShown(story, "Image_Skip"));
    // doctest runs the case again from the top for each subcase, so both ways of closing the story
    // must pass the checks below.
    SUBCASE("the player taps through its pages") {
        game.tapOutside();
        CHECK(game.isShown(story, "Panel_Right"));
        game.tapOutside();
        game.tapOutside();
    }
    SUBCASE("a page closes it after half a minute") {
        // The tap after 20 seconds restarts the countdown. The story is still there at 20 + 29 =
        // 49 seconds, and goes once the new page has lasted 31.
        game.wait(20);
        game.tapOutside();
        game.wait(29);
        CHECK(g_check_has_story_panel());
        game.wait(2);
    }
    CHECK(game.host.interface.isVisible());
    // Tapping the way has already shown the story, so arriving on the map must not show it again.
    game.host.enterMap(battlefield);
    CHECK_FALSE(g_check_has_story_panel());
}

TEST_CASE("the main interface stays hidden behind a story when the player dies and revives") {
    Game game;
    game.host.enterMap(1);
    way::tap("往古战场")(game.host);
    game.role.dead = true;
    game.open("DeadPanel", "狼");
    game.role.dead = false;
    game.wait(1.1);
    REQUIRE_FALSE(game.isOpen("DeadPanel"));
    CHECK_FALSE(game.host.interface.isVisible());
    for (int page = 0; page < 3; ++page) game.tapOutside();
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("a player who enters the companion's map without a companion gets one") {
    for (const bool isAlone : {false, true}) {
        Game game;
        const Rows maps("gdMaps", "[1138] = { id = 1138, name = '战魂殿' }");
        if (isAlone) way::in(Situation::NoCompanion)(game.host);
        game.host.enterMap(1138);
        CHECK(game.isOpen("HeroloadingPanel") == isAlone);
    }
}

TEST_CASE("the opening story plays its eight pages for every job, and the welcome follows") {
    for (const auto& [job, portrait] :
         {std::pair{1, "Image_role_z_nan"}, {2, "Image_role_f_nan"}, {3, "Image_role_d_nan"}}) {
        Game game;
        startAsNewRole(game.host);
        HeroData::setJob(job);
        int pages = 0;
        double seconds = 0;
        // The limit of 70 seconds ends the loop if the story never closes. Only the waits of 0.1
        // are added up: the half second spent on each of the eight pages, 4 seconds in total,
        // isn't part of the 54.2 below.
        for (; game.isOpen(opening) && seconds < 70; seconds += 0.1) {
            if (game.isShown(opening, "Image_word")) {
                game.wait(0.5);
                if (++pages == 8) CHECK(game.isShown(opening, portrait));
                game.tap(opening, "Button_next");
            }
            game.wait(0.1);
        }
        CHECK(pages == 8);
        CHECK(seconds == doctest::Approx(54.2).epsilon(0.02));
        CHECK(game.called("ripple 140"));
        CHECK(shows(game, "guide_welcome"));
    }
}

TEST_CASE("skipping the opening story restores sound and picture, and the welcome leads to the NPC") {
    Game game;
    startAsNewRole(game.host);
    game.wait(1);
    game.tap(opening, "Button_skip");
    game.wait(5);
    CHECK_FALSE(game.called("ripple 0"));
    CHECK(game.called("setSilentForStory 0"));
    CHECK(Director::getProjection() == Director::Projection::Flat);
    // The empty subcase gives a run without the item. Without it, the sole run would include the
    // gift.
    SUBCASE("at once") {}
    SUBCASE("after the player has received an item") { game.give(51009); }
    way::tap("guide_welcome")(game.host);
    CHECK(shows(game, "guide_lead"));
    game.host.enterMap(3);
    CHECK_FALSE(shows(game, "GuidePanel"));
}

TEST_CASE("the first hint disappears if the player hands in the quest without it") {
    Game game;
    game.host.answers = true;
    startAsNewRole(game.host);
    game.wait(1);
    game.tap(opening, "Button_skip");
    game.wait(5);
    way::tap("guide_welcome")(game.host);
    game.host.touchNpc(2000);
    game.wait(0.5);
    game.tap("NpcPanel", "Button_Complete");
    game.wait(0.5);
    CHECK_FALSE(shows(game, "GuidePanel"));
}
