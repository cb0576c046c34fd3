/*
 * Sends finger touches and programmed taps to a stage and logs which callbacks run. A touch goes
 * through Stage::touch() as Began, perhaps some Moved, then Ended or Cancelled, and Stage::step()
 * moves the time on between touches. Many cases are about double taps: whether the second tap
 * counts depends on time, distance, the window it hits and whether the button has changed. The
 * others cover removal inside callbacks, hit testing, scrolling, refilled lists and text fields.
 * Widgets belong to their parents, so a reference to one ends with its removal.
 */
#include "engine/action.h"
#include "engine/stage.h"

#include <doctest/doctest.h>

namespace {
void drag(Stage& stage, Point from, Point to) {
    stage.touch(TouchPhase::Began, from);
    stage.touch(TouchPhase::Moved, (from + to) * 0.5f);
    stage.touch(TouchPhase::Moved, to);
    stage.touch(TouchPhase::Ended, to);
}

// The position is the widget's centre, counted from the parent's lower left corner. The parent
// owns the widget, so the returned reference is good only until the widget is destroyed.
template <class T> T& put(Node& parent, Point at, Size size, const char* name = "") {
    T& widget = parent.add<T>();
    widget.setSize(size);
    widget.setPosition(at);
    widget.setName(name);
    return widget;
}

constexpr Point finger{300, 300};

// Marks a panel as a window; the rules for double taps below tell windows apart.
struct Window : Panel {
    bool isWindow() const override { return true; }
};

// Goes through touch() like a player's finger. Stage::tap() is the program's own tap, which the
// double tap rules let through.
void fingerTap(Stage& stage, Point at = finger) {
    stage.touch(TouchPhase::Began, at);
    stage.touch(TouchPhase::Ended, at);
}

// A button on the map, and a shop over it. The player's finger is over both.
struct Shop {
    // Members are initialised in this order, so stage comes before the widgets and window before
    // buy. The callbacks hold this, so a Shop must not be moved or copied.
    Stage stage;
    std::string log;
    Button& map = add(stage.root(), "map ");
    Window& window = put<Window>(stage.root(), finger, {300, 300});
    Button& buy = add(window, "buy ");

    // fromWorld() puts the button's centre under the finger, whatever the parent. Only the pointer
    // says is kept, so the text must outlive the button, as a literal does.
    Button& add(Node& parent, const char* says) {
        Button& button = put<Button>(parent, parent.fromWorld(finger), {200, 200});
        button.onTap([this, says] { log += says; });
        return button;
    }
    void ask() { add(put<Window>(window, {150, 150}, {300, 300}), "yes "); }
};
} // namespace

TEST_CASE("a callback can remove its own widget and everything around it") {
    // A panel with a sibling and a button, which has a mark on it.
    struct Scene {
        Stage stage;
        Panel& panel = put<Panel>(stage.root(), {100, 100}, {200, 200});
        Button &button = put<Button>(panel, {100, 100}, {50, 50}),
               &sibling = put<Button>(panel, {30, 30}, {9, 9});
        Image& mark = put<Image>(button, {25, 25}, {10, 10});
    };
    // Each removal is tried at each moment. The second one removes the button after its parent has
    // gone, and the last one empties the whole stage.
    const std::pair<const char*, void (*)(Scene&)> removals[] = {
        {"itself", [](Scene& s) { s.button.remove(); }},
        {"its panel, then itself",
         [](Scene& s) {
             s.panel.remove();
             s.button.remove();
         }},
        {"its sibling and its child",
         [](Scene& s) {
             s.sibling.remove();
             s.button.removeChildren();
         }},
        {"everything", [](Scene& s) { s.stage.root().removeChildren(); }},
    };
    const std::pair<const char*, void (*)(Scene&, const Callback&)> moments[] = {
        {"tap", [](Scene& s, const Callback& act) { s.button.onTap(act); }},
        {"touch", [](Scene& s, const Callback& act) { s.button.onTouch([act](const Touch&) { act(); }); }},
        {"timer", [](Scene& s, const Callback& act) { s.button.every(0.1, act); }},
        {"action",
         [](Scene& s, const Callback& act) {
             // The callback has already removed the button when removeSelf() gets its turn, and
             // that must do no harm.
             s.button.run(sequence({call(act), removeSelf()}));
         }},
    };
    for (const auto& [moment, arrange] : moments) {
        for (const auto& [removed, act] : removals) {
            CAPTURE(moment);
            CAPTURE(removed);
            Scene scene;
            int calls = 0;
            // Runs inside the button's own callback. After the removal it also clears the callback
            // that is running, so both the button and the function must stay alive until the call
            // returns.
            arrange(scene, [&, act = act] {
                ++calls;
                act(scene);
                CHECK(scene.button.size() == Size{50, 50}); // the button still exists
                scene.button.onTap({});
                scene.button.onTouch({});
                scene.button.stopActions();
            });
            // The tap sets off the first two moments, the step the timer and the action. With the
            // handlers cleared, the touch callback isn't called again for Ended.
            scene.stage.tap({100, 100});
            scene.stage.step(0.1);
            CHECK(calls == 1);
        }
    }
}

