/*
 * Drives the companion's windows: choice, portrait, class change, equipment, meridians, wings,
 * talents and rebirth. In some tests the host answers the requests itself, through play or
 * host.answers. In others the test gives the answer with succeed or refuse, and can thereby look
 * at what the page does while a request is pending. Reading the sent requests also takes them
 * away, so a later check sees just the newer ones. The g_ setters write the companion's record
 * directly, and several tests check that the windows notice such a change.
 */
#include "game.h"

#include "host/sample/server.h"
#include "logic/companions/war_soul.h"
#include "logic/role/hero_data.h"
#include "play.h"
#include "value/text.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "HeroMainPanel", *head = "HeroHeadUIPanel";

// Reads the companion's record and not the screen, so a test can tell a wrong state from a wrong
// display.
std::int64_t held(int property) { return companion()->exdata[property]; }
std::string picture(Game& game, const char* screen, const char* image) {
    return game.widget<Image>(screen, image).picture();
}
// Gives the first of the pages that is open, or an empty text if there is none.
std::string shownPage(Game& game) {
    for (const char* page :
         {"YingxiongPanel", "JingmaiPanel", "GuangyiPanel", "ZhuanshengPanel", "TianfuPanel"})
        if (game.isOpen(page)) return page;
    return "";
}
// One character for each tab in the list: "-*-*-" means points on the second and fourth. A closed
// feature has no tab, so its text is one character shorter.
std::string redPoints(Game& game) {
    std::string points;
    for (const NodePtr& tab : game.widget<ListView>(hub, "ListView_PanelList").items())
        points += tab->seek("red_point")->isVisible() ? '*' : '-';
    return points;
}

} // namespace

TEST_CASE("a player without a companion chooses one, and the loading bar requests it once") {
    Game game;
    game.reach("SelectHeroPanel");
    CHECK_FALSE(game.isOpen(head));
    game.wait(3); // a whole round of the demonstration
    game.tap(*game.widget<ListView>("SelectHeroPanel", "ListView").items()[1]);
    game.tap("SelectHeroPanel", "Button_se");
    CHECK(eventRecord("ui_open").value(2).num() == 2);
    // Turned on only after the choice, so that the request sent by the loading bar is the one that
    // gets answered.
    game.host.answers = true;
    // After 1.9 seconds the bar is still on the screen. Two more are enough for the answer and the
    // portrait.
    game.wait(1.9);
    CHECK(game.isOpen("HeroloadingPanel"));
    game.wait(2);
    // Counted among all requests, because others may have been sent as well, and one too many must
    // fail.
    CHECK(std::ranges::count(game.allSent(), functionRequest(FuncProp::Hero_Select, 3)) == 1);
    CHECK(game.isOpen(head));
    CHECK(game.host.interface.isVisible());
}

TEST_CASE("the companion's portrait is shown on every map, and its button switches the fighting mode") {
    Game game;
    // Entering the present map again makes the game build what belongs to a map, the portrait
    // included.
    game.host.enterMap(game.role.map);
    CHECK(game.text(head, "Label_level") + " " + game.text(head, "Label_HP") + " " +
              game.text(head, "AtlasLabel") ==
          "2 6200/7400 18640");
    // Empties the list of requests, so that the loop sees those of the button.
    game.allSent();
    // The button alternates: each tap asks for the mode that the tap before it didn't.
    for (const int tanks : {1, 0, 1}) {
        game.tap(head, "Button_se");
        CHECK(game.sent() == functionRequest(FuncProp::Hero_Model_Change, tanks));
    }
    // Writes the record without any message. The portrait must find the change by itself within
    // about a second, and a maximum of 0 must give an empty bar.
    g_set_user_hero_cbtdata(1, Combat::prop_HPMax, 0);
    game.wait(1.1);
    CHECK(game.widget<ProgressBar>(head, "ProgressBar_HP").percent() == 0);
}

