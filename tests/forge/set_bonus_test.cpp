/*
 * Checks the texts of windows that show the bonus of a whole set of worn pieces, and at the end
 * how the server's days are counted. A case changes the sample data first, by loading a table or
 * setting a piece's level, and then builds the window and reads its words. The expected strings
 * list neighbouring texts in display order with a '|' between them, so a wrong order fails as well
 * as a wrong value.
 */
#include "forge.h"

#include "logic/events/server_days.h"
#include "logic/items/enhance_set.h"

TEST_CASE("the character window's set bonus shows the reached tier above the next one") {
    constexpr const char* popup = "ShowStrengthenSuiteInfoPanel";
    Game game;
    game.reach(popup);
    CHECK(shows(game, popup, "主角强化套装属性|初窥门径(10/10)|"));
    CHECK(shows(game, popup, "主角物理攻击: |5 - 12|主角物理防御: |4 - 8|主角生命: |200|炉火纯青(5/10)|"));
    game.tap(popup, "ListView");
    CHECK(!game.isOpen(popup));
}

TEST_CASE("a set bonus shows the right tier and how many pieces have reached it") {
    struct Case {
        const char *popup, *tiers;
        bool companion;
        const char *shown, *notShown;
    };
    // In the second case all ten pieces reach level 60, so only b is shown although they also
    // reach a. In the third no piece meets the rebirth, yet the lowest tier still appears, with
    // 0/10.
    const Case cases[] = {{"ShowEquipSuiteInfoPanel", "", true, "60级套装(5/10)", "70级套装"},
                          {"ShowEquipSuiteInfoPanel",
                           "gdSuitAttribute = { { name = 'a', reqlvl = 1 }, { name = 'b', reqlvl = 60 } }",
                           false, "b(10/10)", "a("},
                          {"ShowEquipSuiteInfoPanel",
                           "gdSuitAttribute = { { name = 'a', reqreborn = 1, reqlvl = 1 } }", false,
                           "a(0/10)", "-"},
                          {"ShowSoulStoneSuiteInfoPanel",
                           "gdZhuhunAttribute = { { name = 'a', reqlvl = 0 }, { name = 'b', reqlvl = 1 } }",
                           true, "a(5/10)", "主角"}};
    for (const Case& one : cases) {
        Game game;
        game.load(one.tiers);
        game.attach(loadScene(one.popup, {1, one.companion}));
        CHECK_MESSAGE(shows(game, one.popup, one.shown), one.shown);
        CHECK(!shows(game, one.popup, one.notShown));
    }
}

TEST_CASE("the gem set's bonus shows large values in full") {
    Game game;
    // The rows come as types 15, 2, 1 and 6, but the lines appear as 1, 2, 15. Because ends_with
    // fixes everything after "(0/9)", a line for type 6 or for job 2 would fail the check.
    game.load(R"(gdStoneSuitAttribute = { { reqlvl = 9, attrs = {
        { job = 1, type = 15, min = 0, max = 50 }, { job = 1, type = 2, data = 2500000 },
        { job = 1, type = 1, data = 1000000 }, { job = 1, type = 6, data = 3 }, { job = 2, type = 16, data = 3 } } } })");
    Screen* tip = game.attach(loadScene("GemStoneSuitAttribute"));
    CHECK(wordsIn(*tip).ends_with("(0/9)|生命上限:1000000|魔法上限:2500000|准确:50|"));
}

TEST_CASE("eleven strengthened pieces still reach a tier that needs ten") {
    Game game;
    CHECK(getEquipDescStr() == "全身强化+1(4/10) 获得加成点击查看");
    for (int slot = 1; slot <= 10; ++slot)
        setItemValue(*gdUserItem.at(-slot), ItemAttribute::Item_EnhanceLevel, 3);
    // This is the eleventh piece at +3 or higher, so a test for exactly ten would miss the +3
    // tier. It alone has +5, hence 1/10 for the next tier.
    placeItem({ItemPosition::ItemPosition_Equip_Stone, 106070, 1, {{ItemAttribute::Item_EnhanceLevel, 5}}});
    CHECK(getEquipDescStr() == "全身强化+5(1/10) 获得加成点击查看");
    game.attach(loadScene("ForgingAdditionTip", {1}));
    CHECK(
        shows(game, "ForgingAdditionTip", "当前效果|炉火纯青+3|攻击 +36|物理防御 +24|下级效果|登峰造极+5|"));
}

TEST_CASE("the rebirth bonus shown is that of the viewed player, or else the player's own") {
    constexpr const char* tip = "ForgingAdditionTip";
    Game game;
    game.reach(tip);
    CHECK(shows(game, tip, "转|生命上限"));
    CHECK(!shows(game, tip, "无"));
    game.tapOutside();
    // With no viewed player passed, the window falls back on the player's own bonus: none yet, so
    // zeros above the first tier.
    game.attach(loadScene(tip, {3}));
    CHECK(shows(game, tip, "当前效果|无|生命上限 +0|物理防御 +0|魔法防御 +0|攻击 +0|下级效果|一转|"));
}

TEST_CASE("the server's day is counted by the phone's clock, and is never below 1") {
    Game game;
    // The day is the full days passed plus one: 86399 seconds give 0 + 1, and 86400 give 1 + 1. A
    // clock 200000 seconds before the opening is held at 1.
    for (const auto& [seconds, day] : {std::pair{-200000, 1}, {86399, 1}, {86400, 2}}) {
        game.host.deviceTime = static_cast<double>(serverOpenedAt() + seconds);
        CHECK(getWorldBeginDays() == day);
    }
}
