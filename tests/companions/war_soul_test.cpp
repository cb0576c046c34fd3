/*
 * Plays the war soul's pages in a simulated Game: training, aptitude, talents, washing, revival
 * and skill details. The companion's data lies in the core, outside the screens, so a case changes
 * it there, sends a message where the page depends on one, and then checks what the page shows or
 * requests. Answers come from the sample server when host.answers is on, or from refuse, succeed
 * and serve when the order of events matters.
 */
#include "game.h"

#include "core/common_func.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/role/hero_data.h"
#include "logic/text/colour.h"
#include "play.h"
#include "value/text.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "ZhanhunMainPanel", *training = "ZhanhunTrainPanel", *aptitude = "ZhanhunXLPanel",
                     *talents = "ZhanhuntianfuPanel";
// These two buttons of the talents page differ only by a suffix, so the cases use these names to
// keep them apart.
constexpr const char *replace = "Button_confrim_0", *wash = "Button_confrim_0_0";

// A tap selects the slot but also opens its description, which would lie over the buttons that the
// cases tap next.
void chooseSlot(Game& game, const char* slot) {
    game.tap(talents, slot);
    game.tapOutside(); // closes the description
}

} // namespace

TEST_CASE("the war soul gains a level, and counts down while it rests") {
    Game game;
    game.reach(training);
    game.tap(training, "Button_up");
    game.refuse(FuncProp::jingmai_upgrade_onekey, Refused::NotEnoughExp);
    CHECK_FALSE(game.called(format("playSound %d", SoundEffect::shengjie)));

    game.host.answers = true;
    press(game, training, "Button_up");
    CHECK(game.called(format("playSound %d", SoundEffect::shengjie)));
    // The page starts with 200 of 150 points, as a later case shows: the level takes 150, leaves
    // 50, and the next one needs 160. The red point goes out because 50 isn't enough, and the
    // purchase then adds 100.
    CHECK(game.text(training, "Label_Exp") == "50/160");
    CHECK((game.isShown(training, "point5") && !game.isShown(training, "point6")));
    CHECK_FALSE(game.isShown(hub, "red_point"));
    game.tap(training, "Button_buy");
    press(game, "WarSoulBuyPanel", "Button_buy_use");
    CHECK(game.text(training, "Label_Exp") == "150/160");
    game.tap("WarSoulBuyPanel", "Button_exit");

    press(game, training, "Button_fight");
    game.wait(10);
    CHECK(game.text(training, "Label_52") == "出  战");
    CHECK(game.text(training, "Label_56").starts_with("休息中:"));
    // The prefix is ten bytes long in UTF-8, three for each of its three characters and one for
    // the colon, so the number begins at byte 10. The tolerance is relative and comes to about one
    // second here, so 19 and 20 pass while 18 and 21 fail.
    CHECK(std::stoi(game.text(training, "Label_56").substr(10)) == doctest::Approx(19.5).epsilon(0.05));
    // About twenty seconds were left, so 22 more take the rest past its end.
    game.wait(22);
    CHECK_FALSE(game.isShown(training, "Label_56"));
    game.tap(training, "Button_Close_1");
    CHECK((!game.isOpen(hub) && game.host.interface.isVisible()));
}

TEST_CASE("the war soul's stage numerals start at one, and only eleven stages have a name") {
    // The numeral pictures start at one, so the digit 9 is drawn as ten and 0 as one. Stage 10 is
    // therefore 9, stage 11 is 90 for ten and one, and stage 12 is 91. Stage 0 is shown like the
    // first, and stages 0 and 12 have no picture, which leaves nothing after the space.
    for (const auto& [stage, shown] : std::map<int, std::string>{{0, "0 "},
                                                                 {10, "9 zhanhun_zidianzhanhun.png"},
                                                                 {11, "90 zhanhun_bingyuzhanhun.png"},
                                                                 {12, "91 "}}) {
        Game game;
        g_set_user_hero_lvl(1, stage);
        game.open(training);
        // The second numeral counts only while it is shown, since a hidden label can still hold a
        // text.
        const std::string ones =
            game.isShown(training, "AtlasLabel_69_0") ? game.text(training, "AtlasLabel_69_0") : "";
        CHECK(game.text(training, "AtlasLabel_69") + ones + " " +
                  game.widget<Image>(training, "Image_70").picture() ==
              shown);
    }
}

TEST_CASE("the aptitude tab writes the eleventh stage as ten and one") {
    Game game;
    // The drawer finds a prepared situation by its name and gives back a function that applies it
    // to the host.
    way::drawer("十一阶战魂")(game.host);
    game.open(aptitude);
    CHECK(game.text(aptitude, "AtlasLabel_69") == "9");
    CHECK(game.text(aptitude, "AtlasLabel_69_0") == "0");
    CHECK(game.isShown(aptitude, "AtlasLabel_69_0"));
}

