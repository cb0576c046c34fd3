/*
 * Plays through the honour window: claiming achievements, raising the seal, using the cape and
 * reading the prestige page. The cases set properties or counters, open a screen, tap widgets and
 * compare the texts, notes and requests that follow. host.answers makes the host reply by itself,
 * so it is turned on before the first step that needs a reply, while refusals are delivered by
 * hand. Requests and notes pile up until they are taken, so some steps fetch them just to drop
 * them.
 */
#include "game.h"

#include "host/sample/changes.h"
#include "logic/role/hero_data.h"
#include "play.h"
#include "value/text.h"

using namespace EntityProp;

namespace {

constexpr const char *hub = "MingyurPanel", *tabs = "MingyurmainPanel", *rewards = "MingyurRoleachievePanel",
                     *seal = "MingyurMedalachievePanel", *cape = "CapePanel", *fame = "MingyurFamePanel";

std::string digits(Game& game, const char* screen, const char* label) {
    return game.widget<DigitLabel>(screen, label).text();
}

} // namespace

TEST_CASE("claiming an achievement raises the score, and the page moves on to the next one") {
    Game game;
    game.reach(rewards);
    game.host.answers = true;
    CHECK_FALSE(game.widget<Button>(hub, "Button_achieve").seek("red_point")->isShown());
    CHECK(game.text(rewards, "Label_19") == "2000");
    // 万 stands for ten thousand, so 0.5万 is a reward of 5000 points, and the score below must go
    // from 2000 to 2000 + 5000 = 7000.
    CHECK(game.text(rewards, "Label_cjnum") == "0.5万");
    press(game, rewards, "Button_get");
    CHECK(game.sent() == functionRequest(FuncProp::achieve_reward, 0, 1, 2));
    CHECK(game.text(rewards, "Label_19") == "7000");
    CHECK(game.text(rewards, "Label_name") == "击杀1000只怪物");
    CHECK(game.widget<Button>(hub, "Button_achieve").seek("red_point")->isShown());

    press(game, rewards, "Button_left");
    CHECK(game.text(rewards, "Label_name") == "角色等级达到90级");
    // The claimed achievement now stands at the end of the list. The casts to a reference throw if
    // a widget has another type, which fails the case.
    const Node& last = *game.widget<ListView>(rewards, "ListView_right").items().back();
    CHECK(plainText(dynamic_cast<RichText&>(*last.seek("Label_name")).runs()) == "角色等级达到70级");
    CHECK(dynamic_cast<Image&>(*last.seek("Image_noget")).picture() == "img_hasget.png");
}

TEST_CASE("an achievement can be claimed as soon as it is reached, and the page stays on its category") {
    const auto reach = [](int achievement, int count) {
        // Captures by copy, because achievement and count are gone once reach has returned. The
        // wait of 1.5 seconds is longer than the second between two looks for news.
        return [=](Game& game) {
            setCounter({achievement}, count);
            game.wait(1.5);
        };
    };
    checkFollows({{rewards, "Button_get", "hidden", reach(10851, 90), "usable"},
                  {rewards, "Button_get", "hidden", reach(10853, 1000), "hidden"}},
                 [](Game&) {
                     setCounter({10851, 'y'}, 0b11);
                     setCounter({10853}, 0);
                 });
}

TEST_CASE("claiming an achievement fills the list again only once, so that the next tap isn't lost") {
    Game game;
    game.reach(rewards);
    game.wait(0.5); // the page looks for news once a second, and not together with the answer
    play(game, rewards, "Button_get", 0);
    const auto& list = game.widget<ListView>(rewards, "ListView_right");
    int fillings = 0;
    // 45 frames of 1/30 second make 1.5 seconds, enough for the answer and the next look for news.
    // Each frame with an empty list adds one, so a second refill, or a list left empty for two
    // frames, would give 2.
    for (int frame = 0; frame < 45; ++frame) {
        game.wait(1.0 / 30);
        fillings += list.items().empty();
    }
    CHECK(fillings == 1);
}

TEST_CASE("the honour window opens on the requested tab and page") {
    const struct {
        // On tab 1 the inner page decides: 2 is the seal and 3 the cape. The last row passes a tab
        // that isn't a number and must land on the rewards page.
        Value tab, inner;
        const char* page;
    } cases[] = {{2, 0, rewards}, {3, 0, fame}, {1, 2, seal}, {1, 3, cape}, {"x", 7, rewards}};
    for (const auto& [tab, inner, page] : cases) {
        Game game;
        game.open(hub, tab, inner);
        CHECK_MESSAGE(game.isOpen(page), page);
    }
}

