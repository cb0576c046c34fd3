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
    explicit Screen(const OpenArgs& open);

    const ScreenInfo& info() const { return known; }
    void close();
    Widget& layout() const { return *shown; } // the root of its layout

    virtual void onEvent(const Event&) {}
    virtual void onAnswer(int, int) {} // a function, and its result: refusals come too
    void receive(std::uint32_t message);
    bool usesItems() const { return bool(used); }
    void use(const ItemPtr& item) { used(item); }

protected:
    // A widget of the layout by name, here or below another one. When the layout lacks it, that is an error
    // line, and the screen works on with one that nobody sees.
    template <class T> T& find(std::string_view name, const Node* below = nullptr) {
        if (auto* found = dynamic_cast<T*>((below ? below : this)->seek(name))) return *found;
        return static_cast<T&>(spare(std::make_unique<T>(), name));
    }

    void onMessage(std::uint32_t message, std::function<void(MessageReader&)> read);

    // The player wants to use one of the own items. Only the newest of the screens that have this is told.
    void onItemUse(std::function<void(const ItemPtr&)> use) { used = std::move(use); }

    // Called by the constructor, as the window needs them:
    void backdrop(Callback tapped = {});     // covers what lies behind; a touch outside the window closes it
    void hideMainInterface();                // for as long as the screen is open
    void playWindowSounds();                 // as it opens and closes
    void openAsWindow(Callback tapped = {}); // all of these, and a dark cover behind
    void addModalLayers(int count);          // beyond the one of the backdrop

    void onEnter() override;
    void onExit() override;

    TouchLayer& touches() const { return *layer; }

private:
    Node& spare(NodePtr widget, std::string_view name);
    Panel& coverCanvas(int zOrder);

    const ScreenInfo& known;
    TouchLayer* layer;
    Widget* shown;
    std::vector<Panel*> covers;
    std::vector<NodePtr> spares;
    std::map<std::uint32_t, std::function<void(MessageReader&)>> readers;
    Hook<const ItemPtr&> used;
    int modalLayers = 0;
    bool hidesMain = false, sounds = false;
};

using ScreenPtr = std::unique_ptr<Screen>;

// Builds a screen by its file name: neither placed nor attached. Nothing when there is no such screen, or
// when it failed; the next call tries again.
ScreenPtr loadScene(const std::string& file, std::vector<Value> values = {});
// The same, put into a screen or a widget right away.
Screen* addScene(Node& to, const std::string& file, std::vector<Value> values = {}, int zOrder = 0,
                 int tag = -1);
std::unique_ptr<Widget> loadWidget(const std::string& layout); // nothing when it is missing

using BuildScreen = std::function<ScreenPtr(const OpenArgs&)>;
void registerScreen(ScreenInfo info, BuildScreen build);
std::vector<std::string> registeredScreens();

// One screen: `const ScreenOf<DeadPanel> registered{"DeadPanel"};`
template <class T> struct ScreenOf {
    explicit ScreenOf(ScreenInfo info) {
        registerScreen(std::move(info),
                       [](const OpenArgs& open) -> ScreenPtr { return std::make_unique<T>(open); });
    }
};

// A family: one type with a table of members. A member has its ScreenInfo in `screen`, and the type is built
// from the opening and its member.
template <class T> struct ScreensOf {
    template <class Members> explicit ScreensOf(const Members& members) {
        for (const auto& member : members)
            registerScreen(member.screen, [&member](const OpenArgs& open) -> ScreenPtr {
                return std::make_unique<T>(open, member);
            });
    }
    template <class Members> explicit ScreensOf(const Members&&) = delete; // the screens keep the table
};

namespace vlscene {
// The newest screen of a name hears the events; when it leaves, the one below hears them again.
void addSceneListener(Screen& screen);
void removeSceneListener(Screen& screen);
Screen* listener(std::string_view name);
void on_vl_event(const Event& event);
} // namespace vlscene
