/*
 * Tests the helpers that screens share: delayed closing, filling lists, time texts, countdowns,
 * attribute lines, stars and small animations. Where a helper needs a screen, the tests mostly use
 * Bare, which has just one button, so that no real window's behaviour interferes. Time passes only
 * when a test steps the stage or the game, which lets it look at the state in the middle of an
 * animation or a fill. The last test goes through real screens and checks their clocks after a
 * long pause.
 */
#include "core/common_func.h"
#include "core/tables.h"
#include "game.h"
#include "logic/role/hero_data.h"
#include "logic/text/colour.h"
#include "screens/parts/attributes.h"
#include "screens/parts/close_soon.h"
#include "screens/parts/count_down.h"
#include "screens/parts/fill_list.h"
#include "screens/parts/motion.h"
#include "screens/parts/needs.h"
#include "screens/parts/numbered.h"
#include "screens/parts/stars.h"
#include "screens/parts/ways_to_get.h"

namespace {

const ScreenInfo bare{"Bare", "Bare", ""};

// A screen with a single button, which doesn't belong to the game.
class Bare final : public Screen {
public:
    Bare() : Screen(OpenArgs{bare}) {
        backdrop();
        button.setSize({100, 50});
        button.setPosition({500, 300});
    }

    // Initialised after the Screen base, which provides the layout, and before the constructor's
    // body, which sets the button's size and place.
    Button& button = layout().add<Button>();
};

Bare& openBare(Game& game) { return static_cast<Bare&>(*game.attach(std::make_unique<Bare>())); }

// The time that a label shows, in seconds: "休息中:19秒" or "剩余时间:00:12:34".
std::int64_t secondsIn(const std::string& text) {
    std::int64_t seconds = 0, part = 0;
    for (const char letter : text) {
        if (letter >= '0' && letter <= '9') part = 10 * part + letter - '0';
        // Each colon turns what was read so far into the next smaller unit: 00:12:34 gives 0, then
        // 60 * 12 = 720, then 754. A colon after the label's words only multiplies zero.
        if (letter == ':') seconds = 60 * (seconds + std::exchange(part, 0));
    }
    return seconds + part;
}

// Both ends are included, and the names follow the same pattern that numbered uses to find the
// nodes again.
template <class T> void addNumbered(Node& to, const char* names, int first, int last) {
    for (int i = first; i <= last; ++i) to.add<T>().setName(format(names, i));
}

} // namespace

TEST_CASE("a screen that is about to close swallows further taps") {
    Game game;
    Bare& screen = openBare(game);
    // Tells whether the screen still exists. Once it has closed, the reference to it must not be
    // used, so the checks at the end read only this and the counters.
    const NodeRef<> open(screen);
    int given = 0, closed = 0;
    screen.button.onTap([&] {
        ++given;
        closeSoon(screen, [&] { ++closed; });
    });
    game.tap(screen.button);
    game.wait(0.1);
    // The screen is still there 0.1 seconds after the first tap, but neither this tap nor the one
    // outside may reach anything.
    game.tap(screen.button);
    game.tapOutside();
    CHECK(bool(open));
    CHECK(game.host.stage.widgetAt({3, 3}) == screen.seek("commonLayer"));
    game.wait(0.15);
    CHECK_FALSE(bool(open));
    CHECK(given == 1);
    CHECK(closed == 1);
}

TEST_CASE("a list is filled one row per frame, and a new fill cancels the old one") {
    Game game;
    auto& list = openBare(game).add<ListView>(Size{100, 100});
    list.setModel(std::make_unique<Panel>(Size{100, 20}));
    std::vector<int> filled;
    int done = 0;
    // The old fill records negative numbers and adds 10 at its end, so any trace of it can be told
    // from the new fill, which records positive numbers and adds 1.
    fillList(
        list, 9, [&](Widget&, int number) { filled.push_back(-number); }, [&] { done += 10; });
    // Two frames let the old fill add two rows, however long each frame is. The new fill has to
    // remove them, or the list would end with five rows.
    game.host.stage.step(1);
    game.host.stage.step(0.01);
    fillList(
        list, 3, [&](Widget&, int number) { filled.push_back(number); }, [&] { ++done; });
    game.wait(1);
    CHECK(filled == std::vector{-1, -2, 1, 2, 3});
    CHECK(list.items().size() == 3);
    CHECK(done == 1);
}