TEST_CASE("a dead companion's portrait is grey until it is revived, and reviving sends one request") {
    Game game;
    constexpr const char* dialog = "WarSoulConfirmPanel";
    game.host.worldTime += 0.5; // so that no tick falls on the moment when the second changes
    game.reach(dialog);
    const int left = std::stoi(game.text(dialog, "AtlasLabel_36"));
    game.wait(10.2);
    CHECK(std::stoi(game.text(dialog, "AtlasLabel_36")) == left - 10);
    // The epsilon of doctest is relative: 0.15 accepts a deviation of about 15 percent.
    CHECK(game.widget<ProgressBar>(head, "sweep").percent() ==
          doctest::Approx(1.7 * (190 - left)).epsilon(0.15));
    CHECK_FALSE(game.isShown(head, "Image_head"));
    game.allSent();
    game.host.answers = true;
    game.tap(dialog, "Button_QD");
    // The second tap comes before the answer and must not send another request.
    game.tap(dialog, "Button_QD");
    CHECK(game.sent() == functionRequest(FuncProp::palyer_hero_revive));
    game.wait(1);
    CHECK_FALSE(game.isOpen(dialog));
    CHECK(game.isShown(head, "Image_head"));
    // The sweep has to be removed, not just hidden, so the search finds nothing.
    CHECK_FALSE(game.host.screen(head)->seek("sweep"));

    // From here on the life points alone announce death and recovery. No dialog or request is
    // involved.
    game.role.combat[Combat::prop_HP] = 0;
    game.wait(1.1);
    CHECK(game.isShown(head, "Image_grey"));
    game.host.heal();
    game.wait(2.2);
    CHECK_FALSE(game.isShown(head, "Image_grey"));
    CHECK(game.isShown(head, "Image_head"));
}

TEST_CASE("the class change offers the two other classes, and the portrait shows the new one") {
    Game game;
    game.reach("HeroTransferPanel");
    const auto& classes = game.widget<ListView>("HeroTransferPanel", "ListView").items();
    game.tap(*classes[2]);
    // Tapping the present class must not replace the choice made just before. The portrait at the
    // end shows that the first choice went through.
    game.tap(*classes[1]); // the companion's present class
    game.tap("HeroTransferPanel", "Button_ch");
    CHECK(game.text("HeroTransferTips", "Label_Con2") + game.text("HeroTransferTips", "Label_Con4") ==
          "法神道尊");
    play(game, "HeroTransferTips", "Button_QD");
    CHECK_FALSE(game.isOpen("HeroTransferPanel"));
    CHECK(picture(game, head, "Image_head") == "bg_daoshi_nv");
}

TEST_CASE("a companion of each class has an attack") {
    for (const int job : {1, 2, 3}) {
        CAPTURE(job);
        Game game;
        game.give(50191);
        // Served directly, without the window for the class change, since the test is about the
        // attributes that result.
        serve(functionRequest(FuncProp::change_hero_job, job));
        game.reach("YingxiongAttrPanel");
        // "0-0" is what the label would show for a class without an attack.
        CHECK(game.text("YingxiongAttrPanel", "Label_AttackValue") != "0-0");
    }
}

TEST_CASE("the class change closes when the companion gets another class through an earlier job card") {
    Game game;
    game.reach("HeroTransferTips");
    // Changes the class behind the open dialog, whose offer no longer fits the companion then.
    // Both windows have to go.
    g_set_user_hero_job(1, 3);
    game.wait(0.1);
    CHECK_FALSE((game.isOpen("HeroTransferTips") || game.isOpen("HeroTransferPanel")));
}

TEST_CASE("the companion window opens on the requested visible tab, or on one with an available upgrade") {
    // What was asked for counts the visible tabs from 1: with one tab closed, 4 is the talent page
    // and 5 opens nothing.
    struct Case {
        int asked, qi, rebirths;
        const char* closed;
        std::string page, points;
    };
    // 240 is just enough for a point on the meridians, 239 is not. In the first row two tabs have
    // a point, and the first of them opens. In the second row tab 1 is asked for, yet the rebirth
    // page opens because it has the only point.
    for (const Case& is : std::vector<Case>{{0, 240, 1, "", "JingmaiPanel", "-*-*-"},
                                            {1, 239, 1, "", "ZhuanshengPanel", "---*-"},
                                            {1, 0, 1, "hero_zhuan_sheng", "YingxiongPanel", "----"},
                                            {0, 0, 3, "", "YingxiongPanel", "-----"}, // past the table's end
                                            {4, 240, 1, "hero_guang_yi", "TianfuPanel", "-**-"},
                                            {5, 0, 1, "hero_guang_yi", "", "--*-"}}) {
        CAPTURE(is.page);
        Game game;
        // Features are closed before the window opens, because the tabs are built from them.
        game.role.closed = {is.closed};
        setProp(attr_zhenqi, is.qi);
        setCompanionProp(attr_reborn, is.rebirths);
        setCompanionProp(attr_xiuwei_value, 5000);
        game.open(hub, is.asked);
        CHECK(shownPage(game) == is.page);
        CHECK(redPoints(game) == is.points);
    }
}

