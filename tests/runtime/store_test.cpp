/*
 * Exercises the script data store and its saving to and loading from Lua files. Values are written
 * and read under a module name, directly or in rows of a table, and startAll gives each test an
 * empty store to begin with. The last test passes one file through several states, so its steps
 * depend on what the previous ones left in the store.
 */
#include "logic/runtime/store.h"
#include "value/run.h"

#include <doctest/doctest.h>
#include <filesystem>
#include <fstream>

using namespace gdvorlen;

TEST_CASE("a stored value is found by either spelling of its key, and empty writes don't erase it") {
    RunBase::startAll();
    set_data("scene", "a.b", 5);
    // False counts as an empty write, just as nothing does on the next line, so the 5 survives
    // both.
    set_data("scene", "a_b", false);
    set_data("scene", "a.b", {});
    CHECK(get_data("scene", "a_b") == 5);

    set_sub_data("activity", "world.prop", "row.1", "key.x", "text");
    CHECK(get_sub_data("activity", "world_prop", "row_1", "key_x") == "text");
    CHECK(get_sub_data_type("activity", "world.prop", "row.1", "key.x") == 1);
    CHECK(get_sub_size("activity", "world.prop") == 1);
    clear_sub_data("activity", "world.prop", "row.1");
    CHECK(get_sub_size("activity", "world_prop") == 0);
}

TEST_CASE("row ids are listed with numbers first, then texts") {
    RunBase::startAll();
    // Numbers are ordered by value, so 2 comes before 10. The text "1" isn't taken for a number
    // and follows them.
    for (const Key& row : {Key(10), Key("b"), Key(2), Key("a"), Key("1")})
        set_sub_data("rank", "rows", row, "name", "x");
    CHECK(get_sub_id_vector("rank", "rows") == "2|10|1|a|b|");
}

TEST_CASE("a saved module loads unchanged, and a broken file changes nothing") {
    RunBase::startAll();
    const std::string path = std::filesystem::temp_directory_path() / "store_test.lua";
    const std::int64_t role = 9007199254740993; // a double can't represent it exactly
    set_sub_data("userData", "roles", role, "words", "\"你好\"\r\n\\");
    set_data("userData", "part", 0.1);
    REQUIRE(save_module("userData", path));

    RunBase::startAll();
    CHECK(get_size("userData") == 0);
    REQUIRE(load_module("userData", path));
    CHECK(get_sub_data("userData", "roles", role, "words") == "\"你好\"\r\n\\");
    // This neighbouring id is what the role's id would be rounded to as a double, so a value found
    // here would mean that two roles share a row.
    CHECK(get_sub_data("userData", "roles", role - 1, "words").isNothing());
    CHECK(get_data("userData", "part") == 0.1);

    // The two bytes are one GBK character, which has to arrive in the store as UTF-8.
    std::ofstream(path) << "userData = {\n\twords = \"\xC4\xE3\",\n}\n"; // in GBK
    REQUIRE(load_module("userData", path));
    CHECK(get_data("userData", "words") == "你");

    // The first text is cut off after a complete field, so a loader can't store fields as it reads
    // them. The others refer to gdvorlen itself, as the module, inside it or in its own place.
    for (const char* damaged :
         {"userData = {\n\tpart = 3,\n\twords = \"cut o", "userData = init_table_safely(gdvorlen)",
          "userData = { all = init_table_safely(gdvorlen) }",
          "gdvorlen = init_table_safely(gdvorlen) userData = init_table_safely(gdvorlen)"}) {
        CAPTURE(damaged);
        std::ofstream(path) << damaged;
        CHECK_FALSE(load_module("userData", path));
        CHECK(get_data("userData", "words") == "你");
        // Saving has to work after each refusal, which also rules out a store that contains itself
        // and could never be written to the end.
        CHECK_NOTHROW(save_module("userData", path));
    }
    std::filesystem::remove(path);
    CHECK_FALSE(load_module("userData", path));
}