TEST_CASE("the seal's last star unlocks the cape, which can be activated, upgraded and browsed") {
    Game game;
    game.reach(seal);
    game.tap(tabs, "Button_right3");
    CHECK(game.takeNotes() == std::vector<std::string>{"官印达到大元帅满星可开启！"});
    CHECK(game.text(seal, "Label_num") == "2000/1000");
    game.host.answers = true;
    press(game, seal, "Button_up");
    CHECK((game.isShown(seal, "Image_highlvel") && !game.isShown(seal, "Image_midright")));

    game.tap(tabs, "Button_right3");
    game.allSent();
    game.tap(cape, "Button_66_0");
    press(game, cape, "Button_66_0");
    CHECK(game.sent() == functionRequest(FuncProp::treasure_upgrade, 6));
    CHECK(game.text(cape, "base_attribute") == "25");
    press(game, cape, "Button_shengji_0");
    CHECK(HeroData::getProp(attr_treasure_lv_cape) == 2);
    game.takeNotes();
    game.tap(cape, "Button_shengji_0");
    CHECK(game.takeNotes() == std::vector<std::string>{"成就积分不足！"});

    game.tap(cape, "Button_84");
    CHECK(digits(game, cape, "AtlasLabel_12") == "2");
    CHECK_FALSE(game.widget<Button>(cape, "Button_84").isTouchable());
    game.tap(cape, "Button_Get");
    game.tap(*rowOf(game, "ApproachPanel", "ListView_19", 2).seek("Buttoncell"));
    press(game, "MinyurbuyPanel", "Button_buy_use");
    CHECK(game.text(cape, "Label_left") == "102000");
    CHECK(digits(game, cape, "AtlasLabel_12") == "2");
    // The upgrades above may have left the same sound in the call log, so it is cleared first. The
    // refusal must then put the shown number back from 2 to 1 without that sound.
    game.host.calls.clear();
    game.refuse(FuncProp::treasure_upgrade, Refused::TopLevel);
    CHECK(digits(game, cape, "AtlasLabel_12") == "1");
    CHECK_FALSE(game.called(format("playSound %d", SoundEffect::shengjie)));
}

TEST_CASE("the seal can be activated only with enough achievement points") {
    Game game;
    // 499 is one point short of the 500 needed. The property later changes while the page is open,
    // and the same button must then work without a new visit.
    setProps({{attr_achievement_medal_level, 0},
              {attr_achievement_medal_star, 0},
              {attr_achievement_integral, 499}});
    game.reach(seal);
    game.tap(seal, "Button_Jihuo");
    CHECK(game.takeNotes() == std::vector<std::string>{"成就积分不足！"});
    setProp(attr_achievement_integral, 500);
    game.host.answers = true;
    press(game, seal, "Button_Jihuo");
    CHECK(game.text(seal, "Label_midmedalname1") == "虎纹印1星");
    CHECK(game.text(seal, "Label_num") == "500/1000");
    game.tap(seal, "bt_Yg_1");
    CHECK(game.text(seal, "Label_need2") == "未获得");
}

TEST_CASE("the seal's preview shows the percentages of the next step") {
    // At star 9 the next step still brings nothing for this attribute, at star 10 it brings 4.05%.
    // The current value is 0% in both rows.
    for (const auto& [star, next] : {std::pair{9, "0%"}, {10, "4.05%"}}) {
        Game game;
        setProps({{attr_achievement_medal_level, 8}, {attr_achievement_medal_star, star}});
        game.reach(seal);
        CHECK(game.text(seal, "Label_curnum3") == "0%");
        CHECK(game.text(seal, "Label_nextnum3") == next);
    }
}

TEST_CASE("the prestige tab shows a title that the player has just earned") {
    // Both properties change in one call: 6000 fills the old limit of 6000, and at the new level
    // the same value counts towards 16000.
    const auto earn = [](Game&) { setProps({{attr_prestige_level, 5}, {attr_prestige_value, 6000}}); };
    checkFollows({{fame, "Label_roleweiming", "声名鹊起", earn, "威震四方"},
                  {fame, "Label_progressnum", "4200/6000", earn, "6000/16000"}});
}

TEST_CASE("the prestige tab shows the title, its progress and the leaders") {
    Game game;
    game.reach(fame);
    CHECK(game.text(fame, "Label_roleweiming") == "声名鹊起");
    CHECK(game.text(fame, "Label_progressnum") == "4200/6000");
    CHECK(game.text(fame, "Label_propnext2") == "32-80");
    CHECK(game.text(fame, "Label_Name") == "醉卧沙场");
    game.tap(fame, "Image_Model2");
    CHECK(game.text("weimingtips", "Label_Desc1") == "装备回收经验加成12%");
    game.tapOutside();
    game.tap(fame, "Image_progress");
    CHECK(game.text("Fametipspanel", "Label_num") == "3%");
}
