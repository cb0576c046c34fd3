/*
 * Checks that a tapped button can take its whole screen down.
 */
#include "engine/action.h"
#include "engine/stage.h"

#include <doctest/doctest.h>

TEST_CASE("a button that removes its own screen is gone after the tap") {
    Stage stage;
    Node& screen = stage.root().add<Node>();
    Button& button = screen.add<Button>();
    button.setPosition({100, 100});
    const NodeRef<Button> seen = button;
    int taps = 0;
    button.onTap([&] {
        screen.remove();
        // The handler replaces itself while it is running, and taps is still counted afterwards.
        button.onTap({});
        ++taps;
    });
    stage.tap({100, 100});
    stage.tap({100, 100});
    CHECK(taps == 1);
    CHECK_FALSE(seen);
}
