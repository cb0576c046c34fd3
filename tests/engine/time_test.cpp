/*
 * Steps stages by hand and checks where actions and timers have got to. A step may be a short
 * frame or span several seconds, and the results must agree. So leftover time has to pass from one
 * part of an action to the next, and a timer has to make up the runs it was due.
 */
#include "engine/action.h"
#include "engine/stage.h"

#include <doctest/doctest.h>

#include <stdexcept>

namespace {
// Adding 0.5 rounds the number of steps, so that a quotient such as 9.999 still gives 10. The time
// should be a multiple of one step.
void pass(Stage& stage, double seconds, double each) {
    for (int i = static_cast<int>(seconds / each + 0.5); i > 0; --i) stage.step(each);
}
} // namespace

TEST_CASE("an action reaches the same position in many short frames and in one long frame") {
    const Action there = moveTo(1, {100, 0}), back = moveBy(1, {-100, 0});
    // Worked through for the repeat in a sequence: two moves of 0.25 s lead to x = 20, and the
    // remaining 0.5 s cover half of the way from there to 100, which ends at 60.
    const struct {
        const char* what;
        Action action;
        double seconds;
        float x;
    } cases[] = {
        {"half way", there, 0.5, 50},
        {"not past its end", there, 3, 100},
        {"one after the other", sequence({there, delay(0.5), back}), 2, 50},
        {"what takes no time", sequence({moveTo(0, {40, 0}), hide(), moveBy(0, {2, 0}), back}), 0.5, -8},
        {"side by side until the last is done", sequence({parallel({there, delay(2)}), back}), 2.5, 50},
        {"three times", repeat(3, moveBy(0.5, {10, 0})), 5, 30},
        {"for ever", forever(moveBy(0.5, {10, 0})), 5, 100},
        {"a repeat in a sequence", sequence({repeat(2, moveBy(0.25, {10, 0})), there}), 1, 60},
        {"eased out", ease(Ease::RatedOut, there), 0.25, 50},
        {"eased past its end", ease(Ease::BackOut, there), 1, 100},
    };
    for (const auto& [what, action, seconds, x] : cases) {
        for (const double each : {0.05, 0.25, seconds}) {
            CAPTURE(what);
            CAPTURE(each);
            Stage stage;
            Node& node = stage.root().add<Node>();
            node.run(action);
            pass(stage, seconds, each);
            CHECK(node.position().x == doctest::Approx(x));
        }
    }
}

TEST_CASE("a timer runs once for each time it was due, until its node is removed") {
    Stage stage;
    Node& node = stage.root().add<Node>();
    int frames = 0, seconds = 0, once = 0, rest = 0;
    node.every(0, [&] { ++frames; });
    node.every(1, [&, left = 5]() mutable {
        ++seconds;
        if (--left == 0) node.remove();
    });
    node.after(1.5, [&] { ++once; });
    Node rests;
    rests.every(0, [&] { ++rest; });

    pass(stage, 1, 1.0 / 60);
    CHECK(frames == 60);
    CHECK(seconds == 1);
    stage.step(2);
    CHECK(frames == 61);
    CHECK(seconds == 3);
    CHECK(once == 1);
    // Sixty more runs are due, but the fifth run in total removes the node.
    stage.step(60);
    CHECK(seconds == 5);
    CHECK(rest == 0);
}

TEST_CASE("a timer may stop itself and others, and start new ones") {
    Stage stage;
    Node& node = stage.root().add<Node>();
    std::string log;
    int first = 0, second = 0;
    // The callback reads first by reference, because every() returns the number only after the
    // callback is made.
    first = node.every(1, [&] {
        log += "a";
        node.stop(first);
        node.stop(second);
        node.every(1, [&] { log += "c"; });
    });
    second = node.every(1, [&] { log += "b"; });
    node.run(forever(call([&] { log += "."; })));
    // Two seconds remain after the first timer has run, yet the timer it starts waits for the next
    // step. The endless action takes no time and runs once in a step instead of hanging.
    stage.step(3);
    CHECK(log == "a.");
    node.stopActions();
    stage.step(2);
    CHECK(log == "a.cc");
}

TEST_CASE("a failing callback is reported, and the others keep running") {
    Stage stage;
    std::string log;
    stage.onFailure([&](const std::string& what) { log += what; });
    TextField& field = stage.root().add<TextField>();
    field.onTap([] { throw std::runtime_error("tap "); });
    field.onChange([] { throw std::runtime_error("change "); });
    field.every(1, [] { throw std::runtime_error("tick "); });
    field.every(1, [&] { log += "on "; });
    stage.tap({1, 1});
    stage.type("5");
    stage.step(0.5);
    // The failing timer makes up both of its runs, due at 1 s and 2 s, before the other one has
    // its turn.
    stage.step(1.5);
    CHECK(log == "tap change tick tick on on ");
}

TEST_CASE("actions and timers run while hidden, pause off the stage and continue under a new parent") {
    Stage stage;
    Node &a = stage.root().add<Node>(), &b = stage.root().add<Node>(), &node = a.add<Node>();
    Node outside;
    int ticks = 0;
    node.every(1, [&] { ++ticks; });
    node.run(moveBy(4, {40, 0}), 5);
    a.setVisible(false);
    stage.step(1);
    node.setParent(b);
    stage.step(1);
    CHECK(ticks == 2);
    // Off the stage, time doesn't count and isn't made up later: the next step on the stage adds
    // one tick, not two.
    node.setParent(outside);
    stage.step(1);
    CHECK(ticks == 2);
    node.setParent(b);
    // Stops the move after 2 of its 4 seconds, at 40 * 2 / 4 = 20, but leaves the timer running.
    node.stopActions(5);
    stage.step(1);
    CHECK(ticks == 3);
    CHECK(node.position().x == 20);

    // The node leaves the stage in the middle of its own action, and the move must still add its 5
    // exactly once.
    node.run(parallel({call([&] { node.setParent(outside); }), moveBy(1, {5, 0})}));
    stage.step(1);
    node.setParent(b);
    stage.step(1);
    CHECK(node.position().x == 25);
}
