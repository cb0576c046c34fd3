#include "logic/runtime/screen.h"

#include "core/audio_func.h"
#include "core/common_func.h"
#include "core/dispatcher.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/settings.h"
#include "core/system_func.h"
#include "engine/layout.h"
#include "logic/runtime/network.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "value/run.h"

#include <algorithm>

namespace {

const StartupStep loaded("script/object");

constexpr int screenPriority = -128;

struct Registered {
    ScreenInfo info;
    BuildScreen build;
};

std::map<std::string, Registered>& registry() {
    static std::map<std::string, Registered> screens;
    return screens;
}

// In the order in which they came; the last of a name is the one that hears.
Run<std::vector<Screen*>> listeners;

// Full screens stand over each other: the main interface comes back when the last one has gone.
Run<int> hidingMain;

bool decidesUse(const Screen& screen) {
    const auto newest = std::find_if(listeners->rbegin(), listeners->rend(),
                                     [](const Screen* open) { return open->usesItems(); });
    return newest != listeners->rend() && *newest == &screen;
}

void tell(Screen& screen, const Event& event) {
    try {
        screen.onEvent(event);
        if (!screen.isOnStage()) return;
        if (event.name == "item_state_change_event" && decidesUse(screen))
            if (const ItemPtr item = gdUserItem.byIid(event.value(1).num())) screen.use(item);
        if (event.is("msg_finish", "MsgFuncDataOperatorResponse"))
            screen.onAnswer(static_cast<int>(event.value(2).num()), static_cast<int>(event.value(1).num()));
    } catch (const std::exception& failure) {
        Log::error(screen.info().file + " failed on " + event.name + ": " + failure.what());
    }
}

} // namespace

Screen::Screen(const OpenArgs& open) : known(open.info) {
    layer = &add<TouchLayer>(screenPriority);
    std::unique_ptr<Widget> widgets;
    if (!known.layout.empty()) {
        widgets = loadWidget(known.layout);
        if (!widgets) Log::error(known.file + " has no layout " + known.layout);
    }
    if (!widgets) widgets = std::make_unique<Panel>();
    shown = static_cast<Widget*>(&layer->addChild(std::move(widgets)));
}

void Screen::close() { remove(); }

Panel& Screen::coverCanvas(int zOrder) {
    auto& cover = layer->add<Panel>(CanvasSize);
    cover.setAnchor({0, 0});
    cover.setZOrder(zOrder);
    covers.push_back(&cover);
    return cover;
}

void Screen::backdrop(Callback tapped) {
    Panel& back = coverCanvas(-1);
    back.setName("commonLayer");
    back.onTap(tapped ? std::move(tapped) : [this] { close(); });
    addModalLayers(1);
}

void Screen::openAsWindow(Callback tappedOutside) {
    Panel& cover = coverCanvas(-2);
    const auto part = [](int i) {
        return SystemFunc::getLayoutValue("ui_basepanel_cover_value" + std::to_string(i));
    };
    const auto channel = [&part](int i) { return static_cast<std::uint8_t>(part(i)); };
    cover.setFill(Colour{channel(1), channel(2), channel(3)}, static_cast<int>(part(4)));
    CommonFunc::addCover(cover);
    backdrop(std::move(tappedOutside));
    playWindowSounds();
    hideMainInterface();
}

void Screen::addModalLayers(int count) { modalLayers += count; }
void Screen::hideMainInterface() { hidesMain = true; }
void Screen::playWindowSounds() { sounds = true; }

void Screen::onEnter() {
    for (Panel* cover : covers) cover->setPosition(layer->fromWorld({0, 0})); // wherever the screen stands
    vlscene::addSceneListener(*this);
    if (modalLayers) g_set_doublepanel(modalLayers);
    for (const auto& reader : readers) Network::addHandler(*this, reader.first);
    if (sounds) AudioFunc::playSound(SoundEffect::uiopen);
    if (!hidesMain || ++*hidingMain > 1) return;
    CommonFunc::setJumpDispatcherBackUIShowHold(true);
    uiMessage("Back_UI_Hide");
}

void Screen::onExit() {
    vlscene::removeSceneListener(*this);
    for (const auto& reader : readers) Network::removeHandler(*this, reader.first);
    screenHasLeft(*this);
    if (modalLayers) g_set_doublepanel(-modalLayers);
    if (sounds) AudioFunc::playSound(SoundEffect::uiclose);
    if (!hidesMain || --*hidingMain > 0) return;
    CommonFunc::setJumpDispatcherBackUIShowHold(false);
    uiMessage("Back_UI_Show");
}

void Screen::onMessage(std::uint32_t message, std::function<void(MessageReader&)> read) {
    if (!readers.try_emplace(message, std::move(read)).second)
        return Log::error("Multiple handlers for message " + std::to_string(message) + " not supported");
    if (isOnStage()) Network::addHandler(*this, message);
}

void Screen::receive(std::uint32_t message) {
    const auto reader = readers.find(message);
    if (reader == readers.end()) return;
    MessageReader fields = Networks::BeginRead();
    reader->second(fields);
}

Node& Screen::spare(NodePtr widget, std::string_view name) {
    Log::error(known.file + ": the layout lacks " + std::string(name));
    widget->setName(std::string(name));
    return *spares.emplace_back(std::move(widget));
}

ScreenPtr loadScene(const std::string& file, std::vector<Value> values) {
    const auto found = registry().find(file);
    if (found == registry().end()) {
        Log::info("not built yet: screen " + file);
        return nullptr;
    }
    const std::string delivering = VLEvtDispatcher::getCurrentEvent();
    const OpenArgs open{found->second.info, std::move(values),
                        delivering.empty() ? Event{} : eventRecord(delivering)};
    try {
        return found->second.build(open);
    } catch (const std::exception& failure) {
        Log::error(file + " could not be built: " + failure.what());
        return nullptr;
    }
}

Screen* addScene(Node& to, const std::string& file, std::vector<Value> values, int zOrder, int tag) {
    ScreenPtr built = loadScene(file, std::move(values));
    return built ? static_cast<Screen*>(&to.addChild(std::move(built), zOrder, tag)) : nullptr;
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
    const auto newest = std::find_if(listeners->rbegin(), listeners->rend(),
                                     [name](const Screen* screen) { return screen->info().name == name; });
    return newest == listeners->rend() ? nullptr : *newest;
}

void vlscene::on_vl_event(const Event& event) {
    const std::vector<Screen*> told = *listeners; // screens come and go while they are told
    for (Screen* screen : told) {
        const bool stillThere = std::find(listeners->begin(), listeners->end(), screen) != listeners->end();
        if (stillThere && listener(screen->info().name) == screen) tell(*screen, event);
    }
}
