/*
 * Tests the reader and writer for data files in Lua syntax, and the replacement of files on disk.
 * readTableText turns a text into a list of named values or throws a TableTextError with the file
 * and line; writeTableText goes the other way, and its output must be readable again. Some cases
 * touch the global values, which outlive a test, so they use names of their own or clear up. The
 * last case follows a file from a blocked write to loading it as globals.
 */
#include "value/global.h"
#include "value/table_text.h"

#include <doctest/doctest.h>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace {

Value read(const std::string& value) { return readTableText("x = " + value, "x.lua").at(0).value; }

// Gives the message of the error, or an empty text if reading succeeds, so a case that expects an
// error fails when there is none.
std::string errorOf(const std::string& text) {
    try {
        readTableText(text, "items.lua");
    } catch (const TableTextError& error) {
        return error.what();
    }
    return "";
}

} // namespace

TEST_CASE("numbers, texts and other single values are read correctly") {
    // The limits matter most: INT64_MIN still is a whole number, so the sign must be read together
    // with the digits, while one more than INT64_MAX becomes a real number. Sixteen hexadecimal
    // digits F fill all 64 bits and give -1. A zero with a huge exponent is still zero, and 1e-310
    // is tiny but can be represented, unlike the 1e-999 that is rejected further down.
    const std::pair<std::string, Value> cases[] = {
        {"-12", -12},
        {"9223372036854775807", INT64_MAX},
        {"-9223372036854775808", INT64_MIN},
        {"9223372036854775808", 9223372036854775808.0},
        {"0x1F", 31},
        {"-0x1e", -30},
        {"0xFFFFFFFFFFFFFFFF", -1},
        {"0e999", 0.0},
        {"1e-310", 1e-310},
        {"0.5", 0.5},
        {"-.5", -0.5},
        {"1.5e+20", 1.5e20},
        {"true", true},
        {"nil", {}},
        {R"("a\"b\\c\n\r\t\065\'")", "a\"b\\c\n\r\tA'"},
        {R"('say "hi" -- not a comment')", "say \"hi\" -- not a comment"},
    };
    for (const auto& [text, value] : cases) {
        CAPTURE(text);
        CHECK(read(text) == value);
        // The kind of number is compared as well: 0e999 has to come back as a real number and not
        // as a whole 0.
        CHECK(read(text).isReal() == value.isReal());
    }
}

TEST_CASE("a data file is read with every syntax that it can use") {
    // Combines a byte order mark, both kinds of line ends, comments, commas and semicolons as
    // separators, and all ways to write a key.
    const auto values = readTableText("\xEF\xBB\xBF-- items\r\n"
                                      "gdItems = init_table_safely(gdItems)\n"
                                      "gdItems = {\n"
                                      "  [101] = { icon = \"a.png\", [\"drop rate\"] = 0.25, },\n"
                                      "  --[[ [102] = { icon = \"old\" },\n ]]\n"
                                      "  [1.0] = 'first'; ['1'] = 'text one',\n"
                                      "  nested = {{1, 2}, {3, nil, 4}}\n"
                                      "};\n"
                                      "version = 160 -- the end",
                                      "items.lua");
    // The line with init_table_safely and the assignment after it have the same name and give one
    // value, not two.
    REQUIRE(values.size() == 2);
    const Value& items = values[0].value;
    CHECK(values[0].name == "gdItems");
    // Entry 102 is inside a comment and doesn't count. The key 1.0 becomes the whole number 1,
    // which is a different key from the text '1'.
    CHECK(items.size() == 4);
    CHECK(items[101]["icon"].text() == "a.png");
    CHECK(items[101]["drop rate"].real() == 0.25);
    CHECK(items[1].text() == "first");
    CHECK(items["1"].text() == "text one");
    CHECK(items["nested"].length() == 2);
    // The nil takes up the second place, so 4 is found at 3.
    CHECK(items["nested"][2][3].num() == 4);
    CHECK(values[1].value.num() == 160);
}

TEST_CASE("a syntax error names its file and line") {
    const std::pair<std::string, std::string> cases[] = {
        {"x = {\n  a = 1\n  b = 2\n}", "items.lua:3: expected '}'"},
        {"x = {\n  a = \"open\n}", "items.lua:2: this text has no closing quote"},
        {"x = {1,", "items.lua:1: expected a value"},
        {"\nx = os.exit()", "items.lua:2: expected a value"},
        {"x = {[0.5] = 1}", "items.lua:1: a key is a whole number or a text"},
        {"x = 12abc", "items.lua:1: not a number"},
        {"x = -inf", "items.lua:1: not a number"},
        {"x = 1e999", "items.lua:1: not a number"},
        {"x = 1e-999", "items.lua:1: not a number"},
        {"x = 0x1.8", "items.lua:1: a hexadecimal number is a whole one of 64 bits"},
        {"x = 0x10000000000000000", "items.lua:1: a hexadecimal number is a whole one of 64 bits"},
        {"x = \"\\300\"", "items.lua:1: no byte has this number"},
        {"x = \"\\q\"", "items.lua:1: unknown escape"},
        {"x = --[[ ...", "items.lua:1: this comment has no end"},
        {"x = " + std::string(100000, '{'), "items.lua:1: too many tables within tables"},
    };
    for (const auto& [text, error] : cases) {
        // Cut short, because the last text is 100000 characters long.
        CAPTURE(text.substr(0, 40));
        CHECK(errorOf(text) == error);
    }
}

