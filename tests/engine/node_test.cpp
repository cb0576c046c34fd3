/*
 * Checks the node tree under a Stage: entering and leaving, lifetime after removal, drawing order,
 * coordinates and cloning. The lifecycle tests write each event to a shared log and compare its
 * order, with callbacks that change the tree in the middle of a walk. Such changes run inside
 * guarded, which keeps removed nodes alive until the callback given to it has returned.
 */
#include "engine/stage.h"

#include <doctest/doctest.h>

namespace {
// Logs when it enters and leaves the stage, and can run a callback each time.
struct Actor : Node {
    // Keeps a reference to the log, which must outlive the actor.
    Actor(std::string& log, std::string called) : log(log) { setName(std::move(called)); }
    void onEnter() override {
        // The event is logged before the callback runs, so whatever the callback causes appears
        // after it: a child added while a enters gives +a+n.
        log += "+" + name();
        if (entering) entering();
    }
    void onExit() override {
        log += "-" + name();
        if (leaving) leaving();
    }
    std::string& log;
    Callback entering, leaving;
};

// Two children in a parent that is not on the stage yet.
struct Troupe {
    // Declared before the stage and the actors, and so destroyed after them; an actor that still
    // logs during teardown finds it alive.
    std::string log;
    Stage stage;
    std::unique_ptr<Actor> waiting = std::make_unique<Actor>(log, "a");
    // References to the nodes themselves, which stay valid when enter moves the owning pointer to
    // the stage.
    Actor &a = *waiting, &b = a.add<Actor>(log, "b"), &c = a.add<Actor>(log, "c");
    // Can be called once per troupe, since the pointer is empty afterwards.
    void enter() { stage.root().addChild(std::move(waiting)); }
};

std::string namesIn(const Node& node) {
    std::string names;
    for (const auto& child : node.children()) names += child->name();
    return names;
}

// Allows for the rounding that a rotation brings into float coordinates.
bool isNear(Point a, Point b) { return std::abs(a.x - b.x) < 0.01f && std::abs(a.y - b.y) < 0.01f; }
} // namespace

TEST_CASE("a node is told once when it enters and leaves the stage, even if its callbacks change the tree") {
    // Each log is the exact order expected. A parent enters before its children and leaves after
    // them. A node that hasn't entered yet gets no exit: when b removes a while entering, c is
    // missing from the log. A node moved to another place on the stage gets neither event.
    const struct {
        const char* what;
        void (*play)(Troupe& t);
        const char* log;
    } cases[] = {
        {"comes and goes",
         [](Troupe& t) {
             t.enter();
             t.a.remove();
         },
         "+a+b+c-b-c-a"},
        {"removed as it enters",
         [](Troupe& t) {
             t.a.entering = [&t] { t.a.remove(); };
             t.enter();
         },
         "+a-a"},
        {"its parent is removed as it enters",
         [](Troupe& t) {
             t.b.entering = [&t] { t.a.remove(); };
             t.enter();
         },
         "+a+b-b-a"},
        {"brings a child as it enters",
         [](Troupe& t) {
             t.a.entering = [&t] { t.a.add<Actor>(t.log, "n"); };
             t.enter();
         },
         "+a+n+b+c"},
        {"removes a sibling as it leaves",
         [](Troupe& t) {
             t.b.leaving = [&t] { t.c.remove(); };
             t.enter();
             t.a.remove();
         },
         "+a+b+c-b-c-a"},
        {"saves a sibling as it leaves",
         [](Troupe& t) {
             t.b.leaving = [&t] { t.c.setParent(t.stage.root()); };
             t.enter();
             t.a.remove();
         },
         "+a+b+c-b-a"},
        {"moves on the stage",
         [](Troupe& t) {
             t.enter();
             t.b.setParent(t.stage.root());
         },
         "+a+b+c"},
    };
    for (const auto& [what, play, log] : cases) {
        CAPTURE(what);
        Troupe troupe;
        // A callback may remove the node that owns it, as a does while entering. The guard keeps
        // that node, and the function being run, from being destroyed too early.
        troupe.stage.guarded([&] { play(troupe); });
        CHECK(troupe.log == log);
    }
}

