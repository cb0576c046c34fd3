/*
 * Checks the marriage ring panel and the teleport prompt through a simulated game. Hero properties
 * such as ring level, marriage time and last teleport are set before a scene is attached, so that
 * the panel is built from them; the upgrade test instead lets the host answer and follows the
 * changes on the open panel.
 */
#include "core/common_func.h"
#include "logic/runtime/requests.h"
#include "people.h"

using namespace EntityProp;

namespace {
constexpr char marry[] = "MarryPanel", prompt[] = "RingConveyTipsPanel";
}

TEST_CASE("upgrading the marriage ring lights a star and charges its cost") {
    Game game;
    game.reach(marry);
    game.host.answers = true;
    const std::int64_t money = HeroData::getProp(attr_money);
    CHECK(game.text(marry, "Label_Name1") == "云中客");
    CHECK(game.text(marry, "Label_Name2") == "苏晚晴");
    CHECK(game.widget<Image>(marry, "Image_Star4").picture() == "label_xin_dis.png");
    game.tap(marry, "Button_Upgrade");
    game.wait(0.3);
    CHECK(game.text(marry, "Label_Level") == "0阶4星");
    CHECK(game.widget<Image>(marry, "Image_Star4").picture() == "label_xin.png");
    CHECK(game.text(marry, "Label_ItemReq1") == "3/2");
    CHECK(game.text(marry, "Label_NextAttr2") == "185");
    CHECK(HeroData::getProp(attr_money) == money - 6000);
    // At 3/2 the material suffices for this second upgrade but not for a third, so the button
    // locks until more of item 51090 arrives.
    game.tap(marry, "Button_Upgrade");
    game.wait(0.3);
    CHECK(!game.widget<Button>(marry, "Button_Upgrade").isTouchable());
    game.give(51090, 5);
    CHECK(game.widget<Button>(marry, "Button_Upgrade").isTouchable());
}

TEST_CASE("the marriage ring can't be upgraded at the highest level or without a marriage") {
    Game game;
    setProp(attr_ring_level, 12);
    game.attach(loadScene(marry));
    // Level 12 splits into tens and units: 1阶 and 2星.
    CHECK(game.text(marry, "Label_Level") == "1阶2星");
    CHECK(game.text(marry, "Label_NextAttr1") == "MAX");
    CHECK(!game.isShown(marry, "Button_Upgrade"));
    // Level 1 is below the maximum, so here only the missing marriage can hide the button.
    setProps({{attr_marry_time, 0}, {attr_ring_level, 1}});
    game.attach(loadScene(marry));
    CHECK(game.isShown(marry, "Image_NoMarry"));
    CHECK(!game.isShown(marry, "Button_Upgrade"));
}

TEST_CASE("the marriage ring shows as many stars as its table allows") {
    Game game;
    // Has to be a named object created before the panel opens: an unnamed temporary would be
    // destroyed at the end of this statement.
    const Rows fewer("gdRingUpgrade", "maxstar = 5");
    game.reach(marry);
    CHECK(game.isShown(marry, "Image_Star5"));
    CHECK_FALSE(game.isShown(marry, "Image_Star6"));
}

TEST_CASE("the player can teleport to the partner again after ten minutes") {
    Game game;
    // Ten minutes are 600 seconds, so 3 remain. After 1.1 seconds the button shows 2, and after
    // 3.1 in total it is unlocked.
    setProp(attr_ring_convey_time, CommonFunc::getWorldTime() - 597);
    game.attach(loadScene(prompt));
    game.wait(1.1);
    CHECK(game.text(prompt, "Button_Convey") == "传送(0分2秒)");
    CHECK(!game.widget<Button>(prompt, "Button_Convey").isTouchable());
    game.wait(2);
    game.allSent();
    game.tap(prompt, "Button_Convey");
    CHECK(game.sent() == functionRequest(FuncProp::convey_couple));
    CHECK(!game.isOpen(prompt));
    CHECK_FALSE(isEntering()); // the partner may be on the same map
}