TEST_CASE("a touch goes to the frontmost widget that accepts touches") {
    // Two buttons, each in its own panel. "back" was added first.
    struct Scene {
        Stage stage;
        Panel& backPanel = put<Panel>(stage.root(), {100, 100}, {100, 100});
        Button& back = put<Button>(backPanel, {50, 50}, {80, 80}, "back");
        Panel& frontPanel = put<Panel>(stage.root(), {100, 100}, {100, 100});
        Button& front = put<Button>(frontPanel, {50, 50}, {80, 80}, "front");
    };
    // Both buttons lie over 100,100 in each case, even where the front panel moves to x 160: its
    // left edge is then at 110, and -10 from there is 100 again.
    const struct {
        const char* what;
        void (*arrange)(Scene&);
        const char* touched;
    } cases[] = {
        {"plain", [](Scene&) {}, "front"},
        {"dull", [](Scene& s) { s.front.setBright(false); }, "front"},
        {"untouchable", [](Scene& s) { s.front.setTouchable(false); }, "back"},
        {"untouchable, set before its tap",
         [](Scene& s) {
             // onTap() makes an image touchable, as a case below shows, but it must not undo an
             // explicit setTouchable(false).
             s.front.setTouchable(false);
             s.front.onTap([] {});
         },
         "back"},
        {"disabled", [](Scene& s) { s.front.setEnabled(false); }, "back"},
        {"in a hidden panel", [](Scene& s) { s.frontPanel.setVisible(false); }, "back"},
        {"clear", [](Scene& s) { s.front.setOpacity(0); }, "front"},
        {"z-order", [](Scene& s) { s.backPanel.setZOrder(1); }, "back"},
        {"clipped away",
         [](Scene& s) {
             s.frontPanel.setClipping(true);
             s.frontPanel.setPosition({160, 100});
             s.front.setPosition({-10, 50});
         },
         "back"},
        {"outside its panel",
         [](Scene& s) {
             s.frontPanel.setPosition({160, 100});
             s.front.setPosition({-10, 50});
         },
         "front"},
        {"on an image",
         [](Scene& s) {
             put<Image>(s.front, {40, 40}, {80, 80}, "image");
         },
         "front"},
        {"on an image with a tap",
         [](Scene& s) {
             put<Image>(s.front, {40, 40}, {80, 80}, "image").onTap([] {});
         },
         "image"},
        {"behind its parent",
         [](Scene& s) {
             put<Button>(s.front, {40, 40}, {80, 80}, "glow").setZOrder(-1);
         },
         "front"},
    };
    for (const auto& [what, arrange, touched] : cases) {
        CAPTURE(what);
        Scene scene;
        arrange(scene);
        const Widget* widget = scene.stage.widgetAt({100, 100});
        REQUIRE(widget);
        CHECK(widget->name() == touched);
    }
}

