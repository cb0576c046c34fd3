// Automatic runs pay again and again, so they must end when the player wants them to.
#include "forge/forge.h"
#include "host/sample/changes.h"
#include "logic/companions/user_hero.h"
#include "logic/companions/war_soul.h"

using namespace EntityProp;

namespace {

using Act = std::function<void(Game&)>;

// `prepare` defaults to doing nothing, so it can be called for any case. `end` has no such default
// and stays empty where a test doesn't use it; calling it then would throw.
struct AutomaticRun {
    const char *screen, *button;
    Act end; // other than by a tap on the button
    Act prepare = [](Game&) {};
};

constexpr char forge[] = "StrengthenPanel", souls[] = "zhuhunpanel", wings[] = "WingJJPanel",
               heroWings[] = "HeroWingJJPanel", meridians[] = "JingmaiPanel", merit[] = "GongXunPanel";

// Captures by value, because the returned action runs long after this call has ended.
Act refuses(int function) {
    return [=](Game& game) { game.refuse(function, Error::NotEnoughMoney); };
}
void putInHelmet(Game& game) {
    game.tap(souls, "Button_right2");
    pick(game, souls, "二转玄铁盔");
}

void reachLevel(Game& game) {
    // The new level has to be in place before the success is reported, since the run judges by the
    // properties when the answer arrives.
    addProp(attr_wing_level);
    game.succeed(FuncProp::player_upgrade_wings);
}
// The blessing of higher wings ends with each level.
void reachBlessedLevel(Game& game) {
    HeroData::removeBuff(100707);
    msgChange("HandleMessagePlayerRmvGeneNotify", 0, 100707);
    reachLevel(game);
}
// The run is stopped by the neighbouring button, and then the answer to a payment already under
// way comes in.
void stopWithOtherButton(Game& game) {
    game.tap(wings, "Button_kspy");
    game.succeed(FuncProp::player_upgrade_wings);
}
void reachStage(Game& game) {
    setCompanionProp(attr_wing_level, 6);
    game.succeed(FuncProp::hero_upgrade_wings);
}
void endMeridianStage(Game& game) {
    // Each round is one star and its own answer. The loop tests at the end, so a companion that
    // already stands on a full stage goes on to the next one instead of stopping at once.
    do {
        addCompanionProp(attr_jingmai_level);
        game.succeed(FuncProp::jingmai_upgrade_onekey);
    } while (g_user_hero_get_by_num(1)->exdata[attr_jingmai_level] % starsInStage != 0);
}
void refuseStars(Game&) { msgChange("HandleMessageDailyQuestRefreshStarResponse", Error::NotEnoughMoney); }

} // namespace

TEST_CASE("a tap that comes too late for an automatic run doesn't start the next one") {
    const AutomaticRun cases[] = {
        {forge, "Button_zdqh", refuses(FuncProp::equip_enhance)},
        {souls, "Button_zdqh_0", refuses(FuncProp::equip_zhuhun), putInHelmet},
        {heroWings, "Button_zdpy", reachStage},
        {wings, "Button_zdpy", reachLevel},
        {wings, "Button_zdpy", reachBlessedLevel},
        {wings, "Button_zdpy", stopWithOtherButton},
        {meridians, "Button_onekeyactive", endMeridianStage},
        {merit, "Button_Auto", refuseStars},
    };
    // The finger meant to stop the run is late in one of two ways. Either it is down when the run
    // ends and lifts afterwards, or it touches down half a second after the end. In both cases the
    // tap must count as spent.
    const auto check = [](const AutomaticRun& is, bool isLate) {
        INFO(std::string(is.screen));
        Game game;
        game.reach(is.screen);
        is.prepare(game);
        const auto& button = game.widget<Widget>(is.screen, is.button);
        // The place is taken once, before the run, so that all touches land on the same spot even
        // if the screen changes meanwhile.
        const Point at = button.toWorld(middleOf(button));
        // Waits longer than a second, so that a running series has time to pay, and empties the
        // messages, so that the next call judges only what follows.
        const auto pays = [&] {
            game.wait(1.1);
            return !game.allSent().empty();
        };
        game.host.stage.tap(at);
        CHECK(pays());

        if (!isLate) game.host.stage.touch(TouchPhase::Began, at);
        is.end(game);
        // Discards messages sent up to the end of the run, which would otherwise look like a new
        // payment.
        game.allSent();
        if (isLate) {
            game.wait(0.5);
            game.host.stage.touch(TouchPhase::Began, at);
        }
        game.host.stage.touch(TouchPhase::Ended, at);
        CHECK_FALSE(pays());
        // The protection must wear off: a fresh tap after it starts a run again.
        game.host.stage.tap(at);
        CHECK(pays());
    };
    for (const AutomaticRun& is : cases)
        for (const bool isLate : {false, true}) check(is, isLate);
}

TEST_CASE("four quick taps that stop an automatic run don't start the next one") {
    const AutomaticRun cases[] = {{forge, "Button_zdqh"},
                                  {souls, "Button_zdqh_0", {}, putInHelmet},
                                  {heroWings, "Button_zdpy"},
                                  {wings, "Button_zdpy"},
                                  {merit, "Button_Auto"}};
    for (const AutomaticRun& is : cases) {
        INFO(std::string(is.screen));
        Game game;
        const Rows longLevel("gdWings", "[3] = { exp = 9000 }"); // so that the run doesn't end by itself
        game.reach(is.screen);
        is.prepare(game);
        tapTimes(1, 1.1, game, is.screen, is.button);
        CHECK_FALSE(game.allSent().empty());
        // The first tap stops the run, so without protection the second would start it again. Four
        // taps at intervals of 0.25 s stretch over the better part of a second.
        tapTimes(4, 0.25, game, is.screen, is.button);
        game.allSent();
        game.wait(2);
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("a line that has stalled ends an automatic run before many payments have piled up") {
    const struct {
        AutomaticRun run;
        std::size_t sent;
    } cases[] = {
        {{forge, "Button_zdqh"}, 2},
        {{souls, "Button_zdqh_0", {}, putInHelmet}, 2},
        {{merit, "Button_Auto"}, 1},
    };
    for (const auto& [is, sent] : cases) {
        INFO(std::string(is.screen));
        Game game;
        game.reach(is.screen);
        is.prepare(game);
        game.tap(is.screen, is.button);
        // Nothing answers here, so the run has to give up by itself. The exact counts also show
        // that it did start.
        game.wait(30);
        CHECK(game.allSent().size() == sent);
    }
}

TEST_CASE("an automatic run doesn't go on while the phone sleeps") {
    for (const auto& [screen, button] : {std::pair{heroWings, "Button_zdpy"}, {wings, "Button_zdpy"}}) {
        INFO(std::string(screen));
        Game game;
        // With this much experience to gain and this much money, neither a new level nor an empty
        // purse can end the run and hide the effect of the pause.
        const Rows longLevel("gdWings", "[3] = { exp = 9000000 }");
        addProp(attr_money, 1000000);
        game.reach(screen);
        game.host.answers = true;
        game.tap(screen, button);
        // One single step of 700 s stands for the sleep. A run that made up for lost time would
        // send a whole series here, although the server answers.
        game.host.step(700);
        CHECK(game.allSent().size() == 2); // the second one after the pause
    }
}
