#include "game.h"

#include "logic/random_name.h"

TEST_CASE("a name is proposed for each gender, and again for the same seed") {
    Game game;
    CHECK(cb_get_random_name(1, 42) == cb_get_random_name(1, 42));
    CHECK(cb_get_random_name(1, 42) != cb_get_random_name(1, 43));

    game.load("gdNames = { nameA = { '欧阳' }, nameB = { '浩然' }, nameC = {} }");
    CHECK(cb_get_random_name(1) == "欧阳浩然");
    CHECK(cb_get_random_name(2) == "欧阳明"); // an empty list has a name to fall back on
}
