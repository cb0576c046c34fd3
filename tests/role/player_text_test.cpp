/*
 * Checks the masking of forbidden words, the drawing of random names and the rule for account
 * names.
 */
#include "game.h"
#include "logic/role/player_text.h"
#include "value/random.h"

TEST_CASE("every forbidden word is masked, a star for each character") {
    // The words are plain text, so '%d+.' matches only itself and not "12.", and the empty word
    // matches nothing. In "外挂机" two words share a character, and all three characters must be
    // masked.
    const Rows words("gdFilter", "'外挂', '', 'gm', '挂机', '外挂', '%d+.'");
    const struct {
        const char *text, *masked;
    } cases[] = {
        {"大家好", "大家好"},
        {"gm卖外挂，外挂！", "**卖**，**！"},
        {"外挂机", "***"}, // forbidden words that overlap
        {"共12.只%d+.", "共12.只****"},
        {"", ""},
    };
    for (const auto& sample : cases) {
        const PermittedText result = g_get_string_permit(sample.text);
        CHECK(result.text == sample.masked);
        CHECK(result.permitted == (result.text == sample.text));
    }
}

TEST_CASE("drawing a random name doesn't change other random results") {
    Game game;
    // Restarts the random numbers from the same seed, so the two results differ if drawing a name
    // uses up or reseeds the shared sequence.
    const auto drawn = [](bool named) {
        seedRandom(7);
        if (named) cb_get_random_name(1, 42);
        return randomBetween(1, 1000000);
    };
    CHECK(drawn(true) == drawn(false));
    CHECK(cb_get_random_name(1, 42) == cb_get_random_name(1, 42));
    CHECK(cb_get_random_name(1, 42) != cb_get_random_name(1, 43));

    game.load("gdNames = { nameA = { '欧阳' }, nameB = { '浩然' }, nameC = {} }");
    CHECK(cb_get_random_name(1) == "欧阳浩然");
    CHECK(cb_get_random_name(2) == "欧阳明"); // an empty list has a fallback
}

TEST_CASE("an account name can contain only letters, digits and five special characters") {
    for (const char* name : {"a", "Wang.01%+-@"}) CHECK(g_check_username(name));
    for (const char* name : {"", "wang wu", "wang_wu", "王五"}) CHECK_FALSE(g_check_username(name));
}
