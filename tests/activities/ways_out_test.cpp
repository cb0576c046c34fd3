// Whatever leads a role out of an activity, it gets what it has earned there, and gets it once.
#include "game.h"

#include "core/common_func.h"
#include "core/scene_func.h"
#include "core/tables.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "host/sample/daily_activities.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "play.h"
#include "value/text.h"

namespace {

constexpr std::int64_t gem = 41001, townScroll = 50159;

// Expects a role that is still inside the activity it has won. What the role gains between this
// call and the end of the long wait in gains is what counts.
struct WayOut {
    const char* name;
    std::function<void(Game&)> take;
};
// The last row does nothing on purpose: the wait in gains outlasts the activity, so its time limit
// leads the role out.
const WayOut waysOut[] = {
    {"a teleport", [](Game&) { SceneFunc::teleportToMap(3); }},
    {"a visit to an NPC", [](Game&) { CommonFunc::gotoNpc(26); }},
    {"a walk to another map", [](Game&) { SceneFunc::AutoMoveToMapPos(8, 20, 20, 0); }},
    {"the way back", [](Game&) { SceneFunc::backToNormalMap(); }},
    {"two ways at once",
     [](Game&) {
         // Both departures are requested before any time passes, which would show a reward paid
         // once for each of them.
         SceneFunc::backToNormalMap();
         SceneFunc::teleportToMap(3);
     }},
    {"a scroll", [](Game& game) { game.use(game.give(townScroll)); }},
    {"the role list", [](Game&) { CommonFunc::switchScene(1); }},
    {"its death",
     [](Game& game) {
         game.host.die("狼");
         press(game, "DeadPanel", "Button_11");
     }},
    {"the end of the time", [](Game&) {}},
};

// After win the role is still inside and its reward is unclaimed. The claim buttons are pressed in
// the order given, as a second one may be on a screen that the first brings up.
struct Victory {
    const char* name;
    std::function<void(Game&)> win;
    std::vector<std::pair<const char*, const char*>> claim; // the buttons that the activity has for it
};
const Victory victories[] = {{"a material instance",
                              [](Game& game) {
                                  game.reach("cailiaotips");
                                  game.wait(7, 0.5);
                              },
                              {{"cailiaotips", "Button_tuichu"}, {"FubenRewardPanel", "Button_accept"}}},
                             {"the guild's forbidden land",
                              [](Game& game) {
                                  game.host.enterMap(1150); // the last floor
                                  game.wait(11, 0.5);
                              },
                              {{"GuildJdLfPanel", "Button_back"}}},
                             {"the defence of the towers",
                              [](Game& game) {
                                  game.reach("TowerDefencePanel");
                                  game.reach("TowerDefenceExitPanel");
                              },
                              {{"TowerDefenceExitPanel", "Button_Get1"}}}};

// What the role gains when it wins, leaves and waits until the time would be up.
std::string gains(const Victory& victory, const std::function<void(Game&)>& leave) {
    // Wins and leaves in a Game of its own, and returns the differences as one text, so that two
    // ways out are compared at once and a mismatch shows all four numbers.
    Game game;
    game.host.answers = true;
    victory.win(game);
    const auto owned = [&game] {
        // std::array deduces one type for all its elements, so the item count has to be cast to
        // match the others.
        return std::array{game.role.exp, HeroData::getProp(EntityProp::attr_money),
                          std::int64_t{CommonFunc::getItemCount(gem)}, eventCounter(Task::Materials).x};
    };
    // Taken after the victory and before the departure, so the difference holds just what leaving
    // or claiming pays.
    const auto before = owned();
    leave(game);
    game.wait(1, 0.1);
    // Longer than the activities last, so that a role which stays is sent out, and a second, late
    // payment would show up in the difference.
    game.wait(900, 100);
    const auto after = owned();
    // Type 2 marks the maps of activities, as the test of the entrances below also requires.
    CHECK(gdMaps[game.role.map]["type"] != 2); // it has left
    return format("%d experience, %d coins, %d gems, %d instances", after[0] - before[0],
                  after[1] - before[1], after[2] - before[2], after[3] - before[3]);
}

} // namespace

TEST_CASE("a role gets what it has won, whichever way it leaves") {
    for (const Victory& victory : victories) {
        CAPTURE(std::string(victory.name));
        // The reference: the reward as the activity's own buttons pay it.
        const std::string reward = gains(victory, [&](Game& game) {
            for (const auto& [screen, button] : victory.claim) press(game, screen, button);
        });
        // At least one digit other than 0 must occur. Otherwise ways out that pay nothing would
        // equal a reference that pays nothing.
        CHECK(reward.find_first_of("123456789") != reward.npos);
        for (const WayOut& way : waysOut) {
            CAPTURE(std::string(way.name));
            CHECK(gains(victory, way.take) == reward);
        }
    }
}

TEST_CASE("a role that falls in the contest of the last player standing is out once it has revived") {
    Game game;
    game.reach("TianxiadiyiPanel");
    play(game, "TianxiadiyiPanel", "Button_go");
    REQUIRE(game.role.map == 1402);
    game.host.die("惊鸿", true);
    press(game, "DeadPanel", "Button_11");
    CHECK(game.role.map == 2);
    CHECK_FALSE(game.role.dead);
    // The winner's screen comes within about 345 seconds in the victory test, so 400 seconds would
    // reveal a victory granted to the fallen role.
    game.wait(400, 1);
    CHECK_FALSE(game.isOpen("SuccessPanel"));
}

TEST_CASE("the trial ground, the ghoul hall and the sky ladder send the role out after ten minutes") {
    constexpr std::pair<const char*, const char*> entrances[] = {{"OD_caishenPanel", "btn_goto"},
                                                                 {"TipsAllJieBiaoPanel", "Button_YB"},
                                                                 {"StdbPanel", "Button_go"},
                                                                 {"YCTTPanel", "Button_Go"},
                                                                 {"TipsShiWangDianPanel", "Button_go"}};
    for (const auto& [dialog, button] : entrances) {
        CAPTURE(std::string(dialog));
        Game game;
        game.reach(dialog);
        play(game, dialog, button);
        REQUIRE(gdMaps[game.role.map]["type"] == 2);
        // One of the 600 seconds has passed by now, so the wait of 600 below goes beyond the end.
        CHECK(CommonFunc::getcurEventRemaintime() == 599);
        game.wait(600, 100);
        CHECK(game.role.map == 2);
    }
}

TEST_CASE("the valley can be left without its result, and its experience is still there to be claimed") {
    Game game;
    game.reach("FengmoguReward");
    game.open("DominateRoadPanel");
    game.tap("DominateRoadPanel", "Button_165");
    // The result must be gone before the role leaves, or the test would not cover leaving without
    // it.
    REQUIRE_FALSE(game.isOpen("FengmoguReward"));
    way::tap("往落霞城")(game.host);
    CHECK(game.role.map == 2);
    game.reach("FengMoGuPanel");
    CHECK(game.text("FengMoGuPanel", "Label_GetExp") == "27000000");
}

TEST_CASE("a treasure card, which leads on to the main quest, isn't offered during an activity") {
    Game game;
    game.host.answers = true;
    const auto isOffered = [&game] {
        // The wait is part of the question, because the card needs a moment to follow a change of
        // map.
        game.wait(0.3);
        // The card is found even while it isn't offered: it is hidden, not removed.
        return game.host.interface.seek("card_notice")->isVisible();
    };
    CHECK(isOffered());
    game.reach("cailiaotips");
    CHECK_FALSE(isOffered());
    SceneFunc::backToNormalMap();
    game.wait(0.3);
    CHECK(isOffered());
}
