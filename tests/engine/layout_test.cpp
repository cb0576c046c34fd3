#include "engine/layout.h"

#include <doctest/doctest.h>

#include <stdexcept>

TEST_CASE("a layout becomes widgets") {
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
    CHECK(static_cast<Button*>(root->seek("Buy"))->title() == "买\"全部\"\n12%");
    CHECK(root->seek("Buy")->parent() == root->childByTag(7));
    CHECK(root->children().front()->name() == "Row"); // drawn first: its z-order is below 0
    CHECK(root->seek("Title")->anchor() == Point{0, 0.5f});
    CHECK_FALSE(root->seek("Off")->isEnabled());
    CHECK(root->seek("Off")->position() == Point{310, 210}); // the middle, when no place is given

    auto& items = *static_cast<ListView*>(root->seek("Items"));
    REQUIRE(items.items().size() == 1);
    CHECK(items.addItem().name() == "Cell");
}

TEST_CASE("a mistake in a layout is told with its line") {
    const std::pair<std::string, const char*> cases[] = {
        {"", "a.csb: the layout is empty"},
        {"panel A\n  lable B", "a.csb:2: there is no widget kind \"lable\""},
        {"panel", "a.csb:1: a widget needs a name, or \"-\" for none"},
        {"panel A fil=wood", "a.csb:1: panel has no setting \"fil\""},
        {"panel A fill=woood", "a.csb:1: \"woood\" is no colour"},
        {"panel A fill=", "a.csb:1: fill needs a value"},
        {"panel A hidden=1", "a.csb:1: hidden takes no value"},
        {"panel A 10,2o", "a.csb:1: \"2o\" is no number"},
        {"panel A 10x", "a.csb:1: \"\" is no number"},
        {"label A align=up", "a.csb:1: align cannot be \"up\""},
        {"label A \"open", "a.csb:1: the text has no closing quote"},
        {"label A \"one\" hidden", "a.csb:1: the text stands last"},
        {"panel A \"text\"", "a.csb:1: panel shows no text"},
        {"panel A\npanel B", "a.csb:2: a layout has one outermost widget"},
        {"panel A\n\tpanel B", "a.csb:2: indent with spaces"},
    };
    for (const auto& [text, message] : cases) {
        CAPTURE(text);
        CHECK_THROWS_WITH_AS(readLayout(text, "a.csb"), message, std::runtime_error);
    }
}