TEST_CASE("a merged or dead war soul can't be upgraded") {
    Game game;
    way::drawer("战魂合体")(game.host);
    game.reach(training);
    game.tap(training, "Button_up");
    game.tap(hub, "Button_left2");
    game.tap(aptitude, "Button_30_0");
    // The whole list is compared, so each tab must give its own note exactly once, and neither may
    // send a request.
    CHECK(game.takeNotes() == std::vector<std::string>{"战魂合体期间无法升级！", "战魂合体期间无法洗炼！"});
    CHECK(game.allSent().empty());

    game.tap(hub, "Button_left1");
    CHECK_FALSE(game.widget<Button>(training, "Button_fight").isTouchable());
    game.host.answers = true;
    press(game, training, "Button_56");
    CHECK(game.widget<Button>(training, "Button_fight").isTouchable());
    // The merge has ended by now, so the refusal below can only come from the missing life. No
    // message announces the change, so the tap itself has to look at the current value.
    g_set_user_hero_cbtdata(1, Combat::prop_HP, 0);
    game.tap(training, "Button_up");
    CHECK(game.takeNotes().back() == "战魂已死亡，无法升级！");
}

TEST_CASE("a war soul that is revived while its pages are open can be trained and washed") {
    for (const auto& [page, button] : {std::pair{aptitude, "Button_30_0"}, {talents, wash}}) {
        CAPTURE(page);
        Game game;
        const auto life = [](std::int64_t points) { g_set_user_hero_cbtdata(1, Combat::prop_HP, points); };
        life(0);
        game.reach(page);
        game.tap(page, button);
        CHECK(game.takeNotes().back() == "战魂已死亡，无法洗炼！");
        life(100);
        game.tap(page, button);
        // The requests have gathered since before the first tap, so a count of one also proves
        // that the dead war soul's tap sent nothing.
        CHECK(game.allSent().size() == 1);
    }
}

TEST_CASE("a locked aptitude tab refuses taps, but opens when another screen asks for it") {
    Game game;
    game.role.closed = {"ws_aptitude"};
    game.open(hub, 2);
    game.tap(hub, "Button_left2");
    // There is one note for two attempts: the tap was refused, while opening the hub with index 2
    // was not.
    CHECK(game.takeNotes() == std::vector<std::string>{"功能暂未开启!"});
    CHECK((game.isOpen(aptitude) && game.widget<Button>(hub, "Button_left1").isFocused()));
}

TEST_CASE("pills fill the aptitude bar, and a full bar unlocks a talent slot") {
    Game game;
    game.reach(aptitude);
    game.host.answers = true;
    press(game, aptitude, "Button_30_0");
    CHECK(game.text(aptitude, "Label_Exp") == "450/600");
    CHECK(game.text(aptitude, "Label_38_1_2") == "进度条满后开启第三个天赋槽");
    press(game, aptitude, "Button_30_0");
    press(game, aptitude, "Button_30_0");
    // Two more presses add 200 points: 450 + 200 is 650, of which 600 fill the bar and 50 count
    // towards the next 800.
    CHECK(game.text(aptitude, "Label_Exp") + " " + game.text(aptitude, "Label_bonus_now") == "50/800 7.5%");
    CHECK_FALSE(game.isShown(aptitude, "Label_des3"));
    CHECK_FALSE(game.isShown(aptitude, "Label_38_1_2"));

    // Gives the next step a condition that the war soul doesn't meet. Level 30 is written as stage
    // 3, star 10, since (30 + 9) / 10 is 3 and (30 - 1) % 10 + 1 is 10. A changed catalogue row
    // tells nobody, so the message makes the page read it again.
    Rows next("gdWSUpdAptitude", "[4] = { need_ws_lvl = 30 }");
    msgChange("update_player_money");
    CHECK(game.text(aptitude, "Label_17_0") == "3阶10星");
    CHECK(game.widget<ProgressBar>(aptitude, "ProgressBar").percent() == 0);
}

