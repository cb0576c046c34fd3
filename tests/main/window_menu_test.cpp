/*
 * Checks the flight of a trade icon: after one second it rests in the centre, closed to touches,
 * and after two it is back at its place and open to them. Another kind of tip stays touchable.
 */
#include "game.h"

#include "logic/enums.h"
#include "logic/main/window_menu.h"

TEST_CASE("the trade icon flies to its place in the bar, and can be tapped only after it has arrived") {
    Game game;
    auto& icon = game.host.interface.add<Button>();
    const Point place{300, 20};
    icon.setPosition(place);
    getIconTipItemImage(icon, IconTips::T_ExpJade);
    CHECK(icon.isTouchable());

    getIconTipItemImage(icon, IconTips::T_Trade);
    game.wait(1);
    CHECK(icon.position() == canvasCentre);
    CHECK_FALSE(icon.isTouchable());
    game.wait(1);
    CHECK(icon.position() == place);
    CHECK(icon.isTouchable());
}
