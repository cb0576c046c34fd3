/*
 * Tests the small pop-ups that appear over a window: the list of approaches, help texts, received
 * items and tips, along with the drop-down list and the model preview. The tests open a real
 * window, put the part on it, and send touches by widget name or by position. What matters is
 * which touches close a part, and that the window below stays open.
 */
#include "game.h"
#include "screens/parts/approach_panel.h"
#include "screens/parts/combo_box.h"
#include "screens/parts/item_reward.h"
#include "screens/parts/model_preview.h"
#include "screens/parts/tips_panel.h"

TEST_CASE("a touch beside a pop-up closes the pop-up, but not its window") {
    Game game;
    Screen* window = game.open("BagMainPanel");
    int gone = 0;
    showApproaches(*window, {{"材料副本", [&gone] { ++gone; }}, {"快速购买", {}}});
    game.tap("ApproachPanel", "Buttoncell");
    CHECK(gone == 1);
    game.tapOutside();
    CHECK_FALSE(game.isOpen("ApproachPanel"));

    showHelp(*window, "短");
    // The height of a one-line bubble is the measure for the three-line bubble below, which must
    // be more than twice as high.
    const float small = game.widget<Widget>("TipsPanel", "Image_bkg").size().h;
    game.tapOutside();
    showHelp(*window, "第一行\n第二行\n第三行");
    CHECK(game.widget<Widget>("TipsPanel", "Image_bkg").size().h > 2 * small);
    game.tapOutside();
    CHECK_FALSE(game.isOpen("TipsPanel"));
    CHECK(game.isOpen("BagMainPanel"));
}

TEST_CASE("a drop-down list reports each choice once, and nothing after it is folded") {
    Game game;
    Widget& place = game.open("BagMainPanel")->layout();
    auto& box = place.add<SelfComboBox>();
    box.setPosition({100, 300});
    std::vector<int> chosen;
    box.setItemCallBack([&chosen](int index) { chosen.push_back(index); });
    for (const char* level : {"一级", "二级", "三级"}) box.addItem(level);
    // Heights are in the box's own coordinates: 14 hits the box itself, and the rows follow at
    // steps of 29, so the third row below it is at -87 + 14 = -73.
    const auto tap = [&](float y) {
        game.host.stage.tap(box.toWorld({20, y}));
        game.wait(0.5);
    };
    tap(14);
    // The second tap folds the list again, so the next one, at -73, must choose nothing.
    tap(14);
    tap(-29 * 3 + 14); // at the former position of the third row
    CHECK(chosen.empty());
    tap(14);
    tap(-29 * 3 + 14);
    CHECK(chosen == std::vector{3});
    CHECK(static_cast<const Label*>(box.seek("Label_sel"))->text() == "三级");
    box.setDirection();
    tap(14);
    // After setDirection the rows lie above the box, and 58 + 14 = 72 hits the second one.
    tap(29 * 2 + 14);
    CHECK(chosen == std::vector{3, 2});
}

TEST_CASE("the arrow turns the player's model through all eight directions") {
    Game game;
    auto& preview = game.open("BagMainPanel")->layout().add<AnimElementPanel>();
    const int first = preview.model().getDirection();
    auto& arrow = static_cast<Widget&>(*preview.seek("wingrightArrow"));
    game.tap(arrow);
    // One tap turns the model a step back, for example from 0 to 7. Seven more make a full circle.
    CHECK(preview.model().getDirection() == (first + 7) % 8);
    for (int i = 1; i < 8; ++i) game.tap(arrow);
    CHECK(preview.model().getDirection() == first);
}

TEST_CASE("a help text stays on the canvas, however long it is") {
    for (const int lines : {20, 60}) {
        Game game;
        std::string text;
        for (int line = 0; line < lines; ++line) text += "一行\n";
        showHelp(*game.open("BagMainPanel"), text);
        const auto& bubble = game.widget<Widget>("TipsPanel", "Image_bkg");
        // Both edges are allowed to be off by less than one unit.
        CHECK(bubble.toWorld({0, 0}).y > -1);
        CHECK(bubble.toWorld({0, bubble.size().h}).y < canvasSize.h + 1);
    }
}

TEST_CASE("received items are listed until the player taps the button") {
    Game game;
    Screen* window = game.open("BagMainPanel");
    const Rows items("gdItems", "[7] = { name = '金条' }");
    showItemReward(*window, {{7, 3}, {8, 1}});
    const auto& rows = game.widget<ListView>("ItemReward", "RewardListView").items();
    REQUIRE(rows.size() == 2);
    CHECK(static_cast<const Label*>(rows[0]->seek("ItemName"))->text() == "金条x3");
    // This touch must leave the list open, because the tap on Button_QD below still needs it.
    game.tapOutside();
    game.wait(0.3);
    game.tap("ItemReward", "Button_QD");
    game.wait(0.3);
    CHECK_FALSE(game.isOpen("ItemReward"));
    CHECK(game.isOpen("BagMainPanel"));
}

TEST_CASE("a touch on a tip or beside it closes the tip, but not its window") {
    Game game;
    game.reach("TianfuAttrTip");
    // The test runs once for each subcase, from the start and with a new Game.
    SUBCASE("on it") { game.host.stage.tap(canvasCentre); }
    SUBCASE("beside it") { game.tapOutside(); }
    CHECK_FALSE(game.isOpen("TianfuAttrTip"));
    CHECK(game.isOpen("TianfuPanel"));
}
