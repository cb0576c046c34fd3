#include "whole/every_screen.h"
#include "whole/monkey.h"

#include "host/desk/menu_frame.h"
#include "host/desk/picture.h"
#include "host/desk/way.h"
#include "host/sample/server.h"
#include "logic/runtime/router.h"
#include "screens/parts/news.h"

#include <chrono>
#include <csignal>
#include <iostream>
#include <sanitizer/lsan_interface.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr std::uint32_t usualSeed = 1; // short plays, because `make play` goes through all screens
constexpr int watchdogSeconds = 20;    // in processor time, so that a busy machine makes no difference

// Some screens refuse to open without their rows. These open with them, and the tables are emptied
// afterwards.
enum class Tables { Sample, Empty, EmptiedOnceOpen };
// The exit codes of a play. The sanitizers exit with 1.
enum Outcome { Played = 0, Failed = 1, NotOpened = 2 };

struct Play {
    std::string screen;
    std::uint32_t seed;
    Tables tables;
};

// Opens a screen the way players reach it. If empty tables or earlier moves block that way, it is built
// without values.
Screen* openAnyhow(Game& game, const std::string& screen) {
    const bool answers = std::exchange(game.host.answers, true);
    try {
        reach(game.host, screen);
    } catch (const std::runtime_error&) {
    } catch (const Refusal&) {
    }
    game.allSent();
    game.host.answers = answers;
    if (game.isOpen(screen)) return game.host.screen(screen);
    if (std::ranges::count(routedScreens(), screen))
        way::sample(screen)(game.host);
    else
        showInMenuFrame(game.host, loadScene(screen)); // a page depends on the window around it
    return game.host.screen(screen);
}

Screen* anyScreenIn(const Node& below) {
    for (const NodePtr& child : below.children()) {
        if (auto* screen = dynamic_cast<Screen*>(child.get())) return screen;
        if (Screen* inner = anyScreenIn(*child)) return inner;
    }
    return nullptr;
}

void closeEverything(Game& game) {
    game.host.closeScreens();
    while (Screen* screen = anyScreenIn(game.host.stage.root())) screen->close();
}

// The server may move the role or end its activity at any time, for example when the time on a map is up. The
// core then reopens its bars, or shows the result of the activity. It also redraws the quest tracker, in
// which the island has two screens, for each minute that the server counts.
struct Arrival final : EventObserver {
    bool happened = false;

    void observe(const Event& event) override {
        happened |= event.is("ui_open", "Game") || event.is("lua_change", "cb_build_task_progressbar") ||
                    changesProperty(event, EntityProp::attr_event_in);
    }
    void observe(std::uint32_t) override {}
};

// Finds timers, listeners and message handlers that outlive their screen: running them here triggers the
// sanitizer.
std::vector<std::string> leftBehind(Game& game, Monkey& monkey) {
    game.host.answers = false;
    closeEverything(game);
    game.wait(24, 1); // late answers arrive and may open something
    Arrival arrival;
    do {
        closeEverything(game);
        game.wait(1, 1);
        game.allSent();
        game.wait(12, 1);
    } while (std::exchange(arrival.happened, false));

    std::vector<std::string> left;
    if (!game.allSent().empty()) left.push_back("a timer that sends requests");
    if (const Screen* screen = anyScreenIn(game.host.stage.root())) left.push_back(screen->info().file);
    for (const std::string& name : registeredScreens())
        if (vlscene::listener(name)) left.push_back("the listener " + name);
    if (g_get_doublepanel().num() != 0) left.push_back("a modal layer");
    if (!game.host.interface.isVisible() || game.host.hidesInterface)
        left.push_back("a hidden main interface");
    raiseCommonEvents(game);
    monkey.repeatAllMessages();
    return left;
}

// Errors about a short message, a missing row or a missing record are allowed. Exceptions never are.
bool isFault(const std::string& error, Tables tables) {
    const auto says = [&error](const char* words) { return error.find(words) != std::string::npos; };
    if (says(Networks::PastEnd().what())) return false;
    // A companion or a pet that is gone.
    for (const char* missing : {"has no hero", "get hero data failed", "unknown sid:0"})
        if (says(missing)) return false;
    return tables == Tables::Sample || says(" failed on ") || says(" could not ") || says("wrong width");
}

