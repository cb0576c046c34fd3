/*
 * Keeps the registry of screens, builds them by file name, and runs their life on the stage. What
 * a screen sets up before it opens, such as modal layers, sounds, covers and message readers, is
 * only recorded; onEnter applies it and onExit takes it back. The same calls on an open screen
 * also take effect at once, which is why so many of them test isOpen. Entering puts the screen on
 * the list of listeners, and on_vl_event passes events to the screens on that list.
 */
#include "logic/runtime/screen.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/settings.h"
#include "core/system_func.h"
#include "engine/layout.h"
#include "engine/stage.h"
#include "logic/runtime/main_interface.h"
#include "logic/runtime/network.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

#include <algorithm>

namespace {

const StartupStep loaded("script/object");

struct Registered {
    ScreenInfo info;
    BuildScreen build;
};

std::map<std::string, Registered>& registry() {
    static std::map<std::string, Registered> screens;
    return screens;
}

// The open screens, oldest first.
Run<std::vector<Screen*>> listeners;

// Compares addresses only, so it can be asked about a screen that may be gone already, and is
// false for null.
bool isListed(const Screen* screen) { return std::ranges::find(*listeners, screen) != listeners->end(); }

template <class Test> Screen* newest(Test fits) {
    const auto found = std::find_if(listeners->rbegin(), listeners->rend(), fits);
    return found == listeners->rend() ? nullptr : *found;
}

// Logs a failure and goes on, so that one screen's exception doesn't keep the event from the
// others.
void attempt(const Screen& screen, const std::string& occasion, const auto& code) {
    try {
        code();
    } catch (const std::exception& failure) {
        Log::error(screen.info().file + " failed on " + occasion + ": " + failure.what());
    }
}

} // namespace

// Gives the functions of this file access to private members of Screen. Screens can't access each other's.
struct ScreenAccess {
    static bool declined(const Screen& screen) { return screen.declined; }
    // True if the screen asked to hide the main interface, has a visible cover, or has a visible,
    // touchable layout at least as large as the canvas in both directions.
    static bool coversMain(const Screen* screen) {
        const Widget& root = screen->layout(); // in some screens, this is the backdrop
        const bool fills = root.size().w >= canvasSize.w && root.size().h >= canvasSize.h;
        return screen->hidesMain || std::ranges::any_of(screen->covers, &Node::isShown) ||
               (fills && root.isTouchable() && root.isShown());
    }
    static void followMain(Screen& screen) {
        if (screen.isPartOfMain) screen.setVisible(!isMainInterfaceHidden());
    }
    static bool usesItems(const Screen* screen) { return bool(screen->used); }
    static void use(Screen& screen, std::int64_t item) { screen.used(item); }
    // If several open screens have the same name, only the newest of those that listen hears
    // events. Screens with hearsAlways are exempt and don't silence the others.
    static bool hears(const Screen& screen) {
        return screen.hearsAlways || &screen == newest([&screen](const Screen* other) {
                   return other->listens && !other->hearsAlways && other->info().name == screen.info().name;
               });
    }
};

namespace {

// Goes through a copy of the list, because screens open and close others while they are called.
void tellScreens(const std::string& occasion, const std::function<void(Screen&)>& tell) {
    const std::vector<Screen*> told = *listeners;
    for (Screen* screen : told)
        if (isListed(screen) && ScreenAccess::hears(*screen))
            attempt(*screen, occasion, [&] { tell(*screen); });
}

} // namespace

// A missing layout is logged and replaced by an empty panel, so shown is set in any case and
// layout() can be used.
Screen::Screen(const OpenArgs& open, const std::string& layoutName) : known(open.info) {
    std::unique_ptr<Widget> widgets;
    if (!layoutName.empty()) {
        widgets = loadWidget(layoutName);
        if (!widgets) Log::error(known.file + " has no layout " + layoutName);
    }
    if (!widgets) widgets = std::make_unique<Panel>();
    shown = static_cast<Widget*>(&addChild(std::move(widgets)));
}

// During construction, nothing holds the screen yet; the flag makes loadScene discard it.
void Screen::close() {
    declined = true; // only matters while the screen is being built
    remove();
}

// Before the screen opens, its place on the stage isn't settled, so onEnter positions the cover.
// The covers also count in coversMain.
Panel& Screen::coverCanvas(int zOrder) {
    auto& cover = add<Panel>(canvasSize);
    cover.setAnchor({0, 0});
    cover.setZOrder(zOrder);
    if (isOpen) cover.setPosition(fromWorld({0, 0}));
    covers.push_back(&cover);
    return cover;
}