TEST_CASE("a tap counts only if it begins and ends on a widget that stays visible") {
    Stage stage;
    Button& button = put<Button>(stage.root(), {100, 100}, {50, 50});
    std::string log;
    // The letters follow the order of TouchPhase: Began, Moved, Ended, Cancelled.
    button.onTouch([&](const Touch& touch) { log += "bmec"[static_cast<int>(touch.phase)]; });
    button.onTap([&] { log += "!"; });
    stage.tap({100, 100});
    drag(stage, {100, 100}, {200, 100});
    // Adds nothing to the log, because the touch began beside the button.
    drag(stage, {200, 100}, {100, 100});
    stage.touch(TouchPhase::Began, {100, 100});
    button.setVisible(false);
    stage.touch(TouchPhase::Ended, {100, 100});
    // "be!" is the tap, "bmme" the drag away from the button, and "bc" the touch whose button was
    // hidden: it gets Cancelled in place of Ended.
    CHECK(log == "be!bmmebc");
}

TEST_CASE("a double tap never reaches the window that its first tap has opened") {
    // The first tap has just opened the window. A second one is still ignored 0.3 s later and 30
    // points away, but counts after 0.4 s or 40 points away, so the limits lie between these
    // values.
    const struct {
        const char* what;
        void (*secondTap)(Stage&);
        const char* log;
    } cases[] = {
        {"at once", [](Stage& s) { fingerTap(s); }, ""},
        {"after 0.3 s, 30 points away",
         [](Stage& s) {
             s.step(0.3);
             fingerTap(s, finger + Point{0, 30});
         },
         ""},
        {"after 0.4 s",
         [](Stage& s) {
             s.step(0.4);
             fingerTap(s);
         },
         "yes "},
        {"40 points away",
         [](Stage& s) {
             fingerTap(s, finger + Point{0, 40});
         },
         "yes "},
        {"by the program", [](Stage& s) { s.tap(finger); }, "yes "},
        {"and a third one, 0.4 s after the first",
         [](Stage& s) {
             // An ignored tap starts the wait again: the third comes 0.4 s after the first but
             // only 0.2 s after the second.
             for (int tap = 0; tap < 2; ++tap) {
                 s.step(0.2);
                 fingerTap(s);
             }
         },
         ""},
        {"and a third one, 0.4 s after the second",
         [](Stage& s) {
             for (const double pause : {0.2, 0.4}) {
                 s.step(pause);
                 fingerTap(s);
             }
         },
         "yes "},
        {"and more, up to 2 s after the first",
         [](Stage& s) {
             // These eight taps end 2 s after the first. Just one of them counts, so a player who
             // keeps tapping isn't shut out for ever.
             for (int tap = 0; tap < 8; ++tap) {
                 s.step(0.25);
                 fingerTap(s);
             }
         },
         "yes "},
        {"held for long",
         [](Stage& s) {
             // An ignored touch still belongs to the stage until the finger leaves, and holding it
             // past the 0.4 s that would let a new tap through doesn't make it count.
             s.touch(TouchPhase::Began, finger);
             s.step(1);
             s.touch(TouchPhase::Moved, finger);
             CHECK(s.touched()); // so the core doesn't give the touch to its world, either
             s.touch(TouchPhase::Ended, finger);
             CHECK_FALSE(s.touched());
         },
         ""},
    };
    for (const auto& [what, secondTap, log] : cases) {
        CAPTURE(what);
        Shop shop;
        shop.buy.onTap([&] { shop.ask(); });
        fingerTap(shop.stage);
        secondTap(shop.stage);
        CHECK(shop.log == log);
    }
}

TEST_CASE("a double tap never reaches what its first tap has uncovered") {
    // doctest runs the case again from the top for each SUBCASE, so each one starts with a fresh
    // shop and one tap.
    Shop shop;
    shop.buy.onTap([&] { shop.window.remove(); });
    fingerTap(shop.stage);
    SUBCASE("a button") { fingerTap(shop.stage); }
    SUBCASE("the core's world") {
        shop.map.remove();
        shop.stage.touch(TouchPhase::Began, finger);
        CHECK(shop.stage.touched());
    }
    SUBCASE("another window, which may have the address of the first") {
        // If the stage knew the old window only by its pointer, a new one at the same address
        // would pass for it.
        shop.add(put<Window>(shop.stage.root(), finger, {300, 300}), "next ");
        fingerTap(shop.stage);
    }
    CHECK(shop.log.empty());
}

