/*
 * Plays through the pages of the talisman, wings, magic weapon, fabao and artifacts, from upgrades
 * and looks to purchases and announcements. The role's properties, counters and bag are the shared
 * state: a case sets them, opens a page, taps, and checks what the page shows or sends. A reply
 * can come from the host by itself, by hand as a refusal or message, or merely as a changed
 * property, and several cases differ just in that. State that a page must find on opening is set
 * before reach, and allSent empties the request log, so later counts start from zero.
 */
#include "core/payment.h"
#include "core/tables.h"
#include "forge/forge.h"
#include "host/core/model.h"
#include "host/desk/drawer.h"
#include "host/desk/situation.h"
#include "host/desk/way.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "logic/items/fragment_ids.h"
#include "logic/items/rune.h"
#include "logic/role/hero_data.h"
#include "screens/parts/model_preview.h"
#include "screens/parts/needs.h"

using namespace EntityProp;
using HeroData::getProp;

namespace {
// Turns on the host's automatic answers and leaves them on for the rest of the case. The pause
// after each tap gives the answer time to arrive before the next tap builds on it. Cases that need
// a request to stay unanswered call game.tap instead.
void play(Game& game, const char* screen, std::initializer_list<const char*> taps) {
    game.host.answers = true;
    for (const char* widget : taps) {
        game.tap(screen, widget);
        game.wait(0.3);
    }
}
} // namespace

TEST_CASE("blood stones upgrade the talisman, and its window can be closed") {
    Game game;
    game.reach("BloodTalismanPanel");
    game.host.answers = true;
    game.tap(*cellWith(game.widget<Widget>("BloodTalismanPanel", "Panel_bag"), "血石"));
    game.wait(0.5);
    acceptTip(game);
    game.wait(0.3);
    CHECK(game.text("BloodTalismanPanel", "Label_HasExp") == "10");
    play(game, "BloodTalismanPanel", {"Button_OneKeyThrow", "Button_Upgrade"});
    CHECK(game.text("BloodTalismanPanel", "Label_Level1") == "2级");
    game.tap("MenuFrame", "Button_CloseFrame");
    CHECK(!game.isOpen("MagicMainPanel"));
}

TEST_CASE("upgrading magic gear adds a star, and an earlier look can be worn again") {
    const struct {
        const char *screen, *button;
        int star, look, first;
    } cases[] = {{"WingPanel", "wingPanelDevelop1", attr_wing_star, attr_player_wings, 65537},
                 {"MagicWeaponPanel", "Button_Forging", attr_huanwu_star, attr_huanwu_use_level, 1},
                 {"FaBaoPanel", "Button_Upgrade", attr_fabao_star, attr_fabao_use_level, 1}};
    for (const auto& gear : cases) {
        Game game;
        // The wings' look holds the level in steps of 65536, so this is the look of level 2 and
        // 65537 that of level 1. Starting from level 2 makes the change back to the first look
        // visible in the property.
        setProp(attr_player_wings, 2 * 65536 + 1);
        game.reach(gear.screen);
        play(game, gear.screen, {gear.button, "Button_dongtai", "Button_huanhua", "look1"});
        CHECK(getProp(gear.star) == 2);
        CHECK(getProp(gear.look) == gear.first);
        CHECK(game.widget<Widget>(gear.screen, "look1").seek("wingPanelHuanHua")->isShown());
    }
}

TEST_CASE("the forge button works again after a refusal, a new star and the arrival of material") {
    Game game;
    game.reach("MagicWeaponPanel");
    auto& forge = game.widget<Button>("MagicWeaponPanel", "Button_Forging");
    game.tap(forge);
    CHECK(!forge.isBright());
    game.refuse(41, Error::NotEnoughItem);
    CHECK(forge.isBright());

    game.tap(forge);
    // No answer follows the second tap; the new star alone has to free the button. Each of the
    // three taps must therefore send a request, and a button that stayed locked would leave fewer
    // than three.
    setProp(attr_huanwu_star, 2);
    game.tap(forge);
    CHECK(game.allSent().size() == 3);

    setProp(attr_huanwu_star, 3);
    // The role starts with 20 pieces, and the unanswered requests have used none. Taking 18 leaves
    // 2, one too few, and the single piece given below makes it 3.
    game.take(40161, 18); // the next star needs three
    CHECK(!forge.isBright());
    game.give(40161);
    CHECK(forge.isBright());
}