TEST_CASE("a companion at the top of its meridians and rebirths has no red point for them") {
    Game game;
    const Rows rebirths("gdHeroRebornData", "maxReborn = 1");
    // This and the cultivation below would be enough for an upgrade, so the points stay away only
    // because both levels are at their end.
    setProp(attr_zhenqi, 1000);
    setCompanionProp(attr_jingmai_level, 30);
    setCompanionProp(attr_reborn, 1);
    setCompanionProp(attr_xiuwei_value, 5000);
    game.open(hub);
    CHECK(shownPage(game) == "YingxiongPanel");
    CHECK(redPoints(game) == "-----");
}

TEST_CASE("the soul's red point appears only with more soul power than the next level needs") {
    Game game;
    setLevel(85);
    setProp(attr_soul_power_cnt, 450);
    game.reach(hub);
    // At exactly 450 there is no point yet. One more brings it.
    CHECK(redPoints(game)[0] == '-');
    setProp(attr_soul_power_cnt, 451);
    // The answer to an upgrade makes the window work out its points again.
    game.succeed(FuncProp::soul_upgrade);
    CHECK(redPoints(game)[0] == '*');
}

TEST_CASE("the companion's equipment is taken off and put back on, and its soul imprint is upgraded") {
    Game game;
    constexpr const char* page = "YingxiongPanel";
    game.reach(page);
    // The pointer is kept because the item's position changes below, after which it can't be found
    // in this place.
    const ItemPtr weapon = gdUserItem.at(ItemProp::Hero_Equip_pos_Weapon);
    // A copy of all values with the weapon on. They must be the same once it has been put back.
    const auto own = game.role.combat;
    game.tap(page, "Image_Weapon");
    play(game, page, "Image_Weapon");
    // A positive position lies in the bag, so the weapon has left the companion.
    CHECK(weapon->position > 0);
    CHECK(game.text("YingxiongAttrPanel", "Label_AttackValue") != "210-480");
    // The weapon must also disappear from the figure, where it is the child with tag 1.
    CHECK_FALSE(game.widget<Widget>(page, "Panel_figure").children()[0]->childByTag(1));

    game.tap(page, "Button_view2");
    CHECK(game.isOpen("BagPanel"));
    // The bag opens alone here, without the player's own equipment beside it.
    CHECK_FALSE(game.isOpen("CharacterPanel"));
    game.use(weapon);
    game.wait(1);
    CHECK(weapon->position == ItemProp::Hero_Equip_pos_Weapon);
    CHECK(game.role.combat == own);

    game.tap(page, "Button_Linghunkeyin");
    play(game, "SoulPanel", "Button_Soul");
    CHECK(game.text("SoulPanel", "Label_SoulLv") == "灵魂刻印 LV.7");
    CHECK(game.text(page, "Label_LinghunLv") == "Lv:7");
}

TEST_CASE("a window opened beside the companion's bag leaves the tabs visible and closes with the bag") {
    Game game;
    constexpr const char* page = "YingxiongPanel";
    game.reach(page);
    for (const auto& [button, side] :
         {std::pair{"Button_break", "RecyclePanel"}, {"Button_Shop", "TakeShopPanel"}}) {
        game.tap(page, "Button_view2");
        game.tap("BagPanel", button);
        CHECK(game.isOpen(side));
        game.tap(page, "Button_view1");
        CHECK_FALSE(game.isOpen(side));
    }
    // The second part leaves the shop open and taps another tab: the tap must reach it, and the
    // page must change.
    game.tap(page, "Button_view2");
    game.tap("BagPanel", "Button_Shop");
    game.tap(*game.widget<ListView>(hub, "ListView_PanelList").items()[1]);
    CHECK(shownPage(game) == "JingmaiPanel");
}

