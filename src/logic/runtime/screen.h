#pragma once

#include "core/networks.h"
#include "engine/widget.h"
#include "logic/runtime/event.h"

#include <map>

// The names of a screen. The three often differ.
struct ScreenInfo {
    ScreenInfo(const char* fileName, const char* screenName = nullptr, const char* layoutName = nullptr)
        : file(fileName), name(screenName ? screenName : fileName),
          layout(layoutName ? layoutName : fileName) {}

    std::string file;   // what loadScene and the router know it by
    std::string name;   // of several open screens with the same name, only the newest receives events
    std::string layout; // "" for a screen that builds its widgets itself
};

// The position of most windows on the canvas, and so the origin of their own coordinates.
inline constexpr Point windowPlace{72, 30};

struct OpenArgs {
    const ScreenInfo& info;
    std::vector<Value> values; // the arguments of loadScene
    Event event;               // the event during which the screen is built; its name is "" if there is none

    Value value(std::size_t index) const {
        return index >= 1 && index <= values.size() ? values[index - 1] : Value();
    }
    // Values 2 to 5 of the "ui_open" event that opens the screen; nothing if it is opened in another way.
    Value eventValue(std::size_t index) const {
        return event.name == "ui_open" ? event.value(index) : Value();
    }
};

// A window, pop-up, page or bar. The constructor builds it. Everything that the screen has started ends with
// it, exactly once, however it is closed.
class Screen : public Node {
public:
    explicit Screen(const OpenArgs& open) : Screen(open, open.info.layout) {}
    Screen(const OpenArgs& open, const std::string& layoutName); // instead of the layout in its ScreenInfo

    const ScreenInfo& info() const { return known; }
    void close(); // in the constructor, it makes the screen decline to open: loadScene returns nothing
    Widget& layout() const { return *shown; } // the root of its layout

    virtual void onEvent(const Event&) {}
    virtual void onAnswer(int, int) {}                // function and result, which may be a refusal
    virtual void onNotification(int, const Event&) {} // function, and its data in values 2 to 5
    virtual void onNoAnswer(const Message&) {} // a request that the server has not answered: see requests.h
    void receive(std::uint32_t message);

    // Finds a widget of the layout by name, anywhere in the screen or below another node. If the layout lacks
    // it, this logs an error and returns a widget that is never shown, so that the screen keeps working.
    template <class T> T& find(std::string_view name, const Node* below = nullptr) {
        if (auto* found = dynamic_cast<T*>((below ? below : this)->seek(name))) return *found;
        return static_cast<T&>(spare(std::make_unique<T>(), name));
    }

protected:
    void onMessage(std::uint32_t message, std::function<void(MessageReader&)> read);

    // Called with the instance id of an item that is to be used. If several open screens have this callback,
    // only the newest is called.
    void onItemUse(std::function<void(std::int64_t)> use) { used = std::move(use); }

    void closeOnTap(Widget& widget);
    void closeOnTap(std::string_view button) { closeOnTap(find<Button>(button)); }

    // What a window can need. Call these in the constructor or later. A touch outside closes the screen, or
    // calls `tapped` instead, which then has to close it.
    void closeOnTouchOutside(Callback tapped = {}); // also blocks touches on everything behind the screen
    void backdrop(Callback tapped = {});            // the same, and counts as a modal layer
    void keepMainInterfaceHidden();                 // for as long as the screen is open: see main_interface.h
    void hideWithMainInterface();                   // for parts of the main screen: hidden whenever that is
    void playWindowSounds();                        // when it opens and closes
    void darkCover();                               // darkens everything behind the screen
    void openAsWindow(Callback tapped = {});        // backdrop, dark cover, sounds, main interface hidden
    void addModalLayers(int count);                 // in addition to the one of backdrop()
    // The screen receives events even while a newer one of the same name is open, and doesn't keep older ones
    // from receiving them.
    void alwaysReceiveEvents() { hearsAlways = true; }