TEST_CASE("whether texts need decoding is decided for the whole file") {
    const auto texts = [](const std::string& list) {
        // Returns the number of bytes instead of decoding, so the result shows which texts were
        // passed to it and how long they were.
        const Decode decode = [](std::string_view bytes) { return std::to_string(bytes.size()) + " bytes"; };
        std::string all;
        for (const Value& text : readTableText("x = {" + list + "}", "x.lua", decode).at(0).value.list())
            all += text.text() + "|";
        return all;
    };
    CHECK(texts("'宝', 'plain'") == "宝|plain|");
    // The file itself is valid UTF-8, so its first text stays. Bytes written as escapes are judged
    // on their own, and these four aren't valid UTF-8.
    CHECK(texts("'宝', '\\212\\170\\177\\166'") == "宝|4 bytes|");
    // The first text is 战士 in GBK, and also valid UTF-8. The second ends in a backslash, which saved files
    // escape.
    CHECK(texts("'\xD5\xBD\xCA\xBF', 'plain', '\xD4\\\\'") == "4 bytes|plain|2 bytes|");
}

TEST_CASE("init_table_safely keeps the contents of an existing table") {
    const auto made = [](const char* text) { return readTableText(text, "x.lua").at(0).value; };
    // A value set earlier in the same text is found first. If it isn't a table, as with the 7
    // below, a new table takes its place.
    CHECK(made("kept = { 7 } kept = init_table_safely(kept)")[1] == Value(7));
    CHECK(made("kept = 7 kept = init_table_safely(kept)").isTable());
    // Here the text doesn't set the name itself, so the contents have to come from the global
    // value.
    globalValue("kept") = made("x = { 8 }");
    CHECK(made("kept = init_table_safely(kept)")[1] == Value(8));
    // Globals outlive the test case, so the value is cleared for those that follow.
    globalValue("kept") = {};
}

TEST_CASE("a saved table is written in key order and reads back unchanged") {
    Value role = Value::table();
    role.set("name", "say \"hi\"\\\r\n张三");
    // The dot can't be part of a plain name and is written as an underscore, so this key comes
    // back as a_b.
    role.set("a.b", 0.5);
    role.set(7, Value::table());
    Value saved = Value::table();
    saved.set("roles", Value::table());
    // This key is 2 to the power of 53 plus 1, which a double can't hold; it would come back
    // changed if keys went through real numbers.
    saved["roles"].set(9007199254740993, role);
    saved.set("on", true);
    saved.set("big", 1e300);
    saved.set("third", 1.0 / 3);
    saved.set("2 words", -100);
    saved.set(10, 1.0);
    saved.set(2, "two");

    const std::string text = writeTableText("userData", saved);
    // Whole keys come first in numeric order, 2 before 10, followed by the texts in alphabetical
    // order. The real number 1.0 is written as 1, and a third gets 17 digits, enough to restore it
    // exactly.
    CHECK(text == "userData = init_table_safely(userData)\n"
                  "userData = {\n"
                  "\t[2] = \"two\",\n"
                  "\t[10] = 1,\n"
                  "\t[\"2 words\"] = -100,\n"
                  "\tbig = 1e+300,\n"
                  "\ton = true,\n"
                  "\troles = {\n"
                  "\t\t[9007199254740993] = {\n"
                  "\t\t\t[7] = {\n"
                  "\t\t\t},\n"
                  "\t\t\ta_b = 0.5,\n"
                  "\t\t\tname = \"say \\\"hi\\\"\\\\\\r\\n张三\",\n"
                  "\t\t},\n"
                  "\t},\n"
                  "\tthird = 0.33333333333333331,\n"
                  "}\n");
    const auto back = readTableText(text, "userData.lua");
    REQUIRE(back.size() == 1);
    // Compares the two written texts instead of the values, which differ in the renamed key.
    CHECK(writeTableText("userData", back[0].value) == text);
    CHECK(back[0].value["third"].real() == 1.0 / 3);

    // Writing nil still produces a table, so the file can be read like any other.
    const auto empty = readTableText(writeTableText("userData", {}), "userData.lua");
    CHECK(empty.at(0).value.isTable());

    // The table now contains itself. Writing it must end with an error instead of descending
    // forever.
    saved.set("self", saved);
    CHECK_THROWS_AS(writeTableText("userData", saved), TableTextError);
    saved.set("self", {}); // otherwise it would contain itself and never be freed
}

TEST_CASE("a file that cannot be replaced stays as it was") {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / "vorlen_safe_file";
    // Leftovers of an interrupted run would otherwise decide the result.
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder / "userData.lua.new"); // blocks the name of the temporary file
    const std::string path = folder / "userData.lua";
    // Opens the file anew on each call, so it sees what is on disk at that moment.
    const auto content = [&] { return (std::stringstream() << std::ifstream(path).rdbuf()).str(); };
    std::ofstream(path) << "saved = 1";

    // The new text goes to the temporary name first. As that fails, the old file hasn't been
    // touched yet.
    CHECK_FALSE(writeFileSafely(path, "saved = 2"));
    CHECK(content() == "saved = 1");
    // The blocking folder is empty, so a plain remove is enough.
    std::filesystem::remove(folder / "userData.lua.new");
    CHECK(writeFileSafely(path, "saved = 2"));
    CHECK(content() == "saved = 2");

    // Loading makes the assignments of the file available by name. A name that was never set gives
    // a null pointer from findGlobal.
    loadGlobals(path);
    CHECK(globalValue("saved").num() == 2);
    CHECK(findGlobal("gdMisspelt") == nullptr);
    std::filesystem::remove_all(folder);
}