TEST_CASE("the soul imprint rounds each attribute before adding up, and shows MAX at its highest level") {
    Game game;
    // With 50% more, 3 becomes 4.5 and is rounded to 5, and 4 becomes 6. The sums are 5 + 5 = 10
    // and 5 + 6 = 11, whereas adding first would give 9 for the lower value. The entry without a
    // max isn't part of the sum.
    Rows items("gdItems",
               "[101180] = { attr = { { type = 7, min = 3, max = 3 }, { type = 7, min = 3, max = 4 }, "
               "{ type = 7, min = 50 } } }, [102070] = {}, [104070] = {}, [106060] = {}, [108070] = {}");
    setCompanionProp(attr_soul_level, 10); // adds 50%
    game.attach(loadScene("SoulPanel"));
    CHECK(game.text("SoulPanel", "Label_AttrValue1") == "10-11");
    CHECK(game.text("SoulPanel", "Label_NextAttrAdd") + game.text("SoulPanel", "Label_NextAttrValue3") ==
          "+MAXMAX");
}

TEST_CASE("one tap raises the meridians to the end of their stage and unlocks its skills") {
    Game game;
    constexpr const char* page = "JingmaiPanel";
    game.reach(page);
    // Slots count from 1 and the list's items from 0. The two labels are joined, so one comparison
    // covers both.
    const auto needs = [&](int slot) {
        Node& row = *game.widget<ListView>(page, "ListView_right").items().at(slot - 1);
        return static_cast<Label*>(row.seek("Label_upneed"))->text() +
               static_cast<Label*>(row.seek("Label_rightlv"))->text();
    };
    game.wait(0.5);
    CHECK(needs(2) + needs(5) == "升级需求：2阶7级激活需求：2阶10级");
    play(game, page, "Button_onekeyactive", 5);
    CHECK(held(attr_jingmai_level) == 20);
    // One sound for each level gained: six of them lead up to level 20, where the run stops by
    // itself.
    CHECK(std::ranges::count(game.host.calls, format("playSound %d", SoundEffect::jingmai)) == 6);
    CHECK(picture(game, page, "Image_num2") + picture(game, page, "Image_jmstar1") ==
          "word_num3.pngbg_jingmaismall_sel.png");
    CHECK(needs(2) + needs(5) == "升级需求：无升级需求：无");

    const std::int64_t qi = HeroData::getProp(attr_zhenqi);
    play(game, page, "Image_kuang"); // the blessing has filled up again
    CHECK(game.text(page, "Label_ownzhenqi") == std::to_string(qi + 2000));
    game.tap(page, "Button_getzhenqi");
    play(game, "Jinmaibuy", "Button_buy_use");
    // 2500 in all: 2000 from the blessing and 500 from the purchase.
    CHECK(game.text(page, "Label_ownzhenqi") == std::to_string(qi + 2500));
    CHECK(game.text("Jinmaibuy", "Label_yuanbao") == std::to_string(HeroData::getProp(attr_gold)));
    game.tap("Jinmaibuy", "Button_exit");
    // Only the last skill is still locked.
    for (const auto& [slot, name, isLearned] : {std::tuple{1, "基础战技", true}, {6, "天罚", false}}) {
        // The row is looked up through rowOf, since slot 6 may lie outside the visible part of the
        // list.
        game.tap(*rowOf(game, page, "ListView_right", slot).seek("Image_skill"));
        CHECK(game.text("SkillDetail", "skillName") == name);
        CHECK(game.isShown("SkillDetail", "Label_45") == isLearned);
        CHECK(game.isShown("SkillDetail", "Label_87") != isLearned);
        // Closes the detail, so that the next tap reaches the list again.
        game.tapOutside();
    }

    const auto toggle = [&](int slot) -> Image& {
        Node& row = *game.widget<ListView>(page, "ListView_right").items().at(slot - 1);
        return static_cast<Image&>(*row.seek("Image_open"));
    };
    for (const int slot : {2, 3}) game.tap(toggle(slot));
    game.wait(1);
    // Each slot has its own bit, 1 shifted by the slot's number: slot 2 gives 4 and slot 3 gives
    // 8.
    CHECK(held(attr_hero_skill_forbid) == 4 + 8);
    for (const int slot : {2, 3}) CHECK(toggle(slot).picture() == "btn_jinmaihero.png");
}

TEST_CASE("the switch of a skill changes even if its answer takes more than ten seconds") {
    constexpr const char* page = "JingmaiPanel";
    Game game;
    setCompanionProp(attr_jingmai_level, 30);
    game.reach(page);
    const auto toggle = [&]() -> Image& {
        return static_cast<Image&>(*rowOf(game, page, "ListView_right", 2).seek("Image_open"));
    };
    game.wait(1);
    game.tap(toggle());
    // The request is held back and served later by hand, so the page has to wait for its answer
    // longer than ten seconds.
    const Message request = game.sent();
    game.wait(11);
    serve(request);
    game.wait(1);
    CHECK(toggle().picture() == "btn_jinmaihero.png");
}

