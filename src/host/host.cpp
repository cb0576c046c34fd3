#include "host/host.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/log.h"
#include "core/settings.h"
#include "engine/picture_file.h"
#include "host/core/core_dialog.h"
#include "host/desk/main_interface.h"
#include "host/desk/menu_frame.h"
#include "logic/enums.h"
#include "logic/func_data.h"
#include "logic/main_menu.h"
#include "logic/parse_prop.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "logic/user_data.h"
#include "value/global.h"
#include "value/run.h"
#include "value/table_text.h"

#include <algorithm>
#include <iostream>

namespace {

Host* running = nullptr;

std::map<std::uint32_t, std::function<void(Host&, const Message&)>>& messageRules() {
    static std::map<std::uint32_t, std::function<void(Host&, const Message&)>> rules;
    return rules;
}

std::map<int, FunctionRule::Answer>& functionRules() {
    static std::map<int, FunctionRule::Answer> rules;
    return rules;
}

std::vector<std::function<void(Host&)>>& samples() {
    static std::vector<std::function<void(Host&)>> fills;
    return fills;
}

Screen* searchScreen(const Node& below, std::string_view file) {
    for (auto child = below.children().rbegin(); child != below.children().rend(); ++child) {
        if (Screen* inner = searchScreen(**child, file)) return inner;
        auto* screen = dynamic_cast<Screen*>(child->get());
        if (screen && screen->info().file == file) return screen;
    }
    return nullptr;
}

// The words that the game's pictures show, for as long as its art is missing.
void loadPictureWords() {
    loadGlobals(Settings::gameFolder() + "/data-a/picture_words.lua");
    const Value table = globalValue("picture_words");
    std::map<std::string, std::string> words;
    for (const Key& picture : table.keys()) words[picture.text()] = table[picture].text();
    setPictureWords(std::move(words));
}

constexpr double answerDelay = 0.15;

} // namespace

ServerRule::ServerRule(std::uint32_t message, std::function<void(Host&, const Message&)> answer) {
    messageRules()[message] = std::move(answer);
}

FunctionRule::FunctionRule(int function, Answer answer) { functionRules()[function] = std::move(answer); }

SampleData::SampleData(std::function<void(Host&)> fill) { samples().push_back(std::move(fill)); }

Host::Host()
    : world(stage.root().add<Node>()), interface(stage.root().add<Node>()), screens(stage.root().add<Node>()),
      tips(stage.root().add<Node>()), toasts(stage.root().add<Toasts>()) {
    running = this;
    stage.onFailure([](const std::string& what) { Log::error(what); });
    RunBase::startAll();
    setPictureFolder(Settings::gameFolder());
    loadPictureWords();
    main_initganconfig();
    main_initialize();
    enterGame();
}

Host::~Host() {
    stage.root().removeChildren();
    running = nullptr;
}

Host& Host::current() { return *running; }

void Host::log(std::string_view line, bool isError) {
    if (running)
        (isError ? running->errors : running->infos).emplace_back(line);
    else if (isError)
        std::cerr << "error: " << line << "\n";
}

void Host::enterGame() {
    HeroData::setPID(role.id);
    HeroData::setLevel(role.level);
    HeroData::setJob(role.job);
    HeroData::setGender(role.gender);
    gdvorlen::set_data("scene", "scene_id", role.map);
    UserData::loadData();
    gdvorlen::set_data("activity", "world_time", CommonFunc::getWorldTime());
    for (const auto& fill : samples()) fill(*this);
    buildMainInterface(*this);
    g_dispatcherEvent("ui_open", "Game", "", {0, 0, 0, 0, 0});
    gdvorlen::set_data("scene", "has_enter_scene", 1);
}

void Host::step(double seconds) {
    worldTime += seconds;
    deviceTime += seconds;
    gdvorlen::set_data("activity", "world_time", CommonFunc::getWorldTime());
    stage.step(seconds);
    for (secondPassed += seconds; secondPassed >= 1; secondPassed -= 1)
        g_dispatcherEvent("lgc_timer", "TimeManager", "");
    const auto due = std::stable_partition(pending.begin(), pending.end(),
                                           [this](const Pending& waiting) { return waiting.at > worldTime; });
    const std::vector<Pending> now(due, pending.end());
    pending.erase(due, pending.end());
    for (const Pending& answer : now) stage.guarded(answer.then);
}

void Host::later(double seconds, Callback then) { pending.push_back({worldTime + seconds, std::move(then)}); }

void Host::receive(const Message& request) {
    sent.push_back(request);
    if (!answers) return;
    later(answerDelay, [this, request] {
        const auto rule = messageRules().find(request.id);
        if (rule != messageRules().end()) return rule->second(*this, request);
        if (request.id != Network::MsgFuncDataOperatorRequest) return;
        const auto field = [&request](std::size_t i) { return request.fields[i].value.num(); };
        const int function = static_cast<int>(field(0));
        const auto functionRule = functionRules().find(function);
        const bool known = functionRule != functionRules().end();
        answer(function, known ? functionRule->second(*this, field(1), field(2), field(3)) : Error::Success);
    });
}

