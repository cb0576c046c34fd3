#pragma once

#include "core/networks.h"
#include "engine/stage.h"
#include "host/core/toasts.h"
#include "logic/runtime/screen.h"

#include <array>
#include <map>
#include <set>

// Plays the client core and what stands behind it: one role in a sample world, its interface root, the clock
// and the server. A real core replaces this folder.
class Host {
public:
    struct Person {
        std::int64_t id;
        std::string name;
        int job, gender, level;
        std::array<std::int64_t, 6> looks; // by member of HeroModelType
        std::map<int, std::int64_t> combat{}, numbers{};
        std::map<int, std::string> texts{};
        std::array<int, 5> halos{}; // of the guild
        int ring = 0;
        std::string stoneGrade{};
    };
    struct Cell {
        int x, y;
    };
    struct Role : Person {
        int map = 2;
        Cell cell{80, 72};
        bool dead = false;
        int npc = 0;       // that the player touched last
        int questLine = 0; // that it goes on with when it comes back from an instance
        std::set<std::int64_t> friends{};
        bool aimsAtFriend = false;
        std::set<std::string, std::less<>> closed{}; // functions that are not open yet, by key
    };
    struct Note {
        TextRuns text;
        int kind;
        std::string plain() const { return plainText(text); }
    };

    Host(); // starts the layer and enters the game with the sample role
    ~Host();
    static Host& current();

    Role role{{100860017, "云中客", 1, 1, 80, {0, 0, 65537}}};
    Person viewed{};   // whom the player looked at last
    Person passerBy{}; // who stands in the street of every map
    Stage stage;
    Node& world;     // below all screens
    Node& interface; // the core's own buttons; hidden while a full screen is open
    Node& hud;       // the layer's screens that live on the main screen
    Node& screens;   // what the layer builds and the router hands over
    Node& tips;      // the core's own, over all screens
    Toasts& toasts;

    bool isOnWifi = true;
    bool makesWidgets = true; // those of core/cpp_ui.h: a real core may not have them yet
    bool skipsShowingOnce = false;
    bool hasQuit = false; // the player has left the game, so the window closes
    int panelSymbol = 0;
    bool hidesInterface = false; // nobody hears "Back_UI_Show" meanwhile

    void step(double seconds);
    double worldTime = 1798300800; // a Saturday, 16:00 UTC
    double deviceTime = worldTime;
    int zone = 8 * 3600;

    // The server's side.
    bool answers = true; // the sample server answers by its rules; tests answer by hand
    void receive(const Message& request);
    // Both events and the message, after the stores hold the new values.
    void answer(int function, int result = 0);
    void deliver(const Message& message); // to the handlers of the layer
    void later(double seconds, Callback then);

    // What happened, newest last.
    std::vector<Message> sent;
    std::vector<Note> notes;
    std::vector<std::string> errors, infos;
    std::vector<std::string> calls;                       // of the core by the layer: "teleportToNpc 12106"
    static void log(std::string_view line, bool isError); // to the console while no host runs
    void called(std::string call) { calls.push_back(std::move(call)); }

    // Events that the core delivers, and acts on when they are addressed to it.
    void dispatch(const std::string& event);
    std::vector<std::string> delivering;
    struct Reading {
        const Message* message = nullptr;
        std::size_t next = 0; // of its fields
    } reading;

    Screen* open(const std::string& name); // through the router, as "ui_open" does
    Screen* touchNpc(int npc);
    void enterMap(int map, Cell cell = {}); // with a hide-all, and as its MapRule says
    void goToNpc(int npc);                  // wherever it stands, and touches it
    void die(const std::string& killer, bool byPlayer = false);
    void revive();
    void heal();                     // life and magic are full again
    Screen* openMenuWindow(int tag); // as a button of the window menu does
    Screen* attach(ScreenPtr screen);
    Screen* screen(std::string_view file) const; // open anywhere on the stage; the newest
    void closeScreens();                         // but those on the main screen
    void hideAll();                              // nor those that the layer wants kept

private:
    struct Pending {
        double at;
        Callback then;
    };
    void enterGame();
    void close(const Value& screen); // by its file name or its tag

    std::vector<Pending> pending;
    double secondPassed = 0;
};

// A screen that goes to the main screen however it is opened, where it outlasts maps and the hide-all.
struct LivesOnMainScreen {
    explicit LivesOnMainScreen(const char* file);
};

// What the sample role has when it enters the game: stores filled as the core would fill them.
struct SampleData {
    explicit SampleData(std::function<void(Host&)> fill);
};
