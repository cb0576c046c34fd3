/*
 * Checks the lookups that read game tables by name, row and field, and the searches built on them
 * for rewards, monsters, points, recipes and prices. Each table is a short text that Tables
 * installs as a global for the length of one test. Much of the checking concerns what comes back
 * when something is missing, because the lookups differ in that: some give 0 and others nothing.
 */
#include "logic/tables/parse_prop.h"
#include "value/global.h"
#include "value/table_text.h"

#include <doctest/doctest.h>

using namespace parse_prop;

namespace {

// Replaces some tables during one test.
struct Tables {
    explicit Tables(std::string_view text) : values(readTableText(text, "tables")) { swap(); }
    // Swapping twice restores the old state. The first swap leaves the previous globals in values,
    // and this one puts them back, so the object has to live until the test has made its last
    // lookup.
    ~Tables() { swap(); }
    void swap() {
        for (NamedValue& table : values) std::swap(globalValue(table.name), table.value);
    }
    std::vector<NamedValue> values;
};

} // namespace

TEST_CASE("a missing table, row or field reads as its default") {
    const Tables tables("tMaps = { [3] = { 1, 2, name = 'x', shut = false, n = { 5 } } }");
    // Table names are case-sensitive, so this one is missing.
    CHECK(get_prop("tmaps", 3) == 0);
    CHECK(get_prop("tMaps", 3, "name") == "x");
    CHECK(get_prop("tMaps", 3, "name", "deeper") == 0);
    CHECK(get_prop("tMaps", 3, "shut") == false);
    CHECK(get_prop_size("tMaps", 3, "shut") == 0);
    // The row has five fields, but one that is false isn't counted: 1, 2, name and n make 4.
    CHECK(get_prop_size("tMaps", 3) == 4);
    CHECK(get_prop("tMaps").isTable());
    CHECK(get_prop_by_key("tMaps", 4).isNothing());
    CHECK(get_prop_merge("tMaps", 3, "n", 1) == 5);
    // The list n exists, so its missing second element reads as nothing. Without the list, as for
    // "m" below, both fields read as 0.
    CHECK(get_prop_subpropEx("tMaps", 3, "n", 1, 2) == Fields<2>{5, {}});
    CHECK(get_prop_subpropEx("tMaps", 3, "m", 1, 2) == Fields<2>{0, 0});
}

TEST_CASE("rewards are numbered without the gaps in their list") {
    const Tables tables(
        "tFund = { { list = { [2] = { data = 8, n = 1 }, [5] = { id = 9, n = 2, items = { 70 } } } } }");
    // The entries at 2 and 5 are rewards 1 and 2. The first has no id, so its data value 8 fills
    // both results, and its n of 1 isn't used. The second has an id and gives 9 and its count 2.
    CHECK(getProp_FundRewardTypeAndItemCount("tFund", 1, "list", 1, "id", "n") == Fields<2>{8, 8});
    CHECK(getProp_FundRewardTypeAndItemCount("tFund", 1, "list", 2, "id", "n") == Fields<2>{9, 2});
    CHECK(get_prop_ItemInfo("tFund", 1, "list", 1, "id", "x", "n") == Fields<3>{8, 8, 1});
    CHECK(get_prop_ItemInfo("tFund", 1, "list", 3, "id", "x", "n") == Fields<3>{0, 0, 0});
    CHECK(getProp_FundRewardItemId("tFund", 1, "list", 2, 1) == 70);
}

TEST_CASE("monsters and portals are found on their maps") {
    const Tables tables(
        "tMaps = { [2] = { id = 2, m = { { id = 7, posx = 1, posy = 2 } } },"
        "          [9] = { id = 9, m = { { id = 8, posx = 3, posy = 4 }, { id = 7, posx = 5, posy = 6 } },"
        "                  portals = { [3] = { id = 1, srcx = 2, srcy = 3, tgtx = 4, tgty = 5 } } } }");
    CHECK(getProp_GhostMapID("tMaps", 8, "m") == 9);
    // Map 0 searches all maps, and the monster is first found on map 2. With a real map number
    // only that map counts, so monster 8 isn't found on map 2 although map 9 has it.
    CHECK(getProp_Ghostpos("tMaps", 0, 7, "m") == Fields<2>{1, 2});
    CHECK(getProp_Ghostpos("tMaps", 9, 7, "m") == Fields<2>{5, 6});
    CHECK(getProp_Ghostpos("tMaps", 2, 8, "m") == Fields<2>{0, 0});
    CHECK(getProp_MapConnCount("tMaps", 9) == 1);
    // The portal's key is 3, but it is the first one present and is therefore reached as number 1.
    CHECK(getProp_Map("tMaps", 9, 1) == Fields<5>{1, 2, 3, 4, 5});
}