TEST_CASE("the aptitude tab shows a training whose answer comes after the change of tab") {
    Game game;
    game.reach(training);
    // Level 20 belongs to stage two and level 21 to stage three. The numeral starts at one, so the
    // text goes from 1 to 2, and the combat number rises with it. The points are far more than the
    // upgrade needs.
    setCompanionProp(attr_jingmai_level, 20); // the last star of its stage
    g_set_user_hero_exp(1, 100000);
    game.tap(training, "Button_up");
    const Message request = game.sent();
    game.tap(hub, "Button_left2");
    const auto shown = [&game] {
        return game.text(aptitude, "AtlasLabel_69") + " " + game.text(aptitude, "combat_number");
    };
    CHECK(shown() == "1 18640");
    // The answer arrives when another tab is open, and that tab has to take over the new stage
    // without being opened again.
    serve(request);
    CHECK(shown() == "2 18760");
}

TEST_CASE("the first pills in the bag light the aptitude tab's red point") {
    Game game;
    game.reach(training);
    // Looks for the point at each call, so the two checks before and after the gift see its
    // current state.
    const auto isLit = [&] { return game.widget<Button>(hub, "Button_left2").seek("red_point")->isShown(); };
    CHECK_FALSE(isLit());
    game.give(aptitudePill, 2);
    CHECK(isLit());
}

TEST_CASE("the training page shows what the war soul gains in fights, and that the server lets it rest") {
    checkFollows(
        {{training, "Label_Exp", "200/150",
          [](Game&) {
              // Setting the points doesn't announce them, so the message follows, as it would from
              // the server. The text isn't capped at the 150 needed.
              g_set_user_hero_exp(1, 230);
              msgChange("HandleMessageUpdHeroLvlExpNotify");
          },
          "230/150"},
         {training, "Label_52", "休  息", [](Game&) { setCompanionProp(attr_hero_sleep, 1); }, "出  战"}});
}

TEST_CASE("a war soul that revives can fight again, and a merge can be ended at once") {
    const auto setLife = [](std::int64_t life) { g_set_user_hero_cbtdata(1, Combat::prop_HP, life); };
    const auto revive = [=](Game&) { setLife(500); };
    // Captures nothing and sends no separate message: the buff alone has to make the button for
    // ending the merge usable.
    const auto merge = [](Game&) { HeroData::updateBuff(mergeBuff, 0, CommonFunc::getWorldTime()); };
    // The preparation below leaves the war soul without life and unmerged, so both buttons start
    // disabled. Each change then lifts only the condition of its own button.
    checkFollows({{training, "Button_fight", "disabled", revive, "usable"},
                  {training, "Button_56", "disabled", merge, "usable"}},
                 [=](Game&) { setLife(0); });
}

TEST_CASE("a war soul's material is sold at its own price, and not to a player with too few ingots") {
    Game game;
    game.reach("ZhanhunTips");
    game.tap("ZhanhunTips", "Button_5");
    CHECK(game.sent().id == Network::MsgOpenShopRequest);
    CHECK(game.text("WarSoulXLBuyPanel", "Label_price") == "198");
    // One ingot less than the price of 198: the purchase must end in a note and in a request to
    // open the recharge screen.
    setProp(attr_gold, 197);
    game.tap("WarSoulXLBuyPanel", "Button_buy_use");
    CHECK(game.takeNotes().back() == "你的元宝不足");
    CHECK(eventRecord("ui_open").value(1).text() == "RechargePanel");
}

TEST_CASE("a washed talent goes into the chosen slot, even if the bag changes meanwhile") {
    Game game;
    game.reach(talents);
    game.host.answers = true;
    chooseSlot(game, "Image_2");
    press(game, talents, wash);
    // Remembers the washed talent before it is moved, since the check needs it afterwards. It must
    // not be zero, or an empty second slot would count as a match.
    const std::int64_t washed = companion()->exdata[attr_hero_save_talent];
    press(game, talents, replace);
    CHECK((washed && talentIn(2) == washed && talentIn(1) == 6101));
    CHECK_FALSE(game.isShown(talents, "Image_0"));
    game.tap(talents, "Button_close");
    CHECK_FALSE(game.isOpen(talents));
}

