/*
 * Checks the pages on which a role grows: five elements, inner power, rebirth, honour, zodiac
 * medals and the handbook of cards. Role properties are set directly or changed by requests that
 * the sample server answers, and the pages are then read through their labels and buttons. Some
 * tests skip the pages and check the rules themselves, such as the level after a rebirth or the
 * attributes it adds. Where a page must react to a change while it is open, checkFollows takes the
 * screen, the widget, its state before, the change and its state after.
 */
#include "core/game_data.h"
#include "core/tables.h"
#include "forge/forge.h"
#include "host/sample/changes.h"
#include "host/sample/server.h"
#include "host/sample/strength.h"
#include "logic/items/zodiac.h"
#include "logic/role/attribute_summary.h"
#include "logic/role/cultivation.h"
#include "logic/role/handbook.h"
#include "value/text.h"

using namespace EntityProp;
using HeroData::getProp;

namespace {
constexpr const char *five = "FivePanel", *reborn = "RebornPanel", *zodiac = "ShiErShengxPanel",
                     *composing = "ShiErshengxHecPanel", *book = "IllustratedHandBookPanel";

std::string digits(Game& game, const char* screen, const char* name) {
    return game.widget<DigitLabel>(screen, name).text();
}
// Cards count from 1. The search stays inside one card, because the cards use the same names for
// their parts, such as Button_33.
Node& onCard(Game& game, int card, const char* name) {
    return *game.widget<Widget>(book, format("Card%d", card)).seek(name);
}
} // namespace

TEST_CASE("the five elements open on one that can be upgraded, and the upgrade uses its fragments") {
    Game game;
    game.reach(five);
    // 65 fragments are held and 30 are needed. The upgrade leaves 65 - 30 = 35, which is less than
    // the next price of 40, so the button turns grey.
    CHECK(game.text(five, "Label_up_cost") == "65/30");
    CHECK(game.isShown(five, "RedPoint_3"));
    CHECK_FALSE(game.isShown(five, "RedPoint_1"));
    const int power = std::stoi(digits(game, five, "Label_power_num"));
    play(game, five, "Button_up");
    CHECK(game.text(five, "Label_up_cost") == "35/40");
    CHECK(game.text(five, "Label_cur_p_1") == "攻击:48");
    CHECK(std::stoi(digits(game, five, "Label_power_num")) > power);
    CHECK(game.widget<Button>(five, "Button_up").isGrey());
    game.tap(five, "pic_five1");
    CHECK(game.text(five, "Label_cur_p_1") == "生命:405");

    play(game, five, "Button_five_power1");
    CHECK(shows(game, "TipsPanel", "5/5（已激活）\n木佩 水印 火石 土符 金珠 \n全五行百分比加成：1.5%"));
    game.tapOutside();
    game.tap(five, "from1");
    game.role.closed = {"dominate_road"};
    // Drops earlier notes, so that the one about the closed feature stands alone.
    game.takeNotes();
    game.tap("FiveTips", "Button_2");
    CHECK(game.takeNotes() == Texts{"功能暂未开启!"});
    game.tap("FiveTips", "Button_6");
    CHECK_FALSE(game.isOpen(five));
    CHECK(game.isOpen("BossPanel"));
    // The jump to BossPanel has closed the elements' page, so the tips are reached from the start
    // again.
    game.host.closeScreens();
    game.reach("FiveTips");
    game.tap("FiveTips", "Button_3");
    CHECK(game.isOpen("GuildHegemonyPanel"));
    CHECK_FALSE(game.host.interface.isVisible());
}

TEST_CASE("the five elements count the fragments that the player gets on the dominate road") {
    checkFollows(
        {{five, "Label_up_cost", "65/30", [](Game&) { addProp(attr_five_wood_cnt + 2, 7); }, "72/30"}});
}

TEST_CASE("a double tap upgrades one element, although the next one is selected at once") {
    Game game;
    const int metal = attr_five_wood_lvl + 4;
    // Enough fragments for the fifth element, so that it is the next one to be selected after the
    // upgrade.
    addProp(attr_five_wood_cnt + 4, 200);
    const std::int64_t before = getProp(metal);
    game.reach(five);
    doubleTap(game, five, "Button_up");
    // The fifth element is selected already, but its level is unchanged, so the second tap was
    // ignored. After the wait the same button upgrades it.
    CHECK(game.text(five, "needLevel") == "金珠升级限制:");
    CHECK(getProp(metal) == before);
    game.wait(0.5);
    play(game, five, "Button_up");
    CHECK(getProp(metal) == before + 1);
}