    virtual void onOpened() {}     // the screen is on the stage and receives events
    virtual void onClosed() {}     // the screen has left the stage and released what it held
    virtual void onScreenLeft() {} // one of its child screens has closed

private:
    friend struct ScreenAccess;
    template <class T, class... Args> friend std::unique_ptr<Screen> makeScreen(const Args&...);

    bool isWindow() const final { return true; }
    void onEnter() final;
    void onExit() final;
    Node& spare(NodePtr widget, std::string_view name);
    Panel& coverCanvas(int zOrder);

    const ScreenInfo& known;
    Widget* shown;
    std::vector<Panel*> covers;
    std::vector<NodePtr> spares;
    std::map<std::uint32_t, std::function<void(MessageReader&)>> readers;
    Hook<std::int64_t> used;
    NodeRef<Screen> holder;
    int modalLayers = 0;
    bool hidesMain = false, isPartOfMain = false, sounds = false, listens = true, hearsAlways = false;
    bool isOpen = false, declined = false;
};

using ScreenPtr = std::unique_ptr<Screen>;

// Builds a screen by its file name, without placing or attaching it. Returns nothing if there is no such
// screen, or if it failed or declined to open.
ScreenPtr loadScene(const std::string& file, std::vector<Value> values = {});
// The same, but attaches the screen to a node.
Screen* addScene(Node& to, const std::string& file, std::vector<Value> values = {}, int zOrder = 0,
                 int tag = -1);
// The same, but shows the screen as a pop-up: above the whole window of its opener, and closed together with
// it. Its position is in canvas coordinates, and is windowPlace unless the screen places itself.
Screen* addPopup(Node& opener, const std::string& file, std::vector<Value> values = {});
std::unique_ptr<Widget> loadWidget(const std::string& layout); // nothing when it is missing

using BuildScreen = std::function<ScreenPtr(const OpenArgs&)>;
void registerScreen(ScreenInfo info, BuildScreen build);
std::vector<std::string> registeredScreens();

// A screen type that overrides none of the four callbacks for events. Such a screen doesn't keep an older one
// of the same name from receiving events.
template <class T>
concept IgnoresEvents = std::is_same_v<decltype(&T::onEvent), decltype(&Screen::onEvent)> &&
    std::is_same_v<decltype(&T::onAnswer), decltype(&Screen::onAnswer)> &&
    std::is_same_v<decltype(&T::onNotification), decltype(&Screen::onNotification)> &&
    std::is_same_v<decltype(&T::onNoAnswer), decltype(&Screen::onNoAnswer)>;

template <class T, class... Args> ScreenPtr makeScreen(const Args&... args) {
    ScreenPtr screen = std::make_unique<T>(args...);
    screen->listens = !IgnoresEvents<T>;
    return screen;
}

// Registers one screen: `const ScreenOf<DeadPanel> registered{"DeadPanel"};`
template <class T> struct ScreenOf {
    explicit ScreenOf(ScreenInfo info) {
        registerScreen(std::move(info), [](const OpenArgs& open) { return makeScreen<T>(open); });
    }
};

// Registers a family of screens: one type with a table of members. Each member has its ScreenInfo in
// `screen`. The constructor of the type takes the OpenArgs and the member.
template <class T> struct ScreensOf {
    template <class Members> explicit ScreensOf(const Members& members) {
        for (const auto& member : members)
            registerScreen(member.screen,
                           [&member](const OpenArgs& open) { return makeScreen<T>(open, member); });
    }
    // Deleted for temporaries, because the screens keep references to the table.
    template <class Members> explicit ScreensOf(const Members&&) = delete;
};

namespace vlscene {
// Of several open screens with the same name, only the newest that listens receives events. When it closes,
// the one before it receives them again.
void addSceneListener(Screen& screen);
void removeSceneListener(Screen& screen);
Screen* listener(std::string_view name);
bool isMainScreenCovered(); // by a window, or by anything else that fills the canvas
void on_vl_event(const Event& event);
void reportNoAnswer(const Message& request);
} // namespace vlscene