TEST_CASE("the tip of the next star names the same price as the page") {
    constexpr const char *page = "JingmaiPanel", *tip = "JinmaiTipsPanel";
    for (const int level : {0, 14, 19}) {
        CAPTURE(level);
        Game game;
        setCompanionProp(attr_jingmai_level, level);
        game.reach(page);
        // The next star within a stage of ten: level 0 taps star 1, level 14 star 5, and level 19
        // star 10.
        game.tap(page, format("Image_jmstar%d", level % 10 + 1));
        CHECK(game.text(tip, "Label_prop5") == game.text(page, "Label_usezhenqi"));
        CHECK(game.text(tip, "Label_prop6") == game.text(page, "Label_usemoney"));
    }
}

TEST_CASE("automatic meridian upgrades continue only after a success that they requested") {
    Game game;
    constexpr int step = FuncProp::jingmai_upgrade_onekey;
    game.reach("JingmaiPanel");
    const auto press = [&] { game.tap("JingmaiPanel", "Button_onekeyactive"); };
    // Nobody has pressed the button yet, so this success belongs to no run and must not start one.
    game.succeed(step);
    CHECK(game.allSent().empty());
    press();
    press();
    CHECK(game.sent() == functionRequest(step));
    game.succeed(step); // succeeds, but raises no level
    // The run goes by the answer and not by the level, so a success that changes nothing still
    // brings the next request.
    CHECK(game.sent() == functionRequest(step));
    game.refuse(step, Error::NotEnoughMoney);
    CHECK(game.allSent().empty());

    // With one kind of money at 0, the other pays for the step that the player asked for, but the
    // run doesn't go on by itself after it.
    setProps({{attr_money, 0}, {attr_nobind_money, 900000}});
    press();
    CHECK(game.sent() == functionRequest(step));
    game.succeed(step);
    CHECK(game.allSent().empty());
}

TEST_CASE("automatic wing upgrades run up to the next stage, and stop at a refusal") {
    Game game;
    constexpr const char* page = "HeroWingJJPanel";
    game.reach(page);
    game.tap(page, "Button_zdpy");
    CHECK(game.sent() == functionRequest(FuncProp::hero_upgrade_wings));
    game.refuse(FuncProp::hero_upgrade_wings, Error::NotEnoughMoney);
    CHECK(game.allSent().empty());
    // The button rests for a moment after a run, so the next press needs this pause.
    game.wait(1);

    play(game, page, "Button_zdpy", 10);
    CHECK(held(attr_wing_level) == 6);
    // Experience of 0 at level 6 shows that the run stopped at the start of the stage and didn't
    // pay for one upgrade more.
    CHECK(held(attr_wing_exp) == 0);
    CHECK(picture(game, page, "Image_zdpy") == "word_zdpy.png");
    CHECK(game.called(format("playSound %d", SoundEffect::shengji)));
    const auto& skills = game.widget<ListView>(page, "ListView_skill").items();
    const auto isGrey = [&](int i) { return static_cast<Widget*>(skills[i]->seek("Image_skill"))->isGrey(); };
    // The size is checked first, so that the indices behind it are valid. The second skill is
    // unlocked, the third isn't.
    CHECK((skills.size() == 6 && !isGrey(1) && isGrey(2)));

    setCompanionProp(attr_wing_level, 11);
    game.succeed(FuncProp::hero_upgrade_wings);
    CHECK_FALSE(game.isShown(page, "Button_kspy"));
}

TEST_CASE("an automatic wing upgrade waits for the pending answer instead of sending a second request") {
    constexpr const char *page = "HeroWingJJPanel", *run = "Button_zdpy", *once = "Button_kspy";
    // Start, cancel and start again; a single upgrade followed by a run; two single upgrades
    // followed by a run. In each case the first request is still unanswered when the last tap
    // comes.
    const std::vector<const char*> cases[] = {{run, run, run}, {once, run}, {once, once, run}};
    for (const auto& taps : cases) {
        CAPTURE(taps.size());
        Game game;
        game.reach(page);
        for (const char* button : taps) press(game, page, button, 1.1); // after a run, the button rests
        CHECK(game.allSent().size() == 1);
        game.succeed(FuncProp::hero_upgrade_wings);
        // The check above has taken the first request away, so this one is the run's next step.
        CHECK(game.allSent().size() == 1);

        game.tap(page, run); // cancels
        game.succeed(FuncProp::hero_upgrade_wings);
        CHECK(game.allSent().empty());
    }
}

