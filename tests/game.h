#pragma once

#include "core/enums.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"

#include <doctest/doctest.h>

// Rows that a static table has for one test: `Rows npcs("gdNPC", "[77] = { name = '张三' }");`
class Rows {
public:
    Rows(const char* table, const std::string& rows);
    ~Rows();
    Rows(const Rows&) = delete;

private:
    const char* const name;
    const Value before;
};

// Plays the client: `game.open("DeadPanel")`, `game.tap("DeadPanel", "Button_11")`, `game.wait(3)`,
// `game.refuse(FuncProp::x, Error::NotEnoughGold)`, and looks at what was sent, shown and said. Each game is
// a fresh run. A test that expects an error line takes it with takeErrors(); any other fails the test.
class Game {
    // Before the host starts: nothing saved by an earlier game.
    struct NewPhone {
        NewPhone();
    } phone;

public:
    Game();
    ~Game();

    Host host;
    Host::Role& role = host.role;

    void load(std::string_view tableText); // static tables in place of the sample world's

    // As players do it: through "ui_open" and the router.
    Screen* open(const std::string& screen, const Value& value2 = 0, const Value& value3 = 0,
                 const Value& value4 = 0, const Value& value5 = 0);
    // By its way in, on which the sample server answers. What was sent and said meanwhile is forgotten.
    Screen& reach(const std::string& screen);
    Screen* attach(ScreenPtr screen); // for pages that another screen would hold
    bool isOpen(std::string_view screen) const { return host.screen(screen); }

    // Touches the widget where it stands: it fails when a player could not reach it.
    void tap(std::string_view screen, std::string_view widget);
    void tap(Node& widget);
    void tapOutside();
    void use(const ItemPtr& item); // in the core's bag
    void wait(double seconds);

    template <class T> T& widget(std::string_view screen, std::string_view name) {
        auto* found = dynamic_cast<T*>(&node(screen, name));
        REQUIRE_MESSAGE(found, name << " is of another kind");
        return *found;
    }
    std::string text(std::string_view screen, std::string_view widget); // of a label, a button or a rich text
    bool isShown(std::string_view screen, std::string_view widget) { return node(screen, widget).isShown(); }

    // The server.
    ItemPtr give(std::int64_t item, int count = 1) { return giveItem(item, count); }
    void take(std::int64_t item, int count = 1) { takeItem(item, count); }
    void enterCrossServer();
    Message sent(); // the one request since the last look
    std::vector<Message> allSent();
    void succeed(int function) { host.answer(function); }
    void refuse(int function, int result) { host.answer(function, result); }

    std::vector<std::string> takeNotes(); // the toasts since the last look
    std::vector<std::string> takeErrors();
    bool called(std::string_view call) const; // of the core, such as "teleportToNpc 12106"

private:
    Node& node(std::string_view screen, std::string_view name);
};