Outcome run(const Play& play) {
    Game game;
    game.host.stage.onFailure([&game](const std::string& what) {
        game.host.errors.push_back("a touch or timer failed on " + what);
    });
    std::vector<std::uint32_t> numbers(play.screen.begin(), play.screen.end());
    numbers.insert(numbers.end(), {play.seed, static_cast<std::uint32_t>(play.tables)});
    std::seed_seq seed(numbers.begin(), numbers.end());
    Monkey monkey(game, seed);

    if (!monkey.oneIn(16)) dropRedPointsOfMenu(game);
    if (play.tables == Tables::Empty) emptyTables();
    const bool opened = openAnyhow(game, play.screen);
    if (play.tables == Tables::EmptiedOnceOpen) emptyTables();
    const int moves = play.seed == usualSeed ? 60 : 200;
    for (int move = 0, away = 0; opened && move < moves; ++move) {
        Screen* screen = game.host.screen(play.screen);
        away = screen ? 0 : away + 1;
        if (away % 4 == 3) { // the screens that it led to have had their taps
            game.host.closeScreens();
            screen = openAnyhow(game, play.screen);
        }
        monkey.move(screen);
        if (move == moves / 2) Picture();
    }

    std::set<std::string> faults;
    for (const std::string& left : leftBehind(game, monkey)) faults.insert("left behind: " + left);
    closeEverything(game);
    for (const std::string& error : game.takeErrors())
        if (isFault(error, play.tables)) faults.insert("error line: " + error);
    for (const std::string& fault : faults) std::cerr << fault << "\n";
    return !faults.empty() ? Failed : opened ? Played : NotOpened;
}

void tellWhere(int signal) {
    std::cerr << (signal == SIGPROF ? "endless loop:\n" : "aborted:\n");
    __sanitizer_print_stack_trace();
    _exit(Failed);
}

void startWatchdog() {
    for (const int signal : {SIGPROF, SIGABRT, SIGILL}) std::signal(signal, tellWhere);
    const itimerval once{.it_value = {.tv_sec = watchdogSeconds}};
    setitimer(ITIMER_PROF, &once, nullptr);
}

// Runs in its own process, so that no play depends on an earlier one and a crash ends only this play.
Outcome runApart(const Play& play) noexcept {
    std::cout.flush();
    const pid_t child = fork();
    if (child == 0) {
        startWatchdog();
        const Outcome outcome = run(play);
        _exit(__lsan_do_recoverable_leak_check() ? Failed : outcome);
    }
    int status = 0;
    if (child < 0 || waitpid(child, &status, 0) != child || !WIFEXITED(status)) return Failed;
    return WEXITSTATUS(status) == Played ? Played : WEXITSTATUS(status) == NotOpened ? NotOpened : Failed;
}

struct Tally {
    std::map<Tables, int> played;
    int screens = 0, failures = 0;

    void play(const std::string& screen, std::uint32_t seed) {
        ++screens;
        for (Tables tables : {Tables::Sample, Tables::Empty}) {
            Outcome outcome = runApart({screen, seed, tables});
            if (outcome == NotOpened && tables == Tables::Empty)
                outcome = runApart({screen, seed, tables = Tables::EmptiedOnceOpen});
            if (outcome != NotOpened) ++played[tables];
            if (outcome == Played) continue;
            ++failures;
            std::cout << "FAILED " << (outcome == NotOpened ? "to open " : "") << "with "
                      << (tables == Tables::Sample ? "the sample" : "empty tables") << ": SCREENS='^"
                      << screen << "$' SEED=" << seed << " make test AREA=whole/random_play" << std::endl;
        }
    }
};

double setting(const char* name, double otherwise) {
    const char* text = std::getenv(name);
    return text ? std::stod(text) : otherwise;
}

} // namespace

// Plays are short, so the sanitizer needn't hold back hundreds of megabytes of freed memory.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=64"; }
extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }

// With $SOAK_MINUTES it continues for that long with the seeds after $SEED.
TEST_CASE("every screen survives random taps, with the sample data and with empty tables") {
    const std::vector<std::string> screens = chosenScreens();
    const auto firstSeed = static_cast<std::uint32_t>(setting("SEED", usualSeed));
    const std::chrono::duration<double, std::ratio<60>> soak(setting("SOAK_MINUTES", 0));
    const auto end = std::chrono::steady_clock::now() + soak;
    REQUIRE(tableNames().size() > 300);

    Tally tally;
    for (std::size_t i = 0; !screens.empty(); ++i) {
        if (soak.count() > 0 ? std::chrono::steady_clock::now() > end : i == screens.size()) break;
        // Starts at a screen that depends on the seed, so that short soaks cover different screens.
        tally.play(screens[(firstSeed + i) % screens.size()],
                   firstSeed + static_cast<std::uint32_t>(i / screens.size()));
    }
    std::cout << "Played " << tally.played[Tables::Sample] << " with the sample, "
              << tally.played[Tables::Empty] << " with empty tables and "
              << tally.played[Tables::EmptiedOnceOpen] << " with tables emptied once the screen was open"
              << std::endl;
    CHECK(tally.failures == 0);
    if (tally.screens >= 50) CHECK(tally.played[Tables::Empty] >= tally.screens * 3 / 4);
}
