// The resulting positions when a layout, its screen and the screen's opener all influence them.
#include "game.h"

#include "core/tables.h"
#include "host/sample/changes.h"
#include "logic/guide/guide.h"
#include "logic/state/record_lists.h"

namespace {

// Converts both corners instead of adding the node's size to its origin, so whatever toWorld does
// to the corners also shows in the width and height. Corners at (10, 20) and (110, 70) give {10,
// 20, 100, 50}.
Rect areaOf(const Node& node) {
    const Point from = node.toWorld({}), to = node.toWorld({node.size().w, node.size().h});
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

Point centreOf(const Node& node) { return node.toWorld({node.size().w / 2, node.size().h / 2}); }

// All four comparisons are strict, so areas that only share an edge don't overlap: with a from 0
// to 100 and b starting at 100, b.x < a.x + a.w is 100 < 100.
bool overlap(Rect a, Rect b) {
    return a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;
}

// Walks down the tree and leaves out the cover with all that is inside it, and every branch that
// isn't shown. Drawing order plays no part, so a button in front of the cover counts too. An empty
// result means that nothing is covered.
std::string buttonsUnder(const Node& cover, const Node& within) {
    if (&within == &cover || !within.isShown()) return "";
    // A button ends the descent, so buttons nested in it are not looked at.
    if (dynamic_cast<const Button*>(&within))
        return overlap(areaOf(cover), areaOf(within)) ? within.name() + " " : "";
    std::string names;
    for (const NodePtr& child : within.children()) names += buttonsUnder(cover, *child);
    return names;
}

} // namespace

TEST_CASE("the button that skips a guide covers no other button") {
    Game game;
    // The row has to be in place before the guide of the same name starts.
    const Rows rows("gdGuide", "g = { { x = 400, y = 200, width = 100, height = 50, guide_type = 0 } }");
    g_show_new_funcguide_start("g");
    const Node& root = game.host.stage.root();
    CHECK(buttonsUnder(*root.seek("guide_skip"), root) == "");
}

TEST_CASE("the help texts of the recycling screens cover no button") {
    for (const auto& [screen, help] :
         {std::pair{"RecyclePanel", "Button_help"}, {"RecycleBagPanel", "Image_Info"}}) {
        // A new game for each pair, so that the tips of the first screen can't be found in place
        // of the second's.
        Game game;
        game.reach(screen);
        game.tap(screen, help);
        game.wait(1);
        CHECK(buttonsUnder(game.widget<Widget>("TipsPanel", "Image_bkg"), game.host.stage.root()) == "");
    }
}

TEST_CASE("the tips of the five elements open below what was tapped") {
    for (const char* control : {"Button_five_power1", "Button_help_0"}) {
        CAPTURE(control);
        Game game;
        game.reach("FivePanel");
        game.tap("FivePanel", control);
        game.wait(1);
        const Rect tip = areaOf(game.widget<Widget>("TipsPanel", "Image_bkg"));
        // World y grows upwards, so the top edge of the tip is compared with the bottom edge of
        // the control. A tip with y = 100 and h = 200 needs a control at y = 300 or higher.
        CHECK(tip.y + tip.h <= areaOf(game.widget<Widget>("FivePanel", control)).y);
    }
}

TEST_CASE("the official seal's label for the top level covers no button") {
    Game game;
    // The table's length is its last level. It is set first, so that the screen already opens at
    // the top level.
    setProp(EntityProp::attr_treasure_lv_guanzhi, gdGuanzhi.value().length());
    const Screen& seal = game.reach("GuanZhiPanel");
    // buttonsUnder doesn't ask whether the cover itself is shown, so this makes sure that the
    // label is really there.
    REQUIRE(game.isShown("GuanZhiPanel", "Image_53"));
    CHECK(buttonsUnder(*seal.seek("Image_53"), seal) == "");
}

TEST_CASE("the summer festival's pages have the same position as other festivals' pages") {
    for (const std::string page :
         {"OR_SummerTehuiPanel", "OR_SummerCjPanel", "OR_doubelexpPanel", "OR_SummerZjdPanel"}) {
        CAPTURE(page);
        Game game;
        const Rect area = areaOf(game.reach(page).layout());
        CHECK(area == areaOf(game.widget<Panel>("OpenSummerAct", "layer_point")));
    }
}

TEST_CASE("the window with the eggs' best prizes is centred, wherever it is opened from") {
    Game game;
    // The test case runs once for each subcase, each time with a game of its own.
    SUBCASE("opened from its page") { game.reach("MS_myZadanTips"); }
    SUBCASE("opened by the router") { game.open("MS_myZadanTips"); }
    CHECK(centreOf(game.host.screen("MS_myZadanTips")->layout()) == canvasCentre);
}

TEST_CASE("the longest names leave the amounts of the server's red packets readable") {
    Game game;
    g_qmgb_accept_record_add("七个字的玩家名", 999999);
    g_qmgb_donate_record_add("七个字的玩家名", 999999);
    game.reach("QmMoney2Panel");
    for (const char* list : {"ListView_74_0", "ListView_74_0_1"}) {
        const auto& record = game.widget<ListView>("QmMoney2Panel", list).items().back()->children();
        CHECK_FALSE(overlap(areaOf(*record[0]), areaOf(*record[1])));
    }
}