TEST_CASE("times and dates are formatted for the player") {
    Game game;
    CHECK(clockText(3725) == "01:02:05");
    // Hours don't wrap at a day: 360000 seconds are 100 hours.
    CHECK(clockText(360000) == "100:00:00");
    CHECK(clockText(-1) == "00:00:00");
    CHECK(minutesText(3725) == "62:05");
    // 16:05 in UTC, which is already past midnight in China.
    constexpr std::int64_t newYearsEveInUtc = 1704038700;
    CHECK(stampText(newYearsEveInUtc) == "2024-01-01 00:05");
    CHECK(dateTimeText(newYearsEveInUtc) == "2024年1月1日0时5分0秒");
    CHECK(localTime(newYearsEveInUtc).weekday == 1);
    // Dates out of range are held at the first day of year 1 or the last day of 9999.
    CHECK(stampText(INT64_MIN) == "1-01-01 00:00");
    CHECK(dates(std::int64_t{1} << 50, INT64_MAX) == "9999年12月31日-9999年12月31日23时59分59秒");
    CHECK(CommonFunc::getFormatTime(INT64_MAX) == "12-31 23:59");
    CHECK(daysLeft(INT64_MAX) == "106751991167300天15小时30分7秒");
    // A negative span reads the same as zero, even at the lowest possible value.
    for (const auto span : {clockText, minutesText, daysLeft, hoursLeft}) CHECK(span(INT64_MIN) == span(0));
}

TEST_CASE("a new countdown on a label replaces the old one, and reports its end once") {
    Game game;
    auto& label = openBare(game).add<Label>();
    int over = 0;
    countDown(label, until(CommonFunc::getWorldTime() + 100));
    countDown(label, until(CommonFunc::getWorldTime() + 3), clockText, [&] { ++over; });
    CHECK(label.text() == "00:00:03");
    // Well past the end of the second countdown. If the first one still ran, it would write about
    // 94 seconds over the zero.
    game.wait(6);
    CHECK(label.text() == "00:00:00");
    CHECK(over == 1);
}

TEST_CASE("having exactly the required amount counts as enough") {
    Game game;
    CHECK(needRun(5, 5) == TextRun{"5/5", g_get_color("g")});
    CHECK(needRun(4, 5) == TextRun{"4/5", g_get_color("r")});
}

TEST_CASE("attribute lines follow the player's job and show a value, a range or a percentage") {
    Game game;
    game.load(R"(gdAttrRangeName = { "攻击", "暴击" }  gdAttrIsPercent = { [2] = true })");
    // For job 1, the row for job 2 is left out, and the row for job 0 appears only with
    // withCommon. A row with min and max shows a range even if its data is 0. Type 2 is a
    // percentage stored in hundredths, so 150 reads 1.5%, or 150 with asStored.
    const Rows levels("gdAttrRangeNameAbbr", R"([900] = {
        { job = 1, type = 1, min = 3, max = 8 }, { job = 2, type = 1, data = 7 },
        { job = 1, type = 1, data = 0, min = 0, max = 4 }, { job = 0, type = 1, data = 9 },
        { job = 1, type = 2, data = 150 }, { job = 1, type = 2, data = 200 } })");
    const auto lines = [](AttributeStyle style = {}) {
        return attributeLines(gdAttrRangeNameAbbr[900], 1, style);
    };
    CHECK(plainText(attributeRuns(lines())) == "攻击：3-8\n攻击：0-4\n暴击：1.5%\n暴击：2%");
    CHECK(plainText(attributeRuns(lines({.asStored = true, .withCommon = true}))) ==
          "攻击：3-8\n攻击：0-4\n攻击：9\n暴击：150\n暴击：200");

    Node root;
    // The numbers start at 11 to show that the first line goes to the label given by first, not to
    // number 1.
    addNumbered<Label>(root, "name%d", 11, 12);
    addNumbered<Panel>(root, "row%d", 11, 12);
    for (const char* row : {"row11", "row12"}) root.seek(row)->add<Label>().setName("value");
    const AttributeLabels labels{
        .name = "name%d", .value = "row%d/value", .first = 11, .shownWith = {"row%d"}};
    showAttributes(root, labels, lines());
    CHECK(numbered<Label>(root, labels.value, 12)->text() == "0-4");
    // With a single line left, the second set of labels has nothing to show: its name is emptied
    // and its row hidden.
    showAttributes(root, labels, atMax({lines()[0]}));
    CHECK(numbered<Label>(root, labels.value, 11)->text() == "MAX");
    CHECK(numbered<Label>(root, labels.name, 12)->text().empty());
    CHECK_FALSE(root.seek("row12")->isVisible());
}

TEST_CASE("a way to get more items requires its level, and is listed only while it is available") {
    Game game;
    Bare& screen = openBare(game);
    // The first way is never available, so the only cell listed is the second way, which needs
    // level 69.
    offerWays(screen.button, screen,
              {{"商店", 0, goToNpc(1), [] { return false; }}, {"材料副本", 69, goToNpc(11130)}});
    game.tap(screen.button);
    // The level is changed while the panel is open, so it has to be read at the tap. The refused
    // tap leaves the panel open for the next try.
    HeroData::setLevel(68);
    game.tap("ApproachPanel", "Buttoncell");
    CHECK(game.takeNotes() == std::vector<std::string>{"等级不足！"});
    CHECK_FALSE(game.called("teleportToNpc 11130"));
    HeroData::setLevel(69);
    game.tap("ApproachPanel", "Buttoncell");
    CHECK(game.called("teleportToNpc 11130"));
}