TEST_CASE("a removed node's references are empty at once, but it exists until the callback has returned") {
    Stage stage;
    Node& panel = stage.root().add<Node>();
    Label& label = panel.add<Label>("5");
    const NodeRef<Label> seen = label;
    stage.guarded([&] {
        panel.remove();
        // The reference is already empty although the label can still be read on the next line.
        // Code that holds a NodeRef must test it again after anything that may remove nodes.
        CHECK_FALSE(seen);
        CHECK(label.text() == "5");
        // Removing the panel takes its children with it at the end of guarded, unless they have
        // been given another parent by then.
        label.setParent(stage.root());
    });
    CHECK(NodeRef<Label>(label)); // it was moved out of the panel in time
}

TEST_CASE("children are ordered by z-order, then by when they were added") {
    Node node;
    const std::pair<const char*, int> arrivals[] = {{"a", 0}, {"b", 5}, {"c", -1}, {"d", 0}, {"e", -1}};
    for (const auto& [name, zOrder] : arrivals) node.addChild(std::make_unique<Node>(), zOrder).setName(name);
    // Z-order -1 comes first with c and e, then 0 with a and d, then 5 with b.
    CHECK(namesIn(node) == "ceadb");
    node.seek("c")->setZOrder(0);
    // A changed z-order counts as a new arrival: c goes behind a and d, although it was added
    // before d.
    CHECK(namesIn(node) == "eadcb");
}

TEST_CASE("positions follow the parent's rotation, scale and anchor") {
    Node root;
    Node& panel = root.add<Node>();
    panel.setSize({100, 50});
    panel.setAnchor({0.5f, 0.5f});
    panel.setPosition({300, 200});
    panel.setScale(2, 1);
    panel.setRotation(90); // clockwise: what was right is now down
    Node& mark = panel.add<Node>();
    mark.setPosition({100, 25}); // the middle of the right edge
    // The mark is 50 to the right of the panel's centre. Scaling makes that 100, the quarter turn
    // points it down, and from 300,200 it lands on 300,100.
    CHECK(isNear(mark.toWorld({}), {300, 100}));
    CHECK(isNear(mark.fromWorld({300, 100}), {}));
    CHECK(isNear(mark.fromWorld(mark.toWorld({3, 4})), {3, 4}));
}

TEST_CASE("a copied list cell shares no values, children or callbacks with the original") {
    Panel cell({200, 60});
    Image& icon = cell.add<Image>("icon.png");
    icon.setName("icon");
    icon.setTag(7);
    icon.attachValue("item", 10);
    // Fails the test if the callback is copied along, because the copy is tapped below.
    icon.onTap([] { FAIL("a copy calls back"); });
    ListView& list = cell.add<ListView>(Size{100, 50});
    list.setName("list");
    list.addItem(std::make_unique<Panel>(Size{100, 40}));

    Stage stage;
    Node& copy = stage.root().addChild(cell.clone());
    Node& copied = *copy.seek("icon");
    // Written to the copy after cloning; the original must keep its 10.
    copied.attachValue("item", 20);
    CHECK(icon.attachedValue("item") == Value(10));
    CHECK(copied.tag() == 7);
    CHECK(copy.size() == Size{200, 60});
    stage.tap(copied.toWorld({10, 10}));

    auto& copiedList = static_cast<ListView&>(*copy.seek("list"));
    copiedList.addItem(std::make_unique<Panel>(Size{100, 40}));
    CHECK(list.items().size() == 1);
    CHECK(copiedList.items().size() == 2);
    // Two items of 40 in a list 50 high leave 80 - 50 = 30 to scroll. The copy has to count the
    // cloned item as well as the new one.
    CHECK(copiedList.range() == Point{0, 30});
}