TEST_CASE("talents are unlocked along their tree and saved, and removing them refunds half of their price") {
    Game game;
    constexpr const char* page = "TianfuPanel";
    game.reach(page);
    const auto toggle = [&](int talent, const char* button) {
        game.tap(page, format("Image_P%d", talent));
        game.tap(page, button);
    };
    game.tap(page, "Button_Left");
    CHECK_FALSE(game.isShown(page, "Button_Minus")); // two other talents need this one
    // Talents 2 and 3 depend on 1 and have to go first. Only then does the page offer to remove 1.
    toggle(2, "Button_Minus");
    toggle(3, "Button_Minus");
    toggle(1, "Button_Minus");
    CHECK(game.text(page, "Label_ReqMagicTitle") + game.text(page, "Label_ReqMagic") ==
          "本次修改将返回天赋魔力：27.5");

    game.tap(page, "Button_Right");
    game.tap(page, "Image_P5");
    CHECK_FALSE(game.isShown(page, "Button_Add"));
    CHECK(game.text(page, "Label_AttrToHero") == "受到全职业伤害减少3%");
    for (const int talent : {1, 3, 5}) toggle(talent, "Button_Add");
    // One less than the price of the three talents, so the page must refuse by itself and send
    // nothing.
    setProp(attr_magic_power, 129);
    game.tap(page, "Button_keep");
    CHECK(game.takeNotes().back() == "天赋魔力不足!");
    CHECK(game.allSent().empty());

    setProp(attr_magic_power, 130);
    game.tap(page, "Button_keep");
    // One bit for each talent, starting with the lowest: 1, 3 and 5 give 0b10101.
    CHECK(game.sent() == functionRequest(FuncProp::genius_activate, 2, 0b10101));
    game.refuse(FuncProp::genius_activate, Error::NotEnoughLevel);
    CHECK(picture(game, page, "Image_level").ends_with("_2.png"));
    // The refusal has dropped the choice, so the same three talents are selected again.
    for (const int talent : {1, 3, 5}) toggle(talent, "Button_Add");
    play(game, page, "Button_keep");
    CHECK(picture(game, page, "Image_level").ends_with("_3.png"));
    // The whole 130 has been spent.
    CHECK(game.text(page, "Label_Magic") == "0");
    game.tap(page, "Button_Left");
    game.tap(page, "Button_Left");
    game.tap(page, "Image_P2");
    CHECK_FALSE(game.isShown(page, "Button_Minus")); // the next level contains talents now
}

TEST_CASE("talents are saved once at a time, and the answer only replaces the changes to its own level") {
    Game game;
    constexpr const char* page = "TianfuPanel";
    game.reach(page);
    const auto open = [&](int talent) {
        game.tap(page, format("Image_P%d", talent));
        press(game, page, "Button_Add");
    };
    // Writes the saved talents into the record before the success arrives, in the order in which
    // the page needs them.
    const auto answer = [&](std::int64_t saved) {
        setCompanionProp(attr_genius_point_start + 1, saved);
        game.succeed(FuncProp::genius_activate);
    };
    open(1);
    press(game, page, "Button_keep");
    CHECK(game.sent() == functionRequest(FuncProp::genius_activate, 2, 1));
    for (const int talent : {3, 5}) open(talent);
    press(game, page, "Button_keep");
    // The first save is still unanswered, so the second press must not send anything.
    CHECK(game.allSent().empty());
    answer(1);
    CHECK(picture(game, page, "Image_level").ends_with("_2.png"));
    // Talents 3 and 5 were added after the request and belong to the same level, so the answer has
    // replaced them: just the saved one is left.
    CHECK(game.text(page, "Label_Point") + " " + game.text(page, "Label_ReqMagic") == "1/3 0");

    game.tap(page, "Button_Left");
    // This save belongs to the level on the left. Its answer comes while the other level is shown
    // and must leave the new talent 3 there: one saved and one unsaved make 2/3.
    press(game, page, "Button_keep");
    game.tap(page, "Button_Right");
    open(3);
    answer(1);
    CHECK(game.text(page, "Label_Point") == "2/3");
}