TEST_CASE("ten stars in three colours show the levels below 30") {
    Game game;
    Node root;
    addNumbered<Image>(root, "star%d", 1, 10);
    // Turns each star's picture into a digit, so that a whole row can be compared as a string. An
    // unexpected picture makes at throw, which fails the test.
    const std::map<std::string, char> marks = {{"img_item_star_sel.png", '0'},
                                               {"img_item_star.png", '1'},
                                               {"img_item_star2.png", '2'},
                                               {"img_item_star3.png", '3'}};
    // Each group of ten levels recolours the stars from the first one on: 11 gives one star of the
    // second colour and nine of the first. At 30 no star is visible.
    const std::pair<int, std::string> cases[] = {{0, "0000000000"}, {10, "1111111111"}, {11, "2111111111"},
                                                 {30, ""},          {20, "2222222222"}, {29, "3333333332"}};
    for (const auto& [level, wanted] : cases) {
        showStarsOfLevel(root, "star%d", level);
        std::string shown;
        for (int i = 1; auto* star = numbered<Image>(root, "star%d", i); ++i)
            if (star->isVisible()) shown += marks.at(star->picture());
        CHECK(shown == wanted);
    }
}

TEST_CASE("a pressed button grows, and returns to its size however the touch ends") {
    Game game;
    Button& button = openBare(game).button;
    // A scale other than 1 shows that the growth is relative, 0.5 * 1.1 = 0.55, and that the
    // button returns to its own scale.
    button.setScale(0.5f);
    growWhenPressed(button);
    for (const TouchPhase end : {TouchPhase::Ended, TouchPhase::Cancelled}) {
        game.host.stage.touch(TouchPhase::Began, button.toWorld({50, 25}));
        CHECK(button.scale().x == doctest::Approx(0.55));
        game.host.stage.touch(end, {0, 0});
        CHECK(button.scale().x == 0.5f);
    }
}

TEST_CASE("a window's opening animation grows from its centre, whatever its anchor") {
    Game game;
    auto& window = openBare(game).add<Panel>(Size{400, 200});
    // With the anchor in a corner, scaling alone would move the centre, so popIn also has to
    // correct the position.
    window.setAnchor({0, 0});
    const Point middle = window.toWorld({200, 100});
    popIn(window);
    // The first step stops partway and the second goes beyond the end, so the centre is checked
    // both during the growth and after it.
    for (const double seconds : {0.05, popInSeconds}) {
        CHECK(window.scale().x < 1);
        game.host.stage.step(seconds);
        CHECK(window.toWorld({200, 100}).x == doctest::Approx(middle.x));
    }
    CHECK(window.scale().x == doctest::Approx(1));
}

TEST_CASE("starting a picture's floating animation twice doesn't double its movement") {
    Game game;
    Button& picture = openBare(game).button;
    floatUpAndDown(picture);
    floatUpAndDown(picture);
    // Each step of 2 seconds ends at a turning point, 15 above the start or back at it. Two
    // animations at once would add up their movements.
    for (const float y : {315, 300, 315}) {
        game.host.stage.step(2);
        CHECK(picture.position().y == doctest::Approx(y));
    }
}

TEST_CASE("labels that count seconds are right again as soon as the player is back in the app") {
    constexpr std::int64_t away = 6;
    struct Case {
        const char *screen, *label;
        // Is -1 for a label that counts down and 1 for one that counts up, which makes the passed
        // time positive for both.
        int direction;
        // The button that starts the count, or null if it runs without a tap.
        const char* start = nullptr;
    };
    for (const auto& [screen, label, direction, start] :
         {Case{"WarSoulConfirmPanel", "AtlasLabel_36", -1},
          {"ZhanhunTrainPanel", "Label_56", -1, "Button_fight"},
          {"wpprotectpanel", "AtlasLabel_3", -1},
          {"GuildJdLfPanel", "zzzl_namre", -1},
          {"OnlineRewardPanel", "Label_today", 1},
          {"DigminePanel", "Label_time", 1},
          {"PvpArenaPanel", "Label_Time", 1, "Button_StartMatch"}}) {
        CAPTURE(std::string(screen));
        Game game;
        game.reach(screen);
        game.host.answers = true;
        if (start) game.tap(screen, start);
        game.wait(1.5);
        const std::int64_t before = secondsIn(game.text(screen, label));
        // The time away comes as one big step. A label that took off one second per update would
        // lose most of it, while one that reads the clock is right at its next update.
        game.host.step(away);
        game.wait(1);
        const std::int64_t passed = direction * (secondsIn(game.text(screen, label)) - before);
        CHECK(passed >= away);
        // After 6 seconds away and 1 second of waiting, the label may have moved by 6 or 7,
        // depending on when it last changed.
        CHECK(passed <= away + 1);
    }
}
