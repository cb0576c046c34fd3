/*
 * Checks the order of the start-up messages, what a reload preserves and how a module that can't
 * be found fails. The order is judged by the positions of lines among the messages that the host
 * has gathered, so these tests depend on the exact wording of each message.
 */
#include "game.h"

#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/table_text.h"

#include <algorithm>

namespace {

// Takes the first match, so a message that was logged twice counts at its earlier position.
std::size_t lineOf(const Game& game, const std::string& line) {
    const auto& lines = game.host.infos;
    const auto found = std::find(lines.begin(), lines.end(), line);
    CHECK_MESSAGE(found != lines.end(), line);
    return static_cast<std::size_t>(found - lines.begin());
}

} // namespace

TEST_CASE("the start-up loads its modules in order and logs each one") {
    Game game;
    CHECK(lineOf(game, "Success to load layout<layout>") <
          lineOf(game, "Success to load anim images cnt data"));
    CHECK(lineOf(game, "Success to load anim images cnt data") < lineOf(game, "Success to load item_data"));
    CHECK(lineOf(game, "Success to load game config data") < lineOf(game, "Success to load layout<layout>"));
}

TEST_CASE("a reload keeps the store and the open screens") {
    Game game;
    gdvorlen::set_data("scene", "scene_id", 7);
    game.role.dead = true;
    game.open("DeadPanel");
    // Without this, the start-up's messages would still be among those searched below.
    game.host.infos.clear();
    reload_client_data();
    CHECK(lineOf(game, "Success to reload item_data") > lineOf(game, "Success to reload layout<layout>"));
    CHECK(gdvorlen::get_data("scene", "scene_id") == Value(7));
    CHECK(vlscene::listener("DeadPanel"));
}

TEST_CASE("reloading a missing module is an error") {
    Game game;
    CHECK_THROWS_AS(reload_script_data("data-a/gameconf2"), TableTextError);
}
