#include "game.h"

TEST_CASE("the pet's pick-up flags go to the server as bits when their page leaves") {
    const auto [page, box] = std::pair{"PetSettingPanel", "CheckBox_12"};
    Game game;
    game.attach(loadScene(page));
    const bool was = game.widget<CheckBox>(page, box).isTicked();
    game.tap(page, box);
    CHECK(game.allSent().empty());
    game.host.closeScreens();
    CHECK(bool(game.sent().fields[0].value.num() & 1 << 11) != was);
}