TEST_CASE("talents whose record arrives after the answer replace what the page shows") {
    struct Case {
        std::int64_t saved;
        const char *shownLevel, *count;
    };
    // The first record holds talents 1 and 3 and leaves the level at 2/3. The second completes it
    // with talent 5, and the page moves on to the next level.
    for (const Case& is : {Case{0b101, "_2.png", "2/3"}, {0b10101, "_3.png", "0/3"}}) {
        CAPTURE(is.saved);
        Game game;
        constexpr const char* page = "TianfuPanel";
        game.reach(page);
        press(game, page, "Button_Add");
        press(game, page, "Button_keep");
        game.succeed(FuncProp::genius_activate);
        // The success came without a new record, so the page still shows the old state for now.
        CHECK(game.text(page, "Label_Point") == "0/3");
        press(game, page, "Button_Add"); // the player believes that nothing was saved
        setCompanionProp(attr_genius_point_start + 1, is.saved);
        CHECK(picture(game, page, "Image_level").ends_with(is.shownLevel));
        CHECK(game.text(page, "Label_Point") + " " + game.text(page, "Label_ReqMagic") ==
              std::string(is.count) + " 0");
    }
}

TEST_CASE("new talent magic shows at once, and the unsaved talents stay") {
    Game game;
    constexpr const char* page = "TianfuPanel";
    game.reach(page);
    game.tap(page, "Button_Add");
    addProp(attr_magic_power, 40);
    // Read without any wait in between, so the page has to follow the property itself and not a
    // timer.
    CHECK(game.text(page, "Label_Magic") == "300");
    CHECK(game.text(page, "Label_Point").starts_with("1/"));
}

TEST_CASE("the button of the soul imprint shines as soon as there is enough soul power") {
    Game game;
    setProp(attr_soul_power_cnt, 0);
    game.reach("YingxiongPanel");
    const auto shines = [&] {
        // The glow is the last child of the button and is shown or hidden, not created anew.
        return game.widget<Button>("YingxiongPanel", "Button_Linghunkeyin").children().back()->isShown();
    };
    CHECK_FALSE(shines());
    setProp(attr_soul_power_cnt, 900);
    CHECK(shines());
}

TEST_CASE("a pill fills the cultivation bar, and the companion is reborn") {
    Game game;
    constexpr const char* page = "ZhuanshengPanel";
    game.reach(page);
    CHECK_FALSE(game.widget<Button>(page, "Button_Reborn").isTouchable());
    game.host.answers = true;
    game.tap(*game.widget<Widget>(page, "Image_XWD2").seek("Button_Buy"));
    game.wait(3);
    // The value may exceed the 5000 needed: the pill isn't cut off at the end of the bar.
    CHECK(game.text(page, "Label_XWValue") == "5400/5000");
    const auto life = [] { return companion()->cbtdata[Combat::prop_HPMax]; };
    const std::int64_t before = life();
    play(game, page, "Button_Reborn");
    CHECK(life() == before + 1200);
    // There is no further rebirth after this one, so both texts about the next are 无.
    CHECK(game.text(page, "Label_RebornLv") + game.text(page, "Label_NextRebornLv") +
              game.text(page, "Label_NextValue1") ==
          "2转无无");
}

TEST_CASE("the rebirth page predicts the level left, and reports spent experience only after a success") {
    Game game;
    constexpr const char* page = "ZhuanshengPanel";
    // Small tables of its own: the second rebirth has no requirements, and the experience of the
    // levels around 80 is short enough to follow the loss.
    game.load("gdRoleReborn = { {}, { { reborn = 1, req_lvl = 80, req_exp = 1300 }, { reborn = 2 } } }"
              "gdHeroLvExp = { [80] = 600, [79] = 500, [78] = 400 }");
    g_set_user_hero_lvl(1, 81);
    game.reach(page);
    CHECK(game.text(page, "Label_NextReborn") == "2转79级");
    game.tap(page, "Button_Exchange");
    game.refuse(FuncProp::hero_exchange_xiuwei, Error::NotEnoughMoney);
    // A refusal has cost nothing, so neither the toast nor the sound may appear. Only the success
    // below brings the toast, and once.
    CHECK(std::ranges::count(game.takeNotes(), "消耗500000经验") == 0);
    CHECK_FALSE(game.called(format("playSound %d", SoundEffect::duihuan)));
    game.succeed(FuncProp::hero_exchange_xiuwei);
    CHECK(std::ranges::count(game.takeNotes(), "消耗500000经验") == 1);
}

