/*
 * Implements the helpers with which the tests play the client on a simulated host. Taps, waits and
 * opened screens go into the host, and what it records, such as requests, toasts, calls and error
 * lines, is read back. Requests, toasts and errors are taken out when they are read, so a test
 * sees each of them once, while calls stay until a test clears them. Looking up a widget goes
 * through `node`, which fails the test with a message instead of returning null.
 */
#include "game.h"

#include "host/sample/changes.h"

#include "core/settings.h"
#include "host/desk/way.h"
#include "logic/state/world_data.h"
#include "value/global.h"
#include "value/table_text.h"

#include <algorithm>
#include <filesystem>
#include <utility>

// The merged rows go into a new table, so `before` keeps the old ones for the destructor. Added
// rows are set last and therefore win over an old row with the same key. Only the pointer to the
// table's name is kept, so the name must outlive this object, as a literal does.
Rows::Rows(const char* table, const std::string& rows) : name(table), before(globalValue(table)) {
    const Value added = readTableText("rows = {" + rows + "}", "rows")[0].value;
    Value all = Value::table();
    for (const Key& key : before.keys()) all.set(key, before[key]);
    for (const Key& key : added.keys()) all.set(key, added[key]);
    globalValue(name) = all;
}

// Two objects for one table must end in the reverse order of their creation, as locals do, or the
// older rows would not be what remains.
Rows::~Rows() { globalValue(name) = before; }

Game::NewPhone::NewPhone() { std::filesystem::remove_all(Settings::writableFolder()); }

// Whatever the host showed and sent while it was constructed is dropped, so that a test counts
// only what it causes itself.
Game::Game() {
    host.answers = false;
    takeNotes();
    allSent();
}

// The screens are closed first, so error lines written while closing are reported too. FAIL_CHECK
// only records the failure; FAIL would throw, which must not happen in a destructor.
Game::~Game() {
    host.closeScreens();
    for (const std::string& error : host.errors) FAIL_CHECK("error line: " << error);
}

// Unlike Rows, this keeps no copy of the tables that it replaces.
void Game::load(std::string_view tableText) {
    for (const NamedValue& table : readTableText(tableText, "test")) globalValue(table.name) = table.value;
}

// The screen is looked up after opening, so the result is null if it has closed itself by then.
Screen* Game::open(const std::string& screen, const Value& value2, const Value& value3, const Value& value4,
                   const Value& value5) {
    openScreen(screen, value2, value3, value4, value5);
    return host.screen(screen);
}

Screen& Game::reach(const std::string& screen) {
    // The test's own choice of answers is put back after the trip.
    const bool answers = std::exchange(host.answers, true);
    Screen& reached = ::reach(host, screen);
    host.answers = answers;
    takeNotes();
    allSent();
    return reached;
}

Screen* Game::attach(ScreenPtr screen) {
    REQUIRE(screen);
    return static_cast<Screen*>(&host.screens.addChild(std::move(screen)));
}

Node& Game::node(std::string_view screen, std::string_view name) {
    host.stage.frame(0); // screens follow some values from frame to frame
    Screen* opened = host.screen(screen);
    REQUIRE_MESSAGE(opened, screen << " is not open");
    Node* found = opened->seek(name);
    REQUIRE_MESSAGE(found, screen << " has no " << name);
    return *found;
}

void Game::tap(std::string_view screen, std::string_view widget) { tap(node(screen, widget)); }

// A touch goes to the uppermost widget at the centre. Climbing through its parents accepts a child
// that lies on the wanted widget, but not a stranger that covers it.
void Game::tap(Node& widget) {
    const Size size = widget.size();
    const Point centre = widget.toWorld({size.w / 2, size.h / 2});
    const Widget* reached = host.stage.widgetAt(centre);
    const Node* touched = reached;
    while (touched && touched != &widget) touched = touched->parent();
    REQUIRE_MESSAGE(touched, widget.name() << " can't be touched"
                                           << (reached ? ": covered by " + reached->name() : ""));
    host.stage.tap(centre);
}

void Game::tapOutside() { host.stage.tap({3, 3}); }

void Game::use(const ItemPtr& item) {
    g_dispatcherEvent("item_state_change_event", "", "", {item->iid, 0, 0, 0, 0});
}

void Game::enterCrossServer() { setWorldData(crossServerState, 2); }

// Waiting 0.1 seconds with frames of 0.04 makes steps of 0.04, 0.04 and 0.02. The limit of 1e-6
// keeps a rounding remainder from adding another step. The frame must be above 0, or the loop
// wouldn't end.
void Game::wait(double seconds, double frame) {
    for (double left = seconds; left > 1e-6; left -= frame) host.step(std::min(frame, left));
}

std::string Game::text(std::string_view screen, std::string_view widget) {
    const Node& found = node(screen, widget);
    if (auto* label = dynamic_cast<const Label*>(&found)) return label->text();
    if (auto* digits = dynamic_cast<const DigitLabel*>(&found)) return digits->text();
    if (auto* button = dynamic_cast<const Button*>(&found)) return button->title();
    if (auto* rich = dynamic_cast<const RichText*>(&found)) return plainText(rich->runs());
    // FAIL throws, so the return below is never reached.
    FAIL(widget << " shows no text");
    return "";
}

Message Game::sent() {
    const std::vector<Message> messages = allSent();
    REQUIRE_MESSAGE(messages.size() == 1, messages.size() << " requests were sent");
    return messages[0];
}

std::vector<Message> Game::allSent() { return std::exchange(host.sent, {}); }

std::vector<std::string> Game::takeNotes() {
    std::vector<std::string> texts;
    for (const Host::Note& note : std::exchange(host.notes, {})) texts.push_back(note.plain());
    return texts;
}

std::vector<std::string> Game::takeErrors() { return std::exchange(host.errors, {}); }

bool Game::called(std::string_view call) const {
    return std::find(host.calls.begin(), host.calls.end(), call) != host.calls.end();
}
