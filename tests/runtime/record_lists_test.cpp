/*
 * Fills the record lists through their add functions and reads back what was stored: the parts of
 * a winner's line, the length of a full log, and looks that are reported again or removed.
 */
#include "game.h"

#include "logic/state/record_lists.h"

TEST_CASE("a winner's name is read correctly even if it contains spaces") {
    Game game;
    // The words are split off from the end: the last is the count, the one before it the sid, and
    // the rest is the name with its inner blanks. Below three words these three stay empty, yet
    // the ingots still take the last of two words.
    const struct {
        const char *line, *name, *sid, *cnt, *ingots;
    } cases[] = {
        {"云中客 51009 3", "云中客", "51009", "3", "3"},
        {"云 中  客 51009 3", "云 中  客", "51009", "3", "3"},
        {"云中客 3", "", "", "", "3"},
        {"云中客", "", "", "", ""},
        {"", "", "", "", ""},
    };
    for (const auto& is : cases) {
        CAPTURE(is.line);
        g_xyzp_list_add(1, 0, is.line, 0);
        const WheelWinner& lucky = gdXYZPList->back();
        CHECK(lucky.name == is.name);
        CHECK(lucky.sid == is.sid);
        CHECK(lucky.cnt == is.cnt);
        g_xyzp_list_add(1, 1, is.line, 0);
        CHECK(gdYBZPList->back().AcerCount == is.ingots);
    }
}

TEST_CASE("a full log drops its oldest entry") {
    Game game;
    // 25 entries with a limit of 20 drop the first five, so 6 becomes the front.
    for (int i = 1; i <= 25; ++i) g_qmgb_donate_record_add("", i);
    CHECK(gdQmhbDonateRecord->front().donatenum == 6);
    CHECK(gdQmhbDonateRecord->back().donatenum == 25);
    CHECK(gdQmhbDonateRecord->size() == 20);
}

TEST_CASE("a look that is reported again gets its new expiry date, and one at level 0 is removed") {
    Game game;
    g_SomeData_CLear(); // removes those of the sample role
    g_Fast_list_All(1, 7, 100);
    g_Fast_list_All(1, 7, 200);
    REQUIRE((*gdFashList)[1].size() == 1);
    CHECK((*gdFashList)[1][0].deadline == 200);
    g_fashionDevour_data(1, 7, 2, 50, 1);
    g_fashionDevour_data(1, 8, 2, 50, 1);
    g_fashionDevour_data(1, 7, 0, 0, 0);
    CHECK_FALSE((*gdSZTSData)[1].contains(7));
    CHECK((*gdSZTSData)[1].contains(8));
}