void Host::answer(int function, int result) {
    const auto values = {Value(result), Value(function), Value(result), Value(0), Value(0)};
    g_dispatcherEvent("msg_change", "HandleMessageFuncDataOperatorResponse", "", values);
    g_dispatcherEvent("msg_finish", "MsgFuncDataOperatorResponse", "", values);
    deliver(Message(Network::MsgFuncDataOperatorResponse).int16(function).int16(result));
}

void Host::deliver(const Message& message) {
    const Reading before = std::exchange(reading, {&message});
    Network::handleMessage(message.id >> 16, message.id & 0xffff);
    reading = before;
}

void Host::dispatch(const std::string& name) {
    const Delivery delivery(name);
    const Event& event = delivery.event;
    if (hidesInterface && event.is("ui_msg", "Back_UI_Show")) return;
    delivering.push_back(name);
    const std::string screen = event.value(1).text();
    stage.guarded([&] {
        if (name == "ui_open" && event.target == "GameUI") open(screen);
        if (name == "ui_close" && event.target == "GameUI") close(event.value(1));
        if (event.is("ui_msg", "Back_UI_Hide")) interface.setVisible(false);
        if (event.is("ui_msg", "Back_UI_Show")) interface.setVisible(true);
        gdvorlen::dispatcher_event(name);
    });
    delivering.pop_back();
}

void Host::close(const Value& screen) {
    std::vector<NodeRef<Screen>> chosen; // one that closes may take others along
    for (const NodePtr& child : screens.children()) {
        auto& open = static_cast<Screen&>(*child);
        if (open.tag() == screen.num() || open.info().file == screen.text()) chosen.emplace_back(open);
    }
    for (const auto& open : chosen)
        if (open) open->close();
}

Screen* Host::attach(ScreenPtr screen) {
    return screen ? static_cast<Screen*>(&screens.addChild(std::move(screen))) : nullptr;
}

Screen* Host::open(const std::string& name) {
    if (name == "FloatPanel") return openCoreDialog(screens);
    // The pet, magic-gear and mount windows are asked for as tabs of the character window.
    const int tab = static_cast<int>(dataOfEvent("ui_open", 2).num());
    const bool menuWindow =
        name == "MainPanel" && tab >= TAGPanel::TAG_Pet_Panel && tab <= TAGPanel::TAG_Horse_Panel;
    return menuWindow ? openMenuWindow(tab) : attach(getGameUIShowPanelByName(name));
}

Screen* Host::touchNpc(int npc) {
    role.npc = npc;
    openScreen("NpcMainPanel", npc);
    return screen("NpcMainPanel");
}

void Host::enterMap(int map) {
    role.map = map;
    gdvorlen::set_data("scene", "scene_id", map);
    g_dispatcherEvent("msg_change", "HandleMessageMapTransferNotify", "", {0, 0, 0, 0, 0});
    closeScreens();
    buildMainInterface(*this);
}

void Host::die(const std::string& killer, bool byPlayer) {
    role.dead = true;
    FuncHandler(FuncProp::player_relive, 0, byPlayer, 0, killer);
}

void Host::goToNpc(int npc) {
    const int map = static_cast<int>(parse_prop::getProp_GhostMapID("gdMaps", npc, "npcs").num());
    if (!map) return Log::info("the sample world has no NPC " + std::to_string(npc));
    enterMap(map);
    touchNpc(npc);
}

void Host::revive() {
    role.dead = false;
    heal();
}

void Host::heal() {
    role.combat[Combat::prop_HP] = role.combat[Combat::prop_HPMax];
    role.combat[Combat::prop_MP] = role.combat[Combat::prop_MPMax];
    g_dispatcherEvent("msg_change", "HandleMessageEntityHpChangeDelayMyNotify", "", {0, 0, 0, 0, 0});
    g_dispatcherEvent("msg_change", "HandlemessageRefreshItemUINotify", "", {0, 0, 0, 0, 0});
}

Screen* Host::openMenuWindow(int tag) {
    if (tag == TAGPanel::TAG_Role_Panel) { // the role stands on the first tab of the character window
        openScreen("MainPanel");
        return screen("MainPanel");
    }
    return showInMenuFrame(*this, getMainPanelAddPanel(tag));
}

Screen* Host::screen(std::string_view file) const { return searchScreen(screens, file); }

void Host::closeScreens() {
    tips.removeChildren();
    screens.removeChildren();
}

void setWorldData(int property, std::int64_t value, int index) {
    gdvorlen::set_sub_data("activity", "world_int_prop_" + std::to_string(property), index, "world_prop",
                           value);
}
