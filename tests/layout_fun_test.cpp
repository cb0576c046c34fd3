/*
 * Checks how layout tables become labels, sprites, strings and numbers, first with small tables
 * written in the test and then with the game's own files. The first two cases put a table into the
 * globals and read it back through the getters. The last one loads the layout folder and compares
 * the placeholders in chosen texts, in order, with the values that are to fill them. The globals
 * are shared, so a table set by one case is still there for the next unless something replaces it.
 */
#include "core/system_func.h"
#include "core/settings.h"
#include "logic/layout_fun.h"
#include "value/global.h"
#include "value/table_text.h"
#include "value/text.h"

#include <doctest/doctest.h>
#include <filesystem>

namespace {

void loadLayouts() {
    for (const auto& file : std::filesystem::directory_iterator(Settings::gameFolder() + "/layout"))
        loadGlobals(file.path());
}

// Replaces a global table of the same name as a whole, so keys from an earlier load don't mix with
// the new ones.
void loadTable(const std::string& text) {
    for (const NamedValue& table : readTableText(text, "test")) globalValue(table.name) = table.value;
}

} // namespace

TEST_CASE("what a layout entry leaves out has its default") {
    loadTable(
        "layout_part = { label = { title = { text = '你好', size = 24, r = 10, ax = 0, stroke = false } },"
        " int = { zero = 0 }, str = { off = false } }");

    // Only red is given, so green and blue become 255; only ax is given, so the anchor's y becomes
    // 0.5.
    const LayoutEntry title = get_layout_label("part", "title");
    CHECK(title.text == "你好");
    CHECK(title.size == 24);
    CHECK(title.colour == Colour{10, 255, 255});
    CHECK(title.anchor == Point{0, 0.5f});
    CHECK(title.align == 1);

    // A module without any table must behave like one that merely lacks the entry. In "part" the
    // string is false, which has to read as empty text.
    for (const char* module : {"part", "nowhere"}) {
        CHECK(get_layout_sprite(module, "missing").anchor == Point{0.5f, 0.5f});
        CHECK(get_layout_string(module, "off") == "");
        CHECK(get_layout_int(module, "zero") == 0);
    }
}

TEST_CASE("the core builds a label from the keys around its text") {
    // The text's own key is the stem, and size and position hang on it as suffixes. No y is given,
    // so the label lies at 40, 0.
    loadTable("layout = { ['a.title'] = '排名', ['a.title.size'] = 18, ['a.title.x'] = 40 }");
    const auto label = SystemFunc::getLabelTTF("a.title");
    CHECK(label->text() == "排名");
    CHECK(label->fontSize() == 18);
    CHECK(label->position() == Point{40, 0});
    CHECK(SystemFunc::getSprite("data-a/ui/1.png")->picture() == "data-a/ui/1.png");
}

// Screens fill these texts: a placeholder lost or swapped in an edit would show the player nonsense.
TEST_CASE("the game's layout tables load, and their texts take what screens fill in") {
    loadLayouts();
    // Reduces a text to its placeholder letters, so "%d级%%%s" gives "ds" and "%.1f" gives "f".
    const auto placeholders = [](const std::string& text) {
        std::string found;
        // Stepping by two passes over both signs of "%%", so the second one isn't taken for the
        // start of a placeholder.
        for (std::size_t at = 0; (at = text.find('%', at)) != text.npos; at += 2)
            if (text.substr(at, 2) != "%%") found += text[text.find_first_of("dsf", at)];
        return found;
    };
    struct Text {
        std::string table, key, fills;
    };
    // The order of the letters matters as much as their number: "ds" takes a number and then a
    // string, "sd" the reverse.
    for (const auto& [table, key, fills] : std::vector<Text>{
             {"layout", "privilege_last_time", "d"},
             {"layout", "privilege_last_day_hour", "dd"},
             {"layout", "pvp_dan_progress_bar_str", "ds"},
             {"layout", "str_baowu_shengji_info", "ds"},
             {"layout", "openactivity.cell.label.dengjidesc3", "dd"},
             {"layout", "longzuxunbao_jifenduihuan_shizhuang_xianshi", "d"},
             {"layout_errorcode", "error_lvlopenfunction", "d"},
             {"layout_errorcode", "error_rebornopenfunction", "dd"},
             {"layout_common", "rebornAndLvl", "dd"},
             {"layout_common", "text12", "dd"},
             {"layout_common", "text14", "dd"},
             {"layout_common", "marryTime", "ddd"},
             {"layout_common", "VIPdescripition", "d"},
             {"layout_common", "QMHBDescription", "d"},
             {"layout_guide", "guide_function_getreborn", "dd"},
             {"layout_pet", "petInfoSpeed", "f"},
             {"layout_pet", "petEvolutionText2", "d"},
             {"layout_pet", "xilianConsumeLower", "d"},
             {"layout_red_envelop", "myget_str", "sd"},
             {"layout_team", "teamNearLvlStr", "dd"},
             {"layout_vip", "recharge1", "d"},
         }) {
        CAPTURE(key);
        const Value& all = globalValue(table);
        // Some tables keep their texts in an inner table "str", others directly at the top.
        CHECK(placeholders((all["str"].isTable() ? all["str"][key] : all[key]).text()) == fills);
    }
}