TEST_CASE("a double tap counts once if its first tap opens a window while the finger is down again") {
    // Without the earlier tap, the release counts, since the finger went down before the window
    // opened. With it, buy has been logged once already, and the release must not add a second.
    for (const bool isDouble : {false, true}) {
        Shop shop;
        if (isDouble) fingerTap(shop.stage);
        shop.stage.touch(TouchPhase::Began, finger);
        shop.ask();
        shop.stage.touch(TouchPhase::Ended, finger);
        CHECK(shop.log == "buy ");
        shop.stage.step(0.2);
        fingerTap(shop.stage);
        CHECK(shop.log == "buy ");
    }
}

TEST_CASE("0.4 s after a tap, the third one counts unless the second has hit another window") {
    // The taps come at 0, 0.2 and 0.4 s, so the third is far enough from the first but not from
    // the second.
    const struct {
        const char* what;
        void (*first)(Shop&);
        const char* log; // of the third tap
        void (*second)(Shop&) = [](Shop& shop) { fingerTap(shop.stage); };
    } cases[] = {
        {"the first one has opened a window", [](Shop& shop) { shop.ask(); }, ""},
        {"the player has only swiped over the new window", [](Shop& shop) { shop.ask(); }, "yes ",
         [](Shop& shop) {
             // Moving 11 points makes this a swipe and not a tap, so it doesn't extend the wait.
             drag(shop.stage, finger, finger + Point{0, 11});
         }},
        {"the first one has uncovered another window",
         [](Shop& shop) {
             shop.add(put<Window>(shop.stage.root(), finger, {300, 300}), "next ");
             shop.window.remove();
         },
         ""},
        {"the first one has uncovered the core's button", [](Shop& shop) { shop.window.remove(); }, "map "},
        {"the same, but the window is only hidden", [](Shop& shop) { shop.window.setVisible(false); },
         "map "},
        {"the core has put a question of its own over the window",
         [](Shop& shop) { shop.add(shop.stage.root(), "core's yes "); }, ""},
        {"the second one has hit nothing",
         [](Shop& shop) {
             // With the window moved aside and map hidden, the second tap has no target; map is
             // back before the third.
             shop.window.setPosition({900, 300});
         },
         "map ",
         [](Shop& shop) {
             shop.map.setVisible(false);
             fingerTap(shop.stage);
             shop.map.setVisible(true);
         }},
        {"the first one has changed the button", [](Shop& shop) { shop.buy.setTitle("停止"); }, "buy "},
    };
    for (const auto& [what, first, log, second] : cases) {
        CAPTURE(what);
        Shop shop;
        // The first tap runs the case's change and logs nothing; later ones log buy. Some changes
        // remove the window, and with it the button whose callback is running.
        shop.buy.onTap([&, first = first, isFirst = true]() mutable {
            if (std::exchange(isFirst, false)) return first(shop);
            shop.log += "buy ";
        });
        fingerTap(shop.stage);
        shop.stage.step(0.2);
        second(shop);
        CHECK(shop.log.empty());
        shop.stage.step(0.2);
        fingerTap(shop.stage);
        CHECK(shop.log == log);
    }
}

