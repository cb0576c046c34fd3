#include "host/host.h"

#include "core/common_func.h"
#include "core/enums.h"
#include "core/items.h"
#include "core/log.h"
#include "core/settings.h"
#include "core/tables.h"
#include "engine/font.h"
#include "engine/picture_file.h"
#include "host/core/core_dialog.h"
#include "host/core/guide_panel.h"
#include "host/core/npc_dialog.h"
#include "host/core/role_release.h"
#include "host/desk/desk_font.h"
#include "host/desk/menu_frame.h"
#include "host/sample/maps.h"
#include "host/sample/server.h"
#include "logic/client/user_data.h"
#include "logic/dispatcher.h"
#include "logic/enums.h"
#include "logic/main/window_menu.h"
#include "logic/role/hero_data.h"
#include "logic/runtime/event.h"
#include "logic/runtime/network.h"
#include "logic/runtime/router.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"
#include "value/global.h"
#include "value/table_text.h"

#include <algorithm>
#include <iostream>

namespace {

Host* running = nullptr;

std::set<std::string>& mainScreenFiles() {
    static std::set<std::string> files;
    return files;
}

using Fills = std::vector<std::function<void(Host&)>>;
Fills& forEveryRole() {
    static Fills fills;
    return fills;
}
Fills& samples() {
    static Fills fills;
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

void listScreens(const Node& below, std::set<std::string>& files) {
    for (const NodePtr& child : below.children()) {
        if (auto* screen = dynamic_cast<Screen*>(child.get())) files.insert(screen->info().file);
        listScreens(*child, files);
    }
}

void closeWhere(const Node& floor, const std::function<bool(const Screen&)>& goes) {
    std::vector<NodeRef<Screen>> chosen; // closing one may close others
    for (const NodePtr& child : floor.children())
        if (auto* open = dynamic_cast<Screen*>(child.get()); open && goes(*open)) chosen.emplace_back(*open);
    for (const auto& open : chosen)
        if (open) open->close();
}

// Loads the words that the game's pictures show. They replace the art, which is missing.
void loadPictureWords() {
    loadGlobals(Settings::gameFolder() + "/data-a/picture_words.lua");
    const Value table = globalValue("picture_words");
    std::map<std::string, std::string> words;
    for (const Key& picture : table.keys()) words[picture.text()] = table[picture].text();
    setPictureWords([words = std::move(words)](const std::string& name) {
        if (const auto found = words.find(name); found != words.end()) return found->second;
        // An icon is named after its item.
        const bool isItem = name.find_first_not_of("0123456789") == name.npos;
        return isItem ? gdItems[Value(name).num()]["name"].text() : std::string();
    });
}

// The companion's head belongs to the main interface, but relies on the core to hide it.
void showInterface(Host& host, bool shown) {
    host.interface.setVisible(shown);
    if (Screen* head = host.screen("HeroHeadUIPanel")) head->setVisible(shown);
}

// A new guide points at the main screen. This closes all windows in front of it, even those that hideAll
// keeps, because a tap into the guide's frame could buy something there. Some guides keep the NPC's window.
void clearForGuide(Host& host) {
    // The dead role still has to revive, the guide for skills waits for the window with the new book, and the
    // player can't open a gift again. The others are bars that only send their request when they are full.
    constexpr std::string_view unfinished[] = {"DeadPanel", "NewSkillPanel", "SystemGift", "HeroloadingPanel",
                                               "Actstdbprogresspanel"};
    const bool keepsNpc = gdvorlen::get_data("guide", "hide_npc_panel") == 1;
    host.tips.removeChildren();
    closeWhere(host.screens, [&](const Screen& open) {
        const std::string& file = open.info().file;
        return !std::ranges::count(unfinished, file) && !(keepsNpc && file == "NpcMainPanel");
    });
}

constexpr double answerDelay = 0.15;
constexpr int bagKey = 40068;

} // namespace

LivesOnMainScreen::LivesOnMainScreen(const char* file) { mainScreenFiles().insert(file); }

RoleData::RoleData(std::function<void(Host&)> fill) { forEveryRole().push_back(std::move(fill)); }
SampleData::SampleData(std::function<void(Host&)> fill) { samples().push_back(std::move(fill)); }

Host::Host()
    : world(stage.root().add<Node>()), interface(stage.root().add<Node>()), hud(stage.root().add<Node>()),
      screens(stage.root().add<Node>()), tips(stage.root().add<Node>()), toasts(stage.root().add<Toasts>()) {
    running = this;
    // Keeps tips and toasts above nodes that are added later.
    tips.setZOrder(1);
    toasts.setZOrder(1);
    stage.onFailure([](const std::string& what) { Log::error(what); });
    RunBase::startAll();
    setFontFile(deskFont);
    setPictureFolder(Settings::gameFolder());
    loadPictureWords();
    main_initganconfig();
    main_initialize();
    enterGame(samples());
}

Host::~Host() {
    // The screens go before the root nodes, because a closing screen may raise events.
    closeScreens();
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

void Host::enterGame(const Fills& reached) {
    HeroData::setPID(role.id);
    HeroData::setJob(role.job);
    HeroData::setGender(role.gender);
    gdvorlen::set_data("scene", "scene_id", role.map);
    UserData::loadData();
    gdvorlen::set_data("activity", "world_time", CommonFunc::getWorldTime());
    setLevel(role.level);
    for (const Fills& fills : {forEveryRole(), reached})
        for (const auto& fill : fills) fill(*this);
    reportItems();
    arriveOnMap();
}

void Host::beginNewRole() {
    const Role newcomer{};
    enterMap(newcomer.map, newcomer.cell); // pays what the old role has earned, and returns to its server
    releaseRole(*this);
    std::erase_if(pending, [](const Pending& one) { return one.end == Until::RoleReleased; });
    role = {{role.id + 1, "初行者", role.job, role.gender, 1, {}}};
    // The new role of an earlier run had the same id, and its settings are still saved.
    UserData::loadData();
    gdvorlen::clear_sub_data("userData", VLUserData::DATA_DEPEND_PID, role.id);
    role.closed = {"warsoul"};       // the first quest opens it
    g_init_default_setting(role.id); // otherwise the client would welcome the role
    enterGame({});
}

void Host::step(double seconds) {
    const double before = worldTime;
    worldTime += seconds;
    deviceTime += seconds;
    gdvorlen::set_data("activity", "world_time", CommonFunc::getWorldTime());
    stage.frame(seconds);
    secondPassed += std::min(seconds, 1.0);
    if (secondPassed >= 1) {
        secondPassed -= 1;
        g_dispatcherEvent("lgc_timer", "TimeManager", "");
        msgChange("refreshTimeLabel");
    }
    catchUp(before);
}

// The server goes on while the phone sleeps. So everything happens at its own time, also what only follows
// from something else that was due.
void Host::catchUp(double from) {
    const double now = wakesAt = worldTime;
    const auto first = [this] { return std::ranges::min_element(pending, {}, &Pending::at); };
    for (auto next = first(); next != pending.end() && next->at <= now; next = first()) {
        const Callback then = std::move(next->then);
        worldTime = std::max(next->at, from);
        pending.erase(next);
        stage.guarded(then);
    }
    worldTime = now;
    wakesAt = 0;
}

void Host::later(double seconds, Callback then, Until end) {
    pending.push_back({worldTime + seconds, std::move(then), end});
}

void Host::receive(const Message& request) {
    sent.push_back(request);
    if (!answers) return;
    // A phone that sleeps sends nothing, so an automatic run only goes on after the pause.
    const double untilAwake = std::max(wakesAt - worldTime, 0.0);
    later(untilAwake + answerDelay, [request, open = openScreens()] { serve(request, open); });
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
    if (event.is("ui_msg", "Back_UI_Show") && (std::exchange(skipsShowingOnce, false) || hidesInterface))
        return;
    const std::string screen = event.value(1).text();
    stage.guarded([&] {
        if (name == "ui_open" && event.target == "GameUI") open(screen);
        if (name == "ui_close" && event.target == "GameUI") close(event.value(1));
        if (name == "ui_open" && event.target == "GameUIWithValue") {
            close(screen);
            attach(loadScene(screen, {event.value(2)}));
        }
        if (event.is("ui_guide", "guide:showNewFuncGuideStart")) clearForGuide(*this);
        if (name == "ui_open" && screen == "BagUnlock") // the player wants to use a key
            requestItemUse(Items::getItemIID(bagKey));
        if (event.is("ui_notify", "useFireworks")) // launching one uses it up
            later(answerDelay, [firework = event.value(2).num()] { takeItem(firework); });
        actOnGuideEvent(*this, event);
        if (event.is("ui_msg", "Back_UI_Hide")) showInterface(*this, false);
        if (event.is("ui_msg", "Back_UI_Show")) showInterface(*this, true);
        gdvorlen::dispatcher_event(name);
    });
}

void Host::close(const Value& screen) {
    for (const Node* floor : {&screens, &hud, &stage.root()})
        closeWhere(*floor, [&](const Screen& open) {
            return open.tag() == screen.num() || open.info().file == screen.text();
        });
}

void Host::hideAll() {
    tips.removeChildren();
    closeWhere(screens, [](const Screen& open) { return g_check_is_hide_panel(open.tag()); });
}

Screen* Host::attach(ScreenPtr screen) {
    if (!screen) return nullptr;
    Node& floor = mainScreenFiles().contains(screen->info().file) ? hud : screens;
    return static_cast<Screen*>(&floor.addChild(std::move(screen)));
}

Screen* Host::open(const std::string& name) {
    if (name == "FloatPanel") return openCoreDialog(screens);
    if (name == "NewFunctionNoticePanel") return attach(getGameUIShowPanel(TAG_NEWFUNCTION_NOTICE_PANEL));
    // The pet, magic gear and mount windows are requested as tabs of the character window.
    const int tab = static_cast<int>(dataOfEvent("ui_open", 2).num());
    const bool menuWindow =
        name == "MainPanel" && tab >= TAGPanel::TAG_Pet_Panel && tab <= TAGPanel::TAG_Horse_Panel;
    return menuWindow ? openMenuWindow(tab) : attach(getGameUIShowPanelByName(name));
}

Screen* Host::touchNpc(int npc) {
    role.npc = npc;
    if (showPlainNpcDialog(tips, npc)) return nullptr;
    openScreen("NpcMainPanel", npc);
    return screen("NpcMainPanel");
}

void Host::die(const std::string& killer, bool byPlayer) {
    role.dead = true;
    notifyFunction(FuncProp::player_relive, 0, byPlayer, 0, killer);
}

void Host::revive() {
    role.dead = false;
    heal();
    reviveOnMap();
}

void Host::heal() {
    role.combat[Combat::prop_HP] = role.combat[Combat::prop_HPMax];
    role.combat[Combat::prop_MP] = role.combat[Combat::prop_MPMax];
    msgChange("HandleMessageEntityHpChangeDelayMyNotify");
    msgChange("HandlemessageRefreshItemUINotify");
}

Screen* Host::openMenuWindow(int tag) {
    if (tag == TAGPanel::TAG_Role_Panel) { // the role is the first tab of the character window
        openScreen("MainPanel");
        return screen("MainPanel");
    }
    // These windows have no title of their own.
    static const std::map<int, const char*> titles = {{TAGPanel::TAG_Guild_Panel, "神装"},
                                                      {TAGPanel::TAG_Friend_Panel, "转生"},
                                                      {TAGPanel::TAG_Setting_Panel, "内功"}};
    const auto title = titles.find(tag);
    return showInMenuFrame(*this, getMainPanelAddPanel(tag), title == titles.end() ? "" : title->second);
}

Screen* Host::screen(std::string_view file) const {
    for (Node* floor : {&screens, &hud, &interface, &stage.root()})
        if (Screen* found = searchScreen(*floor, file)) return found;
    return nullptr;
}

std::set<std::string> Host::openScreens() const {
    std::set<std::string> files;
    listScreens(stage.root(), files);
    return files;
}

void Host::closeScreens() {
    tips.removeChildren();
    screens.removeChildren();
}