TEST_CASE("the companion's rebirth page follows its level, its cultivation and the day's exchanges") {
    constexpr const char* page = "ZhuanshengPanel";
    // The setter changes the record, and the message announces it to the page.
    const auto level81 = [](Game&) {
        g_set_user_hero_lvl(1, 81);
        msgChange("HandleMessageUpdHeroLvlChangeNotify");
    };
    // Each row has a widget, what it shows at first, a change, and what it must show then. The
    // last argument prepares the Game: with 2 exchanges used, 1 of 3 is left, and after the
    // counter's reset all 3 are.
    checkFollows({{page, "Label_ReqValue1", "200", level81, "500000"},
                  {page, "Button_Exchange", "disabled", level81, "usable"},
                  {page, "Button_Reborn", "disabled",
                   [](Game&) { setCompanionProp(attr_xiuwei_value, 5000); }, "usable"},
                  {page, "Label_Times", "1", [](Game&) { setCounter({EID::hdhxw}, 0); }, "3"}},
                 [](Game&) {
                     g_set_user_hero_lvl(1, 3);
                     setCounter({EID::hdhxw}, 2);
                 });
}

TEST_CASE("a quick-buy pop-up shows the ingots of a recharge, also if they arrive after its total") {
    for (const char* popup :
         {"Jinmaibuy", "WarSoulBuyPanel", "WarSoulXLBuyPanel", "BaoWuoBuyPanel", "MinyurbuyPanel"}) {
        CAPTURE(popup);
        Game game;
        game.reach(popup);
        // The order matters: the total comes first and the ingots after it, so a pop-up that reads
        // them at the total alone would keep the old number.
        setProps({{attr_recharge_money, 60000}, {attr_gold, 70007}});
        CHECK(game.text(popup, "Label_yuanbao") == "70007");
    }
}

TEST_CASE("the companion's portrait is updated after the core has replaced the companion's record") {
    Game game;
    game.reach(head);
    // Replaces the record, so a portrait that held on to the old one would go on showing its
    // values. The new record needs its id, class and level before the answer arrives.
    g_all_user_hero_create(1);
    g_set_user_hero_id(1, 700001);
    g_set_user_hero_job(1, 1);
    g_set_user_hero_lvl(1, 9);
    game.succeed(FuncProp::change_hero_job);
    CHECK(picture(game, head, "Image_head") + " " + game.text(head, "Label_level") == "bg_zhanshi_nan 9");
}

TEST_CASE(
    "the companion's combat power and level are updated after the core has replaced the companion's record") {
    Game game;
    game.reach("YingxiongPanel");
    g_all_user_hero_create(1);
    g_set_user_hero_id(1, 700001);
    // Written to the new record. The label is read at once, so the page must look the companion up
    // again when it hears of the change.
    setCompanionProp(attr_combat_data_num, 4321);
    CHECK(game.widget<DigitLabel>("YingxiongPanel", "AtlasLabel_Combat").text() == "4321");
    g_set_user_hero_lvl(1, 9);
    msgChange("HandleMessageUpdHeroLvlExpNotify");
    CHECK(game.text("YingxiongAttrPanel", "Label_Lv") == "9");
}

TEST_CASE("the buttons on the companion's pages open the right screens") {
    struct Road {
        const char *from, *button, *to;
    };
    // Each road starts in a Game of its own, so a target can't be open because of the road before
    // it.
    for (const Road& road :
         std::vector<Road>{{"SelectHeroPanel", "Image_skill", "GoldSkillAddPanel"},
                           {"YingxiongPanel", "Button_Qianghua", "ShowStrengthenSuiteInfoPanel"},
                           {"YingxiongPanel", "Button_Zhuangbei", "ShowEquipSuiteInfoPanel"},
                           {"YingxiongPanel", "Button_Hunshi", "ShowSoulStoneSuiteInfoPanel"},
                           {"Jinmaibuy", "Button_buy", "RechargePanel"},
                           {"ZhanhunTips", "Button_2", "WelfarePanel"},
                           {"ZhanhunTips", "Button_3", "TreasureHuntPanel"}}) {
        CAPTURE(std::string(road.to));
        Game game;
        game.reach(road.from);
        play(game, road.from, road.button);
        CHECK(game.isOpen(road.to));
    }
}
