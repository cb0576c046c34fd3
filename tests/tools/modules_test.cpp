/*
 * Tests the tools that write tables as text, split CSV files into batches, run the spreadsheet
 * export and read sprite and map files. Input files are really created in the writable folder, and
 * results are mostly compared as written text, with read and written as the two directions. The
 * export case also swaps the working folder and PATH for its duration and has to restore both.
 */
#include "console.h"
#include "core/settings.h"
#include "engine.h"
#include "utils.h"
#include "value/table_text.h"

#include <doctest/doctest.h>

namespace fs = std::filesystem;

namespace {

Value read(const std::string& text) { return readTableText("t = " + text, "test")[0].value; }

std::string written(const Value& table, const Value& weights = {}) {
    std::ostringstream text;
    output_table(table, text, "", false, weights);
    return text.str();
}

// The stream is a temporary that closes at the end of its statement, so the text is on disk before
// the path is returned. A file of the same name is overwritten.
std::string fileWith(const std::string& name, const std::string& text) {
    const std::string path = Settings::writableFolder() + name;
    std::ofstream(path) << text;
    return path;
}

} // namespace

TEST_CASE("tables are written in order of weight, and small flat ones on a single line") {
    // The text a brings its own quotes and doesn't get a second pair.
    CHECK(written(read("{ 0.5, b = true, name = 'n', a = '\"q\"', id = 1e20, [-5] = 'x\\\\ny' }")) ==
          "{id=1e+20,name=\"n\",[-5]=\"x\\ny\",a=\"q\",b=true,[1]=0.5,}\n");
    // The weight of -1 moves z to the front of the outer table only; in the inner one a still
    // comes first.
    CHECK(written(read("{ a = { a = 1, z = {} }, z = 2 }"), read("{ z = -1 }")) ==
          "{\n\tz=2,\n\ta= {\n\t\t\ta=1,\n\t\t\tz= {},\n\t\t},\n}\n");
    CHECK(std::ranges::count(written(read("{1,2,3,4,5,6,7,8,9,10,11}")), '\n') == 1);
    // Eleven entries fit on one line. With twelve, each has its own line, and the two brackets
    // make it 14.
    CHECK(std::ranges::count(written(read("{1,2,3,4,5,6,7,8,9,10,11,12}")), '\n') == 14);

    std::ostringstream call;
    // The nested table is left out of the call, and the other values follow in the order id, b, c.
    output_java_table(read("{ id = 3, a = {}, b = 'say \"x', c = false }"), call, 2, "\t");
    CHECK(call.str() == "3, \"say \\\"x\", false\t));\n");
}

TEST_CASE("awkward keys and texts are read back as they were") {
    for (const std::string text :
         {"a-b", "a.b", "1st", "", "\"", "a\",b=\"c", "two\nlines", "c:\\dir", "end\\"}) {
        Value table = Value::table();
        table.set(text, text);
        const Value back = read(written(table));
        // A quote that wasn't escaped could turn the text a",b="c into two entries, which the size
        // would reveal.
        CHECK(back.size() == 1);
        CHECK(back[text].isText(text));
    }
}

TEST_CASE("a CSV file is read in batches, and a quoted field can span several lines") {
    const std::string file = fileWith("a.csv", "head\n\"a,\nb\",,\r\nc,\"d\"\ne\n\"never closed\n");
    std::string seen;
    const auto note = [&seen](const Value& batch) { seen += written(batch); };
    handle_file(file, 2, 2, note);
    // Reading starts at row 2, past the head, in batches of two rows, so e comes alone. The line
    // break inside the quoted field is dropped, an empty field in the middle becomes 0 and one at
    // the end an empty text. The row with the unclosed quote is left out.
    CHECK(seen == written(read("{ {'a,b', 0, ''}, {'c', '\"d\"'} }")) + written(read("{ {'e'} }")));
    seen.clear();
    handle_file(file, 9, 2, note);
    // Starting beyond the last row still delivers one batch, an empty one.
    CHECK(seen == "{}\n");
}

TEST_CASE("an export passes its paths on unchanged, and reports a failure") {
    const fs::path before = fs::current_path(), here = fs::canonical(Settings::writableFolder());
    // Copied into a string, because setenv may invalidate the pointer that getenv returns.
    const std::string path = std::getenv("PATH");
    fs::current_path(here);
    // Only this folder is searched for programs now, and it has no cscript yet, so the first
    // export must fail.
    setenv("PATH", here.c_str(), 1);
    CHECK_FALSE(export_csv("a.xls", 1));

    fs::permissions(fileWith("cscript", "#!/bin/sh\nprintf '%s|' \"$@\" > tmp/seen\n[ $4 = 2 ]\n"),
                    fs::perms::owner_all);
    CHECK_FALSE(export_csv("a.xls", 1));
    CHECK(export_csv("my book; $x.xls", 2));
    CHECK(readFile("tmp/seen").value_or("") ==
          "export.vbs|" + here.string() + "/my book; $x.xls|" + here.string() + "/tmp/|2|");
    clear_csv();
    CHECK_FALSE(fs::exists("tmp"));
    setenv("PATH", path.c_str(), 1);
    fs::current_path(before);
}

TEST_CASE("if a frame or a map's point is listed twice, the later entry counts") {
    // FRAME directly followed by a quote isn't counted, so b is frame 1 and the second a is frame
    // 2.
    CHECK(written(getFrametable(fileWith("a.sprite", "FRAME \"a\" FRAME\"x\" FRAME\n\t\"b\" FRAME \"a\""))) ==
          "{a=2,b=1,}\n");

    const std::string map = "MAP_SIZE 2 1 MAP_TILES 00010000,00090000\n00020001 000A0000;00010000 ";
    const auto layer = load_points_from_physical(fileWith("a.map", map + "MAP_FLAGS 00030000"));
    REQUIRE(layer);
    // With two tiles to a row, the first and the fifth both name point 1, and the fifth, in column
    // 0 of row 2, wins. Point 9 is in column 1 of row 0.
    CHECK(layer->points == std::map<int, PhysicalLayer::Tile>{{1, {0, 2}}, {9, {1, 0}}});
    CHECK(layer->height == 1);
    // The flags have to follow the tiles; in the other order the map isn't read.
    CHECK_FALSE(load_points_from_physical(fileWith("a.map", "MAP_FLAGS " + map)));
}
