#pragma once

#include "core/enums.h"
#include "host/host.h"
#include "host/sample/bag.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"

#include <doctest/doctest.h>

// Adds rows to a static table, or replaces them, for one test:
// `Rows npcs("gdNPC", "[77] = { name = '张三' }");`
class Rows {
public:
    Rows(const char* table, const std::string& rows);
    ~Rows();
    Rows(const Rows&) = delete;

private:
    const char* const name;
    const Value before;
};

// Plays the client and reads what it sent, showed and said: `game.open("DeadPanel")`, `game.wait(3)`,
// `game.tap("DeadPanel", "Button_11")`, `game.refuse(FuncProp::x, Error::NotEnoughGold)`. Each game is a
// fresh run. An error line fails the test, unless the test expects it and reads it with takeErrors().
class Game {
    // Constructed before the host, because it deletes everything that an earlier game has saved.
    struct NewPhone {
        NewPhone();
    } phone;

public:
    Game();
    ~Game();

    Host host;
    Host::Role& role = host.role;

    void load(std::string_view tableText); // replaces whole tables of the sample world

    // Opens a screen as the client does, with "ui_open" and the router.
    Screen* open(const std::string& screen, const Value& value2 = 0, const Value& value3 = 0,
                 const Value& value4 = 0, const Value& value5 = 0);
    // Opens a screen the way players reach it. The sample server answers on the way. Requests and toasts up
    // to there are dropped.
    Screen& reach(const std::string& screen);
    Screen* attach(ScreenPtr screen); // for pages that are otherwise shown inside another screen
    bool isOpen(std::string_view screen) const { return host.screen(screen); }

    // Taps the widget at its position. This fails when a player couldn't reach it there.
    void tap(std::string_view screen, std::string_view widget);
    void tap(Node& widget);
    void tapOutside();
    void use(const ItemPtr& item);                      // uses an item from the core's bag
    void wait(double seconds, double frame = 1.0 / 30); // longer frames take less work

    template <class T> T& widget(std::string_view screen, std::string_view name) {
        auto* found = dynamic_cast<T*>(&node(screen, name));
        REQUIRE_MESSAGE(found, name << " is of another kind");
        return *found;
    }
    std::string text(std::string_view screen, std::string_view widget); // of a label, a button or a rich text
    bool isShown(std::string_view screen, std::string_view widget) { return node(screen, widget).isShown(); }

    // These act as the server, or read what it received.
    ItemPtr give(std::int64_t item, int count = 1) { return giveItem(item, count); }
    void take(std::int64_t item, int count = 1) { takeItem(item, count); }
    void enterCrossServer();
    Message sent(); // the only request since the last call
    std::vector<Message> allSent();
    void succeed(int function) { host.answer(function); }
    void refuse(int function, int result) { host.answer(function, result); }

    std::vector<std::string> takeNotes(); // the toasts since the last call
    std::vector<std::string> takeErrors();
    // Whether the core was called, for example with "teleportToNpc 12106".
    bool called(std::string_view call) const;

private:
    Node& node(std::string_view screen, std::string_view name);
};