void Screen::closeOnTap(Widget& widget) {
    widget.onTap([this] { close(); });
}

void Screen::closeOnTouchOutside(Callback tapped) {
    Panel& back = coverCanvas(-1);
    // The anchor at one third puts the middle of the panel over the canvas: with a canvas 900
    // wide, it reaches from -900 to 1800.
    back.setSize({canvasSize.w * 3, canvasSize.h * 3}); // larger than the canvas, because the screen may move
    back.setAnchor({1.0f / 3, 1.0f / 3});
    back.setName("commonLayer");
    back.onTap(tapped ? std::move(tapped) : [this] { close(); });
}

void Screen::backdrop(Callback tapped) {
    closeOnTouchOutside(std::move(tapped));
    addModalLayers(1);
}

void Screen::darkCover() {
    Panel& cover = coverCanvas(-2);
    const auto part = [](int i) {
        return SystemFunc::getLayoutValue("ui_basepanel_cover_value" + std::to_string(i));
    };
    const auto channel = [&part](int i) { return static_cast<std::uint8_t>(part(i)); };
    cover.setFill(Colour{channel(1), channel(2), channel(3)}, static_cast<int>(part(4)));
    CommonFunc::addCover(cover);
}

void Screen::openAsWindow(Callback tappedOutside) {
    darkCover();
    backdrop(std::move(tappedOutside));
    playWindowSounds();
    keepMainInterfaceHidden();
}

// Keeps a total for onExit to take back. Example: 1 layer before opening and 1 more while open are
// reported as +1 and +1, and on leaving as -2.
void Screen::addModalLayers(int count) {
    modalLayers += count;
    if (isOpen) g_set_doublepanel(count);
}

// The exchange lets only the first call through, because onExit releases the hold just once.
void Screen::keepMainInterfaceHidden() {
    if (!std::exchange(hidesMain, true) && isOpen) holdMainInterfaceHidden(true);
}

void Screen::hideWithMainInterface() {
    isPartOfMain = true;
    if (isOpen) ScreenAccess::followMain(*this);
}

void Screen::playWindowSounds() {
    if (!std::exchange(sounds, true) && isOpen) AudioFunc::playSound(SoundEffect::uiopen);
}

// isOpen is set first, so that whatever onOpened sets up takes effect immediately.
void Screen::onEnter() {
    isOpen = true;
    if (auto* above = dynamic_cast<Screen*>(parent())) holder = *above;
    for (Panel* cover : covers) cover->setPosition(fromWorld({0, 0})); // a cover fills the whole canvas
    vlscene::addSceneListener(*this);
    ScreenAccess::followMain(*this);
    if (modalLayers) g_set_doublepanel(modalLayers);
    for (const auto& reader : readers) Network::addHandler(*this, reader.first);
    if (sounds) AudioFunc::playSound(SoundEffect::uiopen);
    if (hidesMain) holdMainInterfaceHidden(true);
    // If a step above took the screen off the stage, onExit has already cleared isOpen, and
    // onOpened must not follow.
    if (isOpen) attempt(*this, "opening", [this] { onOpened(); });
}

// The screen leaves the list first, so it hears no events caused by the steps below. Its settings
// are kept and would apply again if it entered once more.
void Screen::onExit() {
    isOpen = false;
    vlscene::removeSceneListener(*this);
    for (const auto& reader : readers) Network::removeHandler(*this, reader.first);
    screenHasLeft(*this);
    if (modalLayers) g_set_doublepanel(-modalLayers);
    if (sounds) AudioFunc::playSound(SoundEffect::uiclose);
    if (hidesMain) holdMainInterfaceHidden(false);
    // The holder may have left the stage together with this screen, and then it isn't told.
    if (const auto above = std::exchange(holder, {}); above && above->isOnStage()) above->onScreenLeft();
    attempt(*this, "closing", [this] { onClosed(); });
}

// One reader per message and screen: a second one is logged and dropped, and the first stays.
void Screen::onMessage(std::uint32_t message, std::function<void(MessageReader&)> read) {
    if (!readers.try_emplace(message, std::move(read)).second)
        return Log::error("Multiple handlers for message " + std::to_string(message) + " not supported");
    if (isOpen) Network::addHandler(*this, message);
}