TEST_CASE("an element is activated by one request, and a refusal shows the element it was for") {
    Game game;
    game.reach(five);
    // Level 0 means not activated. Offset 1 is the second element, and the request also counts
    // from 0, so its field is 1 for pic_five2.
    HeroData::setProp(attr_five_wood_lvl + 1, 0);
    game.tap(five, "pic_five2");
    game.tap(five, "pic_five2");
    // A third tap while the activation is on its way; only one request is expected from all three.
    game.tap(five, "Button_up");
    CHECK(game.sent().fields[0].value.num() == 1);
    game.host.deliver(Message(Network::MsgUpdPlayerFiveResponse).int32(Error::NotEnoughLevel));
    CHECK(game.takeNotes() == Texts{"你的等级不够!"});
    CHECK(game.text(five, "Label_cur_level") == "未激活");
    CHECK(game.text(five, "needLevel") == "水印激活限制:");
    CHECK_FALSE(game.widget<Button>(five, "Button_up").isTouchable());
}

TEST_CASE("inner power is upgraded only with enough experience, and up to its highest level") {
    Game game;
    const char* page = "InternalworkPanel";
    game.reach(page);
    CHECK(game.text(page, "Label_dishangnum1") == "2.5%");
    CHECK(game.text(page, "Label_interalvale2") == "360");
    play(game, page, "Button_uplevel");
    CHECK(game.takeNotes() == Texts{"内功经验不足!"});
    // Level 4 is the last that can be upgraded: one more upgrade shows MAX and hides the button.
    setProps({{attr_neigong_lvl, 4}, {attr_neigong_exp, 2000}});
    play(game, page, "Button_uplevel");
    CHECK(game.text(page, "Label_exp") == "MAX/MAX");
    CHECK(game.text(page, "Label_interalvale2") == "MAX");
    CHECK_FALSE(game.isShown(page, "Button_uplevel"));
}

TEST_CASE("buying cultivation makes a rebirth possible") {
    Game game;
    setProp(attr_gold, 500);
    game.reach(reborn);
    CHECK(game.widget<Button>(reborn, "Button_reborn").isGrey());
    for (int i = 0; i < 2; ++i) play(game, reborn, "Button_rightd1");
    CHECK(game.text(reborn, "Label_expnum") == "1120/1000");
    CHECK_FALSE(game.widget<Button>(reborn, "Button_reborn").isGrey());
    play(game, reborn, "Button_reborn");
    CHECK(game.text(reborn, "Label_curreborn") == "1转");
    // The same range as the 30 and 60 attack that the next test expects from each rebirth.
    CHECK(game.text(reborn, "Label_leftnum2") == "30-60");
}

TEST_CASE("a rebirth adds the attributes that its page promises") {
    using namespace Combat;
    // The type of the list is deduced from its first entry, so only that one has to name
    // std::tuple. Each job gains its own amount of life and its own kind of attack.
    for (const auto [job, life, attack] :
         {std::tuple{1, 900, prop_PATK_Min}, {2, 400, prop_MATK_Min}, {3, 650, prop_TATK_Min}}) {
        CAPTURE(job);
        Game game;
        HeroData::setJob(job);
        setLevel(85);
        setProps({{attr_reborn, 1}, {attr_xiuwei_value, 3000}}); // each rebirth adds the same
        // In these pairs the maximum follows the minimum, so attack + 1 is the maximum of the
        // job's attack.
        const Strength gains = {{prop_HPMax, life},         {attack, 30},        {attack + 1, 60},
                                {prop_PDEF_Min, 15},        {prop_PDEF_Max, 30}, {prop_MDEF_Min, 12},
                                {prop_MDEF_Max, 24},        {prop_Crit, 10},     {prop_RCrit, 8},
                                {prop_CritExtraDamage, 40}, {prop_Hit, 2}};
        // Starts from the current values and adds the gains. Comparing the whole table also shows
        // that no other attribute has changed.
        Strength expected = game.role.combat;
        for (const auto& [attribute, gain] : gains) expected[attribute] += gain;
        serve(functionRequest(FuncProp::role_reborn));
        CHECK(game.role.combat == expected);
    }
}