TEST_CASE("the materials of magic gear follow the bag") {
    const auto find = [](int item) { return [item](Game& game) { game.give(item, 3); }; };
    checkFollows({{"MagicWeaponPanel", "Label_num", "20/1", find(40161), "23/1"},
                  {"WingPanel", "Label_material", "30/1", find(40077), "33/1"},
                  {"FaBaoPanel", "Label_Upgrade_Num1", "20/1", find(52702), "23/1"}});
}

TEST_CASE("the pages of magic gear show at once that the player can pay the coins") {
    for (const auto& [page, price] :
         {std::pair{"WingPanel", "Label_money"}, {"FaBaoPanel", "Label_Upgrade_Num2"}}) {
        CAPTURE(std::string(page));
        Game game;
        setProps({{attr_money, 0}, {attr_nobind_money, 0}});
        game.reach(page);
        // Looks the label up anew on each call, so the second check reads the colour after the
        // coins have arrived. Raising attr_money alone has to be enough, with the page left open.
        const auto isRed = [&] { return game.widget<Label>(page, price).colour() == metColour(false); };
        CHECK(isRed());
        setProp(attr_money, 900000);
        CHECK_FALSE(isRed());
    }
}

TEST_CASE("the moving preview of magic gear changes to the look of a new level") {
    const struct {
        const char* screen;
        int level;
        AnimElement::Layer layer;
        std::int64_t look;
    } cases[] = {{"WingPanel", attr_wing_level, AnimElement::Wing, 3 * 65536 + 1},
                 {"MagicWeaponPanel", attr_huanwu_level, AnimElement::Weapon, 3},
                 {"FaBaoPanel", attr_fabao_level, AnimElement::Fabao, 3}};
    for (const auto& gear : cases) {
        CAPTURE(gear.screen);
        Game game;
        game.reach(gear.screen);
        play(game, gear.screen, {"Button_dongtai"});
        const auto& stand = game.widget<Widget>(gear.screen, "Panel_figure");
        // The moving figure is there once Button_dongtai has been tapped; without it, at(0) or the
        // cast would throw. The reference is taken before the level rises, so the page has to
        // change the model inside this panel and not replace the panel.
        const auto& figure = dynamic_cast<AnimElementPanel&>(*stand.children().at(0));
        setProp(gear.level, 3);
        game.host.deliver(Message(Network::MsgItemOperationResponseWingUpgrade).int16(0));
        CHECK(lookOf(figure.model(), gear.layer) == gear.look);
    }
}

TEST_CASE("the fabao can be raised again as soon as its new star or level is there, without an answer") {
    constexpr const char* page = "FaBaoPanel";
    Game game;
    game.reach(page);
    game.tap(page, "Button_Upgrade");
    setProp(attr_fabao_star, 2);
    game.tap(page, "Button_Upgrade");
    CHECK(game.allSent().size() == 2);

    // Level 1 with star 3 is the state in which an advance can be made, and the loop restores star
    // 3 after each one. The two requests counted at the end are those of the loop, since the
    // earlier check has emptied the log.
    setProps({{attr_fabao_level, 1}, {attr_fabao_star, 3}});
    for (const int level : {2, 3}) {
        game.tap(page, "Image_Advance2");
        game.tap(page, "Button_Advance");
        setProps({{attr_fabao_level, level}, {attr_fabao_star, 3}});
    }
    CHECK(game.allSent().size() == 2);
}

