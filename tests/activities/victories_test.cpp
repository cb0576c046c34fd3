/*
 * Plays the timed activities from entry to reward and checks the map, the victory screen, the
 * toasts, the bag and the counters. A test enters either through an activity's dialog, with
 * winThrough, or by sending the entry request itself, with travelAlone. It then lets game time
 * pass and compares the toasts with expected item ids through hasReceived, which uses up the
 * toasts it reads. Level, properties and counters are set after the Game exists and before the
 * role enters, because an entrance may refuse on them. Map 2 is where the role stands once it is
 * out.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/scene_func.h"
#include "core/seconds.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/activity/active_points.h"
#include "logic/activity/boss_lists.h"
#include "logic/activity/dominate_road.h"
#include "logic/activity/instance_rewards.h"
#include "logic/activity/instances.h"
#include "logic/activity/sky_pass.h"
#include "logic/events/event_counter.h"
#include "logic/role/hero_data.h"
#include "play.h"

namespace {

constexpr const char* success = "SuccessPanel";

// Toasts carry names, not ids, so expected ids are translated through the item table.
std::string nameOf(std::int64_t item) { return gdItems[item]["name"].text(); }

// Whether the toasts since the last call report each of these items.
bool hasReceived(Game& game, const std::vector<std::int64_t>& items) {
    // Taken once for the whole list, since a second call would no longer see these toasts. A test
    // therefore checks all rewards of one victory in a single call.
    const Texts notes = game.takeNotes();
    return std::ranges::all_of(items, [&](std::int64_t item) {
        return std::ranges::any_of(
            notes, [&](const std::string& note) { return note.find(nameOf(item)) != note.npos; });
    });
}

// What the list of timed activities shows for this one.
std::vector<std::int64_t> listedRewards(int event) {
    // An empty list would satisfy hasReceived without a single toast, so a missing table entry has
    // to end the test here.
    REQUIRE(gdLootsToShow[event].length() > 0);
    std::vector<std::int64_t> items;
    for (const Value& item : gdLootsToShow[event].list()) items.push_back(item.num());
    return items;
}

// Taps a button in the dialog of an activity, and waits until the role has won it.
void winThrough(Game& game, const char* dialog, const char* button) {
    game.reach(dialog);
    play(game, dialog, button, 10);
}

// Enters without a dialog: the request goes straight to the host, which has to be told to answer.
// The half second lets that answer arrive and counts towards the times that the tests wait for
// afterwards.
void travelAlone(Game& game, const Message& request) {
    // Drops older toasts, so that a later hasReceived judges this trip alone.
    game.takeNotes();
    game.host.answers = true;
    Networks::SendMessage(request);
    game.wait(0.5);
}

} // namespace

TEST_CASE("an activity gives what its dialog or the daily list shows, and its victory screen leads back") {
    struct Case {
        const char *dialog, *button, *place;
        std::vector<std::int64_t> rewards;
    };
    // Two dialogs lead to the same place with different rewards, so the place name alone doesn't
    // tell them apart. The spelling of the button names varies between the dialogs.
    const Case cases[] = {{"TipsHundunPanel", "Button_go", "试炼之地", {1, coins}},
                          {"TipsJiqingPanel", "Button_go", "试炼之地", {1, 40005}},
                          {"TipsShiWangDianPanel", "Button_go", "尸王殿", {50049, 50070, 50091}},
                          {"YCTTPanel", "Button_Go", "勇闯天梯", {coins, 50147, 50153}},
                          {"TipsWanMoTaPanel", "Button_ex1", "万魔塔", {102070, 40005}}};
    for (const Case& it : cases) {
        CAPTURE(std::string(it.dialog));
        Game game;
        winThrough(game, it.dialog, it.button);
        CHECK(game.text(success, "Label_Name") == it.place);
        CHECK(game.text(success, "Label_Time") == "00:00:08");
        CHECK(hasReceived(game, it.rewards));
        play(game, success, "Button_Quit");
        CHECK(game.role.map == 2);
    }
}

TEST_CASE("a guild's lair is won, with the drops that the guild's window lists") {
    Game game;
    // The lair must be opened before it can be entered. The second travelAlone discards the toasts
    // of the opening, so the drops checked below come from the fight.
    travelAlone(game, functionRequest(FuncProp::OpenGuildBossInstance, 1));
    travelAlone(game, functionRequest(FuncProp::EnterGuildBossInstance, 1));
    game.wait(9);
    CHECK(game.text(success, "Label_Name") == "蛮荒兽穴");
    CHECK(hasReceived(game, {164001, 30003}));
}

TEST_CASE("every personal boss drops what its preview lists") {
    for (const Value& boss : bossesOf({personalBosses})) {
        CAPTURE(boss["bossname"].text());
        Game game;
        setProps({{EntityProp::attr_reborn, 2}, {EntityProp::attr_privilege_boss, 7}});
        // The counter belongs to the same event that the request enters, so both take it from
        // bossEvent.
        setCounter({bossEvent(boss), 'y'}, 0); // it is ready
        travelAlone(game, instanceRequest(bossEvent(boss)));
        game.wait(8);
        CHECK(hasReceived(game, bossDrops(boss["bossid"].num())));
    }
}

TEST_CASE("a rune land brings one of the runes that its entry shows") {
    Game game;
    setProp(EntityProp::attr_reborn, 4);
    game.give(40005, 2);
    game.give(51008, 30);
    travelAlone(game, Message(Network::MsgClickNPCFunctionScriptRequest).int32(112).int32(12));
    game.wait(8);
    int runes = 0;
    // The runes have the ids 55008 to 55015. Their counts are added up, so any one of the eight
    // passes, while none or two fail.
    for (int rune = 55008; rune <= 55015; ++rune) runes += CommonFunc::getItemCount(rune);
    CHECK(runes == 1);
    CHECK(game.isOpen(success));
}

TEST_CASE("the brawl brings what the list of timed activities shows") {
    // The key of the brawl in gdLootsToShow, from which listedRewards takes the expected items.
    constexpr int brawl = 115;
    Game game;
    winThrough(game, "TipsJiqingPanel", "Button_go");
    CHECK(hasReceived(game, listedRewards(brawl)));
}

TEST_CASE("the last player standing gets the listed rewards, among them the contest's title") {
    Game game;
    winThrough(game, "TianxiadiyiPanel", "Button_go");
    // Beating the opponents isn't the end here: the contest runs on by the clock, and the victory
    // screen may not show before it is over.
    CHECK_FALSE(game.isOpen(success));
    game.wait(335);
    CHECK(game.text(success, "Label_Name") == "天下第一擂台");
    CHECK(hasReceived(game, listedRewards(EID::txdy)));
    CHECK(CommonFunc::getItemCount(195003) == 1);
}

TEST_CASE("the hunt for golden pigs brings coins, and counts for its daily task") {
    Game game;
    winThrough(game, "TipsJingzhuPanel", "Button_go");
    CHECK(hasReceived(game, listedRewards(EID::jzsl)));
    // Compared with exactly 1, so a hunt that counted twice would fail as well.
    CHECK(eventCounter(Task::GoldenPigs).x == 1);
}

TEST_CASE("a second tap on the hunt for golden pigs brings no second pig") {
    Game game;
    // Both rounds go through the dialog again in the same Game, so the second tap comes while the
    // first hunt is still fresh.
    for (int tap = 0; tap < 2; ++tap) {
        game.reach("TipsJingzhuPanel");
        play(game, "TipsJingzhuPanel", "Button_go");
    }
    game.wait(9);
    CHECK(eventCounter(Task::GoldenPigs).x == 1);
}

TEST_CASE("a contest that ranks its players ends with its rewards") {
    struct Case {
        int event;
        std::vector<std::int64_t> rewards;
    };
    const Case cases[] = {
        {EID::sjbs, {1, coins}}, {EID::yzlxc, {ItemProp::Things_score}}, {EID::bhsh, {40057, 40081}}};
    for (const Case& it : cases) {
        CAPTURE(it.event);
        Game game;
        travelAlone(game, instanceRequest(it.event));
        // With the half second of travelAlone, 290.5 seconds have passed at the first check and
        // 300.5 at the second. The contest has to end between the two.
        game.wait(290);
        CHECK_FALSE(game.isOpen(success));
        game.wait(10);
        // Required rather than checked, because the steps below need the open screen.
        REQUIRE(game.isOpen(success));
        CHECK(hasReceived(game, it.rewards));
        play(game, success, "Button_Quit");
        CHECK(game.role.map == 2);
    }
}

TEST_CASE(
    "a second victory earns the third star of a stage, and every victory the experience that it shows") {
    Game game;
    setCounter({EID::zzzl}, 3);
    const RoadStage fourth{1, 4};
    // Both victories happen in one Game, since the third star depends on the first victory: two
    // stars after it, three after the second.
    for (const int stars : {2, 3}) {
        travelAlone(game, instanceRequest(fourth.event()));
        game.wait(4);
        CHECK(bestStars(fourth) == stars);
        CHECK(hasReceived(game, {1}));
        // The role has to be back on a normal map before it enters the stage again.
        SceneFunc::backToNormalMap();
        game.wait(0.5);
    }
}

TEST_CASE("a floor of the sky pass is rated, and keeps the best time") {
    Game game;
    setCounter({EID::ctg}, 0);
    // The best times lie in consecutive properties, one for each floor, so floor 2 has the begin
    // property plus 2.
    const int floor = 2, best = EntityProp::tg_best_clearance_time_begin + floor;
    // The fight takes 8 seconds. A stored 0 means no time yet and becomes 8, a slower 60 becomes
    // 8, and a faster 5 stays 5.
    for (const int before : {0, 60, 5}) {
        setProp(best, before);
        travelAlone(game, instanceRequest(EID::ctg, floorMap(floor)["id"].num()));
        game.wait(8);
        CHECK(bestRating(floor) == topRating);
        CHECK(HeroData::getProp(best) == (before == 5 ? 5 : 8));
        play(game, success, "Button_Quit");
    }
}

TEST_CASE("a role wins an activity during a pause that is longer than the activity") {
    SUBCASE("with one fight after another") {
        Game game;
        travelAlone(game, instanceRequest(EID::jyfb));
        // The 700 seconds pass as one step, so the fights and the end of the activity must all be
        // worked out within it.
        game.host.step(700);
        CHECK(game.role.map == 2);
        game.reach("FengMoGuPanel");
        // The valley doesn't pay at once: its experience waits in this panel to be claimed.
        CHECK(game.text("FengMoGuPanel", "Label_GetExp") == "27000000");
    }
    SUBCASE("against other players") {
        Game game;
        travelAlone(game, instanceRequest(EID::txdy));
        game.host.step(700);
        CHECK(game.role.map == 2);
        CHECK(hasReceived(game, listedRewards(EID::txdy)));
    }
}

TEST_CASE("a role that has died in an activity wins only after it has revived") {
    Game game;
    game.reach("TipsHundunPanel");
    play(game, "TipsHundunPanel", "Button_go");
    game.host.die("狼");
    // Longer than the 8 seconds that the victory takes in the first test, so without the death the
    // screen would be open by now.
    game.wait(12);
    CHECK_FALSE(game.isOpen(success));
    game.host.revive();
    // Just over a second is enough, so the win is granted soon after the revival and not after
    // another full fight.
    game.wait(1.1);
    CHECK(game.isOpen(success));
}

TEST_CASE("an activity refuses a role that can't take part or has no room for its rewards, before it pays") {
    constexpr int ticket = 51044;
    struct Case {
        const char *dialog, *button;
        std::function<void(Game&)> hinder;
        const char* refusal;
    };
    // Each row pairs one obstacle with the toast that it must cause: a level that is too low, a
    // full bag, or an attempt already used on the same day.
    const Case cases[] = {
        {"TipsJiqingPanel", "Button_go", [](Game&) { setLevel(59); }, "你的等级不够!"},
        {"TipsHundunPanel", "Button_go", [](Game&) { setLevel(49); }, "你的等级不够!"},
        {"lingxiaotaPanel", "Button_go", [](Game&) { setLevel(49); }, "你的等级不够!"},
        {"TianxiadiyiPanel", "Button_go", [](Game&) { setLevel(59); }, "你的等级不够!"},
        {"lingxiaotaPanel", "Button_go", [](Game&) { fillBag(); }, "您的背包已满！"},
        {"TipsExtrPrivilegePanel", "Button_YB_0",
         [](Game& game) {
             winThrough(game, "TipsExtrPrivilegePanel", "Button_YB_0");
             play(game, success, "Button_Quit");
         },
         "今日次数已达上限"},
    };
    for (const Case& it : cases) {
        CAPTURE(std::string(it.dialog));
        Game game;
        // Given before the obstacle, because fillBag would leave no room for the ticket.
        game.give(ticket);
        it.hinder(game);
        game.reach(it.dialog);
        // Counted after the obstacle, since the last row plays a whole activity there and may
        // change the number itself.
        const int tickets = CommonFunc::getItemCount(ticket);
        play(game, it.dialog, it.button);
        CHECK(game.role.map == 2);
        CHECK(CommonFunc::getItemCount(ticket) == tickets);
        CHECK(wasTold(game, it.refusal));
    }
}

TEST_CASE("a role that lies dead when its time in an activity is up revives on the way back") {
    Game game;
    setCounter({EID::ctg}, 0);
    travelAlone(game, instanceRequest(EID::ctg, floorMap(2)["id"].num())); // for three minutes
    // 177.5 seconds after entry the role is still inside its three minutes. The 4 seconds after
    // its death carry it past the limit.
    game.wait(177);
    CHECK(game.role.map != 2);
    game.host.die("狼");
    game.wait(4);
    CHECK(game.role.map == 2);
    // The test makes no call to revive, so the way back itself must have done it.
    CHECK_FALSE(game.role.dead);
}

TEST_CASE("the ghoul hall stays closed for a while to a role that has won there") {
    const char* dialog = "TipsShiWangDianPanel";
    Game game;
    winThrough(game, dialog, "Button_go");
    play(game, success, "Button_Quit");
    // The expected map after each attempt: the first, right after the victory, leaves the role on
    // map 2, and the second gets it into the hall, map 1313.
    for (const int map : {2, 1313}) {
        game.reach(dialog);
        play(game, dialog, "Button_go");
        CHECK(game.role.map == map);
        // The closure follows the world's time, which is moved by hand here, and five minutes are
        // enough to end it.
        game.host.worldTime += 5 * Seconds::minute;
    }
}

TEST_CASE("a role below the valley's level gains no experience there, with one tap neither") {
    for (const Message& run :
         {instanceRequest(EID::jyfb), functionRequest(FuncProp::jyfb_op, ValleyRequest::OneKey)}) {
        Game game;
        setLevel(59);
        travelAlone(game, run);
        CHECK(wasTold(game, "你的等级不够!"));
        game.wait(7);
        CHECK(HeroData::getProp(EntityProp::attr_jyfb_exp) == 0);
    }
}

TEST_CASE("a role that has died in the valley goes on only after it has revived") {
    Game game;
    travelAlone(game, instanceRequest(EID::jyfb));
    game.wait(1);
    game.host.die("狼");
    // What was earned up to the death. It must stay the same for the next 8 seconds, and grow to
    // the full 27000000 after the revival.
    const std::int64_t earned = HeroData::getProp(EntityProp::attr_jyfb_exp);
    game.wait(8);
    CHECK(HeroData::getProp(EntityProp::attr_jyfb_exp) == earned);
    CHECK_FALSE(game.isOpen("FengmoguReward"));
    game.host.revive();
    game.wait(7);
    CHECK(game.text("FengmoguReward", "Label_exp") == "27000000");
}

TEST_CASE("the guild's lairs and its forbidden land refuse a role that a victory would lift by many levels") {
    for (const Message& entry : {functionRequest(FuncProp::EnterGuildBossInstance, 1),
                                 functionRequest(FuncProp::guild_team_enter_scene)}) {
        Game game;
        // The lair is opened before the level is lowered, so the refusal checked below comes from
        // the entry and not from the opening.
        travelAlone(game, functionRequest(FuncProp::OpenGuildBossInstance, 1));
        setLevel(49);
        travelAlone(game, entry);
        CHECK(wasTold(game, "你的等级不够!"));
    }
}

TEST_CASE("a role that is too weak for a map beats no boss there") {
    for (const int level : {19, 20}) {
        Game game;
        game.reach("BossPanel");
        setLevel(level);
        play(game, "BossInnerPanel", "Button_Teleport1", 10);
        CHECK(gdMaps[game.role.map]["lvl"] == 20);
        // The teleport itself works at both levels. At 19 the toast must appear and the boss
        // counter stay at 0, at 20 the other way round.
        CHECK(wasTold(game, "你的等级不够!") == (level < 20));
        CHECK((eventCounter(302).y > 0) == (level == 20));
    }
}

TEST_CASE("the bosses for nobles can be challenged again on the next day") {
    Game game;
    for (const int day : {1, 2}) {
        CAPTURE(day);
        winThrough(game, "TipsExtrPrivilegePanel", "Button_YB_0");
        play(game, success, "Button_Quit");
        // Within one day the same dialog refuses another attempt, as the test of the refusals
        // shows, so the second round depends on this step.
        game.host.worldTime += Seconds::day;
    }
}

TEST_CASE("a scroll or a pill multiplies the experience for a victory as often as its buff says") {
    // Plays one victory in a Game of its own and returns the experience gained. An item of 0
    // stands for a victory without a buff.
    const auto gained = [](std::int64_t item) {
        Game game;
        setLevel(100);
        if (item) serve(itemUse(game.give(item)->iid, 0, 1));
        // Read after the item has been used, so that the difference holds the victory's experience
        // alone.
        const std::int64_t before = game.role.exp;
        winThrough(game, "TipsHundunPanel", "Button_go");
        return game.role.exp - before;
    };
    const std::int64_t usual = gained(0);
    // With 0 as the usual gain, every product below would be 0 too, and the comparisons would hold
    // without any experience.
    REQUIRE(usual > 0);
    for (const auto [item, times] : {std::pair{50125, 2}, {50127, 3}, {30003, 4}}) {
        CAPTURE(item);
        CHECK(gained(item) == usual * times);
    }
}