TEST_CASE("experience can be exchanged for cultivation up to the top level") {
    const Game game;
    // Runs until the first level without a row, so new rows are covered too. Each level above 81
    // adds 20: level 83 gives 300 + 2 * 20 = 340.
    for (int level = 81; gdlevelupexp[level]; ++level) {
        setLevel(level);
        CAPTURE(level);
        CHECK(exchangeRate()["getPower"].num() == 300 + (level - 81) * 20);
    }
}

TEST_CASE("at the last rebirth nothing more is offered") {
    Game game;
    setProp(attr_reborn, 15);
    game.reach(reborn);
    CHECK(game.text(reborn, "Label_nextreborn") == "已达到最大转生等级");
    for (const char* label : {"Label_leftmidnum1", "Label_rightexp2"})
        CHECK(game.text(reborn, label) == "MAX");
    CHECK_FALSE(game.isShown(reborn, "Button_reborn"));
    for (const char* button : {"Button_rightd1", "Button_exchangexiuwei"})
        CHECK_FALSE(game.widget<Button>(reborn, button).isTouchable());
}

TEST_CASE("the rebirth page follows the level, the coins, the day and the last rebirth") {
    const auto level = [](int reached) { return [reached](Game&) { setLevel(reached); }; };
    // Both kinds of coins are set, because either could pay. 54999 is one less than the 55000 that
    // an exchange costs at level 82.
    const auto spendCoins = [](Game&) { setProps({{attr_nobind_money, 0}, {attr_money, 54999}}); };
    // The property alone isn't the whole change: the answer to the rebirth follows it, as after a
    // real one.
    const auto lastRebirth = [](Game& game) {
        setProp(attr_reborn, 15);
        game.succeed(FuncProp::role_reborn);
    };
    // Three exchanges a day are allowed. The counter starts at 2, which leaves 1, and a counter of
    // 0 gives 3 again.
    checkFollows({{reborn, "Label_rightexp2", "55000", level(83), "60000"},
                  {reborn, "Button_reborn", "disabled", level(85), "usable"},
                  {reborn, "Button_exchangexiuwei", "usable", spendCoins, "disabled"},
                  {reborn, "Label_surplusnum", "1", [](Game&) { setCounter({EID::xwdh}, 0); }, "3"},
                  {reborn, "Button_rightd1", "usable", lastRebirth, "disabled"}},
                 [](Game&) {
                     setLevel(82);
                     setCounter({EID::xwdh}, 2);
                     // Far more cultivation than a rebirth needs, so that the level alone decides
                     // whether the button is usable.
                     setProps({{attr_reborn, 1}, {attr_xiuwei_value, 100000}});
                 });
}

TEST_CASE("the rebirth page predicts the level from the experience that the player gains meanwhile") {
    checkFollows({{reborn, "Label_nextrolelevel", "1转79级",
                   [](Game&) { setLevel(HeroData::getLevel(), 100000000); }, "1转80级"}});
}

TEST_CASE("a refused exchange reports no cost, and can be tried again") {
    Game game;
    setLevel(81);
    game.reach(reborn);
    // The second tap comes before the answer, and only one request is expected.
    for (int i = 0; i < 2; ++i) game.tap(reborn, "Button_exchangexiuwei");
    game.sent();
    game.refuse(FuncProp::exchange_xiuwei, Error::NotEnoughLevel);
    // This is the only note: the cost is reported after success, not when the request is sent.
    CHECK(game.takeNotes() == Texts{"你的等级不够!"});
    game.tap(reborn, "Button_exchangexiuwei");
    game.sent();
    game.succeed(FuncProp::exchange_xiuwei);
    CHECK(game.takeNotes() == Texts{"消耗5100000经验"});
}

TEST_CASE("a rebirth costs the experience of the current level first, and then whole levels") {
    Game game;
    setLevel(10, 40000);
    // A cost of exactly 40000 is covered by the experience at hand and leaves level 10. One more
    // gives 79, one below the row's req_lvl, while a cost of 0 gives 80 itself. A cost beyond all
    // levels ends at 0 and not below.
    for (const auto& [cost, left] : {std::pair{40000, 10}, {40001, 79}, {2000000000, 0}, {0, 80}}) {
        const Rows rows("gdRoleReborn", format("{ [0] = { req_lvl = 80, req_exp = %d } }", cost));
        CHECK(levelAfterRebirth() == left);
    }
}