TEST_CASE("a talent from a book survives refusals, and the player is asked before it is given up") {
    Game game;
    constexpr int book = 50264, purple = 6104;
    // The first slot holds a better talent than the book offers, so replacing it would be a loss,
    // and the player has to be asked.
    setCompanionProp(attr_hero_tslot_beg, 6105); // better than the book's talent
    game.give(washingPill);
    game.open("BagMainPanel");
    game.use(game.give(book));
    game.allSent();
    // Taps a button that must ask first: nothing may be sent until the dialog is answered with
    // yes.
    const auto confirm = [&](const char* button) {
        game.tap(talents, button);
        CHECK(game.allSent().empty());
        press(game, "FloatPanel", "Button_QD");
    };
    confirm(wash);
    // Together with the confirmed wash before it, this second tap may lead to only one request.
    game.tap(talents, wash);
    CHECK(game.sent() == functionRequest(FuncProp::hero_clear));
    game.refuse(FuncProp::hero_clear, Error::NotEnoughItem);
    // The refused wash left the book's talent on offer. The request counts slots from zero, so the
    // 0 means the first slot.
    confirm(replace);
    CHECK(game.sent() == functionRequest(FuncProp::ws_select_slot, 0, book));
    game.refuse(FuncProp::ws_select_slot, 2011);

    confirm(wash);
    // The washed talent is stored before the success is reported, so that the page finds it. From
    // here on it is the washed talent that is placed, through another function than the book's.
    setCompanionProp(attr_hero_save_talent, purple);
    game.succeed(FuncProp::hero_clear);
    game.allSent();
    chooseSlot(game, "Image_2");
    // The second round proves that a refusal keeps the talent: the same request must be possible
    // again. The slot is 1, the second one counted from zero.
    for (int tries = 0; tries < 2; ++tries) {
        game.tap(talents, replace);
        CHECK(game.sent() == functionRequest(FuncProp::hero_clear_ok, 1, purple));
        game.refuse(FuncProp::hero_clear_ok, 2011);
    }
    confirm("Button_close");
    CHECK_FALSE(game.isOpen(talents));
}

TEST_CASE("leaving before the washed talent has arrived asks first") {
    Game game;
    game.reach(talents);
    game.give(washingPill);
    game.tap(talents, wash);
    // The wash is still unanswered, so a talent that the player has paid for may yet arrive; the
    // page must ask before it closes.
    game.tap(talents, "Button_close");
    CHECK(game.isOpen(talents));
    sayYes(game);
    CHECK_FALSE(game.isOpen(talents));
}

TEST_CASE("washing shows each old attribute and how much it has changed") {
    Game game;
    constexpr const char* page = "ZhanhunXilianPanel";
    setCompanionProp(attr_hero_clear_hp, 100);
    game.reach(page);
    const auto life = [&] { return game.text(page, "nub1") + " " + game.text(page, "nub2"); };
    CHECK(life() == "6300 0");
    game.host.answers = true;
    press(game, page, "Button_up");
    // The 6300 contain the bonus of 100 set above, so 6200 come from elsewhere. The arrow points
    // down and the loss is written without a sign: a new bonus of 60 would give 6300 and 40, and
    // after the upgrade 6260 and 0.
    CHECK(life() == format("6300 %d", 100 - companion()->exdata[attr_hero_clear_hp]));
    CHECK(game.widget<Image>(page, "arrow").picture() == "zhanli_down.png");
    game.succeed(FuncProp::soul_upgrade);
    CHECK(life() == format("%d 0", 6200 + companion()->exdata[attr_hero_clear_hp]));
}

TEST_CASE("a revival's price stops rising at the last row, and the server's answer closes the dialog") {
    Game game;
    constexpr const char* dialog = "WarSoulConfirmPanel";
    // Seven earlier revivals go beyond the rows of the price list, so the last row's price of 20
    // applies. The death lies 500 seconds back, so the countdown already stands at 0.
    setCompanionProp(attr_hero_revive, 7);
    setProp(attr_hero_dead_time, CommonFunc::getWorldTime() - 500);
    game.open(dialog);
    CHECK(game.text(dialog, "Text_Content") + game.text(dialog, "AtlasLabel_36") ==
          "花费20元宝立即复活战魂吗？0");
    g_dispatcherEvent("msg_finish", "HandleMessageCommonResponse", "", {171});
    game.wait(0.3);
    CHECK_FALSE(game.isOpen(dialog));
}

TEST_CASE("a training page that opened without a companion works as soon as there is one") {
    Game game;
    g_user_hero_clear();
    game.open(training);
    // Opening without a companion reports one error, which is taken here as expected. The page
    // isn't opened again afterwards: the button must work on the page that failed at first.
    CHECK(game.takeErrors().size() == 1);
    game.host.answers = true;
    g_send_func_msg(FuncProp::Hero_Select, 3);
    game.wait(1);
    press(game, training, "Button_fight");
    CHECK(game.text(training, "Label_52") == "出  战");
}