void Screen::receive(std::uint32_t message) {
    const auto reader = readers.find(message);
    if (reader == readers.end()) return;
    MessageReader fields;
    reader->second(fields);
}

// Gives the caller a usable widget although the layout has none. It is never attached here, so
// spares must own it.
Node& Screen::spare(NodePtr widget, std::string_view name) {
    Log::error(known.file + ": the layout lacks " + std::string(name));
    widget->setName(std::string(name));
    return *spares.emplace_back(std::move(widget));
}

// Null if the file is unknown, the builder returns nothing, the screen closed itself while being
// built, or an exception was thrown. Callers must expect this.
ScreenPtr loadScene(const std::string& file, std::vector<Value> values) {
    const auto found = registry().find(file);
    if (found == registry().end()) {
        if (!isLeftToTheCore(file)) Log::error("there is no screen " + file);
        return nullptr;
    }
    const OpenArgs open{found->second.info, std::move(values), currentEvent()};
    try {
        ScreenPtr screen = found->second.build(open);
        return screen && !ScreenAccess::declined(*screen) ? std::move(screen) : nullptr;
    } catch (const std::exception& failure) {
        Log::error(file + " could not be built: " + failure.what());
        return nullptr;
    }
}

Screen* addScene(Node& to, const std::string& file, std::vector<Value> values, int zOrder, int tag) {
    ScreenPtr built = loadScene(file, std::move(values));
    return built ? static_cast<Screen*>(&to.addChild(std::move(built), zOrder, tag)) : nullptr;
}

Screen* addPopup(Node& opener, const std::string& file, std::vector<Value> values) {
    ScreenPtr popup = loadScene(file, std::move(values));
    if (!popup) return nullptr;
    popup->setFloating(true);
    // A position of exactly {0, 0} counts as not chosen by the popup.
    if (popup->position() == Point{}) popup->setPosition(windowPlace);
    return static_cast<Screen*>(&opener.addChild(std::move(popup)));
}

std::unique_ptr<Widget> loadWidget(const std::string& layout) {
    try {
        return loadLayout(Settings::gameFolder(), layout);
    } catch (const std::exception& failure) {
        Log::error(failure.what());
        return nullptr;
    }
}

void registerScreen(ScreenInfo info, BuildScreen build) {
    // Copied first, because info is moved into the registry below while the key and the error text
    // still need the name.
    const std::string file = info.file;
    if (!registry().insert({file, {std::move(info), std::move(build)}}).second)
        throw std::logic_error("two screens are called " + file);
}

std::vector<std::string> registeredScreens() {
    std::vector<std::string> files;
    for (const auto& screen : registry()) files.push_back(screen.first);
    return files;
}

void vlscene::addSceneListener(Screen& screen) { listeners->push_back(&screen); }
void vlscene::removeSceneListener(Screen& screen) { std::erase(*listeners, &screen); }

Screen* vlscene::listener(std::string_view name) {
    return newest([name](const Screen* screen) { return screen->info().name == name; });
}

bool vlscene::isMainScreenCovered() { return newest(ScreenAccess::coversMain); }

void vlscene::on_vl_event(const Event& event) {
    // Must come before followMain, which reads the state that this updates.
    followMainInterface(event);
    if (hidesMainInterface(event) || showsMainInterface(event))
        for (Screen* screen : *listeners) ScreenAccess::followMain(*screen);
    const bool answer = event.is("msg_finish", "MsgFuncDataOperatorResponse");
    const bool notification = event.is("msg_change", "HandleMessageFuncDataNotify");
    const int function = notification ? CommonFunc::getcurFuncId() : static_cast<int>(event.value(2).num());
    // Chosen before the screens are told, so that one opened in response to the event doesn't
    // receive an item meant for its predecessor.
    Screen* user = event.name == "item_state_change_event" ? newest(ScreenAccess::usesItems) : nullptr;

    tellScreens(event.name, [&](Screen& screen) {
        screen.onEvent(event);
        // The screen may have closed itself in onEvent.
        if (!screen.isOnStage()) return;
        if (answer) screen.onAnswer(function, static_cast<int>(event.value(1).num()));
        if (notification) screen.onNotification(function, event);
    });
    if (isListed(user)) attempt(*user, event.name, [&] { ScreenAccess::use(*user, event.value(1).num()); });
}

void vlscene::reportNoAnswer(const Message& request) {
    tellScreens("a missing answer", [&request](Screen& screen) { screen.onNoAnswer(request); });
}
