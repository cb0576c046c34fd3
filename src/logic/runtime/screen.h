#pragma once

#include "core/networks.h"
#include "engine/widget.h"
#include "logic/items/item_store.h"
#include "logic/runtime/event.h"

#include <map>

// What a screen is known by. The three names often differ.
struct ScreenInfo {
    ScreenInfo(const char* fileName, const char* screenName = nullptr, const char* layoutName = nullptr)
        : file(fileName), name(screenName ? screenName : fileName),
          layout(layoutName ? layoutName : fileName) {}

    std::string file;   // loadScene and the router build it by this
    std::string name;   // it hears events under this; several files may share one
    std::string layout; // "" for a screen that builds its widgets itself
};

// Where most windows stand on the canvas: their own coordinates begin here.
inline constexpr Point WindowPlace{72, 30};

struct OpenArgs {
    const ScreenInfo& info;
    std::vector<Value> values; // what loadScene was given
    Event event;               // the event during which the screen is built; its name is "" outside any

    Value value(std::size_t index) const {
        return index >= 1 && index <= values.size() ? values[index - 1] : Value();
    }
    // What "ui_open" asked for beside the screen: 2 to 5. Nothing when no "ui_open" builds the screen.
    Value asked(std::size_t index) const { return event.name == "ui_open" ? event.value(index) : Value(); }
};

// A window, a pop-up, a page or a bar. Its constructor builds it; all that it started ends with it, once, on
// whatever road it leaves.
class Screen : public Node {
public:
    explicit Screen(const OpenArgs& open) : Screen(open, open.info.layout) {}
    Screen(const OpenArgs& open, const std::string& layoutName); // one that it chooses as it opens

    const ScreenInfo& info() const { return known; }
    void close(); // in the constructor it declines to open: whoever asked for it gets nothing
    Widget& layout() const { return *shown; } // the root of its layout

    virtual void onEvent(const Event&) {}
    virtual void onAnswer(int, int) {}                // a function, and its result: refusals come too
    virtual void onNotification(int, const Event&) {} // a function, and its data in values 2 to 5
    virtual void onSilence(const Message&) {} // a request that the server has not answered: see requests.h
    void receive(std::uint32_t message);

    // A widget of the layout by name, here or below another one. When the layout lacks it, that is an error
    // line, and the screen works on with one that nobody sees.
    template <class T> T& find(std::string_view name, const Node* below = nullptr) {
        if (auto* found = dynamic_cast<T*>((below ? below : this)->seek(name))) return *found;
        return static_cast<T&>(spare(std::make_unique<T>(), name));
    }

protected:
    void onMessage(std::uint32_t message, std::function<void(MessageReader&)> read);

    // The player wants to use one of the own items. Only the newest of the screens that have this is told.
    void onItemUse(std::function<void(const ItemPtr&)> use) { used = std::move(use); }

    void closeOnTap(Widget& widget);
    void closeOnTap(std::string_view button) { closeOnTap(find<Button>(button)); }

    // As the window needs them, in the constructor or later:
    void closeOnTouchOutside(Callback tapped = {}); // nothing behind it can be touched
    void backdrop(Callback tapped = {});            // the same, and it counts as a modal layer
    void hideMainInterface();                       // for as long as the screen is open
    void hideWithMainInterface();                   // for a part of the main screen
    void playWindowSounds();                        // as it opens and closes
    void darkCover();                               // over all that lies behind it
    void openAsWindow(Callback tapped = {});        // all of these
    void addModalLayers(int count);                 // beyond the one of the backdrop
    void hearAlways() { hearsAlways = true; } // also under a newer screen of its name, and it silences none

    virtual void onOpened() {}     // it has come onto the stage, and hears events
    virtual void onClosed() {}     // it has left, and all that it held is given back
    virtual void onScreenLeft() {} // a screen that was its child has closed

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
    Hook<const ItemPtr&> used;
    NodeRef<Screen> holder;
    int modalLayers = 0;
    bool hidesMain = false, isPartOfMain = false, sounds = false, listens = true, hearsAlways = false;
    bool isOpen = false, declined = false;
};

using ScreenPtr = std::unique_ptr<Screen>;

// Builds a screen by its file name: neither placed nor attached. Nothing when there is no such screen, or
// when it failed or declined; the next call tries again.
ScreenPtr loadScene(const std::string& file, std::vector<Value> values = {});
// The same, put into a screen or a widget right away.
Screen* addScene(Node& to, const std::string& file, std::vector<Value> values = {}, int zOrder = 0,
                 int tag = -1);
// The same as a pop-up: over the whole window of its opener, with which it ends. It stands at WindowPlace
// unless it places itself; any position that it is given is one on the canvas.
Screen* addPopup(Node& opener, const std::string& file, std::vector<Value> values = {});
std::unique_ptr<Widget> loadWidget(const std::string& layout); // nothing when it is missing

using BuildScreen = std::function<ScreenPtr(const OpenArgs&)>;
void registerScreen(ScreenInfo info, BuildScreen build);
std::vector<std::string> registeredScreens();

// A type that overrides none of the four ways to hear.
template <class T>
concept Deaf = std::is_same_v<decltype(&T::onEvent), decltype(&Screen::onEvent)> &&
    std::is_same_v<decltype(&T::onAnswer), decltype(&Screen::onAnswer)> &&
    std::is_same_v<decltype(&T::onNotification), decltype(&Screen::onNotification)> &&
    std::is_same_v<decltype(&T::onSilence), decltype(&Screen::onSilence)>;

template <class T, class... Args> ScreenPtr makeScreen(const Args&... args) {
    ScreenPtr screen = std::make_unique<T>(args...);
    screen->listens = !Deaf<T>;
    return screen;
}

// One screen: `const ScreenOf<DeadPanel> registered{"DeadPanel"};`
template <class T> struct ScreenOf {
    explicit ScreenOf(ScreenInfo info) {
        registerScreen(std::move(info), [](const OpenArgs& open) { return makeScreen<T>(open); });
    }
};

// A family: one type with a table of members. A member has its ScreenInfo in `screen`, and the type is built
// from the opening and its member.
template <class T> struct ScreensOf {
    template <class Members> explicit ScreensOf(const Members& members) {
        for (const auto& member : members)
            registerScreen(member.screen,
                           [&member](const OpenArgs& open) { return makeScreen<T>(open, member); });
    }
    template <class Members> explicit ScreensOf(const Members&&) = delete; // the screens keep the table
};

namespace vlscene {
// Of the screens of a name that listen, the newest hears the events; when it leaves, the one below hears them
// again.
void addSceneListener(Screen& screen);
void removeSceneListener(Screen& screen);
Screen* listener(std::string_view name);
void on_vl_event(const Event& event);
void reportSilence(const Message& request);
} // namespace vlscene