TEST_CASE("in one window, a double tap counts twice unless its first tap has changed the button") {
    // The list's top is at 450 and a row is 50 high, so the first row spans 400 to 450. Being
    // static, the point needs no capture in the lambdas below, which must stay without captures to
    // become plain function pointers.
    static constexpr Point onFirst{300, 410}; // at the bottom of the first row
    struct TwoRows {
        Stage stage;
        std::string log;
        Window& window = put<Window>(stage.root(), finger, {300, 300});
        ListView& list = put<ListView>(window, {150, 150}, {300, 300});
        Button &first = add("Button_1"), &second = add("Button_2");
        Label& words = first.add<Label>("停止");
        // The labels make both rows look alike except for their names. The tall panel gives the
        // list something to scroll.
        TwoRows() {
            second.add<Label>("停止");
            list.addItem(std::make_unique<Panel>(Size{300, 900}));
            list.onScroll([this] { log += "scrolls"; });
        }
        Button& add(const char* name) {
            auto& button = static_cast<Button&>(list.addItem(std::make_unique<Button>()));
            button.setSize({300, 50});
            button.setName(name);
            button.setTitle("+9");
            button.onTap([this, name] { log += name + std::string(" "); });
            return button;
        }
        void removeFirst() {
            first.remove();
            list.layOut();
        }
    };
    // Buttons are compared by what the player sees, not by identity: a changed number or an added
    // plain node makes no difference, but other words, another title or another picture do.
    const struct {
        std::string what;
        void (*change)(TwoRows&); // by the first tap
        std::string log;          // of the second one
        void (*secondTap)(TwoRows&) = [](TwoRows& rows) { fingerTap(rows.stage, onFirst); };
    } cases[] = {
        {"nothing has changed", [](TwoRows&) {}, "Button_1 "},
        {"only digits have changed",
         [](TwoRows& rows) {
             rows.first.setTitle("+12");
             rows.words.setText("停止3");
         },
         "Button_1 "},
        {"an effect of the core plays on it", [](TwoRows& rows) { put<Node>(rows.first, {}, {}, "sparkle"); },
         "Button_1 "},
        {"the next row has moved up with the same button", [](TwoRows& rows) { rows.removeFirst(); },
         "Button_2 "},
        {"the next row has moved up with a different button",
         [](TwoRows& rows) {
             rows.second.setTitle("删除");
             rows.removeFirst();
         },
         ""},
        {"the button has other words", [](TwoRows& rows) { rows.words.setText("自动"); }, ""},
        {"it has another title", [](TwoRows& rows) { rows.first.setTitle("升星"); }, ""},
        {"it has another picture", [](TwoRows& rows) { rows.first.setPictures("word_buy.png"); }, ""},
        {"its words change while the finger is down again", [](TwoRows&) {}, "",
         [](TwoRows& rows) {
             // The words are still the old ones when the finger goes down, so the button has to
             // stay the same up to the release.
             rows.stage.touch(TouchPhase::Began, onFirst);
             rows.words.setText("自动");
             rows.stage.touch(TouchPhase::Ended, onFirst);
         }},
        {"it takes no more touches, but what is behind it does",
         [](TwoRows& rows) {
             // The tap must not fall through to the list, which now has a callback too.
             rows.first.setTouchable(false);
             rows.list.onTap([&rows] { rows.log += "list "; });
         },
         ""},
        {"it has other words, but the second tap is on its neighbour",
         [](TwoRows& rows) { rows.words.setText("自动"); }, "Button_2 ",
         [](TwoRows& rows) {
             fingerTap(rows.stage, onFirst - Point{0, 25});
         }},
        {"it has other words, but the player scrolls", [](TwoRows& rows) { rows.words.setText("自动"); },
         "scrolls",
         [](TwoRows& rows) {
             rows.stage.touch(TouchPhase::Began, onFirst);
             // Only the tap is refused; a move of 90 points still scrolls the list.
             rows.stage.touch(TouchPhase::Moved, onFirst + Point{0, 90});
             rows.stage.touch(TouchPhase::Ended, onFirst + Point{0, 90});
         }},
    };
    for (const auto& [what, change, log, secondTap] : cases) {
        CAPTURE(what);
        TwoRows rows;
        fingerTap(rows.stage, onFirst);
        CHECK(rows.log == "Button_1 ");
        rows.log.clear();
        rows.stage.guarded([&, change = change] { change(rows); });
        secondTap(rows);
        CHECK(rows.log == log);
    }
}

TEST_CASE("timers run before a finger touches and before it leaves, but not for each move") {
    Stage stage;
    std::string log;
    stage.root().every(0, [&] { log += "timer "; });
    auto& button = put<Button>(stage.root(), finger, {50, 50});
    button.onTap([&] {
        log += "tap ";
        stage.touch(TouchPhase::Began, {900, 600}); // by the program, so nothing can have changed
    });
    const std::pair<TouchPhase, std::string> touches[] = {{TouchPhase::Began, "timer "},
                                                          {TouchPhase::Moved, ""},
                                                          {TouchPhase::Ended, "timer tap "},
                                                          {TouchPhase::Cancelled, ""}};
    for (const auto& [phase, expected] : touches) {
        log.clear();
        stage.touch(phase, finger);
        CHECK(log == expected);
    }
    log.clear();
    // Here touch() is called from inside a timer, and must not run the timers a second time.
    stage.root().after(1, [&] { stage.touch(TouchPhase::Began, finger); });
    stage.step(1);
    CHECK(log == "timer ");
}

