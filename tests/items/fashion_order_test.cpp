/*
 * Sorts special-weapon looks loaded from small tables, then checks that old places still lead to
 * the new order and to the right ids.
 */
#include "game.h"
#include "logic/items/fashion_order.h"

TEST_CASE("looks of special weapons are sorted by their order, and can still be found by their old place") {
    Game game;
    game.load("gdItems = { [11] = { order = 1503 }, [21] = { order = 1501 } }"
              "gdSpecialWeaponModel = { { { 11, 12 }, { 21 } } }");
    g_fashion_model_data_clear_and_order();
    // Old place 2 holds item 21, whose order 1501 precedes 1503.
    CHECK(gdFashionModelNewOrder->begin()->second.oldtag == 2);
    CHECK(g_fashion_model_oldtag_to_order(1) == 2);
    CHECK(g_fashion_model_oldtag_to_order(3) == std::nullopt);
    CHECK(g_fashion_model_id_by_oldtag(1, 2) == 12);
    CHECK(g_fashion_model_id_by_oldtag(2, 2) == -1); // only for men
    CHECK(g_fashion_model_id_by_oldtag(9, 1) == -1);
}
