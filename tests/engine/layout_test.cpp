/*
 * Checks the text format from which readLayout builds a widget tree: plain widgets first, then
 * layouts that include and change others, then the messages for mistakes. Indentation gives the
 * nesting, and a line can set position, size, options and a closing text. An include is resolved
 * through a function passed by the caller, which returns the layout's file name and text, or
 * nothing if the name is unknown. Mistakes are thrown as std::runtime_error.
 */
#include "engine/layout.h"

#include <doctest/doctest.h>

#include <stdexcept>

TEST_CASE("reading a layout creates the widgets it describes") {
    const NodePtr root = readLayout(R"(
# the window
panel Window 496,290 620x420 fill=wood
  panel Row 310,300 600x80 z=-1 tag=7
    button Buy 500,40 "买\"全部\"\n12%"

  label Title 310,390 align=left "复活"
  list Items 100x300 gap=4
    label Cell model "空"
    label First "一"
  button Off disabled "关"
)",
                                    "shop.csb");
    CHECK(root->position() == Point{496, 290});
    CHECK(root->size() == Size{620, 420});
    // The raw string passes the backslashes on unchanged, so it is the reader that turns \" into a
    // quote and \n into a line break.
    CHECK(static_cast<Button*>(root->seek("Buy"))->title() == "买\"全部\"\n12%");
    CHECK(root->seek("Buy")->parent() == root->childByTag(7));
    CHECK(root->children().front()->name() == "Row"); // drawn first: its z-order is below 0
    // With align=left the anchor is the middle of the left edge, so the text starts at x 310 and
    // grows to the right.
    CHECK(root->seek("Title")->anchor() == Point{0, 0.5f});
    CHECK_FALSE(root->seek("Off")->isEnabled());
    CHECK(root->seek("Off")->position() == Point{310, 210}); // centred when no position is given

    auto& items = *static_cast<ListView*>(root->seek("Items"));
    // The cell marked model isn't counted as an item. It is the pattern for addItem, whose new
    // item therefore carries its name.
    REQUIRE(items.items().size() == 1);
    CHECK(items.addItem().name() == "Cell");
}

namespace {
// Stands in for the layouts on disk. Loop includes itself to provoke the error about recursion,
// and an unknown name gives an empty result, which readLayout reports as a missing layout.
std::optional<LayoutText> family(std::string_view name) {
    if (name == "Loop") return LayoutText{"Loop.csb", "panel A\n  include Loop"};
    if (name != "Dialog") return {};
    return LayoutText{"Dialog.csb", R"(panel Root 496,290 600x300
  label Title 300,260 size=28 "提示"
  panel Box 200x100 hidden
    button Go 100,50 "进入"
  button Help "?")"};
}
} // namespace

TEST_CASE("a layout includes another and changes it") {
    // Settings on the include line override those of the included root, and lines indented under a
    // change act inside that widget. Inner is therefore added to Box, with a Title and a Help of
    // its own.
    const NodePtr root = readLayout(R"(include Dialog 600x400
  label Extra
change Title 300,360 "神殿"
change Box !hidden
  change Go name=Enter
  include Dialog name=Inner scale=0.5
    change Title size=12
remove Help
)",
                                    "member.csb", family);
    // The position still comes from Dialog, as the include gives just a size. Extra is centred in
    // the new 600x400, at 300,200; the old height of 300 would have put it at 150.
    CHECK(root->position() == Point{496, 290});
    CHECK(root->seek("Extra")->position() == Point{300, 200});
    const auto& title = *static_cast<Label*>(root->children().front().get());
    CHECK(title.text() == "神殿");
    CHECK(title.position() == Point{300, 360});
    // The size of 28 survives a change that doesn't mention it, and also the change to 12 made to
    // the Title within Inner.
    CHECK(title.fontSize() == 28);
    CHECK(root->seek("Box")->isVisible());
    CHECK(static_cast<Button*>(root->seek("Enter"))->title() == "进入");
    const Node& inner = *root->seek("Inner");
    CHECK(inner.parent()->name() == "Box");
    CHECK(static_cast<Label*>(inner.seek("Title"))->fontSize() == 12);
    // The outer Help was removed, so the search finds the one in Inner.
    CHECK(root->seek("Help")->parent() == &inner);
}

TEST_CASE("a mistake in a layout is reported with its file and line") {
    // Messages name the file that holds the mistake, so the recursion is reported in Loop.csb and
    // not in the including a.csb. 1e999 overflows and isn't accepted as a number, while nan and
    // inf are read as numbers and fail the range check. Sizes start at 0, but positions may be
    // negative.
    const std::pair<std::string, const char*> cases[] = {
        {"", "a.csb: the layout is empty"},
        {"panel A\n  lable B", "a.csb:2: there is no widget kind \"lable\""},
        {"panel", "a.csb:1: a widget needs a name, or \"-\" for none"},
        {"panel A fil=wood", "a.csb:1: panel has no setting \"fil\""},
        {"panel A fill=woood", "a.csb:1: \"woood\" is not a colour"},
        {"panel A fill=", "a.csb:1: fill needs a value"},
        {"panel A hidden=1", "a.csb:1: hidden takes no value"},
        {"panel A 10,2o", "a.csb:1: \"2o\" is not a number"},
        {"panel A 10x", "a.csb:1: \"\" is not a number"},
        {"label A align=up", "a.csb:1: align cannot be \"up\""},
        {"label A \"open", "a.csb:1: the text has no closing quote"},
        {"label A \"one\" hidden", "a.csb:1: the text must come last"},
        {"panel A \"text\"", "a.csb:1: panel shows no text"},
        {"panel A\npanel B", "a.csb:2: a layout has one outermost widget"},
        {"panel A\n\tpanel B", "a.csb:2: indent with spaces"},
        {"panel A turn=1e999", "a.csb:1: \"1e999\" is not a number"},
        {"panel A turn=nan", "a.csb:1: \"nan\" is not within -20000 and 20000"},
        {"panel A 1,inf", "a.csb:1: \"inf\" is not within -20000 and 20000"},
        {"panel A -5x5", "a.csb:1: \"-5\" is not within 0 and 20000"},
        {"panel A scale=94", "a.csb:1: \"94\" is not within -8 and 8"},
        {"label A size=9000", "a.csb:1: \"9000\" is not within 1 and 200"},
        {"include Dialogue", "a.csb:1: there is no layout \"Dialogue\""},
        {"include Loop", "Loop.csb:2: \"Loop\" includes itself"},
        {"include Dialog\nchange Titel", "a.csb:2: there is no widget \"Titel\""},
        {"include Dialog\nremove Titel", "a.csb:2: there is no widget \"Titel\""},
        {"include Dialog\nchange Title sise=3", "a.csb:2: label has no setting \"sise\""},
        {"include Dialog\nchange Title !hidden", "a.csb:2: there is no \"hidden\" to remove"},
    };
    for (const auto& [text, message] : cases) {
        CAPTURE(text);
        // Compares the whole message as well as the exception's type, so a changed wording needs a
        // change in the table.
        CHECK_THROWS_WITH_AS(readLayout(text, "a.csb", family), message, std::runtime_error);
    }
}