TEST_CASE("a tap on a list that is filled again under the finger goes to the same row") {
    struct Shop {
        Stage stage;
        std::string log;
        ListView* list = nullptr;
        bool isSoldOut = false;
        Shop() { open("80"); }
        void open(const char* price) {
            // Removes the old list, so the pointer must be set again before fill() uses it.
            stage.root().removeChildren();
            list = &put<ListView>(stage.root(), finger, {300, 300});
            fill(price);
        }
        void fill(const char* price, bool isMoved = false) {
            list->clear();
            // Pushes the row down by 10. The button then spans y 240 to 340 and is still under the
            // finger, so it is the change of place that refuses the tap.
            if (isMoved) list->addItem(std::make_unique<Panel>(Size{300, 10}));
            auto row = std::make_unique<Panel>(Size{300, 300});
            // Here a different number does matter: the row with 81 isn't taken for the row with
            // 80.
            put<DigitLabel>(*row, {50, 50}, {50, 50}).setText(price);
            put<Image>(*row, {250, 50}, {50, 50}, "sold_out").setEnabled(isSoldOut);
            auto& button = put<Button>(*row, {150, 150}, {100, 100}, "Button_buy");
            button.onTap([this, price] {
                log += price;
                if (stage.hasChangedRow()) log += " again";
            });
            list->addItem(std::move(row));
        }
    };
    const struct {
        std::string what;
        void (*change)(Shop&);
        std::string log;
        Point leaves = finger;
        double pause = 1; // since the last tap
    } cases[] = {
        {"nothing changes", [](Shop&) {}, "80"},
        {"the same row is back", [](Shop& shop) { shop.fill("80"); }, "80 again"},
        {"it has another price", [](Shop& shop) { shop.fill("81"); }, ""},
        {"it has another mark",
         [](Shop& shop) {
             shop.isSoldOut = true;
             shop.fill("80");
         },
         ""},
        {"it has moved", [](Shop& shop) { shop.fill("80", true); }, ""},
        {"the list itself is new", [](Shop& shop) { shop.open("80"); }, ""},
        {"the finger has moved", [](Shop& shop) { shop.fill("80"); }, "", finger + Point{10, 0}},
        {"the finger has moved and come back",
         [](Shop& shop) {
             shop.fill("80");
             // Ends at the starting point, but the finger has been 90 points away in between.
             for (const float by : {90.0f, 0.0f}) shop.stage.touch(TouchPhase::Moved, finger + Point{0, by});
         },
         ""},
        {"it was a double tap", [](Shop& shop) { shop.fill("80"); }, "", finger, 0.2},
        {"the touch was cancelled",
         [](Shop& shop) {
             shop.stage.touch(TouchPhase::Cancelled, finger);
             shop.fill("80");
         },
         ""},
    };
    for (const auto& is : cases) {
        CAPTURE(is.what);
        Shop shop;
        fingerTap(shop.stage);
        shop.stage.step(is.pause);
        shop.log.clear();
        shop.stage.touch(TouchPhase::Began, finger);
        shop.stage.guarded([&] { is.change(shop); });
        shop.stage.touch(TouchPhase::Ended, is.leaves);
        CHECK(shop.log == is.log);
    }
}

TEST_CASE("a tap on a list that is filled again goes to the same row wherever the list was scrolled to") {
    Stage stage;
    int taps = 0;
    auto& list = put<ListView>(stage.root(), finger, {300, 300});
    const auto fill = [&] {
        list.clear();
        for (int row = 0; row < 30; ++row) {
            auto button = std::make_unique<Button>();
            button->setSize({300, 48});
            button->onTap([&] { ++taps; });
            list.addItem(std::move(button));
        }
    };
    fill();
    for (int drags = 1; drags <= 60; ++drags) {
        // Drags of 11 to 15.72 points leave the list at fractional offsets, where rounding may put
        // a refilled row a hair away from its old place. Sixty of them scroll about 800 of the 30
        // * 48 - 300 = 1140 points, so the list doesn't reach its end.
        drag(stage, finger, finger + Point{0, 11 + 0.59f * static_cast<float>(drags % 9)});
        stage.touch(TouchPhase::Began, finger);
        stage.guarded(fill);
        stage.touch(TouchPhase::Ended, finger);
        CHECK(taps == drags);
        // Keeps the next round's press from being taken for a double tap.
        stage.step(1);
    }
}

