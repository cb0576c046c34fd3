/*
 * Checks how the sample server pays, refuses, picks its rules, runs instances and notifies the
 * client. The constants below add a few rules of the test's own, which take effect by being
 * constructed and are not called by name. Most tests send a request as the client would, let some
 * time pass for the answer, and then read the result from an event or from the stored role data. A
 * listening screen records the order in which notifications arrive.
 */
#include "game.h"

#include "core/common_func.h"
#include "core/gd_game.h"
#include "core/scene_func.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/people/mailbox.h"
#include "logic/world/scene_props.h"

namespace {

using namespace EntityProp;

constexpr int buys = 32001, arena = 32002, contest = 32003, score = 32004, stone = 41001;

// The request carries the tier in x, the coins in y and the stones in z, the order in which
// resultOfBuying sends them. Paying comes first, so a price that can't be met ends the rule before
// the tier is claimed.
const FunctionRule anyTier(buys, [](const Request& request) {
    pay({{coins, request.y}, {stone, request.z}});
    claimTier(Counter{contest}, request.x);
});
// Both rules refuse without a condition, each with its own code, so the result tells which rule
// has answered.
const FunctionRule lastTier({buys, 9}, [](const Request&) { require(false, Refused::AllGone); });
const FunctionRule inTheBag({buys, "BagMainPanel"}, [](const Request&) { require(false, Refused::AtLimit); });

const MapRule arenaMap{
    {.map = arena, .event = contest, .seconds = 3, .scene = {{score, 7}}, .screens = {"BuffState"}}};

const LivesOnMainScreen lasting{"Listener"};

// Switches the answers on itself, waits for the reply and returns the code in the first value of
// the msg_finish event.
int resultOfBuying(Game& game, int tier, int price, int stones) {
    game.host.answers = true;
    g_send_func_msg(buys, tier, price, stones);
    game.wait(0.2);
    return static_cast<int>(dataOfEvent("msg_finish", 1).num());
}

// Keeps only a reference to the list of lines, so the list must outlive the screen. The tests
// therefore declare it before the Game.
class Listener final : public Screen {
public:
    explicit Listener(std::vector<std::string>& lines) : Screen({known, {}, {}}), heard(lines) {
        onMessage(Network::MsgUpdPlayerPropsDataNotify, [this](MessageReader& in) {
            // The first number has to be read to get to the property id behind it. The value is
            // then taken from the store, not from the message, which shows whether the store was
            // already up to date.
            in.int32();
            heard.push_back("message " + std::to_string(HeroData::getProp(static_cast<int>(in.int16()))));
        });
    }
    void onEvent(const Event& event) override {
        if (event.name == "lua_change") return; // texts of the quest tracker
        if (event.name == "lgc_guide" || event.value(1) == "NewFunctionNoticePanel") return;
        const int function = CommonFunc::getcurFuncId();
        heard.push_back(function ? std::to_string(function) + " " + event.value(3).text() : event.source);
    }

private:
    static inline const ScreenInfo known{"Listener", nullptr, ""};
    std::vector<std::string>& heard;
};

} // namespace

TEST_CASE("a price is paid in full or not at all, with bound coins first") {
    Game game;
    setProps({{attr_money, 100}, {attr_nobind_money, 50}});
    // Together there are 150 coins, so 151 is one too many. The next purchase could pay its 120
    // coins but not 9 stones, and must leave the coins untouched.
    CHECK(resultOfBuying(game, 1, 151, 1) == Error::NotEnoughMoney);
    CHECK(resultOfBuying(game, 1, 120, 9) == Error::NotEnoughItem);
    CHECK(HeroData::getProp(attr_money) == 150);
    CHECK(resultOfBuying(game, 2, 120, 8) == Error::Success);
    CHECK(HeroData::getProp(attr_money) == 30);
    // attr_money counts both kinds: of the 120 coins 100 were bound and 20 were not, which leaves
    // 30 of the 50 unbound ones.
    CHECK(HeroData::getProp(attr_nobind_money) == 30);
    CHECK(CommonFunc::getItemCount(stone) == 0);
    CHECK(eventCounter(contest).x == 2);
    CHECK(resultOfBuying(game, 2, 0, 0) == Refused::AlreadyClaimed);
}

TEST_CASE("a reward that the bag has no room for comes by mail") {
    Game game;
    constexpr int sword = 101080;
    // Gives swords until one no longer fits, so the bag is full when the reward comes.
    while (game.give(sword)) {
    }
    giveReward({sword, 1});
    const Mail newest = mailsOldestFirst().back();
    REQUIRE(newest.attachment(1));
    CHECK(newest.attachment(1)->item == sword);
}