TEST_CASE("nobody pays for a companion that doesn't exist") {
    using namespace FuncProp;
    constexpr std::int64_t soulPill = 50139, talentBook = 50264, jobCard = 50191;
    // These helpers return functions instead of amounts, so that the price can be read once before
    // and once after each request.
    const auto prop = [](int property) { return [=] { return HeroData::getProp(property); }; };
    const auto item = [](std::int64_t id) { return [=] { return amountHeld(id); }; };
    // This exchange has no price in goods, so the number of times it was used stands in for one
    // and must not rise.
    const auto timesUsed = [] { return eventCounter(EID::hdhxw).x; };
    const struct {
        Message request;
        std::function<std::int64_t()> price;
        const char* screen = training;
    } cases[] = {{functionRequest(hero_clear, 0), item(coins), "ZhanhunXilianPanel"},
                 {functionRequest(hero_clear, 1), item(ingots), "ZhanhunXilianPanel"},
                 {functionRequest(hero_clear), item(washingPill)},
                 {functionRequest(ws_select_slot, 0, talentBook), item(talentBook)},
                 {functionRequest(wsAptitude, aptitudePill), item(aptitudePill)},
                 {functionRequest(buy_and_use_xiuweidan, soulPill), item(ingots)},
                 {functionRequest(jingmai_upgrade_onekey), prop(attr_zhenqi), "JingmaiPanel"},
                 {functionRequest(soul_upgrade), prop(attr_soul_power_cnt)},
                 {functionRequest(hero_upgrade_wings), item(coins)},
                 {functionRequest(hero_exchange_xiuwei), timesUsed},
                 {functionRequest(change_hero_job, 1), item(jobCard)},
                 {functionRequest(palyer_hero_revive), item(coins)}};
    Game game;
    // The goods and gold are handed out first and the companion is taken away last, so that its
    // absence is the only reason left to refuse.
    way::drawer("获得战魂的丹药和卡")(game.host);
    setProp(attr_gold, 1000);
    way::in(Situation::NoCompanion)(game.host);
    for (const auto& is : cases) {
        CAPTURE(is.request.fields[0].value.num());
        const std::int64_t before = is.price();
        // Drops the notes of the case before, since every case expects the same text.
        game.takeNotes();
        // The request goes straight to the sample server, without a tap, so that no check in a
        // screen can stop it earlier.
        serve(is.request, {is.screen});
        CHECK(is.price() == before);
        CHECK(wasTold(game, "战魂尚未激活！"));
    }
}

TEST_CASE("a talent's tip has the colour of its last row in the catalogue") {
    Game game;
    // The same talent is listed twice with different colours; the later row, with colour 4, must
    // win.
    game.load("gdWSTalentViewList = { { gene_id = 6101, color = 1 }, { gene_id = 6101, color = 4 } }");
    game.reach("ZhanhunjinengPanel");
    CHECK(game.widget<Label>("ZhanhunjinengPanel", "Label_41").colour() == *g_get_color("itemname4"));
    game.tapOutside();
    game.tap(aptitude, "Button_73");
    const auto& rows = game.widget<ListView>("ZHjinengPanel", "ListView_9").items();
    REQUIRE(rows.size() == 2);
    // This tap closes the panel, so rows, which refers to its list, isn't used afterwards.
    game.tap(*rows[1]);
    CHECK_FALSE(game.isOpen("ZHjinengPanel"));
}

TEST_CASE("a skill's details mark the next level's unmet requirements, and update when a level is learned") {
    Game game;
    constexpr const char* detail = "zhanhundetail";
    Rows skills("gdSkills",
                "[9001] = { lvl = 1 }, [9002] = { lvl = 2, reqlvl = 80 }, [9003] = { lvl = 3, reqlvl = 81 }");
    setLevel(80);
    game.attach(loadScene(detail, {9001}));
    // The player is exactly at the 80 that the second level needs, which counts as met. Once that
    // level is learned, the third needs 81, and the colour turns red.
    CHECK(game.widget<Label>(detail, "reqlvl").colour() == Colour{0, 220, 0});
    msgChange("HandleMessageAddSkillNotify", 0, 9002);
    // The two labels are read together: 23 means level 2 with level 3 to follow.
    CHECK(game.text(detail, "skilllvl") + game.text(detail, "nextlvl") == "23");
    CHECK(game.widget<Label>(detail, "reqlvl").colour() == Colour{255, 0, 0});
    game.tap(detail, "Button_87");
    CHECK(game.isOpen("SkillPanelSet"));
}

TEST_CASE("the details of the joint skill follow its own next level, and no other skill") {
    Game game;
    constexpr const char* detail = "zhanhundetail";
    game.reach(detail);
    // Skill 161 is a different one, so the joint skill must stay at level 1; only 171, its own
    // next level, raises it to 2.
    for (const auto& [learned, level] : {std::pair{161, "1"}, {171, "2"}}) {
        msgChange("HandleMessageAddSkillNotify", 0, learned);
        CHECK(game.text(detail, "skillName") + game.text(detail, "skilllvl") ==
              std::string("烈阳合击") + level);
    }
}
