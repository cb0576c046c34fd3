/*
 * Checks how layout entries are looked up, which defaults replace missing fields, and that the
 * texts of the layout tables still fit the code that formats them. The first case writes its own
 * small table, while the others use what is in place once a Game exists.
 */
#include "logic/tables/layout_fun.h"

#include "core/system_func.h"
#include "core/tables.h"
#include "game.h"
#include "logic/notices/client_error.h"
#include "value/table_text.h"

TEST_CASE("fields missing from a layout entry have defaults") {
    const std::string text =
        "layout_part = { label = { title = { text = '你好', size = 24, r = 10, ax = 0, align = false } } }";
    // A module's table is a global named after it with "layout_" in front, so this one is found as
    // "part" below.
    globalValue("layout_part") = readTableText(text, "").front().value;

    const LayoutEntry title = get_layout_label("part", "title");
    CHECK(title.text == "你好");
    CHECK(title.size == 24);
    // Each missing channel becomes 255 by itself, and the given 10 stays. The anchor works the
    // same way: its x of 0 is a real value and is kept, while the missing y becomes 0.5.
    CHECK(title.colour == Colour{10, 255, 255});
    CHECK(title.anchor == Point{0, 0.5f});
    // An align of false counts as missing and gives the default 1.
    CHECK(title.align == 1);

    // "part" exists but lacks the entry, while "nowhere" has no table at all; both must end in the
    // same defaults.
    for (const char* module : {"part", "nowhere"}) {
        CHECK(get_layout_sprite(module, "missing").anchor == Point{0.5f, 0.5f});
        CHECK(get_layout_string(module, "missing") == "");
        CHECK(get_layout_int(module, "missing") == 0);
    }
}

TEST_CASE("the core builds a label from the layout entries that belong to its text") {
    Game game;
    const auto label = SystemFunc::getLabelTTF("guild.browse.list.rank");
    CHECK(label->text() == "排名");
    CHECK(label->fontSize() == 18);
    CHECK(label->position() == Point{40, 24});
    CHECK(SystemFunc::getSprite("data-a/ui/1.png")->picture() == "data-a/ui/1.png");
}

// Screens fill in these texts. A placeholder that an edit has lost or swapped would show nonsense to the
// player.
TEST_CASE("the layout texts have the placeholders that the screens fill in") {
    Game game;
    // Collects the conversion letters in order, skipping width and precision: "%.1f%% of %d" gives
    // "fd". After a doubled percent sign the search continues behind the second one, so it isn't
    // taken for the start of a placeholder.
    const auto placeholders = [](const std::string& text) {
        std::string found;
        for (std::size_t at = 0; (at = text.find('%', at)) != text.npos; ++at) {
            // If the text ends within a placeholder, the search finds nothing and at is limited to
            // the size. The character read there is the terminating zero, which is added to found
            // and makes the comparison fail.
            at = std::min(text.find_first_not_of(".0123456789", at + 1), text.size());
            if (text[at] != '%') found += text[at];
        }
        return found;
    };
    struct Text {
        // The letters have to match in order, so "ds" doesn't accept a text in which the number
        // and the string have changed places.
        std::string table, key, fills;
    };
    for (const auto& [table, key, fills] : std::vector<Text>{
             {"layout", "privilege_last_time", "d"},
             {"layout", "privilege_last_day_hour", "dd"},
             {"layout", "pvp_dan_progress_bar_str", "ds"},
             {"layout", "str_baowu_shengji_info", "ds"},
             {"layout", "openactivity.cell.label.dengjidesc3", "ss"},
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
        // Some tables keep their texts in a nested "str" table and others at the top level.
        CHECK(placeholders((all["str"].isTable() ? all["str"][key] : all[key]).text()) == fills);
    }
}

TEST_CASE("a refusal by the client is shown in red, and one without a text is logged as an error") {
    Game game;
    g_client_errorcode_notify("error_Qixi_Box_Has_Get");
    CHECK(game.takeNotes().size() == 1);
    g_client_errorcode_notify("error_misspelt");
    CHECK(game.takeErrors().size() == 1);
}