TEST_CASE("an announced function requires the level or the rebirth in its table row") {
    const Game game;
    for (const int level : {94, 95}) {
        setLevel(level);
        CHECK(gdGame::getFunctionIsOpen("sheng_yu") == (level == 95));
    }
    for (const int rebirths : {2, 3}) {
        setProp(attr_reborn, rebirths);
        CHECK(gdGame::getFunctionIsOpen("tian_jie") == (rebirths == 3));
    }
}

TEST_CASE("of two matching answers the more specific one is used") {
    Game game;
    CHECK(resultOfBuying(game, 9, 0, 0) == Refused::AllGone);
    game.open("BagMainPanel");
    // Now all three rules match, and the one for the open window wins over the one for tier 9.
    CHECK(resultOfBuying(game, 9, 0, 0) == Refused::AtLimit);
}

TEST_CASE("a rule for one window also applies if that window closes before the answer") {
    Game game;
    game.host.answers = true;
    game.open("BagMainPanel");
    g_send_func_msg(buys, 9);
    // The window closes between the request and its answer, so what counts is what was open when
    // the request was sent.
    game.host.closeScreens();
    game.wait(0.2);
    CHECK(dataOfEvent("msg_finish", 1) == Refused::AtLimit);
}

TEST_CASE("the layer is notified of a change only after the store contains it") {
    std::vector<std::string> heard;
    Game game;
    game.attach(std::make_unique<Listener>(heard));
    addProp(attr_gold, 20);
    notifyFunction(buys, 4, 5);
    setCounter({contest}, 1);
    CHECK(heard == std::vector<std::string>{"HandleMessageUpdPlayerPropsDataNotify", "message 1300",
                                            "HandleMessageUpdPlayerGoldNotify", "update_player_money",
                                            "32001 5", "HandleMessageSyncPlayerEventDataNotify"});
}

TEST_CASE("an instance keeps its event, scene and time until the role is back where it was") {
    Game game;
    game.host.answers = true;
    SceneFunc::teleportToMap(3, 108, 147);
    game.wait(0.2);
    game.open("BagMainPanel");
    Networks::SendMessage(Message(Network::MsgInstanceFunctionRequest).int32(contest));
    game.wait(1.2);
    CHECK(game.role.map == arena);
    CHECK(HeroData::isInEvent(contest));
    CHECK(cb_get_scene_prop(score).num() == 7);
    CHECK(CommonFunc::getcurEventRemaintime() == 2);
    CHECK_FALSE(game.isOpen("BagMainPanel"));
    game.host.hideAll();
    CHECK(game.isOpen("BuffState"));

    // The test runs once for each subcase, from its beginning, so all checks before and after
    // apply to both ways out.
    SUBCASE("by leaving") { SceneFunc::backToNormalMap(); }
    SUBCASE("when the time is over") { game.wait(2); }
    game.wait(0.2);
    CHECK(game.role.map == 3);
    CHECK(game.role.cell.y == 147);
    CHECK(HeroData::isInEvent(0));
    CHECK(cb_get_scene_prop(score).num() == 0);
    CHECK_FALSE(game.isOpen("BuffState"));

    enterEvent(contest); // the end of the first visit doesn't end this one
    // The new visit lasts 3 seconds and is still running after 2.5. The time of the first visit
    // would have run out by now even if the role had left early, so a leftover timer would show
    // here.
    game.wait(2.5);
    CHECK(game.role.map == arena);
}

TEST_CASE("a screen of the main interface survives a map change and is notified of it") {
    std::vector<std::string> heard;
    Game game;
    game.host.attach(std::make_unique<Listener>(heard));
    game.host.enterMap(3);
    CHECK(heard == std::vector<std::string>{"HandleMessageMapTransferNotify",
                                            "HandleMessageMapSelfLeaveNotify", "Game", "Game",
                                            "HandleMessageMapSelfEnterNotify"});
    closeScreen("Listener");
    CHECK_FALSE(game.isOpen("Listener"));
}

TEST_CASE("the player can scroll to the last NPC of a crowded town and tap it") {
    Game game;
    auto& street = dynamic_cast<ScrollView&>(*game.host.world.seek("Street"));
    Node& envoy = *street.seek("特权使者");
    // The aim is to have the NPC 100 from the left edge, but no further than the street can
    // scroll.
    street.scrollTo({std::min(street.range().x, envoy.position().x - 100), 0});
    game.tap(envoy);
    CHECK(game.isOpen("TipsExtrPrivilegePanel"));
}