TEST_CASE("a tap in another window counts at once if the player has only scrolled before") {
    Shop shop;
    put<ListView>(shop.window, {150, 150}, {300, 300}).addItem(std::make_unique<Panel>(Size{300, 900}));
    // Ends at the finger's point, just where the next tap comes. A drag isn't the first half of a
    // double tap.
    drag(shop.stage, finger - Point{0, 90}, finger);
    shop.window.remove();
    fingerTap(shop.stage);
    CHECK(shop.log == "map ");
}

TEST_CASE("dragging a list scrolls it within its content, cancels the tap and reports the list's end") {
    Stage stage;
    ListView& list = put<ListView>(stage.root(), {100, 100}, {100, 100});
    int taps = 0, ends = 0;
    list.onTap([&] { ++taps; });
    list.onEnd([&] { ++ends; });
    const auto addButtons = [&](int count) {
        for (; count > 0; --count) {
            auto button = std::make_unique<Button>();
            button->setSize({100, 50});
            button->onTap([&] { ++taps; });
            list.addItem(std::move(button));
        }
    };
    addButtons(4);
    CHECK(list.items()[0]->toWorld({0, 50}) == Point{50, 150}); // the first one is at the top

    drag(stage, {100, 80}, {100, 120});
    CHECK(list.offset() == Point{0, 40});
    drag(stage, {100, 80}, {100, 500});
    drag(stage, {100, 80}, {100, 120});
    CHECK(list.offset() == Point{0, 100});
    CHECK(ends == 1);
    // The longer content allows an offset of 200, and reaching that end is reported anew.
    addButtons(2); // the next page
    CHECK(list.offset() == Point{0, 100});
    drag(stage, {100, 80}, {100, 500});
    CHECK(ends == 2);
    list.scrollTo({});
    drag(stage, {100, 120}, {100, 80});
    CHECK(list.offset() == Point{0, 0});
    CHECK(taps == 0);
    drag(stage, {100, 80}, {100, 85}); // too short for a drag
    CHECK(taps == 1);
}

TEST_CASE("a page turns when it is dragged by more than a third, and vertical drags scroll the list on it") {
    Stage stage;
    PageView& pages = put<PageView>(stage.root(), {100, 100}, {90, 90});
    std::string turned;
    pages.onTurn([&](int page) { turned += std::to_string(page); });
    for (int i = 0; i < 3; ++i) {
        auto list = std::make_unique<ListView>(Size{90, 90});
        list->addItem(std::make_unique<Panel>(Size{90, 200}));
        pages.addPage(std::move(list));
    }
    const auto& list = static_cast<ListView&>(*pages.inner().children()[1]);

    // 25 points are less than a third of 90, and the 40 of the next drag are more.
    drag(stage, {120, 100}, {95, 100});
    CHECK(pages.page() == 0);
    drag(stage, {120, 100}, {80, 100});
    stage.step(1);
    CHECK(pages.offset() == Point{90, 0});
    // 40 up against 20 to the side makes this a vertical drag, so the list gets it and the page
    // stays.
    drag(stage, {120, 100}, {100, 140});
    CHECK(list.offset() == Point{0, 40});
    // There is no page 9, so this is ignored and not reported.
    pages.turnTo(9);
    pages.turnTo(2);
    CHECK(turned == "12");
    // The slide to page 2 must not go on once its pages are gone; page and offset return to 0. The
    // reference list must not be used after this.
    pages.removeChildren(); // while the pages are turning
    stage.step(1);
    CHECK(pages.page() == 0);
    CHECK(pages.offset() == Point{0, 0});
}

