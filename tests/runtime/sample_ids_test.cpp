// The sample's tables have many authors, and of two rows with one key the later silently wins.
#include "core/settings.h"
#include "core/tables.h"
#include "game.h"
#include "logic/activity/dominate_road.h"

#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>

namespace {

using Keys = std::vector<std::string>;

// The keys that stand twice in one table of a text.
Keys keysTwice(const std::string& text) {
    std::vector<std::set<std::string>> open(1);
    Keys twice;
    std::string word;
    bool hasEnded = false;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char letter = text[at];
        const bool isInWord =
            std::isalnum(static_cast<unsigned char>(letter)) || letter == '_' || letter == '-';
        if (text.compare(at, 2, "--") == 0) {
            at = std::min(text.find('\n', at), text.size());
        } else if (letter == '"') {
            word.clear();
            for (++at; at < text.size() && text[at] != '"'; at += text[at] == '\\' ? 2 : 1) word += text[at];
        } else if (isInWord) {
            word = hasEnded ? std::string(1, letter) : word + letter;
        } else if (letter == '{') {
            open.emplace_back();
        } else if (letter == '}') {
            open.pop_back();
        } else if (letter == '=' && !open.back().insert(word).second) {
            twice.push_back(word);
        }
        hasEnded = !isInWord;
    }
    return twice;
}

} // namespace

TEST_CASE("no two rows of the sample have one id, and no two of its tables one name") {
    REQUIRE(keysTwice(R"(a = { [7] = { x = 1 }, [8] = { x = "x = }" }, -- [8] =
                               [7] = {}, y = 1, ["y"] = 2 } a = 1)") == Keys{"7", "y", "a"});

    std::string allData;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Settings::gameFolder())) {
        if (file.path().extension() != ".lua") continue;
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        for (const std::string& key : keysTwice(text.str())) FAIL_CHECK(file.path() << " has twice: " << key);
        if (file.path().parent_path().filename() == "data") allData += text.str() + "\n";
    }
    REQUIRE_FALSE(allData.empty());
    for (const std::string& key : keysTwice(allData)) FAIL_CHECK("twice among the data: " << key);
}

TEST_CASE("the maps that the client takes for the dominate road are its stages") {
    Game game;
    for (int map = MapID::zzzl1; map <= MapID::zzzl90; ++map) {
        CAPTURE(map);
        const bool isMissedInstance = map >= 1079 && map <= 1084; // the client gives these to both
        if (gdMaps[map] && !isMissedInstance) CHECK(gdMaps[map]["eventid"].num() == map);
        if (RoadStage::ofEvent(map).number() > clearedStages())
            CHECK(bestStars(RoadStage::ofEvent(map)) == 0);
    }
}