TEST_CASE("the point closest to the given distance is chosen") {
    const Tables tables("tPoints = { { { id = 1, posx = 1, posy = 0 }, { id = 2, posx = 9, posy = 9 },"
                        "               { id = 1, posx = 2, posy = 0 }, { id = 1, posx = 3, posy = 0 } } }");
    // The results fit squared distances from (0, 0): the points with id 1 have 1, 4 and 9. A limit
    // of 20 admits 9, so the third is chosen, while 7 only reaches 4. The point at (9, 9) has
    // another id.
    CHECK(getprop_getnearestPos("tPoints", 1, 1, 20) == Fields<2>{3, 0});
    // The third point is outside this distance.
    CHECK(getprop_getnearestPos("tPoints", 1, 1, 7) == Fields<2>{2, 0});
    CHECK(getprop_getnearestPos("tPoints", 1, 3, 7) == Fields<2>{0, 0});
}

TEST_CASE("a material leads to the item that it makes, and an empty recipe slot to none") {
    const Tables tables("tGroups = { [4] = { { sid = 100 }, { sid = 200 } } }"
                        "tRecipes = { [100] = { { id = 0 }, { id = 5 } }, [200] = { { id = 6 } } }");
    CHECK(getProp_mergefindtgt("tGroups", 4, "tRecipes", 6) == 200);
    // An id of 0 marks an empty slot. Without this rule, a search for 0 would match the first slot
    // of recipe 100.
    CHECK(getProp_mergefindtgt("tGroups", 4, "tRecipes", 0) == 0);
    CHECK(getProp_mergefindsrc("tGroups", 4, 200));
    // Only the items a group makes count here; 5 is a material in one of the recipes.
    CHECK_FALSE(getProp_mergefindsrc("tGroups", 4, 5));
}

TEST_CASE("an NPC's function is found even if its list doesn't start at 1") {
    const Tables tables("tNpcs = { { f = { [5] = { ntype = 1, nfunc = 2, caption = 'shop' },"
                        "                  [21] = { ntype = 3, nfunc = 3, caption = 'far' } } } }");
    CHECK(getProp_NPCfunc("tNpcs", 1, "f", 1, 2) == "shop");
    // The entry at 21 matches both numbers, but the search doesn't reach that far and gives the
    // default.
    CHECK(getProp_NPCfunc("tNpcs", 1, "f", 3, 3) == 0);
}

TEST_CASE("an item's price depends on its required level and rebirth") {
    const Tables tables(
        "gdItems = { { req_level = 50 }, { req_level = 50, rebornlvl = 2 }, { name = 'no level' } }"
        "gdSpiderData = { { level = 50, reborn = 2, reqgold = 9 }, { level = 50, reborn = 0, reqgold = 4 },"
        "                 { level = 0, reborn = 0, reqgold = 1 } }");
    // A missing rebornlvl counts as 0, which selects the second price row and not the first.
    CHECK(get_prop_spider(1) == 4);
    CHECK(get_prop_spider(2) == 9);
    // Item 3 exists but has no level, so no price row matches. Item 4 doesn't exist at all: its
    // level and rebirth both read as 0 and match the last row.
    CHECK(get_prop_spider(3) == 0);
    CHECK(get_prop_spider(4) == 1);
}

TEST_CASE("a global value that isn't a table counts as missing") {
    globalValue("plain") = 7;
    CHECK(get_prop("plain") == Value(0));
    // Globals outlast a test, so this one is emptied again by hand.
    globalValue("plain") = {};
}