TEST_CASE("using an upgrade material opens the page of its gear, which can be hidden and shown") {
    for (const auto& [item, screen, hidden] :
         {std::tuple{40077, "WingPanel", attr_hideWings}, {40161, "MagicWeaponPanel", attr_hideHuanWu}}) {
        Game game;
        game.reach("BagMainPanel");
        game.use(game.give(item));
        play(game, screen, {"Button_Hide"});
        CHECK(getProp(hidden) == 1);
        play(game, screen, {"Button_Show"});
        CHECK(getProp(hidden) == 0);
    }
}

TEST_CASE("magic gear at its highest level has no upgrade button") {
    const struct {
        const char *screen, *button;
        int level, star, topLevel, topStar;
    } cases[] = {{"WingPanel", "wingPanelDevelop1", attr_wing_level, attr_wing_star, 10, 10},
                 {"WingPanel", "wingPanelDevelop1", attr_wing_level, attr_wing_star, 3, 10}, // ends the table
                 {"MagicWeaponPanel", "Button_Forging", attr_huanwu_level, attr_huanwu_star, 3, 5},
                 {"FaBaoPanel", "Button_Advance", attr_fabao_level, attr_fabao_star, 3, 3}};
    for (const auto& gear : cases) {
        Game game;
        setProps({{gear.level, gear.topLevel}, {gear.star, gear.topStar}});
        game.reach(gear.screen);
        CHECK(game.isShown(gear.screen, "Image_6"));
        CHECK(!game.isShown(gear.screen, gear.button));
    }
}

TEST_CASE("fifty upgrades without enough feathers ask before ingots are spent") {
    Game game;
    setProps({{attr_wing_level, 3}, {attr_wing_star, 9}, {attr_wing_exp, 5}});
    game.reach("WingPanel");
    // Fifty steps are requested, but from level 3, star 9 the table has 18 left. At 10000 coins a
    // step the price shown is 18 * 10000 = 180000, not 500000.
    play(game, "WingPanel", {"CheckBox_fifty"});
    CHECK(game.text("WingPanel", "Label_money") == "180000"); // the table ends after 18 steps
    play(game, "WingPanel", {"wingPanelDevelop1"});
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestWingUpgrade).int32(50).int32(0));
    play(game, "FloatPanel", {"Button_QD"});
    // Agreeing to the question sends nothing by itself. It is remembered, and the next tap on the
    // upgrade button repeats the request with 1 instead of 0 as its last number.
    CHECK(game.allSent().empty());
    game.tap("WingPanel", "wingPanelDevelop1");
    CHECK(game.sent() == Message(Network::MsgItemOperationRequestWingUpgrade).int32(50).int32(1));
}

