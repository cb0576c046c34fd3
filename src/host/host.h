#pragma once

#include "core/networks.h"
#include "engine/stage.h"
#include "host/core/toasts.h"
#include "logic/runtime/screen.h"
#include "value/run.h"

#include <array>
#include <map>
#include <set>

// The stand-in for the client core and the server: one role in a sample world, the core's interface and the
// clock. A real core replaces this folder.
class Host {
public:
    struct Person {
        std::int64_t id;
        std::string name;
        int job, gender, level;
        std::array<std::int64_t, 6> looks; // indexed by HeroModelType
        std::map<int, std::int64_t> combat{}, numbers{};
        std::map<int, std::string> texts{};
        std::array<int, 5> halos{}; // the guild's
        int ring = 0;
        std::string stoneGrade{};
    };
    struct Cell {
        int x, y;
    };
    struct Role : Person {
        std::int64_t exp = 0; // within the level
        int map = 2;
        Cell cell{80, 72};
        bool dead = false;
        int npc = 0;       // the NPC that the player touched last
        int questLine = 0; // the quest line to resume after an instance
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
    Person viewed{};   // the person that the player looked at last
    Person passerBy{}; // another player, who appears on every map
    Stage stage;
    Node& world;     // below all screens
    Node& interface; // the core's own buttons; hidden while a full screen is open
    Node& hud;       // the layer's screens that live on the main screen
    Node& screens;   // the screens that the layer builds and the router returns
    Node& tips;      // the core's own pop-ups, above all screens
    Toasts& toasts;

    bool isOnWifi = true;
    // Whether the core offers the widgets of core/cpp_ui.h. A real core may not have them yet.
    bool makesWidgets = true;
    bool skipsShowingOnce = false;
    bool hasQuit = false; // the player has left the game, so the window closes
    int panelSymbol = 0;
    bool hidesInterface = false; // while set, "Back_UI_Show" is ignored

    void step(double seconds);
    double worldTime = 1798300800; // a Saturday, 16:00 UTC
    double deviceTime = worldTime;
    int zone = 8 * 3600;

    // The server.
    // Whether the sample server answers requests by its rules. Tests can turn this off and answer themselves.
    bool answers = true;
    void receive(const Message& request);
    // Answers a function request: raises both of its events and delivers its message. Change the stores
    // before you call it.
    void answer(int function, int result = 0);
    void deliver(const Message& message); // calls the layer's handlers
    // What is still to come ends with the role, unless it concerns the whole server or the phone.
    void later(double seconds, Callback then, Until end = Until::RoleReleased);

    // What happened, newest last.
    std::vector<Message> sent;
    std::vector<Note> notes;
    std::vector<std::string> errors, infos;
    // The layer's calls to the core, such as "teleportToNpc 12106".
    std::vector<std::string> calls;
    // Prints errors to the console if no host is running.
    static void log(std::string_view line, bool isError);
    void called(std::string call) { calls.push_back(std::move(call)); }

    // Delivers an event to the layer, and handles it here if it is addressed to the core.
    void dispatch(const std::string& event);
    struct Reading {
        const Message* message = nullptr;
        std::size_t next = 0; // the next field to read
    } reading;

    Screen* open(const std::string& name); // through the router, as "ui_open" does
    Screen* touchNpc(int npc);
    void beginNewRole();                    // releases the current role, and enters the game with a new one
    void enterMap(int map, Cell cell = {}); // closes the windows and applies the MapRule
    void goToNpc(int npc);                  // takes the role to the NPC's map and touches the NPC
    void die(const std::string& killer, bool byPlayer = false);
    void revive();
    void heal();                     // restores life and magic
    Screen* openMenuWindow(int tag); // as a button of the window menu does
    Screen* attach(ScreenPtr screen);
    Screen* screen(std::string_view file) const; // the newest screen with this file name, or null
    std::set<std::string> openScreens() const;   // their file names
    void closeScreens();                         // except those on the main screen
    void hideAll();                              // also keeps the screens that the layer does not want hidden

private:
    struct Pending {
        double at;
        Callback then;
        Until end;
    };
    void enterGame(const std::vector<std::function<void(Host&)>>& reached);
    void close(const Value& screen); // by its file name or its tag
    void catchUp(double from);       // does what has become due since then

    std::vector<Pending> pending;
    double secondPassed = 0;
    double wakesAt = 0; // when the phone's pause ends, during catchUp()
};

// Makes a screen open on the main screen, however it is opened. There it survives map changes and hideAll().
struct LivesOnMainScreen {
    explicit LivesOnMainScreen(const char* file);
};

// Both fill the stores, as the core does when a role enters the game: RoleData with what the server sends to
// every role, SampleData with the server's own state and with what the sample role has reached.
struct RoleData {
    explicit RoleData(std::function<void(Host&)> fill);
};
struct SampleData {
    explicit SampleData(std::function<void(Host&)> fill);
};