TEST_CASE("a table builds only its visible cells, and a reload keeps the scroll position") {
    Stage stage;
    TableView& table = put<TableView>(stage.root(), {100, 100}, {100, 100});
    std::string built;
    const auto make = [&](int row) {
        built += std::to_string(row) + " ";
        auto cell = std::make_unique<Button>();
        cell->setSize({100, 40});
        cell->onTap([&, row] { built += "tap" + std::to_string(row) + " "; });
        return cell;
    };
    // Rows 0 to 2 fill the 100 points at first. The drag passes offset 40, which adds row 3, and
    // ends at 80, which adds row 4.
    table.setRows(300, {100, 40}, make);
    drag(stage, {100, 80}, {100, 160});
    CHECK(built == "0 1 2 3 4 ");
    CHECK_FALSE(table.cellAt(1));
    built.clear();
    // Four rows are 160 high, which limits the offset to 60; rows 1 to 3 are visible there.
    table.setRows(4, {100, 40}, make);
    CHECK(table.offset() == Point{0, 60});
    // One point below the table's top edge is 61 points down the content, in row 1.
    stage.tap({100, 149});
    CHECK(built == "1 2 3 tap1 ");

    stage.touch(TouchPhase::Began, {100, 100});
    stage.touch(TouchPhase::Moved, {100, 80});
    // With a scale of 0, a canvas point has no counterpart inside the table, so the next move must
    // leave the offset alone.
    table.setScale(0); // shrinks away under the finger
    stage.touch(TouchPhase::Moved, {100, 60});
    CHECK(table.offset() == Point{0, 40});
}

TEST_CASE("a refilled list keeps the player's scroll position, unless it was sent back to the top") {
    Stage stage;
    ListView& list = put<ListView>(stage.root(), {100, 100}, {100, 100});
    const auto fill = [&list](int rows) {
        // An empty list can't be scrolled, so the offset has to be remembered until enough rows
        // are back.
        list.clear();
        for (int row = 0; row < rows; ++row) list.addItem(std::make_unique<Panel>(Size{100, 40}));
    };
    fill(10);
    list.scrollTo({0, 200});
    fill(10);
    CHECK(list.offset() == Point{0, 200});
    fill(5);
    CHECK(list.offset() == Point{0, 100});
    // Replaces the remembered offset, so the longer refill doesn't bring back 200.
    list.scrollTo({});
    fill(10);
    CHECK(list.offset() == Point{});
}

TEST_CASE("typed text goes to the field that was tapped last, up to its maximum length") {
    Stage stage;
    TextField &name = put<TextField>(stage.root(), {100, 100}, {100, 40}),
              &other = put<TextField>(stage.root(), {100, 200}, {100, 40});
    int changes = 0;
    name.onChange([&] { ++changes; });
    // Counts characters, not bytes: the five typed ones are cut to three, and erase() takes away
    // one whole character of three bytes.
    name.setMaxLength(3);
    stage.type("x");
    stage.tap({100, 100});
    stage.type("张三丰李四");
    stage.erase();
    CHECK(name.text() == "张三");
    CHECK(changes == 2);
    stage.tap({100, 200});
    stage.type("a");
    CHECK(other.text() == "a");
}

TEST_CASE("the core is told when to open and close the keyboard") {
    Stage stage;
    auto &name = put<TextField>(stage.root(), {100, 100}, {100, 40}),
         &other = put<TextField>(stage.root(), {100, 200}, {100, 40});
    put<Button>(stage.root(), {100, 300}, {100, 40});
    std::string heard;
    // A text in brackets is a field that wants the keyboard; a dash stands for the null that
    // closes it.
    stage.onFocus([&](const TextField* field) { heard += field ? "[" + field->text() + "]" : "-"; });
    name.setText("张三");
    // The step comes before the check, so that a field hidden or removed without a touch can be
    // noticed.
    const auto hears = [&](const std::function<void()>& does, const std::string& wanted) {
        heard.clear();
        does();
        stage.step(0.1);
        CHECK(heard == wanted);
    };
    hears([&] { stage.tap({100, 300}); }, "");
    hears([&] { stage.tap({100, 100}); }, "[张三]");
    hears([&] { stage.tap({100, 100}); }, "[张三]"); // the player may have closed the keyboard
    // Changing from one field to another gives a single report, without a dash in between.
    hears([&] { stage.tap({100, 200}); }, "[]");
    hears([&] { stage.tap({100, 300}); }, "-");
    stage.type("x");
    CHECK(other.text().empty());

    stage.tap({100, 100});
    hears([&] { name.setVisible(false); }, "-");
    stage.tap({100, 200});
    hears([&] { stage.tap({500, 500}); }, "-"); // touches nothing at all
    stage.tap({100, 200});
    hears([&] { other.remove(); }, "-");
}