TEST_CASE(
    "a rebirth and an exchange are paid with experience, and with levels only if that doesn't suffice") {
    constexpr std::int64_t rebirth = 5000000, exchange = 5300000; // at level 82
    const struct {
        const char* button;
        std::int64_t exp;
        int level;
        // With 7 more than the price, the level stays and 7 are left. With 1 too few, the role
        // drops to level 81, and the missing 1 is taken from the full experience of that level.
        // The exact price leaves 0 at the same level. The level table is read here, before the
        // first Game of this test is made.
        std::int64_t left;
    } cases[] = {{"Button_reborn", rebirth + 7, 82, 7},
                 {"Button_reborn", rebirth - 1, 81, gdlevelupexp[81].num() - 1},
                 {"Button_exchangexiuwei", exchange, 82, 0},
                 {"Button_exchangexiuwei", exchange - 1, 81, gdlevelupexp[81].num() - 1}};
    for (const auto& is : cases) {
        CAPTURE(is.exp);
        Game game;
        setLevel(82, is.exp);
        // Just the 1000 that the first rebirth asks for, so only the experience differs between
        // the cases.
        setProp(attr_xiuwei_value, 1000);
        game.reach(reborn);
        play(game, reborn, is.button);
        CHECK(HeroData::getLevel() == is.level);
        CHECK(GameData::getRoleCurExp().gained == is.left);
    }
}

TEST_CASE("the blessing counts down, and the honour rank rises at most once every three seconds") {
    Game game;
    const char* screen = "HonorPanel";
    game.reach(screen);
    CHECK(shows(game, screen, "未开启祝福"));
    CHECK(shows(game, screen, "+ 1.5 %"));
    play(game, screen, "Honor_button_text1");
    const std::string first = game.text(screen, "Label_third");
    CHECK(first != "未开启祝福");
    // The text must differ after two seconds, which shows that the time left runs on without a
    // tap.
    game.wait(2);
    CHECK(game.text(screen, "Label_third") != first);
    play(game, screen, "Honor_button_text2");
    CHECK(game.text(screen, "Label_title") == "荣誉1级");
    CHECK(shows(game, screen, "荣誉2级"));
    game.takeNotes();
    // Comes less than three seconds after the last rise, so it is refused and the rank stays at 1.
    play(game, screen, "Honor_button_text2");
    CHECK(game.takeNotes() == Texts{"3秒内只能操作一次!"});
    CHECK(getProp(attr_honor_curmax) == 1);
    // Set while the page is open: at rank 6 it must show the highest level and disable its button
    // by itself.
    setProp(attr_honor_curmax, 6);
    CHECK(game.isShown(screen, "Honor_text_MaxLevel"));
    CHECK_FALSE(game.widget<Button>(screen, "Honor_button_text4").isTouchable());
}

TEST_CASE("tapping a zodiac slot puts on the best medal in the bag, and its tip takes it off") {
    Game game;
    game.reach(zodiac);
    CHECK(game.isShown(zodiac, "Image_noProp"));
    game.give(43101);
    play(game, zodiac, "Image1");
    CHECK(ZodiacSet{}.medal(1)->sid == 43101);
    CHECK(shows(game, zodiac, "生命上限:400"));
    CHECK(digits(game, zodiac, "AtlasLabel_136") != "0");
    // The slot is taken now, so the same tap opens the medal's tip instead of putting one on.
    game.tap(zodiac, "Image1");
    acceptTip(game);
    game.wait(0.4);
    CHECK(digits(game, zodiac, "AtlasLabel_136") == "0");
}

TEST_CASE("a medal from the grid replaces the worn one") {
    Game game;
    // Put straight into the first slot, so that the pick has a medal to replace. The old one must
    // then be found in the bag.
    placeItem({zodiacPosition(1), 43201});
    game.reach(zodiac);
    game.host.answers = true;
    pick(game, zodiac, "子鼠勋章");
    acceptTip(game);
    game.wait(0.4);
    CHECK(ZodiacSet{}.medal(1)->sid == 43001);
    CHECK(CommonFunc::getItemCount(43201) == 1);
}

