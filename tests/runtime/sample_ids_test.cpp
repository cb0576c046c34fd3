// Many people add to the sample's tables. If two rows have the same key, the later one wins without a
// warning.
#include "core/settings.h"
#include "core/tables.h"
#include "game.h"
#include "host/sample/changes.h"
#include "logic/activity/dominate_road.h"
#include "logic/enums.h"
#include "logic/items/item_marks.h"
#include "logic/items/item_rules.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/store.h"
#include "play.h"

#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

namespace {

using Keys = std::vector<std::string>;

// The keys that appear twice within one table of a text.
Keys duplicateKeys(const std::string& text) {
    // Holds the keys met so far in each table that is still open, the innermost last. The first
    // set is for the top level, so table names are checked as well.
    std::vector<std::set<std::string>> open(1);
    Keys twice;
    std::string word;
    // True if the last character wasn't part of a word, so that the next letter begins a new word
    // instead of extending the old one.
    bool hasEnded = false;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char letter = text[at];
        const bool isInWord =
            std::isalnum(static_cast<unsigned char>(letter)) || letter == '_' || letter == '-';
        if (text.compare(at, 2, "--") == 0) {
            // Jumps to the line break, or to the end of the text if there is none. This is tested
            // before the word characters, because the hyphen is one of them.
            at = std::min(text.find('\n', at), text.size());
        } else if (letter == '"') {
            word.clear();
            // A quoted text becomes one word, so an equals sign or a brace in it has no effect and
            // ["y"] is the same key as y. After a backslash one character is skipped, so an
            // escaped quote doesn't end the text.
            for (++at; at < text.size() && text[at] != '"'; at += text[at] == '\\' ? 2 : 1) word += text[at];
        } else if (isInWord) {
            word = hasEnded ? std::string(1, letter) : word + letter;
        } else if (letter == '{') {
            open.emplace_back();
        } else if (letter == '}') {
            // Forgets the keys of the table that ends here, so that the next row may use the same
            // ones. This relies on balanced braces.
            open.pop_back();
        } else if (letter == '=' && !open.back().insert(word).second) {
            // The last word before the equals sign is the key. Brackets and blanks in between
            // don't change it: "[7] =" gives 7.
            twice.push_back(word);
        }
        hasEnded = !isInWord;
    }
    return twice;
}

} // namespace

TEST_CASE("the sample data has no duplicate row ids and no duplicate table names") {
    // The x appears in two different tables, in quotes there is another "x =", and one [8] is in a
    // comment, so none of these count. The others are listed in the order of their second
    // appearance.
    REQUIRE(duplicateKeys(R"(a = { [7] = { x = 1 }, [8] = { x = "x = }" }, -- [8] =
                               [7] = {}, y = 1, ["y"] = 2 } a = 1)") == Keys{"7", "y", "a"});

    std::string allData;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Settings::gameFolder())) {
        if (file.path().extension() != ".lua") continue;
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        for (const std::string& key : duplicateKeys(text.str()))
            FAIL_CHECK(file.path() << " has twice: " << key);
        // These files are also checked as one text, since two of them could define the same table.
        // The line break keeps a comment at the end of one file from swallowing the start of the
        // next.
        if (file.path().parent_path().filename() == "data") allData += text.str() + "\n";
    }
    // Otherwise a wrong folder would let the test pass without a single file read.
    REQUIRE_FALSE(allData.empty());
    for (const std::string& key : duplicateKeys(allData)) FAIL_CHECK("twice among the data: " << key);
}

TEST_CASE("the maps that the client treats as the dominate road are its stages") {
    Game game;
    for (int map = MapID::zzzl1; map <= MapID::zzzl90; ++map) {
        CAPTURE(map);
        // The client treats these as missed instances and as floors of the road.
        const bool isMissedInstance = map >= 1079 && map <= 1084;
        // Numbers without a map in the sample are passed over here, but the check of the stars
        // below applies to them too.
        if (gdMaps[map] && !isMissedInstance) CHECK(gdMaps[map]["eventid"].num() == map);
        if (RoadStage::ofEvent(map).number() > clearedStages())
            CHECK(bestStars(RoadStage::ofEvent(map)) == 0);
    }
}

TEST_CASE("every look that the fashion window lists has a name") {
    Game game;
    game.reach("FashionPanel");
    for (const char* tab : {"Button_right1", "Button_right2", "Button_right3", "Button_right4"}) {
        game.tap("FashionPanel", tab);
        CHECK(std::ranges::count(columnOf(game, "FashionPanel", "PageView_left", "Label_name"), "") == 0);
    }
}

TEST_CASE("the sample's look items list their attributes for each job") {
    Game game;
    for (const int job : {1, 2, 3}) {
        // The job has to be set before the attributes are read, since they depend on it.
        gdvorlen::set_data("hero", "job", job);
        const LookAttributes clothes = g_get_model_attribute_data(50540),
                             weapon = g_get_model_attribute_data(50542);
        for (const LookAttributes& look : {clothes, weapon, g_get_title_attribute_data(50584)}) {
            CHECK(look.life.data > 0);
            // Gives the attack types 5, 7 and 9 for the jobs 1, 2 and 3.
            CHECK(look.attack.type == 3 + 2 * job);
        }
        CHECK(clothes.magicDefence.type == Combat::prop_Magical_Defense);
        CHECK(weapon.physicalDefence.type == Combat::prop_Physical_Defense);
    }
}

TEST_CASE("the bag marks a skill book of the sample that the player can use") {
    Game game;
    const ItemPtr book = game.give(50059);
    REQUIRE(g_check_skill_book_can_use(book->sid));
    // Starts without children, so the one that is counted below must be the mark.
    Node icon;
    g_add_characteristic_to_item(icon, book->idx, BagType::Bag_Type_Role);
    CHECK(icon.children().size() == 1);
}

TEST_CASE("using a scroll from the bag gives the buff that idle training looks for") {
    Game game;
    game.reach("BagMainPanel");
    game.host.answers = true;
    game.use(game.give(50125));
    game.wait(0.5);
    CHECK(HeroData::hasBuff(100025));
    // The buff of 50125 is running now. Another scroll would have to replace it, while the same
    // one wouldn't.
    CHECK(g_jyjz_isneedcover(50127));
    CHECK_FALSE(g_jyjz_isneedcover(50125));
}