TEST_CASE("fifty upgrades that pass the last star end there, and the button disappears") {
    Game game;
    setProps({{attr_wing_level, 3}, {attr_wing_star, 9}, {attr_money, 500'000}});
    game.give(40077, 50);
    game.reach("WingPanel");
    play(game, "WingPanel", {"CheckBox_fifty", "wingPanelDevelop1"});
    CHECK(getProp(attr_wing_star) == 10);
    CHECK_FALSE(game.isShown("WingPanel", "wingPanelDevelop1"));
}

TEST_CASE("after the animated preview, the wings are shown at their current level, not in the worn look") {
    Game game;
    game.reach("WingPanel");
    const auto& picture = game.widget<Image>("WingPanel", "Image_Equip_Icon");
    play(game, "WingPanel", {"Button_huanhua"});
    CHECK(picture.picture() == "c_001.png");
    play(game, "WingPanel", {"Button_dongtai"});
    play(game, "WingPanel", {"Button_jingtai"});
    CHECK(picture.picture() == "c_002.png");
    play(game, "WingPanel", {"look3"});
    // Covers the whole case, as the log hasn't been emptied before: neither the previews nor the
    // tap on look3 may send a request.
    CHECK(game.allSent().empty());
}

TEST_CASE("after a breakthrough the page shows the next one, and its back button leads to the looks") {
    Game game;
    game.reach("MagiChangeRightUp");
    play(game, "MagiChangeRightUp", {"Button_158"});
    CHECK(game.text("MagiChangeRightUp", "Label_now") == "30");
    CHECK(game.text("MagiChangeRightUp", "Label_SZLv") == "4");
    play(game, "MagiChangeRightUp", {"Button_159"});
    CHECK(game.isOpen("MagiChangeRightSzList"));
}

TEST_CASE("each advance clears the fabao's chosen material, so that the next one needs a new choice") {
    Game game;
    setProps({{attr_fabao_level, 1}, {attr_fabao_star, 3}});
    game.reach("FaBaoPanel");
    play(game, "FaBaoPanel", {"Image_Advance2", "Button_Advance"});
    CHECK(getProp(attr_fabao_upgrade_lib) == 2);
    // Restores the star that an advance needs, so that the missing choice of material is all that
    // can stop the second attempt. Without this line the level would stay at 2 for want of stars
    // and the check would prove nothing.
    setProp(attr_fabao_star, 3);
    play(game, "FaBaoPanel", {"Button_Advance"});
    CHECK(getProp(attr_fabao_level) == 2);
}

TEST_CASE("a special look is no longer marked as worn after a refusal") {
    Game game;
    Screen& list = game.reach("MagiChangeRightSzList");
    const Node& mark = *list.seek("look3")->seek("Image_inUse");
    // A plain tap leaves the request unanswered. The mark must appear at once, before any reply,
    // and the refusal delivered below has to take it away again.
    game.tap(*list.seek("look3"));
    CHECK(mark.isShown());
    game.host.deliver(Message(Network::MsgItemOperationResponseSetSpecialWeapon).int16(1));
    CHECK(!mark.isShown());
}

TEST_CASE("an artifact is upgraded and worn, and the next one is announced on top of the window") {
    Game game;
    game.give(51033, 2);
    way::tap("神器")(game.host);
    play(game, "ArtifactPanel", {"Button_up", "Button_wear"});
    CHECK(getProp(attr_artifact_level_start) == 2);
    CHECK(game.text("ArtifactPanel", "Button_wear") == "已佩戴");

    // Counter x has one bit for each artifact, 1 << (number - 1), so 3 is 0b11 and reports
    // artifacts 1 and 2 as ready.
    setCounter({static_cast<int>(gdEventAbbr["sqjh"].num()), 'x'}, 3); // while the last check is pending
    game.wait(1);
    const auto& floors = game.host.stage.root().children();
    // Climbs from a screen to its ancestor directly below the root, which is the first node whose
    // parent has no parent. Its position among the root's children gives the drawing order: a
    // later child lies on top. Both screens must be open, hence the REQUIRE before the comparison,
    // since a null screen would be dereferenced here.
    const auto floorOf = [&](const char* screen) {
        const Node* node = game.host.screen(screen);
        while (node->parent()->parent()) node = node->parent();
        return std::ranges::find(floors, node, &NodePtr::get);
    };
    REQUIRE(game.isOpen("ArtifactTopDetail"));
    CHECK((floorOf("ArtifactTopDetail") > floorOf("ArtifactPanel")));
    play(game, "ArtifactTopDetail", {"Button_4"});
    play(game, "ArtifactPanel", {"artifact2"});
    CHECK(game.text("ArtifactPanel", "Button_wear") == "佩戴");
}

TEST_CASE("buying an artifact asks first, and too few ingots lead to the recharge") {
    // The price is 8888 ingots, so the first run is one short and the second just enough. The
    // question comes in both; its outcome is either the recharge page or an artifact that can be
    // upgraded.
    for (const int gold : {8887, 8888}) {
        Game game;
        setProp(attr_gold, gold);
        game.reach("ArtifactPanel");
        play(game, "ArtifactPanel", {"artifact5", "Button_Jihuo"});
        play(game, "FloatPanel", {"Button_QD"});
        CHECK(game.isOpen("RechargePanel") == (gold == 8887));
        CHECK(game.isShown("ArtifactPanel", "Button_up") == (gold == 8888));
    }
}

TEST_CASE("an artifact that has become free isn't paid for, and its purchase button disappears") {
    // The artifact becomes free on login day 30, and the cases differ in when the page learns of
    // it. In the first the property arrives before any tap, and the button must vanish by itself.
    // In the second HeroData::setProp changes the value without telling the page, so the button
    // can still be tapped. In the third day 30 comes while the question is open. No request may be
    // sent in any of them.
    enum { BeforeTheQuestion, BeforeTheQuestionUnnoticed, DuringTheQuestion };
    for (const int freed : {BeforeTheQuestion, BeforeTheQuestionUnnoticed, DuringTheQuestion}) {
        CAPTURE(freed);
        Game game;
        setProps({{attr_gold, 90000}, {attr_login_days, 29}});
        game.reach("ArtifactPanel");
        game.tap("ArtifactPanel", "artifact6");
        if (freed == BeforeTheQuestionUnnoticed) HeroData::setProp(attr_login_days, 30);
        if (freed == BeforeTheQuestion) setProp(attr_login_days, 30);
        if (freed != BeforeTheQuestion) {
            press(game, "ArtifactPanel", "Button_Jihuo");
            setProp(attr_login_days, 30);
            press(game, "FloatPanel", "Button_QD");
        }
        CHECK(game.allSent().empty());
        CHECK(!game.isShown("ArtifactPanel", "Button_Jihuo"));
    }
}

TEST_CASE("each source of artifact fragments leads to its screen") {
    for (const auto& [entry, screen] : {std::pair{1, "DominateRoadPanel"}, {3, "BossPanel"}}) {
        Game game;
        game.reach("ArtifactPanel");
        game.tap("ArtifactPanel", "Button_68");
        game.wait(0.3);
        game.tap(*game.widget<ListView>("ApproachPanel", "ListView_19").items().at(entry));
        CHECK(game.isOpen(screen));
        // The boss page opens over the artifact page, which stays open, whereas DominateRoadPanel
        // takes its place.
        CHECK(game.isOpen("ArtifactPanel") == game.isOpen("BossPanel"));
    }
}

TEST_CASE("a refused upgrade of an artifact doesn't keep the next one from being announced") {
    Game game;
    game.reach("ArtifactPanel");
    game.tap("ArtifactPanel", "Button_up");
    // The next artifact becomes ready while the upgrade is still unanswered. The refusal has to
    // end that wait, or the announcement would never come.
    setCounter({static_cast<int>(gdEventAbbr["sqjh"].num()), 'x'}, 3);
    game.refuse(FuncProp::artifact_operate, Error::NotEnoughItem);
    game.wait(1.1);
    CHECK(game.isOpen("ArtifactTopDetail"));
}

TEST_CASE("a ready artifact activates by itself, but waits for the player after a refusal") {
    const auto activation = functionRequest(FuncProp::artifact_operate, 1, 2);
    for (const double delay : {0.5, 10.5}) { // a late answer belongs to no request
        Game game;
        game.reach("ArtifactTopDetail");
        game.wait(3 + delay);
        CHECK(game.sent() == activation);
        game.refuse(FuncProp::artifact_operate, Error::NotEnoughLevel);
        game.wait(10);
        CHECK(game.allSent().empty());
        game.host.enterMap(game.role.map);
        game.tap("ArtifactTopAct", "Button_3");
        CHECK(game.isOpen("ArtifactTopDetail"));
    }
}

TEST_CASE("an artifact that was refused behind a window is offered once the window has closed") {
    const auto activation = functionRequest(FuncProp::artifact_operate, 1, 2);
    Game game;
    game.reach("ArtifactTopDetail");
    // Two rounds show that a second refusal is handled like the first. After 3.1 seconds the
    // window has sent its activation; the bag then covers the offer until it is closed. The 30
    // seconds that follow must bring no repeat, so the log holds exactly one activation per round.
    // The tap on Button_3 opens the window again, and with that the next round's countdown starts.
    for (int refusal = 0; refusal < 2; ++refusal) {
        game.wait(3.1);
        game.open("BagMainPanel");
        game.refuse(FuncProp::artifact_operate, Error::NotEnoughLevel);
        game.wait(2);
        CHECK_FALSE(game.isShown("ArtifactTopAct", "Button_3"));
        game.host.closeScreens();
        game.wait(30);
        CHECK(std::ranges::count(game.allSent(), activation) == 1);
        game.tap("ArtifactTopAct", "Button_3");
        CHECK(game.isOpen("ArtifactTopDetail"));
    }
}

TEST_CASE("each kind of artifact fragment raises some artifact") {
    using namespace Fragment;
    const Game game;
    // Collects the item needed for each star of each artifact, counting stars from 1 up to the
    // first missing entry. Comparing whole sets catches both a fragment that no artifact uses and
    // an item that isn't one of the three kinds.
    std::set<std::int64_t> used;
    for (const Value& artifact : gdArtifactData.value().list())
        for (int star = 1; artifact[star]; ++star) used.insert(artifact[star]["reqitemsid"].num());
    CHECK(used == std::set<std::int64_t>{lowArtifact, middleArtifact, highArtifact});
}

TEST_CASE("a new role has its talisman and its first fabao, and the first recharge brings the magic weapon") {
    Game game;
    way::in(Situation::NewRole)(game.host);
    const auto levels = [] { return std::pair(getProp(attr_fabao_level), getProp(attr_huanwu_level)); };
    CHECK(gdUserItem.at(ItemProp::ItemPosition_Equip_Medal)->sid == 800001);
    CHECK(levels() == std::pair<std::int64_t, std::int64_t>(1, 0));
    game.host.answers = true;
    // The second recharge must leave the magic weapon at level 1, as only the first one brings it.
    for (int time = 0; time < 2; ++time) {
        CommonFunc::recharge(10);
        game.wait(0.5);
        CHECK(levels() == std::pair<std::int64_t, std::int64_t>(1, 1));
    }
}

TEST_CASE("an artifact is ready once the role has done what its text asks for") {
    const struct {
        int artifact;
        std::function<void(Game&)> fulfil;
    } cases[] = {{1,
                  [](Game&) {
                      setQuest(QuestProp::line_Main, {1010, QuestProp::state_NotFinished});
                  }},
                 {2, [](Game&) { CommonFunc::recharge(10); }},
                 {3, [](Game&) { serve(functionRequest(FuncProp::Hero_Select, 1)); }},
                 {4, [](Game&) { setProp(attr_reborn, 1); }},
                 {6, [](Game&) { setProp(attr_login_days, 30); }},
                 {7,
                  [](Game&) {
                      setProp(attr_gold, 8888);
                      serve(Message(Network::MsgCreateGuildRequest).string("新月"));
                  }},
                 {8,
                  [](Game&) {
                      for (int slot = 1; slot <= godGearSlots; ++slot)
                          placeItem({godGearPosition(slot), 194201});
                  }},
                 {10, [](Game&) {
                      // Sets the nine lowest bits of counter y, after which artifact 10 must be
                      // ready: 1 << 9 = 512 in counter x.
                      setCounter({static_cast<int>(gdEventAbbr["sqjh"].num()), 'y'}, 0x1ff);
                  }}};
    for (const auto& [artifact, fulfil] : cases) {
        CAPTURE(artifact);
        Game game;
        game.host.answers = true;
        way::in(Situation::NewRole)(game.host);
        const auto ready = [] { return eventCounter(static_cast<int>(gdEventAbbr["sqjh"].num())).x; };
        game.wait(1.1);
        // Nothing may be ready yet, so a bit found later comes from fulfil. The last check
        // compares the whole counter: for artifact 6 it must be exactly 1 << 5 = 32, and a bit for
        // any other artifact fails it.
        CHECK(ready() == 0);
        fulfil(game);
        game.wait(1.1);
        CHECK(ready() == 1 << (artifact - 1));
    }
}