TEST_CASE("the medal set has the tier of its lowest medal, and a viewed player's own set is shown") {
    Game game;
    for (int slot = 1; slot <= zodiacSlots; ++slot)
        placeItem({zodiacPosition(slot), (slot <= 7 ? 43200 : 43100) + slot});
    game.reach("ShiErShengxAttributePanel");
    for (const char* words : {"(已激活)|生命:2000", "(7/12)|生命:3000"})
        CHECK(shows(game, "ShiErShengxAttributePanel", words));
    game.tapOutside();
    game.tap(zodiac, "Image_33");
    CHECK(game.text("ShiErshengxiaoTips", "Label_skillname") == "生肖守护·银");
    game.host.closeScreens();
    // Shows another player's medals. Their guard isn't active although the player's own is, so the
    // two sets are kept apart.
    game.reach("ShiErshengxiaoTipsPanel");
    CHECK(shows(game, "ShiErshengxiaoTipsPanel", "生命上限:400"));
    game.tap("ShiErshengxiaoTipsPanel", "Image_33");
    CHECK(game.text("ShiErshengxiaoTips", "Label_226") == "未激活");
}

TEST_CASE("a ranked player's medals appear when they arrive, even if their view was opened before") {
    constexpr char medals[] = "ShiErshengxiaoTipsPanel";
    Game game;
    game.reach(medals);
    CHECK(!shows(game, medals, gdItems[43002]["name"].text()));
    // Filling the other player's items doesn't refresh the view by itself here; the event below
    // announces that their data has arrived.
    placeItem({zodiacPosition(2), 43002}, gdOtherUserItem);
    g_dispatcherEvent("ui_msg", "SyncOtherPlayer", "", {EntityProp::GetPlayerDataReason_Rank, 0, 0, 0, 0});
    CHECK(shows(game, medals, gdItems[43002]["name"].text()));
}

TEST_CASE("an attribute range that starts at 0 isn't listed, but adds combat power") {
    Game game;
    // The table only lends a place to the row, which is passed on as an attribute and not as an
    // item.
    const Rows items("gdItems", "[1] = { type = 11, min = 0, max = 9 }");
    CHECK(attributeSummary({gdItems[1]}, 1).empty());
    CHECK(summaryCombatPower({gdItems[1]}, 1) > 0);
}

TEST_CASE("three identical medals are combined into one, and other answers don't enable the button") {
    Game game;
    game.reach(composing);
    // The medals are picked from the zodiac page's grid, although they go into the slots of the
    // composing page.
    const auto place = [&game] {
        pick(game, zodiac, "银寅虎勋章");
        acceptTip(game);
    };
    // The grid's text before anything is put in. It must change while medals lie in the slots and
    // be the same again once they are returned.
    const std::string grid = wordsIn(game.widget<Widget>(zodiac, "Panel_Grid"));
    place();
    CHECK(wordsIn(game.widget<Widget>(zodiac, "Panel_Grid")) != grid);
    CHECK(digits(game, composing, "AtlasLabel_713") == "85:");
    game.tap(composing, "CheckBox_extPLG");
    game.tap(composing, "Button_285");
    // Succeeds for another function, so the wait goes on and the second tap sends nothing. The
    // field that is 1 below is the tick.
    game.succeed(FuncProp::neigong_upgrade);
    game.tap(composing, "Button_285");
    CHECK(game.sent().fields[2].value.num() == 1);
    // After this refusal the medals stay in their slots, and the next tap can send them again.
    // After the second one, with 10111, the slots are emptied and the medals return to the grid.
    game.refuse(FuncProp::upgrade_medal, Error::NotEnoughMoney);
    CHECK(game.text(composing, "Label_23") == "20/10");
    game.tap(composing, "Button_285");
    game.sent();
    game.refuse(FuncProp::upgrade_medal, 10111);
    CHECK(game.text(composing, "Label_23") == "0/0");
    CHECK(wordsIn(game.widget<Widget>(zodiac, "Panel_Grid")) == grid);
    place();
    play(game, composing, "Button_285");
    CHECK(CommonFunc::getItemCount(43203) == 1);
    CHECK(CommonFunc::getItemCount(43103) == 0);
}

TEST_CASE("the next medals are shown with the stones that are left, and keep their tick") {
    Game game;
    game.reach(composing);
    throwIn(game.give(43103));
    game.tap(composing, "Button_285");
    // The copies at the end are used up first, so the front one is still there when the answer
    // comes.
    throwIn(copiesOf(43103).front());
    game.tap(composing, "CheckBox_extPLG");
    CHECK(game.text(composing, "Label_23") == "20/10");
    // Uses 10 of the 20 stones, so 10 are left for the medals that are now in the slots. Their
    // tick was set after the request and must outlast its answer.
    serve(game.sent());
    CHECK(game.text(composing, "Label_23") == "10/10");
    CHECK(game.widget<CheckBox>(composing, "CheckBox_extPLG").isTicked());
}

TEST_CASE("a card from the bag opens the handbook, where it is activated") {
    Game game;
    game.host.answers = true;
    game.open("BagMainPanel");
    game.use(game.give(50601));
    game.wait(0.5);
    for (const char* list : {"ListView_LeftTab", "ListView_TopTab"})
        CHECK(game.widget<ListView>(book, list).items()[0]->seek("red_point")->isShown());
    CHECK(game.text(book, "Label_46") == "34%");
    game.tap(onCard(game, 1, "Button_33"));
    game.wait(0.5);
    CHECK(game.text(book, "Label_46") == "50%");
    CHECK(onCard(game, 1, "Image_38").isShown());
    // The picture that marks the success goes away by itself within this second.
    game.wait(1);
    CHECK_FALSE(onCard(game, 1, "Image_38").isShown());

    game.tap(book, "Card2");
    CHECK(shows(game, "IllustratedHandBookTips", "LV.1"));
    CHECK(shows(game, "IllustratedHandBookTips", "物理防御: 2-5"));
    game.tapOutside();
    game.tap(book, "Button_AllAtr");
    CHECK(shows(game, "IllustratedHandBookAttribute", "生命:400|物理攻击:10-25|物理防御:6-15"));
    game.tapOutside();
    game.tap(book, "Button_SecAtr");
    CHECK(shows(game, "IllustratedHandBookAttribute", "激活本章节所有图鉴|生命:300"));
    CHECK_FALSE(shows(game, "IllustratedHandBookAttribute", "达到"));
    game.tapOutside();
    // Offset 1 is the second card. Once one of the chapter's four cards has reached level 3, the
    // page counts towards that level's bonus, which it didn't mention before.
    setProps({{attr_archive_lvl_begin + 1, 3}});
    game.tap(book, "Button_SecAtr");
    CHECK(shows(game, "IllustratedHandBookAttribute", "本章节所有图鉴达到3级(1/4)|生命:900"));
}

TEST_CASE("each card from the bag counts for the picture with its name") {
    const Game game;
    int cards = 0;
    for (const Key& item : gdItems.value().keys()) {
        const std::string name = gdItems[item]["name"].text(), kind = "图鉴：";
        if (!name.starts_with(kind)) continue;
        CAPTURE(name);
        // Kept in a variable, because card points into it until the end of the round.
        const auto drawn = allCards();
        const auto card = std::ranges::find_if(
            drawn, [&](const HandbookCard& one) { return kind + one.row()["name"].text() == name; });
        REQUIRE(card != drawn.end());
        // Read before the card is used. Only a rise is checked, since the cards may be worth
        // different amounts.
        const std::int64_t before = card->exp();
        serve(itemUse(giveItem(item.number())->iid, 0, 1));
        CHECK(card->exp() > before);
        ++cards;
    }
    // Makes sure that the loop has really found cards; without a match it would pass without
    // checking anything.
    CHECK(cards == 2);
}

TEST_CASE("cards are upgraded one at a time, and a refused upgrade shows no success and can be tried again") {
    Game game;
    setProps({{attr_archive_exp_begin, 10}, {attr_archive_exp_begin + 1, 10}});
    game.reach(book);
    // A reference to the card's live list of parts, so its size follows what is added later.
    const auto& parts = game.widget<Widget>(book, "Card1").children();
    const std::size_t before = parts.size();
    // Both cards have enough experience, but the second tap has to wait for the first answer.
    for (const int card : {1, 2}) game.tap(onCard(game, card, "Button_33"));
    game.sent();
    game.refuse(FuncProp::archive_upgrade, Refused::NotEnoughExp);
    CHECK(parts.size() == before);
    game.tap(onCard(game, 1, "Button_33"));
    game.sent();
    game.succeed(FuncProp::archive_upgrade);
    // Success adds one part to the card, which the refusal above must not do.
    CHECK(parts.size() == before + 1);
}
